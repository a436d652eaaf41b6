/*
 * Adds the shop's offers to the sample screens. A plain offer goes straight to the proposal
 * system, while a deal is first unlocked through Shopper, so that it has started by the time its
 * popup is asked for.
 */
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Offers;
using static Thornvale.GameData.Enums.eProductID;

namespace Thornvale.Robot;

public sealed class ShopScreens : FeatureScreens
{
    public override Dictionary<string, Action> Samples => new()
    {
        ["offer_keys"] = static () => Offer(qvex_pack_key_set_1),
        ["offer_good_day"] = static () => Offer(qvex_pack_tailor_good_day_1),
        ["offer_nine_tails"] = static () => Offer(qvex_pack_legend_nine_tail),
        ["offer_season"] = static () => Offer(qvex_pass_season_1_master),
        ["offer_pouch"] = static () => OfferDeals(qvex_time_pan_pouch_money_1),
        ["offer_costume"] = static () => OfferDeals(qvex_time_sss_celebration_spear_1),
        ["offer_jump"] = static () =>
        {
            // The grade must be reached before the deal is unlocked. ReachFoxGrade only adds
            // experience, so a player who is already beyond that grade stays there.
            Shopper.ReachFoxGrade(ProductUnlockSystem.FoxGradeBeforeJump(qvex_time_fox_grade_jumping_1));
            OfferDeals(qvex_time_fox_grade_jumping_1);
        },
        ["offer_costumes"] = static () =>
        {
            // Unlocks come before the popup that presents the deals together; fewer than five
            // deals are fine.
            foreach (var deal in CostumeDeal.All.Take(5)) Shopper.Unlock(deal.Product);
            PopupManager.Show<PopupProductProposal_Costume_All>();
        },
    };

    /// <summary>They open the store's sheet, which is no popup. The purchase tests press them.</summary>
    public override string[] NotPressed => ["btnBuyProduct", "goBtnBuyOn", "btnBuyPass"];

    static void OfferDeals(eProductID product)
    {
        Shopper.Unlock(product);
        Offer(product);
    }

    static void Offer(eProductID product) => ProductInfoProposalSystem.Instance!.AddProductId(product, force: true);
}
