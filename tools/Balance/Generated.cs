using Thornvale.Balance.Tables;

namespace Thornvale.Balance;

/// <summary>The tables that grow from the curves. All others in the folder are written by hand.</summary>
public static class Generated
{
    public static IReadOnlyList<Table> All { get; } =
    [
        Table.Of(ItemTables.Items()), Table.Of(ItemTables.Enchants()), Table.Of(ItemTables.Smelts()), Table.Of(ItemTables.SmeltLevels()),
        Table.Of(StatTables.Stats()), Table.Of(TrainTables.Trains()), Table.Of(TrainTables.PlayerLevels()),
        Table.Of(SkillTables.Links()), Table.Of(SkillTables.Levels()),
        Table.Of(StageTables.Stages()), Table.Of(SpawnTables.Spawns()), Table.Of(StageTables.Drops()), Table.Of(StageTables.Rewards()),
        Table.Of(StageTables.DailyRewards()), Table.Of(StageTables.OfflineRewards()),
        Table.Of(SummonTables.Infos()), Table.Of(SummonTables.Boxes()),
        Table.Of(CostumeTables.Costumes()), Table.Of(CostumeTables.Enchants()), Table.Of(CostumeTables.Roads()), Table.Of(CostumeTables.Choices()),
        Table.Of(PetTables.Pets()), Table.Of(PetTables.Upgrades()), Table.Of(CloverTables.Buffs()),
    ];
}
