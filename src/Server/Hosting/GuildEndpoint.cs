/*
 * Answers the guild service's calls for founding, finding, joining and running guilds. GuildRules
 * decides and carries out changes, while GuildRepository looks up rows and turns them into
 * messages. Calls that name a guild to manage go through CallerIn, which yields the caller's uid
 * or refuses. Several queries call simulation.CatchUp first, and must do so before reading, so
 * that the reply shows the state it leaves. Role changes, handovers and kicks return the member
 * list read after the change.
 */
using Grpc.Core;
using Thornvale.Server.Guilds;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

/// <summary>The guild service. Callers can only act on the guild that they belong to.</summary>
sealed class GuildEndpoint(GuildRepository guilds, GuildRules rules, GuildCoins coins, GuildSimulation simulation) : GuildService.GuildServiceBase
{
    /// <summary>
    /// Upper limit on the guilds that one GetGuildList call can ask for.
    /// </summary>
    const int MaxListed = 100;

    /// <summary>Charges the price here, because a client that is killed now never sends <see cref="GameEndpoint.GuildCreated"/>.</summary>
    public override Task<GuildCreateResponse> CreateGuild(GuildCreateRequest request, ServerCallContext context)
    {
        // Comes before the charge, so a founding that is refused with an exception never reaches
        // PayFounding.
        var guild = rules.Found(context.Uid(), request);
        // GuildCreated calls PayFounding for the same player later on. One founding can therefore
        // reach it twice, and a change that makes it charge on every call would take the price
        // twice.
        coins.PayFounding(context.Uid());
        return Answer(new GuildCreateResponse { GuildInfo = guilds.Describe(guild) });
    }

    [Reading]
    public override Task<GuildListResponse> GetGuildList(GuildListRequest request, ServerCallContext context)
    {
        // True asks for guilds that can be joined at once, without an application. Recommend and
        // RandomJoinable are treated alike, and an option not listed here is refused.
        bool isAtOnce = request.GuildListOptions switch
        {
            GuildListOptions.Recommend or GuildListOptions.RandomJoinable => false,
            GuildListOptions.RandomJoinableWithoutApply => true,
            _ => throw new Refusal(GuildErrorCode.ReadUnknownListOption),
        };
        // A missing Value becomes int.MaxValue, which no sent value can exceed. Count is forced
        // into 1 to 100: 0 or -3 becomes 1, 20 stays 20 and 500 becomes 100.
        var joinable = guilds.Joinable(request.HasValue ? request.Value : int.MaxValue, isAtOnce, Math.Clamp(request.Count, 1, MaxListed));
        return Answer(new GuildListResponse { Guilds = { joinable } });
    }

    [Reading]
    public override Task<GuildInfoResponse> GetGuildInfo(GuildInfoRequest request, ServerCallContext context) =>
        Answer(new GuildInfoResponse { GuildInfo = Read(request.GuildId) });

    [Reading]
    public override Task<GuildInfoByUidResponse> GetGuildInfoByUid(GuildInfoByUidRequest request, ServerCallContext context)
    {
        int uid = context.Uid();
        // Catches up the caller's own guild or, for a player without one, the guild applied to.
        // With neither, nothing is simulated.
        if ((guilds.MemberOf(uid)?.Guild ?? rules.ApplicationOf(uid)?.Guild) is { } guild) simulation.CatchUp(guild);
        // Looks up the membership again instead of reusing the first result, because CatchUp runs
        // in between and a membership that appeared during it must show. A member gets the guild's
        // description, anyone else the list of departures.
        return Answer(guilds.MemberOf(uid) is { } member
            ? new GuildInfoByUidResponse { GuildInfo = guilds.Describe(guilds.Require(member.Guild)) }
            : new GuildInfoByUidResponse { GuildLeaveInfos = { rules.Departures(uid) } });
    }

    /// <summary>
    /// A positive id takes precedence over the name. If the id is not positive and the name has no
    /// match, Read is called with 0.
    /// </summary>
    [Reading]
    public override Task<GuildSearchResponse> SearchGuild(GuildSearchRequest request, ServerCallContext context) =>
        Answer(new GuildSearchResponse { GuildInfo = Read(request.GuildId > 0 ? request.GuildId : guilds.Find(request.GuildName)?.GuildId ?? 0) });

