/*
 * Sells a chain of products of which only the next unbought one can be bought. Chain.PayedStep
 * decides which steps are checked, which one is for sale and whether the chain is complete, while
 * _curSelectedStepIdx is only the tab being looked at. Enabling runs Init, which needs listShopId
 * filled, loads the rows and selects a tab; the tab event then redraws. In a weapon chain the
 * player may first have to choose a weapon, which is stored in the purchase data and read back for
 * the preview and the purchase.
 */
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Shop;

/// <summary>A chain of products that are bought in order, with one tab for each step.</summary>
public sealed class CellShopStepUpView : CellShopSpecialViewBase
{
    /// <summary>The preview of the weapon or pet that a step delivers.</summary>
    public sealed class SelectableItemInfo
    {
        /// <summary>
        /// Counts from 0, like the tab index it is compared with.
        /// </summary>
        public int stepIdx;
        public SceneObject goSlot = null!;
        public CellItemView cellItem = null!;
        public SceneObject? goTextDesc;
    }

    readonly List<SpecShop> _listShopSpec = [];

    UCTabGroup tabGroup = null!;
    List<SceneObject> listGoStep = null!, listGoStepCheck = null!, listGoStepRedDot = null!;
    List<Label> listTxtStepTitle = null!, listTxtCost = null!;
    List<SelectableItemInfo> listSelectableItemInfo = [];
    List<CellItemView> listCellSelectableItems = [];
    SceneObject goBtnBuyOn = null!, goBtnBuyOff = null!, goComplete = null!;
    SceneObject? goFoxGradePoint = null, goItemSelect = null;
    Label? txtFoxGradePoint = null;
    Image imgProduct = null!;
    ShopItemAmountChecker contents = null!;

    /// <summary>
    /// Starts at -1 so that the first selection, even of tab 0, differs from it and draws the cell.
    /// </summary>
    int _curSelectedStepIdx = -1;

    public eStepUpPackageType stepUpType { get; set; }

    /// <summary>In step order.</summary>
    public List<int> listShopId { get; set; } = [];

    StepUpPackageData Chain => PDManager.Data.Purchase.GetStepUpData(stepUpType);
    bool IsWeaponChain => stepUpType == eStepUpPackageType.WEAPON;

    /// <summary>The number of steps bought, which is also the index of the next one.</summary>
    public int GetUserHighestStep() => Chain.PayedStep;

    public bool IsPayedAll() => GetUserHighestStep() >= listShopId.Count;

    public void Init()
    {
        // Init runs each time the cell is enabled, so the old rows have to go first.
        _listShopSpec.Clear();
        _listShopSpec.AddRange(listShopId.Select(static id => SpecCall.GetSpecShop(id)!));
        tabGroup.OnTabSelectEvent.Add(OnTabSelectEvent);
        SelectNextStep();
    }

    public void OnTabSelectEvent(int index)
    {
        if (index == _curSelectedStepIdx) return;
        _curSelectedStepIdx = index;
        UpdateView();
    }

    public override void UpdateView()
    {
        // Each redraw closes the weapon picker, which is also how it closes after a choice.
        goItemSelect?.SetActive(false);
        goComplete.SetActive(IsPayedAll());
        // UpdateState passes on only a changed state. A repeated Complete would otherwise
        // overwrite the remembered list place with the cell's place at the end.
        UpdateState(IsPayedAll() ? eShopProductState.Complete : eShopProductState.On);
        // From here on the next step is a real one, below the number of steps.
        if (IsPayedAll()) return;

        int next = GetUserHighestStep();
        listGoStep.ShowOnly(_curSelectedStepIdx);
        listGoStepRedDot.ShowOnly(next);
        // With 2 of 4 steps bought, steps 0 and 1 are checked, step 2 has the red dot and is the
        // only tab with an active buy button. The titles count from 1 to 4.
        for (int i = 0; i < listShopId.Count; i++)
        {
            listTxtStepTitle[i].TextLocalize("Shop_Product_StepTitle", i + 1);
            listGoStepCheck[i].SetActive(i < next);
        }
        goBtnBuyOn.SetActive(_curSelectedStepIdx == next);
        goBtnBuyOff.SetActive(_curSelectedStepIdx != next);
        ShowStep(_listShopSpec[_curSelectedStepIdx]);
    }

