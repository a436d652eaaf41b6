using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Services;

/// <content>The login step: offline reward and attendance.</content>
public sealed partial class TimeManager
{
    /// <summary>Opens the day's attendance, unless it has been offered or taken.</summary>
    public static void CheckAttendance()
    {
        if (!MayShowAttendance() || PopupManager.CheckAndGetPopUp(ePopupType.ATTENDANCE) == null) return;
        DelayAction(1.5f, ShowAttendance);
    }

    /// <summary>Offers the offline reward if the absence was long enough.</summary>
    /// <remarks>The popup stamps the time when the reward is taken.</remarks>
    public static void CheckOfflineReward()
    {
        var theme = PDManager.Theme;
        if (MinutesAway(theme) > 0) DelayAction(.5f, () => ShowOfflineReward(theme));
        else if (theme == eGameTheme.DREAM) PDManager.NormalThemeData.Profile.LastDreamConnectTimeSecond = Seconds;
        else PDManager.Data.Profile.LastConnectTimeSecond = Seconds;
    }

    static IEnumerator<Pause> OnLoginProcess()
    {
        while (!GameScenes.IsGame) yield return Pause.RealSeconds(1);

        PDManager.NormalThemeData.Purchase.TidyPurchaseData();
        CheckOfflineReward();
        CheckAttendance();
        OnNextDay.Add(PopupAttendance.ResetDailyShow);
        OnNextDay.Add(CheckAttendance);
    }

    /// <summary>The capped minutes of absence; 0 if they earn no reward.</summary>
    static long MinutesAway(eGameTheme theme)
    {
        bool isDream = theme == eGameTheme.DREAM;
        long since = isDream ? PDManager.NormalThemeData.Profile.LastDreamConnectTimeSecond : PDManager.Data.Profile.LastConnectTimeSecond;
        if (since == 0 || !isDream && !ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.OFFLINE_REWARD)) return 0;

        long minutes = Math.Clamp((Seconds - since) / 60, 0, SpecCall.Option(eOption.OFFLINE_REWARD_MAX_TIME) * 60);
        return minutes > SpecCall.Option(eOption.OFFLINE_REWARD_TIME) ? minutes : 0;
    }

    /// <summary>Recomputes the minutes, because the reward may have been claimed since the check.</summary>
    static void ShowOfflineReward(eGameTheme theme)
    {
        if (!PopupManager.IsOpened(ePopupType.OFFLINE_REWARD) && MinutesAway(theme) is > 0 and var minutes)
            PopupManager.Show<PopupOfflineReward>()?.SetRewardInfo(minutes, theme);
    }

    static bool MayShowAttendance() =>
        !PopupAttendance.dailyShow && PDManager.Theme == eGameTheme.NORMAL
        && PDManager.Data.Profile.AttendanceData is not { IsReward: true } && ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.ATTENDANCE);

    static void ShowAttendance()
    {
        // Another check may have been faster. The mark is set here and not before the delay, which a new synchronisation drops.
        if (!MayShowAttendance()) return;
        PopupAttendance.dailyShow = true;
        if (PopupManager.IsOpened(ePopupType.OFFLINE_REWARD)) PopupManager.AddLayer(ePopupType.ATTENDANCE);
        else PopupManager.Show(ePopupType.ATTENDANCE);
    }
}
