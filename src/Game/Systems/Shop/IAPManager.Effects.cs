using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Passes;
using static Thornvale.GameData.Enums.eProductID;

namespace Thornvale.Game.Systems.Shop;

/// <content>What products change besides their contents.</content>
public static partial class IAPManager
{
    /// <summary>Advances a step-up chain, and grants the weapon that was chosen for the step.</summary>
    public static void PackageRewardProcessing(string productId, List<RewardData> listReward)
    {
        if (StepUpChains.Find(productId) is not var (type, step)) return;
        var chain = Purchases.GetStepUpData(type);
        var product = Enum.Parse<eProductID>(productId);

        // These last steps stay on sale until their purchase limit is used up.
        bool isRepeating = product is (qvex_step_up_jewel_step_5 or qvex_step_up_costume_ticket_step_5) && ProductUnlockSystem.IsBelowLimit(product);
        chain.PayedStep = Math.Max(chain.PayedStep, isRepeating ? step - 1 : step);

        if (type == eStepUpPackageType.WEAPON && chain.SelectionOf(step) is not 0 and var weapon)
            ItemSystem.AddItem(weapon, 1, productId, productId, listReward);
    }

    /// <summary>Applies the lasting effect of a bought product. Also called for packages from the mailbox.</summary>
    public static void PackageBuyProcessing(string productId)
    {
        var player = PDManager.Data;
        switch (Enum.TryParse(productId, out eProductID product) ? product : NONE)
        {
            case qvex_pass_season_1_basic:
                player.SeasonPass.InitVip();
                break;
            case qvex_pass_season_1_master or qvex_pass_season_1_basic_master:
                player.SeasonPass.InitVip();
                SeasonPassSystem.SetMaxLevel();
                break;
            case qvex_pass_dream_basic when DreamSystem.IsOpened:
                PDManager.GetDreamData().Info.Pass.InitVip();
                break;
            case qvex_pass_summer_basic when SummerEventSystem.IsOpened:
                SummerEventSystem.Data?.Pass.InitVip();
                break;
            case qvex_daily_jewel_7days or qvex_daily_jewel_30days:
                player.DailyJewel.SetEndData(product);
                // The server reads the subscription from the save, so that must arrive before the mailbox is asked.
                _ = PDManager.SaveImmediately(eUserData.DailyJewel);
                _ = player.DailyJewel.CheckAndGetReward();
                break;
            case qvex_time_pan_pouch_money_1 or qvex_time_pan_pouch_money_2 or qvex_time_pan_pouch_money_3:
                player.Profile.ShopPanPouchExposeCount = 0;
                break;
        }
        // An offer that is still waiting would show a product that is sold out.
        if (SpecCall.GetSpecShopByProductId(productId) is { puchase_count: > 0 } && !ProductUnlockSystem.IsBelowLimit(product))
            ProductInfoProposalSystem.Instance?.CheckAndRemoveKey(product);
        _ = PDManager.SaveImmediately(eUserData.Purchase);
    }

    /// <summary>Applies the effect of receiving a product, and saves everything. Also called for packages from the mailbox.</summary>
    public static void PackageReceiveProcessing(string productId)
    {
        if (productId == nameof(qvex_pack_auto_buff)) CloverBuffSystem.Init();
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
    }
}
