/*
 * Turns the stat columns of one row into a dictionary keyed by eStat, so that callers can walk the
 * stats without naming columns. Reflection pairs each enum value with the public field of the same
 * name, and TidyData then reads those fields. DicStat stays empty until TidyData has run.
 */
using System.Reflection;
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

public sealed partial class SpecStat : SpecRow, ITidyRow
{
    public string? name;
    public int group_id;
    public eStatRefType type;
    public int level;
    public long atk_power;
    public long atk_power_rate;
    public long max_hp;
    public long max_hp_rate;
    public long skill_power_rate;
    public long critical_rate;
    public long critical_damage_rate;
    public long atk_speed;
    public long hp_regen;
    public long hp_regen_rate;
    public long swap_cooltime;
    public long swap_cooltime_rate;
    public long double_critical_rate;
    public long double_critical_damage_rate;
    public long enemy_damage_up;

    /// <summary>
    /// A stat without a field is kept with a null column, so that the error comes from the tidying
    /// of a row and names the stat. Renaming a field or an enum value breaks the pair.
    /// </summary>
    static readonly (eStat Stat, FieldInfo? Column)[] columns =
        [.. from stat in Enum.GetValues<eStat>() where stat != eStat.None select (stat, typeof(SpecStat).GetField(stat.ToString()))];

    /// <summary>The stats that are not zero, in the order of <see cref="eStat"/>.</summary>
    public OrderedDictionary<eStat, double> DicStat { get; private set; } = [];

    void ITidyRow.TidyData() => OnDeserializedMethod();

    void OnDeserializedMethod()
    {
        // A fresh dictionary lets the method run again; Add would throw on a stat already present.
        DicStat = [];
        foreach (var (stat, column) in columns)
        {
            if (column is null) throw new InvalidDataException($"There is no column for eStat.{stat}.");
            // The pattern matches boxed long values only, so a column of another type would be
            // skipped silently.
            if (column.GetValue(this) is long value and not 0) DicStat.Add(stat, value);
        }
    }
}
