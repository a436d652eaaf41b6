/*
 * Compares the engine's time for a crowded picture with the time the bare library needs for the
 * same quads. The crowd is played and timed first; then PlainQuads copies the quads that the
 * camera holds from the last picture and draws them under the same clock. The ratio of both is the
 * engine's own share, simulation included.
 */
using Thornvale.Engine.Raylib;

namespace Thornvale.Bench;

/// <summary>What the engine costs beyond the bare library.</summary>
static class CrowdBench
{
    public static void Run()
    {
        const int figures = 300;
        using var display = VirtualDisplay.StartIfNone();
        using var loop = new Loop();
        using var studio = new OffscreenRenderer(loop, 720, 1280);
        var camera = Look();
        new SceneObject("crowd").Add<Crowd>().Fill(figures);
        loop.Run(2);
        // Work left over from the two seconds of warm-up must not fall into the first measurement.
        OffscreenRenderer.Finish();

        double drawing = Frames(() => loop.Step());
        Table.Row($"{figures} figures with effects in the window", 1000 * drawing, "ms");
        Table.Row("draw calls of the last picture", studio.DrawCalls, "");
        Table.Row("memory of a frame there", Steady.BytesPerFrame(() => loop.Step(), seconds: 1), "bytes", atMost: 0);

        using var plain = new PlainQuads(Raylib_cs.TextureFilter.Bilinear);
        // Has to follow the engine's frames, because the list holds what the camera drew last.
        plain.Copy([camera.List]);
        double bare = Frames(plain.Draw);
        Table.Row($"the same {camera.List.QuadCount} quads, drawn with the bare library", 1000 * bare, "ms");
        Table.Row("our picture, moved figures and all, against bare quads", drawing / bare, "times", atMost: 2);
    }

    /// <summary>Seconds a frame, with everything really drawn.</summary>
    static double Frames(Action frame)
    {
        const int count = 120;
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < count; i++) frame();
        // Inside the measured time, so that drawing that is still pending counts as well.
        OffscreenRenderer.Finish();
        return Stopwatch.GetElapsedTime(start).TotalSeconds / count;
    }

    /// <summary>
    /// The eye is turned first and then moved back by 17.15 along its own Z axis, so that this axis
    /// passes through the middle of the crowd.
    /// </summary>
    static Camera Look()
    {
        var eye = new SceneObject("eye") { Angles = new Vector3(40, 0, 0) };
        eye.Position = -17.15f * Vector3.Transform(Vector3.UnitZ, eye.Rotation);
        var camera = eye.Add<Camera>();
        camera.FieldOfView = 50;
        return camera;
    }
}
