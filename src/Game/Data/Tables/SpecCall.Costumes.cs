/*
 * Looks up costumes, their enchant steps and the road steps of a grade. Road steps are found in
 * two ways: by level, through the rows of the grade, and by index, where the first step has index
 * 1 and the next one follows by adding 1. RoadOf guards the methods that need a road and throws
 * for a grade without one, whereas the other lookups answer with null or 0.
 */
using JetBrains.Annotations;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Costumes and the transcendence road of each grade.</summary>
public static partial class SpecCall
{
    /// <summary>
    /// InitSpecCostumeTranscendenceRoad, RoadOf and the maximum level share this instance, so that
    /// they pass the same selector to the table.
    /// </summary>
    static readonly Func<SpecCostumeTranscendenceRoad, int> GradeOfRoadStep = static step => step.grade;

    public static SpecCostume? GetCostumeByItemId(int itemId) => Spec.SpecCostume.Row(static costume => costume.item_id, itemId);

    public static SpecCostumeEnchant? GetSpecCostumeEnchant(int rarity, int level) =>
        Spec.SpecCostumeEnchant.Row(static step => (step.rarity, step.level), (rarity, level));

    public static IReadOnlyList<SpecCostumeEnchant> GetSpecCostumeEnchantByRarity(int rarity) =>
        Spec.SpecCostumeEnchant.Rows(static step => step.rarity, rarity);

    /// <summary>A new list.</summary>
    public static List<SpecCostumeSelectList> GetCostumeSelectList() => [.. Spec.SpecCostumeSelectList.All];

    /// <summary>Builds the index of road steps by grade ahead of its first use.</summary>
    [PublicAPI]
    public static void InitSpecCostumeTranscendenceRoad() => Spec.SpecCostumeTranscendenceRoad.BuildIndex(GradeOfRoadStep);

    /// <summary>The highest step that the level has reached. Null below the first step and above the last.</summary>
    public static SpecCostumeTranscendenceRoad? GetCurrCostumeTranscendence(int grade, int level)
    {
        var steps = RoadOf(grade);
        // Without this check, a level beyond the road would still yield the last step.
        if (level > GetCostumeTranscendenceMaxLevel(grade)) return null;

        SpecCostumeTranscendenceRoad? reached = null;
        // Compares levels instead of trusting the row order. With steps at 10, 20 and 30, level 25
        // gives the step at 20, level 5 gives null, and so does 31.
        for (int i = 0; i < steps.Count; i++)
            if (steps[i].level <= level && (reached is null || steps[i].level > reached.level))
                reached = steps[i];
        return reached;
    }

    /// <summary>A new list.</summary>
    public static List<SpecCostumeTranscendenceRoad> GetCostumeTranscendenceList(int grade) => [.. RoadOf(grade)];

    /// <summary>
    /// Asks the table directly and not through RoadOf, so a grade without steps gives 0 instead of
    /// an exception.
    /// </summary>
    public static int GetCostumeTranscendenceMaxLevel(int grade)
    {
        var steps = Spec.SpecCostumeTranscendenceRoad.Rows(GradeOfRoadStep, grade);
        int highest = 0;
        for (int i = 0; i < steps.Count; i++) highest = Math.Max(highest, steps[i].level);
        return highest;
    }

    public static SpecCostumeTranscendenceRoad? GetFirstCostumeTranscendence(int grade) =>
        Spec.SpecCostumeTranscendenceRoad.Row(static step => (step.grade, step.index), (grade, 1));

    /// <summary>
    /// Null after the last step. The indexes of a grade must be consecutive, because a gap would
    /// look like the end of the road.
    /// </summary>
    public static SpecCostumeTranscendenceRoad? GetNextCostumeTranscendence(SpecCostumeTranscendenceRoad spec) =>
        Spec.SpecCostumeTranscendenceRoad.Row(static step => (step.grade, step.index), (spec.grade, spec.index + 1));

    static IReadOnlyList<SpecCostumeTranscendenceRoad> RoadOf(int grade) =>
        Spec.SpecCostumeTranscendenceRoad.Rows(GradeOfRoadStep, grade) is { Count: > 0 } road
            ? road
            : throw new KeyNotFoundException($"No transcendence road for costumes of grade {grade}.");
}
