/*
 * Describes one level of an album entry, with the items it requires and the hero effect it
 * carries. ListMaterial turns the six item columns into AlbumMaterial records, skipping columns
 * that are 0. It looks the items up through Tables, which must therefore be set before the first
 * read.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

public sealed partial class SpecAlbum : SpecRow
{
    public int group_id;
    public string? name_key;
    public int level;
    public int tab;
    public int item_id_1;
    public int item_id_2;
    public int item_id_3;
    public int item_id_4;
    public int item_id_5;
    public int item_id_6;
    public int condition;
    public eHeroEffect effect_key;
    public long effect_value;

    /// <summary>
    /// Built on the first read of ListMaterial and then kept, so later changes to the item columns
    /// or to condition don't show.
    /// </summary>
    AlbumMaterial[]? listMaterial;

    internal SpecTables Tables { get; set; } = null!;

    public eAlbumCategory TabType => (eAlbumCategory)tab;

    /// <summary>The items required for this level.</summary>
    public IReadOnlyList<AlbumMaterial> ListMaterial => listMaterial ??=
    [
        .. from item in new[] { item_id_1, item_id_2, item_id_3, item_id_4, item_id_5, item_id_6 }
           where item != 0
           select new AlbumMaterial(Tables.SpecItem.Get(item), condition)
    ];

    /// <summary>An item and the level that it must have reached.</summary>
    public sealed record AlbumMaterial(SpecItem? specItem, int condition);
}
