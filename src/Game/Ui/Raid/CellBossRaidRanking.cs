/*
 * Draws one row of the raid ranking, either for a listed player or for the player of this client.
 * Both InitCell overloads copy their source into the same fields and then call UpdateView, which
 * reads only those fields.
 */
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Ui.Ranking;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Raid;

/// <summary>A player's rank, portrait, name and raid score. A score of 0 shows no rank.</summary>
public sealed class CellBossRaidRanking : Component
{
    Label txtRank = null!, txtScore = null!, txtName = null!;
    Image imgCostume = null!;
    List<SceneObject> listGoTopRank = null!;

    int rank, score, _costumeId;
    string name = "";

    public static int GetMaxCostume(IEnumerable<int> weaponIds, IEnumerable<string> costumeIds) => PortraitCostume.Of(weaponIds, costumeIds);

    public void InitCell(RankListInfo row)
    {
        (rank, score, name, _costumeId) = (row.Rank, row.Score, row.NickName, GetMaxCostume(row.EquippedWeapons, row.EquippedCostumes.Values));
        UpdateView();
    }

    public void InitCell(MyRankInfo own)
    {
        var player = PDManager.Data;
        (rank, score, name) = (own.Rank, own.Score, player.Profile.GetUserNickName());
        // The player's own costume ids are turned into strings because GetMaxCostume takes them in
        // the form that ranking rows deliver.
        _costumeId = GetMaxCostume(player.Weapon.ListEquippedId, player.Costume.DicEquippedId.Values.Select(static id => id.ToString()));
        UpdateView();
    }

    public void UpdateView()
    {
        txtScore.Text = Utils.GetThousandCommaText(score);
        txtName.Text = name;
        txtRank.Text = score == 0 ? "-" : rank.ToString();
        // Rank 1 selects entry 0 and rank 3 entry 2; a score of 0 passes -1, which matches no
        // entry.
        listGoTopRank.ShowOnly(score == 0 ? -1 : rank - 1);
        imgCostume.Picture = CellRanking.PortraitOf(_costumeId);
    }
}
