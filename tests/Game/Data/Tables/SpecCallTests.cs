/*
 * Checks the answers that SpecCall works out from the game data tables: stage multipliers, level
 * bands, damage tiers, penalties, costs and weighted draws. Each test loads its own rows through
 * TestData.Load and then asks SpecCall or a row itself, so the rows must be in place before the
 * first question. Several row sets are out of order or hold a decoy, such as a row of another
 * type, grade or rarity, which a careless lookup would pick up.
 */
namespace Thornvale.Game.Tests.Data.Tables;

public class SpecCallTests : GameTest
{
    [Fact]
    public void A_stage_multiplies_its_own_growth_with_that_of_earlier_stages_of_its_type()
    {
        // Rows 1, 3 and 2 form the chain: 10 % at the orders 3, 2 and 1 give 1.1 * 1.1 * 1.1 =
        // 1.331, which is read as 1.33. The rows with 900 must stay out: row 4 has another stage
        // type, and row 5 shares order 3, so it is not earlier.
        TestData.Load(d => d.SpecStage.AddRange(
        [
            new() { id = 1, stage_order = 3, hp_multiplier = 10, atk_multiplier = 25, atk_multiplier_2 = 10 },
            new() { id = 2, stage_order = 1, hp_multiplier = 10 },
            new() { id = 3, stage_order = 2, hp_multiplier = 10 },
            new() { id = 4, stage_order = 2, hp_multiplier = 900, stage_type = eStageType.DUNGEON_GEM },
            new() { id = 5, stage_order = 3, hp_multiplier = 900 },
        ]));

        var stage = SpecCall.GetStageById(1)!;
        Assert.Equal(1.33, stage.HpMultiplier);
        // Both attack columns are factors of their own: 1.25 * 1.10 = 1.375, which comes out as
        // 1.38. The earlier rows have no attack growth and change nothing.
        Assert.Equal(1.38, stage.AtkMultiplier);
        Assert.Equal(1, SpecCall.GetStageStatMultiplier(stage, eStat.atk_speed));
    }

    /// <summary>
    /// The steps of grade 5 are 3, 6 and 10. Level 9 still has step 6, because the row with level 8
    /// belongs to grade 4. Below the first step and above the last one there is no row, so 0 and 11
    /// give null.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(3, 3)]
    [InlineData(9, 6)]
    [InlineData(10, 10)]
    [InlineData(11, null)]
    public void A_transcendence_step_holds_until_the_next_one(int level, int? expected)
    {
        TestData.Load(d => d.SpecCostumeTranscendenceRoad.AddRange(
            [new() { id = 1, grade = 5, level = 6 }, new() { id = 2, grade = 5, level = 3 }, new() { id = 3, grade = 5, level = 10 }, new() { id = 4, grade = 4, level = 8 }]));

        Assert.Equal(expected, SpecCall.GetCurrCostumeTranscendence(5, level)?.level);
        // An unknown grade is an error at whatever level, unlike a level outside the steps.
        Assert.Throws<KeyNotFoundException>(() => SpecCall.GetCurrCostumeTranscendence(6, level));
    }

    [Fact]
    public void Damage_tiers_end_in_the_next_one_or_in_a_mark()
    {
        TestData.Load(d =>
        {
            // Row 3 needs 3 with an inflation of 3, that is 3 * 10^3 = 3000, so it comes after row
            // 2 with 25 although its plain number is smaller.
            d.SpecDungeonAttribute.AddRange([new() { id = 1 }, new() { id = 3, total_damage = 3, total_damage_inflation = 3, reward_count = 9 }, new() { id = 2, total_damage = 25 }]);
            d.SpecDungeonGuildRaid.Add(new() { id = 1, total_damage = 5 });
        });

        Assert.Equal(2, SpecCall.GetDungeonAttribute(25).id);
        // The list holds the tiers reached, in order of damage, and the one to reach next: 2999
        // has passed 0 and 25 and is heading for 3000.
        Assert.Equal([1, 2, 3], SpecCall.GetDungeonAttributeNextLowerList(2999).Select(tier => tier.id));
        // At 3000 no tier is left to follow, so a fourth entry with a damage of -1 and no reward
        // marks the end.
        var top = SpecCall.GetDungeonAttributeNextLowerList(3000);
        Assert.Equal((4, -1d, 0L), (top.Count, top[^1].TotalDamage, top[^1].reward_count));
        Assert.Equal(1, Assert.Single(SpecCall.GetDungeonGuildRaidNextLowerList(4)).id);
    }

    [Fact]
    public void Penalties_keep_the_order_of_the_row_and_their_share()
    {
        // The second slot has a value but no type and is left out. The third has a type but no
        // value and is kept. Values are in ten-thousandths, so 2500 is read as a share of 0.25.
        TestData.Load(d => d.SpecTrialTowerPenalty.Add(new()
        {
            id = 4, penalty_type_1 = eStagePenalty.SKILL_COOLTIME_RATE_UP, penalty_value_1 = 2500, penalty_value_2 = 500, penalty_type_3 = eStagePenalty.NOT_AVAILABLE_SPEAR,
        }));

        var penalties = SpecCall.GetPenaltyData(eDungeonType.TRIAL_TOWER, 4)!;
        Assert.Equal([eStagePenalty.SKILL_COOLTIME_RATE_UP, eStagePenalty.NOT_AVAILABLE_SPEAR], penalties.dicValue.Keys);
        Assert.True(penalties.HasPenalty(eStagePenalty.SKILL_COOLTIME_RATE_UP, out float share));
        Assert.Equal(0.25f, share);
    }

