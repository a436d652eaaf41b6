/*
 * Runs a call that EndpointMethods has received and returns a reply whose envelope holds the
 * status. The public Answer checks the request's size and reads the token, then opens a
 * transaction in which the private Answer checks the caller and invokes the method. Failures are
 * caught outside the transaction and become empty replies of the type named by CallKind, so status
 * codes are the only way a caller learns of them.
 */
using Google.Protobuf;
using Grpc.Core;
using Microsoft.Extensions.Logging;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Hosting;

/// <summary>
/// Wraps every call: checks sizes, authenticates the caller, runs the method in one transaction and fills in the response envelope. Errors become status
/// codes, because the client treats a gRPC error as a lost connection and holds back all later calls.
/// </summary>
sealed class CallInterceptor(Database database, Tokens tokens, Accounts accounts, ReplyCache replies, IEnumerable<IBeforeCall> preparations,
    TimeProvider clock, ILogger<CallInterceptor> log)
{
    public const int Success = (int)UniversalResponseCode.Success;

    public async Task<IMessage> Answer(IMessage request, ServerCallContext context, CallKind kind, Func<Task<IMessage>> method)
    {
        IMessage reply;
        int status;
        try
        {
            // Comes before the token and the transaction, so an oversized request costs no
            // database work.
            if (!RequestLimits.Allows(request))
                throw kind.IsOfGuild ? new Refusal(GuildErrorCode.CommonInvalidArgument) : new Refusal(GameErrorCodes.InvalidSituation);
            var caller = tokens.Owner(context.RequestHeaders.GetValue("access-token"));
            (reply, status) = await database.InTransaction(() => Answer(caller, request, context, kind, method));
        }
        catch (Refusal refusal)
        {
            (reply, status) = (New(kind.Reply), refusal.Code);
        }
        catch (DatabaseClosedException)
        {
            // The client keeps its request until the server is back.
            (reply, status) = (New(kind.Reply), (int)UniversalResponseCode.Fail);
        }
        catch (Exception error) when (DatabaseFile.IsStorageError(error))
        {
            // Unlike a refusal, this status makes the client keep the request and retry it.
            log.LogError("{Method} could not use the database: {Reason}", context.Method, error.Message);
            (reply, status) = (New(kind.Reply), (int)UniversalResponseCode.Fail);
        }
        catch (Exception error)
        {
            // The order of the catches matters: storage errors and a closed database are handled
            // above with Fail, and what arrives here gets a status specific to the service.
            log.LogError(error, "{Method} failed", context.Method);
            reply = New(kind.Reply);
            status = kind.IsOfGuild ? (int)GuildErrorCode.CommonInternalError : (int)GameErrorCodes.InvalidSituation;
        }

        if (status != Success) log.LogInformation("{Method} refused: {Status}", context.Method, status);
        reply.SetField(new CommonResponseData { StatusCode = status, Timestamp = (int)clock.GetUtcNow().ToUnixTimeSeconds() });
        return reply;
    }

    /// <summary>
    /// Needs a parameterless constructor, which generated messages have. EndpointMethods also uses
    /// it to create requests before parsing them.
    /// </summary>
    public static IMessage New(Type message) => (IMessage)Activator.CreateInstance(message)!;

    async Task<(IMessage Reply, int Status)> Answer((int Uid, string Run) caller, IMessage request, ServerCallContext context, CallKind kind,
        Func<Task<IMessage>> method)
    {
        // Runs for open calls as well, inside the transaction and ahead of the method.
        foreach (var preparation in preparations) preparation.Prepare();
        if (kind.IsOpen) return (await method(), Success);

        var (uid, run) = caller;
        if (uid == 0) throw new Refusal(UniversalResponseCode.FailJwtVerify);

        // The uid may stand in the common parameters or in the request itself, so both are
        // compared with the token's.
        if (NamesAnother(request.GetField<CommonRequestParam>(), uid) || NamesAnother(request, uid)) throw NotAllowed(kind);

        // Must precede the method: endpoints read the caller with context.Uid(), which fails if no
        // uid was admitted.
        context.Admit(uid);
        return kind.IsReading
            ? (await AnswerLatestRun(), Success)
            : await replies.Once(uid, context.Method, context.RequestHeaders.GetValue("request-id"), kind.Reply, AnswerLatestRun);

        // Passed on as a callback so that the run is compared when the method is about to execute.
        // No run at all is refused as not allowed, a different one as a login elsewhere.
        Task<IMessage> AnswerLatestRun()
        {
            if (accounts.RunOf(uid) is not { } latest) throw NotAllowed(kind);
            if (latest != run) throw new Refusal(UniversalResponseCode.AuthDuplicatedLogin);
            return method();
        }
    }

    /// <summary>
    /// Looks for a property called Uid by reflection; a missing message, a missing property or a
    /// value of 0 counts as naming nobody.
    /// </summary>
    static bool NamesAnother(IMessage? message, int uid) =>
        message?.GetType().GetProperty("Uid")?.GetValue(message) is int named and not 0 && named != uid;

    static Refusal NotAllowed(CallKind kind) =>
        kind.IsOfGuild ? new Refusal(GuildErrorCode.CommonPermissionDenied) : new Refusal(GameErrorCodes.GetUserinfoFailed);
}
