namespace Thornvale.Engine.Sounds.Synth;

/// <param name="At">Seconds from the start.</param>
/// <param name="Pitch">Hertz.</param>
/// <param name="Length">Seconds for which it is held.</param>
readonly record struct Note(float At, Instrument Instrument, float Pitch, float Length, float Level);

/// <summary>How a sound or a tune is made.</summary>
/// <param name="room">How much of the room is heard.</param>
/// <param name="loop">Seconds after which it begins anew; 0 for what sounds once.</param>
sealed class Recipe(IReadOnlyList<Note> notes, float room = 0, float loop = 0)
{
    const float RoomSeconds = .8f;

    public IReadOnlyList<Note> Notes => notes;
    public float Room => room;
    public float Loop => loop;

    public float Seconds { get; } = loop > 0 ? loop
        : notes.Max(note => note.At + note.Instrument.LengthOf(note.Length)) + (room > 0 ? RoomSeconds : 0);

    /// <summary>Left and right by turns, as a loudspeaker wants it.</summary>
    public short[] Play()
    {
        var recording = new Recording(Math.Max(1, (int)(Seconds * Recording.Rate)), wraps: Loop > 0);

        // Tunes say the same notes over and over.
        var played = new Dictionary<(Instrument, float, float), Recording>();
        for (int i = 0; i < Notes.Count; i++)
        {
            var note = Notes[i];
            var key = (note.Instrument, note.Pitch, note.Length);
            if (!played.TryGetValue(key, out var alone))
            {
                played[key] = alone = new Recording((int)(note.Instrument.LengthOf(note.Length) * Recording.Rate) + 1);
                note.Instrument.Play(alone, note.Pitch, note.Length, 1, 0, i + 1);
            }
            recording.Add(alone, (int)(note.At * Recording.Rate), note.Level);
        }
        recording.PutInRoom(Room);
        return recording.Finish();
    }
}
