namespace Thornvale.Robot;

/// <summary>One thing that a player does now and then. It starts in the main fight and may end on any screen.</summary>
public sealed record Errand(string Name, Func<bool> IsDue, Action Do)
{
    /// <summary>Seconds before it is considered again.</summary>
    public double Pause { get; init; } = 240;

    /// <summary>Even a newcomer does it.</summary>
    public bool IsBasic { get; init; }

    /// <summary>Above 0 for a battle away from the main stage: its frequency relative to the other battles.</summary>
    public double Weight { get; init; }
}
