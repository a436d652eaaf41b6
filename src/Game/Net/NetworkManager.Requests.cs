using System.Runtime.CompilerServices;
using Google.Protobuf;

namespace Thornvale.Game.Net;

/// <content>The steps that all operations share.</content>
public sealed partial class NetworkManager
{
    /// <summary>What is applied from a reply before the caller reads it.</summary>
    [Flags]
    enum Takes
    {
        Nothing = 0,
        Time = 1,
        Balances = 2,
        All = Time | Balances,
    }

    /// <summary>Queues a call and retries it until it completes.</summary>
    /// <param name="call">Makes one attempt and passes the reply to the callback.</param>
    /// <param name="isBlock">Blocks input while the request is queued.</param>
    /// <returns>The reply, or null if the server refused.</returns>
    static async GameTask<TReply?> Request<TReply>(Func<GrpcManager, Action<object?>, GameTask<bool>> call, bool isBlock = true, Takes takes = Takes.All,
        int retries = AUTO_RETRY_COUNT, RequestKind kind = RequestKind.Other, [CallerMemberName] string name = "") where TReply : class
    {
        var request = new NetworkRequestInfo(name, isBlock, retries) { Kind = kind };
        await Send(request, call, takes, false);
        return request.Response as TReply;
    }

    /// <summary>
    /// Queues a login or start-up call that has no operation of its own, so that it also waits for the network and is retried.
    /// </summary>
    /// <returns>The call's result, or the default if it was abandoned.</returns>
    public static async GameTask<T?> RequestPlatform<T>(Func<GrpcManager, GameTask<T>> call, [CallerMemberName] string name = "")
    {
        var request = new NetworkRequestInfo(name, true, AUTO_RETRY_COUNT);
        request.SetAction(async () =>
        {
            var answer = await call(GrpcManager.Instance);
            if (request is { RetryDetail: null, IsStopped: false }) request.SetResponse(answer);
        });
        await Run(request);
        return request.Response is T given ? given : default;
    }

    /// <summary>
    /// The documents are copied when the save's turn comes. A retry with newer ones could record a reward as claimed while its report
    /// still waits behind the save.
    /// </summary>
    static async GameTask<UserDataSaveResponse?> Save(List<UserDataInfo> infos, SaveType saveType, bool isNext, [CallerMemberName] string name = "")
    {
        var request = new NetworkRequestInfo(name, false, AUTO_RETRY_COUNT)
        {
            Kind = RequestKind.Save, OnBegin = () => infos = infos.ConvertAll(static info => info.Clone()),
        };
        await Send(request, (grpc, done) => grpc.SavePlayerData(done, infos, saveType), Takes.All, isNext);
        return request.Response as UserDataSaveResponse;
    }

    /// <summary>Reports currency that the client has granted. No save overtakes the report, and the save after it makes it final.</summary>
    static async GameTask<bool> ReportEarning<TReply>(Func<GrpcManager, Action<object?>, GameTask<bool>> call, bool isBlock,
        [CallerMemberName] string name = "") where TReply : class
    {
        if (await Request<TReply>(call, isBlock, kind: RequestKind.Earning, name: name) is null) return false;
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        return true;
    }

    /// <summary>For calls whose result is only success or failure.</summary>
    static async GameTask<bool> Do<TReply>(Func<GrpcManager, Action<object?>, GameTask<bool>> call, bool isBlock = true, Takes takes = Takes.All,
        RequestKind kind = RequestKind.Other, [CallerMemberName] string name = "") where TReply : class =>
        await Request<TReply>(call, isBlock, takes, kind: kind, name: name) is not null;

    /// <summary>
    /// For a claim that counts as done even after a refusal, which usually means that it was already paid; failing would block a
    /// mission chain forever. Returns false only if the request was abandoned without a verdict, so that it can be claimed again.
    /// </summary>
    static async GameTask<bool> Claim(Func<GrpcManager, Action<object?>, GameTask<bool>> call, [CallerMemberName] string name = "")
    {
        var request = new NetworkRequestInfo(name, true, AUTO_RETRY_COUNT);
        await Send(request, call, Takes.All, false);
        return !request.IsAbandoned;
    }

    static async GameTask Send(NetworkRequestInfo request, Func<GrpcManager, Action<object?>, GameTask<bool>> call, Takes takes, bool isNext)
    {
        request.SetAction(async () => await call(GrpcManager.Instance, request.SetResponse));
        await Run(request, isNext);
        if (request.Response is IMessage message) Instance!.Take(message, takes);
    }

    static async GameTask Run(NetworkRequestInfo request, bool isNext = false)
    {
        var queue = Instance!;
        await (isNext ? queue.AddImmediatelyAndWaitRequest(request) : queue.AddAndWaitRequest(request));
        await queue.DoAndRemoveRequest(request);
    }

    void Take(IMessage reply, Takes takes)
    {
        if (takes.HasFlag(Takes.Time) && reply.GetField<CommonResponseData>() is { } header)
            (stamp, stampedAt) = ((uint)header.Timestamp, Loop.Current.Clock.GetTimestamp()); // Unsigned, to last beyond 2038.
        if (takes.HasFlag(Takes.Balances)) UpdateHardCurrency(reply.GetField<HardCurrency>());
    }
}
