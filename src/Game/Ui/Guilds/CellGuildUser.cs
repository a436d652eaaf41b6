/*
 * Fills one guild member's row for three screens, each through its own Init method. All of them go
 * through Bind, which stores the member, writes the shared labels, hides the optional parts and
 * sets the presence label; the Init method then turns on what its screen needs. The click handlers
 * act on the stored Member, so an Init method must run before them.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Ranking;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A member's row, in the member list, the join panel and the hand-over list.</summary>
public sealed class CellGuildUser : Component
{
    const int LongAbsenceDays = 30;

    Label txtName = null!, txtDesc = null!, txtPoint = null!, txtStage = null!, txtOnline = null!, txtOffline = null!, txtLongOffline = null!;
    Image imgCostume = null!;
    SceneObject goLeader = null!, goMyBG = null!, goMyGuildGroup = null!;
    SceneObject goEdit = null!, goDelete = null!, goChange = null!, goDelegate = null!;

    public WrapGuildMember Member { get; private set; } = null!;

    public void InitCell(WrapGuildMember member)
    {
        // The player's own row offers edit and, for a master, change of leader; a master sees
        // delete on the other rows. These calls must come after Bind, which switches the same
        // parts off.
        bool isMine = member == GuildSystem.MyGuildMember;
        Bind(member, isOwnGuild: true);
        goMyBG.SetActive(isMine);
        goEdit.SetActive(isMine);
        goChange.SetActive(isMine && GuildSystem.IsMaster);
        goDelete.SetActive(!isMine && GuildSystem.IsMaster);
    }

    public void InitCellByJoinView(WrapGuildMember member) => Bind(member, isOwnGuild: false);

    public void InitCellByChangeLeaderView(WrapGuildMember member)
    {
        Bind(member, isOwnGuild: true);
        goDelegate.SetActive(true);
    }

    public void UpdateView()
    {
        var data = Member.MetaData;
        goLeader.SetActive(Member.Role == GuildMemberRole.Master);
        txtName.Text = data.NickName ?? "";
        txtDesc.Text = data.IntroduceMsg.LocalizeBotPhrase();
        txtDesc.Object.SetActive(txtDesc.Text.Length > 0);
        txtPoint.Write(Member.RaidPoint, "#,##0");
        txtStage.Text = GuildTexts.Stage(data.BestStage);
        imgCostume.Picture = CellRanking.PortraitOf(data.CostumeIndex);
    }

    public void OnClickDescEdit() => PopupManager.Show(ePopupType.GUILD_COMMENT);

    public void OnClickShowChangeLeader() => PopupManager.Show<PopupGuildLeader>()?.ShowChangedLeaderView();

    public void OnClickDelete() => PopupManager.Show<PopupGuildChangeLeaderOrKick>()?.SetDataKick(Member);

    public void OnClickDelegate() => PopupManager.Show<PopupGuildChangeLeaderOrKick>()?.SetDataChangeLeader(Member);

    void Bind(WrapGuildMember member, bool isOwnGuild)
    {
        Member = member;
        UpdateView();
        // Everything optional starts hidden, so a cell used again for another member keeps no
        // button from its last use.
        foreach (var part in (ReadOnlySpan<SceneObject>)[goMyBG, goEdit, goDelete, goChange, goDelegate]) part.SetActive(false);
        goMyGuildGroup.SetActive(isOwnGuild);
        UpdatePresence();
    }

    void UpdatePresence()
    {
        long now = TimeManager.Seconds;
        // The clamp turns a login time ahead of the local clock into an absence of zero, not a
        // negative one.
        var away = TimeSpan.FromSeconds(now - Math.Clamp(Member.MetaData.LastLoginTime, 0, now));
        var shown = Member == GuildSystem.MyGuildMember ? txtOnline : away.Days >= LongAbsenceDays ? txtLongOffline : txtOffline;
        foreach (var label in (ReadOnlySpan<Label>)[txtOnline, txtOffline, txtLongOffline]) label.Object.SetActive(label == shown);
        if (shown == txtOnline) return;

        // Only the largest whole unit is shown: 90,000 seconds is 1 day and 1 hour and gives "1
        // day", 7,500 seconds gives 2 hours, and 20 seconds is raised to 1 minute.
        if (away.Days >= 1) shown.TextLocalize("PopupGuild_Last_Login_Day", away.Days);
        else if (away.Hours >= 1) shown.TextLocalize("PopupGuild_Last_Login_Hour", away.Hours);
        else shown.TextLocalize("PopupGuild_Last_Login_Minute", Math.Max(1, away.Minutes));
    }
}
