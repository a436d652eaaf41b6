/*
 * Supplies the inherited collection with the stored albums, the group ids in the spec table and a
 * factory for entries; InitData initialises each album that the collection then holds.
 */
using Google.Protobuf.Collections;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The albums, one per item group.</summary>
public sealed partial class PlayerAlbum : EntryCollection<AlbumData>, IPlayerDataBase
{
    private protected override RepeatedField<AlbumData> Entries => Albums;
    private protected override IEnumerable<int> KnownIds => SpecCall.GetAlbumFirstByType().Select(static row => row.group_id);

    public void CheckData() => InitInventory();

    public void InitData()
    {
        foreach (var album in DicItems.Values) album.Init();
    }

    private protected override AlbumData NewEntry(int id) => new(id);
}
