using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.World;

/// <summary>
/// What the camera looks at: the hero, a little ahead toward his enemy, or the middle of several. It also tells how far away the camera
/// stands, and keeps the view inside the field.
/// </summary>
public sealed class CameraFollower : Component
{
    /// <summary>How far the free view reaches from its middle, for each unit of the camera's distance. Buttons stand at its left.</summary>
    const float FreeLeft = .18f, FreeRight = .255f;

    /// <summary>From a fighter's middle to the end of his tail.</summary>
    const float HalfFighter = 1.8f, HalfBoss = 3;

    /// <summary>The places are painted for no wider a view.</summary>
    const float MostForBoss = 5;

    /// <summary>A boss is alone on his side, so the view may turn to him faster than to one of a crowd.</summary>
    const float BossPace = 2.5f;

    /// <summary>A dash would carry the hero out of a view that glides at its usual pace.</summary>
    const float CatchUpTime = .12f;

    /// <summary>Shares of the view's width between which the hero stays, and how much of a way beyond them is made up in a frame.</summary>
    const float LeftmostHero = .18f, RightmostHero = .87f, PullBack = .3f;

    /// <summary>Who stands at a wall is still seen whole.</summary>
    const float BeyondWall = 3;

    readonly List<SceneObject> listTarget = [];
    Glide glideX, glideY, glideZ;
    float _originSmooth;
    bool _isFollow = true, _isClamp;
    Vector2 _minClampPos, _maxClampPos;
    Vector3 offsetAlpha, offset, _prevTargetPosDiff;

    // What the scene sets.
    public float smoothSpeed { get; set; } = .3f;

    /// <summary>How far behind the camera stands when nothing asks for more.</summary>
    public float zDepth { get; set; } = 23;

    /// <summary>How much of a way into the depth it goes along. Places are painted to be seen from the middle of their road.</summary>
    public float depthShare { get; set; } = 1;

    /// <summary>It looks so far beyond what it follows, which leaves room above for the bars.</summary>
    public float depthAhead { get; set; }

    public float SmoothSpeed => smoothSpeed;
    public float CurZDepth { get; private set; }
    public float OffsetRotY { get; private set; }

    public void SetTarget(SceneObject tr)
    {
        listTarget.Clear();
        AddTarget(tr);
    }

    public void AddTarget(SceneObject tr) => listTarget.Add(tr);

    public Vector3 GetTargetCenterPos()
    {
        if (listTarget.Count == 0) return Vector3.Zero;
        var sum = Vector3.Zero;
        foreach (var target in listTarget) sum += target.WorldPosition;
        return sum / listTarget.Count;
    }

    public bool CheckTargetIsSingleHero() => listTarget is [var only] && InGameManager.Hero is { } hero && ReferenceEquals(only, hero.trUnit);

    /// <summary>Jumps there.</summary>
    public void SetForceFollow()
    {
        Object.WorldPosition = GetTargetCenterPos() + _prevTargetPosDiff;
        CameraManager.ObjectFollower.ForceSetPosition();
    }

    public void SetSmooth(float value) => smoothSpeed = value;
    public void SetSmoothOrigin() => smoothSpeed = _originSmooth;
    public void SetFollowActive(bool isActive) => _isFollow = isActive;
    public void SetOffset(Vector3 offset) => this.offset = offset;
    public void SetOffsetZero() => offset = Vector3.Zero;
    public void SetOffsetRotationY(float offsetRotY) => OffsetRotY = offsetRotY;
    public void SetOffsetRotationYZero() => OffsetRotY = 0;
    public void SetClamp(bool active) => SetClamp(active, Vector2.Zero, Vector2.Zero);

    /// <param name="min">On the ground: x and z.</param>
    public void SetClamp(bool active, Vector2 min, Vector2 max)
    {
        _isClamp = active;
        (_minClampPos, _maxClampPos) = active ? (min, max) : default;
    }

    /// <param name="isSmooth">Else it jumps, as cut scenes want it.</param>
    public void UpdatePos(bool isSmooth)
    {
        if (!_isFollow || listTarget.Count == 0) return;
        bool isFighting = InGameManager.Battle is { State: eBattleState.BATTLE };
        float range = RangeOfHero();
        CurZDepth = zDepth + Farther(range);
        var (ahead, pace) = (Ahead(range, isFighting), 1f);
        if (WayToBoss() is { } boss)
        {
            CurZDepth += Math.Clamp((MathF.Abs(boss) + HalfFighter + HalfBoss) / (FreeLeft + FreeRight) - CurZDepth, 0, MostForBoss);
            (ahead.X, pace) = (Framed(boss / 2, boss, HalfBoss), BossPace);
        }
        offsetAlpha += (ahead - offsetAlpha) * Math.Clamp(Time.Delta * pace, 0, 1);
        if (!isFighting || !BattleFeelEffect.HitStop) Move(isSmooth);
        if (isFighting && CheckTargetIsSingleHero()) KeepInView(InGameManager.Hero!.Position);
        RestrictCameraMoveFromBounds();
    }

