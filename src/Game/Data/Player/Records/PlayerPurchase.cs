using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.RedDots;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The purchases made with money or free coins. Limits count per day, week (from Monday) and month of the game clock.</summary>
public sealed partial class PlayerPurchase : IPlayerDataBase
{
    const int Cents = 100;

    /// <summary>Summon stone packs bought before this time lower the limits of the two apology packs.</summary>
    static readonly DateTime apologyCutOff = new(2023, 6, 30, 16, 0, 0);

    [JsonIgnore] public Callbacks OnUpdatePurchase { get; } = new();

    [JsonIgnore] public DateTime NextDays => Today.AddDays(1);
    [JsonIgnore] public DateTime NextWeekDays => Monday.AddDays(7);
    [JsonIgnore] public DateTime NextMonthDays => FirstOfMonth.AddMonths(1);

    static DateTime Today => TimeManager.Now.Date;
    static DateTime Monday => Today.AddDays(-(((int)Today.DayOfWeek + 6) % 7));
    static DateTime FirstOfMonth => Today.AddDays(1 - Today.Day);

    public void InitData() => InitSorryData();

    /// <summary>Grants any fox grade experience that is still due. Safe to call repeatedly.</summary>
    public void TidyPurchaseData()
    {
        foreach (var purchase in Purchases) CheckAndAddFoxGradeExp(purchase);
    }

    public PurchaseData AddRecord(eProductID productID, string receipt) => AddRecord(productID.ToEnumString(), receipt);

