using Google.Protobuf.Collections;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The fox orbs, in tiers. A tier's levelled orbs unlock together. Once all are at their maximum, its evolve orb can be won,
/// which unlocks the next tier.
/// </summary>
public sealed partial class PlayerFoxOrb : EntryCollection<FoxOrbData>, IPlayerDataBase
{
    private protected override RepeatedField<FoxOrbData> Entries => FoxOrbs;
    private protected override IEnumerable<int> KnownIds => SpecCall.GetFoxOrbAll().Select(static row => row.id);

    int MaxTier => DicItems.Values.Max(static orb => orb.Spec.tier);

    public void CheckData()
    {
        InitInventory();
        foreach (var orb in LevelledOrbs(1))
            if (!orb.Unlocked) orb.SetUnlock();
    }

    /// <summary>Returns a new list.</summary>
    public List<FoxOrbData> GetDataByOrder(int order) => [.. DicItems.Values.Where(orb => orb.Spec.order == order)];

    /// <summary>The first locked orb, or null.</summary>
    public FoxOrbData? GetNextOrb()
    {
        foreach (var orb in All)
            if (!orb.Unlocked) return orb;
        return null;
    }

    public int GetCurrentTier() => GetNextOrb()?.Spec.tier ?? MaxTier;

    public bool IsMaxTier() => GetCurrentTier() == MaxTier;

    /// <remarks>PERF: the tutorial check asks after every kill, so this allocates nothing.</remarks>
    public bool IsCurTierMaxLevel()
    {
        int tier = GetCurrentTier();
        foreach (var orb in All)
            if (orb.Spec.tier == tier && !orb.IsEvolveOrb && !orb.IsMaxLevel) return false;
        return true;
    }

    public bool CanEvolve() => IsCurTierMaxLevel() && !IsMaxTier();

    public bool Evolve()
    {
        if (!CanEvolve()) return false;
        int tier = GetCurrentTier();
        return DicItems.Values.First(orb => orb.Spec.tier == tier && orb.IsEvolveOrb).SetUnlock();
    }

    internal IEnumerable<FoxOrbData> LevelledOrbs(int tier) => DicItems.Values.Where(orb => orb.Spec.tier == tier && !orb.IsEvolveOrb);

    private protected override FoxOrbData NewEntry(int id) => new(id);
}
