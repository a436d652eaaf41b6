using Google.Protobuf;
using Thornvale.Server.Hosting;

namespace Thornvale.Server.Storage;

/// <summary>
/// Makes requests idempotent. A client retries under the same request id, and the original may still arrive later. The request runs once, and
/// every copy gets the stored reply.
/// </summary>
sealed class ReplyCache(Database database, TimeProvider clock)
{
    const int LongestId = 64;

    /// <summary>How long replies are kept; longer than any request can be in flight.</summary>
    static readonly TimeSpan memory = TimeSpan.FromHours(1);

    /// <summary>One call in so many removes the old replies to its player. That reads all of them, which is too much for each call.</summary>
    const int CleaningInterval = 100;

    int calls;

    /// <param name="id">If null, the request always runs.</param>
    public async Task<(IMessage Reply, int Status)> Once(int uid, string method, string? id, Type replyType, Func<Task<IMessage>> answer)
    {
        if (id is null or { Length: > LongestId }) return (await answer(), CallInterceptor.Success);

        // The same id on another method is another request, with another reply type.
        id = $"{id} {method}";
        if (database.Find<int?>("SELECT status FROM replies WHERE uid = @uid AND id = @id", new { uid, id }) is { } first)
        {
            var again = CallInterceptor.New(replyType);
            again.MergeFrom(database.Find<byte[]>("SELECT reply FROM replies WHERE uid = @uid AND id = @id", new { uid, id }));
            return (again, first);
        }

        var (reply, status) = await Try(replyType, answer);
        long now = clock.GetUtcNow().ToUnixTimeSeconds();
        if (calls++ % CleaningInterval == 0)
            database.Run("DELETE FROM replies WHERE uid = @uid AND at < @since", new { uid, since = now - (long)memory.TotalSeconds });
        database.Run("INSERT INTO replies (uid, id, status, reply, at) VALUES (@uid, @id, @status, @bytes, @now)",
            new { uid, id, status, bytes = reply.ToByteArray(), now });
        return (reply, status);
    }

    /// <summary>Whether the player was served at a time that is still to come: the clock has been ahead. Those replies are kept until then.</summary>
    public bool HasFuture(int uid) =>
        database.Find<bool>("SELECT EXISTS (SELECT 1 FROM replies WHERE uid = @uid AND at > @now)", new { uid, now = clock.GetUtcNow().ToUnixTimeSeconds() });

    /// <summary>Rolls a refusal back but returns it for caching, because a retry might otherwise succeed.</summary>
    async Task<(IMessage Reply, int Status)> Try(Type replyType, Func<Task<IMessage>> answer)
    {
        try
        {
            return (await answer(), CallInterceptor.Success);
        }
        catch (Refusal refusal)
        {
            database.Undo();
            return (CallInterceptor.New(replyType), refusal.Code);
        }
    }
}
