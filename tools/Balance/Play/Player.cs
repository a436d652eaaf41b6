using Thornvale.GameData.Tables;

namespace Thornvale.Balance.Play;

/// <summary>
/// A player who takes what is open and buys what helps most. Draws count by their expected value: nothing here is random.
/// He uses no offer of the shop.
/// </summary>
sealed class Player
{
    // How a hero fights: enemies that a blow reaches, seconds between fights, casts and blows a second in attacks
    const double Reach = 3, ShortestWave = 4, WayToNextStage = 4.4, BossEntrance = 5, ShortestDuel = 2;
    const double KillsOnRepeat = 1.6, Blows = 1.6, CostumeCasts = 15 / 30.0, PetCasts = 3 * 2 / 10.0, GuardianCasts = 40 / 60.0;
    const int HandlingSeconds = 6, RepeatSeconds = 30, GuideMissions = 200;

    static readonly double[] skillCasts = [3 / 8.0, 5 / 12.0, 9 / 18.0], familiesInTurn = [1, 1.6, 2.2];

    readonly World world;
    readonly int minutes;
    readonly double window, zeal, bossTime;
    readonly Training attack, health, critical, criticalDamage, final, doubleCritical, doubleDamage;
    readonly Training[] trainings;
    readonly Line weapon, armour, necklace, ring, pet;
    readonly Track skill, guardian, costume, temple, relic, orb, smelt, grade, clover;
    readonly SpecGuideMission[] guide;
    readonly SpecContentUnlock[] locks;
    readonly HashSet<eContentUnlockKey> open = [];
    readonly HashSet<string> done = [];
    readonly Dictionary<eSummonType, double> drawn = new() { [eSummonType.EQUIPMENT] = 0, [eSummonType.PET] = 0, [eSummonType.COSTUME_NORMAL] = 0, [eSummonType.MONSTER_CARD] = 0 };

    Dictionary<string, double> factors = [];
    double gold, gems, experience, busy, begun, elixirs, calm, dreams, rest, tough, speed = 1, damage, body;
    int mission, floor, arms = 1;

    /// <param name="minutes">Of play a day.</param>
    /// <param name="window">Hours a day with the game left open.</param>
    /// <param name="zeal">The share of the daily tasks that he does.</param>
    public Player(World world, int minutes, double window, double zeal)
    {
        (this.world, this.minutes, this.window, this.zeal, bossTime) = (world, minutes, window, zeal, world.Option(eOption.WAVE_BOSS_TIMEOUT) / 1000.0);
        var data = world.Data;
        (attack, health) = (new(world, eStat.atk_power), new(world, eStat.max_hp));
        (critical, criticalDamage) = (new(world, eStat.critical_rate, eContentUnlockKey.TRAIN_CRITTICAL_RATE), new(world, eStat.critical_damage_rate, eContentUnlockKey.TRAIN_CRITTICAL_DAMAGE_RATE));
        final = new(world, eStat.atk_power_rate, eContentUnlockKey.TRAIN_ATK_POWER_RATE);
        (doubleCritical, doubleDamage) = (new(world, eStat.double_critical_rate, eContentUnlockKey.TRAIN_DOUBLE_CRITICAL_RATE), new(world, eStat.double_critical_damage_rate, eContentUnlockKey.TRAIN_DOUBLE_CRITICAL_DAMAGE_RATE));
        trainings = [attack, health, critical, criticalDamage, final, doubleCritical, doubleDamage];

        (weapon, armour) = (Equipment(eItemMainType.WEAPON, 1), Equipment(eItemMainType.ARMOR, (int)eArmorType.HELMET));
        (necklace, ring) = (Equipment(eItemMainType.ARMOR, (int)eArmorType.NECKLACE), Equipment(eItemMainType.ARMOR, (int)eArmorType.RING));
        var pets = data.SpecPet.All;
        pet = new Line(pets.Count, [.. data.SpecPetUpgrade.All.Select(step => (int)step.material_count)],
            (place, level) => pets[place].equip_effect_base_value + pets[place].equip_effect_up_value * (level - 1), (place, level) => pets[place].basic_effect_base_value + pets[place].basic_effect_up_value * (level - 1));
        weapon.Draw(1, [1, .. new double[23]]);

        skill = new(18, Prices(data.SpecSkillLevel.Rows(static row => row.skill_id, 1111), row => row.level_up_item_count_1));
        guardian = new(3, Prices(data.SpecSkillLevel.Rows(static row => row.skill_id, 7101), row => row.level_up_item_count_1));
        costume = new(12, Prices(data.SpecCostumeEnchant.Rows(static row => row.rarity, 5), row => row.cost_count));
        temple = new(data.SpecDispatch.All.Count, Prices(data.SpecDispatchTempleLevel.All.Skip(1), row => row.need_fame));
        var shrine = data.SpecRelic.All[0];
        relic = new(data.SpecRelic.All.Count, [shrine.unlock_cost, .. Enumerable.Range(0, world.Option(eOption.RELIC_MAX_LEVEL) - 1).Select(level => (double)(shrine.level_up_base_cost + shrine.level_up_up_cost * level))]);
        orb = new(9, [.. Orbs.SelectMany(orb => Enumerable.Range(0, orb.max_level).Select(level => (double)(orb.base_cost + orb.up_cost * level)))]);
        smelt = new(5, Prices(data.SpecItemSmeltLevel.Rows(static row => row.rarity, 3), row => row.material_count));
        grade = new(1, Prices(data.SpecFoxGrade.All, row => row.exp));
        clover = new(1, Prices(data.SpecCloverBuff.Rows(static row => row.buff_type, eCloverBuffType.ATK_POWER_RATE_UP).SkipLast(1), row => row.req_value));
        guide = [.. data.SpecGuideMission.Rows(static mission => mission.theme, eGameTheme.NORMAL).OrderBy(mission => mission.level)];
        locks = [.. data.SpecContentUnlock.All];
        Refresh();

        static double[] Prices<T>(IEnumerable<T> rows, Func<T, double> price) => [.. rows.Select(price).Where(price => price > 0)];
    }

