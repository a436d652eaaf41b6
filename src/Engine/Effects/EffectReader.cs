/*
 * Turns an effect's text file into an EffectData. Read starts a reader at its first node, and Take
 * walks the rows: setting rows change the reader's state, while any other row opens a PartRow that
 * gathers the indented rows below it. The next unindented row or the end of the file closes the
 * part, and a PartBuilder builds it into the current node. Included effects and variants go
 * through Take again with a changed Taking, so they share one reader's nodes, tones, length and
 * leaders. Finish(name) collects these at the end, so a reader serves a single effect.
 */
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Effects;

/// <summary>Parses content/effects/&lt;name&gt;.effect. The format is described in content/effects/README.md.</summary>
sealed class EffectReader(ContentFolder content)
{
    const string Folder = "effects/", Ending = ".effect", ToneFile = Folder + "tones.txt", KinFile = Folder + "kin.txt", FirstNode = "look", DefaultTones = "plain";
    const float Shortest = .05f;

    /// <summary>
    /// Holds light, main and dark. While it is empty no set has been chosen, and an included file
    /// or the default set may still fill it.
    /// </summary>
    readonly Dictionary<string, Color> tones = [];
    readonly List<EffectLeader> leaders = [];
    readonly List<Node> nodes = [new Node(FirstNode, null, default)];
    float seconds;
    bool loops;

    public static bool Has(ContentFolder content, string name) => content.Has(FileOf(name)) || FindKin(content, name) is not null;

    /// <exception cref="FormatException">Names the file and the row.</exception>
    public static EffectData Read(ContentFolder content, string name)
    {
        var reader = new EffectReader(content);
        reader.Take(name, new Taking(reader.nodes[0], 1, default, 0, IsOwn: true));
        return reader.Finish(name);
    }

    static string FileOf(string name) => Folder + name + Ending;

    /// <summary>Finds the row of the common file that defines an effect as a recoloured, resized variant of another.</summary>
    static ContentRow? FindKin(ContentFolder content, string name) =>
        content.Has(KinFile) ? ContentRows.Read(KinFile, content.ReadText(KinFile)).Find(row => row.Words[0] == name) : null;

    /// <summary>
    /// Merges one effect into the reader's state. As "how" is passed by value, a node opened in an
    /// included file doesn't redirect the later rows of the file that included it.
    /// </summary>
    void Take(string name, Taking how)
    {
        if (!content.Has(FileOf(name)) && FindKin(content, name) is { } kin)
        {
            // Tones are set before the base effect is read, and IsOwn = false then makes its own
            // "tones" rows ignored. In a variant of a variant the outermost tones win, while the
            // sizes multiply: 1.5 of 2 gives 3.
            if (tones.Count == 0) SetTones(FindTones(kin, kin.Word(2, "the name of the tones")));
            float factor = kin.Words.Length > 3 ? kin.Number(3, "how much larger it is") : 1;
            Take(kin.Word(1, "the effect that it is like"), how with { Size = how.Size * factor, IsOwn = false });
            return;
        }

        PartRow? part = null;
        foreach (var row in ContentRows.Read(FileOf(name), content.ReadText(FileOf(name))))
        {
            if (row.IsIndented)
            {
                (part ?? throw row.Fault("an indented row must follow a part")).Add(row, 0);
                continue;
            }
            // The open part must be built before this row is handled, because "node" changes where
            // parts go and "tones" what their colours mean.
            Finish(ref part, how);
            switch (row.Words[0])
            {
                case "from":
                    TakeOver(row, how);
                    break;
                case "lasts":
                    // The latest end wins: an included effect that lasts 1 second and starts after
                    // .3 stretches the whole to at least 1.3.
                    seconds = MathF.Max(seconds, row.Number(1, "seconds") + how.After);
                    break;
                case "loops":
                    loops = true;
                    break;
                case "behind":
                    how.Node.Nearness = -EffectNode.DefaultNearness;
                    break;
                case "before":
                    how.Node.Nearness = row.Number(1, "how far before its place");
                    break;
                case "with":
                    leaders.Add(ReadLeader(row, how.Node == nodes[0] ? null : how.Node.Name));
                    break;
                case "tones":
                    // The effect's own row replaces tones that an earlier include has set; an
                    // included file's row counts only while there are none.
                    if (how.IsOwn || tones.Count == 0) ReadTones(row);
                    break;
                case "node":
                    // The rest of this file's rows now fill the new node; size, shift and delay
                    // stay as they were.
                    how = how with { Node = ReadNode(row, how.Size) };
                    nodes.Add(how.Node);
                    break;
                default:
                    part = new PartRow(row);
                    break;
            }
        }
        // The last part has no following row that would close it.
        Finish(ref part, how);
    }

