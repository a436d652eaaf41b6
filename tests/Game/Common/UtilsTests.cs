/*
 * Checks the helpers in Utils, from number, time and colour texts over plane geometry to pooled
 * objects, tweens and cell lists, and also two features of Application. Pure functions are
 * compared with tables of inputs and results. Those that work over time run in the test's game,
 * where Play moves the clock and the checks fall before and after the moment something is due.
 */
namespace Thornvale.Game.Tests.Common;

public sealed class UtilsTests : GameTest
{
    /// <summary>
    /// Each letter stands for three powers of ten and counts like spreadsheet columns: 1e81 is step
    /// 27, AA, and 1e159 is step 53, BA. The letter is chosen before rounding, so 999,999 stays at
    /// A and shows 1,000.00A. Halves round up, as 1.125 to 1.13, and a negative amount gives no
    /// text.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(0, "0")]
    [InlineData(999.4, "999")]
    [InlineData(999.5, "1000")]
    [InlineData(1000, "1.00A")]
    [InlineData(1125, "1.13A")]
    [InlineData(1_234_567, "1.23B")]
    [InlineData(999_999, "1,000.00A")]
    [InlineData(1e9, "1.00C")]
    [InlineData(1e81, "1.00AA")]
    [InlineData(1e84, "1.00AB")]
    [InlineData(1e159, "1.00BA")]
    [InlineData(double.MaxValue, "179.77CX")]
    public void Large_amounts_carry_letters(double amount, string expected) => Assert.Equal(expected, Utils.GetAlphabetText(amount));

    /// <summary>
    /// An exact 0 shows as 0, but .4, which rounds to nothing, gives an empty text.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(1234567, "1,234,567")]
    [InlineData(-1234, "-1,234")]
    [InlineData(.4, "")]
    [InlineData(2.5, "3")]
    public void Whole_amounts_are_grouped(double amount, string expected) => Assert.Equal(expected, Utils.GetThousandCommaText(amount));

    [Fact]
    public void Single_precision_shows_seven_digits() => Assert.Equal("123,456,800", Utils.GetThousandCommaText(123_456_789f));

    /// <summary>
    /// Time left names two units at most: 90,061 s is a day, an hour, a minute and a second, and
    /// shows 1D 1H. The clock does not turn hours into days, hence 25.
    /// </summary>
    [Theory]
    [InlineData(90_061, "1D 1H", "25:01:01")]
    [InlineData(3600, "1H 0M", "01:00:00")]
    [InlineData(60, "1M 0S", "00:01:00")]
    [InlineData(0, "0S", "00:00:00")]
    public void Time_left(long seconds, string left, string clock)
    {
        Assert.Equal(left, Utils.GetLeftTime(seconds));
        Assert.Equal(clock, Utils.GetClockTime(seconds));
    }

    /// <summary>
    /// Four digits are doubled, so the 8 becomes 88, or 136 of 255. Unreadable text gives zeros,
    /// alpha included.
    /// </summary>
    [Theory]
    [InlineData("FF0000", 1, 0, 0, 1)]
    [InlineData("0F08", 0, 1, 0, 136 / 255f)]
    [InlineData("red", 0, 0, 0, 0)]
    public void Colours(string hex, float r, float g, float b, float a) => Assert.Equal(new Color(r, g, b, a), Utils.GetColor(hex));

    [Fact]
    public void Angles_are_measured_from_the_axis_of_their_plane()
    {
        Assert.Equal(-90, Utils.GetAngleFromTwoPos(Vector3.Zero, Vector3.UnitZ), 3);
        Assert.Equal(0, Utils.GetAngleFromTwoPositionXY(Vector3.Zero, Vector3.UnitY), 3);
        Assert.Equal(270, Utils.GetAngleFromTwoPositionXY(Vector3.Zero, Vector3.UnitX), 3);
    }

