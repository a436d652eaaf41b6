/*
 * Checks the record of purchases: counting by period, receipts, validity, the FoxGrade experience
 * they bring, subscriptions and the total spent. The tests share a clock that stands one second
 * before midnight, so the smallest step already crosses into the next day. AddRecord stamps a
 * purchase with that clock, and the counts are then asked for after it has been moved.
 * TidyPurchaseData is a separate later step that hands out experience, and it has to bear being
 * called repeatedly.
 */
namespace Thornvale.Game.Tests.Data.Player.Records;

public class PlayerPurchaseTests : GameTest
{
    const eProductID Daily = eProductID.qvex_pack_daily_summon_stone, Weekly = eProductID.qvex_pack_weekly_summon_stone;

    readonly TestClock clock = new("2024-06-12 23:59:59"); // a Wednesday

    /// <summary>
    /// xUnit makes a new instance for each case, so every case starts with its own clock at the
    /// same time.
    /// </summary>
    public PlayerPurchaseTests() => Loop.Clock = clock;

    /// <summary>
    /// One second later the purchase is no longer today's; on Monday 17 June it leaves the week and
    /// on 1 July the month. With the clock set back a day it still belongs to the week and month,
    /// but not to today. The count over all time stays 1.
    /// </summary>
    [Theory]
    [InlineData("2024-06-12 23:59:59", 1, 1, 1)]
    [InlineData("2024-06-13 00:00:00", 0, 1, 1)]
    [InlineData("2024-06-17 00:00:00", 0, 0, 1)]
    [InlineData("2024-07-01 00:00:00", 0, 0, 0)]
    [InlineData("2024-06-11 12:00:00", 0, 1, 1)] // the clock was set back
    [InlineData("2024-05-01 12:00:00", 0, 0, 0)]
    public void Purchases_count_by_day_week_and_month(string now, int today, int week, int month)
    {
        var purchases = TestPlayer.New().Purchase;
        purchases.AddRecord(Daily, "a");
        clock.Set(now);

        Assert.Equal((today, week, month, 1),
            (purchases.GetRecordTodayCount(Daily), purchases.GetRecordInWeekCount(Daily), purchases.GetRecordInMonthCount(Daily), purchases.GetRecordCount(Daily)));
        // The daily pack can be bought again as soon as today's count is 0.
        Assert.Equal(today == 0, purchases.CanPurchase(Daily));
    }

    /// <summary>
    /// On a Monday the next week begins seven days later, not the same day, and on the first the
    /// next month is the following one.
    /// </summary>
    [Theory]
    [InlineData("2024-06-12", "2024-06-13", "2024-06-17", "2024-07-01")]
    [InlineData("2024-07-01", "2024-07-02", "2024-07-08", "2024-08-01")] // a Monday and a first
    public void Periods_end_at_midnight(string today, string day, string week, string month)
    {
        var purchases = TestPlayer.New().Purchase;
        clock.Set(today + " 08:00:00");

        Assert.Equal([day, week, month], new[] { purchases.NextDays, purchases.NextWeekDays, purchases.NextMonthDays }.Select(time => time.ToString("yyyy-MM-dd")));
    }

    [Fact]
    public void What_is_delivered_is_owned_and_a_receipt_counts_once()
    {
        var player = TestPlayer.New();
        var purchase = player.Purchase.AddRecord(Weekly, "a");

        // The same receipt gives back the existing record, so a repeated delivery adds nothing.
        Assert.Same(purchase, player.Purchase.AddRecord(Weekly, "a"));
        // A new record is not owned until its validity is set to VALID; until then
        // GetNotValidRecord finds it.
        Assert.Equal(("06/12/2024 23:59:59", false), (purchase.Time, player.Purchase.HasValidRecord(Weekly)));
        Assert.Same(purchase, player.Purchase.GetNotValidRecord(Weekly));
        purchase.SetValidityType(ePurchaseValidityType.VALID);
        Assert.True(player.Purchase.HasValidRecord(Weekly));
    }

    [Fact]
    public void Old_purchases_are_owned_and_bring_their_fox_grade_experience_once()
    {
        TestPlayer.New();
        // None of these entries has a validity, yet the old ones count as owned. The times lie on
        // both sides of a limit, one cannot be read, and the last product does not exist.
        TestPlayer.Server.Put(eUserData.Purchase, """
            {"Purchases":[{"ProductId":"qvex_pack_weekly_summon_stone","Time":"06/30/2023 15:59:59"},{"ProductId":"qvex_pack_weekly_summon_stone","Time":"06/30/2023 16:00:00"},
            {"ProductId":"qvex_pack_weekly_summon_stone","Time":"long ago"},{"ProductId":"gone"}]}
            """);
        TestPlayer.Server.Put(eUserData.Profile, "{}");
        var player = TestPlayer.Load();
        player.Purchase.TidyPurchaseData();
        // The second run must add nothing: three known purchases bring 10 each, and 30 is the
        // whole sum. The unknown product brings none and is not marked as received.
        player.Purchase.TidyPurchaseData();

        Assert.Equal((true, 30), (player.Purchase.HasValidRecord(Weekly), player.FoxGrade.AccExp));
        Assert.Equal((5, 3), (player.Profile.PackSummonStoneSorryLimitCount1, player.Profile.PackSummonStoneSorryLimitCount2));
        Assert.False(player.Purchase.Purchases[3].ReceivedFoxGradeExp);
    }

    [Fact]
    public void The_experience_of_a_purchase_in_the_dream_waits_for_the_normal_world()
    {
        var player = TestPlayer.New();
        // The theme is switched before the dream data are made. The purchase still goes to the
        // normal player's record.
        PDManager.Theme = eGameTheme.DREAM;
        PDManager.MakeDreamData(needReset: true);
        player.Purchase.AddRecord(Daily, "a");
        player.Purchase.TidyPurchaseData();

        PDManager.Theme = eGameTheme.NORMAL;
        // Back in the normal world the experience arrives. If both runs had paid, it would be 20.
        player.Purchase.TidyPurchaseData();

        Assert.Equal(10, player.FoxGrade.AccExp);
    }

    /// <summary>
    /// Seven days from 12 June 23:59:59 last up to and including 19 June 23:59:59, and one second
    /// more is too late. Thirty days end on 12 July, so the 13th is outside. Calendar weeks and
    /// months play no part.
    /// </summary>
    [Theory]
    [InlineData("2024-06-19 23:59:59", 1, 1)]
    [InlineData("2024-06-20 00:00:00", 0, 1)]
    [InlineData("2024-07-13 00:00:00", 0, 0)]
    public void Subscriptions_are_counted_for_their_own_length(string now, int week, int month)
    {
        var player = TestPlayer.New();
        player.Purchase.AddRecord(eProductID.qvex_daily_jewel_7days, "a");
        player.Purchase.AddRecord(eProductID.qvex_daily_jewel_30days, "b");
        clock.Set(now);

        Assert.Equal((week, month), (player.DailyJewel.Get7DailyJewelPurchaseCountInWeek(), player.DailyJewel.Get30DailyJewelPurchaseCountInMonth()));
    }

    [Fact]
    public void Prices_add_up_to_the_cent()
    {
        var purchases = TestPlayer.New().Purchase;
        // The total is kept in whole cents, 1999 + 99 = 2098. Single precision cannot hold 19.99
        // exactly, so a price has to be rounded to cents rather than cut.
        purchases.AddTotalPurchasePrice(19.99f);
        purchases.AddTotalPurchasePrice(.99f);

        Assert.Equal((2098, 20.98), (purchases.TotalPurchasePrice, purchases.GetTotalPurchasePrice()));
    }
}