    public int Day { get; private set; }
    public int Stage { get; private set; } = 1;
    public int Level { get; private set; } = 1;
    public double Clock { get; private set; }
    public double FirstBoss { get; private set; }
    public double Power => body + damage;
    public int Opened => open.Count;
    public List<string> News { get; } = [];

    /// <summary>One orb of each tier stands for its nine.</summary>
    IEnumerable<SpecFoxOrb> Orbs => world.Data.SpecFoxOrb.All.Where(orb => orb is { type: 1, order: 1 }).OrderBy(orb => orb.tier);

    Line Equipment(eItemMainType type, int kind)
    {
        var items = world.Data.SpecItem.All.Where(item => item.main_type == type && item.sub_type == kind).OrderBy(item => item.TotalRarity).ToArray();
        int[] copies = [.. world.Data.SpecItemEnchant.Rows(static step => step.item_id, items[0].id).Where(step => step.type == 1).Select(step => (int)step.material_item_count)];
        return new Line(items.Length, copies,
            (place, level) => Value(items[place], eStatRefType.NORMAL_BASE) + Value(items[place], eStatRefType.NORMAL_INCREASE) * (level - 1),
            (place, level) => Value(items[place], eStatRefType.OWNING_BASE) + Value(items[place], eStatRefType.OWNING_INCREASE) * (level - 1));

        double Value(SpecItem item, eStatRefType role)
        {
            var row = world.Data.SpecStat.Row(static stat => (stat.group_id, stat.type), (item.stat_group_id, role))!;
            return row.atk_power_rate + row.max_hp_rate + row.critical_damage_rate + row.skill_power_rate;
        }
    }

    /// <summary>Chances by rarity and step of a banner at its draw level, for the items of one kind.</summary>
    double[] Odds(eSummonType banner, int level, Func<SpecItem, bool> kind)
    {
        int box = world.Data.SpecSummonInfo.Row(static info => (info.type, info.level), (banner, level))!.box_group_id;
        var entries = world.Data.SpecBox.Rows(static entry => entry.group_id, box);
        double all = entries.Sum(entry => (double)entry.rate);
        return [.. entries.Select(entry => (Item: world.Data.SpecItem.Get(entry.reward_id)!, Chance: entry.rate / all)).Where(entry => kind(entry.Item)).OrderBy(entry => entry.Item.TotalRarity).Select(entry => entry.Chance)];
    }

    int DrawLevel(eSummonType banner, double draws)
    {
        int level = 1;
        while (world.Data.SpecSummonInfo.Row(static info => (info.type, info.level), (banner, level)) is { enchant_count: > 0 } info && draws >= info.enchant_count)
            (draws, level) = (draws - info.enchant_count, level + 1);
        return level;
    }

