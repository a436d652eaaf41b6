/*
 * Checks how touches find their way to the elements of a screen: which element gets a press, when
 * that press becomes a click or a drag, and how buttons repeat and lock. Put lays out elements
 * that carry a Teller, and the tellers of a test write what they receive into one shared list, so
 * that a test can compare the order of events. Tests of Button count its Clicked calls instead.
 * Down, Move, Up and Tap make the gestures, and Play lets time pass between them, on which repeats
 * and locks depend.
 */
namespace Thornvale.Engine.Tests.Screens;

public sealed class TouchTests : ScreenTest
{
    readonly List<string> story = [];

    /// <summary>
    /// Writes lines such as "a press" from the name of its object and the event. Story is null
    /// until Put assigns it, which has to happen before the first touch arrives.
    /// </summary>
    sealed class Teller : Component, IPressed, IDragged, ICrossed
    {
        public List<string> Story = null!;
        public bool IsDraggable;

        void Tell(string what) => Story.Add($"{Object.Name} {what}");
        void IPressed.Press(Touch touch) => Tell("press");
        void IPressed.Release(Touch touch) => Tell("release");
        void IPressed.Click(Touch touch) => Tell("click");
        bool IDragged.WantsDrag(Touch touch) => IsDraggable;
        void IDragged.StartDrag(Touch touch) => Tell("drag");
        void IDragged.EndDrag(Touch touch) => Tell("drop");
        void ICrossed.Enter(Touch touch) => Tell("enter");
        void ICrossed.Leave(Touch touch) => Tell("leave");
    }

    /// <summary>
    /// Position is relative to the parent if there is one: a cell at 0, 0 in a list at 0, 200
    /// starts at y 200 of the screen.
    /// </summary>
    Rect Put(string name, float x, float y, float width = 100, float height = 100, bool isDraggable = false, Rect? parent = null)
    {
        var rect = Add(x, y, width, height, parent, name);
        rect.TakesTouches = true;
        var teller = rect.Object.Add<Teller>();
        teller.Story = story;
        teller.IsDraggable = isDraggable;
        return rect;
    }

    [Fact]
    public void The_uppermost_element_is_pressed_released_and_clicked()
    {
        // At x 60 the tap lies in both low (0 to 100) and high (50 to 150), and the one added
        // later wins. The label covers both but is passed over.
        Put("low", 0, 0);
        Put("high", 50, 0);
        Add(0, 0, 700, 700, name: "label"); // takes no touches

        Tap(60, 50);
        Assert.Equal(["high press", "high enter", "high release", "high click", "high leave"], story);
    }

    [Fact]
    public void Leaving_ends_a_press_and_a_drag_of_another_takes_it_over()
    {
        // The finger is back over the element when it lifts, but the press ended on the way out,
        // so no click follows.
        Put("a", 0, 0);
        Down(50, 50);
        Move(300, 50);
        Up(50, 50);
        Assert.DoesNotContain("a click", story);

        story.Clear();
        // The cell covers y 200 to 300, so moving from 250 to 280 stays inside it. It does not
        // want the drag but its parent does, so the cell is released without a click and gets its
        // leave only after the drop.
        var list = Put("list", 0, 200, 300, 300, isDraggable: true);
        Put("cell", 0, 0, 300, 100, parent: list);
        Down(50, 250);
        Move(50, 280);
        Up(50, 280);
        Assert.Equal(["cell press", "cell enter", "cell release", "list drag", "list drop", "cell leave"], story);
    }

    [Fact]
    public void A_quick_finger_enters_every_cell_on_its_way()
    {
        // The cells span x 0 to 500 and a single move jumps from the first to the last, so those
        // between are found only if the path is followed, in order.
        for (int i = 0; i < 5; i++) Put($"{i}", i * 100, 0);
        Down(50, 50);
        Move(450, 50);
        Assert.Equal(["0 enter", "1 enter", "2 enter", "3 enter", "4 enter"], story.Where(static line => line.EndsWith("enter")));
    }

