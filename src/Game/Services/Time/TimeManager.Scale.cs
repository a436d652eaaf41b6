namespace Thornvale.Game.Services;

/// <content>How fast the game runs: four factors, and a halt while the network is not settled.</content>
public sealed partial class TimeManager
{
    /// <summary>Pausing screens and tutorials.</summary>
    public static float BaseTimeScale { get; private set; } = 1;

    /// <summary>The clover's speed; never below 1.</summary>
    public static float CloverTimeScale { get; private set; } = 1;

    /// <summary>Slow motion of battles.</summary>
    public static float MultTimeScale { get; private set; } = 1;

    public static float StageSelectTimeScale { get; private set; } = 1;

    /// <summary>False while a request to the server is in trouble; the game then stands still.</summary>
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
