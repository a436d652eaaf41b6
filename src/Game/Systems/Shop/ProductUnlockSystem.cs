using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using static Thornvale.GameData.Enums.eProductID;
using static Thornvale.GameData.Enums.eProductUnlockKey;

namespace Thornvale.Game.Systems.Shop;

/// <summary>Opens each special offer once, when its progress condition holds, and ends time deals.</summary>
public static partial class ProductUnlockSystem
{
    static SpecShop[]? periodicSpecs;

    static ProductUnlockSystem() => StaticState.ResetBy(static () =>
    {
        (periodicSpecs, PRODUCT_LOCK) = (null, false);
        OnKeyPropertyChanged.Clear();
        OnWithdrawn.Clear();
    });

    /// <summary>Raised when a key opens, and when a pouch key closes again.</summary>
    public static Callbacks<eProductUnlockKey> OnKeyPropertyChanged { get; } = new();

    /// <summary>Raised when a product would no longer bring anything, so that an open offer of it and an unconfirmed purchase close.</summary>
    public static Callbacks<eProductID> OnWithdrawn { get; } = new();

    /// <summary>No offer opens while it is set.</summary>
    public static bool PRODUCT_LOCK { get; set; }

    static PlayerData Player => PDManager.Data;

    public static void Init()
    {
        if (PDManager.Theme == eGameTheme.NORMAL) TimeManager.OnTick.Add(UpdateKey);
    }

    public static void Clear() => TimeManager.OnTick.Remove(UpdateKey);

    /// <param name="force">Skips the progress condition, except for the card stone and fox grade offers.</param>
    public static void CheckKey(eProductUnlockKey unlockKey, bool force)
    {
        if (MissionConditionSystem.IsIgnoreMission || PRODUCT_LOCK || PDManager.Theme != eGameTheme.NORMAL) return;
        if (!Player.ProductUnlock.HasKey(unlockKey) && (force || IsDue(unlockKey))) Open(unlockKey);
    }

    /// <summary>Ends the time deals whose time is over or whose limit is used up.</summary>
    public static void UpdateKey()
    {
        if (PDManager.Theme != eGameTheme.NORMAL) return;
        periodicSpecs ??= [.. SpecCall.GetSpecShopAll().Where(static row => row.period_type == ePurchasePeriodType.TIME_DEAL)];
        foreach (var row in periodicSpecs)
        {
            if (row.Deal() is not { } deal || !deal.IsComplete && IsBelowLimit(row.producId)) continue;
            Player.Periodic.RemoveData(deal);
            // An offer that is still waiting would open without its product.
            ProductInfoProposalSystem.Instance?.CheckAndRemoveKey(row.producId);
            if (row.producId is >= qvex_time_pan_pouch_money_1 and <= qvex_time_pan_pouch_money_3) AllowSecondShowing(row.producId);
        }
    }

    public static int GetLimitPurchaseAmount(eProductID productId)
    {
        if (productId is not (qvex_pack_summon_stone_sale_1 or qvex_pack_summon_stone_sale_2)) return productId.ShopRow().puchase_count;
        Player.Purchase.InitSorryData();
        return productId == qvex_pack_summon_stone_sale_1 ? Player.Profile.PackSummonStoneSorryLimitCount1 : Player.Profile.PackSummonStoneSorryLimitCount2;
    }

    /// <summary>Counts all purchases ever made, whatever the product's period.</summary>
    public static bool IsBelowLimit(eProductID product) => Player.Purchase.GetRecordCount(product) < GetLimitPurchaseAmount(product);

