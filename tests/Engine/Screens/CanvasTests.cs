/*
 * Checks which quads each camera gets when canvases, groups and things of the world are drawn. The
 * test class makes itself the loop's screen, so a Step ends in TryShow, which keeps the cameras
 * with their quad counts and the alphas in use. Tests arrange elements, play a frame and read
 * these fields, which hold the latest frame only.
 */
namespace Thornvale.Engine.Tests.Screens;

public sealed class CanvasTests : ScreenTest, IScreen
{
    readonly List<(Camera Camera, int Quads)> seen = [];
    byte[] alphas = [];

    public CanvasTests() => Loop.Rendering.Screen = this;

    Vector2 IScreen.ViewPixels => Rendering.ViewSize;

    bool IScreen.TryShow(IReadOnlyList<Camera> cameras)
    {
        seen.Clear();
        foreach (var camera in cameras) seen.Add((camera, camera.List.QuadCount));
        // The alpha is the top byte of a vertex's tint. Each value is kept once, however many
        // vertices share it.
        alphas = [.. cameras.SelectMany(static camera => camera.List.Vertices.ToArray()).Select(static vertex => (byte)(vertex.Tint >> 24)).Distinct()];
        return true;
    }

    [Fact]
    public void A_canvas_is_drawn_by_its_own_camera_or_by_none_but_only_once()
    {
        Add(0, 0, 10, 10).Object.Add<Image>();
        var popup = Canvas.Make("Popup");
        Add(0, 0, 10, 10, popup.Object.Rect).Object.Add<Image>();
        popup.Camera = Canvas.MakeCamera("Popup camera");
        var saver = Canvas.Make("Power saving");
        Add(0, 0, 10, 10, saver.Object.Rect).Object.Add<Image>();
        saver.IsOnTop = true;
        Step();
        Assert.Equal([1, 1, 1], seen.Select(static camera => camera.Quads));

        // Switches off the cameras of the first canvas and the popup. The canvas on top needs
        // neither and is still drawn, once.
        foreach (var (camera, _) in seen.Take(2)) camera.IsOn = false;
        Step();
        Assert.Equal(1, Assert.Single(seen).Quads);
    }

    [Fact]
    public void An_element_without_a_canvas_is_drawn_by_no_camera()
    {
        Canvas.MakeCamera("World camera").Sees = Rendering.WorldLayer;
        var stray = New("Stray");
        stray.Add<Rect>();
        stray.Add<Image>();
        Step();
        Assert.All(seen, static camera => Assert.Equal(0, camera.Quads));
    }

    [Fact]
    public void Groups_fade_together_and_what_is_invisible_costs_nothing()
    {
        var panel = Add(0, 0, 100, 100);
        var group = panel.Object.Add<Group>();
        var inner = Add(0, 0, 50, 50, panel);
        inner.Object.Add<Group>().Alpha = .5f;
        inner.Object.Add<Image>();
        group.Alpha = .5f;
        Step();
        // Alphas multiply down the tree: .5 times .5 is .25, and .25 of 255 rounds to 64.
        Assert.Equal([64], alphas);

        group.Alpha = 0;
        Add(800, 0, 50, 50).Object.Add<Image>(); // outside of the view
        Add(0, 0, 50, 50).Object.Add<Image>().IsEnabled = false;
        Step();
        Assert.Equal(0, seen[0].Quads);
    }

    [Fact]
    public void What_an_opaque_screen_hides_is_left_out_until_it_can_be_seen_again()
    {
        New("Eye").Add<Camera>();
        New("spark").Add<Spark>();
        Add(0, 0, 10, 10).Object.Add<Image>();
        var popup = Canvas.Make("Popup");
        // Puts the popup above the first canvas, so its backdrop covers both that canvas and the
        // world.
        popup.Order = 1;
        var backdrop = Add(0, 0, 720, 1280, popup.Object.Rect);
        backdrop.Object.Add<Image>();
        Add(0, 0, 10, 10, popup.Object.Rect).Object.Add<Image>();
        for (int frame = 0; frame < 100; frame++)
        {
            Step();
            // The world's camera draws nothing and the canvas camera just the backdrop and the
            // image on it. This must hold in each frame, not only in the first after a change.
            Assert.Equal([0, 2], seen.Select(static camera => camera.Quads));
        }

        backdrop.Object.Get<Image>()!.Alpha = .9f;
        Step();
        // The backdrop now lets things shine through, so the spark and the first canvas's image
        // are back.
        Assert.Equal([1, 3], seen.Select(static camera => camera.Quads));

        backdrop.Object.Get<Image>()!.Alpha = 1;
        Step();
        Assert.Equal([0, 2], seen.Select(static camera => camera.Quads));

        // One unit to the side uncovers a strip at the edge, which is enough for everything behind
        // to be drawn again.
        backdrop.Object.Position += new Vector3(1, 0, 0);
        Step();
        Assert.Equal([1, 3], seen.Select(static camera => camera.Quads));
    }

    sealed class Spark : Visual
    {
        protected override void Draw(DrawList list, Camera camera) => list.Fill(Object.World, Area.Whole, Paint.Plain);
    }

    [Fact]
    public void Things_of_the_world_are_drawn_by_the_canvas_that_they_move_onto()
    {
        var view = Add(0, 0, 100, 100);
        view.Object.Add<Group>().Clips = true;
        var spark = New("spark");
        spark.Add<Spark>();
        Step();
        Assert.Equal(0, seen[0].Quads); // no camera sees the world

        spark.SetParent(view.Object);
        Step();
        Assert.Equal(1, seen[0].Quads);
        // Under the canvas the spark also obeys the group's clipping: its batch is cut at the
        // panel's right edge, 100.
        Assert.Equal(100, seen[0].Camera.List.Batches[0].Clip!.Value.Max.X, 2);

        spark.SetParent(null);
        Step();
        Assert.Equal(0, seen[0].Quads);
    }
}
