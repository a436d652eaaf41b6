using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tutorial;
using Thornvale.Game.World;

namespace Thornvale.Game.RedDots;

/// <content>The checks.</content>
public sealed partial class RedDotManager
{
    /// <summary>
    /// In the order of a pass. A row whose content is locked leaves its badges alone.
    /// A check whose parts unlock separately has a row for each, and these rows must be adjacent.
    /// </summary>
    static readonly (eRedDotFlag Flag, eContentUnlockKey Content, Action Check)[] checks =
    [
        (eRedDotFlag.HERO_EQUIPMENT, eContentUnlockKey.TAB_HERO, CheckRedDot_TabHero_Equipment),
        (eRedDotFlag.HERO_COSTUME, eContentUnlockKey.NONE, CheckRedDot_TabHero_Costume),
        (eRedDotFlag.MONSTER_CARD, eContentUnlockKey.TAB_HERO, CheckRedDot_TabHero_MonsterCard),
        (eRedDotFlag.SOUVENIR, eContentUnlockKey.DREAM, CheckRedDot_TabHero_Souvenir),
        (eRedDotFlag.GROWTH_TRAIN, eContentUnlockKey.TAB_GROWTH, CheckRedDot_TabGrowth_Train),
        (eRedDotFlag.GROWTH_TRAIT, eContentUnlockKey.TRAIT, CheckRedDot_TabGrowth_Trait),
        (eRedDotFlag.GROWTH_SKILL, eContentUnlockKey.NONE, CheckRedDot_TabGrowth_Skill),
        (eRedDotFlag.GROWTH_PET, eContentUnlockKey.PET, CheckRedDot_TabGrowth_Pet),
        (eRedDotFlag.GROWTH_FOX_ORB, eContentUnlockKey.FOX_ORB, CheckRedDot_TabGrowth_FoxOrb),
        (eRedDotFlag.DUNGEON, eContentUnlockKey.TAB_DUNGEON, CheckRedDot_TabDungeon),
        (eRedDotFlag.ALBUM_EQUIPMENT, eContentUnlockKey.ALBUM, CheckRedDot_Album_Equipment),
        (eRedDotFlag.ALBUM_PET, eContentUnlockKey.ALBUM, CheckRedDot_Album_Pet),
        (eRedDotFlag.ALBUM_NECKLACE, eContentUnlockKey.ARMOR_NECKLACE, CheckRedDot_Album_Necklace),
        (eRedDotFlag.CLOVER_BUFF, eContentUnlockKey.CLOVER_BUFF, CheckRedDot_CloverBuff),
        (eRedDotFlag.FREE_AD, eContentUnlockKey.GIFT, CheckRedDot_FreeAd),
        (eRedDotFlag.QUEST, eContentUnlockKey.QUEST, CheckRedDot_Quest),
        (eRedDotFlag.QUEST, eContentUnlockKey.NONE, CheckRedDot_Quest_Newbie),
        (eRedDotFlag.QUEST, eContentUnlockKey.EVENT_SEASONAL, CheckRedDot_Event_Summer_Quest),
        (eRedDotFlag.SKYISLAND_GUARDIAN_GROWTH, eContentUnlockKey.SKY_ISLAND, CheckRedDot_SkyIsland_GuardianGrowth),
        (eRedDotFlag.SKYISLAND_MEDITATION_MINIGAME, eContentUnlockKey.MEDITATION_MINIGAME, CheckRedDot_SkyIsland_MeditationMiniGame),
        (eRedDotFlag.SKYISLAND_MEDITATION_TRAINING, eContentUnlockKey.MEDITATION_TRAINING, CheckRedDot_SkyIsland_MeditationTraining),
        (eRedDotFlag.SKYISLAND_DISPATCH, eContentUnlockKey.DISPATCH, CheckRedDot_SkyIsland_Dispatch),
        (eRedDotFlag.SKYISLAND_RELIC, eContentUnlockKey.RELIC, CheckRedDot_SkyIsland_Relic),
        (eRedDotFlag.ATTENDANCE, eContentUnlockKey.ATTENDANCE, CheckRedDot_Attendance),
        (eRedDotFlag.PASS_STAGE, eContentUnlockKey.PASS, CheckRedDot_Pass_Stage),
        (eRedDotFlag.PASS_LEVEL, eContentUnlockKey.PASS, CheckRedDot_Pass_Level),
        (eRedDotFlag.PASS_SUMMON, eContentUnlockKey.PASS, CheckRedDot_Pass_Summon),
        (eRedDotFlag.PASS_HUNT, eContentUnlockKey.PASS, CheckRedDot_Pass_Hunt),
        (eRedDotFlag.PASS_SEASON, eContentUnlockKey.NONE, CheckRedDot_Pass_Season),
        (eRedDotFlag.SUMMON, eContentUnlockKey.SUMMON, CheckRedDot_Summon),
        (eRedDotFlag.SUMMON, eContentUnlockKey.SUMMON_MONSTERCARD, CheckRedDot_Summon_MonsterCard),
        (eRedDotFlag.SHOP, eContentUnlockKey.TAB_SHOP, CheckRedDot_Shop),
        (eRedDotFlag.POSTBOX_NOTIFICATION, eContentUnlockKey.MAILBOX, CheckRedDot_PostBox_Notification),
        (eRedDotFlag.MINIGAME_EVENT_SUMMER, eContentUnlockKey.EVENT_SEASONAL, CheckRedDot_Event_Summer_MiniGame),
        (eRedDotFlag.PASS_EVENT_SUMMER, eContentUnlockKey.EVENT_SEASONAL, CheckRedDot_Event_Summer_Pass),
        (eRedDotFlag.EXCHANGE_EVENT_SUMMER, eContentUnlockKey.EVENT_SEASONAL, CheckRedDot_Event_Summer_Exchange),
        (eRedDotFlag.MARTIAL_ARTS, eContentUnlockKey.MARTIALARTS, CheckRedDot_MartialArts),
        (eRedDotFlag.DAILY_STAGE_REWARD, eContentUnlockKey.NONE, CheckRedDot_DailyStageReward),
        (eRedDotFlag.FOX_GRADE, eContentUnlockKey.NONE, CheckRedDot_FoxGrade),
        (eRedDotFlag.DREAM_TREE, eContentUnlockKey.NONE, CheckRedDot_DreamTree),
        (eRedDotFlag.DREAM_SUMMON, eContentUnlockKey.NONE, CheckRedDot_DreamSummon),
        (eRedDotFlag.DREAM_TRAIN, eContentUnlockKey.NONE, CheckRedDot_DreamTrain),
        (eRedDotFlag.DREAM_PASS, eContentUnlockKey.DREAM, CheckRedDot_DreamPass),
        (eRedDotFlag.GUILD, eContentUnlockKey.NONE, CheckRedDot_Guild),
    ];

