using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Quests;

/// <summary>The bar that tells what to do next. A tap takes the reward of a mission that is done, and else shows the way.</summary>
public sealed class GuideMissionUI : Component
{
    SceneObject goHudGuide = null!, goProgress = null!, goComplete = null!;
    Label textDesc = null!, txtStep = null!;
    Rect rtBody = null!;
    MissionGauge gauge = null!;
    CellItemView itemView = null!;

    PlayerGuideMission? _guideMission;
    SpecGuideMission? shown;
    bool _isHudGuideLock, isClaiming;

    protected override void Destroyed() => RemoveEvent();

    /// <summary>Follows the mission of the theme that is played now.</summary>
    public void Init()
    {
        RemoveEvent();
        _guideMission = PDManager.Data.GuideMission;
        _guideMission.OnChangeDataEvent.Add(UpdateData);
        _guideMission.OnNextMission.Add(OnNextMission);
        // The game may have ended between a reward and the next mission.
        if (_guideMission.IsRewarded) GuideMissionSystem.UpdateMission();
        UpdateData();
        CheckHudGuideActivation();
    }

    public void UpdateData()
    {
        if (_guideMission is not { } mission) return;
        rtBody.Object.SetActive(mission.HasGuideMission());
        if (!mission.HasGuideMission()) return;

        bool isNew = shown != mission.Spec, isWaiting = GuideMissionSystem.IsRewardWaiting;
        if (isNew) ShowMission(mission);
        gauge.Show(mission.MissionCount, mission.Max, isTween: !isNew);
        goProgress.SetActive(!mission.Done);
        goComplete.SetActive(isWaiting);
        itemView.GoNotiRedDot.SetActive(isWaiting);
        if (!isWaiting) return;

        CheckHudGuideActivation();
        if (mission.TryShowToast()) MissionConditionSystem.ActivateGuidePointer(eMissionType.NONE, 0);
    }

    /// <summary>The arrow stands over the bar during the first missions.</summary>
    public void CheckHudGuideActivation() =>
        ActivateHudGuide(GuideMissionSystem.IsAmongTheFirst && (!_isHudGuideLock || InGameManager.Theme != eGameTheme.NORMAL));

    /// <summary>While a tutorial runs.</summary>
    public void SetHudGuidePointerLock(bool isLocked)
    {
        _isHudGuideLock = isLocked;
        CheckHudGuideActivation();
    }

    public void ActivateHudGuide(bool isShown) => goHudGuide.SetActive(isShown);

    public void OnClickGetReward()
    {
        if (!isClaiming && _guideMission is { } mission) _ = TryGetReward(mission);
    }

    void RemoveEvent()
    {
        _guideMission?.OnChangeDataEvent.Remove(UpdateData);
        _guideMission?.OnNextMission.Remove(OnNextMission);
    }

    void ShowMission(PlayerGuideMission mission)
    {
        shown = mission.Spec!;
        MissionConditionSystem.GetConditionDesc(textDesc, shown.type, shown.value);
        txtStep.Write(mission.Id);
        itemView.InitCell(eItemCellViewType.GUIDE_QUEST, mission.Reward(), _ => OnClickGetReward());
    }

    void OnNextMission()
    {
        rtBody.Object.Get<Animator>()?.Play("Next");
        CheckHudGuideActivation();
    }

    async GameTask TryGetReward(PlayerGuideMission mission)
    {
        // Asked first: an item that arrives may already move the chain on.
        var reward = mission.Reward();
        isClaiming = true;
        try
        {
            if (await mission.TryGetReward(force: false))
            {
                if (!IsGone) itemView.SendOff(reward);
                GuideMissionSystem.UpdateMission();
                return;
            }
            ActivateHudGuide(false);
            GuideMissionSystem.MoveGuide();
        }
        finally
        {
            isClaiming = false;
        }
    }
}
