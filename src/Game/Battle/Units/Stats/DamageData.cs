using Thornvale.Game.Systems.Dungeons;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// One hit on its way: who deals it, how hard, what rides on it and how it shows. A value, so whoever gets it may change his copy.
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

    /// <summary>A tick of a burn or the like.</summary>
    public bool isDebuff;

    /// <summary>Takes all that the victim has.</summary>
    public bool isForceKill;

    public eDamageTextType damageTextType;

    /// <summary>Null for none.</summary>
    public List<SkillAbilityData>? listSkillAbility;

    /// <summary>Effects of the pool "FX", or empty.</summary>
    public string hitEffectMain;

    /// <inheritdoc cref="hitEffectMain"/>
    public string hitEffectSub;

    public bool isShowDamageText;

    /// <param name="hittingPoint">Its height doesn't count.</param>
    public DamageData(double damage, bool isCritical, Vector3 hittingPoint)
    {
        this.damage = damage;
        this.isCritical = isCritical;
        this.hittingPoint = hittingPoint with { Y = 0 };
        isAttack = isShowDamageText = true;
        hitEffectMain = ePoolFXType.FX_Hit.ToEnumString();
        hitEffectSub = "";
    }

    /// <summary>Rolls an attack from the attacker's stats. Without an ability that raises the blow itself it is none.</summary>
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
