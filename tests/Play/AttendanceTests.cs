/*
 * Checks the attendance gifts against the player's saved data and the stamps in the popup. The
 * tests move the machine's clock or the stored login time to bring on a new day, then let the game
 * run until it has noticed. Attendance holds the day and whether its gift is taken; Stamps counts
 * what the popup shows.
 */
using Thornvale.Game.Ui.Attendance;

namespace Thornvale.Play.Tests;

public sealed class AttendanceTests : PlayTest
{
    static AttendanceData Attendance => PDManager.Data.Profile.AttendanceData;

    [Fact]
    public void Each_day_of_a_week_pays_once_and_then_it_starts_over() => Run(game =>
    {
        game.Enter();
        // The first daily reset must be over before the loop, which relies on one reset per turn.
        game.Until(() => PDManager.Data.Profile.LastDailyQuestResetTimeSecond > 0, "the first day");
        for (int day = 1; day <= 7; day++)
        {
            var gift = SpecDataManager.Instance!.SpecAttendance.Get(day)!;
            long before = PDManager.Data.Currency.GetAmount((eCurrencyType)gift.reward_id);
            PopupManager.Show(ePopupType.ATTENDANCE);
            game.Play(.5);
            Assert.Equal(day - 1, Stamps);

            game.Mouse.Tap("goClaimBtn");
            // Claims a second time right after the tap; the balance below must still rise by a
            // single gift.
            PopupManager.GetPopup<PopupAttendance>()!.OnClickClaim();
            game.Until(() => !PopupManager.IsOpened(ePopupType.ATTENDANCE), "the popup closes by itself", 10);
            Assert.Equal(before + gift.reward_count, PDManager.Data.Currency.GetAmount((eCurrencyType)gift.reward_id));
            // On day 7 this expects 7 % 7 = 0, as the full card is cleared at once.
            Assert.Equal(day % 7, Stamps);

            Machine.Clock.Pass(TimeSpan.FromDays(1));
            game.Until(() => !Attendance.IsReward, "the next day");
        }
        Assert.Equal(1, Attendance.Day);
    });

    [Fact]
    public void A_gift_taken_before_the_reset_of_its_day_counts_for_that_day() => Run(game =>
    {
        game.Enter();
        game.Play(2);
        PopupManager.Show(ePopupType.ATTENDANCE);
        // Makes a new day due while the popup is already open, so that the claim comes before the
        // reset.
        PDManager.Data.Profile.LastLoginTimeSecond -= (long)TimeSpan.FromDays(1).TotalSeconds;

        PopupManager.GetPopup<PopupAttendance>()!.OnClickClaim();
        game.Play(3);

        Assert.Equal((1, true), (Attendance.Day, Attendance.IsReward));
    });

    /// <summary>
    /// Also read after the popup has closed, so GetPopup must still return it then.
    /// </summary>
    static int Stamps => PopupManager.GetPopup<PopupAttendance>()!.Object.GetAllBelow<SlotAttendance>()
        .Count(slot => slot.Object.FindBelow("goComplete")!.IsActiveSelf);
}
