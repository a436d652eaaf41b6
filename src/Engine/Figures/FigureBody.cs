/*
 * Collects the pieces of a drawing, lets content rows extend them, and turns them into the joints
 * of a FigureData. The constructor reads the groups; Add, Copy and AddFoot must come next, because
 * Settle then fixes the joint indices and finds the choices. Finish comes last and copies
 * everything into the result. Two lists share the same Piece objects: pieces holds the painting
 * order and ordered the joint order, so a change to a piece shows in both.
 */
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Figures;

/// <summary>Sorts the pieces of a drawing into a joint hierarchy.</summary>
sealed class FigureBody
{
    const string AllName = "all", BodyName = "body";

    /// <summary>
    /// Runs from back to front. Handles such as "body" and the feet are not in it, so they are
    /// never painted.
    /// </summary>
    readonly List<Piece> pieces = [];
    readonly List<(string Name, string Upper, string? Lower, Vector2 Sole)> feet = [];
    readonly DrawingFile drawing;
    /// <summary>
    /// Maps a name to its position in ordered, which is the joint index used by changes, choices
    /// and feet. Empty until Settle.
    /// </summary>
    readonly Dictionary<string, int> indices = [];
    readonly List<Piece> ordered = [];

    public FigureBody(string path, DrawingFile drawing)
    {
        this.drawing = drawing;
        // The pivot is a fraction with y up, but the drawing has y down, hence 1 - Y: a pivot of
        // (.5, 0) gives the middle of the bottom edge. Groups without their own pivot turn about
        // this point.
        var middle = drawing.Origin + drawing.Extent * new Vector2(drawing.Pivot.X, 1 - drawing.Pivot.Y);
        foreach (var group in drawing.Groups)
        {
            // A group hangs on the parent it names, else on the body. A fixed one that names none
            // becomes a root, so it doesn't follow the body.
            pieces.Add(new Piece(group.Id, group.Pivot ?? middle)
            {
                Parent = group.Data.GetValueOrDefault("parent") ?? (group.Data.ContainsKey("fixed") ? null : BodyName),
                Picture = $"figures/{path}#{group.Id}",
                IsFixed = group.Data.ContainsKey("fixed"),
                IsHidden = group.IsHidden,
                Aim = group.Data.TryGetValue("aim", out string? aim) && ContentRow.TryNumber(aim, out float angle) ? angle : 0,
            });
        }
    }

    /// <summary>The drawing's own scale factor.</summary>
    public float Scale => drawing.Data.TryGetValue("scale", out string? text) && ContentRow.TryNumber(text, out float scale) ? scale : 1;

    /// <summary>The point of the drawing that stands at the figure's position, usually its feet.</summary>
    public Vector2 Origin { get; set; }

    public string[] DefaultSkins { get; set; } = [];

    /// <summary>Rows that refer to joints and are parsed after the joints are ordered.</summary>
    public List<ContentRow> Later { get; } = [];

    public List<Choice> Choices { get; } = [];

    /// <summary>
    /// Handles are found only after Settle, as they exist in ordered alone.
    /// </summary>
    public Piece? Find(string name) => pieces.Find(piece => piece.Name == name) ?? ordered.Find(piece => piece.Name == name);
    public int IndexOf(string name) => indices.GetValueOrDefault(name, -1);

    /// <summary>The joint and its copies, which move alike.</summary>
    public IEnumerable<int> WithCopies(int joint)
    {
        yield return joint;
        // Only direct copies match, because CopyOf holds the name of the piece that was copied.
        for (int i = 0; i < ordered.Count; i++)
            if (ordered[i].CopyOf == ordered[joint].Name) yield return i;
    }

    public void Put(string piece, string picture, float turn)
    {
        // The piece must exist, and the change must come before Finish, which copies the picture
        // and its turn into the joint.
        var place = Find(piece)!;
        place.Picture = picture;
        place.PictureTurn = turn;
    }

