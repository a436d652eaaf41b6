/*
 * Follows the login through the calls that reach the fake servers, whose order in Sent is the main
 * evidence. The constructor sets up a player and lets each Login answer with uid 7 and the token
 * in fresh. A test then puts a token in place or clears it, starts requests without awaiting them,
 * and calls Play so that they can run. GrpcJwt holds the token and GrpcManager the account, and
 * both are shared by all callers.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Tests.Data.Player;
using UpdateStatus = Com.Quillfen.Tech.CheckVersionResponse.Types.UpdateStatus;

namespace Thornvale.Game.Tests.Net;

/// <summary>The token, the stored account and the version check.</summary>
public sealed class LoginTests : GameTest
{
    /// <summary>
    /// Seconds. A token with less than this left is renewed first, so the tests use Margin - 1 =
    /// 29.
    /// </summary>
    const int Margin = 30;

    readonly string fresh = TestServer.Token(life: 3600);

    public LoginTests()
    {
        TestPlayer.New();
        Servers.Answer<LoginResponse>(reply => (reply.Uid, reply.AuthToken) = (7, fresh));
    }

    static GrpcManager Grpc => GrpcManager.Instance;

    IEnumerable<string> Sent => Servers.Calls.Select(static call => call.Method);

    [Fact]
    public void A_token_near_its_end_is_renewed_before_the_call()
    {
        GrpcJwt.Instance.SetToken(TestServer.Token(life: Margin - 1));
        _ = NetworkManager.RequestClearStage(1);
        _ = NetworkManager.RequestClearStage(2);
        Play(.3f);

        // Both requests wait for the same renewal: the state check and the login happen once, and
        // the stages follow.
        Assert.Equal(["CheckAuthState", "Login", "ClearStage", "ClearStage"], Sent);
        Assert.Equal(fresh, Servers.Calls[^1].Header("access-token"));
    }

    [Fact]
    public void A_call_whose_renewal_was_refused_at_first_goes_out_once()
    {
        GrpcJwt.Instance.SetToken(TestServer.Token(life: Margin - 1));
        // The queued refusal meets the first CheckAuthState, which is then repeated. The request
        // itself waits for the login and is sent a single time.
        Servers.Outcomes.Enqueue(Outcome.Status((int)UniversalResponseCode.AuthFail));
        _ = NetworkManager.RequestSummon(1);
        Play(.3f);

        Assert.Equal(["CheckAuthState", "CheckAuthState", "Login", "Summon"], Sent);
    }

    [Fact]
    public void Callers_without_a_token_share_one_login()
    {
        Step();
        var answer = new TaskCompletionSource();
        // Holds back the answers, so the first login is still open when the second caller arrives.
        // Without that they could run one after the other and prove nothing about sharing.
        Servers.Pace = answer.Task;
        GrpcJwt.Instance.ClearToken();
        var (first, second) = (Grpc.CheckStateForce(null), Grpc.CheckStateForce(null));
        answer.SetResult();
        Play(.1f);

        Assert.True(first.IsDone && second.IsDone);
        // Without a token there is no state to check, so CheckAuthState is left out.
        Assert.Equal(["Login"], Sent);
    }

    [Fact]
    public void The_stored_account_outlives_the_line_but_not_a_logout()
    {
        _ = Grpc.AddOrUpdateAuthInfoAsync(AuthPlatform.Google, "owl");
        Play(.1f);
        Grpc.Shutdown();
        _ = Grpc.CheckStateForce(null);
        Assert.Equal((7, "owl"), (GrpcManager.GetUserUid(), GrpcManager.AuthIdOf(AuthPlatform.Google)));

        _ = Grpc.LogoutAsync();
        // Follows without a Play, so uid, platform and token must be gone as soon as LogoutAsync
        // returns.
        Assert.Equal((0, false, false), (GrpcManager.GetUserUid(), Grpc.IsLoggedIn(AuthPlatform.Google), GrpcJwt.Instance.IsExistToken()));
    }

    [Theory]
    [InlineData(true, UpdateStatus.Needless, ePopupType.UNDER_MAINTENANCE)]
    [InlineData(false, UpdateStatus.Force, ePopupType.UPDATE_FORCE)]
    public void A_game_that_may_not_go_on_says_so_and_still_saves(bool isUnderMaintenance, UpdateStatus update, ePopupType popup)
    {
        // Directs the save to the fake servers, where it appears in Sent as UserDataSave.
        PDManager.Instance!.Server = NetworkManager.Instance;
        Servers.Answer<CheckVersionResponse>(reply => (reply.IsUnderMaintenance, reply.RequireUpdate) = (isUnderMaintenance, update));
        // Null until the check has ended. Assert.False refuses null too, so a check that hangs
        // fails the test.
        bool? mayPlay = null;
        _ = Guard.Run("The check", async () => mayPlay = await NetworkManager.RequestCheckGameVersion(false));
        Play(.3f);

        Assert.False(mayPlay);
        Assert.True(PopupManager.IsOpened(popup));
        Assert.Equal(["CheckVersion", "UserDataSave"], Sent);
    }
}
