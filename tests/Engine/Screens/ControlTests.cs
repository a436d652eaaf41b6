/*
 * Drives tabs, sliders, input fields, joysticks, snapping strips, a zooming map and draggable
 * things through simulated fingers and keys. Most tests build a control from plain rectangles,
 * collect what its events tell in a list and compare that with the state of the control. Type and
 * Press run one step after their input, as the pointer helpers of the base class do, so inputs are
 * handled one by one in the order written.
 */
using Thornvale.Engine.Input;

namespace Thornvale.Engine.Tests.Screens;

public sealed class ControlTests : ScreenTest
{
    [Fact]
    public void Tabs_choose_one_and_tell_a_second_tap_only_if_asked()
    {
        var bar = Add(0, 0, 300, 100);
        var tabs = Enumerable.Range(0, 3).Select(i => Add(i * 100, 0, 100, 100, bar).Object.Add<Tab>()).ToList();
        for (int i = 0; i < 3; i++) tabs[i].Number = i + 10;
        var group = bar.Object.Add<TabGroup>();
        group.Marker = Add(0, 0, 100, 10, bar);
        var told = new List<int>();
        group.Selected.Add(told.Add);

        // Both taps hit the second tab, which spans 100 to 200 and has number 11; the second one
        // tells nothing.
        Tap(150, 50);
        Tap(150, 50);
        Assert.Equal([11], told);
        Play(1);
        Assert.Equal(150, group.Marker.Object.WorldPosition.X, 0);

        // Choosing by code tells again even for the current tab, while a number that no tab has
        // changes and tells nothing.
        group.Select(11);
        group.Select(99);
        Assert.Equal([11, 11], told);

        // Now the second tap is told as the third message and leaves the tab with IsChosen false,
        // though Current still gives 11.
        tabs[1].IgnoresSecondTap = false;
        Tap(150, 50);
        Assert.Equal((3, false, 11), (told.Count, tabs[1].IsChosen, group.Current));
    }

    /// <summary>
    /// Values set by code are clamped to 0 and 10, with NaN taken as 0, and raise no event. The tap
    /// at 60 of 200 gives 60 / 200 * 10 = 3 and is told once; no expected value is 3, so the tap is
    /// a change in each case.
    /// </summary>
    [Theory, InlineData(5, 5), InlineData(-3, 0), InlineData(99, 10), InlineData(float.NaN, 0), InlineData(float.PositiveInfinity, 10)]
    public void A_slider_stays_between_its_ends_and_only_fingers_change_it_loudly(float value, float expected)
    {
        var rect = Add(0, 0, 200, 40);
        rect.TakesTouches = true;
        var slider = rect.Object.Add<Slider>();
        slider.Max = 10;
        var told = new List<float>();
        slider.Changed.Add(told.Add);

        slider.Value = value;
        Assert.Equal(expected, slider.Value);
        Assert.Empty(told);

        Tap(60, 20);
        Assert.Equal([3], told);
    }

    /// <summary>
    /// MaxLength counts UTF-16 units: two syllables and the fox make 4, so two of "abcd" fit. Left
    /// and Backspace pass or remove the fox as a whole. Enter submits, then ends the input, so
    /// "lost" goes nowhere.
    /// </summary>
    [Fact]
    public void A_field_takes_whole_letters_and_submits_before_it_ends()
    {
        var field = Add(0, 0, 300, 40);
        Add(0, 0, 300, 40, field).Object.Add<Label>();
        var input = field.Object.Add<InputField>();
        input.MaxLength = 6;
        var story = new List<string>();
        input.Changed.Add(text => story.Add(text));
        input.Submitted.Add(text => story.Add("sent " + text));
        input.Ended.Add(text => story.Add("end"));

        Tap(10, 10);
        Type("여우");
        Type("🦊"); // two units
        Press(Key.Left);
        Type("abcd"); // two fit
        Press(Key.End);
        Press(Key.Backspace);
        Press(Key.Enter);
        Type("lost");
        Assert.Equal(["여우", "여우🦊", "여우ab🦊", "여우ab", "sent 여우ab", "end"], story);

        // Taking the focus again inside Submitted keeps the field open: no "end" follows, and the
        // next letter is still accepted.
        input.Submitted.Add(_ => input.Focus());
        Tap(10, 10);
        Press(Key.Enter);
        Type("c");
        Assert.Equal(["sent 여우ab", "여우abc"], story[6..]);
    }

