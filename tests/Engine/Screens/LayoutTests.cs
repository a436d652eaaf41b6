/*
 * Checks how rows, columns and grids place and size their children. Each test builds a few
 * rectangles, changes a group or a child, calls Rebuild and reads sizes or world positions; the
 * changes show after that call, without a frame in between.
 */
namespace Thornvale.Engine.Tests.Screens;

public sealed class LayoutTests : ScreenTest
{
    [Fact]
    public void A_row_closes_gaps_and_skips_what_is_free()
    {
        var row = Add(0, 0, 500, 100);
        var group = row.Object.Add<Row>();
        group.Spacing = 10;
        group.Padding = new Borders(20, 0, 20, 0);
        Rect a = Add(0, 0, 50, 50, row), b = Add(0, 0, 60, 50, row), c = Add(0, 0, 70, 50, row), free = Add(300, 0, 5, 5, row);
        free.IsIgnoredByLayout = true;
        row.Rebuild();
        // 20 of padding, then 20 + 50 + 10 = 80 and 80 + 60 + 10 = 150. The free element keeps its
        // place and takes no room.
        Assert.Equal([20, 80, 150, 300], Lefts(a, b, c, free));

        b.Object.SetActive(false);
        row.Rebuild();
        Assert.Equal([20, 80, 300], Lefts(a, c, free));

        // The order of the siblings is the order in the row, so c now comes first. From the right,
        // 500 - 20 - 50 puts a at 430, and another 10 + 70 puts c at 350.
        a.Object.SetLast();
        group.Align = Align.Right;
        row.Rebuild();
        Assert.Equal([350, 430], Lefts(c, a));
    }

    /// <summary>
    /// The row has 300 - 50 - 50 = 200 to give away. With Grow all of it goes to b; with no one
    /// growing, Expands shares it out, 100 to each. Stretches sets the size across the row, 40.
    /// </summary>
    [Fact]
    public void Free_length_goes_to_those_who_grow_or_to_all()
    {
        var row = Add(0, 0, 300, 40);
        var group = row.Object.Add<Row>();
        group.Stretches = true;
        Rect a = Add(0, 0, 50, 10, row), b = Add(0, 0, 50, 10, row);
        b.Grow = 1;
        row.Rebuild();
        Assert.Equal((50f, 250f, 40f), (a.Width, b.Width, b.Height));

        b.Grow = 0;
        group.Expands = true;
        row.Rebuild();
        Assert.Equal((150f, 150f), (a.Width, b.Width));

        // Stretching is not remembered as the elements' own size.
        group.Expands = group.Stretches = false;
        row.Rebuild();
        Assert.Equal(new Vector2(50, 10), b.Size);
    }

    /// <summary>
    /// Widths have to go down before heights can come back up: the column gives the label 200,
    /// where 30 letters of 11 need two lines, and the grid three cells of 60 a row, so two rows for
    /// five cells. The panel then fits itself to both, and its pivot at the top keeps that edge at
    /// 1000.
    /// </summary>
    [Fact]
    public void Groups_in_groups_settle_in_one_rebuild()
    {
        var panel = Add(0, 1000, 200, 0);
        panel.Pivot = new Vector2(0, 1);
        panel.Fit = Fit.Height;
        var column = panel.Object.Add<Column>();
        column.Stretches = true;
        column.Spacing = 5;
        var words = Add(0, 0, 10, 10, panel);
        var label = words.Object.Add<Label>();
        label.FontSize = 20; // a blank letter is 11 wide, a line 24 high
        words.Fit = Fit.Height;
        var grid = Add(0, 0, 10, 10, panel);
        grid.Object.Add<Grid>().Cell = new Vector2(60, 30);
        grid.Fit = Fit.Height;
        var cells = Enumerable.Range(0, 5).Select(_ => Add(0, 0, 1, 1, grid)).ToArray();

        label.Text = "long words that need two lines";
        panel.Rebuild();

        Assert.Equal(2 * 24 + 5 + 2 * 30, panel.Height, 2);
        // The fifth cell is the second in the second row, hence 60 from the left, with its lower
        // edge at the panel's bottom.
        Assert.Equal(new Vector2(60, 1000 - 48 - 5 - 60), cells[4].InWorld.Min, new Near());
        Assert.Equal(1000, panel.InWorld.Max.Y, 2);
    }

    /// <summary>
    /// Switched off, the group must not close the gap that the hidden element leaves; switched on
    /// again, it moves b up by a's 50.
    /// </summary>
    [Fact]
    public void A_group_that_is_switched_off_leaves_its_children_alone()
    {
        var column = Add(0, 0, 100, 300);
        var group = column.Object.Add<Column>();
        Rect a = Add(0, 0, 50, 50, column), b = Add(0, 0, 50, 50, column);
        column.Rebuild();
        float place = b.Object.WorldPosition.Y;

        group.IsEnabled = false;
        a.Object.SetActive(false);
        column.Rebuild();
        Assert.Equal(place, b.Object.WorldPosition.Y);

        group.IsEnabled = true;
        column.Rebuild();
        Assert.Equal(place + 50, b.Object.WorldPosition.Y);
    }

    static float[] Lefts(params Rect[] rects) => [.. rects.Select(static rect => rect.InWorld.Min.X)];

    sealed class Near : IEqualityComparer<Vector2>
    {
        public bool Equals(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < .1f;
        /// <summary>
        /// Values that are merely near each other must share a hash code, and a constant is one
        /// that fits them all.
        /// </summary>
        public int GetHashCode(Vector2 value) => 0;
    }
}
