using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib.Tests;

public class LastFrameTests
{
    readonly LastFrame last = new();
    readonly Camera[] cameras = [new(), new()];

    [Fact]
    public void Only_a_frame_that_looks_like_the_last_is_left_out()
    {
        Fill(cameras[0], .5f);
        Fill(cameras[1], .2f, .3f);
        Assert.False(last.IsRepeated(cameras, changes: 1, now: 0));
        Assert.True(last.IsRepeated(cameras, changes: 1, now: .1));

        Fill(cameras[1], .2f, .4f);
        Assert.False(last.IsRepeated(cameras, changes: 1, now: .2));
        Fill(cameras[1], .2f);
        Assert.False(last.IsRepeated(cameras, changes: 1, now: .3));
        Assert.True(last.IsRepeated(cameras, changes: 1, now: .4));
        Assert.False(last.IsRepeated(cameras, changes: 2, now: .5), "A texture has changed.");
        Assert.True(last.IsRepeated(cameras, changes: 2, now: .6));

        last.Forget();
        Assert.False(last.IsRepeated(cameras, changes: 2, now: .7));
        Assert.True(last.IsRepeated(cameras, changes: 2, now: 1.6));
        Assert.False(last.IsRepeated(cameras, changes: 2, now: 1.8), "The system may have lost the picture.");
    }

    [Fact]
    public void A_filter_moves_though_the_lists_stand_still()
    {
        Fill(cameras[0], .5f);
        Assert.False(last.IsRepeated(cameras, changes: 1, now: 0));
        cameras[0].Filters.NoiseBlur = 1;
        Assert.False(last.IsRepeated(cameras, changes: 1, now: .1));
        Assert.False(last.IsRepeated(cameras, changes: 1, now: .2));
        cameras[0].Filters.NoiseBlur = 0;
        Assert.False(last.IsRepeated(cameras, changes: 1, now: .3), "The window still shows the filter.");
        Assert.True(last.IsRepeated(cameras, changes: 1, now: .4));
    }

    static void Fill(Camera camera, params float[] sizes)
    {
        camera.List.Clear();
        foreach (float size in sizes) camera.List.Fill(Matrix4x4.Identity, new Area(Vector2.Zero, new Vector2(size)), Paint.Plain);
        camera.List.Close();
    }
}
