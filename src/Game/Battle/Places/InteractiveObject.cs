/*
 * Shakes a prop's angles and scale when a collider enters its trigger, then eases both back. React
 * starts two shakes, the second of which leads to Settle and finally to Idle. All tweens share one
 * id, so a new hit or Idle ends whatever is running.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Places;

/// <summary>A prop that shakes when a unit passes through it, and harder when an attack does.</summary>
public sealed class InteractiveObject : Component
{
    const string InteractTween = "Interact_";
    const float ShakeTime = .6f, SettleTime = .3f;

    Vector3 _originScale;
    Action? settle, idle;

    TweenId Interact => new(InteractTween, Id);
    /// <summary>
    /// The resting tilt: props that copy the camera's tilt must return to it, others to 0.
    /// </summary>
    float Upright => Get<ObjectCamLookAt>() is null ? 0 : CameraManager.RotationX;

    public void Idle() => Tweens.Kill(Interact);

    public void InteractLight() => React(30, 5, .2f);

    public void InteractHeavy() => React(60, 10, .3f);

    protected override void Created() => _originScale = Object.Scale;

    protected override void Start() => Idle();

    protected override void Disabled()
    {
        // Comes before the reset, which a running tween would overwrite.
        Idle();
        (Object.Scale, Object.Angles) = (_originScale, new Vector3(Upright, 0, 0));
    }

    protected override void TriggerEntered(Collider other)
    {
        if (other.Layer.Meets(BattleLayers.AttackArea)) InteractHeavy();
        else InteractLight();
    }

    void React(float degrees, int turns, float growth)
    {
        Shake.Start(this, new Vector3(degrees, degrees, 0), turns, ShakeTime,
            static (own, angles) => own.Object.Angles = angles + new Vector3(own.Upright, 0, 0)).Replaces(Interact);
        // Joins the first shake under the same id; replacing here would cancel the turning just
        // started.
        Shake.Start(this, new Vector3(growth, growth, 0), 10, ShakeTime,
            static (own, more) => own.Object.Scale = own._originScale * (Vector3.One + more)).Id(Interact)
            .OnDone(settle ??= Settle);
    }

    void Settle()
    {
        Tweens.Vector(this, Object.Angles, new Vector3(Upright, 0, 0), SettleTime, static (own, angles) => own.Object.Angles = angles)
            .Id(Interact);
        Tweens.Vector(this, Object.Scale, _originScale, SettleTime, static (own, scale) => own.Object.Scale = scale).Id(Interact)
            .OnDone(idle ??= Idle);
    }
}
