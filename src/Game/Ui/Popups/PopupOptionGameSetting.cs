namespace Thornvale.Game.Ui.Popups;

/// <summary>The settings of the game. They can't be changed yet.</summary>
public sealed partial class PopupOptionGameSetting
{
    /// <summary>From 0 for never to 3.</summary>
    public static int CamShakeLevel => Preferences.GetInt("CAM_SHAKE_LEVEL", 3);
}
