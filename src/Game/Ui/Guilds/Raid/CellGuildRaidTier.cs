/*
 * Shows one tier of GuildRaidTierView as a level range and its points.
 */
namespace Thornvale.Game.Ui.Guilds;

public sealed class CellGuildRaidTier : Component
{
    Label txtLevel = null!, txtRewardCount = null!;

    public void SetData(GuildRaidTierView.GuildRaidRewardInfo tier)
    {
        // Levels 5 to 5 read "5", and 5 to 8 read "5~8".
        txtLevel.Text = tier.min_id == tier.max_id ? $"{tier.min_id}" : $"{tier.min_id}~{tier.max_id}";
        txtRewardCount.Text = Utils.GetAlphabetText(tier.reward_count);
    }
}
