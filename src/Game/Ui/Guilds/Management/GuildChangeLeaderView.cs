/*
 * Lists the guild's members without the player, and shows a notice when nobody else is left.
 * Refresh reloads the guild first and is used after a failed hand-over.
 */
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The members to whom the master can hand the guild over.</summary>
public sealed class GuildChangeLeaderView : Component
{
    CellList scroller = null!;
    CellGuildUser cellTemplate = null!;
    SceneObject goNobody = null!;

    public void Show()
    {
        List<WrapGuildMember> others = [.. GuildSystem.MyGuildMembers.Where(static member => member != GuildSystem.MyGuildMember)];
        Object.SetActive(true);
        goNobody.SetActive(others.Count == 0);
        scroller.Show(others, cellTemplate, static (cell, member) => cell.InitCellByChangeLeaderView(member));
    }

    public async GameTask Refresh()
    {
        await GuildSystem.GetGuildInfoByUidAsync();
        // The view may have been closed during the request, and Show would activate it again.
        if (IsRunning) Show();
    }
}
