using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>
/// The next stage's label, on the ground in front of the hero's path. It appears to the left of the guardian's buttons, shrinks away once the
/// hero has passed it, and makes way for messages and words. It is hidden while a page is open, because it would run through the stage's
/// title there.
/// </summary>
public sealed class WorldStageText : Component
{
    const float TextSize = 1.9f;

    /// <summary>The distance behind the hero at which it has vanished, short of the side buttons.</summary>
    const float GoneAfter = 6;

    const float TextHeight = -2.9f, AlphaPerSecond = 10;

    /// <summary>Half of the label's size on the screen.</summary>
    static readonly Vector2 Reach = new(120, 60);

    WorldText? textMesh;

    public void Init(string str)
    {
        (textMesh ??= Make()).Set(str);
        (textMesh.Size, textMesh.Alpha) = (TextSize, 0);
    }

    protected override void LateUpdate()
    {
        if (textMesh is null || InGameManager.Hero is not { } hero) return;
        float passed = Math.Clamp((hero.Position.X - Object.WorldPosition.X) / GoneAfter, 0, 1);
        textMesh.Size = MathF.Min(textMesh.Size, TextSize * (1 - passed * passed));
        float step = AlphaPerSecond * Time.Delta;
        textMesh.Alpha = textMesh.Size > 0 ? Math.Clamp(textMesh.Alpha + (IsCovered() ? -step : step), 0, 1) : 0;
    }

    bool IsCovered()
    {
        if (!LobbyUI.IsTabClosed) return true;
        var middle = CameraManager.MainCam.ToView(textMesh!.Object.WorldPosition);
        var place = new Area(middle - Reach, middle + Reach);
        return place.Max.X > Rendering.ViewSize.X - InGameUI.ColumnWidth || SpeechDirector.IsTaken(place) || MessageLane.IsTaken(place);
    }

    WorldText Make()
    {
        var text = new SceneObject("Text", Object) { Position = new Vector3(0, TextHeight, 0) }.Add<WorldText>();
        text.Face = new Color(1, .84f, .3f);
        text.SortingLayer = SortingLayers.Texts;
        return text;
    }
}
