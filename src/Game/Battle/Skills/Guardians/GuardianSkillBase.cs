using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// The steps that all guardian summons share. A summon lasts from <see cref="Open"/> to <see cref="ForceStop"/>, and the guardian is
/// pending for all of it, its chain skills included. Every wait checks <see cref="Summon"/>, so a stopped summon does nothing more.
/// </summary>
public abstract class GuardianSkillBase : SkillBase
{
    /// <summary>Values of <see cref="Phase"/>.</summary>
    internal const int FirstPhase = 3, SecondPhase = 6, LastPhase = 10;

    /// <summary>The additive body has this share of the body's alpha.</summary>
    protected const float GlowShare = .25f;

    /// <summary>The motions that every guardian has.</summary>
    internal const string summonName = "In", loopName = "Loop", AttackName = "Attack", outName = "Out";

    const float SummonCamRotationX = 20, BlackOutSeconds = 2, AnimationEnd = .98f, AppearFadeSeconds = 1, AppearRemoveSeconds = 5;
    const int HitStopMilliseconds = 200;

    readonly GuardianLook look;
    readonly Action<string> onAnimationEvent;
    FXHandle trFxAppear;
    bool _isRotatedCam;

    protected GuardianSkillBase(GuardianLook look)
    {
        this.look = look;
        onAnimationEvent = OnAnimationEvent;
        IsWaitUntilAnimEnd = false;
        damageTextType = look.DamageText;
    }

    public GuardianData? BindedData { get; private set; }

    /// <summary>Progress of the summon, from 0 to 10.</summary>
    public int Phase { get; internal set; }

    public Figure SaBody { get; private set; } = null!;

    /// <summary>A second body that adds light to the first. It plays the same animations, but its events are ignored.</summary>
    public Figure SaBodyAdditive { get; private set; } = null!;

    /// <summary>The current summon.</summary>
    internal Lifetime Summon => ThisUse;

    /// <summary>The summon animation may strike too, but it must not freeze the fight.</summary>
    protected virtual bool StopsTimeOnHit => SaBody.Playing != summonName;

    protected abstract Vector3 HitEffectPosition { get; }

    static bool CanRotateCam => InGameManager.Battle is { TiltsForGuardian: true };

    public static bool CheckCanAttack() => InGameManager.Battle is { State: eBattleState.BATTLE } && UnitSpawner.ListAlivedEnemy.Count > 0;

    public override void Init(UnitBase unit, eSkillSlotType slotType, SpecSkill spec, SkillData? skillData)
    {
        base.Init(unit, slotType, spec, skillData);
        ShowBodies(false);
        BindedData = PDManager.Data.Guardian.DicItems.Values.FirstOrDefault(guardian => guardian.Spec.skill_id == spec.id);
        Phase = 0;
    }

    public override bool CanSkillUse() =>
        unit.Module<HeroWeaponModule>() is not null && unit.Module<HeroGuardianModule>() is { GuardianGaugeRate: >= 1 }
        && unit.HasTarget && parameter.CanUse() && !Pending;

    public override GameTask Play()
    {
        MissionConditionSystem.ReportMission(eMissionType.USE_GUARDIAN_SKILL, 1);
        _ = base.Play();
        SaBody.Fired.Add(onAnimationEvent);
        SoundManager.PlaySFX(SFX.sfx_skill_guardian_amb);
        return GameTask.Done;
    }

    public override GameTask HitTarget()
    {
        _ = Attack();
        SkillFx.Show(look.HitEffect, HitEffectPosition, look.HitEffectSeconds).Children[0].Position = look.HitEffectShift;
        CameraManager.VibrateCamera(eCameraVibrate.STRONG);
        CameraManager.FlashEffect();
        return GameTask.Done;
    }

    public override GameTask Attack()
    {
        using var targets = FindNearest(parameter.Range);
        if (targets.Count == 0) return GameTask.Done;

        MakeAttackArea(targets[0].Position);
        if (StopsTimeOnHit) _ = BattleFeelEffect.SetHitStop(HitStopMilliseconds);
        return GameTask.Done;
    }

    /// <summary>Ends the summon at any point of its sequence.</summary>
    public virtual void ForceStop()
    {
        Clear();
        MoveBodiesBelow(Object);
        ShowBodies(false);
        BGManager.SetBlackOutBackBG(false, BlackOutSeconds);
        if (_isRotatedCam && CanRotateCam) CameraManager.ChangeMainCamRotationX(CameraManager.DEFAULT_CAM_ROTATION_X);
        StopAppearingEffect();
    }

