/*
 * Reports items that were gained, improved or consumed, with lists written as texts joined by
 * semicolons. Lists in one event are parallel: the first amount belongs to the first type or id.
 * Level-ups and merges pass through ReportLevels, which adds the consumed items, and then
 * ReportEquipment, which splits them by kind; smelting enters at ReportEquipment with no consumed
 * items. Record lookups run inside Attempt, so an id without a record leads to the fallback event
 * and not to an exception at the caller.
 */
namespace Thornvale.Game.Analytics;

/// <content>Events that list items, or read them from the player's records.</content>
public sealed partial class LogManager
{
    /// <summary>A currency is reported by its name, any other item by its id.</summary>
    public static string RewardName(int item) =>
        item != 0 && SpecCall.GetItemById(item)?.main_type == eItemMainType.CURRENCY ? ((eCurrencyType)item).ToEnumString() : item.ToString();

    /// <summary>
    /// The totals stand in the same order as the two currency names, gold first; keep both texts in
    /// step when adding a currency.
    /// </summary>
    public static void STAGE_CURRENCY_EARNED() => Report("STAGE_CURRENCY_EARNED", static () =>
    [
        ("amount", $"{Player.Profile.TotalStageEarnedGold};{Player.Profile.TotalStageEarnedGem}"), ("type", $"{eCurrencyType.GOLD};{eCurrencyType.GEM}"),
    ]);

    /// <summary>
    /// With an advert each amount is multiplied by the option, so 100 with an option of 2 is sent
    /// as 200. Amounts that already include the factor would be multiplied twice.
    /// </summary>
    public static void IDLE_CURRENCY_EARNED(IReadOnlyList<RewardData> listReward, bool isAd) => Report("IDLE_CURRENCY_EARNED", () =>
    [
        ("amount", Join(listReward, reward => reward.Amount * (isAd ? SpecCall.Option(eOption.OFFLINE_REWARD_MULT) : 1))),
        ("type", Join(listReward, static reward => (eCurrencyType)reward.Spec.id)), ("ad_view", isAd ? "Yes" : "No"),
    ]);

    public static void WEAPON_EARNED(IReadOnlyDictionary<int, int> dicAmount, string at, string atDetail)
    {
        // Nothing gained means no event at all. ReportEarned has no such check of its own.
        if (dicAmount.Count > 0) ReportEarned("WEAPON_EARNED", dicAmount, at, atDetail, NameKey);
    }

    public static void ARMOR_EARNED(IReadOnlyDictionary<int, int> dicAmount, string at, string atDetail)
    {
        if (dicAmount.Count > 0) ReportEarned("ARMOR_EARNED", dicAmount, at, atDetail, NameKey);
    }

    public static void PET_EARNED(IReadOnlyDictionary<int, int> dicAmount, string at, string atDetail)
    {
        if (dicAmount.Count > 0) ReportEarned("PET_EARNED", dicAmount, at, atDetail, NameKey);
    }

    /// <summary>
    /// An empty dictionary still sends an event here, with empty lists. Names come from the
    /// costume's own record, found by item id, which is why NameKey is not passed.
    /// </summary>
    public static void COSTUME_EARNED(IReadOnlyDictionary<int, int> dicAmount, string at, string atDetail) =>
        ReportEarned("COSTUME_EARNED", dicAmount, at, atDetail, static id => SpecCall.GetCostumeByItemId(id)!.name_key!);

    /// <remarks>The endpoint expects the costume's id in "amount".</remarks>
    public static void COSTUME_SELECT_EARNED(RewardData rewardData, string at, string atDetail) =>
        Report("COSTUME_SELECT_EARNED", () => [("amount", rewardData.Spec.id), ("at", at), ("at_detail", atDetail), ("type", rewardData.Spec.name_key)]);

    public static void MONSTER_CARD_EARNED(ItemDataMonsterCard item)
    {
        // The first option must exist, since an empty list throws and leads to the fallback event.
        // The second and third may be missing.
        Report("MONSTER_CARD_EARNED", () =>
        [
            ("grade", $"{item.SpecItem.rarity}"), ("name", item.SpecItem.name_key), ("spec_1", Describe(item.Options[0])),
            ("spec_2", Describe(item.Options.ElementAtOrDefault(1))), ("spec_3", Describe(item.Options.ElementAtOrDefault(2))),
        ]);

        static string Describe(MonsterCardOption? option) => option is null ? "NONE" : $"{option.Id};{option.EffectType};{option.Value}";
    }

    /// <summary>
    /// Both lists walk the same rewards, so a reward that occurs twice is listed twice and not
    /// summed.
    /// </summary>
    public static void FOX_GRADE_REWARD(int id, IReadOnlyList<RewardData> reward) => Report("FOX_GRADE_REWARD", () =>
        [("id", id), ("type", Join(reward, static entry => entry.Spec.name_key!)), ("amount", Join(reward, static entry => entry.Amount))]);

