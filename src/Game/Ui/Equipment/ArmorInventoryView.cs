/*
 * Shows the armour that fits one armour type in a single column with a matching title. Init packs
 * the type into a GearPlace as its subtype, and Fill casts it back to name the title.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>The armour of one type.</summary>
public sealed class ArmorInventoryView : InventoryView
{
    readonly List<CellItemView> listCellItem = [];

    SceneObject trCellRoot = null!;
    Label txtTitle = null!;

    public override IEnumerable<CellItemView> Cells => listCellItem;

    public void Init(eArmorType type, eHeroInventoryViewType viewType, eHeroInventorySortingType sortingType) =>
        Init(new GearPlace(eItemMainType.ARMOR, (int)type, 0), viewType, sortingType);

    protected override void Fill(GearPlace place)
    {
        FillColumn(listCellItem, trCellRoot, place.Fitting);
        txtTitle.TextLocalize("Gear_" + ((eArmorType)place.SubType).ToEnumString());
    }
}
