using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <content>Forced moves: knock-backs, pulls and dashes.</content>
public abstract partial class UnitBase
{
    const float Near = .2f;

    readonly Restartable forceMoves = new();
    bool isForceMovingLock;

    public bool IsForceMoving { get; private protected set; }

    /// <summary>Takes its first step inside this call. Does nothing while another forced move runs or forced moves are locked.</summary>
    /// <param name="onUpdate">After each frame's step.</param>
    /// <param name="onComplete">Not called if the move is cancelled or replaced.</param>
    /// <param name="isTween">Decelerates toward the goal.</param>
    public virtual async GameTask ForceMove(Vector3 goal, float duration, Action? onUpdate = null, Action? onComplete = null,
        bool isTween = false)
    {
        if (IsForceMoving || isForceMovingLock) return;
        var run = forceMoves.Begin();
        IsForceMoving = true;

        float full = Vector3.Distance(Position, goal), distance = full, speed = full * 1.1f / duration;
        // Dying ends a move, but a move that starts after death (the killing knock-back) runs.
        bool wasDead = Death;
        for (float left = duration; Death == wasDead && distance > Near && left > 0;)
        {
            left -= Time.Delta;
            distance = Vector3.Distance(Position, goal);
            var velocity = (Ground.Direction(Position, goal) with { Y = 0 }) * speed;
            if (isTween) velocity *= 2 * distance / full;
            Object.CustomMove(velocity);
            // A newer move has replaced this one and owns the flag.
            if (!await run.EndOfFrame() || this == null) return;
            onUpdate?.Invoke();
        }
        IsForceMoving = false;
        onComplete?.Invoke();
    }

    /// <param name="canOverride">Replaces a running forced move.</param>
    public virtual void MovePull(Vector3 goal, float duration, bool canOverride)
    {
        if (isForceMovingLock) return;
        if (canOverride) IsForceMoving = false;
        _ = ForceMove(goal, duration, isTween: true);
    }

    public void CancelForceMove()
    {
        forceMoves.End();
        IsForceMoving = false;
    }

    public void SetForceMoveLock(bool isActive) => isForceMovingLock = isActive;
}
