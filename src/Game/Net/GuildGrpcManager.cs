/*
 * Sends guild requests and hands the typed replies straight back to the caller. Each public method
 * fills in a request and names its RPC, and the private Call checks the login, looks up the RPC on
 * the current client, seals, sends and inspects the status. Refusals and transport errors that the
 * base class reports are forwarded to two events, so a listener can react to them in one place.
 * Since a refused call still returns its reply, callers should test the status with IsSuccess
 * before using the contents.
 */
using Google.Protobuf;
using Grpc.Core;

namespace Thornvale.Game.Net;

/// <summary>
/// The client of the guild service. Calls bypass the request queue: they run at once, may overlap and are never retried. Each returns
/// its reply whatever the status, and throws <see cref="RpcException"/> when there is none. The login is shared with <see cref="GrpcManager"/>.
/// </summary>
public sealed partial class GuildGrpcManager : QuillfenGrpcBase<GuildGrpcManager, GuildService.GuildServiceClient, GuildService.GuildServiceClient>
{
    /// <summary>
    /// The exception text in CreateGuildAsync spells this number out, so change both together.
    /// </summary>
    const int SmallestGuild = 2;

    public delegate void DelegateHandleServerException(CommonResponseData response);

    public delegate void DelegateHandleGrpcException(int statusCode, string message);

    /// <summary>
    /// Raised synchronously from HandleServerException; with no subscriber the report is dropped,
    /// though the caller still has the status in the reply.
    /// </summary>
    public event DelegateHandleServerException? onHandleServerException;

    public event DelegateHandleGrpcException? onHandleGrpcException;

    /// <summary>
    /// Gives 0 both before the first login and before a client is initialised, whereas
    /// GrpcManager.GetUserUid returns -1 for the latter.
    /// </summary>
    public int Uid => GrpcMetadata.CommonRequestParam?.Uid ?? 0;

    /// <summary>
    /// Reads the base field on each use, so a client replaced by the state check is picked up;
    /// don't cache the result.
    /// </summary>
    GuildService.GuildServiceClient Service => _gameSerivce;

    public static bool IsSuccess(int statusCode) => statusCode == (int)UniversalResponseCode.Success;

    /// <summary>
    /// Being async, it delivers a bad argument through the returned task, not at the call. A limit
    /// of 1 fails without contacting the server, and 2 is accepted.
    /// </summary>
    public async GameTask<GuildCreateResponse> CreateGuildAsync(string name, GuildJoinType joinType, int serverId, string description, string logo,
        int maxMemberCount, int minimumRequredValue, string guildMetadata, string masterMetadata)
    {
        // "A guild has room for at least 2 members."
        if (maxMemberCount < SmallestGuild) throw new InvalidOperationException("길드 최대 회원수는 2보다 작을 수 없습니다.");
        return await Call<GuildCreateRequest, GuildCreateResponse>(() => Service.CreateGuildAsync, new()
        {
            ServerId = serverId,
            Name = name,
            Description = description,
            Logo = logo,
            JoinType = joinType,
            MaxMemberCount = maxMemberCount,
            MinimumRequiredValue = minimumRequredValue,
            GuildMetadata = guildMetadata,
            MasterMetadata = masterMetadata,
        });
    }

    public async GameTask<GuildListResponse> GetGuildListAsync(GuildListOptions guildListOptions, int count, int value)
    {
        // A count of 1 is the smallest accepted. The value argument is passed on unchecked.
        if (count < 1) throw new ArgumentOutOfRangeException(nameof(count), "파라미터 count는 0 이하일 수 없습니다."); // "The parameter count must be above 0."
        return await Call<GuildListRequest, GuildListResponse>(() => Service.GetGuildListAsync,
            new() { GuildListOptions = guildListOptions, Count = count, Value = value });
    }

