/*
 * Drives the chat client through a socket that sends nothing over the network. The constructor
 * connects, but the client counts as connected only after Greet delivers the server's greeting,
 * and it can write to a team only after EnterRoom, so tests call them in this order. Play lets
 * time pass for rate limits, renewals and reconnects. FakeSocket records what the client sends and
 * the seed of each opening, and Deliver and Break play the server's side.
 */
using System.Text;
using Newtonsoft.Json.Linq;
using Thornvale.Game.Net.Chat;
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Tests.Net;

public sealed class ChatClientTests : GameTest
{
    const string Key = "0123456789abcdef0123456789abcdef";

    readonly FakeSocket socket = new();
    readonly QuillfenChatImpl chat;

    public ChatClientTests()
    {
        chat = new QuillfenChatImpl(new QuillfenChatOption { Url = "http://localhost", GameId = 134, UserId = 7 }, socket);
        chat.Connect();
    }

    [Fact]
    public void Tokens_are_standard_HS256_and_refuse_any_change()
    {
        const string Payload = """{"sub":"1234567890","name":"John Doe","iat":1516239022}""";
        string token = JWTHelper.Encode(Payload, "your-256-bit-secret");

        // The signature covers header and payload, so this known value also fixes the exact bytes
        // of both.
        Assert.EndsWith(".SflKxwRJSMeKKF2QT4fwpMeJf36POk6yJV_adQssw5c", token);
        Assert.Equal(Payload, JWTHelper.Decode(token, "your-256-bit-secret"));
        Assert.Equal("JWT Invalid signature", Assert.Throws<FormatException>(() => JWTHelper.Decode(token, "another")).Message);
        // Cuts the token right after its last dot: an empty signature is refused like a wrong one.
        Assert.Throws<FormatException>(() => JWTHelper.Decode(token[..(token.LastIndexOf('.') + 1)], "your-256-bit-secret"));

        var info = ObfuscationInfo.Create(Encoding.UTF8.GetBytes(Key));
        // Wrapping replaces the exp of 1 with a fresh expiry. Taking one bound before it and one
        // after keeps the check true if the clock ticks in between. The text must remain a string,
        // although Json.NET turns such dates into date values by default.
        int earliest = JWTHelper.GetExpired();
        var unwrapped = Obfuscation.DeobfuscationJObject(Obfuscation.ObfuscationFromObject(new { exp = 1, text = "2027-01-06T09:00:00Z" }, info), info.K);
        int expiry = (int)unwrapped["exp"]!;
        Assert.InRange(expiry, earliest, JWTHelper.GetExpired());
        Assert.Equal($$"""{"exp":{{expiry}},"text":"2027-01-06T09:00:00Z"}""", unwrapped.ToString(Newtonsoft.Json.Formatting.None));
    }

    [Fact]
    public void Sending_is_checked_in_order_and_six_lines_pass_in_a_second()
    {
        Assert.Equal(EnumSendResult.ERROR_NOT_CONNECTED, chat.SendTeamMessage("Ivy", "hi"));
        Greet();
        Assert.Equal(EnumSendResult.ERROR_TEAM_NOT_CONNECTED, chat.SendTeamMessage("Ivy", "hi"));
        EnterRoom();
        Assert.Equal(EnumSendResult.ERROR_MESSAGE_EMPTY, chat.SendTeamMessage("Ivy", ""));
        Assert.Equal(EnumSendResult.ERROR_MESSAGE_LIMIT_LENGTH, chat.SendTeamMessage("Ivy", new string('a', 201)));

        // Nine tries within one second, of which six pass. The four refusals before them have not
        // used up any of the allowance.
        Assert.Equal(6, Enumerable.Range(0, 9).Count(_ => chat.SendTeamMessage("Ivy", "hi") == EnumSendResult.SUCCESS));
        // The token and id of the team are those that EnterRoom delivered.
        Assert.Equal("""send.message {"channelId":null,"name":"Ivy","type":3,"text":"hi","param":{"teamToken":"T","teamId":"5"}}""", socket.Sent[^1]);
        Play(1.1f);
        Assert.Equal(EnumSendResult.SUCCESS, chat.SendTeamMessage("Ivy", "hi"));
    }

