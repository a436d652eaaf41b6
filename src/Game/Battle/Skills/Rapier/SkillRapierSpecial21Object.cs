/*
 * Moves a tornado, strikes at a fixed interval and times the bursts of the skill that spawned it.
 * Run resets the state, starts Grind for the strikes and counts the seconds. Meanwhile Update
 * moves the object and either searches for an enemy or hunts the current one, with _curTarget and
 * _dir as the shared state. Clearing _isPlaying stops both the movement and Grind, after which the
 * effect fades and the object despawns.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Rapier;

/// <summary>A tornado that runs through the enemies near the hero one after another, and circles him when there are none.</summary>
public sealed class SkillRapierSpecial21Object : SkillObject
{
    /// <summary>The lifetime in seconds, with one burst per second.</summary>
    const int Duration = 10;

    const float MoveSpeed = 12, AttackInterval = .3f, FadeTime = .3f, RestTime = 3;
    const float HuntingGround = 8, Touch = 1, Passed = 3, FieldEdge = 15;

    /// <summary>Degrees per frame, applied while the cosine of the angle to the goal is below <see cref="OnCourse"/>.</summary>
    const float TurnStep = 5, OnCourse = .95f;

    // Set by the template.
    public SceneObject? goFx;

    UnitBase? _curTarget;
    Vector3 _dir;
    bool _isPlaying, hasTouched;
    int turnSense;

    protected override async GameTask Run(Lifetime life)
    {
        (_curTarget, _dir, _isPlaying, turnSense) = (null, Vector3.Zero, true, -1);
        goFx?.SetActive(true);
        _ = Grind(life);
        for (int second = 1; second <= Duration; second++)
        {
            if (!await life.Seconds(1)) return;
            // With a Duration of 10, seconds 1 to 9 play the ordinary burst and second 10 the
            // final one.
            if (second < Duration) _skill.PlayChainSkill();
            else ((SKillRapierSpecial21)_skill).PlayerDoubleChainSkill();
        }
        _isPlaying = false;
        Get<Effect>()?.StopEmitting();
        if (!await life.Seconds(FadeTime)) return;
        goFx?.SetActive(false);
        await DespawnAfter(life, RestTime);
    }

    protected override void Update()
    {
        if (!_isPlaying) return;
        Move();
        if (_curTarget is null) Search();
        else Hunt(_curTarget);
    }

    async GameTask Grind(Lifetime life)
    {
        // Strikes at once, then every .3 seconds. The flag is read after the wait, so no strike
        // follows the end of play.
        do
        {
            CameraManager.VibrateCamera(eCameraVibrate.VERY_WEAK);
            Strike();
        }
        while (await life.Seconds(AttackInterval) && _isPlaying);
    }

    void Move()
    {
        if (Ground.IsZero(_dir)) return;
        var goal = Position + _dir;
        // Only Z is limited, so a tornado that reaches the edge slides along it.
        goal.Z = Math.Clamp(goal.Z, -FieldEdge, FieldEdge);
        // The step is capped at the distance to the goal, so a long frame can't carry the tornado
        // past it. At 60 frames per second a step is 12 / 60 = .2 units.
        Position += Ground.Direction(Position, goal) * MathF.Min(MoveSpeed * Time.Delta, Vector3.Distance(Position, goal));
    }

    void Search()
    {
        // Each new target flips the turning side: 1 for the first, -1 for the second, and so on.
        if (UpdateTarget()) (hasTouched, turnSense) = (false, -turnSense);
        else SteerTo(_skill.Unit.Position);
    }

    bool UpdateTarget()
    {
        var hero = _skill.Unit;
        using var tooFar = PooledList<UnitBase>.Take();
        // The range is measured from the hero, not the tornado, which keeps the hunt near him.
        foreach (var enemy in UnitSpawner.ListAlivedEnemy)
            if (BattleUnitFinder.EdgeDistance(hero.Position, enemy) > HuntingGround) tooFar.Add(enemy);
        _curTarget = BattleUnitFinder.FindNearTarget(hero, Position, tooFar);
        return _curTarget is not null;
    }

    void Hunt(UnitBase target)
    {
        float distance = Vector3.Distance(Position, target.Position);
        // Once set, this stays true for the target: the tornado stops steering, runs straight on
        // and drops the target when more than 3 units past it.
        hasTouched |= distance < Touch;
        if (target.Death || hasTouched && distance > Passed)
        {
            _curTarget = null;
            return;
        }
        if (Ground.IsZero(_dir)) _dir = Ground.Direction(Position, target.Position);
        if (!hasTouched) SteerTo(target.Position);
    }

    void SteerTo(Vector3 point)
    {
        var offset = point - Position;
        // A zero vector has no direction and would make the cosine a division by zero.
        if (Ground.IsZero(_dir) || Ground.IsZero(offset)) return;
        // A cosine of .95 is about 18 degrees. Within that the course is kept; beyond it the
        // tornado turns 5 degrees to its current side, even if the other way is shorter.
        if (CalculateCosineSimilarity(_dir, offset) < OnCourse) _dir = Ground.Turned(_dir, TurnStep * turnSense);
    }

    static float CalculateCosineSimilarity(Vector3 a, Vector3 b) => Vector3.Dot(a, b) / (a.Length() * b.Length());
}
