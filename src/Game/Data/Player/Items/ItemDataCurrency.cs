namespace Com.Quillfen.Thornvalecrest;

public sealed partial class ItemDataCurrency : PlainItem, IItemData, IQuantityHandler, ICounted
{
    public ItemDataCurrency(int itemID, long amount)
    {
        Id = itemID;
        Amount = AccAdd = amount;
    }

    public eItemMainType MainType => eItemMainType.CURRENCY;

    /// <summary>Takes the server's balance; only for what the server owns.</summary>
    public override void UpdateValue(long val)
    {
        if (Utils.CheckHardCurrency(Id)) base.UpdateValue(val);
    }

    public void Reset()
    {
        Amount = AccAdd = AccUse = 0;
        OnUpdateProperty.Raise();
    }
}
