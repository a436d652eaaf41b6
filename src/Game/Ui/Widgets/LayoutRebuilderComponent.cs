using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Rebuilds its element's layout once all texts in it are localized.</summary>
[PublicAPI]
public sealed class LayoutRebuilderComponent : Component
{
    protected override void Enabled() => StartRoutine(Rebuild());

    IEnumerator<Pause> Rebuild()
    {
        var texts = Object.GetAllBelow<TextLocalizer>();
        while (texts.Exists(static text => !text.Done)) yield return Pause.Frame;
        Utils.ForceLayoutRebuild(Object.Rect);
    }
}
