/*
 * Pairs an item id with an amount for several kinds of reward that have no stored record of their
 * own. The types differ mainly in the fixed MainType each reports, by which code holding only an
 * IItemData can tell them apart.
 */
namespace Com.Quillfen.Thornvalecrest;

// Display-only records, built to show a reward. They are never stored; ItemSystem decides what granting them does.

public sealed partial class ItemDataShop : PlainItem, IItemData, IQuantityHandler, IAmount
{
    public ItemDataShop(int itemID, long amount) => (Id, Amount) = (itemID, amount);

    public eItemMainType MainType => eItemMainType.SHOP;
}

public sealed partial class ItemDataPackage : PlainItem, IItemData, IQuantityHandler, IAmount
{
    public ItemDataPackage(int itemID, long amount) => (Id, Amount) = (itemID, amount);

    public eItemMainType MainType => eItemMainType.PACKAGE;
}

public sealed partial class ItemDataForDisplay : PlainItem, IItemData, IQuantityHandler, IAmount
{
    public ItemDataForDisplay(int itemID, long amount) => (Id, Amount) = (itemID, amount);

    public eItemMainType MainType => eItemMainType.FOR_DISPLAY;
}

public sealed partial class ItemDataRandomBox : PlainItem, IItemData, IQuantityHandler, IAmount
{
    public ItemDataRandomBox(int itemID, long amount) => (Id, Amount) = (itemID, amount);

    public eItemMainType MainType => eItemMainType.RANDOM_BOX;
}

public sealed partial class ItemDataPoint : PlainItem, IItemData, IQuantityHandler, ICounted
{
    /// <summary>
    /// Unlike the other records here, this one also sets AccAdd, starting it at the same value as
    /// the amount: 100 points give Amount 100 and AccAdd 100.
    /// </summary>
    public ItemDataPoint(int itemID, long amount) => (Id, Amount, AccAdd) = (itemID, amount, amount);

    public eItemMainType MainType => eItemMainType.POINT;
}
