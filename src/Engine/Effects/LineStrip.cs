/*
 * Draws a line through Points as a ribbon that faces the camera. Each Draw asks FindPath for the
 * path, which is either a copy of the points or a jagged version of them, and passes it to Ribbon.
 * The jagged path is kept between frames, so it flickers at a steady pace and not with the frame
 * rate.
 */
using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Effects;

/// <summary>A line through points that code sets: beams, chains, lightning.</summary>
public sealed class LineStrip : Visual
{
    const int PiecesBetween = 6;

    readonly List<Vector3> path = [];
    Picture? picture;
    double nextJolt;

    /// <summary>In world space.</summary>
    public List<Vector3> Points { get; } = [];

    public float Width { get; set; } = .3f;

    /// <summary>The random displacement from the straight line, renewed every few frames.</summary>
    public float Jitter { get; set; }

    public Color Tint { get; set; } = Color.White;
    public float Glow { get; set; } = 1;

    public string PictureName
    {
        get => field;
        // Dropping the picture makes the next Draw look up the new name.
        set => (field, picture) = (value, null);
    } = "effects/beam";

    internal Ramp Taper { get; set; } = Ramp.One;
    internal ColorRamp Colors { get; set; } = ColorRamp.White;

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Points.Count < 2) return;
        picture ??= Object.Loop.Rendering.Pictures.Get(PictureName);
        FindPath();
        var look = new Vector3(camera.Object.World.M31, camera.Object.World.M32, camera.Object.World.M33);
        var points = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(path);
        Ribbon.Draw(list, picture, points, Width, look, Taper, Colors, new Paint(Tint) { Glow = Glow });
    }

    void FindPath()
    {
        double now = Timing.Time.Total;
        // The path is kept for .05 seconds unless the number of points changes: 3 points need 2 *
        // 6 + 1 = 13 entries. Points that move meanwhile show with the next renewal.
        if (Jitter > 0 && now < nextJolt && path.Count == (Points.Count - 1) * PiecesBetween + 1) return;
        nextJolt = now + .05;
        path.Clear();
        if (Jitter <= 0)
        {
            path.AddRange(Points);
            return;
        }
        for (int i = 0; i < Points.Count - 1; i++)
        {
            for (int piece = 0; piece < PiecesBetween; piece++)
            {
                var at = Vector3.Lerp(Points[i], Points[i + 1], piece / (float)PiecesBetween);
                // The first piece of each stretch stays in place, so the line still passes through
                // the given points.
                if (piece > 0) at += new Vector3(Stray(), Stray(), 0);
                path.Add(at);
            }
        }
        // The loop stops one piece short of the end.
        path.Add(Points[^1]);
    }

    float Stray() => Dice.Looks.Next(-Jitter, Jitter);
}
