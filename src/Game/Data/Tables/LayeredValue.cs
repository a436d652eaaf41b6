namespace Thornvale.Game.Data.Tables;

/// <summary>
/// A number that grows from a base, layer by layer. Amounts add their layers; shares, in ten-thousandths, multiply them: two
/// sources on one layer add up, on two layers they compound. It is worked out when it is read for the first time after a change.
/// </summary>
public abstract class LayeredValue<TModifier>(double baseValue, bool isShare) where TModifier : class, IModifier
{
    const double Whole = 10_000;

    readonly List<TModifier> listModifiers = [];
    double lastBaseValue = double.MinValue;
    bool isDirty = true;
    double _value, _valueRate;

    /// <summary>After each new result; whoever derives may tell of the changes that lead to one too.</summary>
    public Callbacks OnUpdate { get; } = new();

    public double Value
    {
        get
        {
            Refresh();
            return _value;
        }
    }

    /// <summary>As a share: 0.5 for half as much again.</summary>
    public double ValueRate
    {
        get
        {
            Refresh();
            return _valueRate;
        }
    }

    protected double BaseValue { get; set; } = baseValue;

    /// <summary>From the lowest layer up.</summary>
    protected IReadOnlyList<TModifier> Modifiers => listModifiers;

    public void AddModfier(TModifier mod)
    {
        int at = listModifiers.Count;
        while (at > 0 && listModifiers[at - 1].Order > mod.Order) at--;
        listModifiers.Insert(at, mod);
        Change();
    }

    /// <summary>False when it wasn't there.</summary>
    public bool RemoveModifier(TModifier mod)
    {
        if (!listModifiers.Remove(mod)) return false;
        Change();
        return true;
    }

    /// <summary>False when there was nothing of that source.</summary>
    public bool RemoveAllModifiersFromSource(string? key)
    {
        if (string.IsNullOrEmpty(key)) return false;
        int before = listModifiers.Count;
        for (int i = before - 1; i >= 0; i--)
            if (listModifiers[i].Key == key) listModifiers.RemoveAt(i);
        if (listModifiers.Count == before) return false;
        Change();
        return true;
    }

    protected static double ToRate(double decValue) => StatModifier.ToRate(decValue);

    /// <summary>A modifier came or went.</summary>
    protected virtual void OnModifiersChanged() { }

    /// <summary>Back to the bare base, with no listeners.</summary>
    internal void Reset()
    {
        listModifiers.Clear();
        OnUpdate.Clear();
        isDirty = true;
    }

    void Change()
    {
        isDirty = true;
        OnModifiersChanged();
    }

    void Refresh()
    {
        if (!isDirty && BaseValue.Equals(lastBaseValue)) return;
        lastBaseValue = BaseValue;
        _value = Fold();
        _valueRate = ToRate(_value);
        isDirty = false;
        OnUpdate.Raise();
    }

    double Fold()
    {
        double total = isShare ? 1 + ToRate(BaseValue) : BaseValue;
        for (int i = 0; i < listModifiers.Count;) total = Close(total, FoldLayer(ref i));
        return isShare ? (total - 1) * Whole : total;
    }

    double Close(double total, double layer) => isShare ? total * (1 + ToRate(layer)) : total + layer;

    /// <summary>Percentages raise what their layer holds so far; those that stand side by side add up first.</summary>
    double FoldLayer(ref int i)
    {
        var order = listModifiers[i].Order;
        double layer = 0, percents = 0;
        for (; i < listModifiers.Count && listModifiers[i].Order == order; i++)
        {
            var mod = listModifiers[i];
            if (mod.Mode == eStatMode.PERCENT_ADD)
            {
                percents += mod.Value;
                continue;
            }
            layer *= 1 + percents;
            percents = 0;
            if (mod.Mode == eStatMode.FLAT) layer += mod.Value;
            else if (mod.Mode == eStatMode.PERCENT_MULT) layer *= 1 + mod.Value;
        }
        return layer * (1 + percents);
    }
}
