namespace Thornvale.Game.Ui;

/// <summary>Covers the screen while a server is asked. It has no look yet.</summary>
public sealed partial class PopupLoading : PopupBase
{
    /// <summary>Seconds until it is to be seen.</summary>
    public const float LOADING_DIMMED_DURATION = 2;
}
