using JetBrains.Annotations;

namespace Thornvale.Game.Services;

/// <summary>A development aid for ranges on the ground. It draws nothing in the game.</summary>
[PublicAPI]
public sealed class LineDebugger : GameObjectSingleton<LineDebugger>
{
    public const int CIRCLE_VERTEX_COUNT = 360;
    public const float LINE_WIDTH = .05f;

    public void DrawCircle(SceneObject container, float radius) { }
}
