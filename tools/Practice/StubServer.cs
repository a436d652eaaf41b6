/*
 * Stands in for the network below the game's gRPC clients. Constructing it makes it the channel
 * that GrpcMetadata.Dial returns, then sets up the manager and a token. A unary call goes through
 * Invoker to Answer, which subclasses can override, and Reply builds the message. Blocking and
 * streaming calls throw.
 */
using System.Text;
using Google.Protobuf;
using Grpc.Core;
using Thornvale.Game.Net;

namespace Thornvale.Practice;

/// <summary>A transport with no server behind it: every call of all services gets an empty success at once.</summary>
public class StubServer : ChannelBase
{
    protected const int Success = 200;

    public StubServer() : base("stub")
    {
        // Set before Initialize, so that a channel dialled from there on is this one.
        GrpcMetadata.Dial = (_, _, _) => this;
        GrpcManager.Instance.Initialize("stub", 1, ChannelCredentials.Insecure, 1, Store.GooglePlay);
        GrpcManager.Instance.SetUserUidForAdmin(7);
        GrpcJwt.Instance.SetToken(Token(life: int.MaxValue));
    }

    /// <param name="life">Seconds for which it is valid.</param>
    public static string Token(long life)
    {
        // Just the middle part carries data, as Base64 without padding. The life counts from the
        // fixed 1000, not from the clock: Token(60) expires at 1060. The sum is a long, so
        // int.MaxValue doesn't overflow it.
        string claims = Convert.ToBase64String(Encoding.UTF8.GetBytes($$"""{"iat":1000,"exp":{{1000 + life}}}""")).TrimEnd('=');
        return $"head.{claims}.signature";
    }

    public override CallInvoker CreateCallInvoker() => new Invoker(this);

    /// <summary>
    /// The name comes without its service. An override that throws before it returns a task throws
    /// out of the client's call itself.
    /// </summary>
    protected virtual Task<TResponse> Answer<TResponse>(string method, IMessage request, CallOptions options) where TResponse : class =>
        Task.FromResult(Reply<TResponse>(Success));

    /// <summary>
    /// Works for Protobuf messages whose field 1 is a CommonResponseData; the field is set by
    /// number, since the types share no interface for it here. The timestamp needs a current loop.
    /// </summary>
    protected static TResponse Reply<TResponse>(int status) where TResponse : class
    {
        var reply = Activator.CreateInstance<TResponse>();
        var header = new CommonResponseData { StatusCode = status, Timestamp = (int)Loop.Current.Clock.GetUtcNow().ToUnixTimeSeconds() };
        ((IMessage)reply).Descriptor.FindFieldByNumber(1).Accessor.SetValue((IMessage)reply, header);
        return reply;
    }

    sealed class Invoker(StubServer server) : CallInvoker
    {
        /// <summary>
        /// The gRPC status is a success whatever Answer returns, so a failure made with Reply shows
        /// in the header's StatusCode alone.
        /// </summary>
        public override AsyncUnaryCall<TResponse> AsyncUnaryCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options,
            TRequest request) =>
            new(server.Answer<TResponse>(method.Name, (IMessage)(object)request, options), Task.FromResult(new Metadata()),
                static () => Status.DefaultSuccess, static () => [], static () => { });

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