    public void SetFlip() => Object.Scale = Object.Scale with { X = unit.Anim is { Flip: true } ? -1 : 1 };

    /// <returns>False when the summon has ended meanwhile.</returns>
    public async GameTask<bool> WaitAnimAndDo()
    {
        var summon = Summon;
        while (SaBody.Progress < AnimationEnd)
            if (!await summon.EndOfFrame()) return false;
        return true;
    }

    internal void Animate(string motion, bool isLoop = false)
    {
        SaBody.Play(motion, isLoop);
        SaBodyAdditive.Play(motion, isLoop);
    }

    /// <summary>Keeps their world positions.</summary>
    internal void MoveBodiesBelow(SceneObject parent)
    {
        SaBody.Object.SetParent(parent);
        SaBodyAdditive.Object.SetParent(parent);
    }

    protected override void Created()
    {
        SaBody = MakeBody("Body");
        SaBodyAdditive = MakeBody("Glow");
        (SaBodyAdditive.Glow, SaBodyAdditive.Tint, SaBodyAdditive.Puppet.HasShadow) = (1, look.Glow.WithAlpha(GlowShare), false);
    }

    protected override void LateUpdate()
    {
        if (!SaBody.Object.IsActive) return;

        // A figure turns to the camera by itself, so it must not inherit the camera's tilt from its parent.
        SaBody.Object.WorldRotation = SaBodyAdditive.Object.WorldRotation = Quaternion.Identity;
        UpdateOrder();
    }

    protected override void Disabled() => SaBody.Fired.Remove(onAnimationEvent);

    /// <summary>The bodies sort with the hero's depth, also while they hang below the camera.</summary>
    protected virtual void UpdateOrder()
    {
        int order = Facing.OrderOf(Object.WorldPosition.Z);
        (SaBody.Order, SaBodyAdditive.Order) = (order - 1, order + 1);
    }

    /// <summary>Darkens the view. Call it after the base <see cref="Play"/>, whose own charge must still reach the gauge.</summary>
    protected Lifetime Open()
    {
        SetPending(true);
        Phase = 0;
        if (CanRotateCam && !PlayerSettings.HasCalmGuardians.Value)
        {
            _isRotatedCam = true;
            CameraManager.ChangeMainCamRotationX(SummonCamRotationX);
        }
        BGManager.SetBlackOutBackBG(true, BlackOutSeconds, Utils.GetColor(look.BlackOut));
        CreateAppearingEffect();
        ShowBodies(true);
        Animate(summonName);
        return Summon;
    }

    protected void HangBodiesBelow(SceneObject parent, Vector3 position)
    {
        MoveBodiesBelow(parent);
        SaBody.Object.Position = SaBodyAdditive.Object.Position = position;
    }

    /// <inheritdoc cref="WaitAnimAndDo"/>
    protected async GameTask<bool> WaitForTarget()
    {
        var summon = Summon;
        while (!CheckCanAttack())
            if (!await summon.EndOfFrame()) return false;
        return true;
    }

    /// <summary>After an attack that left no enemy, the guardian idles until there is one again.</summary>
    protected GameTask<bool> IdleUntilTarget()
    {
        if (!CheckCanAttack()) Animate(loopName, isLoop: true);
        return WaitForTarget();
    }

    Figure MakeBody(string name)
    {
        var body = new SceneObject(name, Object).Add<Figure>().Show(look.Figure);
        (body.UnitSize, body.SortsByDepth) = (body.Puppet.Data.Unit * look.Size, false);
        body.Puppet.HasShadow = look.HasShadow;
        body.Object.SetActive(false);
        return body;
    }

    void ShowBodies(bool areShown)
    {
        SaBody.Object.SetActive(areShown);
        SaBodyAdditive.Object.SetActive(areShown);
    }

    void OnAnimationEvent(string name)
    {
        if (name == FigureEvents.Hit) _ = HitTarget();
    }

    void CreateAppearingEffect()
    {
        var fx = FXManager.PoolSpawnFx(look.AppearEffect, layerLevel: eFXLayerLevel.DEEP);
        fx.SetParent(unit.trUnit);
        fx.Position = Vector3.Zero;
        trFxAppear = new FXHandle(fx);
    }

    void StopAppearingEffect()
    {
        trFxAppear.Fx?.GetOrAdd<FXCustomizer>().Fade(1, 0, AppearFadeSeconds);
        trFxAppear.FadeOut(AppearRemoveSeconds);
        trFxAppear = default;
    }
}
