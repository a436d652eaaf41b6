using System.Globalization;
using System.Xml;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>Parses template files. An element named like a file is a piece and is replaced by that file's content.</summary>
sealed class Reader(ContentFolder content)
{
    public const string Folder = "screens", Ending = ".xml";
    const string StyleFile = "Styles", PieceTag = "Piece", SlotTag = "Content";
    const int MaxDepth = 40;

    readonly Dictionary<string, string> files = Index(content);
    readonly Dictionary<string, Element?> roots = [];
    readonly NameTable nameTable = new();
    Dictionary<string, Attributes>? styles;
    int depth;

    public Sharing Sharing { get; } = new();

    public List<Problem> Problems { get; } = [];

    /// <summary>The files that the last template was put together from.</summary>
    public HashSet<string> Used { get; } = [];

    public IEnumerable<string> Names => files.Keys.Where(static name => name != StyleFile);

    public bool Has(string name) => files.ContainsKey(name);

    /// <summary>False if the file exists but is not well-formed, which <see cref="Problems"/> then explains.</summary>
    public bool CanParse(string name) => !Has(name) || RootOf(name) is not null;

    /// <summary>A piece is used by other templates, which may supply what it refers to.</summary>
    public bool IsPiece(string name) => RootOf(name)?.Tag == PieceTag;

    public string FileOf(string name) => files.GetValueOrDefault(name, $"{Folder}/{name}{Ending}");

    /// <summary>A template by the name of its file, or null if there is no such file or it can't be read.</summary>
    public Node? Read(string name)
    {
        Used.Clear();
        depth = 0;
        if (RootOf(name) is not { } root) return null;
        return Expand(name, root, root, new Attributes(), [], files[name]);
    }

    /// <summary>Drops a parsed file that is unlikely to be read again.</summary>
    public void Forget(string name) => roots.Remove(name);

    /// <summary>Puts a piece in the place of an element that has its name.</summary>
    Node? Expand(string name, Element root, Element site, Attributes said, List<Node> inner, string siteFile)
    {
        string file = files[name];
        if (++depth > MaxDepth)
        {
            Complain(siteFile, site, $"<{name}> holds itself");
            depth--;
            return null;
        }

        var parameters = new Attributes(root.Tag == PieceTag ? root.Attributes.Length + 1 : 0);
        var body = root;
        if (root.Tag == PieceTag)
        {
            foreach (var (key, value) in root.Attributes) parameters[key] = said.Take(key) ?? value;
            if (root.Children.Length != 1) Complain(file, root, $"a <{PieceTag}> holds exactly one element");
            body = root.Children.FirstOrDefault() ?? new Element("Box", root.Line, [], []);
        }

        var slot = new Slot(inner);
        var read = new List<Node>(1);
        Read(body, file, parameters, slot, read);
        depth--;
        if (read is not [var made, ..]) return null;
        if (!slot.IsUsed) made.Children.AddRange(inner);
        if (Members.FindClass(name) is { } type) made.Classes.Add(type);
        made.Override(said);
        if (depth > 0)
        {
            // Errors should point at the place of use, not at the piece.
            made.File = siteFile;
            made.Line = site.Line;
        }
        return made;
    }

    /// <summary>Adds the nodes that the element stands for.</summary>
    void Read(Element element, string file, Attributes parameters, Slot slot, List<Node> into)
    {
        if (element.Tag == SlotTag)
        {
            into.AddRange(slot.Take());
            return;
        }
        if (element["if"] is { } wanted && !Holds(wanted, parameters)) return;
        if (element["unless"] is { } unwanted && Holds(unwanted, parameters)) return;
        var said = new Attributes(element.Attributes.Length + 2); // short forms become longer
        foreach (var (name, written) in element.Attributes)
        {
            string value = Fill(written, parameters);
            // An attribute whose parameter is empty is dropped.
            if (name is not ("if" or "unless") && (value.Length > 0 || written.Length == 0)) said[name] = value;
        }
        if (said.Take("repeat") is not { } times)
        {
            ReadOne(element, file, said, parameters, slot, into);
            return;
        }

        if (!int.TryParse(times, CultureInfo.InvariantCulture, out int count) || count < 0) Complain(file, element, $"repeat=\"{times}\" must be a whole number");
        for (int i = 0; i < count; i++)
        {
            // Numbered from 1.
            var counted = new Attributes(parameters) { ["number"] = (i + 1).ToString(CultureInfo.InvariantCulture) };
            var copy = new Attributes(said.Count);
            foreach (var (name, value) in said) copy[name] = Fill(value, counted);
            ReadOne(element, file, copy, counted, slot, into);
        }
    }

