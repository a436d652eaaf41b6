/*
 * Lays a field at the hero's position and, alongside it, drags enemies inward in small steps.
 * Drain keeps the centre it was given at the start, so the pull doesn't follow the hero.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.Shan;

/// <summary>Creates a whirlpool at the hero's position that pulls all enemies but bosses toward its centre.</summary>
public sealed class SkillShanSpecial21() : WeaponSkill(SkillFamily.Special)
{
    const string Call = "Skill_Dialogue_Shan_Special_2";
    const float Middle = 3, Step = .6f;
    const int PullsInABlow = 2;

    protected override GameTask Run(Lifetime use)
    {
        LayField(ePoolFXType.FX_Shan_Special_2, 9);
        Announce(Call);
        Perform(eAnimKey.Idle);
        // The first volatile ability sets the rhythm of the pulls; without one there are none.
        return listVolatileAbility is [var blow, ..] ? Drain(use, unit.Position, blow) : GameTask.Done;
    }

    static async GameTask Drain(Lifetime use, Vector3 center, SkillAbilityData blow)
    {
        // Two pulls per blow: an ApplyCount of 5 and an interval of 1 give 10 pulls, .5 seconds
        // apart.
        for (int i = 0; i < PullsInABlow * blow.ApplyCount; i++)
        {
            foreach (var enemy in UnitSpawner.ListAlivedEnemy)
            {
                if (enemy.UnitType == eUnitType.BOSS || Vector3.Distance(enemy.Position, center) < Middle) continue;
                enemy.MovePull(enemy.Position + Ground.Direction(enemy.Position, center) * Step, blow.ApplyIntervalTime, true);
            }
            if (!await use.Seconds(blow.ApplyIntervalTime / PullsInABlow)) return;
        }
    }
}
