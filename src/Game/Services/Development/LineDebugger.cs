namespace Thornvale.Game.Services;

/// <summary>A development aid that outlines ranges on the ground. In the shipped game it is off and draws nothing.</summary>
public sealed class LineDebugger : GameObjectSingleton<LineDebugger>
{
    public const int CIRCLE_VERTEX_COUNT = 360;
    public const float LINE_WIDTH = .05f;

    public bool IsOn { get; set; } = UserConfig.LineDraw;

    /// <summary>Draws a circle around the container's current position, replacing the container's previous line.</summary>
    public void DrawCircle(SceneObject container, float radius)
    {
        if (!IsOn) return;

        var line = container.GetOrAdd<LineStrip>();
        line.Width = LINE_WIDTH;
        line.Points.Clear();
        for (int i = 0; i <= CIRCLE_VERTEX_COUNT; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / CIRCLE_VERTEX_COUNT);
            line.Points.Add(container.WorldPosition + new Vector3(cos, 0, sin) * radius);
        }
    }
}