    void ReadOne(Element element, string file, Attributes said, Attributes parameters, Slot slot, List<Node> into)
    {
        string tag = element.Tag;
        if (!AnimatorReader.Owns(tag)) Placement.Spell(said);
        var inner = new List<Node>(element.Children.Length);
        foreach (var child in element.Children) Read(child, file, parameters, slot, inner);
        if (!files.ContainsKey(tag) || RootOf(tag) is not { } piece) into.Add(new Node(tag, file, element.Line, said, inner));
        else if (Expand(tag, piece, element, said, inner, file) is { } node) into.Add(node);
    }

    /// <summary>Adds the style's attributes that the element does not set itself.</summary>
    public void ApplyStyle(Node node)
    {
        if (node.Attributes.Take("style") is not { } names) return;
        styles ??= ReadStyles();
        foreach (string name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!styles.TryGetValue(name, out var style))
            {
                Problems.Add(new Problem(node.File, node.Line, $"there is no style '{name}'; there are {string.Join(", ", styles.Keys)}"));
                continue;
            }
            foreach (var (attribute, value) in style) node.Attributes.Suggest(attribute, value);
        }
    }

    Dictionary<string, Attributes> ReadStyles()
    {
        var read = new Dictionary<string, Attributes>();
        if (RootOf(StyleFile) is not { } root) return read;
        foreach (var element in root.Children)
        {
            var style = new Attributes(element.Attributes.Length);
            foreach (var (attribute, value) in element.Attributes) style[attribute] = value;
            if (style.Take("name") is not { } name) Complain(files[StyleFile], element, "a style needs a name");
            else read[name] = style;
        }
        return read;
    }

    Element? RootOf(string name)
    {
        if (!files.TryGetValue(name, out string? file)) return null;
        Used.Add(file);
        if (roots.TryGetValue(name, out var root)) return root;
        try
        {
            root = Element.Parse(content.ReadText(file), nameTable);
        }
        catch (XmlException error)
        {
            Problems.Add(new Problem(file, error.LineNumber, error.Message));
        }
        return roots[name] = root;
    }

    /// <summary>Replaces {name} by the parameter of that name; other braces belong to the text.</summary>
    static string Fill(string text, Attributes parameters)
    {
        if (parameters.Count == 0 || !text.Contains('{')) return text;
        foreach (var (name, value) in parameters) text = text.Replace($"{{{name}}}", value, StringComparison.Ordinal);
        return text;
    }

    /// <summary>"{icon}" is true unless it is empty, 0 or false; "{grade}=sss" compares.</summary>
    static bool Holds(string condition, Attributes parameters)
    {
        int equals = condition.IndexOf('=');
        return equals < 0
            ? Fill(condition, parameters) is not ("" or "0" or "false")
            : Fill(condition[..equals], parameters) == Fill(condition[(equals + 1)..], parameters);
    }

    void Complain(string file, Element element, string text) => Problems.Add(new Problem(file, element.Line, text));

    static Dictionary<string, string> Index(ContentFolder content)
    {
        var found = new Dictionary<string, string>();
        foreach (string file in content.List(Folder, Ending)) found[Path.GetFileNameWithoutExtension(file)] = file;
        return found;
    }

    /// <summary>The content passed to a piece, and whether the piece placed it.</summary>
    sealed class Slot(List<Node> inner)
    {
        public bool IsUsed { get; private set; }

        public List<Node> Take()
        {
            var taken = IsUsed ? [.. inner.Select(static node => node.Clone())] : inner;
            IsUsed = true;
            return taken;
        }
    }
}
