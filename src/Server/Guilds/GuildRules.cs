/*
 * Changes guilds, members and applications on behalf of a player, and refuses with an error code
 * whatever the rules forbid. Each operation first loads the caller's membership through the
 * Require methods, then checks the request, then writes. Every new member enters through Admit,
 * and single members go out through Remove, which leaves a departure row that Admit clears again.
 * HandOver is what moves the master role, and chat is told of applications, kicks and new masters.
 * Forget combines these steps for a deleted account.
 */
using Thornvale.Server.Chat;
using Thornvale.Server.Contests;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>The rules for founding, joining, managing and leaving guilds.</summary>
sealed class GuildRules(Database database, GuildRepository guilds, ChatRooms chat, Content content, Appearances appearances, Calendar calendar)
{
    /// <summary>
    /// LongestName counts UTF-16 units, so some symbols count twice. StageStep is used by Rounded:
    /// if the last stage is 1250, a requested minimum of 0 becomes 100, 250 becomes 200 and 5000
    /// becomes 1200.
    /// </summary>
    const int LongestName = 32, SmallestGuild = 2, StageStep = 100;

    /// <summary>The oldest first.</summary>
    const string ByAge = " ORDER BY joined, uid";

    public Guild Found(int uid, GuildCreateRequest request)
    {
        if (guilds.MemberOf(uid) is not null) throw new Refusal(GuildErrorCode.CreateAlreadyHaveGuild);
        // Trim serves only this test; the name is stored with any surrounding spaces it has.
        if (request.Name.Trim().Length == 0) throw new Refusal(GuildErrorCode.CommonInvalidArgument);
        if (guilds.Find(request.Name) is not null) throw new Refusal(GuildErrorCode.CreateAlreadyExist);

        // Serves as both the default and the upper limit. If it is 30, a request for 50 gives 30,
        // a request for 1 gives 2, and no request gives 30. The inner Max keeps the upper bound
        // from falling below SmallestGuild, because Math.Clamp throws when its bounds cross.
        int most = content.Option(eOption.MAX_GUILD_MEMBER_COUNT);
        // CheckedName and Checked run while the parameters are built, so a refused name or join
        // type leaves no guild row behind.
        int guild = database.Find<int>(
            """
            INSERT INTO guilds (server, name, logo, description, join_type, max_members, minimum, metadata, since)
            VALUES (@ServerId, @name, @logo, @description, @type, @most, @minimum, @metadata, @now) RETURNING id
            """, new
            {
                request.ServerId,
                name = CheckedName(request.Name),
                logo = request.Logo,
                description = request.Description,
                type = Checked(request.JoinType),
                most = Math.Clamp(request.HasMaxMemberCount ? request.MaxMemberCount : most, SmallestGuild, Math.Max(SmallestGuild, most)),
                minimum = Rounded(request.MinimumRequiredValue),
                metadata = request.GuildMetadata,
                now = calendar.Seconds,
            });
        // Needs the id returned by the insert. The null start marks the founder as a player, and
        // Admit also removes any application the founder still had elsewhere.
        Admit(uid, guild, GuildMemberRole.Master, request.MasterMetadata, null);
        return guilds.Require(guild);
    }

    public GuildJoinStatus Apply(int uid, int guild, string metadata)
    {
        if (guilds.MemberOf(uid) is not null) throw new Refusal(GuildErrorCode.UpdateAlreadyHaveGuild);
        // A player can have one application open at a time, whichever guild it is for.
        if (ApplicationOf(uid) is not null) throw new Refusal(GuildErrorCode.UpdateAlreadyRequested);

        // Runs before the join type is looked at, so a full or unknown guild refuses applications
        // as well as immediate joins.
        var row = RequirePlace(guild);
        if (row.JoinType == GuildJoinType.Auto)
        {
            Admit(uid, guild, GuildMemberRole.Member, metadata, null);
            return GuildJoinStatus.Accepted;
        }
        database.Run("INSERT INTO applications (guild, uid, metadata, at) VALUES (@guild, @uid, @metadata, @now)",
            new { guild, uid, metadata, now = calendar.Seconds });
        chat.AnnounceApplication(guild, uid);
        return GuildJoinStatus.Pending;
    }

    public List<ApplicationRow> ApplicationsTo(int guild) =>
        database.List<ApplicationRow>("SELECT * FROM applications WHERE guild = @guild ORDER BY id", new { guild });

