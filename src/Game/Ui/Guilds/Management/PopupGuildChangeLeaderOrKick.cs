/*
 * Serves two confirmations with one popup. The opener calls SetDataKick or SetDataChangeLeader,
 * both of which go through SetData to store the member and the mode and to write the texts. The
 * confirming click then runs Kick or HandOver according to the stored mode.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Ranking;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>Confirms kicking a member or handing the guild over to one.</summary>
[Popup(ePopupType.GUILD_CHANGE_LEADER)]
public sealed class PopupGuildChangeLeaderOrKick : PopupBase
{
    Label txtTitle = null!, txtDesc = null!, txtYes = null!;
    Image imgCostume = null!;
    WrapGuildMember? _member;
    bool _isKick;

    public void SetDataKick(WrapGuildMember? member) => SetData(member, true, "PopupGuild_Kick_Title", "PopupGuild_Kick", "PopupGuild_Kick_Desc");

    public void SetDataChangeLeader(WrapGuildMember? member) =>
        SetData(member, false, "PopupGuild_Change_Leader_Title", "PopupGuild_Delegate", "PopupGuild_Change_Guild_Leader");

    public async GameTask OnClickChangeLeaderOrKick()
    {
        // Checked again at the click, because the player's role may have changed since the popup
        // was filled. The master can neither kick nor hand over to themselves.
        if (!GuildSystem.IsMaster || _member is not { } member || member == GuildSystem.MyGuildMember) return;
        if (_isKick) await Kick(member);
        else await HandOver(member);
    }

    void SetData(WrapGuildMember? member, bool isKick, string titleKey, string yesKey, string descKey)
    {
        // With no member or no guild there is nothing to confirm, so the popup closes and _member
        // keeps its old value.
        if (member is null || !GuildSystem.HasGuild)
        {
            OnClickClose();
            return;
        }
        (_member, _isKick) = (member, isKick);
        txtTitle.TextLocalize(titleKey);
        txtYes.TextLocalize(yesKey);
        txtDesc.TextLocalize(descKey, member.MetaData.NickName);
        imgCostume.Picture = CellRanking.PortraitOf(member.MetaData.CostumeIndex);
    }

    async GameTask Kick(WrapGuildMember member)
    {
        // A failed kick leaves the popup open.
        if (!await GuildSystem.KickUserAsync(member.Member.Uid)) return;
        OnClickClose();
        GuildTexts.Toast("PopupGuild_Toast_Kick", GuildTexts.Escape(member.MetaData.NickName));
    }

    async GameTask HandOver(WrapGuildMember member)
    {
        bool isDone = await GuildSystem.TryChangeMasterSpecificUserAsync(member.Member.Uid);
        GuildTexts.Toast(isDone ? "PopupGuild_Toast_Change_Leader" : "PopupGuild_Toast_Change_Leader_Fail");
        OnClickClose();
        // After a hand-over the player is no longer master, so the leader popup closes too. After
        // a failure its member list is reloaded, as it may be out of date.
        if (isDone) PopupManager.Hide<PopupGuildLeader>();
        else _ = PopupManager.GetOpened<PopupGuildLeader>()?.ChangeLeaderView.Refresh();
    }
}