    static void Open(eProductUnlockKey key)
    {
        switch (key)
        {
            case FIRST_PURCHASE:
                RecordAndRaise(key);
                ProposeUnlessBought(qvex_pack_first_purchase);
                break;
            case AUTO_BUFF: OpenComfort(key, qvex_pack_auto_buff); break;
            case AD_REMOVE: OpenComfort(key, qvex_pack_ad_free); break;
            case DUNGEON_MASTER: OpenComfort(key, qvex_pack_dungeon_master); break;
            case IDLE_EFFECIENCY: OpenComfort(key, qvex_pack_idle_efficiency); break;
            case POUCH_MONEY_1 or POUCH_MONEY_2 or POUCH_MONEY_3:
                Player.Profile.ShopPanPouchExposeCount++;
                PDManager.RequestSave(eUserData.Profile);
                StartAndPropose(key, PouchOf(key));
                break;
            case DUNGEON_KEY_1 or DUNGEON_KEY_2:
                RecordAndRaise(DUNGEON_KEY_1, DUNGEON_KEY_2);
                if (IsBelowLimit(qvex_pack_key_set_1) || IsBelowLimit(qvex_pack_key_set_2)) Propose(qvex_pack_key_set_1);
                break;
            case GOOD_DAY_1 or GOOD_DAY_2 when HasGoodDayWaited():
                RecordAndRaise(GOOD_DAY_1, GOOD_DAY_2);
                if (IsBelowLimit(qvex_pack_tailor_good_day_1) || IsBelowLimit(qvex_pack_tailor_good_day_2)) Propose(qvex_pack_tailor_good_day_1);
                break;
            case LEGEND_NINE_TAIL:
                RecordAndRaise(key);
                if (IsBelowLimit(qvex_pack_legend_nine_tail)) Propose(qvex_pack_legend_nine_tail);
                break;
            case DAILY_JEWEL_7_DAY or DAILY_JEWEL_30_DAY: RecordAndRaise(DAILY_JEWEL_7_DAY, DAILY_JEWEL_30_DAY); break;
            case CARD_STONE_SORRY_1: OpenCardStoneSale(key, qvex_pack_summon_stone_sale_1); break;
            case CARD_STONE_SORRY_2: OpenCardStoneSale(key, qvex_pack_summon_stone_sale_2); break;
            case >= FOX_GRADE_1 and <= FOX_GRADE_6: OpenFoxGradeJump(key); break;
            default:
                if (CostumeDeal.Of(key) is { } deal) StartAndPropose(key, deal.Product);
                break;
        }
    }

    /// <summary>These packs are always in the shop, so no widget has to be told.</summary>
    static void OpenComfort(eProductUnlockKey key, eProductID product)
    {
        Player.ProductUnlock.AddKey(key);
        ProposeUnlessBought(product);
    }

    static void OpenCardStoneSale(eProductUnlockKey key, eProductID product)
    {
        if (ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SUMMON_MONSTERCARD) && IsBelowLimit(product)) StartDeal(key, product);
    }

    static void OpenFoxGradeJump(eProductUnlockKey key)
    {
        int index = key - FOX_GRADE_1;
        var product = qvex_time_fox_grade_jumping_1 + index;
        if (Player.FoxGrade.Level < FoxGradeBeforeJump(product) || Player.Purchase.HasRecord(product)) return;

        if (SpecCall.Option(eOption.ALLOW_MULTIPLE_TIME_DEAL) != 1)
        {
            for (var earlier = qvex_time_fox_grade_jumping_1; earlier < product; earlier++)
            {
                Player.Periodic.RemoveData(ePeriodicKey.SHOP_TIME_DEAL, earlier.ShopRow().id);
                ProductInfoProposalSystem.Instance?.CheckAndRemoveKey(earlier);
            }
        }
        StartAndPropose(key, product);
    }

    /// <summary>The grade at which a jump is offered: 3, 5, ... 13. It leads two grades further.</summary>
    public static int FoxGradeBeforeJump(eProductID jump) => 3 + 2 * (jump - qvex_time_fox_grade_jumping_1);

    static void AllowSecondShowing(eProductID pouch)
    {
        if (Player.Profile.ShopPanPouchExposeCount > 1 || Player.Purchase.HasRecord(pouch)) return;
        var key = POUCH_MONEY_1 + (pouch - qvex_time_pan_pouch_money_1);
        Player.ProductUnlock.RemoveKey(key);
        OnKeyPropertyChanged.Raise(key);
    }

    static eProductID PouchOf(eProductUnlockKey key) => qvex_time_pan_pouch_money_1 + (key - POUCH_MONEY_1);

    static void StartAndPropose(eProductUnlockKey key, eProductID product)
    {
        StartDeal(key, product);
        Propose(product);
    }

    static void StartDeal(eProductUnlockKey key, eProductID product)
    {
        var row = product.ShopRow();
        Player.Periodic.AddData(new PeriodicData(row.id, ePeriodicKey.SHOP_TIME_DEAL, row.time_deal_sec, isAutoRemove: false));
        RecordAndRaise(key);
    }

    static void RecordAndRaise(params ReadOnlySpan<eProductUnlockKey> keys)
    {
        foreach (var key in keys) Player.ProductUnlock.AddKey(key);
        foreach (var key in keys) OnKeyPropertyChanged.Raise(key);
    }

    static void ProposeUnlessBought(eProductID product)
    {
        if (!Player.Purchase.HasRecord(product)) Propose(product);
    }

    /// <summary>Before the game scene there is no queue; the offer still opens, and shows in the shop and on the HUD.</summary>
    static void Propose(eProductID product) => ProductInfoProposalSystem.Instance?.AddProductId(product, force: false);
}
