using System.Diagnostics;

namespace Thornvale.Play.Tests;

/// <summary>The whole game without a window, as fast as it goes, against a real server. Whatever it logs as an error fails the test.</summary>
sealed class HeadlessGame : IDisposable
{
    /// <summary>Real time in which anything must have happened.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    readonly List<LogLine> errors = [];

    /// <param name="files">What the device remembers.</param>
    public HeadlessGame(Uri server, IFileStore files)
    {
        Log.Written += Watch;
        Loop = new Loop(new LoopSettings { Files = files });
        StaticState.Reset();
        ServerAddress.Current = server;
        ServiceRoot.Create();
    }

    public Loop Loop { get; }

    /// <summary>Shows the splash screen, behind which everything is loaded.</summary>
    public void Start() => new SceneObject(GameScenes.Splash).Add<SplashManager>();

    public void PlayUntil(Func<bool> isOver, string what)
    {
        var watch = Stopwatch.StartNew();
        while (!isOver())
        {
            if (watch.Elapsed > patience) throw new TimeoutException($"Never came: {what}. {string.Join('\n', errors)}");
            Loop.Step();
            // What comes from the network needs the other threads.
            Thread.Yield();
        }
    }

    /// <summary>Ends it as a crash would: what wasn't saved is lost.</summary>
    public void Dispose()
    {
        Loop.Dispose();
        Log.Written -= Watch;
        Assert.Empty(errors);
    }

    void Watch(LogLine line)
    {
        if (line.Level == LogLevel.Error) lock (errors) errors.Add(line);
    }
}