    /// <summary>"from slam 1.5 at 2,0 after .3"</summary>
    void TakeOver(ContentRow row, Taking how)
    {
        // With the example row and a current size of 2, "at" is word 3 and "after" word 5. The
        // shift becomes 4,0, the size 3 and the delay grows by .3.
        int late = Array.IndexOf(row.Words, "after"), moved = Array.IndexOf(row.Words, "at");
        var shift = moved < 0 ? default : row.Point(moved + 1, "the place") * how.Size;
        // The factor is optional, so word 2 is read as a number only if it is neither "at" nor
        // "after".
        float factor = row.Words.Length > 2 && late != 2 && moved != 2 ? row.Number(2, "how much larger it is") : 1;
        float after = late < 0 ? 0 : row.Number(late + 1, "seconds");
        // Keeps the effect running past the start of the included one, even if that file has no
        // "lasts".
        seconds = MathF.Max(seconds, how.After + after + Shortest);
        Take(row.Word(1, "the name of an effect"), new Taking(how.Node, how.Size * factor, how.Shift + shift, how.After + after, IsOwn: false));
    }

    void Finish(ref PartRow? part, Taking how)
    {
        // Nothing is open before the first part or after a setting row. Clearing the reference
        // below keeps a part from being added twice.
        if (part is null) return;
        var made = new PartBuilder(part, how.Size, how.Shift, how.After, ReadColor).Build();
        (part.Has("ground") ? how.Node.Ground : how.Node.Parts).Add(made);
        part = null;
    }

    EffectData Finish(string name)
    {
        List<EffectNode> made = [];
        foreach (var node in nodes)
        {
            made.Add(new EffectNode(node.Name, node.Parent, node.Place, false, [.. node.Parts]) { Nearness = node.Nearness });
            // Ground parts get a node of their own, a child at the same place, since one node
            // carries a single flag for all its parts.
            if (node.Ground.Count > 0) made.Add(new EffectNode(node.Name + "_ground", node.Name, default, true, [.. node.Ground]));
        }
        return new EffectData(name, MathF.Max(seconds, Shortest), loops, [.. made], [.. leaders]);
    }

    /// <summary>"node fxSpear 0,1 in trSpear"</summary>
    static Node ReadNode(ContentRow row, float size)
    {
        string name = row.Word(1, "the node's name");
        // "in" may come right after the name, and word 2 is then no place; the node sits at its
        // parent's origin.
        int within = Array.IndexOf(row.Words, "in");
        string? parent = within < 0 ? null : row.Word(within + 1, "the node that it is in");
        var place = row.Words.Length > 2 && within != 2 ? row.Point(2, "the node's place") * size : default;
        return new Node(name, parent, new Vector3(place, 0));
    }

    /// <summary>"with Spear power 3 boom FX_Hit"</summary>
    static EffectLeader ReadLeader(ContentRow row, string? node)
    {
        var settings = new List<(string, string)>();
        // Words after the class are read in pairs: the example gives (power, 3) and (boom,
        // FX_Hit).
        for (int i = 2; i < row.Words.Length; i += 2) settings.Add((row.Words[i], row.Word(i + 1, $"the value of '{row.Words[i]}'")));
        return new EffectLeader(node, row.Word(1, "the class of a component"), [.. settings]);
    }

