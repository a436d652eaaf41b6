using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Draws;

/// <summary>Draws necklace dungeon rewards. Rarity depends on the level; sub-rarity odds are the same for all levels.</summary>
sealed class Necklaces(Content content, WeightedRandom random)
{
    public IEnumerable<RewardNecklace> Draw(int level, int runs)
    {
        var rarities = content.Tables.SpecNecklaceReward.Rows(static row => row.level, level);
        if (rarities.Count == 0) throw new Refusal(GameErrorCodes.InvalidSituation);
        content.CheckRuns(runs);

        var existing = content.Tables.SpecItem.Rows(static item => (item.main_type, item.sub_type), (eItemMainType.ARMOR, (int)eArmorType.NECKLACE))
            .ToLookup(item => item.rarity);
        return Enumerable.Range(0, rarities[0].count * runs)
            .Select(_ => random.Pick(rarities, static row => row.prob).rarity)
            .Select(rarity => (Rarity: rarity, Step: StepOf(existing[rarity])))
            .GroupBy(necklace => necklace)
            .Select(group => new RewardNecklace { Rarity = group.Key.Rarity, SubRarity = group.Key.Step, Count = group.Count() });
    }

    /// <summary>Draws only sub-rarities that exist as items, because the client looks the item up.</summary>
    int StepOf(IEnumerable<SpecItem> necklaces)
    {
        var steps = necklaces.Select(item => item.sub_rarity).ToHashSet();
        var rows = content.Tables.SpecNecklaceSubRarity.All.Where(row => steps.Contains(row.sub_rarity)).ToList();
        return random.Pick(rows, static row => row.prob).sub_rarity;
    }
}