    [Reading]
    public override Task<GuildApplicationResponse> GetApplicationList(GuildApplicationRequest request, ServerCallContext context)
    {
        // Takes the guild from the master's own membership, so a request with guild 0 still gets
        // the right applications. CallerIn has already refused the id of another guild.
        int guild = rules.RequireMaster(CallerIn(request.GuildId, context)).Guild;
        simulation.CatchUp(guild);
        return Answer(new GuildApplicationResponse { GuildApplications = { rules.ApplicationsTo(guild).Select(Describe) } });
    }

    /// <summary>
    /// Returns at most one entry, since ApplicationOf gives a single row. A caller without an
    /// application gets an empty list, not an error.
    /// </summary>
    [Reading]
    public override Task<GuildGetMemberApplicationResponse> GetMemberApplicationList(GuildGetMemberApplicationRequest request,
        ServerCallContext context)
    {
        var reply = new GuildGetMemberApplicationResponse();
        if (rules.ApplicationOf(context.Uid()) is { } row)
        {
            var info = new GuildApplicationInfo { Guild = guilds.Require(row.Guild), GuildApplication = Describe(row) };
            reply.GuildApplicationInfos.Add(info);
        }
        return Answer(reply);
    }

    [Reading]
    public override Task<GuildGetMemberMetadataResponse> GetMemberMetadata(GuildGetMemberMetadataRequest request, ServerCallContext context)
    {
        // Looks up the target, who need not be the caller.
        var member = rules.RequireMember(request.TargetUid);
        // The empty text is needed because Protobuf string properties throw when set to null.
        return Answer(new GuildGetMemberMetadataResponse { MemberMetadata = guilds.MetadataOf(member.Bot, member.Metadata) ?? "" });
    }

    /// <summary>
    /// Status comes from Apply, because the outcome of a request is not known here. AcceptJoin and
    /// RejectJoin return a fixed one.
    /// </summary>
    public override Task<GuildJoinResponse> RequestJoin(GuildJoinRequest request, ServerCallContext context) =>
        Answer(new GuildJoinResponse { Status = rules.Apply(context.Uid(), request.GuildId, request.MemberMetadata) });

    public override Task<GuildAcceptJoinResponse> AcceptJoin(GuildAcceptJoinRequest request, ServerCallContext context)
    {
        // The request names an application and no guild, so CallerIn does not apply. Decide
        // receives the caller's uid to judge with, and an exception from it prevents the Accepted
        // reply.
        rules.Decide(context.Uid(), request.ApplicationId, isAccepted: true);
        return Answer(new GuildAcceptJoinResponse { Status = GuildJoinStatus.Accepted });
    }

    public override Task<GuildRejectJoinResponse> RejectJoin(GuildRejectJoinRequest request, ServerCallContext context)
    {
        rules.Decide(context.Uid(), request.ApplicationId, isAccepted: false);
        return Answer(new GuildRejectJoinResponse { Status = GuildJoinStatus.Rejected });
    }

    public override Task<GuildCancelApplicationResponse> CancelApplication(GuildCancelApplicationRequest request, ServerCallContext context)
    {
        rules.Cancel(context.Uid(), request.ApplicationId);
        return Answer(new GuildCancelApplicationResponse());
    }

    public override Task<GuildChangeMasterResponse> ChangeMaster(GuildChangeMasterRequest request, ServerCallContext context)
    {
        // The uid from CallerIn is the player who hands over, and TargetUid goes along with the
        // method that the client chose.
        rules.HandOver(CallerIn(request.GuildId, context), request.AssignMasterMethod, request.TargetUid);
        return Answer(new GuildChangeMasterResponse { GuildMembers = { MembersOfOwnGuild(context) } });
    }

