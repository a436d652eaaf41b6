/*
 * Builds the events for purchases, currencies and character growth. Each method pairs its
 * arguments with the keys to be sent and passes them to Report or ReportWithPlayer under an event
 * name. Where values are read from Player or out of a list, a lambda is passed instead, so that
 * this work happens inside Report and not before it. Some currency events are left out when their
 * place is Nowhere. Event names and keys are separate from the C# names and do not always match
 * them.
 */
namespace Thornvale.Game.Analytics;

/// <content>Purchases, currencies and growth.</content>
public sealed partial class LogManager
{
    /// <summary>
    /// The float price goes through Price first, unlike the whole-number price of
    /// IN_APP_PURCHASE_FREE_COIN.
    /// </summary>
    public static void IN_APP_PURCHASE(string orderId, string id, float price, string at, string atDetail) =>
        Report("IN_APP_PURCHASE", ("order_id", orderId), ("id", id), ("price", Price(price)), ("at", at), ("at_detail", atDetail));

    /// <summary>
    /// The last key is productId, in a different style from image_name beside it.
    /// </summary>
    public static void IAP_POPUP_OPEN(string at, string type, string id, string imageName, int time, string productId) =>
        Report("IAP_POPUP_OPEN", ("at", at), ("type", type), ("id", id), ("image_name", imageName), ("time", time), ("productId", productId));

    public static void PURCHASE_BUTTON_CLICKED(string id, string at, string atDetail) =>
        Report("PURCHASE_BUTTON_CLICKED", ("id", id), ("at", at), ("at_detail", atDetail));

    /// <summary>
    /// The id is sent under the key route, not id.
    /// </summary>
    public static void SHOP_OPEN(string id, string routeDetail, int time, int purchaseCount, float purchasePrice) =>
        Report("SHOP_OPEN", ("route", id), ("route_detail", routeDetail), ("time", time), ("purchase_count", purchaseCount),
            ("purchase_price", Price(purchasePrice)));

    public static void IN_APP_PURCHASE_FREE_COIN(string id, long price, string at, string atDetail) =>
        Report("IN_APP_PURCHASE_FREE_COIN", ("id", id), ("price", price), ("at", at), ("at_detail", atDetail));

    public static void MARTIALARTS_SHOP_PURCHASE(int id, string type, long amount) =>
        Report("MARTIALARTS_SHOP_PURCHASE", ("type", type), ("amount", amount), ("id", id));

    /// <summary>
    /// Passing Nowhere as the place changes a balance without an event. HARD_CURRENCY_SPENT and
    /// both soft currency events keep the same rule.
    /// </summary>
    public static void HARD_CURRENCY_EARNED(eCurrencyType type, long amount, string at, string atDetail)
    {
        if (at != Nowhere) Report("HARD_CURRENCY_EARNED", ("amount", amount), ("at", at), ("at_detail", atDetail), ("type", type));
    }

    public static void HARD_CURRENCY_SPENT(eCurrencyType type, long amount, string at, string atDetail)
    {
        if (at != Nowhere) Report("HARD_CURRENCY_SPENT", ("amount", amount), ("at", at), ("at_detail", atDetail), ("type", type));
    }

    /// <summary>
    /// Holds the Nowhere test for both overloads; the one taking eCurrencyType only turns the type
    /// into text and calls this one.
    /// </summary>
    public static void SOFT_CURRENCY_EARNED(string type, long amount, string at, string atDetail)
    {
        if (at != Nowhere) Report("SOFT_CURRENCY_EARNED", ("amount", amount), ("at", at), ("at_detail", atDetail), ("type", type));
    }

    public static void SOFT_CURRENCY_EARNED(eCurrencyType type, long amount, string at, string atDetail) =>
        SOFT_CURRENCY_EARNED(type.ToEnumString(), amount, at, atDetail);

    public static void SOFT_CURRENCY_SPENT(string type, long amount, string at, string atDetail)
    {
        if (at != Nowhere) Report("SOFT_CURRENCY_SPENT", ("amount", amount), ("at", at), ("at_detail", atDetail), ("type", type));
    }

    /// <summary>
    /// Leaves the Nowhere test to the text overload.
    /// </summary>
    public static void SOFT_CURRENCY_SPENT(eCurrencyType type, long amount, string at, string atDetail) =>
        SOFT_CURRENCY_SPENT(type.ToEnumString(), amount, at, atDetail);

