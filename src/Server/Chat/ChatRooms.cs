using System.Text.Json.Nodes;
using Thornvale.Server.Guilds;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Chat;

/// <summary>
/// The guilds' chat rooms and their history. Every method runs inside a transaction. Nothing is delivered before the commit, and
/// membership is checked at each delivery, so a former member never receives another line.
/// </summary>
sealed class ChatRooms(Database database, GuildRepository guilds, Calendar calendar)
{
    const int PageSize = 30, KeptLines = 1000, MaxConnectionsPerUser = 4;
    const int LineType = 3, KickType = 5, JoinRequestType = 6, CustomType = 99;
    const string NewMaster = "1";

    readonly List<ChatConnection> connections = [];

    public sealed record Message(long GameUserId, string MessageId, long CreationTime, string Name, string Text, int Type, JsonNode? Param)
    {
        public long GameServerUserId => -1;
    }

    public sealed record Page(bool IsLastPage, List<Message> Messages, long LastMessageTime);

    public void Add(ChatConnection connection)
    {
        lock (connections)
        {
            connections.Add(connection);
            foreach (var old in connections.FindAll(other => other.Uid == connection.Uid).SkipLast(MaxConnectionsPerUser)) old.Drop();
        }
    }

    public void Remove(ChatConnection connection)
    {
        lock (connections) connections.Remove(connection);
    }

    /// <summary>Returns the newest lines that are older than a time, the oldest first.</summary>
    public Page Read(int guild, long before)
    {
        var rows = database.List<LineRow>("SELECT * FROM chat WHERE guild = @guild AND at < @before ORDER BY at DESC LIMIT @count",
            new { guild, before, count = PageSize + 1 });
        List<Message> messages = [.. rows.Take(PageSize).Reverse().Select(Describe)];
        return new Page(rows.Count <= PageSize, messages, messages.FirstOrDefault()?.CreationTime ?? 0);
    }

    /// <summary>Stores and delivers a line. Times are in milliseconds and strictly increasing within a room, so pages never overlap.</summary>
    public void Say(int guild, int uid, string name, string text, JsonObject? param = null)
    {
        param ??= [];
        param["teamId"] = $"{guild}";
        var line = database.Find<LineRow>(
            """
            INSERT INTO chat (guild, uid, at, name, text, param)
            VALUES (@guild, @uid, max(@now, coalesce((SELECT max(at) + 1 FROM chat WHERE guild = @guild), 0)), @name, @text, @json) RETURNING *
            """, new { guild, uid, now = calendar.Now.ToUnixTimeMilliseconds(), name, text, json = param.ToJsonString() })!;
        database.Run("DELETE FROM chat WHERE guild = @guild AND at <= (SELECT at FROM chat WHERE guild = @guild ORDER BY at DESC LIMIT 1 OFFSET @kept)",
            new { guild, kept = KeptLines });
        Deliver(guild, Describe(line));
    }

    public void AnnounceApplication(int guild, int applicant) => Announce(guild, applicant, JoinRequestType, []);

    /// <summary>Call it before the target is removed, because only members receive notices.</summary>
    public void AnnounceKick(int guild, int master, int target) =>
        Announce(guild, master, KickType, new() { ["targetUserId"] = target, ["targetServerUserId"] = -1 });

    public void AnnounceMaster(int guild, int former, int master) =>
        Announce(guild, former, CustomType, new() { ["customType"] = NewMaster, ["targetUserId"] = master });

    public void DeleteRoom(int guild) => database.Run("DELETE FROM chat WHERE guild = @guild", new { guild });

    public void DeleteLinesOf(int uid) => database.Run("DELETE FROM chat WHERE uid = @uid", new { uid });

    /// <summary>Notices are not stored: clients act only on those that arrive live.</summary>
    void Announce(int guild, int uid, int type, JsonObject param)
    {
        param["teamId"] = $"{guild}";
        Deliver(guild, new Message(uid, Guid.NewGuid().ToString("N"), calendar.Now.ToUnixTimeMilliseconds(), "", "", type, param));
    }

    void Deliver(int guild, Message message)
    {
        var members = guilds.MembersOf(guild).Select(member => member.Uid).ToHashSet();
        List<ChatConnection> listeners;
        lock (connections) listeners = connections.FindAll(connection => connection.Guild == guild && members.Contains(connection.Uid));
        database.AfterCommit(() => listeners.ForEach(listener => listener.Emit("recv.message", message)));
    }

    static Message Describe(LineRow row) => new(row.Uid, $"{row.Id}", row.At, row.Name, row.Text, LineType, JsonNode.Parse(row.Param));

    sealed class LineRow
    {
        public long Id { get; init; }
        public int Uid { get; init; }
        public long At { get; init; }
        public string Name { get; init; } = "";
        public string Text { get; init; } = "";
        public string Param { get; init; } = "";
    }
}
