/*
 * Drives the lobby's overlay with simulated touches and keys: the bottom tabs and their pages, the
 * menu, the top bar, messages, and the fade between battles. The inherited constructor first steps
 * the scene until no network request is being processed. From there Tap, PressBack, Pass and Until
 * advance the loop frame by frame, so the order of input, waiting and asserting matters. Results
 * are read from the scene tree and from state such as LobbyUI, PopupManager and InGameManager.
 * Tapping a tab depends on its content being unlocked, whereas several tests call Bar.SelectTab
 * without unlocking anything.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Tests.Data;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Ui.Overlay;

public sealed class LobbyTests : OverlayTest
{
    static BottomTab Bar => LobbyUI.BottomTab!;

    /// <summary>A page that is closing takes no touches.</summary>
    static IEnumerable<eTabMenuType> OpenPages =>
        Bar.trPages.GetAllBelow<TabContentBase>().Where(static page => !page.Get<Group>()!.IsFrozen).Select(static page => page.Type);

    /// <summary>
    /// Works by the inverse: goDeaAtive is the look of an unchosen button, so a button counts as
    /// chosen while that object is switched off.
    /// </summary>
    static IEnumerable<eTabMenuType> ChosenButtons =>
        Bar.listTabButton.Where(static button => !button.goDeaAtive!.IsActiveSelf).Select(static button => button.type);

    [Fact]
    public void Each_button_opens_its_page_alone_and_a_second_tap_or_the_back_key_closes_it()
    {
        Unlock(eContentUnlockKey.TAB_HERO, eContentUnlockKey.TAB_GROWTH, eContentUnlockKey.TAB_DUNGEON, eContentUnlockKey.SUMMON, eContentUnlockKey.TAB_SHOP);
        // The page of the previous button is still open at each further tap. The one-element lists
        // therefore also prove that the old page was frozen and its button released in the very
        // frame of the tap.
        foreach (var button in Bar.listTabButton)
        {
            Tap(button.trRoot.Object);
            Assert.Equal([button.type], OpenPages);
            Assert.Equal([button.type], ChosenButtons);
            Assert.Equal(button.type, PowerSaveSystem.SelectedTab);
            // The selector slides to the button, so its place is compared only after .4 s.
            Pass(.4f);
            Assert.Equal(button.trRoot.InWorld.Center.X, Bar.selector!.InWorld.Center.X, .1f);
        }
        // Counts as a second tap because the loop ends with the shop's page open. This relies on
        // SHOP being the last entry of listTabButton; otherwise the tap would open a page.
        TapTab(eTabMenuType.SHOP);
        Assert.Empty(OpenPages.Concat(ChosenButtons));

        TapTab(eTabMenuType.DUNGEON);
        PressBack();
        Assert.Empty(OpenPages.Concat(ChosenButtons));
        // With nothing open the back key brings up the COMMON popup, so its absence shows that the
        // page used up the key.
        Assert.True(LobbyUI.IsTabClosed && !PopupManager.IsOpened(ePopupType.COMMON));
    }

    [Fact]
    public void A_locked_or_blocked_button_opens_nothing()
    {
        // Nothing has been unlocked in this test, so the tap is answered by a toast instead of a
        // page.
        TapTab(eTabMenuType.GROWTH);
        Assert.True(LobbyUI.IsTabClosed && PopupManager.IsOpened(ePopupType.TOAST));
        Bar.SetBlock(true);
        TapTab(eTabMenuType.DUNGEON);
        Assert.True(LobbyUI.IsTabClosed);
        // Goes past the buttons: even a direct call with NONE must not leave a page open.
        Bar.OpenTab(eTabMenuType.NONE);
        Assert.Empty(OpenPages);
    }

    [Fact]
    public void The_clover_marks_follow_the_buffs_even_before_the_clover_is_unlocked()
    {
        var marks = Loop.Scene.Root.GetBelow<HudUI_CloverBuffView>()!;
        var buff = Player.Profile.GetCloverBuff(eCloverBuffType.ATK_POWER_RATE_UP);
        // True comes before false so that the cell is seen switching on and then off again.
        foreach (bool isActive in new[] { true, false })
        {
            buff.IsActiveBuff = isActive;
            // The flag is set directly on the profile's buff, so the test raises the update itself
            // to make the view read it.
            CloverBuffSystem.OnUpdate.Raise();
            Assert.Equal(isActive, marks.Object.FindBelow("listBuffCell")!.IsActiveSelf);
        }
    }

    [Fact]
    public void A_finished_guide_mission_leaves_the_arrows_of_other_missions_alone()
    {
        Unlock(eContentUnlockKey.TAB_GROWTH);
        // Puts an arrow on the growth button for a mission other than the one completed below.
        MissionConditionSystem.ActivateGuidePointer(eMissionType.TRAINING_ATTACK_LEVEL, 0);
        var arrow = LobbyUI.TabButton(eTabMenuType.GROWTH)!.Object.GetBelow<GuidePointer>()!;
        // Reporting the mission's own Max completes it in one call, whatever amount it asks for.
        MissionConditionSystem.ReportMission(Player.GuideMission.Type, Player.GuideMission.Max);
        Pass(.1f);
        Assert.True(Player.GuideMission is { Type: eMissionType.USE_RAPIER_SKILL_1, IsShowToast: true } && arrow.IsActivated);
    }

    [Fact]
    public void The_label_of_the_next_stage_runs_neither_behind_the_buttons_nor_through_the_title_above_a_page()
    {
        var label = FXManager.PoolSpawnFx(ePoolFXType.FX_WorldStageText, 20);
        label.GetOrAdd<WorldStageText>().Init("1-2");
        // One unit ahead of the hero the label is visible, eight units ahead it is hidden.
        // Returning to one before the page opens makes the last fade attributable to the page and
        // not to the distance.
        Await(alpha: 1, beforeHero: 1);
        Await(alpha: 0, beforeHero: 8);
        Await(alpha: 1, beforeHero: 1);
        Bar.SelectTab(eTabMenuType.GROWTH);
        Await(alpha: 0, beforeHero: 1);

        // Places the label anew at each check, so its distance to the hero holds while he moves.
        // Comparing alpha exactly means waiting for the end of the fade.
        void Await(float alpha, float beforeHero) => Until(() =>
        {
            label.WorldPosition = Hero.Position + new Vector3(beforeHero, 0, 0);
            return label.GetBelow<WorldText>()!.Alpha == alpha;
        });
    }

    [Theory, InlineData(eTabMenuType.GROWTH), InlineData(eTabMenuType.DUNGEON)]
    public void Messages_keep_off_a_menu_that_lies_over_a_page(eTabMenuType page)
    {
        Bar.SelectTab(page);
        OpenMenu();
        PopupManager.ShowToast("Toast");
        PopupManager.ShowLevelUp(12);
        Pass(.5f);
        var messages = Loop.Scene.Root.GetAllBelow<LaneMessage>();
        // Assert.All passes on an empty list, so the count makes sure that both the toast and the
        // level message are there to be measured.
        Assert.Equal(2, messages.Count);
        Assert.All(messages, static message => Assert.False(message.Object.Rect!.InWorld.Overlaps(LobbyUI.MenuArea)));
    }

    [Fact]
    public void A_page_that_opens_again_while_it_closes_stays()
    {
        var page = Bar.GetPage(eTabMenuType.DUNGEON);
        // Selecting the open page again closes it, so the four calls open, close, reopen and
        // close. The page still runs .1 s into the first close; if that close were not cancelled,
        // it would have ended the page by the check .3 s after reopening, as it does after the
        // last call.
        page.animType = TabContentBase.eAnimType.Animator;
        Bar.SelectTab(page.Type);
        Bar.SelectTab(page.Type);
        Pass(.1f);
        Assert.True(page.IsRunning);
        Bar.SelectTab(page.Type);
        Pass(.3f);
        Assert.True(page.IsRunning);
        Bar.SelectTab(page.Type);
        Pass(.3f);
        Assert.False(page.IsRunning);
    }

    [Fact]
    public void The_hero_stays_in_view_above_an_open_page()
    {
        // Bounds in view units with Y growing upwards: the hero must appear above the page's upper
        // edge and below the top bar.
        const float pageTop = 860, topBar = 1130;
        Until(static () => InGameUI.IsFighting);
        Bar.SelectTab(eTabMenuType.GROWTH);
        Pass(.5f);
        var camera = CameraManager.MainCam;
        var seen = camera.ToView(Hero.Position);
        Assert.InRange(seen.Y, pageTop, topBar);
        // Projecting the seen point back to the ground has to give the hero's position again, so
        // both camera conversions must agree while a page is open.
        Assert.True(Vector3.Distance(camera.GroundAt(seen), Hero.Position) < .01f);
    }

    [Fact]
    public void At_the_highest_level_no_experience_is_counted()
    {
        Unlock(eContentUnlockKey.TAB_HERO);
        TapTab(eTabMenuType.HERO_INFO);
        var count = Shown<PlayerLevelView>().Object.FindBelow("txtExp")!;
        Assert.True(count.IsActive);
        // Far beyond the experience of any level, yet half the range of long, which leaves room
        // for further additions before an overflow. InitLevel then derives the level from it, and
        // the event tells the open view.
        Player.Level.AccExp = long.MaxValue / 2;
        Player.Level.InitLevel();
        Player.Level.OnExpChanged.Raise();
        Assert.False(count.IsActive);
    }

    [Fact]
    public void Each_stat_of_the_hero_is_read_from_its_own_row()
    {
        // Rows are identified by their localized titles, so the real texts have to be loaded
        // before the page is opened.
        TestTexts.LoadReal();
        Unlock(eContentUnlockKey.TAB_HERO);
        TapTab(eTabMenuType.HERO_INFO);
        eStat[] stats =
        [
            eStat.atk_power, eStat.max_hp, eStat.hp_regen, eStat.critical_rate, eStat.critical_damage_rate, eStat.double_critical_rate,
            eStat.double_critical_damage_rate,
        ];
        foreach (var stat in stats)
        {
            Pass(1);
            var before = Read();
            Hero.StatModule.AddModifier(stat, new StatModifier(1000, eStatMode.FLAT, default, -1), "test");
            Pass(1);
            // Except compares title and value together and so keeps the rows whose value changed.
            // Raising atk_power must leave exactly one row, the one titled with that stat's name.
            Assert.Equal([stat.NameKey().Localize()], Read().Except(before).Select(static row => row.Title));
        }

        // Takes the first label of a row as the title and the second as the value, so it depends
        // on their order in the template.
        static List<(string Title, string Value)> Read() => Shown<HeroStatView>().Object.GetAllBelow<CellStatView>().ConvertAll(static row =>
        {
            var texts = row.Object.GetAllBelow<Label>();
            return (texts[0].Text, texts[1].Text);
        });
    }

    [Theory]
    [InlineData("trHeroProfile", ePopupType.PROFILE), InlineData("btnQuest", ePopupType.QUEST), InlineData("btnAlbum", ePopupType.ALBUM)]
    [InlineData("btnClover", ePopupType.CLOVER_BUFF), InlineData("btnAttendance", ePopupType.ATTENDANCE)]
    [InlineData("btnPowerSave", ePopupType.POWER_SAVE), InlineData("btnOption", ePopupType.OPTION)]
    public void A_button_opens_its_popup(string button, ePopupType popup)
    {
        Unlock(eContentUnlockKey.QUEST, eContentUnlockKey.ALBUM, eContentUnlockKey.CLOVER_BUFF, eContentUnlockKey.ATTENDANCE);
        // Some of these buttons lie in the menu and are not shown until it is open.
        if (!IsShown(button)) OpenMenu();
        Assert.False(PopupManager.IsOpened(popup));
        Tap(button);
        Assert.True(PopupManager.IsOpened(popup));
    }

    [Fact]
    public void The_power_saving_clock_runs_without_allocating()
    {
        PopupManager.Show(ePopupType.POWER_SAVE);
        var clock = PopupManager.GetPopup<PopupPowerSave>()!.Object.GetAllBelow<Label>().Single(static label => label.Object.Name == "txtIdleTime");
        // Keeps the smallest amount over all ticks, so work that allocates only on some of them,
        // such as a first run, does not count.
        long least = long.MaxValue;
        // 65 ticks carry the clock past a full minute, to 00:01:05.
        for (int second = 0; second < 65; second++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            TimeManager.OnTick.Raise();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(("00:01:05", 0), (clock.Text, least));
    }

    [Fact]
    public void The_menu_closes_by_a_tap_beside_it_or_the_back_key_and_stays_if_opened_again_meanwhile()
    {
        OpenMenu();
        Tap(new Vector2(100, 400));
        // Short enough that the menu is still closing when it is opened again; the .5 s that
        // follow would reveal a close that ran on.
        Pass(.2f);
        OpenMenu();
        Pass(.5f);
        Assert.True(IsShown("menuSet"));

        PressBack();
        Pass(.6f);
        Assert.False(IsShown("menuSet") || PopupManager.IsOpened(ePopupType.COMMON));
    }

    [Fact]
    public void The_top_bar_follows_the_player_also_after_a_boss_has_hidden_it()
    {
        MeetBoss();
        // A name is player input, so the tag must appear as plain characters and not be read as
        // markup.
        Player.Profile.ChangeNickName("<b>Rowan");
        Assert.Equal("<b>Rowan", TextOf("txtNickName"));
        Assert.False(Shown("txtNickName").Get<Label>()!.HasMarkup);

        // Adds just what is missing to half the level. If it needs 100 and 30 are there, 20 are
        // added and the bar goes to .5.
        Player.Level.AddExp(Player.Level.CurrLevelData!.exp / 2 - Player.Level.Exp);
        Pass(.8f);
        Assert.Equal(.5f, Shown("imgExp").Get<Image>()!.Share, .05f);
    }

    [Fact]
    public void The_fade_after_a_defeat_does_not_swallow_a_change_of_the_mode()
    {
        AwaitFight();
        var before = Battle;
        Hero.ForceKill();
        // Places the change of mode inside the fade that follows the defeat.
        Pass(1.8f);
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        Pass(1.5f);
        Assert.False(InGameManager.isChaingingBattleMode || LobbyUI.FadeInOutPanel.IsRunning);
        Assert.NotSame(before, Battle);
    }

    [Fact]
    public void Nothing_can_be_pressed_while_a_mode_is_being_left()
    {
        AwaitFight();
        var button = LobbyUI.TabButton(eTabMenuType.GROWTH)!.Object.Rect!.InWorld.Center;
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        Pass(.1f);
        // Find gives the element that would take a touch there. During the change that has to be
        // the fade panel, not the tab button beneath it.
        Assert.Same(LobbyUI.FadeInOutPanel.Object, Loop.Touches.Find(button));

        Until(static () => !InGameManager.isChaingingBattleMode);
        Assert.NotSame(LobbyUI.FadeInOutPanel.Object, Loop.Touches.Find(button));
    }

    [Fact]
    public void The_menu_opens_only_while_its_button_is_seen()
    {
        // The hidden case comes first because the second pass leaves the menu open. Tap finds
        // btnMenu among the elements that are switched on, so hiding the top bar must not
        // deactivate the button.
        foreach (bool isSeen in (bool[])[false, true])
        {
            LobbyUI.SetTopInfoActive(isSeen);
            Pass(.3f);
            Tap("btnMenu");
            Assert.Equal(isSeen, LobbyUI.IsMenuOpen);
        }
    }

    [Fact]
    public void A_defeat_leaves_the_open_page_open_and_bright()
    {
        Unlock(eContentUnlockKey.TAB_DUNGEON);
        AwaitFight();
        TapTab(eTabMenuType.DUNGEON);
        Hero.ForceKill();
        Until(static () => LobbyUI.FadeInOutPanel.IsRunning);
        // The fade runs, but its canvas is not on top, which keeps the open page from being
        // darkened.
        Assert.False(LobbyUI.FadeInOutPanel.Get<Canvas>()!.IsOnTop);
        AwaitFight();
        Assert.False(LobbyUI.IsTabClosed);
    }

    void TapTab(eTabMenuType tab) => Tap(LobbyUI.TabButton(tab)!.Object);

    /// <summary>
    /// Waits .3 s after the tap so that callers find the menu's elements in place.
    /// </summary>
    void OpenMenu()
    {
        Tap("btnMenu");
        Pass(.3f);
    }
}
