using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Rewards;

/// <summary>The rank that the player has reached in the boss raid's last season, and what it brings.</summary>
[Popup(ePopupType.BOSS_RAID_SEASON_REWARD)]
public sealed class PopupBossRaidSeasonReward : PopupBase
{
    const int SuffixSize = 60;

    RewardShelf shelf = null!;
    Label txtRank = null!;

    public void SetRank(int rank)
    {
        string number = rank.ToString();
        txtRank.Text = $"{number}<size={SuffixSize}>{rank.ToOrdinalNumbers()[number.Length..]}</size>";
    }

    public void SetRewardList(IReadOnlyList<RewardData> list) => shelf.Lay(list);
}
