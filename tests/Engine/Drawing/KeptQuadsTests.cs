/*
 * Checks that quads kept from earlier frames give the same frame as drawing everything anew. The
 * test class is itself the screen and the glyph source: each Step ends in TryShow, which copies
 * what the cameras hold into shown. Raising album.Version makes all pictures count as changed and
 * so forces a fresh drawing to compare with. Photo counts how often it is looked up, which tells
 * whether kept quads were used.
 */
using Thornvale.Engine.Tests.Screens;

namespace Thornvale.Engine.Tests.Drawing;

public sealed class KeptQuadsTests : ScreenTest, IScreen, IGlyphSource
{
    readonly Album album = new();
    /// <summary>
    /// Only photo has borders, so it is drawn in slices. All glyphs share letter.
    /// </summary>
    readonly Photo photo = new("photo") { Slice = new Borders(10, 10, 10, 10) }, letter = new("letter");
    readonly Rect above, panel;
    readonly Group group;
    readonly Image image;
    readonly Label label;
    /// <summary>
    /// Replaced and not refilled by each frame, so a test can hold on to an earlier one.
    /// </summary>
    List<object> shown = []; // vertices, batches and solids

    public KeptQuadsTests()
    {
        // Needed for Move to bring the mouse over the button.
        Loop.Touches.HasMouse = true;
        (Loop.Rendering.Screen, Loop.Rendering.Pictures, Loop.Rendering.Glyphs) = (this, album, this);
        above = Add(600, 0, 50, 50, name: "Above");
        above.Object.Add<Image>();
        panel = Add(100, 100, 400, 600, name: "Panel");
        group = panel.Object.Add<Group>();
        image = Add(0, 0, 300, 300, panel).Object.Add<Image>();
        image.Picture = photo;
        image.Object.Add<Button>();
        label = Add(0, 300, 300, 100, panel).Object.Add<Label>();
        (label.Text, label.Edge) = ("resting", Color.Black);
    }

    [Fact]
    public void What_has_changed_in_any_way_looks_as_if_all_were_drawn_anew()
    {
        // Lies outside the view, which is 720 units wide, and so does its child, until a late
        // change moves that child in.
        var far = Add(2000, 0, 10, 10).Object;
        var hidden = Add(0, 0, 100, 100, far.Rect).Object;
        hidden.Add<Image>();
        // A canvas within the panel, so that moving, fading and clipping also have to reach quads
        // below a second canvas.
        var nested = Canvas.Make("Nested", panel.Object).Object;
        Add(0, 0, 90, 90, nested.Rect).Object.Add<Image>();
        var plain = new SceneObject("Effect", above.Object);
        // Switched off before it gets its sprite, so the first frame is without it and "an effect
        // begins" can be seen.
        plain.SetActive(false);
        plain.Add<Sprite>().Picture = photo;
        plain.Scale = new Vector3(100);
        (string What, Action Change)[] changes =
        [
            ("what lies below is gone", () => above.Object.SetActive(false)),
            ("it is back", () => above.Object.SetActive(true)),
            ("a panel has moved", () => panel.Object.Position += new Vector3(7, 0, 0)),
            ("an effect begins", () => plain.SetActive(true)),
            ("an effect ends", () => plain.SetActive(false)),
            ("a panel fades", () => group.Alpha = .5f),
            ("a panel clips", () => group.Clips = true),
            ("its end has moved over the picture", () => panel.Size = new Vector2(200, 300)),
            ("the mouse is over a button", () => Move(300, 350)),
            ("the picture is opaque again", () => group.Alpha = 1),
            ("it is larger", () => image.Object.Rect!.Size = new Vector2(330, 300)),
            ("it is grey", () => image.IsGrey = true),
            ("it is red", () => image.Color = new Color(1, 0, 0)),
            ("half of it is shown", () => image.Share = .5f),
            ("the other half is", () => image.FillFrom = FillFrom.Right),
            ("it is another", () => image.Picture = letter),
            ("it has its own shape", () => image.KeepsAspect = true),
            ("the panel no longer clips", () => group.Clips = false),
            ("the text is another", () => label.Text = "changed"),
            ("it has another colour", () => label.Color = new Color(0, 1, 0)),
            ("it has another outline", () => label.Edge = Color.White),
            ("it stands on the left", () => label.Align = Align.UpperLeft),
            ("it is being written", () => label.VisibleCount = 3),
            ("it is turned", () => label.Object.Angles = new Vector3(0, 0, 10)),
            ("it is larger than before", () => label.FontSize = 40),
            ("it lies below the picture", () => label.Object.SetFirst()),
            ("it hangs in another panel, at the same place there", () => label.Object.SetParent(above.Object, keepsWorldTransform: false)),
            ("it is switched off", () => label.IsEnabled = false),
            ("the panel fades again", () => group.Alpha = .5f),
            ("the panel's group is switched off", () => group.IsEnabled = false),
            ("a picture comes into view in a panel that was out of it", () => hidden.WorldPosition = new Vector3(300, 700, 0)),
            ("that panel goes with all that is in it", () => far.DestroyNow()),
        ];
        // Gives the first change a frame to differ from.
        Step();
        // The changes build on each other, so their order matters: the hidden picture must have
        // come into view before destroying its panel can be seen.
        foreach (var (what, change) in changes)
        {
            var before = shown;
            change();
            Step();
            // A change that leaves the frame as it was would make the second comparison worthless.
            Assert.False(before.SequenceEqual(shown), $"Nothing is seen of it: {what}.");
            var kept = shown;
            // Nothing else changes here, so the next frame is the same scene drawn from scratch. A
            // difference means that the frame before still held stale quads.
            album.Version++;
            Step();
            Assert.True(kept.SequenceEqual(shown), $"It is drawn differently: {what}.");
        }
    }

