namespace Thornvale.Game.Services;

/// <summary>
/// Plays the effect on the same object as click feedback. The object is inactive until then, so that it does not play when its screen
/// opens.
/// </summary>
public sealed class Spark : Component
{
    /// <summary>The minimum time between restarts. A held button calls every few frames, which would show only the effect's start.</summary>
    const double ShortestRun = .22;

    double busyUntil;

    public void Play()
    {
        if (Time.RealTotal < busyUntil) return;
        busyUntil = Time.RealTotal + ShortestRun;
        Object.SetActive(false);
        Object.SetActive(true);
    }

    protected override void Disabled() => Object.SetActive(false);
}
