/*
 * Checks widgets and the message lane as a player meets them, by building real templates, sending
 * simulated taps and letting simulated time run. A test puts a widget on the sheet or shows a
 * popup, acts on it, plays some seconds, and then compares pictures, texts and visibility. The
 * message tests also depend on how long a message lasts and on its opacity: 1 is on screen, 0 is
 * waiting, and a message in mid-fade counts as neither. The seconds played are therefore part of
 * what is tested.
 */
using Thornvale.Engine.Input;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Options;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Tests.Ui.Widgets;

public sealed class SharedBaseTests : WidgetTest
{
    const int Gold = (int)eCurrencyType.GOLD;

    [Fact]
    public void A_raid_boss_states_its_elements_without_idle_decimals()
    {
        // The amounts are hundredths of a percent: 3000 must read as 30 and 1250 as 12.5, so a
        // decimal appears only where it says something. The end of the text key follows the
        // element, 1 for fire and 2 for ice.
        var line = Templates.Build<DungeonAttributeBonusDescription>(Sheet);
        line.ShowWeakness((int)eAttributeType.FIRE, 3000);
        Assert.Equal("PopupGuildRaid_Attribute_Desc_Weak_1".Localize(30), TextOf(line, "txtDesc"));
        line.ShowResistance((int)eAttributeType.ICE, 1250);
        Assert.Equal("PopupGuildRaid_Attribute_Desc_Reg_2".Localize(12.5), TextOf(line, "txtDesc"));
    }

    [Fact]
    public void A_pay_button_is_grey_exactly_while_it_cannot_be_used_and_still_clicks()
    {
        var button = Templates.Build<PayButton>(Sheet);
        var plate = button.Get<Image>()!;
        // The picture before any price is set serves as the usable look. Later checks compare with
        // this very object.
        var gold = plate.Picture;
        int clicks = 0;
        button.Get<Button>()!.Clicked.Add(() => clicks++);

        // The price is exactly 5 more than the player owns. The button must turn grey, yet the tap
        // must still arrive.
        button.SetPrice(Gold, ItemSystem.GetAmount(Gold) + 5);
        Tap(button.Object);
        Assert.Equal((false, 1), (plate.Picture == gold, clicks));

        // Owning exactly the price is enough, and the button has to notice the new balance without
        // another call to SetPrice.
        Give(Gold, 5);
        Assert.Same(gold, plate.Picture);
        button.IsBlocked = true;
        Assert.NotSame(gold, plate.Picture);
        button.IsBlocked = false;

        // The balance changes while the button is hidden.
        button.Object.SetActive(false);
        // Balance and price were equal, so spending 1 leaves the player one short. The button must
        // show this once it is visible again.
        ItemSystem.UseItem(Gold, 1, "test", "test");
        button.Object.SetActive(true);
        Assert.NotSame(gold, plate.Picture);

        // The balance is still one short here, so the usable look can only come from the button
        // being free.
        button.SetFree();
        Assert.Equal((true, false), (plate.Picture == gold, Shows(button, "txtPrice")));
        button.SetMaxed();
        Assert.Equal((false, true), (button.IsUsable, Shows(button, "goMaxed")));
    }

    [Theory]
    [InlineData(CountdownText.TimeFormat.Clock, "25:01:05"), InlineData(CountdownText.TimeFormat.Units, "1D 1H")]
    [InlineData(CountdownText.TimeFormat.Minutes, "1501:05")]
    public void A_countdown_stops_at_zero_and_says_so_once(CountdownText.TimeFormat format, string text)
    {
        var countdown = Templates.Build("TimerPill", Sheet).GetBelow<CountdownText>()!;
        // One day, 1 hour, 1 minute and 5 seconds. Clock turns the day into hours, 24 + 1 = 25,
        // Minutes turns everything into minutes, 1440 + 60 + 1 = 1501, and Units names only the
        // two largest parts.
        var left = new TimeSpan(1, 1, 1, 5);
        int ends = 0;
        countdown.Format = format;
        countdown.Ended.Add(() => ends++);

        // The countdown gets a function, not a value, so the loop below moves its time by changing
        // the captured variable. The first text must be right before any tick.
        countdown.Follow(() => left);
        Assert.Equal(text, countdown.Get<Label>()!.Text);

        // Raises three ticks, with 0, -1 and -2 seconds left. Ended may fire on one of them only,
        // and the text must not go below zero.
        for (left = TimeSpan.Zero; left.TotalSeconds > -3; left -= TimeSpan.FromSeconds(1)) TimeManager.OnQuarterTick.Raise();
        Assert.Equal(1, ends);
        Assert.DoesNotContain("-", countdown.Get<Label>()!.Text);
    }