    public ApplicationRow? ApplicationOf(int uid) => database.Find<ApplicationRow>("SELECT * FROM applications WHERE uid = @uid", new { uid });

    public void Decide(int uid, int application, bool isAccepted)
    {
        int guild = RequireMaster(uid).Guild;
        // Matching the guild as well as the id keeps a master from deciding applications to other
        // guilds; these look the same as missing ones.
        var row = database.Find<ApplicationRow>("SELECT * FROM applications WHERE id = @application AND guild = @guild", new { application, guild })
            ?? throw new Refusal(GuildErrorCode.ReadNotExistPendingApplication);
        // Only the refusal deletes the row here, since acceptance deletes it in Admit.
        if (isAccepted) Accept(row);
        else database.Run("DELETE FROM applications WHERE id = @application", new { application });
    }

    public void Accept(ApplicationRow application)
    {
        // Checked again because the guild may have filled up since the application was made. A
        // refusal here comes before any write, so the application stays open.
        RequirePlace(application.Guild);
        Admit(application.Uid, application.Guild, GuildMemberRole.Member, application.Metadata, application.Began);
    }

    public void Cancel(int uid, int application)
    {
        // The number of deleted rows doubles as the check: zero means that the id is unknown or
        // belongs to another player.
        if (database.Run("DELETE FROM applications WHERE id = @application AND uid = @uid", new { application, uid }) == 0)
            throw new Refusal(GuildErrorCode.ReadNotExistCancellingApplication);
    }

    /// <summary>The master must hand over or dissolve the guild instead.</summary>
    public void Leave(int uid)
    {
        var member = RequireMember(uid);
        if (member.Role == GuildMemberRole.Master) throw new Refusal(GuildErrorCode.DeleteMasterCannotLeave);
        Remove(member, GuildLeaveStatus.Leave, uid);
    }

    public void Kick(int uid, int target)
    {
        // Yields the target's row, not the master's. Both share a guild, so its Guild also serves
        // for the announcement.
        var member = RequireSameGuild(RequireMaster(uid), target);
        if (target == uid) throw new Refusal(GuildErrorCode.DeleteMasterCannotKick);
        chat.AnnounceKick(member.Guild, uid, target);
        Remove(member, GuildLeaveStatus.Kick, uid);
    }

    public void Dissolve(int uid)
    {
        int guild = RequireMaster(uid).Guild;
        // The master must be the only one left, so the others have to leave or be kicked first.
        if (guilds.MembersOf(guild).Count > 1) throw new Refusal(GuildErrorCode.DeleteInternalError);
        // Unlike Remove, this writes no departure row for the master.
        database.Run("DELETE FROM members WHERE guild = @guild; DELETE FROM applications WHERE guild = @guild; DELETE FROM guilds WHERE id = @guild",
            new { guild });
        chat.DeleteRoom(guild);
    }

    /// <summary>Removes a deleted account. If it was the master, the oldest member takes over; an empty guild is dissolved.</summary>
    public void Forget(int uid)
    {
        // Applications and chat lines can exist without a membership, so they are cleared before
        // the early return.
        database.Run("DELETE FROM applications WHERE uid = @uid", new { uid });
        chat.DeleteLinesOf(uid);
        if (guilds.MemberOf(uid) is not { } member) return;

        // A lone master has no successor, and HandOver would refuse, so this case has to be caught
        // first.
        if (member.Role == GuildMemberRole.Master && guilds.MembersOf(member.Guild).Count == 1)
        {
            Dissolve(uid);
            return;
        }
        // Must precede Leave, which refuses a master. Leave reads the membership again and so sees
        // the new role, whereas the local row still holds the old one.
        if (member.Role == GuildMemberRole.Master) HandOver(uid, AssignMasterMethod.OldestFirst, 0);
        Leave(uid);
    }

    public void HandOver(int uid, AssignMasterMethod method, int target)
    {
        var master = RequireMaster(uid);
        // The successor is found before any role changes, so a refusal leaves the old master in
        // place. The target counts only for SpecificUser.
        int successor = method switch
        {
            AssignMasterMethod.SpecificUser => RequireSameGuild(master, target).Uid,
            AssignMasterMethod.OldestFirst => SuccessorOf(master, ByAge),
            AssignMasterMethod.AdminFirst => SuccessorOf(master, " ORDER BY role DESC, joined, uid"),
            AssignMasterMethod.Random => SuccessorOf(master, " ORDER BY random()"),
            _ => throw new Refusal(GuildErrorCode.UpdateUnknownAssignMasterMethod),
        };
        // Demoting comes before promoting. If a master names themselves as the target, they end up
        // as master again; in the reverse order the guild would be left without one.
        SetRole(uid, GuildMemberRole.Member);
        SetRole(successor, GuildMemberRole.Master);
        chat.AnnounceMaster(master.Guild, uid, successor);
    }

