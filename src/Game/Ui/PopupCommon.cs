namespace Thornvale.Game.Ui;

/// <summary>A question or a notice with up to two buttons. It has no look yet.</summary>
public sealed partial class PopupCommon : PopupBase
{
    /// <param name="isNetworkStop">The game stands still while it is open.</param>
    /// <param name="escapeAction">Without one the back key does nothing.</param>
    public void SetData(bool isNetworkStop, string title, string desc, eCommonPopupKenType kenType,
        (bool IsVisible, string Label, Action? Action) btn1, (bool IsVisible, string Label, Action? Action) btn2, Action? escapeAction) { }
}
