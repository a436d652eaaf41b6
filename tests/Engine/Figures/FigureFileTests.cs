/*
 * Checks the figure files of the content folder and how their reader reports mistakes. The
 * theories take most of their names from folder listings, so a new file is tested without being
 * added here. Each name goes through Loop.Figures.Get, and an error logged while reading fails the
 * test when LoopTest is disposed. The test of mistakes writes its own folder and reads it with a
 * second loop.
 */
using Thornvale.Engine.Figures;

namespace Thornvale.Engine.Tests.Figures;

public sealed class FigureFileTests : LoopTest
{
    /// <summary>
    /// Cuts folder and extension off, so "figures/hero/rapier.figure" is tested as "hero/rapier".
    /// Names that end in "beast" are left out.
    /// </summary>
    public static TheoryData<string> Files =>
        new(ContentFolder.Default.List("figures", ".figure").Select(static file => file["figures/".Length..^".figure".Length]).Where(static name => !name.EndsWith("beast")));

    /// <summary>All monsters except the crystals, the raid's dragon and the scarecrow, which have no normal attack.</summary>
    public static TheoryData<string> Beasts => new(ContentFolder.Default.List("figures/monsters", ".svg")
        .Select(static file => file["figures/".Length..^".svg".Length])
        .Where(static name => !name.StartsWith("monsters/crystal_") && !name.StartsWith("monsters/raid_dragon_") && name != "monsters/scarecrow"));

    /// <summary>A broken file logs an error with its line, which fails the test.</summary>
    [Theory, MemberData(nameof(Files))]
    public void Every_file_makes_a_figure(string name) => Assert.NotEmpty(Loop.Figures.Get(name).Motions);

    /// <summary>
    /// The names come from the drawings, not from the .figure files, so a monster that is merely
    /// drawn must still get all these motions.
    /// </summary>
    [Theory, MemberData(nameof(Beasts))]
    public void Every_drawn_beast_can_fight(string name)
    {
        var figure = Loop.Figures.Get(name);
        foreach (string motion in new[] { "Idle", "Move", "Hurt", "Stun", "Death" }) Assert.True(figure.Has(motion), motion);

        // A crystal's blast is timed by its skill, not by a motion.
        if (name.StartsWith("monsters/crystal_", StringComparison.Ordinal)) Assert.True(figure.Has("Charge"));
        else Assert.Contains(figure.Find("Attack").Events, static e => e.Name == FigureEvents.Hit);
    }

    /// <summary>Costumes are put on by these names: three parts of seven looks, and the tails of all ranks.</summary>
    [Theory, InlineData("rapier"), InlineData("hammer"), InlineData("gatling"), InlineData("spear"), InlineData("crossbow"), InlineData("shan")]
    public void The_fox_has_his_whole_wardrobe(string weapon)
    {
        var worn = Loop.Figures.Get("hero/" + weapon).Skins.ToHashSet();
        // Gives 7 looks times 3 parts, 21 names from "01/01-00" to "03/03-06". With the 11 tails
        // below, each weapon's figure needs 32 skins.
        var costumes = Enumerable.Range(0, 7).SelectMany(static look => Enumerable.Range(1, 3).Select(part => $"0{part}/0{part}-0{look}"));
        var tails = new[] { 1, 2, 3, 4, 5, 6, 7, 8, 19, 29, 39 }.Select(static rank => $"Tail/Tail_{rank:00}");
        // The first argument is the larger set: a figure may have more skins than these, but none
        // of these may be missing.
        Assert.Subset(worn, costumes.Concat(tails).ToHashSet());
    }

    /// <summary>Code positions this figure at the upper edge of the view.</summary>
    [Fact]
    public void The_dragon_hangs_below_his_place()
    {
        // A frame whose upper edge is below zero lies wholly under the figure's origin, so a
        // dragon placed at the top edge of the view hangs down into it.
        var dragon = new Puppet(Loop.Figures.Get("guardians/ice_dragon"));
        Assert.True(dragon.Data.Frame.Max.Y < 0);
        Assert.True(dragon.PointOf("mouth").Y < 0);
    }

    /// <summary>
    /// Rows count from 1 and the test puts "drawing odd" in front, so a motion stands in row 2 and
    /// its first pose in row 3.
    /// </summary>
    [Theory]
    [InlineData("motion Wave 1\n  .5 hat 5", "odd.figure:3: there is no piece 'hat'")]
    [InlineData("motion Wave 1\n  .5 head up", "odd.figure:3: 'up' should be a turn")]
    [InlineData("motion Wave 1\n  .5 eye round", "odd.figure:3: 'eye round': eye is one of open, shut")]
    [InlineData("motion Wave 1", "odd.figure:2: the motion has no poses")]
    [InlineData("jump high", "odd.figure:2: 'jump' is no statement")]
    public void A_mistake_is_told_with_its_row_and_an_unseen_figure_serves(string text, string message)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        Directory.CreateDirectory(folder + "/figures");
        File.WriteAllText(folder + "/figures/odd.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="-50 -100 100 100">
              <g id="head" data-pivot="0,-50"/><g id="eye_open" data-parent="head"/><g id="eye_shut" display="none" data-parent="head"/>
            </svg>
            """);
        File.WriteAllText(folder + "/figures/odd.figure", "drawing odd\n" + text);
        // Only notes the text. LoopTest compares it with the logged errors when the test is
        // disposed, so a missing message fails the test there.
        ExpectError(message);
        // Get still returns a figure after the mistake, but one without the faulty motion. The
        // loop is disposed at the end of this statement, before its folder is deleted.
        using (var loop = new Loop(new LoopSettings { Content = new ContentFolder(folder) })) Assert.False(loop.Figures.Get("odd").Has("Wave"));
        Directory.Delete(folder, recursive: true);
    }
}
