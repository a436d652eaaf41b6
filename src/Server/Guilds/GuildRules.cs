using Thornvale.Server.Contests;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>Founding, joining, leading and leaving.</summary>
sealed class GuildRules(Database database, GuildBook book, Content content, Calendar calendar)
{
    const int LongestName = 32, LongestText = 1000, SmallestGuild = 2;

    /// <summary>The oldest first.</summary>
    const string ByAge = " ORDER BY joined, uid";

    public Guild Found(int uid, GuildCreateRequest wish)
    {
        if (book.MemberOf(uid) is not null) throw new Refusal(GuildErrorCode.CreateAlreadyHaveGuild);
        if (wish.Name.Trim().Length == 0) throw new Refusal(GuildErrorCode.CommonInvalidArgument);
        if (book.Find(wish.Name) is not null) throw new Refusal(GuildErrorCode.CreateAlreadyExist);

        int most = content.Option(eOption.MAX_GUILD_MEMBER_COUNT);
        int guild = database.Find<int>(
            """
            INSERT INTO guilds (server, name, logo, description, join_type, max_members, minimum, metadata, since)
            VALUES (@ServerId, @name, @logo, @description, @type, @most, @MinimumRequiredValue, @metadata, @now) RETURNING id
            """, new
            {
                wish.ServerId,
                name = Checked(wish.Name, LongestName),
                logo = Checked(wish.Logo),
                description = Checked(wish.Description),
                type = Checked(wish.JoinType),
                most = Math.Clamp(wish.HasMaxMemberCount ? wish.MaxMemberCount : most, SmallestGuild, Math.Max(SmallestGuild, most)),
                wish.MinimumRequiredValue,
                metadata = Checked(wish.GuildMetadata),
                now = calendar.Seconds,
            });
        Admit(uid, guild, GuildMemberRole.Master, Checked(wish.MasterMetadata), null);
        return book.Require(guild);
    }

    public GuildJoinStatus Apply(int uid, int guild, string metadata)
    {
        if (book.MemberOf(uid) is not null) throw new Refusal(GuildErrorCode.UpdateAlreadyHaveGuild);
        if (ApplicationOf(uid) is not null) throw new Refusal(GuildErrorCode.UpdateAlreadyRequested);

        var row = RequirePlace(guild);
        if (row.JoinType == GuildJoinType.Auto)
        {
            Admit(uid, guild, GuildMemberRole.Member, Checked(metadata), null);
            return GuildJoinStatus.Accepted;
        }
        database.Run("INSERT INTO applications (guild, uid, metadata, at) VALUES (@guild, @uid, @metadata, @now)",
            new { guild, uid, metadata = Checked(metadata), now = calendar.Seconds });
        return GuildJoinStatus.Pending;
    }

    public List<ApplicationRow> ApplicationsTo(int guild) =>
        database.List<ApplicationRow>("SELECT * FROM applications WHERE guild = @guild ORDER BY id", new { guild });

    public ApplicationRow? ApplicationOf(int uid) => database.Find<ApplicationRow>("SELECT * FROM applications WHERE uid = @uid", new { uid });

    public void Decide(int uid, int application, bool isAccepted)
    {
        int guild = RequireMaster(uid).Guild;
        var row = database.Find<ApplicationRow>("SELECT * FROM applications WHERE id = @application AND guild = @guild", new { application, guild })
            ?? throw new Refusal(GuildErrorCode.ReadNotExistPendingApplication);
        if (isAccepted) Accept(row);
        else database.Run("DELETE FROM applications WHERE id = @application", new { application });
    }

    public void Accept(ApplicationRow application)
    {
        RequirePlace(application.Guild);
        Admit(application.Uid, application.Guild, GuildMemberRole.Member, application.Metadata, application.Began);
    }

    public void Cancel(int uid, int application)
    {
        if (database.Run("DELETE FROM applications WHERE id = @application AND uid = @uid", new { application, uid }) == 0)
            throw new Refusal(GuildErrorCode.ReadNotExistCancellingApplication);
    }

