/*
 * Ties each badge flag to the contents that it needs and to the static method that recomputes the
 * badge. A row with several contents needs them all: SOUVENIR waits for both DREAM and TAB_HERO. A
 * row with an empty list has no unlock condition here, so its check has to do any gating itself,
 * as the DREAM_TREE, DREAM_SUMMON and DREAM_TRAIN checks do by testing the dream's state. The
 * flags are written with their enum's name because the static using already supplies bare names
 * for the contents, and some, such as SUMMON and ATTENDANCE, exist in both enums.
 */
using static Thornvale.GameData.Enums.eContentUnlockKey;

namespace Thornvale.Game.RedDots;

/// <content>The table of all checks.</content>
public sealed partial class RedDotManager
{
    /// <summary>In the order of a pass. A check leaves its badges alone until all of its contents are unlocked.</summary>
    static readonly (eRedDotFlag Flag, eContentUnlockKey[] Contents, Action Check)[] checks =
    [
        (eRedDotFlag.HERO_EQUIPMENT, [TAB_HERO], CheckRedDot_TabHero_Equipment),
        (eRedDotFlag.HERO_COSTUME, [TAB_HERO], CheckRedDot_TabHero_Costume),
        (eRedDotFlag.MONSTER_CARD, [TAB_HERO], CheckRedDot_TabHero_MonsterCard),
        (eRedDotFlag.SOUVENIR, [DREAM, TAB_HERO], CheckRedDot_TabHero_Souvenir),
        (eRedDotFlag.GROWTH_TRAIN, [TAB_GROWTH], CheckRedDot_TabGrowth_Train),
        (eRedDotFlag.GROWTH_TRAIT, [TAB_GROWTH, TRAIT], CheckRedDot_TabGrowth_Trait),
        (eRedDotFlag.GROWTH_SKILL, [TAB_GROWTH], CheckRedDot_TabGrowth_Skill),
        (eRedDotFlag.GROWTH_PET, [TAB_GROWTH], CheckRedDot_TabGrowth_Pet),
        (eRedDotFlag.GROWTH_FOX_ORB, [TAB_GROWTH, FOX_ORB], CheckRedDot_TabGrowth_FoxOrb),
        (eRedDotFlag.DUNGEON, [TAB_DUNGEON], CheckRedDot_TabDungeon),
        (eRedDotFlag.ALBUM_EQUIPMENT, [ALBUM], CheckRedDot_Album_Equipment),
        (eRedDotFlag.ALBUM_PET, [ALBUM], CheckRedDot_Album_Pet),
        (eRedDotFlag.ALBUM_NECKLACE, [ALBUM, ARMOR_NECKLACE], CheckRedDot_Album_Necklace),
        (eRedDotFlag.CLOVER_BUFF, [CLOVER_BUFF], CheckRedDot_CloverBuff),
        (eRedDotFlag.FREE_AD, [GIFT], CheckRedDot_FreeAd),
        (eRedDotFlag.QUEST, [], CheckRedDot_Quest),
        (eRedDotFlag.SKYISLAND_GUARDIAN_GROWTH, [SKY_ISLAND], CheckRedDot_SkyIsland_GuardianGrowth),
        (eRedDotFlag.SKYISLAND_MEDITATION_MINIGAME, [SKY_ISLAND, MEDITATION_MINIGAME], CheckRedDot_SkyIsland_MeditationMiniGame),
        (eRedDotFlag.SKYISLAND_MEDITATION_TRAINING, [SKY_ISLAND, MEDITATION_TRAINING], CheckRedDot_SkyIsland_MeditationTraining),
        (eRedDotFlag.SKYISLAND_DISPATCH, [SKY_ISLAND, DISPATCH], CheckRedDot_SkyIsland_Dispatch),
        (eRedDotFlag.SKYISLAND_RELIC, [SKY_ISLAND, RELIC], CheckRedDot_SkyIsland_Relic),
        (eRedDotFlag.ATTENDANCE, [ATTENDANCE], CheckRedDot_Attendance),
        (eRedDotFlag.PASS_STAGE, [PASS], CheckRedDot_Pass_Stage),
        (eRedDotFlag.PASS_LEVEL, [PASS], CheckRedDot_Pass_Level),
        (eRedDotFlag.PASS_SUMMON, [PASS], CheckRedDot_Pass_Summon),
        (eRedDotFlag.PASS_HUNT, [PASS], CheckRedDot_Pass_Hunt),
        (eRedDotFlag.PASS_SEASON, [], CheckRedDot_Pass_Season),
        (eRedDotFlag.SUMMON, [SUMMON], CheckRedDot_Summon),
        (eRedDotFlag.SHOP, [TAB_SHOP], CheckRedDot_Shop),
        (eRedDotFlag.POSTBOX_NOTIFICATION, [], CheckRedDot_PostBox_Notification),
        (eRedDotFlag.MINIGAME_EVENT_SUMMER, [EVENT_SEASONAL], CheckRedDot_Event_Summer_MiniGame),
        (eRedDotFlag.PASS_EVENT_SUMMER, [EVENT_SEASONAL], CheckRedDot_Event_Summer_Pass),
        (eRedDotFlag.EXCHANGE_EVENT_SUMMER, [EVENT_SEASONAL], CheckRedDot_Event_Summer_Exchange),
        (eRedDotFlag.MARTIAL_ARTS, [MARTIALARTS], CheckRedDot_MartialArts),
        (eRedDotFlag.DAILY_STAGE_REWARD, [], CheckRedDot_DailyStageReward),
        (eRedDotFlag.FOX_GRADE, [], CheckRedDot_FoxGrade),
        (eRedDotFlag.DREAM_TREE, [], CheckRedDot_DreamTree),
        (eRedDotFlag.DREAM_SUMMON, [], CheckRedDot_DreamSummon),
        (eRedDotFlag.DREAM_TRAIN, [], CheckRedDot_DreamTrain),
        (eRedDotFlag.DREAM_PASS, [DREAM], CheckRedDot_DreamPass),
        (eRedDotFlag.GUILD, [], CheckRedDot_Guild),
    ];

    /// <summary>
    /// Read through PDManager at each use instead of being stored in a field, so that a check works
    /// on whatever data object PDManager holds at that moment. The table above is static and holds
    /// only delegates, so building it does not touch the player's data.
    /// </summary>
    static PlayerData Player => PDManager.Data;
}
