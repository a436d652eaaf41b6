/*
 * Computes a mission's progress from the game's current state, so a count can fall again, for
 * instance when a pet is taken off. UpdateMissionCount picks the source by mission type, and its
 * helpers turn conditions into 1 or 0 and look up levels, sums and tiers. QuestSystem and
 * GuideMissionSystem store the result as the new count, except for ByEvents, which makes them add
 * up reported events instead. The condition value is used only where a stage is compared;
 * elsewhere it is just the target.
 */
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.World;
using static Thornvale.GameData.Enums.eMissionType;

namespace Thornvale.Game.Systems.Missions;

/// <content>Mission types whose count is computed from the player data.</content>
public static partial class MissionConditionSystem
{
    /// <returns><see cref="ByEvents"/> for an event-counted type.</returns>
    public static int UpdateMissionCount(eMissionType type, int conditionValue) => type switch
    {
        STAGE_CLEAR => Flag(Player.Stage.HighestClearStage >= conditionValue),
        PLAYER_LEVEL => Player.Level.Level,
        DAILY_LOGIN => 1,

        TRAINING_ATTACK_LEVEL => TrainedLevel(eStat.atk_power),
        TRAINING_HP_LEVEL => TrainedLevel(eStat.max_hp),
        TRAINING_HP_REGEN_LEVEL => TrainedLevel(eStat.hp_regen),
        TRAINING_CRITICAL_PROB_LEVEL => TrainedLevel(eStat.critical_rate),
        TRAINING_CRITICAL_DAM_LEVEL => TrainedLevel(eStat.critical_damage_rate),
        TRAINING_FINAL_ATTACK_LEVEL => TrainedLevel(eStat.atk_power_rate),

        EQUIP_WEAPON_SPEAR => Flag(Carries(eWeaponType.SPEAR)),
        EQUIP_WEAPON_SHAN => Flag(Carries(eWeaponType.SHAN)),
        EQUIP_WEAPON_GATLING => Flag(Carries(eWeaponType.GATLING)),
        EQUIP_GUARDIAN_PHOENIX => Flag(Player.Guardian.EquippedGuardian?.Type == eGuardianType.PHOENIX),
        EQUIP_GUARDIAN_ICEDRAGON => Flag(Player.Guardian.EquippedGuardian?.Type == eGuardianType.ICE_DRAGON),
        EQUIP_COSTUME_ANY => Flag(Player.Costume.DicEquippedId.Values.Any(static id => id != 0)),
        EQUIP_PET_ANY => Flag(Player.Pet.ListEquippedItem.Any(static pet => pet is not null)),

        AUTO_ON => Flag(InGameManager.IsAuto),
        AUTO_GUARDIAN => Flag(InGameManager.IsAutoGuardian),
        AUTO_EQUIP => Flag(AutoEquipSystem.WasUsed.Value),
        AUTO_EQUIP_ARMOR => Flag(AutoEquipSystem.WasUsedForArmor.Value || AutoEquipSystem.WearsBestArmor),
        ACTIVATE_CLOVER_BUFF => Flag(HasTriedClover()),

        TOTAL_SMELT => TotalSmelt(),
        GET_FIRST_ORB => Flag(FirstOrb() is { Unlocked: true }),
        FIRST_ORB_LEVEL_2 => Flag(FirstOrb() is { Unlocked: true, Level: > 1 }),
        GUARDIAN_LEVELUP => Player.Guardian.DicItems.Values.Sum(static guardian => guardian.Unlocked ? guardian.Level - 1 : 0),
        TRAIT_LEVELUP_TOTAL => TraitSystem.TreeModel.ListNode.Sum(static node => node.CurSpec?.level ?? 0),
        MASTERY_LEVELUP_TOTAL => Player.Mastery.MasteredIds.Count,

        DAILY_QUEST_CLEAR => Player.Quest.CountRewarded(eQuestCategory.DAILY),
        NEWBIE_MISSION_CLEAR_COUNT => Player.Quest.CountRewarded(eQuestCategory.NEWBIE),
        REPEAT_QUEST_CLEAR => Player.Quest.RepeatCounter,

        DUNGEON_CLEAR_ORB => Player.Dungeon.GetDungeon(eDungeonType.ORB).ClearCount,
        DUNGEON_CLEAR_GOLD_LEVEL => Cleared(eDungeonType.GOLD, conditionValue),
        DUNGEON_CLEAR_GEM_LEVEL => Cleared(eDungeonType.GEM, conditionValue),
        DUNGEON_CLEAR_ORB_LEVEL => Cleared(eDungeonType.ORB, conditionValue),
        DUNGEON_CLEAR_SKILL_LEVEL => Cleared(eDungeonType.SKILL, conditionValue),
        DUNGEON_CLEAR_TOWER_LEVEL => Cleared(eDungeonType.TRIAL_TOWER, conditionValue),
        DUNGEON_CLEAR_MONSTER_CARD_DUNGEON => Cleared(eDungeonType.MONSTER_CARD, conditionValue),
        ATTRIBUTE_TIER_FIRE => AttributeTier(1),
        ATTRIBUTE_TIER_ICE => AttributeTier(2),
        ATTRIBUTE_TIER_LIGHTNING => AttributeTier(3),

        _ => ByEvents,
    };

