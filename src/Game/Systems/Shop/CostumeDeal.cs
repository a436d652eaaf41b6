/*
 * Links the store product, unlock key, popup and costume item of each SSS costume deal in one
 * fixed table. Both lookups scan that table from its start and return the first match, or null for
 * a product or key that belongs to no deal. The rows are built once, when the type is first used,
 * and callers then share the same immutable instances.
 */
using static Thornvale.GameData.Enums.eProductID;
using static Thornvale.GameData.Enums.eProductUnlockKey;

namespace Thornvale.Game.Systems.Shop;

/// <summary>The time deal that celebrates an SSS costume.</summary>
/// <param name="Name">Ends the key of its title.</param>
public sealed record CostumeDeal(eProductID Product, eProductUnlockKey Key, ePopupType Popup, int CostumeItemId, string Name)
{
    /// <summary>
    /// A new deal needs a row whose product and key no other row uses, because a lookup stops at
    /// its first match and would hide the later one.
    /// </summary>
    public static IReadOnlyList<CostumeDeal> All { get; } =
    [
        new(qvex_time_sss_celebration_rapier_1, SSS_CELEBRATE_RAPIER_1, ePopupType.PRODUCT_PROPOSAL_COSTUME_RAPIER_1, 56101, "Rapier1"),
        new(qvex_time_sss_celebration_rapier_2, SSS_CELEBRATE_RAPIER_2, ePopupType.PRODUCT_PROPOSAL_COSTUME_RAPIER_2, 56102, "Rapier2"),
        new(qvex_time_sss_celebration_hammer_1, SSS_CELEBRATE_HAMMER_1, ePopupType.PRODUCT_PROPOSAL_COSTUME_HAMMER_1, 56201, "Hammer1"),
        new(qvex_time_sss_celebration_hammer_2, SSS_CELEBRATE_HAMMER_2, ePopupType.PRODUCT_PROPOSAL_COSTUME_HAMMER_2, 56202, "Hammer2"),
        new(qvex_time_sss_celebration_gatling_1, SSS_CELEBRATE_GATLING_1, ePopupType.PRODUCT_PROPOSAL_COSTUME_GATLING_1, 56301, "Gatling1"),
        new(qvex_time_sss_celebration_gatling_2, SSS_CELEBRATE_GATLING_2, ePopupType.PRODUCT_PROPOSAL_COSTUME_GATLING_2, 56302, "Gatling2"),
        new(qvex_time_sss_celebration_spear_1, SSS_CELEBRATE_SPEAR_1, ePopupType.PRODUCT_PROPOSAL_COSTUME_SPEAR_1, 56401, "Spear1"),
        new(qvex_time_sss_celebration_spear_2, SSS_CELEBRATE_SPEAR_2, ePopupType.PRODUCT_PROPOSAL_COSTUME_SPEAR_2, 56402, "Spear2"),
        new(qvex_time_sss_celebration_crossbow_1, SSS_CELEBRATE_CROSSBOW_1, ePopupType.PRODUCT_PROPOSAL_COSTUME_CORSSBOW_1, 56501, "Crossbow1"),
        new(qvex_time_sss_celebration_crossbow_2, SSS_CELEBRATE_CROSSBOW_2, ePopupType.PRODUCT_PROPOSAL_COSTUME_CORSSBOW_2, 56502, "Crossbow2"),
        new(qvex_time_sss_celebration_shan_1, SSS_CELEBRATE_SHAN_1, ePopupType.PRODUCT_PROPOSAL_COSTUME_SHAN_1, 56601, "Shan1"),
        new(qvex_time_sss_celebration_shan_2, SSS_CELEBRATE_SHAN_2, ePopupType.PRODUCT_PROPOSAL_COSTUME_SHAN_2, 56602, "Shan2"),
    ];

    /// <summary>
    /// For example, qvex_time_sss_celebration_hammer_2 gives the row with costume 56202.
    /// </summary>
    public static CostumeDeal? Of(eProductID product) => All.FirstOrDefault(deal => deal.Product == product);

    /// <summary>
    /// Leads from an unlock key to the product it belongs to.
    /// </summary>
    public static CostumeDeal? Of(eProductUnlockKey key) => All.FirstOrDefault(deal => deal.Key == key);
}
