using Newtonsoft.Json;
using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>A mail attachment, in the client's JSON format.</summary>
sealed record PostItem([property: JsonProperty("type")] int Type, [property: JsonProperty("count")] long Count,
    [property: JsonProperty("idx")] int Idx = 0);

/// <summary>The mailbox. Reading a post pays its server-side currencies; the client grants all other attachments.</summary>
sealed class Posts(Database database, Wallet wallet, Content content, Claims claims, PublicProfiles profiles, Calendar calendar)
{
    const string Ordinary = "SYSTEM", Purchase = "PURCHASE_REWARD";

    /// <summary>Reading is a claim, so that <see cref="Deposits"/> can undo it. Earlier versions set the column "read" instead.</summary>
    const string IsUnread = $"read = 0 AND id NOT IN (SELECT id FROM claims WHERE uid = @uid AND kind = '{nameof(Claimed.Post)}')";

    static readonly PostItem[] WelcomeGift = [new((int)eCurrencyType.GEM, 100), new((int)eCurrencyType.FREE_COIN, 30)];

    sealed record Row(long Id, string Type, string Title, string Items);

    /// <param name="title">A text key, translated when the mailbox is listed.</param>
    public void Send(int uid, string title, params PostItem[] items)
    {
        bool isPurchase = items.Any(IsProduct);
        database.Run("INSERT INTO posts (uid, type, title, items) VALUES (@uid, @type, @title, @items)",
            new { uid, type = isPurchase ? Purchase : Ordinary, title, items = JsonConvert.SerializeObject(items) });
    }

    public int Unread(int uid)
    {
        SendDuePosts(uid);
        return database.Find<int>($"SELECT count(*) FROM posts WHERE uid = @uid AND {IsUnread}", new { uid });
    }

    /// <summary>Returns the unread posts, oldest first.</summary>
    public IEnumerable<UserPostList> List(int uid, string language)
    {
        SendDuePosts(uid);
        return database.List<Row>($"SELECT id, type, title, items FROM posts WHERE uid = @uid AND {IsUnread} ORDER BY id", new { uid })
            .Select(row => new UserPostList { Id = (int)row.Id, PostType = row.Type, Message = content.Text(row.Title, language), Item = row.Items });
    }

    /// <summary>Reading a post again succeeds but pays nothing.</summary>
    public void Read(int uid, IEnumerable<int> posts)
    {
        foreach (int id in posts.Distinct())
        {
            string items = database.Find<string>("SELECT items FROM posts WHERE id = @id AND uid = @uid", new { id, uid })
                ?? throw new Refusal(GameErrorCodes.SetUserpostFailed);
            if (database.Find<bool>("SELECT read FROM posts WHERE id = @id", new { id }) || !claims.Once(uid, Claimed.Post, id)) continue;
            foreach (var item in JsonConvert.DeserializeObject<PostItem[]>(items)!) Pay(uid, item);
        }
    }

    bool IsProduct(PostItem item) => content.Tables.SpecShop.Row(static row => row.item_id, item.Type) is not null;

    /// <summary>A package pays the server-side currencies that it contains. A product is unpacked once, whatever its count.</summary>
    void Pay(int uid, PostItem item)
    {
        wallet.Add(uid, item.Type, item.Count);
        foreach (var line in content.Tables.SpecPackage.Rows(static row => row.source_item_id, item.Type))
            wallet.Add(uid, line.item_id, line.item_count * (IsProduct(item) ? 1 : item.Count));
    }

    void SendDuePosts(int uid)
    {
        if (claims.Once(uid, Claimed.Welcome)) Send(uid, "Post_Welcome", WelcomeGift);
        SendDailyJewels(uid);
    }

    /// <summary>Sends today's gems if the player's save shows an active subscription.</summary>
    void SendDailyJewels(int uid)
    {
        var profile = profiles.Of(uid);
        if (profile.JewelsUntil < calendar.Now.Ticks / TimeSpan.TicksPerDay || !claims.Once(uid, Claimed.DailyJewels, period: calendar.Day)) return;

        var amount = profile.JewelsProduct == nameof(eProductID.qvex_daily_jewel_30days)
            ? eOption.DAILY_JEWEL_30DAY_JEWEL_COUNT : eOption.DAILY_JEWEL_7DAY_JEWEL_COUNT;
        Send(uid, "Post_DailyJewel", new PostItem((int)eCurrencyType.GEM, content.Option(amount)));
    }
}
