using System.Text;
using Google.Protobuf;
using Grpc.Core;
using Thornvale.Game.Net;

namespace Thornvale.Game.Tests.Net;

/// <summary>A fake transport for all services. It records calls and answers at once with success unless configured otherwise.</summary>
public sealed class TestServer : ChannelBase
{
    const int Success = 200;

    readonly Dictionary<Type, Action<IMessage>> contents = [];

    public TestServer() : base("test")
    {
        GrpcMetadata.Dial = (_, _, _) => this;
        GrpcManager.Instance.Initialize("test", 1, ChannelCredentials.Insecure, 1, Store.GooglePlay);
        GrpcManager.Instance.SetUserUidForAdmin(7);
        GrpcJwt.Instance.SetToken(Token(life: 86_400));
    }

    /// <summary>In order of arrival.</summary>
    public List<TestCall> Calls { get; } = [];

    /// <summary>The outcomes of the next calls, in order.</summary>
    public Queue<Outcome> Outcomes { get; } = [];

    /// <summary>Calls wait until this completes.</summary>
    public Task Pace { get; set; } = Task.CompletedTask;

    public int Timestamp { get; set; } = 1_700_000_000;

    /// <summary>Sets the content of all replies of one type.</summary>
    public void Answer<T>(Action<T> fill) where T : IMessage => contents[typeof(T)] = reply => fill((T)reply);

    public static string Token(int life)
    {
        string claims = Convert.ToBase64String(Encoding.UTF8.GetBytes($$"""{"iat":1000,"exp":{{1000 + life}}}""")).TrimEnd('=');
        return $"head.{claims}.signature";
    }

    public override CallInvoker CreateCallInvoker() => new Invoker(this);

    async Task<TResponse> Answer<TResponse>() where TResponse : class
    {
        await Pace;
        var outcome = Outcomes.TryDequeue(out var planned) ? planned : Outcome.Status(Success);
        if (outcome.Failure is { } failure) throw new RpcException(new Status(failure, "The line broke."));

        var reply = Activator.CreateInstance<TResponse>();
        var message = (IMessage)reply;
        if (outcome.Code == Success && contents.TryGetValue(typeof(TResponse), out var fill)) fill(message);
        if (outcome.HasHeader)
            message.Descriptor.FindFieldByNumber(1).Accessor.SetValue(message, new CommonResponseData { StatusCode = outcome.Code, Timestamp = Timestamp });
        return reply;
    }

    sealed class Invoker(TestServer server) : CallInvoker
    {
        public override AsyncUnaryCall<TResponse> AsyncUnaryCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options,
            TRequest request)
        {
            server.Calls.Add(new TestCall(method.Name, (IMessage)(object)request, options));
            return new AsyncUnaryCall<TResponse>(server.Answer<TResponse>(), Task.FromResult(new Metadata()), () => Status.DefaultSuccess,
                () => [], static () => { });
        }

        public override TResponse BlockingUnaryCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options,
            TRequest request) => throw new NotSupportedException();

        public override AsyncClientStreamingCall<TRequest, TResponse> AsyncClientStreamingCall<TRequest, TResponse>(Method<TRequest, TResponse> method,
            string? host, CallOptions options) => throw new NotSupportedException();

        public override AsyncServerStreamingCall<TResponse> AsyncServerStreamingCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host,
            CallOptions options, TRequest request) => throw new NotSupportedException();

        public override AsyncDuplexStreamingCall<TRequest, TResponse> AsyncDuplexStreamingCall<TRequest, TResponse>(Method<TRequest, TResponse> method,
            string? host, CallOptions options) => throw new NotSupportedException();
    }
}

public sealed record TestCall(string Method, IMessage Request, CallOptions Options)
{
    public string? Header(string name) => Options.Headers?.GetValue(name);
}

/// <summary>The outcome of a call: a reply with a status, or no reply.</summary>
public readonly record struct Outcome(int Code, StatusCode? Failure, bool HasHeader)
{
    public static readonly Outcome NoHeader = new(0, null, false);

    public static Outcome Status(int code) => new(code, null, true);

    public static Outcome Fails(StatusCode failure) => new(0, failure, false);
}
