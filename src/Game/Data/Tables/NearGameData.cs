using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>
/// The game data of a server in the same process. PERF: the client uses what is read already, instead of a copy that is packed, sent and read again.
/// </summary>
/// <param name="Version">The version of the tables.</param>
public sealed record NearGameData(int Version, SpecTables Tables, Task<IReadOnlyList<SpecLocalize>> Texts)
{
    /// <param name="all">By language and key.</param>
    public static IReadOnlyList<SpecLocalize> RowsOf(IReadOnlyDictionary<string, OrderedDictionary<string, string>> all)
    {
        var (kr, en, de, es, pt, ru) = (all["kr"], all["en"], all["de"], all["es"], all["pt"], all["ru"]);
        var (cn_s, cn_t, jp) = (all["cn_s"], all["cn_t"], all["jp"]);
        return
        [
            .. en.Keys.Select(key => new SpecLocalize
            {
                key = key, kr = kr[key], en = en[key], de = de[key], es = es[key], pt = pt[key], ru = ru[key], cn_s = cn_s[key], cn_t = cn_t[key], jp = jp[key],
            })
        ];
    }
}
