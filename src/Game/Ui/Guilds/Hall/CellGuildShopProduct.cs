using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A product of the guild shop.</summary>
public sealed class CellGuildShopProduct : Component
{
    CellItemView cellItem = null!;
    PayButton btnBuy = null!;
    Label txtName = null!, txtLeftCount = null!;
    SceneObject goSoldOut = null!, goWeeklyTag = null!;

    public SpecGuildShop Spec { get; private set; } = null!;

    public bool IsWeeklyProduct => Spec.weekly_count > 0;

    public bool IsWeeklySoldOut => IsWeeklyProduct && Left == 0;

    public bool CanBuy => ItemSystem.GetAmount(Spec.consume_item_id) >= Spec.consume_item_count && !IsWeeklySoldOut;

    GuildShopData Record => PDManager.NormalThemeData.Guild.Shop.Data.First(record => record.Id == Spec.id);

    int Left => Math.Max(0, Spec.weekly_count - Record.BuyCount);

    RewardData Reward => new(Spec.reward_item_id, Spec.reward_item_count);

    public void InitCell(SpecGuildShop spec)
    {
        Spec = spec;
        UpdateView();
    }

    public void UpdateView()
    {
        cellItem.InitCell(eItemCellViewType.REWARD, Reward);
        txtName.TextLocalize(Reward.Spec.name_key!);
        goWeeklyTag.SetActive(IsWeeklyProduct);
        txtLeftCount.Text = $"{Left}/{Spec.weekly_count}";
        goSoldOut.SetActive(IsWeeklySoldOut);
        UpdatePrice();
    }

    /// <summary>The button follows the balance by itself.</summary>
    public void UpdatePrice()
    {
        btnBuy.SetPrice(Spec.consume_item_id, Spec.consume_item_count);
        btnBuy.IsBlocked = IsWeeklySoldOut;
    }

    public void OnClickBuy()
    {
        if (CanBuy) _ = TryPurchase();
        else GuildTexts.Toast(IsWeeklySoldOut ? "PopupGuildShop_Toast_Weekly_Reset" : "PopupGuildShop_Toast_Lack_Currency");
    }

    public async GameTask TryPurchase()
    {
        if (await CoinShop.Buy(Spec) is not { } rewards) return;
        PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards, eCurrencyType.GUILD_COIN);
        UpdateView();
    }
}
