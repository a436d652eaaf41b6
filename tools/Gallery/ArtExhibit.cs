/*
 * Lays out SVG drawings in a grid with their names beneath. The exhibit turns the request into a
 * list of picture names and hands it to an ArtSheet, which works out the grid afresh in each Draw
 * from the number of names and the size of the view.
 */
namespace Thornvale.Gallery;

/// <summary>All drawings of a folder on one sheet, or a single one as large as the view.</summary>
public sealed class ArtExhibit : Exhibit
{
    public override IEnumerable<string> Items(ContentFolder content) =>
        content.List("art", ".svg").Select(name => Path.GetDirectoryName(name["art/".Length..])!.Replace('\\', '/')).Distinct();

    public override void Show(Loop loop, ExhibitRequest request)
    {
        // An exact picture wins over a folder. Otherwise the item must match whole parts of the
        // path: "icons" finds "ui/icons/sword" but not "ui/bigicons/sword". The slash added at the
        // end lets a bare file name match too.
        string[] names = loop.Rendering.Pictures.Has(request.Item)
            ? [request.Item]
            : [.. loop.Content.List("art", ".svg").Select(name => name["art/".Length..^".svg".Length])
                .Where(name => $"/{name}/".Contains($"/{request.Item}/"))];
        if (names.Length == 0) throw new ArgumentException($"There is no art called '{request.Item}'. Drawings of figures are shown by 'figure'.");
        new SceneObject("eye").Add<Camera>();
        new SceneObject("sheet").Add<ArtSheet>().Names = names;
    }
}

sealed class ArtSheet : Visual
{
    const float Label = 26, Gap = 12;

    /// <summary>
    /// Must hold at least one name before a frame is drawn, because Draw divides by the number of
    /// columns. Show refuses an empty selection for that reason.
    /// </summary>
    public IReadOnlyList<string> Names { get; set; } = [];

    protected override void Draw(DrawList list, Camera camera)
    {
        var view = Rendering.ViewSize;
        list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Color.Parse("#5F8A45")));

        // Picks the columns that make cells about square. Eight names in a view twice as wide as
        // high give the root of 16, so 4 columns and 2 rows.
        int columns = (int)MathF.Ceiling(MathF.Sqrt(Names.Count * view.X / view.Y));
        int rows = (Names.Count + columns - 1) / columns;
        var cell = view / new Vector2(columns, rows);
        for (int i = 0; i < Names.Count; i++)
        {
            var picture = Loop.Current.Rendering.Pictures.Get(Names[i]);
            // The view's y axis points up, so rows are counted down from the top edge.
            var middle = new Vector2((i % columns + .5f) * cell.X, view.Y - (i / columns + .5f) * cell.Y);
            var room = cell - new Vector2(Gap, Gap + Label);
            // Several drawings are shrunk to fit but never enlarged, so small ones keep their
            // size; a single one grows to fill the room.
            var size = picture.Size * MathF.Min(Names.Count == 1 ? float.MaxValue : 1, MathF.Min(room.X / picture.Size.X, room.Y / picture.Size.Y));
            // Moved up by half the label's height, which leaves the strip at the bottom of the
            // cell to the caption.
            var lower = middle + new Vector2(0, Label / 2) - size / 2;
            list.Draw(picture, Matrix4x4.Identity, new Area(lower, lower + size), Paint.Plain);

            var style = new FontStyle(MathF.Min(20, cell.X / 8));
            Caption.Draw(list, Names[i][(Names[i].LastIndexOf('/') + 1)..], middle - new Vector2(0, cell.Y / 2 - 8), style, Color.White, Color.Parse("#10163C"));
        }
    }
}
