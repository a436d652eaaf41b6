/*
 * Turns the rows of the sound descriptions into SoundItems, which SoundLibrary looks up by id.
 * Read cuts the files into blocks, a head row with its indented rows, and passes them to Try kind
 * by kind, so that the dictionaries of instruments, lines and items are filled before a later kind
 * looks something up in them. ReadItem does the main work: it gathers settings and notes and joins
 * them into a Recipe, or keeps that of another sound. Items is complete only after Read has
 * returned.
 */
using Thornvale.Engine.Sounds.Synth;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds;

/// <summary>Parses the instruments, sounds and tunes in content/sounds. The README there describes the format.</summary>
sealed class SoundReader
{
    /// <summary>Each kind may refer to the kinds before it, in any file.</summary>
    static readonly string[] Kinds = ["instrument", "line", "sound", "music", "borrow"];

    readonly Dictionary<string, Instrument> instruments = [];
    readonly Dictionary<string, string[]> lines = [];
    readonly Dictionary<string, SoundItem> items = [];

    public IReadOnlyDictionary<string, SoundItem> Items => items;

    /// <summary>A block with an error is logged and skipped.</summary>
    public void Read(IReadOnlyList<(string File, string Text)> files)
    {
        // The list is made once because it is walked again for each kind and once more for the
        // unknown blocks.
        var blocks = files.SelectMany(file => Split(ContentRows.Read(file.File, file.Text))).ToList();
        // Within a kind, blocks keep the order of the files and rows. A tune may thus use a sound
        // from the last file, but a sound can only be "like" one that was read before it.
        foreach (string kind in Kinds)
            foreach (var block in blocks.Where(block => block[0].Words[0] == kind)) Try(block);
        foreach (var block in blocks.Where(block => !Kinds.Contains(block[0].Words[0])))
            Log.Error(block[0].Fault($"'{block[0].Words[0]}' isn't understood; a block begins with one of: {string.Join(' ', Kinds)}").Message);
    }

    static IEnumerable<List<ContentRow>> Split(List<ContentRow> rows)
    {
        List<ContentRow>? block = null;
        foreach (var row in rows)
        {
            // The first row opens a block even if it is indented, so a block is never empty and
            // block[0] always exists.
            if (!row.IsIndented || block is null)
            {
                if (block is not null) yield return block;
                block = [];
            }
            block.Add(row);
        }
        // No further row follows to push out the last block. A file without rows yields nothing.
        if (block is not null) yield return block;
    }

    /// <summary>
    /// A FormatException ends only its own block. Instruments, lines and items are registered as
    /// the last step of reading them, so a failed one leaves no half-read entry; only a "borrow"
    /// keeps the aliases added before the error.
    /// </summary>
    void Try(List<ContentRow> block)
    {
        try
        {
            var head = block[0];
            switch (head.Words[0])
            {
                case "instrument": ReadInstrument(head.Word(1, "a name"), block); break;
                case "line": ReadLine(head.Word(1, "a name"), block); break;
                case "borrow": foreach (var row in block.Skip(1)) Lend(row); break;
                default: Add(ReadItem(head.Word(1, "a name"), block), head); break;
            }
        }
        catch (FormatException error)
        {
            Log.Error(error.Message);
        }
    }

    void Add(SoundItem item, ContentRow row)
    {
        if (!items.TryAdd(item.Id, item)) throw row.Fault($"there is another sound '{item.Id}'");
    }

    void ReadLine(string name, List<ContentRow> block)
    {
        // Skip(2) drops the word "line" and the name. The rest of the head and all further rows
        // become one list: "line a x y" with a row "z" gives x, y, z.
        if (!lines.TryAdd(name, [.. block.SelectMany(row => row.Words).Skip(2)])) throw block[0].Fault($"there is another line '{name}'");
    }

    /// <summary>"vox_ouch vox_pain_01..03 vox_fall": the later ids are aliases of the first.</summary>
    void Lend(ContentRow row)
    {
        var model = ItemOf(row.Words[0], row);
        // An alias keeps the model's Recipe and so shares its clip. The takes need the new id too,
        // because SoundPlayer compares the ids of voices to merge, limit and stop them.
        foreach (string id in row.Words.Skip(1).SelectMany(word => Count(word, row)))
            Add(model with { Id = id, Takes = [.. model.Takes.Select(take => take with { Id = id })] }, row);
    }

