/*
 * Keeps older call shapes of the equipment records working. Overloads that take a preset index
 * drop it and forward to the method without it, while an Obsolete warning tells callers to change.
 * The SetPresetIdx methods do store the index, then refresh or announce the record's state as if
 * the preset had changed.
 */
using JetBrains.Annotations;

namespace Com.Quillfen.Thornvalecrest;

// Each equipment record stores a preset index of its own. It changes nothing that is worn, because that is kept by
// PlayerDungeonPreset; for the same reason the overloads that take an index ignore it.

file static class Overload
{
    /// <summary>
    /// Attribute arguments must be compile-time constants, so this has to stay a const.
    /// </summary>
    public const string IgnoresIndex = "The preset index is ignored: leave it out.";
}

public sealed partial class PlayerWeapon
{
    [PublicAPI]
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        // The equipped weapons are rebuilt before the event is raised, so a listener that reads
        // them sees the current ones.
        UpdateEquippedData();
        OnEquippedItemUpdated.Raise();
    }

    /// <summary>
    /// Three ints select this overload and two select the real method, so the call does not
    /// recurse.
    /// </summary>
    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool EquipItem(int presetIdxToApply, int id, int idx) => EquipItem(id, idx);

    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool UnEquipItem(int presetIdxToApply, int idx) => UnEquipItem(idx);
}

public sealed partial class PlayerArmor
{
    [PublicAPI]
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        RefreshAndSave(eUserData.Armor);
    }

    /// <summary>
    /// Two ints mean preset and id here, but id and idx in PlayerWeapon and PlayerPet. Code moved
    /// between the records still compiles with the arguments in the wrong roles.
    /// </summary>
    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool EquipItem(int presetIdxToApply, int id) => EquipItem(id);

    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool UnEquipItem(int presetIdxToApply, eArmorType type) => UnEquipItem(type);
}

public sealed partial class PlayerCostume
{
    [PublicAPI]
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        RefreshAndSave(eUserData.Costume);
    }

    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool EquipItem(int presetIdxToApply, int id) => EquipItem(id);

    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool UnEquipItem(int presetIdxToApply, eWeaponType type) => UnEquipItem(type);
}

public sealed partial class PlayerPet
{
    [PublicAPI]
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        RefreshAndSave(eUserData.Pet);
    }

    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool EquipItem(int presetIdxToApply, int id, int idx) => EquipItem(id, idx);

    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool UnEquipItem(int presetIdxToApply, int idx) => UnEquipItem(idx);
}

public sealed partial class PlayerGuardian
{
    [PublicAPI]
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        SetPresetChanged();
        // The save is requested explicitly here, where armour, costumes and pets pass their
        // category to RefreshAndSave.
        PDManager.RequestSave(eUserData.Guardian);
    }

    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool EquipGuardian(int presetIdxToApply, int id) => EquipGuardian(id);

    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool UnEquipGuardian(int presetIdxToApply) => UnEquipGuardian();
}

public sealed partial class PlayerMonsterCard
{
    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool EquipItem(int presetIdxToApply, long cid, int idx) => EquipItem(cid, idx);

    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool UnEquipItem(int presetIdxToApply, int idx) => UnEquipItem(idx);

    /// <summary>
    /// The answer does not depend on presetIdxToCheck: asking about another preset gives the same
    /// result as the overload without it.
    /// </summary>
    [PublicAPI, Obsolete(Overload.IgnoresIndex)]
    public bool HasNoSameTypeEquipped(int presetIdxToCheck, ItemDataMonsterCard item) => HasNoSameTypeEquipped(item);
}
