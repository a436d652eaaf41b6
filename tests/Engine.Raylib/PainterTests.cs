/*
 * Checks the way from SVG text to pixels: reading a drawing, painting it, halving the result and
 * keeping it in files. Most tests paint a small drawing and look at single points through At.
 * Others check that RasterCache notices a changed drawing or a damaged file, and that the game's
 * own drawings can all be painted. Files are written only to temporary folders, which the tests
 * delete at their end.
 */
using Thornvale.Engine.Raylib.Art;
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib.Tests;

public sealed class PainterTests
{
    /// <summary>Each draws on a sheet of 10 x 10; the colour is that of its middle.</summary>
    [Theory]
    [InlineData("<rect width='10' height='10' fill='#F00'/>", "#FF0000")]
    [InlineData("<rect width='10' height='10' fill='#F00' opacity='.5'/>", "#FF000080")]
    [InlineData("<g opacity='.5'><rect width='10' height='10' fill='#F00'/><rect width='10' height='10' fill='#00F'/></g>", "#0000FF80")]
    [InlineData("<g opacity='.5'><g transform='translate(4 4)'><rect width='2' height='2' fill='#00F'/></g></g>", "#0000FF80")]
    [InlineData("<g opacity='.5'><path d='M3 10L5 7L7 10' fill='none' stroke='#00F' stroke-width='3'/></g>", "#0000FF80")]
    [InlineData("<rect width='10' height='10' fill='#0F0' stroke='#0F0' stroke-width='20' opacity='.5'/>", "#00FF0080")]
    [InlineData("<g transform='translate(5 5) rotate(180)'><rect width='5' height='5' x='-2' y='-2' fill='#00F'/></g>", "#0000FF")]
    [InlineData("<g fill='#0F0'><path d='M0 0h10v10h-10z'/></g>", "#00FF00")]
    [InlineData("<rect width='10' height='10' fill='url(#fade)'/>", "#80807F")]
    [InlineData("<g clip-path='url(#corner)'><rect width='10' height='10' fill='#F00'/></g>", "#00000000")]
    [InlineData("<g clip-path='url(#corners)'><rect width='10' height='10' fill='#F00'/></g>", "#FF0000")]
    [InlineData("<g display='none'><rect width='10' height='10' fill='#F00'/></g>", "#00000000")]
    public void Shapes_come_out_as_in_a_drawing_program(string shapes, string expected)
    {
        const string definitions = """
            <defs><linearGradient id='fade'><stop offset='0' stop-color='#FF0'/><stop offset='1' stop-color='#00F'/></linearGradient>
            <clipPath id='corner'><rect width='2' height='2'/></clipPath>
            <clipPath id='corners'><rect width='2' height='2'/><rect x='4' y='4' width='4' height='4'/></clipPath></defs>
            """;
        // The group cases tell whether opacity applies to the finished group: blue over red at .5
        // must give half-transparent blue, with no red shining through. The clip cases differ in
        // one square: 2 by 2 in the corner misses the middle at 5, 5, while the second square from
        // 4 to 8 covers it.
        string text = $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 10 10'>{definitions}{shapes}</svg>";
        var colour = At(Painter.Paint(Artwork.Read(text), null, Read(text), density: 3), .5f, .5f);
        var wanted = Color.Parse(expected);
        Assert.True(Near(colour.R, wanted.R) && Near(colour.G, wanted.G) && Near(colour.B, wanted.B) && Near(colour.A, wanted.A), $"{colour} instead of {expected}");

        // Allows about 5 of 255 steps, for rounding and smoothed edges.
        static bool Near(float a, float b) => MathF.Abs(a - b) < .02f;
    }

    [Fact]
    public void What_it_can_t_draw_is_refused_with_its_line()
    {
        var error = Assert.Throws<FormatException>(() => Artwork.Read("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 1 1'>\n<g>\n<text>Hi</text></g></svg>"));
        Assert.Contains("line 3", error.Message);
        Assert.Contains("<text>", error.Message);
    }

    [Fact]
    public void Half_a_picture_lies_where_the_whole_one_did()
    {
        // Odd sizes can't be halved evenly, so a picture that shifts through rounding would be
        // noticed.
        const string text = "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 101 77'><rect x='33' y='21' width='31' height='29' fill='#F00'/></svg>";
        var pixels = Painter.Paint(Artwork.Read(text), null, Read(text), density: 4)!;
        for (int size = 0; size < 3; size++)
        {
            // A pixel beyond each edge stays empty.
            var part = new Area(0, 0, 101, 77).At(pixels.Part);
            // The slack doubles with the size of a pixel: 1, 2 and then 4 units.
            float pixel = 1 << size;
            Assert.InRange(part.Min.X, 33 - pixel, 33);
            Assert.InRange(part.Min.Y, 77 - 50 - pixel, 77 - 50);
            Assert.InRange(part.Max.X, 64, 64 + pixel);
            Assert.InRange(part.Max.Y, 77 - 21, 77 - 21 + pixel);
            Assert.Equal(1, At(pixels, 48 / 101f, 36 / 77f).R, .01f);
            pixels = pixels.Halve();
        }
    }

