using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Costumes;

namespace Thornvale.Game.Systems.Summon;

/// <content>Costumes, whose draws count towards one of the finest.</content>
public static partial class SummonSystem
{
    const int FinestRarity = 6;

    /// <summary>The latest draw of costumes was the first at its banner.</summary>
    public static bool IsFirstCostumeSummon { get; private set; }

    static SummonSystem() => StaticState.ResetBy(static () => IsFirstCostumeSummon = false);

    public static async GameTask<bool> SummonCostume(SummonData summonData, int drawCount)
    {
        var cost = CostOf(summonData.SummonType, drawCount, isAd: false);
        if (!CanPay(cost) || await Roll(cost) is not { } drawn) return false;

        IsFirstCostumeSummon = summonData.AccSummonCount == 0;
        summonData.AddSummonCount(drawCount);
        ReportSpent(eCurrencyType.COSTUME_SUMMON_TICKET, cost);
        HeroStatModule.SkipShowingTotalPowerInThisFrame();
        var haul = new SummonOutcome(cost.type, At);
        foreach (int id in drawn)
        {
            haul.Grant(id);
            AddMileage(summonData, isFinest: SpecCall.GetItemById(id)?.rarity == FinestRarity);
        }

        MissionConditionSystem.ReportMission(eMissionType.SUMMON_COSTUME, drawCount);
        MissionConditionSystem.ReportMission(eMissionType.SUMMON_ANY, drawCount);
        ContentUnlockSystem.CheckCondition(true);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);

        string detail = cost.type == eSummonType.COSTUME_NORMAL ? "Summon_Costume" : "Summon_Costume_Special";
        Guard.Run("Reporting a summon", () => LogManager.COSTUME_EARNED(Tally(drawn), EarnedAt, detail));
        await PopupSummonCostumeProduction.Present(haul.Rewards, haul.FirstTimeIds, cost.type == eSummonType.COSTUME_NORMAL);
        return true;
    }

    static void AddMileage(SummonData summonData, bool isFinest)
    {
        var summons = PDManager.Data.Summon;
        int cap = Math.Max(0, summons.GetCostumeMillageMax(summonData));
        if (summonData.SummonType == eSummonType.COSTUME_NORMAL)
        {
            summonData.SetMillage(summonData.Mileage + 1);
            if (isFinest) summonData.UseMillage(Math.Min(cap, summonData.Mileage));
            return;
        }

        int mileage = summons.GetSpecialCostumeSummonMileage() + 1;
        summons.SetSpecialCostumeSummonMileage(isFinest ? Math.Clamp(mileage - cap, 0, cap) : mileage);
    }
}
