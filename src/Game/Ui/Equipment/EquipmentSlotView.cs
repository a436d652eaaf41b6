/*
 * Draws one slot from the item given to Init and keeps that item, so that a click can hand it to
 * the inventory. HeroEquipmentView calls Init again with Place.Worn on each refresh, so Init has
 * to set its parts for a filled and an empty slot alike. It also reads IsReadOnly, which must
 * therefore be set first.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>One equipment slot. A click opens the inventory on its tab.</summary>
public class EquipmentSlotView : Component
{
    const float Hop = 1.15f;

    public eItemMainType mainType;
    public int subType, index;

    CellItemView cellView = null!;
    SceneObject goEmpty = null!, goBetter = null!;
    RedDotUI growthDot = null!;
    Spark fx = null!;

    protected IItemData? BindedItem { get; private set; }

    /// <summary>Ignores clicks and hides the badge, for screens that only display the gear.</summary>
    public bool IsReadOnly { get; set; }

    public CellItemView CellView => cellView;
    public eItemMainType MainType => mainType;
    public int SubType => subType;
    public int Index => index;
    public GearPlace Place => new(mainType, subType, index);

    public virtual void Init(IItemData? item)
    {
        BindedItem = item;
        goEmpty.SetActive(item is null);
        // A slot without a ContentUnlockButton yields null, which does not match the pattern, and
        // so counts as unlocked.
        goBetter.SetActive(!IsReadOnly && Place.HasBetter && Get<ContentUnlockButton>() is not { IsLocked: true });
        growthDot.SetKey(IsReadOnly || item is null ? "" : RedDotManager.GrowthOf(item));
        cellView.InitCell(eItemCellViewType.HERO_INFO, item);
    }

    public void PlayFx()
    {
        fx.Play();
        Utils.TweenBounceObject(Object, Hop);
    }

    public void OnClickSlot()
    {
        if (!IsReadOnly) PopupEquipmentInventory.ShowAt(Place)?.QuickSelectGear(mainType, subType, index, BindedItem);
    }
}
