/*
 * Play ends the previous use through the base, then starts Move, which steps the owner once per
 * frame until its distance from the target's edge reaches RushDistance. Pending holds the owner in
 * the skill meanwhile, so it must be set after base.Play, which clears it.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>Moves its owner in a straight line toward or away from the position that the target had at the start.</summary>
public sealed class SkillDash : SkillBase
{
    public SkillDash() => IsWaitUntilAnimEnd = false;

    public override GameTask Play()
    {
        _ = base.Play();
        if (parameter.SkillType is eSkillType.NORMAL_RUSH or eSkillType.ACTIVE_RUSH) Dash();
        else if (parameter.SkillType is eSkillType.NORMAL_BACKRUSH or eSkillType.ACTIVE_BACKRUSH) BackDash();
        return GameTask.Done;
    }

    void Dash() => _ = Move(ThisUse, 1);

    void BackDash() => _ = Move(ThisUse, -1);

    /// <param name="toward">-1 for away from the target.</param>
    async GameTask Move(Lifetime use, int toward)
    {
        unit.Anim?.PlayDash(nameof(eAnimKey.Dash), true, 1);
        SetPending(true);
        (unit as Hero)?.SetGhost(true);

        var (target, machine) = (unit.target!, unit.fsmModule!);
        var goal = target.Position;
        float body = target.HitDistance, speed = machine.GetDefaultMoveSpeed() * parameter.RushSpeed;
        float distance = Vector3.Distance(unit.Position, goal) - body;
        // The sign lets one test serve both directions: with RushDistance 2, a dash from 5 runs
        // down to 2 and a retreat from 1 runs up to 2.
        while ((distance - parameter.RushDistance) * toward > 0)
        {
            if (!BattleFeelEffect.HitStop && machine.State != eUnitState.STUN)
            {
                distance = Vector3.Distance(unit.Position, goal) - body;
                // A refused move ends the dash early but still reaches the cleanup below.
                if (!unit.Object.CustomMove(Ground.Direction(unit.Position, goal) * (toward * speed))) break;
            }
            // A newer use owns the flags now.
            if (!await use.EndOfFrame()) return;
        }
        (unit as Hero)?.SetGhost(false);
        SetPending(false);
    }

    public override void Clear()
    {
        // Must run before base.Clear, which resets Pending.
        if (Pending) (unit as Hero)?.SetGhost(false);
        base.Clear();
    }
}
