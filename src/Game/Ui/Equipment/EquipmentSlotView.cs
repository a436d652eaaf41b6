using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>What the hero wears in one place. A tap opens the inventory of that place.</summary>
public class EquipmentSlotView : Component
{
    const float Hop = 1.15f;

    public eItemMainType mainType;
    public int subType, index;

    CellItemView cellView = null!;
    SceneObject goEmpty = null!, goBetter = null!;
    Spark fx = null!;

    IItemData? _bindedItem;

    /// <summary>For screens that only show the gear: no badge invites a tap.</summary>
    public bool IsReadOnly { get; set; }

    public CellItemView CellView => cellView;
    public GearPlace Place => new(mainType, subType, index);

    public virtual void Init(IItemData? item)
    {
        _bindedItem = item;
        goEmpty.SetActive(item is null);
        goBetter.SetActive(!IsReadOnly && Place.HasBetter && Get<ContentUnlockButton>() is not { IsLocked: true });
        cellView.InitCell(eItemCellViewType.HERO_INFO, item);
    }

    public void PlayFx()
    {
        fx.Play();
        Utils.TweenBounceObject(Object, Hop);
    }

    public void OnClickSlot() =>
        PopupManager.Show<PopupEquipmentInventory>()?.QuickSelectGear(mainType, subType, index, _bindedItem);
}
