/*
 * Drives a sprite figure by setting triggers on a controller, and applies flash, tint, layer and
 * order to all of its sprites alike. Enabling collects the sprites once into wrappers, and the
 * colour and sorting methods loop over that list, so they have no effect before it is filled.
 * Start, complete and named events are passed on to the parent UnitAnim, while camera shake, death
 * effect, shadow and fades are handled here. LateUpdate renews the sorting order from the figure's
 * depth.
 */
using JetBrains.Annotations;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>Animates a figure made of sprites through a trigger controller. Animation events call the public methods.</summary>
[PublicAPI]
public sealed class AnimModelAnimator : AnimModelBase
{
    const string BlackTween = "ChangeColorBlack", FadeTween = "ChangeTintAlphaZero";
    const float DeathEffectTime = 3;

    readonly List<SpriteObjectRenderer> _listRenderer = [];

    public TriggerController animator { get; set; } = null!;

    public override void Init(UnitAnim parentAnim, UnitBase? unit)
    {
        base.Init(parentAnim, unit);
        // Speed, layer, flash and tint return to neutral values, so that a fade or slowdown from
        // before doesn't carry over.
        SetTimeScale(1);
        ChangeSortLayerCharacter();
        ChangeColor(Color.Clear);
        ChangeTint(Color.White);
    }

    public override void SetTimeScale(double time) => animator.Speed = (float)time;
    public override float GetTimeScale() => animator.Speed;
    /// <summary>
    /// A constant, so the end of a motion can't be read from it; OnCompleteEvent reports that
    /// instead.
    /// </summary>
    public override float GetProgress() => 0;

    /// <summary>A sprite model has no weapon views, and its events need no polling.</summary>
    public override void SetUnitView(eWeaponType weaponType) { }
    public override void UpdateEvent() { }

    /// <summary>Ignores <paramref name="isLoop"/>; the controller's states define looping.</summary>
    public override void PlayAnimation(string keyName, bool isLoop, double timeScale)
    {
        // An unknown key leaves both the current motion and its speed as they are, because this
        // check comes before SetTimeScale.
        if (keyName.Length == 0 || !Object.IsActive || !HasAnimKey(keyName)) return;
        SetTimeScale(timeScale);
        animator.SetTrigger(keyName);
    }

    public override void Interrupt(string keyName) => PlayAnimation(keyName, true, 1);

    /// <summary>Does nothing: the controller's own transitions lead out of an interruption.</summary>
    public override void Resume() { }

    public bool HasAnimKey(string keyName) => animator.Has(keyName);

    public override void ChangeColor(Color color)
    {
        foreach (var sprite in _listRenderer) sprite.SetFlash(color);
    }

    public override void ChangeTint(Color color)
    {
        foreach (var sprite in _listRenderer) sprite.SetTint(color);
    }

    public override void ChangeSortLayerCharacter() => ChangeSortLayer(SortingLayers.Character);
    public override void ChangeSortLayerSkillReady() => ChangeSortLayer(SortingLayers.SkillReady);

    public override void UpdateOrder()
    {
        int order = Facing.OrderOf(Object.WorldPosition.Z);
        foreach (var sprite in _listRenderer) sprite.SetOrder(order);
    }

    public void OnStartEvent() => _parentAnim.OnStartEvent();
    public void OnCompleteEvent() => _parentAnim.OnCompleteEvent();
    public void OnEvent(string keyName) => _parentAnim.OnEvent(keyName);

    public void ShakeCam(int level) => CameraManager.VibrateCamera((eCameraVibrate)level);

    public void SpawnDeathEffect(float scale)
    {
        if (_unit is not { DeathFx.Length: > 0 } unit || unit == null) return;
        var fx = FXManager.PoolSpawnFx(unit.DeathFx, DeathEffectTime);
        // The anchor's offset is mirrored with the figure, so the effect stays on the right side
        // of a flipped unit. Without an anchor the offset is zero and the effect appears at the
        // unit's position.
        fx.WorldPosition = unit.Position + _parentAnim.Mirrored(unit.TrDespawnFxAnchor?.Position ?? default);
        fx.Scale = new Vector3(scale);
    }

    public void ShadowOff() => _unit?.TrShadow?.SetActive(false);

    public void ChangeColorBlack(float duration)
    {
        // The id joins the tween's name with this object's, so a second call replaces the running
        // fade of this figure and leaves other figures alone.
        var id = new TweenId(BlackTween, Object.Id);
        // Starts from black with alpha 0 rather than Color.Clear, so only the strength of the
        // flash grows and the hue stays black.
        Tweens.Color(this, Color.Black.WithAlpha(0), Color.Black, duration, static (own, color) => own.ChangeColor(color)).Replaces(id);
    }

    public void ChangeTintAlphaZero(float duration)
    {
        var id = new TweenId(FadeTween, Object.Id);
        Tweens.Color(this, Color.White, Color.Clear, duration, static (own, color) => own.ChangeTint(color)).Replaces(id);
    }

    /// <summary>Collects the figure's sprites, once.</summary>
    public void InitSpriteRenderer()
    {
        // Enabled runs again on each activation; without this check every sprite would be listed
        // twice.
        if (_listRenderer.Count > 0) return;
        // Inactive parts are included, since the list isn't rebuilt when they are switched on
        // later.
        foreach (var visual in Object.GetAllBelow<Visual>(includeInactive: true)) _listRenderer.Add(new SpriteObjectRenderer(visual));
    }

    protected override void Enabled() => InitSpriteRenderer();

    protected override void LateUpdate() => UpdateOrder();

    void ChangeSortLayer(int layer)
    {
        foreach (var sprite in _listRenderer) sprite.SetSortingName(layer);
    }

    /// <summary>One sprite of the figure, with its original sorting order.</summary>
    sealed class SpriteObjectRenderer(Visual renderer)
    {
        /// <summary>
        /// Read once, before SetOrder first overwrites it. With an own order of 3, a figure order
        /// of 100 gives 103; adding to the current value instead would make it grow with every
        /// LateUpdate.
        /// </summary>
        readonly int originSortingOrder = renderer.Order;

        public Visual Renderer { get; } = renderer;

        public void SetSortingName(int layer) => Renderer.SortingLayer = layer;

        public void SetOrder(int value) => Renderer.Order = value + originSortingOrder;

        public void SetTint(Color color)
        {
            // Only the tint is replaced in the paint, so a flash set earlier remains.
            if (Renderer is Sprite sprite) sprite.Paint = sprite.Paint with { Tint = color };
            else if (Renderer is Figure figure) figure.Tint = color;
        }

        public void SetFlash(Color color)
        {
            // A sprite takes its flash strength from the alpha: Color.Clear switches the flash
            // off, and an alpha of .5 gives half strength. A Figure is handed the colour alone.
            if (Renderer is Sprite sprite) sprite.Paint = sprite.Paint with { Flash = color, FlashStrength = color.A };
            else if (Renderer is Figure figure) figure.Flash = color;
        }
    }
}
