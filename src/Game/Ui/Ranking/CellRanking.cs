using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Ranking;

/// <summary>A player's rank, portrait, name and best stage.</summary>
public sealed class CellRanking : Component
{
    Label txtRank = null!, txtNickName = null!, txtStage = null!;
    Image imgCostume = null!;

    /// <summary>For the first three ranks.</summary>
    List<SceneObject> listGoMedal = null!;

    /// <summary>A dash for a stage that this client's game data lack.</summary>
    public static string StageText(int stage) =>
        SpecCall.GetStage(eStageType.NORMAL, stage == 0 ? 1 : stage) is { } row ? Utils.GetStageText(row) : "-";

    public static Picture PortraitOf(int costume) =>
        costume != 0 && SpecCall.GetItemById(costume)?.icon is { } icon && ResourceManager.HasSprite(icon)
            ? ResourceManager.GetSprite(icon)
            : ResourceManager.GetNormalCostume(eWeaponType.RAPIER);

    public void InitCell(ClientRankInfo clientRankInfo)
    {
        txtRank.Write(clientRankInfo.rank);
        listGoMedal.ShowOnly(clientRankInfo.rank - 1);
        txtNickName.Text = clientRankInfo.nickName;
        txtStage.Text = StageText(clientRankInfo.stage);
        imgCostume.Picture = PortraitOf(clientRankInfo.costume);
    }
}
