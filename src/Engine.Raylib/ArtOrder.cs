namespace Thornvale.Engine.Raylib;

/// <summary>
/// The order in which an empty cache is filled, as folders below the content folder, with or without a mood (forest~evening). All other art
/// follows last.
/// </summary>
/// <param name="First">Rasterised before the first frame.</param>
/// <param name="Next">Rasterised in the background, one folder after the other.</param>
public sealed record ArtOrder(IReadOnlyList<string> First, IReadOnlyList<string> Next)
{
    public static readonly ArtOrder AllFirst = new(["art", "figures"], []);
}
