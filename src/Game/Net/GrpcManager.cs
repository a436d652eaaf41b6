using Google.Protobuf;
using Grpc.Core;

namespace Thornvale.Game.Net;

/// <summary>
/// The line to the game server: one method for each of its calls. The queue of requests runs them and repeats what got no
/// answer; what a refusal means to the player is decided here, once for all.
/// </summary>
public sealed partial class GrpcManager : QuillfenGrpcBase<GrpcManager, GameService.GameServiceClient, MockServer>
{
    UniversalService.UniversalServiceClient platform = null!;

    /// <summary>The number of the account; 0 before the first login, -1 before there is a line.</summary>
    public static int GetUserUid() => GrpcMetadata.CommonRequestParam?.Uid ?? -1;

    /// <summary>For an inspector whom the server has let in: the calls that follow are made for this account.</summary>
    public void SetUserUidForAdmin(int uid)
    {
        if (GrpcMetadata.CommonRequestParam is { } param) param.Uid = uid;
    }

    protected override void MakeClients(CallInvoker line)
    {
        base.MakeClients(line);
        platform = new UniversalService.UniversalServiceClient(line);
    }

    /// <summary>The form of all calls.</summary>
    /// <param name="onComplete">
    /// Gets the answer, or none when the server refused by a rule of the game. It hears nothing when there was no answer, or one
    /// that concerns the line or the login.
    /// </param>
    /// <param name="request">Made when it is sent, on each attempt anew.</param>
    /// <param name="onRefused">What this call alone does about a refusal.</param>
    async GameTask<bool> Call<TRequest, TResponse>(Action<IMessage?>? onComplete, Func<TRequest, CallOptions, AsyncUnaryCall<TResponse>> method,
        Func<TRequest> request, Action<GameErrorCodes>? onRefused = null) where TRequest : IMessage where TResponse : IMessage
    {
        if (!await CheckState(true)) return false;

        var response = await method(Seal(request()), GetCallOptions(NetworkManager.CurProcessedRequest?.Key));
        var header = (CommonResponseData)response.Descriptor.FindFieldByNumber(1).Accessor.GetValue(response);
        if (header.StatusCode != (int)UniversalResponseCode.Success) onRefused?.Invoke((GameErrorCodes)header.StatusCode);
        return CheckGameException(onComplete, response, header);
    }
}
