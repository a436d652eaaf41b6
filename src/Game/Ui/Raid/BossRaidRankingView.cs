/*
 * Loads the boss raid ranking of one season and shows a loading mark, the list or a no-data mark.
 * Init drives it: it fetches through InitData, which keeps the reply in _rankInfo, then fills the
 * list and the player's own row from that. Apart from this, the ended mark is set when the view is
 * enabled and again on each tick.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Raid;

namespace Thornvale.Game.Ui.Raid;

/// <summary>One season's ranking, with the player's own row below the list.</summary>
public sealed class BossRaidRankingView : Component
{
    SceneObject goRoot = null!, goLoading = null!, goNoData = null!, goScrollerNoData = null!, goEnded = null!;
    CellList scroller = null!;
    CellBossRaidRanking cellTemplate = null!, cellMyRank = null!;

    eBossRaidRankSearchType _searchType;
    BossRaidRankInfo? _rankInfo;

    public async GameTask Init(eBossRaidRankSearchType viewType)
    {
        _searchType = viewType;
        goRoot.SetActive(false);
        goNoData.SetActive(false);
        goLoading.SetActive(true);
        bool isLoaded = await InitData();
        // The view may be gone by the time the request ends, and its objects must not be touched
        // then.
        if (this == null) return;

        goLoading.SetActive(false);
        goNoData.SetActive(!isLoaded);
        goRoot.SetActive(isLoaded);
        if (_rankInfo is not { } ranking) return;

        goScrollerNoData.SetActive(ranking.RankLists.Count == 0);
        scroller.Show<RankListInfo, CellBossRaidRanking>(ranking.RankLists, cellTemplate, static (cell, row) => cell.InitCell(row));
        InitMyData();
    }

    /// <returns>False if the request failed.</returns>
    public async GameTask<bool> InitData()
    {
        _rankInfo = await BossRaidSystem.GetRankInfo(_searchType);
        return _rankInfo is not null;
    }

    /// <summary>
    /// Without a reply, an empty MyRankInfo still gives the cell something to draw.
    /// </summary>
    public void InitMyData() => cellMyRank.InitCell(_rankInfo?.MyRank ?? new MyRankInfo());

    public void UpdateEnded() => goEnded.SetActive(BossRaidSystem.Status == eBossRaidSeasonStatus.Close);

    protected override void Enabled()
    {
        UpdateEnded();
        Subscribe(TimeManager.OnTick, UpdateEnded);
    }
}
