/*
 * Loads the guild ranking for one search type and switches between a loading, a no-data and a
 * filled state. Init drives it: InitData fetches the answer into _rankInfo, and the list and the
 * pinned cell are then filled from that field.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The list of a season's guild ranking, with the player's guild pinned below it.</summary>
public sealed class GuildRankingView : Component
{
    SceneObject goRoot = null!, goLoading = null!, goNoData = null!, goScrollerNoData = null!;
    CellList scroller = null!;
    CellGuildRanking cellTemplate = null!, cellMyRank = null!;
    eGuildRankSearchType _searchType;
    GuildRankInfo? _rankInfo;

    public async GameTask Init(eGuildRankSearchType viewType)
    {
        _searchType = viewType;
        goRoot.SetActive(false);
        goNoData.SetActive(false);
        goLoading.SetActive(true);

        bool isLoaded = await InitData();
        goLoading.SetActive(false);
        goRoot.SetActive(isLoaded);
        goNoData.SetActive(!isLoaded);
        // The view may have stopped running during the await, so its cells are filled only if it
        // still runs.
        if (_rankInfo is null || !IsRunning) return;

        // A loaded ranking without guilds keeps goRoot on and shows only this notice.
        goScrollerNoData.SetActive(_rankInfo.RankLists.Count == 0);
        scroller.Show(_rankInfo.RankLists, cellTemplate, static (cell, row) => cell.InitCell(row));
        InitMyData();
    }

    public async GameTask<bool> InitData() => (_rankInfo = await GuildSystem.GuildRaidRank(_searchType)) is not null;

    /// <summary>
    /// With no rank of its own, the guild gets an empty MyRankInfo, so the cell is not handed null.
    /// </summary>
    public void InitMyData() => cellMyRank.InitCell(_rankInfo?.MyRank ?? new MyRankInfo());
}
