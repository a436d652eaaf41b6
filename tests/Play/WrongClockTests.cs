/*
 * Shifts the machine's clock between two sessions of the same player and checks that timers,
 * purchases and resets are right again once the clock is. A session enters the game, acts or
 * checks, and closes; then the clock is moved and the server started before the next one. Within a
 * session, Pass moves the clock and lets the game notice it.
 */
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Summon;
using Thornvale.GameData.Rows;

namespace Thornvale.Play.Tests;

/// <summary>A clock that was ahead for a while and has been put right. What waits for a time goes on as on a clock that was always right.</summary>
public sealed class WrongClockTests : PlayTest
{
    static PlayerData Player => PDManager.Data;

    static SpecSummonCost FreeDraw => SpecCall.GetSummonCost(eSummonType.EQUIPMENT, 15, 1)!;

    static bool IsWeekNew =>
        Player.Quest.GetQuestByCategory(eQuestCategory.WEEKLY).All(static quest => quest.IsRewardNormal == 0) && Player.Guild.Shop.Data.All(static offer => offer.BuyCount == 0);

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(365)]
    public void Nothing_waits_for_the_date_that_the_clock_has_shown(int days)
    {
        // With 0 the clock was never wrong, which gives the result that the other cases have to
        // match.
        Machine.Clock.Pass(TimeSpan.FromDays(days));
        Run(game =>
        {
            game.Enter();
            game.Play(3);
            _ = SummonSystem.Summon(Player.Summon.Find(eSummonType.EQUIPMENT)!, FreeDraw.draw_count, isAd: true);
            game.Until(() => SummonSystem.GetAdTimer(FreeDraw) is not null, "the free draw");
            Player.Purchase.AddRecord(Player.SeasonPass.CurrSeasonSpec!.basic_product_id, "pass");
            Player.DailyJewel.SetEndData(eProductID.qvex_daily_jewel_7days);
            _ = Player.DailyJewel.CheckAndGetReward();
            Player.Guild.SetGuildKickedSecond(TimeManager.Seconds);
            Player.Guild.Shop.Data[0].BuyCount = 1;
            Player.Quest.GetQuestByCategory(eQuestCategory.WEEKLY)[0].IsRewardNormal = 1;
            game.Close();
        });

        // Turns back by the same number of days before the server starts, so the new session sees
        // only the right time.
        Machine.Clock.Pass(TimeSpan.FromDays(-days));
        Machine.StartServer();
        Run(game =>
        {
            game.Enter();
            game.Play(3);
            // A timer that still trusted the wrong date would have up to 365 days left, far more
            // than its full length.
            Assert.InRange(SummonSystem.GetAdTimer(FreeDraw)!.LeftTime, 1, FreeDraw.ad_timer);
            Assert.Equal((0, false, false, true),
                (NewbieSpecialMissionSystem.GetDayCount(), Player.Guild.CheckGuildReJoin(isCreate: false), IsWeekNew, Player.SeasonPass.IsVip()));

            // Passes the longer of the two waits, so that both have run out.
            Pass(game, TimeSpan.FromSeconds(Math.Max(FreeDraw.ad_timer, SpecCall.Option(eOption.GUILD_REJOIN_TIME))));
            Assert.Equal((null, true), (SummonSystem.GetAdTimer(FreeDraw), Player.Guild.CheckGuildReJoin(isCreate: false)));

            Pass(game, TimeSpan.FromDays(1));
            // A day later the count has gone from 0 to 1, and the jewel has its next reward ready
            // but cannot be bought again yet.
            Assert.Equal((1, false, true), (NewbieSpecialMissionSystem.GetDayCount(), Player.DailyJewel.CanPurchaseDailyJewel(), Player.DailyJewel.IsReward));

            Pass(game, ContentResetSystem.GetWeeklyQuestLeftTimeSpanForDisplay());
            Assert.True(IsWeekNew);
        });
    }

    [Theory]
    [InlineData(35)]
    [InlineData(27 * 365)]
    public void A_clock_that_was_behind_for_one_start_takes_nothing_that_was_bought(int days)
    {
        long end = 0;
        Run(game =>
        {
            game.Enter();
            Player.Purchase.AddRecord(Player.SeasonPass.CurrSeasonSpec!.basic_product_id, "pass");
            Player.DailyJewel.SetEndData(eProductID.qvex_daily_jewel_30days);
            end = Player.DailyJewel.EndDay;
            game.Close();
        });
        // The first start only lives through the wrong clock. The second moves it forward by the
        // same amount, and there the pass must still hold and the jewel's end be unchanged.
        Start(-days, static () => { });
        Start(days, () => Assert.Equal((true, end), (Player.SeasonPass.IsVip(), Player.DailyJewel.EndDay)));

        void Start(int change, Action check)
        {
            Machine.Clock.Pass(TimeSpan.FromDays(change));
            Machine.StartServer();
            Run(game =>
            {
                game.Enter();
                game.Play(3);
                check();
                game.Close();
            });
        }
    }

    void Pass(GameRun game, TimeSpan time)
    {
        Machine.Clock.Pass(time);
        game.Play(3);
    }
}
