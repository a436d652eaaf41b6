/*
 * Draws one member's row in the raid ranking. GuildRaidRankView uses it both for the list and for
 * the player's pinned row, and asks IsMe which row is the player's.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Ranking;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A member's rank and raid level.</summary>
public sealed class CellGuildRaidRanking : Component
{
    const int PlainTier = 3;

    Image imgCostume = null!;
    Label txtName = null!, txtRank = null!, txtNormalLevel = null!, txtMyLevel = null!;
    SceneObject goMeBg = null!;

    List<GuildRankingTierInfo> listRankingInfo = null!;
    /// <summary>
    /// Starts as an empty entry, so IsMe can be read before SetData.
    /// </summary>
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
        // Ranks 1 to 3 become tiers 0 to 2, and everything else becomes PlainTier. Rank 2 with a
        // boss level of 5 gives tier 1; rank 4, or rank 2 with a boss level of 0, gives tier 3.
        int tier = hasFought && _rankInfo.Rank is >= 1 and <= PlainTier ? _rankInfo.Rank - 1 : PlainTier;
        foreach (var info in listRankingInfo) info.goRank.SetActive(info.tier == tier);
        txtRank.Text = hasFought ? $"{_rankInfo.Rank}" : "";
        txtName.Text = _rankInfo.NickName;
        goMeBg.SetActive(IsMe);
        txtMyLevel.Object.SetActive(IsMe);
        txtNormalLevel.Object.SetActive(!IsMe);
        txtMyLevel.Text = hasFought ? "PopupGuildRaid_BossLevel".Localize(_rankInfo.BossLevel) : "-";
        txtNormalLevel.Text = hasFought ? "Common_Level".Localize(_rankInfo.BossLevel) : "-";
        UpdateCostume();
    }

    /// <summary>
    /// A ranked player who is not found among the guild's members gets the portrait of costume 0.
    /// </summary>
    public void UpdateCostume() =>
        imgCostume.Picture = CellRanking.PortraitOf(GuildSystem.TryGetGuildMemberData(_rankInfo.Uid, out var member) ? member.MetaData.CostumeIndex : 0);

    /// <summary>The medal of one of the first three places. The plain tier has none.</summary>
    sealed class GuildRankingTierInfo
    {
        public int tier = 0;
        public SceneObject goRank = null!;
    }
}
