/*
 * Draws one guild in the raid ranking. The overload for the player's own guild joins its rank and
 * score with the name, emblem and member count from GuildSystem, so that both kinds of row go
 * through the same UpdateView.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A guild's rank and raid score.</summary>
public sealed class CellGuildRanking : Component
{
    const int MemberLimit = 30;

    Label txtRank = null!, txtScore = null!, txtName = null!, txtMemberCount = null!;
    CellGuildLogo cellLogo = null!;
    List<SceneObject> listGoTopRank = null!;
    GuildRankList row = new();

    public void InitCell(GuildRankList data)
    {
        row = data;
        UpdateView();
    }

    /// <summary>For the player's own guild.</summary>
    public void InitCell(MyRankInfo data)
    {
        // Without a guild the row keeps what it showed before.
        if (GuildSystem.MyGuild is not { } guild) return;
        InitCell(new GuildRankList
        {
            Rank = data.Rank, Score = data.Score, GuildId = guild.GuildId, Name = guild.Name, Logo = guild.Logo, MemberCount = guild.MemberCount,
        });
    }

    public void UpdateView()
    {
        txtScore.Text = Utils.GetThousandCommaText((long)row.Score);
        txtName.Text = row.Name;
        txtMemberCount.Text = $"{row.MemberCount}/{MemberLimit}";
        cellLogo.SetLogo(stGuildLogo.Parse(row.Logo));
        txtRank.Text = row.Score == 0 ? "-" : $"{row.Rank}";
        // The list is indexed from 0, so rank 1 shows entry 0. A score of 0 means no rank: -1
        // matches no entry, and the rank reads "-".
        listGoTopRank.ShowOnly(row.Score == 0 ? -1 : row.Rank - 1);
    }
}
