/*
 * Works out the badges of the souvenirs, the dream and the summer event. Each check reads player
 * or event data and passes a bool on, either straight to SetRedDot or through a RedDotPaths that
 * turns a key into a path. The tree, summon and training checks need IsDreaming, and the summer
 * checks need Summer to be non-null; otherwise they return and leave their badges as they were.
 * Both pass checks share HasClaimableStep.
 */
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Summon;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the dream, its souvenirs and the summer event.</content>
public sealed partial class RedDotManager
{
    static readonly RedDotPaths<int> souvenirs = new(static group => $"HERO/SOUVENIR/{group}");
    static readonly RedDotPaths<eDreamTreeType> dreamTrees = new(static type => $"DREAM_TREE/{type}");
    static readonly RedDotPaths<string> dreamTrainings = new(static stat => $"DREAM_TRAINING/0_{stat}");
    static readonly RedDotPaths<int> summerQuests = new(static id => $"HUD/EVENT_SUMMER/QUEST/{id}");

    /// <summary>
    /// Asks for the theme as well as the open event, so the checks behind it do nothing while the
    /// player is in another theme.
    /// </summary>
    static bool IsDreaming => DreamSystem.IsOpened && PDManager.Theme == eGameTheme.DREAM;

    /// <summary>Null while the event is closed.</summary>
    static SeasonEventSummerData? Summer => SummerEventSystem.IsOpened ? SummerEventSystem.Data : null;

    static void CheckRedDot_TabHero_Souvenir()
    {
        var record = Player.Souvenir;
        for (int i = 0; i < record.groupList.Count; i++) souvenirs.Set(record.groupList[i], record.CheckLevelUpSouvenir(record.groupList[i]));
    }

    static void CheckRedDot_DreamTree()
    {
        if (!IsDreaming) return;
        long coins = ItemSystem.GetAmount((int)eCurrencyType.DREAM_TREE_COIN);
        var trees = DreamSystem.Data.Info.Trees;
        for (int i = 0; i < trees.Count; i++)
        {
            var type = (eDreamTreeType)trees[i].Type;
            // Prices the level after the last rewarded one: with RewardedLevel 3, the coins are
            // compared with the cost of level 4. If that level has no row, the cost is null, the
            // comparison is false and the badge goes off.
            dreamTrees.Set(type, coins >= SpecCall.GetDreamTreeByLevel(type, trees[i].RewardedLevel + 1)?.point_cost);
        }
    }

    static void CheckRedDot_DreamSummon()
    {
        if (!IsDreaming) return;
        var prices = SpecCall.GetSummonCost(eSummonType.DREAM_EQUIPMENT);
        bool isAffordable = false;
        // Prices that can be met with an ad are left out, so the badge lights only for one that
        // CanPay accepts.
        for (int i = 0; i < prices.Count; i++) isAffordable |= prices[i].ad_able == 0 && SummonSystem.CanPay(prices[i]);
        SetRedDot("DREAM_SUMMON", isAffordable);
    }

    static void CheckRedDot_DreamTrain()
    {
        if (!IsDreaming) return;
        foreach (var training in Player.Train.All)
            if (training.SysType == 0) dreamTrainings.Set(training.Key, IsAffordable(training));
    }

    static void CheckRedDot_DreamPass()
    {
        // Tests only that the dream is open, not the theme, so this badge is also kept up to date
        // outside the dream.
        if (DreamSystem.IsOpened) SetRedDot("HUD/DREAM", HasClaimableStep(DreamSystem.Data.Info.Pass.Data));
    }

    static void MarkSummerQuests()
    {
        if (Summer is null) return;
        var list = Player.Quest.EventSummerQuest;
        for (int i = 0; i < list.Count; i++) summerQuests.Set(list[i].Id, list[i] is { CanExpose: true, CanGetNormalReward: true });
    }

    static void CheckRedDot_Event_Summer_MiniGame()
    {
        if (Summer is not null) SetRedDot("HUD/EVENT_SUMMER/MINI_GAME", Player.Currency.GetAmount(eCurrencyType.EVENT_CURRENCY_2) > 0);
    }

    static void CheckRedDot_Event_Summer_Pass()
    {
        if (Summer is { } summer) SetRedDot("HUD/EVENT_SUMMER/PASS", HasClaimableStep(summer.Pass.Data));
    }

    static void CheckRedDot_Event_Summer_Exchange()
    {
        if (Summer?.Exchanges is not { } offers) return;
        for (int i = 0; i < offers.Count; i++)
        {
            // The first offer marked as main decides alone, and the loop ends there. Holding 50
            // against a price of 50 is enough. Without a main offer the badge is not touched.
            if (offers[i].Spec is not { is_main_item: 1 } main) continue;
            SetRedDot("HUD/EVENT_SUMMER/EXCHANGE", Player.Currency.GetAmount(eCurrencyType.EVENT_CURRENCY_1) >= main.consume_item_amount);
            return;
        }
    }
}
