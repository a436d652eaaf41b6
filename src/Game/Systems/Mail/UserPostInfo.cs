using Newtonsoft.Json;

namespace Thornvale.Game.Systems.Mail;

/// <summary>A post and its items, apart from the cell that shows it.</summary>
public sealed class UserPostInfo(UserPostList post)
{
    public int id { get; } = post.Id;

    /// <summary>1 once claimed. The server would accept another claim, and the items would be granted twice.</summary>
    public int isRead { get; set; } = post.IsRead;

    public List<UserPostItemInfo> Items { get; } = Parse(post.Item);

    /// <param name="json">An array, a single object, or empty.</param>
    static List<UserPostItemInfo> Parse(string json) =>
        json.Length == 0 ? [] : JsonConvert.DeserializeObject<List<UserPostItemInfo>>(json.StartsWith('[') ? json : $"[{json}]")!;
}

/// <param name="type">The item id.</param>
public sealed record UserPostItemInfo(int type, int idx, long count);
