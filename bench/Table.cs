namespace Thornvale.Bench;

/// <summary>The results. Each part's process writes its rows to standard output, and the main process prints them as one table.</summary>
sealed class Table
{
    const string Met = "met", Missed = "MISSED";

    static readonly string[] Head = ["row", "target", "measured", ""];

    readonly List<string[]> rows = [Head];

    public bool IsMet => !rows.Exists(static row => row[^1] == Missed);

    /// <summary>A row without a limit is only information, and is indented below the row that it explains.</summary>
    public static void Row(string what, double value, string unit, double? atLeast = null, double? atMost = null)
    {
        string target = atLeast is { } least ? $">= {Text(least)} {unit}" : atMost is { } most ? $"<= {Text(most)} {unit}" : "";
        string verdict = target.Length == 0 ? "" : value >= atLeast || value <= atMost ? Met : Missed;
        Console.WriteLine(string.Join('\t', target.Length == 0 ? "  " + what : what, target, $"{Text(value)} {unit}", verdict));
    }

    public void Collect(TextReader output)
    {
        while (output.ReadLine() is { } line)
        {
            if (line.Split('\t') is var cells && cells.Length == Head.Length) rows.Add(cells);
            else Console.Error.WriteLine(line);
        }
    }

    public void AddFailure(string part) => rows.Add([$"the part '{part}' did not finish", "", "", Missed]);

    public void Print()
    {
        int[] widths = [.. Head.Select((_, column) => rows.Max(row => row[column].Length))];
        foreach (string[] row in rows) Console.WriteLine(string.Join("   ", row.Select((cell, column) => cell.PadRight(widths[column]))).TrimEnd());
    }

    static string Text(double value) => FormattableString.Invariant($"{value:0.##}");
}
