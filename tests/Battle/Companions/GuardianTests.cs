/*
 * Runs guardian summons on the stage of unkillable enemies and checks their strikes, their gauge
 * and what they leave behind. A test usually equips a guardian, enters the fight, calls the summon
 * and then moves time on with Play or Until before reading the gauge, camera, blackout and effect
 * pool. Those are shared statics, so the trace check compares them with their resting values.
 * Equipping comes before entering the stage in the tests that fight.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;
using static Thornvale.Game.Battle.Core.eBattleMode;
using static Thornvale.GameData.Enums.eGuardianType;

namespace Thornvale.Game.Tests.Battle.Companions;

public sealed class GuardianTests : CompanionTest
{
    static GuardianSkillBase Guardian => Gauge.GuardianSkill!;

    /// <summary>
    /// The array holds one count per skill of the chain, in striking order: the Kirin has three
    /// linked skills laying 2, 8 and 8 areas, 18 in all.
    /// </summary>
    [Theory]
    [InlineData(PHOENIX, new[] { 3 })]
    [InlineData(ICE_DRAGON, new[] { 1, 8 })]
    [InlineData(KIRIN, new[] { 2, 8, 8 })]
    public void Each_summon_strikes_by_its_sequence_and_gives_the_view_back(eGuardianType type, int[] areasOfEachLink)
    {
        Equip(type);
        WatchToughEnemies();
        // Attached once, outside the loop, because a second Record would add a second handler and
        // double each area. The loop clears the list instead.
        Record(Guardian);
        for (int summon = 0; summon < 2; summon++)
        {
            Areas.Clear();
            Call();
            Play(2.5);
            // Points offered during a summon must be lost: the gauge stays at 0 although 100 would
            // otherwise fill it.
            Gauge.AddGuardianGauge(100);
            Assert.Equal((0, false, 20, 1), (Gauge.GuardianPoint, Guardian.CanSkillUse(), CameraManager.RotationX, BGManager.BlackOutBackColor.A));

            Until(() => !Guardian.Pending);
            // CountBy keeps the order in which skills first appear, so this checks the order of
            // the links as well as their counts. A link that laid nothing would shorten the
            // sequence and fail.
            Assert.Equal(areasOfEachLink, Areas.CountBy(static entry => entry.Area.Skill).Select(static link => link.Value));
            Play(5.1);
            AssertNoTrace();
        }
    }

    [Theory, InlineData(PHOENIX), InlineData(ICE_DRAGON), InlineData(KIRIN)]
    public void A_running_summon_allocates_nothing(eGuardianType type)
    {
        Equip(type);
        WatchToughEnemies();
        // Call is the unmeasured start of the round; only the 15 seconds after it are measured.
        // One round without an allocation is enough to pass.
        Assert.False(AllocatesInEveryRound(Call, () => Play(15)));
    }

    [Theory, InlineData(ICE_DRAGON, false), InlineData(KIRIN, true)]
    public void Only_the_kirin_leaves_its_chain_hurting(eGuardianType type, bool goesOn)
    {
        Equip(type);
        WatchToughEnemies();
        // The handler goes on the last link: the Kirin's second chained skill, or the dragon's
        // only one, where the inner ChainedSkill is null.
        int hits = 0;
        (Guardian.ChainedSkill!.ChainedSkill ?? Guardian.ChainedSkill).OnAttacked.Add(_ => hits++);
        Call();
        Until(() => Guardian.Phase == 10);
        Guardian.ForceStop();
        Play(.1);
        // Reset after a short pause, so that hits landing around the stop itself do not count as
        // the chain going on.
        hits = 0;
        Play(2);
        Assert.Equal(goesOn, hits > 0);
    }

    [Fact]
    public void The_dragons_chunks_never_aim_at_the_last_target_found()
    {
        Equip(ICE_DRAGON);
        WatchToughEnemies();
        // At most three enemies remain, locked in place so that their noted positions stay valid.
        // ToList takes a snapshot, as felling may change the list being walked.
        foreach (var enemy in Alive.Skip(3).ToList()) Fell(enemy);
        foreach (var enemy in Alive) enemy.fsmModule!.SetLock(true);
        var places = Alive.ConvertAll(static enemy => enemy.Position);
        Record(Guardian.ChainedSkill);
        _ = Guardian.ChainedSkill!.Attack();
        Play(2);
        // Of eight areas only the first two fall on an enemy's place, so one of three targets gets
        // none and the other six land elsewhere.
        Assert.Equal([true, true, false, false, false, false, false, false], Areas.Select(entry => places.Contains(entry.Area.Point)));
    }

    [Fact]
    public void The_phoenix_waits_for_an_enemy_and_a_calm_summon_leaves_the_camera_alone()
    {
        PlayerSettings.HasCalmGuardians.Value = true;
        Equip(PHOENIX);
        WatchToughEnemies();
        Record(Guardian);
        Call();
        Battle.CancelAllTokensFor();
        Battle.ClearEnemy();
        Play(6);
        // Without an enemy the summon stays in its loop and lays no area. The camera keeps the 40
        // it has at rest, where an ordinary summon shows 20.
        Assert.Equal((true, "Loop", 0, 40), (Guardian.Pending, Guardian.SaBody.Playing, Areas.Count, CameraManager.RotationX));
    }

    [Theory, InlineData(PHOENIX), InlineData(ICE_DRAGON), InlineData(KIRIN)]
    public void Leaving_at_any_moment_of_a_summon_leaves_nothing_behind(eGuardianType type)
    {
        Equip(type);
        WatchToughEnemies();
        var clean = Leave();
        // Leaves at nine moments, from .2 to 10.6 seconds, each compared with the state taken
        // before any summon was called.
        for (double moment = .2; moment < 11; moment += 1.3)
        {
            WatchToughEnemies();
            Call();
            Play(moment);
            Assert.Equal(clean, Leave());
            AssertNoTrace();
        }
    }

    [Theory, InlineData(ICE_DRAGON), InlineData(KIRIN)]
    public void The_exit_of_an_interrupted_summon_does_not_stop_the_next_one(eGuardianType type)
    {
        Equip(type);
        WatchToughEnemies();
        Call();
        Until(() => Guardian.SaBody.Playing == "Out");
        Enter(3, attack: 1e-4);
        // Played directly, since Call would first wait for the gauge and let time pass after the
        // interrupted exit.
        _ = Guardian.Play();
        Play(3);
        Assert.True(Guardian.Pending && Guardian.SaBody.Object.IsActive);
    }

    [Theory, InlineData(TRIAL_TOWER, 100), InlineData(ATTRIBUTE, 100), InlineData(MONSTER_CARD, 0), InlineData(BOSSRAID, 50)]
    public void A_summon_called_just_before_the_mode_changes_does_not_play_in_the_next_battle(eBattleMode mode, int gauge)
    {
        Equip(PHOENIX);
        WatchToughEnemies();
        Fill();
        // Unlike Call, this does not wait for Pending, so the mode can change while the summon is
        // still only requested.
        _ = Hero.UseGuardianSkill();
        Play(.6);
        PDManager.Data.Dungeon.GetDungeon(Enum.Parse<eDungeonType>(mode.ToString())).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(mode);
        TimeManager.SetMultTimeScale(.5f);
        Play(.6);
        Assert.Equal((.5f, false, gauge), (Time.Scale, Guardian.Pending, Gauge.GuardianPoint));
    }

    [Theory, InlineData(TRIAL_TOWER, 100, 0), InlineData(ATTRIBUTE, 100, 10), InlineData(BOSSRAID, 50, 10)]
    public void The_gauge_of_the_main_stage_waits_while_a_battle_and_its_retries_have_their_own(eBattleMode mode, int own, int points)
    {
        Equip(PHOENIX);
        PlayerSettings.GuardianCalls.Value = 1;
        Watch(1);
        Gauge.ResetGuardianGauge();
        Gauge.AddGuardianGauge(points);
        Player.Dungeon.GetDungeon(Enum.Parse<eDungeonType>(mode.ToString())).SetLastEnteredStage(1);
        // The second entry acts as a retry: it must start from the mode's own gauge again and must
        // not overwrite the points kept for the main stage.
        for (int tries = 0; tries < 2; tries++)
        {
            InGameManager.EnterBattleMode(mode);
            Assert.Equal(own, Gauge.GuardianPoint);
        }
        InGameManager.EnterBattleMode(STAGE);
        Assert.Equal(points, Gauge.GuardianPoint);
    }

    void Equip(eGuardianType type)
    {
        int id = Player.Guardian.Guardians.First(guardian => guardian.Type == type).Id;
        Player.Guardian.UnlockGuardian(id);
        Player.Guardian.EquipGuardian(id);
    }

    void Call()
    {
        Fill();
        _ = Hero.UseGuardianSkill();
        Until(() => Guardian.Pending);
    }

    void Fill()
    {
        // The reset makes the start independent of earlier points. At 99 the skill must still be
        // refused, and the running game has to supply the last point.
        Gauge.ResetGuardianGauge();
        Gauge.AddGuardianGauge(99);
        Assert.False(Guardian.CanSkillUse());
        Until(() => Guardian.CanSkillUse());
    }

    static void AssertNoTrace()
    {
        Assert.Equal((false, 40, 0), (Guardian.Pending, CameraManager.RotationX, BGManager.BlackOutBackColor.A));
        // Both bodies must be hidden and hang below the skill's own object again, not merely be
        // invisible.
        Assert.All(new[] { Guardian.SaBody.Object, Guardian.SaBodyAdditive.Object }, static body => Assert.True(!body.IsActive && body.Parent == Guardian.Object));
        Assert.Empty(Battle.ListTrObject);
        Assert.DoesNotContain(FXManager.GetDic().Values, static run => run.Fx.Name.EndsWith("_Appear", StringComparison.Ordinal));
    }
}
