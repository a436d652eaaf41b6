using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Ranking;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A member's rank and raid level.</summary>
public sealed class CellGuildRaidRanking : Component
{
    Image imgCostume = null!;
    Label txtName = null!, txtRank = null!, txtNormalLevel = null!, txtMyLevel = null!;
    SceneObject goMeBg = null!;

    /// <summary>For the first three ranks.</summary>
    List<SceneObject> listGoMedal = null!;
    GuildRankListInfo _rankInfo = new();

    public bool IsMe => _rankInfo.Uid == GrpcManager.GetUserUid();

    public void SetData(GuildRankListInfo info)
    {
        _rankInfo = info;
        UpdateView();
    }

    public void UpdateView()
    {
        bool hasFought = _rankInfo.BossLevel > 0;
        listGoMedal.ShowOnly(hasFought ? _rankInfo.Rank - 1 : -1);
        txtRank.Text = hasFought ? $"{_rankInfo.Rank}" : "";
        txtName.Text = _rankInfo.NickName;
        goMeBg.SetActive(IsMe);
        txtMyLevel.Object.SetActive(IsMe);
        txtNormalLevel.Object.SetActive(!IsMe);
        txtMyLevel.Text = hasFought ? $"Boss Lv.{_rankInfo.BossLevel}" : "-";
        txtNormalLevel.Text = hasFought ? $"Lv.{_rankInfo.BossLevel}" : "-";
        UpdateCostume();
    }

    public void UpdateCostume() =>
        imgCostume.Picture = CellRanking.PortraitOf(GuildSystem.TryGetGuildMemberData(_rankInfo.Uid, out var member) ? member.MetaData.CostumeIndex : 0);
}
