namespace Thornvale.Game.Ui.Equipment;

/// <summary>The armour of one type.</summary>
public sealed class ArmorInventoryView : InventoryView
{
    readonly List<CellItemView> listCellItem = [];

    SceneObject trCellRoot = null!;
    Label txtTitle = null!;

    public override IEnumerable<CellItemView> Cells => listCellItem;

    protected override void Fill(GearPlace place)
    {
        var type = (eArmorType)place.SubType;
        FillColumn(listCellItem, trCellRoot, PDManager.Data.Armor.DicItems.Values.Where(armor => armor.ArmorType == type));
        txtTitle.TextLocalize("Gear_" + type.ToEnumString());
    }
}
