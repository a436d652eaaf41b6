using Thornvale.Game.Net;

namespace Thornvale.Play.Tests.RandomPlay;

/// <summary>
/// A bad network that repeats with its seed: a call's fault depends only on its method and number, and delays pass on the game's clock
/// while the game goes on. Every call that reaches the server is shown to the <see cref="Auditor"/>.
/// </summary>
sealed class StormyProxy(Machine machine, Auditor auditor, int seed) : FaultyProxy(machine.Address)
{
    /// <summary>One call in so many meets a fault.</summary>
    const int FaultEvery = 4;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    readonly SemaphoreSlim oneAtATime = new(1);
    readonly Dictionary<string, Dice> weather = [];
    readonly List<HeldCall> held = [];
    int forwarded;

    public bool IsCalm { get; set; }

    /// <summary>Makes the line go dead after the next call that changes a balance, which is the worst moment for a kill.</summary>
    public bool DiesAfterPayment { get; set; }

    public bool IsDead { get; private set; }

    int Awaited
    {
        get
        {
            lock (held) return held.Count(static call => call.Fault != Fault.LateCall);
        }
    }

    public void Attach(GameRun game)
    {
        (IsCalm, DiesAfterPayment, IsDead) = (false, false, false);
        game.WaitsForCall = () => ServerCalls.Unanswered > Awaited;
        game.Loop.On(Phase.Destruction, () => Release(call => call.Due <= machine.Clock.GetUtcNow()));
    }

    /// <summary>Before a kill: lets the calls under way end, without the game seeing their replies. Late calls stay for the next run.</summary>
    public void Detach()
    {
        SpinWait.SpinUntil(() => ServerCalls.Unanswered <= Awaited, Patience);
        Release(static call => call.Fault != Fault.LateCall);
        IsDead = true;
    }

    /// <summary>Delivers the late calls now.</summary>
    public void Flush() => Release(static call => call.Fault == Fault.LateCall);

    protected override Fault Choose(string method)
    {
        if (IsDead) return Fault.Cut;
        if (IsCalm || Roll(method, FaultEvery) > 0) return Fault.None;
        return Roll(method, 3) == 0 ? Fault.Delay : (Fault)(1 + Roll(method, Enum.GetValues<Fault>().Length - 1));
    }

    protected override Task Lag(Fault fault, string method, CancellationToken aborted)
    {
        // A login that outlasts a restart of the program would rightly count as a second device.
        double seconds = fault switch
        {
            Fault.Silence => NetworkManager.NETWORK_DEFAULT_DEADLINE,
            Fault.LateCall when method != "Login" => 1 + Roll(method, 30),
            _ => .1 * (1 + Roll(method, 30)),
        };
        var call = new HeldCall(fault, machine.Clock.GetUtcNow().AddSeconds(seconds), new(TaskCreationOptions.RunContinuationsAsynchronously));
        lock (held) held.Add(call);
        return call.Gate.Task;
    }

    protected override async Task<HttpResponseMessage> Forward(string method, HttpRequestMessage call)
    {
        await oneAtATime.WaitAsync();
        try
        {
            byte[] request = await call.Content!.ReadAsByteArrayAsync();
            var reply = await base.Forward(method, call);
            string? id = call.Headers.TryGetValues("request-id", out var ids) ? ids.Single() : null;
            if (auditor.See(method, id, request, await reply.Content.ReadAsByteArrayAsync()) && DiesAfterPayment) IsDead = true;
            return reply;
        }
        finally
        {
            Interlocked.Increment(ref forwarded);
            oneAtATime.Release();
        }
    }

    /// <summary>Returns when the server has handled them, so that they land in the same frame in every run.</summary>
    void Release(Predicate<HeldCall> isDue)
    {
        while (true)
        {
            HeldCall? call;
            lock (held)
            {
                if ((call = held.Find(isDue)) is null) return;
                held.Remove(call);
            }
            int before = Volatile.Read(ref forwarded);
            call.Gate.SetResult();
            if (call.Fault != Fault.Silence && !SpinWait.SpinUntil(() => Volatile.Read(ref forwarded) > before, Patience))
                throw new TimeoutException("The server does not answer.");
        }
    }

    int Roll(string method, int sides)
    {
        lock (weather)
        {
            if (!weather.TryGetValue(method, out var dice)) weather[method] = dice = new Dice(method.Aggregate(seed, static (hash, letter) => hash * 31 + letter));
            return dice.Next(sides);
        }
    }

    sealed record HeldCall(Fault Fault, DateTimeOffset Due, TaskCompletionSource Gate);
}
