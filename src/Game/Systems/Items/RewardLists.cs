namespace Thornvale.Game.Systems.Items;

public static class RewardLists
{
    /// <summary>One new entry for each item, in order of first appearance.</summary>
    public static List<RewardData> Merged(this IEnumerable<RewardData> rewards) =>
        [.. rewards.GroupBy(static reward => reward.Spec).Select(static same => new RewardData(same.Key, same.Sum(static reward => reward.Amount)))];

    /// <summary>The name of a currency, or the id of any other item.</summary>
    public static string AnalyticsName(this RewardData reward) =>
        reward.Spec.main_type == eItemMainType.CURRENCY ? ((eCurrencyType)reward.Spec.id).ToEnumString() : $"{reward.Spec.id}";
}
