/*
 * Plays the dream, a second world with a stage, training and equipment of its own beside the
 * normal game. Player refers to the data of the world the hero is in, while Dream and
 * PDManager.NormalThemeData reach one world from either side, so checks across the border use
 * these two. Most tests cross over with Dreamer's FallAsleep and WakeUp, and some switch the
 * battle mode directly to take a way that avoids the buttons. Values taken before a crossing are
 * compared after it, or after a restart in a second Play.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Dream;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Events;

public sealed class DreamTests : EventTest
{
    /// <summary>
    /// The records of the normal game that playing in the dream must leave as they are. Currencies
    /// are compared separately through RealMoney.
    /// </summary>
    static readonly eUserData[] Untouched =
    [
        eUserData.Stage, eUserData.GuideMission, eUserData.Summon, eUserData.Train, eUserData.Weapon, eUserData.Armor, eUserData.Costume,
        eUserData.Relic, eUserData.DungeonPreset, eUserData.Guardian, eUserData.Skill, eUserData.Level, eUserData.Quest, eUserData.Album,
    ];

    static PlayerDataDream Dream => DreamSystem.Data;
    /// <summary>
    /// Goes through Player and so changes its meaning with each crossing: the same expression gives
    /// the normal training or the dream's.
    /// </summary>
    static TrainData Attack => Player.Train.GetTrain(0, eStat.atk_power)!;
    /// <summary>
    /// Searches the scene afresh at each read, so it also shows when a guardian has gone.
    /// </summary>
    static List<BossDreamGuardianBase> Guardians => Loop.Current.Scene.Root.GetAllBelow<BossDreamGuardianBase>();

    [Fact]
    public void The_hero_takes_no_stats_from_the_weapons_of_the_world_that_he_has_left()
    {
        Play(game =>
        {
            var dreamer = new Dreamer(game);
            dreamer.FallAsleep();
            AssertIgnored(PDManager.NormalThemeData.Weapon);
            dreamer.WakeUp();
            AssertIgnored(Dream.Weapon);
        });

        // Unlocks the other world's rarest weapon and raises its stat event by hand. A hero still
        // listening to that world would change in power. Call it after a crossing, with the data
        // of the world just left.
        static void AssertIgnored(PlayerWeapon otherWorld)
        {
            var stats = InGameManager.Hero!.StatModule;
            double power = stats.GetTotalPower();
            var best = otherWorld.DicItems.Values.MaxBy(static weapon => weapon.SpecItem.rarity)!;
            best.Unlocked = true;
            best.OnUpdateBasicStatValue.Raise(best);
            Assert.Equal(power, stats.GetTotalPower());
        }
    }

    [Fact]
    public void The_dream_is_played_left_and_resumed_and_the_normal_game_keeps_only_its_charms()
    {
        // Filled at the end of the first run and compared in the second, after the dream has been
        // loaded again.
        int stage = 0, attack = 0;
        Play(game =>
        {
            var dreamer = new Dreamer(game);
            Give(game, eCurrencyType.SMELT_STONE, 5000);
            Give(game, eCurrencyType.ATTRIBUTE_STONE_FIRE, 500);
            dreamer.FallAsleep();
            // The snapshot is taken after falling asleep and before any play, so that later
            // differences can only come from the dream.
            var (records, money) = (NormalRecords(), RealMoney());
            Assert.Equal((eDreamTheme.ICE, 1), (DreamSystem.GetTheme(), Player.Stage.CurStage));

            dreamer.PlayThrough(20);
            Assert.True(Player.GuideMission.Spec!.level > 4, "The guide has led through training and a summon.");
            dreamer.OpenPage(eTabMenuType.DREAM_SUMMON);
            long seeds = Amount(eCurrencyType.DREAM_TREE_COIN);
            game.Mouse.Tap(game.Mouse.Controls.First(static control => control.GetInParents<ButtonSummon>() is not null));
            game.Play(4);
            // The summon itself yields 10 seeds. The two growths below cost one each, which leaves
            // 8 above the start.
            Assert.Equal(seeds + 10, Amount(eCurrencyType.DREAM_TREE_COIN));
            Assert.True(IsLit("DREAM_TREE/RELIC"));
            dreamer.GrowTree("tabRelicTree");
            dreamer.GrowTree("tabCostumeTree");
            Assert.Equal(seeds + 8, Amount(eCurrencyType.DREAM_TREE_COIN));
            Assert.Equal(25, Assert.Single(Player.Relic.DicItems.Values, static relic => relic.Unlocked).Level);
            Assert.Single(Player.Costume.DicItems.Values, static costume => costume.Unlocked);
            // All progress so far belongs to the dream, so the normal records and currencies must
            // still equal their snapshots.
            Assert.Equal(records, NormalRecords());
            Assert.Equal(money, RealMoney());

            dreamer.WakeUp();
            Assert.Equal(541, Player.Stage.BestStage);
            Assert.Equal(1, Dream.Info.Pass.Level);
            Assert.True(IsLit("HUD/DREAM"));
            long charms = Amount(eCurrencyType.SOUVENIR_ENCHANT_COIN_2);
            Assert.True(charms >= 10);
            game.Mouse.Tap("normalItemView");
            game.Mouse.Tap("vipItemView");
            game.Play(1);
            // Both rewards are tapped, but without the paid pass only the normal one is given: 5
            // charms.
            Assert.Equal(charms + 5, Amount(eCurrencyType.SOUVENIR_ENCHANT_COIN_2));
            Assert.False(IsLit("HUD/DREAM"));

            game.Mouse.Tap("goBasicPass");
            game.Play(1);
            game.Mouse.Tap("btnBuyProduct");
            new Shopper(game).Confirm();
            new Shopper(game).CloseAll();
            dreamer.OpenPopup();
            game.Mouse.Tap("vipItemView");
            game.Play(1);
            // After the purchase the second reward brings 10 more, 15 in all. The enchantment
            // below costs 5 and leaves 10.
            Assert.Equal(charms + 15, Amount(eCurrencyType.SOUVENIR_ENCHANT_COIN_2));

            dreamer.OpenPage(eTabMenuType.HERO_INFO);
            game.Mouse.Tap("btnSouvenir");
            game.Mouse.Tap("PopupSouvenir_Tab_2".Localize());
            Assert.NotNull(game.Mouse.Find("Chance 100%"));
            game.Mouse.Tap("btnEnchant");
            Assert.Equal(1, Player.Souvenir.GetSouvenirs(2)[0].Level);
            Assert.Equal(charms + 10, Amount(eCurrencyType.SOUVENIR_ENCHANT_COIN_2));
            (stage, attack) = (Dream.Stage.CurStage, Dream.Train.GetTrain(0, eStat.atk_power)!.Level);
            Save(game);
        });
        Play(game =>
        {
            Assert.True(Dream.Info.Pass.Data[0] is { IsNormalRewarded: true, IsVipRewarded: true });
            // Only in the dream does Player lead to the values that were kept from the first run.
            new Dreamer(game).FallAsleep();
            Assert.Equal((stage, attack), (Player.Stage.CurStage, Player.Train.GetTrain(0, eStat.atk_power)!.Level));
            Assert.All(Dream.Info.Trees, static tree => Assert.Equal(1, tree.RewardedLevel));
        });
    }

    [Fact]
    public void Changes_made_just_before_the_dream_or_the_awakening_outlive_a_kill()
    {
        // Each run ends without an explicit save, so a change survives only if the crossing has
        // got it to the server.
        Play(game => TrainAndCross(game, level: 7, eBattleMode.DREAM));
        Play(game =>
        {
            Assert.Equal(7, Attack.Level);
            InGameManager.EnterBattleMode(eBattleMode.DREAM);
            TrainAndCross(game, level: 5, eBattleMode.STAGE);
        });
        // The third start is in the normal world: Attack reads its 7, and the dream's 5 has to be
        // fetched from Dream.
        Play(game => Assert.Equal((7, 5), (Attack.Level, Dream.Train.Trains.Single(static train => train.Key == nameof(eStat.atk_power)).Level)));

        static void TrainAndCross(GameRun game, int level, eBattleMode mode)
        {
            Attack.Level = level;
            PDManager.RequestSave(eUserData.Train);
            InGameManager.EnterBattleMode(mode);
            // Gives the request time to start, since before that the condition below could already
            // hold.
            game.Play(1);
            game.Until(static () => NetworkManager.CurProcessedRequest is null, "the save");
        }
    }

    [Fact]
    public void The_tree_opens_with_its_next_node_in_view_above_the_panel() => Play(game =>
    {
        var dreamer = new Dreamer(game);
        dreamer.FallAsleep();
        Give(game, eCurrencyType.DREAM_TREE_COIN, 20);
        // Reopening the page in each round matters, as it is the opening that has to bring the
        // next node into view. Each growth moves that node up one level.
        for (int level = 1; level <= 5; level++)
        {
            dreamer.OpenPage(eTabMenuType.DREAM_TREE);
            var next = game.Loop.Scene.Root.GetAllBelow<CellDreamTreeView>().Single(static node => node.RewardOpened);
            // Being in the scene is not enough: the mouse must reach the node, so no panel may
            // cover it.
            Assert.Equal((level, true), (next.Spec.level, game.Mouse.Reaches(next.Object)));
            dreamer.GrowTree("tabRelicTree");
            new Shopper(game).CloseAll();
        }
    });

    [Fact]
    public void A_season_that_ends_wakes_the_player_and_the_next_one_opens_a_chapter_a_day() => Play(game =>
    {
        var dreamer = new Dreamer(game);
        dreamer.FallAsleep();
        // Gathers everything the season's end has to sort out: a coin balance and a grown tree
        // that are lost, charms that stay, and an open relic popup that must close.
        Give(game, eCurrencyType.DREAM_TREE_COIN, 5);
        Give(game, eCurrencyType.SOUVENIR_ENCHANT_COIN_2, 5);
        dreamer.GrowTree("tabRelicTree");
        FastForward.GoToStage(14);
        dreamer.OpenPage(eTabMenuType.DREAM_HERO_INFO);
        game.Mouse.Tap("btnRelic");

        Pass(game, UntilNextSeason);
        Assert.Equal((eGameTheme.NORMAL, eDreamTheme.LIGHTENING, 1), (PDManager.Theme, DreamSystem.GetTheme(), DreamSystem.EnabledMaxChapter));
        Assert.False(PopupManager.IsOpened(ePopupType.RELIC_DREAM));
        // The tree's coins and the pass are reset, while the 5 charms are kept beyond the season.
        Assert.Equal((0, 5, 0), (Amount(eCurrencyType.DREAM_TREE_COIN), Amount(eCurrencyType.SOUVENIR_ENCHANT_COIN_2), Dream.Info.Pass.Level));

        new Shopper(game).CloseAll();
        dreamer.FallAsleep();
        Assert.Equal(1, Player.Stage.CurStage);
        Assert.DoesNotContain(Player.Relic.DicItems.Values, static relic => relic.Unlocked);

        FastForward.GoToStage(12);
        Sandbox.MatchStage(20, 50);
        // Stage 12 closes the first chapter. The hero is strong enough to clear it, as
        // HighestClearStage shows, but may not move on while the second chapter is shut. One day
        // later stage 13 opens.
        Assert.False(game.Within(70, static () => Player.Stage.CurStage > 12));
        Assert.Equal(12, Player.Stage.HighestClearStage);
        Pass(game, TimeSpan.FromDays(1));
        game.Until(static () => Player.Stage.CurStage == 13, "the second chapter");
    });

    /// <summary>
    /// Each case lies in another season and has its own number of bosses, so the sharing is tried
    /// with two, three and one.
    /// </summary>
    [Theory, InlineData(0, 10, 2), InlineData(1, 15, 3), InlineData(2, 5, 1)]
    public void Bosses_share_their_strength_and_their_guardian_strikes_and_leaves(int seasonsLater, int stage, int count) => Play(game =>
    {
        // A season is taken as 28 days, so the cases start 0, 28 and 56 days on.
        Pass(game, TimeSpan.FromDays(28 * seasonsLater));
        new Shopper(game).CloseAll();
        new Dreamer(game).FallAsleep();
        MeetBosses(game, stage);
        var bosses = UnitSpawner.ListAlivedEnemy.ToList();
        Assert.Equal(count, bosses.Count);
        var (data, row) = (InGameManager.Battle!.StageData!, SpecCall.GetStatById(((Enemy)bosses[0]).SpecMonster!.stat_id)!.DicStat);
        Assert.Equal(row[eStat.max_hp] * data.GetStatMultiplier(eStat.max_hp), bosses[0].StatModule.Parameter.MaxHp, .01);
        // Health is not divided, but damage is: three bosses have full health each and strike with
        // a third of the power.
        Assert.Equal(row[eStat.atk_power] * data.GetStatMultiplier(eStat.atk_power) / count, bosses[0].StatModule.GetDamage(), .01);

        // The hero is made too weak to end the fight, and then healed fully, so that the first
        // missing health marks the strike.
        Sandbox.MatchStage(.01, 50);
        var (health, places) = (InGameManager.Hero!.StatModule.Parameter, bosses.ConvertAll(static boss => boss.Position));
        InGameManager.Hero.Heal(health.MaxHp);
        game.Until(() => health.Hp < health.MaxHp, "the guardian's strike", seconds: 9);
        // No boss has moved from its place, and the camera is tilted to about 15 degrees for the
        // guardian.
        Assert.Equal(places, bosses.Select(static boss => boss.Position));
        Assert.Equal(15, CameraManager.RotationX, .5);

        Sandbox.MatchStage(50, 50);
        game.Until(() => Player.Stage.CurStage > stage, "the victory");
        // The guardian needs time to leave. Afterwards it must be gone and the camera back at its
        // usual angle.
        game.Play(4);
        Assert.Empty(Guardians);
        Assert.Equal(CameraManager.DEFAULT_CAM_ROTATION_X, CameraManager.RotationX, .5);
    });

    [Fact]
    public void A_guardian_that_is_leaving_goes_with_the_mode() => Play(game =>
    {
        new Dreamer(game).FallAsleep();
        MeetBosses(game, 5);
        var body = Guardians.Single();
        Sandbox.MatchStage(50, 50);
        // Waits only for the bosses' death, so that the mode changes while the guardian is still
        // on its way out.
        game.Until(static () => UnitSpawner.ListAlivedEnemy.Count == 0, "the victory");
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        // Sets the tilt by hand as a trap: a leaving guardian that still ran would turn the camera
        // back within the next 6 seconds.
        CameraManager.ChangeMainCamRotationX(15);
        game.Play(6);
        Assert.Empty(CameraManager.MainCam.Object.GetAllBelow<Engine.Figures.Figure>());
        Assert.False(body.IsRunning);
        Assert.Equal(15, CameraManager.RotationX, .5);
    });

    [Fact]
    public void No_view_keeps_the_records_of_the_other_theme() => Play(game =>
    {
        PopupManager.Show(ePopupType.ATTENDANCE);
        InGameManager.EnterBattleMode(eBattleMode.DREAM);
        game.Play(2);
        Assert.False(PopupManager.IsOpened(ePopupType.ATTENDANCE));

        // Opens and closes the inventory inside the dream, so that its view has been bound to a
        // dream weapon once.
        PopupManager.Show<PopupEquipmentInventory>()!.CloseAtOnce();
        // Like the guild raid, this exit bypasses the wake-up button.
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        game.Play(2);
        var shown = PopupManager.Show<PopupEquipmentInventory>()!.Object.GetAllBelow<InventoryInfoView>().Single(static view => view.IsRunning).BindedData;
        // Compared by reference, since both worlds can hold a weapon with the same id.
        Assert.Contains(Player.Weapon.DicItems.Values, weapon => ReferenceEquals(weapon, shown));
    });

    [Fact]
    public void The_first_guild_raid_can_be_entered_from_the_dream() => Play(game =>
    {
        Player.ContentUnlock.FirstAccessToGuildKey = false;
        var member = new GuildPlayer(game);
        member.Join("Amber Lanterns");
        new Dreamer(game).FallAsleep();
        member.EnterRaid();
        // Entering the raid must also change the theme back, although nobody has pressed the
        // wake-up button.
        Assert.Equal((eGameTheme.NORMAL, eBattleMode.GUILDRAID), (PDManager.Theme, InGameManager.BattleMode));
    });

    [Fact]
    public void Smelt_stones_in_a_dream_weapon_are_refunded_once() => Play(game =>
    {
        new Dreamer(game).FallAsleep();
        new Dreamer(game).WakeUp();
        // The weapon's rarity must have a step of level 3, or the level set below would not exist
        // for it.
        var weapon = Dream.Weapon.DicItems.Values.First(static weapon => SpecCall.GetItemSmeltLevelAll(weapon.SpecItem.rarity).Any(static step => step.level == 3));
        weapon.SmeltLevel = 3;
        // The refund covers the steps below the current level. At level 3 the step of level 3
        // itself has not been paid yet and is left out.
        long expected = Amount(eCurrencyType.SMELT_STONE)
            + SpecCall.GetItemSmeltLevelAll(weapon.SpecItem.rarity).Where(static step => step.level < 3).Sum(static step => step.material_count);
        DreamSystem.SolveSmeltIssue();
        // The second call must find the level at 0 and pay nothing more.
        DreamSystem.SolveSmeltIssue();
        Assert.Equal((0, expected), (weapon.SmeltLevel, Amount(eCurrencyType.SMELT_STONE)));
    });

    [Fact]
    public void A_relic_that_can_be_unlocked_is_marked_only_outside_the_dream() => Play(game =>
    {
        // The relics lie within the sky island, so both contents are unlocked before the badge is
        // expected.
        foreach (var content in (eContentUnlockKey[])[eContentUnlockKey.SKY_ISLAND, eContentUnlockKey.RELIC]) Player.ContentUnlock.AddUnlocked(content.ToString());
        ItemSystem.AddItem((int)eCurrencyType.COSTUME_SEND_PRESTIGE_1, 30, "test", "test");
        game.Until(static () => IsLit("SKY_ISLAND/RELIC"), "the badge");
        new Dreamer(game).FallAsleep();
        game.Play(1);
        Assert.False(IsLit("SKY_ISLAND/RELIC"));
        new Dreamer(game).WakeUp();
        Assert.True(IsLit("SKY_ISLAND/RELIC"));
    });

    [Fact]
    public void The_idle_pack_doubles_the_reward_of_a_dream_stage() => Play(game =>
    {
        new Dreamer(game).FallAsleep();
        var stage = (StageLoopData)InGameManager.Battle!.StageData!;
        long plain = Clear();
        // The purchase is recorded in the normal world's data while the hero is in the dream, so
        // the bonus has to look there.
        PDManager.NormalThemeData.Purchase.AddRecord(eProductID.qvex_pack_idle_efficiency, "test").SetValidityType(ePurchaseValidityType.VALID);
        // Demanding more than 0 matters, because twice nothing would equal nothing.
        Assert.Equal((true, 2 * plain), (plain > 0, Clear()));

        // Sets both stage numbers back first, so that each call clears the same stage for the
        // first time and the two rewards can be compared.
        long Clear()
        {
            (Player.Stage.CurStage, Player.Stage.HighestClearStage) = (5, 4);
            stage.SetData();
            long before = Amount(eCurrencyType.DREAM_SUMMON_COIN);
            _ = stage.ClearStage(null);
            return Amount(eCurrencyType.DREAM_SUMMON_COIN) - before;
        }
    });

    /// <summary>
    /// Expects to be called in the dream. It returns once the bosses' entrance is over and the
    /// fight has begun, with the guardian present, and checks on the way that the guide bar stays
    /// visible.
    /// </summary>
    static void MeetBosses(GameRun game, int stage)
    {
        FastForward.GoToStage(stage);
        Sandbox.MatchStage(1, 50);
        game.Until(static () => Guardians.Count > 0, "the bosses", seconds: 120);
        Assert.True(InGameUI.GuideMissionUI!.Object.IsActive, "Only the main stage hides the guide bar during a boss's entrance.");
        game.Until(static () => InGameUI.IsFighting, "the fight");
    }

    /// <summary>
    /// The records are written out as text, because the live objects would change along with the
    /// game and always equal themselves.
    /// </summary>
    static List<string> NormalRecords() => [.. Untouched.Select(static category => SaveFormat.Write(PDManager.NormalThemeData.Dic[category]))];

    /// <summary>All currencies but the dream's own and the charms.</summary>
    static List<(int, long)> RealMoney() =>
        [.. SpecCall.GetAllItem().Where(static item => item.main_type == eItemMainType.CURRENCY && item.id is < 12 or > 17)
            .Select(static item => (item.id, ItemSystem.GetAmount(item)))];
}
