/*
 * Checks the chat port with hand-made Socket.IO packets, so that refusals of forged or malformed
 * input can be tried beside normal talk. A test logs players in, gets a team id from Found and
 * opens a Wire through Connect, which signs the request with the shared client key and then takes
 * the connection's own key from the server. From there Emit signs events with that key, and
 * Receive unpacks the replies in the order of their arrival. Say needs the team token that Enter
 * returns.
 */
using System.Buffers.Text;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Thornvale.Server.Tests;

/// <summary>Speaks the wire protocol itself, as a hostile client would.</summary>
public class ChatTests : ServerTest
{
    /// <summary>
    /// Sign appends Seed to the key, and the server is told the same seed in a header or beside the
    /// token.
    /// </summary>
    const string ClientKey = "abcdefghijklmnopqrstuvwx", Seed = "%seed\\~42";

    private protected override string PrepareContent(string folder)
    {
        Directory.CreateDirectory(Path.Combine(folder, "settings"));
        // These settings mirror Sign and Connect: the client key, the game id in the signed claim,
        // and the pair 2 and 20 that Sign passes to Array.Reverse. A change on one side alone
        // would make the signatures differ.
        File.WriteAllText(Path.Combine(folder, "settings", "Chat.json"),
            $$"""{"GameId": 134, "ClientKey": "{{ClientKey}}", "Scheme": "Bearer", "KeyPermutation": [[2, 20]]}""");
        return base.PrepareContent(folder);
    }

    [Fact]
    public async Task A_connection_needs_the_client_key_and_the_login_of_the_user_that_it_names()
    {
        using var member = await Login();
        using var outsider = await Login();

        await Assert.ThrowsAsync<WebSocketException>(() => Connect(member.Uid, outsider.Token));
        await Assert.ThrowsAsync<WebSocketException>(() => Connect(member.Uid, ""));
        // The wrong key has 24 characters like the real one, so it is refused for its content and
        // not for its length.
        await Assert.ThrowsAsync<WebSocketException>(() => Connect(member.Uid, member.Token, key: new string('x', 24)));
    }

    [Fact]
    public async Task Lines_of_a_clock_that_was_ahead_keep_their_order_and_get_a_time_that_has_come()
    {
        using var master = await Login();
        string teamId = await Found(master);
        foreach (int days in (int[])[0, 365, -365])
        {
            // The jumps add up: the clock is moved to one minute after the start, then to a year
            // and two minutes, then back to three minutes. Sorted by the time of sending, the
            // lines of 365 would come last, yet they are expected in the middle.
            Clock.Now = Clock.Now.AddDays(days).AddMinutes(1);
            await master.Login();
            using var wire = await Connect(master.Uid, master.Token);
            string token = await wire.Enter(teamId);
            foreach (string text in (string[])["hello", "bye"])
            {
                await wire.Say(teamId, token, $"{text} {days}");
                await wire.Receive("recv.message");
            }
            master.RequestId = $"{days}";
            await master.Earn(1);
        }

        using var reader = await Connect(master.Uid, master.Token);
        await reader.Emit("enter.teamchat", new { teamId });
        var lines = (await reader.Receive("entered.teamchat"))["messages"]!.AsArray();
        Assert.Equal(["hello 0", "bye 0", "hello 365", "bye 365", "hello -365", "bye -365"], lines.Select(static line => (string)line!["text"]!));
        // Lines sent while the clock was a year ahead must show a time that the corrected clock
        // has reached, give or take a second.
        Assert.All(lines, line => Assert.InRange((long)line!["creationTime"]!, 0, Clock.Now.AddSeconds(1).ToUnixTimeMilliseconds()));
    }

