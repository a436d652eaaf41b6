/*
 * Plays guild raids through the game's screens and checks damage, reached level, rewards, the turn
 * of the season and the way back to the stage. Play hands each test a running game and a player,
 * who joins a guild before entering the raid. From then on the tests read the fight through Raid,
 * which works only while that raid is the current battle. Two kinds of time are in use: game.Until
 * and game.Play run the game forward, while Machine.Clock.Pass jumps by whole weeks to change the
 * season.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Guilds;

public sealed class RaidTests : GuildTest
{
    /// <summary>
    /// Looked up again at each use, so it follows the current battle. The cast throws in another
    /// battle mode, so wait until the raid has begun before reading it.
    /// </summary>
    static GuildRaidBattleController Raid => (GuildRaidBattleController)InGameManager.Battle!;

    [Fact]
    public void The_raid_is_fought_ranked_and_rewarded() => Play((game, player) =>
    {
        const int Level = 4;
        player.Join(OpenGuild);
        player.EnterRaid();
        game.Until(static () => Raid.TotalDamage > 0, "a hit");
        // Comes on top of the hits already landed, so the total surely covers phase 4. The check
        // for exactly level 4 holds only while those hits don't also fill the gap to level 5.
        Raid.AddTotalDamage(SpecCall.GetDungeonGuildRaidByPhase(Level)!.TotalDamage);
        player.FinishRaid();
        Assert.Equal(Level, GuildSystem.HighestReachGuildRaidLevel);
        Assert.True(Shows(game, $"Boss Lv.{Level}"));
        game.Until(static () => RedDotManager.GetRedDot("SKY_ISLAND/GUILD/RAID/REWARD")!.value, "the badge");

        game.Mouse.Tap("btnReward");
        game.Mouse.Tap("goLevelComplete");
        game.Play(2);
        game.Mouse.Tap("goNormalRoot");
        game.Mouse.Tap("goClaimAllOn");
        // Claiming pays the rows of levels 1 to 4 together, not just the one reached. The sum is
        // compared with the whole balance, so the player must own no coins before.
        long earned = SpecCall.GetGuildRaidRewardAll().Take(Level).Sum(static row => row.reward_count);
        Assert.Equal(earned, Coins);

        // A worse fight changes nothing.
        player.EnterRaid();
        Raid.TimerOut();
        player.FinishRaid();
        // The record stays at 4 while both counters go from 1 to 2, so a fight that improves
        // nothing is still counted as entered and ended.
        Assert.Equal((Level, 2, 2), (GuildSystem.HighestReachGuildRaidLevel, PDManager.Data.Guild.Profile.RaidEnterCount, PDManager.Data.Guild.Profile.RaidEndCount));

        List<string> seasonEvents = [];
        // Both handlers must be in place before the clock jumps, or the events of the turn would
        // be missed.
        GuildSystem.OnEventGuildRaidOpened.Add(() => seasonEvents.Add("opened"));
        GuildSystem.OnEventGuildRaidClosed.Add(() => seasonEvents.Add("closed"));
        Machine.Clock.Pass(TimeSpan.FromDays(7));
        game.Until(static () => !PopupManager.IsOpened(ePopupType.GUILD_RAID), "the season's end");
        game.Until(static () => PopupManager.IsOpened(ePopupType.GUILD_SEASON_REWARD), "the season's reward");
        Assert.True(Coins > earned);
        game.Until(static () => GuildSystem.GuildRaidInfo!.raid_id == 2, "the next season");
        Assert.Equal(0, GuildSystem.HighestReachGuildRaidLevel);
        // The event list is compared as a whole, so the season flag has to drop before it is read.
        game.Until(static () => !GuildSystem.GuildRaidSeasonOpen, "the season check");
        Assert.Equal(["opened", "closed"], seasonEvents);
    });

    [Fact]
    public void A_player_who_loses_his_guild_at_the_result_returns_without_its_screens() => Play((game, player) =>
    {
        player.Join(OpenGuild);
        player.EnterRaid();
        game.Until(static () => Raid.TotalDamage > 0, "a hit");
        Raid.TimerOut();
        game.Until(static () => PopupManager.IsOpened(ePopupType.GUILD_RAID_REWARD), "the result");
        // Leaves by a direct call to the server while the result is still open, so that popup now
        // belongs to a guild the player is no longer in.
        Finish(game, GuildGrpcManager.Instance.LeaveGuildAsync(GuildSystem.MyGuild!.GuildId));
        // Not awaited: the answer has to arrive while the loop below is already bringing the
        // player back.
        _ = GuildSystem.GetGuildInfoByUidAsync();
        game.Until(static () => InGameManager.BattleMode == eBattleMode.STAGE, "the way back");
        game.Play(2);
        Assert.False(GuildSystem.HasGuild || PopupManager.IsOpened(ePopupType.GUILD_MAIN) || PopupManager.IsOpened(ePopupType.GUILD_RAID));
    });

    [Fact]
    public void The_walk_in_is_a_forced_move_with_the_walls_off() => Play((game, player) =>
    {
        player.Join(OpenGuild);
        player.OpenGuild();
        game.Mouse.Tap("btnRaid");
        game.Mouse.Tap("btnRaidEnter");
        // Waits only until the raid battle exists, not until it is fought, because the walk-in is
        // over once the state is BATTLE.
        game.Until(static () => InGameManager.Battle is GuildRaidBattleController, "the raid");
        var hero = InGameManager.Hero!;
        Assert.True(hero.IsForceMoving);
        Assert.False(Raid.CurBG!.boundaryCollLeft.Object.IsActive);

        game.Until(static () => Raid.State == eBattleState.BATTLE, "the fight");
        Assert.True(Raid.CurBG.boundaryCollLeft.Object.IsActive);
        // The walk ends left of the middle, just after the wall on that side has come back.
        Assert.InRange(hero.Position.X, -4, -3);
    });

    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void Each_colossus_stands_his_ground_and_uses_his_skill(int weeks)
    {
        // Moves on by 0, 7 or 14 days before the player enters, so each case meets the boss of a
        // different season.
        Machine.Clock.Pass(TimeSpan.FromDays(7 * weeks));
        Play((game, player) =>
        {
            player.Join(OpenGuild);
            player.EnterRaid();
            var boss = Raid.Boss!;
            var place = boss.Position;

            // Fixes the bonus at GOOD whichever boss the season brings, so that one expected value
            // fits the three cases.
            typeof(HeroEffectSystem).GetProperty(nameof(HeroEffectSystem.BossRaidAttributeBonusState))!.SetValue(null, eBossRaidAttributeBonusState.GOOD);
            double before = Raid.TotalDamage;
            boss.Damage(new DamageData(1000, false, place), isForce: true);
            // GOOD turns 1000 into 1500, then the hero's own effect multiplies it: a rate of 0.1
            // would give 1650. Only the difference counts, so hits landed earlier don't matter.
            Assert.Equal(1500 * (1 + HeroEffectSystem.ValueRate(eHeroEffect.BOSS_DAMAGE_UP)), Raid.TotalDamage - before, tolerance: .01);

            game.Until(() => boss.CurPlayingSkill is SkillGuildRaidActive { Pending: true }, "the charge");
            var strike = boss.CurPlayingSkill!;
            // Compares instances, so the wait ends when this very skill is over, whatever follows
            // it.
            game.Until(() => boss.CurPlayingSkill != strike, "its end", seconds: 4);
            Assert.False(strike.Pending);
            game.Until(() => boss.CurPlayingSkill is SkillGuildRaidNormalAttack, "his next strike", seconds: 6);
            // The place was noted before the forced hit, so neither that nor his own skills may
            // have moved him.
            Assert.Equal((place, false), (boss.Position, boss.Death));

            // The season turns during the fight, so its result does not count.
            Machine.Clock.Pass(TimeSpan.FromDays(7));
            Raid.TimerOut();
            game.Until(() => Shows(game, "GuildRaidDungeon_RaidIdChanged".Localize()), "the notice");
            Assert.Equal(0, GuildSystem.HighestReachGuildRaidLevel);
        });
    }
}
