/*
 * Defines the shop's offers once and turns them into three tables. Five arrays of Offer records,
 * partly written out and partly generated, are merged into Offers and sorted by product number.
 * Packages, Shop and Contents each read that list and yield the items, the shop rows and the lines
 * of contents, which agree because they work out the same ids from the product number. The arrays
 * are filled when the class is initialised, with the help of the pets, costumes and grades of
 * other tables.
 */
using static Thornvale.GameData.Enums.eCurrencyType;
using static Thornvale.GameData.Enums.eProductUnlockKey;
using static Thornvale.GameData.Enums.ePurchasePeriodType;

namespace Thornvale.Balance.Tables;

/// <summary>
/// The shop. Nothing is charged, so contents and limits are the balance: all that a first visit finds comes to about a day's income. In
/// a series of offers the dearer one gives more for the money.
/// </summary>
public static class ShopTables
{
    /// <summary>
    /// Added to the product number to give the package's item id, which joins the rows of Packages,
    /// Shop and Contents. It lies above the equipment, pets, cards and the box 80002 of ItemTables.
    /// </summary>
    const int FirstItem = 90000;
    /// <summary>
    /// In seconds. Shop writes it only for offers of the period TIME_DEAL, and 0 for the rest.
    /// </summary>
    const int OneDay = 86400;

    /// <summary>An offer of the store, found by the number of its product.</summary>
    sealed record Offer(string Product, float Price, params (int Item, int Count)[] Contents)
    {
        /// <summary>
        /// An offer that sets no period keeps NONE, and earns 2 points of fox grade in Shop, like a
        /// weekly one.
        /// </summary>
        public ePurchasePeriodType Period { get; init; } = ePurchasePeriodType.NONE;
        /// <summary>
        /// Goes into puchase_count as it stands. The season, summer and dream passes and the daily
        /// jewels write 0, and a few offers 2 or 3.
        /// </summary>
        public int Limit { get; init; } = 1;
        /// <summary>
        /// Unset, this is the zero value of the enumeration, and Shop passes it on as the
        /// condition.
        /// </summary>
        public eProductUnlockKey Key { get; init; }
        /// <summary>
        /// The price in free coins, 0 for offers that name none.
        /// </summary>
        public int Coins { get; init; }
        /// <summary>
        /// Only copied to sale_percent. Price is not lowered by it, so an offer must state the
        /// price that its row is to carry.
        /// </summary>
        public int Sale { get; init; }

        /// <summary>
        /// Parses the name at each access, with exact case, and throws when eProductID has no such
        /// member. Sorting Offers reads this for each offer, so a mistyped product stops the whole
        /// class at its initialisation and not just one row.
        /// </summary>
        public int Id => (int)Enum.Parse<eProductID>("qvex_" + Product);
    }

    /// <summary>
    /// Works for currencies alone, whose item id is their enumeration value. Other contents, such
    /// as a pet or fox grade points, are written as a plain pair of id and count.
    /// </summary>
    static (int, int) Some(eCurrencyType item, int count) => ((int)item, count);

    /// <summary>The same amount for the costumes of each element.</summary>
    static (int, int)[] Thread(int count) =>
        [Some(ATTRIBUTE_STONE_FIRE, count), Some(ATTRIBUTE_STONE_ICE, count), Some(ATTRIBUTE_STONE_LIGHTNING, count)];

    /// <summary>
    /// The numbered passes match the groups of PassTables: ten for stages, ten for levels and five
    /// for summons. A group added there has no offer until one is added here.
    /// </summary>
    static readonly Offer[] Passes =
    [
        .. Enumerable.Range(1, 10).Select(n => new Offer("pass_stage_" + n, 9.99f)),
        .. Enumerable.Range(1, 10).Select(n => new Offer("pass_level_" + n, 9.99f)),
        .. Enumerable.Range(1, 5).Select(n => new Offer("pass_summon_" + n, 9.99f)), new("pass_hunt", 4.99f),
        .. new[] { "pass_season_1_basic", "pass_season_1_basic_master", "pass_summer_basic", "pass_dream_basic" }
            .Select(name => new Offer(name, 9.99f) { Limit = 0 }),
        new("pass_season_1_master", 19.99f) { Limit = 0 },
    ];

