namespace Thornvale.Game.Data.Player;

/// <summary>
/// The way of saves to the game server and back, through the queue of requests. An answer is none when the request failed; the
/// queue has then told the player.
/// </summary>
public interface ISaveServer
{
    /// <summary>The last login made the account, so there is nothing to load.</summary>
    bool IsNew { get; }

    /// <summary>The server's settings for its clients.</summary>
    IReadOnlyDictionary<string, string> ConfigParams { get; }

    GameTask<UserDataLoadResponse?> RequestLoadPlayerData(List<eUserData> categories);

    /// <param name="infos">
    /// While the request waits, a newer save may put newer texts into them, so that an old one never overtakes it. They must be
    /// copied into the message when it is sent, and not before.
    /// </param>
    GameTask<UserDataSaveResponse?> RequestSavePlayerData(List<UserDataInfo> infos, SaveType saveType);

    /// <summary>Goes before all requests that wait.</summary>
    /// <inheritdoc cref="RequestSavePlayerData"/>
    GameTask<UserDataSaveResponse?> RequestSavePlayerDataImmediately(List<UserDataInfo> infos, SaveType saveType);
}
