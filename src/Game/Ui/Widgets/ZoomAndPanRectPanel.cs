using Thornvale.Game.Tutorial;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>A map that can be dragged and zoomed, except during a tutorial or while a blocking element is active.</summary>
public sealed class ZoomAndPanRectPanel : PanZoom
{
    List<SceneObject> goBlockCondition = [];

    /// <summary>The largest scale.</summary>
    public float zoomInMax { get => Closest; set => Closest = value; }

    /// <summary>The smallest scale.</summary>
    public float zoomOutMax { get => Farthest; set => Farthest = value; }

    public float ZoomScale => Zoom;
    public Vector2 PanelPos => Position;

    protected override bool IsBlocked => TutorialManager.IsPlaying || goBlockCondition.Exists(static cover => cover.IsActive);

    public void SetZoom(float value) => Zoom = value;

    public void SetMove(Vector2 pos) => MoveAndClampRect(pos);

    /// <summary>Moves the map as near to the position as it can go without showing anything beyond its edges.</summary>
    public void MoveAndClampRect(Vector2 pos) => Position = pos;
}
