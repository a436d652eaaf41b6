/*
 * Holds the screen templates to two rules: Templates.CheckAll reports no problem, and no two .xml
 * files under "screens" share a file name, whatever their folder.
 */
namespace Thornvale.Game.Tests.Ui;

public sealed class TemplateTests : GameTest
{
    [Fact]
    public void Every_template_is_right_and_every_field_finds_its_element()
    {
        var problems = Templates.CheckAll();
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Fact]
    public void No_template_hides_another_of_the_same_name() =>
        Assert.Empty(Loop.Content.List("screens", ".xml").GroupBy(Path.GetFileName).Where(files => files.Count() > 1).Select(files => files.Key));
}
