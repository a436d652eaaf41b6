using Thornvale.Game.Systems.Dream;

namespace Thornvale.Game.Systems.Events;

/// <summary>Adds the icons of event currencies to <see cref="Utils"/>.</summary>
public static class EventItemIcons
{
    extension(Utils)
    {
        /// <summary>Items whose picture changes with the event that is open.</summary>
        public static bool CheckEventItemIcon(int index) => index is 801 or 802 or 81035;

        public static string GetEventItemIcon(int index) => index switch
        {
            801 when SummerEventSystem.IsOpened => "UI_Currency_Icon_EventSummer_01",
            802 when SummerEventSystem.IsOpened => "UI_Currency_Icon_EventSummer_02",
            81035 => DreamSystem.GetTheme() switch
            {
                eDreamTheme.FIRE => "UI_Dream_Pass_Icon_F",
                eDreamTheme.ICE => "UI_Dream_Pass_Icon_I",
                eDreamTheme.LIGHTENING => "UI_Dream_Pass_Icon_L",
                _ => "bugSprite",
            },
            _ => "bugSprite",
        };
    }
}
