namespace Thornvale.Game.Analytics;

/// <summary>The heartbeat from which the endpoint measures the length of a session.</summary>
public static class Session
{
    const double Interval = 60;

    public static void Initialize() => _ = Repeat.Every(Interval, Beat, CancellationToken.None, realTime: true);

    static void Beat()
    {
        if (!MerrowEvent.HasState(EnumEventState.EndOperation)) return;
        using var request = ClassPoolScope<ReqSession>.Spawn();
        NetDispatcher.Post(request.Value);
    }
}
