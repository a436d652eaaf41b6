using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>A step of a pass: which of its two rewards the player has taken.</summary>
public sealed partial class PassData
{
    public PassData(ePassType type, int group, int level)
    {
        GroupId = group;
        Level = level;
        UpdateSpecData(type);
    }

    /// <summary>Null if the table has no such step; reconciliation then removes it.</summary>
    [JsonIgnore] public SpecPass? Spec { get; private set; }

    [JsonIgnore] public RewardData NormalRewardData => new(Spec!.basic_reward_id, Spec.basic_reward_count);
    [JsonIgnore] public RewardData VipRewardData => new(Spec!.paid_reward_id, Spec.paid_reward_count);

    /// <summary>The progress at which the step is reached.</summary>
    [JsonIgnore] public int StageOrder => Spec!.value;

    [JsonIgnore] public Callbacks ChangePassData { get; } = new();

    public void UpdateSpecData(ePassType passType) => Spec = SpecCall.GetSpecPass(passType, GroupId, Level);

    public void SetNormalReward()
    {
        IsNormalRewarded = true;
        ChangePassData.Raise();
    }

    public void SetVipReward()
    {
        IsVipRewarded = true;
        ChangePassData.Raise();
    }

    public void Reset() => IsNormalRewarded = IsVipRewarded = false;
}
