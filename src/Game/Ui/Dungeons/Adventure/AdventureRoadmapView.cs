/*
 * Builds one cell for each scenario stage on the first SetInfo and later only refreshes which one
 * is highlighted. Selection travels in a loop: Select scrolls the strip, LateUpdate sees which
 * stage has reached the middle and hands it to the parent tab, and the tab answers through SetInfo
 * with the new target.
 */
namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The strip of story chapters. The one nearest its middle is the tab's target.</summary>
public sealed class AdventureRoadmapView : Component
{
    CellRepeater trRoot = null!;
    CellAdventureSeason cellTemplate = null!;
    SnapStrip scrollSnap = null!;

    List<CellAdventureSeason> listCell = [];
    List<SpecStage> listStage = [];
    SpecStage? targetStage;
    bool initialized;

    TabContentAdventure parent => Object.GetInParents<TabContentAdventure>()!;

    public void SetInfo(SpecStage data)
    {
        targetStage = data;
        if (initialized)
        {
            UpdateCellSelected();
            return;
        }

        // The target is already stored here, because InitCell compares each stage with it to mark
        // the selected cell.
        initialized = true;
        listStage = [.. SpecCall.GetStageByType(eStageType.DUNGEON_SCENARIO)];
        scrollSnap.StartPanel = listStage.IndexOf(data);
        InitCell();
    }

    public void InitCell() => listCell = trRoot.Show(listStage, cellTemplate, (cell, stage) =>
    {
        cell.roadmapView = this;
        cell.InitCell(stage, stage == targetStage, stage == listStage[^1]);
    });

    public void UpdateCellSelected()
    {
        for (int i = 0; i < listCell.Count; i++) listCell[i].SetSelected(listStage[i] == targetStage);
    }

    public void Select(SpecStage data, bool isAnimated = true)
    {
        Utils.ForceLayoutRebuild(scrollSnap.Scroll.Content);
        scrollSnap.GoTo(listStage.IndexOf(data), isAnimated);
    }

    protected override void LateUpdate()
    {
        // A negative index means no cell to report. The comparison with targetStage keeps the tab
        // from being refreshed in each frame while the strip rests.
        if (scrollSnap.Scroll.IndexInMiddle() is >= 0 and var index && listStage[index] != targetStage) parent.SelectStage(listStage[index]);
    }
}
