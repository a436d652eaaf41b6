/*
 * Adds up what the entries of a record give to each stat and applies the sums to the hero as one
 * set of modifiers under one key. InitModel subscribes to the entries, and each of their events
 * runs UpdateStat, which collects everything anew. Subclasses supply the entries, the
 * subscriptions and the amounts through Collect and Add.
 */
using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Battle.Units;

/// <summary>Keeps one sum for each stat that several entries of a record raise.</summary>
public abstract class HeroSumStatModel(string key, eStatLayerOrder layer)
{
    readonly OrderedDictionary<eStat, double> sums = [];
    HeroStatModule _statModule = null!;

    public void InitModel(HeroStatModule module)
    {
        _statModule = module;
        AddAllListener();
        UpdateStat();
    }

    public virtual void UpdateStat()
    {
        sums.Clear();
        Collect();
        // The old modifiers go first, so that the new sums replace them rather than add to them.
        _statModule.RemoveAllModifiersFromSource(key);
        _statModule.AddModifier(Utils.CreateStatModifierDicStat(sums, layer), key);
    }

    public abstract void RemoveAllListener();

    private protected abstract void AddAllListener();

    private protected abstract void Collect();

    /// <summary>
    /// A stat without an entry starts from 0: adding 5 and then 3 leaves 8.
    /// </summary>
    private protected void Add(eStat stat, double value) => sums[stat] = sums.GetValueOrDefault(stat) + value;
}

/// <summary>Applies the training levels.</summary>
public sealed class HeroTrainStatModel() : HeroSumStatModel("HERO_TRAIN", eStatLayerOrder.ONE)
{
    static IEnumerable<TrainData> Trains => PDManager.Data.Train.All;

    public override void RemoveAllListener()
    {
        foreach (var train in Trains) train.OnUpdateLevel.Remove(UpdateStat);
    }

    private protected override void AddAllListener()
    {
        foreach (var train in Trains) train.OnUpdateLevel.Add(UpdateStat);
    }

    private protected override void Collect()
    {
        foreach (var train in Trains) Add(train.StatType, train.GetFinalValue());
    }
}

/// <summary>Applies the fox orbs that raise a stat; the others give hero effects.</summary>
public sealed class HeroFoxOrbStatModel() : HeroSumStatModel("HERO_FOX_ORB", eStatLayerOrder.FOX_ORB_STAT)
{
    static IEnumerable<FoxOrbData> Orbs => PDManager.Data.FoxOrb.All;

    public override void UpdateStat()
    {
        // Runs first, so that the popup is requested with the new modifiers in place.
        base.UpdateStat();
        PopupManager.ShowTotalPower();
    }

    public override void RemoveAllListener()
    {
        foreach (var orb in Orbs) orb.OnPropertyChanged.Remove(UpdateStat);
    }

    private protected override void AddAllListener()
    {
        foreach (var orb in Orbs) orb.OnPropertyChanged.Add(UpdateStat);
    }

    private protected override void Collect()
    {
        // An orb must be unlocked, of the STAT kind and worth something. Its key must then name an
        // eStat, or Enum.Parse throws and the update stops before the old modifiers are removed.
        foreach (var orb in Orbs)
            if (orb is { Unlocked: true, Spec: { effect_type: eFoxOrbEffectType.STAT } spec } && orb.GetEffectValue() is not 0 and var value)
                Add(Enum.Parse<eStat>(spec.effect_key!), value);
    }
}