    [Fact]
    public void Typed_handlers_match_the_exact_class_and_unreadable_events_are_dropped()
    {
        List<string> heard = [];
        chat.OnMessage<ChatTeamMessage>(_ => heard.Add("line"));
        chat.OnAllMessage += message => heard.Add($"all {(int)message.type}");
        chat.OnExitedTeam += team => heard.Add($"kicked {team.isKickout}");
        chat.OnTeamHistory += _ => heard.Add("history");
        Greet();
        EnterRoom();

        // Type 2 and the array reach no handler. Both messages of type 5 reach the general handler
        // but not the one for ChatTeamMessage, and just one of them reports a kick.
        foreach (string json in (string[])["""{"type":3}""", """{"type":2}""", "[]", """{"type":5,"param":{"targetUserId":7}}""",
            """{"type":5,"param":{"targetUserId":7,"targetServerUserId":-1}}"""]) socket.Deliver("recv.message", json);
        // This history comes after the kick and contains a line of type 1; it raises no event.
        socket.Deliver("res.teamchat.messages", """{"messages":[{"type":3},{"type":1}]}""");
        // From this greeting on messages must be wrapped with its key, so both the plain one and
        // the one wrapped with other key bytes are dropped.
        Greet(enc: true);
        socket.Deliver("recv.message", """{"type":3}""");
        socket.Deliver("recv.message", $"{Obfuscation.ObfuscationFromJObject(new JObject { ["type"] = 3 }, ObfuscationInfo.Create(new byte[32]))}");

        Assert.Equal(["line", "all 3", "all 5", "kicked True", "all 5"], heard);
        Assert.Equal("", chat.ConnectedTeamId);
    }

    [Fact]
    public void It_renews_and_reconnects_with_fresh_headers_and_enters_only_a_room_that_it_has_not_left()
    {
        // Renewal starts 60 seconds before the end: the room with 62 seconds is renewed after 2,
        // and the connection with 65 seconds is opened anew after 5. The next greeting then leads
        // back into the room.
        Greet(life: 65);
        EnterRoom(life: 62);
        Play(2.2f);
        Assert.Equal("""renter.teamchat {"teamId":"5"}""", socket.Sent[^1]);
        Play(3.2f);
        Greet();
        Assert.Equal("""enter.teamchat {"teamId":"5"}""", socket.Sent[^1]);

        // The server asks for a pause of 1 to 2 seconds, so 2.1 seconds cover the longest wait.
        // The team is left during the pause, and the new greeting must not enter it again.
        socket.Deliver("error.message", """{"status":503,"body":{"minInterval":1,"maxInterval":2}}""");
        chat.ExitTeam();
        Play(2.1f);
        socket.Sent.Clear();
        Greet();
        Assert.Empty(socket.Sent);

        socket.Break();
        Play(3.1f);
        // One opening each for the start, the renewal, the 503 and the break, all with different
        // seeds. The break raises two events but leads to one opening.
        Assert.Equal(4, socket.Seeds.Distinct().Count());
    }

    /// <summary>
    /// Missing, null or broken text gives the defaults 100 and 1. An empty object is readable, so
    /// its absent fields are plain zeros.
    /// </summary>
    [Theory]
    [InlineData(null, 100, 1), InlineData("null", 100, 1), InlineData("{oops", 100, 1), InlineData("{}", 0, 0)]
    [InlineData("""{"BestStage":7,"main":4}""", 7, 4)]
    public void Texts_of_other_clients_fall_back_only_when_unreadable(string? text, int stage, int symbol) =>
        Assert.Equal((stage, symbol), (new GuildUserMetaData(text).BestStage, stGuildLogo.Parse(text).main));

    void Greet(bool enc = false, int life = 3600) =>
        socket.Deliver("connected", $"{JObject.FromObject(new { connectionId = "c", expirationTime = life, k = Key, enc })}");

    void EnterRoom(int life = 3600) => socket.Deliver("entered.teamchat", $$"""{"teamToken":"T","teamId":"5","expirationTime":{{life}}}""");

    sealed class FakeSocket : IChatSocket
    {
        public event Action<string, string>? Received;

        public event Action<string>? Failed;

        public event Action? Ended;

        public List<string> Sent { get; } = [];

        public List<string> Seeds { get; } = [];

        public void Open(Dictionary<string, string> headers) => Seeds.Add(headers["seed"]);

        /// <summary>
        /// Raises no event, so a close by the client does not look like a lost connection.
        /// </summary>
        public void Close() { }

        public void Emit(string name, string json) => Sent.Add($"{name} {json}");

        public void Deliver(string name, string json) => Received!(name, json);

        public void Break()
        {
            Failed!("broken");
            Ended!();
        }
    }
}
