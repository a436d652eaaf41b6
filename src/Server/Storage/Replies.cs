using Google.Protobuf;
using Thornvale.Server.Hosting;

namespace Thornvale.Server.Storage;

/// <summary>
/// A client that got no answer asks again under the same id, and its first request may arrive after all, even behind later
/// ones. What they ask for is done once, and all of them get the same answer.
/// </summary>
sealed class Replies(Database database, TimeProvider clock)
{
    const int LongestId = 64;

    /// <summary>No request is on its way for longer.</summary>
    static readonly TimeSpan memory = TimeSpan.FromHours(1);

    sealed record Row(long Status, byte[] Reply);

    /// <param name="id">Without one, the request is taken for a new one.</param>
    public async Task<(TResponse Reply, int Status)> Once<TResponse>(int uid, string? id, Func<Task<TResponse>> answer) where TResponse : class
    {
        if (id is null or { Length: > LongestId }) return (await answer(), CallGate.Success);

        if (database.Find<Row>("SELECT status, reply FROM replies WHERE uid = @uid AND id = @id", new { uid, id }) is { } first)
        {
            var again = Activator.CreateInstance<TResponse>();
            ((IMessage)again).MergeFrom(first.Reply);
            return (again, (int)first.Status);
        }

        long before = database.Changes;
        var (reply, status) = await Try(answer);
        // What only reads may be asked again.
        if (status == CallGate.Success && database.Changes == before) return (reply, status);

        long now = clock.GetUtcNow().ToUnixTimeSeconds();
        database.Run("DELETE FROM replies WHERE uid = @uid AND at < @since", new { uid, since = now - (long)memory.TotalSeconds });
        database.Run("INSERT INTO replies (uid, id, status, reply, at) VALUES (@uid, @id, @status, @bytes, @now)",
            new { uid, id, status, bytes = ((IMessage)reply).ToByteArray(), now });
        return (reply, status);
    }

    /// <summary>A refusal takes back what was done, but is remembered: later the same thing might be possible.</summary>
    async Task<(TResponse Reply, int Status)> Try<TResponse>(Func<Task<TResponse>> answer)
    {
        database.Run("SAVEPOINT attempt");
        try
        {
            return (await answer(), CallGate.Success);
        }
        catch (Refusal refusal)
        {
            database.Run("ROLLBACK TO attempt");
            return (Activator.CreateInstance<TResponse>(), refusal.Code);
        }
    }
}
