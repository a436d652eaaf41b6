/*
 * Checks that the guide's arrows lead a player to the right control and that the quest popup pays
 * what it should. Each test enters the game through Run, brings the account to the state it needs
 * with FastForward or by changing the player data, then moves the guide and looks at the activated
 * pointers or the gems gained. Follow plays a guide mission by obeying the arrows, and Earns
 * measures what one button pays. Both use static player data, so the game must have been entered
 * first.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Play.Tests;

public sealed class GuideTests : PlayTest
{
    static PlayerGuideMission Guide => PDManager.Data.GuideMission;
    static long Gems => ItemSystem.GetAmount((int)eCurrencyType.GEM);

    [Theory]
    [InlineData(2), InlineData(8), InlineData(10), InlineData(11), InlineData(12), InlineData(18), InlineData(19), InlineData(27)]
    [InlineData(23), InlineData(26), InlineData(29), InlineData(30), InlineData(34), InlineData(37), InlineData(98)]
    public void The_arrows_lead_to_the_very_button(int mission) => Run(game =>
    {
        game.Enter();
        // Hands out equipment and materials in advance, so that a mission that uses them up does
        // not stall for want of them.
        foreach (var item in SpecCall.GetAllItem().Where(static item => item is { main_type: eItemMainType.WEAPON or eItemMainType.ARMOR, rarity: 1 }))
            ItemSystem.AddItem(item, 20, "test", "test");
        ItemSystem.AddItem((int)eCurrencyType.SMELT_STONE, 100_000, "test", "test");
        ItemSystem.AddItem((int)eCurrencyType.GOLD, 100_000, "test", "test");
        new FastForward(Machine, game).Give((int)eCurrencyType.GEM, 1_000);
        // A mission that asks for a weapon's skills follows the one that has it equipped.
        if (mission is 10 or 19) Follow(game, mission == 10 ? 8 : 18);
        Follow(game, mission);
    });

    [Theory]
    [InlineData(eMissionType.SKILL_LEVELUP, "btnSkillLevelUp")]
    [InlineData(eMissionType.TRAINING_CRITICAL_PROB_LEVEL, "buttonTrain")]
    public void The_arrows_also_lead_on_when_the_growth_page_reopens_on_the_skills(eMissionType type, string button) => Run(game =>
    {
        game.Enter();
        // Looks the mission up by its type, so the test does not depend on its place in the guide.
        FastForward.GoToMission(SpecCall.GetGuideMissionAll(eGameTheme.NORMAL).First(row => row.type == type).level);
        // Leaves the growth page on its skills, the state in which it has to reopen when its tab
        // is tapped below.
        LobbyUI.BottomTab!.GetTab<TabContentGrowth>()!.SelectTab((int)eGrowthViewType.SKILL);
        game.Play(1);

        GuideMissionSystem.MoveGuide();
        game.Mouse.Tap(LobbyUI.TabButton(eTabMenuType.GROWTH)!.Object);
        // The arrow may first stand on a tab within the page, which takes one more tap. Pointed is
        // evaluated again afterwards, because the arrow has then moved on.
        if (Pointed().Get<Tab>() is { } tab) game.Mouse.Tap(tab.Object);

        Assert.Equal(button, Pointed().Name);

        // Single also demands that exactly one arrow is active; none or two would throw.
        SceneObject Pointed() => game.Loop.Scene.Root.GetAllBelow<GuidePointer>().Single(static pointer => pointer.IsActivated).bindedRoot!;
    });

    [Fact]
    public void The_arrow_at_the_weapon_switch_goes_when_the_hero_takes_up_the_weapon_by_himself() => Run(game =>
    {
        const int spear = 11601;
        game.Enter();
        ItemSystem.AddItem(spear, 1, "test", "test");
        // The spear is equipped at index 1 but not selected, because selecting that index further
        // down is the event under test.
        PDManager.Data.Weapon.EquipItem(spear, 1);
        PDManager.Data.Weapon.UpdateEquippedData();
        FastForward.GoToMission(SpecCall.GetGuideMissionAll(eGameTheme.NORMAL).First(static row => row.type == eMissionType.USE_SPEAR_SKILL).level);
        game.Play(1);
        GuideMissionSystem.MoveGuide();
        // Without this check the test would also pass if no arrow had ever appeared.
        Assert.True(MissionConditionSystem.IsGuidePointing());

        // As auto battle does.
        PDManager.Data.Weapon.SetSelectedIdx(1);
        game.Play(1);

        Assert.False(MissionConditionSystem.IsGuidePointing());
    });

    [Fact]
    public void The_arrow_at_the_lowest_dungeon_that_the_guide_names_is_seen_whole() => Run(game =>
    {
        const eMissionType lowest = eMissionType.DUNGEON_CLEAR_TOWER_LEVEL;
        game.Enter();
        FastForward.GoToStage(400);
        game.Play(1);
        MissionConditionSystem.ActivateGuidePointer(lowest, 0);
        LobbyUI.SelectTab(eTabMenuType.DUNGEON);
        MissionConditionSystem.ActivateGuidePointer(lowest, 1);
        game.Play(1.5);

        var arrow = game.Loop.Scene.Root.GetAllBelow<GuidePointer>().Single(static pointer => pointer.IsActivated).Arrow;
        // The scroll view must contain the arrow's whole rectangle, so an arrow cut off at the
        // edge fails although part of it can be seen.
        Assert.True(arrow.GetInParents<ScrollView>()!.Object.Rect!.InWorld.Contains(arrow.Rect!.InWorld));
    });

    [Fact]
    public void A_fine_blessing_does_not_keep_the_guide_waiting_for_another() => Run(game =>
    {
        game.Enter();
        FastForward.GoToStage(56);
        var guardians = PDManager.Data.Guardian;
        var phoenix = guardians.Guardians[0];
        guardians.UnlockGuardian(phoenix.Id);
        guardians.EquipGuardian(phoenix.Id);
        // Grade 6 is among the grades, from 5 up, at which a held blessing stops and a replacement
        // has to be confirmed. The guide must get past that.
        phoenix.Blesses[0].SetData(eHeroEffect.ATK_POWER_RATE_UP, 3600, grade: 6);
        ItemSystem.AddItem((int)phoenix.GetBlessMaterialType(), 20, "test", "test");

        Follow(game, SpecCall.GetGuideMissionAll(eGameTheme.NORMAL).First(static row => row is { type: eMissionType.USE_GUARDIAN_BLESS, value: 2 }).level);
    });

    /// <summary>
    /// Plays one guide mission by doing what the arrows say. The id is set one lower and
    /// NextMission moves it up, so the game itself begins the mission: for mission 12 the id goes
    /// from 11 to 12.
    /// </summary>
    static void Follow(GameRun game, int mission)
    {
        Guide.Id = mission - 1;
        Guide.NextMission();
        MissionConditionSystem.UpdateMission();
        // A mission that is done from the start would prove nothing about the arrows.
        Assert.False(Guide.Done);

        // Ends as soon as the guide moves on. The limit of 40 turns arrows that lead nowhere into
        // a failure instead of an endless loop.
        for (int tries = 0; tries < 40 && Guide.Id == mission; tries++) new Player(game).FollowGuide();

        Assert.True(Guide.Id > mission, $"It stands at {Guide.Count} of {Guide.Max}.");
    }

    [Fact]
    public void The_guide_button_of_every_quest_shows_a_hint_or_an_arrow_that_nothing_covers() => Run(game =>
    {
        game.Enter();
        new FastForward(Machine, game).Enrich();
        new Adventurer(game).ClosePopups();
        // The login has done its quest, which therefore has no such button.
        foreach (var quest in ((eQuestCategory[])[eQuestCategory.DAILY, eQuestCategory.WEEKLY, eQuestCategory.ACHIEVEMENT, eQuestCategory.REPEATED])
            .SelectMany(PDManager.Data.Quest.GetQuestByCategory).Where(static quest => quest.Spec!.type != eMissionType.DAILY_LOGIN).DistinctBy(static quest => quest.Spec!.type))
        {
            // A toast left over from the quest before would pass for this quest's hint.
            PopupManager.Hide(ePopupType.TOAST);
            // The popup is opened anew for each quest, since moving the guide is expected to close
            // it.
            PopupManager.Show(ePopupType.QUEST);
            QuestSystem.MoveGuide(quest);
            Assert.True(LobbyUI.IsTabClosed);
            // A toast is enough by itself. An arrow counts only when no popup is left on the
            // stack, since one could cover it.
            Assert.True(PopupManager.IsOpened(ePopupType.TOAST) || PopupManager.StackCount == 0 && MissionConditionSystem.IsGuidePointing(), $"{quest.Spec}");
        }
    });

    [Fact]
    public void In_a_list_only_the_first_matching_row_shows_its_arrow() => Run(game =>
    {
        game.Enter();
        FastForward.GoToMission(31);
        LobbyUI.SelectTab(eTabMenuType.GROWTH);
        var rows = game.Loop.Scene.Root.GetBelow<TrainView>()!.Object.GetAllBelow<GuidePointer>();
        // The first row gets no matching data, so the first match is rows[1]. A guide that simply
        // took the top row would fail.
        foreach (var row in rows.Skip(1)) row.AddData(eMissionType.KILL_BOSS, 7);

        MissionConditionSystem.ActivateGuidePointer(eMissionType.KILL_BOSS, 7);

        Assert.Same(rows[1], Assert.Single(rows, static row => row.IsActivated));
    });

    [Fact]
    public void The_quest_popup_pays_what_it_shows_and_starts_over_the_next_day() => Run(game =>
    {
        game.Enter();
        // The visit has to be counted before rewards are claimed, because the login completes a
        // daily quest of its own.
        game.Until(static () => PDManager.Data.Profile.DailyVisitCount > 0, "the first day");
        MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 10);
        MissionConditionSystem.ReportMission(eMissionType.WEAPON_SWITCH, 5);
        PopupManager.Show(ePopupType.QUEST);

        // Three daily quests pay 35 gems each, 105 together: the two reported above and the login.
        Assert.Equal(3 * 35, Earns(game, "goClaimAll"));
        Assert.Equal(20, Earns(game, "listBundle/cellItem"));
        game.Mouse.Tap("Feats");
        game.Mouse.Wheel(game.Mouse.Find("scroll")!, -3);
        Assert.Equal(50, Earns(game, "goButtonClaim"));
        game.Mouse.Tap("Repeat");
        Assert.Equal(5, Earns(game, "goButtonClaim"));

        game.Mouse.Tap("Daily");
        // The popup stays open while the day changes, so it has to renew its quests by itself.
        // Only the login counts on the new day, hence a single 35.
        Machine.Clock.Pass(TimeSpan.FromDays(1));
        Assert.Equal(35, Earns(game, "goClaimAll"));
    });

    /// <summary>
    /// Taps a control of the open quest popup and returns the gems it brought. It waits for the
    /// amount to rise, so a control that pays nothing is caught by the wait and not returned as
    /// zero.
    /// </summary>
    static long Earns(GameRun game, string control)
    {
        game.Play(1);
        long before = Gems;
        // Scrolls only when the popup has a button of that name which the mouse cannot find yet. A
        // path such as listBundle/cellItem is compared as a plain name here, so it normally leads
        // to no scrolling.
        if (PopupManager.GetOpened<PopupQuest>()!.Object.GetAllBelow<Thornvale.Engine.Screens.Button>().Find(button => button.Object.Name == control) is { } inList
            && game.Mouse.Find(control) is null) game.Mouse.ScrollTo(inList.Object);
        game.Mouse.Tap(control);
        game.Until(() => Gems > before, $"the reward of {control}");
        return Gems - before;
    }
}
