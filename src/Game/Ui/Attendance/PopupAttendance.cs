using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Attendance;

/// <summary>Seven daily rewards. Today's can be claimed once; after the seventh the week starts over.</summary>
[Popup(ePopupType.ATTENDANCE)]
public sealed class PopupAttendance : PopupBase
{
    const float DaySeconds = .8f, WeekSeconds = 2, SlotPop = 1.12f;

    List<SlotAttendance> listAttendance = null!;
    SceneObject goClaimBtn = null!, goTabToClose = null!, animReset = null!;
    CountdownText textTimer = null!;
    bool isClaiming;

    static PopupAttendance() => StaticState.ResetBy(ResetDailyShow);

    /// <summary>True once the popup has opened automatically today.</summary>
    public static bool dailyShow { get; set; }

    SlotAttendance? TargetSlot => listAttendance.Find(static slot => slot.CanGetReward());

    public static void ResetDailyShow() => dailyShow = false;

    public override void Show()
    {
        if (PDManager.Theme == eGameTheme.DREAM)
        {
            Hide();
            return;
        }

        base.Show();
        animReset.SetActive(false);
        UpdateView();
    }

    protected override void Enabled() => Subscribe(TimeManager.OnNextDay, UpdateView);

    public void UpdateView()
    {
        for (int i = 0; i < listAttendance.Count; i++) DrawSlot(i);
        DrawClaim();
    }

    /// <summary>One step of the week-reset animation. The index after the last day redraws the claim button.</summary>
    public void UpdateCell(int index)
    {
        if (index >= listAttendance.Count)
        {
            DrawClaim();
            return;
        }

        DrawSlot(index);
        Utils.TweenBounceObject(listAttendance[index].Object, SlotPop);
    }

    public void OnCheckTimer() => textTimer.Follow(static () => TimeSpan.FromSeconds((long)(TimeManager.Tomorrow - TimeManager.Now).TotalSeconds));

    public void OnClickClaim()
    {
        // Runs a pending day change first, or the reward would count as yesterday's.
        TimeManager.CheckNextDay();
        if (!isClaiming && TargetSlot is { } slot) _ = TryGetReward(slot);
    }

    /// <summary>Plays the animation that starts the week over.</summary>
    public void OnReset() => animReset.SetActive(true);

    void DrawSlot(int index) => listAttendance[index].SetData(SpecDataManager.Instance!.SpecAttendance.Get(index + 1));

    void DrawClaim()
    {
        goClaimBtn.SetActive(TargetSlot is not null);
        goTabToClose.SetActive(TargetSlot is null);
        OnCheckTimer();
    }

    async GameTask TryGetReward(SlotAttendance slot)
    {
        if (!await Claim(slot.Spec!))
        {
            OnClickClose();
            return;
        }

        slot.OnClaim();
        SoundManager.PlaySFX(SFX.sfx_reward);
        DrawClaim();
        if (SlotAttendance.IsWeekComplete) OnReset();
        if (IsOpen) CloseAfter(Pause.Seconds(SlotAttendance.IsWeekComplete ? WeekSeconds : DaySeconds));
    }

    async GameTask<bool> Claim(SpecAttendance day)
    {
        isClaiming = true;
        try
        {
            return await AttendanceReward.Claim(day);
        }
        finally
        {
            isClaiming = false;
        }
    }
}
