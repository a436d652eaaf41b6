using Newtonsoft.Json;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>An entry of a record that holds one for each row of a table.</summary>
public interface IEntry
{
    int Id { get; }
}

/// <summary>Any item, to be shown. Kinds without levels stand at level 1, kinds without an unlock are unlocked.</summary>
public interface IItemData : IEntry
{
    /// <summary>Its row of the item table.</summary>
    [JsonIgnore]
    SpecItem SpecItem { get; }

    int Level { get; }

    [JsonIgnore]
    int MaxLevel { get; }

    [JsonIgnore]
    eItemMainType MainType { get; }

    bool Unlocked { get; }
    long Amount { get; }
}

public interface IQuantityHandler
{
    long Amount { get; }
    void Increase(long val);

    /// <summary>False, and nothing happens, when there is less than that.</summary>
    bool Decrease(long val);
}

public interface IUpdatePropertyHandler
{
    /// <summary>What the item shows has changed.</summary>
    [JsonIgnore]
    Callbacks OnUpdateProperty { get; }

    void AddListener(Action callback) => OnUpdateProperty.Add(callback);
    void RemoveListener(Action callback) => OnUpdateProperty.Remove(callback);
}

/// <summary>
/// An item that grows. Weapons and armour leave the payment of a level to the caller, costumes, pets, relics and souvenirs pay
/// themselves.
/// </summary>
public interface IItemLevelUpHandler
{
    int Id { get; }

    [JsonIgnore]
    SpecItem SpecItem { get; }

    int Level { get; }

    [JsonIgnore]
    int MaxLevel { get; }

    bool AddLevel();
    bool CanLevelUp();

    /// <summary>It can become the next item of its line.</summary>
    bool CanMerge();
}

/// <summary>An item that smelt stones improve. The caller pays.</summary>
public interface IItemSmeltHandler
{
    int Id { get; }

    [JsonIgnore]
    SpecItem SpecItem { get; }

    /// <summary>What a smelt level gives to it.</summary>
    [JsonIgnore]
    SpecItemSmelt? SpecItemSmelt { get; }

    int SmeltLevel { get; }

    [JsonIgnore]
    int MaxSmeltLevel { get; }

    [JsonIgnore]
    bool IsSmeltableType { get; }

    bool AddSmeltLevel();
    bool CanSmelt();
    long GetSmeltNeedMaterialAmount();
}

/// <summary>An item that gives the hero stats: some while it is worn, some for being owned.</summary>
public interface IStatHandler
{
    [JsonIgnore]
    Callbacks<IStatHandler> OnUpdateStatValue { get; }

    [JsonIgnore]
    Callbacks<IStatHandler> OnUpdateBasicStatValue { get; }

    /// <summary>While worn.</summary>
    [JsonIgnore]
    IReadOnlyDictionary<eStat, StatModifier> DicStatModifier { get; }

    /// <summary>For being owned.</summary>
    [JsonIgnore]
    IReadOnlyDictionary<eStat, StatModifier> DicBasicStatModifier { get; }
}

/// <summary>The record of a kind of which the player collects copies.</summary>
public interface IInventory
{
    /// <summary>False for an item that isn't of this kind.</summary>
    bool AddItem(int id, long amount);

    /// <summary>False, and nothing happens, when there is less than that.</summary>
    bool RemoveItem(int id, long amount);

    long GetAmount(int id);

    IItemData? GetItem(int id);
}
