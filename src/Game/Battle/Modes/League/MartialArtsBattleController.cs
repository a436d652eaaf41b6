/*
 * Runs a league bout from the walk-in to its result. Init loads the data and starts MoveStageIn,
 * which lets the hero walk in, spawns the boss, waits for its entry sequence and starts the fight.
 * Both results go through Victory: DespawnEnemy sets _isVictory before it, and Fail, which
 * TimerOut also uses, clears it. PlayVictory then hands the flag to MartialArtsBattleData, which
 * chooses the reward by it.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A league bout: fell the scarecrow within the time limit. A loss ends like a win, with a smaller reward.</summary>
[BattleMode(eBattleMode.MARTIALARTS)]
public sealed class MartialArtsBattleController : DungeonBattleController
{
    public static readonly float HERO_INTIAL_STAGE_IN_MOVE_X = 25;

    const float CameraTilt = 15, StopX = -5;

    bool _isVictory;

    public override bool HasStick => false;
    public override bool HasBossBar => true;

    /// <summary>Null until it has spawned.</summary>
    public BossScarecrow? Boss { get; private set; }

    protected override float VictoryDelay => 1;

    public override void Init()
    {
        Load(new MartialArtsBattleData());
        base.Init();
        CameraManager.ChangeMainCamRotationX(CameraTilt);
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
    }

    public override float CameraDepth(Vector3 center, bool isHero) => 3;

    public override void OnKillEnemy() => _isVictory = true;

    public override void DespawnEnemy(UnitBase enemy)
    {
        base.DespawnEnemy(enemy);
        _isVictory = true;
        Victory();
    }

    public override GameTask Fail()
    {
        // A death or time-out after the end must not turn a win that is already being settled into
        // a loss.
        if (State == eBattleState.END) return GameTask.Done;
        _isVictory = false;
        Victory();
        return GameTask.Done;
    }

    public override void TimerOut() => _ = Fail();

    protected override async GameTask PlayVictory(CancellationToken token)
    {
        // The flag is passed on after the base sequence; until then the data holds its default, a
        // loss.
        await base.PlayVictory(token);
        ((MartialArtsBattleData)Dungeon).SetVictory(_isVictory);
    }

    async GameTask MoveStageIn(CancellationToken token)
    {
        PauseFight();
        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        hero.SetStageIn(-HERO_INTIAL_STAGE_IN_MOVE_X);
        CameraManager.Follower.SetForceFollow();
        CurBG!.SetColliderActive(false);
        await Wait.Until(static () => hero.Position.X > StopX, token);

        TryEnemySpawn();
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
        // The condition reads Boss, so the spawn above has to come first.
        await Wait.Until(() => !Boss!.BossSequencePending, token);

        Say("R_MartialArtsDungeon_Dialogue_", isForced: true);
        // The option is in thousandths: 500 gives a time scale of .5.
        TimeManager.SetMultTimeScale(SpecCall.Option(eOption.DUNGEON_ATTRIBUTE_BREAK_TIMESCALE) * .001f);
        StartFight();
    }

    void TryEnemySpawn()
    {
        // A missing boss stops the bout here, because the wait in MoveStageIn depends on it.
        Boss = (BossScarecrow?)UnitSpawner.SpawnBoss(Dungeon.CurWaveSpawn, true)
            ?? throw new InvalidOperationException("A league wave needs exactly one spawn row.");
        Boss.Object.WorldPosition = Vector3.Zero;
    }
}
