/*
 * Checks how NetworkManager treats each status or broken connection: which popup appears, whether
 * the call ends or stays open, and when it is repeated. CallWith prepares the outcome, sends one
 * request and lets half a second pass, and Look then reads the popups on screen as a single Seen
 * value.
 */
using Grpc.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Tests.Net;

/// <summary>Every status that a call can end with, and what the player sees of it.</summary>
public sealed class StatusTests : GameTest
{
    public enum Seen { Nothing, Toast, Retry, Confirm, Exit, Fatal }

    /// <summary>
    /// A status moved to another row changes both the expected popup and, through the test below,
    /// whether its call may end.
    /// </summary>
    static readonly (Seen, int[])[] table =
    [
        (Seen.Retry, [300, 301, 302, 400, 404, 500, 502, 503, 505, 509, 512]),
        (Seen.Exit, [0, 401, 402, 403, 501, 506, 507, 508, 510, 511, 513, 514, 515, 516, 517, 519]),
        (Seen.Fatal, [504, 518, 520, 521]),
        (Seen.Confirm, [600, 601, 602]),
        (Seen.Toast, [1025, 1026, 1032]),
        (Seen.Nothing, [200, 303, 1, 14, 16, 700, 1003, 1005, 1006]),
    ];

    public static IEnumerable<object[]> Statuses => table.SelectMany(static row => row.Item2.Select(status => new object[] { status, row.Item1 }));

    /// <summary>
    /// Retry, Exit and Fatal keep the call open; with the other three it has ended and its caller
    /// goes on.
    /// </summary>
    [Theory, MemberData(nameof(Statuses))]
    public void A_status_shows_its_popup_and_only_those_that_ask_hold_the_call(int status, Seen seen)
    {
        bool isOver = CallWith(Outcome.Status(status));
        Assert.Equal(seen, Look());
        Assert.Equal(seen is Seen.Nothing or Seen.Toast or Seen.Confirm, isOver);
    }

    [Theory, InlineData(504, true), InlineData(518, false), InlineData(520, false), InlineData(521, false)]
    public void The_back_key_leaves_the_game_only_after_a_login_elsewhere(int status, bool leaves)
    {
        CallWith(Outcome.Status(status));
        InputManager.EscapeTopView();
        Assert.Equal(leaves, Loop.App.IsQuitting);
    }

    /// <summary>
    /// The failure comes twice: the first is followed by a silent repeat, the second opens the
    /// popup. Hence two calls and a request that is still open.
    /// </summary>
    [Theory, InlineData(StatusCode.Unavailable), InlineData(StatusCode.DeadlineExceeded), InlineData(StatusCode.Internal)]
    public void A_broken_line_is_tried_once_in_silence_and_then_asks(StatusCode failure)
    {
        Assert.False(CallWith(Outcome.Fails(failure)));
        Assert.Equal((Seen.Retry, 2), (Look(), Servers.Calls.Count));
    }

    /// <summary>
    /// Status 600 opens a notice first, and 403 then meets it on screen. Exit must win, or the
    /// player would be left without the way out.
    /// </summary>
    [Fact]
    public void The_way_out_is_offered_also_while_another_notice_is_open()
    {
        Servers.Outcomes.Enqueue(Outcome.Status(600));
        _ = NetworkManager.RequestClearStage(1);
        CallWith(Outcome.Status(403));
        Assert.Equal(Seen.Exit, Look());
    }

    /// <summary>
    /// Only eleven failures are prepared, so a twelfth automatic attempt would succeed and raise
    /// the count. The button is what triggers it here.
    /// </summary>
    [Fact]
    public void After_eleven_attempts_only_the_player_tries_again()
    {
        for (int i = 0; i < 11; i++) Servers.Outcomes.Enqueue(Outcome.Fails(StatusCode.Unavailable));
        var call = NetworkManager.RequestClearStage(1);
        Play(11 * NetworkManager.AUTO_RETRY_INTERVAL_SEC);
        Assert.Equal((11, Seen.Retry, false), (Servers.Calls.Count, Look(), TimeManager.IsNetworkFine));

        PopupManager.GetPopup<PopupNetworkError>()!.OnClickCheckNetwork();
        Play(.5f);
        Assert.True(call.IsDone && TimeManager.IsNetworkFine);
    }

    /// <summary>
    /// The outcome is queued twice because a broken line is tried again at once. A status that is
    /// not repeated leaves the second one in the queue, which would go to the next call of the same
    /// test.
    /// </summary>
    bool CallWith(Outcome outcome)
    {
        Servers.Outcomes.Enqueue(outcome);
        Servers.Outcomes.Enqueue(outcome);
        var call = NetworkManager.RequestClearStage(1);
        Play(.5f);
        return call.IsDone;
    }

    /// <summary>
    /// The network popup serves three cases that differ in their button, so its label is compared
    /// with the texts of the current language; any other label counts as Confirm.
    /// </summary>
    static Seen Look()
    {
        if (PopupManager.IsOpened(ePopupType.COMMON)) return Seen.Fatal;
        if (!PopupNetworkError.IsOpening) return PopupManager.IsOpened(ePopupType.TOAST) ? Seen.Toast : Seen.Nothing;

        string button = PopupManager.GetPopup<PopupNetworkError>()!.Object.FindBelow("txtButton")!.Get<Label>()!.Text;
        if (button == LanguageManager.GetPopupNetworkErrorButtonRetry()) return Seen.Retry;
        return button == LanguageManager.GetPopupNetworkErrorButtonExit() ? Seen.Exit : Seen.Confirm;
    }
}
