/*
 * Pairs the relic list with a detail view that changes nothing. Show fills the list, whose
 * automatic choice arrives in SelectItem, so Created must have set that callback by then.
 */
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Relics;

/// <summary>Shows the relics that work in a dream.</summary>
[Popup(ePopupType.RELIC_DREAM)]
public sealed class PopupRelicDream : PopupBase
{
    RelicInventoryView inventoryView = null!;
    RelicInfoViewDream infoView = null!;

    public override void Show()
    {
        base.Show();
        // In the dream theme the list ignores this group id.
        inventoryView.SelectCategory(1);
    }

    public void SelectItem(IItemData itemData)
    {
        inventoryView.SelectItem(itemData);
        infoView.Select(itemData);
    }

    public void UpdateView()
    {
        inventoryView.UpdateView();
        infoView.UpdateInfo();
    }

    protected override void Created()
    {
        inventoryView.OnSelectItem = SelectItem;
        infoView.OnUpdate = UpdateView;
    }
}
