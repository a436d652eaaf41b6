using Google.Protobuf.Collections;

namespace Thornvale.Game.Data.Player.Records;

/// <summary>The steps of a pass as a record stores them.</summary>
static class PassSteps
{
    /// <summary>Reconciles the steps with the table: removes obsolete ones, adds new ones, and keeps the last of any duplicates.</summary>
    /// <param name="group">Null for all groups of the type.</param>
    public static void CheckPass(this RepeatedField<PassData> steps, ePassType type, int? group = null)
    {
        var rows = SpecCall.GetSpecPassAllByType(type).Where(row => group is null || row.group_id == group).Select(static row => (row.group_id, row.level)).ToList();
        var known = rows.ToHashSet();
        steps.Set(steps.Reverse().DistinctBy(KeyOf).Where(step => known.Contains(KeyOf(step))).Reverse());
        foreach (var step in steps) step.UpdateSpecData(type);
        foreach (var (newGroup, level) in rows.Except(steps.Select(KeyOf)).ToList()) steps.Add(new PassData(type, newGroup, level));
    }

    static (int, int) KeyOf(PassData step) => (step.GroupId, step.Level);
}
