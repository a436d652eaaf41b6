using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Lays out its element on creation, for code that measures it before the first frame.</summary>
[PublicAPI]
public sealed class ContentFitterRefresh : Component
{
    protected override void Created() => RefreshContentFitters();

    public void RefreshContentFitters() => RefreshContentFitter(Object.Rect);

    /// <summary>Lays out the active elements below the given one, children first.</summary>
    public static void RefreshContentFitter(Rect? transform)
    {
        if (transform is { Object.IsActiveSelf: true }) Utils.ForceLayoutRebuild(transform);
    }
}
