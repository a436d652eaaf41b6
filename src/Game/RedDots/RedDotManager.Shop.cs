/*
 * Lights the shop and summon badges when something is free or can be paid with tickets or stones.
 * Equipment and pet summons go through MarkAdSummon, which finds the price row that an ad can pay.
 * Costume and monster card summons have no such row to look up and compare an amount directly.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using static Thornvale.GameData.Enums.eContentUnlockKey;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the shop and the summons.</content>
public sealed partial class RedDotManager
{
    /// <summary>
    /// The threshold is included: 100 stones light the badge, 99 do not.
    /// </summary>
    const int CardStonesForBadge = 100;

    static readonly RedDotPaths<(eSummonType Type, int Row)> adSummons = new(static key => $"SUMMON/SUMMON_{key.Type}/{key.Row}");

    static void CheckRedDot_Shop()
    {
        // A child of its own: set on "SHOP" itself, the bonus would be overwritten whenever the gem badge is cleared.
        SetRedDot("SHOP/FIRST_PURCHASE", Player.Purchase is { Purchases.Count: > 0, FirstPurchaseBonusRewarded: false });
        SetRedDot("SHOP/CURRENCY/FREE_GEM", Player.Profile.AdCountAdShopFreeGem > 0);
    }

    static void CheckRedDot_Summon()
    {
        MarkAdSummon(eSummonType.EQUIPMENT, Player.Profile.AdCountSummonEquipment > 0);
        // The unlock test is part of the value, so a locked summon has its badge cleared, not left
        // as it was.
        MarkAdSummon(eSummonType.PET, ContentUnlockSystem.CheckUnlocked(PET) && Player.Profile.AdCountSummonPet > 0);
        SetRedDot("SUMMON/SUMMON_COSTUME", ContentUnlockSystem.CheckUnlocked(SUMMON_COSTUME) && HoldsTicket(eCurrencyType.COSTUME_SUMMON_TICKET));
        SetRedDot("SUMMON/SUMMON_MONSTER_CARD",
            ContentUnlockSystem.CheckUnlocked(SUMMON_MONSTERCARD) && ItemSystem.GetAmount((int)eCurrencyType.CARD_STONE) >= CardStonesForBadge);
    }

    static void MarkAdSummon(eSummonType type, bool hasViewsLeft)
    {
        var prices = SpecCall.GetSummonCost(type);
        for (int i = 0; i < prices.Count; i++)
        {
            if (prices[i] is not { ad_able: not 0, id: var row }) continue;
            // The row id names both the badge and the periodic entry. While an entry for that row
            // exists the badge is off, even with views left. Only the first ad row is used.
            adSummons.Set((type, row), hasViewsLeft && !Player.Periodic.HasData(ePeriodicKey.SUMMON_AD, row));
            return;
        }
    }
}
