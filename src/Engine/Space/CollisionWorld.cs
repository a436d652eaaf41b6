using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Space;

/// <summary>
/// A sphere that reports each collider once when it enters. It is swept from its last position, so a fast shot cannot skip a unit. Colliders
/// already inside when it is enabled are reported too.
/// </summary>
public sealed class SphereTrigger : Component
{
    readonly List<Collider> inside = [];
    readonly List<Component> listeners = [];
    Vector3 last;

    public float Radius { get; set; } = 1;
    public Vector3 Center { get; set; }
    public Layers LooksFor { get; set; } = Layers.None;

    protected override void Enabled()
    {
        inside.Clear();
        last = Object.ToWorld(Center);
        Object.Loop.Collisions.Triggers.Add(this);
    }

    protected override void Disabled() => Object.Loop.Collisions.Triggers.Remove(this);

    internal void Step(CollisionWorld world)
    {
        var colliders = world.Colliders;
        var now = Object.ToWorld(Center);
        var from = last;
        last = now;
        float radius = Radius * MathF.Abs(Object.WorldScale.X);
        Vector3 min = Vector3.Min(from, now) - new Vector3(radius), max = Vector3.Max(from, now) + new Vector3(radius);
        for (int i = colliders.Count - 1; i >= 0 && IsRunning; i--)
        {
            if (i >= colliders.Count) continue; // a listener took colliders out
            var collider = colliders[i];
            if (!collider.Layer.Meets(LooksFor)) continue;
            int index = inside.IndexOfSame(collider);
            bool wasInside = index >= 0;
            if (!collider.MayOverlap(min, max, world.Version) || !collider.Touches(wasInside ? now : from, now, radius))
            {
                if (wasInside) inside.RemoveAt(index);
            }
            else if (!wasInside)
            {
                inside.Add(collider);
                Report(collider);
                world.Version++;
            }
        }
        inside.RemoveAll(static collider => !collider.IsRunning);
    }

    void Report(Collider collider)
    {
        listeners.Clear();
        listeners.AddRange(Object.Components);
        foreach (var listener in listeners)
        {
            if (!listener.IsRunning) continue;
            try
            {
                listener.TriggerEntered(collider);
            }
            catch (Exception error)
            {
                Log.Error($"{listener} on the entry of {collider}", error);
            }
        }
    }
}

public readonly record struct RayHit(Collider Collider, Vector3 Point, float Share);

/// <summary>Collision queries. There is no solver: movement casts rays and attacks use triggers.</summary>
public sealed class CollisionWorld
{
    readonly List<SphereTrigger> stepping = [];

    internal List<Collider> Colliders { get; } = [];
    internal List<SphereTrigger> Triggers { get; } = [];

    /// <summary>Increases whenever colliders may have moved: before each step, and after each trigger's listeners have run.</summary>
    internal long Version { get; set; }

    /// <summary>Finds the nearest collider along a ray of this length. A collider that contains the origin is ignored, so a unit can leave it.</summary>
    public bool Raycast(Vector3 from, Vector3 along, Layers layers, out RayHit hit)
    {
        hit = default;
        float nearest = float.MaxValue;
        foreach (var collider in Colliders)
        {
            if (!collider.Layer.Meets(layers) || collider.Meets(from, along) is not (> 0 and var share) || share >= nearest) continue;
            nearest = share;
            hit = new RayHit(collider, from + along * share, share);
        }
        return nearest <= 1;
    }

    internal void Step()
    {
        Version++;
        stepping.Clear();
        stepping.AddRange(Triggers);
        foreach (var trigger in stepping)
            if (trigger.IsRunning) trigger.Step(this);
    }
}

/// <summary>The running loop's space.</summary>
public static class Raycast
{
    public static bool Nearest(Vector3 from, Vector3 along, Layers layers, out RayHit hit) =>
        Loop.Current.Collisions.Raycast(from, along, layers, out hit);
}
