using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Core;

/// <summary>What a fight is about: the stage's row, its waves and time limit, what is counted, and what a victory brings.</summary>
public class BattleDataBase
{
    /// <summary>Waves of the stage's group, of this one and the next.</summary>
    IReadOnlyList<SpecSpawn> allWaveSpawn = [], curWaveSpawn = [], nextWaveSpawn = [];

    /// <summary>Kills, or their total.</summary>
    public Callbacks OnKillCountChanged { get; set; } = new();

    /// <summary>False when the fight was left: a victory that the server confirms only then pays, but leads nowhere.</summary>
    public bool isValid { get; private set; } = true;

    public SpecStage? SpecStage { get; protected set; }

    /// <summary>From 1.</summary>
    public int Wave { get; protected set; }

    public IReadOnlyList<SpecSpawn> AllWaveSpawn => allWaveSpawn;
    public IReadOnlyList<SpecSpawn> CurWaveSpawn => curWaveSpawn;
    public IReadOnlyList<SpecSpawn> NextWaveSpawn => nextWaveSpawn;

    /// <summary>None without a limit.</summary>
    protected CoolTimeModel? timer { get; set; }

    public static bool HasBoss(IReadOnlyList<SpecSpawn> wave)
    {
        for (int i = 0; i < wave.Count; i++)
            if (wave[i].IsBoss) return true;
        return false;
    }

    public string? GetBGResourceName() => SpecStage?.bg_resource;

    /// <summary>How much stronger the stage makes its monsters.</summary>
    public double GetStatMultiplier(eStat stat) => stat switch
    {
        eStat.max_hp => SpecStage!.HpMultiplier,
        eStat.atk_power => SpecStage!.AtkMultiplier,
        _ => 1,
    };

    public virtual void Clear()
    {
        timer?.Stop();
        isValid = false;
    }

    /// <param name="onComplete">Where the way leads after a victory.</param>
    public virtual GameTask ClearStage(Action? onComplete) => GameTask.Done;

    public virtual void SetData() { }
    public virtual void AddWave() { }
    public virtual void ResetWave() { }
    public virtual void SetWave(int wave) { }
    public virtual int GetMaxWave() => 0;

    /// <summary>Starts the stage's own time limit, if it has one.</summary>
    public virtual void SetTimeoutData(eTimeCheckType timeCheckType) => StartTimer((SpecStage?.time ?? 0) * .001f, timeCheckType);

    public CoolTimeModel? GetTimer() => timer;

    public virtual void AddKillCount() { }

    /// <summary>In the gold dungeon each kill pays.</summary>
    public virtual void AddGold() { }

    public virtual int GetTotalEnemyCount() => 0;
    public virtual int GetTotalEnemyKillCount() => 0;

    /// <param name="seconds">0 for no limit.</param>
    protected void StartTimer(float seconds, eTimeCheckType timeCheckType)
    {
        timer?.Stop();
        timer = null;
        if (seconds <= 0) return;
        timer = new CoolTimeModel(seconds, timeCheckType, null);
        timer.OnCoolDone += static () => InGameManager.Battle?.TimerOut();
        timer.SetCoolDown();
    }

    /// <summary>Takes the rows of this wave and the next one from the stage's spawn group.</summary>
    protected void LoadWave(int wave)
    {
        int group = SpecStage!.spawn_group_id;
        Wave = wave;
        allWaveSpawn = SpecCall.GetSpawnByGroupId(group);
        curWaveSpawn = SpecCall.GetSpawn(group, wave);
        nextWaveSpawn = SpecCall.GetSpawn(group, wave + 1);
    }
}
