/*
 * Forwards each kind of gRPC call to an inner invoker, which is dialled and wrapped in the
 * interceptor when a call first needs it. Closing drops the channel and the invoker together, and
 * the next call dials again with the same address and credentials. A client built on this object
 * therefore stays usable across reconnects.
 */
using Grpc.Core;
using Grpc.Core.Interceptors;

namespace Thornvale.Game.Net;

/// <summary>A channel that connects at the first call, and again at the first call after <see cref="Close"/>.</summary>
sealed class ReconnectingChannel(string ip, int port, ChannelCredentials credentials, GrpcInterceptor interceptor) : CallInvoker
{
    /// <summary>
    /// Kept beside the invoker because Intercept returns a bare CallInvoker, which offers no way to
    /// shut the connection down.
    /// </summary>
    ChannelBase? channel;
    CallInvoker? invoker;

    CallInvoker Open => invoker ??= (channel = GrpcMetadata.Dial(ip, port, credentials)).Intercept(interceptor);

    /// <summary>Running calls fail.</summary>
    public void Close()
    {
        // The shutdown is not awaited. Clearing both fields at once makes the next call dial a new
        // channel instead of using the closing one, and makes a second Close do nothing.
        _ = channel?.ShutdownAsync();
        channel = null;
        invoker = null;
    }

    public override AsyncUnaryCall<TResponse> AsyncUnaryCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options,
        TRequest request) => Open.AsyncUnaryCall(method, host, options, request);

    public override TResponse BlockingUnaryCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options,
        TRequest request) => Open.BlockingUnaryCall(method, host, options, request);

    public override AsyncClientStreamingCall<TRequest, TResponse> AsyncClientStreamingCall<TRequest, TResponse>(Method<TRequest, TResponse> method,
        string? host, CallOptions options) => Open.AsyncClientStreamingCall(method, host, options);

    public override AsyncServerStreamingCall<TResponse> AsyncServerStreamingCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host,
        CallOptions options, TRequest request) => Open.AsyncServerStreamingCall(method, host, options, request);

    public override AsyncDuplexStreamingCall<TRequest, TResponse> AsyncDuplexStreamingCall<TRequest, TResponse>(Method<TRequest, TResponse> method,
        string? host, CallOptions options) => Open.AsyncDuplexStreamingCall(method, host, options);
}
