/*
 * Measures drawing and memory while a grid of 15000 elements scrolls. The class puts itself in as
 * the screen, so each frame shown ends in TryShow, which adds up the quads of the cameras. The
 * constructor builds the grid and plays a few frames, so Quads holds a real count before the test
 * starts.
 */
namespace Thornvale.Engine.Tests.Screens;

/// <summary>An inventory of 300 cells with 50 elements each, none of them recycled.</summary>
public sealed class ManyCellsTests : ScreenTest, IScreen
{
    const int Cells = 300, Elements = 50;

    readonly ScrollView scroll;

    public ManyCellsTests()
    {
        Loop.Rendering.Screen = this;
        var view = Add(40, 100, 640, 900);
        var content = Add(0, 0, 640, 900, view);
        content.Pivot = new Vector2(.5f, 1);
        var grid = content.Object.Add<Grid>();
        grid.Cell = new Vector2(150);
        grid.Columns = 4;
        content.Fit = Fit.Height;
        scroll = view.Object.Add<ScrollView>();
        for (int i = 0; i < Cells; i++)
        {
            var cell = Add(0, 0, 150, 150, content);
            for (int k = 0; k < Elements; k++)
            {
                var part = Add(k * 2, k * 2, 40, 40, cell);
                if (k % 5 == 0) part.Object.Add<Label>().Text = "120";
                else part.Object.Add<Image>();
            }
        }
        Play(.1f);
    }

    Vector2 IScreen.ViewPixels => Rendering.ViewSize;

    public int Quads { get; private set; }

    bool IScreen.TryShow(IReadOnlyList<Camera> cameras)
    {
        Quads = 0;
        // Indexed on purpose: foreach over the interface would allocate an enumerator in each
        // frame and spoil the measurement.
        for (int i = 0; i < cameras.Count; i++) Quads += cameras[i].List.QuadCount;
        return true;
    }

    [Fact]
    public void Scrolling_draws_only_what_is_in_view_and_allocates_nothing()
    {
        // Six rows of 150 fill the 900, and a seventh shows when the grid stands between two rows,
        // so the limit is 7 * 4 * 50 = 1400.
        int rows = 900 / 150 + 1;
        Assert.InRange(Quads, 1, rows * 4 * Elements);
        // A first round lets buffers and caches grow, so that the measured one shows just what
        // scrolling itself allocates.
        Frames(200);

        Assert.Equal(0, AllocatedBy(() => Frames(200)));
        Assert.InRange(Quads, 1, rows * 4 * Elements);
    }

    void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // 50 frames one way and 50 back, 350 units each, so rows keep entering and leaving the
            // view.
            scroll.Position += new Vector2(0, i % 100 < 50 ? 7 : -7);
            Step();
        }
    }
}
