namespace Thornvale.Game.Ui;

/// <summary>The calendar of daily gifts. It has no look yet.</summary>
public sealed partial class PopupAttendance : PopupBase
{
    static PopupAttendance() => StaticState.ResetBy(ResetDailyShow);

    /// <summary>It has opened by itself today.</summary>
    public static bool dailyShow { get; set; }

    public static void ResetDailyShow() => dailyShow = false;
}
