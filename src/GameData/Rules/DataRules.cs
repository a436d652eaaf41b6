using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rules;

/// <summary>All that the code takes for granted about the tables, beyond the types of their columns.</summary>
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
                // A rule stumbles over what an earlier one has named: an empty table, an id of 0.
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
