/*
 * Checks that a scrolling list keeps objects just for the rows in view, and where it stands after
 * scrolls, reloads and jumps. The class is the list's own source: the list asks it for the count,
 * the sizes and the cells, and CellOf notes each request in asked. Even rows are 100 high and odd
 * ones 50, so a pair takes 150 of the 450 in view, and the expected positions follow from that.
 */
namespace Thornvale.Engine.Tests.Screens;

public sealed class CellListTests : ScreenTest, ICellSource
{
    const int Tall = 100;

    readonly CellList list;
    readonly Row template;
    readonly List<int> asked = [];
    int count = 1000;

    sealed class Row : Component
    {
        public static int Awake;
        public int Index;

        protected override void Enabled() => Awake++;
        protected override void Disabled() => Awake--;
    }

    public CellListTests()
    {
        // The counter is static and outlives a test, while xUnit builds this class anew for each
        // one.
        Row.Awake = 0;
        var view = Add(0, 0, 300, 450);
        Add(0, 0, 300, 450, view, "content");
        view.Object.Add<ScrollView>();
        list = view.Object.Add<CellList>();
        // Inactive, so that the template does not count as awake. It has to exist before Source is
        // set, since CellOf takes its rows from it.
        template = Templates.Build<Row>(view.Object, isActive: false);
        list.Source = this;
    }

    int ICellSource.CountCells(CellList list) => count;
    float ICellSource.SizeOf(CellList list, int index) => index % 2 == 0 ? Tall : 50;

    Component ICellSource.CellOf(CellList list, int index)
    {
        asked.Add(index);
        var row = list.Take(template);
        row.Index = index;
        return row;
    }

    [Fact]
    public void Only_rows_in_view_exist_and_they_are_used_again()
    {
        Assert.Equal([0, 1, 2, 3, 4, 5], Shown()); // 100 + 50 + 100 + 50 + 100 + the upper half of 50
        Assert.Equal((Tall * 500 + 50 * 500 - 450, 6), (list.ScrollSize, Row.Awake));

        for (int i = 0; i < 200; i++) list.Position += 45;
        Assert.Equal(list.LiveCells.Count, Row.Awake);
        Assert.True(list.Scroll.Content.Object.Children.Count <= 8);
        Assert.Equal(asked.Distinct().Count(), asked.Count); // each row once on the way
        var cell = list.LiveCells[0];
        // A row's top lies below the list's top, at 450, by its offset less the scroll: at 9000,
        // row 121 starts at 60 * 150 + 100 = 9100, so its top is at 350.
        Assert.Equal(450 + list.Position - cell.Index / 2 * 150 - (cell.Index % 2 == 1 ? Tall : 0), cell.Object.Rect!.InWorld.Max.Y, 1);
    }

    [Fact]
    public void Reloading_keeps_the_place_or_takes_a_new_one()
    {
        list.Position = 3000;
        count = 2000;
        list.ReloadInPlace();
        Assert.Equal(3000, list.Position);
        Assert.Contains(40, Shown());

        list.Reload(1);
        Assert.True(list.IsAtEnd);
        Assert.Contains(1999, Shown());

        count = 3;
        list.ReloadInPlace();
        Assert.Equal([0, 1, 2], Shown());
        list.Source = null;
        Assert.Empty(Shown());
        Assert.Equal(0, Row.Awake);
    }

    /// <summary>
    /// Row 100 starts at 50 * 150 = 7500; half its height is added and half the view taken off. Row
    /// 5000 does not exist and leads to the last position; row 0 would need 50 - 225 and stays at
    /// 0.
    /// </summary>
    [Theory, InlineData(100, 7500 + 50 - 225), InlineData(5000, 75000 - 450), InlineData(0, 0)]
    public void A_jump_centres_a_row_as_far_as_the_ends_allow(int index, float expected)
    {
        list.JumpTo(index, .5f, .5f);
        Assert.Equal(expected, list.Position);

        list.Reload();
        list.JumpTo(index, .5f, .5f, seconds: .4f);
        Play(.5f);
        Assert.Equal(expected, list.Position);
    }

    /// <summary>
    /// Two rows fill 150 of 450 and stand at the bottom. A reload follows new rows from the end,
    /// but once the player has scrolled 300 away it leaves the view where it is.
    /// </summary>
    [Fact]
    public void A_chat_stands_at_its_end_and_follows_it()
    {
        count = 2;
        list.SticksToEnd = true;
        list.Reload(1);
        Assert.Equal(0, list.Find(1)!.Rect!.InWorld.Min.Y);

        count = 20;
        list.ReloadInPlace();
        Assert.Contains(19, Shown());
        list.Position -= 300;
        count = 21;
        list.ReloadInPlace();
        Assert.DoesNotContain(20, Shown());
    }

    /// <summary>
    /// Row 0 is far out of view at 5000, yet it stays active while it hangs on another canvas; the
    /// first step after its return to the content puts it away.
    /// </summary>
    [Fact]
    public void A_lifted_cell_survives_until_it_is_back()
    {
        var cell = list.Find(0)!;
        var other = Canvas.Make("Tutorial").Object;
        cell.SetParent(other);
        list.Position = 5000;
        Step();
        Assert.True(cell.IsActive);

        cell.SetParent(list.Scroll.Content.Object);
        Step();
        Assert.False(cell.IsActive);
    }

    int[] Shown() => [.. list.LiveCells.Select(static cell => cell.Index).Order()];
}
