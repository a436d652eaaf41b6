/*
 * Fills a new database with guilds led by bots, then keeps guilds moving whenever CatchUp is
 * called for one. Nothing runs on a timer: CatchUp compares stored times with the calendar and
 * applies what has fallen due since. The leader decides the path: under a bot, waiting
 * applications are accepted, otherwise new bots join or apply. The visitors column remembers how
 * many bots have already come to a guild, and UidOf turns guild and number into a fixed uid.
 */
using Newtonsoft.Json;
using Thornvale.Server.Contests;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>
/// Populates guilds with bots: some lead guilds, others apply to those of players. Their actions are simulated when a guild is read.
/// </summary>
sealed class GuildSimulation(Database database, GuildRepository guilds, GuildRules rules, Content content, Appearances appearances, Calendar calendar)
{
    /// <summary>
    /// Each guild owns a block of 1000 uids, so a bot number must stay below UidsAGuild or it would
    /// run into the next guild's block.
    /// </summary>
    const int FirstUid = 2_000_000_000, UidsAGuild = 1000;

    /// <summary>Slots that bots leave free for real players.</summary>
    const int FreePlaces = 5;

    static readonly TimeSpan answerTime = TimeSpan.FromMinutes(3), arrivalTime = TimeSpan.FromHours(2);

    /// <summary>Bot guild names by required stage. Every fourth guild requires approval.</summary>
    static readonly Dictionary<int, string[]> founded = new()
    {
        [100] = ["Amber Lanterns", "Hedgehog Society", "The Early Larks", "Bramble Court", "Teapot Brigade", "Mossy Boots", "Acorn Post",
            "Two Left Mittens"],
        [200] = ["Night Ferry", "Seven Kettles", "Moss & Marrow", "Puddle Navy", "The Quiet Corner", "Lantern Street"],
        [300] = ["Old Ford Watch", "Silver Thistle", "Cartwheel Guild", "Sparrow Hill", "Honey & Iron"],
        [500] = ["Ember Choir", "Paper Cranes", "The Long Table", "Fogbound", "Bell & Briar"],
        [800] = ["Saltmarsh Rangers", "Copper Weather", "Nine Bridges", "The Patient Foxes"],
        [1200] = ["Crow Parliament", "Winter Orchard", "Ash & Anchor", "Deepwell"],
        [1800] = ["Hollow Crown", "The Last Caravan", "Storm Almanac"],
        [2500] = ["Last Light", "House of Echoes", "Thornwardens"],
    };

    /// <summary>Creates the bot guilds in a new database.</summary>
    public void SeedGuilds()
    {
        // A single existing guild, of whatever origin, stops the seeding, so repeated calls add
        // nothing.
        if (database.Find<int>("SELECT count(*) FROM guilds") > 0) return;

        int most = content.Option(eOption.MAX_GUILD_MEMBER_COUNT), count = 0;
        foreach (var (minimum, name) in founded.SelectMany(group => group.Value, (group, name) => (group.Key, name)))
        {
            // The seed is fixed by stage and position (100 for the first guild, 100 + 7919 = 8019
            // for the second), so logo and size don't vary between runs. Both draw from this
            // generator in turn, so changing the order of draws changes the results.
            var random = new Random(minimum + 7919 * count);
            var type = ++count % 4 == 0 ? GuildJoinType.Invite : GuildJoinType.Auto;
            long began = Bot.BeganFor(minimum * 2, calendar.Now).ToUnixTimeSeconds();
            int guild = database.Find<int>(
                """
                INSERT INTO guilds (server, name, logo, description, join_type, max_members, minimum, metadata, since)
                VALUES (0, @name, @logo, @description, @type, @most, @minimum, '', @began) RETURNING id
                """, new { name, logo = Logo(random), description = GuildPhrases.Description(count), type, most, minimum, began });

            // The upper bound is exclusive: with 30 places the size is 15 to 24.
            int size = random.Next(most / 2, most - FreePlaces);
            for (int number = 0; number < size; number++)
                rules.Admit(UidOf(guild, number), guild, number == 0 ? GuildMemberRole.Master : GuildMemberRole.Member, null, began);
        }
    }

