/*
 * Recomputes the badges of the dream's trees, summon, training and pass from the player's present
 * holdings. The first three checks run only while the dream theme is active and otherwise leave
 * their badges as they were. The pass check needs only an opened dream, because its badge sits on
 * the HUD.
 */
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Summon;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the dream.</content>
public sealed partial class RedDotManager
{
    static readonly RedDotPaths<eDreamTreeType> dreamTrees = new(static type => $"DREAM_TREE/{type}");
    static readonly RedDotPaths<string> dreamTrainings = new(static stat => $"DREAM_TRAINING/0_{stat}");

    static bool IsDreaming => DreamSystem.IsOpened && PDManager.Theme == eGameTheme.DREAM;

    static void CheckRedDot_DreamTree()
    {
        if (!IsDreaming) return;
        long coins = ItemSystem.GetAmount((int)eCurrencyType.DREAM_TREE_COIN);
        var trees = DreamSystem.Data.Info.Trees;
        for (int i = 0; i < trees.Count; i++)
        {
            var type = (eDreamTreeType)trees[i].Type;
            // The next level's cost decides: with RewardedLevel 4, level 5 is looked up. If there
            // is no such level the cost is null, the comparison is false and the badge goes off.
            dreamTrees.Set(type, coins >= SpecCall.GetDreamTreeByLevel(type, trees[i].RewardedLevel + 1)?.point_cost);
        }
    }

    static void CheckRedDot_DreamSummon()
    {
        if (!IsDreaming) return;
        var prices = SpecCall.GetSummonCost(eSummonType.DREAM_EQUIPMENT);
        bool isAffordable = false;
        // One affordable price is enough, but prices with a nonzero ad_able are skipped.
        for (int i = 0; i < prices.Count; i++) isAffordable |= prices[i].ad_able == 0 && SummonSystem.CanPay(prices[i]);
        SetRedDot("DREAM_SUMMON", isAffordable);
    }

    static void CheckRedDot_DreamTrain()
    {
        if (!IsDreaming) return;
        // Only SysType 0 is considered, which matches the fixed 0_ in the badge path.
        foreach (var training in Player.Train.All)
            if (training.SysType == 0) dreamTrainings.Set(training.Key, IsAffordable(training));
    }

    static void CheckRedDot_DreamPass()
    {
        if (DreamSystem.IsOpened) SetRedDot("HUD/DREAM", HasClaimableStep(DreamSystem.Data.Info.Pass.Data));
    }
}
