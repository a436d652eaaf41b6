using Grpc.Core;

namespace Thornvale.Server.Hosting;

/// <summary>Who calls: decided by the token, never by what the request says.</summary>
static class Caller
{
    static readonly object key = new();

    public static int Uid(this ServerCallContext context) => (int)context.UserState[key];

    public static void Admit(this ServerCallContext context, int uid) => context.UserState[key] = uid;
}
