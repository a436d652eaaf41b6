using System.Numerics;
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Screens;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.Ui.Widgets;
using Group = Thornvale.Engine.Screens.Group;

namespace Thornvale.Play.Tests.Screens;

/// <summary>
/// Finds words that are covered by other words, or would be by a toast or a guide arrow. Lanes and arrows are checked where they would
/// appear, whether or not they are shown now.
/// </summary>
sealed class OverlapChecker
{
    /// <summary>Overlaps up to this many units are outlines and rounded corners.</summary>
    const float Tolerance = 5;

    /// <summary>The share of the font size that a line leaves empty above and below its letters.</summary>
    const float Leading = .2f;

    readonly GameRun game;
    readonly Dictionary<SceneObject, (bool IsOnTop, int Canvas, int Index)> drawOrder = [];
    readonly List<(Label Label, Area Ink)> words;

    public OverlapChecker(GameRun game)
    {
        this.game = game;
        foreach (var (index, rect) in game.Loop.Scene.Root.GetAllBelow<Rect>().Index())
            if (rect.Object.GetInParents<Canvas>() is { } canvas) drawOrder[rect.Object] = (canvas.IsOnTop, canvas.Order, index);
        words = [.. from label in game.Loop.Scene.Root.GetAllBelow<Label>()
                    where label.Text.Length > 0 && TextChecker.IsShown(label) && drawOrder.ContainsKey(label.Object)
                    where label.Object.GetInParents<FXSpeechBubble>() is null && label.Object.GetInParents<LaneMessage>() is null
                    let ink = Clipped(label.Object, InkOf(label))
                    where !ink.IsEmpty && !IsBehindAScreen(label.Object, ink.Center)
                    orderby drawOrder[label.Object]
                    select (label, ink)];
    }

    public IEnumerable<(SceneObject Where, string What)> Faults => OnEachOther().Concat(InLane()).Concat(UnderArrows());

    public IEnumerable<(SceneObject Where, string What)> OnEachOther() =>
        from lower in words.Index()
        from upper in words.Skip(lower.Index + 1)
        where Overlap(lower.Item.Ink, upper.Ink) && !IsReplaced(lower.Item.Label, lower.Item.Ink, upper.Label)
        select (lower.Item.Label.Object, $"\"{lower.Item.Label.Text}\" lies under \"{upper.Label.Text}\"");

    /// <summary>The words on which an arrow lies.</summary>
    public IEnumerable<Label> Under(SceneObject pointer, SceneObject arrow)
    {
        var covered = Clipped(pointer, arrow.Rect!.InWorld.Grown(new Vector2(-Tolerance)));
        return words.Where(word => Overlap(word.Ink, covered)).Select(static word => word.Label);
    }

    IEnumerable<(SceneObject, string)> InLane()
    {
        if (MessageLane.Current?.Object.Rect!.InWorld is not { } lane) return [];
        var controls = game.Mouse.Controls.Where(static control => control.Rect!.Height < Rendering.ViewSize.Y / 2 && control.Get<Joystick>() is null);
        return words.Where(word => Overlap(word.Ink, lane)).Select(static word => word.Label.Object)
            .Concat(controls.Where(control => Overlap(Clipped(control, control.Rect!.InWorld), lane)))
            .Where(static covered => covered.GetInParents<PanZoom>() is null) // a map can be dragged anywhere
            .Select(static covered => (covered, "lies in the message lane, where toasts cover it"));
    }

    IEnumerable<(SceneObject, string)> UnderArrows() =>
        from pointer in game.Loop.Scene.Root.GetAllBelow<GuidePointer>()
        where game.Mouse.Reaches(pointer.bindedRoot!) && pointer.bindedRoot!.Get<Tab>() is not { IsChosen: true }
        from label in Under(pointer.Object, pointer.Arrow)
        where !MayCover(pointer, label)
        select (pointer.Object, $"its arrow lies on {label.Object.Path()}");

    /// <summary>Arrows may pass above the guild chat's line, whose words come and go.</summary>
    bool MayCover(GuidePointer pointer, Label label) =>
        label.Object.GetInParents<GuildChatLineUI>() is not null && drawOrder[label.Object].CompareTo(drawOrder[pointer.Object]) < 0;

    /// <summary>A control draws its second look, with a plate or the same words, over the first.</summary>
    bool IsReplaced(Label lower, Area ink, Label upper) =>
        lower.Text == upper.Text && Vector2.Distance(ink.Center, InkOf(upper).Center) < 1 || upper.Object.Lineage().Any(plate =>
        plate.Get<Image>() is { Alpha: 1 } && drawOrder[plate].CompareTo(drawOrder[lower.Object]) > 0
        && plate.Rect!.InWorld.Contains(ink.Min) && plate.Rect.InWorld.Contains(ink.Max));

    bool IsBehindAScreen(SceneObject element, Vector2 point) =>
        game.Loop.Touches.Find(point) is { } hit && drawOrder[hit].CompareTo(drawOrder[element]) > 0
        && (hit.Rect!.Contains(point) || drawOrder[hit].Canvas != drawOrder[element].Canvas);

    static Area InkOf(Label label) => label.Lines.Grown(new Vector2(0, -label.ShownFontSize * Leading)).Transform(label.Object.World);

    static Area Clipped(SceneObject element, Area area) => element.Lineage().Where(static outer => outer.Get<Group>() is { Clips: true })
        .Aggregate(area, static (seen, outer) => seen.Intersect(outer.Rect!.InWorld));

    static bool Overlap(Area a, Area b) => a.Intersect(b).Size is { X: > Tolerance, Y: > Tolerance };
}
