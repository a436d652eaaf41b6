using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>The name of the next stage, hanging over the way.</summary>
public sealed class WorldStageText : Component
{
    WorldText? textMesh;

    public void Init(string str) => (textMesh ??= Make()).Set(str);

    WorldText Make()
    {
        var text = new SceneObject("Text", Object) { Position = new Vector3(0, 3, 0) }.Add<WorldText>();
        text.Size = 1.9f;
        text.Face = new Color(1, .84f, .3f);
        text.SortingLayer = SortingLayers.Texts;
        return text;
    }
}
