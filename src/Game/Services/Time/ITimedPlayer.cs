namespace Thornvale.Game.Services;

/// <summary>The player data that the clock reads and updates. Its owner sets <see cref="TimeManager.Player"/>.</summary>
public interface ITimedPlayer
{
    /// <summary>The data are loaded.</summary>
    bool IsInitialized { get; }

    /// <summary>The game is in the background.</summary>
    bool IsPrevPauseState { get; }

    /// <summary>The profile of the current theme.</summary>
    PlayerProfile Profile { get; }

    PlayerProfile NormalThemeProfile { get; }

    /// <summary>Grants any fox grade experience that is still due for purchases.</summary>
    void TidyPurchaseData();

    /// <summary>Runs the daily content reset.</summary>
    void ResetContents();

    /// <summary>Saves everything and waits for the server.</summary>
    GameTask SaveImmediatelyAll(SaveType type);
}
