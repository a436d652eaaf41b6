/*
 * Runs the gold dungeon as a loop of refills until the kill target is met. Init loads
 * GoldBattleData and starts MoveStageIn, which brings the hero in while the first enemies spawn.
 * After that DoNextBattleAction starts a further wave, called either by DespawnEnemy when the
 * field has thinned out or by TryEnemySpawn after a pause. The kill and gold counts live in
 * GoldBattleData, which also decides in CanVictory whether the battle is won.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The gold dungeon: kill a number of enemies in time, while the field is refilled.</summary>
[BattleMode(eBattleMode.GOLD)]
public sealed class GoldBattleController : DungeonBattleController
{
    public const float HERO_INTIAL_STAGE_IN_MOVE_X = 50;
    public const int MONSTER_FULL_COUNT = 30, MONSTER_SPAWN_THRES = 25;
    const float SpeechX = -40, ArrivalX = -4, ScatterReach = 10, SpawnInterval = 5;

    protected override string FailReason => TimedOut;

    GoldBattleData Data => (GoldBattleData)Dungeon;

    public override void Init()
    {
        Load(new GoldBattleData());
        base.Init();
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
    }

    public override float CameraDepth(Vector3 center, bool isHero) => 6;

    /// <summary>The gold counts whoever has killed the enemy, but only the hero's side makes it fly.</summary>
    public override void PayKill(Enemy enemy, bool isByHeroSide)
    {
        Data.AddGold();
        if (!isByHeroSide || !ObjectReference.GetReference(eObjectRefType.GOLD_DUNGEON_GOLD_ICON, out var goal)) return;
        var icons = DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, (int)eCurrencyType.GOLD, Dice.Rules.Next(1, 3), enemy.Position, goal!.Object);
        if (!ObjectReference.GetReference(eObjectRefType.GOLD_DUNGEON_INFO_UI, out var bar) || bar!.Get<IGoldCounter>() is not { } counter) return;
        foreach (var icon in icons) icon.OnDestoryItem += counter.PlayGoldFx;
    }

    public override void DespawnEnemy(UnitBase enemy)
    {
        base.DespawnEnemy(enemy);
        // Despawns can still arrive after the battle has ended; they must neither win it again nor
        // start a refill.
        if (State == eBattleState.END) return;

        // Victory is tested first, so that the last kill needed brings no new wave. Otherwise 25
        // units left start a refill and 26 do not, and a spawn in progress holds it back.
        if (Data.CanVictory()) Victory();
        else if (UnitSpawner.ListSpawnedUnit.Count <= MONSTER_SPAWN_THRES && !UnitSpawner.IsProgressing) DoNextBattleAction();
    }

    public override void DoNextBattleAction()
    {
        base.DoNextBattleAction();
        Data.AddWave();
        _ = TryEnemySpawn();
    }

    protected override GameTask PlayVictory(CancellationToken token)
    {
        DropSurvivors();
        return base.PlayVictory(token);
    }

    async GameTask MoveStageIn(CancellationToken token)
    {
        PauseFight();
        StartWalkIn(-HERO_INTIAL_STAGE_IN_MOVE_X);
        CurBG!.SetColliderActive(false);
        _ = TryEnemySpawn();

        // The hero starts at x = -50, speaks on passing -40 and stops walking on passing -4.
        await Wait.Until(static () => hero.Position.X > SpeechX, token);
        Say("R_AutoSpeech_DUNGEON_GOLD_ENTER_");
        await Wait.Until(static () => hero.Position.X > ArrivalX, token);
        CurBG.SetColliderActive(true);
        EndWalkIn();

        await Wait.Seconds(.3, token);
        StartFight();
    }

    async GameTask TryEnemySpawn()
    {
        var token = NewToken(CTS_SPAWN);
        // Tops the field up rather than adding a fixed number: with 24 enemies alive, 6 are
        // spawned.
        int missing = MONSTER_FULL_COUNT - UnitSpawner.ListAlivedEnemy.Count;
        Scatter(await UnitSpawner.SpawnEnemy(token, Data.CurWaveSpawn, eUnitSpawnPosType.RANDOM, 0, missing), -ScatterReach, ScatterReach);

        // The state is tested again after the wait because the battle may end during those 5
        // seconds. A cancelled wait starts no wave.
        if (State == eBattleState.BATTLE && !await Wait.Seconds(SpawnInterval, token).OrCancel && State == eBattleState.BATTLE) DoNextBattleAction();
    }
}
