namespace Thornvale.Game.Services;

/// <summary>Signs the player in with the account of his phone's platform. A desktop has none.</summary>
public static class GameSocialManager
{
    static GameSocialManager() => StaticState.ResetBy(static () => Device = null);

    /// <summary>The machine's sign-in, where it has one.</summary>
    public static Func<GameTask<(bool, string, string)>>? Device { get; set; }

    public static bool IsAvailable => Device is not null;

    /// <returns>Success, the account's id, and what went wrong.</returns>
    public static GameTask<(bool, string, string)> LoginToGoogle() =>
        Device?.Invoke() ?? new((false, "", "There is no such sign-in on this machine."));
}
