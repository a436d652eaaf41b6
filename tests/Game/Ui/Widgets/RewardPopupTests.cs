/*
 * Tests the reward popup in its normal, dungeon, summon and meditation forms, plus the season
 * reward and the box odds. Open shows the popup and adds a close action that counts in closings,
 * so each test can tell a regular close from one that skips those actions. After Open the cells
 * are set first and then the state, as WinDungeon and Summon do. Cells arrive one after another,
 * so how long a test plays decides how many there are.
 */
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Ui.Raid;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Tests.Ui.Widgets;

public sealed class RewardPopupTests : WidgetTest
{
    const int Ticket = (int)eCurrencyType.DUNGEON_TICKET_GOLD;

    static readonly Vector2 Outside = new(8, 8);

    /// <summary>
    /// Raised by the action that Open adds, once for each Open whose popup later closes regularly.
    /// </summary>
    int closings;

    static PopupReward Popup => PopupManager.GetPopup<PopupReward>()!;

    static List<CellItemView> Arrived => Popup.Object.GetAllBelow<CellItemView>();

    [Fact]
    public void First_tap_brings_the_rest_and_the_second_closes()
    {
        Open().SetNormalCellData(Rewards(30));
        Play(.5f);
        // Only part of the 30 may have arrived after half a second, or the tap below would have
        // nothing to bring.
        Assert.InRange(Arrived.Count, 3, 9);

        Tap(Outside);
        Assert.Equal((30, true, 0), (Arrived.Count, Popup.IsOpen, closings));
        Tap(Popup, "goNormalRoot");
        Assert.Equal((false, 1), (Popup.IsOpen, closings));
    }

    [Fact]
    public void Close_action_may_show_the_next_rewards()
    {
        Open().SetNormalCellData(Rewards(5));
        // The same popup is opened again from within its own closing. It must stay open with the
        // two new rewards, and the actions of the first round must be gone, or the last close
        // would count more than one.
        Popup.AddCloseAction(() => Open().SetNormalCellData(Rewards(2)));
        Play(1);
        Tap(Outside);
        Play(1);
        Assert.Equal((2, 1), (Arrived.Count, closings));

        Tap(Outside);
        Assert.Equal((false, 2), (Popup.IsOpen, closings));
    }

    [Theory, InlineData(1), InlineData(7), InlineData(13), InlineData(30), InlineData(80)]
    public void Any_number_of_rewards_stays_on_the_screen_and_apart(int count)
    {
        Summon(count);
        Play(7);
        var view = Rendering.View;
        foreach (var part in All(Popup, "rtContent").Select(element => element.Rect!.InWorld))
            Assert.True(view.Contains(part.Min) && view.Contains(part.Max), $"{part}");

        var well = All(Popup, "shelf").Single().Rect!.InWorld;
        var cells = Arrived.ConvertAll(cell => cell.Object.Rect!.InWorld);
        // Different centres mean that no cell lies exactly on another.
        Assert.Equal(count, cells.Select(cell => cell.Center).Distinct().Count());
        // The first 30 cells must fit on the shelf; with 80, the later ones may lie beyond it.
        Assert.All(cells.Take(30), cell => Assert.True(well.Contains(cell.Min) && well.Contains(cell.Max), $"{cell} in {well}"));
    }

    [Fact]
    public void Dungeon_result_closes_by_itself_while_the_game_stands_still()
    {
        Time.Scale = 0;
        WinDungeon(1);
        // The option times .01 gives seconds. The popup is checked .2 before that moment and again
        // .3 after it.
        Play(SpecCall.Option(eOption.DUNGEON_AUTO_EXIT_TIME) * .01f - .2f);
        Assert.True(Popup.IsOpen);
        Play(.5f);
        Assert.Equal((false, 1), (Popup.IsOpen, closings));
    }

    [Fact]
    public void Retry_during_the_reveal_closes_without_leading_back()
    {
        Give(Ticket, 1);
        WinDungeon(1, rewards: 12);
        Play(.3f);
        Tap(Popup, "buttonDungeonRetry");
        Assert.False(PopupManager.IsOpened(ePopupType.REWARD));
        // Ten more seconds, so that a leftover automatic exit would show. The count stays 0
        // because retry closes without running the close action.
        Play(10);
        Assert.Equal(0, closings);
    }

    [Theory, InlineData(1, false, true, true), InlineData(1, true, true, false), InlineData(0, false, false, false)]
    public void Another_run_is_offered_for_a_ticket(int tickets, bool isLast, bool offersRetry, bool offersNext)
    {
        // Emptied first, so that the player holds exactly the given number of tickets.
        Player.Currency.Reset((eCurrencyType)Ticket);
        Give(Ticket, tickets);
        // At the highest stage there is no next one, so a ticket buys only the retry.
        WinDungeon(isLast ? SpecCall.GetMaxStage(eStageType.DUNGEON_GOLD).stage_order : 1);
        Assert.Equal((offersRetry, offersNext), (Shows(Popup, "buttonDungeonRetry"), Shows(Popup, "buttonDungeonNextStage")));
    }

    [Fact]
    public void Summon_repeats_until_it_is_stopped()
    {
        Summon(10);
        int repeats = 0;
        // Stands in for the button's own action and refills the popup with another ten, which lets
        // the automatic repeat go on.
        All(Popup, "buttonSummon30").Single().Get<ButtonSummon>()!.OnSummon = () =>
        {
            repeats++;
            Summon(10);
        };
        Play(1.5f);
        Tap(Popup, "goAutoBtn");
        Play(3.5f);
        // Three repeats fit into the 3.5 seconds, and the manual button stays hidden meanwhile.
        Assert.Equal((3, false), (repeats, Shows(Popup, "buttonSummon10")));

        Tap(Popup, "goAutoCancelBtn");
        // Longer than the whole run before, so a repeat that survived the cancel would be counted.
        Play(5);
        Assert.Equal((3, true), (repeats, Shows(Popup, "buttonSummon10")));
    }

