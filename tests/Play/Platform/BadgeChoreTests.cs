/*
 * Drives red-dot badges from lit to dark through the controls a player would use. Each test hands
 * DoChores a function that builds its rows. DoChores prepares one game, then for each row runs the
 * cause, requests a check of all flags, expects the badge to be lit, and alternates between
 * following the dots and doing the work until the badge is dark or the visits run out. The rows of
 * a test share that game and its player, so a row may build on what an earlier one left behind,
 * and their order matters. Faults are gathered and asserted together at the end.
 */
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.World;
using Thornvale.Play.Tests.Growth;
using static Thornvale.GameData.Enums.eCurrencyType;

namespace Thornvale.Play.Tests;

/// <summary>Each row triggers a badge, follows its dots, and clears it by the controls.</summary>
public sealed class BadgeChoreTests : GrowthTest
{
    /// <summary>
    /// MaxVisits caps how often a row's work is repeated, and also sets how far the fox grade row
    /// scrolls. Fencer is a costume's id.
    /// </summary>
    const int MaxVisits = 8, Fencer = 54101;

    [Fact]
    public void The_badges_of_growth_and_costumes_go_out_when_the_materials_are_spent() => DoChores(game =>
    [
        new("GROWTH/TRAINING", () => Set(Gold, (long)Player.Train.Trains[0].UpgradeCost + 1), Press(game, "buttonTrain")),
        new("GROWTH/SKILL", () => Hold(SKILL_SCROLL_ALL, 6), Press(game, "btnSkillLevelUp")),
        new("GROWTH/SKILL/RAPIER/MASTERY", () =>
        {
            // The level is written straight into the data instead of through the skill's control,
            // so the row itself has to call the mastery check.
            Player.Skill.GetSkillsByWeaponType((int)eWeaponType.RAPIER)[0].Level = 5;
            Player.Mastery.CheckMasterPoint();
        }, Press(game, "btnTrain")),
        new("GROWTH/PET", () => Set(Player.Pet.Items[0].Id, 6), Press(game, "goQuickLevelUp")),
        new("GROWTH/FOX_ORB", () => Hold(FOX_ORB_STONE, 20), Press(game, "goUpgrade")),
        new("GROWTH/TRAIT", () =>
        {
            // The trait needs the level, the unlocked content and the points together; InitPoint
            // gets the same 4 that the level was raised to.
            FastForward.GoToLevel(4);
            Player.ContentUnlock.AddUnlocked(nameof(eContentUnlockKey.TRAIT));
            ContentUnlockSystem.CheckCondition(false);
            Player.Trait.InitPoint(4);
        }, Press(game, "btnTrait")),
        new("HERO/COSTUME/RAPIER", () =>
        {
            Costume.Increase(4);
            // The stone is looked up from the costume's own attribute, so the two match whichever
            // costume Fencer names.
            Hold(ItemSystem.GetAttributeStoneTypeByAttributeType((eAttributeType)Costume.SpecCostume.attribute), 100);
        }, () =>
        {
            new Outfitter(game).Select(Costume);
            // Press only returns an action; the second pair of parentheses runs it, here after the
            // costume has been selected.
            Press(game, "btnLevelUp")();
        }),
        new("HERO/COSTUME/COSTUME_TRANSCENDENCE", null, Press(game, "sView/goLevelUpBtnOn")),
    ]);

    /// <summary>
    /// The rows form a sequence. The first GRASS row sends a costume out, and the second lets three
    /// days pass on the machine's clock so that the dispatch can be claimed. The training begun by
    /// the TRAINING_ABLE row ends within those days too, so TRAINING_COMPLETE is lit without a
    /// cause of its own.
    /// </summary>
    [Fact]
    public void The_badges_of_the_sky_island_go_out_when_its_buildings_are_served() => DoChores(game =>
    [
        new("SKY_ISLAND/GUARDIAN", () => Hold(GUARDIAN_FRAGMENT_PHOENIX, 30), Press(game, "goButtonAwake", "goButtonLevelUp")),
        new("SKY_ISLAND/MEDITATION/MINI_GAME", () => Hold(MEDITATION_MINIGAME_POINT, SpecCall.Option(eOption.MEDITATION_COUNT) + 1),
            () => new Islander(game).Drag([9])),
        new("SKY_ISLAND/RELIC", () => Hold(COSTUME_SEND_PRESTIGE_1, 30), Press(game, "goUnlockArea")),
        new("SKY_ISLAND/MEDITATION_TRAINING_ABLE", () => Hold(MEDITATION_TRAIN_STONE, 60), Press(game, "btnTrain")),
        new("SKY_ISLAND/DISPATCH/GRASS", () => Set(Fencer + 1, 1), () => new Islander(game).Send("pinMeadow", Fencer + 1)),
        new("SKY_ISLAND/DISPATCH/GRASS", () => Machine.Clock.Pass(TimeSpan.FromDays(3)), Press(game, "btnClaimAll")),
        new("SKY_ISLAND/MEDITATION_TRAINING_COMPLETE", null, Press(game, "btnCollect")),
        new("SKY_ISLAND/DISPATCH/GIFT", () => Player.Dispatch.AddGiftPoint(SpecCall.Option(eOption.DISPATCH_GIFT_POINT_MAX)),
            Press(game, "goButtonReward")),
    ]);

