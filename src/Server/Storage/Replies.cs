using System.Collections.Concurrent;
using System.Security.Cryptography;
using Google.Protobuf;
using Grpc.Core;

namespace Thornvale.Server.Storage;

/// <summary>
/// A client that lost a reply sends its request again, byte for byte. It gets the reply of the first time, so that
/// nothing is paid twice. A reply that went out makes the next equal request a new wish, such as one more draw.
/// </summary>
sealed class Replies(Database database, TimeProvider clock)
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

    readonly ConcurrentDictionary<(int Uid, string Method), byte[]> delivered = [];

    public async Task<TResponse> Once<TResponse>(int uid, IMessage request, ServerCallContext context, Func<Task<TResponse>> answer)
    {
        string method = context.Method;
        byte[] print = SHA256.HashData(request.ToByteArray());
        if (Lost(uid, method, print) is { } lost)
        {
            var again = Activator.CreateInstance<TResponse>();
            ((IMessage)again!).MergeFrom(lost);
            WatchDelivery(uid, print, context);
            return again;
        }

        long before = database.Changes;
        var reply = await answer();
        if (database.Changes == before) return reply;

        delivered.TryRemove((uid, method), out _);
        database.Run("INSERT OR REPLACE INTO replies (uid, method, request, reply, at) VALUES (@uid, @method, @print, @bytes, @now)",
            new { uid, method, print, bytes = ((IMessage)reply!).ToByteArray(), now = clock.GetUtcNow().ToUnixTimeSeconds() });
        WatchDelivery(uid, print, context);
        return reply;
    }

    /// <summary>A client that logs in has no request left to repeat.</summary>
    public void Forget(int uid) => database.Run("DELETE FROM replies WHERE uid = @uid", new { uid });

    byte[]? Lost(int uid, string method, byte[] print)
    {
        if (delivered.TryGetValue((uid, method), out byte[]? last) && last.AsSpan().SequenceEqual(print)) return null;

        return database.Find<byte[]>("SELECT reply FROM replies WHERE uid = @uid AND method = @method AND request = @print AND at >= @since",
            new { uid, method, print, since = (clock.GetUtcNow() - patience).ToUnixTimeSeconds() });
    }

    void WatchDelivery(int uid, byte[] print, ServerCallContext context)
    {
        var http = context.GetHttpContext();
        http.Response.OnCompleted(() =>
        {
            if (!context.CancellationToken.IsCancellationRequested && !http.RequestAborted.IsCancellationRequested)
                delivered[(uid, context.Method)] = print;
            return Task.CompletedTask;
        });
    }
}
