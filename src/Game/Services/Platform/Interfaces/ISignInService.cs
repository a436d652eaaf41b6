namespace Thornvale.Game.Services;

public interface ISignInService
{
    SignInConfiguration? Configuration { get; set; }

    /// <summary>Yields the account's user id. The task is cancelled when the player gives up, and may complete on any thread.</summary>
    Task<string> SignIn();
}

public sealed record SignInConfiguration(string WebClientId, bool RequestIdToken, bool UseGameSignIn);

public sealed class SignInException(string status, string message) : Exception(message)
{
    public string Status { get; } = status;
}