    /// <summary>Raises or lowers a member's role. Use <see cref="HandOver"/> to change the master.</summary>
    public void ChangeRole(int uid, int target, GuildMemberRole role, bool isRaise)
    {
        var member = RequireSameGuild(RequireMaster(uid), target);
        // Master is not among the accepted roles, and masters cannot target themselves, so this
        // method neither creates nor removes a master.
        if (target == uid || role is not (GuildMemberRole.Member or GuildMemberRole.Admin or GuildMemberRole.Submaster))
            throw new Refusal(GuildErrorCode.CommonInvalidArgument);
        // Roles are compared by their enum values. Asking for the role that the member already has
        // passes both checks and changes nothing.
        if (isRaise && role < member.Role) throw new Refusal(GuildErrorCode.UpdateCannotRelegateAtElevation);
        if (!isRaise && role > member.Role) throw new Refusal(GuildErrorCode.UpdateCannotElevateAtRelegation);
        SetRole(member.Uid, role);
    }

    /// <summary>Updates the editable fields. Ids and member counts in the request are ignored.</summary>
    public Guild Edit(int uid, Guild request)
    {
        // The guild is taken from the caller's membership, so the id in the request cannot select
        // another one.
        var guild = guilds.Require(RequireMaster(uid).Guild);
        if (request.Name.Trim().Length == 0) throw new Refusal(GuildErrorCode.CommonInvalidArgument);
        // Finding the guild itself is allowed; otherwise an edit that keeps the name would be
        // refused.
        if (guilds.Find(request.Name) is { } other && other.GuildId != guild.GuildId) throw new Refusal(GuildErrorCode.UpdateAlreadyExistName);
        // Automatic joining bypasses Decide, so waiting applications must be settled first.
        if (request.JoinType == GuildJoinType.Auto && ApplicationsTo(guild.GuildId).Count > 0)
            throw new Refusal(GuildErrorCode.DeletePendingApplications);

        database.Run(
            """
            UPDATE guilds SET name = @name, logo = @logo, description = @description, join_type = @type, minimum = @minimum
            WHERE id = @GuildId
            """, new
            {
                name = CheckedName(request.Name),
                logo = request.Logo,
                description = request.Description,
                type = Checked(request.JoinType),
                minimum = Rounded(request.MinimumRequiredValue),
                guild.GuildId
            });
        // Read again so that the reply shows what was stored, such as the rounded minimum.
        return guilds.Require(guild.GuildId);
    }

    public void Describe(int uid, string metadata)
    {
        // Without this check, the update would match no row and a player without a guild would get
        // no error.
        RequireMember(uid);
        database.Run("UPDATE members SET metadata = @metadata WHERE uid = @uid", new { uid, metadata });
    }

    /// <summary>Sent only while the player has no guild, because the client would treat an old kick as a new one.</summary>
    public IEnumerable<GuildLeaveInfo> Departures(int uid) =>
        database.List<DepartureRow>("SELECT * FROM departures WHERE uid = @uid ORDER BY id", new { uid })
            .Select(row => new GuildLeaveInfo
            {
                HistoryId = row.Id,
                GuildId = row.Guild,
                Uid = row.Uid,
                Status = row.Status,
                LeftBy = row.LeftBy,
                LeavedAt = (int)row.At,
            });

    public MemberRow RequireMember(int uid) => guilds.MemberOf(uid) ?? throw new Refusal(GuildErrorCode.CommonNotGuildMember);

    public MemberRow RequireMaster(int uid) =>
        RequireMember(uid) is { Role: GuildMemberRole.Master } master ? master : throw new Refusal(GuildErrorCode.CommonPermissionDenied);

    /// <summary>
    /// A player without a guild and one in another guild get the same refusal.
    /// </summary>
    MemberRow RequireSameGuild(MemberRow member, int uid) =>
        guilds.MemberOf(uid) is { } fellow && fellow.Guild == member.Guild ? fellow : throw new Refusal(GuildErrorCode.UpdateNotExistUser);

