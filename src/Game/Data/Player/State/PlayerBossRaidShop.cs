using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>What was bought in the shop of the boss raid in its season.</summary>
public sealed partial class PlayerBossRaidShop : IPlayerDataBase
{
    public void CheckData()
    {
        if (ShopDatas.Count == 0) OnShopDataReset();
    }

    public void OnShopDataReset() => ShopDatas.Set(SpecCall.GetBossRaidShopAll().Select(static row => new BossRaidShopData { Id = row.id }));

    /// <summary>Another season begins with nothing bought.</summary>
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

    /// <summary>None for an offer that has left the game data; its count stays until the next season.</summary>
    [JsonIgnore] public SpecBossRaidShop? Spec => spec ??= SpecCall.GetBossRaidShop(Id);
}
