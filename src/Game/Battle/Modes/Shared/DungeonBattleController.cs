using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>
/// The base of modes that are entered for one attempt and then return to the main stage. It owns the two endings, of which only the
/// first one reached runs. A subclass sets a <see cref="DungeonBattleData"/> in <c>Init</c>, spawns its enemies and calls
/// <see cref="Victory"/>.
/// </summary>
public abstract class DungeonBattleController : BattleController
{
    protected const string Died = "Die", TimedOut = "Timeout";

    const float DefeatDelay = 2, BlackOutTime = .5f, EnterSpeechTime = 2;

    /// <summary>Seconds from the victory to the rewards.</summary>
    protected virtual float VictoryDelay => 1.5f;

    /// <summary>The reason that analytics get for a failure.</summary>
    protected virtual string FailReason => Dungeon.GetTimer() is { Done: true } ? TimedOut : Died;

    /// <summary>The key prefix of the hero's line in the main stage after a failure; null for none.</summary>
    protected virtual string? FailSpeechKey => null;

    protected DungeonBattleData Dungeon => (DungeonBattleData)StageData!;

    protected bool IsLastWave => Dungeon.Wave == Dungeon.GetMaxWave();

    /// <summary>The fight is still on, and the wave's last enemy has left the field.</summary>
    protected bool IsFieldEmpty => State != eBattleState.END && UnitSpawner.ListSpawnedUnit.Count == 0 && !UnitSpawner.IsProgressing;

    /// <summary>Ends the fight, plays <see cref="PlayVictory"/> and clears the stage.</summary>
    public void Victory()
    {
        if (!TryEnd()) return;
        TimeManager.SetMultTimeScale(1);
        _ = DoEndSequence(NewToken(CTS_PROGRESS));
    }

    /// <summary>Ends the fight, plays <see cref="PlayDefeat"/> and returns to the main stage with the failure popup.</summary>
    public override async GameTask Fail()
    {
        string reason = FailReason;
        if (!TryEnd()) return;
        await PlayDefeat(NewToken(CTS_PROGRESS));

        var stage = Dungeon.SpecStage!;
        LogManager.DUNGEON_END(InGameManager.BattleMode.ToString(), stage.stage_order, "Fail", "NONE", reason, "No", "NONE");
        if (PopupManager.CheckAndGetPopUp(ePopupType.DUNGEON_FAIL) is IDungeonFailPopup popup) popup.SetData(stage, Dungeon.DungeonType);
        else Log.Error($"The popup {ePopupType.DUNGEON_FAIL} is missing.");
        DungeonBattleData.ReturnToStage(ePopupType.DUNGEON_FAIL, FailSpeechKey);
    }

    /// <summary>Kills the hero, which leads to <see cref="Fail"/>.</summary>
    public override void TimerOut() => hero.ForceKill();

    /// <summary>The hero says one of the texts whose keys contain this.</summary>
    protected static void Say(string key, float seconds = EnterSpeechTime, bool isForced = false) => AutoSpeechSystem.CreateDialogue(
        SpecCall.GetRandomLocalize(key), seconds, eSpeechBubbleOrderLevel.TWO, isForced, eSpeechBubbleType.NORMAL);

    /// <summary>Puts the surviving enemies into DEATH without rewards.</summary>
    protected static void DropSurvivors()
    {
        foreach (var enemy in UnitSpawner.ListAlivedEnemy)
        {
            enemy.Module<UnitUIModule>()?.HPBarOff();
            enemy.fsmModule?.ChangeState(eUnitState.DEATH);
        }
    }

    /// <summary>Places enemies at random between two x, over the whole depth of the field.</summary>
    protected static void Scatter(List<UnitBase> enemies, float fromX, float toX)
    {
        const float depth = 10;
        foreach (var enemy in enemies) enemy.Object.WorldPosition = new Vector3(Dice.Rules.Next(fromX, toX), 0, Dice.Rules.Next(-depth, depth));
    }

    /// <summary>The unit runs to the right, through everything, until it is set idle.</summary>
    protected static void StartWalk(UnitBase unit)
    {
        unit.fsmModule!.ChangeState(eUnitState.STAGE_MOVE);
        unit.SetCollider(false);
    }

    /// <summary>Spawns the current wave's boss without an entrance, this far to the right of the field's middle.</summary>
    protected Boss SpawnWaveBoss(float x)
    {
        var boss = UnitSpawner.SpawnBoss(Dungeon.CurWaveSpawn, false) ?? throw new InvalidOperationException("A boss wave needs exactly one spawn row.");
        boss.Object.WorldPosition = InGameManager.BattleRootPos + new Vector3(x, 0, 0);
        return boss;
    }

    /// <summary>Moves the hero from this x to the origin, and starts the fight.</summary>
    /// <param name="arrivalX">He stops here, where the fight begins after a rest.</param>
    protected async GameTask WalkIn(float fromX, float seconds, float arrivalX, float rest, Action? onArrived = null)
    {
        var token = NewToken(CTS_PROGRESS);
        PauseFight();
        StartForcedWalkIn(fromX, seconds);
        await Wait.Until(() => hero.Position.X > arrivalX, token);

        EndForcedWalkIn();
        onArrived?.Invoke();
        await Wait.Seconds(rest, token);

        CameraManager.Follower.SetOffsetZero();
        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        StartFight();
    }

    /// <summary>He passes through walls on the way.</summary>
    void StartForcedWalkIn(float x, float seconds)
    {
        CurBG!.SetColliderActive(false);
        hero.Object.WorldPosition = new Vector3(x, 0, 0);
        CameraManager.Follower.SetForceFollow();
        hero.Anim!.PlayMove();
        hero.Anim.SetFlip(false);
        hero.Anim.SetFlipLock(true);
        _ = hero.ForceMove(Vector3.Zero, seconds);
        CameraManager.SetSmooth(eCameraSmooth.HARD);
    }

    void EndForcedWalkIn()
    {
        CurBG!.SetColliderActive(true);
        hero.Anim!.SetFlipLock(false);
        hero.CancelForceMove();
        hero.Anim.PlayIdle();
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
    }

    /// <summary>Units stop acting and the timer stands still.</summary>
    protected void PauseFight()
    {
        SetState(eBattleState.READY);
        Dungeon.GetTimer()?.Pause();
    }

    /// <summary>Ends the entrance: units act, the timer runs, the stage's music plays.</summary>
    protected void StartFight()
    {
        SetState(eBattleState.BATTLE);
        Dungeon.GetTimer()?.Resume();
        UpdateBGM();
    }

    /// <summary>What is shown between the victory and the rewards. The hero is already idle.</summary>
    protected virtual async GameTask PlayVictory(CancellationToken token) => await Wait.Seconds(VictoryDelay, token);

    /// <summary>What is shown between the defeat and the way back.</summary>
    protected virtual async GameTask PlayDefeat(CancellationToken token) => await Wait.Seconds(DefeatDelay, token);

    bool TryEnd()
    {
        if (State == eBattleState.END) return false;
        CloseWave();
        SetState(eBattleState.END);
        Dungeon.GetTimer()?.Stop();
        return true;
    }

    async GameTask DoEndSequence(CancellationToken token)
    {
        IsInEndProcess = true;
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
        await PlayVictory(token);
        _ = Dungeon.ClearStage(null);
        BGManager.SetBlackOutBackBG(false, BlackOutTime);
        BGManager.SetBlackOutFrontBG(false, BlackOutTime);
    }
}