    // ---- Growth

    /// <summary>What each source multiplies the damage to a boss by. Training stands apart.</summary>
    Dictionary<string, double> Sources()
    {
        var data = world.Data;
        var found = new Dictionary<string, double>();
        bool Has(eContentUnlockKey key) => open.Contains(key);
        static double More(double bonus) => 1 + bonus / 1e4;

        double forged = smelt.Level * data.SpecItemSmelt.All.First(row => row.type == eItemMainType.WEAPON && row.rarity == 1 + weapon.Best / 4).equip_up_value / 1e4;
        found["weapon in use"] = 1 + weapon.WornBest + forged;
        found["weapons owned"] = 1 + (weapon.Owned + forged / 10) * Math.Min(6, 1 + drawn[eSummonType.EQUIPMENT] / 12);

        int slots = 1 + (Has(eContentUnlockKey.SKILL_SLOT_SECOND) ? 1 : 0) + (Has(eContentUnlockKey.SKILL_SLOT_THIRD) ? 1 : 0);
        double perSkillLevel = data.SpecSkillLevel.Rows(static row => row.skill_id, 1111)[^1].add_value;
        double casts = skillCasts.Take(slots).Sum() * familiesInTurn[arms - 1] * More(perSkillLevel * skill.Level);
        found["skills"] = (Blows + casts) / (Blows + skillCasts[0]);
        double total = Blows + casts * (1 + ring.WornBest) * (1 + ring.Owned);
        found["rings"] = total / (Blows + casts);
        if (drawn[eSummonType.COSTUME_NORMAL] > 0) found["costumes"] = Costumes(total);
        if (pet.Best >= 0) found["pets"] = pet.BestWorn(3).Aggregate(1.0, (factor, worn) => factor * (1 + worn)) * (1 + pet.Owned) * (1 + PetCasts / total);

        if (Has(eContentUnlockKey.SKY_ISLAND))
            found["guardian"] = (1 + GuardianCasts * More(data.SpecSkillLevel.Rows(static row => row.skill_id, 7101)[^1].add_value * guardian.Level) / total) * (1 + Math.Min(1.5, .003 * Math.Sqrt(elixirs)));
        if (Has(eContentUnlockKey.RELIC)) found["relics"] = World.Factor(data.SpecRelic.All.Select(relic => (relic.basic_type_1, (double)relic.basic_up_value_1)), relic.Level);
        if (Has(eContentUnlockKey.FOX_ORB)) found["fox orbs"] = World.Factor(data.SpecFoxOrb.All.Where(orb => orb.type == 1).Select(orb => (Enum.Parse<eHeroEffect>(orb.effect_key!), OrbValue(orb))));
        if (Has(eContentUnlockKey.TRAIT)) found["traits"] = World.Factor(data.SpecTraitTree.All.GroupBy(row => row.group_id, (_, rows) => (rows.Last().upgrade_type, (double)rows.Last().upgrade_value)), (Level - 1) / 300.0);
        found["mastery"] = World.Factor(data.SpecMasteryTree.Rows(static row => row.weapon_type, 1).GroupBy(row => row.group_id, (_, rows) => (rows.Last().upgrade_type, (double)rows.Last().upgrade_value)), skill.Level / 100);
        found["meditation"] = World.Factor(data.SpecMeditationTree.All.GroupBy(row => row.group_id, (_, rows) => (rows.Last().upgrade_type, (double)rows.Last().upgrade_value)), calm / data.SpecMeditationTree.All.Count);
        if (Has(eContentUnlockKey.CLOVER_BUFF)) found["clover"] = Math.Pow(More(CloverValue), 2);
        if (Has(eContentUnlockKey.ALBUM)) found["album"] = World.Factor(Album());
        if (drawn[eSummonType.MONSTER_CARD] > 0) found["cards"] = Math.Min(4, 1.1 + .02 * Math.Pow(drawn[eSummonType.MONSTER_CARD], .6));
        found["souvenirs"] = More(data.SpecSouvenir.All[0].base_value * Math.Min(100, dreams));
        found["fox grade"] = World.Factor(data.SpecFoxGradeEffect.All.Take((int)grade.Level).Select(row => (row.stat_effect_type, (double)row.stat_effect_value)));
        return found;
    }

