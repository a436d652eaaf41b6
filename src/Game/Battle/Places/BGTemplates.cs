using System.Globalization;
using System.Text.Json;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Places;

/// <summary>
/// Builds the places of the fights from the drawings of their regions, content/art/places/&lt;region&gt;, whose "layout.json" says what
/// stands where.
/// </summary>
public static class BGTemplates
{
    /// <summary>World units for one of the drawings: the hero is 150 of them high.</summary>
    public const float UnitSize = .0144f;

    public const string Gate = "BG_Gate";

    const string Usual = "forest", Dusk = "Dusk_", Evening = "~evening";
    const float FarEdge = GroundPiece.FarEdge * UnitSize;

    /// <summary>The middle of the road lies a little nearer than that of the drawing.</summary>
    const float Back = 2.3f;

    /// <summary>
    /// The field about the middle of the battle: the road and some grass. Behind its walls monsters come out of the woods; they may
    /// walk in, and nobody walks out.
    /// </summary>
    const float Wide = 21, Beyond = 1.1f, Before = 2.8f, Wall = 16;

    /// <summary>The light hangs behind the field: over the fighters it would bleach them.</summary>
    const float LightDepth = 4;

    static readonly string[] Regions = ["forest", "coast", "desert", "snow", "swamp", "volcano"];

    /// <param name="name">As the stages call it: BG_1, BG_Dusk_3, BG_Vault.</param>
    public static SceneObject? Make(string name)
    {
        if (!name.StartsWith("BG_", StringComparison.Ordinal)) return null;
        if (name == Gate) return MakeGate(name);
        return Make(name, FolderOf(name[3..]));
    }

    /// <summary>Lets the large drawings of a place be fetched while something else is seen.</summary>
    /// <inheritdoc cref="Make(string)"/>
    public static void Prepare(string name)
    {
        string folder = FolderOf(name[3..]);
        foreach (string strip in (string[])["ground", "near", "far", "sky"]) Loop.Current.Scenery.Prepare($"{folder}/{strip}");
    }

    /// <summary>A place that nobody has drawn looks like the forest.</summary>
    static string FolderOf(string key)
    {
        bool isDusk = key.StartsWith(Dusk, StringComparison.Ordinal);
        string number = isDusk ? key[Dusk.Length..] : key;
        string region = int.TryParse(number, out int index) && index >= 1 && index <= Regions.Length
            ? Regions[index - 1] : key.ToLowerInvariant();
        if (!Loop.Current.Content.Has($"art/places/{region}/layout.json")) region = Usual;
        return $"places/{region}{(isDusk ? Evening : "")}";
    }

    static SceneObject Make(string name, string folder)
    {
        var root = new SceneObject(name);
        root.SetActive(false);
        var place = root.Add<BGModel>();
        AddWalls(place);

        using var layout = JsonDocument.Parse(Loop.Current.Content.ReadText(Mood.FileOf($"art/{folder}/layout.json")));
        var props = layout.RootElement.GetProperty("props").EnumerateArray().Select(prop => new Prop(
            prop.GetProperty("picture").GetString()!, Number(prop, "x", 0), Number(prop, "depth", 0), Number(prop, "size", 1),
            prop.TryGetProperty("lamp", out var lamp) ? lamp.GetSingle() : null)).ToArray();

        var land = new SceneObject("Land", root) { Position = new Vector3(0, 0, Back) };
        place.skyRoot = new SceneObject("Sky", land) { Position = new Vector3(0, 0, FarEdge) };
        AddStrip(place.skyRoot, "sky", .9f, tile => Range(tile, "sky", SortingLayers.Sky, 44, 1200));
        AddStrip(land, "far", .7f, tile => Range(tile, "far", SortingLayers.FarRange, 63, 0).Object.Position = new Vector3(0, 0, FarEdge));
        AddStrip(land, "ground", 0, tile =>
        {
            Piece<GroundPiece>(tile, "ground", SortingLayers.Floor);
            var near = Range(tile, "near", SortingLayers.Character, 87, 0);
            near.Object.Position = new Vector3(0, 0, FarEdge);
            near.Order = Facing.OrderOf(FarEdge + Back);
            foreach (var prop in props) Stand(tile, prop);
        });

        Piece<ViewPiece>(root, "light", SortingLayers.Character).Order = Facing.OrderOf(LightDepth);
        foreach (var leaf in layout.RootElement.GetProperty("front").EnumerateArray())
        {
            var pane = Piece<ViewPiece>(root, leaf.GetProperty("picture").GetString()!, SortingLayers.FrontLeaves);
            pane.Size = Number(leaf, "size", 1);
            pane.Foot = new Vector2(Number(leaf, "x", 0), Number(leaf, "y", 0));
            pane.Hangs = leaf.TryGetProperty("hangs", out var hangs) && hangs.GetBoolean();
        }
        root.SetActive(true);
        return root;

        BGScroller AddStrip(SceneObject parent, string strip, float follow, Action<SceneObject> makeTile)
        {
            var scroller = new SceneObject($"Strip {strip}", parent).Add<BGScroller>();
            scroller.TileXSize = Loop.Current.Scenery.Pictures.Get($"{folder}/{strip}").Size.X * UnitSize;
            scroller.camFollow = follow;
            if (follow > 0) scroller.trFollowSource = new SceneObject("Follow", scroller.Object);
            scroller.MakeTile = makeTile;
            return scroller;
        }

        T Piece<T>(SceneObject parent, string picture, int layer) where T : PlacePiece, new()
        {
            var piece = new SceneObject(picture, parent).Add<T>();
            piece.Picture = Loop.Current.Scenery.Pictures.Get($"{folder}/{picture}");
            piece.SortingLayer = layer;
            return piece;
        }

        RangePiece Range(SceneObject tile, string picture, int layer, float below, float beyond)
        {
            var range = Piece<RangePiece>(tile, picture, layer);
            (range.Below, range.Beyond) = (below, beyond);
            return range;
        }

        void Stand(SceneObject tile, Prop prop)
        {
            var thing = Put(prop.Picture, prop.X, prop.Depth, prop.Size, SortingLayers.Character);
            thing.Order = Facing.OrderOf(prop.Depth * UnitSize + Back);
            AddShaking(thing.Object, thing.Picture);
            if (ShadowOf(thing.Picture) is > 0 and var shade)
                Put("shadow", prop.X + shade * prop.Size * .1f, prop.Depth, prop.Size * shade / 300, SortingLayers.Shadow);
            if (prop.Lamp is { } lamp) Put("lamplight", prop.X + lamp, prop.Depth - 20, 1, SortingLayers.Shadow + 1);

            PropPiece Put(string picture, float x, float depth, float size, int layer)
            {
                var piece = Piece<PropPiece>(tile, picture, layer);
                float half = Loop.Current.Scenery.Pictures.Get($"{folder}/ground").Size.X / 2;
                // The layout counts from the middle of the first tile to both sides.
                piece.Object.Position = new Vector3(x > half ? x - 2 * half : x, 0, depth) * UnitSize;
                piece.Object.Scale = new Vector3(size);
                return piece;
            }
        }
    }

