using Thornvale.Game.Systems.Equipment;

namespace Thornvale.Game.Ui.Ranking;

/// <summary>One row of a ranking.</summary>
/// <param name="stage">The order of the best stage; 0 for none.</param>
/// <param name="costume">The item whose icon is the portrait; 0 for the default one.</param>
public sealed record ClientRankInfo(int rank, int level, string nickName, int stage, int costume)
{
    public static ClientRankInfo Of(RankListInfo row) =>
        new(row.Rank, row.Level, row.NickName, row.Stage, PortraitCostume.Of(row.EquippedWeapons, row.EquippedCostumes.Values));

    public static ClientRankInfo OfPlayer(MyRankInfo rank)
    {
        var player = PDManager.Data;
        return new(rank.Rank, player.Level.Level, player.Profile.GetUserNickName(), rank.Score, PortraitCostume.OfPlayer());
    }
}
