using Grpc.Core;

namespace Thornvale.Server.Hosting;

/// <summary>The authenticated caller. The uid comes from the token, never from the request.</summary>
static class Caller
{
    static readonly object key = new();

    public static int Uid(this ServerCallContext context) => (int)context.UserState[key];

    public static void Admit(this ServerCallContext context, int uid) => context.UserState[key] = uid;
}
