/*
 * Confirms leaving or dissolving the guild. Show picks the wording by whether the player is the
 * master, and OnClickLeave reads that role again from GuildSystem before acting, so the click
 * follows the current state and not the text on the panel. A master goes through Dissolve, another
 * member through LeaveGuildAsync.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>Asks before a member leaves the guild, or its master dissolves it.</summary>
public sealed class PopupGuildLeave : SubPanel
{
    CellGuildLogo cellLogo = null!;
    Label txtGuildName = null!, txtWarning = null!, txtLeave = null!;

    public void Show()
    {
        if (GuildSystem.MyGuild is not { } guild) return;
        cellLogo.SetLogo(GuildSystem.GuildLogo);
        txtGuildName.Text = guild.Name;
        txtWarning.TextLocalize(GuildSystem.IsMaster ? "PopupGuild_Dissolve_Desc" : "PopupGuild_Leave_Desc", SpecCall.Option(eOption.GUILD_REJOIN_TIME) / 60);
        txtLeave.TextLocalize(GuildSystem.IsMaster ? "PopupGuild_Dissolve" : "PopupGuild_Leave");
        Open();
    }

    public async GameTask OnClickLeave()
    {
        // Without a guild there is nothing to leave, so the click just reloads the guild data.
        if (!GuildSystem.HasGuild) await GuildSystem.GetGuildInfoByUidAsync();
        else if (GuildSystem.IsMaster) await Dissolve();
        else if (await GuildSystem.LeaveGuildAsync())
        {
            GuildTexts.Toast("PopupGuild_Toast_Leave_Success");
            Hide();
            PopupManager.ShutDownGuildPopup();
        }
    }

    async GameTask Dissolve()
    {
        int result = await GuildSystem.DeleteGuildAsync();
        // The panel closes on any result. The guild popups are shut down only after a real
        // deletion; a master whose guild still has members gets a toast of its own.
        Hide();
        if (result == GuildSystem.Deleted) PopupManager.ShutDownGuildPopup();
        else GuildTexts.Toast(result == GuildSystem.MembersRemain ? "PopupGuild_Toast_Guild_Delete_Fail_Members" : "PopupGuild_Toast_Guild_Delete_Fail");
    }
}
