/*
 * Wraps asynchronous unary gRPC calls so that subscribers hear of an RpcException before the code
 * awaiting the reply does. The override starts the call through the continuation and returns a new
 * call object whose response task runs through Watch, while headers, status, trailers and disposal
 * still go to the underlying call. Watch raises onConnectFail and then rethrows, so the caller
 * still has to handle the failure.
 */
using Google.Protobuf;
using Grpc.Core;
using Grpc.Core.Interceptors;

namespace Thornvale.Game.Net;

public delegate void OnConnectFail(RpcException rpcException, string methodName);

public delegate void OnPrintMessageLog(string methodName, IMessage message, bool isRequest);

/// <summary>Reports every transport failure before the caller sees the exception.</summary>
public sealed class GrpcInterceptor : Interceptor
{
    public event OnConnectFail? onConnectFail;

    /// <summary>Never raised, so that no token or account id can reach a log.</summary>
    public OnPrintMessageLog? onSendRequest { get; set; }

    /// <inheritdoc cref="onSendRequest"/>
    public OnPrintMessageLog? onReceiveResponse { get; set; }

    public override AsyncUnaryCall<TResponse> AsyncUnaryCall<TRequest, TResponse>(TRequest request,
        ClientInterceptorContext<TRequest, TResponse> context, AsyncUnaryCallContinuation<TRequest, TResponse> continuation)
    {
        var call = continuation(request, context);
        return new AsyncUnaryCall<TResponse>(Watch(call.ResponseAsync, context.Method.Name),
            call.ResponseHeadersAsync, call.GetStatus, call.GetTrailers, call.Dispose);
    }

    /// <summary>
    /// Starts together with the call, so a failure is reported even if the caller never awaits the
    /// reply.
    /// </summary>
    async Task<TResponse> Watch<TResponse>(Task<TResponse> response, string method)
    {
        try
        {
            return await response;
        }
        catch (RpcException error)
        {
            onConnectFail?.Invoke(error, method);
            throw;
        }
    }
}