    /// <summary>Permanent conveniences: one-time offers that unlock when they become useful.</summary>
    static readonly Offer[] Comforts =
    [
        new("pack_auto_buff", 9.99f, Some(GEM, 50)) { Key = AUTO_BUFF }, new("pack_ad_free", 14.99f, Some(GEM, 50)) { Key = AD_REMOVE },
        new("pack_dungeon_master", 9.99f, Some(DUNGEON_TICKET_GOLD, 2), Some(DUNGEON_TICKET_GEM, 2),
            Some(DUNGEON_TICKET_SKILL, 2)) { Key = DUNGEON_MASTER },
        new("pack_idle_efficiency", 9.99f, Some(ELIXIR_PHOENIX, 60), Some(ELIXIR_ICE_DRAGON, 60),
            Some(ELIXIR_KIRIN, 60)) { Key = IDLE_EFFECIENCY },
        new("pack_first_purchase", 0.99f, Some(GEM, 300), Some(COSTUME_SUMMON_TICKET, 2),
            Some(FREE_COIN, 30)) { Key = FIRST_PURCHASE, Sale = 80 },
        new("pack_legend_nine_tail", 9.99f, Some(FOX_ORB_STONE, 60)) { Key = LEGEND_NINE_TAIL },
        new("pack_super_sale", 2.99f, Some(GEM, 120), Some(SKILL_SCROLL_ALL, 20), Some(SMELT_STONE, 500)) { Sale = 70 },
    ];

    /// <summary>Offers for a day, opened by what the player has just reached.</summary>
    static readonly Offer[] Deals =
    [
        Deal("time_pan_pouch_money_1", 4.99f, POUCH_MONEY_1, Some(GEM, 900)),
        Deal("time_pan_pouch_money_2", 9.99f, POUCH_MONEY_2, Some(GEM, 1200)),
        Deal("time_pan_pouch_money_3", 14.99f, POUCH_MONEY_3, Some(GEM, 1500)),
        .. Celebrations(1), .. Celebrations(2),
        .. Enumerable.Range(1, 6).Select(n => Deal("time_fox_grade_jumping_" + n, 9.99f, FOX_GRADE_1 + n - 1,
            (FoxPoints, GradeXp(2 * n + 1) + GradeXp(2 * n + 2)))),
        Deal("pack_summon_stone_sale_1", 1.99f, CARD_STONE_SORRY_1, Some(CARD_STONE, 60)) with { Limit = 3 },
        Deal("pack_summon_stone_sale_2", 4.99f, CARD_STONE_SORRY_2, Some(CARD_STONE, 200)) with { Limit = 2 },
    ];

