/*
 * Draws one day of the attendance week by comparing its row's id with the day and claim flag in
 * the player's profile. SetData binds the row and redraws through UpdateData, while OnClaim
 * changes the marks directly after a claim.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Attendance;

/// <summary>One attendance day: upcoming, claimable or claimed.</summary>
public sealed class SlotAttendance : Component
{
    const int LastDay = 7;

    CellItemView itemView = null!;
    Label textDay = null!, txtFreeCoinCount = null!;
    SceneObject goOn = null!, goToday = null!, goComplete = null!, goFreeCoin = null!;
    Animator animatorComplete = null!;

    public static bool IsWeekComplete => Attendance is { Day: LastDay, IsReward: true };

    public SpecAttendance? Spec { get; private set; }

    static AttendanceData Attendance => PDManager.Data.Profile.AttendanceData;

    /// <summary>
    /// An empty slot is not claimable, because a null id equals no day.
    /// </summary>
    public bool CanGetReward() => Spec?.id == Attendance.Day && !Attendance.IsReward;

    /// <param name="specData">Null hides the slot.</param>
    public void SetData(SpecAttendance? specData)
    {
        Spec = specData;
        Object.SetActive(specData is not null);
        UpdateData();
    }

    public void UpdateData()
    {
        if (Spec is not { } row) return;

        bool isDue = CanGetReward();
        itemView.InitCell(eItemCellViewType.REWARD, new RewardData(row.reward_id, row.reward_count));
        textDay.TextLocalize(row.id == Attendance.Day && !IsWeekComplete ? "Attendance_Today" : "Attendance_Day", row.id);
        goOn.SetActive(!isDue);
        goToday.SetActive(isDue);
        // On day 3, before the claim, rows 1 and 2 are stamped and row 3 is due; after it, row 3
        // is stamped too. Once day 7 is claimed no row is stamped, so a redraw shows a fresh week.
        goComplete.SetActive(row.id <= Attendance.Day && !isDue && !IsWeekComplete);
        goFreeCoin.SetActive(row.free_coin_count > 0);
        txtFreeCoinCount.Text = row.free_coin_count.ToString();
    }

    /// <summary>Plays the reward's flight and the completion stamp.</summary>
    public void OnClaim()
    {
        if (Spec is not { } row) return;

        Fly(row.reward_id, row.reward_count);
        if (row.free_coin_count > 0) Fly((int)eCurrencyType.FREE_COIN, row.free_coin_count);
        // Set by hand, because after the seventh claim UpdateData would remove the stamp instead
        // of showing it.
        goOn.SetActive(true);
        goToday.SetActive(false);
        goComplete.SetActive(true);
        animatorComplete.Play("Complete");
    }

    void Fly(int item, long amount) => Utils.CreateDroppedItemForUI(SpecCall.GetItemById(item)!, itemView.Object.WorldPosition, amount);
}
