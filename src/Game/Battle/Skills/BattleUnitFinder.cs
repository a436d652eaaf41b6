using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// Searches the opposing side for targets. Distances are measured to the edge of hit circles. The returned lists are pooled: write <c>using
/// var targets = ...</c>.
/// </summary>
public static class BattleUnitFinder
{
    const float RangePadding = .1f;

    /// <summary>All units of the opposing side; the list may contain dead ones.</summary>
    public static PooledList<UnitBase> GetTargetNominate(eUnitType type)
    {
        var units = PooledList<UnitBase>.Take();
        if (type is eUnitType.HERO or eUnitType.ALLY) units.AddRange(UnitSpawner.ListAlivedEnemy);
        else if (type is eUnitType.ENEMY or eUnitType.BOSS && InGameManager.Battle?.GetEnemyTarget() is { } target) units.Add(target);
        return units;
    }

    public static UnitBase? FindNearTarget(UnitBase finder, Vector3 pos, List<UnitBase>? listExcepted) =>
        FindNear(finder, pos, listExcepted, false);

    /// <summary>Considers only units on the side that the finder faces.</summary>
    public static UnitBase? FindNearTargetSameDir(UnitBase finder, Vector3 pos, List<UnitBase>? listExcepted) =>
        FindNear(finder, pos, listExcepted, true);

    public static UnitBase? FindRandomTarget(UnitBase finder, Vector3 pos, float radius, List<UnitBase>? listExcepted)
    {
        using var units = GetTargetNominate(finder.UnitType);
        for (int i = 0; i < units.Count; i++)
        {
            int other = Dice.Rules.Next(i, units.Count);
            (units[i], units[other]) = (units[other], units[i]);
            if (IsCandidate(units[i], listExcepted) && EdgeDistance(pos, units[i]) <= radius) return units[i];
        }
        return null;
    }

    /// <inheritdoc cref="FindNearTargetListInRange(UnitBase, Vector3, int, float, eFindType, bool)"/>
    public static PooledList<UnitBase> FindNearTargetListInRange(UnitBase finder, int count, float radius, eFindType findType, bool canOverride) =>
        FindNearTargetListInRange(finder, finder.Position, count, radius, findType, canOverride);

    /// <param name="canOverride">Starts over with the same units until the list is full.</param>
    public static PooledList<UnitBase> FindNearTargetListInRange(UnitBase finder, Vector3 pos, int count, float radius,
        eFindType findType, bool canOverride)
    {
        var found = PooledList<UnitBase>.Take();
        using var excepted = PooledList<UnitBase>.Take();
        while (found.Count < count)
        {
            var next = Find();
            if (next is null && canOverride)
            {
                excepted.Clear();
                next = Find();
            }
            if (next is null || EdgeDistance(pos, next) >= radius + RangePadding) break;
            excepted.Add(next);
            found.Add(next);
        }
        return found;

        UnitBase? Find() => findType switch
        {
            eFindType.NEAR => FindNearTarget(finder, pos, excepted),
            eFindType.RANDOM => FindRandomTarget(finder, pos, radius, excepted),
            eFindType.HEMISPHERE_DIRECTION => FindNearTargetSameDir(finder, pos, excepted),
            _ => null,
        };
    }

    /// <param name="isMax">True for the highest HP first, false for the lowest. The nearer unit wins a tie.</param>
    public static PooledList<UnitBase> FindHealthTargets(UnitBase finder, Vector3 pos, int count, float radius, bool isMax)
    {
        var units = FindRangeTargets(finder, pos, radius + RangePadding);
        // PERF: an insertion sort, because a comparer would allocate and the spear gate can call this every frame.
        for (int i = 1; i < units.Count; i++)
            for (int j = i; j > 0 && ComesBefore(units[j], units[j - 1]); j--) (units[j], units[j - 1]) = (units[j - 1], units[j]);
        if (units.Count > count) units.RemoveRange(count, units.Count - count);
        return units;

        bool ComesBefore(UnitBase a, UnitBase b)
        {
            int byHealth = a.StatModule.Parameter.Hp.CompareTo(b.StatModule.Parameter.Hp);
            if (byHealth != 0) return byHealth > 0 == isMax;
            return Vector3.DistanceSquared(pos, a.Position) < Vector3.DistanceSquared(pos, b.Position);
        }
    }

    public static PooledList<UnitBase> FindAllTargets(UnitBase finder)
    {
        var units = GetTargetNominate(finder.UnitType);
        Keep(units, static (_, _) => true, 0);
        return units;
    }

    public static PooledList<UnitBase> FindRangeTargets(UnitBase? finder, Vector3 centerPos, float radius)
    {
        if (finder == null) return PooledList<UnitBase>.Take();
        var units = GetTargetNominate(finder.UnitType);
        Keep(units, static (unit, circle) => EdgeDistance(circle.Center, unit) < circle.Radius, (Center: centerPos, Radius: radius));
        return units;
    }

    /// <summary>The distance from a point to the edge of a unit's hit circle; negative inside it.</summary>
    public static float EdgeDistance(Vector3 pos, UnitBase unit) => Vector3.Distance(pos, unit.Position) - unit.HitDistance;

    static UnitBase? FindNear(UnitBase finder, Vector3 pos, List<UnitBase>? listExcepted, bool isAhead)
    {
        using var units = GetTargetNominate(finder.UnitType);
        bool looksLeft = finder.Anim is { Flip: true };
        UnitBase? best = null;
        float nearest = 0;
        foreach (var unit in units)
        {
            if (!IsCandidate(unit, listExcepted)) continue;
            float distance = EdgeDistance(pos, unit);
            if (best is not null && distance >= nearest) continue;
            if (isAhead && !(looksLeft ? unit.Position.X < pos.X : unit.Position.X > pos.X)) continue;
            (best, nearest) = (unit, distance);
        }
        return best;
    }

    static bool IsCandidate(UnitBase unit, List<UnitBase>? listExcepted) =>
        unit != null && !unit.Death && (listExcepted is null || !listExcepted.Contains(unit));

    static void Keep<T>(List<UnitBase> units, Func<UnitBase, T, bool> isWanted, T argument)
    {
        int kept = 0;
        for (int i = 0; i < units.Count; i++)
            if (IsCandidate(units[i], null) && isWanted(units[i], argument)) units[kept++] = units[i];
        units.RemoveRange(kept, units.Count - kept);
    }
}
