/*
 * Answers lookups on the tables reached through Spec: Get finds a row by its id, Row finds one by
 * a chosen key, and Rows lists those that share a key. A nullable result means that the row can be
 * missing, so callers have to check it. The monster card methods build on one another:
 * GetMonsterCardLevelByRarity supplies the rows, the highest and the current level are picked from
 * them by position, and the next level follows from those two. The order of the rows in the table
 * therefore matters.
 */
using JetBrains.Annotations;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Pets, relics, souvenirs, the album and monster cards.</summary>
public static partial class SpecCall
{
    /// <summary>
    /// InitSouvenir and GetSouvenirMaxLevel share this instance, so the index built ahead and the
    /// later lookup are given the same selector. Two separate lambdas could be two different
    /// delegate objects.
    /// </summary>
    static readonly Func<SpecSouvenirLevel, int> GroupOfSouvenirLevel = static step => step.group_id;

    public static SpecPet? GetPetByItemId(int itemId) => Spec.SpecPet.Row(static pet => pet.item_id, itemId);

    /// <summary>The step above the level, or the highest one.</summary>
    public static SpecPetUpgrade? GetPetUpgradeMaterialCount(int rarity, int curLevel)
    {
        // The cap makes the highest step repeat: with a maximum of 10, levels 9 and 10 both look
        // for step 10. A rarity without steps matches nothing below and gives null.
        int next = Math.Min(curLevel + 1, GetPetUpgradeMaxLevel(rarity));
        var steps = Spec.SpecPetUpgrade.All;
        for (int i = 0; i < steps.Count; i++)
            if (steps[i].level == next && steps[i].isInRarity(rarity)) return steps[i];
        return null;
    }

    public static int GetPetUpgradeMaxLevel(int rarity)
    {
        var steps = Spec.SpecPetUpgrade.All;
        // Stays 0 for a rarity without steps.
        int highest = 0;
        for (int i = 0; i < steps.Count; i++)
            if (steps[i].isInRarity(rarity)) highest = Math.Max(highest, steps[i].level);
        return highest;
    }

    public static SpecRelic? GetRelicById(int id) => Spec.SpecRelic.Get(id);

    public static IReadOnlyList<SpecRelic> GetRelicAll() => Spec.SpecRelic.All;

    public static SpecSouvenir? GetSouvenir(int id) => Spec.SpecSouvenir.Get(id);

    public static IReadOnlyList<SpecSouvenir> GetSouvenirAll() => Spec.SpecSouvenir.All;

    /// <summary>Builds the index of levels by group ahead of its first use.</summary>
    [PublicAPI]
    public static void InitSouvenir() => Spec.SpecSouvenirLevel.BuildIndex(GroupOfSouvenirLevel);

    public static SpecSouvenirLevel? GetSouvenirLevel(int groupId, int level) =>
        Spec.SpecSouvenirLevel.Row(static step => (step.group_id, step.level), (groupId, level));

    /// <summary>
    /// DefaultIfEmpty supplies a 0 for a group without levels, where Max alone would throw.
    /// </summary>
    public static int GetSouvenirMaxLevel(int groupId) =>
        Spec.SpecSouvenirLevel.Rows(GroupOfSouvenirLevel, groupId).Select(step => step.level).DefaultIfEmpty().Max();

    public static SpecAlbum? GetAlbum(int groupId, int level) =>
        Spec.SpecAlbum.Row(static entry => (entry.group_id, entry.level), (groupId, level));

    public static IReadOnlyList<SpecAlbum> GetAlbumByGroupId(int groupId) => Spec.SpecAlbum.Rows(static entry => entry.group_id, groupId);

    /// <summary>The first level of every entry, whatever its tab.</summary>
    public static IReadOnlyList<SpecAlbum> GetAlbumFirstByType() => Spec.SpecAlbum.Rows(static entry => entry.level, 1);

    [PublicAPI]
    public static IReadOnlyList<SpecAlbum> GetAlbumByType(eAlbumCategory tabType) =>
        Spec.SpecAlbum.Rows(static entry => entry.TabType, tabType);

    [PublicAPI]
    public static IReadOnlyList<SpecAlbum> GetAlbumAll() => Spec.SpecAlbum.All;

    public static SpecMonsterCard? GetMonsterCard(int id) => Spec.SpecMonsterCard.Get(id);

    /// <summary>
    /// The overload with a count takes the last of these rows whose need is met, so they must
    /// ascend by need_count. With needs of 2, 4 and 6, a count of 5 gives the step for 4, and a
    /// count of 1 gives null.
    /// </summary>
    public static IReadOnlyList<SpecMonsterCardSet> GetMonsterCardSet(int groupId) =>
        Spec.SpecMonsterCardSet.Rows(static step => step.groupId, groupId);

    /// <summary>The highest step of the set that this number of cards reaches.</summary>
    public static SpecMonsterCardSet? GetMonsterCardSet(int groupId, int count) =>
        GetMonsterCardSet(groupId).LastOrDefault(step => step.need_count <= count);

    /// <summary>The set ids in order of first appearance.</summary>
    [PublicAPI]
    public static IReadOnlyList<int> GetGroupIdList() =>
        Spec.SpecMonsterCard.Once(static cards => cards.Select(card => card.set_group_id).Distinct().ToList());

    public static IReadOnlyList<SpecMonsterCardLevel> GetMonsterCardLevelByRarity(int rarity) =>
        Spec.SpecMonsterCardLevel.Rows(static step => step.rarity, rarity);

    /// <summary>
    /// Relies on the highest level being the rarity's last row, and throws for a rarity without
    /// rows.
    /// </summary>
    public static SpecMonsterCardLevel GetMonsterCardLevelMax(int rarity) => GetMonsterCardLevelByRarity(rarity).Last();

    /// <summary>
    /// Needs rows that ascend by acc_exp. With thresholds of 0, 100 and 300, an exp of 250 gives
    /// the row for 100. An exp below the lowest threshold throws.
    /// </summary>
    public static SpecMonsterCardLevel GetMonsterCardLevel(int rarity, long exp) =>
        GetMonsterCardLevelByRarity(rarity).Last(step => step.acc_exp <= exp);

    /// <summary>The level after the one reached; the last level once that is reached.</summary>
    public static SpecMonsterCardLevel? GetMonsterCardNextLevel(int rarity, long exp)
    {
        var top = GetMonsterCardLevelMax(rarity);
        var reached = GetMonsterCardLevel(rarity, exp);
        // The following level is found by id, so the ids within a rarity must run on without gaps
        // in level order.
        return reached.level == top.level ? top : Spec.SpecMonsterCardLevel.Get(reached.id + 1);
    }

    public static IReadOnlyList<SpecMonsterCardOption> GetMonsterCardOptionExcept(IReadOnlyCollection<eHeroEffect> listExcept) =>
        [.. Spec.SpecMonsterCardOption.All.Where(option => !listExcept.Contains(option.effect_type))];

    public static SpecMonsterCardOption? GetMonsterCardOptionById(int id) => Spec.SpecMonsterCardOption.Get(id);
}
