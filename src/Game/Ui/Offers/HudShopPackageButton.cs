using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Ui.Offers;

/// <summary>Advertises one product and its deal's time. It hides itself when the deal is over; only its holder shows it again.</summary>
public sealed class HudShopPackageButton : Component
{
    Label? txtLeftTime = null;
    int[]? offsetIds;

    public eProductID productId { get; set; }

    /// <summary>True if the button hides while the group button is shown.</summary>
    public bool isHudBtn { get; set; } = true;

    /// <summary>The number of running costume deals at which a HUD button hides.</summary>
    public int activeOffCount { get; set; } = 3;

    public bool HasPeriod => binededData.Deal() is not null;

    SpecShop binededData => field ??= productId.ShopRow();

    public bool GetCondition() => HasPeriod && (!isHudBtn || CountCostumeDeals() < activeOffCount);

    public void CheckLeftTime()
    {
        if (!GetCondition())
        {
            Object.SetActive(false);
            return;
        }

        txtLeftTime?.Write(binededData.Deal()!.LeftTimeSpan, @"hh\:mm\:ss");
    }

    public void OnClickButton() => ProductInfoProposalSystem.Instance?.AddProductId(productId, force: true);

    protected override void Enabled()
    {
        if (txtLeftTime is null || binededData.period_type != ePurchasePeriodType.TIME_DEAL) return;
        Subscribe(TimeManager.OnQuarterTick, CheckLeftTime);
        CheckLeftTime();
    }

    int CountCostumeDeals()
    {
        int count = 0;
        foreach (int id in offsetIds ??= [.. CostumeDeal.All.Select(static deal => deal.Product.ShopRow().id)])
            if (PDManager.Data.Periodic.HasData(ePeriodicKey.SHOP_TIME_DEAL, id)) count++;
        return count;
    }
}
