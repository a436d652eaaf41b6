using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>Lists the ranking points that each raid level earns the guild.</summary>
public sealed class GuildRaidTierView : SubPanel
{
    CellList scroller = null!;
    CellGuildRaidTier cellTemplate = null!;
    List<GuildRaidRewardInfo>? listData;

    public sealed record GuildRaidRewardInfo(int min_id, int max_id, long reward_count);

    public void Show()
    {
        if (listData is null) InitData();
        Open();
        scroller.Show(listData!, cellTemplate, static (cell, tier) => cell.SetData(tier));
    }

    /// <summary>Levels with equal points form one tier, even across gaps.</summary>
    public void InitData() => listData = [.. SpecCall.GetGuildRaidDungeonAll().GroupBy(static row => row.reward_guild_ranking_point, static row => row.id,
        static (points, levels) => new GuildRaidRewardInfo(levels.Min(), levels.Max(), points))];
}