    /// <summary>Little beyond the side walls is shown.</summary>
    public void RestrictCameraMoveFromBounds()
    {
        if (InGameManager.Battle?.CurBG is not { } place || place == null || InGameManager.Hero is not { } hero) return;
        var eye = CameraManager.MainCam;
        if (place.boundaryCollLeft is { Object.IsActive: true } left) Hold(left.Bounds.Max.X - BeyondWall, 0);
        if (place.boundaryCollRight is { Object.IsActive: true } right) Hold(right.Bounds.Min.X + BeyondWall, 1);

        void Hold(float edge, int side)
        {
            var seen = eye.ToViewport(hero.Position with { X = edge });
            if (side == 0 ? seen.X <= 0 : seen.X >= 1) return;
            float half = MathF.Abs(WorldX(side) - WorldX(.5f));
            Object.WorldPosition = Object.WorldPosition with { X = side == 0 ? edge + half : edge - half };

            float WorldX(float share) => eye.FromView(new Vector2(share, seen.Y) * Scenery.ViewSize, seen.Z).X;
        }
    }

    protected override void Created() => _originSmooth = smoothSpeed;

    protected override void LateUpdate() => UpdatePos(true);

    void Move(bool isSmooth)
    {
        var center = GetTargetCenterPos();
        if (_isClamp) center = new Vector3(Math.Clamp(center.X, _minClampPos.X, _maxClampPos.X), center.Y, Math.Clamp(center.Z, _minClampPos.Y, _maxClampPos.Y));
        var goal = center + offsetAlpha;
        goal.Z = float.Lerp(InGameManager.BattleRootPos.Z, goal.Z, depthShare) + depthAhead;
        goal += offset;
        if (!isSmooth)
        {
            Object.WorldPosition = goal;
            _prevTargetPosDiff = goal - center;
            return;
        }
        var here = Object.WorldPosition;
        float aside = center.X - here.X;
        bool isLosingHero = CheckTargetIsSingleHero() && (aside < 1 - FreeLeft * CurZDepth || aside > FreeRight * CurZDepth - 1);
        here = new Vector3(
            glideX.Next(here.X, goal.X, isLosingHero ? MathF.Min(smoothSpeed, CatchUpTime) : smoothSpeed, Time.Delta),
            glideY.Next(here.Y, goal.Y, smoothSpeed, Time.Delta), glideZ.Next(here.Z, goal.Z, smoothSpeed, Time.Delta));
        Object.WorldPosition = here;
        _prevTargetPosDiff = here - center;
        Object.Angles = new Vector3(CameraManager.RotationX, OffsetRotY, 0);
    }

    /// <summary>By where he is really seen: the lead toward an enemy and the camera's distance both follow late.</summary>
    void KeepInView(Vector3 hero)
    {
        var eye = CameraManager.MainCam;
        var seen = eye.ToViewport(hero);
        float inside = Math.Clamp(seen.X, LeftmostHero, RightmostHero);
        if (inside == seen.X) return;
        float beyond = hero.X - eye.FromView(new Vector2(inside, seen.Y) * Scenery.ViewSize, seen.Z).X;
        Object.WorldPosition += new Vector3(beyond * PullBack, 0, 0);
    }

    /// <summary>From how far the hero strikes: the farther, the more must be seen.</summary>
    static float RangeOfHero()
    {
        if (InGameManager.Hero is not { Death: false } hero) return 0;
        // Follow-ups reach far only so that a chain never breaks off; the view would lose the hero over it.
        if (hero.CurPlayingSkill?.FirstOfChain is { Parameter: { } played }) return played.Range;
        return hero.Module<HeroWeaponModule>()?.CurSelected?.DicSkill.GetValueOrDefault(eSkillSlotType.NORMAL_ATTACK)?.Parameter?.Range ?? 0;
    }

    /// <summary>Toward whom he fights.</summary>
    Vector3 Ahead(float range, bool isFighting)
    {
        if (!isFighting || !CheckTargetIsSingleHero() || InGameManager.Hero is not { Death: false, HasTarget: true } hero) return Vector3.Zero;
        // An archer whose enemies have come close needs no view of the empty road behind them.
        range = MathF.Min(range, Vector3.Distance(hero.Position, hero.target!.Position) + HalfFighter);
        var lead = Ground.Direction(hero.Position, hero.target.Position) * (range / 2 + (hero.target.UnitType == eUnitType.BOSS ? 1 : 0));
        lead.X = Framed(lead.X, hero.target.Position.X - hero.Position.X, HalfFighter);
        return InGameManager.BattleMode switch
        {
            eBattleMode.ATTRIBUTE => Vector3.Zero,
            eBattleMode.GEM when InGameManager.Battle is IEscort { Carriage: { } carriage } => Ground.Direction(hero.Position, carriage.Position) * 5 + lead / 2,
            _ => lead,
        };
    }

