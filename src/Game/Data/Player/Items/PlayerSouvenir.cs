/*
 * Holds souvenir records for the ids of the spec table and answers queries by group, taking the
 * group from each souvenir's spec row.
 */
using Google.Protobuf.Collections;
using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The souvenirs of the dream, in groups.</summary>
public sealed partial class PlayerSouvenir : EntryCollection<ItemDataSouvenir>, IPlayerDataBase
{
    /// <summary>
    /// Empty until CheckData has run. Each group appears once: rows of groups 1, 1, 2 give 1, 2.
    /// </summary>
    [JsonIgnore] public IReadOnlyList<int> groupList { get; private set; } = [];

    private protected override RepeatedField<ItemDataSouvenir> Entries => Items;
    private protected override bool IsSorted => false;
    private protected override IEnumerable<int> KnownIds => SpecCall.GetSouvenirAll().Select(static row => row.id);

    public void CheckData()
    {
        InitInventory();
        groupList = [.. SpecCall.GetSouvenirAll().Select(static row => row.group_id).Distinct()];
    }

    public List<ItemDataSouvenir> GetSouvenirs(int groupId) => [.. DicItems.Values.Where(souvenir => souvenir.SpecSouvenir.group_id == groupId)];

    public bool CheckLevelUpSouvenir(int groupId)
    {
        // Stops at the first souvenir of the group that can level up; a group without souvenirs
        // gives false.
        foreach (var souvenir in All)
            if (souvenir.SpecSouvenir.group_id == groupId && souvenir.CanLevelUp()) return true;
        return false;
    }

    private protected override ItemDataSouvenir NewEntry(int id) => new(id);
}
