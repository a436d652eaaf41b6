/*
 * Tests PopupManager and the popups it opens: their order, the back key, motion, queues,
 * destruction and rebuilding, and the flows for network, login and coupons that end in a popup.
 * The constructor sets up a player on real data, and the tests then show popups and let time run
 * with Play. Open, Back and Tap each wait half a second by default, so that motions end before the
 * next step; tests of interrupted motions use shorter waits. Server replies are queued in Servers
 * before the request that consumes them, and Time.Scale tells whether the game stands still.
 */
using System.Reflection;
using Grpc.Core;
using Thornvale.Engine.Input;
using Thornvale.Game.App;
using Thornvale.Game.Net;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.Tests.Net;
using Thornvale.Game.Ui.Popups;
using static Thornvale.Game.Services.ePopupType;

namespace Thornvale.Game.Tests.Ui.Popups;

public sealed class PopupStackTests : GameTest
{
    const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;

    /// <summary>
    /// Collects what callbacks and events report, in order, so one list proves both the sequence
    /// and how often something happened.
    /// </summary>
    readonly List<string> seen = [];

    public PopupStackTests() => TestPlayer.NewOnRealData();

    [Fact]
    public void Every_popup_type_has_its_class_and_template()
    {
        // The screen walks in tests/Play open every registered type in the running game.
        Assert.Equal([None, SUMMON, End], Enum.GetValues<ePopupType>().Except(PopupAttribute.All.Keys));
        // Passes the template's name as the message, so a failure tells which one is missing.
        Assert.All(PopupAttribute.All.Values, static entry => Assert.True(Templates.Has(entry.Template!), entry.Template));
        Assert.All(PopupAttribute.All.Keys, static type => Assert.Equal(type, PopupManager.CheckAndGetPopUp(type)!.popupType));
    }

    [Fact]
    public void Each_opens_above_the_open_ones_and_the_back_key_closes_them_from_the_top()
    {
        // OPTION is shown twice and moves to the top instead of being stacked again: REVIEW 2,
        // PAUSE 3, OPTION 4. The toast has an order of its own and counts in AllStackCount but not
        // in StackCount, hence 4 against 3.
        foreach (var type in (ePopupType[])[OPTION, REVIEW, TOAST, PAUSE, OPTION]) PopupManager.Show(type);
        Assert.Equal([2, 3, 4, PopupOrder.Toast], ((ePopupType[])[REVIEW, PAUSE, OPTION, TOAST]).Select(static type => Of(type).Get<Canvas>()!.Order));
        Assert.Equal((3, 4), (PopupManager.StackCount, PopupManager.AllStackCount));

        PopupManager.HidePopupEvent += type => seen.Add($"{type}");
        for (int i = 0; i < 3; i++) Back();
        Assert.Equal(["OPTION", "PAUSE", "REVIEW"], seen);
        Assert.False(Of(PAUSE).Object.IsActive);
        // PAUSE was among those closed, so the game has to be running again.
        Assert.Equal(1, Time.Scale);

        // With the stack empty the back key asks a question. A second press closes that question
        // and does not quit the game.
        Back();
        Assert.True(PopupManager.IsOpened(COMMON));
        Back();
        Assert.Equal((0, false), (PopupManager.StackCount, Loop.App.IsQuitting));
    }

    [Theory, InlineData(PROLOGUE_CUTSCENE, false), InlineData(PAUSE, false), InlineData(LOADING, true)]
    public void The_back_key_answers_a_question_below_which_another_screen_has_opened(ePopupType later, bool isBlocked)
    {
        // Opens the COMMON question on an empty stack. The next press must reach it even though
        // another screen was opened later, and that screen stays. Under LOADING the key does
        // nothing, so both remain.
        Back();
        PopupManager.Show(later);
        Back();
        Assert.Equal((isBlocked, true), (PopupManager.IsOpened(COMMON), PopupManager.IsOpened(later)));
    }