    /// <summary>
    /// The comparison is strict: with 30 places, a guild of 29 passes and one of 30 is refused.
    /// </summary>
    Guild RequirePlace(int guild) =>
        guilds.Require(guild) is var row && row.MemberCount < row.MaxMemberCount ? row : throw new Refusal(GuildErrorCode.UpdateFullMember);

    /// <param name="order">A constant, never client input: it is inserted into the SQL.</param>
    int SuccessorOf(MemberRow master, string order) =>
        database.Find<int>("SELECT uid FROM members WHERE guild = @Guild AND uid <> @Uid" + order, master) is not 0 and var successor
            ? successor : throw new Refusal(GuildErrorCode.UpdateOnlyOneMember);

    /// <summary>
    /// Checks nothing itself; callers must have verified the membership and keep the guild at one
    /// master.
    /// </summary>
    void SetRole(int uid, GuildMemberRole role) => database.Run("UPDATE members SET role = @role WHERE uid = @uid", new { uid, role });

    /// <summary>
    /// Checks neither free places nor an existing membership, so callers must do so first. A null
    /// start means a player, any other value a bot.
    /// </summary>
    public void Admit(int uid, int guild, GuildMemberRole role, string? metadata, long? began)
    {
        // Joining removes the player's applications to all guilds and their departure history,
        // which keeps Departures empty for members.
        database.Run(
            """
            INSERT INTO members (uid, guild, role, metadata, joined, began) VALUES (@uid, @guild, @role, @metadata, @now, @began);
            DELETE FROM applications WHERE uid = @uid;
            DELETE FROM departures WHERE uid = @uid
            """, new { uid, guild, role, metadata, began, now = calendar.Seconds });
        // Only players are greeted, and only if the guild has a bot to do it. A founder is alone
        // at this point, so founding brings no greeting.
        if (began is null && guilds.MembersOf(guild).Find(member => member.Bot is not null)?.Bot is { } host)
            chat.Say(guild, host.Uid, host.Name, GuildPhrases.Welcome(host.RandomFor(uid), appearances.Of(uid).Name));
    }

    /// <summary>
    /// The last argument is who caused it: the member's own uid when leaving, the master's when
    /// kicked.
    /// </summary>
    void Remove(MemberRow member, GuildLeaveStatus status, int by) =>
        database.Run(
            """
            DELETE FROM members WHERE uid = @Uid;
            INSERT INTO departures (guild, uid, status, left_by, at) VALUES (@Guild, @Uid, @status, @by, @now)
            """, new { member.Uid, member.Guild, status, by, now = calendar.Seconds });

    /// <summary>The screens expect a whole number of hundreds that names an existing stage.</summary>
    int Rounded(int minimum) => Math.Max(1, Math.Min(minimum, content.LastStage) / StageStep) * StageStep;

    /// <summary>
    /// A name of exactly 32 passes. Control characters such as line breaks are refused.
    /// </summary>
    static string CheckedName(string name) => name.Length <= LongestName && !name.Any(char.IsControl) ? name : throw new Refusal(GuildErrorCode.CommonInvalidArgument);

    /// <summary>
    /// An enum can hold numbers that have no name, so the accepted values are listed explicitly.
    /// </summary>
    static GuildJoinType Checked(GuildJoinType type) =>
        type is GuildJoinType.Auto or GuildJoinType.Invite ? type : throw new Refusal(GuildErrorCode.CommonInvalidArgument);
}

/// <summary>
/// A request to join that awaits a decision. Accepting it copies Metadata and Began into the new
/// member row, so an applying bot stays a bot.
/// </summary>
sealed class ApplicationRow
{
    public int Id { get; init; }
    public int Guild { get; init; }
    public int Uid { get; init; }
    public string? Metadata { get; init; }
    public long At { get; init; }
    public long? Began { get; init; }

    public Bot? Bot => Bot.From(Uid, Began);
}

/// <summary>
/// Records how a member left a guild. It lasts until the same uid is admitted to a guild again.
/// </summary>
sealed class DepartureRow
{
    public int Id { get; init; }
    public int Guild { get; init; }
    public int Uid { get; init; }
    public GuildLeaveStatus Status { get; init; }
    public int LeftBy { get; init; }
    public long At { get; init; }
}
