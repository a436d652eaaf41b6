using Thornvale.Game.RedDots;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>Finds the way to a badge as a player does: by tapping the controls that show its dot.</summary>
public sealed class BadgeFollower(GameRun run)
{
    const int MaxTaps = 6;

    /// <summary>Called after each tap.</summary>
    public Action? Arriving { get; init; }

    /// <summary>The paths of all lit badges that have none below them.</summary>
    public static List<string> Lit => [.. LitBelow(RedDotManager.GetRedDot("HUD")!.Parent!).Select(static badge => badge.Path[1..])];

    public static bool IsLit(string path) => RedDotManager.GetRedDot(path)!.value;

    /// <summary>Starts on the main screen and taps the most specific dot, until no further one leads on.</summary>
    /// <returns>The path of the most specific dot that it met; empty if there was none.</returns>
    public string Follow(string path)
    {
        List<SceneObject> tapped = [];
        string reached = "";
        while (tapped.Count < MaxTaps)
        {
            var dots = run.Loop.Scene.Root.GetAllBelow<RedDotUI>()
                .Where(dot => dot.IsValid && dot.Path.Length >= reached.Length && $"{path}/".StartsWith($"{dot.Path}/"))
                .OrderByDescending(static dot => dot.Path.Length).Select(static dot => (dot.Path, Control: ControlOf(dot.Object)))
                .Where(dot => dot.Control is not null && !tapped.Contains(dot.Control));
            if (dots.FirstOrDefault(dot => CanReach(dot.Control!)) is not (var next, { } control)) break;
            reached = next;
            tapped.Add(control);
            run.Mouse.Tap(control);
            run.Play(.7);
            Arriving?.Invoke();
        }
        return reached;
    }

    static IEnumerable<RedDot> LitBelow(RedDot badge) => !badge.value ? [] : badge.children.Count == 0 ? [badge] : badge.children.SelectMany(LitBelow);

    static SceneObject? ControlOf(SceneObject? element)
    {
        while (element is not null && !element.Components.Any(static component => component is IPressed)) element = element.Parent;
        return element;
    }

    bool CanReach(SceneObject control)
    {
        if (!run.Mouse.Reaches(control) && control.GetInParents<ScrollView>() is { } list && run.Mouse.Reaches(list.Object)) run.Mouse.ScrollTo(control);
        return run.Mouse.Reaches(control);
    }
}
