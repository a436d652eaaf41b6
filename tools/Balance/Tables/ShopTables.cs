using static Thornvale.GameData.Enums.eCurrencyType;
using static Thornvale.GameData.Enums.eProductUnlockKey;
using static Thornvale.GameData.Enums.ePurchasePeriodType;

namespace Thornvale.Balance.Tables;

/// <summary>
/// The shop. Nothing is charged, so limits are the balance: a daily offer holds a tenth of a day's income, a weekly one
/// half a day, a monthly one two days, a single one a day.
/// </summary>
public static class ShopTables
{
    const int FirstItem = 90000;
    const int OneDay = 86400;

    /// <summary>An offer of the store, found by the number of its product.</summary>
    sealed record Offer(string Product, float Price, params (int Item, int Count)[] Contents)
    {
        public ePurchasePeriodType Period { get; init; } = ePurchasePeriodType.NONE;
        public int Limit { get; init; } = 1;
        public eProductUnlockKey Key { get; init; }
        public int Coins { get; init; }
        public int Sale { get; init; }

        public int Id => (int)Enum.Parse<eProductID>("qvex_" + Product);
    }

    static (int, int) Some(eCurrencyType item, int count) => ((int)item, count);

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
        new("pack_auto_buff", 9.99f, Some(GEM, 500)) { Key = AUTO_BUFF }, new("pack_ad_free", 14.99f, Some(GEM, 500)) { Key = AD_REMOVE },
        new("pack_dungeon_master", 9.99f, Some(DUNGEON_TICKET_GOLD, 2), Some(DUNGEON_TICKET_GEM, 2),
            Some(DUNGEON_TICKET_SKILL, 2)) { Key = DUNGEON_MASTER },
        new("pack_idle_efficiency", 9.99f, Some(ELIXIR_PHOENIX, 300), Some(ELIXIR_ICE_DRAGON, 300),
            Some(ELIXIR_KIRIN, 300)) { Key = IDLE_EFFECIENCY },
        new("pack_first_purchase", 0.99f, Some(GEM, 1000), Some(COSTUME_SUMMON_TICKET, 3),
            Some(FREE_COIN, 30)) { Key = FIRST_PURCHASE, Sale = 80 },
        new("pack_legend_nine_tail", 9.99f, Some(FOX_ORB_STONE, 300)) { Key = LEGEND_NINE_TAIL },
        new("pack_super_sale", 19.99f, Some(GEM, 1900), Some(COSTUME_SUMMON_TICKET, 3), Some(SKILL_SCROLL_ALL, 350)) { Sale = 70 },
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

