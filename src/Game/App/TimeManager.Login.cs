namespace Thornvale.Game.App;

/// <content>What waits for a player who comes back.</content>
public sealed partial class TimeManager
{
    /// <summary>Opens the day's attendance, unless it has been offered or taken.</summary>
    public static void CheckAttendance()
    {
        if (!MayShowAttendance() || PopupManager.CheckAndGetPopUp(ePopupType.ATTENDANCE) == null) return;
        DelayAction(1.5f, ShowAttendance);
    }

    /// <summary>Offers what the hero earned since the last time, if that was long enough ago.</summary>
    public static void CheckOfflineReward()
    {
        if (Player is not { } player) return;
        if (InGameManager.Theme == eGameTheme.DREAM)
        {
            var profile = player.NormalThemeProfile;
            if (!HasOfflineReward(profile.LastDreamConnectTimeSecond, eGameTheme.DREAM)) profile.LastDreamConnectTimeSecond = Seconds;
        }
        else
        {
            var profile = player.Profile;
            bool isOpen = ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.OFFLINE_REWARD);
            if (!isOpen || !HasOfflineReward(profile.LastConnectTimeSecond, eGameTheme.NORMAL)) profile.LastConnectTimeSecond = Seconds;
        }
    }

    static IEnumerator<Pause> OnLoginProcess()
    {
        while (!GameScenes.IsGame) yield return Pause.RealSeconds(1);

        Player?.TidyPurchaseData();
        CheckOfflineReward();
        CheckAttendance();
        OnNextDay.Add(PopupAttendance.ResetDailyShow);
        OnNextDay.Add(CheckAttendance);
    }

    /// <summary>If so, its popup opens in a moment and stamps the time when the reward is taken.</summary>
    static bool HasOfflineReward(long since, eGameTheme theme)
    {
        if (since == 0) return false;
        long most = SpecCall.Option(eOption.OFFLINE_REWARD_MAX_TIME) * 60;
        long minutes = Math.Clamp((Seconds - since) / 60, 0, most);
        if (minutes <= SpecCall.Option(eOption.OFFLINE_REWARD_TIME)) return false;

        DelayAction(.5f, () => ShowOfflineReward(minutes, theme));
        return true;
    }

    static void ShowOfflineReward(long minutes, eGameTheme theme)
    {
        if (PopupManager.IsOpened(ePopupType.OFFLINE_REWARD)) return;
        PopupManager.Show(ePopupType.OFFLINE_REWARD);
        PopupManager.GetPopup<PopupOfflineReward>()?.SetRewardInfo(minutes, theme);
    }

    static bool MayShowAttendance() =>
        Player is { } player && !PopupAttendance.dailyShow && InGameManager.Theme == eGameTheme.NORMAL
        && player.Profile.AttendanceData is not { IsReward: true } && ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.ATTENDANCE);

    static void ShowAttendance()
    {
        // Another check may have been faster. The mark is set here and not before the delay, which a new synchronisation drops.
        if (!MayShowAttendance()) return;
        PopupAttendance.dailyShow = true;
        if (PopupManager.IsOpened(ePopupType.OFFLINE_REWARD)) PopupManager.AddLayer(ePopupType.ATTENDANCE);
        else PopupManager.Show(ePopupType.ATTENDANCE);
    }
}
