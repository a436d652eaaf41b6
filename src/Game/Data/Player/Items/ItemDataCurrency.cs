namespace Com.Quillfen.Thornvalecrest;

public sealed partial class ItemDataCurrency : PlainItem, IItemData, IQuantityHandler, ICounted
{
    public ItemDataCurrency(int itemID, long amount)
    {
        Id = itemID;
        Amount = AccAdd = amount;
    }

    public eItemMainType MainType => eItemMainType.CURRENCY;

    /// <summary>Overwrites the amount with the server's balance. Ignored unless this is a hard currency.</summary>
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
