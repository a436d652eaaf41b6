/*
 * Intercepts unary calls and turns each outcome into a reply with a status in its envelope.
 * UnaryServerHandler runs Answer inside database.Change; Answer identifies the caller by token,
 * admits the uid to the context and lets replies.Once run the method under the request id. A
 * Refusal or any other exception leaves database.Change before it is caught, and an empty reply
 * with the matching code takes its place.
 */
using Google.Protobuf;
using Grpc.Core;
using Grpc.Core.Interceptors;
using Microsoft.Extensions.Logging;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Hosting;

/// <summary>
/// Every call passes here: the caller is known, the call is done wholly or not at all, and the answer carries the
/// envelope. The client takes any transport error for a broken line and holds all later calls back, so none leaves.
/// </summary>
sealed class CallGate(Database database, Tokens tokens, Accounts accounts, Replies replies, TimeProvider clock, ILogger<CallGate> log) : Interceptor
{
    public const int Success = (int)UniversalResponseCode.Success;

    /// <summary>
    /// Requests and replies alike must carry their envelope in this field number, as it is looked
    /// up by number on both sides.
    /// </summary>
    const int Envelope = 1;

    /// <summary>
    /// Holds bare method names without their service, so a method of the same name in another
    /// service would be open too.
    /// </summary>
    static readonly HashSet<string> open =
    [
        nameof(PlatformEndpoint.CheckVersion), nameof(PlatformEndpoint.GenerateUuid), nameof(PlatformEndpoint.GetLocalizationData),
        nameof(PlatformEndpoint.GetSpecData), nameof(PlatformEndpoint.Login), nameof(PlatformEndpoint.CheckAuthState),
        nameof(PlatformEndpoint.CheckInspector), nameof(GameEndpoint.CheckRegistration),
    ];

    public override async Task<TResponse> UnaryServerHandler<TRequest, TResponse>(TRequest request, ServerCallContext context,
        UnaryServerMethod<TRequest, TResponse> continuation)
    {
        bool forGuild = context.Method.Contains(nameof(GuildService));
        TResponse reply;
        int status;
        try
        {
            (reply, status) = await database.Change(() => Answer((IMessage)request, context, forGuild, () => continuation(request, context)));
        }
        catch (Refusal refusal)
        {
            (reply, status) = (Activator.CreateInstance<TResponse>(), refusal.Code);
        }
        catch (Exception error)
        {
            // Only unexpected errors are logged with their stack; a Refusal is an ordinary answer
            // and gets just the line below.
            log.LogError(error, "{Method} failed", context.Method);
            reply = Activator.CreateInstance<TResponse>();
            status = forGuild ? (int)GuildErrorCode.CommonInternalError : (int)GameErrorCodes.InvalidSituation;
        }

        if (status != Success) log.LogInformation("{Method} refused: {Status}", context.Method, status);
        var message = (IMessage)reply;
        var envelope = new CommonResponseData { StatusCode = status, Timestamp = (int)clock.GetUtcNow().ToUnixTimeSeconds() };
        message.Descriptor.FindFieldByNumber(Envelope).Accessor.SetValue(message, envelope);
        return reply;
    }

    async Task<(TResponse Reply, int Status)> Answer<TResponse>(IMessage request, ServerCallContext context, bool forGuild,
        Func<Task<TResponse>> answer) where TResponse : class
    {
        // Keeps what follows the last slash, so "/some.Service/Login" becomes "Login". Open calls
        // get neither a caller uid nor a kept reply.
        if (open.Contains(context.Method[(context.Method.LastIndexOf('/') + 1)..])) return (await answer(), Success);

        var (uid, run) = tokens.Owner(context.RequestHeaders.GetValue("access-token"));
        var envelope = (IMessage?)request.Descriptor.FindFieldByNumber(Envelope).Accessor.GetValue(request);
        if (uid == 0 || NamesAnother(envelope, uid) || NamesAnother(request, uid)) throw Stranger(forGuild);

        context.Admit(uid);
        // The account checks sit inside the callback, so they run together with the method when
        // Once invokes it.
        return await replies.Once(uid, context.RequestHeaders.GetValue("request-id"), () =>
        {
            if (!accounts.IsActive(uid)) throw Stranger(forGuild);
            if (run != accounts.RunOf(uid)) throw new Refusal((int)UniversalResponseCode.AuthDuplicatedLogin, "The account has been opened elsewhere.");
            return answer();
        });
    }

    /// <summary>
    /// A missing message, a missing uid field or a uid of 0 names nobody and passes; for caller 7,
    /// a 7 passes and an 8 doesn't.
    /// </summary>
    static bool NamesAnother(IMessage? message, int uid) =>
        message?.Descriptor.FindFieldByName("uid")?.Accessor.GetValue(message) is int named and not 0 && named != uid;

    static Refusal Stranger(bool forGuild) => forGuild ? new Refusal(GuildErrorCode.CommonPermissionDenied) : new Refusal(GameErrorCodes.GetUserinfoFailed);
}
