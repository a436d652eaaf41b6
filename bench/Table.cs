namespace Thornvale.Bench;

/// <summary>Prints each figure beside what is wanted of it.</summary>
static class Table
{
    public static int Missed { get; private set; }

    public static void Head() => Console.WriteLine($"{"",-58} {"measured",14} {"wanted",14}");

    public static void Row(string what, double value, string unit, double? atLeast = null, double? atMost = null)
    {
        bool isMet = !(value < atLeast) && !(value > atMost);
        if (!isMet) Missed++;
        string wanted = atLeast is { } least ? $">= {Text(least)} {unit}" : atMost is { } most ? $"<= {Text(most)} {unit}" : "";
        Console.WriteLine($"{what,-58} {Text(value) + " " + unit,14} {wanted,14}{(isMet ? "" : "  MISSED")}");
    }

    static string Text(double value) => FormattableString.Invariant($"{value:0.##}");
}
