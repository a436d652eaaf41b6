/*
 * Shows one applicant and sends the master's answer for the application that InitCell stored.
 * After either answer the cell reloads the request list through the open PopupGuildLeader, whether
 * or not the call succeeded, so the list matches the server's state again.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Ranking;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>An application, to be accepted or declined.</summary>
public sealed class CellGuildRequest : Component
{
    Image imgCostume = null!;
    Label txtNickName = null!, txtStage = null!;
    GuildApplication _application = null!;

    public void InitCell(GuildApplication application, GuildUserMetaData metaData)
    {
        _application = application;
        txtNickName.Text = metaData.NickName ?? "";
        imgCostume.Picture = CellRanking.PortraitOf(metaData.CostumeIndex);
        txtStage.Text = GuildTexts.Stage(metaData.BestStage);
    }

    public async GameTask OnClickAccept()
    {
        if (await GuildSystem.AcceptJoinAsync(_application.ApplicationId)) GuildTexts.Toast("PopupGuild_Toast_Guild_Accept_Join");
        RefreshList();
    }

    public async GameTask OnClickDelete()
    {
        bool isDone = await GuildSystem.RejectJoinAsync(_application.ApplicationId);
        GuildTexts.Toast(isDone ? "PopupGuild_Toast_Guild_Reject_Join" : "PopupGuild_Toast_Guild_Accept_Fail");
        RefreshList();
    }

    /// <summary>
    /// Does nothing if the leader popup has been closed while the answer was on its way. The reload
    /// is not awaited, so the click handler ends without it.
    /// </summary>
    static void RefreshList() => _ = PopupManager.GetOpened<PopupGuildLeader>()?.JoinRequestView.RefreshRequest();
}
