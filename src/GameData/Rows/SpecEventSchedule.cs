namespace Thornvale.GameData.Rows;

public sealed partial class SpecEventSchedule
{
    public int id;
    public eGameEventType type;
    public int event_id;
    public string? start_date;
    public string? end_date;
    public string? final_end_date;
    public DateTime startDateTimeToUTCDateTime;
    public DateTime endDateTimeToUTCDateTime;
    public DateTime finalEndDateTimeToUTCDateTime;
}
