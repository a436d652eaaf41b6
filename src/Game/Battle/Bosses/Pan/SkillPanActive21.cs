/*
 * Starts one Drop for each random target found and does not wait for them. Each Drop places a
 * pooled effect near its target and hands over to SkillPanDrop, which warns, falls and hits on its
 * own.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>Spawns <see cref="SkillPanDrop"/> objects near the targets, one after another.</summary>
public sealed class SkillPanActive21 : SkillPanSpell
{
    const float Interval = .2f, Scatter = 6, DropTime = 7;

    public SkillPanActive21() : base(eAnimKey.Attack_3, castTime: 3) => IsWaitUntilAnimEnd = false;

    public override GameTask HitTarget()
    {
        CameraManager.VibrateCamera(eCameraVibrate.STRONG);
        using var targets = BattleUnitFinder.FindNearTargetListInRange(unit, parameter.TargetCount, Anywhere, eFindType.RANDOM, true);
        // Delays run 0, .2, .4 s and so on. The list is disposed when this method returns, so each
        // Drop gets its target as an argument and must not use the list.
        for (int i = 0; i < targets.Count; i++) _ = Drop(targets[i], i * Interval);
        return GameTask.Done;
    }

    public async GameTask Drop(UnitBase offsetTarget, float volatileDelay)
    {
        if (!await ThisUse.Seconds(volatileDelay)) return;
        var drop = FXManager.PoolSpawnFx(ePoolFXType.FX_Pan_Drop, DropTime);
        // The target's position is read after the delay, so the object falls near where the target
        // stands by then.
        drop.WorldPosition = offsetTarget.Position + new Vector3(Dice.Rules.Next(-Scatter, Scatter), 0, Dice.Rules.Next(-Scatter, Scatter));
        drop.GetOrAdd<SkillPanDrop>().Play(this);
    }
}
