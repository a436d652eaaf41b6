/*
 * Tests buttons, tabs, content locks, counters, red dots, guide arrows and the countdown, each
 * built singly from a small template. Build adds a step so that new components are running before
 * they are tapped. The lock tests go through Locked and EarnEverything, which make a locked button
 * and then meet its condition. SetUpLocks changes the game data handed to the base class, so it
 * holds for all tests here. Guide arrows and red dots are steered through static systems, not
 * through the widgets alone.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Widgets;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Ui.Widgets;

public sealed class ControlTests() : WidgetTest(SetUpLocks)
{
    bool ClickIsHeard => Loop.Sounds.IsPlaying(nameof(SFX.sfx_click));

    [Fact]
    public void Cancelled_hold_stops_repeating_and_leaves_out_the_second_event()
    {
        var button = Build("GoldButton").Get<UCButton>()!;
        int clicks = 0, confirmed = 0;
        button.IsRepeating = true;
        button.onCustomClick += () => confirmed++;
        button.Clicked += () =>
        {
            // Cancel is called from inside the third Clicked. That ends the repeating, and
            // onCustomClick has by then run for the first two clicks alone.
            if (++clicks == 3) button.Cancel();
        };

        Tap(button.Object, held: 2);
        Assert.Equal((4, 2), (clicks, confirmed)); // letting go is one more click
    }

    [Fact]
    public void Tab_is_told_and_heard_once()
    {
        var row = Build("Inset");
        var tab = Templates.Build("PlainTab", row);
        var group = row.Add<UCTabGroup>();
        List<int> told = [];
        group.OnTabSelectEvent += told.Add;
        Step();

        Tap(tab);
        Assert.True(ClickIsHeard);
        Tap(tab);
        // The second tap hits the tab that is already selected, so index 0 is told once.
        Assert.Equal([0], told);
    }

    [Fact]
    public void Lock_tells_its_condition_until_it_falls()
    {
        var (button, clicks) = Locked(eContentUnlockKey.ALBUM);
        Tap(button.Object);
        Assert.Equal(ContentUnlockSystem.GetConditionDesc(SpecCall.GetContentUnlock(eContentUnlockKey.ALBUM)!), Toast);
        Assert.True(button.Get<Image>()!.IsGrey);
        Assert.Empty(clicks);

        // The first tap left no click behind, so the single one counted below comes from the tap
        // after the unlock.
        EarnEverything();
        Tap(button.Object);
        Assert.False(button.Get<Image>()!.IsGrey);
        Assert.Single(clicks);
    }

    [Fact]
    public void Hidden_button_gets_its_picture_back_though_it_was_reopened_while_locked()
    {
        var (button, clicks) = Locked(eContentUnlockKey.ALBUM, hides: true);
        // Switched off and on while locked, the button must not take its hidden picture for the
        // normal state, or the unlock would leave it hidden.
        button.Object.SetActive(false);
        button.Object.SetActive(true);
        Assert.False(button.Get<Image>()!.IsEnabled);

        EarnEverything();
        Tap(button.Object);
        Assert.True(button.Get<Image>()!.IsEnabled);
        Assert.Single(clicks);
    }

    [Fact]
    public void Counter_counts_on_from_where_it_was_even_while_the_game_stands_still()
    {
        const eCurrencyType stone = eCurrencyType.FOX_ORB_STONE;
        var counter = Templates.Build<CurrencyCellView>(Sheet);
        // Given before the counter is bound: the starting amount must stand there at once, without
        // counting up.
        Give((int)stone, 5000);
        counter.ChangeTargetCurrency(stone);
        long start = Shown();
        Assert.Equal(Player.Currency.GetAmount(stone), start);

        Time.Scale = 0;
        Give((int)stone, 1000);
        Play(.2f);
        long halfway = Shown();
        // The second gain arrives in the middle of the first count. One step later the number may
        // not have fallen back below halfway nor jumped to a target; it ends at both gains
        // together, start + 2000.
        Give((int)stone, 1000);
        Step();
        Assert.InRange(halfway, start + 1, start + 999);
        Assert.InRange(Shown(), halfway, start + 999);
        Play(.6f);
        Assert.Equal(start + 2000, Shown());

        // The label groups digits with commas, which have to go before parsing.
        long Shown() => long.Parse(TextOf(counter, "textCurrency").Replace(",", ""));
    }

    [Fact]
    public void Dot_follows_the_path_that_it_was_bound_to_last()
    {
        const string first = "HUD/QUEST/TEST/1", second = "HUD/QUEST/TEST/2";
        New().Add<RedDotManager>();
        var dot = Templates.Build<RedDotUI>(Sheet);
        dot.SetKey(first); // before there is a tree
        Step();
        // The dot got its key before this call and must still react to the path once the tree
        // exists.
        RedDotManager.InitData();
        RedDotManager.SetRedDot(first, true);
        Play(.1f);
        Assert.True(Shows(dot, "goDot"));

        dot.SetKey(second);
        // The dot has moved on to the second path, so news of the first must not light it.
        RedDotManager.SetRedDot(first, true);
        Assert.False(Shows(dot, "goDot"));

        // The parent path stays lit because its child is lit, and Hide does not clear it. On the
        // child itself Hide clears the value, and the parent goes out with it.
        dot.SetKey("HUD/QUEST/TEST");
        dot.Hide();
        Assert.True(Shows(dot, "goDot"));
        dot.SetKey(first);
        dot.Hide();
        Assert.False(RedDotManager.GetRedDot("HUD/QUEST/TEST")!.value);
    }

    [Fact]
    public void Only_a_shown_arrow_hands_over_to_the_next()
    {
        var mission = Player.GuideMission.Type;
        GuidePointer first = PointerTo(mission, 0), second = PointerTo(mission, 1);
        // This arrow has not been activated, so a tap on its button must not wake the next one.
        Tap(first.Object);
        Assert.False(second.IsActivated);

        MissionConditionSystem.ActivateGuidePointer(mission, 0);
        Tap(first.Object);
        Assert.Equal((false, true), (first.IsActivated, second.IsActivated));
        Tap(second.Object);
        Assert.False(second.IsActivated);
    }

    [Fact]
    public void The_arrow_to_another_weapon_goes_with_the_mission_that_needs_it()
    {
        var swap = PointerTo(eMissionType.WEAPON_SWITCH, 0);
        // Step 1 of the spear skill mission lights the arrow of WEAPON_SWITCH, though that is
        // another mission type. Hiding the arrows of an unrelated mission must leave it on; hiding
        // those of the spear mission takes it away.
        MissionConditionSystem.MoveGuide(eMissionType.USE_SPEAR_SKILL, 1);
        MissionConditionSystem.HideGuidePointers(eMissionType.KILL_MONSTER);
        Assert.True(swap.IsActivated);
        MissionConditionSystem.HideGuidePointers(eMissionType.USE_SPEAR_SKILL);
        Assert.False(swap.IsActivated);
    }

    /// <summary>
    /// Whole seconds are cut down, so 90.5 gives 90, and the half leaves room for time passing
    /// before the call. An end 90 seconds in the past gives 0, not -90.
    /// </summary>
    [Fact]
    public void Countdown_stops_at_nothing() =>
        Assert.Equal([90, 0], new[] { 90.5, -90 }.Select(seconds => TestCountdown.Until(TimeManager.Now.AddSeconds(seconds))));

    static void SetUpLocks(InnerDatas data)
    {
        // Single throws if the option's row is missing or doubled, so the lock tests cannot run on
        // unchanged data unnoticed.
        data.SpecContentsOption.Single(row => row.key == nameof(eOption.CONTENT_LOCK_VIEW_OFF_MODE)).value = 1;
    }

    SceneObject Build(string piece)
    {
        var made = Templates.Build(piece, Sheet);
        Step();
        return made;
    }

    (ContentUnlockButton Button, List<bool> Clicks) Locked(eContentUnlockKey key, bool hides = false)
    {
        // Built inactive so that the key and the hiding mode are set before the lock component
        // first becomes active.
        var made = Templates.Build("BlueButton", Sheet, isActive: false);
        var button = made.Add<ContentUnlockButton>();
        (button.unlockKey, button.isDisableWhenLock) = (key, hides);
        List<bool> clicks = [];
        made.Get<Button>()!.Clicked += () => clicks.Add(true);
        made.SetActive(true);
        Step();
        return (button, clicks);
    }

    void EarnEverything()
    {
        // Mission and stage are set far ahead first, then CheckCondition has the locks looked at
        // again; without that call the new values alone would not be announced.
        Player.GuideMission.Id = Player.Stage.BestStage = 10_000;
        ContentUnlockSystem.CheckCondition(false);
    }

    /// <summary>An arrow on a button of its own. Those of other orders stand apart from it.</summary>
    GuidePointer PointerTo(eMissionType mission, int order)
    {
        var button = Build("BlueButton");
        button.Position += new Vector3(0, 300 * order, 0);
        var pointer = Templates.Build<GuidePointer>(button);
        pointer.AddData(mission, order);
        return pointer;
    }

    /// <summary>
    /// Inherits from Countdown to reach SecondsUntil, and is abstract because no instance is
    /// needed.
    /// </summary>
    abstract class TestCountdown : Countdown
    {
        public static long Until(DateTime end) => SecondsUntil(end);
    }
}
