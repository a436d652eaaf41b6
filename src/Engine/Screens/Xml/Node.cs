namespace Thornvale.Engine.Screens.Xml;

/// <summary>One element of a template after pieces, parameters, styles and repetitions have been expanded.</summary>
sealed class Node(string tag, string file, int line, Attributes attributes, List<Node> children)
{
    public Node(string tag, string file, int line) : this(tag, file, line, new Attributes(), []) { }

    public string Tag { get; } = tag;
    public string File { get; set; } = file;
    public int Line { get; set; } = line;
    public Attributes Attributes { get; } = attributes;
    public List<Node> Children { get; private set; } = children;

    /// <summary>Classes named like the files that this element is the root of.</summary>
    public List<Type> Classes { get; } = [];

    public Origin Origin => new(Tag, File, Line);

    public string? this[string attribute] => Attributes[attribute];

    /// <summary>Applies the attributes at the place of use, which override those of the piece's root.</summary>
    public void Override(Attributes by)
    {
        Placement.Override(Attributes, by);
        foreach (var (name, value) in by)
            Attributes[name] = name is "name" or "with" && Attributes[name] is { Length: > 0 } own ? $"{own} {value}" : value;
    }

    public Node Clone()
    {
        var copy = (Node)MemberwiseClone();
        copy.Children = [.. Children.Select(static child => child.Clone())];
        return copy;
    }

    public override string ToString() => $"<{Tag}> in {File}:{Line}";
}

/// <summary>An element's tag and its place in a file: all that is kept of a <see cref="Node"/> once it is compiled.</summary>
readonly record struct Origin(string Tag, string File, int Line);
