using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Battle.Places;

/// <summary>The "layout.json" of a folder in content/art/places; the README there describes its values.</summary>
public sealed class PlaceLayout
{
    const string BaseKey = "base";

    /// <summary>The folders of BG_1 to BG_6.</summary>
    static readonly string[] Regions = ["forest", "coast", "desert", "snow", "swamp", "volcano"];

    /// <summary>The moods of the regions.</summary>
    static readonly string[] TimesOfDay = ["dawn", "sunset", "dusk"];

    static readonly JsonSerializer Strict = new() { MissingMemberHandling = MissingMemberHandling.Error };

    /// <summary>Where its pictures are, with the mood: "places/coast~dusk".</summary>
    [JsonIgnore]
    public string Folder { get; private set; } = "";

    /// <summary>The folder of the layout file. Its pictures replace those of a base.</summary>
    string ownFolder = "";

    [JsonRequired]
    public WallSize Walls { get; init; } = null!;

    /// <summary>The share of their width by which the ground and the ranges are moved, so that another part of them is in the middle.</summary>
    public float Shift { get; init; }

    public Prop[] Props { get; init; } = [];
    public Scattered[] Scatter { get; init; } = [];
    public Drifting[] Drift { get; init; } = [];
    public Foreground[] Front { get; init; } = [];
    public GatePictures? Gate { get; init; }

    /// <summary>
    /// The folder that a stage's background name stands for: BG_1 is "forest", BG_Dusk_1 is "forest~dusk" and BG_Vault is "vault".
    /// </summary>
    public static string FolderOf(string name)
    {
        string key = name[BGTemplates.Prefix.Length..].ToLowerInvariant();
        string? time = Array.Find(TimesOfDay, time => key.StartsWith(time + "_", StringComparison.Ordinal));
        if (time is not null) key = key[(time.Length + 1)..];
        string folder = int.TryParse(key, out int number) && number >= 1 && number <= Regions.Length ? Regions[number - 1] : key;
        return time is null ? folder : $"{folder}~{time}";
    }

    /// <param name="folder">Below content/art/places, optionally with a mood.</param>
    /// <returns>Null, after logging an error, if there is no such place.</returns>
    public static PlaceLayout? Read(string folder)
    {
        if (ReadJson(folder) is not { } json) return null;
        string own = folder;
        if (json[BaseKey] is { } other)
        {
            folder = (string)other!;
            json.Remove(BaseKey);
            if (ReadJson(folder) is not { } inherited) return null;
            json = Merge(inherited, json);
        }
        var layout = json.ToObject<PlaceLayout>(Strict)!;
        (layout.Folder, layout.ownFolder) = ($"places/{folder}", $"places/{own}");
        return layout;
    }

    /// <param name="name">A file of this place, or of another one: "forest/fern".</param>
    public Picture PictureOf(string name) => Loop.Current.Rendering.Pictures.Get(PathOf(name));

    /// <inheritdoc cref="PictureOf"/>
    public string PathOf(string name) => name.Contains('/') ? $"places/{name}"
        : Loop.Current.Rendering.Pictures.Has($"{ownFolder}/{name}") ? $"{ownFolder}/{name}" : $"{Folder}/{name}";

    static JObject? ReadJson(string folder)
    {
        string[] parts = folder.Split('~');
        if (Open($"{parts[0]}/layout.json") is { } layout)
            return parts.Length > 1 && Open($"{parts[0]}/{parts[1]}.json") is { } changes ? Merge(layout, changes) : layout;

        Log.Error($"There is no place '{folder}': content/art/places/{parts[0]}/layout.json is missing.");
        return null;
    }

    static JObject? Open(string file) =>
        Loop.Current.Content.Has($"art/places/{file}") ? JObject.Parse(Loop.Current.Content.ReadText($"art/places/{file}")) : null;

    static JObject Merge(JObject layout, JObject changes)
    {
        layout.Merge(changes, new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
        return layout;
    }

    /// <summary>The room between the walls in world units, centred on the battle root.</summary>
    public sealed record WallSize(float Width, float Depth);

    /// <param name="X">Drawing units from the middle of the tile.</param>
    /// <param name="Depth">Drawing units behind the far wall, or if negative in front of the near wall.</param>
    /// <param name="Lamp">Drawing units from its foot to the pool of light that it casts.</param>
    public sealed record Prop(string Picture, float X, float Depth, float? Size, float? Lamp);

    /// <summary>Low props spread over the field.</summary>
    public sealed record Scattered(string Picture, int Count, float Size, bool Shakes);

    /// <summary>A picture that lies on the field and moves to the right.</summary>
    /// <param name="X">Drawing units from the middle of the field, where it begins.</param>
    /// <param name="Z">Drawing units behind the middle.</param>
    /// <param name="Speed">Drawing units per second.</param>
    public sealed record Drifting(string Picture, float X, float Z, float? Size, float Speed);

    /// <summary>A picture fixed to the view; X and Y are view units from the upper left corner.</summary>
    public sealed record Foreground(string Picture, float X, float Y, float? Size, bool Hangs);

    /// <summary>The props that hide the seam where this place begins during a stage walk.</summary>
    public sealed record GatePictures(string Tall, string Low);
}
