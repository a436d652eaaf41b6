/*
 * Manages the armour entries and resolves which ones are worn. The worn ids live in the current
 * default dungeon preset, not here; dicEquippedItem is a cache that turns them into entries.
 * EquipItem and UnEquipItem validate and pass the change to Wear, and UpdateEquippedData rebuilds
 * the cache from the preset. On loading, CheckData completes the presets and the inventory, and
 * InitData prepares each entry's stats.
 */
using Google.Protobuf.Collections;
using Newtonsoft.Json;
using Thornvale.Game.Systems.HeroEffects;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>Helmets, shirts, necklaces and rings. The hero wears one of each.</summary>
public sealed partial class PlayerArmor : Inventory<ItemDataArmor>, IPlayerDataBase
{
    readonly Dictionary<eArmorType, ItemDataArmor?> dicEquippedItem = [];

    /// <summary>An empty slot is null.</summary>
    [JsonIgnore]
    public IReadOnlyDictionary<eArmorType, ItemDataArmor?> DicEquippedItem
    {
        get
        {
            // An empty cache means it was not built yet: checked presets have a key for each
            // armour type, even when nothing is worn.
            if (dicEquippedItem.Count == 0) UpdateEquippedData();
            return dicEquippedItem;
        }
    }

    /// <summary>
    /// A copy, so changing it does not change what is worn.
    /// </summary>
    [JsonIgnore] public Dictionary<eArmorType, int> DicEquippedId => Worn.ToDictionary(static worn => (eArmorType)worn.Key, static worn => worn.Value);

    private protected override RepeatedField<ItemDataArmor> Entries => Items;
    private protected override eItemMainType Kind => eItemMainType.ARMOR;

    static MapField<int, int> Worn => PDManager.Data.DungeonPreset.CurDefaultPreset.armorPreset.DicEquippedId;

    public void CheckData()
    {
        Presets.CheckPresets();
        InitInventory();
    }

    public void InitData()
    {
        // Clearing makes the next read of DicEquippedItem rebuild it from the current entries.
        dicEquippedItem.Clear();
        foreach (var armor in DicItems.Values)
        {
            armor.Init();
            armor.SetStatValue();
            armor.SetBasicStatValue();
        }
    }

    public ItemDataArmor? GetArmorData(int id) => Find(id);

    public bool EquipItem(int id)
    {
        // Fails for an unknown or locked id. The slot comes from the armour's own type, so a ring
        // cannot land in the helmet slot.
        if (GetArmorData(id) is not { Unlocked: true } armor) return false;
        Wear(ePresetCategory.ARMOR, id, (int)armor.ArmorType);
        return true;
    }

    public bool UnEquipItem(eArmorType type)
    {
        // Id 0 marks the slot as empty. The result is true even if it was empty before.
        Wear(ePresetCategory.ARMOR, 0, (int)type);
        return true;
    }

    public override void UpdateEquippedData()
    {
        dicEquippedItem.Clear();
        foreach (var (type, id) in Worn) dicEquippedItem[(eArmorType)type] = Find(id);
    }

    private protected override void UpdateEquippedEffects() => HeroEffectSystem.UpdateArmorStateData(0);

    private protected override ItemDataArmor NewEntry(int id) => new(id, 0);

    public static partial class Types
    {
        /// <summary>The armour id for each armour type; 0 if empty.</summary>
        public sealed partial class Preset : IPlayerDataBase
        {
            public void InitData() => CheckData();

            public void CheckData()
            {
                // TryAdd fills only missing slots and keeps worn ids. The loop relies on the
                // armour types being consecutive from HELMET to RING.
                for (var type = eArmorType.HELMET; type <= eArmorType.RING; type++) DicEquippedId.TryAdd((int)type, 0);
            }
        }
    }
}
