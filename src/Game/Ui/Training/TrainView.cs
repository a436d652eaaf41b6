/*
 * Builds one row for each training of a system type and gathers the purchases made in them. Init
 * rebuilds the list for type 0 and scrolls to the guided row, while UpdateSysType with an
 * unchanged type only redraws. Each row reports its purchases to AddTrainLog, which merges them
 * into one entry for each training, and LogSend sends and clears the entries when the view is
 * disabled or the app quits.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Training;

/// <summary>Lists the current theme's trainings. Upgrades are sent to analytics together when the list closes.</summary>
public sealed class TrainView : Component
{
    const int NoSysType = -1;

    readonly List<CellTrainView> listCellTrain = [];
    readonly OrderedDictionary<string, TrainLog> dicTrainLog = [];

    SceneObject trCellRoot = null!;
    CurrencyCellView currencyView = null!;
    ScrollView scrollView = null!;

    int _curSysType = NoSysType;

    public ScrollView ScrollRect => scrollView;

    public void Init()
    {
        // Forgetting the type makes the next call rebuild the rows even if type 0 was already
        // shown, which is needed when the theme has changed.
        _curSysType = NoSysType;
        UpdateSysType(0);
        ShowGuidedRow();
    }

    public void UpdateSysType(int sysType)
    {
        if (sysType == _curSysType)
        {
            UpdateView();
            return;
        }

        _curSysType = sysType;
        var rows = SpecCall.GetTrainFirstByType(PDManager.Theme).Where(row => row.sys_type == sysType).ToList();
        bool isDream = PDManager.Theme == eGameTheme.DREAM;
        Utils.SetCellListSize(listCellTrain, rows.Count, trCellRoot, isDream ? ePoolUIType.Slot_DreamTraining : ePoolUIType.Slot_Training);
        currencyView.ChangeTargetCurrency(isDream ? eCurrencyType.DREAM_GOLD : eCurrencyType.GOLD);
        // Zip pairs cells and rows by position and stops at the shorter list, so the cell count
        // has to be set to the row count first.
        foreach (var (cell, row) in listCellTrain.Zip(rows))
        {
            cell.InitCell(row.sys_type, row.stat_type);
            cell.logAction = AddTrainLog;
        }
    }

    public void UpdateView()
    {
        foreach (var cell in listCellTrain) cell.UpdateView();
    }

    /// <summary>Records one bought level.</summary>
    public void AddTrainLog(TrainData trainData, long consumeAmount)
    {
        // The level has already risen here, so a new entry starts one below it. Buying level 6
        // starts at 5; buying level 7 next keeps that start, makes upCount 2 and adds the second
        // cost to the first.
        var log = dicTrainLog.GetValueOrDefault(trainData.Key) ?? new TrainLog(trainData.Key, trainData.Level - 1, trainData.Level, 0, 0);
        dicTrainLog[trainData.Key] = log with
        {
            currLevel = trainData.Level,
            upCount = log.upCount + 1,
            consumeAmount = Utils.AddUpToMax(log.consumeAmount, consumeAmount),
        };
    }

    public void LogSend()
    {
        // Disabling and quitting can both lead here. Clearing keeps an entry from being sent
        // twice, and an empty log sends nothing.
        if (dicTrainLog.Count > 0) LogManager.STAT_GROWTH([.. dicTrainLog.Values]);
        dicTrainLog.Clear();
    }

    protected override void Enabled()
    {
        Subscribe(ContentUnlockSystem.OnUnlocked, OnUnlocked);
        Subscribe(Loop.Current.App.Quitting, LogSend);
    }

    protected override void Disabled() => LogSend();

    void OnUnlocked(eContentUnlockKey key) => UpdateView();

    /// <summary>Scrolls to the guide mission's row, which may be out of view.</summary>
    void ShowGuidedRow()
    {
        if (listCellTrain.Find(static cell => cell.IsGuided) is not { } guided) return;
        // The rows may have just been created, so the layout is rebuilt before a row's position is
        // read from it.
        Utils.ForceLayoutRebuild(Object.Rect);
        scrollView.Position = scrollView.PositionOf(guided.Object.Rect!);
    }
}
