using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Figures;

/// <summary>Fallback motions. They move the figure as a whole, so any figure can play them.</summary>
static class DefaultMotion
{
    public static Motion For(string name) => name.Split('_')[0] switch
    {
        "Attack" or "Skill" => new Motion(name, .6f)
        {
            Mix = .05f,
            Events = [new MotionEvent(.15f, FigureEvents.Effect), new MotionEvent(.18f, FigureEvents.Hit)],
            Curves =
            [
                Smooth(Channel.Turn, (0, 0), (.12f, -9), (.18f, 12), (.6f, 0)),
                Smooth(Channel.X, (0, 0), (.12f, -14), (.18f, 40), (.6f, 0)),
            ],
        },
        "Death" => new Motion(name, .6f) { Holds = true, IsStill = true, Mix = .05f, Curves = [Smooth(Channel.Turn, (0, 0), (.1f, 6), (.6f, -88))] },
        _ => new Motion(name, 1)
        {
            Mix = .1f,
            Curves = [Smooth(Channel.High, (0, 1), (.5f, 1.03f), (1, 1)), Smooth(Channel.Wide, (0, 1), (.5f, .985f), (1, 1))],
        },
    };

    static (int, Curve) Smooth(Channel channel, params (float Time, float Value)[] keys) =>
        (Pose.Slot(FigureData.All, channel), Curve.Smooth([.. keys.Select(key => new CurveKey(key.Time, key.Value))]));
}

/// <summary>The names of the events that every attack motion raises.</summary>
public static class FigureEvents
{
    /// <summary>The moment for slashes and muzzle flashes.</summary>
    public const string Effect = "fx";

    /// <summary>The strike lands, or the shot leaves.</summary>
    public const string Hit = "hit";
}
