namespace Thornvale.Game.Ui.Widgets;

/// <summary>The shared names and value formats of stats.</summary>
public static class StatTexts
{
    public static string NameKey(this eStat stat) => "ShowJustName_" + stat.ToEnumString();

    /// <summary>Formats a value with its unit.</summary>
    public static string Write(this eStat stat, double value) =>
        ("ShowJustValue_" + stat.ToEnumString()).Localize(Stat.GetValueForDisplay(stat, value));
}
