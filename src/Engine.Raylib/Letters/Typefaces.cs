namespace Thornvale.Engine.Raylib.Letters;

public static class Typefaces
{
    /// <summary>Unpacks the game's own ahead of need. Works on any thread.</summary>
    public static void Prepare() => InterFont.Get(FontWeight.Bold);

    /// <summary>Letters as wide as those in the window, for a loop that has none: they can be measured, but not drawn.</summary>
    public static IGlyphSource ForMeasuring() => new GlyphCache(pages: null, static () => 1);
}
