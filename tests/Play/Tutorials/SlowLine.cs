using Thornvale.Game.Net;

namespace Thornvale.Play.Tests.Tutorials;

/// <summary>A proxy that delays each call by some seconds of game time.</summary>
sealed class SlowLine : IDisposable
{
    readonly ManualResetEventSlim open = new(initialState: true);
    readonly FaultyProxy proxy;

    public SlowLine(Uri server) => proxy = new FaultyProxy(server)
    {
        NextFault = () =>
        {
            open.Wait();
            return Fault.None;
        },
    };

    public Uri Address => proxy.Address;

    public void Delay(GameRun game, double seconds)
    {
        NetworkRequestInfo? held = null;
        double releaseAt = 0;
        GrpcManager.Instance.Deadline = 60;
        game.WaitsForCall = () =>
        {
            if (held != NetworkManager.CurProcessedRequest)
            {
                (held, releaseAt) = (NetworkManager.CurProcessedRequest, Time.RealTotal + seconds);
                open.Reset();
            }
            if (Time.RealTotal >= releaseAt) open.Set();
            return open.IsSet;
        };
    }

    public void Dispose()
    {
        open.Set();
        proxy.Dispose();
    }
}
