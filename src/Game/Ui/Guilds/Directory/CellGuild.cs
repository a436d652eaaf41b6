/*
 * Shows one recommended guild and hands it back to the list view when clicked. InitCell stores the
 * view and the guild before UpdateView reads them.
 */
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A row of the guild list. Both of its buttons open the join panel.</summary>
public sealed class CellGuild : Component
{
    CellGuildLogo logo = null!;
    Label txtName = null!, txtMembers = null!, txtJoinType = null!, txtJoin = null!;
    SceneObject goApply = null!, goView = null!;
    GuildListView? _view;
    WrapRecommendGuild _guild;

    public void InitCell(GuildListView view, WrapRecommendGuild guild)
    {
        (_view, _guild) = (view, guild);
        // The two buttons exclude each other: a guild already applied to offers a view, the others
        // an application.
        goApply.SetActive(!guild.IsApplicationGuild);
        goView.SetActive(guild.IsApplicationGuild);
        UpdateView();
    }

    public void UpdateView()
    {
        var guild = _guild.Guild;
        logo.SetLogo(stGuildLogo.Parse(guild.Logo));
        txtName.Text = guild.Name;
        txtMembers.Text = GuildTexts.Members(guild);
        txtJoinType.Text = GuildTexts.JoinType(guild);
        txtJoin.Text = GuildTexts.JoinVerb(guild);
    }

    /// <summary>
    /// Does nothing until InitCell has set the view.
    /// </summary>
    public void OnClickJoinView() => _ = _view?.ShowPopupGuildJoin(_guild);
}
