using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>A boss that a <see cref="BreakBattleController"/> can break: it turns grey, shakes and starts no skill for a while.</summary>
public abstract class BreakableBoss : ScoredBoss
{
    public const string CTS_BREAK = "break", CTS_BREAK_TIMER = "break_timer";
    const string BreakEffect = "FX_Boss_Break";
    const float ShakeInterval = .2f;
    static readonly Color Grey = new(125 / 255f, 125 / 255f, 125 / 255f);

    FXHandle goFxBreak;

    /// <summary>Outlasts the visible break by one shake interval; only then do skills start again.</summary>
    public bool isBreaking { get; private set; }

    /// <summary>Seconds of the break that are left.</summary>
    public float breakingTime { get; private set; }

    /// <summary>True while the break is visible and time is slow.</summary>
    public bool IsStunnedByBreak { get; private set; }

    /// <summary>The length of a break.</summary>
    public abstract float BreakSeconds { get; }

    public override void Init()
    {
        base.Init();
        (isBreaking, breakingTime) = (false, 0);
        ShowBroken(false);
    }

    public override void ClearUnit()
    {
        base.ClearUnit();
        (isBreaking, breakingTime) = (false, 0);
        goFxBreak.Despawn();
    }

    /// <summary>The visible break, on real time. Steps during which the game is paused do not count.</summary>
    public async GameTask Break()
    {
        var token = NewToken(CTS_BREAK);
        CurPlayingSkill?.Clear();
        ShowBroken(true);

        int steps = (int)Math.Round(BreakSeconds / TimeManager.CloverTimeScale / ShakeInterval, 3) - 1;
        while (steps > 0)
        {
            if (TimeManager.BaseTimeScale != 0)
            {
                steps--;
                _ = Anim!.ShakeBody();
            }
            await Wait.RealSeconds(ShakeInterval, token);
        }

        ShowBroken(false);
        (InGameManager.Battle as BreakBattleController)?.EndBreak();
    }

    /// <summary>The slow motion of the break does not slow this timer; the clover and a pause affect it.</summary>
    public async GameTask BreakTimerOn()
    {
        var token = NewToken(CTS_BREAK_TIMER);
        (isBreaking, breakingTime) = (true, BreakSeconds);
        while (breakingTime > 0)
        {
            breakingTime -= Time.RealDelta * TimeManager.CloverTimeScale * TimeManager.BaseTimeScale;
            await Wait.EndOfFrame(token);
        }
        (isBreaking, breakingTime) = (false, 0);
    }

    protected virtual void ShowBrokenPose(bool isBroken)
    {
        Body.GetBelow<Figure>(includeInactive: true)!.Tint = isBroken ? Grey : Color.White;
        // The state machine becomes idle as soon as it notices that the skill was dropped.
        Anim!.idleName = isBroken ? Anim.StunName : nameof(eAnimKey.Idle);
        Anim.PlayIdle();
    }

    void ShowBroken(bool isBroken)
    {
        IsStunnedByBreak = isBroken;
        ShowBrokenPose(isBroken);
        goFxBreak.Despawn();
        if (!isBroken) return;

        var effect = FXManager.PoolSpawnFx(BreakEffect);
        effect.WorldPosition = DialogueAnchor?.WorldPosition ?? Position;
        goFxBreak = new FXHandle(effect);
    }

    CancellationToken NewToken(string name)
    {
        this.CancelTask(name);
        return this.GetTaskToken(name);
    }
}
