namespace Thornvale.Game.Ui.Equipment;

/// <summary>The inventory body, with a tab per equipment slot. Filter and sort order persist across tabs.</summary>
public sealed class HeroInfoGearView : Component
{
    TabGroup tabGroup = null!, tabGroupDream = null!;
    WeaponInventoryView weaponView = null!;
    ArmorInventoryView armorView = null!;

    eHeroInventoryViewType _viewType;
    eHeroInventorySortingType _sortingType;

    public GearPlace Place { get; private set; } = GearPlace.None;
    public eItemMainType MainType => Place.MainType;
    public int Index => Place.Index;

    /// <summary>The filter and the sort order. Setting them takes effect when a tab is selected.</summary>
    internal (eHeroInventoryViewType View, eHeroInventorySortingType Sorting) Listing
    {
        get => (_viewType, _sortingType);
        set => (_viewType, _sortingType) = value;
    }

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
        bool isDream = PDManager.Theme == eGameTheme.DREAM;
        if (isDream && Place.MainType == eItemMainType.ARMOR) ResetMainType();
        tabGroupDream.Object.SetActive(isDream);
        tabGroup.Object.SetActive(!isDream);
    }

    public TabGroup GetTabGroup() => PDManager.Theme == eGameTheme.DREAM ? tabGroupDream : tabGroup;

    /// <summary>Does nothing for a combination that has no tab.</summary>
    public void SetView(eItemMainType mainType, int subType, int index) =>
        GetTabGroup().Select(GearPlace.All.ToList().IndexOf(new GearPlace(mainType, subType, index)));

    public void SetInfo(IItemData? item)
    {
        Shown?.UpdateInfo(item);
        Shown?.ScrollToSelected();
    }

    public void UpdateView() => Shown?.UpdateView(true);

    /// <summary>Clears the selection, so that the next <see cref="SetView"/> rebuilds the list even for the same tab.</summary>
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

    public void OnTabSelectEvent(int id)
    {
        var chosen = id >= 0 && id < GearPlace.All.Count ? GearPlace.All[id] : GearPlace.None;
        if (chosen == Place) return;
        Place = chosen;
        weaponView.Object.SetActive(Shown == weaponView);
        armorView.Object.SetActive(Shown == armorView);
        InitList();
        SetInfo(Place.Worn);
    }

    void Rebuild()
    {
        InitList();
        Shown?.UpdateInfo(Shown.InfoView.BindedData);
    }

    void InitList()
    {
        if (MainType == eItemMainType.WEAPON) weaponView.Init(Index, _viewType, _sortingType);
        else if (MainType == eItemMainType.ARMOR) armorView.Init((eArmorType)Place.SubType, _viewType, _sortingType);
    }
}
