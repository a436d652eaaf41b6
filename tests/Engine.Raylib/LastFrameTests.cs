/*
 * Checks how LastFrame finds the parts of the picture that must be drawn again. Fill records the
 * quads of a camera, and Find compares them with the frame before: null asks for the whole
 * picture, an empty list for nothing, and otherwise the areas come back in pixels. The order of
 * the Find calls matters, since each one becomes the base of the next.
 */
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib.Tests;

public class LastFrameTests
{
    /// <summary>Half the units.</summary>
    static readonly Vector2 View = new(360, 640);

    readonly LastFrame last = new();
    readonly Camera[] cameras = [new(), new()];
    readonly List<PagePart> written = [];

    [Fact]
    public void Only_what_looks_different_is_drawn()
    {
        Area first = new(0, 0, 40, 40), second = new(600, 1200, 640, 1240), third = new(300, 600, 340, 640), all = new(0, 0, 720, 1280);
        Fill(cameras[0], all, first);
        Fill(cameras[1], second);
        Assert.Null(Find(0));
        Assert.Empty(Find(.1)!);

        // The new quad stands before an old one and shifts it in the list, yet only the new one's
        // place is drawn.
        Fill(cameras[0], all, third, first);
        Assert.Equal([Pixels(third)], Find(.2)!);
        Fill(cameras[0], all, first);
        Assert.Equal([Pixels(third)], Find(.3)!);
        Fill(cameras[0], all, new Area(10, 0, 50, 40));
        // The old place and the new one overlap and come back as one area: 0 to 50 units wide,
        // hence 25 pixels.
        Assert.Equal([new Area(0, 0, 25, 20)], Find(.4)!);
        Fill(cameras[1], first);
        Assert.Equal([Pixels(first), Pixels(second)], Find(.5)!.OrderBy(static place => place.Min.X));
        Assert.Empty(Find(.6)!);

        last.Forget();
        Assert.Null(Find(.7));
        // The age counts from the last whole picture at .7: after .9 seconds nothing is due, after
        // 1.1 seconds everything is.
        Assert.Empty(Find(1.6)!);
        Assert.Null(Find(1.8)); // the system may have lost the picture
    }

    [Fact]
    public void A_changed_texture_is_drawn_where_it_is_shown()
    {
        Area shown = new(0, 0, 40, 40);
        Fill(cameras[0], shown);
        Find(0);
        written.Add(new PagePart(0, new Area(.5f, .5f, 1, 1)));
        written.Add(new PagePart(1, Area.Whole));
        // Neither the far half of page 0 nor page 1 feeds the plain quad, so these writes change
        // nothing on the screen.
        Assert.Empty(Find(.1)!);
        written.Add(new PagePart(0, new Area(0, 0, .1f, .1f)));
        Assert.Equal([Pixels(shown)], Find(.2)!);
    }

    [Fact]
    public void A_filter_moves_though_the_lists_stand_still()
    {
        Fill(cameras[0], new Area(0, 0, 40, 40));
        Assert.Null(Find(0));
        cameras[0].Filters.NoiseBlur = 1;
        Assert.Null(Find(.1));
        Assert.Null(Find(.2));
        cameras[0].Filters.NoiseBlur = 0;
        Assert.Null(Find(.3)); // the window still shows the filter
        Assert.Empty(Find(.4)!);
    }

    [Fact]
    public void Comparing_pauses_while_everything_changes()
    {
        // The second quad shows which frames were read.
        int read = 0;
        for (int i = 0; i < 300; i++)
        {
            Fill(cameras[0], new Area(0, 0, 720, 1280 - i), new Area(0, 0, 2 * i, 1));
            Assert.Null(Find(0));
            // The second quad is 2 × i units wide, hence i pixels, so a match means that this very
            // frame was read. Comparing has to become rare but must not stop.
            if (last.Areas[1].Max.X == i) read++;
        }
        Assert.InRange(read, 10, 50);
    }

    IReadOnlyList<Area>? Find(double now) => last.FindChanges(cameras, View, written, now);

    static Area Pixels(Area units) => new(units.Min / 2, units.Max / 2);

    static void Fill(Camera camera, params Area[] areas)
    {
        camera.List.Clear();
        camera.List.Projection = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, 720, 0, 1280, -1, 1);
        foreach (var area in areas) camera.List.Fill(Matrix4x4.Identity, area, Paint.Plain);
        camera.List.Close();
    }
}
