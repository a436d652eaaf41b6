namespace Thornvale.Game.Battle.Skills;

/// <summary>A rectangular warning marker that fills up from its near edge until the attack lands.</summary>
public sealed class SkillRangeViewerRect : Component
{
    const float BASE_ALPHA = .05f, COOL_ALPHA = .2f, FadeTime = .3f;
    const string AlphaTween = "Alpha_";

    // Parts of the effect: the whole rectangle and its fill.
    public Sprite? rendererBase, rendererCool;

    Color _color;
    float _duration, _leftTime = -1;
    Action? despawn;

    TweenId Fade => new(AlphaTween, Object.Id);

    /// <param name="startPos">The middle of the near edge.</param>
    /// <param name="sideWidth">The width across the direction.</param>
    /// <param name="upWidth">The length along the direction.</param>
    /// <param name="duration">Seconds until the attack lands.</param>
    public void Init(Vector3 startPos, Vector3 direction, float sideWidth, float upWidth, Color color, float duration)
    {
        _color = color;
        _duration = _leftTime = duration;
        Object.Scale = new Vector3(upWidth, 1, sideWidth);
        Object.WorldPosition = startPos;
        Object.Angles = new Vector3(0, Utils.GetAngleFromTwoPos(Vector3.Zero, direction), 0);
        AlphaOn();
        UpdateCoolRange();
    }

    public void AlphaOn() => Tween(0, 1);

    public void AlphaOff() => Tween(1, 0).OnDone(despawn ??= () => FXManager.Despawn(Object));

    public void UpdateCoolRange()
    {
        if (rendererBase is null || rendererCool is null) return;
        float progress = Math.Clamp((_duration - _leftTime) / _duration, 0, 1);
        rendererCool.Object.Scale = rendererBase.Object.Scale * new Vector3(progress, 1, 1);
        rendererCool.Object.Position = new Vector3(progress * .5f, 0, 0);
    }

    protected override void Update()
    {
        if (_leftTime < 0) return;
        UpdateCoolRange();
        _leftTime -= Time.Delta;
        if (_leftTime < 0) AlphaOff();
    }

    Tween Tween(float from, float to)
    {
        SetAlpha(from);
        return Tweens.Number(this, from, to, FadeTime, static (own, alpha) => own.SetAlpha(alpha)).Replaces(Fade);
    }

    void SetAlpha(float share)
    {
        Paint(rendererBase, BASE_ALPHA * share);
        Paint(rendererCool, COOL_ALPHA * share);
    }

    void Paint(Sprite? sprite, float alpha)
    {
        if (sprite is not null) sprite.Paint = new Paint(_color.WithAlpha(alpha));
    }
}
