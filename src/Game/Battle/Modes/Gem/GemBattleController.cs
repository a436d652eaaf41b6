/*
 * Escorts a carriage through a chain of ambushes. MoveStageIn brings the carriage in and awaits
 * the first GoToNextWave; after that, an emptied field leads from DespawnEnemy through
 * DoNextBattleAction to the next walk or to victory. A walk ends when hero and carriage have both
 * passed the shared goal, and only then does the fight open and the wave spawn. The carriage comes
 * from the enemy pool and belongs to this controller until Clear gives it back.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The gem dungeon: the hero escorts a carriage from ambush to ambush, and the enemies attack the carriage.</summary>
[BattleMode(eBattleMode.GEM)]
public sealed class GemBattleController : DungeonBattleController, IEscort
{
    public const float HERO_STAGE_IN_MOVE_X = 50;
    const string CarriageTemplate = "Gem_Carriage", Lines = "R_GemDungeon_Carriage_Dialogue_", AlarmMotion = "Idle_2", RumbleTween = "GemRumble";
    const float CarriageZ = 2, SpawnDelay = .05f, BlastRadius = 3, WreckSeconds = 10;

    public GemCarriage? Carriage { get; private set; }

    /// <summary>The x that hero and carriage must pass to end the current walk.</summary>
    public float StageMoveGoalPosX { get; private set; }

    protected override string FailReason => Died;

    static Pool Enemies => Pools.Of(nameof(ePoolType.ENEMY));

    public override void Init()
    {
        Load(new GemBattleData());
        base.Init();
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
    }

    /// <summary>
    /// The rumble is killed first, as it may outlast the defeat scene. The carriage is cleared
    /// before it returns to its pool, and the property then becomes null so that nothing here
    /// reaches a pooled object.
    /// </summary>
    public override void Clear()
    {
        Tweens.Kill(RumbleTween);
        base.Clear();
        if (Carriage is { } carriage)
        {
            carriage.ClearUnit();
            Enemies.Return(carriage.Object);
        }
        Carriage = null;
        SoundManager.StopSFX(SFX.Gem_Carriage);
    }

    /// <summary>
    /// Enemies are pointed at the carriage; before it has spawned and after Clear, the target is
    /// null.
    /// </summary>
    public override UnitBase? GetEnemyTarget() => Carriage;

    public override float CameraDepth(Vector3 center, bool isHero) => isHero ? 6 : 0;

    /// <summary>The carriage stays in view.</summary>
    public override Vector3 CameraLead(Vector3 lead) =>
        Carriage is { } carriage ? Ground.Direction(hero.Position, carriage.Position) * 5 + lead / 2 : lead;

    public override void DespawnEnemy(UnitBase enemy)
    {
        base.DespawnEnemy(enemy);
        if (IsFieldEmpty) DoNextBattleAction();
    }

    /// <summary>
    /// The last wave leads to victory without raising the number. Otherwise the wave is raised
    /// before the walk, so the spawn at its end reads the new wave's data. The first walk doesn't
    /// pass through here and keeps the starting wave.
    /// </summary>
    public override void DoNextBattleAction()
    {
        base.DoNextBattleAction();
        if (IsLastWave)
        {
            Victory();
            return;
        }

        Dungeon.AddWave();
        _ = GoToNextWave(NewToken(CTS_PROGRESS));
    }

    /// <summary>Shows a speech bubble over the carriage.</summary>
    public void CreateDialogue(string text, float duration)
    {
        if (Carriage is { } carriage)
            FXSpeechBubble.Say(text, duration, eSpeechBubbleType.NORMAL, eSpeechBubbleSpeakerType.NORMAL, carriage.DialogueAnchor, eSpeechBubbleOrderLevel.ONE);
    }

    protected override async GameTask PlayVictory(CancellationToken token)
    {
        Carriage!.fsmModule!.ChangeState(eUnitState.IDLE);
        await Wait.Seconds(.2, token);
        DriverSays("Clear_", 3);
        CameraManager.Follower.SetTarget(Carriage.TrCamAnchor);
        await Wait.Seconds(3, token);
    }

    protected override async GameTask PlayDefeat(CancellationToken token)
    {
        // A local keeps the carriage for the whole scene, since Clear can set the property to null
        // during one of the waits.
        var carriage = Carriage!;
        CameraManager.Follower.SetTarget(carriage.TrCamAnchor);
        CreateDialogue(SpecCall.GetRandomLocalize("GemDungeon_Carriage_Dialogue_Defeat_"), 3);
        SkillFx.Show(ePoolFXType.GemCart_Defeat, carriage.Position, WreckSeconds);
        await Wait.Seconds(2, token);

        // Ten rounds of .2 seconds shake the camera for about 2 seconds, so the rumble runs on
        // beyond the 1-second wait and into the carriage's death animation. The id lets Clear stop
        // it early.
        Tweens.Sequence().Call(static () => CameraManager.VibrateCamera(eCameraVibrate.WEAK)).Pause(.2f).Tween.Loops(10).Id(RumbleTween);
        await Wait.Seconds(1, token);

        carriage.Anim!.PlayerCustomAnim(nameof(eAnimKey.Death), true, 1);
        // FindAll returns a new list, so despawning may change the living enemies while the loop
        // runs. Enemies less than 3 units from the wreck go with it.
        foreach (var enemy in UnitSpawner.ListAlivedEnemy.FindAll(enemy => Vector3.Distance(enemy.Position, carriage.Position) < BlastRadius))
            UnitSpawner.DespawnEnemy(enemy);
        await Wait.Seconds(1, token);

        DriverSays("Fail_", 4);
        await Wait.Seconds(2, token);
    }

    async GameTask MoveStageIn(CancellationToken token)
    {
        SetState(eBattleState.READY);
        CameraManager.SetSmooth(eCameraSmooth.HARD);
        CurBG!.SetColliderActive(false);

        Carriage = Enemies.Spawn(CarriageTemplate).Get<GemCarriage>()!;
        Carriage.Init();
        Carriage.Object.SetParent(UnitSpawner.Instance!.Object);
        // The world position is set after the parent, so the spawner's own place doesn't shift the
        // carriage.
        Carriage.Object.WorldPosition = new Vector3(-Carriage.CamAnchorPosDiff, 0, CarriageZ);

        await Wait.Seconds(1, token);
        DriverSays("Start_", 1);
        await Wait.Seconds(1.3, token);
        DriverSays("Go_", 2);
        await Wait.Seconds(.2, token);
        Say("R_AutoSpeech_DUNGEON_GEM_ENTER_");
        await GoToNextWave(token);
    }

    /// <summary>
    /// The goal lies 50 units ahead of where the hero stands now: from x 12 it is 62. The
    /// background's collider is off during the walk and comes back once the battle root has moved
    /// to the hero's new place.
    /// </summary>
    async GameTask GoToNextWave(CancellationToken token)
    {
        var carriage = Carriage!;
        SetState(eBattleState.READY);
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
        StageMoveGoalPosX = hero.Position.X + HERO_STAGE_IN_MOVE_X;
        CurBG!.SetColliderActive(false);
        await Wait.Seconds(.5, token);

        hero.CurPlayingSkill?.Clear();
        StartWalk(hero);
        StartWalk(carriage);
        CameraManager.SetSmooth(eCameraSmooth.HARD);
        await WaitTwoUnit(token);

        // Remains of the previous fight are cleared after the arrival but before TryEnemySpawn, so
        // the new wave isn't swept away with them.
        ClearEnemy();
        FXManager.Flush(eFXLayerLevel.SHALLOW);
        UIFxManager.Flush(eFXLayerLevel.SHALLOW);
        InGameManager.SetBattleRootPos(hero.Position with { Z = 0 });   // the walls stand around it, and the place does not move in depth
        CurBG.SetColliderActive(true);
        CurBG.StartTileMapRolling();
        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        hero.SetCollider(true);
        carriage.SetCollider(true);
        await Wait.Seconds(.1, token);

        StartFight();
        // The spawn isn't awaited: the fight is already open while enemies come in one after
        // another, under a token of their own.
        _ = TryEnemySpawn();
    }

    /// <summary>
    /// The two flags stay set once true, so a unit that has arrived isn't checked or sent to idle
    /// again while it waits for the other. The check repeats once a frame.
    /// </summary>
    async GameTask WaitTwoUnit(CancellationToken token)
    {
        bool hasHeroArrived = false, hasCarriageArrived = false;
        while (!hasHeroArrived || !hasCarriageArrived)
        {
            hasHeroArrived = hasHeroArrived || StopPastGoal(hero, hero.trUnit);
            hasCarriageArrived = hasCarriageArrived || StopPastGoal(Carriage!, Carriage!.TrCamAnchor);
            await Wait.EndOfFrame(token);
        }
    }

    /// <summary>
    /// This is more than a test: the call that finds the anchor beyond the goal also stops the
    /// unit. Standing exactly on the goal doesn't count yet. The hero is measured at trUnit, the
    /// carriage at its camera anchor.
    /// </summary>
    bool StopPastGoal(UnitBase unit, SceneObject anchor)
    {
        if (anchor.WorldPosition.X <= StageMoveGoalPosX) return false;
        unit.fsmModule!.ChangeState(eUnitState.IDLE);
        return true;
    }

    /// <summary>
    /// Nothing spawns once the battle has ended. After a cancelled spawn the carriage may be gone,
    /// so the driver's line and the alarm motion are left out.
    /// </summary>
    async GameTask TryEnemySpawn()
    {
        if (State == eBattleState.END) return;
        var token = NewToken(CTS_SPAWN);
        await UnitSpawner.SpawnEnemy(token, Dungeon.CurWaveSpawn, eUnitSpawnPosType.RANDOM, SpawnDelay);
        if (token.IsCancellationRequested) return;

        DriverSays("Stay_", 3);
        Carriage!.Anim!.PlayerCustomAnim(AlarmMotion, true, 1);
    }

    /// <summary>
    /// The moment completes a key prefix, such as R_GemDungeon_Carriage_Dialogue_Start_, and one of
    /// the lines under it is picked at random.
    /// </summary>
    void DriverSays(string moment, float seconds) => CreateDialogue(SpecCall.GetRandomLocalize(Lines + moment), seconds);
}
