using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Trees;

/// <summary>A line of the mastery tree, filled in the colour of its weapon type.</summary>
public sealed class MasteryTreeNodeLine : Component
{
    List<SceneObject> listLine = null!;

    public void SetType(int weaponType)
    {
        listLine.ShowOnly(weaponType - 1);
        var slider = Get<Slider>()!;
        slider.Fill = listLine[weaponType - 1].Get<Image>()!;
        slider.Fill.Share = slider.Share;
    }
}
