namespace Thornvale.Balance.Tables;

/// <summary>Pets: one of each biome in every rarity. Two rarities share a skill.</summary>
public static class PetTables
{
    public const int MaxLevel = 20;

    public static IEnumerable<SpecPet> Pets() =>
        from item in ItemTables.Pets
        let worn = Pet(item.rarity)
        select new SpecPet
        {
            id = item.id, prefab_id = item.name, item_id = item.id, skill_id = 8000 + 10 * item.sub_type + (item.rarity + 1) / 2,
            basic_effect_key = eHeroEffect.ATK_POWER_RATE_UP, basic_effect_base_value = worn / 10,
            basic_effect_up_value = Math.Max(1, worn / 200),
            equip_effect_key = eHeroEffect.ATK_POWER_RATE_UP, equip_effect_base_value = worn, equip_effect_up_value = worn / 20,
        };

    public static IEnumerable<SpecPetUpgrade> Upgrades() =>
        from level in Enumerable.Range(2, MaxLevel - 1)
        select new SpecPetUpgrade { id = level, rarities = [1, 2, 3, 4, 5, 6], level = level, material_count = PetCopies(level) };
}
