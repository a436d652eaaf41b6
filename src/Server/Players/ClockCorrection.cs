using Thornvale.Server.Storage;
using Calendar = Thornvale.Server.Storage.Calendar;

namespace Thornvale.Server.Players;

/// <summary>
/// Brings back the times that were saved while the clock was ahead. Otherwise timers, resets and purchase limits would wait for that date.
/// </summary>
/// <remarks>
/// The client replaces the times of its daily reset and of the reward for time away by itself. Claims keep their period, so that the day on which
/// they were made doesn't pay again when it comes. Purchases and subscriptions keep their dates, because it may be today's clock that is wrong.
/// </remarks>
sealed class ClockCorrection(Database database, Installation installation, ReplyCache replies, Saves saves, Content content, Calendar calendar)
{
    /// <summary>Call it when the player logs in, before the client loads its records.</summary>
    public void Apply(int uid)
    {
        if (!calendar.IsPlausible || !replies.HasFuture(uid)) return;

        installation.Correct(calendar.Now);
        CorrectTables();
        CorrectSaves(uid);
    }

    /// <summary>Bots keep the progress with which they came, and chat lines their order.</summary>
    void CorrectTables() =>
        database.Run(
            """
            UPDATE accounts SET since = @now WHERE since > @now;
            UPDATE guilds SET since = @now WHERE since > @now;
            UPDATE members SET joined = @now, began = began - (joined - @now) WHERE joined > @now;
            UPDATE applications SET at = @now, began = began - (at - @now) WHERE at > @now;
            UPDATE departures SET at = @now WHERE at > @now;
            UPDATE OR IGNORE chat SET at = @now * 1000 - (SELECT max(id) FROM chat) + id WHERE at > @now * 1000
            """, new { now = calendar.Seconds });

    void CorrectSaves(int uid)
    {
        // The client counts seconds and days from the year 1.
        var time = calendar.Now.UtcDateTime;
        long now = time.Ticks / TimeSpan.TicksPerSecond, today = time.Ticks / TimeSpan.TicksPerDay;
        saves.Change<PlayerProfile>(uid, eUserData.Profile, profile =>
        {
            profile.FirstLoginTimeSecond = Math.Min(profile.FirstLoginTimeSecond, now);
            profile.LastWeeklyQuestResetTimeSecond = Math.Min(profile.LastWeeklyQuestResetTimeSecond, now);
            profile.NewbieMissionStartTimeSecond = Math.Min(profile.NewbieMissionStartTimeSecond, now);
        });
        saves.Change<PlayerPeriodic>(uid, eUserData.Periodic, timers =>
        {
            foreach (var timer in timers.PeriodicItems) timer.EndTime = Math.Min(timer.EndTime, now + timer.Duration);
        });
        saves.Change<PlayerGuild>(uid, eUserData.Guild, guild =>
        {
            if (guild.Profile is { } profile) profile.KickedSecond = Math.Min(profile.KickedSecond, now + content.Option(eOption.GUILD_REJOIN_TIME));
        });
        saves.Change<PlayerDailyJewel>(uid, eUserData.DailyJewel, jewels => jewels.RewardedDay = Math.Min(jewels.RewardedDay, today));
    }
}
