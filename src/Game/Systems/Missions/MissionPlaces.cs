using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.Ui.Training;
using static Thornvale.GameData.Enums.eMissionType;
using Content = Thornvale.GameData.Enums.eContentUnlockKey;

namespace Thornvale.Game.Systems.Missions;

/// <summary>Where in the game the missions of a kind are done.</summary>
public static class MissionPlaces
{
    /// <summary>The content that missions of this type need; NONE if they need nothing that can be locked.</summary>
    public static Content ContentOf(eMissionType type) => type switch
    {
        TRAINING_ANY or TRAINING_ATTACK_LEVEL or TRAINING_HP_LEVEL or TRAINING_HP_REGEN_LEVEL => Content.TAB_GROWTH,
        TRAINING_CRITICAL_PROB_LEVEL => Content.TRAIN_CRITTICAL_RATE,
        TRAINING_CRITICAL_DAM_LEVEL => Content.TRAIN_CRITTICAL_DAMAGE_RATE,
        TRAINING_FINAL_ATTACK_LEVEL => Content.TRAIN_ATK_POWER_RATE,
        EQUIP_WEAPON_SPEAR or EQUIP_WEAPON_SHAN or EQUIP_WEAPON_GATLING or AUTO_EQUIP or AUTO_EQUIP_ARMOR
            or WEAPON_LEVELUP or EQUIP_LEVELUP or TOTAL_SMELT => Content.TAB_HERO,
        SUMMON_EQUIP or SUMMON_ANY => Content.SUMMON,
        ALBUM_LEVELUP or EQUIP_ALBUM_LEVEL_UP_COUNT => Content.ALBUM,
        ACTIVATE_CLOVER_BUFF => Content.CLOVER_BUFF,
        DAILY_QUEST_CLEAR or REPEAT_QUEST_CLEAR => Content.QUEST,
        AUTO_ON => Content.SKILL_AUTO,
        USE_RAPIER_SKILL_2 => Content.SKILL_SLOT_SECOND,

        TRAIT_LEVELUP_TOTAL => Content.TRAIT,
        PET_LEVELUP or EQUIP_PET_ANY => Content.PET,
        SUMMON_PET => Content.SUMMON_PET,
        SUMMON_COSTUME => Content.SUMMON_COSTUME,
        GET_FIRST_ORB or FIRST_ORB_LEVEL_2 or DUNGEON_ENTER_ORB or DUNGEON_CLEAR_ORB or DUNGEON_CLEAR_ORB_LEVEL => Content.FOX_ORB,

        CLEAR_DUNGEON_ANY => Content.TAB_DUNGEON,
        DUNGEON_ENTER_GOLD or DUNGEON_CLEAR_GOLD or DUNGEON_CLEAR_GOLD_LEVEL => Content.DUNGEON_GOLD,
        DUNGEON_ENTER_GEM or DUNGEON_CLEAR_GEM or DUNGEON_CLEAR_GEM_LEVEL => Content.DUNGEON_GEM,
        DUNGEON_ENTER_SKILL or DUNGEON_CLEAR_SKILL or DUNGEON_CLEAR_SKILL_LEVEL => Content.DUNGEON_SKILL,
        DUNGEON_ENTER_ATTRIBUTE or DUNGEON_CLEAR_ATTRIBUTE or ATTRIBUTE_TIER_FIRE or ATTRIBUTE_TIER_ICE or ATTRIBUTE_TIER_LIGHTNING =>
            Content.DUNGEON_ATTRIBUTE,
        DUNGEON_CLEAR_TOWER_LEVEL => Content.DUNGEON_TRIAL_TOWER,
        DUNGEON_CLEAR_MONSTER_CARD_DUNGEON => Content.DUNGEON_MONSTERCARD,

        EQUIP_GUARDIAN_PHOENIX or USE_GUARDIAN_PHOENIX or USE_GUARDIAN_SKILL or GUARDIAN_LEVELUP => Content.SKY_ISLAND,
        EQUIP_GUARDIAN_ICEDRAGON or USE_GUARDIAN_ICEDRAGON => Content.GUARDIAN_UNLOCK_ICE_DRAGON,
        AUTO_GUARDIAN => Content.GUARDIAN_AUTO,
        USE_GUARDIAN_BLESS => Content.GUARDIAN_BLESS,
        MEDITATION_COMPLETE => Content.MEDITATION_MINIGAME,
        MEDITATION_TREE_COMPLETE => Content.MEDITATION_TRAINING,
        GET_DISPATCH_SPECIAL_GIFT => Content.DISPATCH,
        _ => Content.NONE,
    };
}
