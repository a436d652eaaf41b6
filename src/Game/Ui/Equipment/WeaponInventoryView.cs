/*
 * Lists the weapon rows of one slot in two columns, one for each family that the slot can equip.
 * Init wraps the slot index in a GearPlace for the base class, and Fill takes the index back out
 * of it and builds both columns and their labels. Cells joins the columns, left first, so a search
 * for the guided cell covers both. While a guide mission asks for one of these families,
 * ScrollToSelected puts the pointer on the player's highest-rarity weapon of it.
 */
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

    /// <summary>
    /// Null when no mission asks for a family, when the player has no best weapon in it, or when
    /// that weapon is not listed in this slot. PointAt then leaves the arrow hidden.
    /// </summary>
    protected override CellItemView? GuidedCell =>
        AskedFamily is { } family && PDManager.Data.Weapon.GetHighestRarityWeapon(family) is { } best
            ? Cells.FirstOrDefault(cell => cell.BindedData == best)
            : null;

    /// <summary>
    /// The finished case comes first, so a completed mission yields no family even though its type
    /// would still match below.
    /// </summary>
    static eWeaponType? AskedFamily => PDManager.Data.GuideMission switch
    {
        { Done: true } => null,
        { Type: eMissionType.EQUIP_WEAPON_GATLING } => eWeaponType.GATLING,
        { Type: eMissionType.EQUIP_WEAPON_SPEAR } => eWeaponType.SPEAR,
        { Type: eMissionType.EQUIP_WEAPON_SHAN } => eWeaponType.SHAN,
        _ => null,
    };

    public void Init(int index, eHeroInventoryViewType viewType, eHeroInventorySortingType sortingType) =>
        Init(new GearPlace(eItemMainType.WEAPON, 0, index), viewType, sortingType);

    /// <summary>The weapon rows of the left column, in table order.</summary>
    public IEnumerable<SpecItem> GetListedFirstItemSpec() => RowsOf(PlayerWeapon.GetEquippableTypeBySlot(slot)[0]);

    /// <summary>The weapon rows of the right column, in table order.</summary>
    public IEnumerable<SpecItem> GetListedSecondItemSpec() => RowsOf(PlayerWeapon.GetEquippableTypeBySlot(slot)[1]);

    public override void OnViewTypeToggleChanged(bool showsAll)
    {
        base.OnViewTypeToggleChanged(showsAll);
        SoundManager.PlayClick();
    }

    public override void ScrollToSelected()
    {
        PointAt(GuidedCell);
        base.ScrollToSelected();
    }

    protected override void Fill(GearPlace place)
    {
        // Stored before anything else, because the row queries and WriteTitle read the field and
        // not the parameter.
        slot = place.Index;
        var types = PlayerWeapon.GetEquippableTypeBySlot(slot);
        FillColumn(listCellItemLeft, trCellRoot_Left, GetListedFirstItemSpec().Select(RecordOf));
        FillColumn(listCellItemRight, trCellRoot_Right, GetListedSecondItemSpec().Select(RecordOf));
        txtLeft.TextLocalize("Gear_" + types[0].ToEnumString());
        txtRight.TextLocalize("Gear_" + types[1].ToEnumString());
        WriteTitle();
    }

    /// <summary>The language may have changed while the list was closed.</summary>
    protected override void Enabled() => WriteTitle();

    void WriteTitle() => txtTitle.Text = $"{"PopupEqInventory_Weapon_Title".Localize()} {new string('I', slot + 1)}";

    static IEnumerable<SpecItem> RowsOf(eWeaponType type) => SpecCall.GetAllItemByType(eItemMainType.WEAPON).Where(row => row.sub_type == (int)type);

    /// <summary>
    /// Looks the record up by row id, so the player data must hold one for every listed row,
    /// whether or not the weapon is owned.
    /// </summary>
    static IItemData RecordOf(SpecItem row) => PDManager.Data.Weapon.DicItems[row.id];

    void PointAt(CellItemView? cell)
    {
        // Hidden first, so a null cell leaves no arrow from an earlier call, and the pointer has
        // its new parent and root before it is shown again.
        guidePointer.Object.SetActive(false);
        if (cell is null) return;
        guidePointer.Object.SetParent(cell.Object, keepsWorldTransform: false);
        guidePointer.bindedRoot = cell.Object;
        guidePointer.Object.SetActive(true);
    }
}
