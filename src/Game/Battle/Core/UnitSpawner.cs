using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Core;

/// <summary>
/// Spawns and despawns enemies and bosses, and keeps the lists of them. It also spreads hit feedback over frames: at most one flash, one
/// shake and one hit effect per frame.
/// </summary>
public sealed partial class UnitSpawner : GameObjectSingleton<UnitSpawner>
{
    /// <summary>The twelve slots of the spawn ring around the battle root.</summary>
    public static readonly int[] ARR_SPAWN_POSS_X = [0, 5, 8, 10, 8, 5, 0, -5, -8, -10, -8, -5],
        ARR_SPAWN_POSS_Z = [10, 9, 6, 0, -6, -9, -10, -9, -6, 0, 6, 9];

    static readonly List<UnitBase> NoUnits = [];

    readonly List<UnitBase> listSpawnedUnit = [], listAlivedUnit = [];
    static int spawning;

    static UnitSpawner() => StaticState.ResetBy(static () => spawning = 0);

    /// <summary>True while any spawn call is running.</summary>
    public static bool IsProgressing => spawning > 0;

    /// <summary>All spawned units, including dead ones that have not despawned yet. Callers must not modify it.</summary>
    public static List<UnitBase> ListSpawnedUnit => Inst?.listSpawnedUnit ?? NoUnits;

    /// <inheritdoc cref="ListSpawnedUnit"/>
    public static List<UnitBase> ListAlivedEnemy => Inst?.listAlivedUnit ?? NoUnits;

    /// <summary>A boss, from its arrival until its body is gone.</summary>
    public static UnitBase? Boss => ListSpawnedUnit.Find(static unit => unit.UnitType == eUnitType.BOSS);

    static Pool Enemies => Pools.Of(ePoolType.ENEMY.ToEnumString());
    static Pool Bosses => Pools.Of(ePoolType.BOSS.ToEnumString());

    /// <param name="delay">Seconds between two enemies.</param>
    /// <param name="limitCount">The most enemies to spawn; at least one is spawned.</param>
    /// <returns>The enemies spawned, also when the token cancelled the call.</returns>
    public static GameTask<List<UnitBase>> SpawnEnemy(CancellationToken token, IReadOnlyList<SpecSpawn> listSpecSpawn,
        eUnitSpawnPosType spawnPosType, float delay = 0, int limitCount = int.MaxValue)
    {
        uint used = 0;
        return Spawn(token, listSpecSpawn, delay, limitCount, _ => spawnPosType switch
        {
            eUnitSpawnPosType.RANDOM => PlaceOnRing(Dice.Rules.Next(ARR_SPAWN_POSS_X.Length)),
            eUnitSpawnPosType.UNIFORM => PlaceOnRing(FreeSlot(ref used)),
            _ => null,
        });
    }

    /// <param name="listPos">One position per enemy, relative to the battle root.</param>
    /// <inheritdoc cref="SpawnEnemy(CancellationToken, IReadOnlyList{SpecSpawn}, eUnitSpawnPosType, float, int)"/>
    public static GameTask<List<UnitBase>> SpawnEnemy(CancellationToken token, IReadOnlyList<SpecSpawn> listSpecSpawn,
        IReadOnlyList<Vector3> listPos, float delay = 0, int limitCount = int.MaxValue) =>
        Spawn(token, listSpecSpawn, delay, limitCount, index => InGameManager.BattleRootPos + listPos[index]);

    /// <summary>Returns null unless there is exactly one row. The boss positions itself.</summary>
    /// <param name="isControlBattleEnvironment">The boss plays its entrance, and its death ends the battle.</param>
    public static Boss? SpawnBoss(IReadOnlyList<SpecSpawn> listSpecSpawn, bool isControlBattleEnvironment) =>
        listSpecSpawn is [var row] ? CreateBoss(row, isControlBattleEnvironment) : null;

    public static List<Boss> SpawnBossMultiple(IReadOnlyList<SpecSpawn> listSpecSpawn, bool isControlBattleEnvironment)
    {
        List<Boss> bosses = [];
        foreach (var row in listSpecSpawn)
            for (int i = 0; i < row.monster_count; i++) bosses.Add(CreateBoss(row, isControlBattleEnvironment));
        return bosses;
    }