    [Fact]
    public void What_a_click_opens_is_there_for_the_next_event_of_the_same_frame()
    {
        var blocker = Add(0, 0, 720, 1280);
        blocker.TakesTouches = true;
        blocker.Object.SetActive(false);
        int clicks = 0;
        var button = Add(0, 0, 100, 100).Object.Add<Button>();
        // Without a lock, only the blocker can keep the second click from the button.
        button.ClickLock = 0;
        button.Clicked.Add(() => clicks++);
        button.Clicked.Add(() => blocker.Object.SetActive(true));
        blocker.Object.SetLast();

        // All four events wait for the same Step. The first pair clicks and opens the blocker; the
        // second pair has to look for its target anew and meets the blocker, which leaves one
        // click.
        foreach (var action in new[] { Input.PointerAction.Down, Input.PointerAction.Up, Input.PointerAction.Down, Input.PointerAction.Up })
            Loop.Pointers.Report(new Input.PointerEvent(action, 0, new Vector2(50)));
        Step();

        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Clips_frozen_groups_and_order_of_canvases_count()
    {
        var view = Add(0, 0, 100, 100);
        view.Object.Add<Group>().Clips = true;
        // The child spans y 150 to 250 but its clipping parent ends at 100, so a tap at 200 is
        // inside the child and still finds nothing.
        Put("clipped", 0, 150, parent: view);
        Tap(50, 200);
        Assert.Empty(story);

        var panel = Put("panel", 0, 0, 700, 700);
        panel.Object.Add<Group>().IsFrozen = true;
        Tap(400, 400);
        Assert.Empty(story);

        // The lower canvas is made last, so creation order alone would put it on top; Order 5
        // against 4 decides.
        var upper = Canvas.Make("Upper");
        upper.Order = 5;
        var lower = Canvas.Make("Lower");
        lower.Order = 4;
        Put("upper", 0, 0, parent: upper.Object.Rect);
        Put("lower", 0, 0, parent: lower.Object.Rect);
        Tap(50, 50);
        Assert.Contains("upper click", story);
    }

    /// <summary>
    /// The rate grows with the time held: 14 clicks are added between .1 and 1 second, but 78
    /// between 1 and 2. PressEnded comes twice for the one press, however long it lasts.
    /// </summary>
    [Theory, InlineData(.1f, 1), InlineData(.35f, 2), InlineData(1, 15), InlineData(2, 93)]
    public void A_held_button_clicks_ever_faster(float seconds, int expected)
    {
        var button = Add(0, 0, 100, 100).Object.Add<Button>();
        button.IsRepeating = true;
        int clicks = 0, ends = 0;
        button.Clicked.Add(() => clicks++);
        button.PressEnded.Add(() => ends++);

        Down(50, 50);
        Play(seconds);
        Up(50, 50);

        Assert.Equal(expected, clicks);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void Cancelling_stops_the_repeats_even_within_a_tick()
    {
        var button = Add(0, 0, 100, 100).Object.Add<Button>();
        button.IsRepeating = true;
        int clicks = 0;
        // Cancel is called from inside the 30th click while the finger stays down. Five seconds
        // would bring far more clicks, so a repeat that is already due must not run after it.
        button.Clicked.Add(() => { if (++clicks == 30) button.Cancel(); });
        Down(50, 50);
        Play(5);
        Assert.Equal(30, clicks);
    }

    [Fact]
    public void Letting_go_of_a_held_button_spares_the_one_that_took_its_place()
    {
        int levels = 0;
        Button raise = Add(0, 0, 100, 100).Object.Add<Button>(), merge = Add(0, 0, 100, 100).Object.Add<Button>();
        raise.IsRepeating = true;
        merge.Object.SetActive(false);
        merge.Clicked.Add(() => levels++);
        raise.Clicked.Add(() =>
        {
            raise.Object.SetActive(false);
            merge.Object.SetActive(true);
        });

        // The first click of the held button swaps the two under the finger. Neither letting go
        // nor a tap right after it may count for the new button; half a second later a tap does.
        Down(50, 50);
        Until(() => merge.IsRunning);
        Up(50, 50);
        Tap(50, 50);
        Assert.Equal(0, levels);
        Play(.5f);
        Tap(50, 50);
        Assert.Equal(1, levels);
    }

    [Fact]
    public void A_double_click_spares_the_button_that_takes_the_place_of_the_clicked_one()
    {
        int unlocks = 0, levels = 0;
        Button unlock = Add(0, 0, 100, 100).Object.Add<Button>(), raise = Add(0, 0, 300, 100).Object.Add<Button>();
        unlock.ClickLock = raise.ClickLock = 0;
        raise.Object.SetActive(false);
        raise.Clicked.Add(() => levels++);
        unlock.Clicked.Add(() =>
        {
            unlocks++;
            unlock.Object.SetActive(false);
            raise.Object.SetActive(true);
        });

        // The first tap unlocks, and the other two land on the new button at the same spot without
        // effect. A tap at x 250, away from that spot, counts at once. After a pause both taps
        // count, which makes 3.
        for (int i = 0; i < 3; i++) Tap(50, 50);
        Assert.Equal((1, 0), (unlocks, levels));
        Tap(250, 50);
        Assert.Equal(1, levels);
        Play(.5f);
        for (int i = 0; i < 2; i++) Tap(50, 50);
        Assert.Equal(3, levels);
    }

    [Fact]
    public void A_click_locks_the_button_for_a_moment()
    {
        var button = Add(0, 0, 100, 100).Object.Add<Button>();
        int clicks = 0;
        button.Clicked.Add(() => clicks++);
        // The second tap falls into the default lock, which is over after a tenth of a second.
        Tap(50, 50);
        Tap(50, 50);
        Assert.Equal(1, clicks);
        Play(.1f);
        Tap(50, 50);
        Assert.Equal(2, clicks);
    }
}
