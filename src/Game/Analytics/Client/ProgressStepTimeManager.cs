/*
 * Keeps a stored total of play time by adding the stretch since baseTime whenever the time is
 * asked for or the game pauses. Init creates the one tracker that GetTime reads, and resuming
 * moves baseTime forward so that the pause is not counted.
 */
namespace Thornvale.Game.Analytics;

/// <summary>Sums the time spent in the foreground over all runs.</summary>
public sealed class ProgressStepTimeManager : Component
{
    const string TotalKey = "__ProgressStepTotalTime";

    static readonly Setting<float> total = new(TotalKey, 0);

    static ProgressStepTimeManager? tracker;

    /// <summary>
    /// The Time.RealTotal up to which the total is already counted.
    /// </summary>
    double baseTime;

    static ProgressStepTimeManager() => StaticState.ResetBy(static () => tracker = null);

    public static void Init() => tracker = new SceneObject(TotalKey).Add<ProgressStepTimeManager>();

    /// <summary>In whole seconds; 0 before <see cref="Init"/>.</summary>
    public static int GetTime() => tracker == null ? 0 : (int)tracker.Accumulate();

    protected override void Enabled()
    {
        Subscribe(Loop.Current.App.Paused, () => Accumulate());
        Subscribe(Loop.Current.App.Resumed, () => baseTime = Time.RealTotal);
    }

    /// <summary>
    /// With a total of 100, a baseTime of 40 and a clock at 55, the total becomes 115 and baseTime
    /// 55. Without moving baseTime, the next call would add the same 15 seconds again.
    /// </summary>
    float Accumulate()
    {
        total.Value += (float)(Time.RealTotal - baseTime);
        baseTime = Time.RealTotal;
        return total.Value;
    }
}
