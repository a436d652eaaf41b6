using Thornvale.Game.Battle.Feedback;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>Lies on a button between the side columns, and keeps speech balloons beside it.</summary>
public sealed class KeepsBalloonsOff : Component
{
    protected override void Enabled() => BalloonPlacement.Buttons.Add(Object.Rect!);

    protected override void Disabled() => BalloonPlacement.Buttons.Remove(Object.Rect!);
}
