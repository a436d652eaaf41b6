using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Thornvale.GameData.Tables;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Luck;

/// <summary>Draws behind the summon banners. The banner's level, which the client keeps, decides what lies in the box.</summary>
sealed class Summons(Content content, Boxes boxes, Wallet wallet, Chance chance)
{
    const int FinestRarity = 6;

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

    /// <summary>The draw that fills the mileage is one of the finest, and each of those empties it, as the client counts.</summary>
    IEnumerable<int> Guarantee(IEnumerable<int> costumes, SpecSummonInfo banner, long mileage, eOption full)
    {
        int cap = content.Option(full);
        var finest = content.Tables.SpecBox.Rows(static box => box.group_id, banner.box_group_id).Where(box => IsFinest(box.reward_id)).ToList();
        foreach (int drawn in costumes)
        {
            int costume = ++mileage >= cap && finest.Count > 0 ? chance.Pick(finest, static box => box.rate).reward_id : drawn;
            if (IsFinest(costume)) mileage = Math.Max(0, mileage - cap);
            yield return costume;
        }
    }

    bool IsFinest(int item) => content.Tables.SpecItem.Get(item)?.rarity == FinestRarity;

    /// <summary>The first costumes of every player are chosen, so that soon each weapon has one.</summary>
    /// <param name="draw">From 1, as the player's save counts: a draw that was never saved has used none up.</param>
    int? Chosen(long draw) => content.Tables.SpecFixedCostume.All.FirstOrDefault(row => row.draw_order == draw)?.costume_id;

    /// <summary>The highest level up to the one asked for that the banner has.</summary>
    SpecSummonInfo BannerOf(eSummonType type, long level) =>
        content.Tables.SpecSummonInfo.Rows(static row => row.type, type).Where(row => row.level <= Math.Max(1, level)).MaxBy(row => row.level)
        ?? throw new Refusal(GameErrorCodes.InvalidSituation);

    static (long Level, long Mileage, long Count) Read(string record, eSummonType type)
    {
        if (!Packed.TryUnpack(record, out byte[]? text)) throw new Refusal(GameErrorCodes.InvalidSituation);
        try
        {
            var all = JToken.Parse(Encoding.UTF8.GetString(text));
            var summon = all.SelectTokens("Summons[*]")
                .FirstOrDefault(summon => summon.SelectToken("Type") is JValue { Value: string name } && name == type.ToString());
            var mileage = type == eSummonType.COSTUME_NORMAL ? summon?.SelectToken("Mileage") : all.SelectToken("SpecialCostumeMileage");
            return (Number(summon?.SelectToken("Level")), Number(mileage), Number(summon?.SelectToken("AccSummonCount")));
        }
        catch (JsonException)
        {
            throw new Refusal(GameErrorCodes.InvalidSituation);
        }
    }

    static long Number(JToken? token) => token is JValue { Value: long number } ? number : 0;
}
