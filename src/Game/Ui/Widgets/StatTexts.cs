namespace Thornvale.Game.Ui.Widgets;

/// <summary>How stats are called and written on all screens.</summary>
public static class StatTexts
{
    public static string NameKey(this eStat stat) => "ShowJustName_" + stat.ToEnumString();

    /// <summary>With its unit.</summary>
    public static string Write(this eStat stat, double value) =>
        ("ShowJustValue_" + stat.ToEnumString()).Localize(Stat.GetValueForDisplay(stat, value));
}
