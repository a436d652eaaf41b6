using Newtonsoft.Json;
using Thornvale.Game.Systems.League;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The shop of the martial-arts league: one offer for the season, and eight that are drawn each day.</summary>
public sealed partial class PlayerLeagueShop : IPlayerDataBase
{
    const int SeasonSlot = 0, DailySlots = 8;

    readonly Dictionary<int, LeagueShopData> slots = [];

    /// <summary>Raised after the offers were redrawn.</summary>
    [JsonIgnore] public Callbacks OnProductReset { get; } = new();

    /// <summary>The gems that the next draw of the day's offers costs.</summary>
    [JsonIgnore]
    public int ResetCost =>
        SpecCall.Option(eOption.MARTIAL_ARTS_SHOP_RESET_BASE_COST) + SpecCall.Option(eOption.MARTIAL_ARTS_SHOP_RESET_UP_COST) * ResetCount;

    /// <summary>Null while the league is unknown or has no season offer.</summary>
    internal static SpecMartialArtsShopSeason? OfferOfSeason =>
        MartialArtsManager.LeagueId is not 0 and var league ? SpecCall.GetMartialArtsShopSeason(league) : null;

    public void CheckData() => ResetDic();

    /// <summary>Rebuilds the slot index. Of two slots with the same index the first wins.</summary>
    public void ResetDic()
    {
        slots.Clear();
        foreach (var slot in ShopDatas) slots.TryAdd(slot.SlotIdx, slot);
    }

    /// <summary>Null for a slot without an offer: before the first season, or in a league without a season offer.</summary>
    public LeagueShopData? GetShopData(int slotIdx) => slots.GetValueOrDefault(slotIdx);

    public void OnSeasonReset()
    {
        ShopDatas.Clear();
        if (OfferOfSeason is { } offer) ShopDatas.Add(new LeagueShopData(offer.id, SeasonSlot));
        Draw(resets: 0);
    }

    public void OnDailyReset() => Draw(resets: 0);

    /// <summary>Redraws the daily offers after the player has paid for it.</summary>
    public void ResetDailyProduct() => Draw(ResetCount + 1);

    void Draw(int resets)
    {
        ResetCount = resets;
        ShopDatas.Set(ShopDatas.Where(static slot => slot.SlotIdx == SeasonSlot));
        for (int slot = 1; slot <= DailySlots; slot++) ShopDatas.Add(new LeagueShopData(SpecCall.GetRandomMartialArtsShop(slot).id, slot));
        ResetDic();
        OnProductReset.Raise();
    }
}

public sealed partial class LeagueShopData
{
    RewardData? reward;
    int cost;

    public LeagueShopData(int id, int slotIdx) => InitData(id, slotIdx);

    /// <summary>In league coins.</summary>
    [JsonIgnore] public int Cost => RewardData is null ? 0 : cost;

    /// <summary>Null for a product that was removed from the table.</summary>
    [JsonIgnore]
    public RewardData? RewardData
    {
        get
        {
            if (reward is null) InitSpec();
            return reward;
        }
    }

    public void InitData(int id, int slotIdx)
    {
        (Id, SlotIdx, Purchase, reward) = (id, slotIdx, false, null);
        InitSpec();
    }

    public void SetPurchase() => Purchase = true;

    public void InitSpec()
    {
        // The season offer follows the current league, not the stored id.
        if (SlotIdx == 0 && PlayerLeagueShop.OfferOfSeason is { } season) Take(season.item_id, season.item_count, season.cost);
        else if (SlotIdx != 0 && SpecCall.GetMartialArtsShop(Id) is { } daily) Take(daily.item_id, daily.item_count, daily.cost);

        void Take(int item, int count, int price) => (reward, cost) = (new RewardData(item, count), price);
    }
}
