/*
 * Plays the boss raid from its popup to its payout and checks the tickets, coins, scores and
 * season state that result. Most tests call Begin for a hero who may enter, then open, enter and
 * finish raids through Contender, while Sandbox.MatchStage sets how a fight goes once it has
 * begun. Outcomes are read from BossRaidSystem and Held. Where requests are counted, lost or
 * refused, the run goes through a FaultyProxy. Two Run calls in one test act as a restart on the
 * same machine, so the second sees what the first left saved.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Raid;
using Thornvale.Game.World;
using static Thornvale.GameData.Enums.eCurrencyType;

namespace Thornvale.Play.Tests.Contests;

public sealed class BossRaidTests : ContestTest
{
    [Fact]
    public void A_raid_is_won_through_a_break_and_both_phases_and_can_then_be_swept() => Run(game =>
    {
        var hero = Begin(game);
        var contender = new Contender(game);
        contender.OpenRaid();
        Assert.Null(game.Mouse.Find("goSweepBtn"));
        Assert.Single(game.Mouse.FindAll("listGoBossIcon"));
        long tickets = Held(DUNGEON_TICKET_BOSS_RAID);
        GiveFireCostumes();

        var raid = contender.EnterRaid();
        var dragon = (BossRaidBossFSMModule)raid.Boss!.fsmModule!;
        Assert.Equal(tickets - 1, Held(DUNGEON_TICKET_BOSS_RAID));
        // A first value of 1 keeps the hero's own hits from ending the phase, and 1e9 keeps him
        // alive, so the test itself decides when the break and the phase change come.
        Sandbox.MatchStage(1, 1e9);
        Sandbox.TurnAutoOn();
        // Leaves the gauge one point short, so a skill cast by the auto battle has to complete it.
        // Filling it here would start the break without testing the path from skill to gauge.
        raid.TryAddBreakPoint(raid.FullBreakPoint - 1);
        game.Until(() => raid.Boss.isBreaking, "the break that a skill starts");

        // The phase changes during the break, which the dragon must sleep through.
        raid.AddDamage(raid.PhaseHp + 1);
        Assert.True(raid.IsPhaseChanging);
        game.Until(() => !raid.IsPhaseChanging, "the second phase");
        Assert.Equal((2, 5000), (raid.CurPhase, raid.GetHpRatioInt()));
        Assert.True(raid.Boss.isBreaking && dragon.IsAsleep);

        // Has to come before the next call: 1e12 ends the second phase quickly, and the dragon
        // might then fall without having used this skill.
        game.Until(() => raid.Boss.CurPlayingSkill is SkillBossRaidBossActive03, "the second phase's own skill");
        Sandbox.MatchStage(1e12, 1e9);
        contender.AwaitRaidResult();
        int score = BossRaidSystem.DayBest;
        Assert.InRange(score, 1500 + 49, 1999);
        long coins = SpecCall.GetBossRaidReward(score);
        Assert.Equal(coins, Held(RAID_COIN));

        game.Mouse.Back();
        hero.ComeBack();
        Assert.True(PopupManager.IsOpened(ePopupType.BOSS_RAID));

        DungeonScreens.GiveSweepPack();
        hero.Press("goSweepBtn");
        hero.Press("btnMore");
        hero.Press("goActiveSweep");
        // The fight paid once and the sweep twice, as btnMore raises the sweep from one run to
        // two. With a reward of 100 the hero holds 300, and three tickets are gone: one for the
        // fight, two for the sweep.
        Assert.Equal((3 * coins, tickets - 3), (Held(RAID_COIN), Held(DUNGEON_TICKET_BOSS_RAID)));
    });

    /// <summary>
    /// Sandbox is not used here, so the win rests on the fire costumes and the trained levels.
    /// Lowering those levels can make either wait of 120 run out.
    /// </summary>
    [Fact]
    public void By_the_controls_alone_the_hero_breaks_the_dragon_and_wins_both_phases() => Run(game =>
    {
        var player = Begin(game);
        var contender = new Contender(game);
        GiveFireCostumes();
        foreach (var stat in (eStat[])[eStat.atk_power, eStat.max_hp, eStat.hp_regen]) Train(stat, 1300);
        foreach (var stat in (eStat[])[eStat.critical_rate, eStat.critical_damage_rate, eStat.enemy_damage_up])
            Train(stat, 600);
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));

        var raid = contender.EnterRaid();
        // Finds the switch by the component above it and taps it like a player would, where the
        // first test turns auto battle on through Sandbox.
        game.Mouse.Tap(game.Mouse.Controls.First(static control => control.GetInParents<ButtonAutoBattle>() is not null));
        Assert.True(ButtonAutoBattle.IsActive);
        game.Until(() => raid.Boss!.isBreaking, "a break by the hero's skills", 120);
        game.Until(() => raid.CurPhase == 2 && !raid.IsPhaseChanging, "the second phase", 120);
        contender.AwaitRaidResult();

        Assert.Null(raid.CurrSpec); // won, not timed out
        int score = BossRaidSystem.DayBest;
        // A win lands between 1500 and 1999, well above the 1050 that the time-out test expects,
        // so this range also tells the two endings apart.
        Assert.InRange(score, 1500, 1999);
        Assert.Equal(SpecCall.GetBossRaidReward(score), Held(RAID_COIN));
        player.Press("btnLeaveRaid");
        player.ComeBack();

        // Writes the level directly, without paying for it, and then raises OnUpdateLevel by hand
        // so that whoever listens to it learns of the new level.
        static void Train(eStat stat, int level)
        {
            var training = Player.Train.GetTrain(0, stat)!;
            training.Level = level;
            training.OnUpdateLevel.Raise();
        }
    });

    [Fact]
    public void A_time_out_is_scored_and_a_death_is_not() => Run(game =>
    {
        var hero = Begin(game);
        var contender = new Contender(game);
        var raid = contender.EnterRaid();
        Sandbox.MatchStage(1, 1e9);
        var health = InGameManager.Hero!.StatModule.Parameter;
        // Starts from full health, so that the first drop below the maximum measures the dragon's
        // hit and not damage taken earlier.
        InGameManager.Hero.Heal(health.MaxHp);
        game.Until(() => health.Hp < health.MaxHp, "the dragon's first hit");
        // Accepts half the dragon's attack up to one per cent above it: for an attack of 1000, a
        // loss from 500 to 1010.
        Assert.InRange(health.MaxHp - health.Hp, raid.CurrSpec!.Atk * .5, raid.CurrSpec.Atk * 1.01);

        contender.AwaitRaidResult();
        Assert.Equal(1050, BossRaidSystem.DayBest);
        hero.Press("btnLeaveRaid");
        hero.ComeBack();
        long coins = Held(RAID_COIN);

        // MatchStage is not called for this second raid, so the hero is not kept alive and falls.
        // The fail popup then opens and the coins stay as they were.
        contender.EnterRaid();
        hero.ComeBack();
        Assert.True(PopupManager.IsOpened(ePopupType.DUNGEON_FAIL));
        Assert.Equal(coins, Held(RAID_COIN));
    });

    [Fact]
    public void A_lost_reply_pays_once_and_a_restart_keeps_coins_score_and_the_spent_ticket()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        // Drops the reply to the first BossRaidBattleEnd. The call count stays at 1 until the game
        // repeats the request, so the check on Counts is needed to keep other calls in that gap
        // from losing their replies too.
        proxy.NextFault = () => proxy.Calls.GetValueOrDefault("BossRaidBattleEnd") == 1 && !proxy.Counts.ContainsKey(Fault.LostReply) ? Fault.LostReply : Fault.None;
        int score = 0;
        Run(proxy.Address, game =>
        {
            Begin(game);
            new Contender(game).EnterRaid();
            Sandbox.MatchStage(1e12, 1e9);
            game.Until(static () => BossRaidSystem.DayBest > 0, "the score");
            // The further second gives a surplus request time to show up before the calls are
            // counted: one whose reply was lost and one repeat, two in all.
            game.Play(1);
            score = BossRaidSystem.DayBest;
            Assert.Equal(2, proxy.Calls["BossRaidBattleEnd"]);
        });
        Run(game =>
        {
            // Enter alone, without Begin, adds no riches and no stage jump, so the values compared
            // below come from what the first run left behind.
            game.Enter();
            // Asked whenever the raid's popup opens.
            _ = BossRaidSystem.ClaimSeasonReward();
            game.Play(1);
            Assert.Equal((score, SpecCall.GetBossRaidReward(score), 2), (BossRaidSystem.DayBest, Held(RAID_COIN), Held(DUNGEON_TICKET_BOSS_RAID)));
        });
    }

    [Fact]
    public void A_new_day_asks_for_a_new_fight_before_a_sweep_and_only_the_seasons_best_is_a_record() => Run(game =>
    {
        var hero = Begin(game);
        var contender = new Contender(game);
        Fight(health: 1e12, isRecord: true);
        int best = BossRaidSystem.SeasonBest;

        Sleep(game, TimeSpan.FromDays(1).TotalSeconds);
        contender.OpenRaid();
        hero.Press("btnRanking");
        Assert.Contains(BossRaidSystem.RankList, row => row.Uid == GrpcManager.GetUserUid() && row.Score == best);
        hero.ClosePopups();
        // The raid is reopened because yesterday's score no longer allows a sweep, although the
        // ranking has just shown that the season's best is still there.
        contender.OpenRaid();
        Assert.Null(game.Mouse.Find("goSweepBtn"));

        // With 1 instead of 1e12 the hero cannot win, so the day's score stays below the season's
        // best. That is still enough to bring the sweep back.
        Fight(health: 1, isRecord: false);
        Assert.Equal((best, true), (BossRaidSystem.SeasonBest, BossRaidSystem.DayBest < best));
        Assert.NotNull(game.Mouse.Find("goSweepBtn"));

        void Fight(double health, bool isRecord)
        {
            contender.EnterRaid();
            Sandbox.MatchStage(health, 1e9);
            contender.AwaitRaidResult();
            // The record mark belongs to the result screen, so it has to be read before
            // btnLeaveRaid closes that screen.
            Assert.Equal(isRecord, game.Mouse.Find("goNewRecord") is not null);
            hero.Press("btnLeaveRaid");
            hero.ComeBack();
        }
    });

    [Fact]
    public void Two_seasons_close_and_pay_once_each_without_a_flood_of_requests()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Run(proxy.Address, game =>
        {
            var hero = Begin(game);
            var contender = new Contender(game);
            for (int season = 1; season <= 2; season++)
            {
                Assert.Equal((season, season), (BossRaidSystem.SeasonId, BossRaidSystem.CurrBossSpec!.id));
                contender.EnterRaid();
                Sandbox.MatchStage(1e12, 1e9);
                contender.AwaitRaidResult();
                hero.Press("btnLeaveRaid");
                hero.ComeBack();

                // Sleep itself plays another seven seconds, which leaves at most 3613 until the
                // season's end. The raid is thus still open for the ranking, and the 40 seconds
                // played below carry the clock past the last full hour, by when it has closed.
                SleepUntilSeasonEnd(game, -3620);
                contender.OpenRaid();
                hero.Press("btnRanking");
                Assert.Equal(season > 1, game.Mouse.Find("goButtonLastSeason") is not null);
                Assert.Contains(BossRaidSystem.RankList, row => row.Uid == GrpcManager.GetUserUid() && row.Score > 0);
                // Counted after the popups have opened, so their own requests are left out. From
                // here the closing may add one request and the new season one more.
                int asked = proxy.Calls["BossRaidInfo"];
                game.Play(40);
                Assert.Equal((eBossRaidSeasonStatus.Close, asked + 1), (BossRaidSystem.Status, proxy.Calls["BossRaidInfo"]));
                Assert.False(PopupManager.IsOpened(ePopupType.BOSS_RAID_RANKING));
                Assert.Null(game.Mouse.Find("goEnterBtnOn"));

                // The open raid would claim the reward as soon as the new season arrives.
                hero.ClosePopups();
                SleepUntilSeasonEnd(game, 5);
                Assert.Equal((eBossRaidSeasonStatus.Progress, asked + 2), (BossRaidSystem.Status, proxy.Calls["BossRaidInfo"]));
                // Taken before the popup opens, because opening it is what claims the season's
                // reward. The second opening below must leave the coins unchanged.
                long before = Held(RAID_COIN);
                contender.OpenRaid();
                Assert.True(PopupManager.IsOpened(ePopupType.BOSS_RAID_SEASON_REWARD));
                long paid = Held(RAID_COIN);
                Assert.True(paid > before);
                hero.ClosePopups();
                contender.OpenRaid();
                Assert.Equal(paid, Held(RAID_COIN));
            }
        });
    }

    [Fact]
    public void A_refused_season_is_asked_for_once_a_minute()
    {
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "BossRaidInfo" };
        Run(proxy.Address, game =>
        {
            game.Enter();
            // Fifty seconds stay inside the minute between two requests; the 15 played later make
            // 65 and let the second one through. Until a season is known the raid counts as closed
            // and six weapons are usable, afterwards four.
            game.Play(50);
            Assert.Equal((1, eBossRaidSeasonStatus.Close, 6), (proxy.Calls["BossRaidInfo"], BossRaidSystem.Status, BossRaidSystem.ListUsableWeapon.Count));
            proxy.RefusedMethod = null;
            game.Play(15);
            Assert.Equal((2, eBossRaidSeasonStatus.Progress, 4), (proxy.Calls["BossRaidInfo"], BossRaidSystem.Status, BossRaidSystem.ListUsableWeapon.Count));
        });
    }

    [Fact]
    public void An_open_shop_restocks_when_the_new_season_arrives_after_a_refusal()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Run(proxy.Address, game =>
        {
            var hero = Begin(game);
            new FastForward(Machine, game).Give((int)RAID_COIN, 1000);
            proxy.RefusedMethod = "BossRaidInfo";
            // The old season ends while its successor is still refused, so the shop is opened with
            // the old season's stock.
            SleepUntilSeasonEnd(game, 5);
            new Contender(game).OpenRaid();
            hero.Press("btnShop");

            proxy.RefusedMethod = null;
            // Waits 70 because a refused request is repeated after a minute; a limit below 60
            // could give up too early.
            game.Until(static () => BossRaidSystem.SeasonId == 2, "the new season", 70);
            game.Play(1);
            // Closes whatever the new season has put on top of the shop. Null ends the loop as
            // well, so it cannot spin once no popup is left; btnBuy would then not be found.
            while (PopupManager.TopEscapablePopup is not (PopupRaidShop or null)) { game.Mouse.Back(); game.Play(.6); }
            hero.Press("btnBuy");
            Assert.Equal(1, Player.BossRaidShop.ShopDatas[0].PurchaseCount);
        });
    }

    [Fact]
    public void Leaving_during_the_walk_in_or_a_phase_change_leaves_the_hero_free() => Run(game =>
    {
        var player = Begin(game);
        var contender = new Contender(game);
        contender.OpenRaid();
        player.Press("goEnterBtnOn");
        player.Press("btnQuickEquip");
        // Uses Start and not EnterRaid, so that the test gets control back while the battle is
        // still READY and can leave during the walk-in.
        player.Start("goActiveEnterBtn");
        Assert.Equal(eBattleState.READY, InGameManager.Battle!.State);
        Leave();

        var raid = contender.EnterRaid();
        // Damage beyond the first phase starts the phase change, and Leave follows with no time
        // played in between, so the raid is left in the middle of it.
        raid.AddDamage(raid.PhaseHp * 2);
        Leave();

        void Leave()
        {
            InGameManager.ChangeBattleMode(eBattleMode.STAGE);
            player.ComeBack();
            var hero = InGameManager.Hero!;
            Assert.False(hero.fsmModule!.StateLocked);
            // Tries both directions, since a hero whose flip is still locked would pass for the
            // one he already faces.
            foreach (bool isFlipped in (bool[])[true, false])
            {
                hero.Anim!.SetFlip(isFlipped);
                Assert.Equal(isFlipped, hero.Anim.Flip);
            }
        }
    });

    [Fact]
    public void The_shop_sells_rings_and_limited_products_and_restocks_with_the_season() => Run(game =>
    {
        var hero = Begin(game);
        var contender = new Contender(game);
        new FastForward(Machine, game).Give((int)RAID_COIN, 1000);
        var product = SpecCall.GetBossRaidShopAll()[0];
        long owned = ItemSystem.GetAmount(product.reward_item_id);
        for (int season = 1; season <= 2; season++)
        {
            contender.OpenRaid();
            hero.Press("btnShop");
            for (int i = 0; i < product.weekly_count; i++)
            {
                hero.Press("btnBuy");
                game.Play(1);
                while (Adventurer.IsRewardShown) { game.Mouse.Back(); game.Play(.6); }
            }
            // One press beyond the limit, which must cost nothing. With a limit of 3 and a price
            // of 50, the coins stand at 850 after the first season and 700 after the second.
            hero.Press("btnBuy");
            Assert.Equal(1000 - season * product.weekly_count * product.consume_item_count, Held(RAID_COIN));
            Assert.Equal(owned + season * product.weekly_count, ItemSystem.GetAmount(product.reward_item_id));
            if (season == 1) SleepUntilSeasonEnd(game, 5);
        }

        long rings = Rings(), coins = Held(RAID_COIN);
        hero.Press("listButtonSummon");
        Assert.True(Rings() > rings && Held(RAID_COIN) < coins);

        // An unlocked ring counts as one on top of its Amount, so a first copy shows even if it
        // only unlocks the piece: unlocked with 0 spare gives 1, with 2 spare gives 3.
        static long Rings() => Player.Armor.All.Where(static piece => piece.ArmorType == eArmorType.RING).Sum(static piece => piece.Amount + (piece.Unlocked ? 1 : 0));
    });

    [Fact]
    public void A_purchase_that_a_crash_undoes_does_not_count_against_the_limit_but_a_saved_one_does()
    {
        Run(game =>
        {
            game.Enter();
            new FastForward(Machine, game).Give((int)RAID_COIN, 1000);
            Assert.True(Buy(game));
            var saving = PDManager.SaveImmediately(eUserData.BossRaidShop);
            game.Until(() => saving.IsDone, "the save");
            // Bought after the save has finished and not saved explicitly, so this purchase is the
            // one that the end of the run undoes, price included.
            Assert.True(Buy(game));
        });
        Run(game =>
        {
            game.Enter();
            var product = SpecCall.GetBossRaidShopAll()[0];
            Assert.Equal(1000 - product.consume_item_count, Held(RAID_COIN));
            // Count runs Buy once per number, so this tries the full limit again. With a limit of
            // 5 and one saved purchase, four attempts succeed and the fifth is turned down.
            Assert.Equal(product.weekly_count - 1, Enumerable.Range(0, product.weekly_count).Count(_ => Buy(game)));
        });

        // Judges success by the coins spent and not by the reply, so a refused purchase simply
        // yields false.
        static bool Buy(GameRun game)
        {
            long before = Held(RAID_COIN);
            var buying = NetworkManager.RequestBossRaidShop(SpecCall.GetBossRaidShopAll()[0].id);
            game.Until(() => buying.IsDone, "the reply");
            return Held(RAID_COIN) < before;
        }
    }

    /// <summary>Only the skills of a fire costume drain the break gauge.</summary>
    static void GiveFireCostumes()
    {
        // Both callers run this before entering the raid, so the costumes are owned by the time
        // the fight begins.
        foreach (var costume in SpecDataManager.Instance!.SpecCostume.All.Where(static row => row.attribute == (int)eAttributeType.FIRE))
            ItemSystem.AddItem(costume.item_id, 1, "test", "test");
    }
}
