using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;
using static Thornvale.GameData.Enums.eMissionType;

namespace Thornvale.Game.Tutorial;

/// <summary>When each tutorial is due, and when the game is idle enough to start it.</summary>
static class TutorialTriggers
{
    static PlayerData Player => PDManager.Data;

    /// <summary>The first uncompleted tutorial whose trigger holds, or NONE. PERF: runs after every kill, so it must not allocate.</summary>
    public static eTutorialType FindDue()
    {
        foreach (var type in PlayerTutorial.Types)
        {
            if (Player.Tutorial.HasId(type)) continue;

            // A locked album also holds back the tutorials after it.
            if (type == eTutorialType.ALBUM_LEVELUP && !IsOpen(eContentUnlockKey.ALBUM)) break;
            if (IsDue(type)) return type;
        }
        return eTutorialType.NONE;
    }

    public static bool CanStart(eTutorialType type)
    {
        if (!InGameManager.IsInitialized || InGameManager.BattleMode != eBattleMode.STAGE || InGameManager.isChaingingBattleMode) return false;
        if (type is eTutorialType.EQUIP_MULTI_WEAPONS or eTutorialType.FOX_ORB_EVOLVE_1 or eTutorialType.FOX_ORB_EVOLVE_2) return true;
        if (PopupManager.StackCount > 0 || !LobbyUI.IsTabClosed) return false;

        bool needsFight = type is eTutorialType.SKILL_USE_RAPIER or eTutorialType.WEAPON_SWITCHING or eTutorialType.GUARDIAN_AWAKE_EQUIP
            or eTutorialType.FIRST_NORMAL_DEATH or eTutorialType.FIRST_BOSS_DEATH;
        return !needsFight || InGameManager.Battle is { State: eBattleState.BATTLE } && InGameManager.Hero is { Death: false };
    }

    /// <remarks>The two defeat tutorials are reserved by the stage battle instead.</remarks>
    static bool IsDue(eTutorialType type) => type switch
    {
        eTutorialType.SKILL_USE_RAPIER => true,
        eTutorialType.WEAPON_SETTING => HasSecondWeapon(),
        eTutorialType.WEAPON_SWITCHING => IsGuideAt(WEAPON_SWITCH),
        eTutorialType.TRAIN => IsGuideAt(TRAINING_ATTACK_LEVEL),
        eTutorialType.DUNGEON_GEM => IsGuideAt(DUNGEON_ENTER_GEM) || IsGuideAt(DUNGEON_CLEAR_GEM),
        eTutorialType.SUMMON_EQUIPMENT => IsGuideAt(SUMMON_EQUIP) || IsGuideAt(SUMMON_ANY),
        eTutorialType.EQUIP_MULTI_WEAPONS => Player.Tutorial.HasId(eTutorialType.SUMMON_EQUIPMENT),
        eTutorialType.CLOVER_BUFF => IsGuideAt(ACTIVATE_CLOVER_BUFF) && !Player.Purchase.HasRecord(eProductID.qvex_pack_auto_buff),
        eTutorialType.GUARDIAN_AWAKE_EQUIP => IsGuideAt(EQUIP_GUARDIAN_PHOENIX),
        eTutorialType.GUARDIAN_BLESS => IsGuideAt(USE_GUARDIAN_BLESS),
        eTutorialType.SKILL_LEVELUP => HasCleared(eDungeonType.SKILL),
        eTutorialType.MEDITATION_MINIGAME => IsGuideAt(MEDITATION_COMPLETE),
        eTutorialType.MEDITATION_TRAINING => IsGuideAt(MEDITATION_TREE_COMPLETE),
        eTutorialType.FOX_ORB => IsOpen(eContentUnlockKey.FOX_ORB),
        eTutorialType.FOX_ORB_EVOLVE_1 => Player.FoxOrb.IsCurTierMaxLevel(),
        eTutorialType.FOX_ORB_EVOLVE_2 => HasCleared(eDungeonType.ORB),
        eTutorialType.SUMMON_COSTUME => IsOpen(eContentUnlockKey.SUMMON_COSTUME),
        eTutorialType.QUEST => IsOpen(eContentUnlockKey.QUEST),
        eTutorialType.PET => Player.GuideMission.HasGuideMission() && Player.GuideMission.HasPrevCleared(SUMMON_PET),
        eTutorialType.GUIDE_EXPERIENCE => Player.Tutorial.HasId(eTutorialType.WEAPON_SWITCHING),
        eTutorialType.DUNGEON_ATTRIBUTE => IsGuideAt(DUNGEON_ENTER_ATTRIBUTE) || IsGuideAt(DUNGEON_CLEAR_ATTRIBUTE),
        eTutorialType.COSTUME_LEVELUP => IsGuideAt(COSTUME_LEVELUP),
        eTutorialType.GUARDIAN_LEVELUP => IsGuideAt(GUARDIAN_LEVELUP),
        eTutorialType.ALBUM_LEVELUP => CanRaiseAnAlbum(),
        eTutorialType.DISPATCH => IsOpen(eContentUnlockKey.DISPATCH)
            && Player.Dispatch.All.FirstOrDefault() is { } first && DispatchSystem.HasCostumeFor(first),
        eTutorialType.MONSTER_CARD => InGameManager.IsInitialized && IsOpen(eContentUnlockKey.MONSTERCARD),
        _ => false,
    };

    static bool IsOpen(eContentUnlockKey key) => ContentUnlockSystem.CheckUnlocked(key);

    static bool IsGuideAt(eMissionType type) => Player.GuideMission.HasGuideMission() && Player.GuideMission.Type == type;

    static bool HasCleared(eDungeonType type) => Player.Dungeon.GetDungeon(type).ClearCount >= 1;

    static bool HasSecondWeapon()
    {
        int owned = 0;
        foreach (var weapon in Player.Weapon.All)
            if (weapon.Unlocked && ++owned == 2) return true;
        return false;
    }

    static bool CanRaiseAnAlbum()
    {
        foreach (var album in Player.Album.All)
            if (album.TabType == eAlbumCategory.EQUIPMENT && album.CanLevelUp()) return true;
        return false;
    }
}
