using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Chooses the weapon or costume of one preset slot. A family stays in one slot, and weapon and costume are paired by family.</summary>
public sealed class DungeonPresetChangeView : SubPanel
{
    const float UnequipPitch = .8f;

    PresetInventoryView presetInventoryView = null!;
    Label txtTitle = null!;

    Action? onChanged;
    int _targetIndex;
    IPenaltyData? _bindedPenalty;

    DungeonPreset _binededPreset { get; set; } = null!;

    static PlayerData Player => PDManager.Data;
    IList<int> Weapons => _binededPreset.EquipedWeaponIds;
    IList<int> Costumes => _binededPreset.EquipedCostumeIds;

    public void InitWeaponView(int idx, DungeonPreset dungeonPreset, Action? onChangedAction, IPenaltyData? penaltyData)
    {
        OpenOn(idx, dungeonPreset, onChangedAction, penaltyData, "DungeonPreset_ChooseWeapon");
        presetInventoryView.Init(eItemMainType.WEAPON, idx, dungeonPreset, EquipWeapon, UnEquipWeapon, penaltyData);
    }

    /// <summary>A slot without a weapon has no family, so its costume cannot be chosen.</summary>
    public void InitCostumeView(int idx, DungeonPreset dungeonPreset, Action? onChangedAction, IPenaltyData? penaltyData)
    {
        if (dungeonPreset.GetIndexEqquiepdWeapon(idx) == 0)
        {
            PopupManager.ShowToast("DungeonPreset_WeaponFirst".Localize());
            return;
        }

        OpenOn(idx, dungeonPreset, onChangedAction, penaltyData, "DungeonPreset_ChooseCostume");
        presetInventoryView.Init(eItemMainType.COSTUME, idx, dungeonPreset, EquipCostume, UnEquipCostume, penaltyData);
    }

    public void EquipWeapon(IItemData item)
    {
        Put(Weapons, item.Id);
        AutoEquipCostumeByWeaponType();
        SoundManager.PlaySFX(SFX.sfx_item_equip);
        OnChanged();
    }

    public void EquipCostume(IItemData item)
    {
        if (!Player.Costume.IsUnlock(item.Id)) return;
        Put(Costumes, item.Id);
        AutoEquipWeaponByCostumeType();
        SoundManager.PlaySFX(SFX.sfx_costume_equip);
        OnChanged();
    }

    public void UnEquipWeapon(IItemData item)
    {
        if (Weapons.Count(static id => id != 0) < 2) return;
        _binededPreset.RemoveByIndex(_targetIndex);
        SoundManager.PlaySFX(SFX.sfx_item_equip, UnequipPitch);
        OnChanged();
    }

    public void UnEquipCostume(IItemData item)
    {
        Costumes[_targetIndex] = 0;
        OnChanged();
    }

    /// <summary>Gives each weapon the commonest allowed costume of its family, unless it has a matching one.</summary>
    public void AutoEquipCostumeByWeaponType()
    {
        for (int slot = 0; slot < Weapons.Count; slot++)
        {
            if (FamilyOf(Weapons[slot]) is not { } family || FamilyOf(Costumes[slot]) == family) continue;
            if (PresetInventoryView.AllowedCostumes(family, _bindedPenalty).MinBy(static costume => costume.SpecItem.TotalRarity) is { } commonest)
                Costumes[slot] = commonest.Id;
        }
    }

    /// <summary>Gives each costume the rarest allowed weapon of its family, unless it has a matching one; without any the slot is cleared.</summary>
    public void AutoEquipWeaponByCostumeType()
    {
        for (int slot = 0; slot < Costumes.Count; slot++)
        {
            if (FamilyOf(Costumes[slot]) is not { } family || FamilyOf(Weapons[slot]) == family) continue;
            if (PresetInventoryView.AllowedWeapons([family], _bindedPenalty).OrderBy(static weapon => weapon.SpecItem.TotalRarity).LastOrDefault() is { } rarest)
                Weapons[slot] = rarest.Id;
            else _binededPreset.RemoveByIndex(slot);
        }
    }

    public void OnChanged()
    {
        RedrawPresetView();
        Player.DungeonPreset.SaveDungeonPreset();
    }

    internal static eWeaponType? FamilyOf(int itemId) => itemId == 0 ? null : (eWeaponType?)SpecCall.GetItemById(itemId)?.sub_type;

    void OpenOn(int slot, DungeonPreset preset, Action? onChangedAction, IPenaltyData? penalty, string title)
    {
        (_targetIndex, _binededPreset, onChanged, _bindedPenalty) = (slot, preset, onChangedAction, penalty);
        txtTitle.TextLocalize(title);
        Closed.Add(RedrawPresetView);
        Open();
    }

    void RedrawPresetView() => onChanged?.Invoke();

    /// <summary>Puts the item into the edited slot and clears every other slot of its family.</summary>
    void Put(IList<int> slots, int itemId)
    {
        var family = FamilyOf(itemId);
        for (int slot = 0; slot < slots.Count; slot++)
            if (slot == _targetIndex) slots[slot] = itemId;
            else if (FamilyOf(Weapons[slot]) == family || FamilyOf(Costumes[slot]) == family) _binededPreset.RemoveByIndex(slot);
    }
}
