namespace Thornvale.Game.Battle.Units;

/// <summary>The shadow under a body: it stays on the ground and shrinks while the body is in the air.</summary>
public sealed class UnitShadow : Component
{
    const float Farthest = 100;

    float height = float.NaN;

    public SceneObject? target { get; set; }
    public float defaultScale { get; set; } = 1;

    public void ChangeSize(float dist) => Object.Scale = new Vector3(defaultScale / (1 + .25f * Math.Clamp(dist, 0, Farthest)));

    protected override void Enabled() => height = float.NaN;

    protected override void LateUpdate()
    {
        if (target is null) return;
        float now = target.WorldPosition.Y;
        if (now == height) return;
        height = now;
        ChangeSize(MathF.Abs(now - Object.WorldPosition.Y));
    }
}
