/*
 * Binds one raid shop entry to the shared coin shop cell; InitCell must run first, since the
 * displayed offer and the purchase both read the stored entry.
 */
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Shop;

namespace Thornvale.Game.Ui.Raid;

/// <summary>A product of the raid shop.</summary>
public sealed class CellRaidShop : CoinShopCell
{
    BossRaidShopData _data = null!;

    protected override CoinOffer Offer => CoinOffer.Of(_data);

    public void InitCell(BossRaidShopData data)
    {
        _data = data;
        UpdateView();
    }

    protected override GameTask<List<RewardData>?> Buy() => CoinShop.Buy(_data);
}
