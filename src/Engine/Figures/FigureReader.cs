/*
 * Turns a figure's text file, together with the files it builds on, into a FigureData. The
 * constructor runs Take, which gathers raw rows, motions and skins from the requested file and
 * from those named by 'from'; Build then interprets them. Gathering must be complete first,
 * because the last drawing wins and a motion or skin may refer to one that stands later. Build
 * fills a FigureBody row by row, settles it, and then reads motions and skins through one shared
 * ChangeReader.
 */
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Figures;

/// <summary>
/// Parses content/figures/&lt;name&gt;.figure. The format is described in content/figures/README.md. A figure may inherit another figure's
/// file and override its rows.
/// </summary>
sealed class FigureReader
{
    const string Folder = "figures/", Ending = ".figure", DrawingEnding = ".svg";

    /// <summary>The figure file used by every drawing in its folder that has none of its own.</summary>
    const string CommonName = "beast";

    readonly ContentFolder content;
    /// <summary>
    /// File of the requested figure, unchanged while Take reads inherited files, so that
    /// IsInherited can tell the rows apart.
    /// </summary>
    readonly string file;
    /// <summary>
    /// Plain rows in reading order. Build applies them in that order, so for a setting such as
    /// 'unit' the later row wins.
    /// </summary>
    readonly List<ContentRow> rows = [];
    /// <summary>
    /// Assigning a name again replaces the header and rows together: an overriding motion is not
    /// merged with the inherited one.
    /// </summary>
    readonly Dictionary<string, (ContentRow Header, List<ContentRow> Rows)> motions = [];
    readonly Dictionary<string, (ContentRow Header, List<ContentRow> Rows)> skins = [];

    FigureReader(ContentFolder content, string name)
    {
        this.content = content;
        file = FileOf(name);
        Take(name);
    }

    /// <exception cref="FormatException">Names the file and the row.</exception>
    public static FigureData Read(ContentFolder content, string name) => new FigureReader(content, name).Build(name);

    static string FileOf(string name) => Folder + Recolouring.FileOf(name) + Ending;

    static string DrawingOf(string name) => Folder + Recolouring.FileOf(name) + DrawingEnding;

    /// <summary>
    /// A drawing alone is enough, because Take then borrows the folder's common figure.
    /// </summary>
    public static bool Has(ContentFolder content, string name) => content.Has(FileOf(name)) || content.Has(DrawingOf(name));

    void Take(string name)
    {
        if (!content.Has(FileOf(name)) && content.Has(DrawingOf(name)))
        {
            // For 'wolves/grey' this takes 'wolves/beast'; without a slash LastIndexOf gives -1
            // and the name is just 'beast'.
            Take(name[..(name.LastIndexOf('/') + 1)] + CommonName);
            // Added after the common figure's rows so that Build's FindLast picks this drawing. It
            // carries the requested file, so it does not count as inherited.
            rows.Add(new ContentRow(file, 1, false, "drawing " + Recolouring.FileOf(name)));
            return;
        }

        List<ContentRow>? below = null;
        foreach (var row in ContentRows.Read(FileOf(name), content.ReadText(FileOf(name))))
        {
            if (row.IsIndented)
            {
                if (below is null) throw row.Fault("an indented row must follow 'motion' or 'skin'");
                below.Add(row);
                continue;
            }
            below = null;
            switch (row.Words[0])
            {
                case "from":
                    // Read on the spot, so what stands after 'from' can override what it brought
                    // in.
                    Take(row.Word(1, "the name of a figure"));
                    break;
                case "motion":
                    // The same new list goes into the dictionary and into below, so the indented
                    // rows that follow land in this motion.
                    motions[row.Word(1, "the motion's name")] = (row, below = []);
                    break;
                case "skin":
                    skins[row.Word(1, "the skin's name")] = (row, below = []);
                    break;
                default:
                    rows.Add(row);
                    break;
            }
        }
    }

    FigureData Build(string name)
    {
        var drawingRow = rows.FindLast(static row => row.Words[0] == "drawing") ?? throw new FormatException($"{file}: 'drawing' is missing");
        string drawing = Recolouring.Share(name, drawingRow.Word(1, "the drawing's path"));
        var body = new FigureBody(drawing, ReadDrawing(drawing, drawingRow));

        float unit = Rendering.UnitSize, size = body.Scale;
        foreach (var row in rows)
        {
            switch (row.Words[0])
            {
                case "drawing":
                    break;
                case "unit":
                    unit = row.Number(1, "the size of a unit");
                    break;
                case "wears":
                    body.DefaultSkins = row.Words[1..];
                    break;
                case "origin":
                    body.Origin = row.Point(1, "the point that stands at the figure's place");
                    break;
                case "put":
                    Put(body, row);
                    break;
                case "add":
                    body.Add(row);
                    break;
                case "copy":
                    body.Copy(row.Word(1, "the copies' ending"), row.Words[2..]);
                    break;
                case "foot":
                    body.AddFoot(row, IsInherited(row));
                    break;
                // Left for after Settle: these rows find joints through the ChangeReader, which
                // does not exist yet. JointExtras has a case for each of these words.
                case "spot":
                case "lag":
                case "blink":
                case "aim":
                case "breath":
                case "rest":
                    body.Later.Add(row);
                    break;
                default:
                    throw row.Fault($"'{row.Words[0]}' is no statement of a figure");
            }
        }

        // The ChangeReader is built on the settled body, so the rows that add pieces must have run
        // by now.
        body.Settle();
        var sheet = new ChangeReader(body, IsInherited);
        var made = new Dictionary<string, Motion>();
        // A fresh MotionReader for each motion, because it gathers keys and flags in fields that
        // are not reset.
        foreach (var (motion, (header, keys)) in motions) made[motion] = new MotionReader(sheet, this).Read(motion, header, keys);
        return body.Finish(name, unit * size, made, sheet, skins.Keys.Select(skin => ReadSkin(sheet, skin)).ToDictionary(static skin => skin.Name));
    }

