using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <content>Pushes and pulls, which move the unit whether it wants or not.</content>
public abstract partial class UnitBase
{
    const float Near = .2f;

    int forceMoves;
    bool isForceMovingLock;

    public bool IsForceMoving { get; private protected set; }

    /// <summary>Its first step falls inside this call. While another one runs, or moves are locked, nothing happens.</summary>
    /// <param name="onUpdate">After each frame's step.</param>
    /// <param name="onComplete">Not when it was broken off.</param>
    /// <param name="isTween">Slows down on the way.</param>
    public virtual async GameTask ForceMove(Vector3 goal, float duration, Action? onUpdate = null, Action? onComplete = null,
        bool isTween = false)
    {
        if (IsForceMoving || isForceMovingLock) return;
        int mine = ++forceMoves;
        IsForceMoving = true;

        float full = Vector3.Distance(Position, goal), distance = full, speed = full * 1.1f / duration;
        // Death ends a move, but the last blow may still throw the body.
        bool wasDead = Death;
        for (float left = duration; Death == wasDead && distance > Near && left > 0;)
        {
            left -= Time.Delta;
            distance = Vector3.Distance(Position, goal);
            var velocity = (Ground.Direction(Position, goal) with { Y = 0 }) * speed;
            if (isTween) velocity *= 2 * distance / full;
            Object.CustomMove(velocity);
            await Wait.EndOfFrame();
            // A newer move has taken over, flag and all.
            if (mine != forceMoves || this == null) return;
            onUpdate?.Invoke();
        }
        IsForceMoving = false;
        onComplete?.Invoke();
    }

    /// <param name="canOverride">Takes the place of a move that runs.</param>
    public virtual void MovePull(Vector3 goal, float duration, bool canOverride)
    {
        if (isForceMovingLock) return;
        if (canOverride) IsForceMoving = false;
        _ = ForceMove(goal, duration, isTween: true);
    }

    public void CancelForceMove()
    {
        forceMoves++;
        IsForceMoving = false;
    }

    public void SetForceMoveLock(bool isActive) => isForceMovingLock = isActive;
}
