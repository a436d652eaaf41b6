/*
 * Turns the text of a key frame into a Moment of events, choices and joint changes. Read splits it
 * at commas and tries each part as an event, then as a choice, then as a joint whose words go
 * through ReadValue. Names are resolved through the body, so FigureBody.Settle must have run
 * first. Unknown names raise a fault, except in inherited rows, where the part is skipped.
 */
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Figures;

/// <summary>Parses the changes of one key frame, such as "torso -14 y3, mouth shout, @hit".</summary>
sealed class ChangeReader(FigureBody body, Func<ContentRow, bool> isInherited)
{
    public FigureBody Body => body;

    public sealed class Moment
    {
        public List<Change> Changes { get; } = [];
        public List<(int Choice, int Variant)> Faces { get; } = [];
        public List<string> Events { get; } = [];
    }

    public Moment Read(ContentRow row, string text)
    {
        var moment = new Moment();
        foreach (string part in text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (part[0] == '@')
            {
                moment.Events.Add(part[1..]);
                continue;
            }
            string[] words = ContentRow.Split(part);
            if (body.Choices.FindIndex(choice => choice.Name == words[0]) is >= 0 and var face)
            {
                int variant = Array.IndexOf(body.Choices[face].Words, words.Length > 1 ? words[1] : "");
                if (variant >= 0) moment.Faces.Add((face, variant));
                else if (!isInherited(row)) throw row.Fault($"'{part}': {words[0]} is one of {string.Join(", ", body.Choices[face].Words)}");
                continue;
            }
            if (!TryFindJoint(row, words[0], out int joint)) continue;
            if (words.Length == 1) throw row.Fault($"'{part}' doesn't say what changes");
            // "torso -14 y3" yields two changes for the torso and two more for each of its copies.
            foreach (int each in body.WithCopies(joint))
                foreach (string word in words.AsSpan(1)) moment.Changes.Add(ReadValue(row, each, word));
        }
        return moment;
    }

    /// <summary>
    /// Returns false only for inherited rows, because a missing name throws otherwise.
    /// </summary>
    public bool TryFindJoint(ContentRow row, string name, out int joint)
    {
        joint = body.IndexOf(name);
        if (joint < 0 && !isInherited(row)) throw row.Fault($"there is no piece '{name}'");
        return joint >= 0;
    }

    /// <summary>"-14" rotates, "x3" and "y-5" move, "w1.1" and "h.9" scale, "a.5" sets alpha.</summary>
    public static Change ReadValue(ContentRow row, int joint, string word)
    {
        // A word without a channel letter is a turn and is parsed whole: "-14" gives Turn -14,
        // while "y3" loses its letter and gives Y 3.
        var channel = word[0] switch
        {
            'x' => Channel.X,
            'y' => Channel.Y,
            'w' => Channel.Wide,
            'h' => Channel.High,
            'a' => Channel.Alpha,
            _ => Channel.Turn,
        };
        float value = row.Number(channel == Channel.Turn ? word : word.AsSpan(1), "a turn, or x, y, w, h or a with its value");
        return new Change(Pose.Slot(joint, channel), value);
    }
}