    /// <summary>Returns the existing record if the receipt is known. The caller saves.</summary>
    /// <param name="time">The current time if it is null.</param>
    public PurchaseData AddRecord(string productId, string receipt, DateTime? time = null)
    {
        if (GetSpecificRecord(productId, receipt) is { } known) return known;

        var purchase = new PurchaseData(productId, receipt, time ?? TimeManager.Now);
        Purchases.Add(purchase);
        CheckAndAddFoxGradeExp(purchase);
        OnUpdatePurchase.Raise();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.SHOP);
        return purchase;
    }

    public bool HasRecord(eProductID productID) => Of(productID).Any();

    /// <summary>Whether a purchase of the product has been delivered.</summary>
    public bool HasValidRecord(eProductID productID)
    {
        // PERF: no LINQ, since badge checks call this during battles.
        for (int i = 0; i < Purchases.Count; i++)
            if (Purchases[i].IsValid && Purchases[i].ProductId == productID.ToEnumString()) return true;
        return false;
    }

    /// <summary>Both bounds are exclusive.</summary>
    [PublicAPI]
    public bool HasValidRecordInDate(eProductID productID, DateTime start, DateTime end) =>
        Of(productID).Any(purchase => purchase.IsValid && purchase.GetTime() > start && purchase.GetTime() < end);

    [PublicAPI] public bool HasRecordToday(eProductID productID) => GetRecordTodayCount(productID) > 0;
    [PublicAPI] public bool HasRecordInWeek(eProductID productID) => GetRecordInWeekCount(productID) > 0;
    [PublicAPI] public bool HasRecordInMonthly(eProductID productID) => GetRecordInMonthCount(productID) > 0;

    public int GetRecordCount(eProductID productID)
    {
        // PERF: no query, since running time deals ask every second.
        int count = 0;
        for (int i = 0; i < Purchases.Count; i++)
            if (Purchases[i].ProductId == productID.ToEnumString()) count++;
        return count;
    }

    public int GetRecordTodayCount(eProductID productID) => Of(productID).Count(static purchase => purchase.GetTime().Date == Today);
    public int GetRecordInWeekCount(eProductID productID) => CountBetween(productID, Monday, NextWeekDays);
    public int GetRecordInMonthCount(eProductID productID) => CountBetween(productID, FirstOfMonth, NextMonthDays);

    public PurchaseData? GetSpecificRecord(string productId, string receipt) =>
        Purchases.FirstOrDefault(purchase => purchase.ProductId == productId && purchase.Receipt == receipt);

    /// <summary>The first purchase of the product that has not been delivered.</summary>
    public PurchaseData? GetNotValidRecord(eProductID productID) =>
        Of(productID).FirstOrDefault(static purchase => purchase.GetValidityType() == ePurchaseValidityType.NOT_VALID);

    /// <summary>Whether the purchase limit allows another one. A limit of 0 means unlimited only for products without a period.</summary>
    public bool CanPurchase(eProductID productID)
    {
        if (!HasRecord(productID) || SpecCall.GetSpecShopByProductId(productID.ToEnumString()) is not { } offer) return true;
        return offer is { puchase_count: 0, period_type: ePurchasePeriodType.NONE or ePurchasePeriodType.TIME_DEAL }
            || offer.puchase_count > GetRecordCountInPeriod(offer);
    }

    /// <summary>The purchases that count towards a product's limit now.</summary>
    public int GetRecordCountInPeriod(SpecShop offer) => offer.period_type switch
    {
        ePurchasePeriodType.DAILY => GetRecordTodayCount(offer.producId),
        ePurchasePeriodType.WEEKLY => GetRecordInWeekCount(offer.producId),
        ePurchasePeriodType.MONTHLY => GetRecordInMonthCount(offer.producId),
        _ => GetRecordCount(offer.producId),
    };

    public void AddTotalPurchasePrice(float priceDollar) => TotalPurchasePrice += (int)Math.Round(Math.Round((double)priceDollar, 2) * Cents);

    /// <summary>In dollars.</summary>
    public double GetTotalPurchasePrice() => Math.Round((double)TotalPurchasePrice / Cents, 2);

    public void AddPurchaseCount() => TotalPurchaseCount++;

    public void ReceiveFirstPurchaseBonus()
    {
        FirstPurchaseBonusRewarded = true;
        PDManager.RequestSave(eUserData.Purchase);
    }

    /// <summary>The progress in a step-up chain; created on first use.</summary>
    public StepUpPackageData GetStepUpData(eStepUpPackageType type)
    {
        if (StepUpDatas.FirstOrDefault(chain => chain.Type == type.ToEnumString()) is { } known) return known;
        var added = new StepUpPackageData(type.ToEnumString());
        StepUpDatas.Add(added);
        return added;
    }

    /// <summary>Sets the limits of the two sale packs, once in the life of an account.</summary>
    public void InitSorryData()
    {
        var profile = PDManager.Data.Profile;
        if (profile.PackSummonStoneSorryLimitInitialized) return;
        profile.PackSummonStoneSorryLimitCount1 = Left(eProductID.qvex_pack_summon_stone_sale_1, eProductID.qvex_pack_daily_summon_stone);
        profile.PackSummonStoneSorryLimitCount2 = Left(eProductID.qvex_pack_summon_stone_sale_2, eProductID.qvex_pack_weekly_summon_stone);
        profile.PackSummonStoneSorryLimitInitialized = true;

        int Left(eProductID sale, eProductID pack) =>
            Math.Max(0, SpecCall.GetSpecShopByProductId(sale.ToEnumString())!.puchase_count - Of(pack).Count(static purchase => purchase.GetTime() < apologyCutOff));
    }

    static void CheckAndAddFoxGradeExp(PurchaseData purchase)
    {
        // The dream's fox grade record is temporary, so the grant waits for the next TidyPurchaseData in the normal theme.
        if (PDManager.Theme == eGameTheme.DREAM) return;
        if (purchase.ReceivedFoxGradeExp || SpecCall.GetSpecShopByProductId(purchase.ProductId) is not { } offer) return;
        // Set first: AddExp saves, and that save must include the flag.
        purchase.ReceivedFoxGradeExp = true;
        PDManager.Data.FoxGrade.AddExp(offer.fox_grade_exp);
    }

    /// <summary>A purchase made while the clock was ahead has a later date, and counts then.</summary>
    int CountBetween(eProductID productID, DateTime start, DateTime end) => Of(productID).Count(purchase => purchase.GetTime() >= start && purchase.GetTime() < end);

    IEnumerable<PurchaseData> Of(eProductID productID)
    {
        string name = productID.ToEnumString();
        return Purchases.Where(purchase => purchase.ProductId == name);
    }
}
