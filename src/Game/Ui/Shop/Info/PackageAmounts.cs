using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Ui.Shop;

/// <summary>One line of a package's currencies.</summary>
public sealed class ShopCurrencyInfoData
{
    /// <summary>A line without a type takes the package's currency at its own position, and hides if there is none.</summary>
    public eCurrencyType? type;

    public Label? textCurrency;
    public Image? imgIcon;
    public SceneObject? goLine;
}

public sealed class ShopPointInfoData
{
    public ePointType type;
    public Label? textPoint;
}

/// <summary>The amounts in a product's package by item id. The first row of an item counts.</summary>
public sealed class PackageAmounts
{
    readonly OrderedDictionary<int, double> amounts = [];

    public PackageAmounts(SpecShop row)
    {
        foreach (var line in SpecCall.GetPackage(row.item_id)) amounts.TryAdd(line.item_id, line.item_count);
    }

    public void Fill(List<ShopCurrencyInfoData> lines)
    {
        var currencies = amounts.Keys.Where(static id => SpecCall.GetItemById(id)!.main_type == eItemMainType.CURRENCY).ToList();
        foreach (var (position, line) in lines.Index())
        {
            int item = (int?)line.type ?? currencies.ElementAtOrDefault(position);
            bool isContained = amounts.TryGetValue(item, out double amount);
            if (line.type is null) line.goLine?.SetActive(isContained);
            if (!isContained) continue;
            line.textCurrency?.Text = ShopInfoView.GetConvertValue((eCurrencyType)item, amount);
            line.imgIcon?.Picture = ResourceManager.GetItemIcon(item);
        }
    }

    public void Fill(List<ShopPointInfoData> lines)
    {
        foreach (var line in lines)
            if (amounts.TryGetValue((int)line.type, out double amount)) line.textPoint?.Text = ShopInfoView_Point.GetConvertValue(line.type, amount);
    }
}
