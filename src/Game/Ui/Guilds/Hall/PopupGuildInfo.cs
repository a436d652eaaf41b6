/*
 * Shows the guild's settings and member rows from GuildSystem's current state and redraws them on
 * each guild refresh. Master rights decide which buttons appear. Editing and applications open in
 * PopupGuildLeader, leaving in a panel of its own.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The guild's settings and its members.</summary>
[Popup(ePopupType.GUILD_INFO)]
public sealed class PopupGuildInfo : PopupBase
{
    CellList scroller = null!;
    CellGuildUser cellTemplate = null!;
    CellGuildLogo cellGuildLogo = null!;
    Label txtGuildName = null!, txtGuildDesc = null!, txtJoin = null!, txtStage = null!, txtGuildMembers = null!;
    SceneObject goManage = null!, goRequest = null!;
    PopupGuildLeave popupLeave = null!;

    public override void Show()
    {
        // Checked before the base call, so that without a guild the popup does not open at all.
        if (!GuildSystem.HasGuild) return;
        base.Show();
        Subscribe(GuildSystem.OnEventGuildRefresh, OnEventGuildRefresh);
        UpdateView();
        // UpdateView keeps the scroll position for refreshes, so opening has to go to the top
        // itself.
        scroller.Position = 0;
    }

    public void UpdateView()
    {
        if (GuildSystem.MyGuild is not { } guild)
        {
            // The guild can be gone by the time of a refresh; the popup then closes.
            OnClickClose();
            return;
        }
        txtGuildName.Text = guild.Name;
        txtGuildDesc.Text = guild.Description.LocalizeBotPhrase();
        txtGuildMembers.Text = $"{GuildSystem.MyGuildMembers.Count}/{SpecCall.Option(eOption.MAX_GUILD_MEMBER_COUNT)}";
        txtJoin.Text = GuildTexts.JoinType(guild);
        txtStage.Text = GuildTexts.Stage(guild.MinimumRequiredValue);
        cellGuildLogo.SetLogo(GuildSystem.GuildLogo);
        goManage.SetActive(GuildSystem.IsMaster);
        goRequest.SetActive(GuildSystem.IsMaster && guild.JoinType == GuildJoinType.Invite);
        scroller.Show(GuildSystem.MyGuildMembers, cellTemplate, static (cell, member) => cell.InitCell(member), keepsPosition: true);
    }

    public void OnEventGuildRefresh() => UpdateView();

    public void OnClickLeave() => popupLeave.Show();

    public void OnClickEdit() => PopupManager.Show<PopupGuildLeader>()?.ShowGuildEditView();

    public async GameTask OnClickRequest()
    {
        // The applications are loaded first, and their view opens only if that succeeded.
        if (await GuildSystem.GuildApplicationListAsync()) PopupManager.Show<PopupGuildLeader>()?.ShowApplicationView();
    }
}
