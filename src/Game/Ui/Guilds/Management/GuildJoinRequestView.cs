/*
 * Shows the applications that GuildSystem holds, with their count and the guild's member count.
 * Show draws what is already loaded, while RefreshRequest fetches the list first and then draws
 * it. CellGuildRequest calls the latter after each answer.
 */
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The pending applications to the master's guild.</summary>
public sealed class GuildJoinRequestView : Component
{
    CellList scroller = null!;
    CellGuildRequest cellTemplate = null!;
    Label txtRequestCount = null!, txtGuildMembers = null!;
    SceneObject goNoRequest = null!;
    IReadOnlyList<GuildApplication> _list = [];

    public void Show()
    {
        // Stored before UpdateView, which takes the count and the empty notice from it.
        _list = GuildSystem.GuildApplications;
        Object.SetActive(true);
        UpdateView();
        scroller.Show(_list, cellTemplate, static (cell, application) => cell.InitCell(application, new GuildUserMetaData(application.MemberMetadata)));
    }

    public void UpdateView()
    {
        if (GuildSystem.MyGuild is not { } guild) return;
        // A full guild gets its member count in red.
        txtGuildMembers.Text = GuildSystem.IsMaxMembers ? $"<color=#d13a46>{guild.MemberCount}</color>/{guild.MaxMemberCount}" : GuildTexts.Members(guild);
        txtRequestCount.Text = $"{_list.Count:00}";
        goNoRequest.SetActive(_list.Count == 0);
    }

    public async GameTask RefreshRequest()
    {
        await GuildSystem.GuildApplicationListAsync();
        // A view closed during the request must not be activated again by Show.
        if (IsRunning) Show();
    }
}
