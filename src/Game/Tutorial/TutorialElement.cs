using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Tutorial;

/// <summary>
/// Marks a control that tutorial steps can highlight. A highlighted control is lifted above the dimmer onto the tutorial panel. It
/// keeps its own behaviour, and its click also ends the step.
/// </summary>
public sealed class TutorialElement : Component
{
    readonly List<TutorialStepBundle> listStepBundle = [];
    SceneObject? _originParent;
    LayoutGroup? ignoredLayoutGroup;
    TutorialPointer? bindedPointer;
    Fit ignoredFit;
    bool tabIgnoredSecondTap = true;
    int _originSiblingIdx;

    /// <summary>The button or tab whose click ends the step. Null if the element is only shown.</summary>
    public SceneObject? bindedRoot { get; set; }

    public bool IsActivated { get; private set; }

    /// <summary>Its control is enabled and within the view.</summary>
    public bool CanBeClicked => bindedRoot is { Rect: { } rect } && (bindedRoot.Get<Button>() ?? (Component?)bindedRoot.Get<Tab>()) is { IsRunning: true }
        && Rendering.View.Contains(rect.InWorld.Center);

    /// <summary>Gives a cell this marker in place of its earlier ones, or none.</summary>
    /// <param name="control">The button within the cell.</param>
    public static void Mark(SceneObject cell, bool isMarked, eTutorialType type, int order, SceneObject? control)
    {
        cell.Get<TutorialElement>()?.RemoveDataAll();
        if (!isMarked) return;

        var element = cell.GetOrAdd<TutorialElement>();
        element.bindedRoot = control;
        element.AddData(type, order);
    }

    public void AddData(eTutorialType type, int order)
    {
        if (!HasType(type, order)) listStepBundle.Add(new TutorialStepBundle(type, order));
    }

    public bool HasType(eTutorialType type, int order) => listStepBundle.Contains(new TutorialStepBundle(type, order));

    public void RemoveDataAll() => listStepBundle.Clear();

    public void MoveToTutorialPanel()
    {
        if (IsActivated) return;

        Object.Rect!.Rebuild();
        (IsActivated, _originParent, _originSiblingIdx) = (true, Object.Parent, Object.SiblingIndex);

        FreezeLayout();
        Object.SetParent(TutorialManager.UI.TutorialPanel);
        bindedPointer = TutorialManager.UI.PointAt(FramedArea(), bindedRoot?.Rect!.InWorld);
        // The guide mission's arrow would double the tutorial's.
        foreach (var guide in Object.GetAllBelow<GuidePointer>()) guide.DeActivate();
        RegisterClickEvent();
    }

    public void MoveToOriginPanel()
    {
        if (!IsActivated) return;

        IsActivated = false;
        if (_originParent != null && !Object.IsGone)
        {
            Object.SetParent(_originParent);
            Object.SiblingIndex = _originSiblingIdx;
        }
        bindedPointer?.DeActivate();
        ignoredLayoutGroup?.IsEnabled = true;
        ignoredLayoutGroup?.Object.Rect!.Fit = ignoredFit;
        UnRegisterClickEvent();
    }

    public void RegisterClickEvent()
    {
        // A button within the control, such as the item in a slot, would otherwise take the click without ending the step.
        foreach (var button in bindedRoot?.GetAllBelow<Button>() ?? []) button.Clicked.Add(OnClicked);
        if (bindedRoot?.Get<Tab>() is not { } tab) return;

        // A tab that is chosen already must take the click too.
        (tabIgnoredSecondTap, tab.IgnoresSecondTap) = (tab.IgnoresSecondTap, false);
        tab.Tapped.Add(OnClicked);
    }

    public void UnRegisterClickEvent()
    {
        foreach (var button in bindedRoot?.GetAllBelow<Button>(includeInactive: true) ?? []) button.Clicked.Remove(OnClicked);
        if (bindedRoot?.Get<Tab>() is not { } tab) return;

        tab.IgnoresSecondTap = tabIgnoredSecondTap;
        tab.Tapped.Remove(OnClicked);
    }

    public void OnClicked()
    {
        MoveToOriginPanel();
        _ = TutorialManager.PlayNextStep();
    }

    public void OnClicked(int idx)
    {
        // A tap on a tab that was chosen already has deselected it.
        bindedRoot!.Get<Tab>()!.Choose(true);
        OnClicked();
    }

    protected override void Enabled() => TutorialManager.RegisterTutorialElement(this);

    protected override void Disabled()
    {
        TutorialManager.UnRegisterTutorialElement(this);
        MoveToOriginPanel();
    }

    /// <summary>Includes a caption that hangs outside its button, so that the frame does not cross it.</summary>
    Area FramedArea() => bindedRoot != Object ? Object.Rect!.InWorld
        : Object.GetAllBelow<Label>().Aggregate(Object.Rect!.InWorld, static (all, label) => all.Union(label.Object.Rect!.InWorld));

    /// <summary>Keeps the siblings from closing the gap, and their parent from shrinking.</summary>
    void FreezeLayout()
    {
        ignoredLayoutGroup = _originParent!.Get<LayoutGroup>() is { IsEnabled: true } group ? group : null;
        if (ignoredLayoutGroup is null) return;

        (ignoredFit, _originParent.Rect!.Fit) = (_originParent.Rect.Fit, Fit.None);
        ignoredLayoutGroup.IsEnabled = false;
    }

    public readonly record struct TutorialStepBundle(eTutorialType type, int order);
}
