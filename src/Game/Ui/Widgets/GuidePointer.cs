using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>A guide arrow on a control. The mission system shows it; clicking the control shows the pointers of the next order.</summary>
public sealed class GuidePointer : Component
{
    /// <summary>Where the arrow points to.</summary>
    public enum eGuidePointDirection { UP = 0, DOWN = 1, LEFT = 2, RIGHT = 3 }

    SceneObject goRing = null!, goRootUp = null!, goRootDown = null!, goRootLeft = null!, goRootRight = null!;
    List<eMissionType> listMissionType = [];

    public int Order { get; private set; }
    public eGuidePointDirection direction { get; set; } = eGuidePointDirection.DOWN;

    /// <summary>The control; defaults to the pointer's parent.</summary>
    public SceneObject? bindedRoot { get; set; }

    public bool IsActivated => goRootUp.IsActive || goRootDown.IsActive || goRootLeft.IsActive || goRootRight.IsActive;

    /// <summary>The arrow of <see cref="direction"/>, shown or not.</summary>
    public SceneObject Arrow => direction switch
    {
        eGuidePointDirection.UP => goRootUp,
        eGuidePointDirection.DOWN => goRootDown,
        eGuidePointDirection.LEFT => goRootLeft,
        _ => goRootRight,
    };

    SceneObject Control => bindedRoot ??= Object.Parent!;

    protected override void Enabled()
    {
        RegisterClickEvent();
        MissionConditionSystem.RegisterGuidePointer(this);
        DeActivate();
    }

    protected override void Disabled()
    {
        UnRegisterClickEvent();
        MissionConditionSystem.UnRegisterGuidePointer(this);
        DeActivate();
    }

    /// <summary>Like a notice, an arrow waits until a boss's entrance is over.</summary>
    protected override void Update()
    {
        if (IsActivated) Object.GetOrAdd<Group>().Alpha = MessageLane.Current is { HoldsNotices: true } ? 0 : 1;
    }

    public bool HasMissionType(eMissionType type) => listMissionType.Contains(type);

    public void AddData(eMissionType type, int orderToFix)
    {
        if (!HasMissionType(type)) listMissionType.Add(type);
        Order = orderToFix;
    }

    /// <summary>A tab that is already chosen gets no arrow: it would not take the tap.</summary>
    public void Activate()
    {
        if (Control.IsActive && Control.Get<Tab>() is not { IsChosen: true }) ShowArrow(direction);
    }

    /// <summary>In a list only the first row shows its arrow.</summary>
    public void YieldToEarlierRow()
    {
        if (IsActivated && Object.GetInParents<ScrollView>() is { } list
            && list.Object.GetAllBelow<GuidePointer>().Find(static other => other.IsActivated) != this) DeActivate();
    }

    public void DeActivate() => ShowArrow(null);

    public void OnClicked()
    {
        var mission = PDManager.Data.GuideMission;
        if (IsActivated && mission.HasGuideMission() && HasMissionType(mission.Type) && !mission.Done)
            MissionConditionSystem.ActivateGuidePointer(mission.Type, Order + 1);
        DeActivate();
    }

    public void OnClicked(int idx) => OnClicked();

    public void RegisterClickEvent()
    {
        if (Control.Get<Button>() is { } button) button.Clicked.Add(OnClicked);
        else Control.Get<Tab>()?.Tapped.Add(OnClicked);
    }

    public void UnRegisterClickEvent()
    {
        bindedRoot?.Get<Button>()?.Clicked.Remove(OnClicked);
        bindedRoot?.Get<Tab>()?.Tapped.Remove(OnClicked);
    }

    void ShowArrow(eGuidePointDirection? shown)
    {
        goRing.SetActive(shown is not null);
        goRootUp.SetActive(shown == eGuidePointDirection.UP);
        goRootDown.SetActive(shown == eGuidePointDirection.DOWN);
        goRootLeft.SetActive(shown == eGuidePointDirection.LEFT);
        goRootRight.SetActive(shown == eGuidePointDirection.RIGHT);
    }
}