    public void OnClickPurchase() => _ = TryPurchase();

    public void OnClickDisabledButton()
    {
        // A step that is already bought gives no message; only the later ones wait for an earlier
        // product.
        if (_curSelectedStepIdx >= GetUserHighestStep()) PopupManager.ShowToast("Shop_Product_StepUpWeapon_Toast_BuyPrevProduct".Localize());
    }

    public void OnClickSelectItems()
    {
        // The choice is open only for the step that is for sale, so a bought step keeps its
        // weapon.
        if (!IsWeaponChain || _curSelectedStepIdx != GetUserHighestStep()) return;
        goItemSelect?.SetActive(true);
        var weapons = StepUpChains.WeaponsAt(_curSelectedStepIdx);
        foreach (var (i, cell) in listCellSelectableItems.Index())
        {
            cell.Object.SetActive(i < weapons.Count);
            if (i < weapons.Count) cell.InitCell(eItemCellViewType.REWARD, new RewardData(weapons[i], 1), OnSelectItem);
        }
    }

    public void OnSelectItem(IItemData item)
    {
        // Selections are stored by step number from 1, the tabs count from 0: the choice on tab 2
        // is stored under 3. TryPurchase and PreviewOf read with the same shift.
        Chain.Select(_curSelectedStepIdx + 1, item.Id);
        _ = PDManager.SaveImmediately(eUserData.Purchase);
        StartRoutine(RedrawNextFrame());
    }

    public GameTask TryPurchase()
    {
        // A step that offers no weapons can be bought without a choice, even in a weapon chain.
        bool needsChoice = IsWeaponChain && StepUpChains.WeaponsAt(_curSelectedStepIdx).Count > 0;
        // A selection of 0 means none yet. UpdateView follows SelectNextStep because after the
        // last step the tab stays the same, and OnTabSelectEvent ignores a repeat.
        if (!needsChoice || Chain.SelectionOf(_curSelectedStepIdx + 1) != 0) return Buy(_listShopSpec[_curSelectedStepIdx], (Action)SelectNextStep + UpdateView);

        PopupManager.ShowToast("Shop_Product_StepUpWeapon_Toast_SelectWeapon".Localize());
        return GameTask.Done;
    }

    protected override void Enabled() => Init();

    /// <summary>
    /// A complete chain has no next step, so its last tab is taken: 3 of 3 bought gives index 2.
    /// </summary>
    void SelectNextStep() => tabGroup.Select(Math.Min(GetUserHighestStep(), listShopId.Count - 1));

    void ShowStep(SpecShop row)
    {
        foreach (var cost in listTxtCost) cost.Text = row.PriceText();
        goFoxGradePoint?.SetActive(row.fox_grade_exp > 0);
        txtFoxGradePoint?.Text = $"+{row.fox_grade_exp}";
        imgProduct.Picture = ResourceManager.GetItemIcon(row.item_id);
        // Check reads shopId, so the id must be set before the call.
        contents.shopId = row.id;
        contents.Check();

        foreach (var slot in listSelectableItemInfo)
        {
            slot.goSlot.SetActive(slot.stepIdx == _curSelectedStepIdx);
            slot.goTextDesc?.SetActive(slot.stepIdx == GetUserHighestStep());
            // Only the slot of the shown step gets an item. It is 0, and the item cell hidden,
            // while no weapon is chosen or when the package of another chain holds no pet.
            int item = slot.stepIdx == _curSelectedStepIdx ? PreviewOf(row) : 0;
            slot.cellItem.Object.SetActive(item != 0);
            if (item != 0) slot.cellItem.InitCell(eItemCellViewType.REWARD, new RewardData(item, 1));
        }
    }

    /// <returns>An item id; 0 while no weapon is chosen.</returns>
    int PreviewOf(SpecShop row) => IsWeaponChain
        ? Chain.SelectionOf(_curSelectedStepIdx + 1)
        : SpecCall.GetPackage(row.item_id).FirstOrDefault(static line => SpecCall.GetItemById(line.item_id)!.main_type == eItemMainType.PET)?.item_id ?? 0;

    IEnumerator<Pause> RedrawNextFrame()
    {
        yield return Pause.Frame;
        UpdateView();
    }
}
