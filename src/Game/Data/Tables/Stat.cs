namespace Thornvale.Game.Data.Tables;

/// <summary>A unit's stat: either a flat amount or a rate in ten-thousandths.</summary>
public sealed class Stat(eStat statType, double val) : LayeredValue<StatModifier>(val, IsRate(statType))
{
    public eStat Type { get; } = statType;

    public static bool IsRate(eStat type) => type is not (eStat.atk_power or eStat.max_hp or eStat.hp_regen);

    public static string GetValueForDisplay(eStat type, double value) => GetValueForDisplay(new Stat(type, value));

    /// <summary>Formats rates as percentages without the sign, and the weapon switch cool-down in seconds.</summary>
    public static string GetValueForDisplay(Stat stat) => stat.Type switch
    {
        eStat.atk_power or eStat.max_hp or eStat.hp_regen => Utils.GetAlphabetText(stat.Value),
        eStat.swap_cooltime => (stat.Value / 1000).ToString("0.##"),
        _ => (stat.ValueRate * 100).ToString("#,##0.##"),
    };

    /// <summary>Listeners are notified at the next read.</summary>
    public void ChangeBaseValue(double val) => BaseValue = val;

    /// <summary>A modifier with a timer is removed when the timer ends.</summary>
    public override void AddModfier(StatModifier mod)
    {
        base.AddModfier(mod);
        if (mod.Timer > 0) Run.After(mod.Timer, () => RemoveModifier(mod));
    }

    /// <summary>Copies the modifiers, except those on the given layers. Listeners are not copied.</summary>
    public Stat Copy(IReadOnlyCollection<eStatLayerOrder> listExceptOrder) => CopyTo(new Stat(Type, BaseValue), listExceptOrder);

    public override string ToString() => $"{Type} {base.ToString()}";
}
