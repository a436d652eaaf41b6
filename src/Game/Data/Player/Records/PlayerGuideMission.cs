using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The guide mission chain. <see cref="Id"/> moves on only by a claim, and in the same frame. The dream has its own chain.</summary>
public sealed partial class PlayerGuideMission : IPlayerDataBase
{
    /// <summary>Missions up to this one are steps of the launch funnel analytics.</summary>
    const int LastFunnelMission = 34, FunnelStepOfFirst = 6;

    /// <summary>By completed mission: the analytics progress step (0 for none) and the attribution event.</summary>
    static readonly Dictionary<int, (int Step, string? Event)> milestones = new()
    {
        [3] = (2, null),
        [4] = (0, "guide_mission_4"),
        [10] = (3, null),
        [13] = (4, "guide_mission_13"),
        [14] = (0, "guide_mission_14"),
        [15] = (5, null),
        [20] = (6, null),
        [26] = (7, null),
        [35] = (0, "open_clover_35"),
        [41] = (8, null),
        [43] = (0, "open_sinsu_43"),
        [49] = (9, "open_costume_49"),
        [59] = (10, null),
        [71] = (11, null),
        [106] = (0, "open_meditation_106"),
        [138] = (0, "open_pet_138"),
        [157] = (12, null),
    };

    int lastId;

    /// <summary>Raised when the mission, its count or its flags change.</summary>
    [JsonIgnore] public Callbacks OnChangeDataEvent { get; } = new();

    [JsonIgnore] public Callbacks OnNextMission { get; } = new();

    /// <summary>The current mission's row. When the chain ends it keeps the last row, and is null after the next load.</summary>
    [JsonIgnore] public SpecGuideMission? Spec { get; private set; }

    [JsonIgnore] public eMissionType Type => HasGuideMission() && Spec is { } row ? row.type : eMissionType.NONE;
    [JsonIgnore] public int Max => GuideMissionSystem.GetMaxValue(Spec);
    [JsonIgnore] public int MissionCount => Math.Min(Count, Max);
    [JsonIgnore] public float Progress => (float)Count / Max;
    [JsonIgnore] public bool Done => Count >= Max;

    public void CheckData()
    {
        if (Id == 0) Id = 1;
        UpdateSpecData();
    }

    public void InitData() => lastId = SpecCall.GetGuideMissionAll(PDManager.Theme).Select(static row => row.level).DefaultIfEmpty().Max();

    public void UpdateSpecData() => Spec = SpecCall.GetGuideMissionData(PDManager.Theme, Id);

    /// <summary>False once the chain is finished.</summary>
    public bool HasGuideMission() => Id <= lastId;

    public void SetCount(int count) => Count = count;

    public RewardData Reward() => new(Spec!.reward_item_id, Spec.reward_item_count);

    /// <summary>Shows the mission's condition, once per mission.</summary>
    public bool TryShowToast()
    {
        if (IsShowToast || Spec is not { } mission) return false;
        PopupManager.ShowToast(MissionConditionSystem.GetConditionDesc(mission.type, mission.value), eToastType.GUIDE_MISSION);
        return IsShowToast = true;
    }

    /// <summary>Grants the reward, through the server if it is a hard currency.</summary>
    /// <param name="force">Grants it even if the mission is unfinished.</param>
    public async GameTask<bool> TryGetReward(bool force)
    {
        if (IsRewarded || !Done && !force || Spec is not { } mission) return false;

        var (item, amount) = (mission.reward_item_id, mission.reward_item_count);
        bool isHardCurrency = Utils.CheckHardCurrency(item);
        if (isHardCurrency && !await NetworkManager.RequestGuideMissionReward(mission.id)) return false;

        IsRewarded = true;
        if (isHardCurrency)
        {
            LogManager.HARD_CURRENCY_EARNED((eCurrencyType)item, amount, "guide_mission", "guide_mission");
            _ = PDManager.SaveImmediately(eUserData.GuideMission);
        }
        else
        {
            ItemSystem.AddItem(item, amount, "guide_mission", "guide_mission");
            // Gold queues no save, and the claim must not be saved without it.
            PDManager.RequestSave(eUserData.GuideMission, eUserData.Currency);
        }
        SoundManager.PlaySFX(SFX.sfx_reward);
        return true;
    }

    /// <summary>Advances after the reward was claimed. Returns false at the end of the chain.</summary>
    public bool NextMission()
    {
        int completed = Id;
        ReportReward(completed);
        Advance();
        if (!HasGuideMission())
        {
            OnChangeDataEvent.Raise();
            return false;
        }
        OnChangeDataEvent.Raise();
        OnNextMission.Raise();
        ReportMilestone(completed);
        return true;
    }

    /// <summary>Restarts the chain.</summary>
    [PublicAPI]
    public void InitGuideMission()
    {
        (Id, Count, IsRewarded, IsShowToast) = (1, 0, false, false);
        UpdateSpecData();
        OnChangeDataEvent.Raise();
    }

    /// <summary>True if the previous mission had this type, or the chain is finished.</summary>
    public bool HasPrevCleared(eMissionType type) => !HasGuideMission() || Id > 1 && SpecCall.GetGuideMission(Id - 1)?.type == type;

    void Advance()
    {
        (Id, Count, IsRewarded, IsShowToast) = (Id + 1, 0, false, false);
        if (HasGuideMission()) UpdateSpecData();
    }

    void ReportReward(int completed)
    {
        if (Spec is { } mission) LogManager.GUIDE_MISSION_COMPLETE(completed, LogManager.RewardName(mission.reward_item_id), mission.reward_item_count);
    }

    static void ReportMilestone(int completed)
    {
        if (completed <= LastFunnelMission) LogManager.INITIAL_LAUNCH_FUNNEL(completed + FunnelStepOfFirst - 1);
        var (step, key) = milestones.GetValueOrDefault(completed);
        if (step != 0) LogManager.PROGRESS(step);
        if (key is not null) AdjustManager.AdjustEvent(key);
    }
}