    /// <summary>
    /// The index starts at 0 while products count from 1, so pack_jewel_1 is daily, 2 and 3 are
    /// weekly and 4 to 6 monthly. Prices come from the index as well: the jewels cost 1.99 to 6.99
    /// and the summer packs 1.99 to 11.99. What one unit of money buys rises with each pack, from
    /// about 50 gems to more than 56 and from about 15 hammers to 20, so check a changed amount
    /// against its neighbours.
    /// </summary>
    static readonly Offer[] Regulars =
    [
        .. new[] { 100, 155, 210, 270, 330, 395 }.Select((gems, i) => new Offer($"pack_jewel_{i + 1}", i + 1.99f, Some(GEM, gems))
        {
            Period = i == 0 ? DAILY : i < 3 ? WEEKLY : MONTHLY,
        }),
        new("daily_jewel_7days", 2.99f, Some(GEM, 50)) { Key = DAILY_JEWEL_7_DAY, Limit = 0 },
        new("daily_jewel_30days", 9.99f, Some(GEM, 100)) { Key = DAILY_JEWEL_30_DAY, Limit = 0 },
        new("costume_summon_ticket_1", 1.99f, Some(COSTUME_SUMMON_TICKET, 1)) { Period = WEEKLY, Coins = 60 },
        new("costume_summon_ticket_2", 1.99f, Some(COSTUME_SUMMON_TICKET, 1)) { Period = WEEKLY },
        .. Enumerable.Range(3, 3)
            .Select(n => new Offer($"costume_summon_ticket_{n}", 1.99f, Some(COSTUME_SUMMON_TICKET, 1)) { Period = MONTHLY }),
        new("costume_summon_ticket_6", 1.99f, Some(COSTUME_SUMMON_TICKET, 1)),
        new("pack_costume_ticket", 1.99f, Some(COSTUME_SUMMON_TICKET, 1)),
        new("pack_costume_summon_1", 0.99f, Thread(5)), new("pack_costume_summon_2", 1.99f, Thread(12)),
        new("pack_tailor_good_day_1", 2.99f, Some(COSTUME_SUMMON_TICKET, 1)) { Key = GOOD_DAY_1 },
        new("pack_tailor_good_day_2", 4.99f, Some(COSTUME_SUMMON_TICKET, 2)) { Key = GOOD_DAY_2 },
        new("pack_tailor_good_day_3", 1.99f, Some(COSTUME_SUMMON_TICKET, 1)) { Key = GOOD_DAY_3 },
        new("pack_key_set_1", 1.99f, Some(DUNGEON_TICKET_GOLD, 1), Some(DUNGEON_TICKET_GEM, 1),
            Some(DUNGEON_TICKET_SKILL, 1)) { Period = WEEKLY, Key = DUNGEON_KEY_1 },
        new("pack_key_set_2", 4.99f, Some(DUNGEON_TICKET_ATTRIBUTE_FIRE, 1), Some(DUNGEON_TICKET_ATTRIBUTE_ICE, 1),
            Some(DUNGEON_TICKET_ATTRIBUTE_LIGHTNING, 1)) { Period = WEEKLY, Key = DUNGEON_KEY_2 },
        new("pack_dungeon_ticket_1", 0.99f, Some(DUNGEON_TICKET_GOLD, 1)) { Period = DAILY, Coins = 30 },
        new("pack_dungeon_ticket_2", 0.99f, Some(DUNGEON_TICKET_SKILL, 1)) { Period = DAILY, Coins = 30 },
        new("pack_dungeon_ticket_3", 1.99f, Some(DUNGEON_TICKET_MONSTER_CARD, 1)) { Period = WEEKLY, Coins = 50 },
        new("pack_weekly_dungeon_pirate", 1.99f, Some(DUNGEON_TICKET_NECKLACE, 1)) { Period = WEEKLY, Coins = 50 },
        new("pack_meditation", 1.99f, Some(MEDITATION_TRAIN_STONE, 60), Some(MEDITATION_BRUSH, 1),
            Some(MEDITATION_BOMB, 1)) { Period = WEEKLY, Coins = 40 },
        new("pack_training", 1.99f, Some(SKILL_SCROLL_ALL, 30)) { Period = WEEKLY, Coins = 60 },
        new("pack_awakening", 2.99f, Thread(20)) { Period = WEEKLY },
        new("pack_bless_of_guardian_1", 1.99f, Some(ELIXIR_PHOENIX, 40), Some(ELIXIR_ICE_DRAGON, 40),
            Some(ELIXIR_KIRIN, 40)) { Period = WEEKLY, Coins = 60 },
        new("pack_bless_of_guardian_2", 4.99f, Some(GUARDIAN_FRAGMENT_PHOENIX, 30), Some(GUARDIAN_FRAGMENT_ICE_DRAGON, 30),
            Some(GUARDIAN_FRAGMENT_KIRIN, 30)) { Period = MONTHLY },
        new("pack_special_summon_stone", 2.49f, Some(CARD_STONE, 60)), new("pack_special_full_summon_stone", 2.99f, Some(CARD_STONE, 80)),
        new("pack_daily_summon_stone", 0.99f, Some(CARD_STONE, 20)) { Period = DAILY, Coins = 20 },
        new("pack_weekly_summon_stone", 1.79f, Some(CARD_STONE, 40)) { Period = WEEKLY },
        new("pack_daily_summon_ring", 0.99f, Some(RAID_COIN, 20)) { Period = DAILY },
        new("pack_week_summon_ring", 2.49f, Some(RAID_COIN, 60)) { Period = WEEKLY },
        new("pack_weekly_dream_phoenix", 2.99f, Some(SOUVENIR_ENCHANT_COIN_1, 20)) { Period = WEEKLY },
        new("pack_weekly_dream_ice_dragon", 2.99f, Some(SOUVENIR_ENCHANT_COIN_2, 20)) { Period = WEEKLY },
        new("pack_weekly_dream_kirin", 2.99f, Some(SOUVENIR_ENCHANT_COIN_3, 20)) { Period = WEEKLY },
        // A day's quests pay 60 hammers. Larger packs give more for the money.
        .. new[] { 30, 65, 100, 140, 180, 240 }.Select((hammers, i) =>
            new Offer($"pack_summer_{i + 1}", 2 * (i + 1) - .01f, Some(EVENT_CURRENCY_2, hammers)) { Period = MONTHLY }),
    ];

