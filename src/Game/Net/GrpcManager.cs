using Google.Protobuf;
using Grpc.Core;

namespace Thornvale.Game.Net;

/// <summary>
/// The client of the game service, with one method per call and the shared error handling. The request queue in
/// <see cref="NetworkManager"/> runs the calls and retries them.
/// </summary>
public sealed partial class GrpcManager : QuillfenGrpcBase<GrpcManager, GameService.GameServiceClient, MockServer>
{
    UniversalService.UniversalServiceClient platform = null!;

    /// <summary>The account's uid: 0 before the first login, -1 before the client is initialised.</summary>
    public static int GetUserUid() => GrpcMetadata.CommonRequestParam?.Uid ?? -1;

    /// <summary>After an accepted inspection login, makes all later calls for this account.</summary>
    public void SetUserUidForAdmin(int uid)
    {
        if (GrpcMetadata.CommonRequestParam is { } param) param.Uid = uid;
    }

    protected override void MakeClients(CallInvoker line)
    {
        base.MakeClients(line);
        platform = new UniversalService.UniversalServiceClient(line);
    }

    /// <summary>The steps that all calls share.</summary>
    /// <param name="onComplete">
    /// Gets the reply, or null for a game error code. It is not called after a transport failure or a platform
    /// status.
    /// </param>
    /// <param name="request">Builds the request; called again for each attempt.</param>
    /// <param name="onRefused">This call's own handling of a refusal.</param>
    async GameTask<bool> Call<TRequest, TResponse>(Action<IMessage?>? onComplete, Func<TRequest, CallOptions, AsyncUnaryCall<TResponse>> method,
        Func<TRequest> request, Action<GameErrorCodes>? onRefused = null) where TRequest : IMessage where TResponse : IMessage
    {
        if (!await CheckState(true)) return false;

        var response = await method(Seal(request()), GetCallOptions(NetworkManager.CurProcessedRequest?.Key));
        var header = response.GetField<CommonResponseData>()!;
        if (header.StatusCode != (int)UniversalResponseCode.Success) onRefused?.Invoke((GameErrorCodes)header.StatusCode);
        return CheckGameException(onComplete, response, header);
    }
}
