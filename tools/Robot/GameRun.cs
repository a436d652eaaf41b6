using System.Diagnostics;
using Thornvale.Game.Analytics;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>One headless run of the whole game from start to exit, as fast as possible.</summary>
public sealed class GameRun : IDisposable
{
    static readonly TimeSpan Frame = TimeSpan.FromSeconds(1.0 / Loop.FramesPerSecond), LongestCall = TimeSpan.FromSeconds(2);

    readonly Machine machine;
    readonly List<LogLine> problems = [];

    /// <param name="server">The address that the game calls, if not the machine's server.</param>
    public GameRun(Machine machine, Uri? server = null)
    {
        this.machine = machine;
        Log.Written += Watch;
        Loop = new Loop(machine.LoopSettings);
        Mouse = new Mouse(this);
        StaticState.Reset();
        ServerCalls.Watch();
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
        ServerAddress.Current = server ?? machine.Address;
    }

    public Loop Loop { get; }
    public Mouse Mouse { get; }

    /// <summary>If false, all tutorials are recorded as completed before the game is entered.</summary>
    public bool HasTutorials { get; set; }

    /// <summary>If false, the prologue is recorded as over before the game is entered.</summary>
    public bool HasPrologue { get; set; }

    /// <summary>If false, no special offer opens, so that none pops up in the middle of a test.</summary>
    public bool HasOffers { get; set; }

    /// <summary>If true, it shares tables and texts with the machine's server, as the desktop program does. If false, it downloads them.</summary>
    public bool SharesGameData { get; set; }

    /// <summary>Asked again and again during a call. While it is false the game goes on, as it does when its server is slow.</summary>
    public Func<bool> WaitsForCall { get; set; } = static () => true;

    /// <summary>0 draws only when asked.</summary>
    public int FramesPerPicture { get; set; }

    /// <summary>The longest real time that a frame has taken since this was last set, without waits for the server.</summary>
    public TimeSpan SlowestFrame { get; set; }

    /// <summary>All that was logged as an error so far.</summary>
    public IReadOnlyList<LogLine> Errors => Logged(LogLevel.Error);

    public IReadOnlyList<LogLine> Warnings => Logged(LogLevel.Warning);

    /// <summary>Plays from the program's start into the battle, as a guest who enters this name if asked.</summary>
    public void Enter(string name = "Rowan")
    {
        Startup.Run();
        if (SharesGameData) SpecDataManager.Instance!.Near = machine.GameData;
        PassSplash(name);
    }

    /// <inheritdoc cref="Enter"/>
    public void PassSplash(string name = "Rowan")
    {
        LogIn();
        if (Mouse.Await("goTouchBar", "inputField") == "inputField")
        {
            Mouse.Type(name);
            Mouse.Tap("goButtonFree");
        }
        Mouse.Await("goTouchBar");
        if (!HasPrologue) ScenarioBattleController.PassPrologue();
        if (!HasTutorials) FastForward.SkipTutorials();
        ProductUnlockSystem.PRODUCT_LOCK = !HasOffers;
        Mouse.Tap("goTouchBar");
        Until(() => InGameManager.IsInitialized, "the fight");
    }

    /// <summary>Logs in as a new guest, or confirms the reminder that a returning guest gets. A linked account needs neither.</summary>
    public void LogIn()
    {
        string first = Mouse.Await("goButtonLoginGuest", "btnConfirm", "goTouchBar", "inputField");
        if (first == "goButtonLoginGuest") Mouse.Tap(first);
        if (first is "goButtonLoginGuest" or "btnConfirm") Mouse.Tap("btnConfirm");
    }

    public void Step(bool draw = false)
    {
        // Game time pauses during a call, so that a run does not depend on the machine's speed or load.
        if (ServerCalls.Running > 0) SpinWait.SpinUntil(() => ServerCalls.Unanswered == 0 || !WaitsForCall(), LongestCall);
        if (NetDispatcher.PendingPosts > 0) Loop.WaitForWork(LongestCall);
        machine.Clock.Pass(Frame);
        long start = Stopwatch.GetTimestamp();
        Loop.Step(draw: draw || FramesPerPicture > 0 && Loop.Time.Frame % FramesPerPicture == 0);
        if (Stopwatch.GetElapsedTime(start) is var took && took > SlowestFrame) SlowestFrame = took;
    }

    public void Play(double seconds)
    {
        for (long frames = (long)Math.Round(seconds * Loop.FramesPerSecond); frames > 0; frames--) Step();
    }

    /// <param name="seconds">In game time.</param>
    /// <exception cref="TimeoutException">It never became so.</exception>
    public void Until(Func<bool> isSo, string what, double seconds = 60)
    {
        if (!Within(seconds, isSo)) throw new TimeoutException($"Never came: {what}. {string.Join('\n', Errors)}");
    }

    /// <summary>Plays until the condition holds; false on timeout.</summary>
    public bool Within(double seconds, Func<bool> isSo)
    {
        for (double end = Loop.Time.RealTotal + seconds; !isSo(); Step())
            if (Loop.Time.RealTotal > end) return false;
        return true;
    }

    /// <summary>Shuts down as closing the window does, letting pending work finish.</summary>
    public void Close()
    {
        Loop.App.Quit();
        Until(() => Loop.App.IsAsleep, "the end");
    }

    /// <summary>Ends it as a crash would: what wasn't saved is lost.</summary>
    public void Dispose()
    {
        Loop.Dispose();
        Log.Written -= Watch;
    }

    void Watch(LogLine line)
    {
        if (line.Level != LogLevel.Info) lock (problems) problems.Add(line);
    }

    List<LogLine> Logged(LogLevel level)
    {
        lock (problems) return problems.FindAll(line => line.Level == level);
    }
}
