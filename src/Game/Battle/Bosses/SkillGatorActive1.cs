namespace Thornvale.Game.Battle.Bosses;

/// <summary>The gator's breath, along the ground before him.</summary>
public sealed class SkillGatorActive1() : SkillBossStrike(eAnimKey.Attack_2)
{
    protected override Vector3 Center => unit.Position;

    public override GameTask Attack()
    {
        using var targets = BattleUnitFinder.FindNearTargetListInRange(unit, parameter.TargetCount, parameter.Range, eFindType.NEAR, false);
        foreach (var target in targets) MakeAttackArea(Center, Ground.Direction(Center, target.Position));
        var breath = FXManager.PoolSpawnFx(ePoolFXType.FX_Gatorboss_Atk2, EffectTime);
        breath.WorldPosition = unit.ProjectileAnchor!.WorldPosition;
        breath.Scale = unit.Anim!.FlipScale;
        return GameTask.Done;
    }
}
