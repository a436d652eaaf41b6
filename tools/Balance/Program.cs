using Thornvale.Balance;

foreach (var table in Generated.All)
    File.WriteAllText(Content.FileOf(table.Name), table.Text());
Console.WriteLine($"{Generated.All.Count} tables written to {Content.Folder}.");
return 0;
