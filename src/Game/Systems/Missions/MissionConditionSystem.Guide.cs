using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Lobby;
using static Thornvale.GameData.Enums.eMissionType;

namespace Thornvale.Game.Systems.Missions;

/// <content>The way to where a mission is done.</content>
public static partial class MissionConditionSystem
{
    /// <summary>The arrows of order 0 stand on the battle screen, those from 1 on in the pages and popups.</summary>
    const int OnBattleScreen = 0, Inside = 1, AtEquipButton = 3;

    /// <summary>Takes the player to the mission's place and points at what he is to press, or tells him what to do in the fight.</summary>
    public static void MoveGuide(eMissionType type, int conditionValue)
    {
        var content = MissionPlaces.ContentOf(type);
        if (!ContentUnlockSystem.CheckUnlocked(content))
        {
            PopupManager.ShowToast(ContentUnlockSystem.GetConditionDesc(SpecCall.GetContentUnlock(content)!));
            return;
        }
        if (content != eContentUnlockKey.QUEST) PopupManager.Hide(ePopupType.QUEST);

        if (LacksCopies(type))
        {
            PopupManager.ShowToast("Guide_Desc_Copies".Localize());
            type = SUMMON_EQUIP;
        }
        if (MissionPlaces.TryOpen(type)) ActivateGuidePointer(type, Inside);
        else GuideInFight(type, conditionValue);
    }

    static void GuideInFight(eMissionType type, int conditionValue)
    {
        LobbyUI.BottomTab?.ResetTab();
        var (hint, family) = HintOf(type);
        if (family != eWeaponType.NONE && !Carries(family) && Player.Weapon.GetHighestRarityWeapon(family) is { } weapon)
        {
            OfferWeapon(type, family, weapon);
            return;
        }
        if (hint is not null) PopupManager.ShowToast(hint.Localize(Argument(type, conditionValue)));
        bool holdsAnother = family != eWeaponType.NONE && Player.Weapon.CurUsed?.WeaponType != family;
        ActivateGuidePointer(holdsAnother ? WEAPON_SWITCH : type, OnBattleScreen);
    }

    /// <summary>A better weapon of another family has taken the place of the one whose skills are asked for.</summary>
    static void OfferWeapon(eMissionType type, eWeaponType family, IItemData weapon)
    {
        int slot = Enumerable.Range(0, PlayerWeapon.Slots).First(slot => PlayerWeapon.GetEquippableTypeBySlot(slot).Contains(family));
        PopupManager.Show<PopupEquipmentInventory>(ePopupType.EQUIPMENT_INVENTORY)?.QuickSelectGear(eItemMainType.WEAPON, 0, slot, weapon);
        PopupManager.ShowToast("Guide_Desc_Equip".Localize());
        ActivateGuidePointer(type, AtEquipButton);
    }

    /// <summary>Gear grows by its copies. Who has used them all up must draw first.</summary>
    static bool LacksCopies(eMissionType type) => type is WEAPON_LEVELUP or EQUIP_LEVELUP
        && !Player.Weapon.All.Any(CanGrow) && (type == WEAPON_LEVELUP || !Player.Armor.All.Any(CanGrow));

    static bool CanGrow(EquipmentItem item) => item.CanLevelUp() || item.CanMerge();

    /// <summary>The key of what the player is told, and the weapon that he must hold.</summary>
    static (string? Key, eWeaponType Family) HintOf(eMissionType type) => type switch
    {
        STAGE_CLEAR or KILL_BOSS when StageBattleController.StageClimbType == eStageClimbType.LOOP => ("Guide_Desc_Beaten", eWeaponType.NONE),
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
        PLAYER_LEVEL => ("Guide_Desc_Level", eWeaponType.NONE),
        _ => (null, eWeaponType.NONE),
    };
}
