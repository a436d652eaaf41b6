using Newtonsoft.Json;
using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>All items of one equippable kind. What is equipped is stored in <see cref="PlayerDungeonPreset"/> and only looked up here.</summary>
public abstract class Inventory<T> : EntryCollection<T>, IInventory where T : OwnedItem, IItemData
{
    /// <summary>Raised when the equipped items may have changed.</summary>
    [JsonIgnore] public Callbacks OnEquippedItemUpdated { get; } = new();

    private protected abstract eItemMainType Kind { get; }

    private protected override IEnumerable<int> KnownIds => SpecCall.GetAllItemByType(Kind).Select(static row => row.id);

    public bool AddItem(int id, long amount)
    {
        if (Find(id) is not { } item) return false;
        item.Increase(amount);
        return true;
    }

    public bool RemoveItem(int id, long amount) => Find(id) is { } item && item.Decrease(amount);

    public long GetAmount(int id) => Find(id)?.Amount ?? 0;

    IItemData? IInventory.GetItem(int id) => Find(id);

    public bool IsUnlock(int id) => Find(id) is { Unlocked: true };

    /// <summary>Refreshes the cached equipped items.</summary>
    public abstract void UpdateEquippedData();

    /// <summary>Call after any change of the equipped items.</summary>
    public void SetPresetChanged()
    {
        UpdateEquippedData();
        UpdateEquippedEffects();
        OnEquippedItemUpdated.Raise();
    }

    private protected abstract void UpdateEquippedEffects();

    private protected void RefreshAndSave(eUserData category)
    {
        SetPresetChanged();
        PDManager.RequestSave(category);
    }

    /// <summary>Equips an item in one slot; 0 empties it.</summary>
    private protected void Wear(ePresetCategory category, int id, int place)
    {
        PDManager.Data.DungeonPreset.UpdateCurDefaultPreset(category, id, place);
        SetPresetChanged();
    }

    /// <summary>Like <see cref="Wear"/>, for the kinds that count for missions and get a line of speech.</summary>
    private protected void WearWithRemark(ePresetCategory category, int id, int place)
    {
        PDManager.Data.DungeonPreset.UpdateCurDefaultPreset(category, id, place);
        UpdateEquippedData();
        MissionConditionSystem.UpdateMission();
        UpdateEquippedEffects();
        HeroRemark.OnEquip(category);
        OnEquippedItemUpdated.Raise();
    }
}
