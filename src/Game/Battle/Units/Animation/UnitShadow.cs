namespace Thornvale.Game.Battle.Units;

/// <summary>A unit's shadow. It stays on the ground and shrinks while the unit is in the air.</summary>
public sealed class UnitShadow : Component
{
    const float Farthest = 100;

    Vector3? seen;

    public SceneObject target { get; set; } = null!;
    public Sprite renderer { get; set; } = null!;
    public float defaultScale { get; set; } = 1;

    public void ChangeSize(float dist) => Object.Scale = new Vector3(defaultScale / (1 + .25f * Math.Clamp(dist, 0, Farthest)));

    protected override void LateUpdate()
    {
        renderer.IsEnabled = target.IsActive;
        var body = target.Position;
        if (body == seen) return;
        seen = body;
        Object.Position = body with { Y = 0 };
        ChangeSize(body.Y);
    }
}
