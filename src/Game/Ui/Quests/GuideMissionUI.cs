using JetBrains.Annotations;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>Shows the current guide mission. A click claims its reward if it is done, and otherwise starts the guide arrows.</summary>
public sealed class GuideMissionUI : Component
{
    const string HideTween = "HideGuideMission";
    const float LeaveTime = .4f;

    SceneObject goHudGuide = null!, goProgress = null!, goComplete = null!;
    Label textDesc = null!, txtStep = null!;
    Rect rtBody = null!;
    MissionGauge gauge = null!;
    CellItemView itemView = null!;

    PlayerGuideMission? _guideMission;
    SpecGuideMission? shown;
    bool _isHudGuideLock, isClaiming, isLeaving;

    TweenId Hiding => new(HideTween, Id);

    protected override void Disabled()
    {
        isLeaving = false;
        Tweens.Kill(Hiding);
    }

    protected override void Destroyed() => RemoveEvent();

    /// <summary>The arrow stands above the bar, where it would lie on messages or a boss fight, or stand out above what covers the bar.</summary>
    protected override void Update()
    {
        bool isInWay = UnitSpawner.Boss is not null || InGameUI.CutScene is { CoversGuide: true } || MessageLane.IsTaken(goHudGuide.Rect!.InWorld);
        goHudGuide.GetOrAdd<Group>().Alpha = isInWay ? 0 : 1;
    }

    /// <summary>The bar still takes a click while it leaves, or a boss could take it away from under the mouse.</summary>
    public void Show(bool isShown)
    {
        if (isShown == (Object.IsActiveSelf && !isLeaving)) return;
        isLeaving = !isShown;
        Tweens.Kill(Hiding);
        Object.SetActive(true);
        Get<Animator>()!.Play(isShown ? "Arrive" : "Leave");
        if (isLeaving) Tweens.Call(LeaveTime, () => Object.SetActive(false)).Id(Hiding).RealTime();
    }

    /// <summary>Binds the guide mission of the current theme.</summary>
    public void Init()
    {
        RemoveEvent();
        _guideMission = PDManager.Data.GuideMission;
        AddEvent();
        // The game may have exited between claiming a reward and advancing the mission.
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
        if (mission.TryShowToast()) MissionConditionSystem.HideGuidePointers(mission.Type);
    }

    /// <summary>Shows the arrow over the bar during the first missions.</summary>
    public void CheckHudGuideActivation() =>
        ActivateHudGuide(GuideMissionSystem.IsAmongTheFirst && (!_isHudGuideLock || PDManager.Theme != eGameTheme.NORMAL));

    /// <summary>Locked while a tutorial runs.</summary>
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

    [PublicAPI]
    public void OnClickShowHideBody() => SoundManager.PlayClick();

    public void AddEvent()
    {
        _guideMission?.OnChangeDataEvent.Add(UpdateData);
        _guideMission?.OnNextMission.Add(OnNextMission);
    }

    public void RemoveEvent()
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
        // Read first: granting the item may already advance the mission.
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
