/*
 * Shows the league's season, room ranking and entry costs, and starts a bout for a ticket, gems or
 * a watched ad. Show fills the season part once and subscribes InitView to the ticket amount, so
 * the counts and buttons follow later changes. The ticket and gem buttons lead through PayAndEnter
 * and the ad button through EnterDungeonByAd. These paths meet in EnterDungeon, which starts the
 * battle and then closes the popup.
 */
using JetBrains.Annotations;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.League;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.League;

/// <summary>The league's room and ranking, and the three ways to start a bout. <see cref="MartialArtsManager"/> loads the data before it opens.</summary>
[Popup(ePopupType.DUNGEON_MARTIALARTS)]
public sealed class PopupMartialArtsDungeon : PopupBase
{
    const string Placement = "martialarts_dungeon";
    const eCurrencyType Ticket = eCurrencyType.DUNGEON_TICKET_MARTIALARTS;
    const float ScrollDelay = .5f;

    Image imgTier = null!;
    Label txtTier = null!, txtGroupId = null!, txtSeason = null!, txtDungeonLevel = null!, txtTicketCount = null!, txtAdTicketCount = null!,
        txtGemCount = null!;
    SceneObject goSeasonLeftTime = null!, goPanelSeason = null!, goPanelNoneSeason = null!, goSeasonClose = null!, goButtonPanel = null!,
        goPanelTicket = null!, goPanelNoneTicket = null!, adButton = null!;
    ScrollView scrollView = null!;
    TutorialPageView goTutorial = null!;
    /// <summary>
    /// A fixed set of rows that SetRanking reuses. It must hold at least one, because the first is
    /// the default scroll target.
    /// </summary>
    List<CellMartialArtsRank> _slots = null!;

    /// <summary>
    /// True while StartBattle runs. PayAndEnter does nothing during that time, so a second click on
    /// the ticket or gem button does not pay again.
    /// </summary>
    bool isEntering;

    static MartialArtsManager League => MartialArtsManager.Instance!;

    static long AdsLeft => DungeonSystem.GetDungeonAdTicketCount(MartialArtsManager.Condition);

    public static int GetMaxCostume(IEnumerable<int> equippedWeapons, IEnumerable<string> equippedCostumes) =>
        PortraitCostume.Of(equippedWeapons, equippedCostumes);

    public override void Show()
    {
        base.Show();
        InitSeasonInfo();
        InitView();
        Subscribe(ItemSystem.ChangesOf((int)Ticket), InitView);
        // Added before the tutorial can open below. The flag is cleared only on closing, so a
        // tutorial that was never closed opens again with the next Show.
        goTutorial.OnClose.Add(MarkTutorialRead);
        if (PDManager.Data.ContentUnlock.FirstAccessToMartialArtsKey) OnClickShowTutorial();
    }

    public void InitSeasonInfo()
    {
        // The aggregation still counts as a season: the ranking stays in view, while InitView
        // takes the entry buttons away.
        bool hasSeason = MartialArtsManager.State is eMartialArtsState.SEASON_ON or eMartialArtsState.SEASON_AGGREGATION;
        goPanelSeason.SetActive(hasSeason);
        goPanelNoneSeason.SetActive(!hasSeason);
        if (!hasSeason)
        {
            SeasonClose();
            return;
        }
        SeasonOpen();
        SetRanking();
    }

    public void SeasonOpen()
    {
        imgTier.Object.SetActive(true);
        LeagueTexts.ShowTier(imgTier, txtTier, MartialArtsManager.LeagueTier);
        txtGroupId.Text = LeagueTexts.Room;
        txtSeason.TextLocalize("MartialArts_Season", MartialArtsManager.LeagueId);
    }

    public void SeasonClose()
    {
        imgTier.Object.SetActive(false);
        txtTier.Text = txtGroupId.Text = txtSeason.Text = "-";
    }

    public void SetRanking()
    {
        // InitCell only switches rows on, so without this step a shorter ranking would leave old
        // rows visible.
        foreach (var slot in _slots) slot.Object.SetActive(false);
        // Stays the target when the player's own row is not among those shown.
        var target = _slots[0];
        // Zip ends with the shorter side: spare slots stay hidden and surplus rows are not shown.
        // A ranking that is null counts as empty.
        foreach (var (slot, row) in _slots.Zip(MartialArtsManager.RankLists ?? []))
        {
            bool isOwn = row.Uid == GrpcManager.GetUserUid();
            // The tier is the room's and so the same for each row; only the rank decides which
            // arrow and reward a row gets.
            slot.InitCell(new MartialArtsRankInfo(
                isOwn, row.Rank, row.NickName, row.Score, GetMaxCostume(row.EquippedWeapons, row.EquippedCostumes.Values), MartialArtsManager.LeagueTier));
            if (isOwn) target = slot;
        }
        _ = scrollView.ScrollToCeneter(target.CachedRectTransform, startDelay: ScrollDelay);
    }

