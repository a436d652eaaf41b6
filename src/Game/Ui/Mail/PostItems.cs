using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.Mail;

/// <summary>The post types that deliver a purchase.</summary>
public enum ePostBoxType
{
    FREE_COIN_PURCHACE_REWARD = 0,
    PURCHASE_REWARD = 1,
}

public readonly record struct UserPostInfo(int id, int isRead);

/// <param name="type">The item id.</param>
public sealed record UserPostItemInfo(int type, int idx, long count);

/// <summary>Reads, grants and presents the items of posts.</summary>
public static class PostItems
{
    const string At = "post";

    /// <param name="json">An array, a single object, or empty.</param>
    public static List<UserPostItemInfo> Parse(string json) =>
        json.Length == 0 ? [] : JsonConvert.DeserializeObject<List<UserPostItemInfo>>(json.StartsWith('[') ? json : $"[{json}]")!;

    /// <summary>For posts that the server has marked as read. It has added the hard currencies; the caller saves the rest.</summary>
    public static List<RewardData> Grant(List<UserPostItemInfo> items)
    {
        List<RewardData> rewards = [];
        foreach (var item in items)
        {
            if (Utils.CheckHardCurrency(item.type))
            {
                rewards.Add(new RewardData(item.type, item.count));
                LogManager.HARD_CURRENCY_EARNED((eCurrencyType)item.type, item.count, At, At);
            }
            else ItemSystem.AddItemForPost(item.type, item.count, rewards);
        }
        return rewards;
    }

    public static PopupReward? Present(List<RewardData> rewards)
    {
        SoundManager.PlaySFX(SFX.sfx_mail_open);
        var popup = PopupManager.Show<PopupReward>();
        popup?.SetNormalCellData(rewards);
        foreach (var reward in rewards) LogManager.GET_MAIL_BOX(reward.AnalyticsName(), reward.Amount);
        return popup;
    }
}
