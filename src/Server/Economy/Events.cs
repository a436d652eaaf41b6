using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>The timed events of the game data's calendar.</summary>
sealed class Events(Content content, Calendar calendar)
{
    /// <summary>
    /// The day on which the latest event of that kind began; 0 before the first. It tells events apart, as their ids don't: those come
    /// again when the calendar begins anew.
    /// </summary>
    public int PeriodOf(eGameEventType type) =>
        content.Tables.SpecEventSchedule.All.Where(row => row.type == type)
            .Select(row => new DateTimeOffset(row.startDateTimeToUTCDateTime.Ticks, TimeSpan.Zero))
            .Where(start => start <= calendar.Now).Select(Calendar.DayOf).DefaultIfEmpty().Max();
}
