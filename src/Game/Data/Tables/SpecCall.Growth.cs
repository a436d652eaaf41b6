/*
 * Serves the tables of the player's long-term growth, from plain lookups to small calculations on
 * top of them. Several calculations lean on the order of the rows: the training band above the
 * top, the highest fox grade and the summed tree costs take the rows as they come. Total costs
 * start from a row id, find that row's group and add up the costs to its level.
 * GetCurrFoxGradeEffects also reads the player's data, so its answer changes with the player's
 * progress; the other methods depend on the tables and their arguments.
 */
using JetBrains.Annotations;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Guardians, fox orbs and grades, training, meditation, traits, mastery and clover buffs.</summary>
public static partial class SpecCall
{
    public static SpecGuardianSkill? GetGuardianSkill(int id) => Spec.SpecGuardianSkill.Get(id);

    public static IReadOnlyList<SpecGuardianSkill> GetGuardianSkillAll() => Spec.SpecGuardianSkill.All;

    public static IReadOnlyList<SpecGuardianBless> GetGuardianBlessByGrade(int grade) =>
        Spec.SpecGuardianBless.Rows(static bless => bless.grade, grade);

    /// <summary>
    /// Matches the slot_idx column, not the row id.
    /// </summary>
    public static SpecGuardianBlessSlotLevel? GetGuardianSlotLevel(int slotIdx) =>
        Spec.SpecGuardianBlessSlotLevel.Row(static slot => slot.slot_idx, slotIdx);

    /// <summary>
    /// GetGuardianProb weighs these rows by probability, so a draw has to stay below their sum. If
    /// the weights were 70, 25 and 5, draws from 0 to 99 would be valid, and 100 would throw.
    /// </summary>
    public static IReadOnlyList<SpecGuardianBlessProb> GetGuardianProbAll() => Spec.SpecGuardianBlessProb.All;

    /// <summary>The grade on which a draw below the sum of all weights falls.</summary>
    public static SpecGuardianBlessProb GetGuardianProb(int probRandNum) =>
        ByWeight(Spec.SpecGuardianBlessProb.All, static grade => grade.probability, probRandNum)
        ?? throw new ArgumentOutOfRangeException(nameof(probRandNum), probRandNum,
            "No blessing grade has this draw: it is not below the sum of the weights.");

    public static SpecFoxOrb? GetFoxOrb(int id) => Spec.SpecFoxOrb.Get(id);

    /// <summary>
    /// The stage id is compared with the orb's dungeon_id.
    /// </summary>
    public static SpecFoxOrb? GetFoxOrbByStageId(int stageId) => Spec.SpecFoxOrb.Row(static orb => orb.dungeon_id, stageId);

    public static IReadOnlyList<SpecFoxOrb> GetFoxOrbAll() => Spec.SpecFoxOrb.All;

    /// <summary>
    /// The grade's level is its row id, which is why GetMaxFoxGradeLevel returns an id.
    /// </summary>
    public static SpecFoxGrade? GetFoxGrade(int level) => Spec.SpecFoxGrade.Get(level);

    /// <summary>A new list.</summary>
    public static List<SpecFoxGrade> GetFoxGradeAll() => [.. Spec.SpecFoxGrade.All];

    /// <summary>
    /// Takes the last row without comparing, so the table must be sorted by id and can't be empty.
    /// </summary>
    public static int GetMaxFoxGradeLevel() => Spec.SpecFoxGrade.All.Last().id;

    public static SpecFoxGradeEffect? GetFoxGradeEffect(int level) => Spec.SpecFoxGradeEffect.Get(level);

    /// <summary>The effects of every grade that the player has reached by now.</summary>
    public static IReadOnlyList<SpecFoxGradeEffect> GetCurrFoxGradeEffects()
    {
        // Read anew on each call. The list returned below is a snapshot that doesn't follow a
        // later rise in grade.
        int level = PDManager.Data.FoxGrade.Level;
        return [.. Spec.SpecFoxGradeEffect.All.Where(effect => effect.id <= level)];
    }

    [PublicAPI]
    public static IReadOnlyList<SpecTrain> GetTrainAll(eGameTheme theme) => Spec.SpecTrain.Rows(static band => band.theme, theme);

    /// <summary>The first band of each training.</summary>
    public static IReadOnlyList<SpecTrain> GetTrainFirstByType(eGameTheme theme) =>
        Spec.SpecTrain.Rows(static band => (band.theme, band.level_start), (theme, 1));

    /// <summary>All bands of one training.</summary>
    public static IReadOnlyList<SpecTrain> GetTrainBands(eGameTheme theme, int sysType, eStat statType) =>
        Spec.SpecTrain.Rows(static band => (band.theme, band.sys_type, band.stat_type), (theme, sysType, statType));

