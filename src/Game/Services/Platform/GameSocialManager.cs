using Thornvale.Game.Net;

namespace Thornvale.Game.Services;

/// <summary>Signs the player in with the platform's account service.</summary>
public sealed class GameSocialManager : GameObjectSingleton<GameSocialManager>
{
    bool _isSignInResult;
    string _userID = "", _errorLog = "";

    public static string WebClientId => PlatformSettings.Current.WebClientId;

    /// <summary>Resumes on the main loop, on whichever thread the service completes.</summary>
    public async GameTask<(bool IsSignedIn, string UserId, string Error)> LoginToGoogle()
    {
        var service = PlatformServices.SignIn;
        service.Configuration ??= new SignInConfiguration(WebClientId, RequestIdToken: true, UseGameSignIn: false);
        var signIn = service.SignIn();
        await Wait.Until(() => signIn.IsCompleted);
        OnAuthenticationFinished(signIn);
        return (_isSignInResult, _userID, _errorLog);
    }

    /// <summary>Whether a sign-in with this user id would open an existing account; null if the server refuses to tell.</summary>
    public static async GameTask<bool?> HasAccount(string userId)
    {
        var signIn = new PlatformAuthInfo { AuthPlatform = AuthPlatform.Google, AuthId = userId };
        var state = await NetworkManager.RequestPlatform(grpc => grpc.CheckRegistration(signIn));
        // Older servers answer "NotExist" without having looked.
        return state is null ? null : state != ACCOUNT_STATE.Unregistered;
    }

    /// <param name="task">A completed sign-in.</param>
    public void OnAuthenticationFinished(Task<string> task)
    {
        _isSignInResult = task.IsCompletedSuccessfully;
        _userID = _isSignInResult ? task.GetAwaiter().GetResult() : "";
        _errorLog = task switch
        {
            { Exception.InnerException: SignInException error } => $"GOT ERROR : {error.Status} / {error.Message}",
            { Exception.InnerException: not null } => "GOT ERROR :  / ",
            { Exception: { } failure } => $"GOT Exception : {failure}",
            { IsCanceled: true } => "GOT Canceled : task.IsCanceled",
            _ => "",
        };
    }
}
