using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Battle.Units;

/// <summary>Draws the hero's figure in front of the enemies around him and of any boss that is large enough to hide him.</summary>
public sealed class HeroSorter : Component
{
    /// <summary>How much nearer he is always sorted, and how far to the side a boss can cover him, in world units.</summary>
    const float CrowdBias = -2.6f, BossReach = 5;

    const float JustInFront = .05f;

    // Set by the template.
    public Figure Figure { get; set; } = null!;

    protected override void Update()
    {
        var here = Object.WorldPosition;
        float bias = CrowdBias;
        foreach (var unit in UnitSpawner.ListSpawnedUnit)
            if (unit.UnitType == eUnitType.BOSS && MathF.Abs(unit.Position.X - here.X) < BossReach)
                bias = MathF.Min(bias, unit.Position.Z - here.Z - JustInFront);
        Figure.DepthBias = bias;
    }
}
