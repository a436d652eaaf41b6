namespace Thornvale.Game.Ui.Widgets;

/// <summary>A label that counts down to a date, four times a second while it is seen.</summary>
public abstract class Countdown : Component
{
    protected Label txtTimer = null!;

    protected override void Enabled()
    {
        Subscribe(TimeManager.OnQuarterTick, CheckTimer);
        CheckTimer();
    }

    public abstract void CheckTimer();

    /// <summary>Stops at 0: an event counts as open for a while after its end.</summary>
    protected static long SecondsUntil(DateTime end) => Math.Max(0, (long)(end - TimeManager.Now).TotalSeconds);
}
