namespace Thornvale.Engine.Timing;

/// <summary>Smoothly follows a moving goal without overshooting. It keeps its speed between frames.</summary>
public struct SmoothDamp
{
    /// <summary>Units a second.</summary>
    public float Speed { get; private set; }

    /// <param name="time">The approximate time to reach the goal.</param>
    /// <param name="seconds">The frame time; 0 changes nothing.</param>
    public float Next(float from, float to, float time, float seconds)
    {
        if (seconds <= 0) return from;
        float pull = 2 / MathF.Max(time, 1e-4f), way = from - to;
        float kept = MathF.Exp(-pull * seconds);
        float push = (Speed + pull * way) * seconds;
        Speed = (Speed - pull * push) * kept;
        return to + (way + push) * kept;
    }
}