    /// <summary>
    /// Nothing hands the ring or the knob to the stick, so it must find them among the children of
    /// its area. A push is measured against the ring's half width: 25 of 50 gives .5, 400 is cut to
    /// 1, and 3 is too little to count.
    /// </summary>
    [Fact]
    public void A_floating_stick_appears_under_the_finger()
    {
        var area = Add(0, 0, 400, 400);
        var ring = Add(0, 0, 100, 100, area);
        Add(30, 30, 40, 40, ring);
        var stick = area.Object.Add<Joystick>();
        Assert.False(ring.Object.IsActive);

        Down(200, 200);
        Assert.Equal(new Vector3(200, 200, 0), ring.Object.WorldPosition);
        Move(203, 200);
        Assert.Equal(Vector2.Zero, stick.Direction);
        Move(200, 225);
        Assert.Equal(new Vector2(0, .5f), stick.Direction);
        Move(600, 200); // far outside of the area
        Assert.Equal(Vector2.UnitX, stick.Direction);
        Up(600, 200);
        Assert.Equal(Vector2.Zero, stick.Direction);
    }

    [Fact]
    public void A_stick_that_was_covered_during_the_press_centres_when_the_finger_lifts()
    {
        var area = Add(0, 0, 400, 400);
        Add(30, 30, 40, 40, Add(0, 0, 100, 100, area));
        var stick = area.Object.Add<Joystick>();
        Down(200, 200);
        // Added last, this element lies over the stick and takes touches from here on, but the
        // lift must still reach the stick that got the press.
        Add(0, 0, 400, 400).TakesTouches = true;
        Move(202, 200);
        Move(300, 200);
        Up(300, 200);
        Assert.Equal(Vector2.Zero, stick.Direction);
    }

    [Fact]
    public void A_strip_rests_on_one_panel_and_tells_only_that()
    {
        var view = Add(0, 0, 300, 100);
        var content = Add(0, 0, 1000, 100, view);
        for (int i = 0; i < 10; i++) Add(i * 100, 0, 100, 100, content);
        view.Object.Add<ScrollView>().IsHorizontal = true;
        var strip = view.Object.Add<SnapStrip>();
        strip.StartPanel = 2;
        var told = new List<PanelChange>();
        strip.Centered.Add(told.Add);
        Step();
        // Panel 2 has its middle at 250 and the view has its own at 150. Resting on the start
        // panel is not told.
        Assert.Equal(250 - 150, strip.Scroll.Position.X);

        strip.GoTo(7);
        // With its glide killed halfway, the strip must still settle on panel 7 by itself, and
        // tell it once.
        Tweens.KillOf(strip.Scroll);
        Play(.4f);
        Assert.Equal([new PanelChange(7, 2)], told);

        Down(150, 50);
        Move(170, 50);
        Move(240, 50);
        // Holding the finger still keeps the lift from being a throw. The drag moves the strip
        // back by less than 100, from 600 to a place where panel 6 is nearest the middle.
        Play(.2f);
        Up(240, 50);
        Play(.4f);
        Assert.Equal(new PanelChange(6, 7), told[^1]);
    }

    [Fact]
    public void A_map_never_shows_what_lies_beyond_it()
    {
        var frame = Add(0, 0, 700, 1000);
        var map = Add(0, 0, 700, 2000, frame);
        map.Hang(new Vector2(.5f), Vector2.Zero, new Vector2(700, 2000));
        var view = frame.Object.Add<PanZoom>();

        // The map is as wide as its frame, so x has no play and 50 becomes 0. It is 1000 higher,
        // which gives 500 at the upper end.
        view.Position = new Vector2(50, -9999);
        Assert.Equal(new Vector2(0, -400), view.Position);
        view.Position = new Vector2(0, 9999);
        Assert.Equal(500, view.Position.Y);
        view.Zoom = 5;
        Assert.Equal(2.5f, view.Zoom);
        view.Zoom = .5f;
        Assert.Equal(1, view.Zoom);

        // The fingers go from 100 to 300 apart, three times as far, so the zoom may reach its
        // limit of 2.5; the lower bound leaves room for what is lost before the pinch begins.
        Down(300, 500);
        Down(400, 500, finger: 1);
        for (int i = 1; i <= 10; i++)
        {
            Move(300 - i * 10, 500);
            Move(400 + i * 10, 500, finger: 1);
        }
        Assert.InRange(view.Zoom, 1.5f, 2.5f);
    }

    [Fact]
    public void A_dragged_thing_keeps_the_finger_and_lets_touches_through()
    {
        var below = Add(200, 0, 100, 100);
        below.TakesTouches = true;
        var thing = Add(0, 0, 100, 100);
        var draggable = thing.Object.Add<Draggable>();
        int ends = 0;
        draggable.Ended.Add(_ => ends++);

        Down(50, 50);
        Move(90, 50);
        Move(250, 50);
        // While it is dragged, a touch at the finger finds what lies below the thing, as a drop
        // target needs; after the lift the thing is found again.
        Assert.Same(below.Object, Loop.Touches.Find(new Vector2(250, 50)));
        Up(250, 50);

        Assert.Equal((250f, 1), (thing.Object.WorldPosition.X, ends));
        Assert.Same(thing.Object, Loop.Touches.Find(new Vector2(250, 50)));
    }

    void Type(string text)
    {
        Loop.Keys.Type(text);
        Step();
    }

    void Press(Key key)
    {
        Loop.Keys.Press(key);
        Step();
    }
}
