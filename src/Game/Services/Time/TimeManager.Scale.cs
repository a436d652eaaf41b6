namespace Thornvale.Game.Services;

/// <content>The time scale: the product of four factors, or 0 while the network is not settled.</content>
public sealed partial class TimeManager
{
    /// <summary>Set by pausing screens and tutorials.</summary>
    public static float BaseTimeScale { get; private set; } = 1;

    /// <summary>The clover speed buff; never below 1.</summary>
    public static float CloverTimeScale { get; private set; } = 1;

    /// <summary>Set by battles for slow motion.</summary>
    public static float MultTimeScale { get; private set; } = 1;

    public static float StageSelectTimeScale { get; private set; } = 1;

    /// <summary>False while a request is being retried; the time scale is then 0.</summary>
    public static bool IsNetworkFine => isNetworkFine;

    public static void SetBaseTimeScale(float t)
    {
        BaseTimeScale = UserConfig.TimeScaleBase * t;
        RefreshTimeScale();
    }

    public static void SetMultTimeScale(float t)
    {
        MultTimeScale = UserConfig.TimeScaleMult * t;
        RefreshTimeScale();
    }

    public static void SetStageSelectTimeScale(float t)
    {
        StageSelectTimeScale = t;
        RefreshTimeScale();
    }

    public static void SetCloverTimeScale(float t)
    {
        CloverTimeScale = Math.Max(1, t);
        RefreshTimeScale();
    }

    public static void SetNetworkState(bool active)
    {
        isNetworkFine = active;
        RefreshTimeScale();
    }

    public static void RefreshTimeScale() =>
        Time.Scale = isNetworkFine ? BaseTimeScale * CloverTimeScale * MultTimeScale * StageSelectTimeScale : 0;
}
