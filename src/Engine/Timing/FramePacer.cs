namespace Thornvale.Engine.Timing;

/// <summary>Decides how many frames to simulate, so that the rate is constant on any monitor.</summary>
public sealed class FramePacer
{
    /// <summary>A slow computer runs in slow motion instead of falling ever further behind.</summary>
    const int MaxAtOnce = 6;

    double owed;

    /// <summary>Seconds until the next frames are due.</summary>
    /// <inheritdoc cref="Next"/>
    public double Wait(int rate, int atOnce = 1) => Math.Max(0, (atOnce - .5 - owed) / rate);

    /// <param name="elapsed">Seconds since the last call.</param>
    /// <param name="atOnce">Fewer frames than this are put off until so many are due.</param>
    public int Next(double elapsed, int rate, int atOnce = 1)
    {
        owed += elapsed * rate;
        // Rounding gives one frame per refresh on a monitor of nearly the same rate; truncating would alternate between none and two.
        int frames = (int)Math.Round(owed);
        if (frames < atOnce) return 0;
        if (frames <= MaxAtOnce)
        {
            owed -= frames;
            return frames;
        }
        owed = 0;
        return MaxAtOnce;
    }
}
