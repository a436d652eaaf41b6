namespace Com.Quillfen.Thornvalecrest;

// Each equipment record stores a preset index of its own. It changes nothing that is worn, because that is kept by
// PlayerDungeonPreset; for the same reason the overloads that take an index ignore it.

public sealed partial class PlayerWeapon
{
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        UpdateEquippedData();
        OnEquippedItemUpdated.Raise();
    }

    public bool EquipItem(int presetIdxToApply, int id, int idx) => EquipItem(id, idx);

    public bool UnEquipItem(int presetIdxToApply, int idx) => UnEquipItem(idx);
}

public sealed partial class PlayerArmor
{
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        RefreshAndSave(eUserData.Armor);
    }

    public bool EquipItem(int presetIdxToApply, int id) => EquipItem(id);

    public bool UnEquipItem(int presetIdxToApply, eArmorType type) => UnEquipItem(type);
}

public sealed partial class PlayerCostume
{
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        RefreshAndSave(eUserData.Costume);
    }

    public bool EquipItem(int presetIdxToApply, int id) => EquipItem(id);

    public bool UnEquipItem(int presetIdxToApply, eWeaponType type) => UnEquipItem(type);
}

public sealed partial class PlayerPet
{
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        RefreshAndSave(eUserData.Pet);
    }

    public bool EquipItem(int presetIdxToApply, int id, int idx) => EquipItem(id, idx);

    public bool UnEquipItem(int presetIdxToApply, int idx) => UnEquipItem(idx);
}

public sealed partial class PlayerGuardian
{
    public void SetPresetIdx(int idx)
    {
        PresetIdx = idx;
        SetPresetChanged();
        PDManager.RequestSave(eUserData.Guardian);
    }

    public bool EquipGuardian(int presetIdxToApply, int id) => EquipGuardian(id);

    public bool UnEquipGuardian(int presetIdxToApply) => UnEquipGuardian();
}

public sealed partial class PlayerMonsterCard
{
    public bool EquipItem(int presetIdxToApply, long cid, int idx) => EquipItem(cid, idx);

    public bool UnEquipItem(int presetIdxToApply, int idx) => UnEquipItem(idx);

    public bool HasNoSameTypeEquipped(int presetIdxToCheck, ItemDataMonsterCard item) => HasNoSameTypeEquipped(item);
}
