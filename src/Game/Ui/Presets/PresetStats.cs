using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;
using static Thornvale.Game.Data.Tables.eStatLayerOrder;

namespace Thornvale.Game.Ui.Presets;

/// <summary>Computes the hero's stats for a saved preset on copies, without changing the hero.</summary>
sealed class PresetStats
{
    const string PresetSource = "PRESET", CostumeSource = "COSTUME", WeaponSource = "HERO_WEAPON", ArmorSource = "HERO_ARMOR";

    /// <summary>The ring's layer stays.</summary>
    static readonly eStatLayerOrder[] RemovedLayers =
        [EQUIPMENT_EQUIPPED, PET_EQUIPPED, COSTUME_EQUIPPED, GUARDIAN_EQUIPPED, CLOVER_BUFF, MONSTER_CARD, RELIC_EQUIPPED, NECKLACE_EQUIPPED, STAGE_VOLATILE];

    readonly HeroStatModule hero = InGameManager.Hero!.Module<HeroStatModule>()!;
    readonly StatModel model;
    readonly Dictionary<eHeroEffect, HeroEffect> effects = HeroEffectSystem.CopyStatDic(RemovedLayers);

    /// <summary>Adds all of the preset but its weapons and costumes.</summary>
    public PresetStats(DefaultPreset preset)
    {
        model = hero.CopyStatModel(RemovedLayers);
        var player = PDManager.Data;
        foreach (var armor in preset.armorPreset.DicEquippedId.Values.Select(player.Armor.GetArmorData).OfType<ItemDataArmor>())
            model.AddModifier(armor.DicStatModifier, ArmorSource);
        foreach (var bless in player.Guardian.GetGuardianData(preset.GuardianIdx)?.Blesses ?? []) Add(bless.EffectType, bless.Value, GUARDIAN_EQUIPPED);
        foreach (var pet in preset.EquippedPetIds.Select(player.Pet.GetPetData).OfType<ItemDataPet>())
            Add(pet.SpecPet.equip_effect_key, pet.GetEquipEffectValue(), PET_EQUIPPED);
        foreach (var relic in preset.EquippedRelicIds.Select(player.Relic.GetRelicData).OfType<ItemDataRelic>())
            Add(relic.SpecRelic.equip_type, relic.GetEquipValue(), RELIC_EQUIPPED);
        AddCards([.. preset.EquippedCardIds.Select(player.MonsterCard.GetPlayerMonsterCard).OfType<ItemDataMonsterCard>()]);
    }

    /// <summary>Replaces the previewed weapon and costume.</summary>
    public void Hold(ItemDataWeapon weapon, ItemDataCostume? costume)
    {
        model.RemoveAllModifiersFromSource(WeaponSource);
        foreach (var effect in effects.Values) effect.RemoveAllModifiersFromSource(CostumeSource);
        model.AddModifier(weapon.DicStatModifier, WeaponSource);
        if (costume is null) return;

        Add(costume.SpecCostumeEnchant_Level!.equip_effect_key, costume.GetEquipEffectValue(), COSTUME_EQUIPPED, CostumeSource);
        if (costume.PassiveSkill is { } passive) Add(passive.SpecSkill!.effect_key, passive.GetSkillValue(), COSTUME_EQUIPPED, CostumeSource);
    }

    public double Value(eStat type) => hero.ValueForStatView(type, model, effects);

    public double ValueRate(eStat type) => hero.ValueRateForStatView(type, model, effects);

    /// <summary>A stat as its row shows it, without its unit.</summary>
    public string Display(eStat stat) => stat switch
    {
        eStat.atk_power => Stat.GetValueForDisplay(stat, Value(stat) * (ValueRate(eStat.atk_power_rate) + 1)),
        eStat.max_hp => Stat.GetValueForDisplay(stat, Value(stat) * (ValueRate(eStat.max_hp_rate) + 1)),
        eStat.hp_regen => Stat.GetValueForDisplay(stat, Value(stat) * (ValueRate(eStat.hp_regen_rate) + 1)),
        // Rounded: the product of several rates has more digits than any column holds.
        eStat.skill_power_rate => (HeroEffectSystem.ValueRateForStatView(eHeroEffect.SKILL_POWER_RATE_UP, effects) * 100).ToString("0.##"),
        eStat.critical_rate or eStat.double_critical_rate => Stat.GetValueForDisplay(stat, ValueRate(stat) * 10000),
        _ => Stat.GetValueForDisplay(stat, (ValueRate(stat) + 1) * 10000),
    };

    void AddCards(List<ItemDataMonsterCard> cards)
    {
        foreach (var option in cards.SelectMany(static card => card.Options)) Add(option.EffectType, option.Value, MONSTER_CARD);
        foreach (var (group, count) in cards.CountBy(static card => card.SpecMonsterCard.set_group_id))
            if (SpecCall.GetMonsterCardSet(group, count) is { } set) Add(set.effect_type, set.effect_value, MONSTER_CARD);
    }

    void Add(eHeroEffect type, double value, eStatLayerOrder layer, string source = PresetSource)
    {
        if (type == eHeroEffect.NONE) return;

        var modifier = new HeroEffectModifier(value, eHeroEffectMode.FLAT, layer);
        modifier.SetSource(source);
        effects[type].AddModfier(modifier);
    }
}