    double CloverValue => world.Data.SpecCloverBuff.Row(static buff => (buff.buff_type, buff.level), (eCloverBuffType.ATK_POWER_RATE_UP, 1 + (int)clover.Level))!.buff_value;

    double OrbValue(SpecFoxOrb orb)
    {
        double below = Orbs.Where(other => other.tier < orb.tier).Sum(other => other.max_level);
        return orb.up_value * Math.Clamp(this.orb.Level - below, 0, orb.max_level);
    }

    IEnumerable<(eHeroEffect, double)> Album()
    {
        var levels = weapon.Levels.Concat(pet.Levels.Chunk(6).Select(grade => grade.Min())).ToArray();
        var entries = world.Data.SpecAlbum.All.Where(row => row.effect_key == eHeroEffect.ATK_POWER_RATE_UP).GroupBy(row => row.group_id).ToArray();
        return entries.Zip(levels, (rows, level) => (eHeroEffect.ATK_POWER_RATE_UP, (double)(rows.LastOrDefault(row => row.condition <= level)?.effect_value ?? 0)));
    }

    double Costumes(double total)
    {
        var enchants = world.Data.SpecCostumeEnchant;
        int best = 4, level = 1 + (int)Math.Min(costume.Level, 29);
        double held = 0, breaks = 0;
        foreach (var group in world.Data.SpecBox.Rows(static entry => entry.group_id, world.Data.SpecSummonInfo.Row(static info => info.type, eSummonType.COSTUME_NORMAL)!.box_group_id).GroupBy(entry => world.Data.SpecItem.Get(entry.reward_id)!.rarity))
        {
            double copies = drawn[eSummonType.COSTUME_NORMAL] * group.First().rate / 1e8;
            held += group.Count() * (1 - Math.Exp(-copies)) * enchants.Row(static row => (row.rarity, row.level), (group.Key, level))!.basic_effect_value;
            breaks += Math.Min(30, copies);
            if (group.Count() * copies > 1) best = Math.Max(best, group.Key);
        }
        double worn = enchants.Row(static row => (row.rarity, row.level), (best, level))!.equip_effect_value;
        return (1 + worn / 1e4) * (1 + held / 1e4) * (1 + 100 * breaks / 1e4) * (1 + CostumeCasts * (1 + 1000 * breaks / 3 / 1e4) / total);
    }

    void Refresh()
    {
        factors = Sources();
        rest = (Blows + skillCasts[0]) * factors.Values.Aggregate(1.0, (all, factor) => all * factor);
        speed = open.Contains(eContentUnlockKey.CLOVER_BUFF) ? world.Data.SpecCloverBuff.Row(static buff => (buff.buff_type, buff.level), (eCloverBuffType.TIME_SCALE, 1 + (int)clover.Level))!.buff_value / 1e4 : 1;
        double shared = factors.Where(source => source.Key is not ("weapon in use" or "weapons owned" or "skills" or "rings")).Aggregate(1.0, (all, source) => all * source.Value);
        tough = (1 + 2 * armour.WornBest) * (1 + 2 * armour.Owned) * Math.Sqrt(shared);
        Fold();
    }

    double Trained(bool withNecklaces = true)
    {
        var hero = world.Data.SpecStat.Get(101)!;
        double hurt = (1 + hero.critical_damage_rate / 1e4) * (1 + criticalDamage.Value / 1e4);
        if (withNecklaces) hurt *= (1 + necklace.WornBest) * (1 + necklace.Owned);
        return (hero.atk_power + attack.Value) * (1 + final.Value / 1e4)
            * (1 + Math.Min(1, (1 + hero.critical_rate / 1e4) * (1 + critical.Value / 1e4) - 1) * (hurt - 1))
            * (1 + doubleCritical.Value / 1e4 * (.5 + doubleDamage.Value / 1e4));
    }

    double Health => world.Data.SpecStat.Get(101)!.max_hp + health.Value;

    void Fold() => (damage, body) = (Trained() * rest, Health * tough);

    /// <summary>Gold goes where it raises the hero most, a fifth of the purse at a time.</summary>
    void Train()
    {
        while (open.Contains(eContentUnlockKey.TAB_GROWTH))
        {
            (double Worth, double Price, int Level, Training Training) best = default;
            foreach (var training in trainings.Where(training => !training.IsDone && (training.Key is not { } key || open.Contains(key))))
            {
                int before = training.Level, after = training.Reach(gold / 5);
                double price = training.Price(after), strength = Trained(), bodily = Health;
                if (price > gold) continue;

                training.Level = after;
                double worth = (Math.Log(Trained() / strength) + .5 * Math.Log(Health / bodily) + 1e-4) / price;
                training.Level = before;
                if (worth > best.Worth) best = (worth, price, after, training);
            }
            if (best.Training is null) break;
            gold -= best.Price;
            best.Training.Level = best.Level;
        }
        Fold();
    }

