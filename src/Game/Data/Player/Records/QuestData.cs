using Newtonsoft.Json;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>A quest's progress and the claim state of its two rewards.</summary>
public sealed partial class QuestData
{
    SpecQuest? spec;
    QuestData? previous, next;

    public QuestData(int id) => Id = id;

    /// <summary>The count changed, or a reward was taken.</summary>
    [JsonIgnore] public Callbacks OnPropertyChanged { get; } = new();

    [JsonIgnore] public Callbacks OnNormalRewardComplete { get; } = new();
    [JsonIgnore] public Callbacks OnAdRewardComplete { get; } = new();

    /// <summary>Null if the table has no such row; such a quest is never listed.</summary>
    [JsonIgnore] public SpecQuest? Spec => spec ??= Id == 0 ? null : SpecCall.GetQuest(Id);

    [JsonIgnore] public int MaxValue => QuestSystem.GetMaxValue(this);
    [JsonIgnore] public bool IsRewardNormalDone => Spec!.normal_reward_id == 0 || IsRewardNormal != 0;
    [JsonIgnore] public bool IsRewardAdDone => Spec!.ad_reward_id == 0 || IsRewardAd != 0;
    [JsonIgnore] public bool IsClearQuest => IsRewardNormalDone && IsRewardAdDone;
    [JsonIgnore] public bool IsRewardable => !IsClearQuest && Count >= MaxValue;
    [JsonIgnore] public bool CanGetNormalReward => IsRewardable && !IsRewardNormalDone;
    [JsonIgnore] public bool CanGetAdReward => IsRewardable && !IsRewardAdDone;

    /// <summary>True for a newbie quest of a later day.</summary>
    [JsonIgnore] public bool IsLocked { get; private set; }

    /// <summary>The quest accepts progress.</summary>
    [JsonIgnore] public bool IsOpened => !IsLocked && !IsClearQuest && IsPreviousDone;

    /// <summary>The quest that its chain shows: the first unfinished one, or the last.</summary>
    [JsonIgnore] public bool CanExpose => IsClearQuest ? next is null : IsPreviousDone;

    bool IsPreviousDone => previous is null || previous.IsClearQuest;

    /// <summary>Only repeated quests keep a count above their target.</summary>
    public void SetCount(int count)
    {
        bool isChanged = count != Count;
        Count = Spec!.category == eQuestCategory.REPEATED ? count : Math.Min(count, MaxValue);
        if (isChanged) OnPropertyChanged.Raise();
    }

    public bool SetRewardNormal()
    {
        IsRewardNormal = 1;
        return Announce(OnNormalRewardComplete);
    }

    public bool SetRewardAd()
    {
        IsRewardAd = 1;
        return Announce(OnAdRewardComplete);
    }

    /// <summary>Claims a repeated quest, keeping the remainder of its count.</summary>
    /// <param name="rate">The number of rewards claimed.</param>
    /// <param name="claimed">The count that was paid for, if it has grown since.</param>
    public bool SetRewardRepeated(out int rate, int claimed = int.MaxValue)
    {
        int target = Spec!.value;
        rate = Math.Min(Count, claimed) / target;
        Count -= rate * target;
        IsRewardNormal = IsRewardAd = 0;
        return Refresh();
    }

    public void Reset() => Count = IsRewardNormal = IsRewardAd = 0;

    public void SetLockState(bool isLock)
    {
        IsLocked = isLock;
        if (isLock) Count = 0;
    }

    public void SetPrevQuestData(QuestData quest) => previous = quest;

    public void SetNextQuestData(QuestData quest) => next = quest;

    /// <summary>The position in the chain, from 0.</summary>
    public int GetOrder() => previous is null ? 0 : previous.GetOrder() + 1;

    public int GetChainLength() => next?.GetChainLength() ?? GetOrder() + 1;

    bool Announce(Callbacks done)
    {
        OnPropertyChanged.Raise();
        done.Raise();
        return Refresh();
    }

    static bool Refresh()
    {
        // In this order, so that the next quest of a chain counts at once.
        PDManager.Data.Quest.UpdateOpenedQuest();
        MissionConditionSystem.UpdateMission();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.QUEST);
        PDManager.RequestSave(eUserData.Quest);
        return true;
    }
}
