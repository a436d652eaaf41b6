/*
 * Ties a guild shop row to the shared coin shop cell; InitCell must run first, because the offer
 * and the purchase both read the stored row.
 */
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Shop;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A product of the guild shop.</summary>
public sealed class CellGuildShopProduct : CoinShopCell
{
    SpecGuildShop _data = null!;

    protected override CoinOffer Offer => CoinOffer.Of(_data);

    public void InitCell(SpecGuildShop data)
    {
        _data = data;
        UpdateView();
    }

    protected override GameTask<List<RewardData>?> Buy() => CoinShop.Buy(_data);
}
