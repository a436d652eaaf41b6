using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Raid;

/// <summary>A product of the raid shop.</summary>
public sealed class CellRaidShop : Component
{
    CellItemView cellItem = null!;
    List<Label> txtPrice = null!;
    Label txtLeftCount = null!, txtItemName = null!;
    SceneObject goBuyOn = null!, goBuyOff = null!, goSoldOut = null!, goWeeklyTag = null!;

    BossRaidShopData _data = null!;

    public bool IsWeeklyProduct => Spec.weekly_count > 0;
    public bool IsWeeklySoldOut => IsWeeklyProduct && Left < 1;
    public bool CanBuy => ItemSystem.GetAmount(Spec.consume_item_id) >= Spec.consume_item_count && !IsWeeklySoldOut;

    SpecBossRaidShop Spec => _data.Spec!;
    int Left => Math.Max(0, Spec.weekly_count - _data.PurchaseCount);

    public void InitCell(BossRaidShopData data)
    {
        _data = data;
        UnsubscribeAll();
        Subscribe(ItemSystem.ChangesOf(Spec.consume_item_id), UpdatePrice);
        UpdateView();
    }

    public void UpdateView()
    {
        var reward = new RewardData(Spec.reward_item_id, Spec.reward_item_count);
        cellItem.InitCell(eItemCellViewType.REWARD, reward);
        txtItemName.TextLocalize(reward.Spec.name_key);
        foreach (var price in txtPrice) price.Text = Utils.GetThousandCommaText(Spec.consume_item_count);
        goWeeklyTag.SetActive(IsWeeklyProduct);
        txtLeftCount.Text = $"{Left}/{Spec.weekly_count}";
        goSoldOut.SetActive(IsWeeklySoldOut);
        UpdatePrice();
    }

    public void UpdatePrice()
    {
        goBuyOn.SetActive(CanBuy);
        goBuyOff.SetActive(!CanBuy);
    }

    public void OnClickBuy()
    {
        if (CanBuy) _ = TryPurchase();
        else if (IsWeeklySoldOut) PopupManager.ShowToast("PopupGuildShop_Toast_Weekly_Reset".Localize());
        else PopupManager.ShowToast("PopupGuildShop_Toast_Lack_Currency".Localize());
    }

    public async GameTask TryPurchase()
    {
        if (await CoinShop.Buy(_data) is not { } rewards) return;
        PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards, eCurrencyType.RAID_COIN);
        UpdateView();
    }
}
