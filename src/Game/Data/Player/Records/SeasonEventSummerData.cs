using JetBrains.Annotations;
using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The player's state in one summer event: the pass, the ice-break board and the exchange counts.</summary>
public sealed partial class SeasonEventSummerData
{
    SpecSummerEventInfo? info;

    /// <summary>Creates the state for an event that has just opened.</summary>
    public SeasonEventSummerData(int eventId)
    {
        EventId = eventId;
        Valid = true;
        Pass = new SeasonEventSummerPass();
        Pass.InitAllData(eventId);
        MiniGame = new SeasonEventSummerMiniGameData();
        MiniGame.ResetBoard(eventId);
        foreach (var offer in SpecCall.GetSummerExchangeByGroupId(EventInfo?.exchange_group_id ?? 0)) Exchanges.Add(new SeasonEventSummerExchangeData(offer.id));
    }

    [JsonIgnore] public eGameEventType EventType => eGameEventType.SEASON_EVENT_SUMMER;

    [JsonIgnore] public SpecSummerEventInfo? EventInfo => info ??= SpecCall.GetSummerEventInfo(EventId);

    /// <summary>Raised when a hit has broken a cell.</summary>
    [JsonIgnore] public Callbacks OnGameBlockBreak { get; } = new();
}

/// <summary>The board with rewards under the ice.</summary>
public sealed partial class SeasonEventSummerMiniGameData
{
    public const int CellAmount = 61;

    const int Nothing = 0;

    /// <summary>How many cells are broken; known after <see cref="Init"/>.</summary>
    [JsonIgnore] public int RewardCount { get; private set; }

    public void Init()
    {
        SetListener();
        UpdateRewardCount();
    }

    [PublicAPI]
    public void ResetAllData()
    {
        TotalRewardCount = RewardCount = 0;
        Cells.Clear();
    }

    /// <summary>Deals a new board with each reward as often as its row says. Cells stay blank if there are too few rewards.</summary>
    public void ResetBoard(int eventId)
    {
        var rewards = SpecCall.GetSummerMiniGameRewardByEventId(eventId).SelectMany(static row => Enumerable.Repeat(row.id, Math.Max(0, row.block_count))).ToList();
        while (rewards.Count < CellAmount) rewards.Add(Nothing);

        Cells.Clear();
        for (int idx = 0; idx < CellAmount; idx++)
        {
            int pick = Dice.Rules.Next(rewards.Count);
            Cells.Add(new MiniGameIceBreakCellData(idx, rewards[pick]));
            rewards.RemoveAt(pick);
        }
        Init();
    }

    public void SetListener()
    {
        foreach (var cell in Cells) cell.OnReward.Add(UpdateRewardCount);
    }

    public void UpdateRewardCount() => RewardCount = Cells.Count(static cell => cell.IsRewarded);
}

public sealed partial class MiniGameIceBreakCellData
{
    SpecSummerMiniGameReward? reward;

    public MiniGameIceBreakCellData(int idx, int rewardId) => (Idx, RewardId) = (idx, rewardId);

    [JsonIgnore] public SpecSummerMiniGameReward? SpecReward => reward ??= RewardId == 0 ? null : SpecCall.GetSummerMiniGameReward(RewardId);

    [JsonIgnore] public bool IsBlank => SpecReward is not { reward_id: not 0 };

    /// <summary>Whether the cell holds the event points.</summary>
    [JsonIgnore] public bool IsPrize => SpecReward?.reward_id == (int)eCurrencyType.EVENT_CURRENCY_1;

    [JsonIgnore] public Callbacks OnReward { get; } = new();

    public void SetReward()
    {
        IsRewarded = true;
        OnReward.Raise();
    }
}

public sealed partial class SeasonEventSummerExchangeData
{
    SpecSummerExchange? spec;

    public SeasonEventSummerExchangeData(int id) => Id = id;

    [JsonIgnore] public SpecSummerExchange? Spec => spec ??= SpecCall.GetSummerExchange(Id);
}
