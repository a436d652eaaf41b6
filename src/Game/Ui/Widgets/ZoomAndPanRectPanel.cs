using Thornvale.Game.Tutorial;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>A map that can be dragged and zoomed, except during a tutorial or while a blocking element is active.</summary>
public sealed class ZoomAndPanRectPanel : PanZoom
{
    List<SceneObject> goBlockCondition = [];

    public float ZoomScale => Zoom;
    public Vector2 PanelPos => Position;

    protected override bool IsBlocked => TutorialManager.IsPlaying || goBlockCondition.Exists(static cover => cover.IsActive);

    public void SetZoom(float value) => Zoom = value;

    public void SetMove(Vector2 pos) => Position = pos;
}
