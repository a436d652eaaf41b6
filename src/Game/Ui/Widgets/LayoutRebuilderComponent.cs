namespace Thornvale.Game.Ui.Widgets;

/// <summary>Has its element laid out anew once the texts in it have arrived.</summary>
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