    [Fact]
    public void Lines_intersect_in_a_point_and_parallels_in_none()
    {
        Assert.Equal(new Vector2(1, 1), Utils.GetIntersectionPoint(new(0, 0), new(2, 2), new(0, 2), new(2, 0)));
        // Parallels yield (0, 0), the same value as a crossing at the origin.
        Assert.Equal(Vector2.Zero, Utils.GetIntersectionPoint(new(0, 0), new(1, 0), new(0, 1), new(1, 1)));
    }

    [Fact]
    public void Random_points_lie_on_the_ground_within_the_radius()
    {
        for (int i = 0; i < 100; i++)
        {
            var point = Utils.RandomSphereInPoint(2, 3);
            Assert.Equal(0, point.Y);
            Assert.InRange(point.Length(), 0, 3.001f);
        }
    }

    [Fact]
    public void A_spawned_object_returns_in_time_unless_it_has_been_reused()
    {
        var pool = Pools.Of("FX");
        pool.Return(Utils.PoolSpawn("FX", "Spark", removeTime: .5f));
        Play(.2f);
        // The first timer ends at .5 s and the second at .7 s. At .6 s the object must still be
        // out, as the old timer may not cut short its second use.
        var spark = Utils.PoolSpawn("FX", "Spark", removeTime: .5f);
        Play(.4f);
        Assert.True(pool.IsWorking(spark));
        Play(.2f);
        Assert.False(pool.IsWorking(spark));
    }

    [Fact]
    public void Second_bounce_takes_the_place_of_the_first()
    {
        var target = New();
        Utils.TweenBounceObject(target, 2);
        Play(.04f);
        Utils.TweenBounceObject(target, .5f);
        Play(.05f);
        Assert.Equal(.5f, target.Scale.X, 2);
        Play(.1f);
        Assert.Equal(Vector3.One, target.Scale);
    }

    [Fact]
    public void Texts_count_from_number_to_number_while_the_game_stands_still()
    {
        var thing = New();
        thing.Add<Rect>();
        var label = thing.Add<Label>();
        // With a scale of 0, only a count on unscaled time moves on.
        Time.Scale = 0;
        Utils.TweenTextValue(label, 100, 200, " gems", 1);
        Play(.5f);
        Assert.InRange(int.Parse(label.Text.Split(' ')[0]), 101, 199);
        Play(1);
        Assert.Equal("200 gems", label.Text);
    }

    sealed class Cell : Component;

    [Fact]
    public void Lists_of_cells_grow_and_shrink()
    {
        Pools.Of("UI").AddTemplates(static name =>
        {
            var cell = new SceneObject(name);
            cell.Add<Cell>();
            return cell;
        });
        var root = New("List");
        List<Cell> cells = [];
        Utils.SetCellListSize(cells, 3, root, ePoolUIType.CellBuff);
        var last = cells[2];
        Utils.SetCellListSize(cells, 2, root, ePoolUIType.CellBuff);
        Assert.Equal(2, root.Children.Count);
        Utils.SetCellListSize(cells, 3, root, ePoolUIType.CellBuff);
        // The cell taken off went to the pool and returns from there.
        Assert.Same(last, cells[2]);
    }

    [Fact]
    public void Only_pages_of_the_web_are_opened()
    {
        List<string> opened = [];
        Application.Browser = page => opened.Add(page.AbsoluteUri);
        foreach (string address in (string[])["https://example.com/a b", "file:///bin/sh", "calc.exe", ""]) Application.OpenURL(address);
        Assert.Equal(["https://example.com/a%20b"], opened);
    }

    [Fact]
    public void Version_is_read_as_a_number()
    {
        Application.Version = "1.4.12";
        Assert.Equal(1412, Utils.GetGameVersion());
        // The digits run together and the first four count, so 2.3.456 gives 2345; 1.2 gives 0.
        Assert.Equal([1412, 2345, 0], new[] { "1.4.12", "2.3.456", "1.2" }.Select(Utils.GetVersionAsNumber));
    }
}
