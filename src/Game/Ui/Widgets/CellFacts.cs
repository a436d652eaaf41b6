/*
 * Answers what a cell asks about an item: a reward's display record, the copies its next step
 * needs, the slot it is worn in, and whether it can grow or is worth wearing. It keeps no state
 * and reads the player's records on each call. The slot queries share one convention: null for not
 * worn, an index from 0 for a numbered slot, and Unnumbered for a slot without a number.
 */
namespace Thornvale.Game.Ui.Widgets;

/// <summary>The queries that an item cell makes on the player's records.</summary>
static class CellFacts
{
    /// <summary>The slot value of an item that is equipped in an unnumbered slot.</summary>
    public const int Unnumbered = -1;

    /// <summary>
    /// The kinds of enchant row that CopiesForEquipment asks for.
    /// </summary>
    const int LevelUp = 1, Merge = 2;

    static PlayerData Player => PDManager.Data;

    /// <summary>Creates a display-only record for a reward; null for item types that cells cannot show.</summary>
    public static IItemData? RecordOf(RewardData reward)
    {
        var (id, amount) = (reward.Spec.id, reward.Amount);
        return reward.Spec.main_type switch
        {
            eItemMainType.WEAPON => new ItemDataWeapon(id, amount),
            eItemMainType.ARMOR => new ItemDataArmor(id, amount),
            eItemMainType.PET => new ItemDataPet(id, amount),
            eItemMainType.COSTUME => new ItemDataCostume(id, amount),
            eItemMainType.SHOP => new ItemDataShop(id, amount),
            eItemMainType.PACKAGE => new ItemDataPackage(id, amount),
            eItemMainType.FOR_DISPLAY => new ItemDataForDisplay(id, amount),
            eItemMainType.POINT => new ItemDataPoint(id, amount),
            eItemMainType.RELIC => RelicAt(id, amount),
            eItemMainType.MONSTER_CARD => new ItemDataMonsterCard(id),
            eItemMainType.RANDOM_BOX => new ItemDataRandomBox(id, amount),
            eItemMainType.CURRENCY => new ItemDataCurrency(id, amount),
            _ => null,
        };
    }

    /// <summary>
    /// Looks for a level-up row at the item's present level and falls back to the merge row. With
    /// neither the result is null, which the cell takes as no known need.
    /// </summary>
    public static long? CopiesForEquipment(IItemData item) =>
        (SpecCall.GetItemEnchantByLevel(item.Id, item.Level, LevelUp) ?? SpecCall.GetItemEnchantByLevel(item.Id, item.Level, Merge))
        ?.material_item_count;

    /// <summary>
    /// A record of another type gives null through the failed cast, and so does a costume query on
    /// a non-costume.
    /// </summary>
    public static long? CopiesForPet(IItemData item) => (item as ItemDataPet)?.GetNeedLevelUpMaterialAmount();

    public static long? CopiesForCostume(IItemData item) => (item as ItemDataCostume)?.GetNeedBreakMaterialAmount();

    /// <summary>
    /// Armour is worn one piece per armour type, so the id stored for its type decides and no
    /// number results. Other items are searched for in the applied weapon preset, where the third
    /// id gives slot 2.
    /// </summary>
    public static int? SlotOfEquipment(IItemData item) => item is ItemDataArmor armor
        ? WornIf(Player.Armor.DicEquippedId.GetValueOrDefault(armor.ArmorType) == item.Id)
        : SlotIn(Player.Weapon.CurAppliedPreset.EquippedIds, item);

    public static int? SlotOfPet(IItemData item) => WornIf(Player.Pet.ListEquippedId.Contains(item.Id));

    public static int? SlotOfCostume(IItemData item) => WornIf(Player.Costume.IsEquipped(item.Id));

    public static int? SlotOfRelic(IItemData item) => WornIf(Player.Relic.IsEquipped(item.Id));

    /// <summary>
    /// Without a last used preset the list is null, and the item counts as not worn.
    /// </summary>
    public static int? SlotOfPresetWeapon(IItemData item) => SlotIn(Player.DungeonPreset.LastAccessPreset?.EquipedWeaponIds, item);

    public static int? SlotOfPresetCostume(IItemData item) =>
        WornIf(Player.DungeonPreset.LastAccessPreset?.IsEquippedCostume(item.Id) == true);

    /// <summary>
    /// Items that do not implement the level-up handler count as unable to grow, and likewise to
    /// merge.
    /// </summary>
    public static bool CanLevelUp(IItemData item) => item is IItemLevelUpHandler growing && growing.CanLevelUp();

    public static bool CanMerge(IItemData item) => item is IItemLevelUpHandler growing && growing.CanMerge();

    /// <summary>True for the best owned item of its type, if it is not equipped and a slot can take it.</summary>
    public static bool IsWorthWearing(IItemData item) => item.Unlocked && SlotOfEquipment(item) is null && item switch
    {
        ItemDataArmor => BestLike(item, Player.Armor.DicItems.Values)?.Id == item.Id,
        ItemDataWeapon weapon => BestLike(item, Player.Weapon.DicItems.Values)?.SpecItem.TotalRarity == item.SpecItem.TotalRarity
            && Player.Weapon.ListEquippedItem.Any(worn => worn is null || worn.WeaponType == weapon.WeaponType),
        _ => false,
    };

    /// <summary>Among equals, returns the last.</summary>
    static IItemData? BestLike(IItemData item, IEnumerable<IItemData> all) => all
        .Where(other => other.Unlocked && other.SpecItem.sub_type == item.SpecItem.sub_type)
        .Reverse()
        .MaxBy(static other => other.SpecItem.TotalRarity);

    /// <summary>
    /// A relic reward's amount is taken as its level: an amount of 5 gives a record at level 5.
    /// </summary>
    static ItemDataRelic RelicAt(int id, long level)
    {
        var relic = new ItemDataRelic(id);
        relic.SetLevelForce(level, isPDRoot: false);
        return relic;
    }

    /// <summary>
    /// IndexOf returns -1 for a missing id, which is also the value of Unnumbered. It must become
    /// null here, or an item that is not worn would be marked as equipped.
    /// </summary>
    static int? SlotIn(IList<int>? ids, IItemData item) => ids?.IndexOf(item.Id) is >= 0 and var slot ? slot : null;

    static int? WornIf(bool isWorn) => isWorn ? Unnumbered : null;
}
