namespace Thornvale.Engine.Drawing;

public sealed partial class DrawList
{
    /// <summary>Adds a quad of another list.</summary>
    public void Add(int page, Shading shading, in Vertex a, in Vertex b, in Vertex c, in Vertex d) => Append(page, shading, a, b, c, d);
}
