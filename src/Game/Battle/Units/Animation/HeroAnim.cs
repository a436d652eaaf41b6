using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>The hero's view. It scales animations by weapon type, shows the movement effects and drives the aim bone.</summary>
public sealed class HeroAnim : UnitAnim
{
    const float EffectRest = 2, CrossbowReach = 1.15f, GatlingReach = 1.25f, MuzzleHeight = 1.1f;

    const string FlourishTween = "HeroFlourish_";
    const float FlourishTime = .5f, FlourishPeak = .2f, FlourishGrowth = .28f;

    /// <summary>An animation event with this prefix is the name of an effect to spawn.</summary>
    const string EffectEvent = "FX_";

    public static readonly Vector2 boneAimGatlingOrigin = new(1.447022f, -.098234f);

    static readonly Color FlourishLight = new(1, .76f, .2f, .55f);

    FXHandle? _trSmokeEffect, _trDashEffect;
    Vector3 _goalShotAnchorPos;
    eShotAnchorType _shotAnchorType = eShotAnchorType.SMOOTH;
    float? restingSize;

    /// <summary>The child object that drives the figure's "Aim" bone.</summary>
    public FigureBone BoneAimTr { get; set; } = null!;

    Hero Hero => (Hero)_unit!;
    eWeaponType Weapon => _unit?.Module<HeroWeaponModule>()?.CurSelected?.BindedItem.WeaponType ?? eWeaponType.NONE;

    public override void Init(UnitBase? unit)
    {
        base.Init(unit);
        ShowHideRushEffect(eUnitState.IDLE);
    }

    /// <summary>Every change to a state other than IDLE or RUSH toggles the smoke trail.</summary>
    public void ShowHideRushEffect(eUnitState state)
    {
        switch (state)
        {
            case eUnitState.IDLE:
                Remove(ref _trSmokeEffect);
                Remove(ref _trDashEffect);
                break;
            case eUnitState.RUSH:
                _trDashEffect ??= Trail(ePoolFXType.FX_Dash_Double);
                Remove(ref _trSmokeEffect);
                break;
            default:
                if (_trSmokeEffect is null) _trSmokeEffect = Trail(ePoolFXType.FX_SmokeWhiteTrail);
                else Remove(ref _trSmokeEffect);
                Remove(ref _trDashEffect);
                break;
        }
    }

    public override void PlayAttack(string keyName, bool isLoop, double mult, float interval = -1, int intervalCount = 0)
    {
        if (Weapon is not (> eWeaponType.NONE and var weapon)) return;
        mult *= weapon switch { eWeaponType.SHAN => 1.6, eWeaponType.GATLING => .7, eWeaponType.HAMMER => 2, _ => 1 };
        _ = PlayAnimInterval(keyName, isLoop, mult * Hero.StatModule.GetAttackSpeed(), interval, intervalCount);
    }

    public override void PlaySkill(string keyName, bool isLoop, double mult, float interval = -1, int intervalCount = 0)
    {
        if (Weapon is not (> eWeaponType.NONE and var weapon)) return;
        mult *= weapon switch { eWeaponType.SHAN => 1.8, eWeaponType.HAMMER => 2, _ => 1 };
        _ = PlayAnimInterval(keyName, isLoop, mult, interval, intervalCount);
    }

    public override void PlayDash(string keyName, bool isLoop, double mult) => _ = PlayAnimInterval(keyName, isLoop, mult, -1, 0);

    /// <summary>
    /// Lets the hero swell and shine for a moment. It works on top of any motion: most special skills leave him free, so his next action
    /// would cut off a motion of their own.
    /// </summary>
    public void Flourish()
    {
        restingSize ??= Get<Figure>()!.UnitSize;
        Tweens.Number(this, 0, 1, FlourishTime, static (own, time) => own.ShowFlourish(time)).Replaces(new TweenId(FlourishTween, Id));
    }

    /// <param name="targetPos">Zero for the rest position.</param>
    public void UpdateAimBone(Vector3 targetPos, eShotAnchorType type)
    {
        _shotAnchorType = type;
        BoneAimTr.Leads = type != eShotAnchorType.OFF;
        if (BoneAimTr.Leads) _goalShotAnchorPos = GoalOf(targetPos);
        if (type == eShotAnchorType.IMEDIATE) UpdateShotAnchor();
    }

