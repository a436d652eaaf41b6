using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Rewards;

/// <summary>The player's rank in the finished boss-raid season, and its reward.</summary>
[Popup(ePopupType.BOSS_RAID_SEASON_REWARD)]
public sealed class PopupBossRaidSeasonReward : PopupBase
{
    const int SuffixSize = 60;

    RewardShelf shelf = null!;
    Label txtRank = null!;

    public void SetRank(int rank) => txtRank.Text = $"{rank}<size={SuffixSize}>{rank.RankSuffix()}</size>";

    public void SetRewardList(IReadOnlyList<RewardData> list) => shelf.Lay(list);
}
