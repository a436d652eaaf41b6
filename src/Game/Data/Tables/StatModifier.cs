namespace Thornvale.Game.Data.Tables;

/// <summary>A contribution to a stat. Items and the stats of units share the same instances.</summary>
/// <param name="val">In the stat's own unit; rates in ten-thousandths.</param>
/// <param name="timer">Seconds until it is removed; -1 for a permanent modifier.</param>
public sealed class StatModifier(double val, eStatMode type, eStatLayerOrder order, float timer) : IModifier
{
    public double Value { get; private set; } = val;
    public double ValueRate => ToRate(Value);
    public eStatMode Type { get; } = type;
    public eStatLayerOrder Order { get; } = order;

    /// <summary>Identifies the source. Modifiers with the same key are removed together.</summary>
    public string? Key { get; private set; }

    public float Timer { get; } = timer;

    eStatMode IModifier.Mode => Type;

    public void SetKey(string key) => Key = key;

    /// <summary>Does not mark a stat that holds the modifier as dirty; remove the modifier and add it again.</summary>
    public void SetValue(double val) => Value = val;

    /// <summary>Converts ten-thousandths to a fraction, rounded to four decimals.</summary>
    public static double ToRate(double decValue) => Math.Round(decValue * 0.0001, 4);
}
