/*
 * Builds the banner rows of each draw and the weighted boxes behind them. Infos() names a box
 * group for each banner and level, and Boxes() fills the same groups, so both have to use the same
 * base numbers and levels. Boxes() works in shares of 1 for a full group, which its local Row
 * turns into whole weights.
 */
namespace Thornvale.Balance.Tables;

/// <summary>Draws: banners with their levels, and the weighted contents of every box.</summary>
public static class SummonTables
{
    const int Levels = 10;
    const double Whole = 1e8;                                             // weights of a full group
    /// <summary>
    /// Indexed by sub_rarity, with slot 0 as filler. The steps add up to 1, so they divide a
    /// rarity's odds without changing them.
    /// </summary>
    static readonly double[] StepShares = [0, .4, .3, .2, .1];
    static readonly double[] CostumeOdds = [0, 0, 0, 0, .75, .22, .03];

    // Box groups: a hundred for each kind of draw, plus the draw level. The summon page knows the costumes' by its number
    const int Equipment = 100, Pets = 200, Rings = 300, DreamWeapons = 1100, Costumes = 401111, Cards = 501;

    public static IEnumerable<SpecSummonInfo> Infos()
    {
        int id = 0;
        // The last level asks for 0 draws, since no level follows it.
        foreach (var (type, name, boxes) in new[]
        {
            (eSummonType.EQUIPMENT, "Tinker's Forge", Equipment), (eSummonType.PET, "Paw & Whistle", Pets),
            (eSummonType.RING, "Dragon's Pocket", Rings), (eSummonType.DREAM_EQUIPMENT, "Dream Forge", DreamWeapons),
        })
            for (int level = 1; level <= Levels; level++)
                yield return Row(type, name, level, boxes + level, level == Levels ? 0 : type == eSummonType.RING ? 50
                    : Summons(level));
        yield return Row(eSummonType.COSTUME_NORMAL, "The Tailor's Window", 1, Costumes, 0);
        yield return Row(eSummonType.MONSTER_CARD, "Beast Album", 1, Cards, 0);
        foreach (var (type, name, start, end, box) in CostumeTables.PickUps())
        {
            // Row enters the calendar's full span, so the pick-up's own dates have to be set
            // afterwards.
            var row = Row(type, name, 1, box, 0);
            (row.use_date, row.is_pick_up, row.start_date, row.end_date) = (1, 1, start, end);
            yield return row;
        }

        SpecSummonInfo Row(eSummonType type, string name, int level, int box, int need) => new()
        {
            id = ++id, theme = type == eSummonType.DREAM_EQUIPMENT ? eGameTheme.DREAM : eGameTheme.NORMAL, name = name, type = type,
            level = level,
            enchant_count = need, box_group_id = box, start_date = Calendar.Begin, end_date = Calendar.End,
        };
    }

    public static IEnumerable<SpecBox> Boxes()
    {
        int id = 0;
        var rings = ItemTables.Equipment.Where(item => item is { main_type: eItemMainType.ARMOR, sub_type: (int)eArmorType.RING })
            .ToArray();
        // Depends on the enum order of the armour types: those up to SHIRTS count as gear, those
        // after it do not.
        var gear = ItemTables.Equipment.Where(item => item.main_type == eItemMainType.WEAPON || item.sub_type <= (int)eArmorType.SHIRTS)
            .ToArray();
        for (int level = 1; level <= Levels; level++)
        {
            var odds = Enumerable.Range(0, 7).Select(rarity => rarity == 0 ? 0 : Odds(rarity, level)).ToArray();
            double all = odds.Sum();
            // The odds of rarities still locked at this level are spread over the open ones: with
            // 80 of 100 open, odds of 40 become a share of one half. The filter below must use the
            // same condition.
            double offered = Enumerable.Range(1, 6).Where(rarity => level >= FirstDrawLevel(rarity)).Sum(rarity => odds[rarity]);
            foreach (var item in gear.Where(item => level >= FirstDrawLevel(item.rarity)))
                yield return Row(Equipment + level, item.id, odds[item.rarity] / offered * StepShares[item.sub_rarity] / 8);
            // The dream keeps no armour between visits.
            foreach (var item in gear.Where(item => item.main_type == eItemMainType.WEAPON))
                yield return Row(DreamWeapons + level, item.id, odds[item.rarity] / all * StepShares[item.sub_rarity] / 6);
            // The divisors of these lines must equal the number of items that share a rarity and
            // step, or a group misses its full weight. Rings have none, which fits one ring for
            // each.
            foreach (var item in rings) yield return Row(Rings + level, item.id, odds[item.rarity] / all * StepShares[item.sub_rarity]);
            // The finest pets come only by merging: the table of odds has no line for them.
            foreach (var item in ItemTables.Pets.Where(pet => pet.rarity < 6))
                yield return Row(Pets + level, item.id, odds[item.rarity] / (all - odds[6]) / 6);
        }
        foreach (var item in ItemTables.Costumes) yield return Row(Costumes, item.id, CostumeOdds[item.rarity] / 12);
        // A card uses the odds two rarities below its own, at draw level 5. Dividing by rows 1 to
        // 3 makes rarities 3 to 5 a full group.
        foreach (var item in ItemTables.Cards)
            yield return Row(Cards, item.id, Odds(item.rarity - 2, 5) / Enumerable.Range(1, 3).Sum(r => Odds(r, 5)) / 20);
        foreach (var (group, item, count, share) in CostumeTables.PickUpBoxes().Concat(Gifts.Boxes()))
            yield return Row(group, item, share, count);

        // A costume of rarity 6 gets .03 / 12 = .0025, a weight of 250000. Even a share of 0 ends
        // up as 1, so an item that must not appear has to be filtered out beforehand.
        SpecBox Row(int group, int item, double share, long count = 1) =>
            new()
            {
                id = ++id, group_id = group, reward_id = item, reward_count = count,
                rate = Math.Max(1, (int)Math.Round(share * Whole))
            };
    }
}
