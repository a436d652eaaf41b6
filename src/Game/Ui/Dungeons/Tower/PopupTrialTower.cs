/*
 * Shows the tower as a scrolling list and details the selected floor below it. The first Show
 * loads the floors and becomes the list's source; each Show draws the player's floor at once while
 * a server check runs beside it, and draws again if the check moved the record. Clicking a row or
 * showing the current floor leads to UpdateInfo, which binds the floor and refreshes penalties,
 * preset and buttons. The list puts spacer cells before the floors, so cell indexes and listData
 * indexes differ by dummyCellCount.
 */
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The tower's floors, highest first, with the penalties and the loadout of the selected one.</summary>
[Popup(ePopupType.TRIAL_TOWER)]
public sealed class PopupTrialTower : PopupBase, ICellSource
{
    const int dummyCellCount = 3;
    const float CellHeight = 200, ScrollDelay = .2f, SecondsPerFloor = .05f, ShortestScroll = .5f, LongestScroll = 2;

    CellList scroller = null!;
    CellTrialTowerLevel cellTemplate = null!;
    TrialPresetView presetView = null!;
    FirstVisitHint goTutorialPopup = null!;
    SceneObject goEnterBtn = null!, goAllClear = null!;
    Label txtFloor = null!;
    Image imgPenaltyWeapon = null!;
    List<SceneObject> listPenaltyDescObject = null!;
    List<Label> listPenaltyDescText = null!;

    List<SpecStage> listData = [];
    SpecStage? _bindedSpec;
    int _prevOrder;
    bool _initialized, isAllClear;

    static DungeonData Tower => PDManager.Data.Dungeon.GetDungeon(eDungeonType.TRIAL_TOWER);

    public override void Show()
    {
        base.Show();
        if (!_initialized)
        {
            _initialized = true;
            // The floors must be loaded before the list gets its source, which counts and builds
            // cells from them.
            InitData();
            scroller.Source = this;
        }

        // Not awaited, so the popup does not wait for the server.
        _ = CheckCurrStageOrder();
        ShowCurrentFloor();
        DungeonMasterPack.ShowQueuedOffer();
        goTutorialPopup.ShowIf(PDManager.Data.ContentUnlock.FirstAccessToTrialTowerKey, OnHintRead);
    }

    /// <summary>
    /// Reversing relies on the floors coming in rising order; ShowCurrentFloor takes the first
    /// entry as the top floor.
    /// </summary>
    public void InitData() => listData = [.. SpecCall.GetStageByType(eStageType.DUNGEON_TRIAL_TOWER).Reverse()];

    /// <summary>Asks the server once for each new floor; its answer may move the player's record.</summary>
    public async GameTask CheckCurrStageOrder()
    {
        int floor = Tower.CurStage;
        if (_prevOrder == floor) return;

        await NetworkManager.RequestClearStageCheck(eStageType.DUNGEON_TRIAL_TOWER);
        // Stored only after the answer, so a request that throws is tried again at the next Show.
        // It takes the record as it is now, so a floor moved by the answer is not asked about
        // again.
        _prevOrder = Tower.CurStage;
        // The popup may have been closed during the wait.
        if (Tower.CurStage != floor && IsOpen) ShowCurrentFloor();
    }

    public int GetNumberOfCells(CellList list) => listData.Count + dummyCellCount;

    public float GetCellViewSize(CellList list, int dataIndex) => CellHeight;

    public CellTrialTowerLevel GetCellView(CellList list, int dataIndex)
    {
        var cell = list.Take(cellTemplate);
        // Indexes 0 to 2 are spacers, with the roof on 2, right above the top floor. Index 3 is
        // listData[0].
        if (dataIndex < dummyCellCount) cell.SetNone(isRoof: dataIndex == dummyCellCount - 1);
        else cell.SetData(listData[dataIndex - dummyCellCount], OnCellClick);
        return cell;
    }

    int ICellSource.CountCells(CellList list) => GetNumberOfCells(list);
    float ICellSource.SizeOf(CellList list, int index) => GetCellViewSize(list, index);
    Component ICellSource.CellOf(CellList list, int index) => GetCellView(list, index);

