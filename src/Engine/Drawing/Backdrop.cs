using System.Globalization;
using System.Text.Json;
using Thornvale.Engine.Figures;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Drawing;

/// <summary>
/// A landscape without ends around a camera: sky and ranges that pass slowly, ground, things standing on it, light, and leaves near
/// the eye. What stands where comes from the "layout.json" beside its drawings.
/// </summary>
public sealed class Backdrop : Component
{
    /// <summary>Drawn behind and before all that stands on the ground.</summary>
    public const int Behind = -100, Before = 100;

    /// <summary>The landscape repeats after so many units of its drawings.</summary>
    const float Round = 2048;

    readonly List<(SceneObject Thing, float X)> things = [];

    /// <summary>Who looks at it. The landscape goes on wherever this camera goes.</summary>
    public Camera Camera { get; set; } = null!;

    /// <param name="place">The folder of its drawings below content/art: "places/forest", or "places/forest~evening" in a <see cref="Mood"/>.</param>
    public Backdrop Show(string place, Camera camera)
    {
        Camera = camera;
        foreach (var (thing, _) in things) thing.DestroyNow();
        things.Clear();

        var pictures = Object.Loop.Scenery.Pictures;
        Strip("sky", -8, 27, .62f, .1f);
        Strip("far", -7, 39, .62f, .3f);
        Add(new SceneObject("ground", Object).Add<Ground>(), -6).Picture = pictures.Get($"{place}/ground");
        Strip("near", -5, 55, .633f, 1);

        using var layout = JsonDocument.Parse(Object.Loop.Content.ReadText(Mood.FileOf($"art/{place}/layout.json")));
        foreach (var prop in layout.RootElement.GetProperty("props").EnumerateArray()) Stand(prop);
        var light = Add(new SceneObject("light", Object).Add<Pane>(), Before);
        light.Picture = pictures.Get($"{place}/light");
        light.Paint = Paint.Plain with { Glow = 1 };
        foreach (var leaf in layout.RootElement.GetProperty("front").EnumerateArray())
        {
            var pane = Add(new SceneObject("front", Object).Add<Pane>(), Before + 1);
            pane.Picture = pictures.Get($"{place}/{leaf.GetProperty("picture").GetString()}");
            pane.Size = Number(leaf, "size", 1);
            pane.Foot = new Vector2(Number(leaf, "x", 0), Number(leaf, "y", 0));
            pane.Hangs = leaf.TryGetProperty("hangs", out var hangs) && hangs.GetBoolean();
        }
        Follow();
        return this;

        void Strip(string name, int layer, float below, float size, float pace)
        {
            var strip = Add(new SceneObject(name, Object).Add<Strip>(), layer);
            strip.Picture = pictures.Get($"{place}/{name}");
            (strip.Below, strip.Size, strip.Pace) = (below, size, pace);
        }

        void Stand(JsonElement prop)
        {
            string name = $"{place}/{prop.GetProperty("picture").GetString()}";
            float x = Number(prop, "x", 0), depth = Number(prop, "depth", 0), size = Number(prop, "size", 1);
            var thing = Thing(pictures.Get(name), x, depth, size, 0);
            thing.Order = Facing.OrderOf(depth * Scenery.UnitSize);

            using var drawing = Object.Loop.Content.Open(Mood.FileOf(PictureLibrary.FileOf(name, out _)));
            if (float.TryParse(DrawingFile.Read(drawing, withGroups: false).Data.GetValueOrDefault("shadow"), CultureInfo.InvariantCulture, out float shade) && shade > 0)
                Thing(pictures.Get($"{place}/shadow"), x + shade * size * .1f, depth, size * shade / 300, -3);
            if (prop.TryGetProperty("lamp", out var lamp)) Thing(pictures.Get($"{place}/lamplight"), x + lamp.GetSingle(), depth - 20, 1, -2);
        }

        Sprite Thing(Picture picture, float x, float depth, float size, int layer)
        {
            var thing = new SceneObject(picture.Name, Object) { Position = new Vector3(x, 0, depth) * Scenery.UnitSize, Scale = new Vector3(size) };
            things.Add((thing, x * Scenery.UnitSize));
            var sprite = Add(thing.Add<Sprite>(), layer);
            sprite.Picture = picture;
            sprite.FacesCamera = true;
            return sprite;
        }

        static T Add<T>(T visual, int layer) where T : Visual
        {
            visual.SortingLayer = layer;
            return visual;
        }

        static float Number(JsonElement element, string name, float otherwise) =>
            element.TryGetProperty(name, out var value) ? value.GetSingle() : otherwise;
    }

