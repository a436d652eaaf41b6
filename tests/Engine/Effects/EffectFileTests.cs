/*
 * Makes each effect in the real content, and those listed in kin.txt, then draws one frame with
 * all of them, so that mistakes in files and missing pictures come out as logged errors.
 */
namespace Thornvale.Engine.Tests.Effects;

public sealed class EffectFileTests : LoopTest
{
    /// <summary>A broken file logs an error with its line, which fails the test.</summary>
    [Fact]
    public void Every_file_makes_an_effect_from_pictures_that_exist()
    {
        var files = ContentFolder.Default.List("effects", ".effect");
        var kin = ContentRows.Read("effects/kin.txt", ContentFolder.Default.ReadText("effects/kin.txt"));
        Assert.NotEmpty(files);
        Loop.Rendering.Screen = new Counter();
        New("eye").Add<Camera>();
        // Cuts folder and ending off: "effects/a/b.effect" becomes "a/b".
        foreach (string file in files) Loop.Effects.Make(file["effects/".Length..^".effect".Length]);
        // These effects have no file of their own name in the list above; the first word of a row
        // is what they are made by.
        foreach (var row in kin) Loop.Effects.Make(row.Words[0]);
        Step();
    }
}