    /// <summary>Applies the bot actions that have become due since the guild was last read.</summary>
    public void CatchUp(int guild)
    {
        if (guilds.Find(guild) is not { } row) return;
        var members = guilds.MembersOf(guild);
        // A guild without a master also goes to AddBots, since the missing member gives a null
        // Bot.
        if (members.FirstOrDefault(member => member.Role == GuildMemberRole.Master)?.Bot is not null) AcceptApplications(guild);
        else AddBots(row, members);
    }

    void AcceptApplications(int guild)
    {
        // The guild is read again for each application because every acceptance takes a place.
        // Once it is full, the remaining applications stay waiting.
        foreach (var application in rules.ApplicationsTo(guild).Where(application => calendar.Seconds - application.At >= answerTime.TotalSeconds))
            if (guilds.Require(guild) is var row && row.MemberCount < row.MaxMemberCount) rules.Accept(application);
    }

    /// <summary>Bots arrive at fixed intervals, starting at the founding. Rejected or kicked bots don't return.</summary>
    void AddBots(Guild guild, List<MemberRow> members)
    {
        var (since, came) = database.Find<(long, int)>("SELECT since, visitors FROM guilds WHERE id = @GuildId", new { guild.GuildId });
        // The first bot is due at the founding itself: after 5 hours, 5 / 2 is cut to 2 and gives
        // 3 due.
        int due = 1 + (int)((calendar.Seconds - since) / arrivalTime.TotalSeconds);
        // Waiting applications count as taken places: 30 places, 10 members and 2 applications
        // leave 30 - 5 - 10 - 2 = 13.
        int free = guild.MaxMemberCount - FreePlaces - members.Count - rules.ApplicationsTo(guild.GuildId).Count;
        // Bots held back by a lack of room aren't lost, as visitors grows only by those who came.
        int coming = Math.Min(Math.Min(due, UidsAGuild) - came, free);
        if (coming <= 0) return;

        // New bots are matched to the furthest real member, but never fall below the guild's
        // requirement or 1.
        int stage = members.Where(member => member.Bot is null).Select(member => appearances.Of(member.Uid).Stage)
            .Append(guild.MinimumRequiredValue).Append(1).Max();
        long began = Bot.BeganFor(Math.Min(stage, content.LastStage), calendar.Now).ToUnixTimeSeconds();
        for (int number = came; number < came + coming; number++)
        {
            int uid = UidOf(guild.GuildId, number);
            if (guild.JoinType == GuildJoinType.Auto) rules.Admit(uid, guild.GuildId, GuildMemberRole.Member, null, began);
            else database.Run("INSERT INTO applications (guild, uid, at, began) VALUES (@GuildId, @uid, @now, @began)",
                new { guild.GuildId, uid, began, now = calendar.Seconds });
        }
        // Must grow by exactly the numbers used above, or the next visit would reuse or skip uids.
        database.Run("UPDATE guilds SET visitors = visitors + @coming WHERE id = @GuildId", new { guild.GuildId, coming });
    }

    string Logo(Random random)
    {
        return JsonConvert.SerializeObject(
            new { bg = Piece(eGuildEmblemType.Bg), main = Piece(eGuildEmblemType.Main), sub = Piece(eGuildEmblemType.Sub) });

        int Piece(eGuildEmblemType layer)
        {
            var pieces = content.Tables.SepcGuildEmblem.All.Where(row => row.group_id == (int)layer).ToList();
            return pieces.Count == 0 ? 1 : pieces[random.Next(pieces.Count)].order;
        }
    }

    /// <summary>
    /// Guild 12, bot 3 gives 2,000,012,003. The remainder keeps the largest uid at 2,099,999,999,
    /// within an int.
    /// </summary>
    static int UidOf(int guild, int number) => FirstUid + guild % 100_000 * UidsAGuild + number;
}
