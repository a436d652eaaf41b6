namespace Thornvale.Engine.Timing;

/// <summary>
/// Tells how many frames to play so that a second always holds the same number of them, whatever the monitor does.
/// </summary>
public sealed class FramePacer
{
    /// <summary>A slower computer plays in slow motion instead of falling behind more and more.</summary>
    const int MostAtOnce = 6;

    double owed;

    /// <summary>Seconds until the next frame is due.</summary>
    public double Wait(int rate) => Math.Max(0, (.5 - owed) / rate);

    /// <param name="elapsed">Seconds since the last call.</param>
    public int Next(double elapsed, int rate)
    {
        owed += elapsed * rate;
        // Rounding keeps a monitor of nearly the same rate at one frame a picture, where cutting off would stumble between none and two.
        int frames = (int)Math.Round(owed);
        if (frames <= MostAtOnce)
        {
            owed -= frames;
            return frames;
        }
        owed = 0;
        return MostAtOnce;
    }
}
