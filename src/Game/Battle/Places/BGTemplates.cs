/*
 * Turns a PlaceLayout into a scene object that BGModel then controls. Make reads the layout and
 * Build creates the walls, the strips for sky, far range and ground, and the drifting and front
 * pieces. Strips only receive a function here; their tiles are filled when BGModel.Init reaches
 * BGScroller.Init, so ground, props and scatter appear at that point. Layout pictures are measured
 * in drawing units and walls in world units, with UnitSize converting between them. Prepare can be
 * called earlier to load the large pictures ahead of use.
 */
using System.Globalization;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Places;

/// <summary>Builds the scene objects of a place from its <see cref="PlaceLayout"/> and drawings.</summary>
public sealed class BGTemplates
{
    /// <summary>World units per drawing unit.</summary>
    public const float UnitSize = .02f;

    public const string Prefix = "BG_", Gate = "BG_Gate";

    /// <summary>Drawing units from the top of each verge's picture to the wall; tools/art/places/ground.py draws them so.</summary>
    const float FarWallRow = 450, NearWallRow = 120;

    /// <summary>Thick enough that no dash skips a wall in one frame.</summary>
    const float WallThickness = 16, WallHeight = 20;

    /// <summary>The sky rests slightly in front of <see cref="BGModel.SKY_IN_POS_Z"/>, so it recedes during a stage walk.</summary>
    const float SkyRestZ = 15;

    /// <summary>Half the width of the lane along z = 0 that scattered props leave free.</summary>
    const float Lane = 3;

    const float ShakeReach = .8f;

    static readonly string[] LargePictures = ["ground", "verge_far", "verge_near", "near", "far", "sky", "light"];

    readonly PlaceLayout layout;
    /// <summary>
    /// Lives as long as this builder, which the tile functions keep alive, so a drawing is read
    /// once for all three tiles.
    /// </summary>
    readonly Dictionary<Picture, float> shadowWidths = [];

    BGTemplates(PlaceLayout layout) => this.layout = layout;

    /// <summary>
    /// The walls are centred on z = 0, so the near wall is at -FarWall.
    /// </summary>
    float FarWall => layout.Walls.Depth / 2;

    /// <summary>The z at which the ground ends and the ranges stand.</summary>
    float Horizon => FarWall + FarWallRow * UnitSize;

    /// <param name="name">As in the stage table: BG_1, BG_Dusk_3, BG_Vault.</param>
    /// <returns>Null if there is no such place.</returns>
    public static SceneObject? Make(string name)
    {
        // Tested first, because this name also begins with Prefix but has no layout to read.
        if (name == Gate) return new SceneObject(name).Add<BGGate>().Object;
        return name.StartsWith(Prefix, StringComparison.Ordinal) && PlaceLayout.Read(PlaceLayout.FolderOf(name)) is { } layout
            ? Make(name, layout) : null;
    }

    public static SceneObject Make(string name, PlaceLayout layout) => new BGTemplates(layout).Build(name);

    /// <summary>Starts loading the large pictures of a place in the background.</summary>
    public static void Prepare(string name)
    {
        if (PlaceLayout.Read(PlaceLayout.FolderOf(name)) is not { } layout) return;
        GroundOf(layout); // otherwise it would be loaded with all its rows
        foreach (string picture in LargePictures) Loop.Current.Rendering.Prepare(layout.PictureOf(picture).Name);
    }

    SceneObject Build(string name)
    {
        var root = new SceneObject(name);
        // Stays inactive until the end, so that the place does not become active half built.
        root.SetActive(false);
        var place = root.Add<BGModel>();
        place.Layout = layout;
        AddWalls(place);

        // Offsets the sky's parent so that the sky rests exactly at the horizon. With walls 10
        // deep, Horizon is 5 + 9 = 14, the parent is at -1 and the sky at -1 + 15 = 14; BGModel's
        // 15.9 takes it to 14.9.
        var horizon = new SceneObject("Horizon", root) { Position = new Vector3(0, 0, Horizon - SkyRestZ) };
        place.skyRoot = new SceneObject("Sky", horizon) { Position = new Vector3(0, 0, SkyRestZ) };
        // Depth 0, unlike the far range, because the parent already stands at the horizon.
        AddStrip(place.skyRoot, "sky", .9f, tile => AddRange(tile, "sky", SortingLayers.Sky, 0, 44).Beyond = 2400);
        AddStrip(root, "far", .7f, tile => AddRange(tile, "far", SortingLayers.FarRange, Horizon, 63));
        AddStrip(root, "ground", 0, FillGroundTile);
        foreach (var drifting in layout.Drift) SetAdrift(root, drifting);

        // Behind the fighters, whom it would wash out.
        Add<ViewPiece>(root, "light", SortingLayers.Character).Order = Facing.OrderOf(FarWall);
        foreach (var front in layout.Front)
        {
            var piece = Add<ViewPiece>(root, front.Picture, SortingLayers.FrontLeaves);
            (piece.Foot, piece.Size, piece.Hangs) = (new Vector2(front.X, front.Y), front.Size ?? 1, front.Hangs);
        }
        root.SetActive(true);
        return root;
    }

