using Newtonsoft.Json;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>What the records of all items hold beside their stored fields, which are generated.</summary>
public abstract class ItemRecord : IUpdatePropertyHandler
{
    SpecItem? spec;

    /// <summary>None for an item that has left the game data: such entries are kept, but never handed out.</summary>
    [JsonIgnore] public SpecItem SpecItem => spec ??= SpecCall.GetItemById(((IItemData)this).Id)!;

    [JsonIgnore] public Callbacks OnUpdateProperty { get; } = new();

    public void AddListener(Action callback) => OnUpdateProperty.Add(callback);
    public void RemoveListener(Action callback) => OnUpdateProperty.Remove(callback);
}

/// <summary>The stored fields of an item that is counted.</summary>
interface IAmount
{
    long Amount { get; set; }
}

/// <summary>The same with running totals.</summary>
interface ICounted : IAmount
{
    /// <summary>All that was ever added.</summary>
    long AccAdd { get; set; }

    /// <summary>All that was ever taken.</summary>
    long AccUse { get; set; }
}

/// <summary>An item that is counted. An amount that would pass the end of its range stays there, so it never turns negative.</summary>
public abstract class CountedItem : ItemRecord
{
    IAmount Fields => (IAmount)this;

    public virtual void Increase(long val)
    {
        Add(val);
        OnUpdateProperty.Raise();
    }

    /// <summary>False, and nothing happens, when there is less than that.</summary>
    public virtual bool Decrease(long val)
    {
        if (Fields.Amount < val) return false;
        Fields.Amount -= val;
        if (this is ICounted totals) totals.AccUse = Utils.AddUpToMax(totals.AccUse, val);
        OnUpdateProperty.Raise();
        return true;
    }

    private protected void Add(long val)
    {
        Fields.Amount = Utils.AddUpToMax(Fields.Amount, val);
        if (this is ICounted totals) totals.AccAdd = Utils.AddUpToMax(totals.AccAdd, val);
    }
}

/// <summary>An item that is only counted: it has no levels, and nothing unlocks it.</summary>
public abstract class PlainItem : CountedItem
{
    [JsonIgnore] public int Level => 1;
    [JsonIgnore] public int MaxLevel => 1;
    [JsonIgnore] public bool Unlocked => true;

    public virtual void UpdateValue(long val)
    {
        ((IAmount)this).Amount = val;
        OnUpdateProperty.Raise();
    }
}
