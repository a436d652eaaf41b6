/*
 * Plays one new player through an hour of game time in four runs and checks progress, belongings
 * and analytics between them. The runs share the recorder, the belongings of the run before and
 * the minute reached, so their order matters. PlayUntil advances the play and checks the bounds,
 * Close and ComeBack carry the belongings over a restart, and Worth makes them comparable. A
 * second test plays the first five minutes with drawing switched on.
 */
using Thornvale.Engine.Raylib;
using Thornvale.Game.Data.Player.Items;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Xunit.Abstractions;

namespace Thornvale.Play.Tests;

/// <summary>A new player plays by the controls alone. Any change to the battle changes the whole hour, so the bounds are loose.</summary>
public sealed class FirstHourTests(ITestOutputHelper output) : PlayTest
{
    /// <summary>
    /// Game minute reached so far, carried from run to run. PlayUntil plays the difference: from 1
    /// to 5 it plays 240 seconds.
    /// </summary>
    int minute;

    static PlayerData Data => PDManager.Data;

    [Fact]
    public void The_first_hour_with_restarts_leads_far_and_loses_nothing()
    {
        using var analytics = new AnalyticsRecorder();
        Dictionary<int, long> belongings = [];
        Run(game =>
        {
            game.HasOffers = true;
            game.HasTutorials = true;
            game.Enter();
            PlayUntil(game, minutes: 1, minStage: 2, minMission: 3);
            PlayUntil(game, minutes: 5, minStage: 10, minMission: 14);
            belongings = Close(game);
        });
        Run(game =>
        {
            ComeBack(game, belongings);
            PlayUntil(game, minutes: 15, minStage: 30, minMission: 30);
            // The program is killed: what the server had paid or drawn is kept all the same.
            game.Until(static () => NetworkManager.CurProcessedRequest is null, "a quiet line");
            // Nothing is closed here, so the next run is held to the hard currency alone; other
            // progress may not have been saved yet.
            belongings = Belongings().Where(static item => Utils.CheckHardCurrency(item.Key)).ToDictionary();
        });
        Run(game =>
        {
            ComeBack(game, belongings);
            PlayUntil(game, minutes: 30, minStage: 50, minMission: 45);
            belongings = Close(game);
        });

        // The clock moves while no game runs, which is what earns the offline reward awaited
        // below.
        Machine.Clock.Pass(TimeSpan.FromMinutes(20));
        Run(game =>
        {
            ComeBack(game, belongings);
            game.Until(static () => PopupManager.IsOpened(ePopupType.OFFLINE_REWARD), "the reward for the time away");
            PlayUntil(game, minutes: 60, minStage: 70, minMission: 60);
        });

        Assert.Empty(analytics.Named("APPEVENT_CRASH"));
        var times = analytics.CustomEvents.Select(static record => (string?)record["event_params"]!["report_time"]).OfType<string>().ToList();
        Assert.Equal(times.Order(), times);
        // Distinct lets a mission be reported twice, as may happen after the kill, but the first
        // reports must come in the order 1, 2, 3 up to 59.
        Assert.Equal(Enumerable.Range(1, 59), analytics.Named("GUIDE_MISSION_COMPLETE").Select(static mission => (int)mission["id"]!).Distinct().Take(59));

        // Hides the inherited Run, so that each run connects the recorder before play begins.
        // Without "base." it would call itself.
        void Run(Action<GameRun> play) => base.Run(game =>
        {
            analytics.Connect();
            play(game);
        });
    }

    [Fact]
    public void The_first_minutes_are_drawn_without_an_error() => Run(game =>
    {
        using var display = VirtualDisplay.StartIfNone();
        using var studio = new OffscreenRenderer(game.Loop, 360, 640);
        game.FramesPerPicture = 30;
        game.HasTutorials = true;
        game.Enter();
        PlayUntil(game, minutes: 5, minStage: 10, minMission: 14);
        // Without this the test would also pass if nothing had been drawn.
        Assert.True(studio.DrawCalls > 0);
    });

    void PlayUntil(GameRun game, int minutes, int minStage, int minMission)
    {
        new Player(game).PlayFor(60 * (minutes - minute));
        minute = minutes;
        string standing = $"After {minutes} min: {Player.Standing}";
        output.WriteLine(standing);
        // Both bounds must hold. The standing is written out first, so the log has it in either
        // case.
        Assert.True(Data.Stage.BestStage >= minStage && Data.GuideMission.Id >= minMission, standing);
    }

    static Dictionary<int, long> Close(GameRun game)
    {
        var belongings = Belongings();
        game.Close();
        return belongings;
    }

    static void ComeBack(GameRun game, Dictionary<int, long> before)
    {
        game.HasTutorials = true;
        game.Enter();
        // More than before is accepted, since coming back may itself bring rewards.
        Assert.All(before, static item => Assert.True(Worth(item.Key) >= item.Value, $"Of item {item.Key}, {item.Value} became {Worth(item.Key)}."));
    }

    /// <summary>
    /// Levelled gear gets 1000 a level on top of its copies: level 3 with 2 copies is worth 3002,
    /// level 4 with none 4000, so spending copies on a level is no loss.
    /// </summary>
    static Dictionary<int, long> Belongings() => SpecCall.GetAllItem()
        .Where(static item => item.main_type is eItemMainType.CURRENCY or eItemMainType.WEAPON or eItemMainType.ARMOR)
        .ToDictionary(static item => item.id, static item => Worth(item.id));

    /// <summary>A level counts for more than all the copies that it has cost.</summary>
    static long Worth(int item) =>
        ItemSystem.GetAmount(item) + (ItemSystem.GetData(item) is IItemLevelUpHandler gear ? 1000L * gear.Level : 0);
}
