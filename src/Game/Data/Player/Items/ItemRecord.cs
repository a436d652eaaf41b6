using Newtonsoft.Json;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>What the records of all items hold beside their stored fields, which are generated.</summary>
public abstract class ItemRecord : IUpdatePropertyHandler
{
    SpecItem? spec;

    /// <summary>None for an item that has left the game data: such entries are kept, but never handed out.</summary>
    [JsonIgnore]
    public SpecItem SpecItem => spec ??= SpecCall.GetItemById(((IItemData)this).Id)!;

    [JsonIgnore]
    public Callbacks OnUpdateProperty { get; } = new();

    public void AddListener(Action callback) => OnUpdateProperty.Add(callback);
    public void RemoveListener(Action callback) => OnUpdateProperty.Remove(callback);
}

/// <summary>The stored fields of an item that is counted.</summary>
interface ICounted
{
    long Amount { get; set; }

    /// <summary>All that was ever added.</summary>
    long AccAdd { get; set; }

    /// <summary>All that was ever taken.</summary>
    long AccUse { get; set; }
}

/// <summary>An item that is counted. An amount that would pass the end of its range stays there, so it never turns negative.</summary>
public abstract class CountedItem : ItemRecord
{
    ICounted Fields => (ICounted)this;

    public virtual void Increase(long val)
    {
        Fields.Amount = Sum(Fields.Amount, val);
        Fields.AccAdd = Sum(Fields.AccAdd, val);
        OnUpdateProperty.Raise();
    }

    public virtual bool Decrease(long val)
    {
        if (Fields.Amount < val) return false;
        Fields.Amount -= val;
        Fields.AccUse = Sum(Fields.AccUse, val);
        OnUpdateProperty.Raise();
        return true;
    }

    static long Sum(long a, long b) => long.CreateSaturating((Int128)a + b);
}
