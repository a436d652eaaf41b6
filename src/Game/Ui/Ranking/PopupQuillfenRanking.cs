/*
 * Fetches a single page of the stage ranking and writes it into a fixed set of cells, with the
 * player's own row apart. Show starts Init without awaiting it, and the scroll area stays hidden
 * until the request has ended.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Ranking;

/// <summary>A one-page stage ranking that is fetched at every opening. It has no popup type: the lobby opens <see cref="PopupRanking"/>.</summary>
public sealed class PopupQuillfenRanking : PopupBase
{
    List<CellQuillfenRanking> listCell = null!;
    CellQuillfenRanking myCell = null!;
    SceneObject goScroll = null!;

    public override void Show()
    {
        _ = Init();
        base.Show();
    }

    public override void OnClickClose() => Hide();

    public async GameTask Init()
    {
        goScroll.SetActive(false);
        // The page is as long as the number of cells in the template.
        if (await NetworkManager.RequestRankList(PopupRankingList.StageRanking, 0, listCell.Count) is (true, { } reply))
        {
            foreach (var (index, cell) in listCell.Index())
            {
                // With 10 cells and 7 rows, indexes 7 to 9 yield null and those cells are hidden.
                var row = reply.RankLists.ElementAtOrDefault(index);
                cell.Object.SetActive(row is not null);
                if (row is not null) cell.Init(row.Rank, row.NickName, row.Score);
            }
            myCell.Init(reply.MyRank.Rank, PDManager.Data.Profile.GetUserNickName(), reply.MyRank.Score);
        }
        goScroll.SetActive(true);
    }
}
