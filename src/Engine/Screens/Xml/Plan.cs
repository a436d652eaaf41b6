/*
 * Compiles a named template into a tree of parts that Building can instantiate, and collects the
 * problems found on the way. Compile walks the nodes in document order, choosing components,
 * binding names to the scopes of game classes and turning attributes into settings. References to
 * other elements wait in a queue until the tree is complete. Then Check looks for slots left
 * empty, and Compact drops the working lists. The order of these steps in the constructor is
 * fixed, because each relies on what the earlier ones filled.
 */
using System.Reflection;
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Storage;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>A whole template, checked and ready to be built.</summary>
sealed class Plan
{
    const string PlainTag = "Box";

    /// <summary>The size from which on a picture counts as a backdrop where it is shown, in square units.</summary>
    const float BackdropArea = 400 * 400;

    /// <summary>
    /// In document order, so that the part with index i is at position i.
    /// </summary>
    readonly List<Part> parts = [];
    readonly List<Scope> scopes = [];
    /// <summary>
    /// Several elements may bear one name, as when a piece is used twice; FindNamed picks the
    /// nearest.
    /// </summary>
    readonly Dictionary<string, List<Part>> named = [];
    /// <summary>
    /// Steps that look up elements by name, which works only once each part has its End.
    /// </summary>
    readonly List<Action> later = [];
    readonly Reader reader;
    readonly bool isPiece;

    public Plan(string name, Reader reader, Type? type)
    {
        this.reader = reader;
        Name = name;
        Type = type;
        // The reader's list may already hold problems of earlier reading; only those added from
        // here on are copied.
        int known = reader.Problems.Count;
        // Without a root from the reader, an empty box takes its place, so a plan always has a
        // root part.
        var root = reader.Read(name) ?? new Node(PlainTag, reader.FileOf(name), 0);
        // An Animator is no element and is compiled only as a child, so one at the root gets a box
        // to carry it.
        if (root.Tag == nameof(Animator))
        {
            var bearer = new Node(PlainTag, root.File, root.Line);
            bearer.Children.Add(root);
            root = bearer;
        }
        isPiece = reader.IsPiece(name);
        if (type is not null && !root.Classes.Contains(type)) root.Classes.Add(type);
        Root = Compile(root, null, null, isArranged: false);
        // A step must not queue another one, because the list is being enumerated.
        foreach (var step in later) step();
        foreach (var scope in scopes) Check(scope);
        Problems.AddRange(reader.Problems.Skip(known));
        Files = [.. reader.Used];
        if (!isPiece) reader.Forget(name);
        // Must come last: the steps above still add settings, and Check reads the parts.
        Compact();
    }

    public string Name { get; }

    /// <summary>The requested class, if the template does not name one.</summary>
    public Type? Type { get; }

    public Part Root { get; }
    public List<Problem> Problems { get; } = [];

    /// <summary>Fields that must have an element and found none.</summary>
    public List<(Scope Scope, Slot Slot)> Missing { get; } = [];

    public HashSet<string> Files { get; }

    /// <summary>Drops what only compiling needs, because a plan is kept for as long as its screen, and often longer.</summary>
    void Compact()
    {
        foreach (var part in parts) part.Compact(reader.Sharing);
        foreach (var scope in scopes) scope.Compact();
        // Clearing alone would keep the capacity of the lists for as long as the plan lives.
        parts.Clear();
        parts.TrimExcess();
        scopes.Clear();
        scopes.TrimExcess();
        // The queued closures hold nodes, which could not be collected otherwise.
        later.Clear();
        named.Clear();
        named.TrimExcess();
    }