    static readonly Offer[] Regulars =
    [
        new("pack_jewel_1", 0.99f, Some(GEM, 190)) { Period = DAILY }, new("pack_jewel_2", 4.99f, Some(GEM, 450)) { Period = WEEKLY },
        new("pack_jewel_3", 9.99f, Some(GEM, 950)) { Period = WEEKLY },
        new("pack_jewel_4", 19.99f, Some(GEM, 1900)) { Period = MONTHLY },
        new("pack_jewel_5", 49.99f, Some(GEM, 2900)) { Period = MONTHLY },
        new("pack_jewel_6", 99.99f, Some(GEM, 3800)) { Period = MONTHLY },
        new("daily_jewel_7days", 2.99f, Some(GEM, 100)) { Key = DAILY_JEWEL_7_DAY, Limit = 0 },
        new("daily_jewel_30days", 9.99f, Some(GEM, 300)) { Key = DAILY_JEWEL_30_DAY, Limit = 0 },
        new("costume_summon_ticket_1", 1.99f, Some(COSTUME_SUMMON_TICKET, 1)) { Period = WEEKLY, Coins = 60 },
        new("costume_summon_ticket_2", 4.99f, Some(COSTUME_SUMMON_TICKET, 1)) { Period = WEEKLY },
        new("costume_summon_ticket_3", 9.99f, Some(COSTUME_SUMMON_TICKET, 3)) { Period = MONTHLY },
        new("costume_summon_ticket_4", 19.99f, Some(COSTUME_SUMMON_TICKET, 4)) { Period = MONTHLY },
        new("costume_summon_ticket_5", 29.99f, Some(COSTUME_SUMMON_TICKET, 5)) { Period = MONTHLY },
        new("costume_summon_ticket_6", 49.99f, Some(COSTUME_SUMMON_TICKET, 5)),
        new("pack_costume_ticket", 9.99f, Some(COSTUME_SUMMON_TICKET, 5)),
        new("pack_costume_summon_1", 4.99f, Some(COSTUME_SUMMON_TICKET, 3)),
        new("pack_costume_summon_2", 9.99f, Some(COSTUME_SUMMON_TICKET, 3)),
        new("pack_tailor_good_day_1", 2.99f, Some(COSTUME_SUMMON_TICKET, 2)) { Key = GOOD_DAY_1 },
        new("pack_tailor_good_day_2", 4.99f, Some(COSTUME_SUMMON_TICKET, 3)) { Key = GOOD_DAY_2 },
        new("pack_tailor_good_day_3", 9.99f, Some(COSTUME_SUMMON_TICKET, 5)) { Key = GOOD_DAY_3 },
        new("pack_key_set_1", 1.99f, Some(DUNGEON_TICKET_GOLD, 1), Some(DUNGEON_TICKET_GEM, 1),
            Some(DUNGEON_TICKET_SKILL, 1)) { Period = WEEKLY, Key = DUNGEON_KEY_1 },
        new("pack_key_set_2", 4.99f, Some(DUNGEON_TICKET_ATTRIBUTE_FIRE, 1), Some(DUNGEON_TICKET_ATTRIBUTE_ICE, 1),
            Some(DUNGEON_TICKET_ATTRIBUTE_LIGHTNING, 1)) { Period = WEEKLY, Key = DUNGEON_KEY_2 },
        new("pack_dungeon_ticket_1", 0.99f, Some(DUNGEON_TICKET_GOLD, 1)) { Period = DAILY, Coins = 30 },
        new("pack_dungeon_ticket_2", 0.99f, Some(DUNGEON_TICKET_SKILL, 1)) { Period = DAILY, Coins = 30 },
        new("pack_dungeon_ticket_3", 1.99f, Some(DUNGEON_TICKET_MONSTER_CARD, 1)) { Period = WEEKLY, Coins = 50 },
        new("pack_weekly_dungeon_pirate", 1.99f, Some(DUNGEON_TICKET_NECKLACE, 1)) { Period = WEEKLY, Coins = 50 },
        new("pack_meditation", 1.99f, Some(MEDITATION_TRAIN_STONE, 40), Some(MEDITATION_BRUSH, 3),
            Some(MEDITATION_BOMB, 1)) { Period = WEEKLY, Coins = 40 },
        new("pack_training", 1.99f, Some(SKILL_SCROLL_ALL, 170)) { Period = WEEKLY, Coins = 60 },
        new("pack_awakening", 4.99f, Some(ATTRIBUTE_STONE_FIRE, 200), Some(ATTRIBUTE_STONE_ICE, 200),
            Some(ATTRIBUTE_STONE_LIGHTNING, 200)) { Period = WEEKLY },
        new("pack_bless_of_guardian_1", 1.99f, Some(ELIXIR_PHOENIX, 200), Some(ELIXIR_ICE_DRAGON, 200),
            Some(ELIXIR_KIRIN, 200)) { Period = WEEKLY, Coins = 60 },
        new("pack_bless_of_guardian_2", 4.99f, Some(GUARDIAN_FRAGMENT_PHOENIX, 400), Some(GUARDIAN_FRAGMENT_ICE_DRAGON, 400),
            Some(GUARDIAN_FRAGMENT_KIRIN, 400)) { Period = MONTHLY },
        new("pack_special_summon_stone", 4.99f, Some(CARD_STONE, 210)), new("pack_special_full_summon_stone", 9.99f, Some(CARD_STONE, 420)),
        new("pack_daily_summon_stone", 0.99f, Some(CARD_STONE, 20)) { Period = DAILY, Coins = 20 },
        new("pack_weekly_summon_stone", 2.99f, Some(CARD_STONE, 100)) { Period = WEEKLY },
        new("pack_daily_summon_ring", 0.99f, Some(RAID_COIN, 20)) { Period = DAILY },
        new("pack_week_summon_ring", 2.99f, Some(RAID_COIN, 60)) { Period = WEEKLY },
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
            .Select(n => new Offer("step_up_weapon_step_" + (n == 1 ? "01" : n), 5 * n - .01f, Some(SMELT_STONE, 3000 * n))),
        .. Enumerable.Range(1, 5).Select(n => new Offer("step_up_pet_step_" + n, 5 * n - .01f,
            (ItemTables.Pets.First(pet => pet.rarity == Math.Min(n + 1, 5) && pet.sub_type == n).id, 1), Some(GEM, 100 * n))),
        .. Enumerable.Range(1, 5)
            .Select(n => new Offer("step_up_jewel_step_" + n, 5 * n - .01f, Some(GEM, 200 * n)) { Limit = n == 5 ? 3 : 1 }),
        .. Enumerable.Range(1, 5).Select(n => new Offer("step_up_costume_ticket_step_" + n, 5 * n - .01f,
            Some(COSTUME_SUMMON_TICKET, n)) { Limit = n == 5 ? 2 : 1 }),
    ];