    [Fact]
    public void Painted_files_follow_their_drawing_and_survive_damage()
    {
        string folder = Directory.CreateTempSubdirectory("thornvale").FullName, cache = Path.Combine(folder, "cache");
        Directory.CreateDirectory(Path.Combine(folder, "art"));
        Draw("#F00");
        Assert.Equal(1, Paint().R, .01f);
        Assert.Single(Directory.GetFiles(cache));

        string[] outdated = Directory.GetFiles(cache);
        Draw("#00F");
        Assert.Equal(1, Paint().B, .01f);
        // The changed drawing gets a file of its own beside the outdated one, so the new file is
        // the one that wasn't there before.
        string file = Directory.GetFiles(cache).Except(outdated).Single();
        byte[] sound = File.ReadAllBytes(file);
        // A power cut can leave zeros.
        foreach (byte[] damaged in (byte[][])[[], new byte[sound.Length], [1, .. sound[1..]], [.. sound[..^9], 1, .. sound[^8..]]])
        {
            File.WriteAllBytes(file, damaged);
            Assert.Equal(1, Paint().B, .01f);
            Assert.Equal(sound, File.ReadAllBytes(file));
        }
        Directory.Delete(folder, recursive: true);

        // A new cache for each call has nothing in memory and must turn to the files.
        Color Paint() => At(new RasterCache(new ContentFolder(folder), cache).Get("piece", scale: 1, density: .5f), .5f, .5f);
        void Draw(string colour) => File.WriteAllText(
            Path.Combine(folder, "art", "piece.svg"), $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 8'><rect width='8' height='8' fill='{colour}'/></svg>");
    }

    [Fact]
    public void A_changed_drawing_ends_what_was_known_to_be_painted()
    {
        string folder = Directory.CreateTempSubdirectory("thornvale").FullName, drawing = Path.Combine(folder, "art", "piece.svg");
        Directory.CreateDirectory(Path.GetDirectoryName(drawing)!);
        var content = new ContentFolder(folder);
        var painted = new RasterCache(content, Path.Combine(folder, "cache"));
        File.WriteAllText(drawing, "<svg/>");
        string receipt = ReceiptFor(1);
        // The same scale and the same files give the same receipt; another scale gives another
        // one.
        Assert.Equal(receipt, ReceiptFor(1));
        Assert.NotEqual(receipt, ReceiptFor(1.5f));

        // The text stays the same and only the time moves. Setting it by hand makes the test
        // independent of how finely the file system keeps time.
        File.SetLastWriteTimeUtc(drawing, File.GetLastWriteTimeUtc(drawing).AddSeconds(1));
        Assert.NotEqual(receipt, ReceiptFor(1));
        Directory.Delete(folder, recursive: true);

        string ReceiptFor(float scale) => painted.ReceiptFor(scale, RasterCache.StampOf(content));
    }

    [Fact]
    public void Every_drawing_of_the_game_can_be_painted()
    {
        var content = ContentFolder.Default;
        // Drawings are painted in parallel, so the list must bear several writers. Collecting the
        // faults names all bad drawings in one run instead of just the first.
        var faults = new System.Collections.Concurrent.ConcurrentBag<string>();
        Parallel.ForEach(content.List("", ".svg"), name =>
        {
            try
            {
                string text = content.ReadText(name);
                if (Painter.Paint(Artwork.Read(text), null, Read(text), density: .1f) is null) faults.Add($"{name}: there is nothing to see");
            }
            catch (FormatException error)
            {
                faults.Add($"{name}: {error.Message}");
            }
        });
        Assert.Empty(faults);
    }

    static DrawingFile Read(string text) => DrawingFile.Read(new MemoryStream(System.Text.Encoding.UTF8.GetBytes(text)));

    /// <summary>The colour at a share of the whole picture, from the upper left.</summary>
    static Color At(Pixels? pixels, float x, float y)
    {
        if (pixels is null) return new Color(0, 0, 0, 0);
        // Pixels holds only a part of the whole picture, beginning at Left and Top. A point beyond
        // that part counts as transparent.
        int column = (int)(x * pixels.Whole.X) - pixels.Left, row = (int)(y * pixels.Whole.Y) - pixels.Top;
        if (column < 0 || row < 0 || column >= pixels.Width || row >= pixels.Height) return new Color(0, 0, 0, 0);
        // Each row has Edge extra pixels at both ends, and Edge extra rows lie above. With an edge
        // of 1 and a width of 10, column 2 in row 3 starts at (4 × 12 + 3) × 4 = 204.
        int at = ((row + Pixels.Edge) * (pixels.Width + 2 * Pixels.Edge) + column + Pixels.Edge) * 4;
        // Colours are stored multiplied by their alpha, so half-transparent red is 128, 0, 0, 128
        // and has to be divided to give 1, 0, 0. Where alpha is 0, dividing by 1 avoids 0 / 0.
        float alpha = pixels.Bytes[at + 3] / 255f, whole = alpha == 0 ? 1 : alpha;
        return new Color(pixels.Bytes[at] / 255f / whole, pixels.Bytes[at + 1] / 255f / whole, pixels.Bytes[at + 2] / 255f / whole, alpha);
    }
}
