/*
 * Holds one summon's level, box and period. The period is stored as text, and TidyData turns it
 * into the two DateTime properties through SpecDate.Read. Until that has run, both hold DateTime's
 * default value.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

public sealed partial class SpecSummonInfo : SpecRow, ITidyRow
{
    public eGameTheme theme;
    public string? name;
    public eSummonType type;
    public int level;
    public int enchant_count;
    public int box_group_id;
    public int use_date;
    [GeneratorDateTime(nameof(start_date))] public string? start_date;
    [GeneratorDateTime(nameof(end_date))] public string? end_date;
    public int mileage_box_id;
    public int is_pick_up;

    public DateTime startDateTimeToUTCDateTime { get; private set; }
    public DateTime endDateTimeToUTCDateTime { get; private set; }

    public void TidyData()
    {
        endDateTimeToUTCDateTime = SpecDate.Read(end_date);
        startDateTimeToUTCDateTime = SpecDate.Read(start_date);
    }
}
