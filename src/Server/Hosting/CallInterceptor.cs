using Google.Protobuf;
using Grpc.Core;
using Grpc.Core.Interceptors;
using Microsoft.Extensions.Logging;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Hosting;

/// <summary>
/// Wraps every call: checks sizes, authenticates the caller, runs the method in one transaction and fills in the response envelope. Errors become status
/// codes, because the client treats a gRPC error as a lost connection and holds back all later calls.
/// </summary>
sealed class CallInterceptor(Database database, Tokens tokens, Accounts accounts, ReplyCache replies, Saves saves, GuildRanking guildRanking,
    TimeProvider clock, ILogger<CallInterceptor> log) : Interceptor
{
    public const int Success = (int)UniversalResponseCode.Success;

    const int Envelope = 1;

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
            if (!RequestLimits.Allows((IMessage)request))
                throw forGuild ? new Refusal(GuildErrorCode.CommonInvalidArgument) : new Refusal(GameErrorCodes.InvalidSituation);
            var caller = tokens.Owner(context.RequestHeaders.GetValue("access-token"));
            if (caller.Uid != 0 && request is UserDataSaveRequest save) context.Attach(saves.Check(caller.Uid, save.UserDataInfos));
            (reply, status) = await database.InTransaction(() => Answer(caller, (IMessage)request, context, forGuild, () => continuation(request, context)));
        }
        catch (Refusal refusal)
        {
            (reply, status) = (Activator.CreateInstance<TResponse>(), refusal.Code);
        }
        catch (DatabaseClosedException)
        {
            // The client keeps its request until the server is back.
            (reply, status) = (Activator.CreateInstance<TResponse>(), (int)UniversalResponseCode.Fail);
        }
        catch (Exception error) when (DatabaseFile.IsStorageError(error))
        {
            // Unlike a refusal, this status makes the client keep the request and retry it.
            log.LogError("{Method} could not use the database: {Reason}", context.Method, error.Message);
            (reply, status) = (Activator.CreateInstance<TResponse>(), (int)UniversalResponseCode.Fail);
        }
        catch (Exception error)
        {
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

    async Task<(TResponse Reply, int Status)> Answer<TResponse>((int Uid, string Run) caller, IMessage request, ServerCallContext context, bool forGuild,
        Func<Task<TResponse>> answer) where TResponse : class
    {
        guildRanking.CloseSeason();
        if (open.Contains(context.Method[(context.Method.LastIndexOf('/') + 1)..])) return (await answer(), Success);

        var (uid, run) = caller;
        if (uid == 0) throw new Refusal(UniversalResponseCode.FailJwtVerify);

        var envelope = (IMessage?)request.Descriptor.FindFieldByNumber(Envelope).Accessor.GetValue(request);
        if (NamesAnother(envelope, uid) || NamesAnother(request, uid)) throw NotAllowed(forGuild);

        context.Admit(uid);
        return await replies.Once(uid, context.Method, context.RequestHeaders.GetValue("request-id"), () =>
        {
            if (accounts.RunOf(uid) is not { } latest) throw NotAllowed(forGuild);
            if (latest != run) throw new Refusal(UniversalResponseCode.AuthDuplicatedLogin);
            return answer();
        });
    }

    static bool NamesAnother(IMessage? message, int uid) =>
        message?.Descriptor.FindFieldByName("uid")?.Accessor.GetValue(message) is int named and not 0 && named != uid;

    static Refusal NotAllowed(bool forGuild) =>
        forGuild ? new Refusal(GuildErrorCode.CommonPermissionDenied) : new Refusal(GameErrorCodes.GetUserinfoFailed);
}
