namespace Com.Quillfen.Thornvalecrest;

/// <summary>The player's guild membership and this week's guild shop purchases.</summary>
public sealed partial class PlayerGuild : IPlayerDataBase
{
    public void CheckData()
    {
        Profile ??= new GuildProfile();
        Shop ??= new GuildShopInfo();
        Shop.Init();
    }

    /// <summary>Starts the waiting time before the player may join or create a guild again.</summary>
    /// <param name="seconds">The time of leaving, in game-clock seconds.</param>
    public void SetGuildKickedSecond(long seconds)
    {
        Profile.KickedSecond = seconds + SpecCall.Option(eOption.GUILD_REJOIN_TIME);
        _ = PDManager.SaveImmediately(eUserData.Guild);
    }

    /// <summary>Returns false and shows the remaining time in a toast while the waiting time runs.</summary>
    public bool CheckGuildReJoin(bool isCreate)
    {
        long left = Profile.KickedSecond - TimeManager.Seconds;
        if (left <= 0) return true;
        PopupManager.ShowToast((isCreate ? "PopupGuild_Toast_Recreate_Time" : "PopupGuild_Toast_Rejoin_Time").Localize(Utils.GetClockTime(left)));
        return false;
    }
}

public sealed partial class GuildShopInfo
{
    /// <summary>Reconciles the entries with the shop table.</summary>
    public void Init()
    {
        var offers = SpecCall.GetGuildShopAll().Select(static row => row.id).ToList();
        Data.Set(Data.Where(bought => offers.Contains(bought.Id)));
        foreach (int id in offers.Except(Data.Select(static bought => bought.Id)).ToList()) Data.Add(new GuildShopData(id));
    }

    public void ResetBuyCountAll()
    {
        foreach (var bought in Data) bought.BuyCount = 0;
    }
}

public sealed partial class GuildShopData
{
    public GuildShopData(int id) => Id = id;
}
