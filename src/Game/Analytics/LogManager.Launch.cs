/*
 * Reports how far a launch has come: PROGRESS and LOADING_PROGRESS pass their step straight to
 * MerrowEvent, while INITIAL_LAUNCH_FUNNEL goes through Report and so can also reach the
 * platform's service.
 */
using Thornvale.Game.App;

namespace Thornvale.Game.Analytics;

/// <content>Launch progress and the funnel of the first missions.</content>
public sealed partial class LogManager
{
    // The endpoint's reports match these labels letter by letter.
    static readonly string[] FunnelSteps =
    [
        "00. App Launched", "01. Login Sucess", "02. Loading Resources Finished", "03. First Cutscene Started", "04. Dialogue Started",
        "05. Dialogue  Ended",
    ];

    public static void PROGRESS(int step) => Attempt("PROGRESS", () => MerrowEvent.ReportProgress(step, PDManager.IsNewUser));

    public static void LOADING_PROGRESS(int step) => Attempt("LOADING_PROGRESS", () =>
        MerrowEvent.ReportLoadingProgress(step, SplashManager.RESPONSE_TIME, SplashManager.RESPONSE_OK_COUNT, SplashManager.RESPONSE_FAIL_COUNT));

    /// <summary>
    /// Indexes 0 to 5 take a fixed label; 6 gives "06 Guide Quest_00 Finished" and 7 "07 Guide
    /// Quest_01 Finished". The session count is 0 until the player's data is loaded.
    /// </summary>
    public static void INITIAL_LAUNCH_FUNNEL(int index) => Report("INITIAL_LAUNCH_FUNNEL", () =>
    [
        ("step", FunnelSteps.ElementAtOrDefault(index) ?? $"{index:D2} Guide Quest_{index - FunnelSteps.Length:D2} Finished"),
        ("count", PDManager.IsInitialized ? PDManager.NormalThemeData.Profile.TotalSessionCount : 0),
        ("frame", (int)MathF.Ceiling(TimeManager.FrameCounter)),
    ]);
}
