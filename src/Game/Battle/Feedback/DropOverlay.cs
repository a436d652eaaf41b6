namespace Thornvale.Game.Battle.Feedback;

/// <summary>The coordinate space of flying item icons. It is centred on the view and drawn over the battle.</summary>
public static class DropOverlay
{
    public const string Name = "Flying";

    /// <summary>View units per unit of this space.</summary>
    public const float Scale = 64;

    public static Vector2 FromView(Vector2 view) => (view - Rendering.ViewSize / 2) / Scale;

    public static SceneObject Make(SceneObject? parent = null) =>
        new(Name, parent) { Position = new Vector3(Rendering.ViewSize / 2, 0), Scale = new Vector3(Scale) };
}
