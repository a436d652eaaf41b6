namespace Thornvale.Game.Ui.Platform;

/// <summary>Signs in with an <see cref="AccountCode"/>.</summary>
public sealed class DesktopSignIn : ISignInService
{
    public SignInConfiguration? Configuration { get; set; }

    public Task<string> SignIn() => SignInSheet.Open();
}
