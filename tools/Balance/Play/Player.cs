/*
 * Holds the player's state and builds it from a World and a Habit. The constructor turns table
 * rows into trainings, lines of items and tracks with price lists, then lists the prizes and calls
 * Refresh last, when these fields are set. Equipment makes a line whose places run from the least
 * rare item upwards, and Odds sorts its chances the same way. DrawLevel turns a number of draws
 * into the level that Odds needs to find a banner's box.
 */
using Thornvale.Balance.Tables;
using Thornvale.GameData.Tables;

namespace Thornvale.Balance.Play;

/// <summary>
/// A simulated player who claims everything unlocked and buys what helps most. Draws count by their expected value, so nothing is random.
/// Takes the free gifts and draws, but no shop offers.
/// </summary>
sealed partial class Player
{
    // Attacks and casts per second, in multiples of the attack power
    const double Blows = 1.6, CostumeCasts = 15 / 30.0, PetCasts = 3 * 2 / 10.0, GuardianCasts = 40 / 60.0;
    const int RepeatSeconds = 30, WeaponFamilies = 6;

    /// <summary>Of all draws for gems; pets catch up once they are open.</summary>
    const double PetShare = .4;

    /// <summary>Sources other than gear raise health far less than damage. The exponent is fitted to the robot's month.</summary>
    const double HealthFromCollections = .1;

    /// <summary>
    /// The length of familiesInTurn limits arms: it starts at 1, and Reward stops adding weapons
    /// when it reaches 3.
    /// </summary>
    static readonly double[] skillCasts = [3 / 8.0, 5 / 12.0, 9 / 18.0], familiesInTurn = [1, 1.6, 2.2];

    readonly World world;
    readonly int minutes;
    readonly double window, zeal, bossTime;
    readonly Training attack, health, recovery, critical, criticalDamage, final, doubleCritical, doubleDamage;
    readonly Training[] trainings;
    readonly Line weapon, armour, necklace, ring, pet;
    readonly Track skill, guardian, costume, temple, relic, orb, smelt, grade, clover, haste;
    readonly SpecGuideMission[] guide;
    readonly SpecContentUnlock[] locks;
    readonly HashSet<eContentUnlockKey> open = [];
    readonly HashSet<string> done = [];
    /// <summary>
    /// Take and the guide read these entries by key, and reading an absent key throws, so each
    /// banner in use needs its 0 here. CountOf adds up the values for SUMMON_ANY.
    /// </summary>
    readonly Dictionary<eSummonType, double> drawn =
        new() { [eSummonType.EQUIPMENT] = 0, [eSummonType.PET] = 0, [eSummonType.COSTUME_NORMAL] = 0, [eSummonType.MONSTER_CARD] = 0 };

    Dictionary<string, double> factors = [];
    double gold, gems, experience, begun, elixirs, calm, dreams, rest, tough, speed = 1, damage, body;
    int floor, arms = 1;

