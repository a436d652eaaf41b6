namespace Thornvale.Game.Ui.Quests;

public static class QuestOrder
{
    /// <summary>Claimable quests first, then those in progress, then the rest. The order within each group is kept.</summary>
    public static IEnumerable<QuestData> InClaimOrder(this IEnumerable<QuestData> quests) =>
        quests.OrderBy(static quest => quest.IsRewardable ? 0 : quest.IsOpened ? 1 : 2);
}
