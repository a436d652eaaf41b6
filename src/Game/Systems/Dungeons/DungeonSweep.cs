/*
 * Settles several clears of a dungeon level in one go. Of picks the variant for the dungeon type,
 * and Run takes it through fixed steps: Request gets the rewards, Pay takes the entries, then
 * items are added, missions reported, the save started and analytics logged. Variants override
 * single steps, such as how rewards are worked out or what the server is asked, and leave the
 * order to Run. A null from Request ends the run before anything is paid.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Raid;

namespace Thornvale.Game.Systems.Dungeons;

/// <summary>Clears a level several times at once without a battle. Pays with tickets first, then with advert entries.</summary>
public class DungeonSweep
{
    const string At = "dungeon";

    readonly SpecStage stage;
    readonly SpecDungeonCondition condition;

    /// <summary>
    /// Private, so instances come from Of; the variants can still call it because they are nested
    /// in this class.
    /// </summary>
    DungeonSweep(SpecStage stage, SpecDungeonCondition condition) => (this.stage, this.condition) = (stage, condition);

    /// <summary>The item log detail for the tickets.</summary>
    protected virtual string Detail => $"dungeon_{Type}";

    /// <summary>
    /// Follows Detail unless overridden, so a variant that changes Detail changes both log texts.
    /// </summary>
    protected virtual string RewardDetail => Detail;

    eDungeonType Type => condition.dungeon_type;
    DungeonData Record => PDManager.Data.Dungeon.GetDungeon(Type);

    public static DungeonSweep Of(SpecStage stage, SpecDungeonCondition condition) => condition.dungeon_type switch
    {
        eDungeonType.ATTRIBUTE => new AttributeSweep(stage, condition),
        eDungeonType.NECKLACE => new NecklaceSweep(stage, condition),
        eDungeonType.BOSSRAID => new BossRaidSweep(stage, condition),
        _ => new DungeonSweep(stage, condition),
    };

    /// <summary>
    /// Rows with item id 0 carry no reward and are left out. A row of 50 swept 3 times gives 150.
    /// </summary>
    public virtual List<RewardData> RewardsOf(int count) =>
        [.. SpecCall.GetStageReward(stage.reward_group_id).Where(static row => row.item_id != 0).Select(row => new RewardData(row.item_id, row.item_count * count))];

    /// <summary>Asks the server first, so that a refused sweep costs nothing.</summary>
    /// <returns>The rewards to show, or null if the server refused.</returns>
    public async GameTask<List<RewardData>?> Run(int count)
    {
        if (await Request(count) is not { } rewards) return null;

        Pay(count);
        // Hard currencies are left to the server, and adding them here would count them twice.
        // They stay in the list for display and for the report.
        foreach (var reward in rewards)
            if (!Utils.CheckHardCurrency(reward.Spec.id)) ItemSystem.AddItem(reward.Spec, reward.Amount, At, RewardDetail);
        ReportMission(count);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        // PlayCount is evaluated after Pay, which has already advanced the enter count that the
        // default reads.
        Report(rewards, PlayCount(count));
        return rewards;
    }

    /// <summary>Has the server grant the hard currencies.</summary>
    /// <returns>All rewards of the sweep; null if the server refused.</returns>
    protected virtual async GameTask<List<RewardData>?> Request(int count)
    {
        // Sends one request per hard currency row, identified by the row's id and not the item's.
        // A level without such rows doesn't contact the server.
        foreach (var row in SpecCall.GetStageReward(stage.reward_group_id))
            if (Utils.CheckHardCurrency(row.item_id) && !await NetworkManager.RequestClearDungeon(row.id, count)) return null;
        return RewardsOf(count);
    }

    /// <summary>The play count of the analytics event.</summary>
    protected virtual int PlayCount(int count) => Record.EnterCount;

    /// <summary>
    /// Expects tickets and advert entries together to cover the count.
    /// </summary>
    void Pay(int count)
    {
        // With 2 tickets and a count of 5, 2 tickets and 3 advert entries are used. The count caps
        // the value before the cast, so a huge ticket stock can't overflow.
        int tickets = (int)Math.Min(ItemSystem.GetAmount(condition.ticket_item_id), count);
        if (tickets > 0) ItemSystem.UseItem(condition.ticket_item_id, tickets, At, Detail);
        if (count > tickets) DungeonSystem.DecreaseAdCount((eCurrencyType)condition.ticket_item_id, count - tickets);
        // Each clear counts as an entry, whether a ticket or an advert paid for it.
        for (int i = 0; i < count; i++) Record.AddEnterCount();
    }

    public virtual void ReportMission(int count)
    {
        // A dungeon type without a mission of its own gives null and skips just that report; the
        // general one below is still made.
        if (DungeonSystem.EnterMissionOf(Type) is { } entered) MissionConditionSystem.ReportMission(entered, count);
        if (PlayerDungeon.MissionOf(Type) is { } cleared) MissionConditionSystem.ReportMission(cleared, count);
        MissionConditionSystem.ReportMission(eMissionType.CLEAR_DUNGEON_ANY, count);
        MissionConditionSystem.UpdateMission();
    }

    /// <summary>
    /// Logs one start and one end for the whole sweep. Reward types and amounts are joined in the
    /// same order, so they match by position.
    /// </summary>
    void Report(List<RewardData> rewards, int playCount)
    {
        string type = Type.ToEnumString();
        LogManager.DUNGEON_START(type, stage.stage_order, DungeonSystem.TicketName(condition), 1, "Yes", playCount);
        LogManager.DUNGEON_END(type, stage.stage_order, "Clear", string.Join(';', rewards.Select(static reward => reward.Spec.main_type)), "Clear", "Yes",
            string.Join(';', rewards.Select(static reward => reward.Amount)));
    }

    /// <summary>Pays for the high score.</summary>
    sealed class AttributeSweep(SpecStage level, SpecDungeonCondition condition) : DungeonSweep(level, condition)
    {
        protected override string Detail => "dungeon_attribute";

        /// <summary>
        /// Reports the clears of this sweep, not the running enter count.
        /// </summary>
        protected override int PlayCount(int count) => count;

        public override List<RewardData> RewardsOf(int count)
        {
            // The stage order serves both as the key of the high score and as the attribute to pay
            // for.
            var record = PDManager.Data.Dungeon.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, stage.stage_order);
            return DungeonSystem.AttributeRewards((eAttributeType)stage.stage_order, (double)record.GetHighScore(), count);
        }
    }

    /// <summary>The server rolls the necklaces.</summary>
    sealed class NecklaceSweep(SpecStage level, SpecDungeonCondition condition) : DungeonSweep(level, condition)
    {
        protected override string RewardDetail => "dungeon_necklace";

        /// <summary>
        /// An empty roll is treated like a refusal, so Run stops before taking tickets.
        /// </summary>
        protected override async GameTask<List<RewardData>?> Request(int count) =>
            await DungeonSystem.GetNecklaceRewardData(stage.stage_order, count) is { Count: > 0 } rolled ? rolled : null;
    }

    /// <summary>Pays raid coins for the best score of the day.</summary>
    sealed class BossRaidSweep(SpecStage level, SpecDungeonCondition condition) : DungeonSweep(level, condition)
    {
        public override List<RewardData> RewardsOf(int count) => [new((int)eCurrencyType.RAID_COIN, SpecCall.GetBossRaidReward(BossRaidSystem.DayBest) * count)];

        protected override async GameTask<List<RewardData>?> Request(int count)
        {
            // Worked out before the await from the same DayBest that is sent, so a new best
            // arriving meanwhile can't change the payout.
            var rewards = RewardsOf(count);
            var (isGranted, _) = await NetworkManager.RequestBossRaidBattleEndSweep(BossRaidSystem.DayBest, count);
            return isGranted ? rewards : null;
        }

        /// <summary>No mission counts raids.</summary>
        public override void ReportMission(int count) => MissionConditionSystem.UpdateMission();
    }
}
