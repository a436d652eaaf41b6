using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>
/// Placeholders for elements that a class needs and its template lacks. They are labelled with their names and stacked at the left edge, so
/// that an unfinished screen can run.
/// </summary>
static class DefaultLooks
{
    const string TrayName = "Missing";

    /// <summary>Limits recursion when a class contains its own kind.</summary>
    const int MaxDepth = 6;

    static int depth;
    static readonly Color Paper = new(.1f, .12f, .3f, .8f);

    public static void Add(Component owner, Scope scope, List<(Scope Scope, Slot Slot)> missing)
    {
        // The tray is made for the first slot that needs an object, so a scope without one gets no
        // empty tray. Slots for records take the owner's own object.
        SceneObject? tray = null;
        foreach (var (of, slot) in missing)
            if (of == scope) slot.Put(owner, slot.HoldsRecords ? owner.Object : Make(slot, tray ??= MakeTray(owner.Object)));
    }

    static SceneObject MakeTray(SceneObject owner)
    {
        var tray = new SceneObject(TrayName, owner);
        var rect = tray.Add<Rect>();
        rect.IsIgnoredByLayout = true;
        rect.Pivot = new Vector2(0, 1);
        rect.Hang(new Vector2(0, 1), new Vector2(8, -8), new Vector2(240, 0));
        var column = tray.Add<Column>();
        column.Spacing = 4;
        rect.Fit = Fit.Height;
        return tray;
    }

    static SceneObject Make(Slot slot, SceneObject tray)
    {
        var type = slot.Wanted;
        // Only concrete classes of the game are built from a template. Engine types, abstract ones
        // and those nested too deeply get the plain box below.
        if (type.Assembly != typeof(Component).Assembly && !type.IsAbstract && !type.IsInterface && depth < MaxDepth)
        {
            depth++;
            var part = Loop.Current.Templates.Build(type.Name, tray, isActive: true, type);
            depth--;
            part.Rect!.Size = new Vector2(240, 120);
            return part;
        }

        var made = new SceneObject(slot.Name, tray);
        made.Add<Rect>().Size = new Vector2(240, 32);
        if (type != typeof(Label)) made.Add<Image>().Color = Paper;
        // A wanted Label shows the name itself; otherwise the text goes on a child that fills the
        // box.
        var words = type == typeof(Label) ? made : new SceneObject("Name", made);
        if (words.Rect is null) words.Add<Rect>().Fill();
        var label = words.Add<Label>();
        label.FontSize = 20;
        label.Text = slot.Name;
        // The slot may want a component that the box does not have yet, and types that cannot be
        // instantiated are passed over.
        if (type != typeof(SceneObject) && type != typeof(Rect) && !type.IsAbstract && !type.IsInterface && Building.ComponentOf(made, type) is null) made.Add(type);
        return made;
    }
}
