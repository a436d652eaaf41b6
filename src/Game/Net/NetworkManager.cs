namespace Thornvale.Game.Net;

/// <summary>The queue of requests to the game server. There is none yet: nothing is sent.</summary>
public sealed partial class NetworkManager : GameObjectSingleton<NetworkManager>
{
    /// <summary>The server's clock in Unix seconds as the last reply told it, grown by the reply's age; 0 before the first.</summary>
    public static long LastResponseTimeStamp => 0;

    public static GameTask<bool> RequestCheckGameVersion(bool isStartUp) => new(false);

    /// <summary>Whether the login still holds; it is renewed if not.</summary>
    public static GameTask<bool> RequestCheckState() => new(false);

    /// <summary>A stage was won for the first time. The server grants what it keeps itself.</summary>
    public static GameTask<bool> RequestClearStage(int stageId) => new(false);

    /// <summary>Letters that waited when the server was last asked.</summary>
    public static int PostCount => 0;

    /// <summary>How many letters wait in the player's mailbox.</summary>
    public static GameTask<int> RequestPostChecker(bool isBlock) => new(0);
}