    /// <summary>Removes a unit from the list of the living.</summary>
    public static void SetDeath(UnitBase unit) => Remove(ListAlivedEnemy, unit);

    public static void DespawnEnemy(UnitBase unit)
    {
        unit.ClearUnit();
        Remove(ListSpawnedUnit, unit);
        Remove(ListAlivedEnemy, unit);
        if (unit.UnitType == eUnitType.BOSS) Bosses.Return(unit.Object);
        else if (unit.UnitType == eUnitType.ENEMY) Enemies.Return(unit.Object);
    }

    public static void Clear()
    {
        for (int i = ListSpawnedUnit.Count - 1; i >= 0; i--)
            if (i < ListSpawnedUnit.Count) DespawnEnemy(ListSpawnedUnit[i]);
    }

    static async GameTask<List<UnitBase>> Spawn(CancellationToken token, IReadOnlyList<SpecSpawn> rows, float delay, int limitCount,
        Func<int, Vector3?> placeOf)
    {
        List<UnitBase> spawned = [];
        spawning++;
        try
        {
            foreach (var row in rows.Shuffle(Dice.Rules).ToList())
            {
                for (int i = 0; i < row.monster_count; i++)
                {
                    if (spawned.Count > 0 && delay > 0 && await Wait.Seconds(delay, token).OrCancel) return spawned;
                    spawned.Add(CreateEnemy(row, placeOf(spawned.Count)));
                    if (spawned.Count >= limitCount) return spawned;
                }
            }
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error("Spawning a wave failed", error);
        }
        finally
        {
            spawning--;
        }
        return spawned;
    }

    static UnitBase CreateEnemy(SpecSpawn row, Vector3? place)
    {
        var monster = MonsterOf(row);
        var enemy = Enemies.Spawn<Enemy>(InternedText.Of("Enemy_", monster.prefab_key!), Inst!.Object);
        enemy.SetData(monster);
        // Before Init, so that it never appears at its previous position.
        if (place is { } at) enemy.Object.WorldPosition = at;
        enemy.Init();
        Register(enemy);
        return enemy;
    }

    static Boss CreateBoss(SpecSpawn row, bool isControlBattleEnvironment)
    {
        var monster = MonsterOf(row);
        var boss = Bosses.Spawn<Boss>($"Boss_{monster.prefab_key}", Inst!.Object);
        boss.SetData(monster);
        boss.isControlBattleEnvironment = isControlBattleEnvironment;
        boss.Init();
        Register(boss);
        if (boss.UnitType != eUnitType.BOSS) Log.Error("There Summon that is not a boss!");
        return boss;
    }

    static void Register(UnitBase unit)
    {
        Inst!.listSpawnedUnit.Add(unit);
        Inst.listAlivedUnit.Add(unit);
    }

    static SpecMonster MonsterOf(SpecSpawn row) =>
        SpecCall.GetMonster(row.monster_id)
            ?? throw new InvalidOperationException($"{row} names monster {row.monster_id}, which is not in the game data.");

    static Vector3? PlaceOnRing(int slot)
    {
        float x = Dice.Rules.Next(-1f, 1f), z = Dice.Rules.Next(-1f, 1f);
        return InGameManager.BattleRootPos + new Vector3(ARR_SPAWN_POSS_X[slot] + x, 0, ARR_SPAWN_POSS_Z[slot] + z);
    }

    static int FreeSlot(ref uint used)
    {
        const uint all = (1 << 12) - 1;
        if (used == all) used = 0;
        int slot;
        do slot = Dice.Rules.Next(ARR_SPAWN_POSS_X.Length);
        while ((used & (1u << slot)) != 0);
        used |= 1u << slot;
        return slot;
    }

    static void Remove(List<UnitBase> list, UnitBase unit)
    {
        for (int i = 0; i < list.Count; i++)
        {
            if (!ReferenceEquals(list[i], unit)) continue;
            list.RemoveAt(i);
            return;
        }
    }
}
