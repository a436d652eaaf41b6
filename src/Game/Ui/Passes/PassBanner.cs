using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Ui.Passes;

/// <summary>The banner of one pass type: a strip of panels and a strip of buy buttons, one of each for every group.</summary>
public sealed class PassBanner : Component
{
    const float PanelDistance = 720, SlideSeconds = .3f;

    Rect rtBanner = null!, rtPurchaseButton = null!;
    List<Group> listPanel = null!, listSlot = null!;
    List<Label> listPrice = null!;
    List<SceneObject> listButton = null!;

    /// <summary>In the order of the buttons.</summary>
    public List<eProductID> listProductId { get; set; } = [];

    public void Init()
    {
        foreach (var (product, price) in listProductId.Zip(listPrice)) price.Text = IAPManager.GetPriceString(product.ToEnumString());
    }

    public void UpdateBanner(int group)
    {
        foreach (var strip in (Rect[])[rtBanner, rtPurchaseButton])
        {
            Tweens.KillOf(strip);
            Tweens.Number(strip, strip.AnchoredPosition.X, PanelDistance * (1 - group), SlideSeconds,
                static (rect, x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x }).RealTime();
        }
        for (int i = 0; i < listPanel.Count; i++) listPanel[i].Alpha = listSlot[i].Alpha = i == group - 1 ? 1 : 0;
        UpdateView();
    }

    /// <summary>Any record hides a button, also one that is not delivered yet.</summary>
    public void UpdateView()
    {
        foreach (var (product, button) in listProductId.Zip(listButton)) button.SetActive(!PDManager.Data.Purchase.HasRecord(product));
    }

    public void OnClickPurchase(string productId) => _ = BuyProduct(productId);

    public GameTask BuyProduct(string productId) => IAPManager.Purchase(productId, "popup", "pass_banner", static () =>
    {
        SoundManager.PlaySFX(SFX.sfx_reward);
        PopupManager.GetOpened<PopupPass>()?.UpdateView();
    }, static () => PopupManager.ShowToast("Shop_Product_Buy_Fail".Localize()));

    protected override void Enabled() => Subscribe(PDManager.Data.Purchase.OnUpdatePurchase, UpdateView);

    protected override void Disabled() => rtBanner.AnchoredPosition = rtPurchaseButton.AnchoredPosition = Vector2.Zero;
}
