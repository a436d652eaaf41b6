namespace Thornvale.Game.Tests.Ui;

public sealed class TemplateTests : GameTest
{
    [Fact]
    public void Every_template_is_right_and_every_field_finds_its_element()
    {
        var problems = Templates.CheckAll();
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }
}