    void AddWalls(BGModel place)
    {
        var (width, depth) = layout.Walls;
        place.trColliderRoot = new SceneObject("Walls", place.Object);
        // The inner face lies on the boundary: for a width of 40 the centre is at -28 and the face
        // at -20. The extra length makes the walls overlap at the corners, leaving no gap.
        place.boundaryCollLeft = AddWall("Left", -(width + WallThickness) / 2, 0, WallThickness, depth + 2 * WallThickness);
        place.boundaryCollRight = AddWall("Right", (width + WallThickness) / 2, 0, WallThickness, depth + 2 * WallThickness);
        place.boundaryCollUp = AddWall("Up", 0, (depth + WallThickness) / 2, width + 2 * WallThickness, WallThickness);
        place.boundaryCollDown = AddWall("Down", 0, -(depth + WallThickness) / 2, width + 2 * WallThickness, WallThickness);

        BoxCollider AddWall(string name, float x, float z, float sizeX, float sizeZ)
        {
            var wall = new SceneObject(name, place.trColliderRoot) { Position = new Vector3(x, 0, z) }.Add<BoxCollider>();
            wall.Layer = BattleLayers.Wall;
            wall.Size = new Vector3(sizeX, WallHeight, sizeZ);
            return wall;
        }
    }

    void AddStrip(SceneObject parent, string picture, float follow, Action<SceneObject> makeTile)
    {
        var scroller = new SceneObject($"Strip {picture}", parent).Add<BGScroller>();
        scroller.TileXSize = layout.PictureOf(picture).Size.X * UnitSize;
        scroller.camFollow = follow;
        // Parallax moves this inner object and not the strip, whose own position BGScroller needs
        // as the fixed reference for the camera's travel. The ground's tiles hang directly from
        // the strip.
        if (follow > 0) scroller.trFollowSource = new SceneObject("Follow", scroller.Object);
        scroller.MakeTile = makeTile;
    }

    void SetAdrift(SceneObject root, PlaceLayout.Drifting drifting)
    {
        // A layer below Shadow counts as background in BGModel, so these pieces change order
        // together with the strips.
        var piece = Put(root, drifting.Picture, new Vector3(drifting.X, 0, drifting.Z) * UnitSize, drifting.Size ?? 1, SortingLayers.Shadow - 1);
        // Reach is half of the walls' width plus the picture's: for 40 and 4 it is 22, so the
        // piece wraps from 22 right of the camera to 22 left of it.
        var mover = piece.Object.Add<BGMover>();
        // Out of sight at both ends.
        (mover.moveSpeed, mover.Reach) = (drifting.Speed * UnitSize, (layout.Walls.Width + piece.Picture.Size.X * piece.Object.Scale.X * UnitSize) / 2);
    }

    static Picture GroundOf(PlaceLayout layout)
    {
        var ground = layout.PictureOf("ground");
        // Set on the picture itself, before the caller reads its size or has it loaded.
        ground.IsForeshortened = true;
        return ground;
    }

    void FillGroundTile(SceneObject tile)
    {
        var size = GroundOf(layout).Size * UnitSize;
        // Only reported; the tile is still built with the ground it has.
        if (size.Y < layout.Walls.Depth) Log.Error($"The ground of {layout.Folder} is {size.Y} deep, its walls {layout.Walls.Depth}.");
        // A ground piece extends toward the viewer from its far edge, so half its depth centres it
        // on z = 0.
        AddGround("ground", 0, size.Y / 2);
        AddGround("verge_far", 1, Horizon);
        // Its far edge lies 2.4 inside the near wall, and order 1 draws it over the ground. With
        // FarWall 5 that is z = -2.6.
        AddGround("verge_near", 1, NearWallRow * UnitSize - FarWall).IsExtended = true;
        AddRange(tile, "near", SortingLayers.Character, Horizon, 87).Order = Facing.OrderOf(Horizon);

        foreach (var prop in layout.Props)
        {
            // Depth counts outward from a wall and its sign picks which: with FarWall 5, a depth
            // of 50 gives z = 6 and -50 gives -6.
            var foot = new Vector3(prop.X * UnitSize, 0, prop.Depth * UnitSize + MathF.CopySign(FarWall, prop.Depth));
            Stand(tile, prop.Picture, foot, prop.Size ?? 1);
            if (prop.Lamp is { } lamp) Put(tile, "lamplight", foot + new Vector3(lamp, 0, -20) * UnitSize, 1, SortingLayers.Shadow + 1);
        }
        Scatter(tile, size.X);

        GroundPiece AddGround(string picture, int order, float farEdge)
        {
            var piece = Add<GroundPiece>(tile, picture, SortingLayers.Floor);
            (piece.Order, piece.Shift, piece.Object.Position) = (order, layout.Shift, new Vector3(0, 0, farEdge));
            return piece;
        }
    }

