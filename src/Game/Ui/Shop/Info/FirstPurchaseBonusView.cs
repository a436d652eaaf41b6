/*
 * Shows the gift as open once the purchase record holds a purchase, and hides it for good when the
 * bonus has been claimed. It redraws when enabled, on each purchase update and after each claim,
 * whether or not that returned rewards.
 */
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.Shop;

/// <summary>The one-time gift for a player who has bought anything.</summary>
public sealed class FirstPurchaseBonusView : Component
{
    SceneObject goRoot = null!, goOn = null!, goOff = null!;

    static PlayerPurchase Record => PDManager.Data.Purchase;

    public void UpdateView()
    {
        goOn.SetActive(Record.Purchases.Count > 0);
        goOff.SetActive(Record.Purchases.Count == 0);
        if (Record.FirstPurchaseBonusRewarded) goRoot.SetActive(false);
    }

    public void OnClickGetReward() => _ = TryGetReward();

    public async GameTask TryGetReward()
    {
        if (await FirstPurchaseBonus.Claim() is { } rewards) PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards);
        UpdateView();
    }

    protected override void Enabled()
    {
        Subscribe(Record.OnUpdatePurchase, UpdateView);
        UpdateView();
    }
}
