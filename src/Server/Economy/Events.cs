using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Queries the event schedule.</summary>
sealed class Events(Content content, Calendar calendar)
{
    /// <summary>A request that was sent before an event's end may need as many retries to arrive.</summary>
    static readonly TimeSpan delivery = TimeSpan.FromMinutes(10);

    /// <summary>
    /// The start day of the latest event of this type, or 0 before the first. Used instead of event ids, which recur when the schedule repeats.
    /// </summary>
    public int PeriodOf(eGameEventType type) =>
        content.Tables.SpecEventSchedule.All.Where(row => row.type == type)
            .Select(row => new DateTimeOffset(row.startDateTimeToUTCDateTime.Ticks, TimeSpan.Zero))
            .Where(start => start <= calendar.Now).Select(Calendar.DayOf).DefaultIfEmpty().Max();

    /// <summary>The running event of this type. It stays open on the days after its end on which rewards can still be collected.</summary>
    public SpecEventSchedule? Open(eGameEventType type) => content.Tables.SpecEventSchedule.All.LastOrDefault(row =>
        row.type == type && row.startDateTimeToUTCDateTime.Ticks <= calendar.Now.UtcTicks && (calendar.Now - delivery).UtcTicks <= row.finalEndDateTimeToUTCDateTime.Ticks);
}
