/*
 * Measures the loudness of single sounds, of a staged fight or of a game played by the robot, and
 * saves what it measured as WAV files. The options are taken out of the words first, so the switch
 * sees just the mode and its arguments. Fight and Play set up their scene, then attach a
 * PlayRecorder, let time pass and ask it for the report.
 */
using System.Globalization;
using Thornvale.Engine;
using Thornvale.Engine.Sounds;
using Thornvale.Gallery;
using Thornvale.Loudness;
using Thornvale.Robot;

const string Usage = """
    usage: Loudness sounds [ID...]               measures these sounds, or all
           Loudness fight WEAPON [WORDS...]      measures a minute of fighting; the words are those of "Gallery fight"
           Loudness game new|rich                measures a minute in which the robot plays
           [--seconds 60] [--to FOLDER]          the folder gets the WAV files; by default it is the temporary one
    """;

var words = args.ToList();
string folder = Take("--to") ?? Path.Combine(Path.GetTempPath(), "loudness");
double seconds = double.Parse(Take("--seconds") ?? "60", CultureInfo.InvariantCulture);
// Errors go to the error stream, so they don't mix with the table on standard output.
Log.Written += static line =>
{
    if (line.Level == LogLevel.Error) Console.Error.WriteLine(line);
};

switch (words)
{
    case ["sounds", .. var ids]: MeasureSounds(ids); break;
    case ["fight", var weapon, .. var rest]: Fight(weapon, rest); break;
    case ["game", var player and ("new" or "rich")]: Play(player == "rich"); break;
    default: Console.WriteLine(Usage); return 1;
}
Console.WriteLine($"\nWAV files: {folder}");
return 0;

void MeasureSounds(List<string> ids)
{
    using var loop = new Loop();
    var sounds = loop.Sounds;
    if (ids.Count == 0) ids = [.. sounds.OwnIds];
    if (ids.Find(id => sounds.Find(id) is null) is { } unknown) throw new ArgumentException($"There is no sound '{unknown}'.");
    Console.WriteLine($"{"",-26} {"seconds",8} {Levels.Heading}");
    // The sounds are rendered in parallel, but AsOrdered keeps the rows in the order of the ids,
    // and this loop writes them one by one.
    foreach (var (id, sound) in ids.AsParallel().AsOrdered().Select(id => (id, Render(sounds, id))))
    {
        WaveFile.Write(folder, id, sound);
        Console.WriteLine(FormattableString.Invariant($"{id,-26} {sound.Length / 2.0 / Mixer.Rate,8:0.00} {Levels.Of(sound)}"));
    }
}

// At the volume at which it is played.
static float[] Render(SoundPlayer sounds, string id)
{
    // Brings 16-bit samples to the range of the mixer's floats: at volume 1, a sample of 32767
    // becomes 1.
    float volume = sounds.Find(id)!.Volume / short.MaxValue;
    return [.. sounds.Record(id)!.Select(sample => sample * volume)];
}

void Fight(string weapon, IReadOnlyList<string> rest)
{
    var exhibit = new FightExhibit();
    using var loop = exhibit.MakeLoop();
    exhibit.Show(loop, new ExhibitRequest(weapon, "en", rest, TakePicture: static () => { }));
    // Attached after Show, so the preparations aren't recorded.
    var recorder = new PlayRecorder(loop);
    // A fraction of a frame costs a whole step: 30.5 frames make 31 steps.
    for (double frames = seconds * Loop.FramesPerSecond; frames > 0; frames--) loop.Step();
    recorder.Report(folder);
}

void Play(bool isRich)
{
    using var machine = new Machine();
    using var run = new GameRun(machine);
    run.Enter();
    if (isRich) new FastForward(machine, run).Enrich();
    var recorder = new PlayRecorder(run.Loop);
    new Player(run).PlayFor(seconds);
    recorder.Report(folder);
}

// Removes the option and its value from the words. An option that comes last, without a value,
// stays among them and gives null.
string? Take(string option)
{
    int index = words.IndexOf(option);
    if (index < 0 || index + 1 >= words.Count) return null;
    string value = words[index + 1];
    words.RemoveRange(index, 2);
    return value;
}
