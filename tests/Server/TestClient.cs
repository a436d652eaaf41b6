/*
 * Lets a test call the server with nothing but a request message: the method is looked up by the
 * request's type, the shared envelope goes into field 1, and the bytes are sent with the session
 * headers. Ask, StatusOf and the helpers built on Ask all pass through Call, which leaves the
 * transport to Send. Login or Resume stores the uid and token that later calls carry, so one of
 * them comes before calls that need a session.
 */
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Grpc.Core;
using Grpc.Net.Client;

namespace Thornvale.Server.Tests;

/// <summary>A gRPC client built only from the schemas.</summary>
sealed class TestClient : IDisposable
{
    readonly GrpcChannel channel;
    /// <summary>
    /// One mutable object for the client's lifetime. Call puts it into the request unless given
    /// another, so a uid set by Login or Resume reaches the next call.
    /// </summary>
    readonly CommonRequestParam envelope;

    /// <summary>
    /// Without a login the AuthId is a fresh GUID, so clients do not share a guest; two clients
    /// given the same login send the same AuthId.
    /// </summary>
    public TestClient(Uri address, string? login = null)
    {
        channel = GrpcChannel.ForAddress(address);
        envelope = new CommonRequestParam
        {
            DeviceId = "test",
            Store = Store.GooglePlay,
            Version = 1,
            PlatformAuthInfos = { new PlatformAuthInfo { AuthPlatform = AuthPlatform.Guest, AuthId = login ?? Guid.NewGuid().ToString() } },
        };
    }

    public int Uid => envelope.Uid;

    public string? Token { get; set; }

    /// <summary>Sent with all following calls. If null, each call counts as a new request.</summary>
    public string? RequestId { get; set; }

    /// <summary>The run id sent at login.</summary>
    public string? Run { get; init; }

    public static async Task<TestClient> Login(Uri address, string? login = null)
    {
        var client = new TestClient(address, login);
        await client.Login();
        return client;
    }

    /// <summary>
    /// Run is init-only and the static Login does not set it, so a test that wants a run id builds
    /// the client with an initializer and then calls this.
    /// </summary>
    public async Task<LoginResponse> Login()
    {
        var reply = await Ask<LoginResponse>(new LoginRequest());
        (envelope.Uid, Token) = (reply.Uid, reply.AuthToken);
        return reply;
    }

    /// <summary>Continues an earlier client's session without logging in.</summary>
    public void Resume(string token, int uid) => (Token, envelope.Uid) = (token, uid);

    /// <param name="method">Needed only if several methods take this request type.</param>
    public async Task<T> Ask<T>(IMessage request, string? method = null) where T : IMessage
    {
        var called = MethodOf(request, method);
        var (status, reply) = await Call(called, request);
        Assert.True(status == 200, $"{called.Name} was refused: {status} {NameOf(status)}");
        return (T)reply;
    }

    /// <summary>
    /// Does not assert, so a test can check the code of a refusal.
    /// </summary>
    public async Task<int> StatusOf(IMessage request) => (await Call(MethodOf(request, null), request)).Status;

    public async Task<HardCurrency> Balances() => (await Ask<UserCurrencyResponse>(new UserCurrencyRequest())).HardCurrency;

    public async Task Earn(int gems) => await Ask<UserGemEarnedResponse>(new UserGemEarnedRequest { ItemAmount = gems });

    public Task Save(string category, string data) =>
        Ask<UserDataSaveResponse>(new UserDataSaveRequest { UserDataInfos = { new UserDataInfo { Category = category, Data = data } } });

    /// <summary>
    /// An id is the quest's id times 100 plus 1: GEM at position 0 gives 30101, the ninth currency
    /// 30901. The 301 must match the quests that TestContent.Fill adds.
    /// </summary>
    public Task GetRich() =>
        Ask<QuestDailyResponse>(new QuestDailyRequest { Ids = { TestContent.Currencies.Select((_, number) => (301 + number) * 100 + 1) } });

    public async Task<Guild> FoundGuild(GuildJoinType type = GuildJoinType.Auto, int required = 0)
    {
        await Earn(1000);
        var request = new GuildCreateRequest { Name = "Wrens", JoinType = type, MinimumRequiredValue = required };
        return (await Ask<GuildCreateResponse>(request)).GuildInfo.Guild;
    }

    /// <summary>Fills in the request envelope and returns the status and the reply.</summary>
    public async Task<(int Status, IMessage Reply)> Call(MethodDescriptor method, IMessage request, CommonRequestParam? named = null)
    {
        // Overwrites whatever the request held in field 1; a request whose field 1 is missing or
        // not a message goes out unchanged.
        if (request.Descriptor.FindFieldByNumber(1) is { FieldType: FieldType.Message } field) field.Accessor.SetValue(request, named ?? envelope);
        var reply = method.OutputType.Parser.ParseFrom(await Send(method.Service.FullName, method.Name, request.ToByteArray()));
        return (((CommonResponseData)reply.Descriptor.FindFieldByNumber(1).Accessor.GetValue(reply)).StatusCode, reply);
    }

    public async Task<byte[]> Send(string service, string method, byte[] request)
    {
        var bytes = Marshallers.Create(message => message, message => message);
        var headers = new Metadata();
        foreach (var (name, value) in new[] { ("access-token", Token), ("request-id", RequestId), ("run-id", Run) })
            if (value is not null) headers.Add(name, value);
        var options = new CallOptions(headers, TimeProvider.System.GetUtcNow().UtcDateTime.AddSeconds(10));
        return await channel.CreateCallInvoker()
            .AsyncUnaryCall(new Method<byte[], byte[]>(MethodType.Unary, service, method, bytes, bytes), null, options, request);
    }

    public static IEnumerable<MethodDescriptor> Methods =>
        UniversalService.Descriptor.Methods.Concat(GuildService.Descriptor.Methods).Concat(GameService.Descriptor.Methods);

    /// <summary>
    /// Takes the first match in the order of Methods and throws if there is none.
    /// </summary>
    static MethodDescriptor MethodOf(IMessage request, string? name) =>
        Methods.First(method => method.InputType == request.Descriptor && (name is null || method.Name == name));

    /// <summary>
    /// A number defined in several enums gets its name from the first one tried here; an unknown
    /// number gives null.
    /// </summary>
    static string? NameOf(int status) =>
        Enum.GetName((UniversalResponseCode)status) ?? Enum.GetName((GameErrorCodes)status) ?? Enum.GetName((GuildErrorCode)status);

    public void Dispose() => channel.Dispose();
}
