using System.Diagnostics;
using Google.Protobuf;
using Grpc.Core;
using Thornvale.Game.Net;

namespace Thornvale.Game.Systems.Guilds;

/// <content>What all calls to the guild service share: the input block, the missing answer and the trace.</content>
public static partial class GuildSystem
{
    /// <summary>The trace is written only by a build that defines this symbol.</summary>
    const string TraceSymbol = "GUILD_TRACE";

    /// <summary>True for a reply that reports success.</summary>
    public static bool CheckException(CommonResponseData? response) => response is not null && GuildGrpcManager.IsSuccess(response.StatusCode);

    public static async GameTask CheckNetworkStateAndShowLoading()
    {
        IsLoading = true;
        NetworkManager.ShowLoading();
        if (!NetworkManager.CheckNetwork(true)) await Wait.Until(static () => NetworkManager.CheckNetwork(false));
    }

    public static void HideLoading()
    {
        IsLoading = false;
        NetworkManager.HideLoading();
    }

    /// <summary>Only traces: each operation reports its own refusals.</summary>
    public static void OnHandleServerException(CommonResponseData response) => GuildLogError($"refused with {response.StatusCode}");

    public static void OnHandleGrpcException(int statusCode, string message) => GuildLogError($"no answer ({statusCode}): {message}");

    [Conditional(TraceSymbol)]
    public static void GuildLog(string message) => Log.Info($"Guild: {message}");

    [Conditional(TraceSymbol)]
    public static void GuildLogError(string message) => Log.Warn($"Guild: {message}");

    [Conditional(TraceSymbol)]
    public static void OutputGuildLog() => GuildLog($"guild {MyGuild?.GuildId}, {_members.Count} members, own role {MyRole}");

    [Conditional(TraceSymbol)]
    public static void OutputApplicationLog() => GuildLog($"{_guildApplications.Count} applications");

    static void OpenClient()
    {
        ServerAddress.OpenGuildService();
        Client.onHandleServerException -= OnHandleServerException;
        Client.onHandleServerException += OnHandleServerException;
        Client.onHandleGrpcException -= OnHandleGrpcException;
        Client.onHandleGrpcException += OnHandleGrpcException;
    }

    /// <summary>Makes one call. If it gets no answer, the player is told and the calling sequence is cancelled.</summary>
    /// <param name="isQuiet">A missing answer only gives an empty reply without a status.</param>
    static async GameTask<TReply> Ask<TReply>(Func<GameTask<TReply>> call, bool isLoading = true, bool isQuiet = false) where TReply : IMessage, new()
    {
        try
        {
            if (isLoading) await CheckNetworkStateAndShowLoading();
            return await call();
        }
        catch (RpcException error)
        {
            if (isQuiet) return new TReply();
            Toast("PopupGuild_Toast_Unreachable");
            throw new UnansweredException(error);
        }
        finally
        {
            if (isLoading) HideLoading();
        }
    }

    /// <summary>A reload for callers that must go on even if the service does not answer.</summary>
    internal static async GameTask<bool> TryReload()
    {
        try
        {
            return await GetGuildInfoByUidAsync();
        }
        catch (UnansweredException)
        {
            return false;
        }
    }

    /// <summary>For callers whose screen must show that there is no answer. The player has been told.</summary>
    static async GameTask<T?> OrDefault<T>(GameTask<T?> operation)
    {
        try
        {
            return await operation;
        }
        catch (UnansweredException)
        {
            return default;
        }
    }

    /// <summary>Null unless the status is one of the guild service's own codes.</summary>
    static GuildErrorCode? ErrorOf(CommonResponseData? response) =>
        response is not null && Enum.IsDefined((GuildErrorCode)response.StatusCode) ? (GuildErrorCode)response.StatusCode : null;

    /// <summary>A cancellation, because the failure has been reported and its task need not log it again.</summary>
    sealed class UnansweredException(RpcException cause) : OperationCanceledException("The guild service did not answer.", cause);
}
