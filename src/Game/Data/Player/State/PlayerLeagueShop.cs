using Newtonsoft.Json;
using Thornvale.Game.Systems.League;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The shop of the martial-arts league: one offer for the season, and eight that are drawn each day.</summary>
public sealed partial class PlayerLeagueShop : IPlayerDataBase
{
    const int SeasonSlot = 0, DailySlots = 8;

    /// <summary>There are other offers.</summary>
    [JsonIgnore] public Callbacks OnProductReset { get; } = new();

    /// <summary>The gems that the next draw of the day's offers costs.</summary>
    [JsonIgnore]
    public int ResetCost =>
        SpecCall.Option(eOption.MARTIAL_ARTS_SHOP_RESET_BASE_COST) + SpecCall.Option(eOption.MARTIAL_ARTS_SHOP_RESET_UP_COST) * ResetCount;

    /// <summary>None while no league is known, and in a league without one.</summary>
    internal static SpecMartialArtsShopSeason? OfferOfSeason =>
        MartialArtsManager.LeagueId is not 0 and var league ? SpecCall.GetMartialArtsShopSeason(league) : null;

    /// <summary>None for a slot without an offer: before the first season, or in a league without one.</summary>
    public LeagueShopData? GetShopData(int slotIdx) => ShopDatas.FirstOrDefault(slot => slot.SlotIdx == slotIdx);

    public void OnSeasonReset()
    {
        ShopDatas.Clear();
        if (OfferOfSeason is { } offer) ShopDatas.Add(new LeagueShopData(offer.id, SeasonSlot));
        Draw(resets: 0);
    }

    public void OnDailyReset() => Draw(resets: 0);

    /// <summary>The player has paid for other offers.</summary>
    public void ResetDailyProduct() => Draw(ResetCount + 1);

    void Draw(int resets)
    {
        ResetCount = resets;
        ShopDatas.Set(ShopDatas.Where(static slot => slot.SlotIdx == SeasonSlot));
        for (int slot = 1; slot <= DailySlots; slot++) ShopDatas.Add(new LeagueShopData(SpecCall.GetRandomMartialArtsShop(slot).id, slot));
        OnProductReset.Raise();
    }
}

public sealed partial class LeagueShopData
{
    RewardData? reward;
    int cost;

    public LeagueShopData(int id, int slotIdx) => (Id, SlotIdx) = (id, slotIdx);

    /// <summary>In coins of the league.</summary>
    [JsonIgnore] public int Cost => RewardData is null ? 0 : cost;

    /// <summary>None for a product that has left the game data.</summary>
    [JsonIgnore]
    public RewardData? RewardData
    {
        get
        {
            if (reward is null) InitSpec();
            return reward;
        }
    }

    public void SetPurchase() => Purchase = true;

    void InitSpec()
    {
        // The offer of the season follows the league that the player is in now.
        if (SlotIdx == 0 && PlayerLeagueShop.OfferOfSeason is { } season) Take(season.item_id, season.item_count, season.cost);
        else if (SlotIdx != 0 && SpecCall.GetMartialArtsShop(Id) is { } daily) Take(daily.item_id, daily.item_count, daily.cost);

        void Take(int item, int count, int price) => (reward, cost) = (new RewardData(item, count), price);
    }
}
