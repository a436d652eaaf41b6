using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.CrossBow;

/// <summary>The base of the crossbow's line attacks. A mastery adds damage and a knock-back.</summary>
public abstract class PiercingShot() : WeaponSkill(SkillFamily.CrossBow)
{
    public Vector3 direction { get; private set; }

    /// <param name="way">The distance of each knock-back, in hundredths of a world unit.</param>
    protected void TakeKnockBackBonus(int way, int count = 1, int interval = 0)
    {
        damageMult *= By(eHeroEffect.SKILL_CROSSBOW_3_ATK_RATE_UP_KNOCKBACK);
        if (Rate(eHeroEffect.SKILL_CROSSBOW_3_ATK_RATE_UP_KNOCKBACK) > 0)
            AddTargetBuff(eSkillAbility.cc_knockback, (0, way, 0), 0, count, interval);
    }

    protected SceneObject AttackCustom(Vector3 toward, ePoolFXType look)
    {
        direction = toward;
        Aim(unit.Position + toward);
        MakeAttackArea(unit.Position, toward);
        return SkillFx.Show(look, Muzzle).TurnTo(toward);
    }
}

/// <summary>The first shot. A mastery gives a chance to reset its cool-down.</summary>
public sealed class SkillCrossBowActive31 : PiercingShot
{
    protected override GameTask Run(Lifetime use)
    {
        TakeKnockBackBonus(150);
        Perform(eAnimKey.Attack_1);
        AttackCustom(AimDirection, ePoolFXType.FX_CrossBow_Active02_1);
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, hitStop: 150);
        if (CountOf(eHeroEffect.SKILL_CROSSBOW_3_COOLTIME_RESET) is > 0 and var chance && chance > Dice.Rules.Next(10000))
            parameter.CoolTime.ResetCoolTime();
        return GameTask.Done;
    }
}

/// <summary>The sustained follow-up along the same line.</summary>
public sealed class SkillCrossBowActive32 : PiercingShot
{
    protected override GameTask Run(Lifetime use)
    {
        var blows = AbilityOf(eSkillAbility.atk_power_rate_up);
        TakeKnockBackBonus(50, blows?.ApplyCount ?? 1, blows?.RawApplyIntervalTime ?? 0);
        var toward = ((SkillCrossBowActive31)PrevChainedSkill!).direction;
        Perform(eAnimKey.Attack_1, 3, isLoop: true);
        Hold();
        Face(toward);
        _ = AttackCustom(toward, ePoolFXType.FX_CrossBow_Active02_2).StopAfter(abilityDuration);
        return ReleaseAfter(use, abilityDuration);
    }
}
