/*
 * Switches the raid ranking between the current and the last season and opens the panel of rank
 * rewards. SetViewType is the one place that changes the season: it stores the type, sets the
 * title and buttons, and has the ranking view fetch its data. The end date is checked before
 * opening and again on each tick, so the popup closes itself when the season runs out under it.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Raid;

/// <summary>The raid's ranking of this season and the last. It does not open while the season is closed.</summary>
[Popup(ePopupType.BOSS_RAID_RANKING)]
public sealed class PopupBossRaidRanking : PopupBase
{
    BossRaidRankingView rankingView = null!;
    BossRaidRankRewardDetailView rankRewardDetailView = null!;
    SceneObject goButtonCurSeason = null!, goButtonLastSeason = null!;
    Label txtSeason = null!;

    eBossRaidRankSearchType _searchType;

    /// <summary>
    /// Compares the clock with the end date and does not look at the season status; at the exact
    /// end date it is still false.
    /// </summary>
    static bool HasEnded => BossRaidSystem.EndDate < TimeManager.Now;

    public override void Show()
    {
        // Returns before base.Show, so an ended season leaves only the toast and no subscription.
        if (HasEnded)
        {
            ShowEndedToast();
            return;
        }
        base.Show();
        Subscribe(TimeManager.OnTick, CheckEndDate);
        SetViewType(eBossRaidRankSearchType.CUR_SEASON);
        rankRewardDetailView.Object.SetActive(false);
    }

    public void SetViewType(eBossRaidRankSearchType type)
    {
        _searchType = type;
        bool isLast = type == eBossRaidRankSearchType.LAST_SEASON;
        txtSeason.TextLocalize(isLast ? "BossRaidRanking_LastSeason" : "BossRaidRanking_CurSeason");
        // Each button leads to the season that is not on display. Season 1 has no predecessor, so
        // the button for the last season needs a SeasonId of 2 or more.
        goButtonCurSeason.SetActive(isLast);
        goButtonLastSeason.SetActive(!isLast && BossRaidSystem.SeasonId > 1);
        // Not awaited; the ranking view shows its own loading state.
        _ = rankingView.Init(type);
    }

    public void OnClickCurSeason()
    {
        if (_searchType != eBossRaidRankSearchType.CUR_SEASON) SetViewType(eBossRaidRankSearchType.CUR_SEASON);
    }

    public void OnClickLastSeason()
    {
        if (_searchType != eBossRaidRankSearchType.LAST_SEASON || BossRaidSystem.SeasonId > 1) SetViewType(eBossRaidRankSearchType.LAST_SEASON);
    }

    public void OnClickRankRewardDetail() => rankRewardDetailView.Show();

    public override void OnClickClose()
    {
        base.OnClickClose();
        rankRewardDetailView.Object.SetActive(false);
    }

    /// <summary>Whatever the status: the raid system's own tick comes first, and has already set it to Close.</summary>
    public void CheckEndDate()
    {
        if (!IsOpen || !HasEnded) return;
        OnClickClose();
        ShowEndedToast();
        if (BossRaidSystem.Status == eBossRaidSeasonStatus.Progress) _ = BossRaidSystem.RefreshRaidInfo();
    }

    static void ShowEndedToast() => PopupManager.ShowToast("PopupBossRaidRanking_IsChangedToast_Retry".Localize());
}
