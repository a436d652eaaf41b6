namespace Thornvale.Game.Tests.Common;

public sealed class UtilsTests : GameTest
{
    [Theory]
    [InlineData(-1, "")]
    [InlineData(0, "0")]
    [InlineData(999.4, "999")]
    [InlineData(999.5, "1000")]
    [InlineData(1000, "1.00A")]
    [InlineData(1_234_567, "1.23B")]
    [InlineData(999_999, "1,000.00A")]
    [InlineData(1e9, "1.00C")]
    [InlineData(1e81, "1.00AA")]
    [InlineData(1e84, "1.00AB")]
    [InlineData(1e159, "1.00BA")]
    [InlineData(double.MaxValue, "179.77CX")]
    public void Large_amounts_carry_letters(double amount, string expected) => Assert.Equal(expected, Utils.GetAlphabetText(amount));

    [Theory]
    [InlineData(0, "0")]
    [InlineData(1234567, "1,234,567")]
    [InlineData(-1234, "-1,234")]
    [InlineData(.4, "")]
    [InlineData(2.5, "3")]
    public void Whole_amounts_are_grouped(double amount, string expected) => Assert.Equal(expected, Utils.GetThousandCommaText(amount));

    [Fact]
    public void Single_precision_shows_seven_digits() => Assert.Equal("123,456,800", Utils.GetThousandCommaText(123_456_789f));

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

    [Theory]
    [InlineData("FF0000", 1, 0, 0, 1)]
    [InlineData("0F08", 0, 1, 0, 136 / 255f)]
    [InlineData("red", 0, 0, 0, 0)]
    public void Colours(string hex, float r, float g, float b, float a) => Assert.Equal(new Color(r, g, b, a), Utils.GetColor(hex));

    [Fact]
    public void Angles_and_lines()
    {
        Assert.Equal(-90, Utils.GetAngleFromTwoPos(Vector3.Zero, Vector3.UnitZ), 3);
        Assert.Equal(0, Utils.GetAngleFromTwoPositionXY(Vector3.Zero, Vector3.UnitY), 3);
        Assert.Equal(270, Utils.GetAngleFromTwoPositionXY(Vector3.Zero, Vector3.UnitX), 3);
        Assert.Equal(new Vector2(1, 1), Utils.GetIntersectionPoint(new(0, 0), new(2, 2), new(0, 2), new(2, 0)));
        Assert.Equal(Vector2.Zero, Utils.GetIntersectionPoint(new(0, 0), new(1, 0), new(0, 1), new(1, 1)));
        for (int i = 0; i < 100; i++)
        {
            var point = Utils.RandomSphereInPoint(2, 3);
            Assert.Equal(0, point.Y);
            Assert.InRange(point.Length(), 0, 3.001f);
        }
    }

    [Fact]
    public void Second_bounce_takes_the_place_of_the_first()
    {
        var target = New();
        Utils.TweenBounceObject(target, 2);
        Loop.Run(.04f);
        Utils.TweenBounceObject(target, .5f);
        Loop.Run(.05f);
        Assert.Equal(.5f, target.Scale.X, 2);
        Loop.Run(.1f);
        Assert.Equal(Vector3.One, target.Scale);
    }
}
