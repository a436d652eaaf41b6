using Thornvale.Game.Battle.Skills;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// A unit's view: it plays motions, faces left or right, flashes, shakes, and shows burn and frost tints. It forwards the figure's
/// events to the skill that is playing.
/// </summary>
public class UnitAnim : Component
{
    public const string CC_FROZEN_COLOR_HEX = "69AEFF", CC_BURN_COLOR_HEX = "AE6E68";
    public const float SHAKE_DURATION = .4f, SHAKE_STRENGTH = .3f;
    public const int SHAKE_VIBRATO = 30;

    const string TintTween = "UnitTint_", FlashTween = "UnitFlash_", ShakeTween = "ShakeBody";
    const float SkeletonTint = .3f;

    static readonly Vector3 Mirror = new(-1, 1, 1);
    static readonly Color Frozen = Utils.GetColor(CC_FROZEN_COLOR_HEX), Burnt = Utils.GetColor(CC_BURN_COLOR_HEX);

    readonly Restartable plays = new(), shakes = new();
    Color normalColor = Color.White;
    Action? endFlash;

    public Callbacks OnSpineChanged { get; set; } = new();

    // Set by the template.
    public AnimModelBase AnimModel { get; set; } = null!;
    public string idleName { get; set; } = nameof(eAnimKey.Idle);
    public string moveName { get; set; } = nameof(eAnimKey.Move);
    public string deathName { get; set; } = nameof(eAnimKey.Death);
    public string StunName { get; set; } = nameof(eAnimKey.Stun);
    public string attackFXEventName { get; set; } = "fx";
    public string attackHitEventName { get; set; } = "hit";

    /// <summary>The peak colour of a hit flash. Units that are hit constantly need a weaker one to stay recognisable.</summary>
    public Color FlashColor { get; set; } = Color.White.WithAlpha(.7f);

    /// <summary>True when facing left.</summary>
    public bool Flip => Object.Scale.X < 0;

    public bool IsFlipLocked { get; private set; }

    /// <summary>The scale for effects that are mirrored with the unit.</summary>
    public Vector3 FlipScale => Object.Scale;

    protected UnitBase? _unit { get; private set; }

    /// <param name="unit">Null for an actor.</param>
    public virtual void Init(UnitBase? unit)
    {
        Object.Position = Vector3.Zero;
        StopSequences();
        _unit = unit;
        IsFlipLocked = false;
        AnimModel.Init(this, unit);
        UpdateNormalColor(true);
    }

    public void SetFlip(bool isFlip)
    {
        if (IsFlipLocked || Object.Scale.X == 0 || isFlip == Flip) return;
        Object.Scale *= Mirror;
        // The anchor is not a child of the figure, because the figure shakes and a projectile's start affects the rules.
        if (_unit?.ProjectileAnchor is { } hand) hand.Position *= Mirror;
    }

    public void SetFlipLock(bool isLocked) => IsFlipLocked = isLocked;
    public void SetTimeScale(float scale) => AnimModel.SetTimeScale(scale);
    public float GetTimeScale() => AnimModel.GetTimeScale();
    public float GetProgress() => AnimModel.GetProgress();

    public void ChangeSortLayerCharacter() => AnimModel.ChangeSortLayerCharacter();
    public void ChangeSortLayerSkillReady() => AnimModel.ChangeSortLayerSkillReady();
    public void ChangeColor(Color color) => AnimModel.ChangeColor(color);
    public void ChangeTint(Color color) => AnimModel.ChangeTint(color);

    public void SetUnitView(eWeaponType weaponType)
    {
        AnimModel.SetUnitView(weaponType);
        OnSpineChanged.Raise();
    }

    public void PlayIdle() => _ = PlayAnimInterval(idleName, true, 1, -1, 0);
    public void PlayMove() => _ = PlayAnimInterval(moveName, true, 1, -1, 0);
    public void PlayStageMove() => _ = PlayAnimInterval(moveName, true, 1.5, -1, 0);
    public void PlayDeath() => _ = PlayAnimInterval(deathName, false, 1, -1, 0);

    public void PlayStun()
    {
        plays.End();
        AnimModel.Interrupt(StunName);
    }

    /// <summary>Continues the motion of a skill that has outlasted the stun.</summary>
    public void EndStun() => AnimModel.Resume();

    /// <inheritdoc cref="PlayAnimInterval"/>
    public virtual void PlayAttack(string keyName, bool isLoop, double mult, float interval = -1, int intervalCount = 0) { }

    /// <inheritdoc cref="PlayAnimInterval"/>
    public virtual void PlaySkill(string keyName, bool isLoop, double mult, float interval = -1, int intervalCount = 0) { }

    public virtual void PlayDash(string keyName, bool isLoop, double mult) { }

