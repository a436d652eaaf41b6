using JetBrains.Annotations;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>The place for an item's set in the information panel. No item belongs to a set, so it only keeps its detail popup closed.</summary>
[PublicAPI]
public sealed class InventoryInfoItemSetView : Component
{
    SceneObject goPopup = null!;

    public void InitView(IItemData? item)
    {
        UnsubscribeAll();
        if (item is null) return;
        Subscribe(ItemSystem.ChangesOf(item.Id), UpdateView);
        UpdateView();
    }

    public void UpdateView() => goPopup.SetActive(false);

    /// <summary>Does nothing, because there is no set to describe.</summary>
    public void OnClickDetail() { }
}

/// <summary>Marks an item cell of the information panel. The <see cref="Widgets.CellItemView"/> on the same element draws it.</summary>
[PublicAPI]
public sealed class InventoryInfoItemCell : Component;
