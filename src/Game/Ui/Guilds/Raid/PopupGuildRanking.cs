/*
 * Shows the guild ranking of the current or the last raid season. Fill starts with the current
 * one, and both season buttons go through SetViewType, which reloads the ranking view and matches
 * the title and buttons to the choice.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The ranking of the guilds in this raid season or the last one.</summary>
[Popup(ePopupType.GUILD_RANKING)]
public sealed class PopupGuildRanking : GuildSeasonPopup
{
    GuildRankingView rankingView = null!;
    GuildRankRewardDetailView rankRewardDetailView = null!;
    SceneObject goButtonCurSeason = null!, goButtonLastSeason = null!, goTimeLeft = null!;
    Label txtSeason = null!;
    eGuildRankSearchType _searchType;

    public void SetViewType(eGuildRankSearchType viewType)
    {
        _searchType = viewType;
        // Not awaited, so the title and buttons change at once while the ranking view shows its
        // own loading state.
        _ = rankingView.Init(viewType);

        bool isCurrent = viewType == eGuildRankSearchType.CUR_SEASON;
        // Fill can rely on the info being there, because the base Show returns early when it is
        // null.
        int season = GuildSystem.GuildRaidInfo!.raid_id;
        goButtonCurSeason.SetActive(!isCurrent);
        // Season 1 has no season before it, so the button stays hidden then.
        goButtonLastSeason.SetActive(isCurrent && season > 1);
        goTimeLeft.SetActive(isCurrent);
        txtSeason.TextLocalize("PopupGuildRanking_Season", isCurrent ? season : season - 1);
    }

    public void OnClickCurSeason()
    {
        if (_searchType != eGuildRankSearchType.CUR_SEASON) SetViewType(eGuildRankSearchType.CUR_SEASON);
    }

    public void OnClickLastSeason() => SetViewType(eGuildRankSearchType.LAST_SEASON);

    public void OnClickGuilRankReward() => rankRewardDetailView.Show();

    protected override void Fill() => SetViewType(eGuildRankSearchType.CUR_SEASON);
}