    /// <summary>
    /// A null or empty listItemData sends nothing, even if dicAmount has entries. The keys of
    /// dicAmount name the consumed items, and its values are the amounts reported.
    /// </summary>
    public static void EQUIPMENT_LEVEL_UP(IReadOnlyList<IItemLevelUpHandler>? listItemData, IReadOnlyDictionary<int, int> dicAmount, string upgradeType) =>
        ReportLevels("EQUIPMENT_LEVEL_UP", listItemData, dicAmount, upgradeType);

    public static void EQUIPMENT_MERGE(IReadOnlyList<IItemLevelUpHandler>? listItemData, IReadOnlyDictionary<int, int> dicAmount, string upgradeType) =>
        ReportLevels("EQUIPMENT_MERGE", listItemData, dicAmount, upgradeType);

    /// <remarks>Arrives as a level-up event that has "smelt_level" instead of "level".</remarks>
    public static void EQUIPMENT_SMELT(IReadOnlyList<IItemSmeltHandler>? listItemData, IReadOnlyDictionary<int, int> dicAmount, string upgradeType) =>
        ReportEquipment("EQUIPMENT_LEVEL_UP", "smelt_level", listItemData?.Select(static item => (item.Id, item.SmeltLevel)), [], dicAmount, upgradeType);

    /// <summary>
    /// Levels are read from the player's records during the call, so whether the old or the new
    /// level is sent depends on calling this before or after the upgrade. A pet without a record
    /// leads to the fallback event.
    /// </summary>
    public static void PET_GRADE_UP(IReadOnlyDictionary<int, long> dicConsumeAmount, string upgradeType) => Report("PET_GRADE_UP", () =>
    [
        ("amount", Join(dicConsumeAmount.Values)), ("id", Join(dicConsumeAmount.Keys)),
        ("level", Join(dicConsumeAmount.Keys, static id => Player.Pet.GetPetData(id)!.Level)), ("at", upgradeType),
    ]);

    /// <summary>
    /// Throws for an id without an item record, so call it only from code that runs under Attempt.
    /// </summary>
    static string NameKey(int itemId) => SpecCall.GetItemById(itemId)!.name_key!;

    /// <summary>
    /// Amounts {101: 2, 205: 1} become "2;1", with the names of 101 and 205 in that order.
    /// </summary>
    static void ReportEarned(string eventName, IReadOnlyDictionary<int, int> amounts, string at, string atDetail, Func<int, string> nameKey) =>
        Report(eventName, () => [("amount", Join(amounts.Values)), ("at", at), ("at_detail", atDetail), ("type", Join(amounts.Keys, nameKey))]);

    /// <summary>The consumed items are listed after the improved ones, so an item that is both appears twice.</summary>
    static void ReportLevels(string eventName, IReadOnlyList<IItemLevelUpHandler>? items, IReadOnlyDictionary<int, int> amounts, string at)
    {
        // The query is lazy: it runs when ReportEquipment enumerates it under Attempt, so a failed
        // lookup is caught there. Calling ToList here would move that failure out to the caller.
        var consumed = amounts.Keys.Select(static IItemData? (id) => SpecCall.GetItemById(id)!.main_type switch
        {
            eItemMainType.WEAPON => Player.Weapon.GetWeaponData(id),
            eItemMainType.ARMOR => Player.Armor.GetArmorData(id),
            _ => null,
        });
        // OfType drops the nulls, so consumed items that are neither weapon nor armour do not
        // appear in the lists.
        ReportEquipment(eventName, "level", items?.Select(static item => (item.Id, item.Level)),
            consumed.OfType<IItemData>().Select(static item => (item.Id, item.Level)), amounts, at);
    }

    /// <summary>Sends one event for the weapons and one for the armour, each only if it lists an item.</summary>
    static void ReportEquipment(string eventName, string levelKey, IEnumerable<(int Id, int Level)>? improved, IEnumerable<(int Id, int Level)> consumed,
        IReadOnlyDictionary<int, int> amounts, string at) => Attempt(eventName, () =>
    {
        // Refreshes the user values once for both events, which is why the Report call below
        // passes Extras.None.
        SetCustomFixedValue();
        // Returning here counts as success for Attempt, so no fallback event is sent.
        if (improved is null || !improved.Any()) return;
        // A lookup keeps the order of its source, so within each kind the improved items come
        // before the consumed ones.
        var byKind = improved.Concat(consumed).ToLookup(static item => SpecCall.GetItemById(item.Id)!.main_type);
        foreach (var kind in ((eItemMainType[])[eItemMainType.WEAPON, eItemMainType.ARMOR]).Where(byKind.Contains))
        {
            var items = byKind[kind];
            // If weapon 101 is improved and amounts is {101: 3, 102: 4}, both weapons, the ids are
            // "101;101;102" and the amounts "3;3;4". An improved item that was not consumed gets
            // 0. Report has its own Attempt, so a failed weapon send does not stop the armour
            // event.
            Report(eventName, Extras.None, ("amount", Join(items, item => amounts.GetValueOrDefault(item.Id))), ("type", kind),
                ("id", Join(items, static item => item.Id)), (levelKey, Join(items, static item => item.Level)), ("at", at));
        }
    });
}