    /// <summary>
    /// Compiles a node and its descendants, depth first. The scope is the innermost one around the
    /// node, and its children receive the innermost one that the node itself opens.
    /// </summary>
    Part Compile(Node node, Part? parent, Scope? scope, bool isArranged)
    {
        // Comes before any attribute is read, so that those from the style are seen below.
        reader.ApplyStyle(node);
        Action<string> complain = text => Complain(node, text);
        string[] names = Split(node["name"]);
        bool isFree = node["free"] is "true";
        // The count before adding is the position that the part is about to take.
        var part = new Part(this, node.Origin, parts.Count)
        {
            Parent = parent,
            Name = names.FirstOrDefault() ?? node.Classes.FirstOrDefault()?.Name ?? node.Tag,
            IsActive = node["active"] is not "false",
            IsArranged = isArranged && !isFree,
            Placement = reader.Sharing.Share(new Placement(node, complain)),
        };
        parts.Add(part);
        AddComponents(part, node, complain);
        // Names are first offered to the scopes around the element, so these must be remembered
        // before it opens its own.
        var (outer, unclaimed) = (scope, new List<string>());
        foreach (string name in names)
        {
            if (!named.TryGetValue(name, out var bearers)) named[name] = bearers = [];
            bearers.Add(part);
            // A slot for records opens a scope of the record's type, so the names and attributes
            // inside belong to the record.
            if (GiveName(name, part, outer) is not { } slot) unclaimed.Add(name);
            else if (slot.HoldsRecords) scope = Open(slot.Wanted, part, scope);
        }
        foreach (var type in part.Components)
            if (!IsOfEngine(type)) scope = Open(type, part, scope);
        // A name that no outer class binds may be a field of the element's own class.
        foreach (string name in unclaimed)
            if (!ReferenceEquals(scope, outer)) GiveName(name, part, scope);
        // Reading needs the finished components and scopes: the former decide which members exist,
        // the latter which methods can listen.
        foreach (var (attribute, value) in node.Attributes) Read(part, attribute, value, scope, complain);

        bool arranges = part.Components.Exists(static type => typeof(LayoutGroup).IsAssignableFrom(type));
        foreach (var child in node.Children)
        {
            if (child.Tag == nameof(Animator)) AddAnimator(part, child, scope);
            else part.Children.Add(Compile(child, part, scope, arranges));
        }
        // One past the last descendant: a part at 3 with two childless children at 4 and 5 ends at
        // 6.
        part.End = parts.Count;
        return part;
    }

    /// <summary>
    /// The nearest element with a name, searching descendants first and then outwards, so that each copy of a piece finds its own.
    /// </summary>
    Part? FindNamed(string name, Part from)
    {
        if (!named.TryGetValue(name, out var bearers)) return null;
        // Widens the search one ancestor at a time. With bearers at 4 and 9, a search from a part
        // covering 8 to 10 finds 9, and one from a part covering 3 to 5 finds 4. Within the same
        // range the first in the document wins.
        for (var around = from; around is not null; around = around.Parent)
            foreach (var bearer in bearers)
                if (bearer.Index >= around.Index && bearer.Index < around.End) return bearer;
        return null;
    }

    /// <summary>
    /// Offers the name to the nearest scope first and stops at the one that takes it. Null if none
    /// does.
    /// </summary>
    static Slot? GiveName(string name, Part part, Scope? scope)
    {
        for (var taker = scope; taker is not null; taker = taker.Outer)
            if (taker.Take(name, part) is { } slot) return slot;
        return null;
    }

    Scope Open(Type type, Part part, Scope? outer)
    {
        var scope = new Scope(type, part.Index, outer);
        scopes.Add(scope);
        part.Scopes.Add(scope);
        return scope;
    }

    /// <summary>
    /// Collects component types from the tag, "with", attribute prefixes and the classes, in that
    /// order. Each goes through AddType, which keeps the most derived of related types.
    /// </summary>
    static void AddComponents(Part part, Node node, Action<string> complain)
    {
        void Add(string name)
        {
            if (Members.FindClass(name) is { } type) AddType(type);
            else complain($"there is neither a class nor a template '{name}'");
        }

        void AddType(Type type)
        {
            // A subclass counts as its base class, so an element never gets two buttons.
            if (type == typeof(Rect) || part.Carries(type)) return;
            // The subclass may also come second, and then replaces the base class that is already
            // there.
            part.Components.RemoveAll(known => known.IsAssignableFrom(type));
            part.Components.Add(type);
        }

        if (node.Tag != PlainTag) Add(node.Tag);
        foreach (string name in Split(node["with"])) Add(name);
        // A prefix brings its component along: "Image.Color" adds an Image even if nothing else
        // mentions it.
        foreach (var (attribute, _) in node.Attributes)
            if (attribute.IndexOf('.') is > 0 and var dot) Add(attribute[..dot]);
        // A graphic takes "alpha" itself; an element without one needs a Group for it.
        bool isFaded = node["alpha"] is not null && !part.Components.Exists(static type => typeof(Graphic).IsAssignableFrom(type));
        if (isFaded || node["clips"] is not null) AddType(typeof(Group));
        foreach (var type in node.Classes) AddType(type);
    }

