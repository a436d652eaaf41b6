using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Popups;

/// <summary>One line about the battle, for a player who can't see it.</summary>
[Popup(ePopupType.ISLAND_ALARM, Order = PopupOrder.IslandAlarm, IsCounted = false)]
public sealed class PopupIslandAlarm : PopupBase
{
    /// <summary>Of game time.</summary>
    const float Seconds = 3;

    /// <summary>By <see cref="eIslandAlarmType"/>.</summary>
    List<SceneObject> listGoAlarm = null!;

    Label txtMessage = null!;

    public void SetData(eIslandAlarmType type, string msg)
    {
        listGoAlarm.ShowOnly((int)type);
        txtMessage.Text = msg;
        CloseAfter(Pause.Seconds(Seconds));
    }
}
