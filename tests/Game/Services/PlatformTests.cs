/*
 * Checks the game's side of the platform services: retries of advert loads, attribution events,
 * sign-in results and the community board. PhoneServices records what the game calls, and the
 * tests raise its callbacks to play the part of the platform.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Tests.Services;

public sealed class PlatformTests : GameTest
{
    /// <summary>
    /// The delay doubles with each failure up to 128 seconds, then begins at 2 again. A successful
    /// load also resets it: the last failure would otherwise wait 8 seconds after the 4 before it.
    /// </summary>
    [Fact]
    public void Failed_advert_loads_are_retried_with_a_doubling_delay_that_starts_again()
    {
        TestPlayer.New();
        var phone = new PhoneServices();
        AdNetworkManager.ShowRewardAVIAd("test");
        Assert.Equal(["load", "load"], phone.Take());
        Assert.True(PopupManager.IsOpened(ePopupType.TOAST));

        foreach (int delay in (int[])[2, 4, 8, 16, 32, 64, 128, 2, 4]) FailAndAwait(delay);
        phone.RewardedAdChanged.Raise(RewardedAdEvent.Loaded);
        FailAndAwait(2);

        // Looks just before and just after the delay, so a retry may be at most a tenth of a
        // second off. Take empties the list for the next round.
        void FailAndAwait(int delay)
        {
            phone.RewardedAdChanged.Raise(RewardedAdEvent.LoadFailed);
            Loop.Step(delay - .1f);
            Assert.Empty(phone.Calls);
            Loop.Step(.2f);
            Assert.Equal(["load"], phone.Take());
        }
    }

    [Theory]
    [InlineData(RuntimePlatform.Android, "track abc")]
    [InlineData(RuntimePlatform.Desktop, "")]
    public void Attribution_sends_known_keys_once_it_has_started_on_a_phone(RuntimePlatform platform, string expected)
    {
        var phone = new PhoneServices();
        // Has to follow the creation of PhoneServices, whose constructor sets Android.
        Application.Platform = platform;
        PlatformSettings.Current = new PlatformSettings { AttributionEvents = [new("login", "abc")] };
        AdjustManager.AdjustEvent("login");
        Step();
        // Neither an unknown nor an empty key has a token, so neither may reach the service.
        foreach (string key in (string[])["LOGIN", "unknown", ""]) AdjustManager.AdjustEvent(key);
        Assert.Equal(expected, string.Join(',', phone.Calls));
    }

    /// <summary>
    /// The result holds success, the id and the reason. Only a SignInException supplies a code and
    /// a message; another exception leaves both places blank, which explains the bare slash.
    /// </summary>
    [Fact]
    public void A_sign_in_that_fails_or_is_cancelled_says_why()
    {
        (Task<string>, (bool, string, string))[] cases =
        [
            (Task.FromResult("id"), (true, "id", "")),
            (Task.FromCanceled<string>(new CancellationToken(true)), (false, "", "GOT Canceled : task.IsCanceled")),
            (Task.FromException<string>(new SignInException("NetworkError", "No route")), (false, "", "GOT ERROR : NetworkError / No route")),
            (Task.FromException<string>(new IOException("Other")), (false, "", "GOT ERROR :  / ")),
        ];
        foreach (var (outcome, expected) in cases)
        {
            PlatformServices.SignIn = new FixedSignIn(outcome);
            (bool, string, string) result = default;
            _ = Guard.Run("Sign-in", async () => result = await GameSocialManager.Instance!.LoginToGoogle());
            // The prepared task is already complete, so one step is enough for the result to
            // arrive.
            Step();
            Assert.Equal(expected, result);
        }
    }

    /// <summary>
    /// The country KR lets the board start, and the menu code closes it again. Whether it is
    /// offered depends on the system language instead, which is why the condition turns true
    /// without a new start.
    /// </summary>
    [Fact]
    public void The_community_board_starts_in_Korea_but_is_offered_only_in_Korean()
    {
        var phone = new PhoneServices();
        New("board").Add<NaverRounge>();
        phone.InGameMenuCodeReceived.Raise("shop");
        Assert.Equal(["board Vellichor", "board closed"], phone.Calls);
        Assert.False(NaverRounge.IsAbleCondition() || phone.CanPostScreenshots);
        Application.SystemLanguage = SystemLanguage.Korean;
        Assert.True(NaverRounge.IsAbleCondition());
    }

    sealed class FixedSignIn(Task<string> outcome) : ISignInService
    {
        public SignInConfiguration? Configuration { get; set; }

        public Task<string> SignIn() => outcome;
    }
}
