/*
 * Plays a hammer strike whose hit sets off tremors around the hero. The skills switch off the
 * automatic chain and call PlayChainSkill themselves, so that each blow starts the next at the
 * right moment.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Hammer;

/// <summary>A strike around the hero, followed by a chain of tremors that each play the next.</summary>
public sealed class SkillHammerActive21 : WeaponSkill
{
    public SkillHammerActive21() : base(SkillFamily.Hammer) => IsWaitUntilAnimEnd = true;

    public override GameTask HitTarget()
    {
        if (Has(eHeroEffect.SKILL_HAMMER_2_ADD_HIT)) SkillFx.Show(ePoolFXType.FX_Hammer_Active02_Attack_Additional, unit.Position, 4);
        else SkillFx.Show(ePoolFXType.FX_Hammer_Active02_Attack, unit.Position, 3);
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, isFlashing: true);
        MakeAttackArea(unit.Position);
        // The tremors start from the blow, not from the end of the motion.
        PlayChainSkill();
        return GameTask.Done;
    }

    protected override GameTask Run(Lifetime use)
    {
        criticalDamageMult = By(eHeroEffect.SKILL_HAMMER_2_CRITICAL_DAMAGE_RATE_UP);
        SetDontPlayAutoChainSkill(true);
        Perform(eAnimKey.Attack_1);
        return GameTask.Done;
    }
}

public abstract class HammerTremor() : WeaponSkill(SkillFamily.Hammer)
{
    const float Delay = .15f;

    /// <summary>
    /// Whether this tremor plays the next one; if not, it locks the chain.
    /// </summary>
    protected virtual bool LeadsOn => true;

    protected sealed override async GameTask Run(Lifetime use)
    {
        // Each tremor is a skill of its own and has to set the bonus for itself.
        criticalDamageMult = By(eHeroEffect.SKILL_HAMMER_2_CRITICAL_DAMAGE_RATE_UP);
        SetDontPlayAutoChainSkill(true);
        LockChain(!LeadsOn);
        // The first two tremors land about .15 and .3 seconds after the strike.
        if (!await use.Seconds(Delay)) return;
        MakeAttackArea(unit.Position);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        if (LeadsOn) PlayChainSkill();
    }
}

public sealed class SkillHammerActive22 : HammerTremor;

public sealed class SkillHammerActive23 : HammerTremor
{
    /// <summary>
    /// Without the added hit the chain ends at this tremor.
    /// </summary>
    protected override bool LeadsOn => Has(eHeroEffect.SKILL_HAMMER_2_ADD_HIT);
}

public sealed class SkillHammerActive24Additional : HammerTremor;