    [Fact]
    public void The_badges_of_the_fox_grade_the_season_and_the_guild_go_out_when_their_rewards_are_taken() => DoChores(game =>
    [
        new("HUD/PROFILE/FOX_GRADE", () => Player.FoxGrade.AddExp(60), () =>
        {
            var player = new ProgressPlayer(game);
            // Claims what is in view, then scrolls on by 2, eight times over. The list has then
            // moved by 16, which the single turn of 2 * MaxVisits after the loop takes back.
            for (int turns = 0; turns < MaxVisits; turns++)
            {
                player.ClaimAll();
                game.Mouse.Wheel(game.Mouse.Find("missionView/scroller")!, -2);
            }
            game.Mouse.Wheel(game.Mouse.Find("missionView/scroller")!, 2 * MaxVisits);
            // Goes down from the grade reached to 2, so grade 1 is never tapped: at level 3 it
            // claims for 3 and then for 2.
            for (int grade = Player.FoxGrade.Level; grade >= 2; grade--)
            {
                game.Mouse.Tap($"rtGradeRoot/{grade}");
                player.ClaimFoxGrade();
            }
        }),
        new("HUD/SEASON_PASS/MISSION", null, () => new ProgressPlayer(game).ClaimAll()),
        new("HUD/SEASON_PASS/PASS", () => SeasonPassSystem.AddPoint(Player.SeasonPass.CurrSeasonPassLevelSepc!.exp), Press(game, "goClaimAllBtn")),
        new("SKY_ISLAND/GUILD/ATTENDANCE", () => new GuildPlayer(game).Join("Amber Lanterns"), Press(game)),
        new("SKY_ISLAND/GUILD/RAID/REWARD", () =>
        {
            var member = new GuildPlayer(game);
            // DoChores has stopped game time, and the raid needs it to run.
            TimeManager.SetBaseTimeScale(1);
            member.EnterRaid();
            var raid = (GuildRaidBattleController)InGameManager.Battle!;
            // Adds the damage listed for phase 2 in one go and then runs out the timer, so there
            // is a reward to claim without a long fight.
            raid.AddTotalDamage(SpecCall.GetDungeonGuildRaidByPhase(2)!.TotalDamage);
            raid.TimerOut();
            member.FinishRaid();
        }, Press(game, "goClaimAllOn")),
    ]);

    [Fact]
    public void The_badge_of_a_dungeon_goes_out_with_its_last_ticket() => DoChores(game =>
    [
        new("DUNGEON/TRIAL_TOWER", null, Press(game, "btnHintClose")),
        .. new[] { eDungeonType.GOLD, eDungeonType.GEM, eDungeonType.SKILL, eDungeonType.ATTRIBUTE, eDungeonType.MONSTER_CARD, eDungeonType.NECKLACE }
            .Select(type => new Chore($"DUNGEON/{type}", () =>
            {
                // Empties each ticket from GOLD to NECKLACE, then gives back just the one this
                // dungeon takes. A single fight therefore spends the last ticket, which is what
                // must put the badge out.
                for (var ticket = DUNGEON_TICKET_GOLD; ticket <= DUNGEON_TICKET_NECKLACE; ticket++) Hold(ticket, 0);
                Set(SpecCall.GetDungeonCondition(type)!.ticket_item_id, 1);
                // The fight in the work needs running time. No later row of this test stops it
                // again, so the boss raid also runs with it.
                TimeManager.SetBaseTimeScale(1);
            }, () =>
            {
                var hero = new Adventurer(game);
                Press(game, "btnHintClose")();
                hero.Enter(type);
                Sandbox.MatchStage(300, 1000);
                Sandbox.TurnAutoOn();
                hero.Fight();
                hero.ComeBack();
            })),
        new("DUNGEON/BOSS_RAID", () =>
        {
            // The raid asks for three weapons.
            foreach (var weapon in SpecCall.GetAllItem().Where(static item => item is { main_type: eItemMainType.WEAPON, rarity: <= 2 })) Set(weapon.id, 1);
            Hold(DUNGEON_TICKET_BOSS_RAID, 1);
        }, () =>
        {
            var contender = new Contender(game);
            // The raid is ended by its timer, so the outcome does not depend on how strong the
            // hero is.
            contender.EnterRaid().TimerOut();
            contender.AwaitRaidResult();
            game.Mouse.Back();
            new Adventurer(game).ComeBack();
            game.Play(10); // This ticket requests no check; the periodic refresh notices it.
        }),
    ]);