    /// <summary>
    /// Stage types compare with the condition value here and have a target of 1 in GetMaxValue: for
    /// stage 30, a highest clear of 29 gives 0 and 30 gives 1.
    /// </summary>
    static int Flag(bool isSo) => isSo ? 1 : 0;

    /// <summary>
    /// A stat without a training entry counts as 0, which must stay distinct from ByEvents, -1.
    /// </summary>
    static int TrainedLevel(eStat stat) => Player.Train.GetTrain(0, stat)?.Level ?? 0;

    /// <summary>
    /// Looks through all equipment slots, so the weapon counts even while the hero holds another.
    /// An empty slot matches no family.
    /// </summary>
    static bool Carries(eWeaponType family)
    {
        for (int slot = 0; slot < PlayerWeapon.Slots; slot++)
            if (Player.Weapon.EquippedItem(slot)?.WeaponType == family) return true;
        return false;
    }

    /// <summary>
    /// A buff at level 2 counts even if its progress is 0, and the purchase record counts without
    /// any progress.
    /// </summary>
    static bool HasTriedClover() =>
        Player.Purchase.HasRecord(eProductID.qvex_pack_auto_buff)
        || Player.Profile.CloverBuffs.Any(static buff => buff.Progress > 0 || buff.Level > 1);

    /// <summary>
    /// Locked items add nothing, whatever their level: unlocked weapons at 3 and 2, and a locked
    /// armor piece at 4, give 5.
    /// </summary>
    static int TotalSmelt()
    {
        int total = 0;
        foreach (var weapon in Player.Weapon.All) total += weapon.Unlocked ? weapon.SmeltLevel : 0;
        foreach (var piece in Player.Armor.All) total += piece.Unlocked ? piece.SmeltLevel : 0;
        return total;
    }

    /// <summary>
    /// May return a locked orb, or null if none matches, so callers test Unlocked in a pattern that
    /// also fails on null.
    /// </summary>
    static FoxOrbData? FirstOrb() => Player.FoxOrb.DicItems.Values.FirstOrDefault(static orb => orb.Spec is { tier: 1, order: 1 });

    /// <summary>
    /// Clearing a higher stage is enough: a highest clear of 7 satisfies stage 5.
    /// </summary>
    static int Cleared(eDungeonType dungeon, int stage) => Flag(Player.Dungeon.GetDungeon(dungeon).HighestClearStage >= stage);

    /// <summary>
    /// The count is the id of the row that the element's high score falls into, not the score
    /// itself.
    /// </summary>
    static int AttributeTier(int element) =>
        SpecCall.GetDungeonAttribute((double)Player.Dungeon.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, element).GetHighScore()).id;
}
