using Thornvale.Game.Net;

namespace Thornvale.Play.Tests.Tutorials;

/// <summary>A proxy that delays each call by some seconds of game time.</summary>
sealed class SlowLine : IDisposable
{
    readonly FaultyProxy proxy;
    volatile bool isSlow;
    volatile NetworkRequestInfo? released; // the last request whose call may pass

    public SlowLine(Uri server) => proxy = new FaultyProxy(server)
    {
        NextFault = () =>
        {
            // The request stays the current one while its call is held.
            SpinWait.SpinUntil(() => !isSlow || released == NetworkManager.CurProcessedRequest);
            return Fault.None;
        },
    };

    public Uri Address => proxy.Address;

    public void Delay(GameRun game, double seconds)
    {
        NetworkRequestInfo? held = null;
        double releaseAt = 0;
        GrpcManager.Instance.Deadline = 60;
        isSlow = true;
        game.WaitsForCall = () =>
        {
            var current = NetworkManager.CurProcessedRequest;
            if (held != current) (held, releaseAt) = (current, Time.RealTotal + seconds);
            if (Time.RealTotal >= releaseAt) released = held;
            return released == held;
        };
    }

    public void Dispose()
    {
        isSlow = false;
        proxy.Dispose();
    }
}
