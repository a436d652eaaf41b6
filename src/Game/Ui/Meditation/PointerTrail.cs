namespace Thornvale.Game.Ui.Meditation;

/// <summary>
/// Keeps a held pointer traced across the whole element. The engine fills in the way between two pointer positions only while the
/// pointer is over something that takes crossings, so without this a fast drag could skip a cell after a gap.
/// </summary>
public sealed class PointerTrail : Component, ICrossed;
