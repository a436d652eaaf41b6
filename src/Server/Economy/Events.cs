using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Queries the event schedule.</summary>
sealed class Events(Content content, Calendar calendar)
{
    /// <summary>
    /// The start day of the latest event of this type, or 0 before the first. Used instead of event ids, which recur when the schedule repeats.
    /// </summary>
    public int PeriodOf(eGameEventType type) =>
        content.Tables.SpecEventSchedule.All.Where(row => row.type == type)
            .Select(row => new DateTimeOffset(row.startDateTimeToUTCDateTime.Ticks, TimeSpan.Zero))
            .Where(start => start <= calendar.Now).Select(Calendar.DayOf).DefaultIfEmpty().Max();

    /// <summary>Includes the days after the end on which rewards can still be collected.</summary>
    public bool IsOpen(eGameEventType type) => content.Tables.SpecEventSchedule.All.Any(row =>
        row.type == type && row.startDateTimeToUTCDateTime.Ticks <= calendar.Now.UtcTicks && calendar.Now.UtcTicks <= row.finalEndDateTimeToUTCDateTime.Ticks);
}
