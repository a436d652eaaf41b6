/*
 * Fills a GlyphRows sheet far beyond its room and checks that Take gives up only places whose
 * glyphs are out of sight. The test keeps its own list of living glyphs and compares each new slot
 * with it. Even at 8 by 20 the 6,000 glyphs would need 960,000 pixels, and the rows have 512 × 300
 * = 153,600.
 */
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib.Tests;

public class GlyphRowsTests
{
    [Fact]
    public void New_glyphs_take_the_place_of_those_out_of_sight()
    {
        const int width = 512, top = 100, end = 400, perFrame = 12, shownFor = 5;
        var rows = new GlyphRows(width, top, end);
        var dice = new Dice(1);
        var known = new List<(Raster Raster, int Frame, int Left, int Top, int Right, int Bottom)>();
        for (int frame = 1; frame <= 500; frame++)
        {
            // Marks the visible glyphs before any slot is taken, since SeenIn is what protects
            // them.
            foreach (var (raster, made, _, _, _, _) in known)
                if (frame < made + shownFor) raster.SeenIn = frame;
            for (int i = 0; i < perFrame; i++)
            {
                int wide = dice.Next(8, 40), tall = dice.Next(20, 40);
                var slot = rows.Take(wide, tall, frame);
                Assert.NotNull(slot);
                slot.Raster = new Raster { SeenIn = frame };
                known.RemoveAll(static glyph => glyph.Raster.IsGone);
                var (left, high, right, low) = (slot.Left, slot.Top, slot.Left + wide, slot.Top + tall);
                Assert.True(left >= 0 && right <= width && high >= top && low <= end);
                Assert.DoesNotContain(known, other => left < other.Right && right > other.Left && high < other.Bottom && low > other.Top);
                known.Add((slot.Raster, frame, left, high, right, low));
            }
            // From frame 5 on, 5 × 12 = 60 glyphs must be alive; in frame 3 it is 36.
            Assert.True(known.Count(glyph => frame < glyph.Frame + shownFor) == Math.Min(frame, shownFor) * perFrame, "A visible glyph was overwritten.");
        }
    }
}
