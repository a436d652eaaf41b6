using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>For a player without a guild: the list of guilds to join, and the form that founds one.</summary>
[Popup(ePopupType.GUILD_LIST)]
public sealed class PopupGuildList : PopupBase
{
    const int ListTab = 0;

    GuildListView guildListView = null!;
    GuildCreateView guildCreateView = null!;
    UCTabGroup tabGroup = null!;
    TutorialPageView tutorialView = null!;
    bool _isFirst;

    static PlayerContentUnlock Unlocks => PDManager.NormalThemeData.ContentUnlock;

    /// <summary>The player has a guild now.</summary>
    public static void GoToHall()
    {
        PopupManager.Hide<PopupGuildList>();
        PopupManager.Show<PopupGuild>();
    }

    /// <param name="isFirst">Opened from the island, with the guilds that are open to all.</param>
    public void Show(List<WrapRecommendGuild>? guilds, bool isFirst)
    {
        _isFirst = isFirst;
        guildListView.SetGuildList(guilds);
        tabGroup.SelectTab(ListTab);
        OnTabSelectEvent(ListTab);
        tutorialView.OnClose.Add(EndFirstVisit);
        if (Unlocks.FirstAccessToGuildKey) tutorialView.Show();
    }

    public void OnTabSelectEvent(int idx)
    {
        if (idx == ListTab)
        {
            guildListView.Show(_isFirst);
            guildCreateView.Hide();
            _isFirst = false;
        }
        else
        {
            guildListView.Hide();
            guildCreateView.Show();
        }
    }

    static void EndFirstVisit() => Unlocks.FirstAccessToGuildKey = false;
}