    /// <summary>The view is narrow: it keeps the enemy clear of its edge and of the buttons, and the hero before all.</summary>
    /// <param name="enemy">Like the result, from the hero to the right.</param>
    float Framed(float lead, float enemy, float half)
    {
        float left = FreeLeft * CurZDepth, right = FreeRight * CurZDepth;
        lead -= (right - left) / 2;
        lead = MathF.Min(MathF.Max(lead, enemy + half - right), enemy - half + left);
        return Math.Clamp(lead, HalfFighter - right, left - HalfFighter);
    }

    /// <summary>From the hero to the right. A stage's boss stays in the view until he is gone: his fall is worth seeing.</summary>
    float? WayToBoss()
    {
        if (InGameManager.BattleMode != eBattleMode.STAGE || !CheckTargetIsSingleHero()) return null;
        foreach (var unit in UnitSpawner.ListSpawnedUnit)
            if (unit.UnitType == eUnitType.BOSS) return unit.Position.X - InGameManager.Hero!.Position.X;
        return null;
    }

    float Farther(float range)
    {
        bool isHero = CheckTargetIsSingleHero();
        float more = !isHero ? 0 : InGameManager.Hero!.Module<HeroGuardianModule>()?.GuardianSkill is { Pending: true } ? 10 : range * .3f;
        return more + InGameManager.BattleMode switch
        {
            eBattleMode.GOLD or eBattleMode.SKILL => 6,
            eBattleMode.GEM => isHero ? 6 : 0,
            eBattleMode.ATTRIBUTE when InGameManager.Hero is { } hero => Math.Clamp(2 * Vector3.Distance(hero.Position, GetTargetCenterPos()) - 3, -3, 8),
            eBattleMode.ORB or eBattleMode.TRIAL_TOWER or eBattleMode.MARTIALARTS or eBattleMode.GUILDRAID or eBattleMode.BOSSRAID => 3,
            _ => 0,
        };
    }
}

/// <summary>Follows one thing alone; guardians appear there.</summary>
public sealed class CamObjectFollower : Component
{
    Glide glide;
    Vector3 _prevTargetPosDiff;

    // What the scene sets.
    public SceneObject target { get; set; } = null!;
    public float smoothSpeed { get; set; } = .3f;

    public void SetSmooth(float value) => smoothSpeed = value;

    public void ForceSetPosition() => Object.WorldPosition = target.WorldPosition + _prevTargetPosDiff;

    protected override void LateUpdate()
    {
        var goal = target.WorldPosition;
        Object.WorldPosition = goal with { X = glide.Next(Object.WorldPosition.X, goal.X, smoothSpeed, Time.Delta) };
        Object.WorldRotation = target.WorldRotation;
        _prevTargetPosDiff = Object.WorldPosition - goal;
    }
}

/// <summary>Holds the camera at its distance, and shakes it.</summary>
public sealed class CamVibrator : Component
{
    const float Pull = 10, Slant = .4f;

    int shakes, rests;

    /// <summary>A new shake takes the place of the old one.</summary>
    /// <param name="factor">How far it is thrown at first.</param>
    public void VibrateCameraRepeat(float duration, float factor)
    {
        if (Object.IsActive) _ = Vibrate(duration, factor);
    }

    /// <summary>Mostly to one side.</summary>
    public static Vector3 RandomSphereInPoint(float radius, bool isRight, bool isUp) => new(Throw(radius, isRight), Throw(radius, isUp), 0);

    protected override void Enabled() => _ = Rest();

    protected override void Disabled()
    {
        shakes++;
        rests++;
    }

    async GameTask Vibrate(float duration, float factor)
    {
        int mine = ++shakes;
        bool isRight = Dice.Looks.Next(2) == 0, isUp = Dice.Looks.Next(2) == 0;
        for (float left = duration; left >= 0 && mine == shakes; await Wait.EndOfFrame())
        {
            (isRight, isUp) = (!isRight, !isUp);
            left -= Time.RealDelta;
            Object.WorldPosition += RandomSphereInPoint(factor * MathF.Max(left, 0) / duration, isRight, isUp);
        }
    }

    async GameTask Rest()
    {
        int mine = ++rests;
        for (; mine == rests; await Wait.EndOfFrame())
        {
            float depth = Object.GetInParents<CameraFollower>()?.CurZDepth ?? 0;
            if (depth == 0) continue;
            Object.Position = Vector3.Lerp(Object.Position, new Vector3(0, 0, -depth), Math.Clamp(Time.Delta * Pull, 0, 1));
            Object.Rotation = Quaternion.Identity;
        }
    }

    static float Throw(float radius, bool isAhead) => isAhead ? Dice.Looks.Next(-Slant * radius, radius) : Dice.Looks.Next(-radius, Slant * radius);
}
