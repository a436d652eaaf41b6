/*
 * Draws the season's level, time left and number, and shows one of two views beneath them. The
 * first Show attaches the tab handler and selects the remembered tab, which draws through
 * OnTabSelectEvent, while later ones call UpdateView directly. Experience and level events redraw
 * the whole popup, but a tick renews only the time. That same tick closes the popup once no season
 * event is open.
 */
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Shop;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Passes;

/// <summary>The season pass: its level and time above the reward track or the missions.</summary>
[Popup(ePopupType.SEASON_PASS)]
public sealed class PopupSeasonPass : PopupBase
{
    public enum eSeasonPassViewType
    {
        Pass = 0,
        Mission = 1,
    }

    UCTabGroup viewTypeTabGroup = null!;
    SeasonPassPassView passView = null!;
    SeasonPassMissionView missionView = null!;
    PassLevelHeader levelHeader = null!;
    Label leftTime = null!, txtSeasonNumber = null!;

    int _selectedViewType;
    /// <summary>
    /// Keeps the tab handler from being added again when the same popup is shown another time.
    /// </summary>
    bool _initialized;
    DateTime endTime;

    static PlayerSeasonPass Pass => PDManager.Data.SeasonPass;
    static EventInfoData? Season => EventScheduleSystem.TryGetOpenedEvent(eGameEventType.SEASON_PASS);

    protected internal override object? Remembered { get => _selectedViewType; set => _selectedViewType = (int)value!; }

    public override void Show()
    {
        base.Show();
        Subscribe(Pass.OnExpChanged, UpdateView);
        Subscribe(Pass.OnLevelChanged, UpdateView);
        Subscribe(TimeManager.OnTick, UpdateLeftTime);
        // Comes before any drawing, because UpdateLeftTime counts down to endTime.
        InitEndTime();
        if (_initialized)
        {
            UpdateView();
            return;
        }
        _initialized = true;
        viewTypeTabGroup.OnTabSelectEvent.Add(OnTabSelectEvent);
        viewTypeTabGroup.Select(_selectedViewType);
    }

    public override void UpdateData()
    {
        base.UpdateData();
        InitEndTime();
        viewTypeTabGroup.Select(_selectedViewType);
    }

    /// <summary>
    /// Without an open season the former end time is kept.
    /// </summary>
    public void InitEndTime() => endTime = Season?.Spec!.endDateTimeToUTCDateTime ?? endTime;

    public void OnTabSelectEvent(int idx)
    {
        _selectedViewType = idx;
        passView.Object.SetActive(idx == (int)eSeasonPassViewType.Pass);
        missionView.Object.SetActive(idx == (int)eSeasonPassViewType.Mission);
        UpdateView();
    }

    public void UpdateView()
    {
        UpdateLevelInfo();
        UpdateLeftTime();
        UpdateSeasonNumber();
        // A hidden view is skipped and loses nothing, since OnTabSelectEvent activates a view
        // before it calls UpdateView.
        if (passView.Object.IsActive) passView.UpdateView();
        if (missionView.Object.IsActive) missionView.UpdateView();
    }

    public void UpdateLevelInfo()
    {
        UpdateLevelInfo_Slider();
        levelHeader.ShowLevel(Pass, Pass.Level);
    }

    /// <summary>
    /// A missing level spec gives a null price, which ShowExp draws as a full bar instead of
    /// dividing by it.
    /// </summary>
    public void UpdateLevelInfo_Slider() => levelHeader.ShowExp(Pass, Pass.Exp, Pass.CurrSeasonPassLevelSepc?.exp);

    /// <summary>Closes the popup when no season is open.</summary>
    public void UpdateLeftTime()
    {
        if (Season is not { } season) OnClickClose();
        else if (season.EventState == eEventInfoState.AFTER_PROGRESS) leftTime.TextLocalize("PopupSeasonPass_End");
        else
        {
            var (days, clock) = PeriodLeftTimeTimer.Split(endTime - TimeManager.Now);
            leftTime.Text = $"{days} {clock}";
        }
    }

    public void UpdateSeasonNumber() => txtSeasonNumber.TextLocalize("PopupSeasonPass_Season_Number", Pass.TargetSeason);
}
