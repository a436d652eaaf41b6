/*
 * Runs a timed survival fight in which enemy batches keep coming and the timer's end is the win.
 * Init loads the data and starts MoveStageIn, which opens the fight and launches the first
 * TryEnemySpawn. Each batch leads to the next through DoNextBattleAction, called either by the
 * waiting loop in TryEnemySpawn or by DespawnEnemy once the field is nearly empty.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The skill dungeon: survive repeated batches of enemies until the time is up.</summary>
[BattleMode(eBattleMode.SKILL)]
public sealed class SkillBattleController : DungeonBattleController
{
    public const int ENEMY_LIMIT = 50;
    const int NearlyEmpty = 3;
    const float SpawnDelay = .05f;

    public override bool HasStick => false;

    protected override float VictoryDelay => .2f;
    protected override string FailSpeechKey => "R_AutoSpeech_DUNGEON_SKILL_FAIL_";

    public override void Init()
    {
        Load(new SkillBattleData());
        base.Init();
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
    }

    public override void TimerOut() => Victory();

    public override float CameraDepth(Vector3 center, bool isHero) => 6;

    public override void DespawnEnemy(UnitBase enemy)
    {
        base.DespawnEnemy(enemy);
        // IsProgressing keeps a batch that is still spawning from looking like an almost empty
        // field.
        if (State != eBattleState.END && UnitSpawner.ListSpawnedUnit.Count <= NearlyEmpty && !UnitSpawner.IsProgressing) DoNextBattleAction();
    }

    public override void DoNextBattleAction()
    {
        base.DoNextBattleAction();
        Dungeon.AddWave();
        _ = TryEnemySpawn();
    }

    async GameTask MoveStageIn(CancellationToken token)
    {
        PauseFight();
        await Wait.Seconds(1, token);
        Say("R_AutoSpeech_DUNGEON_SKILL_ENTER_");
        await Wait.Seconds(.5, token);
        StartFight();
        _ = TryEnemySpawn();
    }

    async GameTask TryEnemySpawn()
    {
        var token = NewToken(CTS_SPAWN);
        await UnitSpawner.SpawnEnemy(token, Dungeon.CurWaveSpawn, eUnitSpawnPosType.RANDOM, SpawnDelay);

        // The option is in milliseconds: 5000 gives 5 seconds.
        double interval = SpecCall.Option(eOption.DUNGEON_SKILL_ENEMY_SPAWN_TIME) * .001;
        while (!await Wait.Seconds(interval, token).OrCancel && State == eBattleState.BATTLE)
        {
            // The limit is tested only before a batch: at 50 living enemies the loop waits another
            // interval, at 49 a whole wave still starts.
            if (UnitSpawner.ListAlivedEnemy.Count >= ENEMY_LIMIT) continue;
            DoNextBattleAction();
            // DoNextBattleAction has started a new TryEnemySpawn with its own loop, so this one
            // must end.
            return;
        }
    }
}
