namespace Thornvale.Game.App;

/// <summary>Signs the player in with the account of his phone's platform. A desktop has none.</summary>
public static class GameSocialManager
{
    public static bool IsAvailable => false;

    /// <returns>Success, the account's id, and what went wrong.</returns>
    public static GameTask<(bool, string, string)> LoginToGoogle() => new((false, "", "There is no such sign-in on this machine."));
}
