namespace Thornvale.Game.Ui.Widgets;

/// <summary>Lays out its element on creation, for code that measures it before the first frame.</summary>
public sealed class ContentFitterRefresh : Component
{
    protected override void Created() => RefreshContentFitters();

    public void RefreshContentFitters() => Utils.ForceLayoutRebuild(Object.Rect);
}