    /// <summary>Trees of the next region hide where one place passes into the other.</summary>
    static SceneObject MakeGate(string name)
    {
        var gate = new SceneObject(name);
        (string Picture, float X, float Depth, float Size)[] trees =
        [
            ("tree_fir", -90, 560, 1), ("tree_oak", 60, 480, .9f), ("bush_round", -40, 360, .9f), ("bush_blossom", 70, 300, .7f),
            ("bush_round", -30, -480, .8f), ("fern", 60, -430, .8f), ("tree_fir", 20, -700, .9f),
        ];
        foreach (var (picture, x, depth, size) in trees)
        {
            var tree = new SceneObject(picture, gate) { Position = new Vector3(x, 0, depth) * UnitSize, Scale = new Vector3(size) };
            var sprite = tree.Add<Sprite>();
            sprite.Picture = Loop.Current.Scenery.Pictures.Get($"places/{Usual}/{picture}");
            sprite.UnitSize = UnitSize;
            sprite.FacesCamera = true;
            sprite.Order = Facing.OrderOf(depth * UnitSize);
        }
        return gate;
    }

    /// <summary>What is light enough moves when somebody brushes past.</summary>
    static void AddShaking(SceneObject thing, Picture picture)
    {
        const float reach = .8f;
        if (!picture.Name.Contains("bush") && !picture.Name.Contains("fern") && !picture.Name.Contains("grass")
            && !picture.Name.Contains("oats")) return;
        var body = thing.Add<SphereTrigger>();
        body.Radius = reach;
        body.LooksFor = BattleLayers.Hero | BattleLayers.Enemy | BattleLayers.AttackArea;
        thing.Add<InteractiveObject>();
    }

    static void AddWalls(BGModel place)
    {
        place.trColliderRoot = new SceneObject("Walls", place.Object);
        place.boundaryCollLeft = Add("Left", -Wide - Wall / 2, 0, Wall, 2 * Wall);
        place.boundaryCollRight = Add("Right", Wide + Wall / 2, 0, Wall, 2 * Wall);
        place.boundaryCollUp = Add("Up", 0, Beyond + Wall / 2, 2 * Wide + 2 * Wall, Wall);
        place.boundaryCollDown = Add("Down", 0, -Before - Wall / 2, 2 * Wide + 2 * Wall, Wall);

        BoxBody Add(string name, float x, float z, float wide, float deep)
        {
            var wall = new SceneObject(name, place.trColliderRoot) { Position = new Vector3(x, 0, z) }.Add<BoxBody>();
            wall.Layer = BattleLayers.Wall;
            wall.Size = new Vector3(wide, 20, deep);
            return wall;
        }
    }

    /// <summary>How wide a shadow the drawing asks for.</summary>
    static float ShadowOf(Picture picture)
    {
        using var drawing = Loop.Current.Content.Open(Mood.FileOf(PictureLibrary.FileOf(picture.Name, out _)));
        return float.TryParse(DrawingFile.Read(drawing, withGroups: false).Data.GetValueOrDefault("shadow"), CultureInfo.InvariantCulture,
            out float shade) ? shade : 0;
    }

    static float Number(JsonElement element, string name, float otherwise) =>
        element.TryGetProperty(name, out var value) ? value.GetSingle() : otherwise;

    sealed record Prop(string Picture, float X, float Depth, float Size, float? Lamp);
}
