/*
 * Holds a static table that gives each listed view type its frame sprites, part flags and item
 * functions. Of looks up the row, and a cell such as CellItemView then tests the flags with Has.
 * The flags depend on the view type alone, while Needed, Slot and HasDot take an item and answer
 * for that one. Rows are shared by the cells of a type and can be set only at creation, so a
 * variant is a copy made by a with expression.
 */
using static Thornvale.Game.Ui.Widgets.CellPart;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>The parts that an item cell draws for one view type.</summary>
/// <param name="Frames">One for each rarity.</param>
sealed record CellLook(eSpriteBundle Frames, CellPart Parts = None)
{
    const eSpriteBundle Round = eSpriteBundle.ITEM_SLOT_FRAME_RROUND, Square = eSpriteBundle.ITEM_SLOT_FRAME_SQAURE;
    const eSpriteBundle Long = eSpriteBundle.ITEM_SLOT_FRAME_LONGSQAURE, Ground = eSpriteBundle.HERO_INFO_EQ_SLOT_GROUND;
    /// <summary>
    /// Worn and Gear both contain Owned, so a part added to Owned reaches the rows built from any
    /// of the three. Worn expands to Costume, Level, Lock and BreakLevel.
    /// </summary>
    const CellPart Owned = Level | CellPart.Lock, Worn = Costume | Owned | BreakLevel, Gear = Owned | Smelt | Growth | MergeGauge;

    /// <summary>
    /// Must stay above All: static fields are initialized in the order of the text, and All copies
    /// this row, which would still be null. The copies replace Parts but keep the frames and the
    /// three functions.
    /// </summary>
    static readonly CellLook Equipment = new(Long, Gear)
    {
        Needed = CellFacts.CopiesForEquipment,
        Slot = CellFacts.SlotOfEquipment,
        HasDot = CellFacts.IsWorthWearing,
    };

    static readonly Dictionary<eItemCellViewType, CellLook> All = new()
    {
        [eItemCellViewType.HERO_INFO] = new(Round, Level | Smelt | Growth),
        [eItemCellViewType.EQ_INVENTORY] = Equipment with { Parts = Gear | Selection },
        [eItemCellViewType.EQ_INVENTORY_INFO] = Equipment with { Parts = Gear | LargeArt },
        [eItemCellViewType.REWARD] = new(Square, Reward | RelicLevel),
        [eItemCellViewType.UNKNOWN] = new(Square, Reward | Unknown),
        [eItemCellViewType.ALBUM] = new(Square, Owned),
        [eItemCellViewType.GUIDE_QUEST] = new(Round, Reward | ScreenMarks),
        [eItemCellViewType.DUNGEON_REWARD] = new(Square, Reward),
        [eItemCellViewType.PET_INVENTORY] = new(Long, Owned | Growth | MergeGauge | Region)
        { Needed = CellFacts.CopiesForPet, Slot = CellFacts.SlotOfPet },
        [eItemCellViewType.PET_INVENTORY_INFO] = new(Long, Level),
        [eItemCellViewType.SKILL_MATERIAL] = new(Long, Material),
        [eItemCellViewType.COS_INVENTORY] = new(Ground, Worn | Selection)
        { Needed = CellFacts.CopiesForCostume, Slot = CellFacts.SlotOfCostume, HasDot = CellFacts.CanLevelUp },
        [eItemCellViewType.COS_DUNGEON_PRESET] = new(Ground, Worn | Selection) { Slot = CellFacts.SlotOfPresetCostume },
        [eItemCellViewType.COS_DUNGEON_PRESET_CHANGE] = new(Ground, Worn),
        [eItemCellViewType.EQ_DUNGEON_PRESET] = new(Round, Owned | Selection) { Slot = CellFacts.SlotOfPresetWeapon },
        [eItemCellViewType.EQ_DUNGEON_PRESET_CHANGE] = new(Round, Owned),
        [eItemCellViewType.AUTO_LEVELUP_RESULT] = new(Square, Level | ScreenMarks | LevelUpResult),
        [eItemCellViewType.AUTO_MERGE_RESULT] = new(Square, Level | ScreenMarks | MergeResult),
        [eItemCellViewType.QUEST_DAILY] = new(Square, Reward | ScreenMarks),
        [eItemCellViewType.QUEST_ACHIEVEMENT] = new(Round, Reward | ScreenMarks),
        [eItemCellViewType.RELIC] = new(Square, Owned) { HasDot = CellFacts.CanLevelUp },
        [eItemCellViewType.RELIC_INVENTORY] = new(Square, Owned | Selection)
        { Slot = CellFacts.SlotOfRelic, HasDot = CellFacts.CanLevelUp },
        [eItemCellViewType.COS_DISPATCH_INFO] = new(Ground, Worn),
        [eItemCellViewType.COS_DISPATCH_MINI] = new(Ground, Costume | NoGrade | CellPart.Lock),
        [eItemCellViewType.MONSTER_CARD] = new(Long),
        [eItemCellViewType.RELIC_PET] = new(Round, Level | ScreenMarks | Region),
        [eItemCellViewType.COS_SELECT] = new(Ground, Costume | Selection),
    };

    /// <summary>Returns the copies needed for the next step, or null if there is none. Without this function the cell has no gauge.</summary>
    public Func<IItemData, long?>? Needed { get; init; }

    /// <summary>Returns the item's slot index, <see cref="CellFacts.Unnumbered"/>, or null if it is not equipped.</summary>
    public Func<IItemData, int?>? Slot { get; init; }

    /// <summary>
    /// Null in rows that do not set it, so check it before the call.
    /// </summary>
    public Func<IItemData, bool>? HasDot { get; init; }

    /// <summary>
    /// Throws KeyNotFoundException for a view type without a row, so a new type needs one before a
    /// cell uses it.
    /// </summary>
    public static CellLook Of(eItemCellViewType viewType) => All[viewType];

    /// <summary>
    /// True if at least one of the given bits is set. Has(Owned) therefore holds for a row with
    /// Level but no Lock, and Has(None) is false for every row.
    /// </summary>
    public bool Has(CellPart part) => (Parts & part) != 0;
}