    void Summon()
    {
        double draws = gems / 15;
        gems = 0;
        bool hasPets = open.Contains(eContentUnlockKey.PET);
        drawn[eSummonType.EQUIPMENT] += draws * (hasPets ? .6 : 1);
        int level = DrawLevel(eSummonType.EQUIPMENT, drawn[eSummonType.EQUIPMENT]), rarity = weapon.Best / 4;
        weapon.Draw(draws * (hasPets ? .6 : 1), Odds(eSummonType.EQUIPMENT, level, item => item is { main_type: eItemMainType.WEAPON, sub_type: 1 }));
        armour.Draw(draws * (hasPets ? .6 : 1), Odds(eSummonType.EQUIPMENT, level, item => item is { main_type: eItemMainType.ARMOR, sub_type: (int)eArmorType.HELMET }));
        if (weapon.Best / 4 > rarity) News.Add($"{Tables.Grades.Rarity[1 + weapon.Best / 4]} weapon");
        if (!hasPets) return;

        drawn[eSummonType.PET] += draws * .4;
        pet.Draw(draws * .4, Odds(eSummonType.PET, DrawLevel(eSummonType.PET, drawn[eSummonType.PET]), _ => true));
    }

    // ---- Fights

    /// <summary>Seconds for the stage; none when the hero falls or the boss outlasts his time.</summary>
    double? Fight(int stage)
    {
        var fight = world[stage];
        double wave = Math.Max(ShortestWave, fight.WaveHp / damage / Reach), duel = fight.BossHp / damage;
        if (2 * fight.Attack * wave > body || fight.BossAttack * duel > body || duel > bossTime) return null;
        return (WayToNextStage + fight.Waves * wave + (duel > 0 ? BossEntrance + Math.Max(ShortestDuel, duel) : 0)) / speed;
    }

    void Loot(double kills, int stage)
    {
        double more = (open.Contains(eContentUnlockKey.CLOVER_BUFF) ? CloverValue / 1e4 : 0) + .012 * relic.Level;
        gold += kills * world.Drop(stage, eCurrencyType.GOLD) * (1 + more);
        smelt.Pay(kills * world.Drop(stage, eCurrencyType.SMELT_STONE));
        elixirs += 3 * kills * world.Drop(stage, eCurrencyType.ELIXIR_PHOENIX);
        Learn(kills * world.Experience(stage));
    }

    void Learn(double gained)
    {
        experience += gained;
        while (world.Data.SpecPlayerLevel.Get(Level) is { exp: > 0 } level && experience >= level.exp) (experience, Level) = (experience - level.exp, Level + 1);
    }

    // ---- A day

    void Unlock()
    {
        foreach (var content in locks)
            if (!open.Contains(content.key) && Reached(content.type) >= content.value)
            {
                open.Add(content.key);
                News.Add(content.key.ToString().ToLowerInvariant());
            }
    }

    double Reached(eContentUnlockType condition) => condition switch
    {
        eContentUnlockType.NONE => 0,
        eContentUnlockType.QUEST_START => mission + 1,
        eContentUnlockType.STAGE_CLEAR => Stage - 1,
        eContentUnlockType.PLAYER_LEVEL => Level,
        eContentUnlockType.SUMMON_COUNT => drawn[eSummonType.EQUIPMENT] + drawn[eSummonType.PET],
        eContentUnlockType.GUARDIAN_SKILL_USE => mission >= 44 ? 1 : 0,
        eContentUnlockType.MEDITATION_MINIGAME_PLAY => open.Contains(eContentUnlockKey.MEDITATION_MINIGAME) ? 9 : 0,
        eContentUnlockType.TRAIN_CRI_LEVEL => Math.Min(critical.Level, criticalDamage.Level),
        eContentUnlockType.TRAIN_CRI_MAX_LEVEL => critical.IsDone && criticalDamage.IsDone ? 0 : -1,
        _ => throw new NotSupportedException($"The player does not know how to reach {condition}."),
    };