    public Player(World world, Habit habit)
    {
        (this.world, minutes, window, zeal) = (world, habit.Minutes, habit.IdleHours, habit.Zeal);
        // The option is in milliseconds, bossTime in seconds.
        bossTime = world.Option(eOption.WAVE_BOSS_TIMEOUT) / 1000.0;
        var data = world.Data;
        (attack, health, recovery) = (new(world, eStat.atk_power), new(world, eStat.max_hp), new(world, eStat.hp_regen));
        (critical, criticalDamage) = (new(world, eStat.critical_rate, eContentUnlockKey.TRAIN_CRITTICAL_RATE),
            new(world, eStat.critical_damage_rate, eContentUnlockKey.TRAIN_CRITTICAL_DAMAGE_RATE));
        final = new(world, eStat.atk_power_rate, eContentUnlockKey.TRAIN_ATK_POWER_RATE);
        (doubleCritical, doubleDamage) = (new(world, eStat.double_critical_rate, eContentUnlockKey.TRAIN_DOUBLE_CRITICAL_RATE),
            new(world, eStat.double_critical_damage_rate, eContentUnlockKey.TRAIN_DOUBLE_CRITICAL_DAMAGE_RATE));
        // Recovery is left out of this array; a guide mission can still ask for it through
        // AskedTraining.
        trainings = [attack, health, critical, criticalDamage, final, doubleCritical, doubleDamage];

        (weapon, armour) = (Equipment(eItemMainType.WEAPON, 1), Equipment(eItemMainType.ARMOR, (int)eArmorType.HELMET));
        (necklace, ring) = (Equipment(eItemMainType.ARMOR, (int)eArmorType.NECKLACE), Equipment(eItemMainType.ARMOR, (int)eArmorType.RING));
        // The places of the pet line are indexes into this list, in the order of the table.
        var pets = data.SpecPet.All;
        // Both functions take a level that counts from 1. The second one returns the plain base at
        // level 1 and adds one increase for each level above it.
        pet = new Line(pets.Count, [.. data.SpecPetUpgrade.All.Select(step => (int)step.material_count)],
            (place, level) => PetTables.WornAttack(pets[place], level), (place, level) =>
                pets[place].basic_effect_base_value + pets[place].basic_effect_up_value * (level - 1));
        // The odds give the first of 24 places the whole chance and the others none. Equipment
        // sorts by rarity, so that place is the least rare weapon, and the player does not start
        // without one.
        weapon.Draw(1, [1, .. new double[23]]);

        // The prices of one skill serve for the whole track. Guardians, costumes and smelting are
        // treated alike, with one skill or one rarity standing for the rest.
        skill = new(18, Prices(data.SpecSkillLevel.Rows(static row => row.skill_id, 1111), row => row.level_up_item_count_1));
        guardian = new(3, Prices(data.SpecSkillLevel.Rows(static row => row.skill_id, 7101), row => row.level_up_item_count_1));
        costume = new(12, Prices(data.SpecCostumeEnchant.Rows(static row => row.rarity, 5), row => row.cost_count));
        temple = new(data.SpecDispatch.All.Count, Prices(data.SpecDispatchTempleLevel.All.Skip(1), row => row.need_fame));
        // Relics in CollectionTables gives each relic the same costs, so the first can stand for
        // the others.
        var shrine = data.SpecRelic.All[0];
        // The first price unlocks the relic, the rest raise it. With a maximum level of 10 that
        // makes one unlocking and nine increases, the last at base + 8 * up.
        relic = new(data.SpecRelic.All.Count, [shrine.unlock_cost, .. Enumerable.Range(0, world.Option(eOption.RELIC_MAX_LEVEL) - 1)
            .Select(level => (double)(shrine.level_up_base_cost + shrine.level_up_up_cost * level))]);
        // Joins the tiers into one price list, lowest tier first. A tier with base 10, up 5 and
        // three levels adds 10, 15 and 20 before the next tier begins.
        orb = new(9, [.. Orbs.SelectMany(orb => Enumerable.Range(0, orb.max_level)
            .Select(level => (double)(orb.base_cost + orb.up_cost * level)))]);
        smelt = new(5, Prices(data.SpecItemSmeltLevel.Rows(static row => row.rarity, 3), row => row.material_count));
        grade = new(1, Prices(data.SpecFoxGrade.All, row => row.exp));
        (clover, haste) = (Leaf(eCloverBuffType.ATK_POWER_RATE_UP), Leaf(eCloverBuffType.TIME_SCALE));
        // The guide walks this array by index, so sorting by level sets the order in which
        // missions are played.
        guide = [.. data.SpecGuideMission.Rows(static mission => mission.theme, eGameTheme.NORMAL).OrderBy(mission => mission.level)];
        locks = [.. data.SpecContentUnlock.All];
        ListPrizes();
        Refresh();

        // No level follows the last row, so its price is dropped: the 20 levels of a boost in
        // CloverTables give 19 prices.
        Track Leaf(eCloverBuffType type) =>
            new(1, Prices(data.SpecCloverBuff.Rows(static row => row.buff_type, type).SkipLast(1), row => row.req_value));

        // Rows without a positive price are dropped, so the result can be shorter than the rows,
        // and an index in it need not match a row's level.
        static double[] Prices<T>(IEnumerable<T> rows, Func<T, double> price) => [.. rows.Select(price).Where(price => price > 0)];
    }

