/*
 * Keeps the summer event's badges for quests, mini game, pass and exchange. All four methods go
 * through Summer and return without touching a badge while it is null. MarkSummerQuests is called
 * by the quest check, not as a check of its own.
 */
using Thornvale.Game.Systems.Events;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the summer event.</content>
public sealed partial class RedDotManager
{
    static readonly RedDotPaths<int> summerQuests = new(static id => $"HUD/EVENT_SUMMER/QUEST/{id}");

    /// <summary>Null while the event is closed.</summary>
    static SeasonEventSummerData? Summer => SummerEventSystem.IsOpened ? SummerEventSystem.Data : null;

    static void MarkSummerQuests()
    {
        if (Summer is null) return;
        var list = Player.Quest.EventSummerQuest;
        // Sets a value for each quest, so a badge goes off again once its reward is taken.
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
        // Also returns when the event is open but has no list of offers.
        if (Summer?.Exchanges is not { } offers) return;
        for (int i = 0; i < offers.Count; i++)
        {
            // Offers without a Spec or not marked as main are passed over; the first main one
            // settles the badge.
            if (offers[i].Spec is not { is_main_item: 1 } main) continue;
            SetRedDot("HUD/EVENT_SUMMER/EXCHANGE", Player.Currency.GetAmount(eCurrencyType.EVENT_CURRENCY_1) >= main.consume_item_amount);
            return;
        }
    }
}
