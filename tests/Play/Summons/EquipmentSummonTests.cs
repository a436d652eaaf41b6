using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.Ui.Widgets;
using static Thornvale.GameData.Enums.eCurrencyType;

namespace Thornvale.Play.Tests.Summons;

public sealed class EquipmentSummonTests : SummonTest
{
    static long Gear => Copies(eItemMainType.WEAPON) + Copies(eItemMainType.ARMOR);

    [Fact]
    public void A_paid_draw_brings_gear_marks_what_is_new_and_offers_to_wear_it() => Play((game, hand) =>
    {
        Hold(game, GEM, 200);
        OpenPage(game);
        long before = Gear;
        var known = Player.Weapon.DicItems.Values.Where(static weapon => weapon.Unlocked).Select(static weapon => weapon.Id).ToList();

        Draw(game, Ten);

        Assert.Equal((50, 10, 10), (Held(GEM), Gear - before, Drawn.Count));
        var marked = Drawn.Where(static cell => cell.Object.FindBelow("goNew")!.IsActive).Select(static cell => cell.BindedData!.Id);
        Assert.Equal(Drawn.Select(static cell => cell.BindedData!.Id).Except(known), marked);
        Assert.True(Shows("90 more to the next summon level"));
        Assert.False(hand.Find("buttonSummon10")!.Get<PayButton>()!.IsUsable);

        hand.Back();
        Assert.Equal(["10/100"], Texts("txtSummonCount"));
    });

    [Fact]
    public void The_draw_that_earns_a_summon_pass_opens_it() => Play((game, _) =>
    {
        Hold(game, GEM, 150);
        OpenPage(game);
        Record().AddSummonCount(SpecCall.GetContentUnlock(eContentUnlockKey.SUMMON_PASS_2)!.value - 10);
        Assert.False(ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SUMMON_PASS_2));
        Draw(game, Ten);
        Assert.True(ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SUMMON_PASS_2));
    });

    [Fact]
    public void One_gem_too_few_draws_nothing_and_says_so() => Play((game, hand) =>
    {
        Hold(game, GEM, 149);
        OpenPage(game);
        var price = hand.Find("150")!.Get<Label>()!;
        Assert.Equal(Facade.COLOR_CURRENCY_LACK, price.Color);

        hand.Tap(Ten);

        Assert.True(Says("Currency_Lack_GEM"));
        Assert.Equal((149, 0, false), (Held(GEM), Record().AccSummonCount, PopupManager.IsOpened(ePopupType.REWARD)));
        Hold(game, GEM, 150);
        Assert.NotEqual(Facade.COLOR_CURRENCY_LACK, price.Color);
    });

    [Fact]
    public void Thirty_draws_are_saved_once_and_outlive_a_crash()
    {
        long gear = 0;
        Play((game, _) =>
        {
            Hold(game, GEM, 450);
            OpenPage(game);
            var saves = CountSaves(game);
            gear = Gear + 30;

            Draw(game, Thirty);

            Assert.Equal((1, 1), (saves.Of(eUserData.Summon), saves.Of(eUserData.Weapon)));
        });
        Play((_, _) => Assert.Equal((gear, 30, 0), (Gear, Record().AccSummonCount, Held(GEM))));
    }

    [Fact]
    public void Free_draws_wait_for_their_timer_and_end_with_the_limit_of_the_day() => Play((game, hand) =>
    {
        OpenPage(game);
        long gems = Held(GEM);
        hand.Tap(Free);
        hand.Back();
        Assert.Equal(0, Record().AccSummonCount);

        Draw(game, Free);
        Assert.Null(hand.Find("goAutoBtn"));
        hand.Back();
        Assert.Null(hand.Find(Free));
        Assert.True(Shows("1/2"));
        Assert.StartsWith("00:09:5", Texts("listTextSummonAdLeftTime").Single());

        Machine.Clock.Pass(TimeSpan.FromMinutes(9.5));
        game.Until(() => hand.Find(Free) is not null, "the end of the wait", seconds: 660);
        Draw(game, Free);
        hand.Back();
        Assert.True(Shows("0/2") && Says("PopupSummon_Ad_No_Avail"));
        Assert.Equal((30, gems), (Record().AccSummonCount, Held(GEM)));
    });

    [Fact]
    public void The_series_runs_through_a_level_and_ends_with_the_gems() => Play((game, hand) =>
    {
        Hold(game, GEM, 5 * 450 + 150);
        OpenPage(game);
        Draw(game, Thirty);

        hand.Tap("goAutoBtn");
        game.Until(() => Record().Level == 2, "the next level");
        Assert.True(Says("PopupReward_SummonLevelUp"));
        game.Until(() => Says("Currency_Lack_GEM"), "the end of the gems");

        Assert.Equal((150, 150), (Record().AccSummonCount, Held(GEM)));
        Assert.NotNull(hand.Find(Ten));
    });

    [Theory, InlineData(90, null), InlineData(91, "9 more to the next level!")]
    public void The_balloon_comes_above_nine_tenths(int drawn, string? balloon) => Play((game, _) =>
    {
        OpenPage(game);
        Record().AddSummonCount(drawn);
        Assert.Equal(balloon, Texts("txtToolTip").SingleOrDefault());

        Record().AccSummonCount = 10_000_000;
        Record().InitLevel();
        Record().AddSummonCount(1);
        game.Play(.5);
        Assert.Equal(["MAX"], Texts("txtSummonCount"));
        Assert.Empty(Texts("txtToolTip"));
    });

    [Fact]
    public void The_odds_open_on_the_own_level_and_stay_when_reopened_at_once() => Play((game, hand) =>
    {
        Record().AccSummonCount = Enumerable.Range(1, 4).Sum(Record().GetNeedSummonCount) + 1;
        Record().InitLevel();
        OpenPage(game);

        hand.Tap("Odds");
        hand.Back();
        hand.Tap("Odds");
        game.Play(1);

        var own = Loop.Current.Scene.Root.GetAllBelow<CellSummonProbabilityTable>()
            .Single(static cell => cell.Object.FindBelow("goCurr")!.IsActive);
        Assert.True(hand.Reaches(own.Object));
        Assert.Equal(["5"], Texts("txtLevel", own.Object));
        Assert.Equal(["76.190%", "19.048%", "4.762%", "0.000%", "0.000%", "0.000%"], Texts("txtProb", own.Object));
    });

    [Fact]
    public void A_banner_that_is_not_open_to_him_stays_shut() => Play((game, hand) =>
    {
        OpenPage(game);
        hand.Tap("Cards");
        Assert.True(Says("Summon_Title_EQUIPMENT"));
    });
}
