namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// Counts down: a skill until it may be used again, a battle until its time is up. New ones count as done. Each start ends the count
/// before it, silently.
/// </summary>
/// <param name="coolTime">In seconds.</param>
/// <param name="coolFunk">Asked for the length at each start, when it isn't fixed.</param>
public sealed class CoolTimeModel(float coolTime, eTimeCheckType type, Func<float>? coolFunk)
{
    Callbacks? started, done;
    bool _isPaused;
    int counts;

    public Callbacks OnCoolStart { get => started ??= new Callbacks(); set => started = value; }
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
        int mine = ++counts;
        LeftCoolTime = GetCoolTime();
        started?.Raise();
        while (LeftCoolTime > 0)
        {
            await Wait.EndOfFrame();
            if (mine != counts) return;
            if (!_isPaused) LeftCoolTime -= FrameTime();
        }
        done?.Raise();
    }

    public void Pause() => _isPaused = true;
    public void Resume() => _isPaused = false;

    /// <summary>Not done, and never will be, until it starts anew.</summary>
    public void Stop()
    {
        counts++;
        _isPaused = true;
    }

    /// <summary>Done; a running count tells so in the next frame.</summary>
    public void ResetCoolTime() => LeftCoolTime = 0;

    float FrameTime() => type switch
    {
        eTimeCheckType.SCALED => Time.Delta,
        eTimeCheckType.ONLY_CLOVERBUFF => Time.RealDelta * TimeManager.CloverTimeScale * TimeManager.BaseTimeScale,
        _ => Time.RealDelta,
    };
}
