using Thornvale.Game.Net;
using Thornvale.Game.RedDots;

namespace Thornvale.Game.Systems.Shop;

/// <summary>The one-time gift for a player who has bought anything. The server credits it.</summary>
public static class FirstPurchaseBonus
{
    /// <returns>The rewards to show, or null if the server refused.</returns>
    public static async GameTask<List<RewardData>?> Claim()
    {
        if (!await NetworkManager.RequestFirstPurchaseBonus()) return null;

        PDManager.Data.Purchase.ReceiveFirstPurchaseBonus();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.SHOP);
        return
        [
            new((int)eCurrencyType.GEM, SpecCall.Option(eOption.FIRST_PURCHASE_BONUS_JEWEL)),
            new((int)eCurrencyType.COSTUME_SUMMON_TICKET, SpecCall.Option(eOption.FIRST_PURCHASE_BONUS_COSTUME_TICKET)),
        ];
    }
}
