/*
 * Turns the children of an Animator node into one AnimatorSetting, which a plan can apply to each
 * object it builds. Read goes through the states, and ReadState through the changes and events of
 * one state. These fill two shared lists, targets and listeners, and refer to them by position, so
 * entries may only be appended. Mistakes go to the two callbacks, and reading continues with a
 * default or without the faulty entry. Plan runs the reader after compiling its elements, because
 * a change may name an element further down. At build time Apply exchanges the stored indexes and
 * scopes for objects and delegates.
 */
using System.Globalization;
using System.Reflection;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>
/// Reads the states inside an Animator element:
/// <code>&lt;State name="Open" time=".25"&gt;&lt;Change of="panel" scale=".6 1" ease="OutBack"/&gt;&lt;Event at=".25" call="OnOpened"/&gt;&lt;/State&gt;</code>
/// </summary>
sealed class AnimatorReader(Node animator, Func<string, int?> findElement, Func<string, (Scope, MethodInfo, object?)?> findMethod, Action<Node, string> complain, Action<Node, string> complainOfOutside)
{
    const string StateTag = "State", ChangeTag = "Change", EventTag = "Event";

    /// <summary>
    /// Element indexes without duplicates. A Change stores the position in this list, not the
    /// element index.
    /// </summary>
    readonly List<int> targets = [];
    readonly List<(Scope, MethodInfo, object?)> listeners = [];

    /// <summary>These tags are not UI elements, and their attributes have other meanings.</summary>
    public static bool Owns(string tag) => tag is StateTag or ChangeTag or EventTag;

    /// <param name="self">The element that carries the animator.</param>
    public Setting Read(int self)
    {
        var states = new List<AnimatorState>();
        foreach (var node in animator.Children)
        {
            if (node.Tag == StateTag) states.Add(ReadState(node, self));
            else complain(node, "an Animator holds only <State> elements");
        }
        return new AnimatorSetting([.. states], [.. targets], [.. listeners]);
    }

    AnimatorState ReadState(Node node, int self)
    {
        // The given time is first the default end of the changes, and grows only after all of them
        // are read.
        float length = Number(node, "time") ?? 0;
        var changes = new List<Change>();
        var events = new List<AnimatorEvent>();
        foreach (var child in node.Children)
        {
            if (child.Tag == ChangeTag) ReadChanges(child, self, length, changes);
            else if (child.Tag == EventTag) ReadEvent(child, events);
            else complain(child, "a State holds only <Change> and <Event> elements");
        }
        // Whatever outlasts the given time extends the state: with time=".25", a change at .1
        // whose last moment is at .3 makes it .4 long. Moments[^1] exists because ReadChanges
        // keeps no change without moments.
        foreach (var change in changes) length = MathF.Max(length, change.Start + change.Moments[^1].At);
        foreach (var happening in events) length = MathF.Max(length, happening.At);
        events.Sort(static (a, b) => a.At.CompareTo(b.At));

        string name = node["name"] ?? "";
        return new AnimatorState(name, node["on"] ?? name, length, node["loops"] == "true", node["next"], [.. changes], [.. events]);
    }

    void ReadChanges(Node node, int self, float stateLength, List<Change> changes)
    {
        // The animator's own element is the target if "of" is absent or names nothing that can be
        // found.
        int target = self;
        if (node["of"] is { } name)
        {
            if (findElement(name) is { } found) target = found;
            else complainOfOutside(node, $"of=\"{name}\": no element has that name");
        }
        if (!targets.Contains(target)) targets.Add(target);

        // Moments count from the start of the change, so one without its own time gets what is
        // left of the state: .15 for time=".25" and at=".1". A start behind the state's time gives
        // 0, not a negative length.
        float start = Number(node, "at") ?? 0, length = Number(node, "time") ?? MathF.Max(0, stateLength - start);
        var ease = Ease.OutQuad;
        if (node["ease"] is { } curve && !Enum.TryParse(curve, ignoreCase: true, out ease)) complain(node, $"ease=\"{curve}\" must be one of {string.Join(", ", Enum.GetNames<Ease>())}");
        foreach (var (attribute, value) in node.Attributes)
        {
            // These four describe the change itself. Any other attribute names a property, so one
            // element can yield several changes that share target, start and ease.
            if (attribute is "of" or "at" or "time" or "ease") continue;
            if (!Enum.TryParse<Animated>(attribute, ignoreCase: true, out var what)) complain(node, $"nothing can change '{attribute}'; there are {string.Join(", ", Enum.GetNames<Animated>())}");
            else if (ReadMoments(value, length) is { Length: > 0 } moments) changes.Add(new Change(targets.IndexOf(target), what, moments, start, ease));
            else complain(node, $"{attribute}=\"{value}\" must be values like \"0 1\", with moments in seconds like \"0 1.2@.1 1\"");
        }
    }

