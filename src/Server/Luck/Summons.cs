using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Thornvale.GameData.Tables;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Luck;

/// <summary>Draws behind the summon banners. The banner's level, which the client keeps, decides what lies in the box.</summary>
sealed class Summons(Content content, Boxes boxes, Wallet wallet, Claims claims)
{
    public List<int> Draw(int uid, int cost, string record)
    {
        var price = content.Tables.SpecSummonCost.Require(cost, GameErrorCodes.UnknownCostId);
        if (price.ad_able == 0) wallet.Pay(uid, price.consume_item_id, price.consume_item_count);

        var banner = BannerOf(price.type, LevelIn(record, price.type));
        var drawn = boxes.Draw(banner.box_group_id, price.draw_count).Select(box => box.reward_id);
        return [.. price.type == eSummonType.COSTUME_NORMAL ? drawn.Select(costume => NextChosen(uid) ?? costume) : drawn];
    }

    /// <summary>The first costumes of every player are chosen, so that soon each weapon has one.</summary>
    int? NextChosen(int uid) =>
        content.Tables.SpecFixedCostume.All.OrderBy(row => row.draw_order).FirstOrDefault(row => claims.Once(uid, Claimed.ChosenCostume, row.id))
            ?.costume_id;

    /// <summary>The highest level up to the one asked for that the banner has.</summary>
    SpecSummonInfo BannerOf(eSummonType type, long level) =>
        content.Tables.SpecSummonInfo.Rows(static row => row.type, type).Where(row => row.level <= Math.Max(1, level)).MaxBy(row => row.level)
        ?? throw new Refusal(GameErrorCodes.InvalidSituation);

    static long LevelIn(string record, eSummonType type)
    {
        if (!Packed.TryUnpack(record, out byte[]? text)) throw new Refusal(GameErrorCodes.InvalidSituation);
        try
        {
            var summons = JToken.Parse(Encoding.UTF8.GetString(text)).SelectTokens("Summons[*]");
            var summon = summons.FirstOrDefault(summon => summon.SelectToken("Type") is JValue { Value: string name } && name == type.ToString());
            return summon?.SelectToken("Level") is JValue { Value: long level } ? level : 1;
        }
        catch (JsonException)
        {
            throw new Refusal(GameErrorCodes.InvalidSituation);
        }
    }
}
