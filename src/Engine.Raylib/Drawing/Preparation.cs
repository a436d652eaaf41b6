using System.Diagnostics;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Rasterises all drawings that the cache lacks at the window's scale. The first start waits only for those of the first screen. The
/// others follow in the background, those in a <see cref="Recolouring"/> last; one that is shown before its turn is rasterised on demand.
/// </summary>
sealed class Preparation
{
    readonly ContentFolder content;
    readonly RasterCache painted;
    readonly float scale;
    readonly Task<string> stamp;
    readonly ManualResetEventSlim end = new();
    int total, done;

    /// <param name="stamp">The art's <see cref="RasterCache.StampOf"/>.</param>
    /// <param name="threads">The number of drawings rasterised in parallel.</param>
    public Preparation(ContentFolder content, RasterCache painted, float scale, Task<string> stamp, ArtOrder order, int threads)
    {
        (this.content, this.painted, this.scale, this.stamp) = (content, painted, scale, stamp);
        Completion = Task.Run(() => Try("The cache folder", () => Work(order, threads))).ContinueWith(_ => end.Set(), TaskScheduler.Default);
    }

    /// <summary>Ends when the background part is done too.</summary>
    public Task Completion { get; }

    /// <summary>Progress from 0 to 1; 0 while the amount of work is unknown.</summary>
    public float Share => total == 0 ? 0 : (float)done / total;

    /// <returns>False on time-out.</returns>
    public bool AwaitEnd(TimeSpan atMost) => end.Wait(atMost);

    void Work(ArtOrder order, int threads)
    {
        // Hashing every drawing only to find no change would take a tenth of each start.
        string receipt = painted.ReceiptFor(scale, stamp.GetAwaiter().GetResult());
        if (File.Exists(receipt)) return;

        List<string> drawings = [.. content.List("art", ".svg"), .. content.List("figures", ".svg")], moods = [.. Recolouring.ListDrawings(content)];
        PaintMissing([.. order.First.SelectMany(Take)], threads);
        end.Set();
        // The other cores are left to the running game.
        int background = Math.Max(1, threads / 2);
        foreach (string folder in order.Next) PaintMissing(Take(folder), background);
        PaintMissing(drawings, background);
        PaintMissing(moods, 1);
        painted.Sweep();
        File.WriteAllBytes(receipt, []);
        Log.Info("All art is painted.");

        List<string> Take(string folder)
        {
            bool IsInside(string drawing) => drawing.StartsWith(folder + "/", StringComparison.Ordinal);
            List<string> taken = [.. drawings.Where(IsInside), .. moods.Where(IsInside)];
            drawings.RemoveAll(IsInside);
            moods.RemoveAll(IsInside);
            return taken;
        }
    }

    void PaintMissing(IEnumerable<string> drawings, int threads)
    {
        var options = new ParallelOptions { MaxDegreeOfParallelism = threads };
        var missing = new List<string>();
        Parallel.ForEach(drawings, options, drawing => Try(drawing, () =>
        {
            if (painted.Has(drawing, scale)) return;
            lock (missing) missing.Add(drawing);
        }));
        // Largest first, so that no long job is left running alone at the end.
        missing.Sort((a, b) => SizeOf(b).CompareTo(SizeOf(a)));
        total = missing.Count;
        Parallel.ForEach(System.Collections.Concurrent.Partitioner.Create(missing, loadBalance: true), options, drawing =>
        {
            // Not those of the first screen, because the player waits for them.
            Try(drawing, () => painted.Prepare(drawing, scale, isFlushed: end.IsSet));
            Interlocked.Increment(ref done);
        });
    }

    long SizeOf(string drawing) => new FileInfo(content.PathOf(Recolouring.FileOf(drawing))).Length;

    static void Try(string drawing, Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            // The error is logged again, with a placeholder, if the picture is ever shown.
            Log.Warn($"{drawing}: {error.Message}");
        }
    }
}

/// <summary>The progress screen shown while the art is first rasterised: an emblem and a bar.</summary>
sealed class PreparationView(ProgressLook? look)
{
    static readonly TimeSpan Hidden = TimeSpan.FromSeconds(.3);

    readonly DrawList list = new() { Projection = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, Rendering.ViewSize.X, 0, Rendering.ViewSize.Y, -1, 1) };
    readonly long start = Stopwatch.GetTimestamp();
    float shown;

    /// <summary>Returns null for the first moment, because usually there is nothing to wait for.</summary>
    public DrawList? Draw(IPictureSource pictures, float share)
    {
        if (look is null || Stopwatch.GetElapsedTime(start) < Hidden) return null;
        shown = MathF.Max(shown, shown + (share - shown) * .2f);
        list.Clear();
        var middle = Rendering.ViewSize / 2;
        Show(look.Frame, middle + new Vector2(0, 90), 176, 176);
        Show(look.Emblem, middle + new Vector2(0, 90), 176, 176);
        Show(look.Track, middle - new Vector2(0, 60), 380, 32);
        var bar = pictures.Get(look.Bar);
        float full = 372, width = MathF.Max(full * shown, bar.Slice.Left + bar.Slice.Right);
        Show(look.Bar, middle - new Vector2((full - width) / 2, 60), width, 22);
        list.Close();
        return list;

        void Show(string name, Vector2 at, float wide, float tall)
        {
            var half = new Vector2(wide, tall) / 2;
            list.DrawSliced(pictures.Get(name), Matrix4x4.Identity, new Area(at - half, at + half), Paint.Plain);
        }
    }
}
