/*
 * Accepts WebSockets of logged-in users and answers the chat events that arrive on them. Serve
 * checks the request, adds the connection to the rooms and runs it until it ends. Each event
 * passes through Handle, which checks the login again, counts the event and calls Answer, all in
 * one database transaction. A client must enter its guild's room first: that sets the connection's
 * guild and returns the team token needed to request messages or send a line.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Thornvale.Server.Contests;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Chat;

/// <summary>Authenticates chat connections and answers their events. A refused event gets a log line and no answer.</summary>
sealed class ChatEndpoint(ServerSettings settings, ChatKeys keys, ChatRooms rooms, Database database, GuildRepository guilds, Tokens tokens,
    Accounts accounts, Appearances appearances, Installation installation, Calendar calendar, ILogger<ChatEndpoint> log)
{
    const int TeamMessage = 3, LongestText = 200, LongestParam = 512;

    /// <summary>A client sends six lines in each of its own seconds, and two of those can overlap one of ours.</summary>
    const int MaxLinesPerSecond = 12, MaxEventsPerSecond = 60;

    /// <summary>By user. Accessed inside transactions only.</summary>
    readonly Dictionary<int, (int Events, int Lines)> counts = [];
    /// <summary>
    /// The calendar second that the counts belong to.
    /// </summary>
    long countedSecond;

    public async Task Serve(HttpContext context)
    {
        var request = context.Request;
        if (request.Path.Value?.TrimEnd('/') != "/socket.io" || request.Query["EIO"] != "4" || !context.WebSockets.IsWebSocketRequest)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        // Every client has the client key, so the user that it signs for must also own the login token.
        var (uid, run) = tokens.Owner(request.Headers["access-token"]);
        // The checks short-circuit, so the database is asked only once the token has a user and
        // the signature names the same one.
        if (uid == 0 || keys.UserOf($"{request.Headers.Authorization}", $"{request.Headers["seed"]}") != uid
            || !await database.InTransaction(() => Task.FromResult(IsLoggedIn(uid, run))))
        {
            log.LogInformation("A chat connection was refused");
            context.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }

        // Refusals must come before this point, because accepting the socket sends the response's
        // status.
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new ChatConnection(socket, uid, keys, settings.SignsChat);
        rooms.Add(connection);
        try
        {
            await connection.Run((name, payload) => Handle(connection, run, name, payload), context.RequestAborted);
        }
        finally
        {
            // Runs however the connection ends, so the rooms don't keep one that is already
            // closed.
            rooms.Remove(connection);
        }
    }

    /// <summary>
    /// The run was fixed when the client connected. Once the account has a different one, the
    /// connection is dropped at its next event.
    /// </summary>
    bool IsLoggedIn(int uid, string run) => accounts.RunOf(uid) == run;

    async Task Handle(ChatConnection connection, string run, string name, string payload)
    {
        try
        {
            await database.InTransaction(() =>
            {
                // The order matters: the rate is counted before the payload is parsed, so
                // malformed and refused events use up the allowance too.
                if (!IsLoggedIn(connection.Uid, run)) connection.Drop();
                else if (!IsWithinRate(connection.Uid, name == "send.message")) connection.EmitBusy();
                else if (ChatJson.Read<Request>(payload) is not { } request || !Answer(connection, name, request))
                    log.LogInformation("A chat event of {Uid} was refused", connection.Uid);
            });
        }
        catch (DatabaseClosedException)
        {
            connection.Drop();
        }
        catch (Exception error) when (DatabaseFile.IsStorageError(error))
        {
            // A storage error keeps the connection and asks the client to retry, whereas a closed
            // database ends it. Other exceptions pass through to ChatConnection.Run and end the
            // connection.
            log.LogError("The chat could not use the database: {Reason}", error.Message);
            connection.EmitBusy();
        }
    }

    bool IsWithinRate(int uid, bool isLine)
    {
        // Counting starts afresh in each second, which also limits the dictionary to users active
        // in it. A user's connections share one entry. The 12th line in a second is accepted and
        // the 13th is answered as busy, as is the 61st event.
        if (countedSecond != calendar.Seconds) counts.Clear();
        countedSecond = calendar.Seconds;
        var (events, lines) = counts.GetValueOrDefault(uid);
        counts[uid] = (++events, isLine ? ++lines : lines);
        return events <= MaxEventsPerSecond && lines <= MaxLinesPerSecond;
    }

    bool Answer(ChatConnection connection, string name, Request request)
    {
        // Handled before the membership lookup, so that a user who has left the guild can still
        // exit the room.
        if (name == "exit.teamchat")
        {
            connection.Guild = 0;
            connection.Emit("exited.teamchat", new { request.TeamId });
            return true;
        }
        if (guilds.MemberOf(connection.Uid) is not { } member) return false;

        switch (name)
        {
            case "enter.teamchat" or "renter.teamchat" when request.TeamId == $"{member.Guild}":
                // HoldsToken compares this value later, so reading and sending are refused until a
                // client has entered.
                connection.Guild = member.Guild;
                var page = rooms.Read(member.Guild, long.MaxValue);
                // The replacement serves both events: enter.teamchat is answered with
                // entered.teamchat, and renter.teamchat with rentered.teamchat.
                connection.Emit(name.Replace("enter.", "entered."), new
                {
                    teamToken = TokenOf(member),
                    expirationTime = ChatConnection.Lifetime,
                    request.TeamId,
                    page.IsLastPage,
                    page.Messages,
                    page.LastMessageTime,
                });
                return true;
            case "req.teamchat.messages" when HoldsToken(connection, member, request):
                connection.Emit("res.teamchat.messages", rooms.Read(member.Guild, request.LastMessageTime));
                return true;
            case "send.message":
                return Say(connection, member, request);
            default:
                return false;
        }
    }

    bool Say(ChatConnection connection, MemberRow member, Request request)
    {
        // The length counts UTF-16 units, so a character outside the basic plane, such as most
        // emoji, takes two of the 200.
        if (request is not { Type: TeamMessage, Text: { Length: <= LongestText } text, Param.ValueKind: JsonValueKind.Object }) return false;
        string json = request.Param.GetRawText();
        // For a line, the team's id and token travel inside Param, so that object is read as a
        // Request of its own. The limit applies to its raw JSON, token included.
        if (json.Length > LongestParam || ChatJson.Read<Request>(json) is not { } room || !HoldsToken(connection, member, room)) return false;

        JsonObject param = [];
        // The token is the sender's own, so it is removed, in any casing, before the parameters
        // are passed on with the line.
        foreach (var property in request.Param.EnumerateObject())
            if (!property.Name.Equals("teamToken", StringComparison.OrdinalIgnoreCase)) param[property.Name] = JsonNode.Parse(property.Value.GetRawText());

        // The name is the account's own, whatever the client claims.
        rooms.Say(member.Guild, member.Uid, appearances.Of(member.Uid).Name, text, param);
        return true;
    }

    /// <summary>
    /// The guild comparison fails after an exit, which sets 0, and after a change of guild until
    /// the client enters again. A missing token is compared as zero bytes against the 64 hex digits
    /// of the real one and fails. FixedTimeEquals keeps the duration from revealing how many
    /// leading characters matched.
    /// </summary>
    bool HoldsToken(ChatConnection connection, MemberRow member, Request request) =>
        connection.Guild == member.Guild && request.TeamId == $"{member.Guild}"
        && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(request.TeamToken ?? ""), Encoding.UTF8.GetBytes(TokenOf(member)));

    /// <summary>Derived from the membership, so a line sent right after a reconnection, with the token of the old connection, is accepted.</summary>
    string TokenOf(MemberRow member) =>
        Convert.ToHexString(HMACSHA256.HashData(installation.Key, Encoding.UTF8.GetBytes($"chat {member.Uid} {member.Guild} {member.Joined}")));

    /// <summary>The fields of all client events.</summary>
    sealed record Request(string? TeamId, string? TeamToken, long LastMessageTime, int Type, string? Text, JsonElement Param);
}
