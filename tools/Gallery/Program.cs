/*
 * Runs one exhibit from the command line and saves its pictures into one file. Options are first
 * taken out of the words, so that those left are exhibit, item, picture and further words by
 * position. Show then lets the exhibit build its scene, steps the loop to each moment and saves.
 * The exit code is 1 after the usage text, and 2 after a content fault or any logged error.
 */
using System.Globalization;
using Thornvale.Engine.Raylib;
using Thornvale.Gallery;

const string Usage = """
    usage: Gallery WHAT ITEM PICTURE.png [--size 720x1280] [--lang en] [--at 0,0.5,1] [more words for WHAT]
    Shows one thing and saves what is seen; several moments are laid side by side. 'Gallery WHAT' explains its items and words.
    """;

// Selects the regional glyph forms of Han characters.
Dictionary<string, string> han = new() { ["kr"] = "ko", ["jp"] = "ja", ["cn_s"] = "zh-Hans", ["cn_t"] = "zh-Hant" };

// A new exhibit needs no registration, only a constructor without parameters.
var exhibits = typeof(Exhibit).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Exhibit)) && !type.IsAbstract)
    .Select(type => (Exhibit)Activator.CreateInstance(type)!).OrderBy(exhibit => exhibit.Name, StringComparer.Ordinal).ToList();

var words = args.ToList();
string size = Take("--size") ?? "720x1280", language = Take("--lang") ?? "en";
string? at = Take("--at");
var exhibit = exhibits.Find(one => words.Count > 0 && one.Name == words[0]);
if (exhibit is null || words.Count < 3)
{
    Console.WriteLine(Usage);
    foreach (var one in exhibits.Where(one => exhibit is null || one == exhibit))
        Console.WriteLine($"\n{one.Name}: {string.Join(' ', one.Items(ContentFolder.Default))}");
    if (exhibit is not null) Console.WriteLine($"\n{exhibit.Help}");
    return 1;
}

int errors = 0;
Log.Written += line =>
{
    if (line.Level != LogLevel.Info) Console.Error.WriteLine(line);
    if (line.Level == LogLevel.Error) errors++;
};

int[] side = [.. size.Split('x').Select(part => int.Parse(part, CultureInfo.InvariantCulture))];
// An exhibit with an empty list takes its pictures itself, through the request's TakePicture.
var moments = at?.Split(',').Select(part => float.Parse(part, CultureInfo.InvariantCulture)).ToList() ?? exhibit.Moments;

try
{
    return Show();
}
catch (InvalidDataException fault)
{
    // A fault in the content names itself.
    Console.Error.WriteLine(fault.Message);
    return 2;
}

int Show()
{
    using var display = VirtualDisplay.StartIfNone();
    using var loop = exhibit.MakeLoop();
    using var studio = new OffscreenRenderer(loop, side[0], side[1]);
    loop.Rendering.Glyphs.Language = han.GetValueOrDefault(language, "");
    exhibit.Show(loop, new ExhibitRequest(words[1], language, words[3..], studio.Take));

    float now = 0;
    // The clock runs on from one moment to the next, so moments belong in ascending order; one
    // that has already passed still gets a frame and a picture.
    foreach (float moment in moments)
    {
        // What is drawn late, such as a first picture of a figure, needs one frame in any case.
        do
        {
            loop.Step();
            now += 1f / Loop.FramesPerSecond;
        }
        while (now < moment);
        studio.Take();
    }
    studio.Save(words[2]);
    Console.WriteLine($"{words[2]}: {studio.DrawCalls} draw calls");
    // The picture has been saved even when logged errors make this 2.
    return errors == 0 ? 0 : 2;
}

string? Take(string option)
{
    int index = words.IndexOf(option);
    // An option without a value after it stays among the words and counts as missing.
    if (index < 0 || index + 1 >= words.Count) return null;
    string value = words[index + 1];
    words.RemoveRange(index, 2);
    return value;
}
