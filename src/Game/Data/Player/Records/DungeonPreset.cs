/*
 * Keeps weapon and costume ids in two parallel lists in which 0 marks an empty slot. CheckData
 * brings both to PlayerWeapon.Slots entries; the Save methods store what they get without checking
 * its length.
 */
using JetBrains.Annotations;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The loadout for one dungeon stage: a weapon and a costume per slot, and a guardian.</summary>
public sealed partial class DungeonPreset : IPlayerDataBase
{
    public void CheckData()
    {
        // Zeros are appended before the cut, so short lists are padded and long ones trimmed: with
        // three slots, [7] becomes [7, 0, 0].
        EquipedCostumeIds.Set(EquipedCostumeIds.Concat(new int[PlayerWeapon.Slots]).Take(PlayerWeapon.Slots));
        EquipedWeaponIds.Set(EquipedWeaponIds.Concat(new int[PlayerWeapon.Slots]).Take(PlayerWeapon.Slots));
    }

    public void SelectGuardian(int groupId) => SelectedGuardianId = groupId;

    [PublicAPI]
    public bool IsEquippedWeapon(int id) => EquipedWeaponIds.Contains(id);

    public bool IsEquippedCostume(int id) => EquipedCostumeIds.Contains(id);

    /// <summary>
    /// Returns 0 for an index outside the list as well as for an empty slot.
    /// </summary>
    public int GetIndexEqquiepdWeapon(int idx) => EquipedWeaponIds.ElementAtOrDefault(idx);

    public int GetIndexEqquiepdCostume(int idx) => EquipedCostumeIds.ElementAtOrDefault(idx);

    public void SaveEquipedWeapon(IEnumerable<int> ids) => EquipedWeaponIds.Set(ids);

    public void SaveEquipedCostume(IEnumerable<int> ids) => EquipedCostumeIds.Set(ids);

    public void Reset()
    {
        SaveEquipedWeapon(new int[PlayerWeapon.Slots]);
        SaveEquipedCostume(new int[PlayerWeapon.Slots]);
    }

    /// <summary>Empties a slot.</summary>
    public void RemoveByIndex(int idx)
    {
        // Assigning by index throws on a list that is too short, so both are padded first.
        CheckData();
        EquipedCostumeIds[idx] = EquipedWeaponIds[idx] = 0;
    }
}
