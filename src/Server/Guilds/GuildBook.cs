/*
 * Looks up guilds and their members in the database and turns them into the messages that clients
 * read. Lookups by id, name or stage share one SELECT, and Describe joins a guild to its ordered
 * members. A member's text comes from the stored row, unless the row has a start day; then it is
 * generated from the look and the clock on every read.
 */
using Newtonsoft.Json;
using Thornvale.Server.Contests;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>Who belongs to a guild. Members whom nobody plays have a day on which they began instead of a text about themselves.</summary>
sealed class MemberRow
{
    public int Uid { get; init; }
    public int Guild { get; init; }
    public GuildMemberRole Role { get; init; }
    public string? Metadata { get; init; }
    public long Joined { get; init; }
    /// <summary>
    /// Decides the kind of member: when Neighbour.From yields null, TextAbout falls back to the
    /// stored Metadata.
    /// </summary>
    public long? Began { get; init; }

    public Neighbour? Neighbour => Neighbour.From(Uid, Began);
}

/// <summary>The guilds as they are written down, and as clients read them.</summary>
sealed class GuildBook(Database database, Looks looks, Calendar calendar)
{
    /// <summary>
    /// Ends before any WHERE so that each query can append its own condition. The member count is
    /// computed on each read, so joining and leaving need no counter update.
    /// </summary>
    const string Columns =
        """
        SELECT id AS guild_id, server AS server_id, name, logo, description, join_type, minimum AS minimum_required_value,
            (SELECT count(*) FROM members WHERE guild = id) AS member_count, max_members AS max_member_count, metadata AS guild_metadata
        FROM guilds
        """;

    public Guild? Find(int guild) => database.Find<Guild>(Columns + " WHERE id = @guild", new { guild });

    public Guild Require(int guild) => Find(guild) ?? throw new Refusal(GuildErrorCode.ReadNotExist);

    public Guild? Find(string name) => database.Find<Guild>(Columns + " WHERE name = @name", new { name });

    public List<Guild> All() => database.List<Guild>(Columns);

    /// <summary>Guilds with a free place that take a player of this stage, in any order.</summary>
    public List<Guild> Joinable(int stage, bool isAtOnce, int count) => database.List<Guild>(
        Columns + " WHERE minimum <= @stage AND member_count < max_members AND (join_type = @auto OR NOT @isAtOnce) ORDER BY random() LIMIT @count",
        new { stage, isAtOnce, count, auto = GuildJoinType.Auto });

    public MemberRow? MemberOf(int uid) => database.Find<MemberRow>("SELECT * FROM members WHERE uid = @uid", new { uid });

    /// <summary>
    /// Higher role values come first, then earlier joiners; uid breaks ties, so the order is
    /// repeatable.
    /// </summary>
    public List<MemberRow> MembersOf(int guild) =>
        database.List<MemberRow>("SELECT * FROM members WHERE guild = @guild ORDER BY role DESC, joined, uid", new { guild });

    public GuildInfo Describe(Guild guild) => new() { Guild = guild, GuildMembers = { Describe(MembersOf(guild.GuildId)) } };

    public IEnumerable<GuildMember> Describe(IEnumerable<MemberRow> members) => members.Select(row =>
    {
        var member = new GuildMember { Uid = row.Uid, Role = row.Role, JoinedTimestamp = (int)row.Joined };
        // Without a text the field stays unset, so null is never assigned to it.
        if (TextAbout(row.Neighbour, row.Metadata) is { } text) member.MemberMetadata = text;
        return member;
    });

    /// <summary>What a member's client would have written.</summary>
    public string? TextAbout(Neighbour? neighbour, string? written)
    {
        if (neighbour is null) return written;

        var look = looks.Of(neighbour, calendar.Now);
        // CostumeIndex is the highest costume number, and Max throws if there are no costumes.
        // LastLoginTime drops fractions: 25,000,000 ticks become 2 seconds.
        return JsonConvert.SerializeObject(new
        {
            NickName = look.Name,
            CostumeIndex = look.Costumes.Values.Select(int.Parse).Max(),
            BestStage = look.Stage,
            IntroduceMsg = "",
            LastLoginTime = neighbour.LastSeen(calendar.Now).Ticks / TimeSpan.TicksPerSecond,
        });
    }
}
