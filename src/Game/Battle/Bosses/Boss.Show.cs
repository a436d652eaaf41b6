using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <content>Shared steps of entrances and death sequences.</content>
public partial class Boss
{
    protected const float EffectTime = 3, SpeechTime = 3;

    const string Entrance = "ShowBossSequence", End = "DespawnMonster";
    const float SlowMotion = .05f, SlowTime = .1f, LyingTime = 1.5f;

    // The modules that the boss's template gets.
    internal virtual Type StateMachine => typeof(EnemyFSMModule);
    internal virtual Type StatModuleType => typeof(UnitStatModule);
    internal virtual Type UIModuleType => typeof(BossUIModule);

    /// <summary>The id of every tween of the entrance.</summary>
    protected TweenId AppearTween => new(GetType().Name, Id);

    /// <summary>The figure's object. Entrances move and hide it while the root stays at the fighting position.</summary>
    protected SceneObject Body => Anim!.Object;

    public override void ClearUnit()
    {
        base.ClearUnit();
        Tweens.Kill(AppearTween);
        StopRoutine(Entrance);
        StopRoutine(End);
    }

    protected static void WatchHero() => CameraManager.Follower.SetTarget(InGameManager.Hero!.trUnit);

    protected void WatchBoss() => CameraManager.Follower.SetTarget(trUnit);

    protected void StartEntrance(IEnumerator<Pause> steps) => StartRoutine(steps, Entrance);

    /// <param name="lastWords">The death line, said in slow motion; empty for slow motion alone, null for neither.</param>
    protected void StartEnd(string? lastWords, eSpeechBubbleSpeakerType speaker)
    {
        if (Object.IsActive) StartRoutine(DespawnMonster(lastWords, speaker), End);
    }

    /// <summary>Creates an object that follows a named spot of the figure.</summary>
    protected SceneObject AddSpot(string name)
    {
        var spot = new SceneObject(name, Body);
        spot.Add<FigureBone>().Bone = name;
        return spot;
    }

    /// <summary>Enters DEATH and replaces all enemy sounds by the death sound.</summary>
    protected void Fall()
    {
        // A strong hero is faster than the notice of the boss's arrival.
        PopupManager.DropNotice(ePopupType.ISLAND_ALARM);
        fsmModule?.ChangeState(eUnitState.DEATH);
        SoundManager.StopEnemySFX();
        SoundManager.PlaySFX(SFX.sfx_enemy_boss_death);
    }

    IEnumerator<Pause> DespawnMonster(string? lastWords, eSpeechBubbleSpeakerType speaker)
    {
        if (lastWords is not null)
        {
            TimeManager.SetMultTimeScale(SlowMotion);
            BGManager.SetBlackOutFrontBG(true, .1f);
            InGameUI.CutScene?.PlayerStageClear();
            if (lastWords.Length > 0) CreateDialogue(lastWords, speaker, SpeechTime);
            yield return Pause.Seconds(SlowTime);
            TimeManager.SetMultTimeScale(1);
            BGManager.SetBlackOutFrontBG(false, .5f);
        }
        yield return Pause.Seconds(LyingTime);
        ShowDeathEffect(2);
        InGameManager.Battle?.DespawnEnemy(this);
    }
}
