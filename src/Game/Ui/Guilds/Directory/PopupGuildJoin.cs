/*
 * Shows a guild chosen from the list and carries out the player's decision about it. Show keeps
 * the guild and its members, picks one of three button states and fills the view. Joining or
 * withdrawing then has two ways out: ReturnToList closes the panel and reloads the recommended
 * guilds, and GoToHall closes it and opens the hall once the player has a guild.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>Previews a guild with its members; joins it, applies to it or withdraws the application.</summary>
public sealed class PopupGuildJoin : SubPanel
{
    CellList scroller = null!;
    CellGuildUser cellTemplate = null!;
    CellGuildLogo cellLogo = null!;
    SceneObject goApply = null!, goApplied = null!, goApplyUn = null!;
    Label txtName = null!, txtDesc = null!, txtId = null!, txtMember = null!, txtPoint = null!, txtJoin = null!, txtApply = null!, txtStage = null!;
    WrapRecommendGuild _guild;
    List<WrapGuildMember> _members = [];

    public void Show(WrapRecommendGuild guild, List<WrapGuildMember> members)
    {
        _guild = guild;
        // Puts the master first; the sort is stable, so the others keep their order, and the
        // caller's list is left alone.
        _members = [.. members.OrderByDescending(static member => member.Role == GuildMemberRole.Master)];
        // Reaching the required stage is enough: with 300 required, a best stage of 300 can apply
        // and 299 gets the blocked button. An open application hides both.
        bool isFarEnough = PDManager.NormalThemeData.Stage.BestStage >= guild.Guild.MinimumRequiredValue;
        goApplied.SetActive(guild.IsApplicationGuild);
        goApply.SetActive(!guild.IsApplicationGuild && isFarEnough);
        goApplyUn.SetActive(!guild.IsApplicationGuild && !isFarEnough);
        Open();
        UpdateView();
    }

    public void UpdateView()
    {
        var guild = _guild.Guild;
        cellLogo.SetLogo(stGuildLogo.Parse(guild.Logo));
        txtName.Text = guild.Name;
        txtDesc.Text = guild.Description.LocalizeBotPhrase();
        txtId.Text = $"ID: {guild.GuildId}";
        // Added up as long, so the total may go beyond the int range.
        txtPoint.Write(_members.Sum(static member => (long)member.RaidPoint), "#,##0");
        txtMember.Text = GuildTexts.Members(guild);
        txtJoin.Text = GuildTexts.JoinType(guild);
        txtApply.Text = GuildTexts.JoinVerb(guild);
        txtStage.Text = GuildTexts.Stage(guild.MinimumRequiredValue);
        scroller.Show(_members, cellTemplate, static (cell, member) => cell.InitCellByJoinView(member));
    }

    public async GameTask OnClickJoin()
    {
        // Any other status leaves the panel open as it is.
        switch (await GuildSystem.RequestJoinAsync(_guild.GuildID))
        {
            case GuildJoinStatus.Pending:
                GuildTexts.Toast("PopupGuild_Toast_Guild_Join_Apply");
                await ReturnToList();
                break;
            case GuildJoinStatus.Accepted:
                GoToHall("PopupGuild_Toast_Guild_Join_Success");
                break;
        }
    }

    public async GameTask OnClickCancelApply()
    {
        if (_guild.ApplicationID == 0) return;
        // A withdrawal can fail because the player is in a guild by now; then the hall opens
        // instead of the list.
        if (await GuildSystem.CancelApplicationAsync(_guild.ApplicationID)) await ReturnToList();
        else if (GuildSystem.HasGuild) GoToHall("PopupGuild_Toast_Guild_Already");
    }

    async GameTask ReturnToList()
    {
        Hide();
        var guilds = await GuildSystem.GetRecommendGuildListAsync(GuildListView.AUTO_JOIN);
        // Passing false keeps the player's filter, the same one that the request above used.
        PopupManager.GetOpened<PopupGuildList>()?.Show(guilds, false);
    }

    void GoToHall(string toastKey)
    {
        GuildTexts.Toast(toastKey);
        Hide();
        PopupGuildList.GoToHall();
    }
}
