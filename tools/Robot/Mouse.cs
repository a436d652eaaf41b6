using Thornvale.Engine.Drawing;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>A simulated pointer that presses only visible, uncovered elements.</summary>
public sealed class Mouse(GameRun run)
{
    /// <summary>The minimum seconds between two presses.</summary>
    const double Reaction = .3;

    /// <summary>Seconds for which it waits for something to come within reach.</summary>
    const double Patience = 20;

    /// <summary>The position of the last tap by name.</summary>
    public Dictionary<string, Vector2> Places { get; } = [];

    /// <summary>Where it last pressed, pointed or let go.</summary>
    public Vector2 Position { get; private set; }

    Loop Loop => run.Loop;

    /// <summary>All controls that a finger could press now.</summary>
    public IEnumerable<SceneObject> Controls => ControlsIn(Loop.Scene.Root);

    /// <inheritdoc cref="Controls"/>
    public IEnumerable<SceneObject> ControlsIn(SceneObject element) =>
        element.GetAllBelow<IPressed>().Cast<Component>().Where(static control => control.IsRunning)
            .Select(static control => control.Object).Distinct()
            .Where(control => Reaches(control) && IsWithin(Loop.Touches.Find(MiddleOf(control))!, control));

    /// <summary>The element of this name, or the label with these words, that a finger would meet; "row/button" looks within another.</summary>
    public SceneObject? Find(string what) => FindAll(what).FirstOrDefault();

    /// <inheritdoc cref="Find"/>
    public IEnumerable<SceneObject> FindAll(string what) =>
        what.Split('/').Aggregate((IEnumerable<SceneObject>)[Loop.Scene.Root], static (found, name) => found.SelectMany(one => Named(one, name)))
            .Distinct().Where(Reaches);

    /// <summary>Whether a touch at its centre hits it, a descendant, or the control that it lies on.</summary>
    public bool Reaches(SceneObject element)
    {
        if (!element.IsActive || element.Rect is null) return false;
        var middle = MiddleOf(element);
        return Rendering.View.Contains(middle) && Loop.Touches.Find(middle) is { } hit
            && (IsWithin(hit, element) || IsWithin(element, hit));
    }

    public void Tap(string what) => Tap(Places[what] = Aim(Find(Await(what))!));

    /// <exception cref="InvalidOperationException">It is out of view or covered, so a finger would meet something else.</exception>
    public void Tap(SceneObject element)
    {
        AwaitReplies(MiddleOf(element));
        if (!Reaches(element)) throw new InvalidOperationException($"'{element.Name}' is out of view or covered: use ScrollTo, or close what lies above.");
        Tap(Aim(element));
    }

    /// <summary>Taps a control that has to work, and so must not be grey.</summary>
    public void Press(string what)
    {
        if (Find(Await(what))!.IsGrey()) throw new InvalidOperationException($"{what} is grey.");
        Tap(what);
    }

    /// <param name="place">From the lower left corner.</param>
    public void Tap(Vector2 place) => Hold(place, .05);

    public void Hover(string what)
    {
        Loop.Touches.HasMouse = true;
        Report(PointerAction.Move, Aim(Find(Await(what))!));
    }

    public void Hold(string what, double seconds) => Hold(Find(Await(what))!, seconds);

    public void Hold(SceneObject element, double seconds) => Hold(Aim(element), seconds);

    /// <summary>Holds the button until the condition holds or the time is up.</summary>
    public void HoldUntil(SceneObject element, Func<bool> isSo, double seconds)
    {
        var place = Aim(element);
        Report(PointerAction.Down, place);
        run.Within(seconds, isSo);
        Lift(place);
    }

    public void Drag(Vector2 from, Vector2 to, double seconds = .4)
    {
        Report(PointerAction.Down, from);
        int frames = (int)(seconds * Loop.FramesPerSecond);
        for (int i = 1; i <= frames; i++) Report(PointerAction.Move, Vector2.Lerp(from, to, (float)i / frames));
        run.Play(Reaction);
        Lift(to);
    }