    /// <summary>
    /// The request is created at once, before the login check, unlike the factories in GrpcManager.
    /// One object is enough because the call is never repeated.
    /// </summary>
    public GameTask<GuildInfoResponse> GetGuildInfoAsync(int guildId) =>
        Call<GuildInfoRequest, GuildInfoResponse>(() => Service.GetGuildInfoAsync, new() { GuildId = guildId });

    /// <summary>
    /// The request carries no uid of its own; the account comes from the common parameters.
    /// </summary>
    public GameTask<GuildInfoByUidResponse> GetGuildInfoByUidAsync() =>
        Call<GuildInfoByUidRequest, GuildInfoByUidResponse>(() => Service.GetGuildInfoByUidAsync, new());

    /// <summary>
    /// Protobuf string fields throw on null, so a missing name is sent as an empty string.
    /// </summary>
    public GameTask<GuildSearchResponse> SearchGuildAsync(int guildId, string? guildName = "") =>
        Call<GuildSearchRequest, GuildSearchResponse>(() => Service.SearchGuildAsync,
            new() { GuildId = guildId, GuildName = guildName ?? "" });

    /// <summary>
    /// Searches by name alone and sends 0 as the guild id.
    /// </summary>
    public GameTask<GuildSearchResponse> SearchGuildAsync(string? guildName) => SearchGuildAsync(0, guildName);

    public GameTask<GuildApplicationResponse> GetApplicationListAsync(int guildId) =>
        Call<GuildApplicationRequest, GuildApplicationResponse>(() => Service.GetApplicationListAsync, new() { GuildId = guildId });

    /// <summary>
    /// Reads the metadata of the member named by targetUid, while UpdateMemberMetadataAsync takes
    /// no uid and so writes only for the account making the call.
    /// </summary>
    public GameTask<GuildGetMemberMetadataResponse> GetMemberMetadataAsync(int targetUid) =>
        Call<GuildGetMemberMetadataRequest, GuildGetMemberMetadataResponse>(() => Service.GetMemberMetadataAsync,
            new() { TargetUid = targetUid });

    public GameTask<GuildGetMemberApplicationResponse> GetMemberApplicationListAsync() =>
        Call<GuildGetMemberApplicationRequest, GuildGetMemberApplicationResponse>(() => Service.GetMemberApplicationListAsync, new());

    /// <summary>
    /// Expects the id of the application, not that of the guild or the applicant. All three are
    /// ints, so the compiler won't catch a mix-up.
    /// </summary>
    public GameTask<GuildAcceptJoinResponse> AcceptJoinAsync(int applicationId) =>
        Call<GuildAcceptJoinRequest, GuildAcceptJoinResponse>(() => Service.AcceptJoinAsync, new() { ApplicationId = applicationId });

    public GameTask<GuildRejectJoinResponse> RejectJoinAsync(int applicationId) =>
        Call<GuildRejectJoinRequest, GuildRejectJoinResponse>(() => Service.RejectJoinAsync, new() { ApplicationId = applicationId });

    /// <summary>
    /// This method isn't async, so null metadata throws at the call itself, while the request is
    /// being filled, and not through the task.
    /// </summary>
    public GameTask<GuildJoinResponse> RequestJoinAsync(int guildId, string memberMetadata) =>
        Call<GuildJoinRequest, GuildJoinResponse>(() => Service.RequestJoinAsync,
            new() { GuildId = guildId, MemberMetadata = memberMetadata });

    public GameTask<GuildChangeMasterResponse> ChangeMasterAsync(int guildId, AssignMasterMethod assignMasterMethod, int targetUid) =>
        Call<GuildChangeMasterRequest, GuildChangeMasterResponse>(() => Service.ChangeMasterAsync,
            new() { GuildId = guildId, AssignMasterMethod = assignMasterMethod, TargetUid = targetUid });

