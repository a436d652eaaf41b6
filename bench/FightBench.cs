/*
 * Measures HeavyFight twice: Run steps it without drawing and relates its length to the processor
 * time it took, while RunInWindow plays it in a real window and counts the frames shown. Both warm
 * it up first, and both let the fight verify itself, since a fight with missing fighters would be
 * too cheap. CompareWithBareQuads then goes on with the same fight and sets the engine's frames
 * against plain drawing of their quads.
 */
using Thornvale.Engine.Raylib;
using TextureFilter = Raylib_cs.TextureFilter;

namespace Thornvale.Bench;

/// <summary>The heaviest fight under its overlay: without a window, and in one.</summary>
static class FightBench
{
    /// <summary>
    /// Seconds of game time, which pass as fast as the steps can be computed.
    /// </summary>
    const int WarmUpSeconds = 400;

    public static void Run()
    {
        const int seconds = 300;
        using var loop = new Loop();
        var fight = new HeavyFight(loop);
        fight.Play(WarmUpSeconds);

        // The processor time of all threads is what one core would need.
        var before = Environment.CpuUsage.TotalTime;
        fight.Play(seconds);
        double took = (Environment.CpuUsage.TotalTime - before).TotalSeconds;
        // Checked before the row is written, so an incomplete fight throws and reports nothing.
        fight.Verify();
        // 300 seconds of fight that take 1 second of processor time give 300; the limit of 250
        // allows 1.2 seconds.
        Table.Row($"the heaviest fight ({HeavyFight.Enemies} enemies, {HeavyFight.Pets} pets, guardian), one core", seconds / took, "x real time", atLeast: 250);
    }

    public static void RunInWindow()
    {
        // One whole cycle of the guardian.
        const int seconds = 10, frames = seconds * Loop.FramesPerSecond;
        using var loop = new Loop();
        using var window = new BenchWindow(loop);
        var fight = new HeavyFight(loop);
        fight.Play(WarmUpSeconds);
        // Warms up the drawing too, with one picture in ten frames to keep it short.
        fight.Play(seconds, () => loop.Step(draw: loop.Time.Frame % 10 == 0));

        var before = Environment.CpuUsage.TotalTime;
        int shown = window.FramesShown;
        long start = Stopwatch.GetTimestamp();
        fight.Play(seconds, window.Play);
        Table.Row("that fight with its overlay in a window of 720 x 1280, 4 cores", (window.FramesShown - shown) / Stopwatch.GetElapsedTime(start).TotalSeconds, "frames/s", atLeast: 60);
        Table.Row("processor time of a frame, all threads", (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / frames, "ms");
        Table.Row("draw calls of the last frame", window.DrawCalls, "");

        CompareWithBareQuads(loop, fight, seconds);
        fight.Verify();
    }

    /// <summary>Draws every sixth frame each way in turn, so that the machine's other work affects both alike.</summary>
    static void CompareWithBareQuads(Loop loop, HeavyFight fight, int seconds)
    {
        using var plain = new PlainQuads(TextureFilter.Bilinear);
        using var unfiltered = new PlainQuads(TextureFilter.Point);
        double ours = 0, bare = 0, coarse = 0, quads = 0, frames = 0;
        fight.Play(seconds, () =>
        {
            // The other five of six frames only move the fight on, so that the samples spread over
            // the whole cycle.
            if (loop.Time.Frame % 6 != 0)
            {
                loop.Step(draw: false);
                return;
            }
            ours += Milliseconds(() => loop.Step());
            var lists = loop.Rendering.Cameras.Where(static camera => camera is { IsOn: true, Host: null }).Select(static camera => camera.List).ToList();
            // Copied right after our frame, while the cameras' lists still hold the quads it has
            // just drawn. Copying stays outside the measured times.
            plain.Copy(lists);
            unfiltered.Copy(lists);
            coarse += Milliseconds(unfiltered.Draw);
            bare += Milliseconds(plain.Draw);
            quads += plain.Count;
            frames++;
        });
        // Both sums cover the same frames, so their ratio needs no division by the count.
        Table.Row("our frame against the same quads drawn with the bare library", ours / bare, "times", atMost: 1.1);
        Table.Row("our frame, simulation included", ours / frames, "ms");
        Table.Row($"its {quads / frames:0} quads with the bare library", bare / frames, "ms");
        Table.Row("our frame against those quads without texture filtering", ours / coarse, "times");
    }

    static double Milliseconds(Action draw)
    {
        long start = Stopwatch.GetTimestamp();
        draw();
        // Waits for the drawing within the measured time; otherwise the cost could slip into the
        // next sample, which belongs to another way of drawing.
        OffscreenRenderer.Finish();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
