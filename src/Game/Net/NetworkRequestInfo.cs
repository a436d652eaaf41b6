using Grpc.Core;
using JetBrains.Annotations;

namespace Thornvale.Game.Net;

/// <summary>
/// Decides a request's place in the queue. An earning always goes before the waiting saves: they record the reward as claimed, so
/// it would be lost if the game were killed between the two.
/// </summary>
enum RequestKind { Other, Save, Earning }

/// <summary>
/// One queued request, from insertion to reply. Its action makes one attempt. Attempts never overlap, and none starts after the
/// request is complete.
/// </summary>
public sealed class NetworkRequestInfo(string reqName, bool isLoadingBlock, int autoRetryCount)
{
    Func<GameTask>? _action;

    /// <summary>Set while the queue runs this request.</summary>
    public bool isProgressing;

    /// <summary>For the log.</summary>
    public string ReqName => reqName;

    /// <summary>Also sent to the server, which recognises retries by it.</summary>
    public string Key { get; } = Utils.GenerateGUID();

    /// <summary>Null until complete, and after a refusal.</summary>
    public object? Response { get; private set; }

    public bool IsComplete { get; private set; }

    /// <summary>Whether input is blocked while it is queued.</summary>
    public bool IsLoadingBlock => isLoadingBlock;

    public int TotalAutoRetryCount { get; } = autoRetryCount;

    /// <summary>Automatic retries left. Manual retries take it below 0.</summary>
    public int CurAutoRetryCount { get; private set; } = autoRetryCount;

    public bool IsRetryableRequest => TotalAutoRetryCount > 0;

    public bool IsRetried { get; private set; }

    /// <summary>An attempt is under way.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>The error detail of the last attempt, if it has to be retried.</summary>
    internal string? RetryDetail { get; set; }

    /// <summary>The last attempt ended with an error whose popup only exits the game.</summary>
    internal bool IsStopped { get; set; }

    /// <summary>It ended with neither a reply nor a game error code.</summary>
    internal bool IsAbandoned { get; private set; }

    internal RequestKind Kind { get; init; }

    /// <summary>It heads the queue, so nothing can be inserted before it.</summary>
    internal bool HasBegun { get; set; }

    /// <summary>Runs once, when the request reaches the head of the queue.</summary>
    internal Action? OnBegin { get; init; }

    public void SetAction(Func<GameTask> action) => _action = action;

    [PublicAPI]
    public bool HasAction() => _action is not null;

    public bool CanRetry() => CurAutoRetryCount > 0;

    public void UseRetryCount() => CurAutoRetryCount--;

    public void SetResponse(object? response)
    {
        Response = response;
        IsComplete = true;
    }

    internal void Abandon()
    {
        IsAbandoned = true;
        SetResponse(null);
    }

    public void DoAction() => _ = Attempt();

    public void Retry()
    {
        if (IsComplete || IsRunning) return;
        IsRetried = true;
        UseRetryCount();
        DoAction();
    }

    async GameTask Attempt()
    {
        if (_action is null || IsRunning || IsComplete) return;
        IsRunning = true;
        RetryDetail = null;
        IsStopped = false;
        try
        {
            await _action();
        }
        catch (RpcException)
        {
            // The interceptor has already reported it.
        }
        catch (Exception error)
        {
            Log.Error(ReqName, error);
        }
        finally
        {
            IsRunning = false;
        }
    }
}