    /// <summary>
    /// The role is the one the member should end up with, not a number of steps. Whether it really
    /// is a promotion isn't checked here.
    /// </summary>
    public GameTask<GuildElevateResponse> ElevateUserAsync(int guildId, GuildMemberRole guildMemberRole, int targetUid) =>
        Call<GuildElevateUserRequest, GuildElevateResponse>(() => Service.ElevateUserAsync,
            new() { GuildId = guildId, TargetUid = targetUid, TargetRole = guildMemberRole });

    /// <summary>
    /// Works like ElevateUserAsync with the role to end up with, but through its own RPC; the
    /// direction is not checked here either.
    /// </summary>
    public GameTask<GuildRelegateMasterResponse> RelegateUserAsync(int guildId, GuildMemberRole guildMemberRole, int targetUid) =>
        Call<GuildRelegateMasterRequest, GuildRelegateMasterResponse>(() => Service.RelegateUserAsync,
            new() { GuildId = guildId, TargetUid = targetUid, TargetRole = guildMemberRole });

    /// <summary>
    /// The clone is taken before the first await, so edits the caller makes to the guild afterwards
    /// don't reach the request. A null guild leaves the field unset.
    /// </summary>
    public GameTask<GuildUpdateResponse> UpdateGuildInfoAsync(Guild? guild) =>
        Call<GuildUpdateRequest, GuildUpdateResponse>(() => Service.UpdateGuildInfoAsync, new() { Guild = guild?.Clone() });

    public GameTask<GuildUpdateMemberMetadataResponse> UpdateMemberMetadataAsync(string memberMetadata) =>
        Call<GuildUpdateMemberMetadataRequest, GuildUpdateMemberMetadataResponse>(() => Service.UpdateMemberMetadataAsync,
            new() { MemberMetadata = memberMetadata });

    public GameTask<GuildDeleteResponse> DeleteGuildAsync(int guildId) =>
        Call<GuildDeleteRequest, GuildDeleteResponse>(() => Service.DeleteGuildAsync, new() { GuildId = guildId });

    public GameTask<GuildLeaveResponse> LeaveGuildAsync(int guildId) =>
        Call<GuildLeaveRequest, GuildLeaveResponse>(() => Service.LeaveGuildAsync, new() { GuildId = guildId });

    /// <summary>
    /// Needs both ids, whereas LeaveGuildAsync sends only the guild and so concerns the account
    /// making the call.
    /// </summary>
    public GameTask<GuildKickResponse> KickUserAsync(int guildId, int targetUid) =>
        Call<GuildKickRequest, GuildKickResponse>(() => Service.KickUserAsync, new() { GuildId = guildId, TargetUid = targetUid });

    public GameTask<GuildCancelApplicationResponse> CancelApplicationAsync(int applicationId) =>
        Call<GuildCancelApplicationRequest, GuildCancelApplicationResponse>(() => Service.CancelApplicationAsync,
            new() { ApplicationId = applicationId });

    protected override void HandleServerException(CommonResponseData response) => onHandleServerException?.Invoke(response);

    protected override void HandleGrpcException(int statusCode, string message) => onHandleGrpcException?.Invoke(statusCode, message);

    /// <param name="method">Asked for after the state check, which may replace the service client.</param>
    async GameTask<TResponse> Call<TRequest, TResponse>(Func<Func<TRequest, CallOptions, AsyncUnaryCall<TResponse>>> method, TRequest request)
        where TRequest : IMessage where TResponse : IMessage
    {
        // Both the client lookup and Seal come after this wait, so neither works with state from
        // before a login renewal.
        await CheckState(true);
        // No request key is passed: NetworkManager.CurProcessedRequest belongs to the queue, and
        // this call may overlap an unrelated entry there.
        var reply = await method()(Seal(request), GetCallOptions());
        // The status is inspected for the sake of its handling, not to stop the call. A reply
        // without one becomes an RpcException, so callers meet the same exception type as for a
        // failed transport.
        CheckException(reply.GetField<CommonResponseData>()
            ?? throw new RpcException(new Status(StatusCode.Internal, "The reply has no status.")));
        return reply;
    }
}
