using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>The next stage's label above the hero's path. It shrinks away once the hero has passed it.</summary>
public sealed class WorldStageText : Component
{
    const float TextSize = 1.9f;

    /// <summary>The distance behind the hero at which it has vanished, short of the side buttons.</summary>
    const float GoneAfter = 4;

    WorldText? textMesh;

    public void Init(string str)
    {
        (textMesh ??= Make()).Set(str);
        textMesh.Size = TextSize;
    }

    protected override void LateUpdate()
    {
        if (textMesh is null || InGameManager.Hero is not { } hero) return;
        float passed = Math.Clamp((hero.Position.X - Object.WorldPosition.X) / GoneAfter, 0, 1);
        textMesh.Size = MathF.Min(textMesh.Size, TextSize * (1 - passed * passed));
        textMesh.Alpha = textMesh.Size > 0 ? 1 : 0;
    }

    WorldText Make()
    {
        var text = new SceneObject("Text", Object) { Position = new Vector3(0, 3, 0) }.Add<WorldText>();
        text.Face = new Color(1, .84f, .3f);
        text.SortingLayer = SortingLayers.Texts;
        return text;
    }
}
