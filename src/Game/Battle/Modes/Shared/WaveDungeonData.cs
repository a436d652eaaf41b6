namespace Thornvale.Game.Battle.Modes;

/// <summary>Counts the enemies and kills of the current wave.</summary>
public abstract class WaveDungeonData(eDungeonType dungeonType, eStageType stageType) : DungeonBattleData(dungeonType, stageType)
{
    public int TotalEnemyCount { get; private set; }

    public int TotalEnemyKillCount { get; private set; }

    public override void SetWave(int wave)
    {
        base.SetWave(wave);
        ResetCountData();
    }

    public void ResetCountData()
    {
        (TotalEnemyCount, TotalEnemyKillCount) = (Reduce(CurWaveSpawn.Sum(static row => row.monster_count)), 0);
        OnKillCountChanged.Raise();
    }

    public override void AddKillCount()
    {
        TotalEnemyKillCount = Math.Min(TotalEnemyKillCount + 1, TotalEnemyCount);
        OnKillCountChanged.Raise();
    }

    /// <summary>The number of enemies that the wave spawns, given its rows' total.</summary>
    protected virtual int Reduce(int total) => total;
}
