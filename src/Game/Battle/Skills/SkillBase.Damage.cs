/*
 * Works out what one hit of a skill is worth. Hit calls MakeDamageData anew for each target; it
 * starts from the owner's stats and the ability group, then applies Growth, the skill's own
 * damageAdd and damageMult, the costume bonus and the critical factor. For a hero, Hit then
 * multiplies by MultiplierFor, the part that depends on the target. Equipment and hero effects are
 * read when the hit lands, so repetitions of one area can differ in strength. The multiplier
 * fields must be set before the first hit, which Init does through ResetSubParams.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;

namespace Thornvale.Game.Battle.Skills;

/// <content>The skill's part of the damage formula.</content>
public abstract partial class SkillBase
{
    // Set by subclasses.
    protected internal ePoolFXType hitFxMain { get; set; }
    protected ePoolFXType hitFxSub { get; init; }
    protected eDamageTextType damageTextType { get; init; }

    /// <summary>
    /// Goes by the skill's type, whereas IsActiveSlot goes by the slot it occupies, so the two are
    /// not interchangeable.
    /// </summary>
    bool IsActiveType => parameter.SkillType is eSkillType.ACTIVE_ATTACK or eSkillType.ACTIVE_RUSH or eSkillType.ACTIVE_BACKRUSH;

    protected DamageData MakeDamageData(Vector3 hittingPoint, List<SkillAbilityData> group)
    {
        bool isHero = unit.UnitType == eUnitType.HERO;
        var hit = new DamageData(unit.StatModule, group, hittingPoint);
        // None keeps whatever effect the new DamageData already carries.
        if (hitFxMain != ePoolFXType.None) hit.hitEffectMain = hitFxMain.ToEnumString();
        if (hitFxSub != ePoolFXType.None) hit.hitEffectSub = hitFxSub.ToEnumString();

        bool isCritical = hit.isCritical || hit.isDoubleCritical;
        // A type set by the subclass wins even on a critical hit; HERO_SKILL is only the fallback
        // for a hero's non-critical active skill.
        if (damageTextType != eDamageTextType.NONE) hit.damageTextType = damageTextType;
        else if (isHero && !isCritical && IsActiveType) hit.damageTextType = eDamageTextType.HERO_SKILL;

        // The rate comes from the skill's whole volatile list, not just from the group that this
        // hit applies.
        if (IsActiveType) hit.damage *= 1 + unit.StatModule.GetSkillPowerRate(listVolatileAbility);
        if (isHero) hit.damage *= Growth();
        // damageAdd comes after Growth, so growth does not scale it, but damageMult and the later
        // factors do. With 100 damage, growth 1.5, damageAdd 20 and damageMult 2 the result is
        // (150 + 20) * 2 = 340.
        hit.damage = (hit.damage + damageAdd) * damageMult;
        if (isHero && SlotType == eSkillSlotType.ACTIVE_COSTUME) hit.damage *= CostumeBonus();
        if (isCritical) hit.damage *= criticalDamageMult;
        return hit;
    }

    double Growth()
    {
        double growth = 1;
        if (SkillData is not null) growth *= 1 + SkillData.GetEffectValueRate(eSkillLevelEffect.ATK_POWER_RATE_UP);
        if (parameter.SkillType == eSkillType.NORMAL_ATTACK) growth *= By(eHeroEffect.NORMAL_ATK_POWER_RATE_UP);
        // An active slot takes this factor and the next, so rates of 0.2 and 0.1 give 1.2 * 1.1 =
        // 1.32; a costume skill takes only the next.
        if (IsActiveSlot) growth *= By(eHeroEffect.WEAPON_SKILL_POWER_RATE_UP);
        if (IsActiveSlot || SlotType == eSkillSlotType.ACTIVE_COSTUME) growth *= By(eHeroEffect.SKILL_POWER_RATE_UP);
        growth *= GuardianBonus();
        return growth * WeaponBonus();
    }

    /// <summary>
    /// The damage text type selects the bonus, so changing a guardian skill's text type also
    /// changes its damage. Other types return 1 and skip the general guardian rate too.
    /// </summary>
    double GuardianBonus()
    {
        double element;
        switch (damageTextType)
        {
            case eDamageTextType.GUARDIAN_KIRIN_NORMAL:
                element = Rate(eHeroEffect.EQUIP_COSTUMES_LIGHTNING_KIRIN_DAMAGE) * HeroEffectSystem.costumeLighteningCount;
                break;
            case eDamageTextType.GUARDIAN_ICE_DRAGON_NORMAL:
                element = Rate(eHeroEffect.EQUIP_COSTUMES_ICE_ICE_DRAGON_DAMAGE) * HeroEffectSystem.costumeIceCount;
                break;
            case eDamageTextType.GUARDIAN_PHEONIX_NORMAL:
                element = Rate(eHeroEffect.EQUIP_COSTUMES_FIRE_PHEONIX_DAMAGE) * HeroEffectSystem.costumeFireCount;
                break;
            default:
                return 1;
        }
        // Worn and element shares are summed before they multiply: 0.3 and 0.2 give 1.5, not 1.56.
        double worn = Rate(eHeroEffect.WEAPON_LEVEL_SUM_GUARDIAN_DAMAGE_UP) * HeroEffectSystem.weaponLevelSum
            + Rate(eHeroEffect.EQUIP_PET_SKY_GUARDIAN_DAMAGE) * HeroEffectSystem.petSkyCount;
        return By(eHeroEffect.GUARDIAN_ATK_POWER_RATE_UP) * (1 + worn + element);
    }

    /// <summary>Depends on the weapon held when the hit lands, whichever skill caused it.</summary>
    static double WeaponBonus() => PDManager.Data.Weapon.CurUsed?.WeaponType switch
    {
        eWeaponType.RAPIER => By(eHeroEffect.RAPIER_POWER_RATE) * By(eHeroEffect.SHORT_COMBAT_POWER_RATE_UP),
        eWeaponType.HAMMER => By(eHeroEffect.HAMMER_POWER_RATE) * By(eHeroEffect.SHORT_COMBAT_POWER_RATE_UP),
        eWeaponType.GATLING => By(eHeroEffect.GATLING_POWER_RATE) * By(eHeroEffect.MID_COMBAT_POWER_RATE_UP),
        eWeaponType.SPEAR => By(eHeroEffect.SPEAR_POWER_RATE) * By(eHeroEffect.MID_COMBAT_POWER_RATE_UP),
        eWeaponType.CROSSBOW => By(eHeroEffect.CROSSBOW_POWER_RATE) * By(eHeroEffect.LONG_COMBAT_POWER_RATE_UP),
        eWeaponType.SHAN => By(eHeroEffect.SHAN_POWER_RATE) * By(eHeroEffect.LONG_COMBAT_POWER_RATE_UP),
        _ => 1,
    };

    static double CostumeBonus()
    {
        // Without a costume skill, or with another attribute, the element share is 0 and only the
        // snow field factor below remains. For an ice costume petSnowFieldCount enters both
        // factors.
        double element = PDManager.Data.Costume.CurUsed?.SpecCostume is { skill_id: not 0 } costume ? (eAttributeType)costume.attribute switch
        {
            eAttributeType.FIRE => Rate(eHeroEffect.EQUIP_PETS_FOREST_VOLCANO_FIRE_COSTUME_DAMAGE)
                * (HeroEffectSystem.petForestCount + HeroEffectSystem.petVolcanoCount),
            eAttributeType.ICE => Rate(eHeroEffect.EQUIP_PETS_ICE_FIELD_SKY_ICE_COSTUME_DAMAGE)
                * (HeroEffectSystem.petSnowFieldCount + HeroEffectSystem.petSkyCount),
            eAttributeType.LIGHTNING => Rate(eHeroEffect.EQUIP_PETS_OCEAN_DESERT_LIGHTNING_COSTUME_DAMAGE)
                * (HeroEffectSystem.petOceanCount + HeroEffectSystem.petDesertCount),
            _ => 0,
        } : 0;
        return (1 + element) * (1 + Rate(eHeroEffect.EQUIP_PET_ICE_FIELD_COSTUME_DAMAGE) * HeroEffectSystem.petSnowFieldCount);
    }

    double MultiplierFor(UnitBase target)
    {
        if (target.UnitType == eUnitType.ENEMY) return normalEnemyDamageMult;
        // Units that are neither normal enemies nor bosses take no target bonus.
        if (target.UnitType != eUnitType.BOSS) return 1;
        double result = bossDamageMult;
        var weapons = PDManager.Data.Weapon;
        if (weapons.CurUsed is { WeaponType: eWeaponType.CROSSBOW or eWeaponType.SHAN })
        {
            // The level is read from the third equipped entry; a shorter list or an empty entry
            // counts as level 0, which leaves the factor at 1.
            int level = weapons.ListEquippedItem is { Count: > 2 } worn ? worn[2]?.Level ?? 0 : 0;
            result *= 1 + Rate(eHeroEffect.WEAPON_LEVEL_LONG_BOSS_DAMAGE) * level;
        }
        return result * (1 + Rate(eHeroEffect.EQUIP_PET_VOLCANO_BOSS_DAMAGE) * HeroEffectSystem.petVolcanoCount);
    }

    protected static double Rate(eHeroEffect effect) => HeroEffectSystem.ValueRate(effect);

    /// <summary>A hero effect as a multiplier: 1 + its rate.</summary>
    protected static double By(eHeroEffect effect) => 1 + Rate(effect);
}
