/*
 * Runs one tower floor, fought against either a single boss or one scattered wave. Init loads the
 * floor, decides which kind it is, and starts the hero's walk and the spawn side by side without
 * awaiting either. TryEnemySpawn gives the data its enemy counts, and DespawnEnemy asks the data
 * after each removal whether the floor is won.
 */
using JetBrains.Annotations;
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

    /// <summary>Never reached: a floor has a single wave.</summary>
    [PublicAPI] public const int MONSTER_SPAWN_THRES = 25;

    const float WalkSeconds = 4.5f, ArrivalX = -7, ReadySeconds = 2, CameraAhead = 1.5f, BossX = 1, NearestX = -3, FarthestX = 8;

    Boss? _boss;

    /// <summary>
    /// Static, so it keeps the last floor's value after the controller is gone; Init sets it anew
    /// for each floor.
    /// </summary>
    public static bool IsBossMode { get; private set; }

    public override bool UsesPresets => true;
    public override bool HasBossBar => true;
    public override bool HasGuardian => true;
    public override int? GuardianStart => SpecCall.Option(eOption.MAX_GUARDIAN_GUAGE_POINT);

    protected override string FailReason => TimedOut;

    TrialTowerBattleData Data => (TrialTowerBattleData)Dungeon;

    public override void Init()
    {
        Load(new TrialTowerBattleData());
        // Needs the stage from Load, and must precede TryEnemySpawn, which branches on it.
        IsBossMode = StageData.SpecStage!.stage_sub_type == eStageSubType.BOSS;
        HeroEffectSystem.UpdateEquippedGuardian();
        base.Init();
        CameraManager.Follower.SetOffset(new Vector3(CameraAhead, 0, 0));
        _ = WalkIn(-HERO_INTIAL_STAGE_IN_MOVE_X, WalkSeconds, ArrivalX, ReadySeconds, Greet);
        _ = TryEnemySpawn();
    }

    /// <summary>The boss goes back to its pool, where it would keep the handler.</summary>
    public override void Clear()
    {
        _boss?.OnDeath.Remove(Data.AddKillCount);
        base.Clear();
    }

    public override float CameraDepth(Vector3 center, bool isHero) => 3;

    public override void DespawnEnemy(UnitBase enemy)
    {
        base.DespawnEnemy(enemy);
        // The END check keeps later despawns from declaring the victory again.
        if (State != eBattleState.END && Data.CanVictory()) Victory();
    }

    protected override GameTask PlayVictory(CancellationToken token)
    {
        // CanVictory decides the win, not an empty field, so enemies may still stand and are
        // removed before the victory plays.
        DropSurvivors();
        return base.PlayVictory(token);
    }

    void Greet()
    {
        Say("R_AutoSpeech_DUNGEON_TRIAL_TOWER_ENTER_");
        // The boss branch of TryEnemySpawn has no await, so _boss is set before Init returns; on
        // an ordinary floor it stays null and no bar is filled.
        if (_boss is not null) InGameUI.BossBar?.Init(_boss);
    }

    async GameTask TryEnemySpawn()
    {
        // Stands for the boss; an ordinary floor replaces it with the size of its wave.
        int count = 1;
        if (IsBossMode)
        {
            _boss = SpawnWaveBoss(BossX);
            // A boss's kill is counted at its death through this handler, which Clear must remove
            // again.
            _boss.OnDeath.Add(Data.AddKillCount);
        }
        else
        {
            var enemies = await UnitSpawner.SpawnEnemy(NewToken(CTS_SPAWN), Data.CurWaveSpawn, eUnitSpawnPosType.RANDOM);
            // Spreads the wave between x = -3 and 8, ahead of the hero's arrival at -7.
            Scatter(enemies, NearestX, FarthestX);
            count = enemies.Count;
        }

        // Uses the number actually spawned, known only after the await, so the win does not depend
        // on enemies that never appeared.
        Data.SetRemainCount(count);
        Data.SetEnemyCount(count);
    }
}
