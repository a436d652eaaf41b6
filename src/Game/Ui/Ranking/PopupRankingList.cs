using Thornvale.Game.Net;

namespace Thornvale.Game.Ui.Ranking;

/// <summary>The best players by stage, with the player's own row apart. A fetched list is kept for a while.</summary>
public sealed class PopupRankingList : Component
{
    public const string StageRanking = "stage";

    const int MaxRows = 99;

    CellList scroller = null!;
    CellRanking cellTemplate = null!, myCell = null!;
    SceneObject goScroll = null!, goFailed = null!;
    List<ClientRankInfo> _data = [];
    long _resetTime;

    public void Init()
    {
        Object.SetActive(true);
        _ = InitAsync();
    }

    public async GameTask InitAsync()
    {
        goScroll.SetActive(false);
        goFailed.SetActive(false);
        if (CheckAndGetResetTime())
        {
            if (await NetworkManager.RequestRankList(StageRanking, 0, MaxRows) is not (true, { } reply))
            {
                _resetTime = 0;
                goFailed.SetActive(true);
                return;
            }

            _data = [.. reply.RankLists.Select(ClientRankInfo.Of)];
            myCell.Object.SetActive(true);
            myCell.InitCell(ClientRankInfo.OfPlayer(reply.MyRank));
        }
        goScroll.SetActive(true);
        scroller.Show(_data, cellTemplate, static (cell, row) => cell.InitCell(row));
    }

    /// <summary>Returns true if the cached list has expired, and then restarts its lifetime.</summary>
    public bool CheckAndGetResetTime()
    {
        long now = TimeManager.Seconds;
        if (_resetTime != 0 && now - _resetTime <= SpecCall.Option(eOption.RANK_LIST_INIT_TIME)) return false;

        _resetTime = now;
        return true;
    }
}
