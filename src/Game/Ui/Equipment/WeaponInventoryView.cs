using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>The weapons of one slot: its two families side by side.</summary>
public sealed class WeaponInventoryView : InventoryView
{
    readonly List<CellItemView> listCellItemLeft = [], listCellItemRight = [];

    SceneObject trCellRoot_Left = null!, trCellRoot_Right = null!;
    Label txtTitle = null!, txtLeft = null!, txtRight = null!;
    GuidePointer guidePointer = null!;

    int slot;

    public override IEnumerable<CellItemView> Cells => listCellItemLeft.Concat(listCellItemRight);

    protected override CellItemView? GuidedCell =>
        AskedFamily is { } family && PDManager.Data.Weapon.GetHighestRarityWeapon(family) is { } best
            ? Cells.FirstOrDefault(cell => cell.BindedData == best)
            : null;

    static eWeaponType? AskedFamily => PDManager.Data.GuideMission switch
    {
        { Done: true } => null,
        { Type: eMissionType.EQUIP_WEAPON_GATLING } => eWeaponType.GATLING,
        { Type: eMissionType.EQUIP_WEAPON_SPEAR } => eWeaponType.SPEAR,
        { Type: eMissionType.EQUIP_WEAPON_SHAN } => eWeaponType.SHAN,
        _ => null,
    };

    public override void ScrollToSelected()
    {
        PointAt(GuidedCell);
        base.ScrollToSelected();
    }

    protected override void Fill(GearPlace place)
    {
        var types = PlayerWeapon.GetEquippableTypeBySlot(place.Index);
        FillFamily(listCellItemLeft, trCellRoot_Left, txtLeft, types[0]);
        FillFamily(listCellItemRight, trCellRoot_Right, txtRight, types[1]);
        slot = place.Index;
        WriteTitle();
    }

    /// <summary>The language may have changed while the list was closed.</summary>
    protected override void Enabled() => WriteTitle();

    void WriteTitle() => txtTitle.Text = $"{"PopupEqInventory_Weapon_Title".Localize()} {new string('I', slot + 1)}";

    void FillFamily(List<CellItemView> cells, SceneObject root, Label heading, eWeaponType type)
    {
        FillColumn(cells, root, PDManager.Data.Weapon.DicItems.Values.Where(weapon => weapon.WeaponType == type));
        heading.TextLocalize("Gear_" + type.ToEnumString());
    }

    void PointAt(CellItemView? cell)
    {
        guidePointer.Object.SetActive(false);
        if (cell is null) return;
        guidePointer.Object.SetParent(cell.Object, keepsWorldPlace: false);
        guidePointer.bindedRoot = cell.Object;
        guidePointer.Object.SetActive(true);
    }
}
