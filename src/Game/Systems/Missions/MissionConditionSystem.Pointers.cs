using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Systems.Missions;

// The arrows that lead to where a mission is done.
public static partial class MissionConditionSystem
{
    /// <summary>Those that are switched on; each takes itself out again.</summary>
    static readonly List<GuidePointer> pointers = [];

    public static bool IsGuidePointing()
    {
        foreach (var pointer in pointers)
            if (pointer.IsActivated) return true;
        return false;
    }

    public static void RegisterGuidePointer(GuidePointer pointer)
    {
        if (!pointers.Contains(pointer)) pointers.Add(pointer);
    }

    public static void UnRegisterGuidePointer(GuidePointer pointer) => pointers.Remove(pointer);

    /// <summary>Shows the arrows of one step on the way to a mission's place, and hides all others. NONE hides all.</summary>
    public static void ActivateGuidePointer(eMissionType type, int order)
    {
        foreach (var pointer in pointers)
        {
            if (pointer.HasMissionType(type) && pointer.Order == order) pointer.Activate();
            else pointer.DeActivate();
        }
        foreach (var pointer in pointers) pointer.YieldToEarlierRow();
    }
}
