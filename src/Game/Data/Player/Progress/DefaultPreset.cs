using Google.Protobuf.Collections;
using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>All that the hero wears at one time. Each kind of equipment reads its share in a form of its own, which follows the stored fields.</summary>
public sealed partial class DefaultPreset : IPlayerDataBase
{
    [JsonIgnore] public PlayerGuardian.Types.Preset guardianPerset { get; } = new();
    [JsonIgnore] public PlayerWeapon.Types.Preset weaponPreset { get; } = new();
    [JsonIgnore] public PlayerArmor.Types.Preset armorPreset { get; } = new();
    [JsonIgnore] public PlayerCostume.Types.Preset costumePreset { get; } = new();
    [JsonIgnore] public PlayerPet.Types.Preset petPreset { get; } = new();
    [JsonIgnore] public PlayerMonsterCard.Types.Preset monsterCardPreset { get; } = new();

    /// <summary>To be called after any change of the stored fields.</summary>
    public void CheckData()
    {
        // The game may have gained places since it was stored.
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

    /// <summary>The first one of an account, from what the equipment's own records begin with.</summary>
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

    public void ChangePresetName(string name) => PresetName = name;

    /// <summary>Becomes equal to another one, but for the name.</summary>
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

    /// <summary>The hero looks the same in both.</summary>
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
