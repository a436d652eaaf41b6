/*
 * Shows one exchange product and buys it. InitCell has to come first, because Row and all that is
 * derived from it read the bound offer. A tap checks the limit and the balance, then takes the
 * costume or the normal path; both pay through Buy and differ in how they present the reward.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Summer;

/// <summary>One product of the summer exchange. Prices are always paid in event points.</summary>
public sealed class CellExchangeSummer : Component
{
    CellItemView? cellItem = null;
    Label? txtName = null, txtBuyCount = null;
    PayButton btnBuy = null!;
    SceneObject goSoldOut = null!;
    SeasonEventSummerExchangeData data = null!;

    public Action? OnBuyComplete { get; set; }

    /// <summary>1 for a product without a limit.</summary>
    public int BuyAbleCount => Row.limit == 0 ? 1 : Math.Clamp(Row.limit - data.BuyCount, 0, Row.limit);

    public SpecSummerExchange Row => data.Spec!;

    public bool CanCost() => ItemSystem.GetAmount((int)eCurrencyType.EVENT_CURRENCY_1) >= Row.consume_item_amount;

    public void InitCell(SeasonEventSummerExchangeData offer)
    {
        data = offer;
        var reward = new RewardData(Row.reward_id, Row.reward_amount);
        cellItem?.InitCell(eItemCellViewType.REWARD, reward);
        txtName.TextLocalize(reward.Spec.name_key);
        UpdateView();
    }

    public void UpdateView()
    {
        txtBuyCount?.Text = Row.limit == 0 ? "" : "PopupSeasonSummer_Exchange_BuyableCount".Localize(BuyAbleCount);
        // With a limit of 3 and 2 bought, 1 is left, and from 3 bought on the count is 0. A
        // product without a limit counts as 1 and so never sells out.
        goSoldOut.SetActive(BuyAbleCount < 1);
        btnBuy.Object.SetActive(BuyAbleCount > 0);
        btnBuy.SetPrice(eCurrencyType.EVENT_CURRENCY_1, Row.consume_item_amount);
    }

    public void OnClickBuy()
    {
        if (BuyAbleCount < 1 || !CanCost()) return;
        _ = SpecCall.GetItemById(Row.reward_id)!.main_type == eItemMainType.COSTUME ? RewardCostume() : RewardNormal();
    }

    public async GameTask RewardNormal()
    {
        if (await Buy() is { } rewards) PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards);
    }

    public async GameTask RewardCostume()
    {
        var costume = CostumeFigures.Find(Row.reward_id);
        // Read before paying, because the purchase itself may unlock the costume. Only a costume
        // that was not owned before is passed on as new.
        bool wasOwned = costume.Unlocked;
        if (await Buy() is { } rewards) await PopupSummonCostumeProduction.Present(rewards, wasOwned ? [] : [costume.Id], isNormal: false);
    }

    /// <summary>
    /// Gives null when the purchase did not go through; then neither the callback nor a reward
    /// screen follows.
    /// </summary>
    async GameTask<List<RewardData>?> Buy()
    {
        var rewards = await CoinShop.Buy(data);
        if (rewards is not null) OnBuyComplete?.Invoke();
        return rewards;
    }
}
