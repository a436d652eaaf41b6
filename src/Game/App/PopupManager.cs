namespace Thornvale.Game.App;

/// <summary>The stack of popups. There are none yet: nothing opens, and none is open.</summary>
public sealed partial class PopupManager : GameObjectSingleton<PopupManager>
{
    /// <summary>The open popups that cover the game.</summary>
    public static int StackCount => 0;

    /// <summary>All open popups.</summary>
    public static int AllStackCount => 0;

    /// <summary>The uppermost popup that the back key may concern.</summary>
    public static PopupBase? TopEscapablePopup => null;

    public static bool IsOpened(ePopupType type) => false;

    /// <param name="isAddLayer">Opens it before the popups that wait for their turn.</param>
    public static void Show(ePopupType type, bool isAddLayer = false) { }

    public static void Hide(ePopupType type) { }

    /// <summary>Lets a popup wait until another one calls <see cref="ShowLayer"/>.</summary>
    public static void AddLayer(ePopupType type) { }

    /// <summary>Opens the next popup that waits; false when none does.</summary>
    public static bool ShowLayer() => false;

    /// <summary>The popup of a class, open or hidden, if it was ever made.</summary>
    public static T? GetPopup<T>() where T : PopupBase => null;

    /// <summary>The popup of a type, made and hidden if there is none yet.</summary>
    public static PopupBase? CheckAndGetPopUp(ePopupType type) => null;

    public static void ShowToast(string msg, eToastType type = eToastType.NORMAL) { }

    /// <summary>Tells what happens in the battle while something covers it.</summary>
    public static void TryShowIslandAlarm(string msg, eIslandAlarmType type) { }

    /// <summary>Shows the hero's power if it has grown since the last frame.</summary>
    public static void ShowTotalPower() { }

    /// <param name="duration">Seconds until the spinner is to be seen.</param>
    public static void ShowLoading(float duration = 0) { }

    public static void HideLoading() { }

    /// <summary>Swallows every touch at once.</summary>
    public static void SetLoadingBlock(bool isActive) { }

    /// <summary>A loading popup that only <see cref="HideHardLoading"/> ends.</summary>
    public static void ShowHardLoading() { }

    public static void HideHardLoading() { }

    public static GameTask ShowReview(float delay = 0) => GameTask.Done;

    public static void ShowProductInfo(eProductID productId) { }
}
