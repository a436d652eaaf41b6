/*
 * Bobs an element by chaining tweens: each finished rise starts a sink and each finished sink a
 * rise, until disabling kills them.
 */
namespace Thornvale.Game.Ui.Pets;

/// <summary>Floats its element up and down, with a random height and duration for each move.</summary>
public sealed class PetCellMover : Component
{
    const float MinLift = 8, MaxLift = 20, ShortestSeconds = .8f, LongestSeconds = 2;

    readonly Action rise, sink;
    float startY;

    public PetCellMover() => (rise, sink) = (Rise, Sink);

    /// <summary>
    /// Read once, not on each enabling, since a move killed halfway would otherwise become the new
    /// base and let the element drift.
    /// </summary>
    protected override void Created() => startY = Object.Rect!.AnchoredPosition.Y;

    protected override void Enabled() => Rise();

    protected override void Disabled() => Tweens.KillOf(Object.Rect!);

    void Rise() => MoveTo(startY + Dice.Looks.Next(MinLift, MaxLift), sink);

    void Sink() => MoveTo(startY, rise);

    void MoveTo(float y, Action then) =>
        Tweens.Number(Object.Rect!, Object.Rect!.AnchoredPosition.Y, y, Dice.Looks.Next(ShortestSeconds, LongestSeconds),
            static (rect, now) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = now }).OnDone(then);
}
