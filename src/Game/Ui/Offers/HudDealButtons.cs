namespace Thornvale.Game.Ui.Offers;

/// <summary>Holds the package buttons of the HUD. Once a second it shows those that may show again.</summary>
public sealed class HudDealButtons : Component
{
    List<HudShopPackageButton> listButton = null!;

    protected override void Enabled()
    {
        Subscribe(TimeManager.OnTick, ShowRunningDeals);
        ShowRunningDeals();
    }

    void ShowRunningDeals()
    {
        foreach (var button in listButton)
            if (button.GetCondition()) button.Object.SetActive(true);
    }
}