    [Fact]
    public void A_summon_that_can_no_longer_be_paid_turns_grey_and_keeps_its_place()
    {
        Summon(10);
        Play(1);
        var before = PlaceOf("buttonSummon30");
        // 449 gems pay for ten but not for thirty. The second button must stay visible, unusable
        // and in the same spot.
        Summon(10, gems: 449);
        Play(1);
        Assert.Equal(before, PlaceOf("buttonSummon30"));
        Assert.Equal((true, false), (IsPayable("buttonSummon10"), IsPayable("buttonSummon30")));

        static Area PlaceOf(string name) => All(Popup, name).Single().Rect!.InWorld;
        static bool IsPayable(string name) => Shows(Popup, name) && All(Popup, name).Single().Get<PayButton>()!.IsUsable;
    }

    [Fact]
    public void Meditation_shows_what_was_learned_and_no_cells()
    {
        // Normal cells are laid out first so that the meditation state has something to clear
        // away.
        Open().SetNormalCellData(Rewards(3));
        MeditationSystem.TreeModel.Init();
        var node = MeditationSystem.TreeModel.ListNode[0];
        Open().SetMeditationState(node.ListSpec[0]);
        Play(1);
        Assert.Equal((node.GroupName, 0), (TextOf(Popup, "txtMeditationTitle"), Arrived.Count));
        // A leftover "HeroEffect_" would be a text key that was not translated.
        Assert.DoesNotContain("HeroEffect_", TextOf(Popup, "txtMeditationDesc"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_finest_new_item_holds_the_rest_back_for_its_entrance_unless_he_taps(bool taps)
    {
        // The known item ranks above the fine one but is not among firstTimeIds, so the entrance
        // goes to 10301.
        const int fine = 10301, finerButKnown = 10401;
        Open().SetSummonCellData([new(10201, 1), new(finerButKnown, 1), new(fine, 1), new(10101, 1)], firstTimeIds: [10201, fine]);
        Popup.SetSummonState(new SummonData(nameof(eSummonType.EQUIPMENT)), isLevelUp: false);
        Play(1.5f);
        // The two items before the fine one have arrived; it and the one behind it wait while its
        // name is shown.
        Assert.Equal((2, SpecCall.GetItemById(fine)!.name_key!.Localize()), (Arrived.Count, TextOf(Popup, "txtName")));

        // Either way leads to the same end: all four are there and the popup is still open, so the
        // tap was spent on the entrance.
        if (taps) Tap(Outside);
        else Play(1.5f);
        Assert.Equal((4, false, true), (Arrived.Count, Shows(Popup, "spotlight"), Popup.IsOpen));
    }

    /// <summary>
    /// 12 takes "th" although it ends in 2, while 22 takes "nd".
    /// </summary>
    [Theory, InlineData(1, "st"), InlineData(3, "rd"), InlineData(12, "th"), InlineData(21, "st"), InlineData(22, "nd")]
    public void Rank_has_its_English_ending(int rank, string ending)
    {
        var popup = PopupManager.Show<PopupBossRaidSeasonReward>(ePopupType.BOSS_RAID_SEASON_REWARD)!;
        popup.SetRank(rank);
        Assert.Equal($"{rank}<size=60>{ending}</size>", TextOf(popup, "txtRank"));
    }

    [Fact]
    public void Odds_are_listed_from_the_rarest_and_leave_no_old_lines()
    {
        var view = Templates.Build<PopupBoxProbView>(Sheet);
        view.List(Boxes(5, 5, 5, 5));
        // Three boxes after four, so a line left from the first list would be noticed. The rates
        // add up to 800: 2 of 800 is .25%, 98 is 12.25% and 700 is 87.50%, listed in the reverse
        // of the given order.
        view.List(Boxes(700, 98, 2));
        Assert.Equal([".25%", "12.25%", "87.50%"], All(view, "txtProb").Select(line => line.Get<Label>()!.Text));

        static SpecBox[] Boxes(params int[] rates) => [.. rates.Select(rate => new SpecBox { reward_id = Gem, reward_count = 1, rate = rate })];
    }

    /// <summary>
    /// Amounts run from 1 to count, so no two rewards are alike.
    /// </summary>
    static List<RewardData> Rewards(int count) => [.. Enumerable.Range(1, count).Select(amount => new RewardData(10101, amount))];

    PopupReward Open()
    {
        PopupManager.Show<PopupReward>(ePopupType.REWARD)!.AddCloseAction(() => closings++);
        return Popup;
    }

    void WinDungeon(int level, int rewards = 2)
    {
        Open().SetDungeonCellData(Rewards(rewards), isDungeonResult: true);
        Popup.SetDungeonState(SpecCall.GetStage(eStageType.DUNGEON_GOLD, level)!);
    }

    void Summon(int count, long gems = 100_000)
    {
        // The gems are set before the popup is filled, so that its buttons are drawn for the new
        // amount.
        Player.Currency.UpdateGemAmount(gems);
        Open().SetSummonCellData(Rewards(count));
        Popup.SetSummonState(new SummonData(nameof(eSummonType.EQUIPMENT)), isLevelUp: false, canAutoRetry: true);
    }
}
