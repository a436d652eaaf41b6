namespace Thornvale.Engine.Screens.Xml;

/// <summary>One element of a template after pieces, parameters, styles and repetitions have been expanded.</summary>
sealed class Node(string tag, string file, int line)
{
    public string Tag { get; } = tag;
    public string File { get; set; } = file;
    public int Line { get; set; } = line;
    public Dictionary<string, string> Attributes { get; } = [];
    public List<Node> Children { get; private set; } = [];

    /// <summary>Classes named like the files that this element is the root of.</summary>
    public List<Type> Classes { get; } = [];

    public Origin Origin => new(Tag, File, Line);

    public string? this[string attribute] => Attributes.GetValueOrDefault(attribute);

    /// <summary>Applies the attributes at the place of use, which override those of the piece's root.</summary>
    public void Override(Dictionary<string, string> attributes)
    {
        Placement.Override(Attributes, attributes);
        foreach (var (name, value) in attributes)
        {
            bool isList = name is "name" or "with" && Attributes.TryGetValue(name, out string? own) && own.Length > 0;
            Attributes[name] = isList ? $"{Attributes[name]} {value}" : value;
        }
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
