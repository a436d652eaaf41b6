using Grpc.Core;
using Thornvale.Server.Players;

namespace Thornvale.Server.Hosting;

/// <summary>What is known of a call when its method runs.</summary>
static class Caller
{
    static readonly object key = new(), saves = new();

    /// <summary>The authenticated caller. The uid comes from the token, never from the request.</summary>
    public static int Uid(this ServerCallContext context) => (int)context.UserState[key];

    public static void Admit(this ServerCallContext context, int uid) => context.UserState[key] = uid;

    /// <summary>The saves in the request.</summary>
    public static List<CheckedSave> CheckedSaves(this ServerCallContext context) => (List<CheckedSave>)context.UserState[saves];

    public static void Attach(this ServerCallContext context, List<CheckedSave> checkedSaves) => context.UserState[saves] = checkedSaves;
}