    /// <summary>Presses on the first element and releases on the last, jumping from one to the next within a frame.</summary>
    /// <param name="beforeRelease">Runs while the button is still down.</param>
    public void Trace(IReadOnlyList<SceneObject> elements, Action? beforeRelease = null)
    {
        Report(PointerAction.Down, Aim(elements[0]));
        foreach (var element in elements.Skip(1)) Report(PointerAction.Move, MiddleOf(element));
        beforeRelease?.Invoke();
        Lift(MiddleOf(elements[^1]));
    }

    /// <summary>
    /// Scrolls its list with the wheel until it is well in view, or until the list stops moving because it is at its end or covered.
    /// </summary>
    public void ScrollTo(SceneObject element)
    {
        var list = element.GetInParents<ScrollView>()!;
        var inner = list.Object.Rect!.InWorld.Grown(new Vector2(0, -Rect.SmallestTouch / 2));
        for (Vector2? before = null; before != list.Position && !inner.Contains(MiddleOf(element)); run.Play(Reaction))
        {
            before = list.Position;
            var place = MiddleOf(list.Object);
            Loop.Pointers.Report(new PointerEvent(PointerAction.Scroll, 0, place, Math.Sign(MiddleOf(element).Y - place.Y)));
        }
    }

    /// <param name="notches">Positive scrolls up.</param>
    public void Wheel(SceneObject element, int notches)
    {
        Loop.Pointers.Report(new PointerEvent(PointerAction.Scroll, 0, MiddleOf(element), notches));
        run.Play(Reaction * 2);
    }

    public void Type(string text)
    {
        Loop.Keys.Type(text);
        run.Play(Reaction);
    }

    public void Back()
    {
        Loop.Keys.Press(Key.Escape);
        run.Play(Reaction);
    }

    /// <summary>Plays until one of them is within reach, and returns it.</summary>
    public string Await(params string[] whats)
    {
        string? found = null;
        run.Until(() => (found = Array.Find(whats, what => Find(what) is not null)) is not null, $"'{string.Join("' or '", whats)}' within reach", Patience);
        return found!;
    }

    /// <summary>Waits for the element to stop moving; one that never stops is pressed anyway.</summary>
    Vector2 Aim(SceneObject element)
    {
        for (int frame = 0, still = 0; frame < Loop.FramesPerSecond / 2 && still < 2; frame++)
        {
            var before = MiddleOf(element);
            run.Step();
            still = Vector2.Distance(before, MiddleOf(element)) < .5f ? still + 1 : 0;
        }
        return MiddleOf(element);
    }

    void Hold(Vector2 place, double seconds)
    {
        Report(PointerAction.Down, place);
        run.Play(seconds);
        Lift(place);
    }

    void Lift(Vector2 place)
    {
        Report(PointerAction.Up, place);
        run.Play(Reaction);
    }

    void Report(PointerAction action, Vector2 place)
    {
        AwaitReplies(place);
        Position = place;
        Loop.Pointers.Report(new PointerEvent(action, 0, place));
        run.Step();
    }

    /// <summary>The game ignores presses during a blocking request.</summary>
    void AwaitReplies(Vector2 place) =>
        run.Until(() => Loop.Touches.Find(place)?.GetInParents<PopupLoading>() is null, "the end of the waiting", Patience);

    static IEnumerable<SceneObject> Named(SceneObject within, string name) => within.GetAllBelow<Rect>().Select(static rect => rect.Object)
        .Where(element => element.Name == name || element.Get<Label>()?.Text == name);

    static Vector2 MiddleOf(SceneObject element) => element.Rect!.InWorld.At(new Vector2(.5f));

    static bool IsWithin(SceneObject? inner, SceneObject outer)
    {
        for (; inner is not null; inner = inner.Parent)
            if (ReferenceEquals(inner, outer)) return true;
        return false;
    }
}
