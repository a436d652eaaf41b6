namespace Thornvale.Engine.Raylib;

/// <summary>
/// The order in which an empty cache is filled, as folders below the content folder, with or without a mood (forest~dusk). All other art
/// follows last.
/// </summary>
/// <param name="First">Rasterised before the first frame.</param>
/// <param name="Next">Rasterised in the background, one folder after the other.</param>
public sealed record ArtOrder(IReadOnlyList<string> First, IReadOnlyList<string> Next)
{
    public static readonly ArtOrder AllFirst = new(["art", "figures"], []);

    /// <summary>Null shows no progress.</summary>
    public ProgressLook? Progress { get; init; }
}

/// <summary>The pictures that show the progress before the first frame. There is no text, because the language is not known yet.</summary>
/// <param name="Emblem">Drawn on the frame, above the bar.</param>
public sealed record ProgressLook(string Frame, string Emblem, string Track, string Bar);
