using JetBrains.Annotations;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Popups;

/// <summary>A one-line stage notice, shown while the battle is covered.</summary>
[Popup(ePopupType.ISLAND_ALARM, Order = PopupOrder.IslandAlarm, IsCounted = false)]
public sealed class PopupIslandAlarm : PopupBase
{
    /// <summary>In game time.</summary>
    const float Seconds = 3;

    /// <summary>In the message lane: right behind the toasts, or behind everything else.</summary>
    const int UrgentRank = 1, RoutineRank = 9;

    /// <summary>Indexed by <see cref="eIslandAlarmType"/>.</summary>
    List<SceneObject> listGoAlarm = null!;

    Label txtMessage = null!;
    LaneMessage notice = null!;
    SceneObject goUrgent = null!;

    public void SetData(eIslandAlarmType type, string msg)
    {
        bool isUrgent = type is eIslandAlarmType.BOSS_APPEAR or eIslandAlarmType.STAGE_FAIL;
        notice.Object.SetActive(false);
        notice.Rank = isUrgent ? UrgentRank : RoutineRank;
        notice.Object.SetActive(true);
        goUrgent.SetActive(isUrgent);
        listGoAlarm.ShowOnly((int)type);
        txtMessage.Text = msg;
        CloseAfter(Pause.Seconds(Seconds));
    }

    /// <summary>Stops the closing timer.</summary>
    [PublicAPI]
    public void ClearToast() => StopAllRoutines();
}