    [Fact]
    public void A_sub_panel_takes_no_clicks_while_it_closes_and_stays_if_it_is_opened_again()
    {
        var panel = Templates.Build<PopupBoxProbView>(Sheet);
        var close = panel.Object.FindBelow("btnClose")!;
        int clicks = 0;
        close.Get<Button>()!.Clicked.Add(() => clicks++);
        panel.Open();
        Play(.3f);

        // The second tap falls into the closing animation. It must not count as a click, although
        // the panel is still running and its button still on screen.
        Tap(close);
        Tap(close);
        Assert.Equal((1, false, true), (clicks, panel.IsOpen, panel.IsRunning));

        // Opens the panel in the middle of its closing. One second is enough for a close to
        // finish, as the end of this test shows, so a close that was not cancelled would be
        // noticed.
        panel.Open();
        Play(1);
        Assert.True(panel.IsOpen);
        InputManager.EscapeTopView();
        Play(1);
        Assert.False(panel.IsRunning);
    }

    [Fact]
    public void Messages_share_the_uppermost_lane_and_the_least_important_wait_for_room()
    {
        PopupManager.Show(ePopupType.OPTION);
        string words = string.Join(' ', Enumerable.Repeat("word", 7));
        // Sends the types from the highest value down. Type 2 must be the one that waits, so that
        // room is given by importance and not by arrival.
        foreach (var type in Enum.GetValues<eToastType>().Reverse()) PopupManager.ShowToast($"{words} {(int)type}", type);
        Play(.3f);

        // The lane is widened by one as a tolerance for messages that lie flush with its edge.
        var lane = MessageLane.Current!.Object.Rect!.InWorld.Grown(Vector2.One);
        var shown = Shown();
        Assert.Equal(2, shown.Count);
        Assert.All(shown, area => Assert.True(lane.Contains(area.Min) && lane.Contains(area.Max)));
        Assert.True(shown[0].Intersect(shown[1]).IsEmpty);
        Assert.Equal($"{words} 2", Messages(alpha: 0).Single().Object.GetBelow<Label>()!.Text);

        // By now 2.6 seconds have passed, enough for a shown message to make room for the one that
        // waited.
        Play(2.3f);
        Assert.Empty(Messages(alpha: 0));

        List<Area> Shown() => [.. Messages(alpha: 1).Select(static message => message.Object.Rect!.InWorld)];

        IEnumerable<LaneMessage> Messages(float alpha) =>
            Loop.Scene.Root.GetAllBelow<LaneMessage>().Where(message => message.Get<Group>()!.Alpha == alpha);
    }

    [Fact]
    public void Notices_wait_for_the_end_of_a_reveal_and_toasts_do_not()
    {
        PopupManager.Show(ePopupType.SUMMON_COSTUME_PRODUCTION);
        // The four seconds that follow outlast the plain toast of this loop, while the two notices
        // are held back by the reveal. Only the toast sent afterwards can then be on screen.
        foreach (var type in Enum.GetValues<eToastType>()) PopupManager.ShowToast(type.ToString(), type);
        Loop.Run(4);
        PopupManager.ShowToast("Toast");
        Loop.Run(.3f);
        Assert.Equal(["Toast"], Shown());

        PopupManager.Hide(ePopupType.SUMMON_COSTUME_PRODUCTION);
        PopupManager.Show<PopupOption>();
        // The toast is 0.6 seconds old at this point and still shown, so the held notices must
        // join it and not replace it.
        Loop.Run(.3f);
        Assert.Equal(["Toast", "CONTENT_UNLOCK", "GUIDE_MISSION"], Shown());
    }

