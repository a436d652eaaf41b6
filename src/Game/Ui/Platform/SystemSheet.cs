using Thornvale.Engine.Input;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Platform;

/// <summary>
/// A screen that the system would show on a phone: a purchase, an advert, a sign-in. It is not on the popup stack, has a canvas of its
/// own, and is destroyed when it closes.
/// </summary>
public abstract class SystemSheet : Component
{
    /// <summary>The close button and the back key.</summary>
    public virtual void OnClickClose() => Dismiss();

    /// <param name="order">A constant of <see cref="PopupOrder"/>.</param>
    protected static T Present<T>(int order) where T : SystemSheet, new()
    {
        var canvas = Canvas.Make(typeof(T).Name);
        (canvas.Order, canvas.IsOnTop) = (order, true);
        SoundManager.PlaySFX(SFX.sfx_popup);
        return Templates.Build<T>(canvas.Object);
    }

    protected void Dismiss() => Object.Parent!.DestroyNow();

    protected override void Enabled() => InputManager.AddEscapeStack(Object, OnClickClose);

    protected override void Disabled() => InputManager.RemoveEscapeStack(Object);

    // The loading screen blocks the game's own handling of the back key.
    protected override void Update()
    {
        if (PopupLoading.LOADING_LOCK && Loop.Current.Keys.WasPressed(Key.Escape)) OnClickClose();
    }
}
