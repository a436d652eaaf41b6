/*
 * Binds each level to a cell and an information view, and coordinates the views that open on top
 * of them. Show hides all of these, loads the data and subscribes to the day change, which reloads
 * everything. A click on a cell opens the matching information view, and from there the requests
 * for preset or sweep come back to this popup.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The three attribute dungeon levels with their high scores and tickets; each opens its information view.</summary>
[Popup(ePopupType.DUGNEON_ATTRIBUTE)]
public sealed class PopupAttributeDungeon : PopupBase
{
    /// <summary>
    /// The order fixes which item cell shows which stone, and which ticket timer is tried first.
    /// </summary>
    static readonly eAttributeType[] Elements = [eAttributeType.FIRE, eAttributeType.ICE, eAttributeType.LIGHTNING];

    AttributeSweepView attributeSweepView = null!;
    DungeonPresetView? dungeonPresetView = null;
    List<CellAttributeDungeonLevel> listCellLevel = null!;
    List<AttributeDungeonInfoView> listDungeonInfo = null!;
    List<CellItemView> listCellItem = null!;
    SceneObject goRechargeRoot = null!;
    Label txtRechargeTime = null!;

    public override void Show()
    {
        base.Show();
        attributeSweepView.Object.SetActive(false);
        dungeonPresetView?.Object.SetActive(false);
        foreach (var view in listDungeonInfo) view.Object.SetActive(false);
        UpdateData();
        Subscribe(TimeManager.OnNextDay, UpdateData);
    }

    public override void UpdateData()
    {
        InitCellLevel();
        InitCellItem();
        UpdateView();
        // Hidden views are skipped, since they refresh themselves in Show.
        foreach (var view in listDungeonInfo)
            if (view.Object.IsActive) view.UpdateView();
    }

    public void InitCellLevel()
    {
        var listStage = SpecCall.GetStageByType(eStageType.DUNGEON_ATTRIBUTE);
        var listDungeonCondition = DungeonSystem.AttributeConditions();
        // Cells, information views, stages and conditions are matched by index, so the other three
        // lists need at least as many entries as there are cells.
        for (int k = 0; k < listCellLevel.Count; k++)
        {
            listDungeonInfo[k].Init(listStage[k], listDungeonCondition[k]);
            // A cell's enter click only opens the information view, while its sweep click goes
            // straight to the sweep view.
            listCellLevel[k].SetData(listStage[k], listDungeonCondition[k], (stage, _) => OnClickEnter(stage.stage_order), ShowSweep);
        }
    }

    public void InitCellItem()
    {
        // The amount is 0 because the cell stands for the kind of reward, not for a quantity.
        foreach (var (cell, element) in listCellItem.Zip(Elements))
            cell.InitCell(eItemCellViewType.DUNGEON_REWARD, new RewardData((int)ItemSystem.GetAttributeStoneTypeByAttributeType(element), 0));
    }

    /// <summary>The recharge line: the timer of the first element that has one.</summary>
    public void UpdateView()
    {
        // Tickets are checked in the order of Elements, and the search stops at the first one with
        // periodic data. If none has any, the timer is null, the line is hidden and its text
        // emptied.
        var timer = Elements.Select(static element => (int)ItemSystem.GetAttributeDungeonTicketByAttributeType(element))
            .Select(static ticket => PDManager.Data.Periodic.GetData(ePeriodicKey.DUNGEON_TICKET, ticket)).FirstOrDefault(static found => found is not null);
        goRechargeRoot.SetActive(timer is not null);
        txtRechargeTime.Text = timer is null ? "" : "AttributeDungeon_Recharge_Time_Desc".Localize(Utils.GetLeftTime(timer.LeftTime));
    }

    /// <summary>
    /// Matches by the view's attribute number, not its list position; without a match nothing
    /// opens.
    /// </summary>
    public void OnClickEnter(int stageOrder) => listDungeonInfo.Find(view => (int)view.AttributeType == stageOrder)?.Show();

    public void ShowPreset(SpecStage stageData, SpecDungeonCondition conditionData)
    {
        // Built at the first request and kept for later ones.
        dungeonPresetView ??= BuildLate<AttributeDungeonPresetView>();
        dungeonPresetView.Open();
        dungeonPresetView.SetData(stageData, conditionData, eDungeonType.NONE);
    }

    /// <summary>
    /// UpdateView is passed along as the sweep view's callback, so that the recharge line can be
    /// redrawn.
    /// </summary>
    public void ShowSweep(SpecStage stageData, SpecDungeonCondition conditionData) => attributeSweepView.SetData(stageData, conditionData, UpdateView);
}
