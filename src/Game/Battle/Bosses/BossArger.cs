namespace Thornvale.Game.Battle.Bosses;

/// <summary>The gator. He makes no fuss about his coming.</summary>
public sealed class BossArger : StageBoss
{
    protected override string Key => "ARGER";
    protected override eBossThumbnailType Thumbnail => eBossThumbnailType.ARGER;
}

/// <summary>He snaps at the nearest.</summary>
public sealed class SkilGatorNormalAttack : SkillEnemyAttack
{
    const float EffectTime = 3;

    public override GameTask Attack()
    {
        _ = base.Attack();
        var bite = FXManager.PoolSpawnFx(ePoolFXType.FX_Gatorboss_Atk1, EffectTime);
        bite.WorldPosition = unit.ProjectileAnchor?.WorldPosition ?? unit.Position;
        bite.Scale = unit.Anim!.FlipScale;
        return GameTask.Done;
    }
}

/// <summary>His breath, along the ground before him.</summary>
public sealed class SkillGatorActive1 : SkillBase
{
    const float EffectTime = 3;

    public string animKey { get; set; } = nameof(eAnimKey.Attack_2);

    public override GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        unit.Anim?.PlaySkill(animKey, false, 1);
        return GameTask.Done;
    }

    public override GameTask Attack()
    {
        using var targets = BattleUnitFinder.FindNearTargetListInRange(unit, parameter.TargetCount, parameter.Range, eFindType.NEAR, false);
        foreach (var target in targets) MakeAttackArea(unit.Position, Ground.Direction(unit.Position, target.Position));
        var breath = FXManager.PoolSpawnFx(ePoolFXType.FX_Gatorboss_Atk2, EffectTime);
        breath.WorldPosition = unit.ProjectileAnchor?.WorldPosition ?? unit.Position;
        breath.Scale = unit.Anim!.FlipScale;
        return GameTask.Done;
    }
}