    /// <summary>Guide missions, one after the other. Whatever is no stage takes six seconds of handling.</summary>
    void Guide(double seconds)
    {
        busy += seconds;
        while (mission < GuideMissions)
        {
            var next = guide[mission];
            bool isStage = next.type == eMissionType.STAGE_CLEAR;
            if (isStage ? Stage <= next.value : busy < HandlingSeconds) return;
            busy = isStage ? 0 : busy - HandlingSeconds;
            mission++;
            if (next.reward_item_id == (int)eCurrencyType.GEM) gems += next.reward_item_count;
            if (next.reward_item_id == (int)eCurrencyType.COSTUME_SUMMON_TICKET) drawn[eSummonType.COSTUME_NORMAL] += next.reward_item_count;
            if (next.type == eMissionType.SUMMON_EQUIP) Summon();
            if (world.Data.SpecItem.Get(next.reward_item_id) is { main_type: eItemMainType.WEAPON } arm && arms < familiesInTurn.Length)
            {
                arms++;
                News.Add($"{Tables.Grades.Family[arm.sub_type].ToLowerInvariant()} as a further weapon");
            }
        }
    }

    /// <summary>What each day offers once, taken as soon as it is open; the seconds that it takes.</summary>
    double Tasks()
    {
        var data = world.Data;
        int level = 1 + Stage / StagesPerDungeonLevel;
        double runs = Day > 0 ? 2 + (int)zeal : 1, seconds = 0;
        if (Day == 0 && Clock > 1800 && done.Add("second run")) done.RemoveWhere(task => task.Contains("DUNGEON"));

        if (Due(eContentUnlockKey.QUEST))
        {
            gems += world.Quests(eQuestCategory.WEEKLY, 1) / 7 + zeal * (world.Quests(eQuestCategory.DAILY, 1) + world.Quests(eQuestCategory.DAILY_PROGRESS, 1));
            grade.Pay(zeal * world.Quests(eQuestCategory.FOX_GRADE_DAILY, (int)ePoint.FoxGrade));
        }
        if (Due(eContentUnlockKey.ATTENDANCE)) gems += data.SpecAttendance.All[0].reward_count + (Day > 0 ? data.SpecStageDailyReward.Get(1 + (Stage - 1) / 10)?.item_count ?? 0 : 0);
        if (Due(eContentUnlockKey.GIFT)) gems += world.Option(eOption.AD_COUNT_FREE_ADS_GEM) * world.Option(eOption.AD_REWARD_FREE_ADS_GEM) + world.Option(eOption.AD_COUNT_AD_SHOP_FREE_GEM) * world.Option(eOption.AD_REWARD_AD_SHOP_FREE_GEM);
        if (Due(eContentUnlockKey.DUNGEON_GOLD, 35 * runs)) gold += runs * world.Run(eStageType.DUNGEON_GOLD, level);
        if (Due(eContentUnlockKey.DUNGEON_GEM, 55 * runs)) gems += runs * world.Run(eStageType.DUNGEON_GEM, level);
        if (Due(eContentUnlockKey.DUNGEON_SKILL, 40 * runs)) skill.Pay(runs * world.Run(eStageType.DUNGEON_SKILL, level));
        double crystals = Math.Max(1, runs - 1);
        if (Due(eContentUnlockKey.DUNGEON_ATTRIBUTE, 120 * crystals))
        {
            var tier = data.SpecDungeonAttribute.Get(level + 1)!;
            costume.Pay(3 * crystals * tier.reward_count);
            guardian.Pay(3 * crystals * tier.fragment_count);
        }
        if (Due(eContentUnlockKey.MONSTERCARD, 100)) drawn[eSummonType.MONSTER_CARD] += world.Run(eStageType.DUNGEON_MONSTER_CARD, level) / data.SpecSummonCost.Row(static cost => cost.type, eSummonType.MONSTER_CARD)!.consume_item_count;
        int jewels = Math.Min(10, 1 + level / 8);
        if (Due(eContentUnlockKey.DUNGEON_NECKLACE, 70)) necklace.Draw(data.SpecNecklaceReward.Row(static row => row.level, level)!.count, Odds(eSummonType.RING, jewels, _ => true));
        if (Due(eContentUnlockKey.BOSS_RAID, 120)) ring.Draw(4, Odds(eSummonType.RING, jewels, _ => true));
        if (Due(eContentUnlockKey.DISPATCH))
        {
            double fame = data.SpecDispatch.All.Sum(region => (region.exp_fame + region.exp_fame_up * temple.Level) * 86400 / region.time_sec);
            temple.Pay(fame / 4);
            relic.Pay(fame * 3 / 4);
        }
        if (Due(eContentUnlockKey.FOX_ORB)) orb.Pay(world.Option(eOption.AD_COUNT_FOX_ORB_STONE) * world.Option(eOption.AD_REWARD_FOX_ORB_STONE));
        while (open.Contains(eContentUnlockKey.DUNGEON_TRIAL_TOWER) && floor < Stage / StagesPerFloor)
        {
            orb.Pay(world.Run(eStageType.DUNGEON_TRIAL_TOWER, ++floor));
            seconds += 40;
        }
        if (Due(eContentUnlockKey.MEDITATION_MINIGAME, 60)) (calm, elixirs) = (Math.Min(data.SpecMeditationTree.All.Count, calm + .6 + .4 * zeal), elixirs + 40);
        if (Due(eContentUnlockKey.CLOVER_BUFF)) clover.Pay(4 * zeal);
        if (Due(eContentUnlockKey.SUMMON_COSTUME)) drawn[eSummonType.COSTUME_NORMAL] += 1.5 + zeal;
        if (Due(eContentUnlockKey.DREAM)) dreams += .5 * zeal;
        return seconds;

        bool Due(eContentUnlockKey key, double time = 0)
        {
            if (!open.Contains(key) || !done.Add(key.ToString())) return false;
            seconds += time;
            return true;
        }
    }

