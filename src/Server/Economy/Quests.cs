/*
 * Decodes a reward id into a quest and a kind of reward, then credits the wallet in one of two
 * ways. Claim records each reward id with its period, so a repeat pays only in a new period, while
 * ClaimRepeated pays by the reported count. QuestOf refuses an unknown kind before that entry
 * pays.
 */
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Pays quest rewards. A reward id is the quest id × 100, plus 1 for the normal reward or 2 for the advertisement reward.</summary>
sealed class Quests(Content content, Wallet wallet, Claims claims, FoxBonuses bonuses, Events events, PlayerCalendar days)
{
    const int Normal = 1, Advertisement = 2;

    public void Claim(int uid, IEnumerable<int> rewards, int bonus = 0)
    {
        foreach (int reward in rewards)
        {
            var quest = QuestOf(reward);
            // An already claimed reward is skipped, so the rest of the list still pays.
            if (!claims.Once(uid, Claimed.Quest, reward, PeriodOf(uid, quest.category))) continue;

            var (item, amount) = reward % 100 == Advertisement
                ? (quest.ad_reward_id, quest.ad_reward_count) : (quest.normal_reward_id, quest.normal_reward_count);
            wallet.Add(uid, item, bonuses.Raise(amount, eFoxGradeEffect.DAILY_QUEST_REWARD_BONUS, bonus));
        }
    }

    /// <summary>Pays once for each full multiple of the quest's target in the reported count.</summary>
    public void ClaimRepeated(int uid, IReadOnlyList<int> rewards, IReadOnlyList<int> counts)
    {
        if (rewards.Count != counts.Count) throw new Refusal(GameErrorCodes.InvalidSituation);
        foreach (var (reward, count) in rewards.Zip(counts))
        {
            var quest = QuestOf(reward);
            // The check on the target also keeps the division below from dividing by zero.
            if (quest.category != eQuestCategory.REPEATED || quest.value < 1) throw new Refusal(GameErrorCodes.InvalidSituation);
            // With a target of 30, a count of 95 pays three times; a count of 20 gives zero, which
            // the wallet ignores.
            wallet.Add(uid, quest.normal_reward_id, quest.normal_reward_count * (count / quest.value));
        }
    }

    /// <summary>
    /// Reward 1202 is the advertisement reward of quest 12, and 1203 is refused.
    /// </summary>
    SpecQuest QuestOf(int reward) =>
        reward % 100 is Normal or Advertisement ? content.Tables.SpecQuest.Require(reward / 100) : throw new Refusal(GameErrorCodes.InvalidSituation);

    int PeriodOf(int uid, eQuestCategory category) => category switch
    {
        eQuestCategory.DAILY or eQuestCategory.DAILY_PROGRESS or eQuestCategory.SEASON_PASS_DAILY or eQuestCategory.FOX_GRADE_DAILY
            or eQuestCategory.EVENT_SUMMER => days.DayOf(uid),
        eQuestCategory.WEEKLY => days.WeekOf(uid),
        eQuestCategory.SEASON_PASS_SEASON => events.PeriodOf(eGameEventType.SEASON_PASS),
        _ => 0,
    };
}
