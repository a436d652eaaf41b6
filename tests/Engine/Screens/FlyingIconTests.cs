/*
 * Sends three icons to a goal on another canvas, moves the goal and perhaps destroys it, and
 * expects three arrivals near its last place.
 */
namespace Thornvale.Engine.Tests.Screens;

public sealed class FlyingIconTests : ScreenTest
{
    [Theory, InlineData(false), InlineData(true)]
    public void Icons_follow_a_goal_on_another_canvas_and_all_arrive_though_it_goes(bool isDestroyed)
    {
        var goal = Add(0, 0, 20, 20, Canvas.Make("Other").Object.Rect);
        int arrived = 0;
        FlyingIcon.Send(new Picture("coin", new Vector2(10)), new Vector2(600, 100), goal, count: 3, () => arrived++);
        var first = Loop.Scene.Root.GetAllBelow<FlyingIcon>().First().Object;
        goal.Stretch(Vector2.Zero, Vector2.Zero, new Vector2(90, 1090), new Vector2(110, 1110));
        Play(.2f);
        if (isDestroyed) goal.Object.DestroyNow();

        // The position is read just while the icon is active, so the last one kept is where it
        // ended. The goal began near (10, 10), over 1000 away, so an icon that ignored the move
        // would fail.
        var last = first.WorldPosition;
        for (int frame = 0; frame < 2 * Loop.FramesPerSecond; frame++, Step())
            if (first.IsActive) last = first.WorldPosition;
        Assert.Equal(3, arrived);
        Assert.InRange(Vector3.Distance(last, new Vector3(100, 1100, 0)), 0, 150);
    }
}
