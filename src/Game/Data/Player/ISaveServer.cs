namespace Thornvale.Game.Data.Player;

/// <summary>
/// Loads and saves through the request queue. A null result means that the request failed and the queue has informed the player.
/// </summary>
public interface ISaveServer
{
    /// <summary>The last login created the account, so there is nothing to load.</summary>
    bool IsNew { get; }

    /// <summary>The server's settings for its clients.</summary>
    IReadOnlyDictionary<string, string> ConfigParams { get; }

    GameTask<UserDataLoadResponse?> RequestLoadPlayerData(List<eUserData> categories);

    /// <param name="infos">
    /// While the request waits, a newer save puts its documents into this list. It must be copied when the request's turn comes,
    /// and not before.
    /// </param>
    GameTask<UserDataSaveResponse?> RequestSavePlayerData(List<UserDataInfo> infos, SaveType saveType);

    /// <summary>Like <see cref="RequestSavePlayerData"/>, but ahead of all queued requests, except reports of earned currency.</summary>
    GameTask<UserDataSaveResponse?> RequestSavePlayerDataImmediately(List<UserDataInfo> infos, SaveType saveType);
}
