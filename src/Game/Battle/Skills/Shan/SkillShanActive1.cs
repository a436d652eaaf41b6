using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Shan;

/// <summary>Throws a projectile that plays the chained skill when it ends.</summary>
public sealed class SkillShanActive11 : SkillProjectile
{
    public SkillShanActive11() => fxType = ePoolFXType.FX_Shan_Active01_Projectile;

    public override GameTask Play()
    {
        TakeBonuses(SkillFamily.Shan);
        _ = base.Play();
        SetDontPlayAutoChainSkill(true);
        Perform(eAnimKey.Attack_1);
        return GameTask.Done;
    }
}

/// <summary>The first burst, where the projectile ended.</summary>
public sealed class SkillShanActive12() : WeaponSkill(SkillFamily.Shan)
{
    const float BloomTime = .5f;

    /// <summary>Null if there was no burst or its effect has been removed.</summary>
    public SceneObject? trFx => burst.Fx is { IsActive: true } fx ? fx : null;

    FXHandle burst;

    protected override async GameTask Run(Lifetime use)
    {
        burst = default;
        if (((SkillShanActive11)PrevChainedSkill!).ListShootingProjectile is not [var bud, ..]) return;
        burst = new FXHandle(SkillFx.Show(ePoolFXType.FX_Shan_Active01_Attack1, bud.WorldPosition));
        _ = BattleFeelEffect.SetHitStop(150);
        MakeAttackArea(bud.WorldPosition);
        // Not tied to the use: the second burst follows even if another projectile has replayed this skill.
        if (!await Lifetime.Seconds(BloomTime)) return;
        CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        PlayChainSkill();
    }
}

/// <summary>The second burst, at the position of the first.</summary>
public sealed class SkillShanActive13() : WeaponSkill(SkillFamily.Shan)
{
    protected override GameTask Run(Lifetime use)
    {
        rangeMult = By(eHeroEffect.SKILL_SHAN_1_RANGE_UP);
        if (((SkillShanActive12)PrevChainedSkill!).trFx is not { WorldPosition: var place }) return GameTask.Done;
        SkillFx.Show(ePoolFXType.FX_Shan_Active01_Attack2, place).ScaleBy(rangeMult);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        MakeAttackArea(place);
        return GameTask.Done;
    }
}
