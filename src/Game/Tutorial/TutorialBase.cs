using Thornvale.Game.Net;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;
using static Thornvale.Game.Tutorial.TutorialDialogueUI;

namespace Thornvale.Game.Tutorial;

/// <summary>
/// Runs a script's list of steps. Subclasses are named Tutorial_ plus their type, by which the manager finds them.
/// The player is never locked in: a step that throws, or that nothing on the screen can end, completes the tutorial.
/// </summary>
public abstract class TutorialBase : Component
{
    protected const eSpeaker PAN = eSpeaker.PAN, KEN = eSpeaker.KEN;
    protected const ePosType UP = ePosType.UP, MIDDLE = ePosType.MIDDLE, DOWN = ePosType.DOWN;

    const float ClosingLineSeconds = 3;

    /// <summary>How long a step may have no way to end. A control can be disabled for a moment, as during a fade.</summary>
    const float StuckSeconds = 2;

    IReadOnlyList<TutorialStep> listFlow = [];
    int step = -1;
    double stuckAt;

    public abstract eTutorialType tutorialType { get; }

    public bool IsPlaying { get; private set; }

    /// <summary>The step that is on the screen and waits for the player; null during the waits between steps.</summary>
    public TutorialStep? Shown { get; private set; }

    public abstract IReadOnlyList<TutorialStep> Steps { get; }

    /// <summary>The number of the line that the hero says in a speech bubble afterwards; 0 for none.</summary>
    public virtual int ClosingLine => 0;

    protected static TutorialUI UI => TutorialManager.UI;

    protected virtual bool PausesGame => true;

    public virtual void Init()
    {
        (step, IsPlaying) = (-1, true);
        listFlow = Steps;
    }

    public virtual void PlayNextStep()
    {
        step++;
        if (step < listFlow.Count) _ = Run(listFlow[step]);
        else if (step == listFlow.Count) End();
    }

    public virtual void Clear()
    {
        (step, IsPlaying, Shown) = (-1, false, null);
        StopRoutine(nameof(ForceScrollViewSet));
        this.CancelAllTokensFor();
        SetTimeScaleOrigin();
    }

    public void SetTimeScaleZero()
    {
        if (TimeManager.BaseTimeScale != 0) TimeManager.SetBaseTimeScale(0);
    }

    public void SetTimeScaleOrigin() => TimeManager.SetBaseTimeScale(1);

    public string KeyOf(int line) => $"Dialogue_Tutorial_{tutorialType}_{line}";

    /// <summary>The player has ended the step; the next one follows in a moment.</summary>
    internal void EndStep() => Shown = null;

    protected override void Update()
    {
        if (Shown is null || CanEnd(Shown)) stuckAt = Time.RealTotal + StuckSeconds;
        else if (Time.RealTotal >= stuckAt) TutorialManager.Abort(tutorialType, $"Nothing can end step {step + 1}");
    }

    /// <summary>A line that a tap ends, optionally with a highlight whose click ends it too.</summary>
    protected static TutorialStep Say(int line, eSpeaker speaker, ePosType position, int? marker = null) =>
        new() { Line = line, Speaker = speaker, Position = position, Panel = ePanelType.TOUCH, Marker = marker };

    /// <summary>A line that stays until the highlighted control is clicked.</summary>
    protected static TutorialStep Ask(int line, eSpeaker speaker, ePosType position, int marker) =>
        Say(line, speaker, position, marker) with { Panel = ePanelType.NONTOUCH };

    /// <summary>A highlighted control without a line.</summary>
    protected static TutorialStep Click(int marker) => new() { Marker = marker };

    /// <summary>The player may have done a step himself before the tutorial could start.</summary>
    protected static TutorialStep[] Unless(bool isDone, params TutorialStep[] steps) => isDone ? [] : steps;

    protected static T Page<T>() where T : class => LobbyUI.BottomTab!.GetTab<T>()!;

    /// <summary>Lets the player use the whole screen until the popups that the last click led to are closed.</summary>
    protected static async GameTask WaitWhileOpen(Func<bool> isOpen, CancellationToken token)
    {
        UI.SetDimmed(false);
        UI.SetTutorialPanelBlock(false);
        await Wait.Until(() => !NetworkManager.IsBlocking && !isOpen(), token);
    }

    protected static bool IsOnScreen(ePopupType type) => PopupManager.CheckAndGetPopUp(type) is { Object.IsActive: true };

    /// <summary>Keeps a list at its top until the tutorial ends.</summary>
    protected void HoldAtTop(ScrollView list) => StartRoutine(ForceScrollViewSet(list), nameof(ForceScrollViewSet));

    static IEnumerator<Pause> ForceScrollViewSet(ScrollView list)
    {
        while (true)
        {
            list.NormalizedPosition = list.NormalizedPosition with { Y = 1 };
            yield return Pause.EndOfFrame;
        }
    }

    static bool CanEnd(TutorialStep shown) =>
        shown.Panel == ePanelType.TOUCH || (shown.CanEnd?.Invoke() ?? TutorialManager.Highlighted.Any(static element => element.CanBeClicked));

    async GameTask Run(TutorialStep next)
    {
        var token = this.GetTaskToken();
        if (!await Guard.Run($"{tutorialType} step {step + 1}", () => Show(next, token)) && !token.IsCancellationRequested)
            TutorialManager.Abort(tutorialType, $"Step {step + 1} failed");
    }

    async GameTask Show(TutorialStep next, CancellationToken token)
    {
        await TakeEffect(next, token);

        UI.SetDimmed(true);
        if (PausesGame) SetTimeScaleZero();
        if (next.Line > 0) UI.Dialogue.Show(next.Panel == ePanelType.TOUCH, next.Position, KeyOf(next.Line).Localize(), next.Speaker);
        (Shown, stuckAt) = (next, Time.RealTotal + StuckSeconds);
        if (next.Marker is { } order) TutorialManager.ActivateTutorialElement(tutorialType, order);
        if (Shown is not null) LogStep();
    }

    /// <summary>What the last click opens or changes takes effect before the step is presented.</summary>
    static async GameTask TakeEffect(TutorialStep next, CancellationToken token)
    {
        if (next is { Pause: > 0, Lead: null }) UI.SetDimmed(false);
        if (next.Lead is null && NetworkManager.IsBlocking) await Wait.Until(static () => !NetworkManager.IsBlocking, token);
        next.First?.Invoke();
        if (next.Lead is { } lead) await lead(token);
        UI.SetTutorialPanelBlock(true);
        if (next.Pause > 0) await Wait.RealSeconds(next.Pause, token);
    }

    /// <summary>Tests that drive the published program from outside read from this line where to click.</summary>
    void LogStep()
    {
        var control = TutorialManager.Highlighted.FirstOrDefault(static element => element.CanBeClicked)?.bindedRoot;
        var at = (control?.Rect!.InWorld ?? UI.Dialogue.Box).Center;
        Log.Info($"Tutorial {tutorialType} waits in step {step + 1} for a click at {at.X:0},{at.Y:0}.");
    }

    void End()
    {
        if (ClosingLine > 0) AutoSpeechSystem.ReserveDialogueWhenNoPopup(KeyOf(ClosingLine).Localize(), ClosingLineSeconds);
        TutorialManager.CompleteTutorial(tutorialType);
    }
}
