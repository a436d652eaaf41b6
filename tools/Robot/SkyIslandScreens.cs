using Thornvale.Game.Ui.Dispatch;
using Thornvale.Game.Ui.Relics;
using Thornvale.Game.Ui.Trees;

namespace Thornvale.Robot;

/// <summary>The screens of the sky island and the trees that need data or an opener.</summary>
public sealed class SkyIslandScreens : FeatureScreens
{
    public override Dictionary<string, Action> Samples => new()
    {
        ["mastery"] = static () => PopupManager.Show<PopupMastery>()!.SetType((int)eWeaponType.SPEAR),
        ["dream_relics"] = static () => PopupManager.Show<PopupRelicDream>(),
        ["errand_costumes"] = static () => PopupManager.Show<PopupDispatchCostumeSelect>()!.SetData(PDManager.Data.Dispatch.Dispatches[0]),
    };

    /// <summary>At either end of the zoom one of these has nothing to do.</summary>
    public override string[] NotPressed => ["btnZoomOut", "btnZoomIn"];
}