    public override Task<GuildElevateResponse> ElevateUser(GuildElevateUserRequest request, ServerCallContext context)
    {
        // Raising and lowering share ChangeRole, and isRaise states which direction the caller
        // asked for. RelegateUser passes false.
        rules.ChangeRole(CallerIn(request.GuildId, context), request.TargetUid, request.TargetRole, isRaise: true);
        return Answer(new GuildElevateResponse { GuildMembers = { MembersOfOwnGuild(context) } });
    }

    public override Task<GuildRelegateMasterResponse> RelegateUser(GuildRelegateMasterRequest request, ServerCallContext context)
    {
        rules.ChangeRole(CallerIn(request.GuildId, context), request.TargetUid, request.TargetRole, isRaise: false);
        return Answer(new GuildRelegateMasterResponse { GuildMembers = { MembersOfOwnGuild(context) } });
    }

    public override Task<GuildKickResponse> KickUser(GuildKickRequest request, ServerCallContext context)
    {
        rules.Kick(CallerIn(request.GuildId, context), request.TargetUid);
        return Answer(new GuildKickResponse { GuildMembers = { MembersOfOwnGuild(context) } });
    }

    public override Task<GuildUpdateResponse> UpdateGuildInfo(GuildUpdateRequest request, ServerCallContext context)
    {
        // A message field that was not sent is null. The empty Guild that replaces it has id 0,
        // which CallerIn accepts as naming no guild.
        var edited = request.Guild ?? new Guild();
        return Answer(new GuildUpdateResponse { Guild = rules.Edit(CallerIn(edited.GuildId, context), edited) });
    }

    public override Task<GuildUpdateMemberMetadataResponse> UpdateMemberMetadata(GuildUpdateMemberMetadataRequest request, ServerCallContext context)
    {
        // Stores the caller's own text through GuildRules; it is unrelated to the private Describe
        // below, which builds a message.
        rules.Describe(context.Uid(), request.MemberMetadata);
        return Answer(new GuildUpdateMemberMetadataResponse());
    }

    public override Task<GuildDeleteResponse> DeleteGuild(GuildDeleteRequest request, ServerCallContext context)
    {
        // The reply stays empty here and in LeaveGuild, because MembersOfOwnGuild needs a
        // membership that the caller has just given up.
        rules.Dissolve(CallerIn(request.GuildId, context));
        return Answer(new GuildDeleteResponse());
    }

    public override Task<GuildLeaveResponse> LeaveGuild(GuildLeaveRequest request, ServerCallContext context)
    {
        rules.Leave(CallerIn(request.GuildId, context));
        return Answer(new GuildLeaveResponse());
    }

    /// <summary>Returns the caller's uid. Refuses a request that names a guild other than the caller's own.</summary>
    int CallerIn(int guild, ServerCallContext context) =>
        guild == 0 || guild == guilds.MemberOf(context.Uid())?.Guild ? context.Uid() : throw new Refusal(GuildErrorCode.CommonNotGuildMember);

    /// <summary>
    /// Returns null when no guild has this id, which leaves GuildInfo unset in the reply. CatchUp
    /// comes before the lookup so that the row found is the updated one.
    /// </summary>
    GuildInfo? Read(int guild)
    {
        simulation.CatchUp(guild);
        return guilds.Find(guild) is { } row ? guilds.Describe(row) : null;
    }

    /// <summary>
    /// Finds the guild through the caller's membership, not the request, so it also works when the
    /// request named guild 0. Call it only after the change, and only while the caller is still a
    /// member.
    /// </summary>
    IEnumerable<GuildMember> MembersOfOwnGuild(ServerCallContext context) =>
        guilds.Describe(guilds.MembersOf(rules.RequireMember(context.Uid()).Guild));

    /// <summary>
    /// Reports each row as Pending, whatever led to it; decided applications get their status from
    /// AcceptJoin and RejectJoin.
    /// </summary>
    GuildApplication Describe(ApplicationRow row)
    {
        var application = new GuildApplication { ApplicationId = row.Id, GuildId = row.Guild, Uid = row.Uid, Status = GuildJoinStatus.Pending };
        // Leaves the field unset when there is no text, since assigning null to a Protobuf string
        // throws.
        if (guilds.MetadataOf(row.Bot, row.Metadata) is { } text) application.MemberMetadata = text;
        return application;
    }
}
