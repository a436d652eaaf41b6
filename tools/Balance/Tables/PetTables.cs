namespace Thornvale.Balance.Tables;

/// <summary>
/// Pets: one of each biome in every rarity. Two rarities share a skill. Each biome raises another effect while it is worn. Equal effects
/// add up and different ones multiply, so the best three depend on the fight.
/// </summary>
public static class PetTables
{
    public const int MaxLevel = 20;

    /// <summary>By biome. An effect that helps only some of the damage, or none, is higher than attack by this factor.</summary>
    static readonly (eHeroEffect Effect, double Factor)[] worn =
    [
        default, (eHeroEffect.ATK_POWER_RATE_UP, 1), (eHeroEffect.MAX_HP_RATE_UP, 2), (eHeroEffect.CRITICAL_DAMAGE_RATE_UP, 1.2),
        (eHeroEffect.SKILL_POWER_RATE_UP, 1.25), (eHeroEffect.BOSS_DAMAGE_UP, 1.3), (eHeroEffect.GOLD_GAIN_RATE_UP, 1.5),
    ];

    public static IEnumerable<SpecPet> Pets() =>
        from item in ItemTables.Pets
        let owned = Pet(item.rarity) / 10
        let effect = worn[item.sub_type]
        let value = (int)(Pet(item.rarity) * effect.Factor)
        select new SpecPet
        {
            id = item.id, prefab_id = item.name, item_id = item.id, skill_id = 8000 + 10 * item.sub_type + (item.rarity + 1) / 2,
            basic_effect_key = eHeroEffect.ATK_POWER_RATE_UP, basic_effect_base_value = owned, basic_effect_up_value = Math.Max(1, owned / 20),
            equip_effect_key = effect.Effect, equip_effect_base_value = value, equip_effect_up_value = value / 20,
        };

    /// <summary>What a worn pet adds to the damage to a boss, as if it raised the attack.</summary>
    public static double WornAttack(SpecPet pet, int level)
    {
        if (!pet.equip_effect_key.RaisesDamage()) return 0;

        double factor = worn.First(one => one.Effect == pet.equip_effect_key && one.Factor > 0).Factor;
        return (pet.equip_effect_base_value + pet.equip_effect_up_value * (level - 1)) / factor;
    }

    public static IEnumerable<SpecPetUpgrade> Upgrades() =>
        from level in Enumerable.Range(2, MaxLevel - 1)
        select new SpecPetUpgrade { id = level, rarities = [1, 2, 3, 4, 5, 6], level = level, material_count = PetCopies(level) };
}
