using System.Runtime.CompilerServices;

namespace Thornvale.Game.Data.Tables;

/// <summary>Row members that need types of the game assembly.</summary>
public static class SpecRowExtension
{
    static readonly ConditionalWeakTable<SpecFoxGrade, IReadOnlyList<RewardData>> gradeRewards = [];
    static readonly ConditionalWeakTable<SpecGuildRaidReward, RewardData> raidRewards = [];

    extension(SpecFoxGrade grade)
    {
        public IReadOnlyList<RewardData> listReward => gradeRewards.GetValue(grade, static grade =>
        [
            .. from reward in new (int Id, int Count)[] { (grade.reward_id_1, grade.reward_count_1),
                (grade.reward_id_2, grade.reward_count_2), (grade.reward_id_3, grade.reward_count_3) }
               where reward.Id != 0
               select new RewardData(reward.Id, reward.Count)
        ]);
    }

    extension(SpecGuildRaidReward row)
    {
        public RewardData RewardData => raidRewards.GetValue(row, static row => new RewardData(row.reward_id, row.reward_count));
    }

    /// <summary>The gem price of finishing this level's running training now.</summary>
    /// <param name="progress">The share of the training that is still to run.</param>
    public static long GetCompleteGemCost(this SpecMeditationTree level, float progress) =>
        level.MinutesToPay(progress) * SpecCall.Option(eOption.MEDITATION_END_COST_PER_MIN);
}
