/*
 * Checks how a rectangle's anchors, offsets and pivot give its size and its place in the world.
 * Each test changes a parent, a pivot or a canvas and reads the result without a rebuild or a
 * step, so these values have to follow at once.
 */
namespace Thornvale.Engine.Tests.Screens;

public sealed class RectTests : ScreenTest
{
    [Fact]
    public void Anchored_edges_follow_the_parent_at_once()
    {
        var panel = Add(100, 200, 400, 300);
        var bar = Add(0, 0, 10, 10, panel);
        bar.Stretch(new Vector2(0, 1), Vector2.One, new Vector2(20, -60), new Vector2(-20, -10));
        var badge = Add(0, 0, 10, 10, panel);
        badge.Hang(Vector2.One, new Vector2(-5, -5), new Vector2(28));

        // The panel grows around its middle at (300, 350) and then spans 0 to 600 and 100 to 600.
        // The bar is 600 - 20 - 20 wide, from 600 - 60 to 600 - 10 high; the badge hangs 5 inside
        // the upper right corner.
        panel.Size = new Vector2(600, 500);

        Assert.Equal(new Vector2(560, 50), bar.Size);
        Assert.Equal(new Vector2(600, 600) - new Vector2(5), Flat(badge.Object.WorldPosition));
        Assert.Equal(new Area(new Vector2(20, 540), new Vector2(580, 590)), bar.InWorld);
    }

    [Fact]
    public void A_control_lifted_to_another_canvas_keeps_place_and_size()
    {
        var map = Add(0, 0, 700, 700);
        map.Object.Scale = new Vector3(2, 2, 1);
        var pin = Add(100, 100, 40, 40, map, "pin");
        // Fill makes the pin as large as the map, and the map's scale doubles that in the world.
        // The lift has to keep this area, and the way back has to bring back the pin's own size of
        // 700 as well.
        pin.Fill();
        var before = pin.InWorld;
        int index = pin.Object.SiblingIndex;
        var other = Canvas.Make("Tutorial").Object;

        pin.SetParent(other.Rect!);
        Assert.Equal(before, pin.InWorld);

        pin.SetParent(map);
        pin.Object.SiblingIndex = index;
        Assert.Equal(before, pin.InWorld);
        Assert.Equal(map.Size, pin.Size);
    }

    [Fact]
    public void A_canvas_stays_in_place_when_its_owner_resets_it()
    {
        var popup = Canvas.Make("Popup").Object;
        popup.Position = Vector3.Zero;
        popup.Rect!.Fill();
        Assert.Equal(Rendering.View, popup.Rect!.InWorld);
    }

    [Fact]
    public void A_row_from_a_pool_stretches_to_its_new_parent()
    {
        var row = New("row").Add<Rect>();
        row.Stretch(new Vector2(0, 1), Vector2.One, new Vector2(10, -60), new Vector2(-10, -20));
        // The offsets were set before there was a parent to measure against. Without the world
        // transform they count from the new one: 300 - 60 = 240 to 300 - 20 = 280.
        row.Object.SetParent(Add(0, 0, 500, 300).Object, keepsWorldTransform: false);
        Assert.Equal(new Area(new Vector2(10, 240), new Vector2(490, 280)), row.InWorld);
    }

    [Fact]
    public void Moving_the_pivot_moves_nothing_else()
    {
        var panel = Add(50, 60, 200, 100);
        var child = Add(10, 10, 20, 20, panel);
        var before = (panel.InWorld, child.InWorld);

        // The object's position is that of its pivot, so it jumps to the upper left corner, (50,
        // 160), while the edges and the child stay.
        panel.Pivot = new Vector2(0, 1);

        Assert.Equal(before, (panel.InWorld, child.InWorld));
        Assert.Equal(new Vector2(50, 160), Flat(panel.Object.WorldPosition));
    }

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
