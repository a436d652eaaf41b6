using Thornvale.Balance;
using Thornvale.Balance.Play;
using Thornvale.GameData.Tables;
using Thornvale.GameData.Tests.Rules;

namespace Thornvale.GameData.Tests;

public class ContentTests
{
    [Fact]
    public void Generated_tables_are_current()
    {
        var stale = Generated.All.Where(table => File.ReadAllText(Content.FileOf(table.Name)) != table.Text()).Select(table => table.Name);

        Assert.True(!stale.Any(), $"Run the project tools/Balance to write {string.Join(", ", stale)} anew.");
    }

    [Fact]
    public void The_data_keep_every_rule_that_the_code_takes_for_granted()
    {
        var data = SpecTables.Read(TableFolder.Join(Content.Folder));

        var faults = new Faults();
        ItemRules.Check(data, faults);
        StageRules.Check(data, faults);
        SkillRules.Check(data, faults);
        GrowthRules.Check(data, faults);
        EventRules.Check(data, faults);

        Assert.True(faults.None, faults.ToString());
    }

    [Fact]
    public void Everything_has_a_name_in_English_and_Korean()
    {
        var data = SpecTables.Read(TableFolder.Join(Content.Folder));

        var faults = new Faults();
        TextRules.Check(data, Path.Combine(Content.Folder, "..", ".."), faults);

        Assert.True(faults.None, faults.ToString());
    }

    [Fact]
    public void Two_players_find_something_new_for_half_a_year()
    {
        var diary = new StringWriter();

        Assert.True(Journey.Run(new World(SpecTables.Read(TableFolder.Join(Content.Folder))), diary), diary.ToString());
    }
}
