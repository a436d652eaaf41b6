using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Passes;

/// <summary>Claims rewards of a pass: asks the server for its currencies, grants the rest, marks the steps and saves everything.</summary>
public sealed class PassClaim
{
    const string At = "pass";

    readonly List<(PassData Step, SPRType Track)> entries;

    PassClaim(IEnumerable<(PassData, SPRType)> entries) => this.entries = [.. entries];

    public bool IsEmpty => entries.Count == 0;

    /// <summary>The last open costume of choice, which <see cref="AllOf"/> leaves to the costume popup.</summary>
    public (PassData Step, SPRType Track)? OpenCostumeChoice { get; private init; }

    /// <summary>What to show after a successful claim.</summary>
    public List<RewardData> Rewards { get; } = [];

    public static PassClaim Of(PassData step, SPRType track) => new([(step, track)]);

    /// <summary>All open free rewards, then all open paid ones.</summary>
    public static PassClaim AllOf(IReadOnlyList<PassData> steps)
    {
        var open = (from track in new[] { SPRType.Basic, SPRType.Paid } from step in steps where step.CanClaim(track) select (step, track))
            .ToLookup(static entry => entry.step.IsCostumeChoice(entry.track));
        return new PassClaim(open[false]) { OpenCostumeChoice = open[true].Any() ? open[true].Last() : null };
    }

    /// <summary>For a claim made by <see cref="Of"/>. Only a hard currency needs a request.</summary>
    /// <param name="source">The analytics source and product, for a pass that has its own.</param>
    public async GameTask<bool> TakeOne(string? source = null)
    {
        var (step, track) = entries.Single();
        var (row, reward) = (step.Spec!, step.RewardOn(track));
        if (Utils.CheckHardCurrency(reward.Spec.id))
        {
            bool isPaid = await (row.pass_type == ePassType.HUNT
                ? NetworkManager.RequestGetShopPassDailyReward(row.pass_id, row.group_id, row.level, track)
                : NetworkManager.RequestGetShopPassReward(row.pass_id, row.group_id, row.level, track));
            if (!isPaid) return false;
            Rewards.Add(reward);
            LogManager.HARD_CURRENCY_EARNED((eCurrencyType)reward.Spec.id, reward.Amount, source ?? At, DetailOf(track));
        }
        else ItemSystem.AddItem(reward.Spec, reward.Amount, source ?? At, DetailOf(track), Rewards);
        Finish(source ?? step.ProductText(track));
        return true;
    }

    /// <summary>One request for all, whatever the rewards are.</summary>
    /// <param name="product">The analytics name of the pass, if it differs from that of a single claim.</param>
    public async GameTask<bool> TakeAll(string? product = null)
    {
        var (first, firstTrack) = entries[0];
        bool isPaid = await (first.Spec!.pass_type == ePassType.HUNT
            ? NetworkManager.RequestGetShopPassDailyRewardAll(StepsOn(SPRType.Basic), StepsOn(SPRType.Paid))
            : NetworkManager.RequestGetShopPassRewardAll(StepsOn(SPRType.Basic), StepsOn(SPRType.Paid)));
        if (!isPaid) return false;

        foreach (var track in entries.GroupBy(static entry => entry.Track, static entry => entry.Step.RewardOn(entry.Track)))
            foreach (var reward in track.Merged().Where(static reward => !Utils.CheckHardCurrency(reward.Spec.id)))
                ItemSystem.AddItem(reward.Spec, reward.Amount, At, DetailOf(track.Key));
        Rewards.AddRange(entries.Select(static entry => entry.Step.RewardOn(entry.Track)).Merged());
        Finish(product ?? first.ProductText(firstTrack));
        return true;
    }

    List<PassData> StepsOn(SPRType track) => [.. from entry in entries where entry.Track == track select entry.Step];

    void Finish(string product)
    {
        foreach (var (step, track) in entries) step.MarkTaken(track);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        PassRules.RequestBadge(entries[0].Step.Spec!.pass_type);
        LogManager.PASS_GET_ITEM(
            Join(static (step, track) => step.RewardOn(track).AnalyticsName()), Join(static (step, track) => step.RewardOn(track).Amount),
            Join(static (step, _) => step.Spec!.id), Join(static (_, track) => track == SPRType.Basic ? "Free" : "Vip"), product);
    }

    string Join(Func<PassData, SPRType, object> field) => string.Join(';', entries.Select(entry => field(entry.Step, entry.Track)));

    static string DetailOf(SPRType track) => track == SPRType.Basic ? "pass_normal" : "pass_vip";
}
