/*
 * Supplies the table of reward errands that a schedule polls: each entry pairs a test of a badge,
 * an unlock or a balance with an action that claims through the driver. An action may leave its
 * screens open, because the schedule goes back to the fight after each errand. It also reports no
 * result: the schedule compares the driver's success count before and after, so claims go through
 * Use or UseAll, which raise it.
 */
using Thornvale.Game.Ui.FoxGrades;
using Thornvale.Game.Ui.FreeGifts;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Mail;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.Shop;

namespace Thornvale.Robot;

/// <summary>Claims what is free: buffs, mail, gifts, quests, passes and grades.</summary>
public sealed class RewardErrands(ScreenDriver driver) : Errands(driver)
{
    const int NotchesPerPage = 3, GiftsPerVisit = 2, CoinsWorthAVisit = 300;

    protected override IEnumerable<Errand> List =>
    [
        new("clover", static () => IsOpen(eContentUnlockKey.CLOVER_BUFF), RenewClover) { Pause = 3600 },
        new("attendance", static () => IsLit("MENU/ATTENDANCE"), () => Driver.Open("btnMenu", "btnAttendance")) { IsBasic = true },
        AtBadge("mail", "MENU/POSTBOX/POSTBOX", "goClaimAll"),
        AtBadge("notices", "MENU/POSTBOX/NOTIFICATION", ReadNotices),
        new("gifts", static () => IsLit("HUD/FREE_ADS"), TakeGifts) { Pause = 45 },
        new("shop gift", static () => IsLit("SHOP/CURRENCY"), TakeShopGift),
        new("free coins", static () => IsOpen(eContentUnlockKey.TAB_SHOP) && Held(eCurrencyType.FREE_COIN) >= CoinsWorthAVisit, SpendFreeCoins)
            { Pause = 1200 },
        AtBadge("daily stage reward", "MENU/RANKING", "goReceiveOn"),
        new("quests", static () => IsLit("HUD/QUEST"), ClaimQuests) { IsBasic = true, Pause = 120 },
        AtBadge("newbie missions", "HUD/NEWBIE_QUEST", "goReceiveOn", "listCellProgress/goCanClear"),
        AtBadge("passes", "HUD/PASS", "listGoClaimAll"),
        AtBadge("season missions", "HUD/SEASON_PASS/MISSION", ClaimList) with { Pause = 500 },
        AtBadge("season pass", "HUD/SEASON_PASS/PASS", "goClaimAllBtn"),
        AtBadge("fox grade", "HUD/PROFILE/FOX_GRADE", ClaimFoxGrade) with { Pause = 500 },
    ];

    /// <summary>The buffs run by themselves, but each renewal lets one grow.</summary>
    void RenewClover()
    {
        // Level and progress are folded into one number, so a level gained shows even if progress
        // falls back: level 2 with progress 5 gives 2005, level 3 with progress 0 gives 3000.
        if (Driver.Open("btnClover"))
            Driver.Use(() => Driver.Find("btnLight"), static () => Data.Profile.CloverBuffs.Sum(static buff => buff.Level * 1000 + buff.Progress));
    }

    void ReadNotices()
    {
        foreach (var notice in Driver.Shown<CellNotification>()) Driver.Use(() => Driver.Reach(notice.Object.FindBelow("btnNotice")));
    }

    void TakeGifts()
    {
        if (!Driver.Open("btnMenu", "btnFreeAds")) return;
        // The limit of two applies to the cells below, not to presses: Take empties each chosen
        // cell's count. The gems come first and lie outside that limit.
        Take(() => Driver.Find("btnTakeGems"), static () => Data.Profile.AdCountFreeAdsGem);
        foreach (var cell in Driver.Shown<CellFreeAds>().Where(static cell => !cell.IsRewarded).Take(GiftsPerVisit))
            Take(() => Driver.Reach(cell.Object.FindBelow("btnTakeGift")), () => CellFreeAds.GetLeftCount(cell.category));
    }

    void TakeShopGift()
    {
        if (Driver.OpenPage(eTabMenuType.SHOP) && Driver.Choose("tabCurrency"))
            Take(() => Driver.Find("btnWatch"), static () => Data.Profile.AdCountAdShopFreeGem);
    }

