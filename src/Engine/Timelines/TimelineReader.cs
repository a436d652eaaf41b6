/*
 * Turns the rows of a timeline file into a Timeline in one pass. Read keeps the tracks, the
 * signals and the length so far; an indented row adds a clip to the latest track, so the order of
 * rows counts. MakeTrack creates a track from its class name, ReadClip asks that track for a clip
 * and fills it by reflection, and ReadValue turns each text into the member's type.
 * TimelineStage.Get catches only FormatException and IOException, so mistakes in a file have to
 * surface as one of these.
 */
using System.Reflection;
using Thornvale.Engine.Storage;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Timelines;

/// <summary>Parses content/timelines/&lt;name&gt;.timeline. The format is described in content/timelines/README.md.</summary>
static class TimelineReader
{
    const string Folder = "timelines/", Ending = ".timeline";

    /// <exception cref="FormatException">Names the file and the row.</exception>
    public static Timeline Read(ContentFolder content, string name)
    {
        string file = Folder + name + Ending;
        List<TrackRows> tracks = [];
        List<Signal> signals = [];
        float length = 0;
        foreach (var row in ContentRows.Read(file, content.ReadText(file)))
        {
            if (row.IsIndented)
            {
                // Without this check tracks[^1] would throw an ArgumentOutOfRangeException, which
                // TimelineStage.Get does not catch.
                if (tracks.Count == 0) throw row.Fault("a clip must follow a track");
                var clip = ReadClip(row, tracks[^1].Track);
                tracks[^1].Clips.Add(clip);
                // The length only grows: a clip at 1.5 lasting 2 gives 3.5, after which "lasts 3"
                // changes nothing and "lasts 5" gives 5.
                length = MathF.Max(length, clip.Start + clip.Length);
                continue;
            }
            switch (row.Words[0])
            {
                case "track":
                    tracks.Add(new TrackRows(MakeTrack(row), row.Words.Length > 2 ? row.Words[2] : null, []));
                    break;
                case "signal":
                    signals.Add(new Signal(row.Number(1, "the time"), row.Word(2, "the object to call"), row.Word(3, "the method to call")));
                    length = MathF.Max(length, signals[^1].Time);
                    break;
                case "lasts":
                    length = MathF.Max(length, row.Number(1, "seconds"));
                    break;
                default:
                    throw row.Fault($"'{row.Words[0]}' is no statement of a timeline");
            }
        }
        return new Timeline(name, length) { Tracks = tracks, Signals = signals };
    }

    static TimelineTrack MakeTrack(ContentRow row)
    {
        string kind = row.Word(1, "the kind of track");
        var type = Members.FindClass(kind, typeof(TimelineTrack)) ?? throw row.Fault($"there is no kind of track '{kind}'");
        return (TimelineTrack)Activator.CreateInstance(type)!;
    }

    static (TimelineClip Clip, float Start, float Length) ReadClip(ContentRow row, TimelineTrack track)
    {
        var clip = track.CreateClip();
        // After the two times come pairs of name and value. Settings is read anew for each pair,
        // so an override must return the same object every time, or earlier values are lost.
        for (int i = 2; i < row.Words.Length; i += 2)
        {
            string name = row.Words[i], text = row.Word(i + 1, $"the value of '{name}'");
            object target = clip.Settings;
            if (Members.Find(target.GetType(), name) is not { } member)
            {
                target = clip;
                member = Members.Find(clip.GetType(), name) ?? throw row.Fault($"clips of {track.GetType().Name} have no '{name}'");
            }
            Members.Set(member, target, ReadValue(row, member, text));
        }
        return (clip, row.Number(0, "the start"), row.Number(1, "the length"));
    }

    static object ReadValue(ContentRow row, MemberInfo member, string text)
    {
        var type = Members.TypeOf(member);
        try
        {
            if (type == typeof(Curve)) return ReadCurve(row, text);
            // A vector is a single word in the row, "1,2,3", and reaches Values.Read as "1 2 3".
            return Values.Read(type, type == typeof(Vector3) || type == typeof(Vector2) ? text.Replace(',', ' ') : text);
        }
        catch (FormatException error)
        {
            // The caught message is only the end of a sentence, like the one that ReadCurve
            // throws.
            throw row.Fault($"'{text}' for {member.Name} should be {error.Message}");
        }
    }

    /// <summary>"0,0;.4,.9;1,1": times and values.</summary>
    static Curve ReadCurve(ContentRow row, string text)
    {
        // Keys must be written in order of time, because nothing sorts them. In "0,0;.4,.9;1,1"
        // the slopes around the middle key are 2.25 and .167, so Curve.Smooth gives it 2 * 2.25 *
        // .167 / 2.417, about .31; the end keys stay flat.
        var keys = text.Split(';').Select(key => key.Split(',')).ToArray();
        if (keys.Any(static key => key.Length != 2)) throw new FormatException("times and values like 0,0;1,1");
        return Curve.Smooth([.. keys.Select(key => new CurveKey(row.Number(key[0], "a time"), row.Number(key[1], "a value")))]);
    }
}
