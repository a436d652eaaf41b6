using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Battle.Places;

/// <summary>The "layout.json" of a folder in content/art/places; the README there describes its values.</summary>
public sealed class PlaceLayout
{
    const string DuskPrefix = "Dusk_", Evening = "~evening", BaseKey = "base";

    /// <summary>The folders of BG_1 to BG_6.</summary>
    static readonly string[] Regions = ["forest", "coast", "desert", "snow", "swamp", "volcano"];

    static readonly JsonSerializer Strict = new() { MissingMemberHandling = MissingMemberHandling.Error };

    /// <summary>Where its pictures are, with the mood: "places/coast~evening".</summary>
    [JsonIgnore]
    public string Folder { get; private set; } = "";

    /// <summary>The folder of the layout file. Its pictures replace those of a base.</summary>
    string ownFolder = "";

    [JsonRequired]
    public WallSize Walls { get; init; } = null!;

    public Prop[] Props { get; init; } = [];
    public Scattered[] Scatter { get; init; } = [];
    public Drifting[] Drift { get; init; } = [];
    public Foreground[] Front { get; init; } = [];
    public GatePictures? Gate { get; init; }

    /// <summary>The folder that a stage's background name stands for: BG_1 is "forest", BG_Dusk_1 "forest~evening", BG_Vault "vault".</summary>
    public static string FolderOf(string name)
    {
        string key = name[BGTemplates.Prefix.Length..];
        bool isDusk = key.StartsWith(DuskPrefix, StringComparison.Ordinal);
        if (isDusk) key = key[DuskPrefix.Length..];
        string folder = int.TryParse(key, out int number) && number >= 1 && number <= Regions.Length
            ? Regions[number - 1] : key.ToLowerInvariant();
        return isDusk ? folder + Evening : folder;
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
            inherited.Merge(json, new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
            json = inherited;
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
        string file = Recolouring.FileOf($"art/places/{folder}/layout.json");
        if (Loop.Current.Content.Has(file)) return JObject.Parse(Loop.Current.Content.ReadText(file));
        Log.Error($"There is no place '{folder}': content/{file} is missing.");
        return null;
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
