/*
 * Reads guilds and members for the other guild classes and builds the messages about them. The
 * guild queries share one column list, and the member queries return MemberRow, whose Bot property
 * tells bots from players. Describe combines both for a client and asks MetadataOf for each
 * member's text, which is stored for players and computed for bots. Nothing here writes to the
 * database.
 */
using Newtonsoft.Json;
using Thornvale.Server.Contests;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>A guild member. Bots have a start date instead of metadata.</summary>
sealed class MemberRow
{
    public int Uid { get; init; }
    public int Guild { get; init; }
    public GuildMemberRole Role { get; init; }
    public string? Metadata { get; init; }
    public long Joined { get; init; }
    public long? Began { get; init; }

    /// <summary>
    /// Null means a player. GuildRaid, GuildRules and MetadataOf branch on this, so Began must be
    /// carried along whenever a member row is created.
    /// </summary>
    public Bot? Bot => Bot.From(Uid, Began);
}

/// <summary>Reads guilds and members and converts them to protocol messages.</summary>
sealed class GuildRepository(Database database, Appearances appearances, Calendar calendar)
{
    /// <summary>
    /// The aliases give the columns the names of the message's fields. The count comes from the
    /// members table on each read, and Joinable filters on its alias, so a full guild drops out
    /// without a stored counter.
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

    /// <summary>Returns random guilds that have room and accept this stage.</summary>
    public List<Guild> Joinable(int stage, bool isAtOnce, int count) => database.List<Guild>(
        Columns + " WHERE minimum <= @stage AND member_count < max_members AND (join_type = @auto OR NOT @isAtOnce) ORDER BY random() LIMIT @count",
        new { stage, isAtOnce, count, auto = GuildJoinType.Auto });

    public MemberRow? MemberOf(int uid) => database.Find<MemberRow>("SELECT * FROM members WHERE uid = @uid", new { uid });

    /// <summary>
    /// The order matters beyond display: GuildRules.Admit takes the first bot in it as the one who
    /// greets, which is the bot with the highest role, then the longest membership.
    /// </summary>
    public List<MemberRow> MembersOf(int guild) =>
        database.List<MemberRow>("SELECT * FROM members WHERE guild = @guild ORDER BY role DESC, joined, uid", new { guild });

    /// <summary>The bots of all guilds that joined before this time.</summary>
    public List<MemberRow> BotsBefore(DateTimeOffset time) =>
        database.List<MemberRow>("SELECT * FROM members WHERE began IS NOT NULL AND joined < @end", new { end = time.ToUnixTimeSeconds() });

    public GuildInfo Describe(Guild guild) => new() { Guild = guild, GuildMembers = { Describe(MembersOf(guild.GuildId)) } };

    /// <summary>
    /// Select is lazy, so bot texts are generated only when the result is enumerated, as the
    /// initializer above does at once.
    /// </summary>
    public IEnumerable<GuildMember> Describe(IEnumerable<MemberRow> members) => members.Select(row =>
    {
        var member = new GuildMember { Uid = row.Uid, Role = row.Role, JoinedTimestamp = (int)row.Joined };
        if (MetadataOf(row.Bot, row.Metadata) is { } text) member.MemberMetadata = text;
        return member;
    });

    /// <summary>Returns a player's stored metadata, or generates it for a bot.</summary>
    public string? MetadataOf(Bot? bot, string? written)
    {
        if (bot is null) return written;

        var appearance = appearances.Of(bot, calendar.Now);
        // The introduction uses the constant 0 where raid results use the season, so it does not
        // depend on the season. Of nine equally likely draws, six give a text and three an empty
        // string.
        return JsonConvert.SerializeObject(new
        {
            NickName = appearance.Name,
            CostumeIndex = appearance.Costumes.Values.Select(int.Parse).Max(),
            BestStage = appearance.Stage,
            IntroduceMsg = GuildPhrases.Introduction(bot.RandomFor(0)),
            LastLoginTime = bot.LastSeen(calendar.Now).Ticks / TimeSpan.TicksPerSecond,
        });
    }
}