    [Fact]
    public void The_badges_of_the_league_the_summer_and_the_dream_go_out_when_they_are_served() => DoChores(game =>
    [
        new("HUD/MARTIAL_ARTS", null, () => new Contender(game).OpenLeague()),
        new("HERO/SOUVENIR/2", () => Hold(SOUVENIR_ENCHANT_COIN_2, 5), Press(game, "btnEnchant")),
        new("HUD/EVENT_SUMMER/QUEST", () =>
        {
            new Beachgoer(game).Open("tabQuests");
            MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 2);
        }, Press(game, "goQuickButton")),
        new("HUD/EVENT_SUMMER/MINI_GAME", null, () =>
        {
            var player = new Beachgoer(game);
            // The hammers are counted once, before the first blow, and each pays for one block:
            // with 3 hammers the loop breaks three blocks. Prize blocks are left out of the
            // choice.
            for (long hammers = ItemSystem.GetAmount((int)EVENT_CURRENCY_2); hammers > 0; hammers--)
                player.Break(player.Blocks.First(static block => block is { IsBreakable: true, Data.IsPrize: false }));
        }),
        new("HUD/EVENT_SUMMER/EXCHANGE", () => new FastForward(Machine, game).Give((int)EVENT_CURRENCY_1, 700), () =>
        {
            var player = new Beachgoer(game);
            // Single also checks the table: it throws unless exactly one offer is marked as the
            // main item.
            player.Exchange(player.Offers.Single(static offer => offer.Row.is_main_item == 1));
        }),
        new("DREAM_TRAINING", () =>
        {
            // Falling asleep needs running time. It is stopped again before the gold is set, so
            // nothing earned in the dream changes that amount. The other DREAM rows do not fall
            // asleep themselves and rely on coming after this one.
            TimeManager.SetBaseTimeScale(1);
            new Dreamer(game).FallAsleep();
            TimeManager.SetBaseTimeScale(0);
            Hold(DREAM_GOLD, (long)Player.Train.Trains[0].UpgradeCost + 1);
        }, Press(game, "buttonTrain")),
        new("DREAM_TREE", () => Hold(DREAM_TREE_COIN, 1), Press(game, "btnBuy")),
        new("DREAM_SUMMON",
            () => Hold(DREAM_SUMMON_COIN, SpecCall.GetSummonCost(eSummonType.DREAM_EQUIPMENT).First(static row => row.ad_able == 0).consume_item_count),
            DrawOnce(game)),
        new("DREAM_HERO", () => Set(Player.Weapon.All.First().Id, 5), Press(game, "goButtonAutoGrowth", "goButtonAutoLevelUp", "goButtonUpgradeOn")),
        new("SKY_ISLAND/GUILD/ATTENDANCE", () => new GuildPlayer(game).Join("Amber Lanterns"), Press(game)),
    ]);

    [Fact]
    public void The_badges_of_summons_cards_and_gifts_go_out_when_they_are_served() => DoChores(game =>
    [
        new("HERO/MONSTER_CARD", () => Player.MonsterCard.AddItem(73011), () => Player.MonsterCard.Items.ToList().ForEach(card =>
        {
            // Each owned card is opened and closed once, since looking at the cards is the whole
            // work here.
            new CardCollector(game).Tap(card);
            game.Mouse.Back();
            game.Play(.5);
        })),
        new("SUMMON/SUMMON_COSTUME", () => Hold(COSTUME_SUMMON_TICKET, 1), () => new Outfitter(game).SummonCostumes(1)),
        new("SUMMON/SUMMON_MONSTER_CARD", () => new FastForward(Machine, game).Give((int)CARD_STONE, 100), () =>
        {
            // The draw's show runs on game time.
            TimeManager.SetBaseTimeScale(1);
            new CardCollector(game).Draw(5);
            TimeManager.SetBaseTimeScale(0);
        }),
        new("SHOP/FIRST_PURCHASE", () => new Shopper(game).Buy(eProductID.qvex_pack_ad_free), Press(game, "goRoot/goOn")),
        new("HUD/EVENT_SUMMER/PASS", () =>
        {
            new Beachgoer(game).Open("tabQuests");
            SummerEventSystem.Data!.Pass.AddExp(600);
        }, Press(game, "goClaimAllBtn")),
        new("MENU/RANKING/DAILY_STAGE_REWARD", () => Machine.Clock.Pass(TimeSpan.FromDays(1)), Press(game, "goReceiveOn")),
    ]);

    /// <summary>
    /// The control is looked up only when the action runs. The rows are all built before the first
    /// trail is followed, when no summon screen is open yet.
    /// </summary>
    static Action DrawOnce(GameRun game) => () => game.Mouse.Tap(game.Mouse.Controls.First(static control => control.GetInParents<ButtonSummon>() is not null));

    /// <summary>
    /// Read anew at each use; it throws later, at the first access, if the player has no entry for
    /// this costume.
    /// </summary>
    static ItemDataCostume Costume => Player.Costume.GetCostumeData(Fencer)!;

    /// <summary>
    /// A currency's enum value serves as its item id, so Set handles currencies and items alike.
    /// The dungeon rows pass 0 to empty a ticket.
    /// </summary>
    static void Hold(eCurrencyType currency, long amount) => Set((int)currency, amount);

    /// <summary>Presses those of the controls that are within reach.</summary>
    static Action Press(GameRun game, params string[] controls) => () =>
    {
        // Without controls this does nothing, so for guild attendance following the dots is the
        // whole work. A control that is not found is skipped silently; if that leaves the work
        // undone, the badge stays lit and DoChores reports it.
        foreach (string control in controls)
            if (game.Mouse.Find(control) is not null) new Outfitter(game).Press(control);
    };

    /// <summary>The fight stands still unless a row restarts it, so no loot relights a badge and no periodic refresh hides a missing request.</summary>
    void DoChores(Func<GameRun, Chore[]> chores) => Run(game =>
    {
        game.Enter();
        PopupAttendance.dailyShow = true;
        FastForward.GoToMission(200);
        FastForward.GoToStage(541);
        Player.ContentUnlock.FirstAccessToGuildKey = false;
        // Lets the jumps in mission and stage settle before time is stopped. A scale of 0 does not
        // stop game.Play from driving the screens and the badge checks, on which each row relies.
        game.Play(3);
        TimeManager.SetBaseTimeScale(0);

        List<string> faults = [];
        foreach (var (badge, cause, work) in chores(game))
        {
            try
            {
                // Closes what the row before left open; the second call does the same for the
                // cause, so the trail starts from the main view.
                Return();
                cause?.Invoke();
                Return();
                // Causes often write data directly, which may request no check, so one is
                // requested here. None is requested after the work: there the game itself has to
                // ask, and a badge that stays lit reveals that it did not.
                RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
                game.Play(1);
                // A badge that is not lit skips the loop below, and the run goes on with the next
                // row.
                if (!BadgeFollower.IsLit(badge)) faults.Add($"{badge} is not lit.");
                string reached = "";
                for (int visits = 0; visits < MaxVisits && BadgeFollower.IsLit(badge); visits++)
                {
                    // The badge is matched as a prefix, so a row may name a parent: GROWTH/SKILL
                    // also matches GROWTH/SKILL/RAPIER/MASTERY. The first lit path that matches is
                    // followed.
                    reached = new BadgeFollower(game).Follow(BadgeFollower.Lit.First(path => path.StartsWith(badge)));
                    work();
                    Return();
                }
                if (BadgeFollower.IsLit(badge)) faults.Add($"{BadgeFollower.Lit.First(path => path.StartsWith(badge))} stays lit; its dots lead to '{reached}'.");
            }
            catch (TimeoutException error)
            {
                // Only a timeout becomes a fault of its row; any other exception ends the test at
                // once.
                faults.Add($"{badge}: {error.Message}");
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        void Return()
        {
            // Gives a popup that is just opening a second to appear, so that CloseAll finds it.
            game.Play(1);
            new Shopper(game).CloseAll();
        }
    });

    /// <param name="Cause">Null if the badge is lit already.</param>
    /// <param name="Work">Starts where the dots end, and is repeated while the badge is lit.</param>
    sealed record Chore(string Badge, Action? Cause, Action Work);
}
