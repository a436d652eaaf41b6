/*
 * Supplies the random moves for everything around items and progress: the clock, switching between
 * the normal game and the dream, profile, unlocks, purchases, passes, events and shops. Moves that
 * ignore their argument act on static state such as PDManager or the test clock. Entering or
 * leaving the dream changes which player PDManager.Data returns, so the moves that follow are
 * given other data.
 */
namespace Thornvale.Game.Tests.Data.Player;

public sealed partial class RandomPlayTests
{
    /// <summary>
    /// Time moves forward through these draws alone, so daily and seasonal rules meet many
    /// different moments, yet the same ones in each run.
    /// </summary>
    IEnumerable<Action<PlayerData>> StateMoves() =>
    [
        _ => clock.Pass(dice.Next(50_000)),
        _ => TimeManager.OnTick.Raise(),
        _ =>
        {
            // Acts as a switch: leaves the dream if it is on and otherwise enters it, resetting
            // its progress about once in five entries.
            if (PDManager.Theme == eGameTheme.DREAM) LeaveDream();
            else EnterDream(needReset: dice.Next(5) == 0);
        },

        player => player.Profile.GetCloverBuff((eCloverBuffType)dice.Next(1, 6)).IncreaseProgress(),
        player => player.Profile.ChangeNickName($"Fox {dice.Next(100)}"),
        player => player.Profile.AddReadNoti(dice.Next(100)),
        player => player.AlwaysSave.AddEnemyKillCount(),
        player => player.ContentUnlock.AddUnlocked(Any<eContentUnlockKey>().ToString()),
        player => player.Tutorial.CompleteTutorial(Any<eTutorialType>()),
        player => player.ProductUnlock.AddKey(Any<eProductUnlockKey>()),
        player => player.ProductUnlock.RemoveKey(Any<eProductUnlockKey>()),

        player => player.Periodic.AddData(new PeriodicData(dice.Next(1000, 1005), Any<ePeriodicKey>(), dice.Next(100_000), Coin())),
        player => player.Periodic.RemoveData(Any<ePeriodicKey>(), dice.Next(1000, 1005)),
        player => player.DailyJewel.SetEndData(Coin() ? eProductID.qvex_daily_jewel_7days : eProductID.qvex_daily_jewel_30days),
        player => _ = player.DailyJewel.CheckAndGetReward(),

        player => player.Purchase.AddRecord(Any<eProductID>(), $"{dice.Next(1000)}").SetValidityType(Any<ePurchaseValidityType>()),
        player => player.Purchase.TidyPurchaseData(),
        player => player.Purchase.GetStepUpData(Any<eStepUpPackageType>()).PayedStep++,
        player => player.Pass.AddHuntPoint(dice.Next(10)),
        player => Any(player.Pass.StagePass).SetNormalReward(),
        player => player.Pass.OnDailyReset(),
        player => player.SeasonPass.AddExp(dice.Next(300)),
        player =>
        {
            // The points have to fill at least one box before they can be used.
            if (player.SeasonPass.GetGiftPoint().Boxes > 0) player.SeasonPass.UseGiftPoint();
        },
        player =>
        {
            // Init comes after the target season is set, so that it works with the new season.
            player.SeasonPass.TargetSeason = 2;
            player.SeasonPass.Init();
        },

        player => player.Event.AddEventInfo(Any(SpecCall.GetEventScheduleAll()).event_id, Any<eEventInfoState>()),
        player => player.Event.SeasonEventSummer ??= new SeasonEventSummerData(Any(SpecCall.GetEventScheduleAll().Where(row => row.type == eGameEventType.SEASON_EVENT_SUMMER)).event_id),
        player => player.Event.SeasonEventSummer?.Pass.AddExp(dice.Next(100)),
        _ => PDManager.GetDreamData().Info.Pass.AddExp(dice.Next(100)),
        player => player.LeagueShop.OnDailyReset(),
        player => player.LeagueShop.GetShopData(dice.Next(9))?.SetPurchase(),
        player => player.BossRaidShop.CheckSeason(dice.Next(1, 4)),
        player => Any(player.Guild.Shop.Data).BuyCount++,
    ];

    /// <summary>
    /// Pairs with LeaveDream. With needReset false the dream goes on with the progress it had
    /// before.
    /// </summary>
    static void EnterDream(bool needReset)
    {
        PDManager.Theme = eGameTheme.DREAM;
        PDManager.MakeDreamData(needReset);
    }

    static void LeaveDream()
    {
        // Switches the theme back before the dream's data are deleted, the reverse of which order
        // EnterDream uses to build them up.
        PDManager.Theme = eGameTheme.NORMAL;
        PDManager.DeleteDreamData(isNeedResetSystem: true);
    }
}
