namespace Thornvale.Engine.Timing;

/// <summary>Scaled and real time of one loop.</summary>
public sealed class GameTime
{
    float scale = 1;
    bool isHeld;

    /// <summary>Takes effect at once, also for waits begun in this frame.</summary>
    public float Scale
    {
        get => scale;
        set => scale = MathF.Max(0, value);
    }

    /// <summary>Frames a second that the window plays: 60, or 30 to save power.</summary>
    public int Rate { get; set; } = Loop.FramesPerSecond;

    public int Frame { get; private set; }
    public float RealDelta { get; private set; }
    public double RealTotal { get; private set; }
    public float Delta => isHeld ? 0 : RealDelta * scale;
    public double Total { get; private set; }

    /// <param name="holdsGameTime">Only real time passes in this frame, whatever the scale.</param>
    internal void Advance(float seconds, bool holdsGameTime)
    {
        isHeld = holdsGameTime;
        Frame++;
        RealDelta = seconds;
        RealTotal += seconds;
        Total += Delta;
    }
}

/// <summary>The running loop's time.</summary>
public static class Time
{
    static GameTime Now => Loop.Current.Time;

    public static int Frame => Now.Frame;
    public static float Delta => Now.Delta;
    public static double Total => Now.Total;
    public static float RealDelta => Now.RealDelta;
    public static double RealTotal => Now.RealTotal;

    public static float Scale
    {
        get => Now.Scale;
        set => Now.Scale = value;
    }
}

/// <summary>The wall clock, always UTC.</summary>
public static class Clock
{
    public static DateTime Now => (Loop.IsRunning ? Loop.Current.Clock : TimeProvider.System).GetUtcNow().UtcDateTime;
}
