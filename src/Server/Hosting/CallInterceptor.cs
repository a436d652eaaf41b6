using Google.Protobuf;
using Grpc.Core;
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
    TimeProvider clock, ILogger<CallInterceptor> log)
{
    public const int Success = (int)UniversalResponseCode.Success;

    static readonly HashSet<string> open =
    [
        nameof(PlatformEndpoint.CheckVersion), nameof(PlatformEndpoint.GenerateUuid), nameof(PlatformEndpoint.GetLocalizationData),
        nameof(PlatformEndpoint.GetSpecData), nameof(PlatformEndpoint.Login), nameof(PlatformEndpoint.CheckAuthState),
        nameof(PlatformEndpoint.CheckInspector), nameof(GameEndpoint.CheckRegistration),
    ];

    /// <param name="replyType">What <paramref name="method"/> returns, for the calls that it doesn't answer.</param>
    public async Task<IMessage> Answer(IMessage request, ServerCallContext context, Type replyType, Func<Task<IMessage>> method)
    {
        bool forGuild = context.Method.Contains(nameof(GuildService));
        IMessage reply;
        int status;
        try
        {
            if (!RequestLimits.Allows(request))
                throw forGuild ? new Refusal(GuildErrorCode.CommonInvalidArgument) : new Refusal(GameErrorCodes.InvalidSituation);
            var caller = tokens.Owner(context.RequestHeaders.GetValue("access-token"));
            if (caller.Uid != 0 && request is UserDataSaveRequest save) context.Attach(saves.Check(caller.Uid, save.UserDataInfos));
            (reply, status) = await database.InTransaction(() => Answer(caller, request, context, forGuild, replyType, method));
        }
        catch (Refusal refusal)
        {
            (reply, status) = (New(replyType), refusal.Code);
        }
        catch (DatabaseClosedException)
        {
            // The client keeps its request until the server is back.
            (reply, status) = (New(replyType), (int)UniversalResponseCode.Fail);
        }
        catch (Exception error) when (DatabaseFile.IsStorageError(error))
        {
            // Unlike a refusal, this status makes the client keep the request and retry it.
            log.LogError("{Method} could not use the database: {Reason}", context.Method, error.Message);
            (reply, status) = (New(replyType), (int)UniversalResponseCode.Fail);
        }
        catch (Exception error)
        {
            log.LogError(error, "{Method} failed", context.Method);
            reply = New(replyType);
            status = forGuild ? (int)GuildErrorCode.CommonInternalError : (int)GameErrorCodes.InvalidSituation;
        }

        if (status != Success) log.LogInformation("{Method} refused: {Status}", context.Method, status);
        reply.SetField(new CommonResponseData { StatusCode = status, Timestamp = (int)clock.GetUtcNow().ToUnixTimeSeconds() });
        return reply;
    }

    public static IMessage New(Type message) => (IMessage)Activator.CreateInstance(message)!;

    async Task<(IMessage Reply, int Status)> Answer((int Uid, string Run) caller, IMessage request, ServerCallContext context, bool forGuild, Type replyType,
        Func<Task<IMessage>> method)
    {
        guildRanking.CloseSeasons();
        if (open.Contains(context.Method[(context.Method.LastIndexOf('/') + 1)..])) return (await method(), Success);

        var (uid, run) = caller;
        if (uid == 0) throw new Refusal(UniversalResponseCode.FailJwtVerify);

        if (NamesAnother(request.GetField<CommonRequestParam>(), uid) || NamesAnother(request, uid)) throw NotAllowed(forGuild);

        context.Admit(uid);
        return await replies.Once(uid, context.Method, context.RequestHeaders.GetValue("request-id"), replyType, () =>
        {
            if (accounts.RunOf(uid) is not { } latest) throw NotAllowed(forGuild);
            if (latest != run) throw new Refusal(UniversalResponseCode.AuthDuplicatedLogin);
            return method();
        });
    }

    static bool NamesAnother(IMessage? message, int uid) =>
        message?.GetType().GetProperty("Uid")?.GetValue(message) is int named and not 0 && named != uid;

    static Refusal NotAllowed(bool forGuild) =>
        forGuild ? new Refusal(GuildErrorCode.CommonPermissionDenied) : new Refusal(GameErrorCodes.GetUserinfoFailed);
}
