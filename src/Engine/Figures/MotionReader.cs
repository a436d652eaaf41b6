/*
 * Builds a Motion from a header row and its timed rows. Read first lets ReadHeader take the flags,
 * length and speed, following 'like' through FigureReader.Find; then ReadRow spreads each row over
 * the key lists of the slots it changes. Join finally closes each list at both ends and makes a
 * curve of it. The results gather in fields that are not reset, so an instance can read one motion
 * only.
 */
using Thornvale.Engine.Storage;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Figures;

/// <summary>Converts the key poses of a motion into one curve per changing value.</summary>
sealed class MotionReader(ChangeReader sheet, FigureReader figure)
{
    const float DefaultMix = .1f;
    const int MaxLikenesses = 10;

    readonly SortedDictionary<int, List<CurveKey>> curves = [];
    readonly List<MotionEvent> events = [];
    readonly List<FaceKey> faces = [];
    bool isCycle, holds, isStill;
    float mix = DefaultMix, slower = 1;
    /// <summary>
    /// Counts each 'like' followed for this motion; a ring of motions would otherwise recurse
    /// without end, and the eleventh one faults.
    /// </summary>
    int likenesses;
    string? next, fast;

    public Motion Read(string name, ContentRow header, List<ContentRow> keys)
    {
        float length = 0;
        var inherited = ReadHeader(header, ref length);
        // Own poses replace the inherited ones as a whole; without any, the inherited rows are
        // read with this motion's header values.
        if (keys.Count == 0) keys = inherited ?? throw header.Fault("the motion has no poses");
        // The header's length can extend a motion past its last pose but not cut it: .5 with a
        // pose at .8 lasts .8.
        foreach (var row in keys) length = MathF.Max(length, ReadRow(row));
        if (length <= 0) throw header.Fault("the motion lasts no time");

        events.Sort(static (a, b) => a.Time.CompareTo(b.Time));
        return new Motion(name, length)
        {
            // An event at the exact end would fall into the next cycle.
            Events = [.. events.Select(e => e with { Time = MathF.Min(e.Time, length * .999f) })],
            Faces = [.. faces],
            Curves = [.. curves.Select(curve => (curve.Key, Join(curve.Key, curve.Value, length)))],
            IsCycle = isCycle,
            Holds = holds,
            IsStill = isStill,
            Mix = mix,
            Next = next,
            Fast = fast,
        };
    }

    /// <summary>
    /// Words act from left to right: 'slower 2 1.5' lasts 3 seconds, while '1.5 slower 2' sets 1.5
    /// and stretches the poses alone. What follows 'like' overrides the model's settings, but flags
    /// can be switched on and not off.
    /// </summary>
    List<ContentRow>? ReadHeader(ContentRow header, ref float length)
    {
        List<ContentRow>? keys = null;
        for (int i = 2; i < header.Words.Length; i++)
        {
            string word = header.Words[i];
            switch (word)
            {
                case "cycle":
                    isCycle = true;
                    break;
                case "holds":
                    holds = true;
                    break;
                case "still":
                    isStill = true;
                    break;
                case "mix":
                    mix = header.Number(++i, "the seconds of going over");
                    break;
                case "slower":
                    slower *= header.Number(++i, "how many times slower");
                    break;
                case "then":
                    next = header.Word(++i, "the motion that follows");
                    break;
                case "fast":
                    fast = header.Word(++i, "the motion at high speed");
                    break;
                case "like":
                    var model = figure.Find(header, header.Word(++i, "a motion"));
                    if (++likenesses > MaxLikenesses) throw header.Fault("this motion is in the end like itself");
                    keys = ReadHeader(model.Header, ref length) ?? model.Rows;
                    break;
                default:
                    length = header.Number(word, "the length in seconds") * slower;
                    break;
            }
        }
        return keys;
    }

    float ReadRow(ContentRow row)
    {
        float time = row.Number(0, "a time in seconds") * slower;
        int words = 1;
        Ease? ease = null;
        bool jumps = false;
        if (row.Words.Length > 1 && TryReadEase(row.Words[1], out ease, out jumps)) words = 2;

        var moment = sheet.Read(row, string.Join(' ', row.Words.Skip(words)));
        foreach (string name in moment.Events) events.Add(new MotionEvent(time, name));
        foreach (var (choice, variant) in moment.Faces) faces.Add(new FaceKey(time, choice, variant));
        foreach (var change in moment.Changes)
        {
            if (!curves.TryGetValue(change.Slot, out var keys)) curves[change.Slot] = keys = [];
            // Strictly later, per slot: naming a value twice in one row faults as well.
            if (keys.Count > 0 && keys[^1].Time >= time) throw row.Fault("poses must follow each other in time");
            keys.Add(new CurveKey(time, change.Value) { Arrival = ease, Jumps = jumps });
        }
        return time;
    }

    static bool TryReadEase(string word, out Ease? ease, out bool jumps)
    {
        jumps = word == "jump";
        // Enum.TryParse also accepts numbers and comma lists, which belong to the pose and must
        // not be taken for an ease.
        ease = word switch
        {
            "in" => Ease.InQuad,
            "out" => Ease.OutCubic,
            "even" => Ease.Linear,
            _ => !word.Contains(',', StringComparison.Ordinal) && Enum.TryParse(word, ignoreCase: true, out Ease named) && !ContentRow.TryNumber(word, out _) ? named : null,
        };
        return jumps || ease is not null;
    }

    /// <summary>Adds the first and last key of a value: the rest value, or the join of a cycle.</summary>
    Curve Join(int slot, List<CurveKey> keys, float length)
    {
        if (isCycle)
        {
            // The first key, moved on by a length, closes the cycle, so a key at the end is
            // dropped in its favour.
            if (keys[^1].Time >= length) keys.RemoveAt(keys.Count - 1);
            if (keys.Count == 0) return new Curve();
            var first = keys[0];
            var last = keys[^1];
            // Copies beyond both ends let the curve run smoothly over the seam. With length 1,
            // keys at 0, .3 and .6 become -.4, 0, .3, .6, 1 and 1.3.
            keys.Insert(0, last with { Time = last.Time - length });
            keys.Add(first with { Time = first.Time + length });
            if (keys.Count > 3) keys.Add(keys[2] with { Time = keys[2].Time + length });
            return Curve.Smooth([.. keys]);
        }

        // A turn of 30 at .2 in a motion of .5 runs from 0 to 30 and back to 0; for wide, high and
        // alpha the rest value is 1. With holds no rest key is added at the end.
        var rest = new CurveKey(0, Pose.RestOf(slot));
        if (keys[0].Time > 0) keys.Insert(0, rest);
        if (!holds && keys[^1].Time < length) keys.Add(rest with { Time = length });
        return Curve.Smooth([.. keys]);
    }
}