    /// <summary>The band that holds the level; above all bands the last one.</summary>
    public static SpecTrain? GetTrainByType(eGameTheme theme, int sysType, eStat statType, int curLevel)
    {
        // The bands must ascend and there must be at least one, because the next line takes the
        // last as the highest.
        var bands = GetTrainBands(theme, sysType, statType);
        // With bands of 1 to 100 and 101 to 200, level 250 gives the second band here, and level
        // 100 gives the first in the loop below.
        if (curLevel > bands[^1].level_end) return bands[^1];
        for (int i = 0; i < bands.Count; i++)
            if (bands[i].level_start <= curLevel && curLevel <= bands[i].level_end) return bands[i];
        // Reached by a level below the first band or in a gap between two bands.
        return null;
    }

    public static IReadOnlyList<SpecMeditationObject> GetMeditationObjectAll() => Spec.SpecMeditationObject.All;

    public static SpecMeditationObject? GetMeditationObject(int id) => Spec.SpecMeditationObject.Get(id);

    public static IReadOnlyList<SpecMeditationQuote> GetMeditationQuote(int type) =>
        Spec.SpecMeditationQuote.Rows(static quote => quote.type, type);

    /// <summary>Every level that the exp has reached.</summary>
    public static IReadOnlyList<SpecMeditationLevel> GetMeditationLevelByExp(long exp) =>
        [.. Spec.SpecMeditationLevel.All.Where(level => level.meditation_exp <= exp)];

    /// <summary>
    /// Matches the level column, not the row id.
    /// </summary>
    public static SpecMeditationLevel? GetMeditationLevelByLevel(int level) => Spec.SpecMeditationLevel.Row(static row => row.level, level);

    public static IReadOnlyList<SpecMeditationTree> GetMeditationTreeAll() => Spec.SpecMeditationTree.All;

    public static SpecMeditationTree? GetMeditationTree(int id) => Spec.SpecMeditationTree.Get(id);

    public static IReadOnlyList<SpecMeditationTree> GetMeditationTreeByGroupId(int groupId) =>
        Spec.SpecMeditationTree.Rows(static level => level.group_id, groupId);

    /// <summary>A new list.</summary>
    public static List<SpecTraitTree> GetTraitTreeAll() => [.. Spec.SpecTraitTree.All];

    public static SpecTraitTree? GetTraitTree(int id) => Spec.SpecTraitTree.Get(id);

    /// <summary>
    /// GetTotalCostTraitTreeLevel depends on these rows ascending by level.
    /// </summary>
    public static IReadOnlyList<SpecTraitTree> GetTraitTreeByGroupId(int groupId) =>
        Spec.SpecTraitTree.Rows(static level => level.group_id, groupId);

    /// <summary>The total cost of the row's level and all levels below it.</summary>
    public static int GetTotalCostTraitTreeLevel(int id)
    {
        // An unknown id costs 0 and isn't reported.
        if (GetTraitTree(id) is not { } held) return 0;
        // TakeWhile stops at the first higher level, so a lower level listed after it would be
        // left out. With costs of 1, 2 and 3 for levels 1 to 3, the id of level 2 gives 1 + 2 = 3.
        return GetTraitTreeByGroupId(held.group_id).TakeWhile(level => level.level <= held.level).Sum(level => level.cost_point);
    }

    /// <summary>A new list.</summary>
    public static List<SpecMasteryTree> GetMasteryTreeAll() => [.. Spec.SpecMasteryTree.All];

    public static IReadOnlyList<SpecMasteryTree> GetMasteryTreeAllByType(int weaponType) =>
        Spec.SpecMasteryTree.Rows(static level => level.weapon_type, weaponType);

    public static SpecMasteryTree? GetMasteryTree(int id) => Spec.SpecMasteryTree.Get(id);

    /// <summary>
    /// A group is looked up within its weapon type, so both numbers are needed. They are both ints,
    /// and swapping them would still compile.
    /// </summary>
    public static IReadOnlyList<SpecMasteryTree> GetMasteryTreeByGroupId(int weaponType, int groupId) =>
        Spec.SpecMasteryTree.Rows(static level => (level.weapon_type, level.group_id), (weaponType, groupId));

    /// <inheritdoc cref="GetTotalCostTraitTreeLevel"/>
    public static int GetTotalCostMasteryTreeLevel(int id)
    {
        // As with traits, an unknown id costs 0.
        if (GetMasteryTree(id) is not { } held) return 0;
        // The weapon type and the group both come from the row found, so the sum stays within its
        // own tree. It needs rows in ascending level order too.
        return GetMasteryTreeByGroupId(held.weapon_type, held.group_id).TakeWhile(level => level.level <= held.level)
            .Sum(level => level.cost_point);
    }

    public static IReadOnlyList<SpecCloverBuff> GetCloverBuffsByType(eCloverBuffType buffType) =>
        Spec.SpecCloverBuff.Rows(static buff => buff.buff_type, buffType);

    /// <summary>
    /// Null if the type has no row for that level.
    /// </summary>
    public static SpecCloverBuff? GetCloverBuff(eCloverBuffType buffType, int level) =>
        Spec.SpecCloverBuff.Row(static buff => (buff.buff_type, buff.level), (buffType, level));
}