    /// <summary>The muzzle of the crossbow or the gatling; zero with any other weapon.</summary>
    public Vector3 GetAimPos()
    {
        var weapon = Weapon;
        if (weapon is not (eWeaponType.CROSSBOW or eWeaponType.GATLING)) return Vector3.Zero;
        var aim = Mirrored(Ground.Direction(Vector3.Zero, BoneAimTr.Object.Position));
        // The vertical aim is mapped to depth; mapped to height, a downward shot would start below the ground.
        float reach = weapon == eWeaponType.CROSSBOW ? CrossbowReach : GatlingReach;
        return _unit!.Position + new Vector3(reach * aim.X, MuzzleHeight, reach * aim.Y);
    }

    public override void OnEvent(string keyName)
    {
        if (!keyName.StartsWith(EffectEvent, StringComparison.Ordinal))
        {
            LeadSkill(keyName);
            return;
        }
        var fx = FXManager.PoolSpawnFx(keyName, EffectRest);
        fx.WorldPosition = Hero.Position;
        // A flip lock can leave the hero facing away from a new target.
        Vector3 way = Hero.LastTargetPos - Hero.Position, facing = Mirrored(Vector3.UnitX);
        fx.TurnTo(Hero.HasTarget && Vector3.Dot(way, facing) >= 0 ? way : facing);
    }

    public override void OnCompleteEvent()
    {
        if (_unit?.fsmModule?.State is eUnitState.ATTACK or eUnitState.SKILL or eUnitState.RUSH) EndSkill();
    }

    protected override void Update() => UpdateShotAnchor();

    protected override void Disabled()
    {
        base.Disabled();
        Tweens.Kill(new TweenId(FlourishTween, Id));
        if (restingSize is not null) Get<Figure>()!.UnitSize = restingSize;
    }

    void UpdateShotAnchor()
    {
        if (!BoneAimTr.Leads || _unit is not { isModuleLoaded: true } || Weapon is not (eWeaponType.CROSSBOW or eWeaponType.GATLING)) return;
        var holder = BoneAimTr.Object;
        var (goal, pace) = _unit.CurPlayingSkill is null ? (new Vector3(boneAimGatlingOrigin, 0), 10) : (_goalShotAnchorPos, 30);
        float share = _shotAnchorType == eShotAnchorType.SMOOTH ? Math.Clamp(pace * Time.Delta, 0, 1) : 1;
        holder.Position = Vector3.Lerp(holder.Position, goal, share);
    }

    void ShowFlourish(float time)
    {
        float share = time < FlourishPeak ? time / FlourishPeak : (1 - time) / (1 - FlourishPeak);
        Get<Figure>()!.UnitSize = restingSize * (1 + FlourishGrowth * share);
        ChangeColor(FlourishLight.WithAlpha(FlourishLight.A * share));
    }

    Vector3 GoalOf(Vector3 targetPos)
    {
        var weapon = Weapon;
        if (weapon == eWeaponType.NONE || Ground.IsZero(targetPos)) return new Vector3(boneAimGatlingOrigin, 0);

        var eye = CameraManager.MainCam;
        var way = Ground.Direction(ScreenPoint(eye, Object.WorldPosition), ScreenPoint(eye, targetPos));
        float reach = weapon switch
        {
            eWeaponType.CROSSBOW => MathF.Abs(way.X) * 5 + 1,
            eWeaponType.GATLING => MathF.Abs(way.X) * 3 + 1,
            _ => 1,
        };
        return new Vector3(Flip ? -way.X * reach : way.X * reach, way.Y * reach, 0);
    }

    static Vector3 ScreenPoint(Camera eye, Vector3 point) => new(eye.ToView(point), eye.ToViewport(point).Z);

    FXHandle Trail(ePoolFXType type)
    {
        var fx = FXManager.PoolSpawnFx(type);
        fx.SetParent(_unit!.Object, keepsWorldTransform: false);
        return new FXHandle(fx);
    }

    static void Remove(ref FXHandle? effect)
    {
        effect?.FadeOut(EffectRest);
        effect = null;
    }
}