    [Theory]
    [InlineData(PopupBase.eAnimType.Fade), InlineData(PopupBase.eAnimType.Bubble), InlineData(PopupBase.eAnimType.Slide)]
    [InlineData(PopupBase.eAnimType.Animator)]
    public void One_that_is_opened_while_it_closes_stays_and_all_of_it_works_while_the_game_stands(PopupBase.eAnimType motion)
    {
        var popup = Of(REVIEW);
        // The motion is a private field of the popup, so reflection sets it to run the same steps
        // with each kind.
        typeof(PopupBase).GetField("animType", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(popup, motion);
        // Stops game time; the motions have to finish nevertheless, since a popup may itself be
        // what halts the game.
        TimeManager.SetBaseTimeScale(0);
        Open(REVIEW);
        PopupManager.Hide(REVIEW);
        // Only .1 s, so that the popup is reopened in the middle of closing. Full alpha and scale
        // afterwards show that nothing of the broken-off motion is left.
        Play(.1f);
        Open(REVIEW);
        Assert.Equal((true, 1, Vector3.One), (popup.IsOpen, popup.Get<Group>()!.Alpha, popup.Object.FindBelow("rtContent")!.Scale));

        Back();
        Assert.False(popup.Object.IsActive);
    }

    [Theory, InlineData(DUNGEON_NECKLACE), InlineData(TRIAL_TOWER)]
    public void A_hint_that_closes_together_with_its_popup_does_not_return(ePopupType type)
    {
        var unlocks = PDManager.Data.ContentUnlock;
        // These flags make the hint appear on first access; both are set so that one body serves
        // both dungeons.
        unlocks.FirstAccessToNecklaceDungeonKey = unlocks.FirstAccessToTrialTowerKey = true;
        Open(type);
        Assert.True(IsHintShown());

        // Two presses .05 s apart: the first closes the hint, and the second closes the popup
        // while the hint is still on its way out.
        for (int i = 0; i < 2; i++)
        {
            Loop.Keys.Press(Key.Escape);
            Play(.05f);
        }
        Play(.5f);
        Assert.False(PopupManager.IsOpened(type));
        Open(type);
        Assert.False(IsHintShown());

        bool IsHintShown() => Of(type).Object.FindBelow("goTutorialPopup")!.IsActive;
    }

    [Fact]
    public void One_that_is_switched_off_while_it_opens_leaves_nothing_behind()
    {
        New(GameScenes.Game);
        PowerSaveSystem.LevelChanged += level => seen.Add($"{level}");
        PopupManager.Show(OPTION);
        // Switches the object off directly, without Hide, so the stack has to notice by itself.
        // The opening that was cut short must not change the power saving level later either.
        Of(OPTION).Object.SetActive(false);
        Play(2);
        Assert.Equal(0, PopupManager.AllStackCount);
        Assert.Empty(seen);
    }

    [Fact]
    public void One_that_was_closed_long_ago_is_destroyed_and_opens_anew()
    {
        Open(REVIEW);
        // Held before closing, because Of builds a new popup once the old one is destroyed.
        var first = Of(REVIEW);
        var task = first.GetTaskToken();
        CloseForLong(REVIEW);
        Assert.True(first.Object.IsGone);
        Assert.True(task.IsCancellationRequested);
        // A destroyed popup must also leave the token table, or its entry there would keep the
        // object alive.
        Assert.DoesNotContain(first, UniTaskManager.Instance!.CancellationTokenSources.Keys);
        Assert.False(Of(OPTION).Object.IsGone);

        Open(REVIEW);
        Assert.True(Of(REVIEW).IsOpen);
    }

    [Theory]
    [InlineData(ALBUM), InlineData(COSTUME_INVENTORY), InlineData(EQUIPMENT_INVENTORY), InlineData(QUEST), InlineData(RELIC), InlineData(SOUVENIR)]
    public void One_opens_anew_where_it_was_left(ePopupType type)
    {
        Open(type);
        var tabs = ShownTabs();
        // Picks the last tab so that the state to be restored differs from a popup that opens on
        // its first one.
        tabs.Select(tabs.Tabs[^1].Number);
        if (type == EQUIPMENT_INVENTORY) Tap(type, "viewTypeToggleAll");
        var left = Picture();

        CloseForLong(type);
        // Proves that the old popup is really gone, so the comparison below reads a newly built
        // one and not a leftover.
        Assert.True(tabs.IsGone);
        Open(type);
        Assert.Equal(left, Picture());

        TabGroup ShownTabs() => Of(type).Object.GetAllBelow<TabGroup>().First(static group => group.Object.IsActive);
        (int, bool?) Picture() => (ShownTabs().Current, Of(type).Object.GetAllBelow<Toggle>().FirstOrDefault(static toggle => toggle.Object.IsActive)?.IsOn);
    }

    [Fact]
    public void Screen_music_goes_on_until_the_last_popup_that_plays_it_has_closed()
    {
        foreach (var type in (ePopupType[])[ALBUM, ATTENDANCE]) Open(type);
        // The music is checked before each close: once with both popups open, once with ALBUM
        // alone. It may stop only after the second close.
        foreach (var type in (ePopupType[])[ATTENDANCE, ALBUM])
        {
            Assert.True(Loop.Sounds.IsPlaying(nameof(BGM.bgm_menu)));
            PopupManager.Hide(type);
        }
        Assert.False(Loop.Sounds.IsPlaying(nameof(BGM.bgm_menu)));
    }

    [Fact]
    public void A_popup_that_waited_for_its_turn_opens_once()
    {
        // Both calls merely put a popup in the queue, so the stack stays empty until ShowLayer.
        // PAUSE then comes first although REVIEW was queued earlier, and the third call returns
        // false because nothing is left.
        PopupManager.AddLayer(REVIEW);
        PopupManager.Show(PAUSE, isAddLayer: true);
        Assert.Equal(0, PopupManager.AllStackCount);

        Assert.True(PopupManager.ShowLayer());
        Assert.Equal((true, false), (PopupManager.IsOpened(PAUSE), PopupManager.IsOpened(REVIEW)));
        Assert.True(PopupManager.ShowLayer());
        Assert.False(PopupManager.ShowLayer());
    }

    [Fact]
    public void Last_word_stops_the_game_once_and_takes_no_back_key()
    {
        Open(OPTION);
        // SetData with true marks the last word. It is given twice, and neither the ordinary
        // message nor the question after it may take its place.
        for (int i = 0; i < 2; i++)
            PopupManager.Show<PopupCommon>(COMMON)!.SetData(true, "", "", eCommonPopupKenType.SAD, (true, "", () => seen.Add("1")), default, null);
        PopupManager.Show<PopupCommon>()!.SetData(false, "", "", eCommonPopupKenType.NORMAL, (true, "", PopupCommon.Close), default, PopupCommon.Close);
        PopupCommon.Ask("", "", "No", "Yes", PopupCommon.Close);
        Play(.5f);
        Back();
        Tap(COMMON, "button1");
        Assert.Equal(["1"], seen);
        // The answer was given, yet the popup stays: OPTION and COMMON make two on the stack, and
        // time still stands.
        Assert.Equal((2, 0), (PopupManager.StackCount, Time.Scale));

        PopupCommon.Close();
        Play(.5f);
        Assert.Equal((0, 1), (NetworkManager.NetworkNotFineCount, Time.Scale));
    }

    [Fact]
    public void Answer_counts_once_however_often_it_is_tapped()
    {
        PopupCommon.Ask("", "", "No", "Yes", () => seen.Add("yes"));
        Play(.5f);
        // Waits only .12 s, so the second tap falls on a popup that is already closing.
        Tap(COMMON, "button2", seconds: .12f);
        Tap(COMMON, "button2");
        Assert.Equal(["yes"], seen);
    }

    [Fact]
    public void Opened_contents_are_told_one_after_the_other_and_other_toasts_at_once()
    {
        foreach (string text in (string[])["first", "second"])
        {
            PopupManager.ShowToast(text, eToastType.CONTENT_UNLOCK);
            PopupManager.ShowToast(text + " word");
        }
        // Content toasts queue, so "second" waits behind "first". Plain toasts replace each other
        // at once, which leaves only "second word" of that kind.
        Assert.Equal(["second word", "first"], Texts(TOAST));
        Play(3.1f);
        Assert.Equal(["second"], Texts(TOAST));
        Play(3);
        Assert.Equal(0, PopupManager.AllStackCount);
    }

    [Fact]
    public void Alarm_is_only_for_those_who_cannot_see_the_battle()
    {
        PopupManager.TryShowIslandAlarm("seen", eIslandAlarmType.BOSS_APPEAR);
        Assert.False(PopupManager.IsOpened(ISLAND_ALARM));
        // An open popup hides the battle, and from here on alarms are shown.
        Open(OPTION);
        foreach (string text in (string[])["first", "second"])
        {
            PopupManager.TryShowIslandAlarm(text, eIslandAlarmType.BOSS_APPEAR);
            Play(2);
            Assert.Equal([text], Texts(ISLAND_ALARM));
        }
        // The second alarm is now 3.1 s old. It was still there after 2 s, although the first had
        // begun 2 s earlier, so a new alarm starts the time afresh.
        Play(1.1f);
        Assert.False(PopupManager.IsOpened(ISLAND_ALARM));
    }

    [Fact]
    public void Hard_loading_outlasts_the_requests_and_keeps_every_touch_away()
    {
        Open(OPTION);
        PopupManager.ShowHardLoading();
        var request = NetworkManager.RequestClearStage(1);
        Play(1);
        Tap(OPTION, "btnClose");
        Back();
        // The request has finished, but hard loading stays until HideHardLoading is called; until
        // then neither the tap nor the back key reaches OPTION.
        Assert.Equal((true, true, true), (request.IsDone, PopupManager.IsOpened(LOADING), PopupManager.IsOpened(OPTION)));

        PopupManager.HideHardLoading();
        Tap(OPTION, "btnClose");
        Assert.Equal(0, PopupManager.AllStackCount);
    }

    [Fact]
    public void Retry_that_fails_before_the_popup_is_gone_asks_again_and_at_last_goes_on_by_itself()
    {
        // Queued ahead of the request, so that the retry by tap fails as well and the popup has to
        // ask again.
        for (int i = 0; i < 3; i++) Servers.Outcomes.Enqueue(Outcome.Fails(StatusCode.Unavailable));
        var request = NetworkManager.RequestClearStage(1);
        Play(.5f);
        Tap(NETWORK_ERROR, "txtButton");
        Assert.Contains("Automatic retry after 30 seconds(8/10)", Texts(NETWORK_ERROR));
        Assert.Equal(0, Time.Scale);

        // Outlasts the countdown of 30 seconds. Time.Scale is 0 meanwhile, so the countdown cannot
        // depend on game time.
        Play(31);
        Assert.Equal((true, 0, 1), (request.IsDone, PopupManager.AllStackCount, Time.Scale));
    }

    [Fact]
    public void Retry_without_a_network_asks_again()
    {
        IRVManager.IsOnline = static () => false;
        var request = NetworkManager.RequestClearStage(1);
        Play(.5f);
        Tap(NETWORK_ERROR, "txtButton");
        Assert.Contains("CODE : NO_INTERNET", Texts(NETWORK_ERROR));

        // No further tap follows: once the network is back, the waiting request goes on by itself
        // within half a second.
        IRVManager.IsOnline = static () => true;
        Play(.5f);
        Assert.Equal((true, 0), (request.IsDone, PopupManager.AllStackCount));
    }

    [Theory, InlineData(UPDATE_FORCE), InlineData(UNDER_MAINTENANCE)]
    public void Closed_servers_and_old_versions_leave_only_the_way_out(ePopupType type)
    {
        Open(type);
        // The back key must not close these, since the game behind them cannot go on; their button
        // quits the app.
        Back();
        Assert.Equal((true, 0), (PopupManager.IsOpened(type), Time.Scale));
        Assert.Contains("Exit", Texts(type));
        Tap(type, "txtButton");
        Assert.True(Loop.App.IsQuitting);
    }

    [Fact]
    public void Refused_switch_of_the_account_changes_nothing()
    {
        _ = LogInManager.AddOrUpdateAuthInfoAsync(AuthPlatform.Guest, "guest");
        Play(.5f);
        // Copied with ToList before the attempt, so that files deleted by it would be noticed.
        var files = ((MemoryFiles)Loop.Files).Names.ToList();
        int uid = GrpcManager.GetUserUid();

        Servers.Outcomes.Enqueue(Outcome.Status(999));
        _ = LogInManager.TryChangePlatform(AuthPlatform.Google, "other");
        Play(1);
        Assert.Equal("Login", Servers.Calls[^1].Method);
        // The refused login must leave the user, the guest login and the files as they were, and
        // must not leave saving locked.
        Assert.Equal((uid, true, false), (GrpcManager.GetUserUid(), GrpcManager.Instance.IsLoggedIn(AuthPlatform.Guest), PDManager.SAVE_LOCK));
        Assert.False(GrpcManager.Instance.IsLoggedIn(AuthPlatform.Google));
        Assert.All(files, file => Assert.True(Loop.Files.Exists(file), file));
        Assert.Equal((true, 1), (PopupManager.IsOpened(TOAST), Time.Scale));
    }

    [Fact]
    public void A_switch_of_the_account_stops_the_battle_until_the_game_quits()
    {
        var reply = new TaskCompletionSource();
        // Holds back the server's answer until SetResult, which gives time to see that the game
        // stands while the login is pending.
        Servers.Pace = reply.Task;
        Servers.Answer<LoginResponse>(static answer => (answer.Uid, answer.AuthToken) = (8, TestServer.Token(life: 86_400)));
        _ = LogInManager.TryChangePlatform(AuthPlatform.Google, "other");
        Play(.5f);
        Assert.Equal(0, Time.Scale);

        reply.SetResult();
        Play(4);
        // 4.5 s after the answer the notice is still open and the back key has not closed it. Two
        // seconds later the game quits without any input.
        Back();
        Assert.Equal((true, 0, false), (PopupManager.IsOpened(COMMON), Time.Scale, Loop.App.IsQuitting));
        Play(2);
        Assert.True(Loop.App.IsQuitting);
    }

    [Theory, InlineData("KWY", "KWYCouponReward"), InlineData("QVEX", "CouponReward"), InlineData("other", "CouponCheckType")]
    public void Coupon_is_redeemed_by_its_kind(string kind, string lastCall)
    {
        TestPlayer.NewOnRealData();
        Servers.Answer<CheckVersionResponse>(static answer =>
        {
            answer.RequireUpdate = CheckVersionResponse.Types.UpdateStatus.Needless;
            // The version check delivers this setting and therefore runs before OPTION is opened,
            // where the coupon button is tapped.
            answer.ConfigParams["ios_coupon_visible_version"] = "1";
        });
        Servers.Answer<CouponCheckTypeResponse>(answer => answer.Type = kind);
        _ = GrpcManager.Instance.CheckVersionAsync();
        Open(OPTION);
        Of(OPTION).Object.GetBelow<TabGroup>()!.Select(1);
        Play(.5f);
        Tap(OPTION, "btnCoupon");
        // An unknown kind ends with the type check: no redeeming call follows and no toast
        // appears.
        Assert.Equal((lastCall, kind != "other"), (Servers.Calls[^1].Method, PopupManager.IsOpened(TOAST)));
    }

    [Fact]
    public void A_popup_that_refuses_to_close_keeps_its_place_on_the_stack()
    {
        PopupManager.Show(REVIEW);
        PopupManager.Show(PAUSE);
        // The stack is private, so its field is found by name; renaming the field breaks this test
        // at run time, not when compiling.
        var stack = (System.Collections.IList)typeof(PopupManager).GetField("_listStackPopup", Hidden)!.GetValue(PopupManager.Instance)!;
        var stubborn = Of(REVIEW).Object.Add<Stubborn>();
        // Entry 0 belongs to REVIEW, which was opened first. Its popup is exchanged for one whose
        // Hide does nothing.
        stack[0]!.GetType().GetProperty("Popup")!.SetValue(stack[0], stubborn);
        PopupManager.HidePopupEvent += type => seen.Add($"{type}");

        PopupManager.Hide(REVIEW);

        // The entry must stay in its place under PAUSE, and no event may announce a close that did
        // not happen.
        Assert.Equal((true, PAUSE), (PopupManager.IsOpened(REVIEW), PopupManager.TopEscapablePopup!.popupType));
        Assert.Empty(seen);
    }

    [Fact]
    public void New_level_is_shown_for_three_seconds_of_the_game_and_the_pause_holds_those_back()
    {
        PopupManager.Show<PopupLevelUp>(LEVELUP)!.SetData(7);
        Open(PAUSE);
        // Four seconds pass while the game is paused, more than the message's whole time, yet it
        // is still there afterwards. Only the seconds after the pause use it up.
        Play(4);
        PopupManager.Hide(PAUSE);
        Play(.5f);
        Assert.Contains("7", Texts(LEVELUP));
        Play(3);
        Assert.Equal(0, PopupManager.AllStackCount);
    }

    /// <summary>
    /// Gives the popup whether it is open or not, and builds it if there is none. Asking for it is
    /// therefore no sign that it is shown.
    /// </summary>
    static PopupBase Of(ePopupType type) => PopupManager.CheckAndGetPopUp(type)!;

    static List<string> Texts(ePopupType type) => [.. Of(type).Object.GetAllBelow<Label>().Select(static label => label.Text)];

    void Open(ePopupType type)
    {
        PopupManager.Show(type);
        Play(.5f);
    }

    /// <summary>Until it has been destroyed because so many others were built since.</summary>
    void CloseForLong(ePopupType type)
    {
        PopupManager.Hide(type);
        // Leaves out the type itself, since asking for it would count as a new use, and OPTION,
        // which is opened last so that a popup is shown and closed once more.
        foreach (var other in PopupAttribute.All.Keys.Except([type, OPTION]).Take(25)) PopupManager.CheckAndGetPopUp(other);
        Open(OPTION);
        PopupManager.Hide(OPTION);
        Play(2);
    }

    void Back()
    {
        Loop.Keys.Press(Key.Escape);
        Play(.5f);
    }

    /// <summary>
    /// Presses and lifts at the element's centre in separate frames. The touch goes to whatever
    /// lies on top there, so a covering screen can take it, as the hard loading test expects.
    /// </summary>
    void Tap(ePopupType type, string name, float seconds = .5f)
    {
        var place = Of(type).Object.FindBelow(name)!.Rect!.InWorld.At(new Vector2(.5f));
        Loop.Pointers.Report(new PointerEvent(PointerAction.Down, 0, place));
        Step();
        Loop.Pointers.Report(new PointerEvent(PointerAction.Up, 0, place));
        Play(seconds);
    }

    /// <summary>
    /// Stays open when told to hide, standing in for a popup that refuses to close.
    /// </summary>
    sealed class Stubborn : PopupBase
    {
        public override void Hide() { }
    }
}
