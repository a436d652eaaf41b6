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