    /// <inheritdoc cref="PlayAnimInterval"/>
    public void PlayerCustomAnim(string keyName, bool isLoop, double speed, float interval, int intervalCount) =>
        _ = PlayAnimInterval(keyName, isLoop, speed, interval, intervalCount);

    /// <summary>Does not cancel a running repetition.</summary>
    public void PlayerCustomAnim(string keyName, bool isLoop, double speed) => AnimModel.PlayAnimation(keyName, isLoop, speed);

    public virtual void OnStartEvent() { }
    public virtual void OnCompleteEvent() { }
    public virtual void OnEvent(string keyName) { }

    /// <param name="interval">Seconds after which the motion restarts; -1 to play it once.</param>
    /// <param name="intervalCount">The total number of starts.</param>
    public async GameTask PlayAnimInterval(string keyName, bool isLoop, double speed, float interval, int intervalCount)
    {
        var run = plays.Begin(this);
        AnimModel.PlayAnimation(keyName, isLoop, speed);
        if (interval <= 0) return;
        for (; intervalCount >= 2 && await run.Seconds(interval); intervalCount--) AnimModel.PlayAnimation(keyName, isLoop, speed);
    }

    /// <summary>Tints the unit while it is frozen or burning.</summary>
    public void UpdateNormalColor(bool forceWhite)
    {
        if (_unit is null) return;
        var color = AnimModel.IsSpine ? Color.Clear : Color.White;
        if (!forceWhite && _unit.Module<UnitBuffModule>() is { } buffs)
        {
            Color? tint = buffs.HasBuff(eSkillAbility.cc_frostbite) || buffs.HasBuff(eSkillAbility.cc_frozen) ? Frozen
                : buffs.HasBuff(eSkillAbility.cc_burn) ? Burnt : null;
            if (tint is { } over) color = AnimModel.IsSpine ? over.WithAlpha(SkeletonTint) : over;
        }
        if (!forceWhite && color == normalColor) return;

        var id = new TweenId(TintTween, Id);
        normalColor = color;
        Tweens.Color(this, new Color(0, 0, 0, 0), color, .2f, static (own, now) => own.ChangeTint(now)).Replaces(id).RealTime();
    }

    /// <summary>Request it through <see cref="Core.UnitSpawner.AddFlashQueue"/>.</summary>
    public void ShowFlash()
    {
        float time = BattleFeelEffect.HitStop ? .2f : .15f;
        Tweens.Color(this, FlashColor.WithAlpha(0), FlashColor, time, static (own, color) => own.ChangeColor(color))
            .Replaces(new TweenId(FlashTween, Id)).RealTime().OnDone(endFlash ??= () => ChangeColor(Color.Clear));
    }

    /// <summary>Request it through <see cref="Core.UnitSpawner.AddShakeBodyQueue"/>.</summary>
    public async GameTask ShakeBody()
    {
        var run = shakes.Begin(this);
        Flinch();
        Object.Position = Vector3.Zero;
        bool isStop = BattleFeelEffect.HitStop;
        var strength = new Vector3(SHAKE_STRENGTH, SHAKE_STRENGTH, 0) * (isStop ? 1.5f : 1);
        float more = isStop ? 1.2f : 1;
        Shake.Start(Object, strength, (int)MathF.Round(SHAKE_VIBRATO * more), SHAKE_DURATION * more, static (body, by) => body.Position = by)
            .Replaces(new TweenId(ShakeTween, Id)).RealTime();
        if (await run.Seconds(.5)) Object.Position = Vector3.Zero;
    }

    /// <summary>Plays the figure's hit reaction.</summary>
    private protected virtual void Flinch() { }

    /// <summary>Forwards the motion's "fx" and "hit" events to the current skill.</summary>
    private protected void LeadSkill(string keyName)
    {
        if (_unit is not { HasTarget: true, CurPlayingSkill: { } skill }) return;
        if (keyName == attackFXEventName) skill.CreateFX();
        else if (keyName == attackHitEventName) _ = skill.HitTarget();
    }

    /// <summary>Ends a skill that lasts as long as its motion.</summary>
    private protected void EndSkill()
    {
        if (_unit is { CurPlayingSkill.IsWaitUntilAnimEnd: true }) _unit.PlayChainOrIdle();
    }

    /// <summary>Mirrors a template offset when the unit faces left.</summary>
    internal Vector3 Mirrored(Vector3 offset) => Flip ? offset with { X = -offset.X } : offset;

    protected override void Disabled()
    {
        StopSequences();
        AnimModel.ChangeColor(Color.Clear);
    }

    void StopSequences()
    {
        plays.End();
        shakes.End();
        Tweens.Kill(new TweenId(ShakeTween, Id));
        Tweens.Kill(new TweenId(FlashTween, Id));
    }
}
