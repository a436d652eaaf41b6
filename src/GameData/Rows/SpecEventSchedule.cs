/*
 * Schedules an event through three dates that arrive as text. TidyData reads them into the
 * DateTime properties and must run after the text columns are filled. Until then those properties
 * hold the DateTime default, in the year 1.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

public sealed partial class SpecEventSchedule : SpecRow, ITidyRow
{
    public eGameEventType type;
    public int event_id;
    [GeneratorDateTime(nameof(start_date))] public string? start_date;
    [GeneratorDateTime(nameof(end_date))] public string? end_date;
    [GeneratorDateTime(nameof(final_end_date))] public string? final_end_date;

    const string SameAsEnd = "NONE";

    public DateTime startDateTimeToUTCDateTime { get; private set; }
    public DateTime endDateTimeToUTCDateTime { get; private set; }
    public DateTime finalEndDateTimeToUTCDateTime { get; private set; }

    public void TidyData()
    {
        startDateTimeToUTCDateTime = SpecDate.Read(start_date);
        endDateTimeToUTCDateTime = SpecDate.Read(end_date);
        // The text NONE means that there is no separate final end, so the end date is reused and
        // must be read before this step.
        finalEndDateTimeToUTCDateTime = final_end_date == SameAsEnd ? endDateTimeToUTCDateTime : SpecDate.Read(final_end_date);
    }
}
