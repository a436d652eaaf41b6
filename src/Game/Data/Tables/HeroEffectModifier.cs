namespace Thornvale.Game.Data.Tables;

/// <summary>One source's contribution to a hero effect.</summary>
/// <param name="val">In the effect's own unit; rates in ten-thousandths.</param>
public sealed class HeroEffectModifier(double val, eHeroEffectMode type, eStatLayerOrder order) : IModifier
{
    public double Value { get; } = val;
    public double ValueRate => ToRate(Value);
    public eHeroEffectMode Type { get; } = type;
    public eStatLayerOrder Order { get; } = order;
    public string? Key { get; private set; }

    eStatMode IModifier.Mode => (eStatMode)Type;

    public void SetSource(string key) => Key = key;

    public static double ToRate(double decValue) => StatModifier.ToRate(decValue);
}
