/*
 * Checks how XML templates become screens: fields filled by name, clicks bound to methods, pieces
 * with parameters, animations, live reloading and messages about mistakes. A test writes files
 * into a temporary folder, calls NewLoop, which makes one loop over that folder, and lets
 * Templates build a screen from them. The small component classes declare the fields and methods
 * that the files refer to. Messages of the engine gather in log, so a test can also demand that
 * there are none.
 */
namespace Thornvale.Engine.Tests.Screens;

public sealed class TemplateTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("templates").FullName;
    readonly List<LogLine> log = [];
    Loop? loop;

    public TemplateTests()
    {
        // File.WriteAllText makes no folders, so this one must exist before the first Write.
        Directory.CreateDirectory(Path.Combine(folder, "screens"));
        Log.Written += log.Add;
    }

    public enum Kind { Plain, Fancy }

    sealed class ShopPopup : Component
    {
        public Label txtTitle = null!;
        public SceneObject goBadge = null!;
        public List<Label> listPrice = null!;
        /// <summary>
        /// The nullable type marks the field as optional: the template may lack it, and it then
        /// stays null without a message. The fields above are needed.
        /// </summary>
        public Label? txtHint = null;
        public ShopCell cell = null!;
        public Kind kind = Kind.Plain;
        public int WakeCount;
        public readonly List<string> Calls = [];

        protected override void Enabled()
        {
            // Counts just when the title is already there, so a count of 1 proves that the fields
            // were filled before the hook ran.
            if (txtTitle is not null) WakeCount++;
        }

        void OnClickClose() => Calls.Add("close");
        /// <summary>
        /// Private, and found by the name in a click attribute; the 2 of "OnClickSlot(2)" arrives
        /// as the number.
        /// </summary>
        void OnClickSlot(int slot) => Calls.Add($"slot {slot}");
    }

    sealed class ShopCell : Component
    {
        public Image imgItem = null!;
        public Label? txtTitle = null;
    }

    sealed class TabBar : Component
    {
        public List<TabButton> listTabButton = null!;
    }

    /// <summary>
    /// A plain class, not a component: each element named after the list gives one record, and the
    /// record's own fields are filled from that element, its attributes and what lies below it.
    /// </summary>
    sealed class TabButton
    {
        public Kind type = Kind.Plain;
        public SceneObject trRoot = null!;
        public Image? goOff = null;
        public List<Price> prices = [];
    }

    sealed class Price
    {
        public Kind kind = Kind.Plain;
        public int amount = 0;
    }

    const string Whole = """
        <Box kind="Fancy">
          <Label name="txtTitle" text="Shop"/>
          <Box name="goBadge" active="false"/>
          <Column><Label name="listPrice" repeat="3" text="{number} gems"/></Column>
          <Button name="btn" click="OnClickSlot(2)" size="100 100" left="0" bottom="0"/>
          <ShopCell name="cell"><Image name="imgItem" size="10 10"/></ShopCell>
        </Box>
        """;

    [Fact]
    public void Fields_take_the_elements_of_their_names_before_any_hook_runs()
    {
        Write("ShopPopup", Whole);
        var manager = new SceneObject("Services", NewLoop()).Add<TabBar>();
        var popup = Templates.Build<ShopPopup>(manager.Object);

        Assert.Equal("Shop", popup.txtTitle.Text);
        Assert.False(popup.goBadge.IsActive);
        // {number} counts the repeated elements from 1, and all of them go into the one list, in
        // order.
        Assert.Equal(["1 gems", "2 gems", "3 gems"], popup.listPrice.Select(static label => label.Text));
        Assert.Equal(Kind.Fancy, popup.kind);
        Assert.Equal(1, popup.WakeCount);
        Assert.Equal("ShopPopup > ShopCell imgItem, <Image> in content/screens/ShopPopup.xml:6", Inspector.Describe(popup.cell.imgItem.Object));
        Assert.Empty(log);

        popup.Object.FindBelow("btn")!.Get<Button>()!.Clicked.Raise();
        Assert.Equal(["slot 2"], popup.Calls);
    }

    /// <summary>
    /// Just pictures that are large themselves and are shown large count as backdrops. The lamp is
    /// shown large but is a small picture, the map is a large one shown small, and the cellar lies
    /// in an inactive box. The garden shows 720 at a width of 360, hence .5.
    /// </summary>
    [Fact]
    public void A_backdrop_that_will_show_begins_to_load_before_the_screen_is_built()
    {
        Directory.CreateDirectory(Path.Combine(folder, "art"));
        foreach (string name in (string[])["hall", "lamp", "garden", "map", "cellar"])
            File.WriteAllText(Path.Combine(folder, "art", name + ".svg"), $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {(name == "lamp" ? "40 40" : "720 1280")}'/>");
        Write("ShopPopup", """
            <Box>
              <Image picture='hall'/> <Image picture='lamp' size='700 700'/> <Image picture='garden' size='360 640'/> <Image picture='map' size='90 160'/>
              <Box active='false'><Image picture='cellar'/></Box>
            </Box>
            """);
        NewLoop();
        var album = new Album(loop!.Content);
        (loop.Rendering.Screen, loop.Rendering.Pictures) = (new Effects.Counter(), album);
        Templates.Prepare("ShopPopup");
        Assert.Equal([("hall", 1), ("garden", .5f)], album.Loading);
    }

    /// <summary>
    /// The first state starts by itself and sets its first values at once, so the title is already
    /// moved aside and clear before any time has passed.
    /// </summary>
    [Fact]
    public void An_animator_plays_states_by_trigger_and_calls_the_screen()
    {
        Write("ShopPopup", Whole.Replace("<Column>", """
            <Animator>
              <State name="Open" time=".5"><Change of="txtTitle" x="-100 0" alpha="0 1@.1"/></State>
              <State name="Close" on="Shut" time=".2"><Change scale="1 .5" ease="Linear"/><Event at=".1" call="OnClickSlot(7)"/></State>
            </Animator>
            <Column>
            """));
        var popup = Templates.Build<ShopPopup>(NewLoop());
        var title = popup.txtTitle.Object.Rect!;
        var animator = popup.Get<Animator>()!;
        Assert.Equal((-100f, 0f), (title.AnchoredPosition.X, popup.txtTitle.Alpha));
        loop!.Run(.5f);
        Assert.Equal((0f, 1f, true), (title.AnchoredPosition.X, popup.txtTitle.Alpha, animator.IsDone));

        animator.Fire("Shut");
        // The animation must run on while the game's time stands still. After .1 of .2 seconds the
        // scale is halfway from 1 to .5, so .75.
        loop.Time.Scale = 0;
        loop.Run(.1f);
        Assert.Equal(("Close", .2f), (animator.State, animator.StateLength));
        Assert.Equal(.75f, popup.Object.Scale.X, 1);
        loop.Run(.1f);
        Assert.Equal(["slot 7"], popup.Calls);

        popup.Object.SetActive(false);
        // A trigger fired while the object is inactive is dropped, and switching the object on
        // starts the first state again.
        animator.Fire("Shut");
        popup.Object.SetActive(true);
        Assert.Equal("Open", animator.State);
    }

    /// <summary>
    /// The changed file is a piece inside the open popup. The popup takes the new title and its
    /// hook runs a second time, while the text and the active state set by code since the build are
    /// carried over.
    /// </summary>
    [Fact]
    public void A_changed_file_shows_at_once_on_screens_that_are_open_and_keeps_what_code_had_set()
    {
        Write("Plate", "<Label name=\"txtTitle\" text=\"old\"/>");
        Write("ShopPopup", Whole.Replace("<Label name=\"txtTitle\" text=\"Shop\"/>", "<Plate/><Label name=\"note\"/><Box name=\"login\" active=\"false\"/>"));
        var popup = Templates.Build<ShopPopup>(NewLoop());
        popup.Object.FindBelow("note")!.Get<Label>()!.Text = "Sold out";
        popup.Object.FindBelow("login")!.SetActive(true);

        Write("Plate", "<Label name=\"txtTitle\" text=\"new\"/>");
        loop!.Content.Changed.Raise("screens/Plate.xml");

        Assert.Equal(("new", 2), (popup.txtTitle.Text, popup.WakeCount));
        Assert.Equal(("Sold out", true), (popup.Object.FindBelow("note")!.Get<Label>()!.Text, popup.Object.FindBelow("login")!.IsActive));
    }

    [Fact]
    public void A_file_saved_half_written_leaves_open_screens_as_they_are()
    {
        Write("ShopPopup", Whole);
        var popup = Templates.Build<ShopPopup>(NewLoop());
        var title = popup.txtTitle;

        // Breaks every closing tag, as a file caught in the middle of saving might be. The popup
        // keeps the very same label, and one message names the file; the next good version is
        // taken up as usual.
        Write("ShopPopup", Whole.Replace("</", "<"));
        loop!.Content.Changed.Raise("screens/ShopPopup.xml");
        Assert.Same(title, popup.txtTitle);
        Assert.StartsWith("content/screens/ShopPopup.xml:", Assert.Single(log).Text);

        Write("ShopPopup", Whole.Replace("text=\"Shop\"", "text=\"Market\""));
        loop.Content.Changed.Raise("screens/ShopPopup.xml");
        Assert.Equal("Market", popup.txtTitle.Text);
    }

    /// <summary>
    /// Both copies hold an element named "yes", so the reference has to be looked up within each
    /// copy and not in the whole tree.
    /// </summary>
    [Fact]
    public void Each_copy_of_a_piece_refers_to_its_own_elements()
    {
        Write("Switch", "<Box with=\"Toggle\" Toggle.on=\"yes\"><Box name=\"yes\"/></Box>");
        Write("Pair", "<Box><Switch repeat=\"2\"/></Box>");
        NewLoop();
        foreach (var copy in Templates.Build("Pair").Children) Assert.Same(copy.Children[0], copy.Get<Toggle>()!.On);
    }

    [Fact]
    public void Lists_of_records_take_their_own_elements_and_values()
    {
        // One element carries two names: it makes a new entry in listTabButton and is that entry's
        // trRoot as well. The prices are split at the semicolon, and "Fancy 20" fills kind and
        // amount. The second element sets nothing, so its record keeps the defaults.
        Write("TabBar", """
            <Row>
              <Box name="listTabButton trRoot" type="Fancy" prices="Plain 5; Fancy 20"><Image name="goOff" size="5 5"/></Box>
              <Box name="listTabButton trRoot"/>
            </Row>
            """);
        var bar = Templates.Build<TabBar>(NewLoop());
        Assert.Equal([Kind.Fancy, Kind.Plain], bar.listTabButton.Select(static tab => tab.type));
        Assert.Equal(bar.Object.Children, bar.listTabButton.Select(static tab => tab.trRoot));
        Assert.Same(bar.Object.Children[0], bar.listTabButton[0].goOff!.Object.Parent);
        Assert.Equal([(Kind.Plain, 5), (Kind.Fancy, 20)], bar.listTabButton[0].prices.Select(static price => (price.kind, price.amount)));
        Assert.Empty(log);
    }

    /// <summary>
    /// The button sits in a cell whose class has no OnClickClose, so the click belongs to the popup
    /// around it. The copy must keep that tie, yet have an image of its own.
    /// </summary>
    [Fact]
    public void A_copy_of_a_cell_is_whole_and_still_calls_its_screen()
    {
        Write("ShopPopup", Whole.Replace("<Image name=\"imgItem\"", "<Button click=\"OnClickClose\" name=\"go\"/><Image name=\"imgItem\""));
        var popup = Templates.Build<ShopPopup>(NewLoop());
        var copy = Templates.Copy(popup.cell);
        Assert.NotSame(popup.cell.imgItem, copy.imgItem);
        copy.Object.FindBelow("go")!.Get<Button>()!.Clicked.Raise();
        Assert.Equal(["close"], popup.Calls);
    }

    /// <summary>
    /// Attributes on Piece are the defaults of its parameters. A condition holds if its text is not
    /// empty, or if both sides of "=" agree, so the first plate has 4 children and the plain one 2.
    /// </summary>
    [Fact]
    public void Pieces_take_parameters_children_and_a_place()
    {
        Write("Plate", """
            <Piece title="none" label="">
              <Image size="300 200" alpha=".5">
                <Label name="{label}" text="{title}" top="10"/>
                <Box fill="20"><Content/></Box>
                <Label text="only with a label" if="{label}"/>
                <Label text="only for Market" if="{title}=Market"/>
              </Image>
            </Piece>
            """);
        Write("ShopPopup", Whole.Replace("<Label name=\"txtTitle\" text=\"Shop\"/>",
            "<Plate title=\"Market\" label=\"txtTitle\" left=\"5\" bottom=\"7\"><Box name=\"inside\"/></Plate><Plate/>"));
        var popup = Templates.Build<ShopPopup>(NewLoop());

        Assert.Equal("Market", popup.txtTitle.Text);
        // The Box goes where Content stands, inside 300 by 200 less 20 on each side.
        Assert.Equal(new Vector2(260, 160), popup.Object.FindBelow("inside")!.Rect!.Size);
        // An element without a name is called after its tag, and a piece adds no object of its own
        // around its root.
        var plates = popup.Object.Children.Where(static child => child.Name == "Image").ToArray();
        Assert.Equal((4, 2), (plates[0].Children.Count, plates[1].Children.Count));
        Assert.Equal(new Vector2(5, 7), plates[0].Rect!.OffsetMin);
    }

    /// <summary>
    /// No file is written here at all. Needed fields still get an element, with the field's name as
    /// a label's text, a list stays empty, and the log names what is lacking.
    /// </summary>
    [Fact]
    public void What_a_young_template_lacks_gets_a_plain_look_and_is_named()
    {
        var popup = Templates.Build<ShopPopup>(NewLoop());
        Assert.Equal("txtTitle", popup.txtTitle.Text);
        Assert.Empty(popup.listPrice);
        Assert.NotNull(popup.cell.imgItem);
        Assert.Null(popup.txtHint);
        Assert.Contains(log, static line => line.Text.Contains("txtTitle, which ShopPopup needs as a Label"));
    }

    [Theory]
    [InlineData("<Buton/>", "neither a class nor a template 'Buton'")]
    [InlineData("<Label txt=\"a\"/>", "<Label> knows no 'txt'")]
    [InlineData("<Label fontSize=\"big\"/>", "fontSize=\"big\" must be a number")]
    [InlineData("<Button click=\"OnClickNothing\"/>", "ShopPopup has no method OnClickNothing")]
    [InlineData("<Image name=\"txtTitle\"/>", "txtTitle must be a Label, but is <Image>")]
    [InlineData("<Label>", "ShopPopup.xml:3: The 'Label' start tag")]
    public void Mistakes_are_told_with_their_place(string element, string expected)
    {
        Write("ShopPopup", $"<Box>\n{element}\n</Box>");
        NewLoop();
        Assert.Contains(Templates.CheckAll(), problem => problem.Contains(expected) && problem.StartsWith("content/screens/ShopPopup.xml:"));
    }

    /// <summary>
    /// Loads nothing and just notes requests. The pictures it makes write into its list asked, and
    /// LoadAhead moves that into Loading, so a request shows there once LoadAhead has been called
    /// after it.
    /// </summary>
    sealed class Album(ContentFolder content) : PictureLibrary(content)
    {
        readonly List<(string, float)> asked = [];

        public List<(string, float)> Loading { get; } = [];

        public override void LoadAhead()
        {
            Loading.AddRange(asked);
            asked.Clear();
        }

        protected override Picture Make(string name, DrawingFile file, Vector2 pivot) => new Photo(name, file.Size, asked);
    }

    sealed class Photo(string name, Vector2 size, List<(string, float)> asked) : Picture(name, size)
    {
        protected override void Prefetch(float pixelsPerUnit) => asked.Add((Name, pixelsPerUnit));
    }

    void Write(string name, string text) => File.WriteAllText(Path.Combine(folder, "screens", name + ".xml"), text);

    SceneObject NewLoop()
    {
        // Made on the first call and then kept, so a test may call this again for the same root.
        loop ??= new Loop(new LoopSettings { Content = new ContentFolder(folder) });
        return loop.Scene.Root;
    }

    public void Dispose()
    {
        loop?.Dispose();
        // The event is static and would otherwise keep this log and go on filling it during other
        // tests. Removing works with a new delegate, as two with the same target and method are
        // equal.
        Log.Written -= log.Add;
        Directory.Delete(folder, recursive: true);
    }
}
