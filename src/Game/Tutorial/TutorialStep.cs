using static Thornvale.Game.Tutorial.TutorialDialogueUI;

namespace Thornvale.Game.Tutorial;

/// <summary>
/// One step of a script. It runs in this order: <see cref="First"/>, <see cref="Lead"/>, the undimmed <see cref="Pause"/>, then the
/// line and the highlight on the dimmed screen. A tap on a line that takes taps, or a click on the highlighted control, ends it.
/// </summary>
public sealed record TutorialStep
{
    /// <summary>The number in the line's text key; 0 shows no line.</summary>
    public int Line { get; init; }

    public eSpeaker Speaker { get; init; }
    public ePosType Position { get; init; }
    public ePanelType Panel { get; init; }

    /// <summary>The order of the marker to highlight. Null leaves the highlight as it is.</summary>
    public int? Marker { get; init; }

    /// <summary>Real seconds in which the screen that the last click opened can settle.</summary>
    public float Pause { get; init; }

    public Action? First { get; init; }
    public Func<CancellationToken, GameTask>? Lead { get; init; }

    /// <summary>For a step that something other than a tap or click ends: whether that can still happen.</summary>
    public Func<bool>? CanEnd { get; init; }

    public TutorialStep After(float seconds) => this with { Pause = seconds };

    public TutorialStep Doing(Action first) => this with { First = first };
}
