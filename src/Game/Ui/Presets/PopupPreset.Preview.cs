/*
 * Draws the preset in curPreset, which UpdatePreset sets before it calls DisplayPreset. A number
 * without a saved preset gets only a title and the disabled view. For a saved one the items are
 * drawn first, and then the weapon slots one by one: each weapon is held in the shared
 * PresetStats, and the resulting values fill that slot's column in the stat rows. HeroEffectSystem
 * works with the preset's data during the weapon pass and is set back to 0 after it.
 */
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Presets;

/// <content>Draws one preset: its items, and the hero's stats for each of its weapons.</content>
public sealed partial class PopupPreset
{
    /// <summary>
    /// Paired by position with cellArmors, so the order here must be that of the cells.
    /// </summary>
    static readonly eArmorType[] ShownArmors = [eArmorType.HELMET, eArmorType.NECKLACE, eArmorType.SHIRTS];

    /// <summary>
    /// Paired by position with cellStatView, once for the titles and once for each weapon's values.
    /// The unit is put after the value.
    /// </summary>
    static readonly (eStat Stat, string Unit)[] StatRows =
    [
        (eStat.atk_power, ""), (eStat.skill_power_rate, "%"), (eStat.max_hp, ""), (eStat.hp_regen, ""), (eStat.critical_rate, "%"),
        (eStat.critical_damage_rate, "%"), (eStat.double_critical_rate, "%"), (eStat.double_critical_damage_rate, "%"),
    ];

    Label txtPresetIdx = null!, txtPresetName = null!;
    SceneObject goEdit = null!, goPresetView = null!, goDisableView = null!;
    List<CellItemView> cellWeapons = null!, cellCostume = null!, cellArmors = null!;
    List<Image> imgWeaponIcon = null!;
    CellPresetGuardian cellGuardian = null!;
    List<CellPresetPet> cellPets = null!;
    List<CellPresetRelic> cellRelics = null!;
    List<CellPresetMonsterCard> cellMonsterCards = null!;
    List<CellPresetStatView> cellStatView = null!;

    DefaultPreset? curPreset;
    /// <summary>
    /// Null until a saved preset has been displayed, so Value and ValueRate must not be called
    /// before that. It keeps the last preset's stats when an empty number is selected.
    /// </summary>
    PresetStats? stats;

    public void DisplayPreset()
    {
        txtPresetIdx.Write(selectedPresetIdx);
        goEdit.SetActive(curPreset is not null);
        goPresetView.SetActive(curPreset is not null);
        goDisableView.SetActive(curPreset is null);
        // A number without a saved preset is named by the localized title followed by the number
        // itself, such as 3.
        txtPresetName.Text = curPreset?.PresetName ?? $"{"PopupPreset_Title".Localize()}{selectedPresetIdx}";
        if (curPreset is not { } preset) return;

        stats = new PresetStats(preset);
        DisplayItems(preset);
        try
        {
            // Must come before the weapons are drawn, so that their stats are worked out with the
            // effects of this preset.
            HeroEffectSystem.UpdateAllStateData(selectedPresetIdx);
            for (int slot = 0; slot < PlayerWeapon.Slots; slot++) DisplayWeapon(preset, slot, stats);
        }
        finally
        {
            // Runs even if drawing a weapon throws; otherwise HeroEffectSystem would be left with
            // the data of a preset that is only being looked at.
            HeroEffectSystem.UpdateAllStateData(0);
        }
    }

    /// <summary>With the last weapon that was previewed.</summary>
    public double Value(eStat type) => stats!.Value(type);

    /// <inheritdoc cref="Value"/>
    public double ValueRate(eStat type) => stats!.ValueRate(type);

    void DisplayItems(DefaultPreset preset)
    {
        var player = PDManager.Data;
        // An armor type that the preset has no entry for is looked up with the default id.
        foreach (var (cell, type) in cellArmors.Zip(ShownArmors))
            cell.InitCell(eItemCellViewType.HERO_INFO, player.Armor.GetArmorData(preset.armorPreset.DicEquippedId.GetValueOrDefault((int)type)));
        cellGuardian.InitCell(preset);
        foreach (var (cell, id) in cellPets.Zip(preset.EquippedPetIds)) cell.InitCell(player.Pet.GetPetData(id));
        foreach (var (cell, id) in cellRelics.Zip(preset.EquippedRelicIds)) cell.InitCell(player.Relic.GetRelicData(id));
        foreach (var (cell, id) in cellMonsterCards.Zip(preset.EquippedCardIds)) cell.InitCell(player.MonsterCard.GetPlayerMonsterCard(id));
        foreach (var (row, (stat, _)) in cellStatView.Zip(StatRows)) row.SetTitle(stat.NameKey().Localize());
    }

    /// <summary>
    /// Fills one column of the view. Since all slots share the same preview object, a slot must be
    /// finished before the next weapon is held.
    /// </summary>
    void DisplayWeapon(DefaultPreset preset, int slot, PresetStats preview)
    {
        var weapon = PDManager.Data.Weapon.GetWeaponData(preset.weaponPreset.EquippedIds[slot]);
        // Costumes are stored by weapon type, so a slot without a weapon has no costume to look
        // up.
        var costume = weapon is null ? null : PDManager.Data.Costume.GetCostumeData(preset.costumePreset.DicEquippedId.GetValueOrDefault((int)weapon.WeaponType));
        cellWeapons[slot].InitCell(eItemCellViewType.EQ_DUNGEON_PRESET_CHANGE, weapon);
        cellCostume[slot].InitCell(eItemCellViewType.COS_DUNGEON_PRESET_CHANGE, costume);
        imgWeaponIcon[slot].Object.SetActive(weapon is not null);
        if (weapon is not null)
        {
            imgWeaponIcon[slot].Picture = ResourceManager.GetBundle(eSpriteBundle.WEAPON_SWITCH_ICON).GetSprite((int)weapon.WeaponType);
            // Has to come before the rows are filled, because Display answers for the weapon held
            // last.
            preview.Hold(weapon, costume);
        }
        // An empty slot writes blank values and units, which removes what a previously shown
        // preset left in this column.
        foreach (var (row, (stat, unit)) in cellStatView.Zip(StatRows))
            row.SetValue(slot, weapon is null ? "" : unit, weapon is null ? "" : preview.Display(stat));
    }
}