    public void InitView()
    {
        // Read once so that the panels switched below agree with each other.
        bool hasTicket = League.HasTicket(), isCounting = MartialArtsManager.State == eMartialArtsState.SEASON_AGGREGATION;
        txtDungeonLevel.Text = "TopInfo_Level".Localize(MartialArtsManager.SpecStage?.stage_order);
        txtTicketCount.Text = DungeonSystem.GetDungeonTicketCountString(MartialArtsManager.Condition);
        txtAdTicketCount.Text = $"{AdsLeft}/{DungeonSystem.GetDungeonTicketAdMaxCount(Ticket)}";
        txtGemCount.Write(MartialArtsManager.GemCost);
        adButton.SetActive(AdsLeft > 0);
        goPanelTicket.SetActive(hasTicket);
        goPanelNoneTicket.SetActive(!hasTicket);
        goSeasonLeftTime.SetActive(MartialArtsManager.State == eMartialArtsState.SEASON_ON);
        goSeasonClose.SetActive(isCounting);
        // Depends on the aggregation alone, so having no season does not switch the buttons off
        // here.
        goButtonPanel.SetActive(!isCounting);
    }

    public void OnClickShop() => PopupManager.Show(ePopupType.MARTIALARTS_SHOP);

    public void OnClickShowTutorial() => goTutorial.Show();

    [PublicAPI]
    public void OnClickNextTutorialPage() => goTutorial.SetNextTutorialPage();

    [PublicAPI]
    public void OnClickPrevTutorialPage() => goTutorial.SetPrevTutorialPage();

    public void OnClickTutorialClose() => goTutorial.OnClickTutorialClose();

    public void OnClickDungeonEnter() => EnterDungeonByTicket();

    public void OnClickDungeonEnterUseGem() => EnterDungeonByGem();

    public void OnClickDungeonEnterShowAd()
    {
        // The count may have changed since InitView last set the button, so it is read again at
        // the click.
        if (AdsLeft < 1)
        {
            adButton.SetActive(false);
            PopupManager.ShowToast("MartialArts_Lack_AdCount".Localize());
            return;
        }
        // Nothing is spent before the callback, so an ad that was not watched to the end costs no
        // ad entry and starts no bout.
        AdNetworkManager.ShowRewardAVIAd(Placement, isWatched =>
        {
            if (isWatched) EnterDungeonByAd();
        });
    }

    public void EnterDungeonByTicket() => PayAndEnter(byGems: false, "MartialArts_Lack_Ticket");

    public void EnterDungeonByGem() => PayAndEnter(byGems: true, "Currency_Lack_GEM");

    public void EnterDungeonByAd()
    {
        // The ad entry is used up here, in place of the PayEntry call that the other two ways
        // make.
        DungeonSystem.DecreaseAdCount(Ticket, 1);
        _ = EnterDungeon(false);
    }

    /// <summary>
    /// The cost must have been taken before this call. The callers pass true for gems, and false
    /// for a ticket or an ad.
    /// </summary>
    public async GameTask EnterDungeon(bool isPaid)
    {
        // Set before the first await, so the flag already holds when the click handler returns.
        isEntering = true;
        // The finally block clears the flag even when StartBattle throws; otherwise ticket and gem
        // entry would stay blocked. In that case the exception skips OnClickClose and the popup
        // stays open.
        try { await League.StartBattle(isPaid); }
        finally { isEntering = false; }
        OnClickClose();
    }

    static void MarkTutorialRead() => PDManager.Data.ContentUnlock.FirstAccessToMartialArtsKey = false;

    void PayAndEnter(bool byGems, string lackText)
    {
        if (isEntering) return;
        // PayEntry takes the cost and reports whether it could. If it returns false, the toast
        // names what is lacking and no battle starts.
        if (MartialArtsManager.PayEntry(byGems)) _ = EnterDungeon(isPaid: byGems);
        else PopupManager.ShowToast(lackText.Localize());
    }
}
