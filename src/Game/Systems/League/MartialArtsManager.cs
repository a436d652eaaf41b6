/*
 * Keeps one league state that follows the server's replies and decides what opening the league
 * shows. RequestMartialArtsLeagueInfo is the hub: at start-up, on opening, after a battle and on
 * resume it fetches the information, restarts the timers and picks the state, which
 * ShowScreenOfState turns into a toast, a popup, a claim or a join. StartBattle and EndBattle read
 * the stage cached in _specStage, so RefreshSpecStage must have run before them and again after
 * progress changes. Static properties such as LeagueId read the singleton and fall back to 0, null
 * or NONE without it.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.League;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.League;

/// <summary>The player's side of the martial-arts league: it holds the server's information, reports battles and opens the right screen.</summary>
public sealed partial class MartialArtsManager : GameObjectSingleton<MartialArtsManager>
{
    const string LifeToken = "league";

    /// <summary>
    /// _isPrevPauseState remembers that the last pause came after initialization with the league
    /// unlocked; OnResumed uses it up.
    /// </summary>
    bool _isInitialized, _isPrevPauseState;
    LeagueInfo? _leagueInfo;
    eMartialArtsState _martialArtsState;
    SpecStage? _specStage;

    public static eMartialArtsState State => Inst?._martialArtsState ?? eMartialArtsState.NONE;

    /// <summary>The season's number. Like the other numbers it is 0 while no information is held.</summary>
    public static int LeagueId => Inst?._leagueInfo?.LeagueId ?? 0;

    public static int RoomNumber => Inst?._leagueInfo?.RoomNum ?? 0;

    /// <summary>1 is the highest.</summary>
    public static int LeagueTier => Inst?._leagueInfo?.LeagueType ?? 0;

    /// <summary>The battles that were paid with gems today.</summary>
    public static int PayedPlayCount => Inst?._leagueInfo?.PlayCount ?? 0;

    /// <summary>The price of a battle without a ticket.</summary>
    public static int GemCost =>
        SpecCall.Option(eOption.MARTIAL_ARTS_ENTER_GEM_BASE_COST) + SpecCall.Option(eOption.MARTIAL_ARTS_ENTER_GEM_UP_COST) * PayedPlayCount;

    /// <summary>
    /// A new list at each read, so sorting or trimming it leaves the held information as it was.
    /// </summary>
    public static List<RankListInfo>? RankLists => Inst?._leagueInfo?.RankLists.ToList();

    /// <summary>The stage that is fought next.</summary>
    public static SpecStage? SpecStage => Inst?._specStage;

    public static SpecDungeonCondition Condition => SpecCall.GetDungeonCondition(eDungeonType.MARTIALARTS)!;

    public bool HasLeagueInfo => _leagueInfo is not null;

    static PlayerData Player => PDManager.NormalThemeData;

    static bool IsUnlocked => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.MARTIALARTS);

    public bool HasTicket() => ItemSystem.GetAmount(Condition.ticket_item_id) > 0;

    public void ShowMartialArtsDungeonUI()
    {
        // While the aggregation wait runs no request is sent from here, because WaitAggregation
        // fetches the information itself when it ends.
        if (_isWaitAggregation) ShowAggregationUpdatePopup();
        else _ = RefreshAndShow();
    }

    /// <summary>Pays for one battle, with a ticket or with gems.</summary>
    public static bool PayEntry(bool byGems)
    {
        // GemCost counts the paid battles in the last server reply: after none it is the base
        // cost, after two the base plus two steps. It rises only once newer information has been
        // fetched.
        var (item, amount) = byGems ? (eCurrencyType.GEM, GemCost) : (eCurrencyType.DUNGEON_TICKET_MARTIALARTS, 1);
        return ItemSystem.UseItem((int)item, amount, "dungeon", "dungeon_martialarts");
    }

    public async GameTask JoinLeague()
    {
        // The state is not set here. The information fetched after a successful join carries
        // Joined, and that moves the state to SEASON_ON.
        var (_, isJoined) = await NetworkManager.RequestMartialArtsLeagueJoin();
        if (isJoined) await RequestMartialArtsLeagueInfo(true);
    }

    /// <summary>The battle is entered whatever the server replies.</summary>
    public async GameTask StartBattle(bool isPaid)
    {
        int level = _specStage!.stage_order;
        await NetworkManager.RequestMartialArtsLeagueBattleStart(level, isPaid ? BattleStartType.BattleStartPaid : BattleStartType.BattleStartBasic);
        DungeonSystem.EnterDungeon(eDungeonType.MARTIALARTS, level);
    }

    public async GameTask EndBattle(bool isVictory)
    {
        // Read before the await, so the level reported to the server and the level cleared below
        // are the same even if the cached stage changes meanwhile.
        int level = _specStage!.stage_order;
        await NetworkManager.RequestMartialArtsLeagueBattleEnd(level, isVictory ? BattleEndType.BattleEndWin : BattleEndType.BattleEndLose);
        if (isVictory)
        {
            Player.Dungeon.ClearDungeon(eDungeonType.MARTIALARTS, level);
            RefreshSpecStage();
        }

        // With the ticket, or a restart would give it back for a battle that the server has paid.
        _ = PDManager.SaveImmediately(eUserData.Dungeon, eUserData.Currency, eUserData.Profile);
        // Not awaited, because it waits for the return to stage mode and would hold up the caller
        // until then.
        _ = RefreshLeagueInfoAfterEndBattle();
    }

    public async GameTask RefreshLeagueInfoAfterEndBattle()
    {
        await Wait.Until(static () => InGameManager.BattleMode == eBattleMode.STAGE, this.GetTaskToken(LifeToken));
        await RequestMartialArtsLeagueInfo(false);
        // The other states open nothing by themselves, so a player back from battle is not joined
        // to a season or shown the counting popup unasked.
        if (State is eMartialArtsState.SEASON_OFF or eMartialArtsState.SEASON_ON or eMartialArtsState.REWARDED) await ShowScreenOfState();
    }

    public async GameTask RequestMartialArtsLeagueInfo(bool isLoadingBlock)
    {
        // Both callbacks come off before the request. The old countdown cannot fire while the
        // reply is pending, and the branches below register again just what the reply calls for.
        TimeManager.OnTick.Remove(DecreaseTime);
        TimeManager.OnNextHour.Remove(RetryLeagueInfo);
        var (_, info) = await NetworkManager.RequestMartialArtsLeagueInfo(isLoadingBlock);
        // The object may have been destroyed during the await. Destroyed has then removed the
        // callbacks already, and going on would register them again.
        if (this == null) return;
        if (info is null)
        {
            // The HUD hides the league's button in this state, so the player cannot trigger another request.
            TimeManager.OnNextHour.Add(RetryLeagueInfo);
            // The information held from an earlier reply stays, so HasLeagueInfo can be true in
            // state NONE.
            SetState(eMartialArtsState.NONE);
            return;
        }

        _leagueInfo = info;
        // Must precede StartAggregation, which derives its end from the _leagueEndDate set here.
        if (info.RemainSec > 0) StartCountdown(info.RemainSec);

        // RemainSec includes the aggregation at the season's end. With an aggregation of 600, a
        // reply of 300 means play ended 300 seconds ago and counting goes on; a reply of 600 still
        // falls through to the branches below.
        if (info.RemainSec >= 1 && info.RemainSec < SeasonAggregation) StartAggregation();
        else if (info.Joined)
        {
            SetState(eMartialArtsState.SEASON_ON);
            StopAggregationWait();
        }
        else if (info.RemainSec < 1) SetState(eMartialArtsState.SEASON_OFF);
        else
        {
            // Reached with each reply while a season runs unjoined, not once per season, so
            // whatever SeasonReset does must bear repeating.
            SeasonReset();
            // An unclaimed reward goes before joining: REWARDED leads to the result popup, and
            // JOINED to the new season.
            var (_, isRewardable) = await NetworkManager.RequestMartialArtsLeagueCheckResult();
            SetState(isRewardable ? eMartialArtsState.REWARDED : eMartialArtsState.JOINED);
        }
    }

    public async GameTask RequestMartialArtsLeagueResult()
    {
        var (_, result) = await NetworkManager.RequestMartialArtsLeagueResult();
        // On failure the state stays REWARDED, so opening the league tries the claim again.
        if (result is null || PopupManager.Show<PopupMartialArtsSeasonReward>() is not { } popup) return;

        SetState(eMartialArtsState.NONE);
        popup.SetData(result);
        // Closing the reward fetches fresh information and opens the screen that fits it, since
        // NONE is only a stopover.
        popup.AddCloseAction(ShowMartialArtsDungeonUI);
    }

    public void RefreshSpecStage() =>
        _specStage = SpecCall.GetStage(eStageType.DUNGEON_MARTIALARTS, Player.Dungeon.GetDungeon(eDungeonType.MARTIALARTS).CurStage);

    /// <summary>Refills the entries, and resets the stage progress and the shop.</summary>
    public void SeasonReset()
    {
        const string reason = "martial_arts_dungeon_season_reset";
        int ticket = Condition.ticket_item_id;
        Player.Profile.AdCountDungeonMartialArts = DungeonSystem.GetDungeonTicketAdMaxCount((eCurrencyType)ticket);
        // Tops up without taking anything away: with a maximum of 5, holding 3 adds 2, while
        // holding 7 gives -2, fails the pattern and keeps the surplus.
        if (Condition.ticket_recharge_max_count - ItemSystem.GetAmount(ticket) is > 0 and var missing) ItemSystem.AddItem(ticket, missing, reason, reason);
        ResetDungeonData();
        Player.LeagueShop.OnSeasonReset();
        _ = PDManager.SaveImmediately(eUserData.Dungeon, eUserData.MartialArtsShop, eUserData.Profile, eUserData.Currency);
    }

    public void ResetDungeonData()
    {
        Player.Dungeon.GetDungeon(eDungeonType.MARTIALARTS).ResetStage();
        // The cached stage is derived from the progress, so it must be looked up again after the
        // reset.
        RefreshSpecStage();
    }

    protected override void Start()
    {
        Subscribe(Loop.Current.App.Paused, OnPaused);
        Subscribe(Loop.Current.App.Resumed, OnResumed);
        _ = Initialize();
    }

    protected override void Destroyed()
    {
        // TimeManager's lists are static and would keep calling a destroyed manager.
        TimeManager.OnTick.Remove(DecreaseTime);
        TimeManager.OnNextHour.Remove(RetryLeagueInfo);
        this.CancelAllTokensFor();
        base.Destroyed();
    }

    async GameTask Initialize()
    {
        await Wait.Until(static () => InGameManager.IsInitialized, this.GetTaskToken(LifeToken));
        _isInitialized = true;
        RefreshSpecStage();
        await RequestMartialArtsLeagueInfo(false);
    }

    void RetryLeagueInfo() => _ = RequestMartialArtsLeagueInfo(false);

    /// <summary>
    /// Change the state through this method rather than the field, so the red dot is re-evaluated
    /// with it.
    /// </summary>
    void SetState(eMartialArtsState state)
    {
        _martialArtsState = state;
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.MARTIAL_ARTS);
    }

    async GameTask RefreshAndShow()
    {
        await RequestMartialArtsLeagueInfo(true);
        await ShowScreenOfState();
    }

    async GameTask ShowScreenOfState()
    {
        switch (State)
        {
            case eMartialArtsState.SEASON_OFF: PopupManager.ShowToast("MartialArts_Season_OFF".Localize()); break;
            case eMartialArtsState.SEASON_AGGREGATION: ShowAggregationUpdatePopup(); break;
            case eMartialArtsState.REWARDED: await RequestMartialArtsLeagueResult(); break;
            default:
                // Awaited first, so that the popup opens after the join and its new information
                // have arrived.
                if (State == eMartialArtsState.JOINED) await JoinLeague();
                PopupManager.Show(ePopupType.DUNGEON_MARTIALARTS);
                break;
        }
    }

    void OnPaused() => _isPrevPauseState = _isInitialized && IsUnlocked;

    void OnResumed()
    {
        if (!_isPrevPauseState) return;
        _isPrevPauseState = false;
        // With the screen closed nothing needs refreshing here; the running waits compare dates
        // and catch up by themselves.
        if (!PopupManager.IsOpened(ePopupType.DUNGEON_MARTIALARTS)) return;

        HidePopups();
        _ = RequestMartialArtsLeagueInfo(false);
    }

    static void HidePopups()
    {
        PopupManager.Hide(ePopupType.MARTIALARTS_SHOP);
        PopupManager.Hide(ePopupType.DUNGEON_MARTIALARTS);
    }
}
