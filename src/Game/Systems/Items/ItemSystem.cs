namespace Thornvale.Game.Systems.Items;

/// <summary>
/// Grants and spends all items and currencies. It routes each item to its record, requests the save, notifies badges and analytics, and
/// lists what was granted for the caller.
/// </summary>
/// <remarks><c>at</c> and <c>atDetail</c> name the source of a change for analytics, such as "stage" and "boss_kill". Unknown items are
/// ignored.</remarks>
public static partial class ItemSystem
{
    public static long GetAmount(int id) => Find(id) is { } spec ? GetAmount(spec) : 0;

    /// <summary>Relics aren't counted: they have levels.</summary>
    public static long GetAmount(SpecItem spec) => spec.main_type switch
    {
        eItemMainType.MONSTER_CARD => CountCards(spec.id),
        eItemMainType.CURRENCY => PDManager.Data.Currency.GetAmount((eCurrencyType)spec.id),
        _ => InventoryOf(spec)?.GetAmount(spec.id) ?? 0,
    };

    public static IItemData? GetData(int id) => Find(id) is { } spec ? GetData(spec) : null;

    /// <summary>The player's record of the item. Null for cards, which have one record per copy.</summary>
    public static IItemData? GetData(SpecItem spec) => spec.main_type switch
    {
        eItemMainType.RELIC => PDManager.Data.Relic.GetRelicData(spec.id),
        eItemMainType.CURRENCY => PDManager.Data.Currency.GetItem((eCurrencyType)spec.id),
        _ => InventoryOf(spec)?.GetItem(spec.id),
    };

    /// <summary>Raised when the player's amount or level of the item changes. Null for a kind of item that has no such event.</summary>
    public static Callbacks? ChangesOf(int id) => (GetData(id) as IUpdatePropertyHandler)?.OnUpdateProperty;

    public static bool AddListener(int id, Action callback) => Find(id) is { } spec && AddListener(spec, callback);

    /// <summary>Calls back whenever the player's amount of the item changes. Returns false for a kind without such an event.</summary>
    public static bool AddListener(SpecItem spec, Action callback) => Watch(spec, item => item.AddListener(callback));

    public static bool RemoveListener(int id, Action callback) => Find(id) is { } spec && RemoveListener(spec, callback);

    public static bool RemoveListener(SpecItem spec, Action callback) => Watch(spec, item => item.RemoveListener(callback));

    public static eCurrencyType GetAttributeDungeonTicketByAttributeType(eAttributeType attributeType) =>
        Nth(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_FIRE, (int)attributeType, 3);

    public static eCurrencyType GetAttributeStoneTypeByAttributeType(eAttributeType attributeType) => Nth(eCurrencyType.ATTRIBUTE_STONE_FIRE, (int)attributeType, 3);

    public static eCurrencyType GetAttributeFragmentTypeByAttributeType(eAttributeType attributeType) =>
        Nth(eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX, (int)attributeType, 3);

    public static eCurrencyType GetCostumePrestigeType(int groupId) => Nth(eCurrencyType.COSTUME_SEND_PRESTIGE_1, groupId, 6);

    public static eCurrencyType GetSouvenirType(int groupId) => Nth(eCurrencyType.SOUVENIR_ENCHANT_COIN_1, groupId, 3);

    public static SpecItem? GetMasteryPointByWeaponType(int weaponType) =>
        weaponType is >= (int)eWeaponType.RAPIER and <= (int)eWeaponType.SHAN ? Find((int)ePointType.MASTERY_POINT_RAPIER + weaponType - 1) : null;

    public static string GetGradeString(int rarity) => rarity switch
    {
        1 => "C",
        2 => "B",
        3 => "A",
        4 => "S",
        5 => "SS",
        6 => "SSS",
        _ => "NONE",
    };

    // PERF: a separate method, or its closure would be allocated by every amount query.
    static int CountCards(int id) => PDManager.Data.MonsterCard.Items.Count(card => card.Id == id);

    static SpecItem? Find(int id) => id == 0 ? null : SpecCall.GetItemById(id);

    /// <summary>The inventory of the item's kind, if it has one.</summary>
    static IInventory? InventoryOf(SpecItem spec) => spec.main_type switch
    {
        eItemMainType.WEAPON => PDManager.Data.Weapon,
        eItemMainType.ARMOR => PDManager.Data.Armor,
        eItemMainType.PET => PDManager.Data.Pet,
        eItemMainType.COSTUME => PDManager.Data.Costume,
        _ => null,
    };

    static bool Watch(SpecItem spec, Action<IUpdatePropertyHandler> change)
    {
        if (spec.main_type is not (eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET or eItemMainType.COSTUME or eItemMainType.CURRENCY))
            return spec.main_type is >= eItemMainType.WEAPON and <= eItemMainType.RANDOM_BOX;
        if (GetData(spec) is not IUpdatePropertyHandler item) return false;
        change(item);
        return true;
    }

    static bool IsDispatchExp(SpecItem spec) => spec is { main_type: eItemMainType.FOR_DISPLAY, id: (int)ePointType.DISPATCH_EXP };

    static void Save(SpecItem spec)
    {
        if (CategoryOf(spec) is { } category) PDManager.RequestSave(category);
    }

    /// <summary>Null for kinds that are not stored.</summary>
    static eUserData? CategoryOf(SpecItem spec) => spec.main_type switch
    {
        eItemMainType.WEAPON => eUserData.Weapon,
        eItemMainType.ARMOR => eUserData.Armor,
        eItemMainType.PET => eUserData.Pet,
        eItemMainType.COSTUME => eUserData.Costume,
        eItemMainType.RELIC => eUserData.Relic,
        eItemMainType.MONSTER_CARD => eUserData.MonsterCard,
        eItemMainType.CURRENCY => eUserData.Currency,
        _ => null,
    };

    /// <summary>Currencies of one kind have consecutive ids. Out of range, the result is the gem.</summary>
    static eCurrencyType Nth(eCurrencyType first, int number, int count) => number >= 1 && number <= count ? first + (number - 1) : eCurrencyType.GEM;
}
