/*
 * Checks picture data and the quads a DrawList makes from it, with no window. Drawing tests fill
 * the list and read back its vertices, which the projection has mapped to -1 to 1; adding 1,
 * halving and multiplying by the view size turns them into units again. xUnit makes a new instance
 * for each case, so the list starts out empty.
 */
namespace Thornvale.Engine.Tests.Drawing;

public sealed class PictureTests : LoopTest
{
    static readonly Vector2 ViewSize = Rendering.ViewSize;

    readonly DrawList list = new() { Projection = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, ViewSize.X, 0, ViewSize.Y, -1, 1) };

    [Fact]
    public void Pictures_know_their_size_pivot_and_borders_without_a_window()
    {
        var pictures = Loop.Rendering.Pictures;
        var button = pictures.Get("interface/pieces/button_gold");
        Assert.Equal((new Vector2(128, 104), new Borders(40, 44, 40, 48)), (button.Size, button.Slice));

        var weapon = pictures.Get("figures/hero/weapon_spear");
        // The pivot is a fraction of the size, so the product is its place in units.
        Assert.Equal(new Vector2(141, 151), Vector2.Round(weapon.Pivot * weapon.Size));

        var head = pictures.Get("figures/hero/hero#head");
        Assert.Equal(new Vector2(368, 354), Vector2.Round(head.Pivot * head.Size));
    }

    [Theory]
    [InlineData("<svg viewBox='0 0 30 20'><g")]
    [InlineData("<!-- was <svg viewBox='0 0 9 9'> -->\n<svg data-note=\"it's > 1\" viewBox='0 0 30 20'/>")]
    public void The_size_of_a_drawing_is_read_from_its_first_tag(string text)
    {
        using var stream = new MemoryStream(System.Text.Encoding.UTF8.GetBytes(text));
        // The first text breaks off after the tag, so the rest can't be needed. The second has an
        // older tag in a comment and a > inside quotes, and neither may mislead the reader.
        Assert.Equal(new Vector2(30, 20), DrawingFile.Read(stream, withGroups: false).Size);
    }

    [Fact]
    public void A_missing_picture_is_reported_once_and_replaced()
    {
        ExpectError("nowhere.svg");
        Assert.False(Loop.Rendering.Pictures.Has("interface/nowhere"));
        Assert.Same(Loop.Rendering.Pictures.Get("interface/nowhere"), Loop.Rendering.Pictures.Get("interface/nowhere"));
    }

    [Theory]
    [InlineData("40,44,40,48", 300, 200, 4, new[] { 0f, 40, 260, 300 })]
    [InlineData("40,44,40,48", 40, 200, 4, new[] { 0f, 20, 20, 40 })] // too narrow for both borders
    [InlineData("30,0,30,0", 300, 50, 2, new[] { 0f, 15, 285, 300 })] // cut sideways only, shown at half its height
    public void Borders_keep_their_size(string slice, float width, float height, int rows, float[] columns)
    {
        var cut = slice.Split(',').Select(part => float.Parse(part, System.Globalization.CultureInfo.InvariantCulture)).ToArray();
        var picture = new Picture("piece", new Vector2(100)) { Slice = new Borders(cut[0], cut[1], cut[2], cut[3]) };
        list.DrawSliced(picture, Matrix4x4.Identity, new Area(0, 0, width, height), Paint.Plain);

        var corners = list.Vertices.ToArray().Select(vertex => new Vector2(vertex.Position.X + 1, vertex.Position.Y + 1) / 2 * ViewSize).ToList();
        // At 300 wide the borders of 40 leave 40 and 260. At 40 wide they would need 80, so both
        // shrink by half to 20 and meet, which is why 20 stands there twice. In the last case half
        // the height halves them: 30 becomes 15.
        Assert.Equal(columns.Distinct(), corners.Select(corner => MathF.Round(corner.X, 2)).Distinct().Order());
        // Four rows mean that the height is cut as well, two that only top and bottom remain.
        Assert.Equal(rows, corners.Select(corner => MathF.Round(corner.Y, 2)).Distinct().Count());
    }

    [Fact]
    public void Batches_end_only_where_page_or_clip_change()
    {
        var piece = new Picture("piece", new Vector2(100));
        list.Draw(piece, Matrix4x4.CreateTranslation(100, 100, 0), Paint.Plain);
        list.Fill(Matrix4x4.Identity, new Area(0, 0, 50, 50), Paint.Plain);
        list.PushClip(new Area(0, 0, 200, 200));
        list.Draw(piece, Matrix4x4.CreateTranslation(100, 100, 0), Paint.Plain);
        list.Draw(piece, Matrix4x4.CreateTranslation(100, 400, 0), Paint.Plain); // outside
        list.PopClip();
        list.Draw(piece, Matrix4x4.CreateTranslation(100, 100, 0), Paint.Plain);
        // Ends the last batch, so that the counts are complete.
        list.Close();
        // The picture and the plain fill share a batch. The clip starts the second, where the quad
        // at height 400 is dropped, and its end starts the third.
        Assert.Equal([2, 1, 1], list.Batches.Select(batch => batch.QuadCount));
    }

    [Theory, InlineData(.125f, 2), InlineData(.5f, 3), InlineData(.9f, 5)]
    public void A_pie_covers_its_share(float share, int quads)
    {
        list.DrawPie(new Picture("ring", new Vector2(100)), Matrix4x4.Identity, new Area(0, 0, 100, 100), share, Paint.Plain);
        float area = 0;
        var corners = list.Vertices;
        for (int i = 0; i < corners.Length; i += 4)
        {
            Vector2 a = At(corners[i]), b = At(corners[i + 1]), c = At(corners[i + 2]);
            // The triangle of a quad's first three corners, by cross product. The sum is right as
            // long as the fourth corner adds no area of its own.
            area += MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;
        }
        // A square's corners make the share by area differ from that by angle, but not at these places.
        Assert.InRange(area / 10_000, share - .02f, share + .02f);
        // A share that needs more quads than this is cut up too finely.
        Assert.InRange(list.QuadCount, 1, quads);

        static Vector2 At(Vertex vertex) => new Vector2(vertex.Position.X + 1, vertex.Position.Y + 1) / 2 * ViewSize;
    }
}
