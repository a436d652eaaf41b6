/*
 * Plays through what happens when the player is away or leaves the game untouched. The reward
 * tests call LeaveFor, which unlocks the offline reward in one run, closes the game and then moves
 * the machine's clock; the next run finds the time gone by. State passes between runs through the
 * saved game. Where amounts must match exactly, the time scale is set to 0 so that the fight adds
 * nothing.
 */
using System.Numerics;
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Screens;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests;

/// <summary>Offline rewards and the power-save screen.</summary>
public sealed class AbsenceTests : PlayTest
{
    /// <summary>
    /// Time counts up to 24 hours: of 25 hours, 1440 minutes are paid. The button with the ad pays
    /// double, hence the 2 for times.
    /// </summary>
    [Theory]
    [InlineData(90, "btnGetNow", 90, 1, "You were away for 1 h 30 min.")]
    [InlineData(25 * 60, "btnGetWithAd", 24 * 60, 2, "You were away for 24 h.")]
    public void Time_away_is_paid_once(int away, string button, int counted, int times, string words)
    {
        LeaveFor(away);
        long stones = 0;
        Run(game =>
        {
            game.Enter();
            game.Mouse.Await(words);
            TimeManager.SetMultTimeScale(0); // so that the fight earns nothing meanwhile
            game.Play(.5);
            // Read after the time scale is 0, so stones earned since the start are part of the
            // expected sum. For 90 minutes without the ad this adds 90 * 2 * 1 = 180 times the
            // rate per minute.
            stones = Stones + counted * 2 * times * SpecCall.GetCurrOfflineReward(eGameTheme.NORMAL).item2_count_per_min;
            game.Mouse.Tap(button);
            // A second tap on the place where the button was, as from a hasty finger, must not pay
            // again.
            game.Mouse.Tap(game.Mouse.Places[button]);
            game.Until(() => PopupManager.StackCount == 0, "the fight");
            Assert.Equal(stones, Stones);
            game.Close();
        });
        // A new start must find the stones saved and no second offer for the same absence.
        Run(game =>
        {
            game.Enter();
            game.Play(3);
            Assert.Equal((stones, false), (Stones, PopupManager.IsOpened(ePopupType.OFFLINE_REWARD)));
        });
    }

    [Fact]
    public void Icons_of_the_reward_fly_below_the_next_popup()
    {
        LeaveFor(90);
        Run(game =>
        {
            game.Enter();
            game.Mouse.Await("btnGetNow");
            // Added while the reward is still open, so that it is the popup to follow once the
            // reward is taken.
            PopupManager.AddLayer(ePopupType.ATTENDANCE);
            game.Mouse.Tap("btnGetNow");
            game.Until(static () => PopupManager.IsOpened(ePopupType.ATTENDANCE), "the next popup");

            var icons = game.Loop.Scene.Root.GetAllBelow<DroppedItem>().Where(static item => item.RendererIcon.Object.IsActive);
            // Assert.All passes on an empty list, so this line first proves that icons are in
            // flight.
            Assert.Contains(icons, static item => item.RendererIcon.SortingLayer > 0);
            Assert.All(icons, static item => Assert.Equal(Rendering.ScreenLayer, item.RendererIcon.Layer));
        });
    }

    [Fact]
    public void Reward_that_was_put_off_comes_again_and_one_that_was_taken_never()
    {
        LeaveFor(60);
        Run(game =>
        {
            game.Enter();
            // Leaving by Back after choosing the ad must close the offer without paying, and the
            // offer must return within 70 seconds.
            game.Mouse.Tap("btnGetWithAd");
            game.Mouse.Back();
            game.Mouse.Back();
            Assert.Equal((0, 0), (PopupManager.StackCount, Stones));

            game.Until(() => PopupManager.IsOpened(ePopupType.OFFLINE_REWARD), "the next offer", seconds: 70);
            game.Play(1);
            // With time halted, the check runs while the offer is still open. Once the reward is
            // taken and time goes on, that check must not bring the popup back.
            TimeManager.SetMultTimeScale(0);
            TimeManager.CheckOfflineReward(); // as the heartbeat may do just before the tap
            game.Mouse.Tap("btnGetNow");
            game.Play(1);
            TimeManager.SetMultTimeScale(1);
            game.Play(1);
            Assert.False(PopupManager.IsOpened(ePopupType.OFFLINE_REWARD));
        });
    }

    [Fact]
    public void Untouched_game_dozes_off_counts_its_gains_and_wakes_to_a_long_drag() => Run(game =>
    {
        game.Enter();
        // A volume other than 0 is needed to tell later that waking restores it.
        SoundManager.SetMasterVolume(.4f, isChangePrefs: true);
        game.Play(SpecCall.Option(eOption.POWERSAVE_ACTIVE_TIME) - 5);
        Assert.False(PopupManager.IsOpened(ePopupType.POWER_SAVE));
        game.Until(() => PopupManager.IsOpened(ePopupType.POWER_SAVE), "the dim screen", seconds: 10);
        game.Play(1);
        var counter = game.Mouse.Find("txtCount")!.Get<Label>()!;
        // The counter may already show some kills, so the test compares how far both numbers rise
        // in the same 30 seconds. At least one kill is required, or equal numbers would prove
        // nothing.
        var (kills, shown) = (PDManager.Data.AlwaysSave.TotalMonsterKillCount, int.Parse(counter.Text));
        game.Play(30);
        kills = PDManager.Data.AlwaysSave.TotalMonsterKillCount - kills;
        Assert.Equal((true, $"{shown + kills}"), (kills > 0, counter.Text));
        Assert.Equal((0, false, null), (game.Loop.Sounds.Volume, CameraManager.MainCam.IsOn, game.Mouse.Find("txtBattery")));

        // A drag of exactly 300 leaves the screen dim, while 301 wakes the game and brings back
        // sound and camera.
        var start = new Vector2(100, 300);
        game.Mouse.Drag(start, start + new Vector2(300, 0));
        Assert.True(PopupManager.IsOpened(ePopupType.POWER_SAVE));
        game.Mouse.Drag(start, start + new Vector2(301, 0));
        Assert.Equal((.4f, true, false), (game.Loop.Sounds.Volume, CameraManager.MainCam.IsOn, PopupManager.IsOpened(ePopupType.POWER_SAVE)));
    });

    static long Stones => ItemSystem.GetAmount((int)eCurrencyType.SMELT_STONE);

    /// <summary>
    /// The clock moves after Close, so the minutes fall between two runs and not into play.
    /// </summary>
    void LeaveFor(int minutes)
    {
        Run(game =>
        {
            game.Enter();
            PDManager.Data.ContentUnlock.AddUnlocked(nameof(eContentUnlockKey.OFFLINE_REWARD));
            game.Play(2);
            game.Close();
        });
        Machine.Clock.Pass(TimeSpan.FromMinutes(minutes));
    }
}
