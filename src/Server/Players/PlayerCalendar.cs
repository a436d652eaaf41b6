using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>
/// The day on which a player's client is. After midnight the client renews its daily rewards and saves at once that it did. A claim that
/// arrives before that save was made on the old day and must not use up the new day's reward.
/// </summary>
/// <remarks>A save can shift a claim by one day at most, and each day still pays once.</remarks>
sealed class PlayerCalendar(Saves saves, Calendar calendar)
{
    /// <summary>How far a client's clock may be ahead.</summary>
    static readonly TimeSpan tolerance = TimeSpan.FromMinutes(1);

    public int DayOf(int uid)
    {
        // In seconds since the year 1.
        long reset = saves.Read<PlayerProfile>(uid, eUserData.Profile)?.LastDailyQuestResetTimeSecond ?? 0;
        long day = reset / 86_400 - DateTime.UnixEpoch.Ticks / TimeSpan.TicksPerDay;
        return day >= calendar.Day - 1 && day <= Calendar.DayOf(calendar.Now + tolerance) ? (int)day : calendar.Day;
    }

    public int WeekOf(int uid) => Calendar.WeekOf(DateOf(uid));

    /// <summary>Identifies the current period of a purchase limit; 0 for a limit without one.</summary>
    public int PeriodOf(int uid, ePurchasePeriodType type) => type switch
    {
        ePurchasePeriodType.DAILY => DayOf(uid),
        ePurchasePeriodType.WEEKLY => WeekOf(uid),
        ePurchasePeriodType.MONTHLY => MonthOf(DateOf(uid)),
        _ => 0,
    };

    static int MonthOf(DateTimeOffset date) => date.Year * 12 + date.Month;

    DateTimeOffset DateOf(int uid) => DateTimeOffset.UnixEpoch.AddDays(DayOf(uid));
}