    /// <summary>
    /// Nowhere does not end this call quietly as it does for earned and spent currency:
    /// SetCustomFixedValue is still handed to Attempt, and only the event itself is left out.
    /// </summary>
    public static void HARD_CURRENCY_RAW_REQUEST(string at, string atDetail)
    {
        if (at == Nowhere) Attempt("HARD_CURRENCY_RAW_REQUEST", SetCustomFixedValue);
        else Report("HARD_CURRENCY_RAW_REQUEST", ("at", at), ("at_detail", atDetail));
    }

    public static void CURRENCY_EARNED_FOR_DAY(long elixirPhoenix, long elixirIceDragon, long elixirKirin, long smeltStone)
    {
        // The combined bits are 0 only if all four amounts are 0. Amounts of 0, 0, 5 and 0 give 5,
        // so the event is sent with the zeros included. Unlike a sum, opposite signs can't cancel
        // out.
        if ((elixirPhoenix | elixirIceDragon | elixirKirin | smeltStone) == 0) return;
        Report("CURRENCY_EARNED_FOR_DAY", ("elixir_phoenix", elixirPhoenix), ("elixir_ice_dragon", elixirIceDragon),
            ("elixir_kirin", elixirKirin), ("smelt_stone", smeltStone));
    }

    public static void BEAD_EARNED(int id, string at) =>
        Report("BEAD_EARNED", ("id", id), ("at", at));

    public static void RELICS_EARNED(int id, string currencyType, int amount, string type) =>
        Report("RELICS_EARNED", ("currency_type", currencyType), ("currency_amount", amount), ("id", id), ("type", type));

    public static void SOUVENIR_EARNED(int id, string currencyType, int amount) =>
        Report("SOUVENIR_EARNED", ("currency_type", currencyType), ("currency_amount", amount), ("id", id));

    public static void SKILL_RESET(long amount) =>
        Report("SKILL_RESET", ("amount", amount));

    public static void COSTUME_LEVEL_UP(int consumeAmount, string costumeId, int level) =>
        Report("COSTUME_LEVEL_UP", ("amount", consumeAmount), ("id", costumeId), ("level", level));

    /// <summary>
    /// The break level is sent as grade, whereas COSTUME_LEVEL_UP sends its level as level.
    /// </summary>
    public static void COSTUME_GRADE_UP(int consumeAmount, string costumeId, int breakLevel) =>
        Report("COSTUME_GRADE_UP", ("amount", consumeAmount), ("id", costumeId), ("grade", breakLevel));

    public static void AWAKENING_GRADE_UP(int grade) =>
        Report("AWAKENING_GRADE_UP", ("grade", grade));

    /// <summary>
    /// The region is sent under the key at, the one that other events use for their place.
    /// </summary>
    public static void RELIC_LEVEL_UP(int itemId, int level, int baseLevel, string currencyType, long currencyAmount, string region) =>
        Report("RELIC_LEVEL_UP", ("currency_amount", currencyAmount), ("currency_type", currencyType), ("level", level),
            ("base_level", baseLevel), ("id", itemId), ("at", region));

    /// <summary>
    /// Sent as INDIVIDUALITY_LEVEL_UP, with the number of resets as count. TRAIT_RESET likewise
    /// becomes INDIVIDUALITY_RESET.
    /// </summary>
    public static void TRAIT_LEVEL_UP(int id, int level, long amount, int resetCount) =>
        Report("INDIVIDUALITY_LEVEL_UP", ("amount", amount), ("level", level), ("id", id), ("count", resetCount));

    public static void TRAIT_RESET(int amount) =>
        Report("INDIVIDUALITY_RESET", ("amount", amount));

    /// <summary>
    /// Sent as COLLECTION_LEVEL_UP, so look for that name in the data.
    /// </summary>
    public static void ALBUM_LEVEL_UP(int id, string type, int level) =>
        Report("COLLECTION_LEVEL_UP", ("type", type), ("id", id), ("level", level));

    /// <summary>
    /// Goes through ReportWithPlayer, as does TRAINING_LEVEL_UP; the other growth events use
    /// Report.
    /// </summary>
    public static void GUARDIAN_LEVEL_UP(long currencyAmount, string currencyType, int level, string type) =>
        ReportWithPlayer("GUARDIAN_LEVEL_UP", ("currency_amount", currencyAmount), ("currency_type", currencyType), ("level", level),
            ("type", type));

    public static void FOX_ORB_LEVEL_UP(int id, int level, string currencyType, int currencyAmount) =>
        Report("FOX_ORB_LEVEL_UP", ("currency_amount", currencyAmount), ("id", id), ("level", level), ("currency_type", currencyType));