    protected override void LateUpdate() => Follow();

    /// <summary>What was left behind on one side comes again on the other.</summary>
    void Follow()
    {
        const float round = Round * Scenery.UnitSize;
        float eye = Camera.Object.WorldPosition.X - Object.WorldPosition.X;
        foreach (var (thing, x) in things)
        {
            float now = x + MathF.Round((eye - x) / round) * round;
            if (thing.Position.X != now) thing.Position = thing.Position with { X = now };
        }
    }

    static Matrix4x4 ViewSpace { get; } = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, Scenery.ViewSize.X, 0, Scenery.ViewSize.Y, -1, 1);

    /// <summary>Seen from above, repeated to both sides.</summary>
    sealed class Ground : Visual
    {
        /// <summary>How far beyond the middle its far edge lies, in units of the drawing.</summary>
        public const float FarEdge = 690;

        public Picture Picture { get; set; } = null!;

        protected internal override void Draw(DrawList list, Camera camera)
        {
            float eye = camera.Object.WorldPosition.X / Scenery.UnitSize, wide = Picture.Size.X;
            var flat = Matrix4x4.CreateScale(Scenery.UnitSize) * Matrix4x4.CreateFromQuaternion(Turn.FromAngles(90, 0, 0)) * Object.World;
            // The view is narrower than a tile, so two are enough.
            float first = MathF.Floor((eye - wide / 2) / wide) * wide;
            for (int i = 0; i < 2; i++)
                list.Draw(Picture, flat, new Vector2(first + i * wide, FarEdge - Picture.Size.Y), new Vector2(first + (i + 1) * wide, FarEdge), Paint.Plain);
        }
    }

    /// <summary>A range that stands where the ground ends and passes at a pace of its own.</summary>
    sealed class Strip : Visual
    {
        public Picture Picture { get; set; } = null!;

        /// <summary>How far its foot reaches below the far edge of the ground, in units of the view.</summary>
        public float Below { get; set; }

        public float Size { get; set; }
        public float Pace { get; set; }

        protected internal override void Draw(DrawList list, Camera camera)
        {
            float eye = camera.Object.WorldPosition.X;
            var edge = camera.ToView(new Vector3(eye, Object.WorldPosition.Y, Ground.FarEdge * Scenery.UnitSize));
            var size = Picture.Size * Size;
            float left = -(eye / Scenery.UnitSize * Pace * Size) % size.X;
            if (left > 0) left -= size.X;
            var before = list.Projection;
            list.Projection = ViewSpace;
            for (; left < Scenery.ViewSize.X; left += size.X)
                list.Draw(Picture, Matrix4x4.Identity, new Vector2(left, edge.Y - Below), new Vector2(left + size.X, edge.Y - Below + size.Y), Paint.Plain);
            list.Projection = before;
        }
    }

    /// <summary>Fixed to the view: the light over it, or leaves that stand or hang before the eye.</summary>
    sealed class Pane : Visual
    {
        public Picture Picture { get; set; } = null!;
        public Paint Paint { get; set; } = Paint.Plain;

        /// <summary>From the upper left of the view; all of it for the light.</summary>
        public Vector2? Foot { get; set; }

        public float Size { get; set; } = 1;
        public bool Hangs { get; set; }

        protected internal override void Draw(DrawList list, Camera camera)
        {
            var before = list.Projection;
            list.Projection = ViewSpace;
            var (min, size) = (Vector2.Zero, Scenery.ViewSize);
            if (Foot is { } foot)
            {
                size = Picture.Size * Size;
                min = new Vector2(foot.X - size.X / 2, Scenery.ViewSize.Y - foot.Y - (Hangs ? size.Y : 0));
            }
            list.Draw(Picture, Matrix4x4.Identity, min, min + size, Paint);
            list.Projection = before;
        }
    }
}