    /// <summary>
    /// Finds the member that an attribute means and stores the value. Records of this element come
    /// first, then game classes, engine classes and at last the Rect.
    /// </summary>
    void Read(Part part, string attribute, string value, Scope? scope, Action<string> complain)
    {
        if (Placement.IsPlacement(attribute) || attribute is "name" or "active" or "with") return;

        var types = part.Components;
        string member = attribute;
        if (attribute.IndexOf('.') is > 0 and var dot)
        {
            var meant = Members.FindClass(attribute[..dot]);
            // A prefix narrows the search to matching components. FindAll makes a new list, so the
            // part's own stays as it is.
            types = types.FindAll(type => type.IsAssignableTo(meant));
            member = attribute[(dot + 1)..];
        }
        foreach (var record in part.Scopes)
        {
            if (!record.IsRecord || Members.Find(record.Type, member) is not { } own) continue;
            if (Read(Members.TypeOf(own), attribute, value, complain) is { } read) record.Values.Add((own, read));
            // The record has the member, so the search ends even if the value was unreadable,
            // which has been reported by then.
            return;
        }
        // The game's classes take precedence over the engine's for an attribute name.
        if (SetIn(isOfEngine: false) || SetIn(isOfEngine: true)) return;
        if (Members.Find(typeof(Rect), RectName(member)) is { } shape)
        {
            Set(part, typeof(Rect), shape, attribute, value, scope, complain);
            return;
        }
        complain($"<{part.Source.Tag}> knows no '{attribute}'; it knows {string.Join(", ", types.Append(typeof(Rect)).SelectMany(Members.NamesOf).Order().Distinct())}");

        // True once a member is found, whether or not its value could be read; otherwise a bad
        // value would also be reported as an unknown attribute.
        bool SetIn(bool isOfEngine)
        {
            foreach (var type in types)
            {
                if (IsOfEngine(type) != isOfEngine || Members.Find(type, member) is not { } found) continue;
                Set(part, type, found, attribute, value, scope, complain);
                return true;
            }
            return false;
        }
    }

    static bool IsOfEngine(Type type) => type.Assembly == typeof(Component).Assembly;

    static string[] Split(string? names) => names?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    /// <summary>Short names for what nearly every template says.</summary>
    static string RectName(string attribute) => attribute switch
    {
        "touch" => nameof(Rect.TakesTouches),
        "free" => nameof(Rect.IsIgnoredByLayout),
        _ => attribute,
    };

