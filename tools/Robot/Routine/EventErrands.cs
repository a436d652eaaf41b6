using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Ui.Dream;
using Thornvale.Game.Ui.Summer;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>The summer event and the dream.</summary>
public sealed class EventErrands(Hand hand) : Errands(hand)
{
    const double SecondsOfADream = 150;
    const int BlocksPerVisit = 30, NodesPerVisit = 6, MostTriesToWake = 10;

    protected override IEnumerable<Errand> List =>
    [
        AtBadge("summer quests", "HUD/EVENT_SUMMER/QUEST", () => Hand.Use("goQuickButton")),
        AtBadge("summer board", "HUD/EVENT_SUMMER/MINI_GAME", BreakIce),
        AtBadge("summer pass", "HUD/EVENT_SUMMER/PASS", "goClaimAllBtn"),
        new("summer exchange", static () => SummerEventSystem.IsOpened && Held(eCurrencyType.EVENT_CURRENCY_1) >= 100, Exchange) { Pause = 1200 },
        new("dream", static () => IsOpen(eContentUnlockKey.DREAM) && DreamSystem.IsOpened, Dream) { Appeal = .7 },
        AtBadge("dream pass", "HUD/DREAM", ClaimDreamPass),
    ];

    static bool IsDreaming => InGameManager.Theme == eGameTheme.DREAM;

    /// <summary>What he does within a dream.</summary>
    Errand[] DreamErrands =>
    [
        new("dream summons", static () => IsLit("DREAM_SUMMON"), DrawInDream) { Pause = 30 },
        new("dream equipment", static () => IsLit("DREAM_HERO"), () => new GearErrands(Hand).Dress(eTabMenuType.DREAM_HERO_INFO)) { Pause = 30 },
        new("dream training", static () => GrowthErrands.CanPayBestTraining,
            () => _ = Hand.OpenPage(eTabMenuType.DREAM_TRAIN) && new GrowthErrands(Hand).Train()) { Pause = 30 },
        AtBadge("dream tree", "DREAM_TREE", GrowDreamTree),
    ];

    void BreakIce()
    {
        for (int blows = 0; blows < BlocksPerVisit && Held(eCurrencyType.EVENT_CURRENCY_2) > 0; blows++)
        {
            var block = Hand.Shown<SeasonSummerGameCell>().Where(static block => block.IsBreakable)
                .MaxBy(static block => block.State == SeasonSummerGameCell.eState.REVEALED ? block.Data.IsPrize ? 2 : 1 : 0);
            if (!Hand.Press(() => Hand.Reach(block?.Object), static () => Held(eCurrencyType.EVENT_CURRENCY_2))) return;
            Hand.Deeds++;
            Run.Play(.6);
            if (Hand.TryTap("goResetYesFree")) Run.Play(2);
        }
    }

    void Exchange()
    {
        if (!Hand.Open("goSeasonSummer") || !Hand.Choose("tabExchange")) return;
        foreach (var offer in Hand.Shown<CellExchangeSummer>().Where(static offer => offer.BuyAbleCount > 0 && offer.CanCost()))
            Hand.Use(() => Hand.Reach(offer.Object.FindBelow(offer.Row.is_main_item == 1 ? "btnBuyCostume" : "btnBuy")));
    }

    void Dream()
    {
        if (!Hand.Open("goDream") || !Hand.Press(() => Hand.Find("goOn") ?? Hand.Find("goOff"), static () => IsDreaming)) return;
        Hand.Deeds++;
        new Player(Hand, DreamErrands).PlayFor(SecondsOfADream);
        for (int tries = 0; IsDreaming; tries++)
        {
            if (tries == MostTriesToWake) throw new TimeoutException($"There is no way out of the dream ({Player.Standing}).");
            Hand.GoBackToTheFight();
            Hand.Press("btnWakeUp", static () => IsDreaming);
            Run.Play(2);
        }
    }

    void DrawInDream()
    {
        if (Hand.OpenPage(eTabMenuType.DREAM_SUMMON)) new SummonErrands(Hand).DrawWhileAffordable();
    }

    void GrowDreamTree()
    {
        for (int nodes = 0; nodes < NodesPerVisit && Hand.TryTap(Hand.Shown<CellDreamTreeView>().Find(static cell => cell.RewardOpened)?.Object); nodes++)
            if (Hand.Find("btnBuy") is not { } button || button.IsGrey() || !Hand.Use(() => Hand.Reach(button), static () => Held(eCurrencyType.DREAM_TREE_COIN))) return;
    }

    void ClaimDreamPass()
    {
        Run.Play(1);
        foreach (var cell in Hand.Shown<CellDreamPass>())
            if (cell.Data is { } step && step.CanClaim(SPRType.Basic)) Hand.Use(() => Hand.Reach(cell.Object.FindBelow("normalItemView")), () => step.IsNormalRewarded);
    }
}
