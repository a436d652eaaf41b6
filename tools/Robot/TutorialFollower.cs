using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Meditation;

namespace Thornvale.Robot;

/// <summary>Does what a tutorial asks: reads each line, clicks the highlighted control, and closes the popups that it waits for.</summary>
public sealed class TutorialFollower(GameRun run)
{
    const double LongestTutorial = 180;

    /// <summary>Beside every popup's panel.</summary>
    static readonly Vector2 Corner = new(6, 1270);

    /// <summary>Called once for each step, when its line is complete and before it is ended.</summary>
    public Action<TutorialBase, TutorialStep>? Reading { get; set; }

    /// <summary>Where a tap and a click both end a step, it clicks.</summary>
    public bool PrefersClicks { get; set; }

    /// <summary>Plays until no tutorial is playing, also through those that follow at once.</summary>
    public void Follow()
    {
        while (TutorialManager.CurPlayingTutorial is { } script) Follow(script);
    }

    public void Follow(TutorialBase script)
    {
        TutorialStep? read = null;
        for (double end = Time.RealTotal + LongestTutorial; script.IsPlaying; run.Play(.1))
        {
            if (Time.RealTotal > end) throw new TimeoutException($"{script.tutorialType} does not end at {script.Shown}.");
            if (script.Shown is not { } step)
            {
                if (!TutorialManager.UI.IsBlocking) CloseWhatIsOpen();
                continue;
            }
            if (!ReferenceEquals(step, read))
            {
                run.Within(5, static () => !TutorialManager.UI.Dialogue.IsTyping);
                Reading?.Invoke(script, read = step);
            }
            End(step);
        }
    }

    void End(TutorialStep step)
    {
        var control = TutorialManager.Highlighted.FirstOrDefault(static element => element.CanBeClicked)?.bindedRoot;
        if (TutorialManager.UI.Dialogue.TakesTap && (control is null || !PrefersClicks)) run.Mouse.Tap(TutorialManager.UI.Dialogue.Box.Center);
        else if (control is not null) run.Mouse.Tap(control);
        else if (MeditationMiniGameView.OnNormalBoom is not null) new Islander(run).Drag([.. Tutorial_MEDITATION_MINIGAME.RequiredCells]);
    }

    /// <summary>The back key is off during tutorials.</summary>
    void CloseWhatIsOpen()
    {
        if (PopupManager.TopEscapablePopup is not { } popup || !run.Within(1, () => popup.IsOpen)) return;

        var controls = run.Mouse.ControlsIn(popup.Object).ToList();
        var close = controls.Find(static control => control.Name == "btnClose" || control.GetBelow<Label>()?.Text == "Common_Confirm".Localize());
        if (close is not null) run.Mouse.Tap(close);
        else run.Mouse.Tap(Corner);
    }
}
