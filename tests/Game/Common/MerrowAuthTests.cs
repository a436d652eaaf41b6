/*
 * Checks how MerrowAuth fetches, validates and holds a player's token, and how WebRequest treats
 * addresses and textures. Requests go over loopback to FakeServer, which answers on another thread
 * while RunUntil steps the game until the result is there. The constructor subscribes to the three
 * events, and the token tests compare the order in which they were written to seen. Asset must be
 * set before SetUID, because the server's address comes from it.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Thornvale.Game.Tests.Common;

public sealed class MerrowAuthTests : GameTest
{
    readonly List<string> seen = [];

    public MerrowAuthTests()
    {
        MerrowAuth.OnUID += uid => seen.Add($"uid {uid}");
        MerrowAuth.OnAuth += data => seen.Add(data.BearerJWT);
        MerrowAuth.OnAuthClear += () => seen.Add("clear");
    }

    [Fact]
    public void Server_that_fails_at_first_is_asked_again()
    {
        // The first two requests get a 503 and the third succeeds. The failures raise no event, so
        // seen holds one uid and one token.
        using var server = new FakeServer(failures: 2);
        MerrowAuth.Asset = server.Asset;
        Step();
        MerrowAuth.SetUID(7);
        RunUntil(() => MerrowAuth.AuthData is not null);

        Assert.Equal(["uid 7", "Bearer for 7"], seen);
        Assert.Equal("""{"token":"app","extra_param":{"uid":7}}""", server.Bodies.First());
        Assert.Equal("2027-01-31T00:00:00Z", MerrowAuth.AuthData!.GetSpecOptionValue("until"));
        Assert.Null(MerrowAuth.AuthData.GetSpecOptionValue("other"));

        seen.Clear();
        MerrowAuth.SetUID(7); // no change: nothing happens
        // A handler added while a token is held is called at once, and the earlier handler is not
        // called again.
        MerrowAuth.OnAuth += data => seen.Add("late " + data.JWT);
        Assert.Equal(["late for 7"], seen);
    }

    [Fact]
    public void Answer_for_an_earlier_player_does_not_count()
    {
        using var server = new FakeServer();
        MerrowAuth.Asset = server.Asset;
        Step();
        MerrowAuth.SetUID(1);
        MerrowAuth.SetUID(2);
        // Waiting for both bodies proves that the request for player 1 was really sent; its token
        // must still not appear in seen.
        RunUntil(() => server.Bodies.Count == 2 && MerrowAuth.AuthData is not null);
        Assert.Equal(["uid 1", "uid 2", "Bearer for 2"], seen);

        seen.Clear();
        // Player 0 means nobody: the held token is cleared and no new one is awaited.
        MerrowAuth.SetUID(0);
        Assert.Equal(["uid 0", "clear"], seen);
        Assert.Null(MerrowAuth.AuthData);
    }

    /// <summary>
    /// The app id must be a number that fits an int, which 3000000000 does not, and the option list
    /// must be present, though it may be empty. Odd entries inside the list, such as 5 or an object
    /// as value, do not spoil the answer.
    /// </summary>
    [Theory]
    [InlineData("""{"data":{"app_id":1,"jwt":"x","spec_option":[{"option_id":"a"},5]}}""", true)]
    [InlineData("""{"data":{"app_id":"1","jwt":"x","spec_option":[]}}""", false)]
    [InlineData("""{"data":{"app_id":1,"jwt":"x"}}""", false)]
    [InlineData("""{"data":{"app_id":1,"jwt":"x","spec_option":[{"option_id":"a","option_value":{}}]}}""", true)]
    [InlineData("""{"data":{"app_id":3000000000,"jwt":"x","spec_option":[]}}""", false)]
    [InlineData("<html>", false)]
    [InlineData("", false)]
    public void Answer_must_be_complete(string json, bool isValid) => Assert.Equal(isValid, MerrowAuth.SetAuthJson(json));

    [Fact]
    public void An_empty_answer_keeps_the_held_token()
    {
        Assert.True(MerrowAuth.SetAuthJson("""{"data":{"app_id":1,"jwt":"held","spec_option":[]}}"""));
        Assert.False(MerrowAuth.SetAuthJson(""));
        Assert.Equal("held", MerrowAuth.AuthData?.JWT);
    }

    [Fact]
    public void Addresses()
    {
        Assert.Equal("https://example.com/v1/auth", AuthConvert.CombineUri("https://example.com//", "/v1/", "\\auth"));
        ExpectError("must be reached by https");
        // Refused with an error because the host is remote; the fake server's plain http address
        // on loopback is accepted.
        _ = Game.Common.WebRequest.Get("http://example.com");
        Play(.1f);
    }

    [Fact]
    public void A_texture_is_decoded_only_from_a_successful_download()
    {
        using var server = new FakeServer(failures: 1);
        // Makes an image of any bytes, even the server's JSON. The missing texture of the first
        // response therefore shows that the decoder's result is not used after a 503.
        Game.Common.WebRequest.ImageDecoder = static _ => new RawImage(1, 1, new byte[4]);
        List<ResponseGetTexture> responses = [];
        _ = Guard.Run("Downloads", async () =>
        {
            // One download after the other, so the first one meets the single failure.
            for (int i = 0; i < 2; i++) responses.Add(await Game.Common.WebRequest.GetTexture(server.Asset.UrlDev));
        });
        RunUntil(() => responses.Count == 2);
        Assert.Equal([(false, 503, false), (true, 200, true)], responses.Select(static one => (one.Success, (int)one.ResponseCode, one.Texture is not null)));
    }

    void RunUntil(Func<bool> condition)
    {
        // Gives up after 5 seconds; the condition is then tested once more, so a timeout fails the
        // test.
        for (long end = Environment.TickCount64 + 5000; !condition() && Environment.TickCount64 < end;) Step();
        Assert.True(condition());
    }

    /// <summary>Answers on another thread, as a server does.</summary>
    sealed class FakeServer : IDisposable
    {
        const string Answer = """{"data":{"app_id":1,"jwt":"for UID","spec_option":[{"option_id":"until","option_value":"2027-01-31T00:00:00Z"}]}}""";

        /// <summary>
        /// Port 0 lets the system pick a free port, which is why the address is read only after
        /// Start.
        /// </summary>
        readonly TcpListener listener = new(IPAddress.Loopback, 0);
        int failures;

        public FakeServer(int failures = 0)
        {
            this.failures = failures;
            listener.Start();
            string address = $"http://{listener.LocalEndpoint}/";
            Asset = new AuthAsset { Token = "app", UrlDev = address, UrlProduction = address };
            _ = Task.Run(Serve);
        }

        public AuthAsset Asset { get; }
        public ConcurrentQueue<string> Bodies { get; } = [];

        /// <summary>
        /// Stopping the listener makes the waiting accept throw, which ends the loop in Serve.
        /// </summary>
        public void Dispose() => listener.Stop();

        /// <summary>
        /// A GET has no body and ends with the blank line. Other requests are taken as complete at
        /// "}}", which closes extra_param and the whole document, so the body must keep that shape.
        /// </summary>
        static bool IsComplete(string request) => request.EndsWith(request.StartsWith("GET") ? "\r\n\r\n" : "}}");

        async Task Serve()
        {
            while (true)
            {
                using var client = await listener.AcceptTcpClientAsync();
                var stream = client.GetStream();
                var request = new StringBuilder();
                var buffer = new byte[4096];
                while (!IsComplete(request.ToString())) request.Append(Encoding.UTF8.GetString(buffer, 0, await stream.ReadAsync(buffer)));

                string body = request.ToString().Split("\r\n\r\n")[1];
                Bodies.Enqueue(body);
                // The digits of the body are taken as the player's id: uid 7 gives "for 7". This
                // holds only while the token in the asset has no digit.
                string answer = Answer.Replace("UID", string.Concat(body.Where(char.IsDigit)));
                // Counts down with each request: 2 gives 503, 503 and then 200. Clients are served
                // one at a time, so the counter needs no lock.
                string status = failures-- > 0 ? "503 Busy" : "200 OK";
                // The length is counted in characters, which equals the bytes because the answer
                // is plain ASCII.
                await stream.WriteAsync(Encoding.UTF8.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {answer.Length}\r\nConnection: close\r\n\r\n{answer}"));
            }
        }
    }
}
