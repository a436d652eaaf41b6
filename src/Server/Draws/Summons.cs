using Thornvale.GameData.Tables;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Draws;

/// <summary>Draws summon results. The banner level in the client's record selects the box.</summary>
sealed class Summons(Content content, Boxes boxes, Wallet wallet, WeightedRandom random)
{
    const int TopRarity = 6, MaxRecordSize = 64 * 1024;

    public List<int> Draw(int uid, int cost, string record)
    {
        var price = content.Tables.SpecSummonCost.Require(cost, GameErrorCodes.UnknownCostId);
        if (price.ad_able == 0) wallet.Pay(uid, price.consume_item_id, price.consume_item_count);

        var (level, mileage, count) = Read(record, price.type);
        var banner = BannerOf(price.type, level);
        var drawn = boxes.Draw(banner.box_group_id, price.draw_count).Select(box => box.reward_id);
        if (price.type == eSummonType.COSTUME_NORMAL)
            return [.. Guarantee(drawn.Select((costume, i) => Chosen(count + i + 1) ?? costume), banner, mileage, eOption.SUMMON_COSTUME_MILLAGE_MAX)];
        return [.. banner.is_pick_up == 0 ? drawn : Guarantee(drawn, banner, mileage, eOption.SUMMON_COSTUME_PICKUP_MILLAGE_MAX)];
    }

    /// <summary>Forces the top rarity when the mileage reaches its cap. Every top-rarity draw subtracts the cap, as on the client.</summary>
    IEnumerable<int> Guarantee(IEnumerable<int> costumes, SpecSummonInfo banner, long mileage, eOption full)
    {
        int cap = content.Option(full);
        var topRarity = content.Tables.SpecBox.Rows(static box => box.group_id, banner.box_group_id)
            .Where(box => IsTopRarity(box.reward_id)).ToList();
        foreach (int drawn in costumes)
        {
            int costume = ++mileage >= cap && topRarity.Count > 0 ? random.Pick(topRarity, static box => box.rate).reward_id : drawn;
            if (IsTopRarity(costume)) mileage = Math.Max(0, mileage - cap);
            yield return costume;
        }
    }

    bool IsTopRarity(int item) => content.Tables.SpecItem.Get(item)?.rarity == TopRarity;

    /// <summary>A player's first costume draws are fixed, so that each weapon soon has a costume.</summary>
    /// <param name="draw">1-based and counted by the client's save, so unsaved draws don't count.</param>
    int? Chosen(long draw) => content.Tables.SpecFixedCostume.All.FirstOrDefault(row => row.draw_order == draw)?.costume_id;

    /// <summary>The banner's highest level that is not above the requested one.</summary>
    SpecSummonInfo BannerOf(eSummonType type, long level) =>
        content.Tables.SpecSummonInfo.Rows(static row => row.type, type).Where(row => row.level <= Math.Max(1, level)).MaxBy(row => row.level)
        ?? throw new Refusal(GameErrorCodes.InvalidSituation);

    static (long Level, long Mileage, long Count) Read(string record, eSummonType type)
    {
        if (!GzipText.TryUnpack(record, MaxRecordSize, out byte[]? json) || SaveReader.Read<PlayerSummon>(json) is not { } save)
            throw new Refusal(GameErrorCodes.InvalidSituation);
        var summon = save.Summons.FirstOrDefault(summon => summon.Type == type.ToString()) ?? new SummonData();
        return (summon.Level, type == eSummonType.COSTUME_NORMAL ? summon.Mileage : save.SpecialCostumeMileage, summon.AccSummonCount);
    }
}
