using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Core;

/// <summary>
/// Stands in for solid bodies, which the engine does not have: units that overlap are eased straight apart. Enemies give way to
/// everybody, the hero only to a boss, and a boss to nobody.
/// </summary>
public sealed class Jostle : Component
{
    /// <summary>
    /// The least distance between the hit circles of two enemies, and of two opponents. Figures are wider than their hit circles;
    /// every melee range reaches across the second gap.
    /// </summary>
    const float EnemyGap = 1.1f, OpponentGap = 1.3f;

    /// <summary>The rate at which an overlap is resolved, per second, and the highest speed of giving way.</summary>
    const float Stiffness = 16, TopSpeed = 6;

    readonly List<Vector3> positions = [];

    /// <summary>The enemy cannot get closer to its target than this, give or take the slack.</summary>
    public static bool Touches(UnitBase enemy, UnitBase target, float slack) =>
        BattleUnitFinder.EdgeDistance(target.Position, enemy) <= target.HitDistance + OpponentGap + slack;

    protected override void Update()
    {
        if (InGameManager.Battle is not { State: eBattleState.BATTLE } || BattleFeelEffect.HitStop) return;
        var crowd = UnitSpawner.ListAlivedEnemy;
        var hero = InGameManager.Hero!;
        Vector3 heroPosition = hero.Position, heroPush = Vector3.Zero;
        positions.Clear();
        foreach (var unit in crowd) positions.Add(unit.Position);
        for (int i = 0; i < crowd.Count; i++)
        {
            var unit = crowd[i];
            var fromHero = Overlap(positions[i] - heroPosition, unit.HitDistance + hero.HitDistance + OpponentGap, Vector3.UnitX);
            if (unit.UnitType == eUnitType.BOSS)
            {
                // A charging boss passes through the hero.
                if (!unit.IsForceMoving) heroPush -= fromHero;
            }
            else if (CanGiveWay(unit)) Push(unit, fromHero + OutOfEscorted(unit, positions[i]) + OutOfOthers(crowd, i));
        }
        if (CanGiveWay(hero)) Push(hero, heroPush);
    }

    static bool CanGiveWay(UnitBase unit) => !unit.IsForceMoving && unit.fsmModule?.State is eUnitState.MOVE or eUnitState.ATTACK;

    static void Push(UnitBase unit, Vector3 overlap)
    {
        float depth = overlap.Length();
        if (depth > .01f) unit.Object.CustomMove(overlap * MathF.Min(Stiffness, TopSpeed / depth));
    }

    static Vector3 OutOfEscorted(UnitBase unit, Vector3 position) => unit.target is { UnitType: eUnitType.ALLY } target
        ? Overlap(position - target.Position, unit.HitDistance + target.HitDistance + OpponentGap, Vector3.UnitX)
        : Vector3.Zero;

    Vector3 OutOfOthers(List<UnitBase> crowd, int index)
    {
        var push = Vector3.Zero;
        for (int other = 0; other < crowd.Count; other++)
        {
            if (other == index) continue;
            float room = crowd[index].HitDistance + crowd[other].HitDistance + EnemyGap;
            push += Overlap(positions[index] - positions[other], room, index < other ? Vector3.UnitZ : -Vector3.UnitZ) / 2;
        }
        return push;
    }

    /// <summary>The move that brings two bodies this far apart; zero if they are already.</summary>
    /// <param name="tieBreak">The direction for bodies at the very same point.</param>
    static Vector3 Overlap(Vector3 apart, float room, Vector3 tieBreak)
    {
        float squared = apart.LengthSquared();
        if (squared >= room * room) return Vector3.Zero;
        float distance = MathF.Sqrt(squared);
        return (Ground.IsZero(apart) ? tieBreak : apart / distance) * (room - distance);
    }
}
