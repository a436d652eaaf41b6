/*
 * Converts once, in the constructor, so later changes to the source preset's slots or guardian do
 * not show here.
 */
namespace Thornvale.Game.Data.Player.Records;

/// <summary>A <see cref="DungeonPreset"/> converted to the presets that the equipment records read.</summary>
public sealed class DungeonPresetBundle
{
    public DungeonPresetBundle(DungeonPreset preset)
    {
        weaponPreset.CheckData();
        for (int slot = 0; slot < preset.EquipedWeaponIds.Count; slot++) weaponPreset.EquippedIds[slot] = preset.EquipedWeaponIds[slot];
        costumePreset.CheckData();
        // Costumes are keyed by sub_type, not by slot, so of two with the same sub_type the later
        // slot wins. Empty slots and ids without an item row are skipped.
        foreach (int id in preset.EquipedCostumeIds)
            if (id != 0 && SpecCall.GetItemById(id) is { } costume) costumePreset.DicEquippedId[costume.sub_type] = id;
        guardianPerset.EquippedId = preset.SelectedGuardianId;
    }

    public PlayerWeapon.Types.Preset weaponPreset { get; } = new();
    public PlayerCostume.Types.Preset costumePreset { get; } = new();
    public PlayerGuardian.Types.Preset guardianPerset { get; } = new();
}
