namespace Thornvale.Game.Battle.Feedback;

/// <summary>The space before the battle in which things fly to the counters: a world of its own, seen by the interface's camera.</summary>
public static class DropOverlay
{
    /// <summary>Units of the view for one unit of this space.</summary>
    public const float Scale = 64;

    public static Vector2 FromView(Vector2 view) => (view - Scenery.ViewSize / 2) / Scale;

    public static SceneObject Make(SceneObject? parent = null) =>
        new("Flying", parent) { Position = new Vector3(Scenery.ViewSize / 2, 0), Scale = new Vector3(Scale) };
}
