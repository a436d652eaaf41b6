using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>An item's icon and an amount of it. While visible it follows the player's balance, and is red when that is too low.</summary>
public sealed class PriceTag : Component
{
    Image imgPriceIcon = null!;
    Label txtPrice = null!;
    SpecItem? item;
    long amount;

    /// <summary>Raised when the price or the balance has changed.</summary>
    public Callbacks Changed { get; } = new();

    /// <summary>True without a price.</summary>
    public bool IsAffordable => item is null || ItemSystem.GetAmount(item) >= amount;

    /// <summary>Cached: a held button sets a new price several times a frame.</summary>
    Action Refresher => field ??= Refresh;

    public void SetPrice(eCurrencyType currency, long price) => SetPrice((int)currency, price);

    public void SetPrice(int itemId, long price)
    {
        if (item?.id != itemId)
        {
            item = SpecCall.GetItemById(itemId) ?? throw new ArgumentException($"There is no item {itemId}.", nameof(itemId));
            imgPriceIcon.Picture = ResourceManager.GetItemIcon(itemId);
        }
        amount = price;
        txtPrice.WriteAmount(item, price);
        Object.SetActive(true);
        Follow();
    }

    /// <summary>Hides the tag.</summary>
    public void Clear()
    {
        item = null;
        Object.SetActive(false);
        Changed.Raise();
    }

    protected override void Enabled() => Follow();

    void Follow()
    {
        UnsubscribeAll();
        if (item is not null && IsRunning) Subscribe(ItemSystem.ChangesOf(item.id), Refresher);
        Refresh();
    }

    void Refresh()
    {
        txtPrice.Color = IsAffordable ? Color.White : Facade.COLOR_CURRENCY_LACK;
        Changed.Raise();
    }
}
