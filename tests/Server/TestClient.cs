using Google.Protobuf;
using Google.Protobuf.Reflection;
using Grpc.Core;
using Grpc.Net.Client;

namespace Thornvale.Server.Tests;

/// <summary>A client that knows nothing but the schemas.</summary>
sealed class TestClient : IDisposable
{
    readonly GrpcChannel channel;
    readonly CommonRequestParam envelope;

    public TestClient(Uri address, string? login = null)
    {
        channel = GrpcChannel.ForAddress(address);
        envelope = new CommonRequestParam { Uid = 0, DeviceId = "test", Store = Store.GooglePlay, Version = 1, PlatformAuthInfos = { new PlatformAuthInfo { AuthPlatform = AuthPlatform.Guest, AuthId = login ?? Guid.NewGuid().ToString() } } };
    }

    public int Uid => envelope.Uid;

    public string? Token { get; set; }

    public static async Task<TestClient> Login(Uri address, string? login = null)
    {
        var client = new TestClient(address, login);
        await client.Login();
        return client;
    }

    public async Task<LoginResponse> Login()
    {
        var reply = await Ask<LoginResponse>(new LoginRequest());
        (envelope.Uid, Token) = (reply.Uid, reply.AuthToken);
        return reply;
    }

    /// <param name="method">Needed only where several take such a request.</param>
    public async Task<T> Ask<T>(IMessage request, string? method = null) where T : IMessage
    {
        var (status, reply) = await Call(MethodOf(request, method), request);
        Assert.Equal(200, status);
        return (T)reply;
    }

    public async Task<int> StatusOf(IMessage request) => (await Call(MethodOf(request, null), request)).Status;

    public async Task<HardCurrency> Balances() => (await Ask<UserCurrencyResponse>(new UserCurrencyRequest())).HardCurrency;

    public async Task Earn(int gems) => await Ask<UserGemEarnedResponse>(new UserGemEarnedRequest { ItemAmount = gems });

    public Task GetRich() => Ask<QuestDailyResponse>(new QuestDailyRequest { Ids = { TestContent.Currencies.Select((_, number) => (301 + number) * 100 + 1) } });

    /// <summary>As a client that gives up after a while.</summary>
    public async Task<(int Status, IMessage Reply)> Call(MethodDescriptor method, IMessage request, CommonRequestParam? named = null)
    {
        if (request.Descriptor.FindFieldByNumber(1) is { FieldType: FieldType.Message } field) field.Accessor.SetValue(request, named ?? envelope);
        var wire = new Method<IMessage, IMessage>(MethodType.Unary, method.Service.FullName, method.Name, Marshallers.Create(message => message.ToByteArray(), _ => request), Marshallers.Create<IMessage>(_ => [], method.OutputType.Parser.ParseFrom));
        var headers = Token is null ? new Metadata() : new Metadata { { "access-token", Token } };
        var reply = await channel.CreateCallInvoker().AsyncUnaryCall(wire, null, new CallOptions(headers, TimeProvider.System.GetUtcNow().UtcDateTime.AddSeconds(10)), request);
        return (((CommonResponseData)reply.Descriptor.FindFieldByNumber(1).Accessor.GetValue(reply)).StatusCode, reply);
    }

    public static IEnumerable<MethodDescriptor> Methods => UniversalService.Descriptor.Methods.Concat(GuildService.Descriptor.Methods).Concat(GameService.Descriptor.Methods);

    static MethodDescriptor MethodOf(IMessage request, string? name) => Methods.First(method => method.InputType == request.Descriptor && (name is null || method.Name == name));

    public void Dispose() => channel.Dispose();
}
