/*
 * Works out the stats a saved preset would give, using copies of the hero's stat model and effect
 * table. Construction takes both copies with RemovedLayers as the argument, then adds the preset's
 * armor, guardian, pets, relics and cards. Hold puts a weapon and costume on top and may be called
 * again for another pair. Value, ValueRate and Display read the result through the hero's own view
 * formulas, so call Hold first if the weapon and costume should count.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;
using static Thornvale.Game.Data.Tables.eStatLayerOrder;

namespace Thornvale.Game.Ui.Presets;

/// <summary>Computes the hero's stats for a saved preset on copies, without changing the hero.</summary>
sealed class PresetStats
{
    /// <summary>
    /// Each source tag marks modifiers that can be removed as a group. Costume effects have their
    /// own, so Hold can drop them and leave the preset's other effects in place.
    /// </summary>
    const string PresetSource = "PRESET", CostumeSource = "COSTUME", ArmorSource = "HERO_ARMOR";

    /// <summary>The ring's layer stays.</summary>
    static readonly eStatLayerOrder[] RemovedLayers =
        [EQUIPMENT_EQUIPPED, PET_EQUIPPED, COSTUME_EQUIPPED, GUARDIAN_EQUIPPED, CLOVER_BUFF, MONSTER_CARD, RELIC_EQUIPPED, NECKLACE_EQUIPPED, STAGE_VOLATILE];

    readonly HeroStatModule hero = InGameManager.Hero!.Module<HeroStatModule>()!;
    readonly StatModel model;
    /// <summary>
    /// Filled before the constructor body runs, so the body can already add effects to it.
    /// </summary>
    readonly Dictionary<eHeroEffect, HeroEffect> effects = HeroEffectSystem.CopyStatDic(RemovedLayers);

    /// <summary>Adds all of the preset but its weapons and costumes.</summary>
    public PresetStats(DefaultPreset preset)
    {
        model = hero.CopyStatModel(RemovedLayers);
        var player = PDManager.Data;
        // OfType drops nulls, so an equipped id without armor data is skipped.
        foreach (var armor in preset.armorPreset.DicEquippedId.Values.Select(player.Armor.GetArmorData).OfType<ItemDataArmor>())
            model.AddModifier(armor.DicStatModifier, ArmorSource);
        player.Guardian.GetGuardianData(preset.GuardianIdx)?.GiveTo(On(GUARDIAN_EQUIPPED));
        foreach (int pet in preset.EquippedPetIds) player.Pet.GetPetData(pet)?.GiveTo(On(PET_EQUIPPED));
        foreach (int relic in preset.EquippedRelicIds) player.Relic.GetRelicData(relic)?.GiveTo(On(RELIC_EQUIPPED));
        // Cards are handed over as one list, unlike pets and relics, which give their effects one
        // by one.
        preset.EquippedCardIds.Select(player.MonsterCard.GetPlayerMonsterCard).OfType<ItemDataMonsterCard>().ToList().GiveTo(On(MONSTER_CARD));
    }

    /// <summary>Replaces the previewed weapon and costume.</summary>
    public void Hold(ItemDataWeapon weapon, ItemDataCostume? costume)
    {
        // The old weapon and costume go first; without this a second call would stack on the
        // first. A null costume then adds nothing.
        model.RemoveAllModifiersFromSource(HeroWeaponStatModel.WornKey);
        foreach (var effect in effects.Values) effect.RemoveAllModifiersFromSource(CostumeSource);
        model.AddModifier(weapon.DicStatModifier, HeroWeaponStatModel.WornKey);
        costume?.GiveTo(On(COSTUME_EQUIPPED, CostumeSource));
    }

    public double Value(eStat type) => hero.ValueForStatView(type, model, effects);

    /// <summary>
    /// The rate is a fraction. For an attack power of 1000 and a rate of 0.25, Display formats 1000
    /// * 1.25 = 1250; a critical rate of 0.25 is passed on as 2500.
    /// </summary>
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

    Layer On(eStatLayerOrder order, string source = PresetSource) => new(effects, order, source);

    readonly record struct Layer(Dictionary<eHeroEffect, HeroEffect> Effects, eStatLayerOrder Order, string Source) : IEffectSink
    {
        /// <summary>
        /// Writes into the dictionary shared with PresetStats. NONE is ignored; another type must
        /// already have an entry, because the indexer throws on a missing key.
        /// </summary>
        public void Add(eHeroEffect type, double value)
        {
            if (type == eHeroEffect.NONE) return;

            var modifier = new HeroEffectModifier(value, eHeroEffectMode.FLAT, Order);
            modifier.SetSource(Source);
            Effects[type].AddModfier(modifier);
        }
    }
}
