namespace Thornvale.Game.Services;

/// <summary>The effect beside it answers a press. It is switched off until then, so that it doesn't fire when its screen opens.</summary>
public sealed class Spark : Component
{
    /// <summary>A held button asks every few frames: begun anew each time, the effect would never get beyond its first moment.</summary>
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