    public int Day { get; private set; }
    public int Stage { get; private set; } = 1;
    public int Level { get; private set; } = 1;
    public double Clock { get; private set; }
    public double FirstBoss { get; private set; }
    public int BestRarity { get; private set; } = 1;
    public double Body => body;
    public double EquipmentDraws => drawn[eSummonType.EQUIPMENT];
    public List<string> News { get; } = [];

    /// <summary>One orb of each tier stands for its nine.</summary>
    IEnumerable<SpecFoxOrb> Orbs => world.Data.SpecFoxOrb.All.Where(orb => orb is { type: 1, order: 1 }).OrderBy(orb => orb.tier);

    /// <summary>
    /// Builds the line for one kind of item. At least one item must match, since the first one
    /// supplies the enchanting steps.
    /// </summary>
    Line Equipment(eItemMainType type, int kind)
    {
        // The sorted position becomes the item's place in the line, which both value functions use
        // as index.
        var items = world.Data.SpecItem.All.Where(item => item.main_type == type && item.sub_type == kind)
            .OrderBy(item => item.TotalRarity).ToArray();
        // The copies that the least rare item needs are taken for the whole line.
        int[] copies = [.. world.Data.SpecItemEnchant.Rows(static step => step.item_id, items[0].id).Where(step => step.type == 1)
            .Select(step => (int)step.material_item_count)];
        // The first function gives the value when worn, the second when merely owned. Both start
        // from the base at level 1: base 500 and increase 50 make 600 at level 3.
        return new Line(items.Length, copies,
            (place, level) => Value(items[place], eStatRefType.NORMAL_BASE)
                + Value(items[place], eStatRefType.NORMAL_INCREASE) * (level - 1),
            (place, level) => Value(items[place], eStatRefType.OWNING_BASE)
                + Value(items[place], eStatRefType.OWNING_INCREASE) * (level - 1),
            kindsInSlot: type == eItemMainType.WEAPON ? 2 : 1);

        double Value(SpecItem item, eStatRefType role)
        {
            // Each item needs a row for each of the four roles read here; a missing one fails at
            // the next line.
            var row = world.Data.SpecStat.Row(static stat => (stat.group_id, stat.type), (item.stat_group_id, role))!;
            // Adds the rates up without regard to which stat they raise, so a line has a single
            // number per place and level.
            return row.atk_power_rate + row.max_hp_rate + row.critical_damage_rate + row.skill_power_rate;
        }
    }

    /// <summary>Chances by rarity and step of a banner at its draw level, for the items of one kind.</summary>
    double[] Odds(eSummonType banner, int level, Func<SpecItem, bool> kind)
    {
        // The draw level selects the box, so banner and level must have a row in SpecSummonInfo.
        int box = world.Data.SpecSummonInfo.Row(static info => (info.type, info.level), (banner, level))!.box_group_id;
        var entries = world.Data.SpecBox.Rows(static entry => entry.group_id, box);
        // The sum covers the whole box, before the filter by kind. With rates 30, 50 and 20, of
        // which the first two match, the result is .3 and .5, not a distribution that adds up to
        // 1.
        double all = entries.Sum(entry => (double)entry.rate);
        return [.. entries.Select(entry => (Item: world.Data.SpecItem.Get(entry.reward_id)!, Chance: entry.rate / all))
            .Where(entry => kind(entry.Item)).OrderBy(entry => entry.Item.TotalRarity).Select(entry => entry.Chance)];
    }

    /// <summary>
    /// Spends the draws level by level. If level 1 needs 10 and level 2 needs 20, then 35 draws
    /// leave 25 and then 5, which ends at level 3 unless that needs 5 or fewer.
    /// </summary>
    int DrawLevel(eSummonType banner, double draws)
    {
        int level = 1;
        // A row with a count of 0 ends the climb; without this check the loop would go on past it
        // for free.
        while (world.Data.SpecSummonInfo.Row(static info => (info.type, info.level), (banner, level)) is { enchant_count: > 0 } info
            && draws >= info.enchant_count)
            (draws, level) = (draws - info.enchant_count, level + 1);
        return level;
    }
}