    [Fact]
    public void Pictures_at_rest_are_looked_up_once_a_second_and_when_any_has_changed()
    {
        Step();
        int all = photo.LookUps + letter.LookUps;
        // Without this, zero look-ups would satisfy all that follows.
        Assert.True(all > 0);
        Play(3);
        // The first drawing plus one round in each of three seconds makes four.
        Assert.Equal(4 * all, photo.LookUps + letter.LookUps);
        album.Version++;
        Step();
        Assert.Equal(5 * all, photo.LookUps + letter.LookUps);
    }

    [Fact]
    public void A_camera_that_was_off_draws_pictures_anew_that_have_changed_meanwhile()
    {
        Step();
        var camera = Assert.Single(Loop.Rendering.Cameras);
        camera.IsOn = false;
        // Changes while the camera draws nothing; it has to notice that when it is back on.
        album.Version++;
        Step();
        int before = photo.LookUps;
        camera.IsOn = true;
        Step();
        Assert.True(photo.LookUps > before);
    }

    Vector2 IScreen.ViewPixels => Rendering.ViewSize;

    bool IScreen.TryShow(IReadOnlyList<Camera> cameras)
    {
        // A new list with copies of the vertices, as the cameras go on using their own lists.
        shown = [.. cameras.SelectMany(static camera => (IEnumerable<object>)[.. camera.List.Vertices.ToArray(), .. camera.List.Batches, .. camera.List.Solids])];
        return true;
    }

    string IGlyphSource.Language { get; set; } = "";
    (float Above, float Below) IGlyphSource.LineOf(FontStyle style) => (style.Size, 0);
    bool IGlyphSource.Has(int letter) => true;
    /// <summary>
    /// Even and odd letters differ by one in the first value, as all share a picture. "resting"
    /// starts with r (114, even) and "changed" with c (99, odd), so these texts of equal length
    /// still look different. The parameter hides the field, hence this.letter.
    /// </summary>
    Glyph IGlyphSource.Get(int letter, FontStyle style) => new(style.Size + letter % 2, Vector2.Zero, this.letter);
    /// <summary>
    /// The offset of one sets the outline apart from the letter itself.
    /// </summary>
    Glyph IGlyphSource.GetEdge(int letter, FontStyle style, float width) => new(style.Size, Vector2.One, this.letter);
    float IGlyphSource.Kern(int left, int right, FontStyle style) => 0;

    sealed class Album : PictureLibrary
    {
        public int Version { get; set; }
        /// <summary>
        /// The test raises this number by hand to say that pictures have changed.
        /// </summary>
        public override int Changes => Version;
    }

    sealed class Photo(string name) : Picture(name, new Vector2(40, 30))
    {
        /// <summary>
        /// The opaque middle gives the lists solids, so these are compared as well.
        /// </summary>
        readonly Raster raster = new() { Solids = [new Area(.1f, .1f, .9f, .9f)] };

        public int LookUps { get; private set; }

        protected override Raster At(float pixelsPerUnit)
        {
            // Hands out the same raster each time, so that looking a picture up again can't change
            // the frame.
            LookUps++;
            return raster;
        }
    }
}
