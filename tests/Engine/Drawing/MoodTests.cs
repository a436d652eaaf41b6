/*
 * Checks how drawings are recoloured for a time of day or a later lap. The first test feeds a
 * small drawing and mood to Recolouring directly; the others ask the loop's own content for names
 * with a ~ in them, such as coast~dusk, and compare these with the plain ones.
 */
using System.Text.Json;

namespace Thornvale.Engine.Tests.Drawing;

public sealed class MoodTests : LoopTest
{
    const string Night = """
        { "strength": 1, "dim": 1, "sun": 0.3, "blush": 0, "lamps": 2, "colours": ["#000010", "#202060"], "pairs": { "#ff0000": "#c00000" } }
        """;

    const string Drawing = """
        <svg xmlns="http://www.w3.org/2000/svg"><defs><linearGradient id="brass"><stop offset="0" stop-color="#ffe0a0" stop-opacity="0.4"/></linearGradient></defs>
        <g id="lamp"><path fill="#fff0c0" stroke="url(#brass)"/></g><g id="post"><path fill="#ff0000" stroke="url(#brass)"/></g></svg>
        """;

    [Fact]
    public void Lamps_burn_on_though_they_share_a_paint_with_what_grows_dark()
    {
        // Splitting at "<g " leaves the gradients in lines[0], the lamp in lines[1] and the post
        // in lines[2].
        string[] lines = new Recolouring(JsonDocument.Parse(Night).RootElement).Paint(Drawing).Split("<g ");
        // Both groups share the gradient brass. The lamp gets a copy, brasslit, and keeps its
        // fill, while the post's red is swapped by "pairs".
        Assert.Contains("fill=\"#fff0c0\" stroke=\"url(#brasslit)\"", lines[1]);
        Assert.Contains("fill=\"#c00000\" stroke=\"url(#brass)\"", lines[2]);
        // The copy keeps its colour and has its opacity doubled by "lamps": 0.4 * 2 = 0.8.
        Assert.Contains("stop-color=\"#ffe0a0\" stop-opacity=\"0.8\"", lines[0]);
        // The gradient left to the post must have changed, or it would still be found here.
        Assert.DoesNotContain("stop-color=\"#ffe0a0\" stop-opacity=\"0.4\"", lines[0]);
    }

    [Fact]
    public void Every_region_has_its_times_of_day_in_the_same_sizes()
    {
        var pictures = Loop.Rendering.Pictures;
        var drawings = Recolouring.ListDrawings(Loop.Content).ToHashSet();
        foreach (string region in (string[])["forest", "coast", "desert", "snow", "swamp", "volcano"])
            Assert.All(["dawn", "sunset", "dusk"], time => Assert.Contains($"art/places/{region}~{time}/sky.svg", drawings));
        // A recoloured picture has to fit where the plain one stood.
        Assert.Equal(pictures.Get("places/coast/sky").Size, pictures.Get("places/coast~dusk/sky").Size);
        // A known mood in the name isn't enough: the drawing behind it must exist.
        Assert.False(pictures.Has("places/coast~dusk/nowhere"));
    }

    [Fact]
    public void Beasts_of_a_later_lap_move_as_those_of_the_first()
    {
        var (first, later) = (Loop.Figures.Get("monsters/mole"), Loop.Figures.Get("monsters~2/mole"));
        // Two empty lists would be equal too.
        Assert.NotEmpty(first.Motions);
        Assert.Equal(first.Motions.Select(static motion => motion.Name), later.Motions.Select(static motion => motion.Name));
        Assert.True(Loop.Rendering.Pictures.Has("figures/monsters~2/mole#head"));
    }
}