    /// <summary>
    /// The member's type decides the kind of setting: a listener for callbacks, a reference for
    /// elements, a key for a label's text starting with '@', and a parsed value for the rest.
    /// </summary>
    void Set(Part part, Type component, MemberInfo member, string attribute, string value, Scope? scope, Action<string> complain)
    {
        var type = Members.TypeOf(member);
        if (type == typeof(Callbacks) || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Callbacks<>))
        {
            SetEvent(part, component, member, value, scope, complain);
        }
        else if (Slot.IsElement(type))
        {
            SetElement(part, component, member, attribute, value, complain);
        }
        else if (value.StartsWith('@') && member.Name == nameof(Label.Text) && member.DeclaringType == typeof(Label))
        {
            part.Settings.Add(new TextSetting(component, value[1..]));
        }
        else
        {
            // Parsing now reports bad values while compiling. For a list the result serves only as
            // this check, since ListSetting keeps the text.
            if (Read(type, attribute, value, complain) is not { } read) return;
            if (read is Picture picture) PrepareBackdrop(part, picture);
            part.Settings.Add(Values.ItemOf(type) is null ? new ValueSetting(component, member, read) : new ListSetting(component, member, value));
        }
    }

    // Apart, because its closure would be allocated for every attribute.
    void SetElement(Part part, Type component, MemberInfo member, string attribute, string value, Action<string> complain) => later.Add(() =>
    {
        var type = Members.TypeOf(member);
        // The index is stored, not the part, because Building finds the object of each copy by
        // index.
        if (FindNamed(value, part) is not { } other) ComplainOfOutside(part.Source, $"{attribute}=\"{value}\": no element has that name");
        else if (!other.Carries(type)) complain($"{attribute}=\"{value}\" must name a {type.Name}, not a <{other.Source.Tag}>");
        else part.Settings.Add(new ElementSetting(component, member, other.Index));
    });

    /// <summary>PERF: a backdrop takes up to 20 ms to unpack, as long as the rest of the screen takes to read and build.</summary>
    static void PrepareBackdrop(Part part, Picture picture)
    {
        // Without a width the scale is 1. A picture of 800 by 600 shown 400 wide has scale .5 and
        // covers 120000 square units, below the limit; at 600 wide it covers 270000 and is
        // prepared.
        float scale = MathF.Min(1, part.Placement.Width / picture.Size.X ?? 1); // larger ones are stretched
        if (picture.Size.X * picture.Size.Y * scale * scale >= BackdropArea && IsShown(part)) Loop.Current.Rendering.Prepare(picture.Name, scale);
    }

    /// <summary>
    /// An inactive ancestor hides an element too, so the whole chain is tested.
    /// </summary>
    static bool IsShown(Part? part)
    {
        for (; part is not null; part = part.Parent)
            if (!part.IsActive) return false;
        return true;
    }

    /// <summary>
    /// Null means that the value was unreadable and has been reported. The exception's message
    /// completes the sentence "must be".
    /// </summary>
    static object? Read(Type type, string attribute, string value, Action<string> complain)
    {
        try
        {
            return Values.Read(type, value);
        }
        catch (FormatException error)
        {
            complain($"{attribute}=\"{value}\" must be {error.Message}");
            return null;
        }
    }

    /// <summary>An animator is written inside the element that it belongs to and holds states, not elements.</summary>
    void AddAnimator(Part part, Node node, Scope? scope)
    {
        // Added after the element's scopes were opened, while its children are compiled.
        part.Components.Add(typeof(Animator));
        foreach (var (attribute, value) in node.Attributes)
            if (Members.Find(typeof(Animator), attribute) is { } member) Set(part, typeof(Animator), member, attribute, value, scope, text => Complain(node, text));
        // Reading waits because a change may name an element further down. Methods are looked up
        // from the scope inside the element, so its own class can listen.
        later.Add(() => part.Settings.Add(new AnimatorReader(
            node,
            name => FindNamed(name, part)?.Index,
            call => FindMethod(call, scope, 0, text => Complain(node, text)),
            Complain, (inner, text) => ComplainOfOutside(inner.Origin, text)).Read(part.Index)));
    }

    /// <summary>Reports something missing around an element. A piece on its own is exempt, because it is checked where it is used.</summary>
    void ComplainOfOutside(Origin origin, string text)
    {
        if (!isPiece) Problems.Add(new Problem(origin.File, origin.Line, text));
    }

    void Complain(Node node, string text) => Problems.Add(new Problem(node.File, node.Line, text));

    void SetEvent(Part part, Type component, MemberInfo member, string value, Scope? scope, Action<string> complain)
    {
        // The number of values the event passes on: one for Callbacks<T>, none for Callbacks.
        int raised = Members.TypeOf(member).IsGenericType ? 1 : 0;
        if (scope?.Type == component) scope = scope.Outer; // a control does not listen to itself
        if (FindMethod(value, scope, raised, complain) is { } found) part.Settings.Add(new EventSetting(component, member, found.Scope, found.Method, found.Argument));
        else if (scope is not null && !isPiece) complain($"{scope.Type.Name} has no method {value}"); // a piece may call its host
    }

    /// <summary>"OnClose", or "OnChoose(2)" with one constant, in the nearest class that has it.</summary>
    static (Scope Scope, MethodInfo Method, object? Argument)? FindMethod(string call, Scope? scope, int raised, Action<string> complain)
    {
        // "OnChoose(2)" splits into "OnChoose" and "2"; "OnClose" has no constant, and given stays
        // null.
        int open = call.IndexOf('(');
        string name = open < 0 ? call : call[..open];
        string? given = open < 0 ? null : call[(open + 1)..].TrimEnd(')');
        for (var listener = scope; listener is not null; listener = listener.Outer)
        {
            // A constant needs a method with one parameter. Otherwise one that takes the raised
            // value is preferred to one that ignores it.
            var method = given is not null ? listener.FindMethod(name, 1) : listener.FindMethod(name, raised) ?? listener.FindMethod(name, 0);
            if (method is null) continue;
            try
            {
                return (listener, method, given is null ? null : Values.Read(method.GetParameters()[0].ParameterType, given));
            }
            catch (FormatException error)
            {
                complain($"{name} wants {error.Message}, not '{given}'");
                // The method exists, so it is returned even though its constant is unreadable;
                // null would make the caller report it as missing, too.
                return (listener, method, null);
            }
        }
        return null;
    }

    /// <summary>
    /// Reports slots with unsuitable parts or none. It needs the parts list, and runs after the
    /// names have been given out.
    /// </summary>
    void Check(Scope scope)
    {
        var source = parts[scope.Part].Source;
        foreach (var slot in scope.Slots)
        {
            var found = scope.PartsOf(slot);
            if (slot.Check(found) is { } wrong) Problems.Add(new Problem(source.File, source.Line, $"{scope.Type.Name}: {wrong}"));
            if (found.Count > 0 || !slot.IsNeededBy(scope.Type)) continue;
            Missing.Add((scope, slot));
            Problems.Add(new Problem(source.File, source.Line, $"nothing is named {slot.Name}, which {scope.Type.Name} needs as a {slot.Wanted.Name}"));
        }
    }
}
