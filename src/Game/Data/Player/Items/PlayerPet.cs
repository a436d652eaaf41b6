/*
 * Resolves the pet ids of the current default preset into pet records and handles putting pets on
 * and taking them off. Changes go through the inherited wear methods. Reads use either the
 * preset's ids directly or a cached list of resolved pets. That cache is filled on first read,
 * emptied by InitData and refilled by UpdateEquippedData, so it must be refilled after the ids
 * change or readers keep seeing the old pets.
 */
using Google.Protobuf.Collections;
using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Systems.HeroEffects;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The pets. Up to three follow the hero.</summary>
public sealed partial class PlayerPet : Inventory<ItemDataPet>, IPlayerDataBase
{
    public const int Slots = 3;

    readonly List<ItemDataPet?> listEquippedItem = [];

    /// <summary>An empty slot is null.</summary>
    [JsonIgnore]
    public IReadOnlyList<ItemDataPet?> ListEquippedItem
    {
        get
        {
            if (listEquippedItem.Count == 0) UpdateEquippedData();
            return listEquippedItem;
        }
    }

    /// <summary>
    /// A copy, so changing the returned list leaves the preset as it was.
    /// </summary>
    [JsonIgnore] public List<int> ListEquippedId => [.. Worn];

    private protected override RepeatedField<ItemDataPet> Entries => Items;
    private protected override eItemMainType Kind => eItemMainType.PET;

    static RepeatedField<int> Worn => PDManager.Data.DungeonPreset.CurDefaultPreset.petPreset.EquippedIds;

    public void CheckData()
    {
        Presets.CheckPresets();
        InitInventory();
    }

    public void InitData()
    {
        listEquippedItem.Clear();
        foreach (var pet in DicItems.Values) pet.InitSkillData();
    }

    public ItemDataPet? GetPetData(int id) => Find(id);

    /// <summary>
    /// One empty slot is enough for false. The check stops at the first null, so slot 0 is known to
    /// hold a pet before its region type is read.
    /// </summary>
    [PublicAPI]
    public bool IsEquippedSameTypeThreePet() => ListEquippedItem.All(pet => pet is not null && pet.RegionType == ListEquippedItem[0]!.RegionType);

    public bool EquipItem(int id, int idx)
    {
        if (GetPetData(id) is not { Unlocked: true }) return false;
        WearWithRemark(ePresetCategory.PET, id, idx);
        return true;
    }

    public bool UnEquipItem(int idx)
    {
        Wear(ePresetCategory.PET, 0, idx);
        PDManager.RequestSave(eUserData.Pet);
        return true;
    }

    public override void UpdateEquippedData()
    {
        listEquippedItem.Clear();
        // Keeps slot positions: ids 12, 0, 15 give a pet, null and a pet.
        foreach (int id in Worn) listEquippedItem.Add(Find(id));
    }

    private protected override void UpdateEquippedEffects()
    {
        HeroEffectSystem.UpdatePetStateData(0);
        HeroEffectSystem.UpdateEquippedPet();
    }

    private protected override ItemDataPet NewEntry(int id) => new(id, 0);

    public static partial class Types
    {
        /// <summary>The pet id of each slot; 0 if empty.</summary>
        public sealed partial class Preset : IPlayerDataBase
        {
            public void InitData() => CheckData();

            /// <summary>
            /// Pads with zeros up to three slots: a lone 12 becomes 12, 0, 0.
            /// </summary>
            public void CheckData() => EquippedIds.Fill(Slots);
        }
    }
}
