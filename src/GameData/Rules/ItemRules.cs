/*
 * Compares the tables of items, pets, cards, costumes, draws and shop offers with what the game
 * expects of them, and hands mismatches to the Faults collector. Check runs five passes over the
 * same SpecTables; they return nothing and share no state but the collector, so none relies on an
 * earlier one. Three kinds of test recur: Covers takes the wanted keys first and the keys a table
 * has second, Refer follows an id into another table, and Unless judges a condition and takes the
 * row and value to report. Curve is public and reads its columns through delegates, so other
 * tables of levels can use the same test.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rules;

/// <summary>Rules for items, their upgrades and their sources.</summary>
static class ItemRules
{
    /// <summary>
    /// Smelt levels count from 0 up to MaxSmeltLevel inclusive, which makes 51 rows for a rarity.
    /// </summary>
    const int MaxSmeltLevel = 50, CardSlots = 5;

    public static void Check(SpecTables data, Faults faults)
    {
        Items(data, faults);
        Growth(data, faults);
        Costumes(data, faults);
        Draws(data, faults);
        Shop(data, faults);
    }

    static void Items(SpecTables data, Faults faults)
    {
        // The numbers of eCurrencyType are item ids, so a new member of the enum needs a SpecItem
        // row with the same number.
        faults.Covers(Enum.GetValues<eCurrencyType>().Select(type => (int)type), data.SpecItem.All.Select(item => item.id),
            "SpecItem", "currency");
        // These ids are wanted whether or not another table mentions them, so deleting such an
        // item is reported here even when no reference breaks.
        faults.Covers([10101, 11601, 12101, 56101, 56201, 56301, 56401, 56501, 56601, 1001, 1015],
            data.SpecItem.All.Select(item => item.id), "SpecItem", "the code's own item");
        faults.Covers([101], data.SpecStat.All.Select(stat => stat.id), "SpecStat", "the hero");
        // Rows with a group_id are stat rows that items find through stat_group_id, and they may
        // hold any speed. A row with group_id 0 must hold exactly 10000: 9000 is reported just as
        // 0 is.
        foreach (var stat in data.SpecStat.All)
            faults.Unless(stat.atk_speed == 10000 || stat.group_id != 0, stat, stat.atk_speed, "a unit of speed 0 stands frozen");

        foreach (var item in data.SpecItem.All.Where(item => item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR))
        {
            // One stat_group_id stands for several SpecStat rows, told apart by type. The wanted
            // types come from eStatRefType without NONE, so a new member of that enum makes a
            // further row necessary for all weapons and armor.
            var roles = data.SpecStat.Rows(static stat => stat.group_id, item.stat_group_id).Select(stat => stat.type);
            faults.Unless(Enum.GetValues<eStatRefType>().Except([eStatRefType.NONE]).All(roles.Contains), item, item.stat_group_id,
                "four stat rows");
            faults.Unless(data.SpecItemSmelt.All.Any(smelt => smelt.type == item.main_type && smelt.rarity == item.rarity), item,
                item.rarity, "a smelt row for the kind and rarity");
            // Only the presence of the link row is tested here; SkillRules follows the six skill
            // ids inside it.
            if (item.main_type == eItemMainType.WEAPON)
                faults.Unless(data.SpecSkillLink.Row(static link => link.item_id, item.id) is not null, item, item.id, "six skills");
        }
        // Tests the rarities 1 to 6 one by one, because a level missing in one rarity would be
        // hidden by the same level in another.
        foreach (int rarity in Enumerable.Range(1, 6))
            faults.Covers(Enumerable.Range(0, MaxSmeltLevel + 1), data.SpecItemSmeltLevel.Rows(static step => step.rarity, rarity)
                .Select(step => step.level), "SpecItemSmeltLevel", $"rarity {rarity}, level");
    }

    static void Growth(SpecTables data, Faults faults)
    {
        foreach (var steps in data.SpecItemEnchant.All.GroupBy(step => step.item_id))
        {
            // The merge comes one level after the type 1 steps. With four of them top is 5: type 1
            // rows must stay below 5, and a row of any other type must sit at exactly 5.
            int top = 1 + steps.Count(step => step.type == 1);
            foreach (var step in steps)
            {
                faults.Refer(data.SpecItem, step, step.item_id);
                faults.Unless(step.material_item_count > 0, step, step.material_item_count, "free steps never end");
                faults.Unless(step.type == 1 ? step.level < top : step.level == top, step, step.level, "levels from 1 on, then the merge");
                // A type 1 step may go without a merge reward, while the merge itself must name an
                // existing item.
                faults.Refer(data.SpecItem, step, step.merge_reward_item_id, optional: step.type == 1);
            }
        }
        foreach (var pet in data.SpecPet.All)
        {
            faults.Refer(data.SpecItem, pet, pet.item_id);
            faults.Refer(data.SpecSkill, pet, pet.skill_id, optional: true);
        }
        var pets = data.SpecItem.All.Where(item => item.main_type == eItemMainType.PET).ToArray();
        // The loop above goes from SpecPet to SpecItem; this goes back, so a pet item without its
        // SpecPet row is found too.
        faults.Covers(pets.Select(pet => pet.id), data.SpecPet.All.Select(pet => pet.item_id), "SpecPet", "item");
        // For each rarity that has pets, one pet must have the lowest sub_rarity found among all
        // pets. If that lowest is 1 and rarity 4 holds only sub_rarity 2 and 3, the pair (4, 1) is
        // missing. Min runs inside the Select, so it is never called on an empty array.
        faults.Covers(pets.Select(pet => (pet.rarity, pets.Min(other => other.sub_rarity))),
            pets.Select(pet => (pet.rarity, pet.sub_rarity)),
            "SpecItem", "the pet that a merge gives,");
        // MinBy gives null for a rarity without rows, and null == 2 is false, so a missing rarity
        // is reported like a wrong first level. No row may exist to blame then, so the report
        // takes the table's first row and the rarity as its value.
        foreach (int rarity in Enumerable.Range(1, 6))
            faults.Unless(data.SpecPetUpgrade.All.Where(step => step.isInRarity(rarity)).MinBy(step => step.level)?.level == 2,
                data.SpecPetUpgrade.All[0], rarity, "pets grow from level 2");

        Curve(data.SpecMonsterCardLevel.All.GroupBy(step => step.rarity), step => step.acc_exp, step => step.level, faults);
        // Counts distinct effect types, not rows: ten options that share two types are still too
        // few.
        faults.Unless(data.SpecMonsterCardOption.All.Select(option => option.effect_type).Distinct().Count() >= 3,
            data.SpecMonsterCardOption.All[0], data.SpecMonsterCardOption.All.Count, "a card holds three effects");
        var cards = data.SpecItem.All.Where(item => item.main_type == eItemMainType.MONSTER_CARD).ToArray();
        faults.Covers(cards.Select(card => card.rarity), data.SpecMonsterCardLevel.All.Select(step => step.rarity),
            "SpecMonsterCardLevel", "rarity");
        // Counts distinct sub_type values, since several cards of one kind fill only one of the
        // five slots. The shortage belongs to no single row, so it is added as plain text.
        if (cards.DistinctBy(card => card.sub_type).Count() < CardSlots)
            faults.Add($"SpecItem.json, sub_type: cards of {CardSlots} kinds are worn");
        foreach (var card in data.SpecMonsterCard.All)
        {
            // A card shares its id with its item. An id unknown to SpecItem gives null, which
            // fails the pattern just as a wrong type or a rarity of 1 or 2 does.
            faults.Unless(data.SpecItem.Get(card.id) is { main_type: eItemMainType.MONSTER_CARD, rarity: >= 3 }, card, card.id,
                "is a card of rarity 3 or more");
            faults.Unless(data.SpecMonsterCardSet.Rows(static step => step.groupId, card.set_group_id).Count > 0, card, card.set_group_id,
                "a set with steps");
        }
    }

    /// <summary>The first level needs 0 experience, and consecutive levels have consecutive ids.</summary>
    public static void Curve<T>(IEnumerable<IGrouping<int, T>> curves, Func<T, long> experience, Func<T, int> level, Faults faults)
        where T : SpecRow
    {
        // The rows are not sorted here, so the order within each group counts. GroupBy keeps the
        // order of its source and makes no empty groups, so rows[0] exists.
        foreach (var rows in curves.Select(curve => curve.ToArray()))
        {
            faults.Unless(experience(rows[0]) == 0, rows[0], experience(rows[0]), "the first level costs nothing", "experience");
            // Compares neighbours, so a curve of one row passes. Ids 7, 8 with levels 1, 2 and
            // experience 0, 100 pass; experience 0, 100, 100 fails at the third row because it
            // must strictly rise.
            for (int i = 1; i < rows.Length; i++)
                faults.Unless(rows[i].id == rows[i - 1].id + 1 && level(rows[i]) == level(rows[i - 1]) + 1
                    && experience(rows[i]) > experience(rows[i - 1]), rows[i], rows[i].id, "follows the level before");
        }
    }

    static void Costumes(SpecTables data, Faults faults)
    {
        foreach (var costume in data.SpecCostume.All)
        {
            faults.Refer(data.SpecItem, costume, costume.item_id);
            faults.Refer(data.SpecSkill, costume, costume.skill_id);
            faults.Refer(data.SpecPassiveSkill, costume, costume.passive_skill_id, optional: true);
            faults.Unless(costume.attribute is >= 1 and <= 3, costume, costume.attribute, "fire, ice or lightning");
            // The product is looked up by the enum member's name, as SpecShop stores it as text. A
            // missing offer gives null and fails the pattern, as does an offer whose
            // condition_type is NONE.
            if (costume.shop_package_id != eProductID.NONE)
                faults.Unless(data.SpecShop.Row(static offer => offer.product_id,
                    costume.shop_package_id.ToString()) is { condition_type: not eProductUnlockKey.NONE }, costume, costume.shop_package_id,
                    "an offer with its key");
        }
        var costumes = data.SpecItem.All.Where(item => item.main_type == eItemMainType.COSTUME).ToArray();
        faults.Covers(costumes.Select(costume => costume.id), data.SpecCostume.All.Select(costume => costume.item_id), "SpecCostume", "item");
        foreach (int grade in costumes.Select(costume => costume.rarity).Distinct())
        {
            // With n rows, levels 1 to n must all occur, which leaves no room for gaps or
            // duplicates. Three rows with levels 1, 2 and 4 lack level 3.
            var levels = data.SpecCostumeEnchant.Rows(static step => step.rarity, grade);
            faults.Covers(Enumerable.Range(1, levels.Count), levels.Select(step => step.level), "SpecCostumeEnchant",
                $"grade {grade}, level");
            faults.Covers([grade], data.SpecCostumeTranscendenceRoad.All.Select(step => step.grade),
                "SpecCostumeTranscendenceRoad", "grade");
        }
        // Holds for all rows, as an enchant with another equip effect could not be ranked by
        // attack.
        foreach (var step in data.SpecCostumeEnchant.All)
            faults.Unless(step.equip_effect_key == eHeroEffect.ATK_POWER_RATE_UP, step, step.equip_effect_key,
                "automatic choice compares attack");
        foreach (var choice in data.SpecCostumeSelectList.All) faults.Refer(data.SpecItem, choice, choice.item_id);
    }

    static void Draws(SpecTables data, Faults faults)
    {
        foreach (var banner in data.SpecSummonInfo.All)
        {
            faults.Unless(data.SpecBox.Rows(static entry => entry.group_id, banner.box_group_id).Count > 0, banner, banner.box_group_id,
                "a box with contents");
            faults.Unless(data.SpecSummonCost.Rows(static cost => cost.type, banner.type).Count > 0, banner, banner.type, "a price");
        }
        faults.Covers([401111], data.SpecBox.All.Select(static entry => entry.group_id), "SpecBox", "the costumes on show, group");
        // A reward that SpecItem lacks has a null rarity, and null < 6 is false, so it is reported
        // here as well as by the general check of boxes below.
        foreach (var banner in data.SpecSummonInfo.Rows(static banner => banner.type, eSummonType.PET))
            foreach (var entry in data.SpecBox.Rows(static entry => entry.group_id, banner.box_group_id))
                faults.Unless(data.SpecItem.Get(entry.reward_id)?.rarity < 6, entry, entry.reward_id, "a grade that the odds of pets show");
        // A cost that can be paid by watching an ad may go without an item to consume.
        foreach (var cost in data.SpecSummonCost.All) faults.Refer(data.SpecItem, cost, cost.consume_item_id, optional: cost.ad_able == 1);
        foreach (var cost in data.SpecSummonCost.Rows(static cost => cost.type, eSummonType.MONSTER_CARD))
            faults.Unless(cost.draw_count is 1 or 5, cost, cost.draw_count, "cards are drawn by ones and fives");
        foreach (var entry in data.SpecBox.All)
        {
            faults.Refer(data.SpecItem, entry, entry.reward_id);
            faults.Unless(entry.rate > 0, entry, entry.rate, "never drawn");
        }
        // Added as long so that the sum cannot overflow before it is judged: two weights of
        // 1500000000 make 3000000000, above the int limit of 2147483647, and are reported.
        foreach (var box in data.SpecBox.All.GroupBy(entry => entry.group_id))
            faults.Unless(box.Sum(entry => (long)entry.rate) <= int.MaxValue, box.First(), box.Sum(entry => (long)entry.rate),
                "weights add up to an int", "rate");
    }

    static void Shop(SpecTables data, Faults faults)
    {
        // Goes from the enum to the table; the IsDefined test below goes from the table to the
        // enum. Together they make a product added on one side alone show up.
        faults.Covers(Enum.GetNames<eProductID>().Except([nameof(eProductID.NONE)]), data.SpecShop.All.Select(offer => offer.product_id),
            "SpecShop", "product");
        foreach (var offer in data.SpecShop.All)
        {
            faults.Refer(data.SpecItem, offer, offer.item_id);
            // IsDefined compares text with the names of the members and throws on null, hence the
            // fallback for a missing product_id.
            faults.Unless(Enum.IsDefined(typeof(eProductID), offer.product_id ?? ""), offer, offer.product_id, "a product of the store");
            // Offers without a period and time deals may leave the count at 0; a time deal must
            // have a duration instead, which the next test asks for.
            faults.Unless(offer.puchase_count > 0 || offer.period_type is ePurchasePeriodType.NONE or ePurchasePeriodType.TIME_DEAL, offer,
                offer.puchase_count, "a regular offer needs a limit");
            faults.Unless(offer.period_type != ePurchasePeriodType.TIME_DEAL || offer.time_deal_sec > 0, offer, offer.time_deal_sec,
                "a deal lasts");
            faults.Unless(offer.price_item_id == 0, offer, offer.price_item_id, "cells sell for money only");
        }
        foreach (var line in data.SpecPackage.All)
        {
            faults.Refer(data.SpecItem, line, line.source_item_id);
            faults.Refer(data.SpecItem, line, line.item_id);
        }
    }
}
