using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.League;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.League;

/// <content>The end of a season. Both waits compare dates, so they stay right when the computer has slept.</content>
public sealed partial class MartialArtsManager
{
    bool _isWaitAggregation;
    DateTime _leagueEndDate, _endAggregationTime;

    /// <summary>When play ends and the aggregation begins; null while no information is held.</summary>
    public static DateTime? LeagueEndDate => Inst is { HasLeagueInfo: true } league ? league._leagueEndDate : null;

    static long SeasonAggregation => SpecCall.Option(eOption.MARTIAL_ARTS_SEASON_AGGREGATION_TIME);

    /// <summary>Runs once a second while a season has time left.</summary>
    public void DecreaseTime()
    {
        if (TimeManager.Now >= _leagueEndDate) SeasonTimeOver();
    }

    public void SeasonTimeOver()
    {
        TimeManager.OnTick.Remove(DecreaseTime);
        StartAggregation();
        HidePopups();
        if (InGameManager.BattleMode != eBattleMode.MARTIALARTS && IsUnlocked) PopupManager.ShowToast("MartialArts_Season_Close_Title".Localize());
    }

    public void StartAggregation()
    {
        _endAggregationTime = _leagueEndDate.AddSeconds(SeasonAggregation + SpecCall.Option(eOption.MARTIAL_ARTS_SEASON_AGGREGATION_TIME_ADD));
        SetState(eMartialArtsState.SEASON_AGGREGATION);
        StartRoutine(WaitAggregation(), nameof(WaitAggregation));
    }

    public void ShowAggregationUpdatePopup() => PopupManager.Show<PopupUpdateCounting>()?.SetLeftSecond(_endAggregationTime);

    void StartCountdown(int remainSec)
    {
        _leagueEndDate = TimeManager.Now.AddSeconds(remainSec - SeasonAggregation);
        TimeManager.OnTick.Add(DecreaseTime);
    }

    void StopAggregationWait()
    {
        StopRoutine(nameof(WaitAggregation));
        _isWaitAggregation = false;
    }

    IEnumerator<Pause> WaitAggregation()
    {
        _isWaitAggregation = true;
        while (TimeManager.Now < _endAggregationTime) yield return Pause.RealSeconds(1);
        _isWaitAggregation = false;
        _ = RequestMartialArtsLeagueInfo(false);
    }
}
