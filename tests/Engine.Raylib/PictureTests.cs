/*
 * Draws through the real renderer, reads the result back as a bitmap and checks its pixels. Tests
 * of drawing hand a callback to Take, which hangs it on a Sheet, steps the loop, saves the frame
 * to the temporary file and decodes it. The callback runs once for each camera that draws the
 * sheet. It works in view units, 720 by 1280 with y going up, while the bitmap is 360 by 640
 * unless a test asks otherwise, with rows going down. So unit (x, y) lands near pixel (x / 2, 640
 * - y / 2).
 */
using SkiaSharp;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib.Tests;

/// <summary>Takes real pictures with the graphics card, or with the software that stands in for it, and looks at single places.</summary>
public sealed class PictureTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the display is there before the loop is made.
    /// It may be null, hence the ?. in Dispose.
    /// </summary>
    readonly VirtualDisplay? display = VirtualDisplay.StartIfNone();
    readonly Loop loop = new();
    readonly string file = Path.GetTempFileName();

    [Fact]
    public void Colours_clips_and_light_reach_the_screen()
    {
        using var picture = Take(list =>
        {
            list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Color.Parse("#808080")));
            Fill(0, new Paint(Color.Parse("#FF0000").WithAlpha(.5f)));
            Fill(1, new Paint(Color.Parse("#FF0000")) { Grey = 0, Flash = Color.Parse("#00FF00"), FlashStrength = 1 }); // the tint stays over a flash
            Fill(2, new Paint(Color.Parse("#808080")) { Glow = 1 });
            list.PushClip(new Area(300, 0, 400, 200));
            Fill(3, new Paint(Color.White));
            Fill(4, new Paint(Color.White));
            list.PopClip();

            void Fill(int column, Paint paint) => list.Fill(Matrix4x4.Identity, new Area(column * 100, 0, column * 100 + 100, 200), paint);
        });
        // Half red over the grey gives (255 + 128) / 2, about C0, and 128 / 2 = 40 in hex. The
        // flash makes the second column green, of which the red tint leaves nothing. Glow adds
        // light to the ground, so 80 becomes C0. The clip from 300 to 400 lets column 3 through
        // and drops column 4, where the ground shows.
        string[] expected = ["#c04040", "#000000", "#c0c0c0", "#ffffff", "#808080"];
        // A column is 50 pixels wide, so 25 is its middle. 50 pixels from the bottom are 100
        // units, half its height.
        for (int i = 0; i < expected.Length; i++) AssertNear(SKColor.Parse(expected[i]), picture.GetPixel(i * 50 + 25, 640 - 50));
    }

    [Fact]
    public void Skipping_what_opaque_parts_hide_leaves_no_trace()
    {
        string[] names = ["places/forest/ground", "places/forest/near", "effects/light", "interface/pieces/button_gold", "places/forest/tree_home", "figures/hero/hero#head"];
        int solids = 0;
        using var quick = Take(list =>
        {
            Draw(list);
            Assert.True(list.HasDepth);
        });
        // With too few opaque areas nothing would be hidden, and equal pictures would prove
        // nothing. The second Take sets the count again, so it is checked before.
        Assert.InRange(solids, 6, 60);
        // The same scene with the depths used up: 1 << 14 = 16,384 quads go first, HasDepth turns
        // false, and the picture serves as the measure for the quick one.
        using var whole = Take(list =>
        {
            // More quads than there are depths. The next one covers them.
            for (int i = 0; i < 1 << 14; i++) list.Fill(Matrix4x4.Identity, Area.Whole, Paint.Plain);
            Draw(list);
            Assert.False(list.HasDepth);
        });
        for (int y = 0; y < quick.Height; y++)
            for (int x = 0; x < quick.Width; x++) AssertNear(whole.GetPixel(x, y), quick.GetPixel(x, y));

        void Draw(DrawList list)
        {
            list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Color.Parse("#808080")));
            DrawGroundUnderCamera(list);
            for (int i = 0; i < 30; i++)
            {
                // The remainders 4, 6 and 5 mix the kinds of paint differently from picture to
                // picture. Only glow keeps to one picture: i % 6 == 2 picks names[2], the light.
                var paint = new Paint(Color.White.WithAlpha(i % 4 == 3 ? .5f : 1))
                {
                    Glow = i % 6 == 2 ? 1 : 0, Flash = Color.Parse("#FF0000"), FlashStrength = i % 5 == 4 ? .5f : 0,
                };
                // Scattered, yet the same in both runs: i = 8 gives x = 776 % 720 = 56.
                var place = Matrix4x4.CreateRotationZ(i) * Matrix4x4.CreateTranslation(i * 97 % 720, i * 211 % 1280, 0);
                // Even i are turned by i radians, odd ones stay upright. As there are six names,
                // those at even places are the turned ones.
                list.Draw(loop.Rendering.Pictures.Get(names[i % names.Length]), i % 2 == 0 ? place : Matrix4x4.CreateTranslation(place.Translation), paint);
            }
            solids = list.Solids.Count;
        }
    }

    [Theory, InlineData('A'), InlineData('Ж'), InlineData('한'), InlineData('あ'), InlineData('汉')]
    public void Letters_of_every_script_are_drawn_where_they_belong(char letter)
    {
        var style = new FontStyle(200);
        using var picture = Take(list =>
        {
            list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Color.Black));
            list.DrawLetter(loop.Rendering.Glyphs.Get(letter, style), Matrix4x4.Identity, new Vector2(200, 600), Paint.Plain);
        });
        int inside = 0, outside = 0;
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                // Counts only pixels at least half lit, so faint edges of a letter fall on neither
                // side.
                if (picture.GetPixel(x, y).Red < 128) continue;
                // Pixels are half as many as units.
                if (x is >= 98 and <= 212 && y is >= 240 and <= 365) inside++;
                else outside++;
            }
        }
        Assert.Equal(0, outside);
        // The lower bound catches a letter that is missing, the upper one a box filled nearly
        // whole, which would be 115 * 126 = 14,490 pixels.
        Assert.InRange(inside, 800, 9000);
    }

    [Fact]
    public void Letters_scaled_exactly_to_a_size_step_keep_their_size()
    {
        const int top = 40, rowHeight = 14, rows = 40;
        using var picture = Take(list =>
        {
            list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Color.Black));
            // The scales lie a rounding error to either side of two thirds, and the pens at different fractions of a pixel.
            for (int i = 0; i < rows; i++)
            {
                // Size 30 at two thirds is 20 units, or 10 pixels. The translation puts the foot
                // of letter i at pixel row 40 + 14 * i, and each pen a quarter of a pixel further
                // right.
                var place = Matrix4x4.CreateScale(2f / 3 * (i % 2 == 0 ? .9999f : 1.0001f)) * Matrix4x4.CreateTranslation(100 + i * .5f, 1280 - 2 * (top + i * rowHeight), 0);
                list.DrawLetter(loop.Rendering.Glyphs.Get('H', new FontStyle(30)), place, Vector2.Zero, Paint.Plain);
            }
        });
        // Counts the lit pixel rows among the 14 that end at the foot of the letter; for row 0
        // these are 27 to 40. Columns 45 to 74 hold all pens, which go from 50 to 59.75.
        int Height(int row) => Enumerable.Range(top + (row - 1) * rowHeight + 1, rowHeight).Count(y => Enumerable.Range(45, 30).Any(x => picture.GetPixel(x, y).Red >= 128));
        Assert.All(Enumerable.Range(0, rows), row => Assert.InRange(Height(row), 6, 9));
    }

    [Fact]
    public void Letters_are_squashed_with_their_element()
    {
        using var picture = Take(list =>
        {
            list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Color.Black));
            // The scale also squashes the pen's height: 6000 * .1 = 600 units, which is in view.
            list.DrawLetter(loop.Rendering.Glyphs.Get('H', new FontStyle(200)), Matrix4x4.CreateScale(1, .1f, 1), new Vector2(200, 6000), Paint.Plain);
        });
        int rows = Enumerable.Range(0, picture.Height).Count(y => Enumerable.Range(100, 100).Any(x => picture.GetPixel(x, y).Red >= 128));
        Assert.InRange(rows, 5, 9);
    }

    [Fact]
    public void New_pictures_take_the_room_of_those_out_of_use()
    {
        // Declared before the pages, so it is disposed after them.
        using var studio = new OffscreenRenderer(loop, 360, 640);
        using var pages = new Pages();
        pages.Fit(1);
        // The rasters differ only in the frame that was set when each was added: 5, 10 and 35.
        Raster[] left = [Add(frame: 5)], inUse = [Add(frame: 10), Add(frame: 35)];
        (pages.Frame, pages.UsedSince) = (36, 10);
        pages.MakeRoom(long.MaxValue);
        Assert.All(left, static raster => Assert.True(raster.IsGone));
        // Frame 10 equals UsedSince and still counts as in use; only the raster of frame 5 lies
        // before it.
        Assert.All(inUse, static raster => Assert.False(raster.IsGone));

        Raster Add(int frame)
        {
            pages.Frame = frame;
            return AddSquare(pages);
        }
    }

    static Raster AddSquare(Pages pages)
    {
        const int side = 300;
        using var pixels = new Pixels(0, 0, side, side, new Vector2(side));
        pixels.Bytes.Clear();
        return pages.Add(pixels);
    }

    public void Dispose()
    {
        // The loop goes first, while the display it may have drawn to still stands.
        loop.Dispose();
        display?.Dispose();
        File.Delete(file);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_reaches_over_the_edges_of_the_view_ends_there(bool isClipped)
    {
        // The view keeps 9 to 16, so 641 pixels of height give it a width of 361, and (901 - 361)
        // / 2 = 270 are left on each side.
        const int width = 901, height = 641, left = 270, right = left + 361; // the view
        using var picture = Take(list =>
        {
            var far = new Area(-1000, -1000, 3000, 3000);
            if (isClipped) list.PushClip(far);
            list.Fill(Matrix4x4.Identity, far, Paint.Plain);
            if (isClipped) list.PopClip();
        }, width, height);
        // Beside the view the bars must keep their own colour, with and without a clip that is
        // itself larger than the view.
        foreach (int y in (int[])[0, height - 1])
            for (int x = 0; x < width; x++) AssertNear(x is >= left and < right ? SKColors.White : SKColor.Parse("#0E1138"), picture.GetPixel(x, y));
    }

    [Fact]
    public void A_filter_changes_what_its_camera_and_earlier_ones_have_drawn()
    {
        const int width = 901, height = 641, middle = 450, left = 270; // the view's
        const float circle = .35f;
        SceneObject later = new("later");
        var over = later.Add<Camera>();
        // This camera is made before the one in Take, so its depth is what has it draw second.
        over.Depth = 1;
        over.Filters.Circle = circle;
        bool isOver = false;
        using var picture = Take(list =>
        {
            // The callback isn't told which camera draws, so it counts on taking turns: the first
            // call paints white and green halves, the second red over the lower half.
            if (isOver) list.Fill(Matrix4x4.Identity, new Area(0, 0, 720, 640), new Paint(Color.Parse("#FF0000")));
            else
            {
                list.Fill(Matrix4x4.Identity, new Area(0, 0, 360, 1280), Paint.Plain);
                list.Fill(Matrix4x4.Identity, new Area(360, 0, 720, 1280), new Paint(Color.Parse("#00FF00")));
            }
            isOver = !isOver;
        }, width, height, look: static camera => camera.Filters.Circle = circle);
        // Take destroys only the objects it made itself.
        later.DestroyNow();
        // Red ends at 640 units, which is pixel row 320.5. Row 317 must still show the first
        // camera's halves through the second one's filter, and row 324 the red.
        AssertNear(SKColors.White, picture.GetPixel(middle - 3, 317));
        AssertNear(SKColors.Lime, picture.GetPixel(middle + 3, 317));
        AssertNear(SKColors.Red, picture.GetPixel(middle - 3, 324));
        // One column lies in the bar and one just inside the view, where the corner is outside the
        // circle; both have the same colour.
        foreach (int x in (int[])[left - 2, left + 2])
            foreach (int y in (int[])[2, height - 3]) AssertNear(SKColor.Parse("#0E1138"), picture.GetPixel(x, y));
    }

    void DrawGroundUnderCamera(DrawList list)
    {
        // The projection belongs to the list and holds for all later quads, so it is put back at
        // the end.
        var projection = list.Projection;
        list.Projection = Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(1, 9f / 16, .3f, 4000);
        list.Draw(loop.Rendering.Pictures.Get("places/forest/ground"), Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -200, 0), Paint.Plain);
        list.Projection = projection;
    }

    SKBitmap Take(Action<DrawList> draw, int width = 360, int height = 640, Action<Camera>? look = null)
    {
        // The caller owns the bitmap. The file is written anew by each call, which does no harm to
        // earlier bitmaps, as they are decoded in full.
        using var studio = new OffscreenRenderer(loop, width, height);
        SceneObject eye = new("eye"), sheet = new("sheet");
        var camera = eye.Add<Camera>();
        look?.Invoke(camera);
        sheet.Add<Sheet>().Content = draw;
        loop.Step();
        studio.Take();
        studio.Save(file);
        // Tests may call Take twice with one loop; a sheet left behind would be drawn into the
        // next picture.
        eye.DestroyNow();
        sheet.DestroyNow();
        return SKBitmap.Decode(file);
    }

    /// <summary>
    /// Lets each channel be off by up to 3 for rounding, and doesn't look at alpha.
    /// </summary>
    static void AssertNear(SKColor expected, SKColor actual) =>
        Assert.True(Math.Abs(expected.Red - actual.Red) < 4 && Math.Abs(expected.Green - actual.Green) < 4 && Math.Abs(expected.Blue - actual.Blue) < 4, $"{actual} instead of {expected}");

    sealed class Sheet : Visual
    {
        /// <summary>
        /// Null until Take sets it, which must happen before the loop steps.
        /// </summary>
        public Action<DrawList> Content { get; set; } = null!;

        protected override void Draw(DrawList list, Camera camera) => Content(list);
    }
}
