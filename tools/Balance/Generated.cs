/*
 * Gathers the output of the generator classes into one list, so that code which handles generated
 * tables can loop over All and need not know the generators. Each generator method returns its
 * content, Table.Of wraps it, and the result takes its place in the list. The work happens once,
 * when the class is initialized, and later reads return the same list.
 */
using Thornvale.Balance.Tables;

namespace Thornvale.Balance;

/// <summary>The tables that are generated from the curves. All others in the folder are written by hand.</summary>
public static class Generated
{
    /// <summary>
    /// A new generator has no effect on this list until it is added here, wrapped in Table.Of.
    /// Tower penalties, necklaces and league bouts take their input from StageTables, so they
    /// follow a change to its floors, dungeon levels or league stages; the other generators are
    /// called without arguments. Because this is a static initializer, an exception in any one
    /// generator makes the whole list unavailable and reaches the caller as a
    /// TypeInitializationException, with the real cause in its inner exception.
    /// </summary>
    public static IReadOnlyList<Table> All { get; } =
    [
        Table.Of(ItemTables.Items()), Table.Of(ItemTables.Enchants()), Table.Of(ItemTables.Smelts()), Table.Of(ItemTables.SmeltLevels()),
        Table.Of(StatTables.Stats()), Table.Of(TrainTables.Trains()), Table.Of(TrainTables.PlayerLevels()),
        Table.Of(SkillTables.Links()), Table.Of(SkillTables.Levels()),
        Table.Of(ShopTables.Shop()), Table.Of(ShopTables.Contents()),
        Table.Of(SummonTables.Infos()), Table.Of(SummonTables.Boxes()),
        Table.Of(CostumeTables.Costumes()), Table.Of(CostumeTables.Enchants()), Table.Of(CostumeTables.Roads()),
        Table.Of(CostumeTables.Choices()),
        Table.Of(PetTables.Pets()), Table.Of(PetTables.Upgrades()), Table.Of(CloverTables.Buffs()),
        Table.Of(CollectionTables.Cards()), Table.Of(CollectionTables.CardLevels()), Table.Of(CollectionTables.Relics()),
        Table.Of(CollectionTables.Souvenirs()),
        Table.Of(CollectionTables.SouvenirLevels()), Table.Of(CollectionTables.Orbs()), Table.Of(CollectionTables.Album()),
        Table.Of(TreeTables.TraitTree()), Table.Of(TreeTables.MasteryTree()), Table.Of(TreeTables.MeditationTree()),
        Table.Of(TreeTables.MeditationLevels()),
        Table.Of(DispatchTables.Levels()), Table.Of(DispatchTables.TempleLevels()), Table.Of(DispatchTables.ByGrade()),
        Table.Of(DispatchTables.ByBreak()),
        Table.Of(FoxGradeTables.Grades()), Table.Of(FoxGradeTables.Effects()),
        Table.Of(StageTables.Stages()), Table.Of(SpawnTables.Spawns()), Table.Of(StageTables.Drops()), Table.Of(StageTables.Rewards()),
        Table.Of(StageTables.DailyRewards()), Table.Of(StageTables.OfflineRewards()),
        Table.Of(DungeonTables.AttributeTiers()), Table.Of(DungeonTables.GuildRaidTiers()), Table.Of(DungeonTables.RaidDifficulties()),
        Table.Of(DungeonTables.RaidPhases()),
        Table.Of(DungeonTables.TowerPenalties(StageTables.Floors)), Table.Of(DungeonTables.Necklaces(StageTables.DungeonLevels)),
        Table.Of(DungeonTables.EnterConditions()),
        Table.Of(ContestTables.Bouts(StageTables.LeagueStages)), Table.Of(ContestTables.LeagueRewards()),
        Table.Of(ContestTables.LeagueShop()), Table.Of(ContestTables.LeagueCostumes()),
        Table.Of(ContestTables.GuildRaidRewards()), Table.Of(ContestTables.ScoreByDifficulty()), Table.Of(ContestTables.ScoreByHp()),
        Table.Of(ContestTables.ScoreByTime()),
        Table.Of(ContestTables.RaidCoins()), Table.Of(ContestTables.RaidPlaces()), Table.Of(ContestTables.RaidShares()),
        Table.Of(EventTables.Schedule()), Table.Of(EventTables.SeasonPasses()), Table.Of(EventTables.SeasonPassLevels()),
        Table.Of(EventTables.Dreams()),
        Table.Of(EventTables.DreamTree()), Table.Of(EventTables.DreamPassLevels()), Table.Of(EventTables.Beaches()),
        Table.Of(EventTables.Board()),
        Table.Of(EventTables.BeachPassLevels()), Table.Of(EventTables.Exchange()), Table.Of(PassTables.Passes()),
    ];
}
