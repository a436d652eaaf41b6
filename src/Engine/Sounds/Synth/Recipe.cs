using System.Security.Cryptography;

namespace Thornvale.Engine.Sounds.Synth;

/// <param name="At">Seconds from the start.</param>
/// <param name="Pitch">Hertz.</param>
/// <param name="Length">Seconds for which it is held.</param>
readonly record struct Note(float At, Instrument Instrument, float Pitch, float Length, float Level);

/// <summary>The notes and settings from which a sound or tune is synthesised.</summary>
/// <param name="room">The reverb amount.</param>
/// <param name="loop">The loop length in seconds; 0 for a one-shot.</param>
sealed class Recipe(string name, IReadOnlyList<Note> notes, float room = 0, float loop = 0)
{
    /// <summary>Increase this when the output for the same notes changes, to invalidate existing caches.</summary>
    const int Version = 1;

    const float RoomSeconds = .5f;

    /// <summary>The name of the first sound with this recipe; others may share it.</summary>
    public string Name => name;

    public IReadOnlyList<Note> Notes => notes;
    public float Room => room;
    public float Loop => loop;

    /// <summary>Seconds at which the parts of a tune end.</summary>
    public IReadOnlyList<float> PartEnds { get; init; } = [];

    public float Seconds { get; } = loop > 0 ? loop
        : notes.Max(note => note.At + note.Instrument.LengthOf(note.Length)) + (room > 0 ? RoomSeconds : 0);

    public int Frames => Math.Max(1, (int)(Seconds * Recording.Rate));

    /// <summary>Synthesises the sound as interleaved stereo.</summary>
    public short[] Play()
    {
        var recording = new Recording(Frames, wraps: Loop > 0);
        int seed = 0;
        // Tunes repeat notes, so each distinct one is synthesised once.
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

    /// <summary>A hash that is equal for recipes that sound the same.</summary>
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
