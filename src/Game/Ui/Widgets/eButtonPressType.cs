/*
 * Mirrors values of PressMotion, so UCButton can cast between both enums.
 */
namespace Thornvale.Game.Ui.Widgets;

public enum eButtonPressType
{
    Scale = PressMotion.Scale,
    Jelly = PressMotion.Jelly,
    None = PressMotion.None,
}
