/*
 * Plays the summer event and the dream, a mode with a theme, pages and errands of its own. The
 * summer errands start in the main fight, and most follow a lit badge to their screen. Dream
 * switches the theme, lets a second Player work through DreamErrands for a fixed time and then
 * presses the wake button until the theme has changed back. Inside the dream, summons, equipment
 * and training borrow the methods of the other areas, on the dream's own pages.
 */
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Ui.Dream;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Summer;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>The summer event and the dream.</summary>
public sealed class EventErrands(ScreenDriver driver) : Errands(driver)
{
    const double SecondsOfADream = 150;
    /// <summary>
    /// These cap the loops below, so a visit ends even if there is currency left.
    /// </summary>
    const int BlocksPerVisit = 30, NodesPerVisit = 6, MaxTriesToWake = 10;

    protected override IEnumerable<Errand> List =>
    [
        AtBadge("summer quests", "HUD/EVENT_SUMMER/QUEST", () => Driver.Use("goQuickButton")),
        AtBadge("summer board", "HUD/EVENT_SUMMER/MINI_GAME", BreakIce),
        AtBadge("summer pass", "HUD/EVENT_SUMMER/PASS", "goClaimAllBtn"),
        new("summer exchange", static () => SummerEventSystem.IsOpened && Held(eCurrencyType.EVENT_CURRENCY_1) >= 100, Exchange) { Pause = 1200 },
        new("dream", static () => IsOpen(eContentUnlockKey.DREAM) && DreamSystem.IsOpened, Dream) { Weight = .7 },
        AtBadge("dream pass", "HUD/DREAM", ClaimDreamPass),
    ];

    static bool IsDreaming => PDManager.Theme == eGameTheme.DREAM;

    /// <summary>The errands within a dream.</summary>
    Errand[] DreamErrands =>
    [
        new("dream summons", static () => IsLit("DREAM_SUMMON"), DrawInDream) { Pause = 30 },
        new("dream equipment", static () => IsLit("DREAM_HERO"), () => new GearErrands(Driver).Dress(eTabMenuType.DREAM_HERO_INFO)) { Pause = 30 },
        new("dream training", static () => GrowthErrands.CanPayBestTraining,
            () => _ = Driver.OpenPage(eTabMenuType.DREAM_TRAIN) && new GrowthErrands(Driver).Train()) { Pause = 30 },
        AtBadge("dream tree", "DREAM_TREE", GrowDreamTree),
    ];

    void BreakIce()
    {
        for (int blows = 0; blows < BlocksPerVisit && Held(eCurrencyType.EVENT_CURRENCY_2) > 0; blows++)
        {
            // Ranks a revealed prize 2, another revealed block 1 and a hidden one 0, so hidden
            // blocks are broken only when no revealed one is left. Among equals the first is
            // taken; with no breakable block the result is null.
            var block = Driver.Shown<SeasonSummerGameCell>().Where(static block => block.IsBreakable)
                .MaxBy(static block => block.State == SeasonSummerGameCell.eState.REVEALED ? block.Data.IsPrize ? 2 : 1 : 0);
            // The blow is judged by the currency it costs, not by the look of the block.
            if (!Driver.Press(() => Driver.Reach(block?.Object), static () => Held(eCurrencyType.EVENT_CURRENCY_2))) return;
            Driver.Successes++;
            Run.Play(.6);
            // A reset replaces the blocks, so the board gets two more seconds before the cells are
            // read again.
            if (Driver.TryTap("goResetYesFree")) Run.Play(2);
        }
    }

    void Exchange()
    {
        if (!Driver.Open("goSeasonSummer") || !Driver.Choose("tabExchange")) return;
        // The filter runs as the loop reaches each offer, so one that an earlier purchase has made
        // too dear is skipped.
        foreach (var offer in Driver.Shown<CellExchangeSummer>().Where(static offer => offer.BuyAbleCount > 0 && offer.CanCost()))
            Driver.Use(() => Driver.Reach(offer.Object.FindBelow(offer.Row.is_main_item == 1 ? "btnBuyCostume" : "btnBuy")));
    }

    void Dream()
    {
        // The entrance has two possible buttons and either will do; the change of theme proves the
        // entry.
        if (!Driver.Open("goDream") || !Driver.Press(() => Driver.Find("goOn") ?? Driver.Find("goOff"), static () => IsDreaming)) return;
        Driver.Successes++;
        new Player(Driver, DreamErrands).PlayFor(SecondsOfADream);
        // Checks the theme before each try, so nothing is pressed if the dream is already over.
        // Open screens are left first, and the result of the press is ignored because the loop
        // reads the theme again. After ten vain tries it throws, since the errands of the main
        // game can't go on inside a dream.
        for (int tries = 0; IsDreaming; tries++)
        {
            if (tries == MaxTriesToWake) throw new TimeoutException($"There is no way out of the dream ({Player.Standing}).");
            Driver.GoBackToTheFight();
            Driver.Press("btnWakeUp", static () => IsDreaming);
            Run.Play(2);
        }
    }

    void DrawInDream()
    {
        if (Driver.OpenPage(eTabMenuType.DREAM_SUMMON)) new SummonErrands(Driver).DrawWhileAffordable();
    }

    void GrowDreamTree()
    {
        // Each pass opens a node whose reward is open and buys it once. It ends when no such node
        // can be tapped, when the button is missing or grey, or when the purchase doesn't change
        // the coins. The badge has already led to the tree, so no page is opened here.
        for (int nodes = 0; nodes < NodesPerVisit && Driver.TryTap(Driver.Shown<CellDreamTreeView>().Find(static cell => cell.RewardOpened)?.Object); nodes++)
            if (Driver.Find("btnBuy") is not { } button || button.IsGrey()
                || !Driver.Use(() => Driver.Reach(button), static () => Held(eCurrencyType.DREAM_TREE_COIN))) return;
    }

    void ClaimDreamPass()
    {
        Run.Play(1);
        // Claims only the basic side of the pass, and takes the step's own record as proof.
        foreach (var cell in Driver.Shown<CellDreamPass>())
            if (cell.Data is { } step && step.CanClaim(SPRType.Basic))
                Driver.Use(() => Driver.Reach(cell.Object.FindBelow("normalItemView")), () => step.IsNormalRewarded);
    }
}
