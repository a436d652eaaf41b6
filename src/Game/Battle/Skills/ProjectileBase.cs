using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// A projectile. It flies as the skill's projectile row says, makes the skill's attack area where it hits or lands, and returns to the
/// effect pool. Any effect can be a projectile; an effect file sets the properties below with "with ProjectileBase".
/// </summary>
public sealed partial class ProjectileBase : Component
{
    const string SCALE_TWEEN_ID = "ProjectileBase_Scale";
    const float GrowTime = .15f, ShrinkTime = .3f, EffectTime = 3;

    static readonly Curve Steady = new(new CurveKey(0, 1));

    // Set by the template.
    public AttackAreaBase? attackArea;
    public Effect? particleRoot;
    public SceneObject? rendererRoot, trShadow;

    /// <summary>The node that is raised along an arc.</summary>
    public SceneObject? trJump;

    /// <summary>The effect shown where it ends.</summary>
    public ePoolFXType boomFx;

    /// <summary>The rise in the first frame of an arc.</summary>
    public float jumpPower = .2f;

    /// <summary>A fixed rotation of its direction, in degrees.</summary>
    public float fixedAngle;

    /// <summary>The largest random rotation of its direction, in degrees.</summary>
    public float linearJitter;

    public bool isPlayChainedSkillOnDespawn, camShakeWhenDespawn, isKeepMovingWhenDespawn;
    public float despawnDelay = 2;

    /// <summary>Flies horizontally.</summary>
    public bool isRemoveYDirection = true;

    public RotateionType rotateionType;
    public DespawnAnimType despawnAnimType = DespawnAnimType.SCALE, spawnAnimType;

    /// <summary>A homing projectile's turn rate over its flight time.</summary>
    public Curve guideCurve = Curve.Straight;

    public Curve speedCurve = Steady;

    readonly Restartable flights = new();
    UnitBase unit = null!;
    UnitBase? offsetTarget;
    SkillBase skill = null!;
    Vector3 direction = Vector3.UnitX;
    bool isDespawning;
    int hitCount;
    float ownFixedAngle;
    Action<UnitBase>? touch;

    public enum RotateionType
    {
        ROTATE_XZ = 0,
        LOOK_AT = 1,
    }

    public enum DespawnAnimType
    {
        NONE = 0,
        SCALE = 1,
    }

    public AttackAreaBase? AttackArea => attackArea;

    TweenId Scaling => new(SCALE_TWEEN_ID, Object.Id);
    SkillParameter Parameter => skill.Parameter!;

    /// <param name="direction">A unit vector from the object's current position.</param>
    public void Shoot(UnitBase unit, UnitBase? offsetTarget, SkillBase skill, Vector3 direction)
    {
        this.unit = unit;
        this.offsetTarget = offsetTarget;
        this.skill = skill;
        this.direction = direction;
        isDespawning = false;
        hitCount = 0;
        if (trJump is not null) trJump.Position = Vector3.Zero;
        trShadow?.SetActive(true);
        if (offsetTarget == null)
        {
            FXManager.Despawn(Object);
            return;
        }
        SetRotation(direction);
        Grow();
        particleRoot?.Play();
        InitAttackArea();
        ApplyMoveType();
    }

    /// <summary>Call it before shooting; it applies to that shot only.</summary>
    public void SetFixedAngle(float angle) => fixedAngle = angle;

    /// <summary>Ignores collisions for a while.</summary>
    public async GameTask SetAttackAreaTimer(float time)
    {
        attackArea?.SetTrigger(false);
        if (await flights.Join(this).Seconds(time)) attackArea?.SetTrigger(true);
    }

    public void OnHitTargetEvent(UnitBase target)
    {
        if (isDespawning || target == null || target.Death) return;
        if (++hitCount > Parameter.AoeModel.AoeTargetCount) attackArea?.SetTrigger(false);
        bool isMeant = offsetTarget == null || offsetTarget.Death || ReferenceEquals(offsetTarget, target);
        var pass = Parameter.ProjectilePassType;
        if (pass == eProjectilePassType.NONE || pass == eProjectilePassType.HIT_ONLY_TARGET && !isMeant) return;

        Attack(target.Position);
        if (pass == eProjectilePassType.HIT_DESTROY || pass != eProjectilePassType.HIT_PASS && isMeant) Despawn();
    }