    /// <summary>"add hat head 8,-470 before ear_front": adds an empty slot for skins, behind another piece.</summary>
    public void Add(ContentRow row)
    {
        string name = row.Word(1, "the new piece"), parent = row.Word(2, "the piece that it hangs on");
        int behind = pieces.FindIndex(piece => piece.Name == row.Word(5, "the piece before it"));
        if (behind < 0 || Find(parent) is null) throw row.Fault($"there is no piece '{parent}' or '{row.Words[5]}'");
        // Taking the index of the other piece pushes that one back by a place in the list, so the
        // new piece is painted first and lies behind it.
        pieces.Insert(behind, new Piece(name, row.Point(3, "where it turns")) { Parent = parent, IsHidden = true });
    }

    /// <summary>Hidden copies behind the originals; a skin shows them.</summary>
    public void Copy(string ending, string[] names)
    {
        // The rearmost of the named pieces. The copies go in together just before it, in the order
        // of names.
        int behind = pieces.FindIndex(piece => names.Contains(piece.Name));
        foreach (string name in names)
        {
            if (Find(name) is not { } original) continue;
            // Keeps the copied limb connected: if arm and hand are both copied, the new hand hangs
            // on the new arm. A piece whose parent isn't copied shares the original's parent.
            string parent = original.Parent is { } above && names.Contains(above) ? above + ending : original.Parent!;
            pieces.Insert(behind++, original.As(name + ending, parent));
        }
    }

    public void AddFoot(ContentRow row, bool isInherited)
    {
        string name = row.Word(1, "the foot's name"), upper = row.Word(2, "a leg");
        // With five words the fourth is the lower piece and the last the sole. With four there is
        // no lower piece, and with three the sole defaults to the upper pivot's x and y 0.
        string? lower = row.Words.Length > 4 ? row.Words[3] : null;
        bool isWhole = Find(upper) is not null && (lower is null || Find(lower) is not null);
        var sole = row.Words.Length > 3 ? row.Point(row.Words.Length - 1, "the place where it stands")
            : new Vector2(Find(upper)?.Pivot.X ?? 0, 0);
        if (!isWhole && !isInherited) throw row.Fault($"there is no piece '{upper}' or '{lower}'");
        // A later row replaces an earlier foot of the same name. An inherited foot with missing
        // pieces is dropped, so Finish can look up the pieces of those that remain.
        feet.RemoveAll(foot => foot.Name == name);
        if (isWhole) feet.Add((name, upper, lower, sole));
    }

    /// <summary>Orders the joints: handles first, then parents before children.</summary>
    public void Settle()
    {
        var loose = pieces.Where(static piece => piece.Parent == BodyName).ToList();
        // The body turns about the average pivot of the pieces that hang directly on it.
        var hips = loose.Count == 0 ? default : loose.Aggregate(Vector2.Zero, static (sum, piece) => sum + piece.Pivot) / loose.Count;
        // These two must stay first, because FigureData.All and FigureData.Body are the fixed
        // indices 0 and 1.
        ordered.Add(new Piece(AllName, default));
        ordered.Add(new Piece(BodyName, hips) { Parent = AllName });
        foreach (var foot in feet) ordered.Add(new Piece(foot.Name, foot.Sole) { Parent = AllName });
        for (int i = 0; i < ordered.Count; i++) indices[ordered[i].Name] = i;

        var waiting = new List<Piece>(pieces);
        while (waiting.Count > 0)
        {
            // Takes the first piece whose parent is already placed, so a hand listed before its
            // arm waits a round. If none qualifies, a parent is missing or the parents form a
            // circle.
            int next = waiting.FindIndex(piece => piece.Parent is null || indices.ContainsKey(piece.Parent));
            if (next < 0) throw new FormatException($"the drawing's pieces {string.Join(", ", waiting.Select(piece => piece.Name))} have no parent that stands by itself");
            indices[waiting[next].Name] = ordered.Count;
            ordered.Add(waiting[next]);
            waiting.RemoveAt(next);
        }
        // Needs the finished indices, since a choice stores joint indices.
        FindChoices();
    }

