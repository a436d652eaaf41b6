using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A fight whose boss has a break gauge. Skills empty it; at 0 the boss is helpless for a while and time slows down.</summary>
/// <param name="skillPoints">The option with the break points of a skill of the right element.</param>
/// <param name="guardianPoints">The same for a guardian.</param>
public abstract class BreakBattleController(eOption breakAmount, eOption breakTimeScale, eOption skillPoints, eOption guardianPoints)
    : DungeonBattleController, IBreakGauge
{
    const string BreakLines = "R_AttributeDungeon_Break_Dialogue_";
    const float ImpactTimeScale = .05f, ImpactSeconds = .025f, ImpactIntensity = .5f, SpeechSeconds = 5;

    public Callbacks OnStartBreak { get; } = new();

    public Callbacks OnEndBreak { get; } = new();

    /// <summary>What is left of the gauge.</summary>
    public int BreakPoint { get; private set; }

    public int FullBreakPoint => SpecCall.Option(breakAmount);

    /// <summary>Null until it has spawned.</summary>
    public BreakableBoss? Boss { get; protected set; }

    public int PointsOfSkill => SpecCall.Option(skillPoints);

    public int PointsOfGuardian => SpecCall.Option(guardianPoints);

    public override bool UsesPresets => true;
    public override bool HasGuardian => true;

    /// <summary>The stage's order is its element.</summary>
    public override int? CostumeElement => StageData?.SpecStage?.stage_order;

    protected virtual bool CanBreak => true;

    /// <summary>During a break this refills the gauge instead.</summary>
    public void TryAddBreakPoint(int point)
    {
        if (Boss is not { } boss || State == eBattleState.END || !CanBreak) return;

        BreakPoint = boss.isBreaking ? FullBreakPoint : Math.Clamp(BreakPoint - point, 0, FullBreakPoint);
        if (BreakPoint == 0) _ = StartBreak(boss);
    }

    /// <summary>Called by the boss when it recovers, and by subclasses at the start of the battle.</summary>
    public void EndBreak()
    {
        SoundManager.BgmPitchDefault();
        TimeManager.SetMultTimeScale(1);
        BGManager.SetBlackOutFrontBG(false, .5f);
        BreakPoint = FullBreakPoint;
        OnEndBreak.Raise();
    }

    async GameTask StartBreak(BreakableBoss boss)
    {
        SoundManager.PlaySFX(SFX.sfx_break);
        SoundManager.BgmPitchUp();
        OnStartBreak.Raise();
        CameraManager.BreakEffect(ImpactIntensity);
        TimeManager.SetMultTimeScale(ImpactTimeScale);
        BGManager.SetBlackOutFrontBG(true, .1f);
        Say(BreakLines, SpeechSeconds);

        // Last, because a very short break ends inside this call and must find the slow motion to undo.
        _ = boss.Break();
        _ = boss.BreakTimerOn();

        await Wait.Seconds(ImpactSeconds, this.GetTaskToken(CTS_PROGRESS));
        if (boss.IsStunnedByBreak) TimeManager.SetMultTimeScale(SpecCall.Option(breakTimeScale) * .001f);
    }
}
