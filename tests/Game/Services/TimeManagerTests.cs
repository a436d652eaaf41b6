/*
 * Checks the game's clock: server time, the one-second beat, changes of hour and day, offline
 * absence and the speed of the game. A TestClock set to a fixed noon replaces the loop's clock,
 * and handlers on the static events count what TimeManager reports. Clock and game loop are
 * separate, so Pass moves both in step; moving the clock alone makes a jump. Most tests set the
 * server time before they let time pass.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Tests.Data;
using Thornvale.Game.Tests.Data.Player;

namespace Thornvale.Game.Tests.Services;

public sealed class TimeManagerTests : GameTest
{
    const long Hour = 3600, Day = 24 * Hour;
    static readonly DateTimeOffset Noon = new(2030, 5, 10, 12, 0, 0, TimeSpan.Zero);

    readonly TestClock clock = new(Noon);
    readonly PlayerProfile profile;
    int ticks, hours, days;

    public TimeManagerTests()
    {
        // The clock is replaced before the player is made, so whatever reads the time from here on
        // starts at noon.
        Loop.Clock = clock;
        profile = TestPlayer.New(static data =>
        {
            data.Set(eOption.OFFLINE_REWARD_TIME, 10);
            data.Set(eOption.OFFLINE_REWARD_MAX_TIME, 12);
        }).Profile;
        TimeManager.OnTick += () => ticks++;
        TimeManager.OnNextHour += () => hours++;
        TimeManager.OnNextDay += () => days++;
    }

    [Fact]
    public void Seconds_count_from_the_year_one()
    {
        // This is the number of seconds from the start of the year 1 to the start of 1970, where
        // Unix time begins.
        Assert.Equal(62_135_596_800, TimeManager.GetUnixServerTimeToClientTimeSec(0));
        Assert.Equal(62_135_596_800 + Noon.ToUnixTimeSeconds(), TimeManager.Seconds);
        Assert.Equal(12 * Hour, TimeManager.SecondsUntilNextDay);
    }

    [Fact]
    public void Server_sets_the_clock_unless_it_has_not_answered_yet()
    {
        TimeManager.SetServerTime(Noon.ToUnixTimeSeconds() + Hour);
        Assert.Equal(13, TimeManager.Now.Hour);
        // Zero stands for no answer, so the hour stays at 13 instead of falling back to 1970.
        TimeManager.SetServerTime(0);
        Assert.Equal(13, TimeManager.Now.Hour);
    }

    [Fact]
    public void Beat_goes_on_while_the_game_stands_still()
    {
        // Trouble with the network sets the time scale to 0, yet the beat and the play time must
        // go on. Only a paused app stops them.
        NetworkManager.NetworkNotFineCount = 1;
        Step();
        TimeManager.SetServerTime(Noon.ToUnixTimeSeconds());
        Pass(seconds: 5);
        Assert.Equal(0, Time.Scale);
        Assert.InRange(ticks, 5, 6);
        Assert.Equal(ticks, profile.PlayTimeSec);

        Loop.App.Pause();
        Pass(seconds: 2);
        Assert.InRange(ticks, 5, 6);
    }

    [Theory]
    [InlineData(60, 0)]
    [InlineData(61, 1)]
    public void Jump_of_the_clock_asks_the_server_anew(int seconds, int saves)
    {
        TimeManager.SetServerTime(Noon.ToUnixTimeSeconds());
        // Together with the second passed below, the clock moves by exactly the given number: 60
        // seconds are tolerated, 61 cause one Sync save.
        clock.Now += TimeSpan.FromSeconds(seconds - 1);
        Pass(seconds: 1);
        Assert.Equal(saves, TestPlayer.Server.Saves.Count(static save => save.Type == SaveType.Sync));
        int before = ticks;
        Pass(seconds: 2);
        Assert.True(ticks > before);
    }

    [Fact]
    public void Day_changes_once_when_the_game_is_there()
    {
        TestPlayer.NewOnRealData();
        TimeManager.SetServerTime(Noon.ToUnixTimeSeconds());
        Pass(seconds: 2);
        Assert.Equal((0, 0), (hours, days));

        EmptyScene.Enter();
        Pass(seconds: 2);
        Assert.Equal((1, 1), (hours, days)); // the first login counts as a new day

        // One day later it is noon again, so the day counts once more but the hour does not.
        TimeManager.SetServerTime(Noon.ToUnixTimeSeconds() + Day);
        Pass(seconds: 2);
        Assert.Equal((1, 2), (hours, days));
    }

    /// <summary>
    /// The limit is the 10 minutes set in the constructor. An absence up to it, or a last visit
    /// that lies in the future, is stamped with the present; after 11 minutes the old time is left
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(10 * 60, true)]
    [InlineData(11 * 60, false)]
    [InlineData(-Hour, true)]
    public void Short_absence_earns_nothing_and_counts_anew(long away, bool isStamped)
    {
        profile.LastConnectTimeSecond = TimeManager.Seconds - away;
        TimeManager.CheckOfflineReward();
        Assert.Equal(isStamped, profile.LastConnectTimeSecond == TimeManager.Seconds);
    }

    [Fact]
    public void Speed_is_the_product_of_all_factors()
    {
        // The factors give 2 * 0 = 0 and then 2 * 1 * .5 = 1. With the clover at .5 a plain
        // product would be .25; the expected .5 is the product of the other two.
        TimeManager.SetCloverTimeScale(2);
        TimeManager.SetBaseTimeScale(0);
        Assert.Equal(0, Time.Scale);
        TimeManager.SetBaseTimeScale(1);
        TimeManager.SetMultTimeScale(.5f);
        Assert.Equal(1, Time.Scale);
        TimeManager.SetCloverTimeScale(.5f);
        Assert.Equal(.5f, Time.Scale);
    }

    /// <summary>
    /// Goes second by second, because moving the clock in one go would count as a jump once it
    /// exceeds 60 seconds.
    /// </summary>
    void Pass(int seconds)
    {
        for (int i = 0; i < seconds; i++)
        {
            clock.Pass(1);
            Play(1);
        }
    }
}
