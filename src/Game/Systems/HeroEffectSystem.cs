namespace Thornvale.Game.Systems;

/// <summary>What the player's collection adds to the hero. It adds nothing yet: whoever changes a part of the collection tells it here.</summary>
public static partial class HeroEffectSystem
{
    public static void Init() { }

    public static double Value(eHeroEffect type) => 0;

    /// <summary>As a share: 0.5 for half as much again.</summary>
    public static double ValueRate(eHeroEffect type) => 0;

    public static void UpdateAll() { }
    public static void UpdateWeaponStateData(int presetIdx) { }
    public static void UpdateArmorStateData(int presetIdx) { }
    public static void UpdateCostumeStateData(int presetIdx) { }
    public static void UpdatePetStateData(int presetIdx) { }
    public static void UpdateCostume(ItemDataCostume costume) { }
    public static void UpdateEquippedCostume() { }
    public static void UpdateCostumeTranscendence() { }
    public static void UpdatePet(ItemDataPet pet) { }
    public static void UpdateEquippedPet() { }
    public static void UpdateEquippedGuardian() { }
    public static void UpdateMonsterCard() { }
    public static void UpdateRelic(ItemDataRelic relic) { }
    public static void UpdateEquippedRelic() { }
    public static void UpdateSouvenir(ItemDataSouvenir souvenir) { }
    public static void UpdateCloverBuff() { }
    public static void UpdateFoxOrbAll() { }
    public static void UpdateAlbumAll() { }
    public static void UpdateMeditationAll() { }
    public static void UpdateTraitBonus() { }
    public static void UpdateMasteryBonus() { }
    public static void UpdateFoxGradeEffect() { }
}
