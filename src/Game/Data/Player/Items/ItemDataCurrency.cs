using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

public sealed partial class ItemDataCurrency : CountedItem, IItemData, IQuantityHandler, ICounted
{
    public ItemDataCurrency(int itemID, long amount)
    {
        Id = itemID;
        Amount = AccAdd = amount;
    }

    public eItemMainType MainType => eItemMainType.CURRENCY;
    public int MaxLevel => 1;

    [JsonIgnore]
    public bool Unlocked => true;

    [JsonIgnore]
    public int Level => 1;

    /// <summary>Takes the server's balance; only for what the server owns.</summary>
    public void UpdateValue(long val)
    {
        if (!Utils.CheckHardCurrency(Id)) return;
        Amount = val;
        OnUpdateProperty.Raise();
    }

    public void Reset()
    {
        Amount = AccAdd = AccUse = 0;
        OnUpdateProperty.Raise();
    }
}
