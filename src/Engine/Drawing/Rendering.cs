using Thornvale.Engine.Objects;
using Thornvale.Engine.Space;

namespace Thornvale.Engine.Drawing;

/// <summary>Presents the cameras' draw lists in a window. A loop without a window has none.</summary>
public interface IScreen
{
    /// <summary>Width and height of the game's view in pixels of the window.</summary>
    Vector2 ViewPixels { get; }

    /// <summary>A list to be filled with the scenery alone, when the window wants a new picture for its margins; else null.</summary>
    DrawList? MarginList => null;

    /// <summary>Asks for that picture at once, because the scenery is another.</summary>
    void RenewMargins() { }

    /// <summary>Draws the cameras' lists in the given order.</summary>
    /// <returns>False if pictures were missing. They are loaded now, and the lists must be rebuilt.</returns>
    bool TryShow(IReadOnlyList<Camera> cameras);
}

/// <summary>The cameras and visuals of a loop.</summary>
public sealed class Rendering
{
    /// <summary>The game's view: portrait 9:16 in any window.</summary>
    public static readonly Vector2 ViewSize = new(720, 1280);

    public static readonly Area View = new(Vector2.Zero, ViewSize);

    /// <summary>The default world units per unit of a drawing.</summary>
    public const float UnitSize = .01f;

    public static readonly Layers WorldLayer = Layers.Named("World");
    public static readonly Layers EffectLayer = Layers.Named("Effects");
    public static readonly Layers ScreenLayer = Layers.Named("Screen");

    /// <summary>The layer that stays visible when all cameras are off.</summary>
    public static readonly Layers TopLayer = Layers.Named("Top");

    /// <summary>The number of frames after which everything is drawn, also under the cover, so that the pictures there stay loaded.</summary>
    public const int WholeEvery = Loop.FramesPerSecond;

    readonly Timing.GameTime time;
    readonly List<Visual> visuals = []; // sorted for drawing
    readonly List<Camera> cameras = [];
    readonly List<Camera> drawing = [];
    Camera? topCamera;
    (Camera Camera, Visual Visual)? cover; // the topmost visual that hid all below it when it was last drawn
    int drawnWhole; // the last frame in which everything was drawn
    int added; // how many visuals ever were

    internal Rendering(Storage.ContentFolder? content, Timing.GameTime time) => (Pictures, this.time) = (new PictureLibrary(content), time);

    public IPictureSource Pictures { get; set; }
    public IGlyphSource Glyphs { get; set; } = new BlankGlyphs();
    public IScreen? Screen { get; set; }

    /// <summary>Shown in the window's margins instead of the world, for scenes that have none.</summary>
    public Picture? MarginPicture { get; set; }

    public IReadOnlyList<Camera> Cameras => cameras;

    /// <summary>Sees only <see cref="TopLayer"/>, and is drawn after all others.</summary>
    internal Camera TopCamera
    {
        get
        {
            if (topCamera != null) return topCamera;
            topCamera = new SceneObject("Top camera").Add<Camera>();
            topCamera.Sees = TopLayer;
            topCamera.Depth = float.MaxValue;
            return topCamera;
        }
    }

    internal IReadOnlyList<Visual> Visuals => visuals;

    /// <summary>Everything was drawn for this frame, also under the cover.</summary>
    public bool IsWhole { get; private set; }

    /// <summary>Loads a picture in the background.</summary>
    /// <param name="scale">Relative to its natural size.</param>
    public void Prepare(string picture, float scale = 1)
    {
        if (Screen is null) return;
        Pictures.Get(picture).Prefetch(scale * PixelsPerUnit);
        Pictures.LoadAhead();
    }

    float PixelsPerUnit => Screen!.ViewPixels.X / ViewSize.X;

    /// <returns>Its place in scene order.</returns>
    internal int Add(Visual visual)
    {
        visuals.Add(visual);
        return ++added;
    }

