namespace Thornvale.Balance.Tables;

/// <summary>Fights measured by damage, the tower's penalties and the necklaces of the pirate ship.</summary>
public static class DungeonTables
{
    public const int NecklacesPerVisit = 4;
    const int Tiers = 120, Difficulties = 24, IconsPerRaid = 4;

    /// <summary>In millionths. The ship's popup would show a smaller chance as "0%", so that rarity is not on offer.</summary>
    const int SmallestShownChance = 500;

    /// <summary>The crystals' tiers. The first starts at 0 damage.</summary>
    public static IEnumerable<SpecDungeonAttribute> AttributeTiers()
    {
        for (int d = 0; d <= Tiers; d++)
            yield return Tier(new SpecDungeonAttribute { reward_count = StoneRun(d), fragment_count = FragmentRun(d) }, d);
    }

    public static IEnumerable<SpecDungeonGuildRaid> GuildRaidTiers()
    {
        for (int d = 0; d <= Tiers; d++)
            yield return Tier(new SpecDungeonGuildRaid { reward_guild_ranking_point = 10 + d }, d);
    }

    /// <summary>Tier d takes twenty enemies of main stage 30 d.</summary>
    static T Tier<T>(T row, int d) where T : SpecDamageTier
    {
        int stage = StagesPerDungeonLevel * d;
        row.id = d + 1;
        (row.total_damage, row.total_damage_inflation) = d == 0 ? (0, 0) : Big(20 * EnemyHp * Growth.Hp.Factor(stage));
        (row.atk_power, row.atk_power_inflation) = Big(EnemyAttack * Growth.Attack.Factor(stage));
        return row;
    }

    /// <summary>Splits a number into a mantissa and a decimal exponent.</summary>
    static (long Digits, long Tens) Big(double number)
    {
        int tens = Math.Max(0, (int)Math.Log10(number) - 3);
        return ((long)Math.Round(number / Math.Pow(10, tens)), tens);
    }

    public static IEnumerable<SpecBossRaidDifficulty> RaidDifficulties() =>
        from k in Enumerable.Range(1, Difficulties)
        select new SpecBossRaidDifficulty
        {
            id = k, main_idx = 1 + (k - 1) / IconsPerRaid, sub_idx = 1 + (k - 1) % IconsPerRaid,
            stage_order = RaidGate(k)
        };

    /// <summary>The dragon's second phase.</summary>
    public static IEnumerable<SpecDungeonBossRaid> RaidPhases()
    {
        foreach (int k in Enumerable.Range(1, Difficulties))
            foreach (int phase in new[] { 1, 2 })
            {
                var row = new SpecDungeonBossRaid { id = 10 * k + phase, difficulty = k, phase = phase };
                (row.total_damage, row.total_damage_inflation) = Big(100 * EnemyHp * Growth.Hp.Factor(RaidStage(k)));
                (row.atk_power, row.atk_power_inflation) = Big(phase * EnemyAttack * Growth.Attack.Factor(RaidStage(k)));
                yield return row;
            }
    }

    /// <summary>A floor has one penalty, later two and three. It never bars two families or two elements at once.</summary>
    public static IEnumerable<SpecTrialTowerPenalty> TowerPenalties(int floors)
    {
        (eStagePenalty Type, int Value)[] tempers =
        [
            (eStagePenalty.SKILL_COOLTIME_RATE_UP, 2500), (eStagePenalty.NOT_AVAILABLE_PET_SKILL, 0),
            (eStagePenalty.SWAP_COOLTIME_RATE_UP, 5000), (eStagePenalty.SKILL_COSTUME_COOLTIME_RATE_UP, 5000),
            (eStagePenalty.NOT_AVAILABLE_GUARDIAN, 0), (eStagePenalty.NOT_AVAILABLE_SKILL_FIRST, 0),
            (eStagePenalty.NOT_AVAILABLE_CRITICAL_HIT, 0), (eStagePenalty.NOT_AVAILABLE_SKILL_SECOND, 0),
            (eStagePenalty.NOT_AVAILABLE_SKILL_THIRD, 0),
        ];
        for (int floor = 1; floor <= floors; floor++)
        {
            var temper = tempers[(floor - 1) % (floor < 20 ? 4 : tempers.Length)];
            yield return new()
            {
                id = StageTables.Id(eStageType.DUNGEON_TRIAL_TOWER, floor), penalty_type_1 = temper.Type, penalty_value_1 = temper.Value,
                penalty_type_2 = floor >= 50 ? eStagePenalty.NOT_AVAILABLE_RAPIER + floor % 6 : eStagePenalty.NONE,
                penalty_type_3 = floor >= 120 ? eStagePenalty.NOT_AVAILABLE_COSTUME_FIRE + floor % 3 : eStagePenalty.NONE,
            };
        }
    }

    /// <summary>Four necklaces a visit, with the chances of a draw level that climbs every eight levels.</summary>
    public static IEnumerable<SpecNecklaceReward> Necklaces(int levels) =>
        from d in Enumerable.Range(1, levels)
        from rarity in Enumerable.Range(1, 6)
        let m = Math.Min(10, 1 + d / 8)
        let millionths = (long)Math.Round(1e6 * Odds(rarity, m) / Enumerable.Range(1, 6).Sum(r => Odds(r, m)))
        select new SpecNecklaceReward
        {
            id = 10 * d + rarity, level = d, count = NecklacesPerVisit, rarity = rarity,
            prob = millionths < SmallestShownChance ? 0 : millionths,
        };

    public static IEnumerable<SpecStageEnterCondition> EnterConditions() => OrbConditions().Concat(StoryConditions());

    static IEnumerable<SpecStageEnterCondition> StoryConditions() =>
        from chapter in Enumerable.Range(1, StageTables.StoryChapters)
        select new SpecStageEnterCondition
        {
            id = 100 + chapter, stage_id = StageTables.Id(eStageType.DUNGEON_SCENARIO, chapter),
            condition_type_1 = eStageEnterConditionType.STAGE_CLEAR, condition_value_1 = StageTables.StoryGate(chapter),
            condition_type_2 = eStageEnterConditionType.NONE, condition_type_3 = eStageEnterConditionType.NONE,
        };

    /// <summary>The orb dungeon's boss requires the tier at its maximum level.</summary>
    static IEnumerable<SpecStageEnterCondition> OrbConditions() =>
        from tier in Enumerable.Range(1, CollectionTables.OrbTiers)
        select new SpecStageEnterCondition
        {
            id = tier, stage_id = StageTables.Id(eStageType.DUNGEON_ORB, tier),
            condition_type_1 = eStageEnterConditionType.ORB_TIER_MAX_LEVEL, condition_value_1 = 1,
            condition_type_2 = eStageEnterConditionType.STAGE_CLEAR, condition_value_2 = OrbGate(tier),
            condition_type_3 = eStageEnterConditionType.NONE,
        };
}
