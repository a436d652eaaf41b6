using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>A skill's area of effect around its hit point. Lengths are in hundredths of a world unit.</summary>
/// <param name="aoeTargetCount">The maximum number of units in a round or rectangular area.</param>
/// <param name="factor1">The radius of a disc, the length of a rectangle.</param>
/// <param name="factor2">The opening of a disc in degrees, the width of a rectangle.</param>
/// <param name="factor3">The excluded part: the inner radius of a disc, or the width of a rectangle's central gap.</param>
public sealed class AoeModel(UnitBase unit, int aoeTargetCount, eAoeType type, int factor1, int factor2, int factor3)
{
    const float RANGE_PADDING = .5f;

    /// <summary>A unit this close to the hit point is always inside the area.</summary>
    const float Touch = .2f;

    float _rangeMult = 1, _degreeMult = 1;

    public int AoeTargetCount => aoeTargetCount;

    /// <summary>The caller must dispose the list.</summary>
    /// <param name="dir">Zero for the owner's facing.</param>
    public PooledList<UnitBase> GetUnits(Vector3 hittingPoint, Vector3 dir, float rangeMult, float degreeMult)
    {
        _rangeMult = rangeMult;
        _degreeMult = degreeMult;
        var units = GetAllUnitsByTargetType();
        switch (type)
        {
            case eAoeType.SINGLE: KeepNearest(units, hittingPoint); break;
            case eAoeType.ROUND: KeepRound(units, hittingPoint, DirectionOr(dir)); break;
            case eAoeType.RECT: KeepRect(units, hittingPoint, DirectionOr(dir)); break;
            case eAoeType.NONE: units.Clear(); break;
        }
        return units;
    }

    /// <summary>Shows the area as a warning marker on the ground.</summary>
    public void DrawArea(Vector3 hittingPoint, Vector3 dir, float duration)
    {
        dir = DirectionOr(dir);
        if (type == eAoeType.ROUND)
        {
            Draw(Length(factor1));
            if (factor3 != 0) Draw(Length(factor3));
        }
        else if (type == eAoeType.RECT)
        {
            DrawStrip(Length(factor2));
            if (factor3 != 0) DrawStrip(Length(factor3));
        }

        void Draw(float radius) =>
            FXManager.PoolSpawnFx(ePoolFXType.FXRangeCircle).GetOrAdd<SkillRangeViewerCircle>()
                .Init(hittingPoint, dir, radius, Opening, duration);

        void DrawStrip(float width) =>
            FXManager.PoolSpawnFx(ePoolFXType.FXRangeRect).GetOrAdd<SkillRangeViewerRect>()
                .Init(hittingPoint, dir, width, Length(factor1), new Color(1, 0, 0), duration);
    }

    public PooledList<UnitBase> GetAllUnitsByTargetType() =>
        unit.UnitType is eUnitType.HERO or eUnitType.ALLY
            ? BattleUnitFinder.FindAllTargets(unit) : BattleUnitFinder.GetTargetNominate(unit.UnitType);

    float Opening => MathF.Min(_degreeMult * factor2, 360);

    float Length(int factor) => _rangeMult * factor * .01f;

    Vector3 DirectionOr(Vector3 dir) => !Ground.IsZero(dir) ? dir : unit.Anim is { Flip: true } ? -Vector3.UnitX : Vector3.UnitX;

    static void KeepNearest(List<UnitBase> units, Vector3 point)
    {
        UnitBase? nearest = null;
        float least = RANGE_PADDING;
        foreach (var unit in units)
            if (BattleUnitFinder.EdgeDistance(point, unit) is var distance && distance < least) (nearest, least) = (unit, distance);
        units.Clear();
        if (nearest is not null) units.Add(nearest);
    }

    void KeepRound(List<UnitBase> units, Vector3 point, Vector3 dir)
    {
        float outer = Length(factor1) + RANGE_PADDING, inner = Length(factor3) - RANGE_PADDING, half = Opening / 2;
        int kept = 0;
        for (int i = 0; i < units.Count && kept < aoeTargetCount; i++)
        {
            var unit = units[i];
            float distance = Vector3.Distance(point, unit.Position), edge = distance - unit.HitDistance;
            if (edge > outer || distance < inner) continue;
            if (edge < Touch || Utils.GetTwoVectorAngle(dir, Ground.Direction(point, unit.Position)) <= half) units[kept++] = unit;
        }
        units.RemoveRange(kept, units.Count - kept);
    }

    void KeepRect(List<UnitBase> units, Vector3 point, Vector3 dir)
    {
        float length = Length(factor1), side = Length(factor2) / 2, gap = Length(factor3) / 2;
        float turn = Utils.GetAngleFromTwoPos(Vector3.Zero, dir);
        int kept = 0;
        for (int i = 0; i < units.Count && kept < aoeTargetCount; i++)
        {
            var unit = units[i];
            // Rotated so that x runs along the rectangle.
            var place = Ground.Turned(unit.Position - point, -turn);
            bool isInside = MathF.Abs(place.Z) <= side && MathF.Abs(place.Z) >= gap && place.X >= -RANGE_PADDING
                && place.X <= length + RANGE_PADDING;
            if (isInside || BattleUnitFinder.EdgeDistance(point, unit) < Touch) units[kept++] = unit;
        }
        units.RemoveRange(kept, units.Count - kept);
    }
}