    public static void CLOVER_BUFF_LEVEL_UP(string type, int previousLevel, int currentLevel) =>
        Report("CLOVER_BUFF_LEVEL_UP", ("type", type), ("previous_level", previousLevel), ("current_level", currentLevel));

    public static void TRAINING_LEVEL_UP(long currencyAmount, string currencyType, int level, int id) =>
        ReportWithPlayer("TRAINING_LEVEL_UP", ("currency_amount", currencyAmount), ("currency_type", currencyType), ("level", level),
            ("id", id));

    /// <summary>
    /// Besides the arguments it sends the skill reset count as count, read from Player when the
    /// lambda runs.
    /// </summary>
    public static void SKILL_LEVEL_UP(long consumeAmount, string skillId, int level, int baseLevel) => Report("SKILL_LEVEL_UP", () =>
        [("amount", consumeAmount), ("id", skillId), ("level", level), ("count", Player.Skill.ResetCount), ("base_level", baseLevel)]);

    /// <summary>
    /// Here count is the mastery reset count, read from Player inside the lambda.
    /// </summary>
    public static void SKILL_MASTERY_EARNED(int id, string type, string currencyType, int currencyAmount) => Report("SKILL_MASTERY_EARNED", () =>
        [("id", id), ("type", type), ("currency_type", currencyType), ("currency_amount", currencyAmount), ("count", Player.Mastery.ResetCount)]);

    public static void STAT_GROWTH(IReadOnlyList<TrainLog>? listTrainLog)
    {
        // Without entries there is no event, but SetCustomFixedValue is still handed to Attempt,
        // as in HARD_CURRENCY_RAW_REQUEST.
        if (listTrainLog is null or [])
        {
            Attempt("STAT_GROWTH", SetCustomFixedValue);
            return;
        }
        // One event covers the whole list. Each key holds one column, joined in list order, so the
        // columns have to be read side by side to recover an entry.
        Report("STAT_GROWTH", () =>
        [
            ("id", Join(listTrainLog, static log => log.id)), ("previous_level", Join(listTrainLog, static log => log.prevLevel)),
            ("current_level", Join(listTrainLog, static log => log.currLevel)), ("count", Join(listTrainLog, static log => log.upCount)),
            ("currency_amount", Join(listTrainLog, static log => log.consumeAmount)),
        ]);
    }

    /// <summary>
    /// Needs at least five entries in listSpec, since a shorter list makes the indexer throw inside
    /// the lambda. Entries after the fifth are not sent.
    /// </summary>
    public static void GUARDIAN_BLESS(IReadOnlyList<string> listSpec, int count, int amount) => Report("GUARDIAN_BLESS", () =>
    [
        ("sepc_1", listSpec[0]), ("sepc_2", listSpec[1]), ("sepc_3", listSpec[2]), ("sepc_4", listSpec[3]), ("sepc_5", listSpec[4]),
        ("count", count), ("amount", amount),
    ]);

    /// <summary>
    /// Sent as TRAIT_POINT_RESET. The ids go through JoinLearned with their zeros, so 4, 0, 7 gives
    /// "4;7", while 0, 5, 7 gives ";5;7", because only position 0 goes without the separator.
    /// </summary>
    public static void TRAIT_POINT_NOT_MATCH(int targetPoint, int totalPoint) => Report("TRAIT_POINT_RESET", () =>
    [
        ("level", Player.Level.Level), ("trait_point", Player.Trait.Point), ("trait_ids", JoinLearned(Player.Trait.TaritIds)),
        ("target_point", targetPoint), ("total_point", totalPoint),
    ]);

    /// <summary>
    /// Sent as MASTERY_POINT_RESET, for one weapon type. Ids of 0 are removed before the lookup,
    /// and an id without a mastery entry yields null, which equals no weapon type, so it drops out
    /// as well. JoinLearned then numbers only the ids that remain, and the text starts without a
    /// separator.
    /// </summary>
    public static void MASTERY_POINT_NOT_MATCH(int weaponType, int targetPoint, int totalPoint) => Report("MASTERY_POINT_RESET", () =>
    [
        ("master_point", Player.Mastery.GetPoint(weaponType)),
        ("mastered_ids", JoinLearned(Player.Mastery.MasteredIds.Where(id => id != 0 && (int?)SpecCall.GetMasteryTree(id)?.weapon_type == weaponType))),
        ("target_point", targetPoint), ("total_point", totalPoint),
    ]);

    /// <summary>Ids of 0 are left out, but only the very first position goes without a separator.</summary>
    static string JoinLearned(IEnumerable<int> ids) => string.Concat(ids.Select(static (id, position) => id == 0 ? "" : position == 0 ? $"{id}" : $";{id}"));
}
