/*
 * Lists guilds from two sources: the recommended list, kept in _guilds, and a single search
 * result, kept in _searchGuild. The text in the search field decides which one UpdateView shows,
 * so clearing the field brings the recommended list back without a request. Changing the filter or
 * pressing refresh asks for a new list through TryRefresh, which then starts a cooldown that locks
 * both controls. A click on a row loads the guild's members and opens the join panel.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The recommended guilds, or the one that a search by name has found.</summary>
public sealed class GuildListView : Component
{
    PopupGuildJoin guildJoin = null!;
    CellList scroller = null!;
    CellGuild cellTemplate = null!;
    InputField inputSearch = null!;
    Toggle toggleJoin = null!;
    SceneObject goFilter = null!, goSearchFail = null!, goNoGuild = null!, goSearchDelete = null!, goRefresh = null!;
    Label txtRefresh = null!, txtCoolTime = null!;

    List<WrapRecommendGuild> _guilds = [];
    WrapRecommendGuild? _searchGuild;
    bool canRefresh = true;

    static GuildListView() => StaticState.ResetBy(static () => AUTO_JOIN = true);

    /// <summary>The filter: only guilds that can be joined without an application.</summary>
    public static bool AUTO_JOIN { get; private set; } = true;

    bool IsSearching => inputSearch.Text.Length > 0;

    public void Show(bool isFirst)
    {
        // A first visit turns the filter on; otherwise the player's last choice stays.
        AUTO_JOIN |= isFirst;
        toggleJoin.SetQuietly(AUTO_JOIN);
        Object.SetActive(true);
        OnClickSearchDelete();
    }

    public void Hide() => Object.SetActive(false);

    public void SetGuildList(List<WrapRecommendGuild>? list)
    {
        _guilds = list ?? [];
        // While the view is not running the list is only stored; Show draws it later.
        if (IsRunning) UpdateView();
    }

    public void UpdateView()
    {
        // A search without a result gives no rows and the search-failed notice, while an empty
        // recommended list gives the no-guild notice.
        var rows = !IsSearching ? _guilds : _searchGuild is { } found ? [found] : [];
        goFilter.SetActive(!IsSearching);
        goRefresh.SetActive(!IsSearching);
        goNoGuild.SetActive(!IsSearching && rows.Count == 0);
        goSearchFail.SetActive(IsSearching && rows.Count == 0);
        scroller.Show(rows, cellTemplate, (cell, guild) => cell.InitCell(this, guild));
    }

    public void OnValueChangedSearch(string value) => goSearchDelete.SetActive(value.Length > 0);

    public void OnEndSearchGuild(string value)
    {
        // Editing also ends when the view is hidden.
        if (!Object.IsActive) return;
        if (IsSearching) _ = TrySearchGuild(value);
        else UpdateView();
    }

    public async GameTask TrySearchGuild(string value)
    {
        _searchGuild = await GuildSystem.SearchGuildByGuildNameAsync(value);
        UpdateView();
    }

    public void OnClickSearchDelete()
    {
        inputSearch.Text = "";
        UpdateView();
    }

    public void OnValueChangedJoin(bool isOn)
    {
        AUTO_JOIN = isOn;
        _ = TryRefresh();
    }

    public void OnClickGuildRefresh() => _ = TryRefresh();

    public async GameTask TryRefresh()
    {
        if (IsSearching || !canRefresh) return;
        var guilds = await GuildSystem.GetRecommendGuildListAsync(AUTO_JOIN);
        // Runs up to its first wait before the new list is shown, so the controls are already
        // locked by then. The cooldown starts even if no list came back.
        _ = RefreshCoolTime();
        SetGuildList(guilds);
    }

    /// <summary>Goes on while the popup is closed.</summary>
    public async GameTask RefreshCoolTime()
    {
        SetCanRefresh(false);
        // With an option of 90 the label counts from 01:29 down to 00:00, one second each, so the
        // lock lasts 90 seconds.
        for (int left = SpecCall.Option(eOption.GUILD_LIST_REFRESH_TIME) - 1; left >= 0; left--)
        {
            txtCoolTime.Text = $"{left / 60:00}:{left % 60:00}";
            await Wait.RealSeconds(1);
            // The wait can outlast this component, so the loop stops before it touches the labels
            // again.
            if (IsGone) return;
        }
        SetCanRefresh(true);
    }

    public async GameTask ShowPopupGuildJoin(WrapRecommendGuild guild)
    {
        // Opens only if both parts of the answer are present; the panel gets the row's own guild
        // record with the members just loaded.
        if (await GuildSystem.SearchGuildByGuildIdAsync(guild.GuildID) is (not null, { } members)) guildJoin.Show(guild, members);
        else GuildTexts.Toast("PopupGuild_Toast_Guild_Info_Fail");
    }

    void SetCanRefresh(bool isSo)
    {
        canRefresh = isSo;
        var filter = goFilter.GetOrAdd<Group>();
        (filter.TakesTouches, filter.Alpha) = (isSo, isSo ? 1 : .5f);
        goRefresh.GetOrAdd<Group>().TakesTouches = isSo;
        goRefresh.SetGrey(!isSo);
        txtRefresh.Object.SetActive(isSo);
        txtCoolTime.Object.SetActive(!isSo);
    }
}