    enum ePoint { FoxGrade = 1015 }

    public void Play(double seconds)
    {
        double end = Clock + seconds;
        for (int step = 0; Clock < end; step++)
        {
            if (step % (Day > 0 ? 8 : 1) == 0) Manage();
            double? taken = Stage < world.Stages ? Fight(Stage) : null;
            if (taken is { } fight && Clock + fight - begun > end)          // the time is up in mid-fight
            {
                begun += end - Clock;
                Clock = end;
                return;
            }
            Clock += taken is { } won ? Win(won) : Repeat();
        }
    }

    void Manage()
    {
        Unlock();
        Clock += Tasks();
        if (gems >= 450 && open.Contains(eContentUnlockKey.SUMMON)) Summon();
        Refresh();
        Train();
    }

    double Win(double seconds)
    {
        seconds -= begun;
        begun = 0;
        Loot(world[Stage].Kills + (world[Stage].BossHp > 0 ? 1 : 0), Stage);
        if (world.Main(Stage).reward_group_id is not 0 and var reward) gems += world.Data.SpecStageReward.Row(static row => row.group_id, reward)!.item_count;
        if (FirstBoss == 0 && world[Stage].BossHp > 0)
        {
            FirstBoss = Clock + seconds;
            News.Add("first boss beaten");
        }
        if (Region(Stage + 1) > Region(Stage)) News.Add(Journey.Place(Stage + 1));
        Stage++;
        Guide(seconds);
        return seconds;
    }

    double Repeat()
    {
        Loot(RepeatSeconds * KillsOnRepeat * speed, Stage - 1);
        Guide(RepeatSeconds);
        return RepeatSeconds;
    }

    /// <summary>The rest of the day: the open window, then the closed game.</summary>
    public void Leave()
    {
        Loot(3600 * window * KillsOnRepeat * speed, Stage - 1);
        double away = 60 * Math.Min(world.Option(eOption.OFFLINE_REWARD_MAX_TIME), 24 - window - minutes / 60.0);
        var reward = world.Away(Stage - 1);
        gold += 2 * away * reward.item1_count_per_min;
        smelt.Pay(2 * away * reward.item2_count_per_min);
        Learn(2 * away * reward.exp);
        Refresh();
        Train();
        Day++;
        done.Clear();
    }

    /// <summary>What the damage has grown by, in shares of its logarithm.</summary>
    public IEnumerable<(string Source, double Share)> Shares()
    {
        var all = factors.Append(new("training", Trained(false) / world.Data.SpecStat.Get(101)!.atk_power)).Append(new("necklaces", Trained() / Trained(false))).ToArray();
        double whole = all.Sum(source => Math.Log(source.Value));
        return all.Select(source => (source.Key, Math.Log(source.Value) / whole)).OrderByDescending(source => source.Item2);
    }
}
