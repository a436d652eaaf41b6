using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Luck;

/// <summary>Necklaces won in their dungeon: the level decides the rarity, the step within it is the same everywhere.</summary>
sealed class Necklaces(Content content, Chance chance)
{
    public IEnumerable<RewardNecklace> Draw(int level, int runs)
    {
        var rarities = content.Tables.SpecNecklaceReward.Rows(static row => row.level, level);
        if (rarities.Count == 0 || runs < 1 || runs > Math.Max(1, content.Option(eOption.SWEEP_MAX_COUNT_ONCE)))
            throw new Refusal(GameErrorCodes.InvalidSituation);

        var existing = content.Tables.SpecItem.Rows(static item => (item.main_type, item.sub_type), (eItemMainType.ARMOR, (int)eArmorType.NECKLACE))
            .ToLookup(item => item.rarity);
        return Enumerable.Range(0, rarities[0].count * runs)
            .Select(_ => chance.Pick(rarities, static row => row.prob).rarity)
            .Select(rarity => (Rarity: rarity, Step: StepOf(existing[rarity])))
            .GroupBy(necklace => necklace)
            .Select(group => new RewardNecklace { Rarity = group.Key.Rarity, SubRarity = group.Key.Step, Count = group.Count() });
    }

    /// <summary>Only steps that a necklace of the rarity has: the client looks the item up.</summary>
    int StepOf(IEnumerable<SpecItem> necklaces)
    {
        var steps = necklaces.Select(item => item.sub_rarity).ToHashSet();
        var rows = content.Tables.SpecNecklaceSubRarity.All.Where(row => steps.Contains(row.sub_rarity)).ToList();
        return chance.Pick(rows, static row => row.prob).sub_rarity;
    }
}