    /// <summary>Values without a time are spread evenly between their neighbours; the last is at the end.</summary>
    static Moment[] ReadMoments(string text, float length)
    {
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var moments = new Moment[parts.Length];
        var isGiven = new bool[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            // "1.2@.1" is the value 1.2 at .1 seconds. If either half is unreadable, the whole
            // text is given up with an empty array, which the caller reports.
            string[] halves = parts[i].Split('@');
            if (ReadValue(halves[0]) is not { } value) return [];
            // A lone value stands at 0, because the first place is tested before the last. For
            // values in the middle the length is provisional and replaced below.
            float at = i == 0 ? 0 : length;
            if (halves.Length > 1 && !float.TryParse(halves[1], CultureInfo.InvariantCulture, out at)) return [];
            isGiven[i] = halves.Length > 1 || i == 0 || i == parts.Length - 1;
            moments[i] = new Moment(at, value);
        }
        // Fills each gap between given times in equal steps. "0 1 2 3" over .3 seconds has given
        // times at 0 and .3, so the two between get .1 and .2. An end is always found, because the
        // last moment counts as given.
        for (int i = 1; i < moments.Length; i++)
        {
            if (isGiven[i]) continue;
            int end = Array.IndexOf(isGiven, true, i);
            float from = moments[i - 1].At;
            for (int k = i; k < end; k++) moments[k] = moments[k] with { At = from + (moments[end].At - from) * (k - i + 1) / (end - i + 1) };
            i = end;
        }
        return moments;
    }

    static float? ReadValue(string text) =>
        text == "true" ? 1 : text == "false" ? 0 : float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : null;

    void ReadEvent(Node node, List<AnimatorEvent> events)
    {
        // An event without a method is left out entirely, so no event refers to a listener that
        // does not exist.
        if (node["call"] is not { } call || findMethod(call) is not { } listener)
        {
            complainOfOutside(node, $"call=\"{node["call"]}\": no class around has such a method");
            return;
        }
        // The count is taken before the listener is added, which makes it that listener's
        // position.
        events.Add(new AnimatorEvent(Number(node, "at") ?? 0, listeners.Count));
        listeners.Add(listener);
    }

    /// <summary>
    /// Null if the attribute is absent or unreadable; only the latter is reported. Callers put
    /// their default in both cases.
    /// </summary>
    float? Number(Node node, string attribute)
    {
        if (node[attribute] is not { } text) return null;
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float value)) return value;
        complain(node, $"{attribute}=\"{text}\" must be a number of seconds");
        return null;
    }
}

sealed record AnimatorSetting(AnimatorState[] States, int[] Targets, (Scope Scope, MethodInfo Method, object? Argument)[] Listeners) : Setting(typeof(Animator))
{
    public override bool HoldsPlan => true;

    /// <summary>
    /// Both arrays keep their length and order, because changes and events refer to them by
    /// position. An element outside of what is built is replaced by the animator's own object, and
    /// a listener without an owner by an action that does nothing.
    /// </summary>
    public override void Apply(Component target, Building building) => ((Animator)target).Load(
        States,
        Array.ConvertAll(Targets, index => building.Find(index) ?? target.Object),
        Array.ConvertAll(Listeners, one => building.OwnerOf(one.Scope, target.Object) is { } owner ? Listener.Of(owner, one.Method, one.Argument) : static () => { }));
}
