/*
 * Looks up items and the tables around them: stats, packages, shop offers, player levels,
 * enchanting and smelting. Most lookups pass a key to a table, with a tuple where one column isn't
 * enough, and a missing single row comes back as null. Smelting is stricter: GetItemSmeltMaxLevel
 * and the fallback of GetItemSmeltLevel both work on the rows of a rarity and throw when it has
 * none.
 */
using Thornvale.Game.App;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Items, their stats and levels, offers and notices.</summary>
public static partial class SpecCall
{
    public static SpecItem? GetItemById(int id) => Spec.SpecItem.Get(id);

    public static IReadOnlyList<SpecItem> GetAllItem() => Spec.SpecItem.All;

    /// <summary>
    /// Uses the grouping already held by Spec, not a lookup through Rows.
    /// </summary>
    public static IReadOnlyList<SpecItem> GetAllItemByType(eItemMainType type) => Spec.DicItemByCategory[type];

    public static SpecStat? GetStatById(int id) => Spec.SpecStat.Get(id);

    /// <summary>
    /// The type of the second argument picks the overload: an int searches by level, an
    /// eStatRefType by type. Casting the enum to int would therefore search another column.
    /// </summary>
    public static SpecStat? GetStatByGroupId(int groupId, int level) =>
        Spec.SpecStat.Row(static stat => (stat.group_id, stat.level), (groupId, level));

    public static SpecStat? GetStatByGroupId(int groupId, eStatRefType type) =>
        Spec.SpecStat.Row(static stat => (stat.group_id, stat.type), (groupId, type));

    public static IReadOnlyList<SpecPackage> GetPackage(int sourceItemId) =>
        Spec.SpecPackage.Rows(static line => line.source_item_id, sourceItemId);

    public static IReadOnlyList<SpecShop> GetSpecShopAll() => Spec.SpecShop.All;

    public static SpecShop? GetSpecShop(int id) => Spec.SpecShop.Get(id);

    /// <summary>
    /// Takes the product's string id, whereas GetSpecShop takes the row id.
    /// </summary>
    public static SpecShop? GetSpecShopByProductId(string productId) => Spec.SpecShop.Row(static offer => offer.product_id, productId);

    public static SpecShop? GetSpecShopForItemID(int itemId) => Spec.SpecShop.Row(static offer => offer.item_id, itemId);

    public static SpecPlayerLevel? GetSpecPlayerLevel(int level) => Spec.SpecPlayerLevel.Get(level);

    /// <summary>
    /// Reads the last row, so the table must be sorted by level and can't be empty.
    /// </summary>
    public static int GetMaxPlayerLevel() => Spec.SpecPlayerLevel.All[^1].id;

    /// <summary>With <paramref name="isShowingOnly"/>, filters lazily by visibility and by the login's platform.</summary>
    public static IEnumerable<SpecNotification> GetNotificationAll(bool isShowingOnly) =>
        isShowingOnly ? Spec.SpecNotification.All.Where(notice => notice.isShow == 1
            && Utils.CheckNotificationValidPlatform(notice.platform)) : Spec.SpecNotification.All;

    /// <summary>
    /// Item, level and type are all ints, so the order in both tuples must agree; a swap would
    /// compile and match the wrong rows.
    /// </summary>
    public static SpecItemEnchant? GetItemEnchantByLevel(int itemId, int level, int type) =>
        Spec.SpecItemEnchant.Row(static step => (step.item_id, step.level, step.type), (itemId, level, type));

    public static IReadOnlyList<SpecItemEnchant> GetItemEnchant(int itemId, int type) =>
        Spec.SpecItemEnchant.Rows(static step => (step.item_id, step.type), (itemId, type));

    public static SpecItemSmelt? GetItemSmelt(eItemMainType itemMainType, int rarity) =>
        Spec.SpecItemSmelt.Row(static smelt => (smelt.type, smelt.rarity), (itemMainType, rarity));

    public static IReadOnlyList<SpecItemSmeltLevel> GetItemSmeltLevelAll(int rarity) =>
        Spec.SpecItemSmeltLevel.Rows(static step => step.rarity, rarity);

    /// <summary>
    /// Compares the levels, so row order doesn't matter, but Max throws for a rarity without rows.
    /// </summary>
    public static int GetItemSmeltMaxLevel(int rarity) => GetItemSmeltLevelAll(rarity).Max(step => step.level);

    /// <summary>Falls back to the grade's most expensive row for a level that the table lacks.</summary>
    public static SpecItemSmeltLevel GetItemSmeltLevel(int rarity, int level) =>
        Spec.SpecItemSmeltLevel.Row(static step => (step.rarity, step.level), (rarity, level))
        ?? GetItemSmeltLevelAll(rarity).OrderByDescending(step => step.material_count).First();
}
