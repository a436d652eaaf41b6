namespace Thornvale.Game.Ui.Widgets;

/// <summary>Has its element laid out as soon as it is made, for code that measures it before the first frame.</summary>
public sealed class ContentFitterRefresh : Component
{
    protected override void Created() => RefreshContentFitters();

    public void RefreshContentFitters() => Utils.ForceLayoutRebuild(Object.Rect);
}