    /// <summary>
    /// Chains whose steps are bought in order. The weapon of every second weapon step is the player's choice, so it stands in no package.
    /// </summary>
    static readonly Offer[] Chains =
    [
        .. Enumerable.Range(1, 7)
            .Select(n => new Offer("step_up_weapon_step_" + (n == 1 ? "01" : n), 5 * n - .01f, Some(SMELT_STONE, 300 * n))),
        .. Enumerable.Range(1, 5).Select(n => new Offer("step_up_pet_step_" + n, n - .01f,
            (ItemTables.Pets.First(pet => pet.rarity == (n < 4 ? 2 : 3) && pet.sub_type == n).id, 1), Some(GEM, 15 * n))),
        .. new[] { 45, 95, 150, 205, 265 }
            .Select((gems, i) => new Offer($"step_up_jewel_step_{i + 1}", i + .99f, Some(GEM, gems)) { Limit = i == 4 ? 2 : 1 }),
        .. Enumerable.Range(1, 4).Select(n => new Offer("step_up_costume_ticket_step_" + n, n - .01f, Thread(3 * n))),
        new("step_up_costume_ticket_step_5", 4.99f, Some(COSTUME_SUMMON_TICKET, 1)) { Limit = 2 },
    ];

    /// <summary>
    /// Must stay below the five arrays, because static fields are filled in the order of the text
    /// and an array further down would still be null here. The sort makes the order of the rows
    /// independent of where an offer is written.
    /// </summary>
    static readonly Offer[] Offers = [.. Passes.Concat(Comforts).Concat(Deals).Concat(Regulars).Concat(Chains).OrderBy(offer => offer.Id)];

    /// <summary>
    /// The id of FOX_GRADE in ItemTables.Points, repeated here by hand. The six fox grade deals pay
    /// it in amounts from GradeXp: the first adds up those for 3 and 4, the sixth those for 13 and
    /// 14.
    /// </summary>
    const int FoxPoints = 1015;

    /// <summary>
    /// Takes one line of contents and sets what these deals have in common. The limit stays 1
    /// unless the caller changes it using with, as the two stone sales do. Celebrations builds its
    /// offers itself, as they hold two lines.
    /// </summary>
    static Offer Deal(string product, float price, eProductUnlockKey key, (int, int) contents) =>
        new(product, price, contents) { Period = TIME_DEAL, Key = key, Sale = 50 };

