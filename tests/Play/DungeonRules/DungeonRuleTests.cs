/*
 * Checks rules that apply around the dungeon fights: how adverts count as entries, what becomes of
 * the guardian gauge, which chapters the roadmap offers, how far a newcomer gets and whether a
 * fight allocates memory. Most tests start from Begin's prepared player and change his data
 * directly. The newcomer's test calls game.Enter instead, because it needs an account without that
 * head start.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.World;
using Thornvale.Play.Tests.Dungeons;
using static Thornvale.GameData.Enums.eDungeonType;

namespace Thornvale.Play.Tests.DungeonRules;

public sealed class DungeonRuleTests : DungeonTest
{
    [Fact]
    public void Advert_entries_follow_the_fox_grade_and_stand_in_for_missing_tickets() => Run(game =>
    {
        Begin(game);
        // Raises the grade until it grants the first advert entry for gold. The loop has no other
        // end, so some grade must grant one.
        while (FoxGradeSystem.GetValue(eFoxGradeEffect.DUNGEON_ENTER_GOLD) == 0)
        {
            Player.FoxGrade.AddExp(100);
            if (Player.FoxGrade.CanLevelUp()) Player.FoxGrade.AddLevel(false);
        }
        (eDungeonType, int)[] asked = [(GOLD, 0), (ATTRIBUTE, 2), (ATTRIBUTE, 4), (ORB, 1), (BOSSRAID, 0)];
        // The answer depends on the second argument as well: for the crystal it is 1 with 2, but 0
        // with 4.
        Assert.Equal([2, 1, 0, 0, 1], asked.Select(static door => DungeonSystem.GetDungeonTicketAdMaxCount(door.Item1, door.Item2)));

        var gold = SpecCall.GetDungeonCondition(GOLD)!;
        // Adverts are counted only where tickets are missing: 0 tickets and 1 advert read 1/2.
        // With neither, the 0 turns red and nothing can be entered.
        foreach (var (tickets, adverts, text) in new[] { (4, 0, "4/2"), (0, 1, "1/2"), (0, 0, "<color=#E5484D>0</color>/2") })
        {
            SetTickets(GOLD, tickets);
            Player.Profile.AdCountDungeonGold = adverts;
            Assert.Equal((text, tickets + adverts > 0),
                (DungeonSystem.GetDungeonTicketCountString(gold), DungeonSystem.HasAnyEnterableProperty(eCurrencyType.DUNGEON_TICKET_GOLD)));
        }
    });

    [Fact]
    public void The_stages_guardian_gauge_comes_back_after_a_crystal_and_its_retry() => Run(game =>
    {
        var hero = Begin(game);
        PlayerSettings.GuardianCalls.Value = 1;
        Player.Guardian.UnlockGuardian(101);
        Player.Guardian.EquipGuardian(101);
        SetTickets(ATTRIBUTE, 2);
        game.Play(1);
        // Taking 100 empties the gauge whatever it held, so that adding 20 gives a known start.
        InGameManager.AddGuardianGauge(-100);
        InGameManager.AddGuardianGauge(20);
        Assert.Equal(20, GuardianPoints());

        hero.Enter(ATTRIBUTE);
        Assert.Equal(100, GuardianPoints());
        Assert.True(hero.Fight());
        hero.Start("buttonDungeonRetry");
        hero.GiveUp();
        // The main stage goes on filling the gauge after the return, hence a range. The crystal's
        // own 100 would fall outside it.
        Assert.InRange(GuardianPoints(), 20, 35);

        static int GuardianPoints() => InGameManager.Hero!.Module<HeroGuardianModule>()!.GuardianPoint;
    });

    [Fact]
    public void The_roadmap_offers_only_the_next_chapter_and_replays_of_earlier_ones() => Run(game =>
    {
        var hero = Begin(game);
        string[] offers = ["goRetryButton", "goEnterButton", "goInactiveEnterButton", "goPreviousText"];
        hero.Press("BottomTab_DUNGEON".Localize());
        hero.Press("Adventures");
        var tab = game.Loop.Scene.Root.GetBelow<TabContentAdventure>()!;
        // Shown relies on Single, so it also fails when no offer or more than one is active.
        Assert.Equal((1, "goEnterButton"), Shown());

        foreach (var (chapter, offer) in new[] { (0, "goRetryButton"), (2, "goPreviousText") })
        {
            game.Mouse.Tap(tab.Object.GetAllBelow<CellAdventureSeason>()[chapter].Object);
            game.Play(1);
            Assert.Equal((chapter, offer), Shown());
        }

        // The open tab follows the progress behind it.
        Player.Dungeon.ClearDungeon(SCENARIO, 1);
        game.Play(.5);
        Assert.Equal((2, "goEnterButton"), Shown());

        (int, string) Shown() => (tab.targetStage!.stage_order, offers.Single(name => tab.Object.FindBelow(name)!.IsActive));
    });

    [Fact]
    public void A_newcomer_wins_the_first_levels_when_the_guide_sends_him() => Run(game =>
    {
        game.Enter();
        var newcomer = new Thornvale.Robot.Player(game);
        var hero = new Adventurer(game);
        // Stops as soon as the skill dungeon is unlocked, or after 30 minutes of play.
        for (int minute = 0; minute < 30 && !ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.DUNGEON_SKILL); minute++) newcomer.PlayFor(60);
        // Capping at 2 turns the equality into "at least level 2", while a failure still prints
        // both values.
        Assert.Equal((2, 2), (Math.Min(2, Record(GEM).CurStage), Math.Min(2, Record(GOLD).CurStage)));

        hero.Enter(SKILL);
        Assert.True(hero.Fight());
    });

    [Theory]
    [InlineData(GOLD), InlineData(GEM), InlineData(SKILL), InlineData(ATTRIBUTE), InlineData(MONSTER_CARD), InlineData(NECKLACE), InlineData(TRIAL_TOWER)]
    public void A_steady_fight_allocates_nothing(eDungeonType type) => Run(game =>
    {
        Begin(game).Enter(type);
        Sandbox.MatchStage(.001, 1e6);
        game.Play(16);

        // The least of several stretches: saves, spawns and speech come now and then.
        long least = long.MaxValue;
        // One stretch of 12 frames without an allocation is enough to pass, since only a steady
        // cost appears in all 20.
        for (int stretch = 0; stretch < 20; stretch++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int frame = 0; frame < 12; frame++) game.Loop.Step();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        // The state is compared too, because a fight that had ended would prove nothing with its
        // zero.
        Assert.Equal((0, eBattleState.BATTLE), (least, InGameManager.Battle!.State));
    });
}
