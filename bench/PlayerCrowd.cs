using System.Collections.Concurrent;

namespace Thornvale.Bench;

/// <summary>Many players, each with a connection of his own, who call the server at the same time.</summary>
sealed class PlayerCrowd(Uri server, int count) : IDisposable
{
    const int GuildSize = 5;

    readonly ServerPlayer[] players = [.. Enumerable.Range(0, count).Select(number => new ServerPlayer(server, number))];

    /// <summary>Signs everybody in, in guilds of five.</summary>
    public void Enter() => Task.Run(async () =>
    {
        await Task.WhenAll(players.Select(static player => player.Enter()));
        await Task.WhenAll(players.Chunk(GuildSize).Select(static async members =>
        {
            int guild = await members[0].FoundGuild();
            foreach (var member in members.Skip(1)) await member.Join(guild);
        }));
    }).GetAwaiter().GetResult();

    /// <param name="rate">Calls a second, of all together. Without it, each player makes the next call as soon as the last is answered.</param>
    /// <returns>The waits for the replies in milliseconds, the shortest first. A call that begins late has waited since it was due.</returns>
    public List<double> Play(TimeSpan time, int? rate = null)
    {
        ConcurrentBag<double> waits = [];
        long start = Stopwatch.GetTimestamp();
        Task.WhenAll(players.Select((player, number) => rate is { } calls
            ? InTurn(player, TimeSpan.FromSeconds((double)count / calls), (double)number / count)
            : AtOnce(player))).GetAwaiter().GetResult();
        return [.. waits.Order()];

        async Task AtOnce(ServerPlayer player)
        {
            while (Stopwatch.GetElapsedTime(start) is var due && due < time) await Call(player, due);
        }

        async Task InTurn(ServerPlayer player, TimeSpan pause, double offset)
        {
            for (var due = pause * offset; due < time; due += pause)
            {
                if (due - Stopwatch.GetElapsedTime(start) is var early && early > TimeSpan.Zero) await Task.Delay(early);
                await Call(player, due);
            }
        }

        async Task Call(ServerPlayer player, TimeSpan due)
        {
            await player.Call();
            waits.Add((Stopwatch.GetElapsedTime(start) - due).TotalMilliseconds);
        }
    }

    public void Dispose()
    {
        foreach (var player in players) player.Dispose();
    }
}
