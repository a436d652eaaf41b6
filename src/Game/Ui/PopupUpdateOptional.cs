namespace Thornvale.Game.Ui;

/// <summary>There is a new version, which the player may take or leave. It has no look yet.</summary>
public sealed partial class PopupUpdateOptional : PopupBase
{
    /// <summary>The player has not answered yet.</summary>
    public static bool Pending => false;
}
