using Com.Quillfen.Tech;
using Grpc.Core;
using Grpc.Core.Interceptors;
using Thornvale.Game.Net;

namespace Thornvale.Robot;

/// <summary>Counts the game's calls to its server that are still to be answered.</summary>
public static class ServerCalls
{
    static readonly List<Task> responses = [];

    public static int Running => responses.Count;

    /// <summary>Those that the server is still at work on.</summary>
    public static int Unanswered => responses.Count(static response => !response.IsCompleted);

    /// <summary>Those to the guild service, which bypass the request queue.</summary>
    public static int RunningForGuilds { get; private set; }

    /// <summary>To be called once the game's static state has been reset.</summary>
    public static void Watch()
    {
        responses.Clear();
        RunningForGuilds = 0;
        var dial = GrpcMetadata.Dial;
        GrpcMetadata.Dial = (ip, port, credentials) => new Line(dial(ip, port, credentials));
    }

    sealed class Line(ChannelBase channel) : ChannelBase(channel.Target)
    {
        public override CallInvoker CreateCallInvoker() => channel.Intercept(new Counter());

        protected override Task ShutdownAsyncCore() => channel.ShutdownAsync();
    }

    sealed class Counter : Interceptor
    {
        public override AsyncUnaryCall<TResponse> AsyncUnaryCall<TRequest, TResponse>(TRequest request,
            ClientInterceptorContext<TRequest, TResponse> context, AsyncUnaryCallContinuation<TRequest, TResponse> continuation)
        {
            int guild = context.Method.ServiceName.EndsWith(nameof(GuildService)) ? 1 : 0;
            RunningForGuilds += guild;
            var call = continuation(request, context);
            return new AsyncUnaryCall<TResponse>(Answer(call.ResponseAsync, guild), call.ResponseHeadersAsync, call.GetStatus, call.GetTrailers, call.Dispose);
        }

        /// <summary>The game learns an answer in the frame after the call or later, however quick the server is.</summary>
        static async Task<TResponse> Answer<TResponse>(Task<TResponse> response, int guild)
        {
            responses.Add(response);
            await Wait.Until(() => response.IsCompleted);
            responses.Remove(response);
            RunningForGuilds -= guild;
            return await response;
        }
    }
}
