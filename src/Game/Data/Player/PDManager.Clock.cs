/*
 * Exposes player state, saving and resets to the clock through explicit interface members,
 * reachable only through ITimedPlayer.
 */
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Data.Player;

/// <content>The player data that the game clock reads.</content>
public sealed partial class PDManager : ITimedPlayer
{
    /// <summary>
    /// True only after SetPlayerData has loaded, checked and initialized the records.
    /// </summary>
    bool ITimedPlayer.IsInitialized => _isInitialized;
    bool ITimedPlayer.IsPrevPauseState => _isPrevPauseState;
    PlayerProfile ITimedPlayer.Profile => Data.Profile;
    PlayerProfile ITimedPlayer.NormalThemeProfile => playerData.Profile;

    void ITimedPlayer.TidyPurchaseData() => playerData.Purchase.TidyPurchaseData();

    void ITimedPlayer.ResetContents() => ContentResetSystem.ContentReset();

    /// <summary>
    /// Calls the class's own method of this name, not itself.
    /// </summary>
    GameTask ITimedPlayer.SaveImmediatelyAll(SaveType type) => SaveImmediatelyAll(type);
}
