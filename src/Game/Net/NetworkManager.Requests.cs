using System.Runtime.CompilerServices;
using Google.Protobuf;

namespace Thornvale.Game.Net;

/// <content>The one form of all operations.</content>
public sealed partial class NetworkManager
{
    /// <summary>What the game takes from an answer by itself, before the caller reads it.</summary>
    [Flags]
    enum Takes
    {
        Nothing = 0,
        Time = 1,
        Balances = 2,
        All = Time | Balances,
    }

    /// <summary>Sends a call when its turn has come, and as often as needed.</summary>
    /// <param name="call">One attempt, which hands the answer on.</param>
    /// <param name="isBlock">The player can touch nothing until then.</param>
    /// <returns>The answer; none when the server refused.</returns>
    static async GameTask<TReply?> Request<TReply>(Func<GrpcManager, Action<object?>, GameTask<bool>> call, bool isBlock = true, Takes takes = Takes.All,
        int retries = AUTO_RETRY_COUNT, RequestKind kind = RequestKind.Other, [CallerMemberName] string name = "") where TReply : class
    {
        var request = new NetworkRequestInfo(name, isBlock, retries) { Kind = kind };
        await Send(request, call, takes, false);
        return request.Response as TReply;
    }

    /// <summary>
    /// For calls of the login and the start, which have no operation of their own: they too wait for the network and are repeated.
    /// </summary>
    /// <returns>What the call gave; none when it failed for good.</returns>
    public static async GameTask<T?> RequestPlatform<T>(Func<GrpcManager, GameTask<T>> call, [CallerMemberName] string name = "")
    {
        var request = new NetworkRequestInfo(name, true, AUTO_RETRY_COUNT);
        request.SetAction(async () =>
        {
            var answer = await call(GrpcManager.Instance);
            if (request is { Trouble: null, IsStopped: false }) request.SetResponse(answer);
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
        [CallerMemberName] string name = "") where TReply : class =>
        await Request<TReply>(call, isBlock, takes, name: name) is not null;

    /// <summary>
    /// For a claim that counts as done also after a refusal, which often means that it has been paid: another answer would stop a
    /// chain of missions for good. False only when the rules of the game never got to see it, so that it can be made again.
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
        if (takes.HasFlag(Takes.Time) && Field<CommonResponseData>(reply, "common_response_data") is { } header)
            (stamp, stampedAt) = ((uint)header.Timestamp, Loop.Current.Clock.GetTimestamp()); // Unsigned, to last beyond 2038.
        if (takes.HasFlag(Takes.Balances)) UpdateHardCurrency(Field<HardCurrency>(reply, "hard_currency"));
    }

    static T? Field<T>(IMessage message, string name) where T : class => message.Descriptor.FindFieldByName(name)?.Accessor.GetValue(message) as T;
}
