/*
 * Lists the raid rewards and claims them, singly from a cell or all at once. Both ways go through
 * the static Claim, which asks the server, records the levels as rewarded and shows the reward
 * popup. The callers then redraw, so the recorded levels must be in GuildSystem by that time.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The rewards of the raid levels, each claimed once in a season.</summary>
public sealed class GuildRaidRewardView : SubPanel
{
    const float ScrollDelay = .1f, ScrollSeconds = .5f;

    CellList scroller = null!;
    CellGuildRaidReward cellTemplate = null!;
    SceneObject goClaimAllOn = null!, goClaimAllOff = null!;
    List<SpecGuildRaidReward>? listRewardData;

    List<SpecGuildRaidReward> Rows => listRewardData ??= SpecCall.GetGuildRaidRewardAll();

    /// <summary>
    /// Filters anew on each read, so the result changes as soon as levels are claimed.
    /// </summary>
    List<SpecGuildRaidReward> Claimable => Rows.FindAll(static row => GuildSystem.IsRewardableGuildRaidReward(row.id));

    /// <summary>Claims levels and shows their rewards, merged by item.</summary>
    public static async GameTask<bool> Claim(List<SpecGuildRaidReward> rows)
    {
        var levels = rows.ConvertAll(static row => row.id);
        bool isPaid = await GuildSystem.RaidReward(levels);
        if (isPaid)
        {
            GuildSystem.AddRewardedId(levels);
            // Rows with the same item become one entry: 10 and 20 of one item are shown as 30.
            List<RewardData> rewards = [.. rows.GroupBy(static row => row.reward_id, static (item, same) => new RewardData(item, same.Sum(static row => row.reward_count)))];
            PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards, eCurrencyType.GUILD_COIN);
        }
        // Requested after a failed claim as well.
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GUILD);
        return isPaid;
    }

    public void Show()
    {
        // Opens nothing without raid info or once the season is over.
        if (GuildSystem.GuildRaidInfo is null || GuildSeasonPopup.ReportIfOver()) return;
        Open();
        UpdateScroller();
        UpdateClaimAllBtn();
    }

    /// <summary>Brings the first level after the highest claimed one to the middle.</summary>
    public void UpdateScroller()
    {
        scroller.Show(Rows, cellTemplate, static (cell, row) => cell.SetData(row), keepsPosition: true);
        // The highest claimed level serves as an index. With levels counted from 1, a value of 3
        // is the index of level 4. With nothing claimed the list goes to its first row.
        _ = scroller.ScrollToCeneter(GuildSystem.GuildRaidInfo?.maxRewardedLevel ?? 0, ScrollDelay, ScrollSeconds);
    }

    public void UpdateClaimAllBtn()
    {
        goClaimAllOn.SetActive(Claimable.Count > 0);
        goClaimAllOff.SetActive(!goClaimAllOn.IsActiveSelf);
    }

    public void OnClickClaimAll()
    {
        if (Claimable.Count > 0) _ = TryClaimAll();
    }

    public async GameTask TryClaimAll()
    {
        // Kept in a local, because after the claim Claimable no longer holds these rows and the
        // log needs them.
        var rows = Claimable;
        if (await Claim(rows)) LogManager.GUILD_RAID_REWARD(rows);
        UpdateScroller();
        UpdateClaimAllBtn();
    }
}