    /// <summary>
    /// Spends at most once per visit: the first press that changes the coin balance ends the
    /// search, and a page without a usable offer leads on to the next.
    /// </summary>
    void SpendFreeCoins()
    {
        foreach (string page in Shopper.Pages)
        {
            if (!Driver.OpenPage(eTabMenuType.SHOP) || !Driver.Choose(page)) return;
            var offer = Driver.Shown<ShopFreeCoinBtn>()
                .Find(static button => button.actionType != eCellShopViewActionType.InfoLink && button.Object.FindBelow("goOn")!.IsActive);
            if (offer is not null && Driver.Use(() => Driver.Reach(offer.Object), static () => Held(eCurrencyType.FREE_COIN))) return;
        }
    }

    void Take(Func<SceneObject?> button, Func<int> left)
    {
        // Use returns true only after the count has changed, so the loop ends at zero or as soon
        // as the button is out of reach.
        while (left() > 0 && Driver.Use(button, left)) { }
    }

    void ClaimQuests()
    {
        if (!Driver.Open("btnQuest")) return;
        foreach (string page in (string[])["REPEATED", "ACHIEVEMENT", "DAILY", "WEEKLY"])
        {
            if (!IsLit($"HUD/QUEST/{page}") || !Driver.Choose($"PopupQuest_Tab_{page}".Localize())) continue;
            Driver.UseAll("goClaimAll", "goButtonClaim");
            // The list is read anew for each press, since a claimed advert drops out and the next
            // one becomes the first.
            Take(() => Adverts() is [var first, ..] ? Driver.Reach(first.CellItemAd.Object) : null, () => Adverts().Count);
            // A plain tap, as the bar may have nothing to give: Use would throw if it stayed
            // within reach without effect.
            if (page == "DAILY") Driver.TryTap("dailyQuestProgressView/sliderProgress");
        }
    }

    List<CellQuestNormal> Adverts() => Driver.Shown<CellQuestNormal>().FindAll(static cell => cell.CanGetAdReward);

    /// <summary>Only the rows in view exist, so the list is paged through.</summary>
    void ClaimList()
    {
        if (Driver.Shown<CellList>().Find(list => Run.Mouse.Reaches(list.Object)) is not { } rows) return;
        var scroller = rows.Get<ScrollView>()!;
        Run.Mouse.Wheel(rows.Object, rows.Count);
        // Starts from the top and claims before each turn of the wheel. A turn that leaves the
        // position unchanged means the end is reached; the null start lets the first pass run.
        for (Vector2? before = null; before != scroller.Position && Run.Mouse.Reaches(rows.Object); Run.Mouse.Wheel(rows.Object, -NotchesPerPage))
        {
            before = scroller.Position;
            Driver.UseAll("goReceiveOn");
        }
    }

    void ClaimFoxGrade()
    {
        ClaimList();
        // The level is read on each pass, after the list has been claimed, so a grade gained there
        // is included.
        for (int grade = 2; grade <= Data.FoxGrade.Level; grade++)
            if (!Data.FoxGrade.IsRewardedId(grade) && ShowGrade(grade))
                Driver.Use(() => Driver.Find("rtRewardCellRoot/cell"), () => Data.FoxGrade.IsRewardedId(grade));
    }

    /// <summary>A tap brings a grade to the middle of the strip, and further ones into view.</summary>
    bool ShowGrade(int grade)
    {
        var cells = Driver.Shown<CellFoxGrade>();
        // Cells count from 0 and grades from 1. For grade 7 with grades 1 to 5 in view, grade 5 is
        // tapped first; once index 6 comes into view it is tapped, and 6 + 1 matches. The number
        // of cells bounds the taps.
        for (int taps = 0; taps < cells.Count; taps++)
        {
            var inView = cells.Index().Where(cell => Run.Mouse.ControlsIn(cell.Item.Object).Any()).ToList();
            if (inView.Count == 0) break;
            var (index, nearest) = inView.MinBy(cell => Math.Abs(cell.Index + 1 - grade));
            Run.Mouse.Tap(nearest.Object);
            // Lets the strip move before the cells in view are looked up again.
            Run.Play(.5);
            if (index + 1 == grade) return true;
        }
        return false;
    }
}
