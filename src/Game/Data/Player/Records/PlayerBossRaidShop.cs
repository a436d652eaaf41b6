using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The purchase counts of the boss raid shop in the current season.</summary>
public sealed partial class PlayerBossRaidShop : IPlayerDataBase
{
    public void CheckData()
    {
        if (ShopDatas.Count == 0) OnShopDataReset();
    }

    public void OnShopDataReset() => ShopDatas.Set(SpecCall.GetBossRaidShopAll().Select(static row => new BossRaidShopData { Id = row.id }));

    /// <summary>Resets the counts when the season has changed.</summary>
    public void CheckSeason(int seasonId)
    {
        if (SeasonId == seasonId) return;
        SeasonId = seasonId;
        OnShopDataReset();
        PDManager.RequestSave(eUserData.BossRaidShop);
    }
}

public sealed partial class BossRaidShopData
{
    SpecBossRaidShop? spec;

    /// <summary>Null for an offer that was removed from the table; its count stays until the next season.</summary>
    [JsonIgnore] public SpecBossRaidShop? Spec => spec ??= SpecCall.GetBossRaidShop(Id);
}
