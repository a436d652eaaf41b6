/*
 * Checks a vertical scroll view under fingers, the wheel and code. The constructor puts content
 * 1000 high into a view of 400 with their tops level, so Position.Y runs from 0 at the top to 600
 * at the end, while NormalizedPosition.Y runs from 1 down to 0. Movement takes time, so the tests
 * play some of it before they read the place.
 */
using Thornvale.Engine.Input;

namespace Thornvale.Engine.Tests.Screens;

public sealed class ScrollTests : ScreenTest
{
    readonly ScrollView list;

    public ScrollTests()
    {
        var view = Add(0, 0, 300, 400, name: "list");
        var content = Add(0, -600, 300, 1000, view, "content");
        list = view.Object.Add<ScrollView>();
        list.Content = content;
    }

    [Fact]
    public void Starts_at_the_top_and_counts_from_there()
    {
        Assert.Equal(1, list.NormalizedPosition.Y);
        list.NormalizedPosition = Vector2.Zero;
        Assert.Equal(600, list.Position.Y);
    }

    /// <summary>
    /// Content that stands 12 to the right of the view's edge gives an x of -12, and going to the
    /// end must not pull it flush.
    /// </summary>
    [Fact]
    public void Keeps_the_side_margins_of_its_content()
    {
        list.Content.Object.Position += new Vector3(12, 0, 0);
        list.NormalizedPosition = Vector2.Zero;
        Assert.Equal(new Vector2(-12, 600), list.Position);
    }

    /// <summary>
    /// The first 20 units just start the drag and do not move the list, so it follows by drag
    /// alone. The pause before the lift keeps it from being a throw, and the two seconds after it
    /// let a list pulled past its top, as by -50, spring back to 0.
    /// </summary>
    [Theory, InlineData(100, 100), InlineData(-50, 0), InlineData(380, 380)]
    public void Follows_a_slow_finger_and_stays_within_its_ends(float drag, float expected)
    {
        Down(150, 200);
        Move(150, 200 + MathF.CopySign(20, drag)); // starts the drag
        for (int i = 1; i <= 20; i++) Move(150, 200 + MathF.CopySign(20, drag) + drag * i / 20);
        Play(.5f);
        Up(150, 200 + MathF.CopySign(20, drag) + drag);
        Play(2);
        Assert.Equal(expected, list.Position.Y, 0);
    }

    /// <summary>
    /// The button covers the whole content, so the throw and the tap that catches the list both end
    /// on it, and neither may click. After the catch the list must not move at all.
    /// </summary>
    [Fact]
    public void Runs_on_after_a_throw_until_a_finger_stops_it_without_a_click()
    {
        int clicks = 0;
        var cell = Add(0, 0, 300, 1000, list.Content).Object.Add<Button>();
        cell.Clicked.Add(() => clicks++);
        Down(150, 50);
        for (int i = 1; i <= 8; i++) Move(150, 50 + i * 20);
        Up(150, 210);
        float thrown = list.Position.Y;
        Play(.1f);
        Assert.True(list.Position.Y > thrown + 50, $"{thrown} {list.Position}");

        Tap(150, 100);
        float caught = list.Position.Y;
        Play(.5f);
        Assert.Equal((caught, 0), (list.Position.Y, clicks));
    }

    [Fact]
    public void The_wheel_glides_and_tells_when_all_is_at_rest()
    {
        var story = new List<bool>();
        list.MovingChanged.Add(story.Add);
        Loop.Pointers.Report(new PointerEvent(PointerAction.Scroll, 0, new Vector2(150, 200), -2));
        Play(1);
        // Two notches move the list by 260, so 130 each. The whole glide tells one start and one
        // end.
        Assert.Equal(260, list.Position.Y);
        Assert.Equal([true, false], story);
    }

    /// <summary>
    /// The middle element has its centre 500 below the top, less half the view, 200. The last one
    /// would need 980 - 200 = 780, which is past the end at 600.
    /// </summary>
    [Fact]
    public void An_element_is_brought_to_the_middle_as_far_as_the_ends_allow()
    {
        var middle = Add(0, 480, 300, 40, list.Content);
        var last = Add(0, 0, 300, 40, list.Content);
        Assert.Equal(300, list.PositionOf(middle).Y);
        list.GlideTo(list.PositionOf(last));
        Play(1);
        Assert.Equal(600, list.Position.Y);
    }
}
