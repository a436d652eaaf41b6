using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The steps that the chapters' flows are made of. The n-th fight of a chapter is its n-th wave. Nothing in them can be skipped.</summary>
public abstract class ChapterBattleController : ScenarioBattleController
{
    protected static readonly Vector3[] StandardFormation = [new(10, 0, 4), new(10, 0, -4), new(5, 0, 4), new(5, 0, -4), new(0, 0, 4), new(0, 0, -4)];
    protected static readonly Vector3[] SplitFormation = [new(-5, 0, 4), new(-5, 0, 0), new(-5, 0, -4), new(5, 0, 4), new(5, 0, 0), new(5, 0, -4)];

    /// <summary>The player gets the stick and the skill buttons during fights.</summary>
    protected virtual bool HasControlPad => true;

    protected sealed override async GameTask Flow()
    {
        InGameUI.SetControlPadActive(false);
        SetScene(null);
        TimelineController.EquipAndPlayNextTimeline();
        await WaitForCutScene();
        await PlayRest();
        Victory();
    }

    /// <summary>What lies between the opening cut scene and the victory.</summary>
    protected abstract GameTask PlayRest();

    protected override void OnFieldCleared()
    {
        StageData!.AddWave();
        base.OnFieldCleared();
    }

    /// <summary>Fades to the next cut scene and plays it to its end.</summary>
    /// <param name="background">Null keeps the current one.</param>
    protected async GameTask PlayShort(string? background)
    {
        await FadeAndDo(() =>
        {
            HideHero();
            SetScene(background);
            TimelineController.EquipAndPlayNextTimeline();
        });
        await WaitForCutScene();
    }

    /// <param name="keptActor">Stays on the stage during the fight.</param>
    protected GameTask PlayBattle(Vector3[] formation, eScenarioActor? keptActor = null)
    {
        HideActors(keptActor);
        SpawnEventEnemy(formation, 0);
        return Fight();
    }

    /// <inheritdoc cref="PlayBattle"/>
    protected async GameTask PlayBossBattle(eScenarioActor? keptActor = null)
    {
        HideActors(keptActor);
        if (!IsBossAlive()) await SpawnBoss();
        await Fight();
    }

    /// <summary>Ends when the boss has made its entrance.</summary>
    protected async GameTask SpawnBoss()
    {
        InGameUI.BossBar?.Object.SetActive(true);
        var boss = SpawnWaveBoss(controlsBattle: true);
        await Wait.Until(() => !boss.BossSequencePending, FlowToken);
    }

    static void HideActors(eScenarioActor? keptActor)
    {
        if (keptActor is { } kept) ActorReference.DisableReferencesExcept(kept);
        else ActorReference.DisableReferencesAll();
    }

    async GameTask Fight()
    {
        ActiveEventHero(0, 0, 0);
        InGameUI.SetControlPadActive(HasControlPad);
        CameraManager.Follower.SetTarget(hero.trUnit);
        StartScriptedFight();
        await WaitForFight();
        InGameUI.SetControlPadActive(false);
        // A boss's death has left END, in which Victory would do nothing.
        SetState(eBattleState.READY);
    }
}
