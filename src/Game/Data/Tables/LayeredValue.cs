using System.Text;

namespace Thornvale.Game.Data.Tables;

/// <summary>
/// A value computed from a base and layered modifiers. Amounts add their layers. Shares, in ten-thousandths, multiply them: sources on one
/// layer add up, and layers compound. The value is recomputed lazily after a change.
/// </summary>
public abstract class LayeredValue<TModifier>(double baseValue, bool isShare) where TModifier : class, IModifier
{
    const double Whole = 10_000;

    /// <summary>From the lowest layer up.</summary>
    readonly List<TModifier> listModifiers = [];

    double lastBaseValue = double.MinValue;
    bool isDirty = true;
    double _value, _valueRate;

    /// <summary>Raised after each recomputation. Subclasses may also raise it when a modifier changes.</summary>
    public Callbacks OnUpdate { get; } = new();

    public double Value
    {
        get
        {
            Refresh();
            return _value;
        }
    }

    /// <summary>As a fraction: 0.5 means +50 %.</summary>
    public double ValueRate
    {
        get
        {
            Refresh();
            return _valueRate;
        }
    }

    protected double BaseValue { get; set; } = baseValue;

    public virtual void AddModfier(TModifier mod)
    {
        int at = listModifiers.Count;
        while (at > 0 && CompareModifierOrder(listModifiers[at - 1], mod) > 0) at--;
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

    public static double ToRate(double decValue) => StatModifier.ToRate(decValue);

    public static int CompareModifierOrder(TModifier a, TModifier b) => (int)a.Order - (int)b.Order;

    /// <summary>Gives another value these modifiers, except those on the given layers.</summary>
    protected T CopyTo<T>(T copy, IReadOnlyCollection<eStatLayerOrder> listExceptOrder) where T : LayeredValue<TModifier>
    {
        foreach (var mod in listModifiers)
            if (!listExceptOrder.Contains(mod.Order)) copy.AddModfier(mod);
        return copy;
    }

    /// <summary>The value and all that it is made of: "1300 = 1000, ONE 200 (HERO_TRAIN), FOX_ORB_STAT 100 (HERO_FOX_ORB)".</summary>
    public override string ToString()
    {
        var text = new StringBuilder($"{Fold():0.####} = {BaseValue:0.####}");
        foreach (var mod in listModifiers)
            text.Append($", {mod.Order} {mod.Value:0.####}{(mod.Mode == eStatMode.FLAT ? "" : $" {mod.Mode}")} ({mod.Key})");
        return text.ToString();
    }

    /// <summary>Called when a modifier is added or removed.</summary>
    protected virtual void OnModifiersChanged() { }

    /// <summary>Removes all modifiers and listeners.</summary>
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

    /// <summary>Percentages apply to the layer's value so far; adjacent ones are summed first.</summary>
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
