using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.Ui.Training;
using static Thornvale.GameData.Enums.eMissionType;

namespace Thornvale.Game.Systems.Missions;

/// <content>Hints and view preselection that lead the player to a mission.</content>
public static partial class MissionConditionSystem
{
    /// <summary>Preselects the mission's view or shows its hint, and shows its first guide arrows. Opens no screen, but closes the quests if
    /// they would cover what it shows.</summary>
    public static void MoveGuide(eMissionType type, int conditionValue)
    {
        var (hint, family) = HintOf(type);
        if (hint is not null) PopupManager.ShowToast(hint.Localize(Argument(type, conditionValue)));

        if (PDManager.Theme == eGameTheme.NORMAL) Preselect(type);

        bool holdsAnother = family != eWeaponType.NONE && Player.Weapon.CurUsed?.WeaponType != family;
        ActivateGuidePointer(holdsAnother ? WEAPON_SWITCH : type, 0);
        followed = type;
        // A hint is shown above the popup. The first arrows are always on the main screen.
        if (PopupManager.IsOpened(ePopupType.QUEST) && (hint is null || IsGuidePointing())) PopupManager.Hide(ePopupType.QUEST);
    }

    static void Preselect(eMissionType type)
    {
        switch (type)
        {
            case SUMMON_EQUIP or SUMMON_PET or SUMMON_COSTUME or SUMMON_ANY:
                LobbyUI.BottomTab?.GetTab<TabContentSummon>()?.ReserveSelectTab(TabContentSummon.eSummonViewType.EQUIPMENT);
                break;
            case TRAINING_ANY or TRAINING_ATTACK_LEVEL or TRAINING_HP_LEVEL or TRAINING_HP_REGEN_LEVEL or TRAINING_FINAL_ATTACK_LEVEL
                or DUNGEON_ENTER_ORB or DUNGEON_CLEAR_ORB or DUNGEON_CLEAR_ORB_LEVEL or GET_FIRST_ORB or FIRST_ORB_LEVEL_2
                or PET_LEVELUP or EQUIP_PET_ANY or TRAIT_LEVELUP_TOTAL or MASTERY_LEVELUP_TOTAL:
                LobbyUI.BottomTab?.GetTab<TabContentGrowth>()?.SelectTab((int)eGrowthViewType.TRAIN);
                break;
        }
    }

    /// <summary>The text key of the hint, and the weapon family that the hero must hold.</summary>
    static (string? Key, eWeaponType Family) HintOf(eMissionType type) => type switch
    {
        STAGE_CLEAR => ("Guide_Desc_001", eWeaponType.NONE),
        KILL_MONSTER => ("Guide_Desc_002", eWeaponType.NONE),
        KILL_BOSS => ("Guide_Desc_003", eWeaponType.NONE),
        AUTO_ON => ("Guide_Desc_004", eWeaponType.NONE),
        AUTO_GUARDIAN => ("Guide_Desc_005", eWeaponType.NONE),
        USE_GUARDIAN_PHOENIX or USE_GUARDIAN_ICEDRAGON or USE_GUARDIAN_SKILL => ("Guide_Desc_006", eWeaponType.NONE),
        WEAPON_SWITCH => ("Guide_Desc_007", eWeaponType.NONE),
        USE_RAPIER_SKILL or USE_RAPIER_SKILL_1 or USE_RAPIER_SKILL_2 => ("Guide_Desc_008", eWeaponType.RAPIER),
        USE_SPEAR_SKILL => ("Guide_Desc_009", eWeaponType.SPEAR),
        USE_SHAN_SKILL => ("Guide_Desc_010", eWeaponType.SHAN),
        USE_GATLING_SKILL => ("Guide_Desc_011", eWeaponType.GATLING),
        PLAYER_LEVEL => ("Guide_Desc_012", eWeaponType.NONE),
        _ => (null, eWeaponType.NONE),
    };
}
