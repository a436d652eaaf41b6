/*
 * Opens league and raid popups with invented results, so that they appear without a battle.
 * Samples finds its openers by name and OnlyRead by popup type; both hold actions that do nothing
 * until they are called.
 */
using Thornvale.Game.Ui.League;
using Thornvale.Game.Ui.Raid;

namespace Thornvale.Robot;

/// <summary>The screens of the boss raid and the league.</summary>
public sealed class ContestScreens : FeatureScreens
{
    /// <summary>
    /// The counting popup receives a point in time, 47 minutes after the action is called, not a
    /// number of seconds.
    /// </summary>
    public override Dictionary<string, Action> Samples => new()
    {
        ["league_promoted"] = static () => ShowSeasonResult(rank: 2, move: -1),
        ["league_relegated"] = static () => ShowSeasonResult(rank: 9, move: 1),
        ["league_counting"] = static () => PopupManager.Show<PopupUpdateCounting>()!.SetLeftSecond(TimeManager.Now.AddMinutes(47)),
    };

    /// <summary>
    /// Contender.EnterBout starts a battle with these buttons.
    /// </summary>
    public override string[] NotPressed => ["btnBoutByTicket", "btnBoutByGems", "adButton"];

    public override Dictionary<ePopupType, Action> OnlyRead => new()
    {
        [ePopupType.BOSS_RAID_REWARD] = static () =>
        {
            var popup = PopupManager.Show<PopupRaidReward>()!;
            popup.SetLevelInfo(2150, 2696);
            popup.SetReward([new RewardData((int)eCurrencyType.RAID_COIN, 26)]);
        },
        [ePopupType.DUNGEON_MARTIALARTS_REWARD] = static () =>
        {
            var popup = PopupManager.Show<PopupMartialArtsReward>()!;
            popup.SetView();
            popup.SetDungeonRewardData([new RewardData((int)eCurrencyType.MARTIALARTS_COIN, 20)], 14);
        },
    };

    /// <summary>Takes clicks at once, without waiting for its animation.</summary>
    static void ShowSeasonResult(int rank, int move)
    {
        // The move is added to league type 3: -1 gives 2 for the promoted sample and 1 gives 4 for
        // the relegated one, so a lower number is the higher league.
        var result = new LeagueResultData { Rank = rank, Updown = move, PrevLeagueType = 3, ResultLeagueType = 3 + move };
        result.RewardData.Add(new LeagueRewardData { Id = (int)eCurrencyType.GEM, Count = 320 });
        result.RewardData.Add(new LeagueRewardData { Id = (int)eCurrencyType.MARTIALARTS_COIN, Count = 185 });
        var popup = PopupManager.Show<PopupMartialArtsSeasonReward>()!;
        popup.SetData(result);
        popup.OnAnimationFinished();
    }
}
