namespace Thornvale.Game.Net;

/// <summary>Where the game's servers are.</summary>
public static class ServerAddress
{
    static ServerAddress() => StaticState.ResetBy(static () => Current = OnThisMachine);

    static Uri OnThisMachine => new("http://127.0.0.1:50051");

    /// <summary>To be set before the game starts.</summary>
    public static Uri Current { get; set; } = OnThisMachine;
}
