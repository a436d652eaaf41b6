/*
 * Runs a costume summon from the payment check to the result popup. SummonCostume gets the ids
 * from Roll, counts the draws, grants the costumes one by one through SummonOutcome and starts a
 * save without waiting for it. AddMileage follows each costume and keeps separate counters: one in
 * the banner's own SummonData for COSTUME_NORMAL, and one in the player's summon data for other
 * types.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Costumes;

namespace Thornvale.Game.Systems.Summon;

/// <content>Costume summons and their mileage towards a guaranteed SSS costume.</content>
public static partial class SummonSystem
{
    const int SssRarity = 6;

    /// <summary>True if the latest costume summon was its banner's first.</summary>
    public static bool IsFirstCostumeSummon { get; private set; }

    static SummonSystem() => StaticState.ResetBy(static () => IsFirstCostumeSummon = false);

    public static async GameTask<bool> SummonCostume(SummonData summonData, int drawCount)
    {
        var cost = CostOf(summonData.SummonType, drawCount, isAd: false);
        if (!CanPay(cost) || await Roll(cost) is not { } drawn) return false;

        // Must be read before AddSummonCount, which raises the count.
        IsFirstCostumeSummon = summonData.AccSummonCount == 0;
        summonData.AddSummonCount(drawCount);
        ReportSpent(eCurrencyType.COSTUME_SUMMON_TICKET, cost);
        HeroStatModule.SkipShowingTotalPowerInThisFrame();
        var outcome = new SummonOutcome(cost.type, At);
        foreach (int id in drawn)
        {
            outcome.Grant(id);
            AddMileage(summonData, isSss: SpecCall.GetItemById(id)?.rarity == SssRarity);
        }

        MissionConditionSystem.ReportMission(eMissionType.SUMMON_COSTUME, drawCount);
        MissionConditionSystem.ReportMission(eMissionType.SUMMON_ANY, drawCount);
        ContentUnlockSystem.CheckCondition(true);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);

        string detail = cost.type == eSummonType.COSTUME_NORMAL ? "Summon_Costume" : "Summon_Costume_Special";
        Guard.Run("Reporting a summon", () => LogManager.COSTUME_EARNED(Tally(drawn), EarnedAt, detail));
        await PopupSummonCostumeProduction.Present(outcome.Rewards, outcome.FirstTimeIds, cost.type == eSummonType.COSTUME_NORMAL);
        return true;
    }

    static void AddMileage(SummonData summonData, bool isSss)
    {
        var summons = PDManager.Data.Summon;
        // Kept at zero or above, because Math.Clamp below throws if its upper bound is under its
        // lower one.
        int cap = Math.Max(0, summons.GetCostumeMillageMax(summonData));
        if (summonData.SummonType == eSummonType.COSTUME_NORMAL)
        {
            summonData.SetMillage(summonData.Mileage + 1);
            if (isSss) summonData.UseMillage(Math.Min(cap, summonData.Mileage));
            return;
        }

        int mileage = summons.GetSpecialCostumeSummonMileage() + 1;
        // An SSS costume uses up one cap and the rest carries over, up to another cap: with a cap
        // of 100, 120 becomes 121 and then 21, while 40 becomes 41 and then 0.
        summons.SetSpecialCostumeSummonMileage(isSss ? Math.Clamp(mileage - cap, 0, cap) : mileage);
    }
}
