using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rules;

/// <summary>Every assumption that the code makes about the tables beyond their column types.</summary>
public static class DataRules
{
    static readonly Action<SpecTables, Faults>[] topics =
        [Tables, ItemRules.Check, StageRules.Check, SkillRules.Check, GrowthRules.Check, ProgressRules.Check, EventRules.Check];

    /// <exception cref="InvalidDataException">Names every breach with its table, row and column.</exception>
    public static void Demand(SpecTables data)
    {
        var faults = new Faults();
        foreach (var check in topics)
        {
            try
            {
                check(data, faults);
            }
            catch (SystemException error) when (!faults.None)
            {
                // A rule can throw on a fault that an earlier rule has reported, such as an empty table or an id of 0.
                faults.Add($"{check.Method.DeclaringType!.Name} could not go on: {error.Message}");
            }
        }
        if (!faults.None) throw new InvalidDataException($"The game data break their rules:\n{faults}");
    }

    static void Tables(SpecTables data, Faults faults)
    {
        foreach (var (name, rows) in data.Lists())
        {
            if (rows.Count == 0) faults.Add($"{name}.json has no rows");
            foreach (var row in rows.OfType<SpecRow>()) faults.Unless(row.id != 0, row, row.id, "no row is found by 0");
        }
    }
}
