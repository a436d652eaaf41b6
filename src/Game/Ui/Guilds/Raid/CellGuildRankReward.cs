/*
 * Shows the two rewards for a range of ranks. Init stores the row and UpdateView writes it.
 */
namespace Thornvale.Game.Ui.Guilds;

public sealed class CellGuildRankReward : Component
{
    Label txtRank = null!, txtRewardCount1 = null!, txtRewardCount2 = null!;
    Image imgReward1 = null!, imgReward2 = null!;
    SpecGuildRankingReward _spec = null!;

    public void Init(SpecGuildRankingReward spec)
    {
        _spec = spec;
        UpdateView();
    }

    public void UpdateView()
    {
        // Ranks 1 to 1 read "1", and 4 to 10 read "4-10".
        txtRank.Text = _spec.rank_min == _spec.rank_max ? $"{_spec.rank_min}" : $"{_spec.rank_min}-{_spec.rank_max}";
        Show(imgReward1, txtRewardCount1, _spec.reward_item_id_1, _spec.reward_item_count_1);
        Show(imgReward2, txtRewardCount2, _spec.reward_item_id_2, _spec.reward_item_count_2);

        static void Show(Image icon, Label amount, int item, long count)
        {
            icon.Picture = ResourceManager.GetItemIcon(item);
            // Both item ids of a row must exist in the item table, because the lookup's result is
            // used without a null check.
            amount.WriteAmount(SpecCall.GetItemById(item)!, count);
        }
    }
}
