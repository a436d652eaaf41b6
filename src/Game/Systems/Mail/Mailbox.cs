using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Mail;

/// <summary>Lists and claims the posts that the server keeps. It credits their hard currencies; other items are granted here.</summary>
public static class Mailbox
{
    const string At = "post";

    /// <returns>The unread posts, or null if the server refused.</returns>
    public static async GameTask<List<UserPostList>?> Load()
    {
        await UpdateBadge(isBlock: true);
        return await NetworkManager.RequestPostList() is (true, { } posts) ? posts.FindAll(static post => post.IsRead == 0) : null;
    }

    public static async GameTask UpdateBadge(bool isBlock = false) =>
        RedDotManager.SetRedDot("MENU/POSTBOX/POSTBOX", await NetworkManager.RequestPostChecker(isBlock) > 0);

    /// <returns>The rewards to show, or null if the server refused.</returns>
    public static async GameTask<List<RewardData>?> Claim(UserPostInfo post)
    {
        var rewards = await NetworkManager.RequestPostRead(post.id) ? Grant([post], post.Items) : null;
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        return rewards;
    }

    /// <summary>One request for all posts that are still unread. Equal items are granted together.</summary>
    /// <inheritdoc cref="Claim"/>
    public static async GameTask<List<RewardData>?> ClaimAll(IEnumerable<UserPostInfo> posts)
    {
        var unread = posts.Where(static post => post.isRead != 1).ToList();
        if (!await NetworkManager.RequestPostReadAll([.. unread.Select(static post => post.id)])) return null;

        var rewards = Grant(unread, unread.SelectMany(static post => post.Items).GroupBy(static item => item.type)
            .Select(static same => new UserPostItemInfo(same.Key, 0, same.Sum(static item => item.count))));
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        return rewards;
    }

    static List<RewardData> Grant(List<UserPostInfo> posts, IEnumerable<UserPostItemInfo> items)
    {
        foreach (var post in posts) post.isRead = 1;

        List<RewardData> rewards = [];
        foreach (var item in items)
        {
            if (Utils.CheckHardCurrency(item.type)) ItemSystem.AddServerReward(item.type, item.count, At, At, rewards);
            else ItemSystem.AddItemForPost(item.type, item.count, rewards);
        }
        foreach (var reward in rewards) LogManager.GET_MAIL_BOX(reward.AnalyticsName(), reward.Amount);
        return rewards;
    }
}
