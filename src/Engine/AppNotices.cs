using Thornvale.Engine.Timing;

namespace Thornvale.Engine;

/// <summary>
/// What happens to the program as a whole. Out of sight means minimised or closed: everything stands still then, but only after
/// those who must finish something, such as the last save, are done or <see cref="Patience"/> is over.
/// </summary>
public sealed class AppNotices
{
    /// <summary>Seconds for which the program stays awake for unfinished work.</summary>
    public const double Patience = 5;

    readonly List<Func<bool>> busy = [];
    double awakeUntil;

    public Callbacks Paused { get; set; } = new();
    public Callbacks Resumed { get; set; } = new();

    /// <summary>Raised after <see cref="Paused"/>; there is no way back.</summary>
    public Callbacks Quitting { get; set; } = new();

    public bool IsPaused { get; private set; }
    public bool IsQuitting { get; private set; }

    /// <summary>Nobody has anything left to do: frames may stop, and the program may end if it is to quit.</summary>
    public bool IsAsleep => IsPaused && (Loop.Current.Time.RealTotal >= awakeUntil || !IsAnyBusy());

    /// <summary>Asked each frame between pause and sleep.</summary>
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

    /// <summary>Returns at once; the program ends when everybody has finished.</summary>
    public void Quit()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        // A minimised game has slept since its last save, but what is sent on quitting needs its own time.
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
                Storage.Log.Error($"{isBusy.Target}.{isBusy.Method.Name}", error);
            }
        }
        return false;
    }
}
