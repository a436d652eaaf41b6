/*
 * Checks that the balance of the game data gives the intended pace: simulated progress, variety of
 * bosses and rewards, the worth of a first shop visit and the difficulty of newly opened dungeons.
 * All tests share one World built from the real tables and only read from it. Most limits are
 * worked out from the data, so a change in a table can fail a test here though the table itself is
 * valid.
 */
using Thornvale.Balance;
using Thornvale.Balance.Play;
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Tests;

public class PacingTests
{
    /// <summary>
    /// Static, so the tables are read once and not again for each test. A test that changed them
    /// would affect the others.
    /// </summary>
    static readonly World world = new(SpecTables.Read(TableFolder.Join(Content.Folder)));

    /// <summary>The conditions that no player meets on his first day.</summary>
    static readonly eProductUnlockKey[] laterOffers =
    [
        eProductUnlockKey.FIRST_PURCHASE, eProductUnlockKey.LEGEND_NINE_TAIL, eProductUnlockKey.GOOD_DAY_1, eProductUnlockKey.GOOD_DAY_2,
        eProductUnlockKey.DUNGEON_KEY_1, eProductUnlockKey.DUNGEON_KEY_2,
    ];

    static SpecTables Data => world.Data;

    [Fact]
    public void Two_simulated_players_keep_the_intended_pace_for_half_a_year()
    {
        // The report of the journey becomes the failure message, since a bare false would not tell
        // where the pace was lost.
        var report = new StringWriter();

        Assert.True(Journey.Run(world, report), report.ToString());
    }

    [Fact]
    public void Six_different_bosses_come_first_and_none_returns_soon()
    {
        // Lists the bosses in stage order by name and not by id, so two monsters with the same
        // name count as the same boss.
        string?[] bosses = [.. Enumerable.Range(1, world.Stages).SelectMany(order => Spawns(world.Main(order)).Where(spawn => spawn.IsBoss))
            .Select(spawn => spawn.monster_idToData!.name_key)];

        Assert.Distinct(bosses.Take(6));
        // Slides a window of four over the list, so at least three others stand between two fights
        // with the same boss. Ten bosses give seven windows, starting at 0 to 6.
        Assert.All(Enumerable.Range(0, bosses.Length - 3), first => Assert.Distinct(bosses.Skip(first).Take(4)));
    }

    [Fact]
    public void No_reward_fills_a_quarter_of_the_guide()
    {
        var guide = Data.SpecGuideMission.Rows(static mission => mission.theme, eGameTheme.NORMAL);

        // Looks at 50 missions at a time and treats item and amount together as one reward. 50 / 4
        // is 12 in whole numbers, so a reward may occur 11 times at most, and in a last group of
        // 30 only 6 times.
        foreach (var missions in guide.Chunk(50))
            Assert.All(missions.CountBy(mission => (mission.reward_item_id, mission.reward_item_count)),
                reward => Assert.True(reward.Value < missions.Length / 4, $"{reward} from mission {missions[0].level} on."));
    }

    /// <summary>Nothing is charged, so a player can take all of it at once. The limits are what the first days bring in otherwise.</summary>
    [Theory]
    [InlineData(eCurrencyType.GEM, 3300)]
    [InlineData(eCurrencyType.COSTUME_SUMMON_TICKET, 12)]
    [InlineData(eCurrencyType.SKILL_SCROLL_ALL, 70)]
    [InlineData(eCurrencyType.SMELT_STONE, 10_000)]
    [InlineData(eCurrencyType.CARD_STONE, 200)]
    public void A_first_visit_to_the_shop_brings_about_a_days_income(eCurrencyType currency, int limit)
    {
        // Leaves out time deals and whatever a new player cannot unlock yet.
        var offers = Data.SpecShop.All.Where(offer => offer.period_type != ePurchasePeriodType.TIME_DEAL && !laterOffers.Contains(offer.condition_type));
        long bonus = currency switch
        {
            eCurrencyType.GEM => world.Option(eOption.FIRST_PURCHASE_BONUS_JEWEL),
            eCurrencyType.COSTUME_SUMMON_TICKET => world.Option(eOption.FIRST_PURCHASE_BONUS_COSTUME_TICKET),
            _ => 0,
        };

        // An offer counts as often as it can be bought, and once if its count is 0. A package with
        // 100 gems that can be bought three times adds 300.
        long contents = offers.Sum(offer => Math.Max(1, offer.puchase_count) * Data.SpecPackage.Rows(static line => line.source_item_id, offer.item_id)
            .Where(line => line.item_id == (int)currency).Sum(line => line.item_count));

        // The lower bound of 1 makes the test fail if the shop no longer gives the currency at
        // all.
        Assert.InRange(bonus + contents, 1, limit);
    }

    /// <summary>A player who unlocks a content has beaten the boss before it, which implies a minimum damage per second.</summary>
    [Theory]
    [InlineData(eContentUnlockKey.DUNGEON_SKILL, eStageType.DUNGEON_SKILL)]
    [InlineData(eContentUnlockKey.DUNGEON_TRIAL_TOWER, eStageType.DUNGEON_TRIAL_TOWER)]
    [InlineData(eContentUnlockKey.DUNGEON_MONSTERCARD, eStageType.DUNGEON_MONSTER_CARD)]
    [InlineData(eContentUnlockKey.DUNGEON_NECKLACE, eStageType.DUNGEON_NECKLACE)]
    [InlineData(eContentUnlockKey.MARTIALARTS, eStageType.DUNGEON_MARTIALARTS)]
    [InlineData(eContentUnlockKey.BOSS_RAID, eStageType.DUNGEON_BOSS_RAID)]
    public void A_first_level_asks_for_half_the_damage_that_opened_it_at_most(eContentUnlockKey key, eStageType type)
    {
        int gate = (int)Data.SpecContentUnlock.All.Single(unlock => unlock.key == key).value;
        // Goes back from the unlocking stage to the last boss stage at or before it. If a boss
        // came every 5 stages, stage 23 would lead to 20. Beating that boss within its time limit
        // proves this damage per second.
        double proven = world[gate - gate % Curves.BossEvery].BossHp / world.Option(eOption.WAVE_BOSS_TIMEOUT);
        var first = Data.SpecStage.Row(static stage => (stage.stage_type, stage.stage_order), (type, 1))!;
        // The raid keeps its health in a table of phases, so those of difficulty 1 are added up.
        // Elsewhere it is the health of all monsters of the stage times the stage's multiplier.
        double health = type == eStageType.DUNGEON_BOSS_RAID
            ? Data.SpecDungeonBossRaid.All.Where(phase => phase.difficulty == 1).Sum(phase => phase.Hp)
            : first.HpMultiplier * Spawns(first).Sum(spawn => spawn.monster_count * Data.SpecStat.Get(spawn.monster_idToData!.stat_id)!.max_hp);

        // Health divided by time is the damage per second the level asks for, and dividing by the
        // proven one gives the share. The lower bound rejects a level without any health.
        Assert.InRange(health / first.time / proven, double.Epsilon, .5);
    }

    static IEnumerable<SpecSpawn> Spawns(SpecStage stage) => Data.SpecSpawn.Rows(static spawn => spawn.group_id, stage.spawn_group_id);
}