    internal void Remove(Visual visual) => visuals.RemoveSame(visual);
    internal void Add(Camera camera) => cameras.Add(camera);
    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Draw()
    {
        if (Screen is null) return;
        drawing.Clear();
        foreach (var camera in cameras)
            if (camera is { IsOn: true, Host: null }) drawing.Add(camera);
        visuals.Sort(static (a, b) => a.CompareTo(b));
        drawing.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Id.CompareTo(b.Id));
        // Newly loaded pictures may lead to requests for further ones.
        for (int tries = 0; tries < 4; tries++)
        {
            IsWhole = time.Frame - drawnWhole >= WholeEvery;
            if (IsWhole) drawnWhole = time.Frame;
            DrawLists();
            if (Screen.MarginList is { } margins) DrawMargins(margins);
            if (Screen.TryShow(drawing)) return;
        }
    }

    /// <summary>PERF: leaves out what lies under an opaque screen.</summary>
    void DrawLists()
    {
        if (!IsWhole && cover is not null && TryDrawFrom(cover)) return;
        if (TryDrawFrom(null)) TryDrawFrom(cover);
    }

    /// <returns>False if nothing hides what is below the first visual.</returns>
    bool TryDrawFrom((Camera Camera, Visual Visual)? first)
    {
        cover = null;
        bool isHidden = first is not null;
        for (int i = 0; i < drawing.Count; i++)
        {
            var (camera, list) = (drawing[i], drawing[i].List);
            list.Layer = i;
            bool isFirst = ReferenceEquals(camera, first?.Camera);
            isHidden &= !isFirst;
            if (isHidden) list.Clear();
            else Draw(camera, list, isSceneryOnly: false, isFirst ? first?.Visual : null);
        }
        return cover is not null;
    }

    void DrawMargins(DrawList list)
    {
        list.Clear();
        if (MarginPicture is { } picture)
        {
            list.Projection = Matrix4x4.Identity;
            list.Pixels = Screen!.ViewPixels;
            list.Draw(picture, Matrix4x4.Identity, new Area(-Vector2.One, Vector2.One), Paint.Plain);
            list.Close();
        }
        // A lifted camera looks past the lower edge of the place.
        else if (drawing.Find(static camera => camera is { FieldOfView: > 0, Shift.Y: < 1 }) is { } world) Draw(world, list, isSceneryOnly: true);
    }

    /// <param name="first">Leaves out what is sorted below it.</param>
    void Draw(Camera camera, DrawList list, bool isSceneryOnly, Visual? first = null)
    {
        var layers = camera.Sees;
        foreach (var guest in cameras)
            if (guest.IsOn && ReferenceEquals(guest.Host, camera)) layers |= guest.Sees;

        list.Clear();
        list.Pixels = Screen!.ViewPixels;
        list.Projection = camera.ViewProjection;
        for (int i = 0; i < visuals.Count; i++)
        {
            var visual = visuals[i];
            if (!visual.Layer.Meets(layers) || isSceneryOnly && !visual.IsScenery || first is not null && !ReferenceEquals(visual, first)) continue;
            first = null;
            int covers = list.Covers;
            try
            {
                visual.Draw(list, camera);
            }
            catch (Exception error)
            {
                Log.Error($"Drawing {visual}", error);
            }
            if (list.Covers > covers && !isSceneryOnly) cover = (camera, visual);
        }
        list.Close();
    }
}

/// <summary>Fixed-width glyphs, so that layouts can be tested without fonts.</summary>
public sealed class BlankGlyphs : IGlyphSource
{
    public string Language { get; set; } = "";

    /// <summary>Set it lower to simulate a system without fonts for some scripts.</summary>
    public int LastLetter { get; init; } = int.MaxValue;

    public bool Has(int letter) => letter <= LastLetter;
    public float Kern(int left, int right, FontStyle style) => 0;
    public (float Above, float Below) LineOf(FontStyle style) => (style.Size * .95f, style.Size * .25f);
    public Glyph Get(int letter, FontStyle style) => new(style.Size * (letter < 0x1100 ? .55f : 1), Vector2.Zero, null);
    public Glyph GetEdge(int letter, FontStyle style, float width) => Get(letter, style);
}