    static readonly RedDotPaths<(string Top, int Id)> worn = new(static key => $"{key.Top}/TOTAL_INFO/{key.Id}");
    static readonly RedDotPaths<(string Top, string Kind, int Id)> gear = new(static key => $"{key.Top}/GEAR/{key.Kind}/{key.Id}");
    static readonly RedDotPaths<string> trainings = new(static stat => $"GROWTH/TRAINING/0_{stat}");
    static readonly RedDotPaths<(eAlbumCategory Page, int Group)> albums = new(static key => $"HUD/ALBUM/{key.Page}/{key.Group}");
    static readonly RedDotPaths<eCloverBuffType> clovers = new(static type => $"HUD/CLOVERBUFF/{type}");
    static readonly RedDotPaths<(string Page, int Id)> quests = new(static key => $"HUD/QUEST/{key.Page}/{key.Id}");
    static readonly RedDotPaths<int> freeDraws = new(static row => $"SUMMON/SUMMON_EQUIPMENT/{row}");

    static PlayerData Player => PDManager.Data;

    static void CheckRedDot_TabHero_Equipment()
    {
        string top = InGameManager.Theme == eGameTheme.DREAM ? "DREAM_HERO" : "HERO";
        foreach (var weapon in Player.Weapon.All) Mark(weapon, weapon.Id, weapon.WeaponType.ToEnumString());
        foreach (var piece in Player.Armor.All) Mark(piece, piece.Id, piece.ArmorType.ToEnumString());

        void Mark(EquipmentItem item, int id, string kind)
        {
            bool canGrow = item.CanLevelUp() || item.CanMerge();
            worn.Set((top, id), canGrow);
            gear.Set((top, kind, id), canGrow);
        }
    }

