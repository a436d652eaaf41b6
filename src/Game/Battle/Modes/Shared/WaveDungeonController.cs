using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A dungeon of several waves, each of ordinary enemies or of one boss, with a scene between two waves.</summary>
public abstract class WaveDungeonController : DungeonBattleController
{
    const float BossAhead = 3;

    /// <summary>True during a boss wave; the information bar then hides its kill gauge.</summary>
    public bool IsBossMode { get; protected set; }

    protected override string FailReason => TimedOut;

    protected static Enemy? AliveBoss => UnitSpawner.ListAlivedEnemy.Find(static unit => unit.UnitType == eUnitType.BOSS) as Enemy;

    /// <summary>Pauses the timer between the wave's last kill and its despawn.</summary>
    public override void OnKillEnemy()
    {
        if (State != eBattleState.END && UnitSpawner.ListAlivedEnemy.Count == 0 && !UnitSpawner.IsProgressing) PauseFight();
    }

    public override void DespawnEnemy(UnitBase enemy)
    {
        base.DespawnEnemy(enemy);
        if (IsFieldEmpty) DoNextBattleAction();
    }

    public override void DoNextBattleAction()
    {
        base.DoNextBattleAction();
        if (IsLastWave) Victory();
        else _ = GoToNextWave(NewToken(CTS_PROGRESS));
    }

    protected abstract GameTask GoToNextWave(CancellationToken token);

    /// <param name="delay">Seconds between two enemies.</param>
    protected void TryEnemySpawn(float delay)
    {
        var token = NewToken(CTS_SPAWN);
        IsBossMode = BattleDataBase.HasBoss(Dungeon.CurWaveSpawn);
        if (IsBossMode) SpawnWaveBoss(BossAhead);
        else _ = UnitSpawner.SpawnEnemy(token, Dungeon.CurWaveSpawn, eUnitSpawnPosType.RANDOM, delay, ((WaveDungeonData)Dungeon).TotalEnemyCount);
    }
}
