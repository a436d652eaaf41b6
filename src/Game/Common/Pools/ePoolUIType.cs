/*
 * Gives each kind of pooled UI element its own number, from 0 to 56 without gaps; the enum itself
 * holds no link to the pooled types.
 */
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.FoxGrades;
using Thornvale.Game.Ui.Guardians;
using Thornvale.Game.Ui.Meditation;
using Thornvale.Game.Ui.Newbie;
using Thornvale.Game.Ui.Relics;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Stages;
using Thornvale.Game.Ui.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Common;

public enum ePoolUIType
{
    /// <summary>
    /// Being 0, this is also what default(ePoolUIType) and an unset field give; no member stands
    /// for "none".
    /// </summary>
    MiniMapMarker = 0,
    CellBuff = 1,
    DamageText_Anim = 2,
    DroppedItemIngame = 3,
    DroppedItemUI = 4,
    Slot_Training = 5,
    /// <summary>
    /// The tree members come in threes of node cell, vertical bundle and node line: 6 to 8 here, 33
    /// to 35 for Trait, 36 to 38 for Mastery. Dream has only a node cell, 52.
    /// </summary>
    MeditationTreeNodeCell = 6,
    MeditationTreeVerticalBundle = 7,
    MeditationTreeNodeLine = 8,
    MeditationMiniGameCell = 9,
    CellItemView = 10,
    CellGuardianView = 11,
    SummonCell = 12,
    CellGoldDungeonLevel = 13,
    CellGemDungeonLevel = 14,
    Slot_Album = 15,
    ItemIconText = 16,
    OrbDungeonLevel = 17,
    Slot_Quest = 18,
    FXSpeechBubble = 19,
    Slot_Skill = 20,
    Slot_Achievement = 21,
    CellSkillDetailSlot = 22,
    Slot_OfflineReward = 23,
    CellAdventureSeason = 24,
    CellSkillDungeonLevel = 25,
    CellAttributeDungeonLevel = 26,
    CellItemView_Costume = 27,
    Slot_PostBox = 28,
    /// <summary>
    /// Numbers don't follow families of names: Slot_Quest is 18, this one 29 and Slot_Quest_Summer
    /// 47, so no range of numbers selects the quest slots.
    /// </summary>
    Slot_Quest_Repeated = 29,
    CellItemView_CostumeInventory = 30,
    CellStagePass = 31,
    CellSummonProbability = 32,
    TraitTreeNodeCell = 33,
    TraitTreeVerticalBundle = 34,
    TraitTreeNodeLine = 35,
    MasteryTreeNodeCell = 36,
    MasteryTreeVerticalBundle = 37,
    MasteryTreeNodeLine = 38,
    Slot_PostBox_Shop = 39,
    CellRelicView = 40,
    ShopCellIndexTarget = 41,
    Slot_Notification = 42,
    CellMonsterCardDungeonLevel = 43,
    CellTrialTowerLevel = 44,
    CellStageSelectLevel = 45,
    CellNecklaceDungeonLevel = 46,
    Slot_Quest_Summer = 47,
    Slot_Exchange_Summer = 48,
    CellClasses = 49,
    CellFoxGradeDesc = 50,
    CellItemView_FoxGradeReward = 51,
    DreamTreeNodeCell = 52,
    Slot_DreamTraining = 53,
    CellNewbieMission = 54,
    CellGuildShop = 55,
    /// <summary>
    /// The highest number; a further member can take 57, while a repeated number would make two
    /// names equal.
    /// </summary>
    CellBossRaidShop = 56,
}
