namespace Thornvale.Game.Ui.Widgets;

/// <summary>
/// Base class of timers that compute their own text four times a second. For a plain countdown use <see cref="CountdownText"/>.
/// </summary>
public abstract class Countdown : Component
{
    protected Label txtTimer = null!;

    protected override void Enabled()
    {
        Subscribe(TimeManager.OnQuarterTick, CheckTimer);
        CheckTimer();
    }

    public abstract void CheckTimer();

    /// <summary>Clamped at 0, because an event still counts as open shortly after its end.</summary>
    protected static long SecondsUntil(DateTime end) => Math.Max(0, (long)(end - TimeManager.Now).TotalSeconds);
}
