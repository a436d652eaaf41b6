using Thornvale.Balance;
using Thornvale.GameData.Tables;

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
    public void Every_table_can_be_read() => SpecTables.Read(TableFolder.Join(Content.Folder));
}