    static readonly Offer[] Offers = [.. Passes.Concat(Comforts).Concat(Deals).Concat(Regulars).Concat(Chains).OrderBy(offer => offer.Id)];

    const int FoxPoints = 1015;

    static Offer Deal(string product, float price, eProductUnlockKey key, (int, int) contents) =>
        new(product, price, contents) { Period = TIME_DEAL, Key = key, Sale = 50 };

    /// <summary>The first SSS costume of a kind unlocks an offer of its element's stones.</summary>
    static IEnumerable<Offer> Celebrations(int number) =>
        from family in Enumerable.Range(1, 6)
        let name = Grades.Family[family]
        let costume = CostumeTables.Costumes().Single(costume => costume.name_key == $"{name}_SSS_{number}")
        select new Offer($"time_sss_celebration_{name.ToLowerInvariant()}_{number}", 9.99f,
            Some(ATTRIBUTE_STONE_FIRE + costume.attribute - 1, 400), Some(COSTUME_SUMMON_TICKET, 3))
        {
            Period = TIME_DEAL, Key = Enum.Parse<eProductUnlockKey>($"SSS_CELEBRATE_{name.ToUpperInvariant()}_{number}"), Sale = 50,
        };

    public static IEnumerable<SpecItem> Packages() =>
        from offer in Offers
        select new SpecItem
        {
            id = FirstItem + offer.Id, name = offer.Product, name_key = "qvex_" + offer.Product, rarity = 5, main_type = eItemMainType.SHOP,
            icon = "UI_Shop_" + NameOf(offer.Product),
        };

    public static IEnumerable<SpecShop> Shop() =>
        from offer in Offers
        select new SpecShop
        {
            id = offer.Id, item_id = FirstItem + offer.Id,
            fox_grade_exp = offer.Period switch { DAILY => 3, WEEKLY => 10, MONTHLY => 30, _ => 20 },
            free_coin_price = offer.Coins, price = offer.Price,
            sale_percent = offer.Sale, condition_type = offer.Key, period_type = offer.Period,
            time_deal_sec = offer.Period == TIME_DEAL ? OneDay : 0, puchase_count = offer.Limit, product_id = "qvex_" + offer.Product,
        };

    public static IEnumerable<SpecPackage> Contents() =>
        from offer in Offers
        from line in Enumerable.Range(0, offer.Contents.Length)
        select new SpecPackage
        {
            id = 10 * offer.Id + line + 1, source_item_id = FirstItem + offer.Id, item_id = offer.Contents[line].Item,
            item_count = offer.Contents[line].Count
        };

    /// <summary>"pack_jewel_1" is Jewel1.</summary>
    static string NameOf(string product) =>
        string.Concat(from word in product.Split('_').SkipWhile((word, place) => place == 0 && word is "pack" or "time")
                      select word == "sss" ? "SSS" : char.ToUpperInvariant(word[0]) + word[1..]);
}
