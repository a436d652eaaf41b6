/*
 * Offers the costumes of a selection list as cells and shows the selected one in detail, either to
 * look at or to take. Show loads the rows, builds the cells and selects the first; a later click
 * on a cell comes back through UpdateSelect. That method stores the item in _selectedItem, from
 * which the buttons, figure and skill panel are drawn. In select mode OnClickSelect closes the
 * popup, grants the costume and plays the reveal.
 */
using JetBrains.Annotations;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>Shows the costumes that a reward lets the player choose from, to look at or to take one.</summary>
[Popup(ePopupType.COSTUME_SELECT)]
public sealed class PopupCostumeSelect : PopupBase
{
    /// <summary>
    /// Rows of this group are offered only under the old pass system, rows of other groups only
    /// under the new one.
    /// </summary>
    const int OldPassGroup = 1;

    CellRepeater trRoot = null!;
    CellItemCostumeView cellCostume = null!;
    FigureView skeleton = null!;
    Label txtTitle = null!, txtCostumeName = null!, txtSkillName = null!, txtSkillDesc = null!, txtSkillCool = null!, txtWeaponType = null!;
    Image imgGrade = null!, imgAttribute = null!, imgSkillIcon = null!, imgWeaponType = null!;
    PassiveSkillLine passiveLine = null!;
    SceneObject goSkillIconActive = null!, goSkillIconPassive = null!, goSelectOn = null!, goSelectOff = null!, goOk = null!;

    List<RewardData> listData = [];
    List<CellItemCostumeView> listCell = [];
    ItemDataCostume? _selectedItem;
    /// <summary>
    /// The costume the figure last wore, so that a refresh with the same selection does not dress
    /// it again.
    /// </summary>
    int shownId;

    /// <summary>True until the opener calls <see cref="SetViewMode"/>, so nothing is granted by default.</summary>
    bool viewMode = true;

    /// <summary>Called once the chosen costume has been added.</summary>
    public Action? OnSelectComplete { get; set; }

    /// <summary>
    /// 0 means that nothing is selected, which turns the select button into its inactive form.
    /// </summary>
    int _selectedId => _selectedItem?.Id ?? 0;

    public override void Show()
    {
        base.Show();
        InitData();
        InitCell();
        // The cells must exist by now, because UpdateSelect marks those in listCell. An empty list
        // selects null, and the info methods then return early.
        UpdateSelect(listData.Count > 0 ? CostumeFigures.Find(listData[0].Spec.id) : null);
    }

    public void SetViewMode(bool value)
    {
        viewMode = value;
        UpdateView();
    }

    [PublicAPI]
    public void SetOnComplete(Action action) => OnSelectComplete = action;

    public void OnClickSelect() => _ = TryGetReward();

    public void OnClickInactiveSelect() => PopupManager.ShowToast("PopupCostumeSelect_Please_Select".Localize());

    public void InitData()
    {
        bool isOldPass = PDManager.Data.SeasonPass.IsOldPassSystem();
        // A row stays when both tests agree: with the old pass, group 1 gives true == true and
        // group 2 gives false == true, so only group 1 is kept.
        listData = [.. SpecCall.GetCostumeSelectList()
            .Where(row => (row.group_id == OldPassGroup) == isOldPass && row.item_id != 0).Select(static row => new RewardData(row.item_id, 1))];
    }

    public void InitCell() => listCell = trRoot.Show(listData.Index(), cellCostume, (cell, entry) =>
    {
        var costume = CostumeFigures.Find(entry.Item.Spec.id);
        // The cell is bound to a RewardData, but the click handler casts what it gets back, so the
        // cell must hand over an ItemDataCostume.
        cell.CellItem.InitCell(eItemCellViewType.COS_SELECT, entry.Item, item => UpdateSelect((ItemDataCostume)item));
        cell.CellItem.SetAttributeBonus(false, (eAttributeType)costume.SpecCostume.attribute);
        cell.SetBackground(entry.Index);
    });

    public void UpdateSelect(ItemDataCostume? item)
    {
        _selectedItem = item;
        foreach (var cell in listCell) cell.CellItem.SetSelected(cell.CellItem.BindedData!.Id == _selectedId);
        UpdateView();
    }

    public void UpdateView()
    {
        // Just one of the three buttons is on: OK in view mode, otherwise the active or the
        // inactive select button, depending on the selection.
        goSelectOn.SetActive(!viewMode && _selectedId != 0);
        goSelectOff.SetActive(!viewMode && _selectedId == 0);
        goOk.SetActive(viewMode);
        txtTitle.TextLocalize(viewMode ? "PopupCostumeSelect_Title_View" : "PopupCostumeSelect_Title_Select");
        UpdateCostumeInfo();
        UpdateSkillInfo();
    }

    public void UpdateCostumeInfo()
    {
        if (_selectedItem is not { } costume) return;

        UpdateCostumeInfo_Skeleton();
        txtCostumeName.Text = costume.Name();
        imgGrade.Picture = ResourceManager.GetGrade2Resource(costume.SpecItem);
        imgAttribute.Picture = costume.AttributeIcon();
    }

    public void UpdateCostumeInfo_Skeleton()
    {
        if (_selectedId == shownId) return;

        shownId = _selectedId;
        skeleton.Dress(shownId);
    }

    public void UpdateSkillInfo()
    {
        if (_selectedItem is not { } costume) return;

        imgWeaponType.Picture = costume.WeaponIcon();
        txtWeaponType.TextLocalize("Weapon_Type_" + costume.WeaponType.ToEnumString());
        var skills = ShownSkill.Of(costume);
        passiveLine.Show(skills);
        txtSkillCool.Text = skills.Count > 0 ? skills[0].Usage : "";
        // The cooldown text is set before this exit, so it is emptied for a costume without
        // skills; the lines below need skills[0].
        if (skills.Count == 0) return;

        var skill = skills[0];
        goSkillIconActive.SetActive(skill.IsActive);
        goSkillIconPassive.SetActive(!skill.IsActive);
        imgSkillIcon.Picture = skill.Icon;
        txtSkillName.Text = skill.Name;
        skill.Describe(txtSkillDesc);
    }

    async GameTask TryGetReward()
    {
        var costume = CostumeFigures.Find(_selectedId);
        // Read before the grant, so that the comparison after it can tell a first unlock from a
        // duplicate.
        bool wasOwned = costume.Unlocked;
        OnClickClose();
        var rewards = ChosenCostume.Grant(costume.SpecItem, OnSelectComplete);
        // The id is passed as a first-time one only if the grant turned Unlocked from false to
        // true; this decides whether a top-grade costume gets its own presentation.
        await PopupSummonCostumeProduction.Present(rewards, !wasOwned && costume.Unlocked ? [costume.Id] : [], isNormal: false);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_SEASON);
    }
}
