/*
 * Packs random rectangles into a Skyline and keeps its own map of taken cells, to show that
 * nothing overlaps, that little room is wasted and that Clear gives all of it back.
 */
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib.Tests;

public sealed class SkylineTests
{
    [Fact]
    public void Pictures_of_mixed_sizes_fill_most_of_a_sheet_without_overlapping()
    {
        const int side = 1000, top = 5;
        var sheet = new Skyline(side, top, end: side);
        // The fixed seed repeats the same sizes on each run, while the second round goes on in the
        // sequence and gets others.
        var random = new Random(1);
        bool[,] isTaken = new bool[side, side];
        int area = 0;
        for (int round = 0; round < 2; round++)
        {
            for (int i = 0; i < 2000; i++)
            {
                int wide = random.Next(8, 200), tall = random.Next(8, 200);
                // Sizes average about 100 by 100, so 2000 of them are some twenty times the sheet.
                // Most must fail once it is full.
                if (!sheet.TryPlace(wide, tall, out int left, out int upper)) continue;
                Assert.InRange(upper, top, side - tall);
                area += wide * tall;
                for (int y = upper; y < upper + tall; y++)
                    for (int x = left; x < left + wide; x++)
                    {
                        Assert.False(isTaken[x, y]);
                        isTaken[x, y] = true;
                    }
            }
            Assert.InRange(area, .8 * side * side, side * side);
            sheet.Clear();
            Array.Clear(isTaken);
            area = 0;
        }
        // After Clear a single piece of 1000 by 995 takes everything below the top margin, and
        // then not even one cell is free.
        Assert.True(sheet.TryPlace(side, side - top, out _, out _));
        Assert.False(sheet.TryPlace(1, 1, out _, out _));
    }
}
