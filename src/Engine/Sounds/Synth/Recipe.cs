using System.Security.Cryptography;

namespace Thornvale.Engine.Sounds.Synth;

/// <param name="At">Seconds from the start.</param>
/// <param name="Pitch">Hertz.</param>
/// <param name="Length">Seconds for which it is held.</param>
readonly record struct Note(float At, Instrument Instrument, float Pitch, float Length, float Level);

/// <summary>How a sound or a tune is made.</summary>
/// <param name="room">How much of the room is heard.</param>
/// <param name="loop">Seconds after which it begins anew; 0 for what sounds once.</param>
sealed class Recipe(string name, IReadOnlyList<Note> notes, float room = 0, float loop = 0)
{
    /// <summary>To be raised whenever the same notes come to sound otherwise, or players keep hearing what they have cached.</summary>
    const int Version = 1;

    const float RoomSeconds = .5f;

    /// <summary>Of the first sound that is made so; others may share it.</summary>
    public string Name => name;

    public IReadOnlyList<Note> Notes => notes;
    public float Room => room;
    public float Loop => loop;

    /// <summary>Seconds at which the parts of a tune end.</summary>
    public IReadOnlyList<float> PartEnds { get; init; } = [];

    public float Seconds { get; } = loop > 0 ? loop
        : notes.Max(note => note.At + note.Instrument.LengthOf(note.Length)) + (room > 0 ? RoomSeconds : 0);

    public int Frames => Math.Max(1, (int)(Seconds * Recording.Rate));

    /// <summary>Left and right by turns, as a loudspeaker wants it.</summary>
    public short[] Play()
    {
        var recording = new Recording(Frames, wraps: Loop > 0);
        int seed = 0;
        // Tunes say the same notes over and over.
        foreach (var same in Notes.GroupBy(note => (note.Instrument, note.Pitch, note.Length)))
        {
            var (instrument, pitch, length) = same.Key;
            var alone = new Recording((int)(instrument.LengthOf(length) * Recording.Rate) + 1);
            instrument.Play(alone, pitch, length, 1, 0, ++seed);
            foreach (var note in same) recording.Add(alone, (int)(note.At * Recording.Rate), note.Level);
        }
        recording.Centre();
        recording.PutInRoom(Room);
        return recording.Finish();
    }

    /// <summary>Equal for recipes that sound the same.</summary>
    public byte[] Mark()
    {
        using var text = new MemoryStream();
        using var writer = new BinaryWriter(text);
        writer.Write($"{Version} {room} {loop}");
        foreach (var instrument in notes.Select(note => note.Instrument).Distinct()) writer.Write(string.Join(' ', instrument.Layers));
        foreach (var note in notes)
        {
            writer.Write(note.Instrument.Name);
            foreach (float number in (ReadOnlySpan<float>)[note.At, note.Pitch, note.Length, note.Level]) writer.Write(number);
        }
        return SHA256.HashData(text.ToArray());
    }
}
