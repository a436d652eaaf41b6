namespace Thornvale.Engine.Raylib.Letters;

public static class Typefaces
{
    /// <summary>Loads the game's typeface ahead of its first use. Thread-safe.</summary>
    public static void Prepare() => InterFont.Get(FontWeight.Bold);

    /// <summary>Glyph metrics for a loop without a window. Text can be measured but not drawn.</summary>
    public static IGlyphSource ForMeasuring() => new GlyphCache(pages: null, static () => 1);
}
