namespace Thornvale.Game.Battle.Units;

/// <summary>A unit's shadow. It stays on the ground and shrinks while the unit is in the air.</summary>
public sealed class UnitShadow : Component
{
    const float Farthest = 100;

    Vector3? seen;
    float? announced;

    public SceneObject target { get; set; } = null!;
    public Sprite renderer { get; set; } = null!;
    public float defaultScale { get; set; } = 1;

    /// <summary>Shows a growing shadow where a unit is about to land. Holds for one frame.</summary>
    /// <param name="share">Of the shadow's full size.</param>
    public void Announce(float share)
    {
        announced = share;
        seen = null;
    }

    public void ChangeSize(float dist) => Object.Scale = new Vector3(defaultScale / (1 + .25f * Math.Clamp(dist, 0, Farthest)));

    protected override void LateUpdate()
    {
        renderer.IsEnabled = target.IsActive || announced is not null;
        if (announced is { } share)
        {
            (Object.Position, Object.Scale, announced) = (Vector3.Zero, new Vector3(defaultScale * share), null);
            return;
        }
        var body = target.Position;
        if (body == seen) return;
        seen = body;
        Object.Position = body with { Y = 0 };
        ChangeSize(body.Y);
    }
}
