using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Core;

/// <summary>
/// Gives bodies their room. Enemies ease out of each other and out of the hero, and step aside from where they would hide him, so that a
/// crowd stands to his left and right instead of in one heap.
/// </summary>
public sealed class Jostle : Component
{
    /// <summary>From an enemy's skin to the middle of its target.</summary>
    const float Room = 1.4f;

    /// <summary>Between the skins of two enemies.</summary>
    const float Gap = .6f;

    /// <summary>So far before and behind the hero a body is in the way of the eye.</summary>
    const float Sight = 3.5f;

    /// <summary>The share of an overlap that goes in a second, and the fastest that anybody gives way.</summary>
    const float Stiffness = 9, TopSpeed = 4.5f;

    readonly List<Vector3> places = [];

    public static bool Touches(UnitBase enemy, UnitBase target, float slack) =>
        BattleUnitFinder.EdgeDistance(target.Position, enemy) <= Room + slack;

    protected override void Update()
    {
        if (InGameManager.Battle is not { State: eBattleState.BATTLE } || BattleFeelEffect.HitStop) return;
        var crowd = UnitSpawner.ListAlivedEnemy;
        var hero = InGameManager.Hero!.Position;
        places.Clear();
        foreach (var unit in crowd) places.Add(unit.Position);
        for (int i = 0; i < crowd.Count; i++)
        {
            var unit = crowd[i];
            if (unit.IsForceMoving || unit.fsmModule?.State is not (eUnitState.MOVE or eUnitState.ATTACK)) continue;
            var push = OutOfSight(places[i] - hero, unit.HitDistance + Room);
            if (unit.UnitType == eUnitType.ENEMY) push += OutOfOthers(crowd, i);
            float overlap = push.Length();
            if (overlap > .01f) unit.Object.CustomMove(push * MathF.Min(Stiffness, TopSpeed / overlap));
        }
    }

    /// <summary>Only along the road, and no farther than its blows still reach.</summary>
    static Vector3 OutOfSight(Vector3 fromHero, float width)
    {
        float lack = width - MathF.Abs(fromHero.X), nearness = 1 - MathF.Abs(fromHero.Z) / Sight;
        return lack > 0 && nearness > 0 ? new Vector3((fromHero.X < 0 ? -lack : lack) * nearness, 0, 0) : Vector3.Zero;
    }

    Vector3 OutOfOthers(List<UnitBase> crowd, int index)
    {
        var push = Vector3.Zero;
        for (int other = 0; other < crowd.Count; other++)
        {
            var away = places[index] - places[other];
            float room = crowd[index].HitDistance + crowd[other].HitDistance + Gap, squared = away.LengthSquared();
            if (other == index || squared >= room * room) continue;
            float distance = MathF.Sqrt(squared);
            var way = Ground.IsZero(away) ? new Vector3(0, 0, index < other ? 1 : -1) : away / distance;
            push += way * ((room - distance) / 2);
        }
        return push;
    }
}
