/*
 * Measures a word with and without a soft hyphen, as the distance between the first and the last
 * pen position of a label, and expects the same width.
 */
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Engine.Screens;

namespace Thornvale.Engine.Raylib.Tests;

public class KerningTests
{
    [Fact]
    public void A_soft_hyphen_leaves_the_letters_beside_it_where_they_are()
    {
        using var loop = new Loop();
        loop.Rendering.Glyphs = Typefaces.ForMeasuring();
        Assert.Equal(WidthOf("Mondtropfen"), WidthOf("Mond\u00ADtropfen"));
    }

    static float WidthOf(string text)
    {
        var label = Canvas.Make("Canvas").Object.Add<Label>();
        label.Text = text;
        return label.PenAt(text.Length).X - label.PenAt(0).X;
    }
}
