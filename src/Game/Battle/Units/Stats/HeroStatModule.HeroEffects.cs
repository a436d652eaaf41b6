/*
 * Raises the hero's stats by multiplying each value with factors from his hero effects. Raised
 * picks the effects by stat and passes attack power on to RaisedAttack; both build their factors
 * through Factor. A null view reads the live effects. With a view the rates come from it, and the
 * bonuses tied to the weapon in use or to running cool-downs are left out.
 */
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <content>Applies the hero effects to his stats.</content>
public sealed partial class HeroStatModule
{
    /// <summary>He strikes harder while all his skills cool down.</summary>
    bool HasCoolDownBuff => HeroEffectSystem.ValueRate(eHeroEffect.WHEN_ALL_COOLTIME_ATK_POWER_RATE_UP) > 0
        && InGameManager.Hero is { } hero && hero != null && hero.IsAllWeaponAndCostumeSkillInCoolTime();

    private protected override double Raised(double value, eStat type, IReadOnlyDictionary<eHeroEffect, HeroEffect>? view)
    {
        switch (type)
        {
            case eStat.critical_rate:
                return value * By(eHeroEffect.CRITICAL_RATE_UP);
            case eStat.atk_speed:
                return value * By(eHeroEffect.ATK_SPEED_RATE_UP);
            case eStat.atk_power_rate:
                return RaisedAttack(value, view);
            case eStat.max_hp_rate:
                value *= By(eHeroEffect.MAX_HP_RATE_UP);
                // The flag and the pet counts come from HeroEffectSystem even with a view; only
                // the rate comes from the view.
                if (HeroEffectSystem.isEquippedSameTypeThreePet) value *= By(eHeroEffect.PET_EQUIP_SAME_THREE_TYPE_HP_RATE_UP);
                return value;
            case eStat.critical_damage_rate:
                value *= By(eHeroEffect.CRITICAL_DAMAGE_RATE_UP);
                // The weapon in use decides whether the bonus applies, but its size follows the
                // level of the weapon in slot 1, which may be another one.
                if (view is null && PDManager.Data.Weapon.CurUsed is { WeaponType: eWeaponType.GATLING or eWeaponType.SPEAR })
                    value *= By(eHeroEffect.WEAPON_LEVEL_MIDDLE_CRITICAL_DAMAGE, LevelInSlot(1));
                return value * By(eHeroEffect.EQUIP_PET_OCEAN_CRITICAL_DAMAGE, HeroEffectSystem.petOceanCount);
            case eStat.hp_regen_rate:
                return value * By(eHeroEffect.HP_REGEN_RATE_UP) * By(eHeroEffect.EQUIP_PET_DESERT_HP_REGEN, HeroEffectSystem.petDesertCount);
            default:
                return value;
        }

        double By(eHeroEffect effect, int times = 1) => Factor(effect, times, view);
    }

    /// <summary>
    /// Factors multiply one after the other: rates of 0.1 and 0.2 give 1.1 * 1.2 = 1.32, not 1.3.
    /// </summary>
    double RaisedAttack(double value, IReadOnlyDictionary<eHeroEffect, HeroEffect>? view)
    {
        value *= By(eHeroEffect.ATK_POWER_RATE_UP);
        if (HeroEffectSystem.isEquippedSameTypeThreePet) value *= By(eHeroEffect.PET_EQUIP_SAME_THREE_TYPE_ATK_RATE_UP);
        if (view is null && HasCoolDownBuff) value *= By(eHeroEffect.WHEN_ALL_COOLTIME_ATK_POWER_RATE_UP);
        value *= By(eHeroEffect.PLAYER_LEVEL_ATK_RATE_UP, PDManager.Data.Level.Level);
        if (view is null && PDManager.Data.Weapon.CurUsed is { WeaponType: eWeaponType.RAPIER or eWeaponType.HAMMER })
            value *= By(eHeroEffect.WEAPON_LEVEL_SHORT_ATK, LevelInSlot(0));
        // The two counts are added before the rate applies: 2 weapons and 3 pieces of armour at a
        // rate of 0.02 give 1 + 0.02 * 5 = 1.1.
        value *= By(eHeroEffect.EQUIP_SS_EQUIPMENT_ATK, HeroEffectSystem.weaponRarityOverSSCount + HeroEffectSystem.armorRarityOverSSCount);
        value *= By(eHeroEffect.EQUIP_PET_FOREST_ATK, HeroEffectSystem.petForestCount);
        // A rate of 0 gives exactly 1, so the comparison with 1 below is reliable despite the
        // floating point.
        double fire = By(eHeroEffect.EQUIP_COSTUMES_FIRE_ATK_POWER_RATE_UP), ice = By(eHeroEffect.EQUIP_COSTUMES_ICE_ATK_POWER_RATE_UP),
            lightning = By(eHeroEffect.EQUIP_COSTUMES_LIGHTENING_ATK_POWER_RATE_UP);
        // PERF: looking up the costume takes longer than all of this.
        if (fire == 1 && ice == 1 && lightning == 1) return value;
        // At most one of the three factors applies. Without a costume the attribute is null and
        // the value passes unchanged.
        return (eAttributeType?)PDManager.Data.Costume.CurUsed?.SpecCostume.attribute switch
        {
            eAttributeType.FIRE => value * fire,
            eAttributeType.ICE => value * ice,
            eAttributeType.LIGHTNING => value * lightning,
            _ => value,
        };

        double By(eHeroEffect effect, int times = 1) => Factor(effect, times, view);
    }

    /// <summary>
    /// The rate is scaled by times before 1 is added, so a count or level of 0 gives the neutral
    /// factor 1.
    /// </summary>
    static double Factor(eHeroEffect effect, int times, IReadOnlyDictionary<eHeroEffect, HeroEffect>? view) =>
        1 + (view is null ? HeroEffectSystem.ValueRate(effect) : HeroEffectSystem.ValueRateForStatView(effect, view)) * times;

    /// <summary>
    /// A slot beyond the list or an empty one counts as level 0, which cancels the bonus.
    /// </summary>
    static int LevelInSlot(int slot) => PDManager.Data.Weapon.ListEquippedItem is var worn && slot < worn.Count ? worn[slot]?.Level ?? 0 : 0;
}
