/*
 * Writes the generated tables when run without arguments, or runs the simulation for the single
 * argument play; exits with 1 if that returns false, and with 2, writing no table, for other
 * arguments.
 */
using Thornvale.Balance;
using Thornvale.Balance.Play;
using Thornvale.GameData.Tables;

if (args is ["play"])
    return Journey.Run(new World(SpecTables.Read(TableFolder.Join(Content.Folder))), Console.Out) ? 0 : 1;
if (args.Length > 0)
{
    Console.Error.WriteLine("Without arguments: writes the generated tables. " +
        "play: plays two players through the tables for half a year and checks the pacing.");
    return 2;
}

foreach (var table in Generated.All)
    File.WriteAllText(Content.FileOf(table.Name), table.Text());
Console.WriteLine($"{Generated.All.Count} tables written to {Content.Folder}.");
return 0;
