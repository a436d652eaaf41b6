/*
 * Moves the projectile frame by frame after Shoot has set its target, skill and direction.
 * ApplyMoveType picks the goal from the row's target type and starts MoveLinear, which flies a
 * fixed course, or MoveGuide, which steers toward a unit. Both take their run from flights, which
 * Despawn ends, so a hit handled elsewhere also stops the movement. A flight that runs its full
 * course attacks first and despawns after, because Attack does nothing once isDespawning is set.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <content>Straight and homing flight.</content>
public sealed partial class ProjectileBase
{
    /// <summary>Within this distance a homing projectile stops steering.</summary>
    const float Reached = .5f;

    /// <summary>A homing projectile ends after this multiple of its initial distance.</summary>
    const float Overshoot = 2.5f;

    public void ApplyMoveType()
    {
        // A homing projectile keeps its vertical part, as its target may be higher or lower.
        if (isRemoveYDirection && Parameter.ProjectileTargetType != eProjectileTargetType.TARGET_GUIDE) direction.Y = 0;
        var here = Object.WorldPosition;
        switch (Parameter.ProjectileTargetType)
        {
            case eProjectileTargetType.TARGET_GUIDE:
                _ = MoveGuide(offsetTarget!);
                break;
            case eProjectileTargetType.TARGET_POS:
                // Aims up to one unit past the target, since direction is at most a unit vector.
                // Shoot has already returned if there is no target.
                _ = MoveLinear(offsetTarget!.Position + direction, Parameter.IsProjectileJump);
                break;
            case eProjectileTargetType.TARGET_DIR_RANGE:
                _ = MoveLinear(here + direction * (Parameter.Range + 1), Parameter.IsProjectileJump);
                break;
            case eProjectileTargetType.TARGET_DIR_INFINITE:
                // With a range of 6 the goal is 600 units away, and the flight is never an arc.
                _ = MoveLinear(here + direction * (Parameter.Range * 100), false);
                break;
        }
    }

    /// <param name="jump">Flies in an arc.</param>
    public async GameTask MoveLinear(Vector3 goal, bool jump)
    {
        var run = flights.Begin(this);
        var start = Object.WorldPosition;
        float length = Vector3.Distance(start, goal), speed = Parameter.ProjectileSpeed;
        var way = Ground.Direction(start, goal);
        if (linearJitter != 0) way = Ground.Turned(way, Dice.Rules.Next(-linearJitter, linearJitter));
        if (fixedAngle != 0) way = Ground.Turned(way, fixedAngle);
        if (isRemoveYDirection && !(jump && trJump is not null)) way.Y = 0;
        if (Ground.IsZero(way))
        {
            // A vertical direction leaves no way to fly.
            Land();
            return;
        }
        while (await run.EndOfFrame())
        {
            if (BattleFeelEffect.HitStop || isDespawning && !isKeepMovingWhenDespawn) continue;
            if (jump && trJump is not null)
            {
                float flown = Vector3.Distance(Object.WorldPosition, start) / length;
                // The rise per frame shrinks from jumpPower to 0 at half way, then turns into an
                // equal fall: with 0.2, a quarter of the way gives +0.1 and three quarters give
                // -0.1.
                trJump.WorldPosition += new Vector3(0, (1 - 2 * flown) * jumpPower, 0);
            }
            Advance(way, speed * Time.Delta);
            SetRotation(way);
            // Measures the distance from the start, because a course turned by linearJitter or
            // fixedAngle may never meet the goal.
            if (Vector3.Distance(Object.WorldPosition, start) <= length) continue;
            Land();
            return;
        }
    }

    public async GameTask MoveGuide(UnitBase target)
    {
        var run = flights.Begin(this);
        var start = Object.WorldPosition;
        var goal = target.Position;
        float time = 0, speed = Parameter.ProjectileSpeed;
        bool isTracking = true;
        // Turns at least a fifth of linearJitter to either side: 30 gives 6 to 30 degrees.
        if (linearJitter != 0)
            direction = Ground.Turned(direction, Dice.Rules.Next(.2f * linearJitter, linearJitter) * (Dice.Rules.Next(2) == 0 ? 1 : -1));
        if (fixedAngle != 0) direction = Ground.Turned(direction, fixedAngle);
        while (await run.EndOfFrame())
        {
            if (BattleFeelEffect.HitStop || isDespawning && !isKeepMovingWhenDespawn) continue;
            Advance(direction, speed * speedCurve.At(time) * Time.Delta);
            SetRotation(direction);
            // When the target dies, the goal stays at its last position.
            if (target is { Death: false } && target != null) goal = target.Position;
            var here = Object.WorldPosition;
            if (isTracking)
            {
                // Time stands still once tracking ends, so speedCurve then holds its last value.
                time += Time.Delta;
                float pull = guideCurve.At(time);
                // A pull of 0 keeps the course and 1 points straight at the goal; 0.25 mixes a
                // quarter of the goal's direction with three quarters of the old one.
                direction = Ground.Direction(Vector3.Zero, Ground.Direction(here, goal) * pull + direction * (1 - pull));
                if (Vector3.Distance(here, goal) < Reached)
                {
                    Attack(here);
                    // Attacks here once, then flies straight on to the distance limit below.
                    isTracking = false;
                }
            }
            // With the goal 4 units from the start, the flight ends beyond 10. The limit shifts as
            // the goal moves.
            if (Vector3.Distance(here, start) <= Overshoot * Vector3.Distance(goal, start)) continue;
            Attack(here);
            Despawn();
            return;
        }
    }

    public void SetRotation(Vector3 direction)
    {
        if (Ground.IsZero(direction)) return;
        // Turns the mathematical angle into a yaw: +x gives 90 and +z gives 0.
        float yaw = 90 - MathF.Atan2(direction.Z, direction.X) * 180 / MathF.PI;
        // A climb of 30 degrees gives a tilt of -30. The clamp keeps rounding from taking Asin out
        // of its range, which would give NaN.
        float tilt = rotateionType == RotateionType.LOOK_AT
            ? -MathF.Asin(Math.Clamp(direction.Y / direction.Length(), -1, 1)) * 180 / MathF.PI : Object.Angles.X;
        Object.Angles = new Vector3(tilt, yaw, 0);
    }

    void Land()
    {
        var here = Object.WorldPosition;
        // A near miss counts for the target: with a radius of 0.5, landing less than 1 unit away
        // puts the area at its position.
        if (offsetTarget != null && Vector3.Distance(here, offsetTarget.Position) < 2 * Parameter.ProjectileRadius) Attack(offsetTarget);
        else Attack(here);
        Despawn();
    }

    /// <summary>Never overshoots the goal.</summary>
    void Advance(Vector3 way, float length)
    {
        // The cap is the length of way, not the distance left: with a way of length 1, a step of 2
        // moves 1. The callers check for the end themselves.
        float most = way.Length();
        if (most > 0) Object.WorldPosition += length >= most ? way : way / most * length;
    }
}