    /// <summary>
    /// The threshold itself counts: 99 is still level 1, 100 is level 2. At the top the next level
    /// is the same row as the current one, not null.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 2)]
    [InlineData(99, 1, 2)]
    [InlineData(100, 2, 3)]
    [InlineData(5000, 3, 3)]
    public void Card_levels_follow_the_exp_and_stop_at_the_top(long exp, int level, int next)
    {
        TestData.Load(d => d.SpecMonsterCardLevel.AddRange(
            [new() { id = 11, rarity = 1, level = 1 }, new() { id = 12, rarity = 1, level = 2, acc_exp = 100 }, new() { id = 13, rarity = 1, level = 3, acc_exp = 300 }, new() { id = 14, rarity = 2, level = 1 }]));

        Assert.Equal((level, next), (SpecCall.GetMonsterCardLevel(1, exp).level, SpecCall.GetMonsterCardNextLevel(1, exp)!.level));
    }

    /// <summary>
    /// Both ends belong to a band, so 10 is in the first and 11 in the second. Level 99 is past the
    /// last end and still gets the band up to 20.
    /// </summary>
    [Theory]
    [InlineData(10, 10)]
    [InlineData(11, 20)]
    [InlineData(99, 20)]
    public void Training_above_its_last_band_stays_in_it(int level, int expectedEnd)
    {
        TestData.Load(d => d.SpecTrain.AddRange(
            [new() { id = 1, stat_type = eStat.max_hp, level_start = 1, level_end = 10 }, new() { id = 2, stat_type = eStat.max_hp, level_start = 11, level_end = 20 }]));

        Assert.Equal(expectedEnd, SpecCall.GetTrainByType(eGameTheme.NORMAL, 0, eStat.max_hp, level)!.level_end);
    }

    /// <summary>
    /// The time is in milliseconds and the second argument is the share of it that is left. The
    /// cost counts whole minutes plus one: half of 90 minutes is 45, so 46 are paid at 7 gems each,
    /// and even with nothing left one minute is due.
    /// </summary>
    [Theory]
    [InlineData(90 * 60_000, 0.5f, 46 * 7)]
    [InlineData(59_000, 1f, 7)]
    [InlineData(90 * 60_000, 0f, 7)]
    public void Ending_a_training_costs_every_minute_begun(long time, float left, long gems)
    {
        TestData.Load(d => d.Set(eOption.MEDITATION_END_COST_PER_MIN, 7));

        Assert.Equal(gems, new SpecMeditationTree { meditation_total_time = time }.GetCompleteGemCost(left));
    }

    [Fact]
    public void Draws_go_by_weight_and_never_fall_on_none()
    {
        TestData.Load(d =>
        {
            // The weights add up row by row to 10, 10 and 20, and a draw takes the first row whose
            // sum is above it. Draw 9 gives row 1, and draw 10 gives row 3, as row 2 adds nothing.
            d.SpecGuardianBlessProb.AddRange([new() { id = 1, probability = 10 }, new() { id = 2 }, new() { id = 3, probability = 10 }]);
            d.SpecNecklaceSubRarity.AddRange([new() { id = 1, sub_rarity = 1 }, new() { id = 2, sub_rarity = 2, prob = 70 }, new() { id = 3, sub_rarity = 3, prob = 30 }]);
        });

        Assert.Equal([1, 3], new[] { 9, 10 }.Select(draw => SpecCall.GetGuardianProb(draw).id));

        // The fixed seed makes the 1000 draws repeatable. With weights of 0, 70 and 30 only two
        // rarities may turn up, the first of them about 700 times.
        Dice.Rules = new Dice(seed: 1);
        var drawn = Enumerable.Range(0, 1000).CountBy(_ => SpecCall.PickNecklaceSubRarity()).ToDictionary();
        Assert.Equal(2, drawn.Count);
        Assert.InRange(drawn[2], 650, 750);
    }

    [Fact]
    public void A_smelt_level_without_a_row_costs_as_much_as_the_dearest()
    {
        // Level 9 has no row and falls back to the highest material count. Rows 2 and 3 both ask
        // for 30, and the first of them is taken.
        TestData.Load(d => d.SpecItemSmeltLevel.AddRange(
            [new() { id = 1, rarity = 2, level = 0, material_count = 10 }, new() { id = 2, rarity = 2, level = 1, material_count = 30 }, new() { id = 3, rarity = 2, level = 2, material_count = 30 }]));

        Assert.Equal([1, 2], new[] { 0, 9 }.Select(level => SpecCall.GetItemSmeltLevel(2, level).id));
    }

    [Fact]
    public void New_data_leaves_nothing_of_the_old()
    {
        // Groups are listed once each, in the order in which they first appear. Asking before the
        // second load matters, since a list kept from this answer would show up after it.
        TestData.Load(d => d.SpecMonsterCard.AddRange([new() { id = 1, set_group_id = 3 }, new() { id = 2, set_group_id = 1 }, new() { id = 3, set_group_id = 3 }]));
        Assert.Equal([3, 1], SpecCall.GetGroupIdList());

        TestData.Load(d => d.SpecMonsterCard.Add(new() { id = 1, set_group_id = 2 }));
        Assert.Equal([2], SpecCall.GetGroupIdList());
    }
}