    /// <summary>Uses a low-discrepancy sequence: evenly spread without a visible grid, and the same in every tile.</summary>
    void Scatter(SceneObject tile, float width)
    {
        // Runs on across the kinds; restarting it would put the props of each kind on the same
        // spots.
        int index = 0;
        foreach (var kind in layout.Scatter)
        {
            for (int i = 0; i < kind.Count; i++)
            {
                index++;
                // For index 1, x is .255 of the tile's width, across is .14 and size is .953. The
                // ranges are -.5 to .5, -1 to 1 and .8 to 1.2.
                float x = index * .7548777f % 1 - .5f, across = index * .5698403f % 1 * 2 - 1, size = .8f + index * .381966f % 1 * .4f;
                // The sign picks the side and the magnitude runs from lane to wall: across .14
                // with FarWall 5 gives z = 3.28. The lane stays free only while FarWall is at
                // least Lane.
                float z = MathF.CopySign(float.Lerp(Lane, FarWall, MathF.Abs(across)), across);
                var prop = Stand(tile, kind.Picture, new Vector3(x * width, 0, z), kind.Size * size);
                if (kind.Shakes) AddShaking(prop.Object);
            }
        }
    }

    static void AddShaking(SceneObject prop)
    {
        var trigger = prop.Add<SphereTrigger>();
        trigger.Radius = ShakeReach;
        trigger.LooksFor = BattleLayers.Hero | BattleLayers.Enemy | BattleLayers.AttackArea;
        // Must follow Put, because InteractiveObject takes the scale it finds on creation as the
        // one to return to.
        prop.Add<InteractiveObject>();
    }

    PropPiece Stand(SceneObject tile, string picture, Vector3 foot, float size)
    {
        const float shadowPictureWidth = 300, shadowShift = .1f;
        var prop = Put(tile, picture, foot, size, SortingLayers.Character);
        prop.Order = Facing.OrderOf(foot.Z);
        // A shadow width of 150 at size 2 gives 300: the shadow picture is drawn at scale 1 and
        // shifted .6 to the right.
        float shadow = ShadowWidthOf(prop.Picture) * size;
        if (shadow > 0)
            Put(tile, "shadow", foot + new Vector3(shadow * shadowShift * UnitSize, 0, 0), shadow / shadowPictureWidth, SortingLayers.Shadow);
        return prop;
    }

    PropPiece Put(SceneObject tile, string picture, Vector3 position, float size, int layer)
    {
        var piece = Add<PropPiece>(tile, picture, layer);
        (piece.Object.Position, piece.Object.Scale) = (position, new Vector3(size));
        return piece;
    }

    RangePiece AddRange(SceneObject tile, string picture, int layer, float z, float below)
    {
        var range = Add<RangePiece>(tile, picture, layer);
        (range.Object.Position, range.Shift, range.Below) = (new Vector3(0, 0, z), layout.Shift, below);
        return range;
    }

    T Add<T>(SceneObject parent, string picture, int layer) where T : PlacePiece, new()
    {
        var piece = new SceneObject(picture, parent).Add<T>();
        (piece.Picture, piece.SortingLayer) = (layout.PictureOf(picture), layer);
        return piece;
    }

    /// <summary>The drawing's "data-shadow" attribute; 0 without one.</summary>
    float ShadowWidthOf(Picture picture)
    {
        // A picture that the library lacks gives 0 and is not remembered, so it is looked up again
        // next time.
        if (shadowWidths.TryGetValue(picture, out float width) || !Loop.Current.Rendering.Pictures.Has(picture.Name)) return width;
        using var drawing = Loop.Current.Content.Open(Recolouring.FileOf(PictureLibrary.FileOf(picture.Name, out _)));
        string text = DrawingFile.Read(drawing, withGroups: false).Data.GetValueOrDefault("shadow", "0");
        return shadowWidths[picture] = float.Parse(text, CultureInfo.InvariantCulture);
    }
}
