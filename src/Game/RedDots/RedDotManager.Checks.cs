using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tutorial;
using static Thornvale.GameData.Enums.eContentUnlockKey;

namespace Thornvale.Game.RedDots;

/// <content>The table of checks, and the checks of equipment, training, albums, quests and summons.</content>
public sealed partial class RedDotManager
{
    const int CardStonesForBadge = 100;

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

    static readonly RedDotPaths<(string Top, int Id)> totals = new(static key => $"{key.Top}/TOTAL_INFO/{key.Id}");
    static readonly RedDotPaths<(string Top, string Kind, int Id)> gear = new(static key => $"{key.Top}/GEAR/{key.Kind}/{key.Id}");
    static readonly RedDotPaths<string> trainings = new(static stat => $"GROWTH/TRAINING/0_{stat}");
    static readonly RedDotPaths<(eAlbumCategory Page, int Group)> albums = new(static key => $"HUD/ALBUM/{key.Page}/{key.Group}");
    static readonly RedDotPaths<eCloverBuffType> clovers = new(static type => $"HUD/CLOVERBUFF/{type}");
    static readonly RedDotPaths<(string Page, int Id)> quests = new(static key => $"HUD/QUEST/{key.Page}/{key.Id}");
    static readonly RedDotPaths<(eSummonType Type, int Row)> adSummons = new(static key => $"SUMMON/SUMMON_{key.Type}/{key.Row}");

    static PlayerData Player => PDManager.Data;

    static string HeroPage => PDManager.Theme == eGameTheme.DREAM ? "DREAM_HERO" : "HERO";

    /// <summary>The badge of a weapon or armour piece that can grow.</summary>
    public static string GrowthOf(IItemData item) => $"{HeroPage}/TOTAL_INFO/{item.Id}";

    static void CheckRedDot_TabHero_Equipment()
    {
        string top = HeroPage;
        foreach (var weapon in Player.Weapon.All) Mark(weapon, weapon.Id, weapon.WeaponType.ToEnumString());
        foreach (var piece in Player.Armor.All) Mark(piece, piece.Id, piece.ArmorType.ToEnumString());

        void Mark(EquipmentItem item, int id, string kind)
        {
            bool canGrow = item.CanLevelUp() || item.CanMerge();
            totals.Set((top, id), canGrow);
            gear.Set((top, kind, id), canGrow);
        }
    }

    static void CheckRedDot_TabGrowth_Train()
    {
        if (PDManager.Theme != eGameTheme.NORMAL) return;
        foreach (var training in Player.Train.All)
            if (training.SysType == 0) trainings.Set(training.Key, IsAffordable(training) && training.CanUnlock());
    }

    static bool IsAffordable(TrainData training) => !training.IsMaxLevel && ItemSystem.GetAmount(training.Spec.material_item_id) > training.UpgradeCost;

    static void CheckRedDot_Album_Equipment()
    {
        if (MarkAlbums(eAlbumCategory.EQUIPMENT)) TutorialManager.CheckTutorial();
    }

    static void CheckRedDot_Album_Pet() => MarkAlbums(eAlbumCategory.PET);

    static void CheckRedDot_Album_Necklace() => MarkAlbums(eAlbumCategory.NECKLACE);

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
        if (ContentUnlockSystem.CheckUnlocked(QUEST))
        {
            Mark(eQuestCategory.DAILY, "DAILY");
            Mark(eQuestCategory.DAILY_PROGRESS, "DAILY");
            Mark(eQuestCategory.REPEATED, "REPEATED");
        }
        if (ContentUnlockSystem.CheckUnlocked(EVENT_SEASONAL)) MarkSummerQuests();
        MarkNewbieQuests();

        static void Mark(eQuestCategory category, string page)
        {
            var list = Player.Quest.GetQuestByCategory(category);
            for (int i = 0; i < list.Count; i++) quests.Set((page, list[i].Id), QuestSystem.IsWaiting(list[i]));
        }
    }

    static void CheckRedDot_Attendance() => SetRedDot("MENU/ATTENDANCE", !Player.Profile.AttendanceData.IsReward);

    static void CheckRedDot_Summon()
    {
        MarkAdSummon(eSummonType.EQUIPMENT, Player.Profile.AdCountSummonEquipment > 0);
        MarkAdSummon(eSummonType.PET, ContentUnlockSystem.CheckUnlocked(PET) && Player.Profile.AdCountSummonPet > 0);
        SetRedDot("SUMMON/SUMMON_COSTUME", ContentUnlockSystem.CheckUnlocked(SUMMON_COSTUME) && HoldsTicket(eCurrencyType.COSTUME_SUMMON_TICKET));
        SetRedDot("SUMMON/SUMMON_MONSTER_CARD",
            ContentUnlockSystem.CheckUnlocked(SUMMON_MONSTERCARD) && ItemSystem.GetAmount((int)eCurrencyType.CARD_STONE) >= CardStonesForBadge);
    }

    static void MarkAdSummon(eSummonType type, bool hasViewsLeft)
    {
        var prices = SpecCall.GetSummonCost(type);
        for (int i = 0; i < prices.Count; i++)
        {
            if (prices[i] is not { ad_able: not 0, id: var row }) continue;
            adSummons.Set((type, row), hasViewsLeft && !Player.Periodic.HasData(ePeriodicKey.SUMMON_AD, row));
            return;
        }
    }
}
