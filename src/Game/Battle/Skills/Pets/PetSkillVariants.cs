/*
 * Binds each pet skill class to its effect and, where the base asks for them, its sound and damage
 * bonus; the behaviour lies in the bases. Forest, Desert, SnowField and Sky strike all their
 * targets at once, Ocean sends waves in turn, and Volcano shoots projectiles.
 */
namespace Thornvale.Game.Battle.Skills;

// The classes that the pets' skill rows name.
public sealed class SkillPetForest11() : PetForestSkill(ePoolFXType.FX_Pet_Forest_1, usesPetBonus: false);
public sealed class SkillPetForest12() : PetForestSkill(ePoolFXType.FX_Pet_Forest_2, usesPetBonus: false);
/// <summary>
/// Unlike the two above, it takes the bonus: PetSkill.Play then sets damageMult from
/// PET_SKILL_ATK_RATE_UP.
/// </summary>
public sealed class SkillPetForest13() : PetForestSkill(ePoolFXType.FX_Pet_Forest_3, usesPetBonus: true);

public sealed class SkillPetDesert11() : PetStrikeSkill(ePoolFXType.FX_Pet_Desert_1, SFX.sfx_pet_desert, usesPetBonus: false);
public sealed class SkillPetDesert12() : PetStrikeSkill(ePoolFXType.FX_Pet_Desert_2, SFX.sfx_pet_desert, usesPetBonus: false);
public sealed class SkillPetDesert13() : PetStrikeSkill(ePoolFXType.FX_Pet_Desert_3, SFX.sfx_pet_desert, usesPetBonus: false);

/// <summary>
/// PetWaveSkill itself sets the sound and turns the bonus on. It waits 0.2 s before each wave, so
/// the third target's wave starts after about 0.6 s.
/// </summary>
public sealed class SkillPetOcean11() : PetWaveSkill(ePoolFXType.FX_Pet_Ocean_1);
public sealed class SkillPetOcean12() : PetWaveSkill(ePoolFXType.FX_Pet_Ocean_2);
public sealed class SkillPetOcean13() : PetWaveSkill(ePoolFXType.FX_Pet_Ocean_3);

public sealed class SkillPetSnowField11() : PetStrikeSkill(ePoolFXType.FX_Pet_SnowField_1, SFX.sfx_pet_snow, usesPetBonus: true);
public sealed class SkillPetSnowField12() : PetStrikeSkill(ePoolFXType.FX_Pet_SnowField_2, SFX.sfx_pet_snow, usesPetBonus: true);
public sealed class SkillPetSnowField13() : PetStrikeSkill(ePoolFXType.FX_Pet_SnowField_3, SFX.sfx_pet_snow, usesPetBonus: true);

/// <summary>
/// These derive from SkillProjectile, not PetSkill, so PetVolleySkill.Play applies the bonus and
/// the sound itself.
/// </summary>
public sealed class SkillPetVolcano11() : PetVolleySkill(ePoolFXType.FX_Pet_Volcano_Projectile_1);
public sealed class SkillPetVolcano12() : PetVolleySkill(ePoolFXType.FX_Pet_Volcano_Projectile_2);
public sealed class SkillPetVolcano13() : PetVolleySkill(ePoolFXType.FX_Pet_Volcano_Projectile_3);

public sealed class SkillPetSky11() : PetStrikeSkill(ePoolFXType.FX_Pet_Sky_1, SFX.sfx_pet_sky, usesPetBonus: false);
public sealed class SkillPetSky12() : PetStrikeSkill(ePoolFXType.FX_Pet_Sky_2, SFX.sfx_pet_sky, usesPetBonus: false);
public sealed class SkillPetSky13() : PetStrikeSkill(ePoolFXType.FX_Pet_Sky_3, SFX.sfx_pet_sky, usesPetBonus: false);
