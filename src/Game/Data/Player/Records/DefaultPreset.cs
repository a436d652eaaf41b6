using Google.Protobuf.Collections;
using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>A complete loadout. The preset properties mirror the stored fields in the form that each equipment record reads.</summary>
public sealed partial class DefaultPreset : IPlayerDataBase
{
    [JsonIgnore] public PlayerGuardian.Types.Preset guardianPerset { get; } = new();
    [JsonIgnore] public PlayerWeapon.Types.Preset weaponPreset { get; } = new();
    [JsonIgnore] public PlayerArmor.Types.Preset armorPreset { get; } = new();
    [JsonIgnore] public PlayerCostume.Types.Preset costumePreset { get; } = new();
    [JsonIgnore] public PlayerPet.Types.Preset petPreset { get; } = new();
    [JsonIgnore] public PlayerMonsterCard.Types.Preset monsterCardPreset { get; } = new();

    /// <summary>Rebuilds the mirrors. Call after any change of the stored fields.</summary>
    public void CheckData()
    {
        // An update may have added slots since the loadout was saved.
        EquippedWeaponIds.Fill(PlayerWeapon.Slots);
        EquippedPetIds.Fill(PlayerPet.Slots);
        EquippedRelicIds.Fill(PlayerRelic.GroupCount);
        EquippedCardIds.Fill(PlayerMonsterCard.Slots);
        guardianPerset.EquippedId = GuardianIdx;
        weaponPreset.EquippedIds.Set(EquippedWeaponIds);
        Set(armorPreset.DicEquippedId, EquippedArmorIds);
        Set(costumePreset.DicEquippedId, EquippedCostumeIds);
        petPreset.EquippedIds.Set(EquippedPetIds);
        monsterCardPreset.EquippedCids.Set(EquippedCardIds);
    }

    /// <summary>Builds an account's first loadout from the equipment records' defaults.</summary>
    public void InitData()
    {
        var player = PDManager.Data;
        GuardianIdx = player.Guardian.Presets[0].EquippedId;
        EquippedWeaponIds.Set(player.Weapon.Presets[0].EquippedIds);
        Set(EquippedArmorIds, player.Armor.Presets[0].DicEquippedId);
        Set(EquippedCostumeIds, player.Costume.Presets[0].DicEquippedId);
        EquippedPetIds.Set(player.Pet.Presets[0].EquippedIds);
        EquippedRelicIds.Set(player.Relic.EquippedIds);
        EquippedCardIds.Set(player.MonsterCard.Presets[0].EquippedCids);
        CheckData();
    }

    /// <summary>Sets up a new saved slot as a copy of the current loadout. Does nothing for index 0, which is that loadout.</summary>
    public void InitPreset(int idx, string name)
    {
        if (idx == 0) return;
        PresetName = name;
        SavePreset(PDManager.Data.DungeonPreset.CurDefaultPreset);
    }

    public void ChangePresetName(string name) => PresetName = name;

    /// <summary>Copies everything except the name from another preset.</summary>
    public void SavePreset(DefaultPreset preset)
    {
        GuardianIdx = preset.GuardianIdx;
        EquippedWeaponIds.Set(preset.EquippedWeaponIds);
        Set(EquippedArmorIds, preset.EquippedArmorIds);
        Set(EquippedCostumeIds, preset.EquippedCostumeIds);
        EquippedPetIds.Set(preset.EquippedPetIds);
        EquippedRelicIds.Set(preset.EquippedRelicIds);
        EquippedCardIds.Set(preset.EquippedCardIds);
        CheckData();
    }

    /// <summary>Compares everything except the name.</summary>
    public bool IsSameAs(DefaultPreset other) =>
        GuardianIdx == other.GuardianIdx && EquippedWeaponIds.Equals(other.EquippedWeaponIds)
        && EquippedArmorIds.SequenceEqual(other.EquippedArmorIds) && EquippedCostumeIds.SequenceEqual(other.EquippedCostumeIds)
        && EquippedPetIds.Equals(other.EquippedPetIds) && EquippedRelicIds.Equals(other.EquippedRelicIds) && EquippedCardIds.Equals(other.EquippedCardIds);

    static void Set(MapField<int, int> map, MapField<int, int> values)
    {
        map.Clear();
        map.Add(values);
    }
}
