namespace Thornvale.Game.Ui.Widgets;

/// <summary>Makes the label beside it show the time left. It updates only while visible, and stops at zero.</summary>
public sealed class CountdownText : Component
{
    public enum TimeFormat
    {
        /// <summary>30:05:59</summary>
        Clock,

        /// <summary>The two largest units: 2D 5H.</summary>
        Units,

        /// <summary>05:59</summary>
        Minutes,
    }

    Func<TimeSpan>? timeLeft;
    long shownSeconds = -1;

    public TimeFormat Format { get; set; }

    /// <summary>The key of a text whose {0} takes the time; empty for the time alone.</summary>
    public string Sentence { get; set; } = "";

    /// <summary>Raised when the count reaches zero. A count that starts at zero does not raise it.</summary>
    public Callbacks Ended { get; set; } = new();

    /// <param name="end">On the clock of <see cref="TimeManager.Now"/>.</param>
    public void CountTo(DateTime end) => Follow(() => end - TimeManager.Now);

    /// <summary>For an end that moves, such as the next daily reset.</summary>
    public void Follow(Func<TimeSpan> getTimeLeft)
    {
        (timeLeft, shownSeconds) = (getTimeLeft, -1);
        Tick();
    }

    /// <summary>Leaves the label to the caller.</summary>
    public void Stop(string text = "")
    {
        timeLeft = null;
        Get<Label>()!.Text = text;
    }

    protected override void Enabled()
    {
        Subscribe(TimeManager.OnQuarterTick, Tick);
        Tick();
    }

    void Tick()
    {
        if (timeLeft is null) return;
        long before = shownSeconds;
        shownSeconds = Math.Max(0, (long)Math.Ceiling(timeLeft().TotalSeconds));
        if (shownSeconds == before) return;

        string time = Format switch
        {
            TimeFormat.Units => Utils.GetLeftTime(shownSeconds),
            TimeFormat.Minutes => $"{shownSeconds / 60:00}:{shownSeconds % 60:00}",
            _ => Utils.GetClockTime(shownSeconds),
        };
        Get<Label>()!.Text = Sentence.Length == 0 ? time : Sentence.Localize(time);
        if (shownSeconds == 0 && before > 0) Ended.Raise();
    }
}
