/*
 * Runs the orb dungeon's single boss fight. Init loads the data and starts MoveStageIn, which
 * keeps the fight paused until SummonBoss has spawned the boss and its entry sequence is over.
 * DespawnEnemy then declares the victory.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The orb dungeon: one fight against Pan.</summary>
[BattleMode(eBattleMode.ORB)]
public sealed class OrbBattleController : DungeonBattleController
{
    public override bool HasBossBar => true;

    protected override float VictoryDelay => .2f;

    public override void Init()
    {
        Load(new OrbBattleData());
        base.Init();
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
    }

    public override float CameraDepth(Vector3 center, bool isHero) => 3;

    /// <summary>Does not despawn: the defeated boss stays visible until the mode is left.</summary>
    public override void DespawnEnemy(UnitBase enemy)
    {
        // The list does not empty here, since the base despawn is not called; the victory
        // therefore depends on the Death of the units in it.
        if (UnitSpawner.ListSpawnedUnit.TrueForAll(static unit => unit.Death)) Victory();
    }

    async GameTask MoveStageIn(CancellationToken token)
    {
        PauseFight();
        // The hard camera setting covers the boss's entry and is taken back before the fight
        // starts.
        CameraManager.SetSmooth(eCameraSmooth.HARD);
        await Wait.Seconds(.1, token);
        await SummonBoss(token);
        await Wait.Seconds(.3, token);
        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        StartFight();
    }

    async GameTask SummonBoss(CancellationToken token)
    {
        var boss = UnitSpawner.SpawnBoss(Dungeon.CurWaveSpawn, true)!;
        await Wait.Until(() => !boss.BossSequencePending, token);
    }
}
