/*
 * Fills a currency cell from CurrencyType through Init, both on enabling and when SetData changes
 * the type.
 */
namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows a currency's name, description and balance.</summary>
public sealed class CellCurrencyInfo : Component
{
    SceneObject goSelected = null!;
    CurrencyCellView currencyCellView = null!;
    Label txtName = null!, txtDesc = null!;

    public eCurrencyType CurrencyType { get; set; } = eCurrencyType.GEM;

    /// <summary>
    /// GEM gives "CurrencyDesc_GEM", so renaming an enum member changes the text key that is looked
    /// up.
    /// </summary>
    public static string DescriptionKey(eCurrencyType type) => $"CurrencyDesc_{type}";

    protected override void Enabled() => Init();

    public void SetData(eCurrencyType type)
    {
        CurrencyType = type;
        Init();
    }

    public void Init()
    {
        currencyCellView.ChangeTargetCurrency(CurrencyType);
        // The enum's number doubles as the item id; an unknown id passes a null key.
        txtName.TextLocalize(SpecCall.GetItemById((int)CurrencyType)?.name_key);
        txtDesc.TextLocalize(DescriptionKey(CurrencyType));
    }

    public void SetSelected(bool isActive) => goSelected.SetActive(isActive);
}
