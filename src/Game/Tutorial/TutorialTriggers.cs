/*
 * Picks the tutorial that the player's progress calls for, and tells whether the battle and the
 * screen allow a start now. The two answers are independent: FindDue ignores popups, tabs and
 * fights, while CanStart does not check the trigger, so a start needs both. FindDue asks IsDue
 * about uncompleted types in turn, and the helpers at the end read unlocks and player data for it.
 */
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
        // This must come before the search, or a player with old progress would be sent through
        // tutorials of guide missions long finished. On guide mission 1 CompletePast has nothing
        // to loop over.
        if (Player.Tutorial.CompletedIds.Count == 0) CompletePast();
        var guide = Player.GuideMission.Type;
        // The order of Types is the priority: when several triggers hold, the earliest uncompleted
        // type wins.
        foreach (var type in PlayerTutorial.Types)
        {
            if (Player.Tutorial.HasId(type)) continue;

            // A locked album also holds back the tutorials after it.
            if (type == eTutorialType.ALBUM_LEVELUP && !IsOpen(eContentUnlockKey.ALBUM)) break;
            if (IsDue(type, guide)) return type;
        }
        return eTutorialType.NONE;
    }

    public static bool CanStart(eTutorialType type)
    {
        if (!InGameManager.IsInitialized || InGameManager.BattleMode != eBattleMode.STAGE || InGameManager.isChaingingBattleMode) return false;
        // These three may start over an open popup or tab, or with a boss in the scene, so they
        // must return before the next check.
        if (type is eTutorialType.EQUIP_MULTI_WEAPONS or eTutorialType.FOX_ORB_EVOLVE_1 or eTutorialType.FOX_ORB_EVOLVE_2) return true;
        if (PopupManager.StackCount > 0 || !LobbyUI.IsTabClosed || InGameManager.IsBossInScene) return false;

        bool needsFight = type is eTutorialType.SKILL_USE_RAPIER or eTutorialType.WEAPON_SWITCHING or eTutorialType.GUARDIAN_AWAKE_EQUIP
            or eTutorialType.FIRST_NORMAL_DEATH or eTutorialType.FIRST_BOSS_DEATH;
        // The && binds tighter than the ||: a tutorial that needs a fight also needs a running
        // battle and a living hero. A null battle or hero fails its pattern.
        return !needsFight || InGameManager.Battle is { State: eBattleState.BATTLE } && InGameManager.Hero is { Death: false };
    }

    /// <summary>For saves of version 0.1.0, which knew no tutorials: their players don't need those to which earlier guide missions led.</summary>
    static void CompletePast()
    {
        // The current mission is left out, so a tutorial to which only it leads can still play.
        // With Id 4, missions 1 to 3 are gone through.
        for (int mission = 1; mission < Player.GuideMission.Id; mission++)
        {
            // A mission without a spec row counts as NONE, which matches no guide trigger;
            // triggers that read the player's state are judged by the present state.
            var guide = SpecCall.GetGuideMission(mission)?.type ?? NONE;
            foreach (var type in PlayerTutorial.Types)
                if (type is eTutorialType.FIRST_NORMAL_DEATH or eTutorialType.FIRST_BOSS_DEATH || IsDue(type, guide)) Player.Tutorial.CompleteTutorial(type);
        }
    }

    /// <param name="guide">The guide mission to which the tutorials belong.</param>
    /// <remarks>The two defeat tutorials are reserved by the stage battle instead.</remarks>
    static bool IsDue(eTutorialType type, eMissionType guide) => type switch
    {
        eTutorialType.SKILL_USE_RAPIER => true,
        eTutorialType.WEAPON_SETTING => HasSecondWeapon(),
        eTutorialType.WEAPON_SWITCHING => guide == WEAPON_SWITCH,
        eTutorialType.TRAIN => guide == TRAINING_ATTACK_LEVEL,
        eTutorialType.DUNGEON_GEM => guide is DUNGEON_ENTER_GEM or DUNGEON_CLEAR_GEM,
        eTutorialType.SUMMON_EQUIPMENT => guide is SUMMON_EQUIP or SUMMON_ANY,
        eTutorialType.EQUIP_MULTI_WEAPONS => Player.Tutorial.HasId(eTutorialType.SUMMON_EQUIPMENT),
        eTutorialType.CLOVER_BUFF => guide == ACTIVATE_CLOVER_BUFF && !Player.Purchase.HasRecord(eProductID.qvex_pack_auto_buff),
        eTutorialType.GUARDIAN_AWAKE_EQUIP => guide == EQUIP_GUARDIAN_PHOENIX,
        eTutorialType.GUARDIAN_BLESS => guide == USE_GUARDIAN_BLESS,
        eTutorialType.SKILL_LEVELUP => HasCleared(eDungeonType.SKILL),
        eTutorialType.MEDITATION_MINIGAME => guide == MEDITATION_COMPLETE,
        eTutorialType.MEDITATION_TRAINING => guide == MEDITATION_TREE_COMPLETE,
        eTutorialType.FOX_ORB => IsOpen(eContentUnlockKey.FOX_ORB),
        eTutorialType.FOX_ORB_EVOLVE_1 => Player.FoxOrb.IsCurTierMaxLevel(),
        eTutorialType.FOX_ORB_EVOLVE_2 => HasCleared(eDungeonType.ORB),
        eTutorialType.SUMMON_COSTUME => IsOpen(eContentUnlockKey.SUMMON_COSTUME),
        eTutorialType.QUEST => IsOpen(eContentUnlockKey.QUEST),
        eTutorialType.PET => Player.GuideMission.HasGuideMission() && Player.GuideMission.HasPrevCleared(SUMMON_PET),
        eTutorialType.GUIDE_EXPERIENCE => Player.Tutorial.HasId(eTutorialType.WEAPON_SWITCHING),
        eTutorialType.DUNGEON_ATTRIBUTE => guide is DUNGEON_ENTER_ATTRIBUTE or DUNGEON_CLEAR_ATTRIBUTE,
        eTutorialType.COSTUME_LEVELUP => guide == COSTUME_LEVELUP,
        eTutorialType.GUARDIAN_LEVELUP => guide == GUARDIAN_LEVELUP,
        eTutorialType.ALBUM_LEVELUP => CanRaiseAnAlbum(),
        eTutorialType.DISPATCH => IsOpen(eContentUnlockKey.DISPATCH)
            && Player.Dispatch.All.FirstOrDefault() is { } first && DispatchSystem.HasCostumeFor(first),
        eTutorialType.MONSTER_CARD => InGameManager.IsInitialized && IsOpen(eContentUnlockKey.MONSTERCARD),
        _ => false,
    };

    static bool IsOpen(eContentUnlockKey key) => ContentUnlockSystem.CheckUnlocked(key);

    /// <summary>
    /// The entry is used without a null check, so GetDungeon must return one even for a dungeon not
    /// yet visited.
    /// </summary>
    static bool HasCleared(eDungeonType type) => Player.Dungeon.GetDungeon(type).ClearCount >= 1;

    /// <summary>
    /// Locked weapons are skipped: unlocked, locked, unlocked gives true at the third entry.
    /// </summary>
    static bool HasSecondWeapon()
    {
        int owned = 0;
        foreach (var weapon in Player.Weapon.All)
            if (weapon.Unlocked && ++owned == 2) return true;
        return false;
    }

    /// <summary>
    /// Only equipment albums count, so one of another category does not make the tutorial due even
    /// if it can level up.
    /// </summary>
    static bool CanRaiseAnAlbum()
    {
        foreach (var album in Player.Album.All)
            if (album.TabType == eAlbumCategory.EQUIPMENT && album.CanLevelUp()) return true;
        return false;
    }
}
