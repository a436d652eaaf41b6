/*
 * Outlines the UI element under the pointer with four thin images and describes it in a line of
 * text. Created builds both on a canvas of their own, which starts hidden. Update toggles that
 * canvas and, while it runs, finds the element, describes it and moves the edges around it.
 */
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Input;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>A developer overlay that names the class, element and template line under the pointer. F1 toggles it.</summary>
public sealed class Inspector : Component
{
    const float Line = 2;
    static readonly Color Mark = new(1, .3f, .9f);

    readonly Image[] edges = new Image[4];
    Canvas canvas = null!;
    Label words = null!;

    public static Inspector Install() => new SceneObject("Inspector").Add<Inspector>();

    /// <summary>"PopupShop &gt; CellItem imgItem, &lt;Image&gt; in content/screens/CellItem.xml:12".</summary>
    public static string Describe(SceneObject element)
    {
        string classes = "";
        // Climbs until an object has no Rect and puts each name in front, so the outermost class
        // comes first. Comparing assemblies leaves out the engine's own components.
        for (var node = element; node?.Rect is not null; node = node.Parent)
            foreach (var component in node.ComponentList)
                if (component.GetType().Assembly != typeof(Component).Assembly) classes = component.GetType().Name + (classes.Length > 0 ? " > " + classes : "");
        string place = element.Rect?.Source is { } part ? $"<{part.Source.Tag}> in content/{part.Source.File}:{part.Source.Line}" : "made by code";
        return $"{classes} {element.Name}, {place}".TrimStart();
    }

    protected override void Created()
    {
        canvas = Canvas.Make("Inspector", Object);
        canvas.Order = int.MaxValue;
        canvas.IsOnTop = true;
        for (int i = 0; i < edges.Length; i++)
        {
            var edge = new SceneObject("Edge", canvas.Object);
            edge.Add<Rect>();
            edges[i] = edge.Add<Image>();
            edges[i].Color = Mark;
        }
        var plate = new SceneObject("Words", canvas.Object);
        plate.Add<Rect>().Stretch(Vector2.Zero, Vector2.UnitX, new Vector2(8, 8), new Vector2(-8, 68));
        words = plate.Add<Label>();
        words.FontSize = 20;
        // Descriptions contain tags such as <Image>, which must appear as text.
        words.HasMarkup = false;
        words.Edge = Color.Black;
        canvas.Object.SetActive(false);
    }

    protected override void Update()
    {
        // This component sits on the canvas's parent, so hiding the canvas does not stop it from
        // seeing the key.
        if (Object.Loop.Keys.WasPressed(Key.Inspect)) canvas.Object.SetActive(!canvas.Object.IsActiveSelf);
        if (!canvas.IsRunning) return;

        // Ignoring its own canvas keeps the overlay from finding itself.
        var found = Object.Loop.Touches.FindSeen(Object.Loop.Pointers.Position, ignored: canvas);
        words.Text = found is null ? "" : Describe(found);
        // With nothing found the area is empty, and so is each edge.
        var area = found?.Rect?.InWorld ?? default;
        Place(0, area.Min, new Vector2(area.Max.X, area.Min.Y + Line));
        Place(1, new Vector2(area.Min.X, area.Max.Y - Line), area.Max);
        Place(2, area.Min, new Vector2(area.Min.X + Line, area.Max.Y));
        Place(3, new Vector2(area.Max.X - Line, area.Min.Y), area.Max);
    }

    /// <summary>
    /// Both anchors are zero, so the corners are plain offsets: an area from (100, 50) to (300, 90)
    /// gets edge 0 from (100, 50) to (300, 52).
    /// </summary>
    void Place(int edge, Vector2 from, Vector2 to) => edges[edge].Object.Rect!.Stretch(Vector2.Zero, Vector2.Zero, from, to);
}
