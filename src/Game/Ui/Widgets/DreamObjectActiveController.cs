namespace Thornvale.Game.Ui.Widgets;

/// <summary>Hides the elements named listOff in the dream theme. It looks at the theme each time it is enabled.</summary>
public sealed class DreamObjectActiveController : Component
{
    List<SceneObject> listOff = null!;

    protected override void Enabled() => listOff.ShowAll(PDManager.Theme != eGameTheme.DREAM);
}
