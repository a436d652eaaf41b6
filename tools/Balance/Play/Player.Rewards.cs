/*
 * Pays the player for progress. ListPrizes, called once by the constructor, stores one-off rewards
 * as pairs of a test and a payment; CollectPrizes pays those whose test has come true and removes
 * them. ClimbSeasonPass and Report pay recurring rewards without that list. Each payment ends in
 * Take, which books an item id to a balance, a track or a count of draws.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Balance.Play;

/// <content>Rewards for progress: feats, passes, the first week's missions and repeated quests.</content>
sealed partial class Player
{
    const int NewbieDays = 7;

    /// <summary>Rewards not yet earned, each with the test that earns it.</summary>
    readonly List<(Func<bool> IsEarned, int Item, long Count)> prizes = [];

    /// <summary>
    /// The tests are closures over the player: they read Stage, Day and open when CollectPrizes
    /// runs them, not while the list is built, so building it once is enough.
    /// </summary>
    void ListPrizes()
    {
        var data = world.Data;
        foreach (var feat in data.SpecQuest.Rows(static quest => quest.category, eQuestCategory.ACHIEVEMENT))
            prizes.Add((() => open.Contains(eContentUnlockKey.QUEST) && CountOf(feat.type) >= feat.value, feat.normal_reward_id,
                feat.normal_reward_count));
        foreach (var step in data.SpecPass.All.Where(step => step.pass_type is ePassType.STAGE_CLEAR or ePassType.LEVEL or ePassType.SUMMON))
            prizes.Add((() => open.Contains(eContentUnlockKey.PASS) && CountOf(step.pass_type) >= step.value, step.basic_reward_id,
                step.basic_reward_count));
        // Days count from 0 but orders from 1, so the task of order 1 is due on day 0. Stage > 30
        // means that stage 30 is cleared.
        foreach (var task in data.SpecQuest.Rows(static quest => quest.category, eQuestCategory.NEWBIE))
            prizes.Add((() => Day >= task.order - 1 && Stage > 30, task.normal_reward_id, task.normal_reward_count));
        // Zip ends with the shorter side, so at most seven rows are listed, for days 0 to 6.
        foreach (var (task, day) in data.SpecQuest.Rows(static quest => quest.category, eQuestCategory.NEWBIE_PROGRESS).Zip(Enumerable.Range(0, NewbieDays)))
            prizes.Add((() => Day >= day && Stage > 30, task.normal_reward_id, task.normal_reward_count));
    }

    /// <summary>
    /// Stage is the one still to be beaten, hence Stage - 1 cleared. A feat of an unlisted type
    /// throws, but only once QUEST is open, because its test checks that first.
    /// </summary>
    double CountOf(eMissionType type) => type switch
    {
        eMissionType.STAGE_CLEAR => Stage - 1,
        eMissionType.KILL_BOSS => (Stage - 1) / BossEvery,
        eMissionType.PLAYER_LEVEL => Level,
        eMissionType.TRAINING_ATTACK_LEVEL => attack.Level,
        eMissionType.DUNGEON_CLEAR_TOWER_LEVEL => floor,
        eMissionType.SUMMON_ANY => drawn.Values.Sum(),
        eMissionType.TOTAL_SMELT => smelt.Bought,
        _ => throw new NotSupportedException($"The player does not count {type}."),
    };

    /// <summary>
    /// Whatever is neither STAGE_CLEAR nor LEVEL counts as draws; ListPrizes lets only SUMMON
    /// through besides these two.
    /// </summary>
    double CountOf(ePassType type) =>
        CountOf(type == ePassType.STAGE_CLEAR ? eMissionType.STAGE_CLEAR : type == ePassType.LEVEL ? eMissionType.PLAYER_LEVEL : eMissionType.SUMMON_ANY);

    void CollectPrizes()
    {
        // FindAll returns a list of its own, so removing from prizes inside the loop is allowed.
        // It also runs the tests before anything is paid: a costume ticket that completes a draw
        // prize counts at the next call.
        foreach (var prize in prizes.FindAll(prize => prize.IsEarned()))
        {
            prizes.Remove(prize);
            Take(prize.Item, prize.Count);
        }
    }

    /// <summary>A day's quests fill about one step of the season pass.</summary>
    void ClimbSeasonPass()
    {
        // Only the first season's steps are used, and they repeat: with 30 steps, day 30 pays the
        // first one again.
        var steps = world.Data.SpecPass.All.Where(step => step.pass_type == ePassType.SEASON).GroupBy(step => step.group_id).First().ToArray();
        var step = steps[Day % steps.Length];
        Take(step.basic_reward_id, zeal * step.basic_reward_count);
    }

    /// <summary>Pays the repeated quests of a type for this much more progress.</summary>
    void Report(eMissionType type, double count)
    {
        // Pays fractions too: a quest of value 100 pays 2.5 times its reward for a count of 250.
        foreach (var quest in world.Data.SpecQuest.Rows(static quest => quest.category, eQuestCategory.REPEATED))
            if (quest.type == type) Take(quest.normal_reward_id, count / quest.value * quest.normal_reward_count);
    }

    /// <summary>
    /// An id without a case changes nothing, so callers may pass rewards that the simulation does
    /// not follow, such as equipment.
    /// </summary>
    void Take(int item, double count)
    {
        switch ((eCurrencyType)item)
        {
            case eCurrencyType.GEM: gems += count; break;
            case eCurrencyType.GOLD: gold += count; break;
            case eCurrencyType.SMELT_STONE: smelt.Pay(count); break;
            case eCurrencyType.SKILL_SCROLL_ALL: skill.Pay(count); break;
            case eCurrencyType.FOX_ORB_STONE: orb.Pay(count); break;
            case eCurrencyType.ELIXIR_PHOENIX: elixirs += count; break;
            case eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX: guardian.Pay(count); break;
            // The attribute stones form one pool. The range follows the numbers of the enum, so a
            // member added between the two ends falls into it as well.
            case >= eCurrencyType.ATTRIBUTE_STONE_FIRE and <= eCurrencyType.ATTRIBUTE_STONE_LIGHTNING: costume.Pay(count); break;
            // A ticket is booked as a draw at once and so raises SUMMON_ANY too.
            case eCurrencyType.COSTUME_SUMMON_TICKET: drawn[eSummonType.COSTUME_NORMAL] += count; break;
        }
    }
}
