/*
 * Times the opening and scrolling of a large bag in a real window, and counts the bytes a scrolled
 * frame allocates. The display, loop and window must exist before the sandbox is started and
 * filled with weapons and armour. The bag is then opened twice, scrolled through once as a
 * warm-up, hidden and shown again, and finally scrolled in small steps for the steady figures.
 */
using Thornvale.Engine.Raylib;
using Thornvale.Engine.Screens;
using Thornvale.Game.Data.Tables;
using Thornvale.Game.Systems.Items;
using Thornvale.Practice;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>Scrolls a bag of 300 item cells in the real window.</summary>
static class InventoryBench
{
    const int WarmUp = 120, Seconds = 2;
    const float Step = 9, WarmUpStep = 120;

    public static void Run()
    {
        using var display = VirtualDisplay.StartIfNone();
        using var loop = new Loop();
        using var window = new GameWindow(loop, "Bench");
        window.PrepareArt(ArtOrder.AllFirst);
        Sandbox.Start();
        foreach (var row in SpecDataManager.Instance!.SpecItem.All)
            if (row.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR) ItemSystem.AddItem(row, 3, "bench", "bench");

        long before = Stopwatch.GetTimestamp();
        var screen = Samples.OpenBag();
        double reading = Stopwatch.GetElapsedTime(before).TotalMilliseconds;
        // The first bag is destroyed so that the second opening has to build its cells anew, but
        // with the template already read.
        screen.DestroyNow();
        before = Stopwatch.GetTimestamp();
        screen = Samples.OpenBag();
        double building = Stopwatch.GetElapsedTime(before).TotalMilliseconds;
        var scroll = screen.GetBelow<ScrollView>()!;
        for (int i = 0; i < WarmUp; i++) Play(WarmUpStep); // each cell once: what it shows is worked out when it is first seen

        screen.SetActive(false);
        before = Stopwatch.GetTimestamp();
        screen.SetActive(true);
        screen.Rect!.Rebuild();
        double opening = Stopwatch.GetElapsedTime(before).TotalMilliseconds;

        before = Stopwatch.GetTimestamp();
        double bytes = Steady.BytesPerFrame(() => Play(Step), Seconds);
        // Turns the total time into milliseconds per frame. The divisor must equal the number of
        // times that BytesPerFrame calls Play.
        double frame = Stopwatch.GetElapsedTime(before).TotalMilliseconds / (Steady.Turns * Seconds * Loop.FramesPerSecond);

        Table.Row("a bag of 300 cells: reading its template", reading, "ms");
        Table.Row("building and filling it again", building, "ms", atMost: 100);
        Table.Row("opening it", opening, "ms", atMost: 100);
        Table.Row("scrolling it", 1000 / frame, "a second", atLeast: 30);
        Table.Row("memory of a frame there", bytes, "bytes", atMost: 0);

        void Play(float step)
        {
            // A step that would pass the end takes off the whole range instead, so scrolling goes
            // on near the start and the measured frames keep moving.
            scroll.Position += new System.Numerics.Vector2(0, scroll.Position.Y + step > scroll.Range.Y ? -scroll.Range.Y : step);
            window.Play();
        }
    }
}