    /// <summary>Makes the attack area on the ground below that point.</summary>
    public void Attack(Vector3 position)
    {
        if (!isDespawning) skill.MakeAttackArea(position with { Y = 0 });
    }

    public void Attack(UnitBase targetUnit)
    {
        if (!isDespawning) skill.MakeAttackArea(targetUnit.Position);
    }

    public void Despawn()
    {
        isDespawning = true;
        if (isPlayChainedSkillOnDespawn) skill.PlayChainSkill();
        ShowEnd();
        if (camShakeWhenDespawn) CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        if (attackArea is not null) attackArea.HitTarget = null;
        particleRoot?.StopEmitting();
        trShadow?.SetActive(false);
        if (despawnAnimType == DespawnAnimType.SCALE)
        {
            Tweens.Kill(Scaling);
            if (particleRoot is not null) Scale(particleRoot, particleRoot.Size, 0, ShrinkTime);
            if (rendererRoot is not null) Scale(rendererRoot, 0, ShrinkTime);
        }
        flights.End();
        FXManager.Despawn(Object, despawnDelay);
    }

    protected override void Created()
    {
        ownFixedAngle = fixedAngle;
        if (attackArea is null)
        {
            var area = new SceneObject("Hit area", Object);
            area.SetActive(false);
            attackArea = area.Add<AttackAreaColl>();
        }
        particleRoot ??= Get<Effect>();
        if (particleRoot is null) return;

        // Effects point along +x, so that axis is turned into the direction of flight.
        var body = new SceneObject("Body", Object) { Angles = new Vector3(0, -90, 0) };
        for (int i = Object.Children.Count - 1; i >= 0; i--)
            if (Object.Children[i].Get<Effect>() is not null) Object.Children[i].SetParent(body, keepsWorldTransform: false);
        trJump ??= body;
        if (boomFx == ePoolFXType.None) Enum.TryParse(Object.Name.TrimEnd('1', '2', '3') + "Boom", out boomFx);
    }

    protected override void Disabled() => fixedAngle = ownFixedAngle;

    void ShowEnd()
    {
        bool isMissed = unit.UnitType is eUnitType.ENEMY or eUnitType.BOSS && !Parameter.IsProjectileJump && hitCount == 0;
        var end = isMissed ? ePoolFXType.FX_ProjectileMiss : boomFx;
        if (end != ePoolFXType.None) FXManager.PoolSpawnFx(end, EffectTime).WorldPosition = Object.WorldPosition;
    }

    void Grow()
    {
        Tweens.Kill(Scaling);
        bool isGrowing = spawnAnimType == DespawnAnimType.SCALE;
        if (rendererRoot is not null)
        {
            rendererRoot.Scale = isGrowing ? Vector3.Zero : Vector3.One;
            if (isGrowing) Scale(rendererRoot, 1, GrowTime);
        }
        if (particleRoot is null) return;
        particleRoot.Size = isGrowing ? 0 : 1;
        if (isGrowing) Scale(particleRoot, 0, 1, GrowTime);
    }

    void Scale(Effect effect, float from, float to, float time) =>
        Tweens.Number(effect, from, to, time, static (own, size) => own.Size = size).Id(Scaling);

    void Scale(SceneObject body, float to, float time) =>
        Tweens.Number(body, body.Scale.X, to, time, static (own, size) => own.Scale = new Vector3(size)).Id(Scaling);

    void InitAttackArea()
    {
        if (attackArea is null) return;
        if (Parameter.IsProjectileJump)
        {
            attackArea.Object.SetActive(false);
            return;
        }
        attackArea.Object.SetActive(true);
        attackArea.Init(unit, Parameter.ProjectilePassType switch
        {
            eProjectilePassType.NONE => eAttackAreaType.NONE,
            eProjectilePassType.HIT_DESTROY => eAttackAreaType.SINGLE,
            _ => eAttackAreaType.MULTI,
        }, Parameter.ProjectileRadius);
        attackArea.HitTarget = touch ??= OnHitTargetEvent;
    }
}
