namespace Thornvale.Game.Data.Tables;

/// <summary>One thing that changes a stat. Items and the stats of units share the same objects.</summary>
/// <param name="val">In the stat's own unit; rates in ten-thousandths.</param>
/// <param name="timer">Seconds until it goes by itself; -1 for ever.</param>
public sealed class StatModifier(double val, eStatMode type, eStatLayerOrder order, float timer) : IModifier
{
    public double Value { get; private set; } = val;
    public double ValueRate => ToRate(Value);
    public eStatMode Type { get; } = type;
    public eStatLayerOrder Order { get; } = order;

    /// <summary>Whose it is: all that share it are removed together.</summary>
    public string? Key { get; private set; }

    public float Timer { get; } = timer;

    eStatMode IModifier.Mode => Type;

    public void SetKey(string key) => Key = key;

    /// <summary>A stat that holds it doesn't notice: take it out and add it again.</summary>
    public void SetValue(double val) => Value = val;

    /// <summary>Ten-thousandths as a share, in whole ten-thousandths.</summary>
    public static double ToRate(double decValue) => Math.Round(decValue * 0.0001, 4);
}
