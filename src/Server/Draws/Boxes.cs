/*
 * Draws weighted rows from a box group and hands out what they hold. The public openers find the
 * group in a table and pass it to Open, which credits the wallet and returns the drawn items. Draw
 * itself credits nothing, so a direct caller must deal with the rewards.
 */
using Thornvale.GameData.Tables;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Draws;

/// <summary>Opens gift boxes. Server-side currencies go to the wallet; the client grants the other items.</summary>
sealed class Boxes(Content content, Wallet wallet, WeightedRandom random)
{
    /// <summary>More than can accumulate in years of absence.</summary>
    const int MaxGifts = 10_000;

    public IEnumerable<SpecBox> Draw(int group, int times)
    {
        var rows = content.Tables.SpecBox.Rows(static box => box.group_id, group);
        if (rows.Count == 0) throw new Refusal(GameErrorCodes.InvalidSituation);
        // Lazy: each enumeration draws anew, so enumerate the result only once.
        return Enumerable.Range(0, times).Select(_ => random.Pick(rows, static box => box.rate));
    }

    public List<SummonBoxItem> OpenSeasonGift(int uid, int season) => Open(uid, content.Tables.SpecSeasonPass.Require(season).gift_box_group_id, 1);

    public List<SummonBoxItem> OpenDispatchGifts(int uid, int level, int count)
    {
        var row = content.Tables.SpecDispatchLevel.Require(level);
        if (count is < 1 or > MaxGifts) throw new Refusal(GameErrorCodes.InvalidSituation);
        return Open(uid, row.gift_box_group_id, count * row.gift_box_count);
    }

    List<SummonBoxItem> Open(int uid, int group, int times)
    {
        // The list fixes the draws, so that the wallet is credited with the same items that the
        // client is told about.
        var items = Draw(group, times).Select(box => new SummonBoxItem { ItemId = box.reward_id, ItemCount = (int)box.reward_count }).ToList();
        foreach (var same in items.GroupBy(item => item.ItemId)) wallet.Add(uid, same.Key, same.Sum(item => (long)item.ItemCount));
        return items;
    }
}
