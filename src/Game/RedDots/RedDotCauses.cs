/*
 * Maps a changed item or periodic key to the flags of the badges that it may affect. An item is
 * sorted by its main type first; points and currencies are then sorted by id, since one main type
 * covers many unrelated uses. The results are flag sets, so one cause can name several badges, and
 * None means that no badge depends on it.
 */
using static Thornvale.Game.RedDots.eRedDotFlag;

namespace Thornvale.Game.RedDots;

/// <summary>Which badges may change with the amount of an item, or with a timer.</summary>
static class RedDotCauses
{
    /// <summary>
    /// A currency item's id doubles as its eCurrencyType value, hence the cast. A weapon yields
    /// three flags at once, because it can matter to the hero's equipment and to both albums.
    /// </summary>
    public static eRedDotFlag Of(SpecItem item) => item.main_type switch
    {
        eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.ACCESSORY => HERO_EQUIPMENT | ALBUM_EQUIPMENT | ALBUM_NECKLACE,
        eItemMainType.PET => GROWTH_PET | ALBUM_PET,
        eItemMainType.COSTUME => HERO_COSTUME | SUMMON,
        eItemMainType.SHOP or eItemMainType.PACKAGE => SHOP,
        eItemMainType.POINT => OfPoint(item.id),
        eItemMainType.RELIC => SKYISLAND_RELIC,
        eItemMainType.MONSTER_CARD => MONSTER_CARD,
        eItemMainType.CURRENCY => Of((eCurrencyType)item.id),
        _ => None,
    };

    public static eRedDotFlag Of(ePeriodicKey key) => key switch
    {
        ePeriodicKey.MEDITATION_TRAINING or ePeriodicKey.MEDITATION_TRAINING_AD => SKYISLAND_MEDITATION_TRAINING,
        ePeriodicKey.SUMMON_AD => SUMMON,
        _ => None,
    };

    /// <summary>
    /// Both bounds are inclusive: 1003 and 1008 give GROWTH_SKILL, 1009 gives SKYISLAND_DISPATCH,
    /// and 1011 falls through to None.
    /// </summary>
    static eRedDotFlag OfPoint(int id) => id switch
    {
        1001 or 1002 => GROWTH_TRAIT,
        >= 1003 and <= 1008 => GROWTH_SKILL,
        1009 or 1010 => SKYISLAND_DISPATCH,
        _ => None,
    };

    /// <summary>
    /// The range arms compare the numeric values of the enum, so a new currency numbered between
    /// two bounds joins that group without any change here. One outside them gives None until it
    /// gets an arm.
    /// </summary>
    static eRedDotFlag Of(eCurrencyType currency) => currency switch
    {
        eCurrencyType.GEM or eCurrencyType.COSTUME_SUMMON_TICKET or eCurrencyType.CARD_STONE => SUMMON,
        eCurrencyType.GOLD => GROWTH_TRAIN,
        eCurrencyType.MEDITATION_TRAIN_STONE => SKYISLAND_MEDITATION_TRAINING,
        eCurrencyType.FOX_ORB_STONE => GROWTH_FOX_ORB,
        eCurrencyType.SKILL_SCROLL_ALL => GROWTH_SKILL,
        eCurrencyType.FREE_COIN => SHOP,
        eCurrencyType.DREAM_GOLD => DREAM_TRAIN,
        eCurrencyType.DREAM_SUMMON_COIN => DREAM_SUMMON,
        eCurrencyType.DREAM_TREE_COIN => DREAM_TREE,
        >= eCurrencyType.SOUVENIR_ENCHANT_COIN_1 and <= eCurrencyType.SOUVENIR_ENCHANT_COIN_3 => SOUVENIR,
        >= eCurrencyType.DUNGEON_TICKET_GOLD and <= eCurrencyType.DUNGEON_TICKET_NECKLACE => DUNGEON,
        >= eCurrencyType.MEDITATION_MINIGAME_POINT and <= eCurrencyType.MEDITATION_BOMB => SKYISLAND_MEDITATION_MINIGAME,
        >= eCurrencyType.ATTRIBUTE_STONE_FIRE and <= eCurrencyType.ATTRIBUTE_STONE_LIGHTNING => HERO_COSTUME,
        >= eCurrencyType.ELIXIR_PHOENIX and <= eCurrencyType.GUARDIAN_FRAGMENT_KIRIN => SKYISLAND_GUARDIAN_GROWTH,
        >= eCurrencyType.COSTUME_SEND_PRESTIGE_1 and <= eCurrencyType.COSTUME_SEND_PRESTIGE_6 => SKYISLAND_DISPATCH | SKYISLAND_RELIC,
        eCurrencyType.EVENT_CURRENCY_1 => EXCHANGE_EVENT_SUMMER,
        eCurrencyType.EVENT_CURRENCY_2 => MINIGAME_EVENT_SUMMER,
        _ => None,
    };
}