    /// <summary>"tones fire" takes a set from the common file, "tones #FFF #FA0 #A30" names light, main and dark itself.</summary>
    void ReadTones(ContentRow row) => SetTones(row.Words.Length > 2 ? row : FindTones(row, row.Word(1, "the name of the tones")));

    /// <summary>
    /// A row of the common file has its name where "tones" stands in an effect, so SetTones finds
    /// the colours at words 1 to 3 in both.
    /// </summary>
    ContentRow FindTones(ContentRow asking, string set) =>
        ContentRows.Read(ToneFile, content.ReadText(ToneFile)).Find(tone => tone.Words[0] == set) ?? throw asking.Fault($"{ToneFile} has no tones '{set}'");

    void SetTones(ContentRow row)
    {
        tones["light"] = ReadColor(row, row.Word(1, "a light colour"));
        tones["main"] = ReadColor(row, row.Word(2, "a main colour"));
        tones["dark"] = ReadColor(row, row.Word(3, "a dark colour"));
    }

    /// <summary>"#FFB731", "main" or "white", each also with its alpha: "main:.5".</summary>
    Color ReadColor(ContentRow row, string word)
    {
        int mark = word.IndexOf(':');
        string name = mark < 0 ? word : word[..mark];
        // The default set is loaded only when a tone is first named. From then on tones are set,
        // and an included file can't change them.
        if (tones.Count == 0 && name is "light" or "main" or "dark") SetTones(FindTones(row, DefaultTones));
        // Tones are looked up before the word is parsed as a colour; "white" passes the check here
        // and gets its value below.
        if (!tones.TryGetValue(name, out var color) && !(name == "white" || Color.TryParse(name, out color)))
            throw row.Fault($"'{name}' is no colour; write #FFB731, white, or light, main and dark after 'tones'");
        if (name == "white") color = Color.White;
        return mark < 0 ? color : color.WithAlpha(row.Number(word.AsSpan(mark + 1), "the alpha"));
    }

    /// <summary>How an included file is merged: target node, scale, offset and delay.</summary>
    /// <param name="IsOwn">True for the effect's own file, which may set the tones. Included files keep the tones already set.</param>
    readonly record struct Taking(Node Node, float Size, Vector2 Shift, float After, bool IsOwn);

    sealed record Node(string Name, string? Parent, Vector3 Place)
    {
        public float Nearness { get; set; } = EffectNode.DefaultNearness;
        public List<PartData> Parts { get; } = [];
        public List<PartData> Ground { get; } = [];
    }
}

/// <summary>A part's row and the indented rows below it, parsed as keys with their values.</summary>
sealed class PartRow
{
    readonly Dictionary<string, (ContentRow Row, List<string> Values)> words = [];

    public PartRow(ContentRow row)
    {
        Row = row;
        // A picture's name may equal a key.
        int head = Math.Min(row.Words.Length, row.Words[0] is "burst" or "stream" ? 3 : 2);
        // For "burst 12 spark at 0,1" the head is "12" and "spark", and Add sorts the words from
        // "at" on.
        Head.AddRange(row.Words.AsSpan(1, head - 1));
        Add(row, head);
    }

    public ContentRow Row { get; }
    public string Kind => Row.Words[0];
    public List<string> Head { get; } = [];

    public void Add(ContentRow row, int from)
    {
        // Words before the row's first key join the head, which is how "figure" gets its motion as
        // a second entry. An indented row starts at the head again and doesn't continue the last
        // key.
        var values = Head;
        foreach (string word in row.Words.AsSpan(from))
        {
            // A repeated key replaces its earlier values. The row is kept with them so that faults
            // can name it.
            if (PartBuilder.Keys.Contains(word)) words[word] = (row, values = []);
            else values.Add(word);
        }
    }

    public bool Has(string word) => words.ContainsKey(word);

    public (ContentRow Row, List<string> Values)? Find(string word) => words.TryGetValue(word, out var found) ? found : null;
}
