using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Rapier;

/// <summary>A long dash that drags every enemy it hits to its end point.</summary>
public sealed class SkillRapierActive31 : WeaponSkill
{
    const float Duration = .25f, Way = 10;

    Vector3 goal;

    public SkillRapierActive31() : base(SkillFamily.Rapier) => OnAttacked.Add(ForceKnockBack);

    public Vector3 targetDir { get; private set; }

    protected override GameTask Run(Lifetime use)
    {
        damageMult *= By(eHeroEffect.SKILL_RAPIER_3_ATK_RATE_UP_STUN_1SEC);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        Perform(eAnimKey.Dash);
        Hold();
        targetDir = AimDirection;
        goal = unit.Position + targetDir * Way;
        SkillFx.Show(ePoolFXType.FX_Rapier_Active03_Attack, unit.Position).TurnTo(targetDir);
        MakeAttackArea(unit.Position, targetDir);
        _ = unit.ForceMove(goal, Duration);
        return ReleaseAfter(use, Duration);
    }

    void ForceKnockBack(UnitBase target)
    {
        if (!target.Death) target.MovePull(goal, Duration, false);
    }
}

/// <summary>The base of the blasts that follow the long dash. A mastery adds a stun.</summary>
public abstract class RapierBlast() : WeaponSkill(SkillFamily.Rapier)
{
    const float Duration = .4f;
    const int StunTime = 1000;

    protected sealed override GameTask Run(Lifetime use)
    {
        damageMult *= By(eHeroEffect.SKILL_RAPIER_3_ATK_RATE_UP_STUN_1SEC);
        if (Rate(eHeroEffect.SKILL_RAPIER_3_ATK_RATE_UP_STUN_1SEC) > 0)
        {
            AddTargetBuff(eSkillAbility.cc_stun);
            AbilityOf(eSkillAbility.cc_stun)!.SetRetentionTime(StunTime);
        }
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        Perform(eAnimKey.Attack_1);
        Hold();
        StartBlasts(use);
        return ReleaseAfter(use, Duration);
    }

    protected abstract void StartBlasts(Lifetime use);

    protected async GameTask AttackCustom(Lifetime use, Vector3 point, float delay, ePoolFXType look = ePoolFXType.None, float scale = 1)
    {
        if (!await use.Seconds(delay)) return;
        CameraManager.FlashEffect();
        if (look != ePoolFXType.None) SkillFx.Show(look, point, 4).ScaleBy(scale);
        MakeAttackArea(point);
    }
}

/// <summary>A small blast back along the dash, then a large one at the hero.</summary>
public sealed class SkillRapierActive32 : RapierBlast
{
    const float Behind = 8;

    protected override void StartBlasts(Lifetime use)
    {
        bool isMastered = Has(eHeroEffect.SKILL_RAPIER_3_ADD_HIT);
        LockChain(!isMastered);
        var direction = ((SkillRapierActive31)PrevChainedSkill!).targetDir;
        _ = AttackCustom(use, unit.Position - direction * Behind, 0, ePoolFXType.FX_Rapier_Active03_Boom, .6f);
        _ = AttackCustom(use, unit.Position, .2f, isMastered ? ePoolFXType.FX_Rapier_Active03_Boom_Mastery : ePoolFXType.FX_Rapier_Active03_Boom);
    }
}

/// <summary>With a mastery, a third blast. It has no effect of its own; the second blast's effect covers it.</summary>
public sealed class SkillRapierActive33Additional : RapierBlast
{
    protected override void StartBlasts(Lifetime use) => _ = AttackCustom(use, unit.Position, 0);
}
