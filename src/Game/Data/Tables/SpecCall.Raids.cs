using JetBrains.Annotations;
using Thornvale.Game.Systems.Raid;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Stage penalties, the guild with its raid, the boss raid and the league.</summary>
public static partial class SpecCall
{
    static readonly Func<SepcGuildEmblem, int> LayerOfEmblem = static piece => piece.group_id;
    static readonly Func<SpecDungeonBossRaid, (int, int)> PhaseOfRaidBoss = static boss => (boss.difficulty, boss.phase);

    /// <summary>Null if the stage has no penalties or the raid boss has not been fetched.</summary>
    public static IPenaltyData? GetPenaltyData(eDungeonType dungeonType, int stageId) => dungeonType switch
    {
        eDungeonType.BOSSRAID => BossRaidSystem.CurrBossSpec,
        eDungeonType.TRIAL_TOWER => Spec.SpecTrialTowerPenalty.Get(stageId),
        _ => null,
    };

    /// <summary>Builds the index of emblem pieces by layer ahead of its first use.</summary>
    [PublicAPI]
    public static void InitGuildEmblem() => Spec.SepcGuildEmblem.BuildIndex(LayerOfEmblem);

    public static IReadOnlyList<SepcGuildEmblem> GetGuildEmblem(eGuildEmblemType type) =>
        Spec.SepcGuildEmblem.Rows(LayerOfEmblem, (int)type) is { Count: > 0 } pieces
            ? pieces
            : throw new KeyNotFoundException($"No guild emblem has the layer {type}.");

    public static SepcGuildEmblem? GetGuildEmblem(eGuildEmblemType type, int idx) =>
        GetGuildEmblem(type).FirstOrDefault(piece => piece.order == idx);

    [PublicAPI]
    public static SpecDungeonGuildRaid? GetDungeonGuildRaidByPhase(int phase) => Spec.SpecDungeonGuildRaid.Get(phase);

    public static SpecDungeonGuildRaid GetDungeonGuildRaid(double totalDamage) => ReachedTier(Spec.SpecDungeonGuildRaid, totalDamage);

    /// <summary>A new list of the tiers reached, if any, and the next one. At the top tier it ends with a marker row of damage -1.</summary>
    public static List<SpecDungeonGuildRaid> GetDungeonGuildRaidNextLowerList(double totalDamage) =>
        Spec.SpecDungeonGuildRaid.All.Any(tier => tier.TotalDamage <= totalDamage)
            ? TiersWithNext(Spec.SpecDungeonGuildRaid, totalDamage,
                static last => new SpecDungeonGuildRaid { reward_guild_ranking_point = last.reward_guild_ranking_point })
            : [Spec.SpecDungeonGuildRaid.All[0]];

    public static IReadOnlyList<SpecDungeonGuildRaid> GetGuildRaidDungeonAll() => Spec.SpecDungeonGuildRaid.All;

    public static SpecGuildRaidBoss? GetGuildRaidBoss(int stageOrder) => Spec.SpecGuildRaidBoss.Get(stageOrder);

    /// <summary>A new list.</summary>
    public static List<SpecGuildRaidReward> GetGuildRaidRewardAll() => [.. Spec.SpecGuildRaidReward.All];

    public static IReadOnlyList<SpecGuildRankingReward> GetGuildRankRewardAll() => Spec.SpecGuildRankingReward.All;

    public static IReadOnlyList<SpecGuildShop> GetGuildShopAll() => Spec.SpecGuildShop.All;

    /// <summary>Builds the index of bosses by difficulty and phase ahead of its first use.</summary>
    [PublicAPI]
    public static void InitDictSpecDungeonBossRaid() => Spec.SpecDungeonBossRaid.BuildIndex(PhaseOfRaidBoss);

    public static SpecDungeonBossRaid? GetSpecDungeonBossRaid(int difficulty, int phase) =>
        Spec.SpecDungeonBossRaid.Row(PhaseOfRaidBoss, (difficulty, phase));

    public static SpecBossRaidBoss? GetSpecRaidBoss(int id) => Spec.SpecBossRaidBoss.Get(id);

    /// <summary>A new list.</summary>
    public static List<SpecBossRaidDifficulty> GetSpecBossRaidDifficultyAll() => [.. Spec.SpecBossRaidDifficulty.All];

    /// <summary>The raid coins for a score; 0 outside all bands.</summary>
    public static long GetBossRaidReward(long score) =>
        Spec.SpecBossRaidReward.All.FirstOrDefault(band => band.min_score <= score && score <= band.max_score)?.reward_coin ?? 0;

    public static SpecBossRaidShop? GetBossRaidShop(int id) => Spec.SpecBossRaidShop.Get(id);

    /// <summary>A new list.</summary>
    public static List<SpecBossRaidShop> GetBossRaidShopAll() => [.. Spec.SpecBossRaidShop.All];

    public static SpecBossRaidIntegerRanking? GetBossRaidRankingIntegerType(int id) => Spec.SpecBossRaidIntegerRanking.Get(id);

    public static SpecBossRaidRatioRanking? GetBossRaidRankingRatioType(int id) => Spec.SpecBossRaidRatioRanking.Get(id);

    public static SpecMartialArtsTier? GetMartialArtsTier(int id) => Spec.SpecMartialArtsTier.Get(id);

    /// <summary>A new list.</summary>
    [PublicAPI]
    public static List<SpecMartialArtsTier> GetMartialArtsTierAll() => [.. Spec.SpecMartialArtsTier.All];

    public static SpecMartialArtsStage? GetMartialArtsStage(int stageId) =>
        Spec.SpecMartialArtsStage.Row(static stage => stage.stage_id, stageId);

    public static SpecMartialArtsShop? GetMartialArtsShop(int id) => Spec.SpecMartialArtsShop.Get(id);

    /// <summary>A random product for that shop slot.</summary>
    public static SpecMartialArtsShop GetRandomMartialArtsShop(int groupId) =>
        Dice.Rules.Pick(Spec.SpecMartialArtsShop.Rows(static product => product.group_id, groupId));

    public static SpecMartialArtsShopSeason? GetMartialArtsShopSeason(int season) => Spec.SpecMartialArtsShopSeason.Get(season);

    /// <summary>A new list.</summary>
    [PublicAPI]
    public static List<SpecMartialArtsSeasonReward> GetSpecMartialArtsSeasonRewards(int tier) =>
        [.. Spec.SpecMartialArtsSeasonReward.Rows(static reward => reward.tier, tier)];

    public static SpecMartialArtsSeasonReward? GetSpecMartialArtsSeasonReward(int tier, int rank) =>
        Spec.SpecMartialArtsSeasonReward.Row(static reward => (reward.tier, reward.rank), (tier, rank));
}
