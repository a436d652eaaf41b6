using Thornvale.Engine.Timing;

namespace Thornvale.Engine;

/// <summary>
/// Application life-cycle events. When the window is minimised or closed, frames stop once pending work such as the last save has finished
/// or <see cref="Patience"/> has run out.
/// </summary>
public sealed class AppLifecycle
{
    /// <summary>The number of seconds for which frames continue for pending work.</summary>
    public const double Patience = 5;

    readonly List<Func<bool>> busy = [];
    double awakeUntil;

    public Callbacks Paused { get; set; } = new();
    public Callbacks Resumed { get; set; } = new();

    /// <summary>Raised after <see cref="Paused"/>. Quitting cannot be cancelled.</summary>
    public Callbacks Quitting { get; set; } = new();

    /// <summary>Polled while the window is minimised. A text that it returns is shown in the window's title.</summary>
    public Func<string?>? TitleNotice { get; set; }

    /// <summary>The size of the window in pixels; zero without a window.</summary>
    public (int Width, int Height) ScreenSize { get; set; }

    /// <summary>Holds off the screen saver while the window is not minimised.</summary>
    public bool KeepsDisplayOn { get; set; }

    /// <summary>
    /// The game waits for data and not for time to pass. PERF: frames without time then run between the others, so that what has arrived is used
    /// at once.
    /// </summary>
    public bool IsLoading { get; set; }

    /// <summary>The game plays already, but its window has shown no picture yet.</summary>
    public bool IsUnseen { get; set; }

    /// <summary>The game has just loaded much: of the frames that were due meanwhile, only one is played. The window resets it.</summary>
    public bool HasBeenHeldUp { get; set; }

    public bool IsPaused { get; private set; }
    public bool IsQuitting { get; private set; }

    /// <summary>No work is pending: frames may stop, and the program may exit if it is quitting.</summary>
    public bool IsAsleep => IsPaused && (Loop.Current.Time.RealTotal >= awakeUntil || !IsAnyBusy());

    /// <summary>Registers a condition that is polled each frame between pause and sleep.</summary>
    public void StayAwakeWhile(Func<bool> isBusy) => busy.Add(isBusy);

    public void Pause()
    {
        if (IsPaused) return;
        IsPaused = true;
        awakeUntil = Loop.Current.Time.RealTotal + Patience;
        Paused.Raise();
    }

    public void Resume()
    {
        if (!IsPaused || IsQuitting) return;
        IsPaused = false;
        Resumed.Raise();
    }

    /// <summary>Returns at once; the program exits when pending work has finished.</summary>
    public void Quit()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        // A minimised game is already asleep, but what is sent on quitting needs time of its own.
        if (IsPaused) awakeUntil = Loop.Current.Time.RealTotal + Patience;
        else Pause();
        Quitting.Raise();
    }

    bool IsAnyBusy()
    {
        foreach (var isBusy in busy)
        {
            try
            {
                if (isBusy()) return true;
            }
            catch (Exception error)
            {
                Log.Error($"{isBusy.Target}.{isBusy.Method.Name}", error);
            }
        }
        return false;
    }
}