    static IEnumerable<string> Count(string word, ContentRow row)
    {
        if (word.Split("..") is not [var first, var last]) return [word];
        // The stem is what remains of the first id after cutting as many characters as the last
        // number has. For "vox_pain_01..03" that is "vox_pain_", and the numbers 1 to 3 are padded
        // back to two digits. A series that runs backwards yields no ids.
        string stem = first[..Math.Max(0, first.Length - last.Length)];
        int from = (int)row.Number(first.AsSpan(stem.Length), "the first of a series"), to = (int)row.Number(last, "the last of a series");
        return Enumerable.Range(from, Math.Max(0, to - from + 1)).Select(number => stem + $"{number}".PadLeft(last.Length, '0'));
    }

    void ReadInstrument(string name, List<ContentRow> block)
    {
        var instrument = new Instrument(name);
        foreach (var row in block.Skip(1))
        {
            if (row.Words[0] == "like") instrument.Layers.AddRange(Find(row.Word(1, "an instrument"), row).Layers);
            else if (Layer.IsSource(row.Words[0])) instrument.Layers.Add(Layer.Read(row));
            else throw row.Fault($"'{row.Words[0]}' is no source of sound; there are sine tri saw square noise string, and like");
        }
        if (!instruments.TryAdd(name, instrument)) throw block[0].Fault($"there is another instrument '{name}'");
    }

    SoundItem ReadItem(string name, List<ContentRow> block)
    {
        var item = new SoundItem { Id = name };
        var score = block[0].Words[0] == "music" ? new Score(Find, lines) : null;
        // These are only defaults, which later settings can override. With Most at 1, a second
        // play of a tune ends the first.
        if (score is not null) item = item with { Category = "BGM", Most = 1 };
        var own = new Instrument(name);
        var notes = new List<Note>();
        List<SoundItem> others = [];
        List<float> partEnds = [];
        float pitch = 261.6f, length = .2f, room = 0, loop = 0;

        foreach (var row in block)
        {
            // The head row begins with its kind and name, so its settings start at the third word,
            // and it is never taken for a note or a source.
            int first = ReferenceEquals(row, block[0]) ? 2 : 0;
            if (first == 0 && score is not null && score.TryRead(row)) continue;
            if (first == 0 && Layer.IsSource(row.Words[0]))
            {
                own.Layers.Add(Layer.Read(row));
                continue;
            }
            if (first == 0 && ContentRow.TryNumber(row.Words[0], out float at))
            {
                notes.Add(ReadNote(row, at, 1));
                continue;
            }
            if (first == 0 && row.Words[0] == "some")
            {
                notes.AddRange(Scatter(row));
                continue;
            }

            // Settings stand in the first row or in rows of their own.
            for (int i = first; i < row.Words.Length; i += 2)
            {
                string word = row.Words[i];
                string value = row.Word(i + 1, $"a value after '{word}'");
                // The value is parsed only by the settings that call one of these two functions,
                // since others, such as "in" and "like", take it as text.
                float Number() => row.Number(value, $"a number after '{word}'");
                float[] Semitones() => [.. value.Split(',').Select(step => row.Number(step, "semitones"))];
                switch (word)
                {
                    case "like":
                        // This replaces the whole item, so settings that stand before "like" are
                        // lost, except pitch and length. Notes are added to those already read.
                        var model = ItemOf(value, row);
                        (item, room, loop) = (model with { Id = name, Takes = [] }, model.Recipe.Room, model.Recipe.Loop);
                        notes.AddRange(model.Recipe.Notes);
                        break;
                    // Only the recipes of these sounds are used in the end, not their volume or
                    // other settings.
                    case "or": others.AddRange(value.Split(',').Select(id => ItemOf(id, row))); break;
                    case "among": item = item with { Among = Semitones() }; break;
                    case "scale": item = item with { Scale = Semitones() }; break;
                    case "chance": item = item with { Chance = Number() }; break;
                    case "in": item = item with { Category = value }; break;
                    case "volume": item = item with { Volume = Number() }; break;
                    case "vary": item = item with { Vary = Number() }; break;
                    case "shift": item = item with { Pitch = Number() }; break;
                    case "gap": item = item with { Gap = Number() }; break;
                    case "most": item = item with { Most = (int)Number() }; break;
                    case "room": room = Number(); break;
                    case "loop": loop = Number(); break;
                    case "pitch": pitch = Pitch.Read(value, row); break;
                    case "long": length = Number(); break;
                    default: throw row.Fault($"'{word}' isn't understood; there are like or among scale chance in volume vary shift gap most room loop pitch long");
                }
            }
        }

        // The sound's own sources form a single note at time 0. It is made after all rows are
        // read, so "pitch" and "long" may also stand below the sources.
        if (own.Layers.Count > 0) notes.Add(new Note(0, own, pitch, length, 1));
        if (score is not null)
        {
            notes.AddRange(score.Notes(out partEnds));
            // A tune loops at the end of its last part, whatever "loop" says: part ends of 8, 16
            // and 24 give 24. Without parts the setting remains.
            loop = partEnds.LastOrDefault(loop);
        }
        if (notes.Count == 0) throw block[0].Fault($"'{name}' is silent: it has no notes and no sources");
        // A variant that differs only in pitch or category shares the original's samples.
        bool isSame = item.Recipe is { } other && other.Notes.Count == notes.Count && other.Room == room && other.Loop == loop;
        // Comparing the number of notes is enough, because "like" copies the model's notes and the
        // other rows can only add to them. Without "like" there is no recipe yet, so one is always
        // made.
        if (!isSame) item = item with { Recipe = new Recipe(name, notes, room, loop) { PartEnds = partEnds } };
        // Each take is the finished item with another recipe, so all share its id, volume and
        // category. The item itself is the first choice and isn't listed.
        return item with { Takes = [.. others.Select(take => item with { Recipe = take.Recipe })] };
    }

