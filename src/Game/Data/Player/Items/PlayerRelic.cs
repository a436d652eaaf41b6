using Google.Protobuf.Collections;
using Newtonsoft.Json;
using Thornvale.Game.Systems.HeroEffects;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The relics. The hero wears one of each group.</summary>
public sealed partial class PlayerRelic : EntryCollection<ItemDataRelic>, IPlayerDataBase
{
    [JsonIgnore] public Callbacks OnChangeEquipped { get; } = new();

    [JsonIgnore] public IEnumerable<ItemDataRelic> EnumEquippedRelic => DicItems.Values.Where(static relic => Worn.Contains(relic.Id));

    /// <summary>Groups count from 1.</summary>
    internal static int GroupCount => SpecCall.GetRelicAll().Select(static relic => relic.group_id).DefaultIfEmpty().Max();

    private protected override RepeatedField<ItemDataRelic> Entries => Items;
    private protected override bool IsSorted => false;
    private protected override IEnumerable<int> KnownIds => SpecCall.GetRelicAll().Select(static relic => relic.id);

    static RepeatedField<int> Worn => PDManager.Data.DungeonPreset.CurDefaultPreset.EquippedRelicIds;

    public void CheckData()
    {
        InitInventory();
        EquippedIds.Fill(GroupCount);
        for (int i = 0; i < EquippedIds.Count; i++)
            if (Find(EquippedIds[i]) is null) EquippedIds[i] = 0;
    }

    public ItemDataRelic? GetRelicData(int id) => Find(id);

    public bool IsEquipped(int itemId) => Worn.Contains(itemId);

    public ItemDataRelic? GetEquipped(int groupId) => groupId <= Worn.Count ? Find(Worn[groupId - 1]) : null;

    public void EquipRelic(int groupId, int itemId)
    {
        PDManager.Data.DungeonPreset.UpdateCurDefaultPreset(ePresetCategory.RELIC, itemId, groupId - 1);
        SetPresetChanged();
    }

    public void UnEquipRelic(int groupId) => EquipRelic(groupId, 0);

    /// <summary>Call after any change of the equipped items.</summary>
    public void SetPresetChanged()
    {
        OnChangeEquipped.Raise();
        HeroEffectSystem.UpdateEquippedRelic();
    }

    /// <summary>Sets the level for free and unlocks the relic. Returns false for an unknown id.</summary>
    public bool SetLevelForce(int itemId, long level)
    {
        Find(itemId)?.SetLevelForce(level, true);
        return Find(itemId) is not null;
    }

    /// <summary>Removes levels. Returns false and changes nothing if the relic has too few.</summary>
    public bool RemoveItem(int itemId, long amount)
    {
        if (Find(itemId) is not { } relic || relic.Level < amount) return false;
        relic.Level -= (int)amount;
        relic.Announce();
        return true;
    }

    private protected override ItemDataRelic NewEntry(int id) => new(id);
}