    /// <summary>Inherited rows may name pieces that this figure lacks.</summary>
    bool IsInherited(ContentRow row) => row.File != file;

    /// <summary>
    /// Looks in the finished dictionary: an inherited motion that is 'like walk' follows an
    /// overriding walk if there is one.
    /// </summary>
    internal (ContentRow Header, List<ContentRow> Rows) Find(ContentRow asking, string motion) =>
        motions.TryGetValue(motion, out var found) ? found : throw asking.Fault($"there is no motion '{motion}'");

    DrawingFile ReadDrawing(string path, ContentRow row)
    {
        string name = DrawingOf(path);
        if (!content.Has(name)) throw row.Fault($"there is no drawing {name}");
        using var stream = content.Open(name);
        return DrawingFile.Read(stream);
    }

    void Put(FigureBody body, ContentRow row)
    {
        string piece = row.Word(1, "a piece");
        if (body.Find(piece) is null) throw row.Fault($"there is no piece '{piece}'");
        string path = row.Word(2, "a drawing");
        var drawing = ReadDrawing(path, row);
        // A picture name without '#' marks a whole drawing; JointExtras.FindSpot relies on that to
        // tell put pieces from drawn ones.
        body.Put(piece, Folder + path, TurnInHand(drawing, body.Find(piece)!, row));
    }

    /// <summary>A held item uses its own declared angle, else that of the piece it replaces.</summary>
    static float TurnInHand(DrawingFile drawing, FigureBody.Piece piece, ContentRow row)
    {
        // In degrees. The drawing's own aim is taken off so that it ends up at the wanted angle:
        // aim 30 on a piece with Aim 90 gives a turn of 60, and with data-hold 10 it gives -20. A
        // missing data-aim counts as 0.
        float aim = drawing.Data.TryGetValue("aim", out string? text) ? row.Number(text, "data-aim") : 0;
        return drawing.Data.TryGetValue("hold", out string? hold) ? row.Number(hold, "data-hold") - aim : piece.Aim - aim;
    }

    /// <summary>"skin Red like Blue" puts its own pieces over those of another one.</summary>
    Skin ReadSkin(ChangeReader sheet, string name)
    {
        List<SkinPiece> made = [];
        var (header, pieces) = skins[name];
        if (header.Words.Length > 2)
        {
            string model = header.Word(3, "another skin");
            if (model == name || !skins.ContainsKey(model)) throw header.Fault($"there is no other skin '{model}'");
            // The model's pieces go first, because Puppet applies pieces in list order: a later
            // picture replaces an earlier one, while tints multiply.
            made.AddRange(ReadSkin(sheet, model).Pieces);
        }
        foreach (var row in pieces)
        {
            if (row.Words[0] == "dress")
            {
                made.AddRange(Dress(sheet.Body, row));
                continue;
            }
            if (!sheet.TryFindJoint(row, row.Words[0], out int joint)) continue;
            // These defaults change nothing when worn: a null picture or visibility and a wash
            // without alpha are passed over, and a white tint keeps the colour.
            string? picture = null;
            float turn = 0;
            Color tint = Color.White, wash = Color.Clear;
            bool? shows = null;
            List<Change> changes = [];
            for (int i = 1; i < row.Words.Length; i++)
            {
                switch (row.Words[i])
                {
                    case "drawing":
                        string path = row.Word(++i, "a drawing");
                        picture = Folder + path;
                        // A path with '#' names a group and keeps turn 0; a whole drawing is
                        // turned like an item in the hand.
                        if (!path.Contains('#', StringComparison.Ordinal)) turn = TurnInHand(ReadDrawing(path, row), sheet.Body.Find(row.Words[0])!, row);
                        break;
                    case "tint":
                        tint = ReadColor(row, row.Word(++i, "a colour"));
                        break;
                    case "wash":
                        wash = ReadColor(row, row.Word(++i, "a colour")).WithAlpha(row.Number(++i, "the share of the colour"));
                        break;
                    case "show":
                        shows = true;
                        break;
                    case "hide":
                        shows = false;
                        break;
                    default:
                        changes.Add(ChangeReader.ReadValue(row, joint, row.Words[i]));
                        break;
                }
            }
            made.Add(new SkinPiece(joint, picture, turn, tint, wash, shows, [.. changes]));
        }
        return new Skin(name, [.. made]);
    }

    /// <summary>"dress hero/costumes/rapier_1 torso cloak" takes pieces of another drawing that has groups of the same names.</summary>
    IEnumerable<SkinPiece> Dress(FigureBody body, ContentRow row)
    {
        string path = row.Word(1, "a drawing");
        var groups = ReadDrawing(path, row).Groups;
        foreach (string piece in row.Words.Skip(2))
        {
            if (!groups.Any(group => group.Id == piece)) throw row.Fault($"{path} has no group '{piece}'");
            if (body.IndexOf(piece) is not (>= 0 and var joint)) throw row.Fault($"there is no piece '{piece}'");
            // Copies get the same picture but keep their own visibility through null; the named
            // piece itself is made to show.
            foreach (int each in body.WithCopies(joint))
                yield return new SkinPiece(each, $"{Folder}{path}#{piece}", 0, Color.White, Color.Clear, each == joint ? true : null, []);
        }
    }

    static Color ReadColor(ContentRow row, string word) => Color.TryParse(word, out var color) ? color : throw row.Fault($"'{word}' is no colour; write it like #FFB731");
}
