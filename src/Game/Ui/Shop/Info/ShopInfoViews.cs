using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Ui.Shop;

/// <summary>Shows the package of the product cell on the same element, as soon as that cell is bound.</summary>
public abstract class ShopInfoViewBase : Component
{
    protected PackageAmounts? Amounts { get; private set; }

    /// <summary>Reads the package again, after the cell was bound to another product.</summary>
    public void Init()
    {
        Amounts = null;
        if (IsRunning) Enabled();
    }

    public abstract void UpdateView();

    protected override void Enabled() => StartRoutine(Read(), nameof(Read));

    IEnumerator<Pause> Read()
    {
        var cell = Get<CellShopView>()!;
        while (cell.Spec is null) yield return Pause.Frame;
        Amounts ??= new PackageAmounts(cell.Spec);
        UpdateView();
    }
}

public sealed class ShopInfoView : ShopInfoViewBase
{
    List<ShopCurrencyInfoData> listShopInfo = null!;

    public static string GetConvertValue(eCurrencyType type, double amount) =>
        (type is eCurrencyType.GEM or eCurrencyType.GOLD ? "" : "x") + Utils.GetThousandCommaText(amount);

    public override void UpdateView() => Amounts?.Fill(listShopInfo);
}

public sealed class ShopInfoView_Point : ShopInfoViewBase
{
    List<ShopPointInfoData> listShopInfo = null!;

    public static string GetConvertValue(ePointType type, double amount) => "+" + Utils.GetThousandCommaText(amount);

    public override void UpdateView() => Amounts?.Fill(listShopInfo);
}
