/*
 * Reads the rows that depend on finished joints, such as lags, breaths, aims and spots, into
 * values for the puppet's pose. The constructor runs Read over the rows in order, and the
 * properties hand out the results afterwards. Joints are resolved through the shared ChangeReader;
 * when it finds none for a lag or spot, that row is passed over.
 */
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Figures;

/// <summary>The joint settings of a figure file other than its motions.</summary>
sealed class JointExtras
{
    readonly ChangeReader sheet;
    /// <summary>
    /// Sorted by joint because Puppet.PlaceJoints walks the lags once with a forward index; a
    /// second lag for a joint replaces the first.
    /// </summary>
    readonly SortedDictionary<int, Lag> lags = [];
    readonly List<Change> rest = [];
    Breath[] breaths = [];

    public JointExtras(ChangeReader sheet, List<ContentRow> rows)
    {
        this.sheet = sheet;
        foreach (var row in rows) Read(row);
    }

    public Lag[] Lags => [.. lags.Values];
    public Breath[] Breaths => breaths;
    public Change[] Rest => [.. rest];
    public (int Choice, int Variant) Blink { get; private set; } = (-1, 0);
    public Dictionary<string, Aim> Aims { get; } = [];
    public Dictionary<string, Spot> Spots { get; } = [];

    void Read(ContentRow row)
    {
        switch (row.Words[0])
        {
            case "lag":
                if (!sheet.TryFindJoint(row, row.Word(1, "a piece"), out int loose)) break;
                float toward = row.Number(2, "where it points"), rate = row.Number(3, "swings a second"), share = row.Number(4, "how far it stays behind");
                int copy = 0;
                // Copies swing slightly out of phase, or they would look like one piece.
                foreach (int joint in sheet.Body.WithCopies(loose)) lags[joint] = new Lag(joint, toward, rate * (1 + .06f * copy++), share);
                break;
            case "breath":
                var breath = sheet.Read(row, After(row, 2));
                breaths = [.. breaths, new Breath(row.Number(1, "the length of a breath"), [.. breath.Changes])];
                break;
            case "rest":
                rest.AddRange(sheet.Read(row, After(row, 1)).Changes);
                break;
            case "blink":
                // Exactly one face must be named; otherwise Blink stays as it was, at first -1 for
                // none.
                if (sheet.Read(row, After(row, 1)).Faces is [var closed]) Blink = closed;
                break;
            case "spot":
                if (sheet.TryFindJoint(row, row.Word(2, "a piece"), out int carrier)) Spots[row.Words[1]] = FindSpot(row, carrier);
                break;
            case "aim":
                // Dividing by the stride drops the channel: slot 27 is joint 4. The value is the
                // joint's share of the aiming turn.
                var joints = sheet.Read(row, After(row, 3)).Changes.Select(static change => (change.Slot / Pose.Stride, change.Value));
                Aims[row.Word(1, "the bone's name")] = new Aim([.. joints], row.Point(2, "where it points at rest"));
                break;
        }
    }

    /// <summary>Anchors are given in the coordinates of the drawing that contains them.</summary>
    Spot FindSpot(ContentRow row, int carrier)
    {
        var point = row.Point(3, "a place in the drawing");
        var piece = sheet.Body.Find(row.Words[2])!;
        // A null picture gives false here, so a piece without one is measured from its pivot:
        // place (50, 90) with pivot (40, 100) becomes (10, -10).
        bool isPut = piece.Picture?.Contains('#', StringComparison.Ordinal) == false;
        if (!isPut) return new Spot(carrier, point - piece.Pivot);
        // A whole drawing may be turned in the hand, so its points turn too: (10, 0) at 90 degrees
        // becomes (0, 10).
        return new Spot(carrier, Vector2.Transform(point, Matrix3x2.CreateRotation(piece.PictureTurn * MathF.PI / 180)));
    }

    static string After(ContentRow row, int words) => string.Join(' ', row.Words.Skip(words));
}
