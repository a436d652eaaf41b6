using Grpc.Core;

namespace Thornvale.Server.Hosting;

/// <summary>What is known of a call when its method runs.</summary>
static class Caller
{
    static readonly object key = new();

    /// <summary>The authenticated caller. The uid comes from the token, never from the request.</summary>
    public static int Uid(this ServerCallContext context) => (int)context.UserState[key];

    public static void Admit(this ServerCallContext context, int uid) => context.UserState[key] = uid;
}
