/*
 * Tracks which weapon sits in each slot, which slot is in use, and what follows when either
 * changes. Slot contents are read from the applied preset, so a battle that overrides the preset
 * also changes what EquippedItem and CurUsed return. ListEquippedItem instead caches the resolved
 * weapons until UpdateEquippedData or InitData runs. InitData prepares each weapon's stats before
 * it may grant and equip the starting weapon. Switching slots raises the equipment events, charges
 * the guardian gauge and refreshes the hero's effects.
 */
using Google.Protobuf.Collections;
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.World;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The weapons. Each of the three slots accepts two weapon types, and one slot is in use at a time.</summary>
public sealed partial class PlayerWeapon : Inventory<ItemDataWeapon>, IPlayerDataBase
{
    public const int Slots = 3;

    const int StartingWeapon = 10101;

    readonly List<ItemDataWeapon?> listEquippedItem = [];

    /// <summary>An empty slot is null.</summary>
    [JsonIgnore]
    public IReadOnlyList<ItemDataWeapon?> ListEquippedItem
    {
        get
        {
            if (listEquippedItem.Count == 0) UpdateEquippedData();
            return listEquippedItem;
        }
    }

    /// <summary>The preset in force. The prologue and preset battles override the player's own.</summary>
    [JsonIgnore]
    public Types.Preset CurAppliedPreset => PDManager.Data.DungeonPreset.Applied(
        static own => own.weaponPreset, static battle => battle.weaponPreset, static () => new Types.Preset { EquippedIds = { StartingWeapon, 11601, 12101 } });

    /// <summary>
    /// A copy of the applied preset's ids, so edits to it do not reach the preset.
    /// </summary>
    [JsonIgnore] public List<int> ListEquippedId => [.. CurAppliedPreset.EquippedIds];

    /// <summary>The weapon in the selected slot.</summary>
    [JsonIgnore] public ItemDataWeapon? CurUsed => EquippedItem(SelectedIdx);

    /// <summary>The first slot that holds a weapon; the last one if none does.</summary>
    [JsonIgnore] public int FirstSlot => EquippedItem(0) is not null ? 0 : EquippedItem(1) is not null ? 1 : 2;

    private protected override RepeatedField<ItemDataWeapon> Entries => Items;
    private protected override eItemMainType Kind => eItemMainType.WEAPON;

    /// <summary>
    /// A slot outside 0 to 2 accepts no type, which makes EquipItem refuse it.
    /// </summary>
    public static IReadOnlyList<eWeaponType> GetEquippableTypeBySlot(int slotIdx) => slotIdx switch
    {
        0 => [eWeaponType.RAPIER, eWeaponType.HAMMER],
        1 => [eWeaponType.GATLING, eWeaponType.SPEAR],
        2 => [eWeaponType.CROSSBOW, eWeaponType.SHAN],
        _ => [],
    };

    public void CheckData()
    {
        Presets.CheckPresets();
        InitInventory();
    }

    public void InitData()
    {
        SelectedIdx = 0;
        listEquippedItem.Clear();
        foreach (var weapon in DicItems.Values)
        {
            weapon.Init();
            weapon.SetStatValue();
            weapon.SetBasicStatValue();
        }
        // Returns when the weapon is already unlocked and also when it has no record, so the grant
        // below runs only for a record that is still locked.
        if (GetWeaponData(StartingWeapon) is not { Unlocked: false }) return;
        ItemSystem.AddItem(StartingWeapon, 1, LogManager.Nowhere, LogManager.Nowhere);
        // Has to follow the grant, because EquipItem refuses a locked weapon.
        EquipItem(StartingWeapon, 0);
    }

    public ItemDataWeapon? GetWeaponData(int id) => Find(id);

    /// <summary>
    /// Reads the preset on each call rather than the cached list. A slot beyond the stored ids
    /// gives null, but a negative index is not caught.
    /// </summary>
    public ItemDataWeapon? EquippedItem(int idx) => CurAppliedPreset.EquippedIds is var ids && idx < ids.Count ? Find(ids[idx]) : null;

    /// <summary>The rarest unlocked weapon of a type, or null.</summary>
    public IItemData? GetHighestRarityWeapon(eWeaponType weaponType) =>
        DicItems.Values.Where(weapon => weapon.Unlocked && weapon.WeaponType == weaponType).MaxBy(static weapon => weapon.SpecItem.TotalRarity);

    public bool EquipItem(int id, int idx)
    {
        if (GetWeaponData(id) is not { Unlocked: true } weapon || !GetEquippableTypeBySlot(idx).Contains(weapon.WeaponType)) return false;
        Wear(ePresetCategory.WEAPON, id, idx);
        return true;
    }

    public bool UnEquipItem(int idx)
    {
        Wear(ePresetCategory.WEAPON, 0, idx);
        PDManager.RequestSave(eUserData.Weapon);
        return true;
    }

    /// <summary>Selects a slot, skipping empty ones.</summary>
    public void SetSelectedIdx(int idx)
    {
        HeroStatModule.SkipShowingTotalPowerInThisFrame();
        // Steps forward and wraps round: with a weapon only in slot 0, asking for 1 tries 1, then
        // 2, and ends at 0. If all are empty, three steps lead back to the requested slot.
        for (int tries = 0; tries < Slots && EquippedItem(idx) is null; tries++) idx = (idx + 1) % Slots;

        // Compares the slot after skipping, so asking for an empty slot that leads back to the
        // current one raises no event and charges nothing. The effects below are refreshed either
        // way.
        if (SelectedIdx != idx)
        {
            SelectedIdx = idx;
            OnEquippedItemUpdated.Raise();
            PDManager.Data.Costume.OnEquippedItemUpdated.Raise();
            ChargeGuardian();
        }
        HeroEffectSystem.UpdateWeaponStateData(0);
        HeroEffectSystem.UpdateEquippedCostume();
    }

    public override void UpdateEquippedData()
    {
        listEquippedItem.Clear();
        foreach (int id in CurAppliedPreset.EquippedIds) listEquippedItem.Add(Find(id));
    }

    private protected override void UpdateEquippedEffects() => HeroEffectSystem.UpdateWeaponStateData(0);

    private protected override ItemDataWeapon NewEntry(int id) => new(id, 0);

    static void ChargeGuardian()
    {
        if (!InGameManager.IsInitialized) return;
        double bonus = HeroEffectSystem.ValueRate(eHeroEffect.WEAPON_SWITCH_GUARDIAN_CHARGE_RATE_UP) * SpecCall.Option(eOption.MAX_GUARDIAN_GUAGE_POINT);
        // The cast drops the fraction of the bonus: 2.9 adds 2 points to the fixed amount for a
        // switch.
        InGameManager.AddGuardianGauge(SpecCall.Option(eOption.SWITCH_AP_ADD) + (int)bonus);
    }

    public static partial class Types
    {
        /// <summary>The weapon id of each slot; 0 if empty.</summary>
        public sealed partial class Preset : IPlayerDataBase
        {
            public void InitData() => CheckData();

            public void CheckData()
            {
                EquippedIds.Fill(Slots);
                // Refills an empty first slot at each check: 0, 11601, 0 becomes 10101, 11601, 0.
                // The padding above must run first, since a new preset has no element 0 to read.
                if (EquippedIds[0] == 0) EquippedIds[0] = StartingWeapon;
            }
        }
    }
}
