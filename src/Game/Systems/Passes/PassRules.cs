/*
 * Extension methods that answer, for one step and one track of a pass, whether its reward is
 * reached, taken and claimable, and that record the taking. CanClaim joins the separate checks,
 * IsClaimable and CountClaimable build on it, and PassClaim.AllOf collects its entries through it.
 * After a claim PassClaim calls MarkTaken, then RequestBadge. IsVip, IsCostumeChoice and
 * ProductText need a step whose Spec is set.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Passes;

/// <summary>What can be claimed on a pass, for all kinds of passes.</summary>
public static class PassRules
{
    /// <summary>This reward is taken by choosing a costume, never through the server or the item system.</summary>
    public const int CostumeChoice = (int)ePointType.COSTUME_CHOICE;

    /// <summary>The player owns the paid track of the step's pass.</summary>
    public static bool IsVip(this PassData step) => step.Spec!.pass_type switch
    {
        ePassType.SEASON => PDManager.Data.SeasonPass.IsVip(),
        ePassType.EVENT_SUMMER => SummerEventSystem.Data?.Pass.IsVip() ?? false,
        ePassType.DREAM => PDManager.GetDreamData().Info.Pass?.IsVip() ?? false,
        ePassType.NONE => false,
        _ => PDManager.Data.Purchase.HasValidRecord(Utils.GetProductIdForPass(step)),
    };

    public static bool IsReached(this PassData step) => PDManager.Data.Pass.IsClearPass(step);

    /// <summary>
    /// The basic track needs no ownership, so IsVip, which may look up a purchase record, is asked
    /// last and just for the paid track of an untaken, reached step.
    /// </summary>
    public static bool CanClaim(this PassData step, SPRType track) => !step.IsTaken(track) && step.IsReached() && (track == SPRType.Basic || step.IsVip());

    public static bool IsClaimable(this PassData step) => step.CanClaim(SPRType.Basic) || step.CanClaim(SPRType.Paid);

    /// <summary>
    /// Counts rewards, not steps: a step with both tracks open adds 2, one whose paid track isn't
    /// owned adds at most 1.
    /// </summary>
    public static int CountClaimable(this IEnumerable<PassData> steps) =>
        steps.Sum(static step => (step.CanClaim(SPRType.Basic) ? 1 : 0) + (step.CanClaim(SPRType.Paid) ? 1 : 0));

    public static bool IsTaken(this PassData step, SPRType track) => track == SPRType.Basic ? step.IsNormalRewarded : step.IsVipRewarded;

    public static RewardData RewardOn(this PassData step, SPRType track) => track == SPRType.Basic ? step.NormalRewardData : step.VipRewardData;

    /// <summary>
    /// Compares the reward id in the step's row with CostumeChoice. PassClaim.AllOf uses this to
    /// keep such rewards out of the batch.
    /// </summary>
    public static bool IsCostumeChoice(this PassData step, SPRType track) =>
        (track == SPRType.Basic ? step.Spec!.basic_reward_id : step.Spec!.paid_reward_id) == CostumeChoice;

    /// <summary>
    /// Doesn't save by itself. PassClaim.Finish marks its entries first and saves afterwards, so
    /// that one save holds them all.
    /// </summary>
    public static void MarkTaken(this PassData step, SPRType track)
    {
        if (track == SPRType.Basic) step.SetNormalReward();
        else step.SetVipReward();
    }

    public static void RequestBadge(ePassType type)
    {
        // Nullable, so that a type without a badge, such as NONE, yields null and requests
        // nothing.
        eRedDotFlag? flag = type switch
        {
            ePassType.STAGE_CLEAR => eRedDotFlag.PASS_STAGE,
            ePassType.LEVEL => eRedDotFlag.PASS_LEVEL,
            ePassType.SEASON => eRedDotFlag.PASS_SEASON,
            ePassType.EVENT_SUMMER => eRedDotFlag.PASS_EVENT_SUMMER,
            ePassType.HUNT => eRedDotFlag.PASS_HUNT,
            ePassType.SUMMON => eRedDotFlag.PASS_SUMMON,
            ePassType.DREAM => eRedDotFlag.DREAM_PASS,
            _ => null,
        };
        if (flag is { } check) RedDotManager.AddRequestRedDotUpdate(check);
    }

    /// <summary>The analytics name of a step's pass, such as "Stage_Pass_3".</summary>
    public static string ProductText(this PassData step, SPRType track) => step.Spec!.pass_type switch
    {
        ePassType.SEASON => $"Season_Pass_{PDManager.Data.SeasonPass.TargetSeason}",
        ePassType.EVENT_SUMMER => "event_summer_pass",
        ePassType.DREAM => track == SPRType.Basic ? "dream_pass" : "event_dream_pass",
        ePassType.STAGE_CLEAR => $"Stage_Pass_{step.GroupId}",
        ePassType.LEVEL => $"Level_Pass_{step.GroupId}",
        ePassType.HUNT => $"Hunt_Pass_{step.GroupId}",
        ePassType.SUMMON => $"Summon_Pass_{step.GroupId}",
        _ => $"{step.GroupId}",
    };
}
