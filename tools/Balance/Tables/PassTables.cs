/*
 * Builds the steps of the reward tracks as one flat list of rows. Passes goes through the kinds of
 * pass and calls its local function Track for each group. Track asks one function for the value of
 * a step and another for its rewards, and falls back to gems where no reward function is given.
 * Row ids follow from the order of these calls, so that order is part of the data.
 */
namespace Thornvale.Balance.Tables;

/// <summary>Reward tracks: the second column pays twice as much as the first, unless it pays something better.</summary>
public static class PassTables
{
    const int Gems = 50;

    /// <summary>What the steps of a track pay in turn. Each track keeps to what its player can use by then.</summary>
    static readonly (eCurrencyType Item, int Count)[]
        StageRewards =
        [
            (eCurrencyType.GEM, Gems), (eCurrencyType.SKILL_SCROLL_ALL, 20), (eCurrencyType.FOX_ORB_STONE, 25),
            (eCurrencyType.GEM, 2 * Gems), (eCurrencyType.SMELT_STONE, 2000), (eCurrencyType.COSTUME_SUMMON_TICKET, 1),
        ],
        LevelRewards =
        [
            (eCurrencyType.GEM, Gems), (eCurrencyType.SMELT_STONE, 1000), (eCurrencyType.GEM, Gems),
            (eCurrencyType.ELIXIR_PHOENIX, 30), (eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX, 20),
        ],
        SeasonRewards =
        [
            (eCurrencyType.GEM, Gems), (eCurrencyType.SKILL_SCROLL_ALL, 30), (eCurrencyType.ATTRIBUTE_STONE_FIRE, 40),
            (eCurrencyType.SMELT_STONE, 3000), (eCurrencyType.GEM, 2 * Gems), (eCurrencyType.FOX_ORB_STONE, 30),
            (eCurrencyType.ATTRIBUTE_STONE_ICE, 40), (eCurrencyType.MEDITATION_TRAIN_STONE, 30), (eCurrencyType.GEM, 2 * Gems),
            (eCurrencyType.CARD_STONE, 40), (eCurrencyType.ATTRIBUTE_STONE_LIGHTNING, 40), (eCurrencyType.ELIXIR_PHOENIX, 60),
        ];

    public static IEnumerable<SpecPass> Passes()
    {
        var rows = new List<SpecPass>();
        // The values run on from group to group: stage group 1 has 20 to 360, group 2 has 380 to
        // 720 and group 10 ends at 3600. The level groups cover 30 each and end at 300.
        for (int group = 1; group <= 10; group++)
        {
            Track(ePassType.STAGE_CLEAR, group, 18, step => 360 * (group - 1) + 20 * step, step => InTurn(StageRewards, step, group));
            Track(ePassType.LEVEL, group, 10, step => 30 * (group - 1) + 3 * step, step => InTurn(LevelRewards, step, group));
        }
        Track(ePassType.HUNT, 1, 5, step => 20000 * step);
        for (int group = 1; group <= 5; group++)
        {
            // Each group begins where the one before ended and ends at twice that value: 100 to
            // 1000, then 1100 to 2000, up to 16000. The first needs its own start, since the shift
            // would give 500 and not 0.
            int from = group == 1 ? 0 : 500 << (group - 1), to = 500 << group;
            Track(ePassType.SUMMON, group, 10, step => from + (to - from) * step / 10);
        }

        // Season tests the last step before the fifths, so the costume wins should that step
        // divide by five.
        foreach (int season in EventTables.Numbers)
            Track(ePassType.SEASON, season, EventTables.SeasonPassSteps, step => step, Season);
        for (int world = 1; world <= 3; world++)
        {
            // Counts on the three coins having consecutive enumeration values.
            var coin = eCurrencyType.SOUVENIR_ENCHANT_COIN_1 + world - 1;
            Track(ePassType.DREAM, world, EventTables.DreamSteps, step => step, step => step % 5 == 0
                ? (eCurrencyType.COSTUME_SUMMON_TICKET, 1, (int)eCurrencyType.COSTUME_SUMMON_TICKET, 2) : (coin, 5, (int)coin, 10));
        }
        // Beach tests fives before twos, so step 10 pays tickets, 1 and 3, and not hammers.
        Track(ePassType.EVENT_SUMMER, 1, EventTables.BeachSteps, step => step, Beach);
        return rows;

        void Track(ePassType type, int group, int steps, Func<int, int> value,
            Func<int, (eCurrencyType Item, int Count, int PaidItem, int PaidCount)>? rewards = null)
        {
            for (int step = 1; step <= steps; step++)
            {
                // Only tracks without a reward function take the fallback: hunt and summon.
                var (item, count, paidItem, paidCount) = rewards?.Invoke(step)
                    ?? (eCurrencyType.GEM, Gems, (int)eCurrencyType.GEM, 2 * Gems);
                // Ids count from 1 without gaps over the whole list, so a track or step added in
                // the middle shifts the ids of all rows after it.
                int id = rows.Count + 1;
                rows.Add(new()
                {
                    id = id, pass_id = id, pass_type = type, group_id = group, level = step, value = value(step),
                    basic_reward_id = (int)item, basic_reward_count = count, paid_reward_id = paidItem, paid_reward_count = paidCount,
                });
            }
        }
    }

    /// <summary>Materials grow with the group of the pass, as their prices do; gems and tickets keep their worth.</summary>
    static (eCurrencyType, int, int, int) InTurn((eCurrencyType Item, int Count)[] rewards, int turn, int group = 1)
    {
        // Turns start at 1; a turn of 0 would give the index -1 and throw. Season passes step -
        // step / 5, so its ticket steps use up no reward: step 4 takes turn 4 and step 6 takes
        // turn 5.
        var (item, count) = rewards[(turn - 1) % rewards.Length];
        // Changes the local copy and leaves the table alone: step 2 of stage group 3 pays 60
        // scrolls, and 120 in the second column.
        if (item is not (eCurrencyType.GEM or eCurrencyType.COSTUME_SUMMON_TICKET)) count *= group;
        return (item, count, (int)item, 2 * count);
    }

    /// <summary>Gems alternate with hammers for the board, and every fifth step brings tickets.</summary>
    static (eCurrencyType, int, int, int) Beach(int step) => step switch
    {
        _ when step % 5 == 0 => (eCurrencyType.COSTUME_SUMMON_TICKET, 1, (int)eCurrencyType.COSTUME_SUMMON_TICKET, step / 5 + 1),
        _ when step % 2 == 0 => (eCurrencyType.EVENT_CURRENCY_2, 5, (int)eCurrencyType.EVENT_CURRENCY_2, 20),
        _ => (eCurrencyType.GEM, Gems, (int)eCurrencyType.GEM, 2 * Gems),
    };

    /// <summary>Every fifth step brings tickets, the last of the second column a costume of the player's choice.</summary>
    static (eCurrencyType, int, int, int) Season(int step) => step switch
    {
        EventTables.SeasonPassSteps => (eCurrencyType.COSTUME_SUMMON_TICKET, 5, ItemTables.CostumeChoice, 1),
        _ when step % 5 == 0 => (eCurrencyType.COSTUME_SUMMON_TICKET, 3, (int)eCurrencyType.COSTUME_SUMMON_TICKET, 5),
        _ => InTurn(SeasonRewards, step - step / 5),
    };
}
