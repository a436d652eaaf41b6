using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.Raid;

/// <summary>The player's rank in the finished boss-raid season, and its reward.</summary>
[Popup(ePopupType.BOSS_RAID_SEASON_REWARD)]
public sealed class PopupBossRaidSeasonReward : PopupBase
{
    RewardShelf shelf = null!;
    Label txtRank = null!;

    public void SetRank(int rank) => txtRank.Text = rank.RankText(60);

    public void SetRewardList(IReadOnlyList<RewardData> list) => shelf.Lay(list);
}
