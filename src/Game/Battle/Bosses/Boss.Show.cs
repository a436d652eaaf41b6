using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <content>What the entrances and ends of all bosses are made of.</content>
public partial class Boss
{
    protected const float EffectTime = 3, SpeechTime = 3;

    const string Entrance = "ShowBossSequence", End = "DespawnMonster";
    const float SlowMotion = .05f, SlowTime = .1f, LyingTime = 1.5f;

    // The modules that the boss's template gets.
    internal virtual Type StateMachine => typeof(EnemyFSMModule);
    internal virtual Type StatModuleType => typeof(UnitStatModule);
    internal virtual Type UIModuleType => typeof(BossUIModule);

    /// <summary>Every tween of his entrance.</summary>
    protected TweenId AppearTween => new(GetType().Name, Id);

    /// <summary>Entrances move and hide it, while he himself stands where he will fight.</summary>
    protected SceneObject Body => Anim!.Object;

    public override void ClearUnit()
    {
        base.ClearUnit();
        Tweens.Kill(AppearTween);
        StopRoutine(Entrance);
        StopRoutine(End);
    }

    protected static void WatchHero() => CameraManager.Follower.SetTarget(InGameManager.Hero!.trUnit);

    protected void WatchHim() => CameraManager.Follower.SetTarget(trUnit);

    protected void StartEntrance(IEnumerator<Pause> steps) => StartRoutine(steps, Entrance);

    /// <param name="lastWords">Null for one whose fall doesn't stop the battle.</param>
    protected void StartEnd(string? lastWords, eSpeechBubbleSpeakerType speaker)
    {
        if (Object.IsActive) StartRoutine(DespawnMonster(lastWords, speaker), End);
    }

    /// <summary>An object that goes with a named place of his figure.</summary>
    protected SceneObject AddSpot(string name)
    {
        var spot = new SceneObject(name, Body);
        spot.Add<FigureBone>().Bone = name;
        return spot;
    }

    /// <summary>Whoever felled him, and without any bonus.</summary>
    /// <returns>The gold among it.</returns>
    protected long GiveDrops(string at, string detail)
    {
        long gold = 0;
        foreach (var drop in ListSpecDrop)
        {
            if (Dice.Rules.Next(10000) >= drop.probability || SpecCall.GetItemById(drop.item_id) is not { } item) continue;
            if (item.id == (int)eCurrencyType.GOLD) gold += drop.item_count;
            ItemSystem.AddItem(item.id, drop.item_count, at, detail);
            DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, item, 1, Position);
        }
        return gold;
    }

    /// <summary>The blow is heard alone.</summary>
    protected void Fall()
    {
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
            CreateDialogue(lastWords, speaker, SpeechTime);
            yield return Pause.Seconds(SlowTime);
            TimeManager.SetMultTimeScale(1);
            BGManager.SetBlackOutFrontBG(false, .5f);
        }
        yield return Pause.Seconds(LyingTime);
        ShowDeathEffect(2);
        InGameManager.Battle?.DespawnEnemy(this);
    }
}