    /// <summary>A master first hands the guild over, or ends it.</summary>
    public void Leave(int uid)
    {
        var member = RequireMember(uid);
        if (member.Role == GuildMemberRole.Master) throw new Refusal(GuildErrorCode.DeleteMasterCannotLeave);
        Part(member, GuildLeaveStatus.Leave, uid);
    }

    public void Kick(int uid, int target)
    {
        var member = RequireFellow(RequireMaster(uid), target);
        if (target == uid) throw new Refusal(GuildErrorCode.DeleteMasterCannotKick);
        Part(member, GuildLeaveStatus.Kick, uid);
    }

    public void Dissolve(int uid)
    {
        int guild = RequireMaster(uid).Guild;
        if (book.MembersOf(guild).Count > 1) throw new Refusal(GuildErrorCode.DeleteInternalError);
        database.Run("DELETE FROM members WHERE guild = @guild; DELETE FROM applications WHERE guild = @guild; DELETE FROM guilds WHERE id = @guild",
            new { guild });
    }

    /// <summary>Leaves in whatever way is open: the oldest member takes over, and a guild without members ends.</summary>
    public void Forget(int uid)
    {
        database.Run("DELETE FROM applications WHERE uid = @uid", new { uid });
        if (book.MemberOf(uid) is not { } member) return;

        if (member.Role == GuildMemberRole.Master && book.MembersOf(member.Guild).Count == 1)
        {
            Dissolve(uid);
            return;
        }
        if (member.Role == GuildMemberRole.Master) HandOver(uid, AssignMasterMethod.OldestFirst, 0);
        Leave(uid);
    }

    public void HandOver(int uid, AssignMasterMethod method, int target)
    {
        var master = RequireMaster(uid);
        int heir = method switch
        {
            AssignMasterMethod.SpecificUser => RequireFellow(master, target).Uid,
            AssignMasterMethod.OldestFirst => HeirOf(master, ByAge),
            AssignMasterMethod.AdminFirst => HeirOf(master, " ORDER BY role DESC, joined, uid"),
            AssignMasterMethod.Random => HeirOf(master, " ORDER BY random()"),
            _ => throw new Refusal(GuildErrorCode.UpdateUnknownAssignMasterMethod),
        };
        SetRole(uid, GuildMemberRole.Member);
        SetRole(heir, GuildMemberRole.Master);
    }

    /// <summary>Between member and submaster; there is one master.</summary>
    public void Rank(int uid, int target, GuildMemberRole role)
    {
        var member = RequireFellow(RequireMaster(uid), target);
        if (target == uid || role is not (GuildMemberRole.Member or GuildMemberRole.Admin or GuildMemberRole.Submaster))
            throw new Refusal(GuildErrorCode.CommonInvalidArgument);
        SetRole(member.Uid, role);
    }

    /// <summary>Numbers and counts stay as they are, whatever comes with the wish.</summary>
    public Guild Edit(int uid, Guild wish)
    {
        var guild = book.Require(RequireMaster(uid).Guild);
        if (wish.Name.Trim().Length == 0) throw new Refusal(GuildErrorCode.CommonInvalidArgument);
        if (book.Find(wish.Name) is { } other && other.GuildId != guild.GuildId) throw new Refusal(GuildErrorCode.UpdateAlreadyExistName);
        if (wish.JoinType == GuildJoinType.Auto && ApplicationsTo(guild.GuildId).Count > 0)
            throw new Refusal(GuildErrorCode.DeletePendingApplications);

        database.Run(
            """
            UPDATE guilds SET name = @name, logo = @logo, description = @description, join_type = @type, minimum = @MinimumRequiredValue
            WHERE id = @GuildId
            """, new
            {
                name = Checked(wish.Name, LongestName),
                logo = Checked(wish.Logo),
                description = Checked(wish.Description),
                type = Checked(wish.JoinType),
                wish.MinimumRequiredValue,
                guild.GuildId
            });
        return book.Require(guild.GuildId);
    }

