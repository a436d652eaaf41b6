namespace Thornvale.Game.Tutorial;

/// <summary>
/// The tutorial layer: above all stacked popups, below toasts and the popups of the network. A touch goes to a lifted control first,
/// then to the dialogue, and is otherwise blocked.
/// </summary>
public sealed class TutorialUI : Component
{
    const float FadeSeconds = .5f;

    readonly List<TutorialPointer> pointers = [];
    Image dimmedPanel = null!;
    SceneObject blockPanel = null!, tutorialPanel = null!;
    TutorialDialogueUI dialogueUI = null!;
    float dimmedOriginAlpha;

    /// <summary>The parent of lifted controls.</summary>
    public SceneObject TutorialPanel => tutorialPanel;

    public TutorialDialogueUI Dialogue => dialogueUI;

    public bool IsBlocking => blockPanel.IsActive;

    public void Show()
    {
        Dialogue.Hide();
        Object.SetActive(true);
        SetDimmed(false);
        SetTutorialPanelBlock(true);
    }

    public void Hide()
    {
        Dialogue.Hide();
        SetDimmed(false);
        Object.SetActive(false);
    }

    /// <summary>The dimmer fades in, and disappears at once.</summary>
    public void SetDimmed(bool isActive)
    {
        if (dimmedPanel.Object.IsActiveSelf == isActive) return;

        dimmedPanel.Object.SetActive(isActive);
        Tweens.KillOf(dimmedPanel);
        dimmedPanel.Alpha = 0;
        if (isActive) Tweens.Number(dimmedPanel, 0, dimmedOriginAlpha, FadeSeconds, static (image, alpha) => image.Alpha = alpha).RealTime();
    }

    /// <summary>Whether touches outside the lifted controls are swallowed.</summary>
    public void SetTutorialPanelBlock(bool isActive) => blockPanel.SetActive(isActive);

    /// <inheritdoc cref="TutorialPointer.PointAt"/>
    public TutorialPointer PointAt(Area element, Area? button)
    {
        var pointer = pointers.Find(static pointer => !pointer.IsActivated);
        if (pointer is null) pointers.Add(pointer = Templates.Build<TutorialPointer>(Object));
        pointer.PointAt(element, button);
        return pointer;
    }

    protected override void Created() => dimmedOriginAlpha = dimmedPanel.Alpha;
}
