/*
 * Switches between the three management views and sets the title to match. Each public Show method
 * passes its title key and the view's own Show to ShowView. The views are also exposed so that
 * cells and the confirmation popup can reload them.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The master's popup. It shows one of three views: the applications, the hand-over list or the settings.</summary>
[Popup(ePopupType.GUILD_LEADER)]
public sealed class PopupGuildLeader : PopupBase
{
    GuildJoinRequestView joinRequestView = null!;
    GuildChangeLeaderView changeLeaderView = null!;
    GuildEditView editView = null!;
    Label txtTitle = null!;

    public GuildJoinRequestView JoinRequestView => joinRequestView;

    public GuildChangeLeaderView ChangeLeaderView => changeLeaderView;

    public void ShowApplicationView() => ShowView("PopupGuild_Requests", joinRequestView.Show);

    public void ShowChangedLeaderView() => ShowView("PopupGuild_Change_Leader_Title", changeLeaderView.Show);

    public void ShowGuildEditView() => ShowView("PopupGuild_Settings", editView.Show);

    void ShowView(string titleKey, Action show)
    {
        // A player who is not the master gets the popup closed instead of a view.
        if (!GuildSystem.IsMaster)
        {
            OnClickClose();
            return;
        }
        // All three are hidden before show runs, since the chosen view activates its own object.
        foreach (var view in (ReadOnlySpan<Component>)[joinRequestView, changeLeaderView, editView]) view.Object.SetActive(false);
        txtTitle.TextLocalize(titleKey);
        show();
    }
}
