using System.Diagnostics;

namespace Thornvale.Robot;

/// <summary>
/// A whole game in a process of its own, because one process holds one player. It takes the steps of <see cref="GuildPlayer"/>, one per
/// line of its input, and stands still between them.
/// </summary>
public sealed class RemoteGuildPlayer : IDisposable
{
    const string Done = "done ";

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(120);

    readonly Process process;

    public RemoteGuildPlayer(Uri server, string name) => process = Process.Start(
        new ProcessStartInfo("dotnet", [typeof(RemoteGuildPlayer).Assembly.Location, "guild", $"{server}", name])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        })!;

    /// <summary>Takes a step and returns the player's <see cref="GuildPlayer.Standing"/> after it.</summary>
    public string Do(string step, string argument = "")
    {
        process.StandardInput.WriteLine($"{step} {Uri.EscapeDataString(argument)}");
        return Task.Run(ReadAnswer).WaitAsync(Patience).GetAwaiter().GetResult();

        string ReadAnswer()
        {
            while (process.StandardOutput.ReadLine() is { } line)
                if (line.StartsWith(Done)) return Uri.UnescapeDataString(line[Done.Length..]);
            throw new InvalidOperationException($"The other game has ended at {step}:\n{process.StandardError.ReadToEnd()}");
        }
    }

    public void Dispose()
    {
        process.StandardInput.Close();
        if (!process.WaitForExit(TimeSpan.FromSeconds(5))) process.Kill();
        process.Dispose();
    }

    /// <summary>The other process's side.</summary>
    internal static void Serve(Uri server, string name)
    {
        using var machine = new Machine();
        using var game = new GameRun(machine, server);
        var player = new GuildPlayer(game);
        game.Enter(name);
        player.Unlock();
        while (Console.ReadLine()?.Split(' ') is [var step, var argument])
        {
            player.Do(step, Uri.UnescapeDataString(argument));
            if (game.Errors.Count > 0) throw new InvalidOperationException(string.Join('\n', game.Errors));
            Console.WriteLine(Done + Uri.EscapeDataString(GuildPlayer.Standing));
        }
    }
}
