using JetBrains.Annotations;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// A count-down for skill cool-downs and battle timers. A new one counts as done. Each start cancels the previous count-down without
/// raising <see cref="OnCoolDone"/>.
/// </summary>
/// <param name="coolTime">In seconds.</param>
/// <param name="coolFunk">If set, supplies the length at each start.</param>
public sealed class CoolTimeModel(float coolTime, eTimeCheckType type, Func<float>? coolFunk)
{
    readonly Restartable counts = new();
    Callbacks? started, done;
    bool _isPaused;

    [PublicAPI] public Callbacks OnCoolStart { get => started ??= new Callbacks(); set => started = value; }
    public Callbacks OnCoolDone { get => done ??= new Callbacks(); set => done = value; }

    /// <summary>The fixed length.</summary>
    public float CoolTime => coolTime;

    public float LeftCoolTime { get; private set; }
    public bool Done => LeftCoolTime <= 0;

    /// <summary>From 0 at the start to 1.</summary>
    public float Progress => GetCoolTime() is > 0 and var length ? Math.Clamp(1 - LeftCoolTime / length, 0, 1) : 1;

    public float GetCoolTime() => coolFunk?.Invoke() ?? coolTime;

    public void SetCoolDown()
    {
        _isPaused = false;
        _ = CoolDown();
    }

    public async GameTask CoolDown()
    {
        var run = counts.Begin();
        LeftCoolTime = GetCoolTime();
        started?.Raise();
        while (LeftCoolTime > 0)
        {
            if (!await run.EndOfFrame()) return;
            if (!_isPaused) LeftCoolTime -= FrameTime();
        }
        done?.Raise();
    }

    public void Pause() => _isPaused = true;
    public void Resume() => _isPaused = false;

    /// <summary>Cancels the count-down. The remaining time is kept and <see cref="OnCoolDone"/> is not raised.</summary>
    public void Stop()
    {
        counts.End();
        _isPaused = true;
    }

    /// <summary>Sets the remaining time to zero. A running count-down raises <see cref="OnCoolDone"/> in the next frame.</summary>
    public void ResetCoolTime() => LeftCoolTime = 0;

    float FrameTime() => type switch
    {
        eTimeCheckType.SCALED => Time.Delta,
        eTimeCheckType.ONLY_CLOVERBUFF => Time.RealDelta * TimeManager.CloverTimeScale * TimeManager.BaseTimeScale,
        _ => Time.RealDelta,
    };
}
