/*
 * Runs a charge as a chain of awaited forced moves, with the victim field doubling as the sign
 * that one is under way. Play winds up, picks the nearest target and hands over to Charge, while
 * HitIfNear deals the blows during each move. Clear can end it at any moment, also from Update
 * when the battle stops, so the code checks its use after a wait before it goes on.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The armadillo's charge: a wind-up, several rolls through the target, and a last ram that stops just behind it.</summary>
public sealed class SkillArmadilloActive11 : SkillBase
{
    const float WindUp = 1.6f, Overrun = 20, PassTime = .5f, RamOverrun = 2, RamTime = 1, Reach = 2, Slant = .2f, LaneSpread = 5;

    readonly Action hitIfNear;
    FXHandle trFx;
    UnitBase? victim;
    bool hasHit;

    public SkillArmadilloActive11()
    {
        IsWaitUntilAnimEnd = false;
        hitIfNear = HitIfNear;
    }

    bool IsRolling => victim is not null;

    public override async GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        var use = ThisUse;
        Unroll();
        Hold();
        unit.Anim!.PlaySkill(nameof(eAnimKey.Attack_2_1), false, 1);
        if (!await use.Seconds(WindUp)) return;

        victim = BattleUnitFinder.FindNearTarget(unit, unit.Position, null);
        if (IsRolling) await Charge(use);
        // A use that is over leaves the shared fields alone, as they may belong to a later one by
        // now.
        if (!use.IsOver) Clear();
    }

    /// <summary>
    /// Does nothing, because the blows come from HitIfNear.
    /// </summary>
    public override GameTask HitTarget() => GameTask.Done;

    public override void Clear()
    {
        base.Clear();
        Unroll();
    }

    protected override void Update()
    {
        if (IsRolling && InGameManager.Battle is not { State: eBattleState.BATTLE }) Clear();
    }

    async GameTask Charge(Lifetime use)
    {
        unit.SetCollider(false);
        unit.Anim!.PlaySkill(nameof(eAnimKey.Attack_2_2), true, 1);
        var dust = FXManager.PoolSpawnFx(ePoolFXType.FX_Armadillo_Active11_Rolling);
        dust.SetParent(unit.Anim.Object, keepsWorldTransform: false);
        trFx = new FXHandle(dust);
        for (int pass = 0; pass < parameter.TargetCount; pass++)
        {
            await Roll(PastVictim(pass == 0 ? AlongX() : TowardVictim(), Overrun), PassTime);
            // Clear empties the victim, which the next lines need.
            if (use.IsOver) return;
            float lane = victim!.Position.Z + Dice.Rules.Next(-LaneSpread, LaneSpread);
            unit.Object.WorldPosition = unit.Position with { Y = 0, Z = lane };
        }
        trFx.Despawn();
        await Roll(PastVictim(TowardVictim(), RamOverrun), RamTime);
    }

    Vector3 TowardVictim() => Ground.Direction(unit.Position, victim!.Position);

    /// <summary>
    /// The first pass only picks left or right and a slight slant, so it can miss a victim at
    /// another depth. Straight above or below counts as right.
    /// </summary>
    Vector3 AlongX() => Vector3.Normalize(new Vector3(TowardVictim().X < 0 ? -1 : 1, 0, Dice.Rules.Next(-Slant, Slant)));

    /// <summary>
    /// With the victim 6 away, a pass covers 26 and the ram 8. The goal is fixed when the roll
    /// starts and doesn't follow the victim.
    /// </summary>
    Vector3 PastVictim(Vector3 way, float beyond) => unit.Position + way * (Vector3.Distance(unit.Position, victim!.Position) + beyond);

    GameTask Roll(Vector3 goal, float seconds)
    {
        // Allows one blow per roll, though HitIfNear runs at each update of the move.
        hasHit = false;
        unit.Anim!.SetFlip(goal.X < unit.Position.X);
        // The lock blocks knock-backs, and would block the roll itself too.
        unit.SetForceMoveLock(false);
        var roll = ((BossArmadillo)unit).ForceMoveCustom(goal, seconds, hitIfNear, null, false);
        unit.SetForceMoveLock(true);
        return roll;
    }

    void HitIfNear()
    {
        if (hasHit || victim is null || Vector3.Distance(unit.Position, victim.Position) >= Reach) return;
        hasHit = true;
        MakeAttackArea(victim.Position);
        CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        CameraManager.FlashEffect();
    }

    void Unroll()
    {
        if (!IsRolling) return;
        // Emptied first, so that HitIfNear and a repeated call do nothing from here on.
        victim = null;
        trFx.Despawn();
        unit.CancelForceMove();
        unit.SetForceMoveLock(false);
        unit.SetCollider(true);
    }
}
