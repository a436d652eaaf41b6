using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Summer;

namespace Thornvale.Game.Systems.Events;

/// <summary>Starts and ends the summer event's record with the schedule, and feeds broken ice blocks into its pass.</summary>
public static partial class SummerEventSystem
{
    [PublicAPI]
    public const int MINIGAME_CELL_AMOUNT = SeasonEventSummerMiniGameData.CellAmount;

    /// <summary>After this many broken blocks, every block shows its content.</summary>
    public const int MINIGAME_CELL_REVEAL_THRES = 9;

    /// <summary>The checks that a broken block or a new event can affect.</summary>
    public const eRedDotFlag Badges = eRedDotFlag.MINIGAME_EVENT_SUMMER | eRedDotFlag.PASS_EVENT_SUMMER | eRedDotFlag.EXCHANGE_EVENT_SUMMER;

    static SummerEventSystem() => StaticState.ResetBy(static () => IsOpened = false);

    public static bool IsOpened { get; private set; }
    public static SeasonEventSummerData? Data => PDManager.Data.Event.SeasonEventSummer;

    static EventInfoData? OpenEvent => EventScheduleSystem.TryGetOpenedEvent(eGameEventType.SEASON_EVENT_SUMMER);

    public static void Init()
    {
        if (Data is { Valid: false }) LogManager.RunCrashLogged(FlushAndAddHistory);
        EventScheduleSystem.OnEventStart.Add(StartEvent);
        EventScheduleSystem.OnEventEnd.Add(EndEvent);
        CheckEvent();
    }

    public static void Clear()
    {
        IsOpened = false;
        EventScheduleSystem.OnEventStart.Remove(StartEvent);
        EventScheduleSystem.OnEventEnd.Remove(EndEvent);
    }

    public static void StartEvent(eGameEventType type)
    {
        if (type == eGameEventType.SEASON_EVENT_SUMMER) CheckEvent();
    }

    public static void EndEvent(eGameEventType type) => StartEvent(type);

    public static void CheckEvent()
    {
        if (OpenEvent is { } open)
        {
            if (Data is not { Valid: true } data || data.EventId != open.EventId)
            {
                // The player may have been away when the last event ended.
                _ = CheckEventCurrencyOnEventEnd();
                ResetEvent();
            }
            InitEvent();
            IsOpened = true;
            RedDotManager.AddRequestRedDotUpdate(Badges | eRedDotFlag.QUEST);
        }
        else
        {
            // Before the event's popup, which the offer redraws as it closes.
            ProductUnlockSystem.OnWithdrawn.Raise(eProductID.qvex_pass_summer_basic);
            PopupManager.GetPopup<PopupSeasonSummer>()?.CloseAtOnce();
            IsOpened = false;
            // On a clock that is behind, the event has not begun yet. It goes on once the clock is right.
            if (Data is not null && TimeManager.Now < SpecCall.GetEventSchedule(Data.EventId)?.startDateTimeToUTCDateTime) return;
            _ = CheckEventCurrencyOnEventEnd();
            Data?.Valid = false;
        }
        _ = PDManager.SaveImmediately(eUserData.Event);
    }

    /// <summary>Creates a fresh record and fresh quests for the open event.</summary>
    public static void ResetEvent()
    {
        var player = PDManager.Data;
        player.Event.SeasonEventSummer = new SeasonEventSummerData(OpenEvent!.EventId);
        player.Quest.CreateAndSetQuest(player.Quest.EventSummerQuest, eQuestCategory.EVENT_SUMMER, true);
        player.Quest.Reset(eQuestCategory.EVENT_SUMMER);
        player.Quest.UpdateOpenedQuest();
        PDManager.RequestSave(eUserData.Quest);
    }

    public static void InitEvent()
    {
        var data = Data!;
        data.Pass.Init();
        data.MiniGame.Init();
        data.OnGameBlockBreak.Add(AddPassPointByGame);
    }

    public static void AddPassPointByGame() => Data!.Pass.AddExp(SpecCall.Option(eOption.SEASON_EVENT_SUMMER_GAME_BLOCK_PASS_POINT));

    /// <summary>Lets the server settle unspent event currencies. Its reply replaces the balances.</summary>
    public static async GameTask CheckEventCurrencyOnEventEnd()
    {
        var wallet = PDManager.Data.Currency;
        if (Data is { Valid: true } && (wallet.GetAmount(eCurrencyType.EVENT_CURRENCY_1) > 0 || wallet.GetAmount(eCurrencyType.EVENT_CURRENCY_2) > 0))
            await NetworkManager.RequestSummerEventClose();
    }

    /// <summary>Reports the finished event and drops its record and quests.</summary>
    public static void FlushAndAddHistory()
    {
        var player = PDManager.Data;
        LogManager.SEASON_EVENT_SUMMER_END_HISTORY(JsonConvert.SerializeObject(Data), JsonConvert.SerializeObject(player.Quest.EventSummerQuest));
        player.Quest.EventSummerQuest.Clear();
        player.Quest.InitData();
        player.Event.SeasonEventSummer = null;
    }

    /// <returns>False if there was nothing to claim or the server refused.</returns>
    public static GameTask<bool> RewardAllQuest() => QuestSystem.RewardAllNormal(eQuestCategory.EVENT_SUMMER, "summer_event_quest");
}
