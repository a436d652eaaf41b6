/*
 * Ties the tabbed relic list, the detail view and the currency balance together. Choosing a tab
 * refills the list, which picks a relic by itself and reports it through SelectItem; that
 * highlights it and hands it to the detail view. A change made there returns through OnUpdate and
 * redraws list, details and balance. The callbacks are connected in Created, which has to run
 * before Show.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Relics;

/// <summary>The relics, one tab for each region. It reopens on the tab chosen last.</summary>
[Popup(ePopupType.RELIC)]
public sealed class PopupRelic : PopupBase
{
    RelicInventoryView inventoryView = null!;
    RelicInfoView infoView = null!;
    PopupRelicHeroInfo goHeroInfoView = null!;
    UCTabGroup tabGroup = null!;
    Image imgCurrencyIcon = null!;
    Label txtCurrencyAmount = null!;

    int selectedGorupId = 1;

    /// <summary>
    /// The setter unboxes, so it accepts only a boxed int; null throws.
    /// </summary>
    protected internal override object? Remembered { get => selectedGorupId; set => selectedGorupId = (int)value!; }

    public override void Show()
    {
        base.Show();
        tabGroup.SelectTab(selectedGorupId);
        OnTabSelect(selectedGorupId);
        goHeroInfoView.Object.SetActive(false);
    }

    public void OnTabSelect(int gruopId)
    {
        selectedGorupId = gruopId;
        inventoryView.SelectCategory(gruopId);
        UpdateCurrency();
    }

    public void SelectItem(IItemData itemData)
    {
        inventoryView.SelectItem(itemData);
        infoView.Select(itemData);
    }

    public void UpdateView()
    {
        inventoryView.UpdateView();
        infoView.UpdateView();
        UpdateCurrency();
    }

    public void UpdateCurrency()
    {
        // The enum's number doubles as the item id, for the icon as well as the amount held.
        int currency = (int)ItemSystem.GetCostumePrestigeType(selectedGorupId);
        imgCurrencyIcon.Picture = ResourceManager.GetItemIcon(currency);
        txtCurrencyAmount.Text = Utils.GetThousandCommaText(ItemSystem.GetAmount(currency));
    }

    public void OnClickShowHeroInfo()
    {
        goHeroInfoView.Open();
        goHeroInfoView.UpdateView();
    }

    [PublicAPI]
    public void OnClickHideHeroInfo() => goHeroInfoView.OnClickClose();

    protected override void Created()
    {
        inventoryView.OnSelectItem = SelectItem;
        infoView.Init();
        infoView.OnUpdate = UpdateView;
    }
}