    public void Describe(int uid, string metadata)
    {
        RequireMember(uid);
        database.Run("UPDATE members SET metadata = @metadata WHERE uid = @uid", new { uid, metadata = Checked(metadata) });
    }

    /// <summary>Told only while the player has no guild: a client takes an old kick for a new one.</summary>
    public IEnumerable<GuildLeaveInfo> Departures(int uid) =>
        database.List<DepartureRow>("SELECT * FROM departures WHERE uid = @uid ORDER BY id", new { uid })
            .Select(row => new GuildLeaveInfo
            {
                HistoryId = row.Id, GuildId = row.Guild, Uid = row.Uid, Status = row.Status, LeftBy = row.LeftBy, LeavedAt = (int)row.At,
            });

    public MemberRow RequireMember(int uid) => book.MemberOf(uid) ?? throw new Refusal(GuildErrorCode.CommonNotGuildMember);

    MemberRow RequireMaster(int uid) =>
        RequireMember(uid) is { Role: GuildMemberRole.Master } master ? master : throw new Refusal(GuildErrorCode.CommonPermissionDenied);

    MemberRow RequireFellow(MemberRow member, int uid) =>
        book.MemberOf(uid) is { } fellow && fellow.Guild == member.Guild ? fellow : throw new Refusal(GuildErrorCode.UpdateNotExistUser);

    Guild RequirePlace(int guild) =>
        book.Require(guild) is var row && row.MemberCount < row.MaxMemberCount ? row : throw new Refusal(GuildErrorCode.UpdateFullMember);

    /// <param name="order">One of the texts above, never one from outside.</param>
    int HeirOf(MemberRow master, string order) =>
        database.Find<int>("SELECT uid FROM members WHERE guild = @Guild AND uid <> @Uid" + order, master) is not 0 and var heir
            ? heir : throw new Refusal(GuildErrorCode.UpdateOnlyOneMember);

    void SetRole(int uid, GuildMemberRole role) => database.Run("UPDATE members SET role = @role WHERE uid = @uid", new { uid, role });

    public void Admit(int uid, int guild, GuildMemberRole role, string? metadata, long? began) =>
        database.Run(
            """
            INSERT INTO members (uid, guild, role, metadata, joined, began) VALUES (@uid, @guild, @role, @metadata, @now, @began);
            DELETE FROM applications WHERE uid = @uid;
            DELETE FROM departures WHERE uid = @uid
            """, new { uid, guild, role, metadata, began, now = calendar.Seconds });

    void Part(MemberRow member, GuildLeaveStatus status, int by) =>
        database.Run(
            """
            DELETE FROM members WHERE uid = @Uid;
            INSERT INTO departures (guild, uid, status, left_by, at) VALUES (@Guild, @Uid, @status, @by, @now)
            """, new { member.Uid, member.Guild, status, by, now = calendar.Seconds });

    static string Checked(string text, int longest = LongestText) =>
        text.Length <= longest ? text : throw new Refusal(GuildErrorCode.CommonInvalidArgument);

    static GuildJoinType Checked(GuildJoinType type) =>
        type is GuildJoinType.Auto or GuildJoinType.Invite ? type : throw new Refusal(GuildErrorCode.CommonInvalidArgument);
}

sealed class ApplicationRow
{
    public int Id { get; init; }
    public int Guild { get; init; }
    public int Uid { get; init; }
    public string? Metadata { get; init; }
    public long At { get; init; }
    public long? Began { get; init; }

    public Neighbour? Neighbour => Neighbour.From(Uid, Began);
}

sealed class DepartureRow
{
    public int Id { get; init; }
    public int Guild { get; init; }
    public int Uid { get; init; }
    public GuildLeaveStatus Status { get; init; }
    public int LeftBy { get; init; }
    public long At { get; init; }
}