    /// <summary>The first SSS costume of a kind unlocks an offer of its element's stones.</summary>
    static IEnumerable<Offer> Celebrations(int number) =>
        from family in Enumerable.Range(1, 6)
        let name = Grades.Family[family]
        let costume = CostumeTables.Costumes().Single(costume => costume.name_key == $"{name}_SSS_{number}")
        select new Offer($"time_sss_celebration_{name.ToLowerInvariant()}_{number}", 9.99f,
            Some(ATTRIBUTE_STONE_FIRE + costume.attribute - 1, 100), Some(COSTUME_SUMMON_TICKET, 2))
        {
            // Product and key both come from the family's name, one in lower case and the other in
            // upper: Rapier and 1 give time_sss_celebration_rapier_1 and SSS_CELEBRATE_RAPIER_1.
            // Both must exist in their enumerations or parsing throws, and Single throws unless
            // exactly one costume has the name. The stone is counted on from fire by the costume's
            // attribute, so attribute 1 gives fire.
            Period = TIME_DEAL, Key = Enum.Parse<eProductUnlockKey>($"SSS_CELEBRATE_{name.ToUpperInvariant()}_{number}"), Sale = 50,
        };

    /// <summary>
    /// ItemTables.Items appends these rows to its own. An offer without contents has a row here
    /// too, since its shop row refers to the item.
    /// </summary>
    public static IEnumerable<SpecItem> Packages() =>
        from offer in Offers
        select new SpecItem
        {
            // The text key keeps the whole product name, while the icon loses a leading pack or
            // time: time_sss_celebration_rapier_1 has the icon UI_Shop_SSSCelebrationRapier1, and
            // pass_stage_1 has UI_Shop_PassStage1.
            id = FirstItem + offer.Id, name = offer.Product, name_key = "qvex_" + offer.Product, rarity = 5, main_type = eItemMainType.SHOP,
            icon = "UI_Shop_" + NameOf(offer.Product),
        };

    public static IEnumerable<SpecShop> Shop() =>
        from offer in Offers
        select new SpecShop
        {
            // Fox grade points depend on the period alone, not on the price: 1 for daily, 3 for
            // monthly and 2 for the others, time deals included. A dearer offer of the same period
            // earns no more.
            id = offer.Id, item_id = FirstItem + offer.Id,
            fox_grade_exp = offer.Period switch { DAILY => 1, MONTHLY => 3, _ => 2 },
            free_coin_price = offer.Coins, price = offer.Price,
            sale_percent = offer.Sale, condition_type = offer.Key, period_type = offer.Period,
            time_deal_sec = offer.Period == TIME_DEAL ? OneDay : 0, puchase_count = offer.Limit, product_id = "qvex_" + offer.Product,
        };

    /// <summary>
    /// Rows keep the order in which an offer's contents are written. The passes have none, so the
    /// inner range is empty and they give no row.
    /// </summary>
    public static IEnumerable<SpecPackage> Contents() =>
        from offer in Offers
        from line in Enumerable.Range(0, offer.Contents.Length)
        select new SpecPackage
        {
            // Each offer has ten ids to itself, counted from 1: offer 12 would have 121, 122 and
            // so on. An eleventh line would take the first id of the next product number; the
            // longest offers have three.
            id = 10 * offer.Id + line + 1, source_item_id = FirstItem + offer.Id, item_id = offer.Contents[line].Item,
            item_count = offer.Contents[line].Count
        };

    /// <summary>"pack_jewel_1" is Jewel1.</summary>
    static string NameOf(string product) =>
        string.Concat(from word in product.Split('_').SkipWhile((word, place) => place == 0 && word is "pack" or "time")
                      select word == "sss" ? "SSS" : char.ToUpperInvariant(word[0]) + word[1..]);
}
