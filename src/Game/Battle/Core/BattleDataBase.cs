using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Core;

/// <summary>The base of every mode's battle data: the stage row, its waves, the time limit, kill counts, and settling a clear.</summary>
public class BattleDataBase
{
    IReadOnlyList<SpecSpawn> allWaveSpawn = [], curWaveSpawn = [], nextWaveSpawn = [];

    /// <summary>Raised when the kill count or the total changes.</summary>
    public Callbacks OnKillCountChanged { get; set; } = new();

    /// <summary>False once the mode was left. A clear that the server confirms after that still pays, but does not advance.</summary>
    public bool isValid { get; private set; } = true;

    public SpecStage? SpecStage { get; protected set; }

    /// <summary>From 1.</summary>
    public int Wave { get; protected set; }

    public IReadOnlyList<SpecSpawn> AllWaveSpawn => allWaveSpawn;
    public IReadOnlyList<SpecSpawn> CurWaveSpawn => curWaveSpawn;
    public IReadOnlyList<SpecSpawn> NextWaveSpawn => nextWaveSpawn;

    /// <summary>Null if the fight has no time limit.</summary>
    protected CoolTimeModel? timer { get; set; }

    public static bool HasBoss(IReadOnlyList<SpecSpawn> wave)
    {
        for (int i = 0; i < wave.Count; i++)
            if (wave[i].IsBoss) return true;
        return false;
    }

    public string? GetBGResourceName() => SpecStage?.bg_resource;

    /// <summary>The stage's factor on a base stat of its monsters.</summary>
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

    /// <param name="onComplete">Called after the clear is settled, unless the mode was left meanwhile.</param>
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

    /// <summary>Loads the rows of this wave and the next one from the stage's spawn group.</summary>
    /// <param name="fixedStep">The wave step that serves as both the current and the next wave, whatever the wave's number.</param>
    protected void LoadWave(int wave, int? fixedStep = null)
    {
        int group = SpecStage!.spawn_group_id;
        Wave = wave;
        allWaveSpawn = SpecCall.GetSpawnByGroupId(group);
        curWaveSpawn = SpecCall.GetSpawn(group, fixedStep ?? wave);
        nextWaveSpawn = SpecCall.GetSpawn(group, fixedStep ?? wave + 1);
    }
}
