using JetBrains.Annotations;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.World;

/// <summary>
/// The camera's follow point. It glides toward the centre of its targets plus a lead toward the hero's enemy, computes the camera's
/// distance for the battle mode, and keeps the view between the side walls.
/// </summary>
public sealed class CameraFollower : Component
{
    readonly List<SceneObject> listTarget = [];
    SmoothDamp glideX, glideY, glideZ;
    float _originSmooth;
    bool _isFollow = true, _isClamp;
    Vector2 _minClampPos, _maxClampPos;
    Vector3 offsetAlpha, offset, _prevTargetPosDiff;

    // Set when the scene is built.
    public float smoothSpeed { get; set; } = .3f;

    /// <summary>The camera's base distance from the follow point.</summary>
    public float zDepth { get; set; } = 23;

    [PublicAPI] public float SmoothSpeed => smoothSpeed;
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

    /// <summary>Snaps to the targets, keeping the last offset from them.</summary>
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

    /// <param name="isSmooth">False places it at once, for cut scenes.</param>
    public void UpdatePos(bool isSmooth)
    {
        if (!_isFollow || listTarget.Count == 0) return;
        bool isFighting = InGameManager.Battle is { State: eBattleState.BATTLE };
        float range = RangeOfHero();
        offsetAlpha += ((isFighting ? LookAhead(range) : Vector3.Zero) - offsetAlpha) * Math.Clamp(Time.Delta, 0, 1);
        CurZDepth = zDepth + ExtraDepth(range);
        if (!isFighting || !BattleFeelEffect.HitStop) Move(isSmooth);
        RestrictCameraMoveFromBounds();
    }

    /// <summary>Moves the follow point so that nothing beyond an active side wall is in view at the hero's depth.</summary>
    public void RestrictCameraMoveFromBounds()
    {
        if (InGameManager.Battle?.CurBG is not { } place || place == null || InGameManager.Hero is not { } hero) return;
        var camera = CameraManager.MainCam;
        if (place.boundaryCollLeft is { Object.IsActive: true } left) Hold(left.Bounds.Max.X, 0);
        if (place.boundaryCollRight is { Object.IsActive: true } right) Hold(right.Bounds.Min.X, 1);

        void Hold(float edge, int side)
        {
            var seen = camera.ToViewport(hero.Position with { X = edge });
            // The walls hold the camera; what its picture is shifted to show goes on beyond them.
            seen.X -= camera.Shift.X / Rendering.ViewSize.X;
            if (side == 0 ? seen.X <= 0 : seen.X >= 1) return;
            float half = MathF.Abs(WorldX(side) - WorldX(.5f));
            Object.WorldPosition = Object.WorldPosition with { X = side == 0 ? edge + half : edge - half };

            float WorldX(float share) => camera.FromView(new Vector2(share, seen.Y) * Rendering.ViewSize, seen.Z).X;
        }
    }

    protected override void Created() => _originSmooth = smoothSpeed;

    protected override void LateUpdate() => UpdatePos(true);

    void Move(bool isSmooth)
    {
        var center = GetTargetCenterPos();
        if (_isClamp) center = new Vector3(Math.Clamp(center.X, _minClampPos.X, _maxClampPos.X), center.Y, Math.Clamp(center.Z, _minClampPos.Y, _maxClampPos.Y));
        var goal = center + offsetAlpha + offset;
        if (!isSmooth)
        {
            Object.WorldPosition = goal;
            _prevTargetPosDiff = goal - center;
            return;
        }
        var here = Object.WorldPosition;
        here = new Vector3(glideX.Next(here.X, goal.X, smoothSpeed, Time.Delta), glideY.Next(here.Y, goal.Y, smoothSpeed, Time.Delta),
            glideZ.Next(here.Z, goal.Z, smoothSpeed, Time.Delta));
        Object.WorldPosition = here;
        _prevTargetPosDiff = here - center;
        Object.Angles = new Vector3(CameraManager.RotationX, OffsetRotY, 0);
    }

    /// <summary>The range of the hero's current skill, otherwise of the normal attack.</summary>
    static float RangeOfHero()
    {
        if (InGameManager.Hero is not { Death: false } hero) return 0;
        var skill = hero.CurPlayingSkill
            ?? hero.Module<HeroWeaponModule>()?.CurSelected?.DicSkill.GetValueOrDefault(eSkillSlotType.NORMAL_ATTACK);
        return skill?.Parameter?.Range ?? 0;
    }

    Vector3 LookAhead(float range)
    {
        if (!CheckTargetIsSingleHero() || InGameManager.Hero is not { Death: false, HasTarget: true } hero) return Vector3.Zero;
        var lead = Ground.Direction(hero.Position, hero.target!.Position) * (range / 2 + (hero.target.UnitType == eUnitType.BOSS ? 1 : 0));
        return InGameManager.Battle?.CameraLead(lead) ?? lead;
    }

    float ExtraDepth(float range)
    {
        bool isHero = CheckTargetIsSingleHero();
        float more = !isHero ? 0 : InGameManager.Hero!.Module<HeroGuardianModule>()?.GuardianSkill is { Pending: true } ? 10 : range * .3f;
        return more + (InGameManager.Battle?.CameraDepth(GetTargetCenterPos(), isHero) ?? 0);
    }
}