    static void CheckRedDot_TabGrowth_Train()
    {
        if (InGameManager.Theme != eGameTheme.NORMAL) return;
        foreach (var training in Player.Train.All)
            if (training.SysType == 0) trainings.Set(training.Key, IsAffordable(training) && training.CanUnlock());
    }

    static bool IsAffordable(TrainData training) => !training.IsMaxLevel && ItemSystem.GetAmount(training.Spec.material_item_id) > training.UpgradeCost;

    static void CheckRedDot_Album_Equipment()
    {
        if (MarkAlbums(eAlbumCategory.EQUIPMENT)) TutorialManager.CheckTutorial();
    }

    static void CheckRedDot_Album_Pet() => MarkAlbums(eAlbumCategory.PET);

    static void CheckRedDot_Album_Necklace()
    {
        if (ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.ALBUM)) MarkAlbums(eAlbumCategory.NECKLACE);
    }

    /// <returns>Whether any album of the category can level up.</returns>
    static bool MarkAlbums(eAlbumCategory category)
    {
        bool any = false;
        foreach (var album in Player.Album.All)
        {
            if (album.TabType != category) continue;
            bool canGrow = album.CanLevelUp();
            any |= canGrow;
            albums.Set((category, album.GroupId), canGrow);
        }
        return any;
    }

    static void CheckRedDot_CloverBuff()
    {
        var buffs = Player.Profile.CloverBuffs;
        for (int i = 0; i < buffs.Count; i++)
            if (buffs[i] is { IsTimed: true } buff) clovers.Set((eCloverBuffType)buff.BuffType, !buff.IsActiveBuff);
    }

    static void CheckRedDot_Quest()
    {
        Mark(eQuestCategory.DAILY, "DAILY");
        Mark(eQuestCategory.DAILY_PROGRESS, "DAILY");
        Mark(eQuestCategory.WEEKLY, "WEEKLY");
        Mark(eQuestCategory.ACHIEVEMENT, "ACHIEVEMENT");
        Mark(eQuestCategory.REPEATED, "REPEATED");

        static void Mark(eQuestCategory category, string page)
        {
            var list = Player.Quest.GetQuestByCategory(category);
            for (int i = 0; i < list.Count; i++) quests.Set((page, list[i].Id), QuestSystem.IsWaiting(list[i]));
        }
    }

    static void CheckRedDot_Attendance() => SetRedDot("MENU/ATTENDANCE", !Player.Profile.AttendanceData.IsReward);

    static void CheckRedDot_Summon()
    {
        CheckRedDot_Summon_PetsAndCostumes();
        var prices = SpecCall.GetSummonCost(eSummonType.EQUIPMENT);
        for (int i = 0; i < prices.Count; i++)
        {
            if (prices[i] is not { ad_able: not 0, id: var row }) continue;
            freeDraws.Set(row, Player.Profile.AdCountSummonEquipment > 0 && !Player.Periodic.HasData(ePeriodicKey.SUMMON_AD, row));
            return;
        }
    }
}
