namespace Thornvale.Game.Battle.Core;

/// <summary>A battle mode whose boss can be broken by skills of the right element.</summary>
public interface IBreakGauge
{
    /// <summary>What one use of a skill takes from the gauge, if its costume has the right element.</summary>
    int PointsOfSkill { get; }

    /// <inheritdoc cref="PointsOfSkill"/>
    int PointsOfGuardian { get; }

    void TryAddBreakPoint(int point);
}
