using Newtonsoft.Json;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>The members that all item records share, beside their generated stored fields.</summary>
public abstract class ItemRecord : IUpdatePropertyHandler
{
    SpecItem? spec;

    /// <summary>Null for an item that was removed from the tables. Such entries stay stored but are never returned.</summary>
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

/// <summary>The stored fields of a counted item with running totals.</summary>
interface ICounted : IAmount
{
    /// <summary>The total ever added.</summary>
    long AccAdd { get; set; }

    /// <summary>The total ever spent.</summary>
    long AccUse { get; set; }
}

/// <summary>An item with an amount. The amount saturates instead of overflowing.</summary>
public abstract class CountedItem : ItemRecord
{
    IAmount Fields => (IAmount)this;

    public virtual void Increase(long val)
    {
        Add(val);
        OnUpdateProperty.Raise();
    }

    /// <summary>Returns false and changes nothing if the amount is too small.</summary>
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

/// <summary>An item with only an amount: no levels and no unlock.</summary>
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
