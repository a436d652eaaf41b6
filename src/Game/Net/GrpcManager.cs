namespace Thornvale.Game.Net;

/// <summary>The line to the game server. There is none yet.</summary>
public sealed partial class GrpcManager
{
    /// <summary>The number of the account; -1 without one.</summary>
    public static int GetUserUid() => -1;
}
