/*
 * Turns what the player owns into strength, and gold and gems into more of it. Sources gives one
 * damage factor per kind of possession; Refresh multiplies them into rest and tough and sets
 * speed; Fold joins these with the trained stats as damage and body, which the fights read. Train
 * changes trained levels only and so ends with Fold, while draws and other upgrades count only
 * after the next Refresh. Table bonuses divided by 1e4 are ten-thousandths.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Balance.Play;

/// <content>The sources of the hero's strength.</content>
sealed partial class Player
{
    /// <summary>What each source multiplies the damage to a boss by. Training stands apart.</summary>
    Dictionary<string, double> Sources()
    {
        var data = world.Data;
        var found = new Dictionary<string, double>();
        bool Has(eContentUnlockKey key) => open.Contains(key);
        static double More(double bonus) => 1 + bonus / 1e4;

        // Four grades make a rarity: grades 0 to 3 give 1, grade 4 gives 2. With no weapon yet, -1
        // / 4 is 0 and also gives 1.
        var forge = data.SpecItemSmelt.Row(static row => (row.type, row.rarity), (eItemMainType.WEAPON, 1 + weapon.Best / 4))!;
        double forged = smelt.Level * forge.equip_up_value / 1e4;
        found["weapon in use"] = 1 + weapon.WornBest + forged;
        // The owned bonus counts up to sixfold, reached at 60 equipment draws; the smelt bonus
        // counts a tenth here.
        found["weapons owned"] = 1 + (weapon.Owned + forged / 10) * Math.Min(6, 1 + drawn[eSummonType.EQUIPMENT] / 12);

        int slots = 1 + (Has(eContentUnlockKey.SKILL_SLOT_SECOND) ? 1 : 0) + (Has(eContentUnlockKey.SKILL_SLOT_THIRD) ? 1 : 0);
        double perSkillLevel = data.SpecSkillLevel.Rows(static row => row.skill_id, 1111)[^1].add_value;
        double casts = skillCasts.Take(slots).Sum() * familiesInTurn[arms - 1] * More(perSkillLevel * skill.Level);
        // Relative to blows plus the first skill, the same base that Refresh multiplies by, so
        // that it cancels out; change both together.
        found["skills"] = (Blows + casts) / (Blows + skillCasts[0]);
        // Rings strengthen the casts alone, so their factor depends on the casts' part: blows 10
        // and casts 10 with rings at 1.5 give 25 / 20 = 1.25. Costumes, pets and the guardian
        // measure their own casts against this total.
        double total = Blows + casts * (1 + ring.WornBest) * (1 + ring.Owned);
        found["rings"] = total / (Blows + casts);
        if (drawn[eSummonType.COSTUME_NORMAL] > 0) found["costumes"] = Costumes(total);
        double companions = pet.BestWorn(3).Aggregate(1.0, (factor, worn) => factor * (1 + worn));
        if (pet.Best >= 0) found["pets"] = companions * (1 + pet.Owned) * (1 + PetCasts / total);

        double call = GuardianCasts * More(data.SpecSkillLevel.Rows(static row => row.skill_id, 7101)[^1].add_value * guardian.Level);
        // The elixirs' bonus stops at 1.5, reached at 250,000 of them.
        if (Has(eContentUnlockKey.SKY_ISLAND)) found["guardian"] = (1 + call / total) * (1 + Math.Min(1.5, .003 * Math.Sqrt(elixirs)));
        if (Has(eContentUnlockKey.RELIC))
            found["relics"] = World.Factor(data.SpecRelic.All.Select(relic => (relic.basic_type_1, (double)relic.basic_up_value_1)),
                relic.Level);
        if (Has(eContentUnlockKey.FOX_ORB))
            found["fox orbs"] = World.Factor(data.SpecFoxOrb.All.Where(orb => orb.type == 1)
                .Select(orb => (Enum.Parse<eHeroEffect>(orb.effect_key!), OrbValue(orb))));
        if (Has(eContentUnlockKey.TRAIT))
            found["traits"] = World.Factor(data.SpecTraitTree.All.GroupBy(row => row.group_id,
                (_, rows) => (rows.Last().upgrade_type, (double)rows.Last().upgrade_value)), (Level - 1) / 300.0);
        found["mastery"] = World.Factor(data.SpecMasteryTree.Rows(static row => row.weapon_type, 1)
            .GroupBy(row => row.group_id, (_, rows) => (rows.Last().upgrade_type, (double)rows.Last().upgrade_value)), skill.Level / 100);
        var calmNodes = data.SpecMeditationTree.All.GroupBy(row => row.group_id, (_, rows) => rows.Last());
        found["meditation"] =
            World.Factor(calmNodes.Select(top => (top.upgrade_type, (double)top.upgrade_value)), calm / data.SpecMeditationTree.All.Count);
        found["clover"] = Math.Pow(More(CloverValue), 2);
        if (Has(eContentUnlockKey.ALBUM)) found["album"] = World.Factor(Album());
        if (drawn[eSummonType.MONSTER_CARD] > 0) found["cards"] = Math.Min(4, 1.1 + .02 * Math.Pow(drawn[eSummonType.MONSTER_CARD], .6));
        found["souvenirs"] = More(data.SpecSouvenir.All[0].base_value * Math.Min(100, dreams));
        found["fox grade"] = World.Factor(data.SpecFoxGradeEffect.All.Take((int)grade.Level)
            .Select(row => (row.stat_effect_type, (double)row.stat_effect_value)));
        return found;
    }

    double CloverValue => Luck(eCloverBuffType.ATK_POWER_RATE_UP, clover);

    /// <summary>
    /// Track levels start at 0 and are cut to whole ones, so level 2.7 reads row 3. A row must
    /// exist for one more than the highest level that the track can reach.
    /// </summary>
    double Luck(eCloverBuffType type, Track leaf) =>
        world.Data.SpecCloverBuff.Row(static buff => (buff.buff_type, buff.level), (type, 1 + (int)leaf.Level))!.buff_value;

    /// <summary>
    /// The four clover buffs run from the first minute and renew themselves while the game runs; each renewal also levels the speed buff.
    /// </summary>
    void GrowClover(double seconds)
    {
        double renewals = seconds / world.Option(eOption.CLOVER_BUFF_INIT_TIME);
        clover.Pay(renewals);
        haste.Pay(4 * renewals);
    }

    /// <summary>
    /// Orbs fill tier by tier: if lower tiers hold 20 levels, a track level of 25 gives this orb 5,
    /// at most its own maximum.
    /// </summary>
    double OrbValue(SpecFoxOrb orb)
    {
        double below = Orbs.Where(other => other.tier < orb.tier).Sum(other => other.max_level);
        return orb.up_value * Math.Clamp(this.orb.Level - below, 0, orb.max_level);
    }

    /// <summary>
    /// Levels pair with album groups by position, weapons first, then pets in sixes that count by
    /// their lowest level. A group gives the last row whose condition is met, or 0, so its rows
    /// must ascend.
    /// </summary>
    IEnumerable<(eHeroEffect, double)> Album()
    {
        var levels = weapon.Levels.Concat(pet.Levels.Chunk(6).Select(grade => grade.Min())).ToArray();
        var entries = world.Data.SpecAlbum.All.Where(row => row.effect_key == eHeroEffect.ATK_POWER_RATE_UP)
            .GroupBy(row => row.group_id).ToArray();
        return entries.Zip(levels, (rows, level) =>
            (eHeroEffect.ATK_POWER_RATE_UP, (double)(rows.LastOrDefault(row => row.condition <= level)?.effect_value ?? 0)));
    }

    double Costumes(double total)
    {
        var enchants = world.Data.SpecCostumeEnchant;
        int best = 4, level = 1 + (int)Math.Min(costume.Level, 29);
        double held = 0, breaks = 0;
        int box = world.Data.SpecSummonInfo.Row(static info => info.type, eSummonType.COSTUME_NORMAL)!.box_group_id;
        var entries = world.Data.SpecBox.Rows(static entry => entry.group_id, box);
        foreach (var group in entries.GroupBy(entry => world.Data.SpecItem.Get(entry.reward_id)!.rarity))
        {
            double copies = drawn[eSummonType.COSTUME_NORMAL] * group.First().rate / 1e8;
            long each = enchants.Row(static row => (row.rarity, row.level), (group.Key, level))!.basic_effect_value;
            // 1 - exp(-copies) is the chance of owning a costume: one expected copy gives 63 %.
            held += group.Count() * (1 - Math.Exp(-copies)) * each;
            breaks += Math.Min(30, copies);
            // A rarity is worn once more than one copy is expected among all its costumes; until
            // then best stays at 4.
            if (group.Count() * copies > 1) best = Math.Max(best, group.Key);
        }
        double worn = enchants.Row(static row => (row.rarity, row.level), (best, level))!.equip_effect_value;
        return (1 + worn / 1e4) * (1 + held / 1e4) * (1 + 100 * breaks / 1e4) * (1 + CostumeCasts * (1 + 1000 * breaks / 3 / 1e4) / total);
    }

    void Refresh()
    {
        factors = Sources();
        rest = (Blows + skillCasts[0]) * factors.Values.Aggregate(1.0, (all, factor) => all * factor);
        speed = Luck(eCloverBuffType.TIME_SCALE, haste) / 1e4;
        // The sources named here raise only damage; the others help health too, to a power.
        double shared = factors.Where(source => source.Key is not ("weapon in use" or "weapons owned" or "skills" or "rings"))
            .Aggregate(1.0, (all, source) => all * source.Value);
        tough = (1 + 2 * armour.WornBest) * (1 + 2 * armour.Owned) * Math.Pow(shared, HealthFromCollections);
        Fold();
    }

    /// <summary>
    /// Damage from training, averaged over criticals: a chance of .5 and a critical at 3 times give
    /// 1 + .5 * 2 = 2. The chance stops at 1. Shares also calls it without necklaces to tell the
    /// two apart.
    /// </summary>
    double Trained(bool withNecklaces = true)
    {
        var hero = world.Data.SpecStat.Get(101)!;
        double hurt = (1 + hero.critical_damage_rate / 1e4) * (1 + criticalDamage.Value / 1e4);
        if (withNecklaces) hurt *= (1 + necklace.WornBest) * (1 + necklace.Owned);
        return (hero.atk_power + attack.Value) * (1 + final.Value / 1e4)
            * (1 + Math.Min(1, (1 + hero.critical_rate / 1e4) * (1 + critical.Value / 1e4) - 1) * (hurt - 1))
            * (1 + doubleCritical.Value / 1e4 * (.5 + doubleDamage.Value / 1e4));
    }

    /// <summary>The attack that the game shows: without criticals and skills.</summary>
    public double Attack => (world.Data.SpecStat.Get(101)!.atk_power + attack.Value) * (1 + final.Value / 1e4)
        * factors.Where(source => source.Key is not ("skills" or "rings")).Aggregate(1.0, (all, source) => all * source.Value);

    double Health => world.Data.SpecStat.Get(101)!.max_hp + health.Value;

    void Fold() => (damage, body) = (Trained() * rest, Health * tough);

    /// <summary>Spends gold on what the guide requires, then on the best gain, a fifth of the balance at a time.</summary>
    void Train()
    {
        // AskedTraining is read anew after each level. If the gold runs short while the guide
        // still asks, the loop below doesn't run and the gold is saved.
        while (AskedTraining is { } asked && asked.Price(asked.Level + 1) is var price && price <= gold)
        {
            gold -= price;
            asked.Level++;
        }
        while (AskedTraining is null && open.Contains(eContentUnlockKey.TAB_GROWTH))
        {
            (double Worth, double Price, int Level, Training Training) best = default;
            foreach (var training in trainings.Where(training => !training.IsDone && (training.Key is not { } key || open.Contains(key))))
            {
                int before = training.Level, after = training.Reach(gold / 5);
                double price = training.Price(after), strength = Trained(), bodily = Health;
                // Reach returns at least the next level, even when a fifth of the gold doesn't
                // cover it, so the price is checked against all the gold.
                if (price > gold) continue;

                // Trained and Health read the level, so it is set for the trial and put back
                // after.
                training.Level = after;
                // Logarithmic gain per gold, health at half weight; the 1e-4 keeps a stat without
                // gain at a positive worth, so that it can still be bought.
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
        double price = PriceOf(eSummonType.EQUIPMENT), draws = gems / price, petsDrawn = drawn[eSummonType.PET];
        // Brings pets up to their share of all draws, these included. If the share were .2, with
        // 80 equipment draws, 10 pets and 10 new draws, .2 * 100 - 10 = 10 would send all to pets.
        double pets = open.Contains(eContentUnlockKey.PET) && !NeedsCopies
            ? Math.Clamp(PetShare * (EquipmentDraws + petsDrawn + draws) - petsDrawn, 0, draws)
            : 0;
        gems = 0;
        DrawEquipment(draws - pets);
        DrawPets(pets * price / PriceOf(eSummonType.PET));
    }

    /// <summary>Gems for one draw, on average over the numbers of draws on sale.</summary>
    double PriceOf(eSummonType banner) => world.Data.SpecSummonCost.Rows(static cost => cost.type, banner)
        .Where(cost => cost.consume_item_id == (int)eCurrencyType.GEM).Average(cost => (double)cost.consume_item_count / cost.draw_count);

    void DrawEquipment(double count)
    {
        // The new draws are added to drawn first and so already count for the summon level.
        int level = DrawLevel(eSummonType.EQUIPMENT, drawn[eSummonType.EQUIPMENT] += count);
        weapon.Draw(count, Odds(eSummonType.EQUIPMENT, level, item => item is { main_type: eItemMainType.WEAPON, sub_type: 1 }));
        armour.Draw(count,
            Odds(eSummonType.EQUIPMENT, level, item => item is { main_type: eItemMainType.ARMOR, sub_type: (int)eArmorType.HELMET }));
        Report(eMissionType.SUMMON_EQUIP, count);

        // One weapon family is simulated, and BestOf widens the luck to all families; grade 8
        // gives rarity 3.
        int rarity = 1 + weapon.BestOf(WeaponFamilies) / 4;
        if (rarity <= BestRarity) return;

        BestRarity = rarity;
        News.Add($"{Tables.Grades.Rarity[rarity]} weapon");
    }

    void DrawPets(double count)
    {
        pet.Draw(count, Odds(eSummonType.PET, DrawLevel(eSummonType.PET, drawn[eSummonType.PET] += count), _ => true));
        Report(eMissionType.SUMMON_PET, count);
    }
}
