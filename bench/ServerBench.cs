/*
 * Loads a separate server process with a crowd of players and measures it in two ways. First each
 * player calls again as soon as he is answered, which gives the throughput; then calls fall due at
 * a fixed rate, which gives the waits.
 */
namespace Thornvale.Bench;

/// <summary>The server in a process of its own, called by 500 players with the calls of the game in their usual proportions.</summary>
static class ServerBench
{
    const int Players = 500, CallsPerSecond = 3000;

    static readonly TimeSpan Time = TimeSpan.FromSeconds(15);

    public static void Run()
    {
        using var server = new ServerProcess();
        using var crowd = new PlayerCrowd(server.Start(), Players);
        crowd.Enter();

        // These results are dropped: the server warms up before its processor time is first read.
        crowd.Play(TimeSpan.FromSeconds(5));
        var before = server.ProcessorTime;
        int calls = crowd.Play(Time).Count;
        Table.Row($"server: calls a second by {Players} players", calls / Time.TotalSeconds, "calls", atLeast: CallsPerSecond);
        Table.Row("its processor time for a call, which other programs hardly change", (server.ProcessorTime - before).TotalMicroseconds / calls, "us");

        var waits = crowd.Play(Time, CallsPerSecond);
        // Of 45,000 sorted waits this is index 44,550.
        Table.Row($"server: the slowest hundredth at {CallsPerSecond} calls a second", waits[waits.Count * 99 / 100], "ms", atMost: 100);
        Table.Row("half of them", waits[waits.Count / 2], "ms");
        Table.Row("the slowest", waits[^1], "ms");
    }
}
