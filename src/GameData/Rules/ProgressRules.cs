/*
 * Tests the tables behind several progress screens against the fixed sizes in the constants below
 * and reports through Faults. Check handles main stages, daily stage rewards and fox grades
 * itself, then calls CheckCards and CheckNewbieMissions. Rewards in the daily and fox tables must
 * also pass IsPaidByServer. The tests are independent of each other, but stages and daily rewards
 * are judged by position, so the order of their rows matters.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rules;

/// <summary>What the screens of stage selection, the daily stage reward, card sets, the fox grade and the newbie missions assume.</summary>
static class ProgressRules
{
    const int StagesPerChapter = 10, Regions = 6, CardSets = 4, TiersPerSet = 3, CardOptions = 12, NewbieDays = 7, Milestones = 7;

    /// <summary>The client adds no item for the claims checked here, so the server must own their currency.</summary>
    static readonly eCurrencyType[] paidByServer = [eCurrencyType.GEM, eCurrencyType.COSTUME_SUMMON_TICKET, eCurrencyType.FREE_COIN, eCurrencyType.CARD_STONE];

    public static void Check(SpecTables data, Faults faults)
    {
        // Index counts from 0. Index 9 must have stage_order 10 and chapter 9 / 10 + 1 = 1; index
        // 10 starts chapter 2 with stage_order 11.
        foreach (var (index, stage) in data.SpecStage.Rows(static stage => stage.stage_type, eStageType.NORMAL).Index())
        {
            faults.Unless(stage.stage_order == index + 1 && stage.chapter_order == index / StagesPerChapter + 1, stage, stage.chapter_order,
                "main stages ascend, ten a chapter");
            // The name must end in an underscore and a single digit from 1 to 6. A name ending in
            // _12 fails, since the character before the last is no underscore, and null fails too.
            faults.Unless(stage.bg_resource is [.., '_', var region] && region - '0' is >= 1 and <= Regions, stage, stage.bg_resource,
                "ends in the number of its region");
        }
        foreach (var (index, reward) in data.SpecStageDailyReward.All.Index())
        {
            // Row 3 must have id 3 and stage 30, the last stage of its chapter.
            faults.Unless(reward.id == index + 1 && reward.stage == reward.id * StagesPerChapter, reward, reward.stage, "one row a chapter, in order");
            faults.Unless(IsPaidByServer(reward.item_id), reward, reward.item_id, "is a currency of the server");
        }
        foreach (var grade in data.SpecFoxGrade.All)
        {
            // An id of 0 means no reward in that place. The report shows reward_id_1 even when the
            // second or third is the wrong one.
            faults.Unless(new[] { grade.reward_id_1, grade.reward_id_2, grade.reward_id_3 }.All(static id => id == 0 || IsPaidByServer(id)),
                grade, grade.reward_id_1, "all three rewards are currencies of the server");
        }
        CheckCards(data, faults);
        CheckNewbieMissions(data, faults);
    }

    static void CheckCards(SpecTables data, Faults faults)
    {
        for (int group = 1; group <= CardSets; group++)
        {
            int[] counts = [.. data.SpecMonsterCardSet.Rows(static tier => tier.groupId, group).Select(static tier => tier.need_count)];
            // The sorted copy must equal the counts as they stand: 1, 3, 5 passes and 3, 1, 5 does
            // not. Equal neighbours pass.
            if (counts.Length != TiersPerSet || !counts.SequenceEqual(counts.Order()))
                faults.Add($"SpecMonsterCardSet.json, groupId {group}: a set has {TiersPerSet} ascending tiers");
        }
        faults.Covers(Enumerable.Range(1, CardOptions), data.SpecMonsterCardOption.All.Select(static option => option.id), "SpecMonsterCardOption", "id");
    }

    static void CheckNewbieMissions(SpecTables data, Faults faults)
    {
        foreach (var quest in data.SpecQuest.All.Where(static quest => quest.category == eQuestCategory.NEWBIE))
            faults.Unless(quest.order is >= 1 and <= NewbieDays, quest, quest.order, "is a day of the first week");
        // The number must match exactly, so an eighth row is reported as well as a missing one.
        if (data.SpecQuest.All.Count(static quest => quest.category == eQuestCategory.NEWBIE_PROGRESS) != Milestones)
            faults.Add($"SpecQuest.json, category: the newbie popup shows {Milestones} rows of NEWBIE_PROGRESS");
    }

    /// <summary>
    /// Casting a number that eCurrencyType lacks does not throw; the result is simply not in the
    /// list.
    /// </summary>
    static bool IsPaidByServer(int item) => paidByServer.Contains((eCurrencyType)item);
}
