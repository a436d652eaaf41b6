using Thornvale.Game.Systems.Dungeons;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// One hit: its source, damage, abilities and feedback. A value type, so a receiver may change its copy.
/// </summary>
public struct DamageData
{
    public UnitBase? owner;
    public Vector3 hittingPoint;

    /// <summary>False for a hit that only carries abilities.</summary>
    public bool isAttack;

    public double damage;
    public bool isCritical;
    public bool isDoubleCritical;

    /// <summary>A tick of damage over time.</summary>
    public bool isDebuff;

    /// <summary>Takes all of the victim's HP.</summary>
    public bool isForceKill;

    public eDamageTextType damageTextType;

    /// <summary>Null for none.</summary>
    public List<SkillAbilityData>? listSkillAbility;

    /// <summary>Names in the pool "FX"; empty for none.</summary>
    public string hitEffectMain;

    /// <inheritdoc cref="hitEffectMain"/>
    public string hitEffectSub;

    public bool isShowDamageText;

    /// <param name="hittingPoint">Its height is ignored.</param>
    public DamageData(double damage, bool isCritical, Vector3 hittingPoint)
    {
        this.damage = damage;
        this.isCritical = isCritical;
        this.hittingPoint = hittingPoint with { Y = 0 };
        isAttack = isShowDamageText = true;
        hitEffectMain = ePoolFXType.FX_Hit.ToEnumString();
        hitEffectSub = "";
    }

    /// <summary>Rolls damage and critical hits from the attacker's stats. Without an attack-power ability the hit deals no damage.</summary>
    public DamageData(UnitStatModule statModule, List<SkillAbilityData>? listSkillAbility, Vector3 hittingPoint)
        : this(0, false, hittingPoint)
    {
        this.listSkillAbility = listSkillAbility;
        using var attack = PooledList<SkillAbilityData>.Take();
        bool isBlow = false;
        if (listSkillAbility is not null)
        {
            foreach (var ability in listSkillAbility)
            {
                if (ability.RetentionTime != 0 || ability.BuffType != eSkillAbilityBuffType.StatBuff) continue;
                attack.Add(ability);
                isBlow |= ability.Type is eSkillAbility.atk_power_up or eSkillAbility.atk_power_rate_up;
            }
        }
        if (!isBlow)
        {
            hitEffectMain = "";
            isAttack = isShowDamageText = false;
            return;
        }

        bool canBeCritical = !StagePenaltySystem.HasKey(eStagePenalty.NOT_AVAILABLE_CRITICAL_HIT);
        isCritical = statModule.GetCriticalRate(attack) > Dice.Rules.Next(0f, 1f) && canBeCritical;
        damage = statModule.GetDamage(attack);
        if (isCritical) damage *= statModule.GetCriticalDamageRate(null);

        isDoubleCritical = statModule.ValueRate(eStat.double_critical_rate) > Dice.Rules.Next(0f, 1f) && canBeCritical;
        if (isDoubleCritical) damage *= 1 + statModule.ValueRate(eStat.double_critical_damage_rate);
    }

    /// <summary>The same hit without its abilities.</summary>
    public readonly DamageData Copy() => this with { listSkillAbility = null };
}
