/*
 * Looks up an item's specification and passes the call to the player record for its main type.
 * Adding, using and counting share the same five routes, so a new kind needs a branch in all
 * three. The other methods map an attribute or group number to a currency by its distance from the
 * first one. Code in the Items namespace that writes ItemSystem gets the class of that namespace
 * instead of this one.
 */
namespace Thornvale.Game.Systems;

/// <summary>Gives and takes items of every kind. Only equipment, pets and money pass its counter yet.</summary>
public static partial class ItemSystem
{
    /// <summary>
    /// An unknown id makes the switch value null, which falls through to false like an unhandled
    /// kind. For currencies, the item id is also the eCurrencyType value.
    /// </summary>
    public static bool AddItem(int id, long amount, string at, string atDetail, List<RewardData>? listRewardData = null, bool isBlock = false) =>
        SpecCall.GetItemById(id)?.main_type switch
        {
            eItemMainType.WEAPON => PDManager.Data.Weapon.AddItem(id, amount),
            eItemMainType.ARMOR => PDManager.Data.Armor.AddItem(id, amount),
            eItemMainType.PET => PDManager.Data.Pet.AddItem(id, amount),
            eItemMainType.COSTUME => PDManager.Data.Costume.AddItem(id, amount),
            eItemMainType.CURRENCY => PDManager.Data.Currency.Add((eCurrencyType)id, amount),
            _ => false,
        };

    public static bool UseItem(int id, long amount, string at, string atDetail) =>
        SpecCall.GetItemById(id)?.main_type switch
        {
            eItemMainType.WEAPON => PDManager.Data.Weapon.RemoveItem(id, amount),
            eItemMainType.ARMOR => PDManager.Data.Armor.RemoveItem(id, amount),
            eItemMainType.PET => PDManager.Data.Pet.RemoveItem(id, amount),
            eItemMainType.COSTUME => PDManager.Data.Costume.RemoveItem(id, amount),
            eItemMainType.CURRENCY => PDManager.Data.Currency.Use((eCurrencyType)id, amount),
            _ => false,
        };

    /// <summary>
    /// Returns 0 for unknown ids and unhandled kinds too, so 0 doesn't show that the item exists.
    /// </summary>
    public static long GetAmount(int id) =>
        SpecCall.GetItemById(id)?.main_type switch
        {
            eItemMainType.WEAPON => PDManager.Data.Weapon.GetAmount(id),
            eItemMainType.ARMOR => PDManager.Data.Armor.GetAmount(id),
            eItemMainType.PET => PDManager.Data.Pet.GetAmount(id),
            eItemMainType.COSTUME => PDManager.Data.Costume.GetAmount(id),
            eItemMainType.CURRENCY => PDManager.Data.Currency.GetAmount((eCurrencyType)id),
            _ => 0,
        };

    /// <summary>
    /// Relies on both enums having the same consecutive order: FIRE is offset 0.
    /// </summary>
    public static eCurrencyType GetAttributeStoneTypeByAttributeType(eAttributeType attributeType) =>
        attributeType is >= eAttributeType.FIRE and <= eAttributeType.LIGHTNING ? eCurrencyType.ATTRIBUTE_STONE_FIRE + (attributeType - eAttributeType.FIRE) : eCurrencyType.GEM;

    /// <summary>
    /// Group 4 gives COSTUME_SEND_PRESTIGE_1 + 3, while 0 and 7 give GEM.
    /// </summary>
    public static eCurrencyType GetCostumePrestigeType(int groupId) =>
        groupId is >= 1 and <= 6 ? eCurrencyType.COSTUME_SEND_PRESTIGE_1 + (groupId - 1) : eCurrencyType.GEM;

    public static eCurrencyType GetSouvenirType(int groupId) =>
        groupId is >= 1 and <= 3 ? eCurrencyType.SOUVENIR_ENCHANT_COIN_1 + (groupId - 1) : eCurrencyType.GEM;
}