    public void OnCellClick(SpecStage spec) => UpdateInfo(spec);

    public void UpdateInfo(SpecStage spec)
    {
        _bindedSpec = spec;
        txtFloor.TextLocalize("TrialTower_Floor", spec.stage_order);
        UpdatePenaltyDesc();
        presetView.Object.SetActive(true);
        presetView.SetData(spec, null, eDungeonType.TRIAL_TOWER);
        UpdateBtn();
    }

    public void UpdateBtn()
    {
        goEnterBtn.SetActive(!isAllClear);
        // Grey marks a floor that cannot be entered; OnClickEnter makes the actual check and
        // explains it with a toast.
        goEnterBtn.Get<Button>()!.SetGrey(_bindedSpec!.stage_order != Tower.CurStage);
        goAllClear.SetActive(isAllClear);
    }

    public void UpdatePenaltyDesc()
    {
        // A floor without penalty data counts as having none, which hides every line and the icon.
        var penalties = SpecCall.GetPenaltyData(eDungeonType.TRIAL_TOWER, _bindedSpec!.id)?.dicValue ?? [];
        foreach (var (i, line) in listPenaltyDescObject.Index()) line.SetActive(i < penalties.Count);
        // Zip stops at the shorter side, so penalties beyond the number of labels are not written.
        // A share of 0.155 is shown as 15.5%.
        foreach (var (text, (penalty, share)) in listPenaltyDescText.Zip(penalties))
            text.TextLocalize($"Penalty_Desc_{penalty}", $"{Math.Round(share * 100.0, 2)}%");

        // The icon would otherwise be left over from another floor.
        var banned = penalties.Keys.FirstOrDefault(static penalty => penalty is >= eStagePenalty.NOT_AVAILABLE_RAPIER and <= eStagePenalty.NOT_AVAILABLE_SHAN,
            eStagePenalty.NONE);
        // The first penalty in the range of weapon bans gives the icon, and NONE stands for no
        // such ban. The enum number is also the sprite's index in the bundle.
        imgPenaltyWeapon.Object.SetActive(banned != eStagePenalty.NONE);
        if (banned != eStagePenalty.NONE) imgPenaltyWeapon.Picture = ResourceManager.GetBundle(eSpriteBundle.WEAPON_SWITCH_ICON).GetSprite((int)banned);
    }

    /// <summary>Any floor can be looked at, but only the current one entered.</summary>
    public void OnClickEnter()
    {
        if (_bindedSpec!.stage_order == Tower.CurStage && !isAllClear) presetView.OnClickEnter();
        else PopupManager.ShowToast("TrialTower_OnlyCurrent".Localize(Tower.CurStage));
    }

    /// <summary>The tower cannot be swept; the button only leads to the pack.</summary>
    public void OnClickSweep()
    {
        if (DungeonMasterPack.Require()) PopupManager.ShowToast("TrialTower_NoSweep".Localize());
    }

    public void OnClickTutorialClose() => goTutorialPopup.OnClickClose();

    void ShowCurrentFloor()
    {
        // The record is capped at the top floor so that a stage can be found for it.
        int top = listData[0].stage_order, floor = Math.Min(Tower.CurStage, top);
        // Must be set before UpdateInfo, whose button update reads it.
        isAllClear = Tower.HighestClearStage == top;
        scroller.Reload(1);
        // The list runs from high to low, so the cell index is the count minus the floor. With 100
        // floors and 3 spacers, floor 100 is cell 3 and floor 1 is cell 102, which holds while
        // floors are numbered from 1 without gaps. The time grows with the floor: 4 gives the
        // shortest .5, 20 gives 1, and 40 or more gives 2.
        _ = scroller.ScrollToCeneter(scroller.Count - floor, ScrollDelay, Math.Clamp(floor * SecondsPerFloor, ShortestScroll, LongestScroll));
        UpdateInfo(SpecCall.GetStage(eStageType.DUNGEON_TRIAL_TOWER, floor)!);
    }

    static void OnHintRead()
    {
        // The flag is cleared before the red dot update is requested, so the dot is not worked out
        // from the old value.
        PDManager.Data.ContentUnlock.FirstAccessToTrialTowerKey = false;
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.DUNGEON);
    }
}
