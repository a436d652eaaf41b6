using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>A tab for each place in which the hero wears something. Filter and order stay as they are from one tab to the next.</summary>
public sealed class HeroInfoGearView : Component
{
    TabGroup tabGroup = null!, tabGroupDream = null!;
    WeaponInventoryView weaponView = null!;
    ArmorInventoryView armorView = null!;

    eHeroInventoryViewType _viewType;
    eHeroInventorySortingType _sortingType;

    public GearPlace Place { get; private set; } = GearPlace.None;

    InventoryView? Shown => Place.MainType switch
    {
        eItemMainType.WEAPON => weaponView,
        eItemMainType.ARMOR => armorView,
        _ => null,
    };

    public void Init()
    {
        InitTheme();
        var player = PDManager.Data;
        Subscribe(player.Weapon.OnEquippedItemUpdated, UpdateView);
        Subscribe(player.Armor.OnEquippedItemUpdated, UpdateView);
        UpdateView();
    }

    /// <summary>The dream has weapons only.</summary>
    public void InitTheme()
    {
        bool isDream = InGameManager.Theme == eGameTheme.DREAM;
        if (isDream && Place.MainType == eItemMainType.ARMOR) ResetMainType();
        tabGroupDream.Object.SetActive(isDream);
        tabGroup.Object.SetActive(!isDream);
    }

    public TabGroup GetTabGroup() => InGameManager.Theme == eGameTheme.DREAM ? tabGroupDream : tabGroup;

    /// <summary>A place that has no tab changes nothing.</summary>
    public void SetView(eItemMainType mainType, int subType, int index) =>
        GetTabGroup().Select(GearPlace.All.ToList().IndexOf(new GearPlace(mainType, subType, index)));

    public void SetInfo(IItemData? item)
    {
        Shown?.UpdateInfo(item);
        Shown?.ScrollToSelected();
    }

    public void UpdateView() => Shown?.UpdateView(true);

    /// <summary>The next tab counts as another one, whichever it is.</summary>
    public void ResetMainType() => Place = GearPlace.None;

    public void ChangeViewType(eHeroInventoryViewType viewType)
    {
        _viewType = viewType;
        Rebuild();
    }

    public void ChangeSortingType(eHeroInventorySortingType sortingType)
    {
        _sortingType = sortingType;
        Rebuild();
    }

    void OnTabSelectEvent(int id)
    {
        if (GearPlace.All[id] == Place) return;
        Place = GearPlace.All[id];
        weaponView.Object.SetActive(Shown == weaponView);
        armorView.Object.SetActive(Shown == armorView);
        Shown!.Init(Place, _viewType, _sortingType);
        SetInfo(Place.Worn);
    }

    void Rebuild()
    {
        Shown!.Init(Place, _viewType, _sortingType);
        Shown.UpdateInfo(Shown.InfoView.BindedData);
    }
}