    [Fact]
    public void Only_the_newest_notice_of_each_kind_waits_but_every_unlock_is_told()
    {
        // Collects callbacks and label texts in one list, so the last check covers the order
        // between the two ways of telling as well.
        var told = new List<string>();
        PopupManager.Show(ePopupType.SUMMON_COSTUME_PRODUCTION);
        // Both announcements are for the same popup type, so the second replaces the first while
        // they wait, and the first callback must never run.
        foreach (string stage in (string[])["1-1 cleared", "1-2 cleared"]) MessageLane.Announce(new(ePopupType.ISLAND_ALARM), () => told.Add(stage));
        foreach (string unlocked in (string[])["Pets", "Guilds"]) PopupManager.ShowToast(unlocked, eToastType.CONTENT_UNLOCK);

        PopupManager.Hide(ePopupType.SUMMON_COSTUME_PRODUCTION);
        PopupManager.Show<PopupOption>();
        Loop.Run(.3f);
        told.AddRange(Shown());
        // Unlocks are told one after the other. Pets must be gone and Guilds fully visible at this
        // moment, or the list would have a wrong or repeated entry.
        Loop.Run(3.2f);
        told.AddRange(Shown());
        Assert.Equal(["1-2 cleared", "Pets", "Guilds"], told);
    }

    [Fact]
    public void An_unlock_notice_that_a_reveal_cuts_short_comes_again()
    {
        PopupManager.Show<PopupOption>();
        PopupManager.ShowToast("Island", eToastType.CONTENT_UNLOCK);
        PopupManager.ShowToast("Guide", eToastType.GUIDE_MISSION);
        // Half a second lets the notices start before the reveal cuts them short. Only the unlock
        // may return, as the guide notice is not worth repeating.
        Loop.Run(.5f);
        PopupManager.Show(ePopupType.SUMMON_COSTUME_PRODUCTION);
        Loop.Run(4);
        Assert.Empty(Shown());

        PopupManager.Hide(ePopupType.SUMMON_COSTUME_PRODUCTION);
        Loop.Run(2);
        Assert.Equal(["Island"], Shown());
        // Having been shown in full, the unlock must not come back once more.
        Loop.Run(4);
        Assert.Empty(Shown());
    }

    /// <param name="seconds">After the shorter time, the first notice would still be shown, and after the longer one all of them wait.</param>
    [Theory, InlineData(.1f), InlineData(4)]
    public void An_unlocked_content_that_the_player_has_used_is_not_told_any_more(float seconds)
    {
        PopupManager.Show<PopupOption>();
        foreach (var key in (eContentUnlockKey[])[eContentUnlockKey.QUEST, eContentUnlockKey.ALBUM, eContentUnlockKey.SUMMON]) PopupManager.ShowUnlock(key);
        Loop.Run(.5f);
        PopupManager.Show(ePopupType.SUMMON_COSTUME_PRODUCTION);
        Loop.Run(seconds);
        // Album has not had its turn yet, while Quest was the first to be shown. Both must be
        // dropped, which leaves Summon alone.
        PopupManager.DropUnlock(eContentUnlockKey.ALBUM);
        PopupManager.DropUnlock(eContentUnlockKey.QUEST);

        PopupManager.Hide(ePopupType.SUMMON_COSTUME_PRODUCTION);
        Loop.Run(1);
        Assert.Equal(["ContentUnlock_Opened_SUMMON".Localize()], Shown());
        Loop.Run(4);
        Assert.Empty(Shown());
    }

    [Fact]
    public void The_mouse_highlights_controls_but_not_the_backdrop()
    {
        var close = PopupManager.Show<PopupOption>()!.Object.FindBelow("btnClose")!;
        Loop.Touches.HasMouse = true;
        Play(.3f);

        // The corner comes second on purpose: the highlight must also go away when the mouse
        // leaves the button.
        foreach (var (place, hovered) in new[] { (close.Rect!.InWorld.Center, close), (new Vector2(5, 5), null) })
        {
            Loop.Pointers.Report(new PointerEvent(PointerAction.Move, 0, place));
            Step();
            Assert.Same(hovered, Loop.Touches.Hovered);
        }
    }

    /// <summary>
    /// Texts of the messages that are fully visible, in the order of the scene tree. One that is
    /// still fading is left out, so let the fade end before calling this.
    /// </summary>
    IEnumerable<string> Shown() => Loop.Scene.Root.GetAllBelow<LaneMessage>().Where(static message => message.Get<Group>()!.Alpha == 1)
        .Select(static message => message.Object.GetBelow<Label>()!.Text);
}
