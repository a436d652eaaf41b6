namespace Thornvale.Play.Tests;

/// <summary>A fresh machine. Any error that a run on it logs fails the test.</summary>
public abstract class PlayTest : IDisposable
{
    /// <summary>As values of the enumeration, because a test's name has quotes around a text, which --filter does not take.</summary>
    public static TheoryData<eLanguage> Languages => [.. GameData.Tables.TextFolder.Languages.Select(Enum.Parse<eLanguage>)];

    protected Machine Machine { get; } = new();

    public void Dispose() => Machine.Dispose();

    /// <summary>One run of the program, which ends as a crash would unless it is closed.</summary>
    protected void Run(Action<GameRun> play) => Run(Machine.Address, play);

    /// <param name="server">The address that the game calls.</param>
    protected void Run(Uri server, Action<GameRun> play)
    {
        using var game = new GameRun(Machine, server);
        play(game);
        Assert.True(game.Errors.Count == 0, string.Join('\n', game.Errors));
    }
}
