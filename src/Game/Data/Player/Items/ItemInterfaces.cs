using Newtonsoft.Json;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>An entry of an <see cref="EntryCollection{T}"/>.</summary>
public interface IEntry
{
    int Id { get; }
}

/// <summary>Any item, as screens show it. Kinds without levels report level 1, and kinds without an unlock report unlocked.</summary>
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

    /// <summary>Returns false and changes nothing if the amount is too small.</summary>
    bool Decrease(long val);
}

public interface IUpdatePropertyHandler
{
    /// <summary>Raised when a displayed value of the item changes.</summary>
    [JsonIgnore]
    Callbacks OnUpdateProperty { get; }

    void AddListener(Action callback) => OnUpdateProperty.Add(callback);
    void RemoveListener(Action callback) => OnUpdateProperty.Remove(callback);
}

/// <summary>
/// An item with levels. For weapons and armour the caller pays; costumes, pets, relics and souvenirs charge the price themselves.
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

    /// <summary>Whether it can be merged into the next grade.</summary>
    bool CanMerge();
}

/// <summary>An item that smelt stones improve. The caller pays.</summary>
public interface IItemSmeltHandler
{
    int Id { get; }

    [JsonIgnore]
    SpecItem SpecItem { get; }

    /// <summary>The stat bonus per smelt level.</summary>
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

    /// <summary>Applied while the item is equipped.</summary>
    [JsonIgnore]
    IReadOnlyDictionary<eStat, StatModifier> DicStatModifier { get; }

    /// <summary>Applied while the item is unlocked, equipped or not.</summary>
    [JsonIgnore]
    IReadOnlyDictionary<eStat, StatModifier> DicBasicStatModifier { get; }
}

/// <summary>The record of an item kind of which the player collects copies.</summary>
public interface IInventory
{
    /// <summary>Returns false for an item of another kind.</summary>
    bool AddItem(int id, long amount);

    /// <summary>Returns false and changes nothing if the amount is too small.</summary>
    bool RemoveItem(int id, long amount);

    long GetAmount(int id);

    IItemData? GetItem(int id);
}