    /// <summary>Pieces with a common prefix, some of them hidden, are alternatives: "mouth_idle", "mouth_shout".</summary>
    void FindChoices()
    {
        foreach (var group in pieces.Where(static piece => piece.CopyOf is null && piece.Name.Contains('_')).GroupBy(static piece => piece.Name[..piece.Name.IndexOf('_')]))
        {
            var variants = group.ToList();
            int first = variants.FindIndex(static piece => !piece.IsHidden);
            // Exactly one variant must be visible, and it becomes the default: visible
            // "mouth_idle" and hidden "mouth_shout" make a choice, but two visible legs "leg_l"
            // and "leg_r" don't. A single piece would pass the count, so it is excluded
            // separately.
            if (first < 0 || variants.Count(static piece => piece.IsHidden) != variants.Count - 1 || variants.Count == 1) continue;
            Choices.Add(new Choice(group.Key, [.. variants.Select(piece => piece.Name[(group.Key.Length + 1)..])], [.. variants.Select(piece => indices[piece.Name])], first));
        }
    }

    public FigureData Finish(string name, float unit, Dictionary<string, Motion> motions, ChangeReader sheet, Dictionary<string, Skin> skins)
    {
        var joints = new Joint[ordered.Count];
        for (int i = 0; i < joints.Length; i++)
        {
            var piece = ordered[i];
            int parent = piece.Parent is null ? -1 : indices[piece.Parent];
            // Offsets add up along the parents to the pivot's distance from Origin, so Origin must
            // be set before this runs.
            var above = parent < 0 ? Origin : ordered[parent].Pivot;
            joints[i] = new Joint(piece.Name, parent, piece.Pivot, piece.Pivot - above, piece.Picture)
            {
                PictureTurn = piece.PictureTurn,
                IsHidden = piece.IsHidden,
                IsFixed = piece.IsFixed,
            };
        }

        var parts = new JointExtras(sheet, Later);
        // Frame flips y to point up from the feet. With a drawing at (0, 0) of 100 by 200 and
        // Origin (50, 200), the corner is (-50, -200) and Frame runs from (-50, 0) to (50, 200).
        var corner = drawing.Origin - Origin;
        return new FigureData(name, joints, motions)
        {
            Unit = unit,
            Frame = new Area(corner.X, -corner.Y - drawing.Extent.Y, corner.X + drawing.Extent.X, -corner.Y),
            Painted = [.. pieces.Select(piece => indices[piece.Name])],
            Choices = [.. Choices],
            Feet = [.. feet.Select(foot => new Foot(indices[foot.Name], indices[foot.Upper], foot.Lower is null ? -1 : indices[foot.Lower], foot.Sole)).OrderBy(static foot => foot.Upper)],
            Lags = parts.Lags,
            Breaths = parts.Breaths,
            Rest = parts.Rest,
            BlinkChoice = parts.Blink.Choice,
            BlinkVariant = parts.Blink.Variant,
            Aims = parts.Aims,
            Spots = parts.Spots,
            Wardrobe = skins,
            DefaultSkins = DefaultSkins,
        };
    }

    public sealed class Piece(string name, Vector2 pivot)
    {
        public string Name { get; } = name;
        public Vector2 Pivot { get; } = pivot;
        public string? Parent { get; init; }
        public string? Picture { get; set; }
        public string? CopyOf { get; private init; }
        public float PictureTurn { get; set; }

        /// <summary>The angle at which the piece is drawn.</summary>
        public float Aim { get; init; }

        public bool IsFixed { get; init; }
        public bool IsHidden { get; init; }

        /// <summary>
        /// CopyOf makes the copy follow the original's changes and keeps it out of the choices.
        /// </summary>
        public Piece As(string name, string parent) =>
            new(name, Pivot) { Parent = parent, Picture = Picture, PictureTurn = PictureTurn, Aim = Aim, IsHidden = true, CopyOf = Name };
    }
}
