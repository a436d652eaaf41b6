using Grpc.Core;

namespace Thornvale.Game.Net;

/// <summary>
/// Decides a request's place in the queue. An earning always goes before the waiting saves: they record the reward as claimed, so
/// it would be lost if the game were killed between the two.
/// </summary>
enum RequestKind { Other, Save, Earning }

/// <summary>
/// One thing that the server is asked for, from its place in the queue to the answer. Its action is one attempt; there is never
/// a second one under way, and none after the answer.
/// </summary>
public sealed class NetworkRequestInfo(string reqName, bool isLoadingBlock, int autoRetryCount)
{
    Func<GameTask>? _action;

    /// <summary>The queue has begun with it.</summary>
    public bool isProgressing;

    /// <summary>For the log.</summary>
    public string ReqName => reqName;

    /// <summary>Tells the server too that several attempts are about one thing.</summary>
    public string Key { get; } = Utils.GenerateGUID();

    /// <summary>None until complete, and when the server refused.</summary>
    public object? Response { get; private set; }

    public bool IsComplete { get; private set; }

    /// <summary>The player can touch nothing while it is in the queue.</summary>
    public bool IsLoadingBlock => isLoadingBlock;

    public int TotalAutoRetryCount { get; } = autoRetryCount;

    /// <summary>Attempts left that need no player. It goes on below 0.</summary>
    public int CurAutoRetryCount { get; private set; } = autoRetryCount;

    public bool IsRetryableRequest => TotalAutoRetryCount > 0;

    public bool IsRetried { get; private set; }

    /// <summary>An attempt is under way.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Why the last attempt has to be repeated, as the player reads it.</summary>
    internal string? Trouble { get; set; }

    /// <summary>The last attempt ended where only leaving the game helps.</summary>
    internal bool IsStopped { get; set; }

    /// <summary>It has ended with neither the answer nor a refusal by a rule of the game.</summary>
    internal bool IsAbandoned { get; private set; }

    internal RequestKind Kind { get; init; }

    /// <summary>Its turn has come, so nothing can be put before it any more.</summary>
    internal bool HasBegun { get; set; }

    /// <summary>Runs once, when its turn comes.</summary>
    internal Action? OnBegin { get; init; }

    public void SetAction(Func<GameTask> action) => _action = action;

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
        Trouble = null;
        IsStopped = false;
        try
        {
            await _action();
        }
        catch (RpcException)
        {
            // The line has told of it.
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
