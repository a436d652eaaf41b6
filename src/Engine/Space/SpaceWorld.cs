using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Space;

/// <summary>
/// A sphere that reports each body once when it enters. It is swept from its last position, so a fast shot cannot skip a unit. Bodies
/// already inside when it is enabled are reported too.
/// </summary>
public sealed class SphereTrigger : Component
{
    readonly List<Body> inside = [];
    readonly List<Component> listeners = [];
    Vector3 last;

    public float Radius { get; set; } = 1;
    public Vector3 Center { get; set; }
    public Layers LooksFor { get; set; } = Layers.None;

    protected override void Enabled()
    {
        inside.Clear();
        last = Object.ToWorld(Center);
        Object.Loop.World.Triggers.Add(this);
    }

    protected override void Disabled() => Object.Loop.World.Triggers.Remove(this);

    internal void Step(SpaceWorld world)
    {
        var bodies = world.Bodies;
        var now = Object.ToWorld(Center);
        var from = last;
        last = now;
        float radius = Radius * MathF.Abs(Object.WorldScale.X);
        Vector3 min = Vector3.Min(from, now) - new Vector3(radius), max = Vector3.Max(from, now) + new Vector3(radius);
        for (int i = bodies.Count - 1; i >= 0 && IsRunning; i--)
        {
            if (i >= bodies.Count) continue; // a listener took bodies out
            var body = bodies[i];
            if (!body.Layer.Meets(LooksFor)) continue;
            int index = inside.IndexOfSame(body);
            bool wasInside = index >= 0;
            if (!body.MayOverlap(min, max, world.Version) || !body.Touches(wasInside ? now : from, now, radius))
            {
                if (wasInside) inside.RemoveAt(index);
            }
            else if (!wasInside)
            {
                inside.Add(body);
                Report(body);
                world.Version++;
            }
        }
        inside.RemoveAll(static body => !body.IsRunning);
    }

    void Report(Body body)
    {
        listeners.Clear();
        listeners.AddRange(Object.Components);
        foreach (var listener in listeners)
        {
            if (!listener.IsRunning) continue;
            try
            {
                listener.TriggerEntered(body);
            }
            catch (Exception error)
            {
                Storage.Log.Error($"{listener} on the entry of {body}", error);
            }
        }
    }
}

public readonly record struct RayHit(Body Body, Vector3 Point, float Share);

/// <summary>Collision queries. There is no solver: movement casts rays and attacks use triggers.</summary>
public sealed class SpaceWorld
{
    readonly List<SphereTrigger> stepping = [];

    internal List<Body> Bodies { get; } = [];
    internal List<SphereTrigger> Triggers { get; } = [];

    /// <summary>Increases whenever bodies may have moved: before each step, and after each trigger's listeners have run.</summary>
    internal long Version { get; set; }

    /// <summary>Finds the nearest body along a ray of this length. A body that contains the origin is ignored, so a unit can leave it.</summary>
    public bool Cast(Vector3 from, Vector3 along, Layers layers, out RayHit hit)
    {
        hit = default;
        float nearest = float.MaxValue;
        foreach (var body in Bodies)
        {
            if (!body.Layer.Meets(layers) || body.Meets(from, along) is not (> 0 and var share) || share >= nearest) continue;
            nearest = share;
            hit = new RayHit(body, from + along * share, share);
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
public static class Rays
{
    public static bool Cast(Vector3 from, Vector3 along, Layers layers, out RayHit hit) =>
        Loop.Current.World.Cast(from, along, layers, out hit);
}
