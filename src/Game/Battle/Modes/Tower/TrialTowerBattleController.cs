using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A floor of the trial tower: one wave or one boss, to be beaten in time under the floor's penalties.</summary>
[BattleMode(eBattleMode.TRIAL_TOWER)]
public sealed class TrialTowerBattleController : DungeonBattleController
{
    public const float HERO_INTIAL_STAGE_IN_MOVE_X = 20;
    public const int MONSTER_SPAWN_THRES = 25;
    const float WalkSeconds = 4.5f, ArrivalX = -7, CameraLead = 1.5f, BossX = 1, NearestX = -3, FarthestX = 8;

    Boss? _boss;

    public static bool IsBossMode { get; private set; }

    protected override string FailReason => TimedOut;

    TrialTowerBattleData Data => (TrialTowerBattleData)Dungeon;

    public override void Init()
    {
        StageData = new TrialTowerBattleData();
        IsBossMode = StageData.SpecStage!.stage_sub_type == eStageSubType.BOSS;
        HeroEffectSystem.UpdateEquippedGuardian();
        base.Init();
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
    }

    /// <summary>The boss goes back to its pool, where it would keep the handler.</summary>
    public override void Clear()
    {
        _boss?.OnDeath.Remove(Data.AddKillCount);
        base.Clear();
    }

    public override void DespawnEnemy(UnitBase enemy)
    {
        base.DespawnEnemy(enemy);
        if (State == eBattleState.END) return;

        if (Data.CanVictory()) Victory();
        else if (UnitSpawner.ListSpawnedUnit.Count <= MONSTER_SPAWN_THRES && !UnitSpawner.IsProgressing) DoNextBattleAction();
    }

    protected override GameTask PlayVictory(CancellationToken token)
    {
        DropSurvivors();
        return base.PlayVictory(token);
    }

    async GameTask MoveStageIn(CancellationToken token)
    {
        PauseFight();
        CameraManager.Follower.SetOffset(new Vector3(CameraLead, 0, 0));
        StartForcedWalkIn(-HERO_INTIAL_STAGE_IN_MOVE_X, WalkSeconds);
        _ = TryEnemySpawn();

        await Wait.Until(static () => hero.Position.X > ArrivalX, token);
        EndForcedWalkIn();
        Say("R_AutoSpeech_DUNGEON_TRIAL_TOWER_ENTER_");
        if (_boss is not null) InGameUI.BossBar?.Init(_boss);

        await Wait.Seconds(2, token);
        SettleCamera();
        StartFight();
    }

    async GameTask TryEnemySpawn()
    {
        int count = 1;
        if (IsBossMode)
        {
            _boss = SpawnWaveBoss(BossX);
            _boss.OnDeath.Add(Data.AddKillCount);
        }
        else
        {
            var enemies = await UnitSpawner.SpawnEnemy(NewToken(CTS_SPAWN), Data.CurWaveSpawn, eUnitSpawnPosType.RANDOM);
            Scatter(enemies, NearestX, FarthestX);
            count = enemies.Count;
        }

        Data.SetRemainCount(count);
        Data.SetEnemyCount(count);
    }
}
