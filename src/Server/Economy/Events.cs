using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>The timed events of the game data's calendar.</summary>
sealed class Events(Content content, Calendar calendar)
{
    /// <summary>The event of that kind that players are in now; 0 for none.</summary>
    public int Running(eGameEventType type)
    {
        var now = calendar.Now.UtcDateTime;
        return content.Tables.SpecEventSchedule.All
            .FirstOrDefault(row => row.type == type && row.startDateTimeToUTCDateTime <= now && now <= row.finalEndDateTimeToUTCDateTime)
            ?.event_id ?? 0;
    }
}
