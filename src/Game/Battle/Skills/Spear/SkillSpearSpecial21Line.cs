using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.Spear;

/// <summary>An arc from the gate's main target to an enemy near it.</summary>
public sealed class SkillSpearSpecial21Line : Component
{
    const float Height = 4, Longest = 10.1f;
    const int LineCount = 7;

    // Set by the template.
    public LineStrip fxLine = null!;
    public SceneObject fxHit = null!;

    public UnitBase Target { get; set; } = null!;

    public static Vector3 MiddleOf(UnitBase unit) => unit.EffectAnchor?.WorldPosition ?? unit.Position;

    /// <returns>False if the target is dead or too far away.</returns>
    public bool TryFollow(UnitBase mainTarget)
    {
        if (Target.Death || BattleUnitFinder.EdgeDistance(mainTarget.Position, Target) >= Longest) return false;
        fxHit.WorldPosition = MiddleOf(Target);
        Parabola(MiddleOf(mainTarget), MiddleOf(Target));
        return true;
    }

    void Parabola(Vector3 from, Vector3 to)
    {
        fxLine.Points.Clear();
        for (int i = 0; i < LineCount - 1; i++)
        {
            float share = (float)i / LineCount;
            fxLine.Points.Add(Vector3.Lerp(from, to, share) + Vector3.UnitY * (4 * Height * share * (1 - share)));
        }
        fxLine.Points.Add(to);
    }
}