    SoundItem ItemOf(string id, ContentRow row) => items.GetValueOrDefault(id) ?? throw row.Fault($"there is no sound '{id}' above");

    /// <summary>"0.1 bell a5 .3 .8": time, instrument, pitch, length, strength.</summary>
    Note ReadNote(ContentRow row, float at, int first) => new(
        at, Find(row.Word(first, "an instrument"), row), Pitch.Read(row.Word(first + 1, "a pitch"), row),
        row.Words.Length > first + 2 ? row.Number(first + 2, "a length") : .2f, row.Words.Length > first + 3 ? row.Number(first + 3, "a strength") : 1);

    /// <summary>"some 12 0 2.5 bird d6,f#6,a6 .1": how many, from when to when, and then like a note with several pitches.</summary>
    IEnumerable<Note> Scatter(ContentRow row)
    {
        int count = (int)row.Number(1, "how many");
        float from = row.Number(2, "the time of the first"), to = row.Number(3, "the time of the last");
        string[] pitches = row.Word(5, "pitches").Split(',');
        // The seed depends only on the row, so each start scatters the same notes and the cached
        // samples stay valid. Changing the seed or the order of the draws below changes the sound.
        var dice = new Dice(count * 7919 + row.Text.Length);
        for (int i = 0; i < count; i++)
        {
            // The strength is scaled at random to between half and all of the given one: .8
            // becomes .4 to .8.
            yield return new Note(
                dice.Next(from, to), Find(row.Word(4, "an instrument"), row), Pitch.Read(dice.Pick(pitches), row),
                row.Words.Length > 6 ? row.Number(6, "a length") : .2f, (row.Words.Length > 7 ? row.Number(7, "a strength") : 1) * dice.Next(.5f, 1f));
        }
    }

    Instrument Find(string name, ContentRow row) =>
        instruments.GetValueOrDefault(name) ?? throw row.Fault($"there is no instrument '{name}'; there are {string.Join(' ', instruments.Keys)}");
}