    [Fact]
    public async Task Outsiders_and_former_members_neither_read_nor_write()
    {
        using var master = await Login();
        using var member = await Login();
        using var outsider = await Login();
        string teamId = await Found(master);
        await member.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = int.Parse(teamId) });
        await outsider.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = 1 });
        using Wire first = await Connect(master.Uid, master.Token), second = await Connect(member.Uid, member.Token);
        using var third = await Connect(outsider.Uid, outsider.Token);
        string masterToken = await first.Enter(teamId), memberToken = await second.Enter(teamId);

        await master.Ask<GuildKickResponse>(new GuildKickRequest { TargetUid = member.Uid });
        Assert.Equal(member.Uid, (int)(await second.Receive("recv.message"))["param"]!["targetUserId"]!);
        // The master gets the notice of the kick too. It is read here, or it would be taken for
        // the first line below.
        await first.Receive("recv.message");

        // The kicked member tries the token from its time in the guild, the outsider the one that
        // was given to the master.
        foreach (var (wire, teamToken) in new[] { (second, memberToken), (third, masterToken) })
        {
            await wire.Emit("enter.teamchat", new { teamId });
            await wire.Emit("req.teamchat.messages", new { teamId, teamToken, lastMessageTime = long.MaxValue });
            await wire.Say(teamId, teamToken, "let me in");
        }
        // None of these three may be passed on: a wrong team token, a text of 201 characters, an
        // event without a signature. Since Receive takes the very next packet, finding "secret"
        // there shows that nothing was sent for them.
        await first.Say(teamId, "forged", "wrong token");
        await first.Say(teamId, masterToken, new string('x', 201));
        await first.Send("""42["send.message",{"type":3,"text":"unsigned"}]""");
        await first.Say(teamId, masterToken, "secret");

        var line = await first.Receive("recv.message");
        Assert.Equal(("secret", master.Uid), ((string)line["text"]!, (int)line["gameUserId"]!));
        Assert.DoesNotContain(masterToken, line.ToJsonString());
        foreach (var wire in new[] { second, third })
        {
            // Events are answered in order, so this answer comes first only if nothing else was sent.
            await wire.Emit("exit.teamchat", new { teamId });
            await wire.Receive("exited.teamchat");
        }
        await first.Emit("enter.teamchat", new { teamId });
        // The history holds one line although the kick was announced as a message too, so that
        // notice is not kept in it.
        Assert.Single((await first.Receive("entered.teamchat"))["messages"]!.AsArray());
    }

    [Fact]
    public async Task A_flood_is_turned_away_and_an_oversized_packet_ends_the_connection()
    {
        using var master = await Login();
        string teamId = await Found(master);
        using var wire = await Connect(master.Uid, master.Token);
        string token = await wire.Enter(teamId);

        // The thirteen lines are sent without waiting for an answer. Twelve come back, and the
        // thirteenth gets the error.
        for (int i = 0; i < 13; i++) await wire.Say(teamId, token, "spam");
        for (int i = 0; i < 12; i++) await wire.Receive("recv.message");
        Assert.Equal(503, (int)(await wire.Receive("error.message"))["status"]!);

        await wire.Send("42" + new string(' ', 9000));
        // Read throws when the connection is cut without a closing handshake. An orderly close
        // would yield an empty text and fail the test.
        await Assert.ThrowsAsync<WebSocketException>(() => wire.Read());
    }

    [Theory, InlineData("\"x\":\"\\ud800\""), InlineData("\"\\ud800\":1"), InlineData(null)]
    public async Task A_line_that_no_client_could_read_is_refused(string? field)
    {
        // Attributes take constants only, so null selects the nested case. The payload object, its
        // param and 62 arrays reach a depth of 64, the default limit of JsonDocument: it still
        // parses here, but wrapped in one more object it would not.
        field ??= $"\"x\":{new string('[', 62)}{new string(']', 62)}";
        using var master = await Login();
        string teamId = await Found(master);
        using var wire = await Connect(master.Uid, master.Token);
        string teamToken = await wire.Enter(teamId);

        await wire.Emit("send.message", JsonDocument.Parse($$$"""{"type":3,"text":"hello","param":{"teamToken":"{{{teamToken}}}","teamId":"{{{teamId}}}",{{{field}}}}}"""));
        // The answer to entering has to be the next event, so the line was neither sent back nor
        // stored.
        await wire.Emit("enter.teamchat", new { teamId });
        Assert.Empty((await wire.Receive("entered.teamchat"))["messages"]!.AsArray());
    }

    static async Task<string> Found(TestClient master) => $"{(await master.FoundGuild()).GuildId}";

    /// <summary>
    /// Joins three parts with dots, the last being the HMAC-SHA256 of the first two. Its key is the
    /// lowercase hex text, 32 characters long, of an HMAC-MD5 that is keyed with the permuted key
    /// and seed.
    /// </summary>
    static string Sign(object payload, string key)
    {
        byte[] material = Encoding.ASCII.GetBytes(key + Seed);
        // Reverses 20 bytes from index 2. In the client key "ab" and "wx" stay, and "cde...tuv"
        // between them becomes "vut...edc". Key and seed together need at least 22 bytes, or this
        // throws.
        Array.Reverse(material, 2, 20);
        byte[] derived = Encoding.ASCII.GetBytes(Convert.ToHexStringLower(HMACMD5.HashData(material, ReadOnlySpan<byte>.Empty)));
        // A JsonDocument goes out with its text untouched, which keeps the odd escapes that a test
        // puts into it.
        string content = "e30." + Base64Url.EncodeToString(payload is JsonDocument raw ? Encoding.UTF8.GetBytes(raw.RootElement.GetRawText()) : JsonSerializer.SerializeToUtf8Bytes(payload));
        return $"{content}.{Base64Url.EncodeToString(HMACSHA256.HashData(derived, Encoding.ASCII.GetBytes(content)))}";
    }

    /// <summary>
    /// A refused handshake surfaces as a WebSocketException from ConnectAsync. Then the order is
    /// fixed: the server opens, the client sends 40, the server confirms, and "connected" brings
    /// the key that Emit signs with.
    /// </summary>
    async Task<Wire> Connect(int uid, string? accessToken, string key = ClientKey)
    {
        var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("authorization", $"Bearer {Sign(new { gameId = "134", gameUserId = uid }, key)}");
        socket.Options.SetRequestHeader("seed", Seed);
        socket.Options.SetRequestHeader("access-token", accessToken);
        await socket.ConnectAsync(new Uri($"ws://127.0.0.1:{Server.ChatPort}/socket.io/?EIO=4&transport=websocket"), default);

        var wire = new Wire(socket);
        Assert.StartsWith("0{", await wire.Read());
        await wire.Send("40");
        Assert.StartsWith("40{", await wire.Read());
        wire.Key = (string)(await wire.Receive("connected"))["k"]!;
        return wire;
    }

    sealed class Wire(ClientWebSocket socket) : IDisposable
    {
        public string Key { get; set; } = "";

        public Task Send(string packet) => socket.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, true, default);

        public Task Emit(string name, object payload) => Send("42" + JsonSerializer.Serialize(new object[] { name, new { s = Seed, t = Sign(payload, Key) } }));

        public Task Say(string teamId, string teamToken, string text) => Emit("send.message", new { type = 3, text, param = new { teamToken, teamId } });

        public async Task<string> Enter(string teamId)
        {
            await Emit("enter.teamchat", new { teamId });
            return (string)(await Receive("entered.teamchat"))["teamToken"]!;
        }

        /// <summary>
        /// Takes one receive for one packet, so replies have to fit into 16 KiB. After 15 seconds
        /// of silence the test fails with the name of what it awaited instead of hanging.
        /// </summary>
        public async Task<string> Read(string awaited = "a packet")
        {
            byte[] buffer = new byte[16 * 1024];
            var receiving = socket.ReceiveAsync(buffer, default);
            if (await Task.WhenAny(receiving, Task.Delay(TimeSpan.FromSeconds(15))) != receiving) Assert.Fail($"Never came: {awaited}");
            return Encoding.UTF8.GetString(buffer, 0, (await receiving).Count);
        }

        /// <summary>Asserts that this is the next event.</summary>
        public async Task<JsonNode> Receive(string name)
        {
            // Drops the leading 42 and parses the array of name and payload. A payload with "t"
            // carries its data in the middle part of that token, and one without it is returned as
            // it is.
            var packet = JsonNode.Parse((await Read(name))[2..])!;
            Assert.Equal(name, (string?)packet[0]);
            return (string?)packet[1]!["t"] is { } token ? JsonNode.Parse(Base64Url.DecodeFromChars(token.Split('.')[1]))! : packet[1]!;
        }

        public void Dispose() => socket.Dispose();
    }
}
