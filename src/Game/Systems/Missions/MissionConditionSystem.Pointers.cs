using Thornvale.Game.Ui.Widgets;
using static Thornvale.GameData.Enums.eMissionType;

namespace Thornvale.Game.Systems.Missions;

/// <content>The registry of guide arrows.</content>
public static partial class MissionConditionSystem
{
    /// <summary>The enabled pointers. Each unregisters itself when it is disabled.</summary>
    static readonly List<GuidePointer> pointers = [];

    /// <summary>The mission to which the shown arrows lead.</summary>
    static eMissionType followed = NONE;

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

    /// <summary>Shows the guide mission's next arrow on a control that has just appeared, if it has one there.</summary>
    public static void GuideTo(SceneObject control)
    {
        if (Player.GuideMission is { Done: false } guide && guide.HasGuideMission()
            && control.GetBelow<GuidePointer>() is { } pointer && pointer.HasMissionType(guide.Type)) ActivateGuidePointer(guide.Type, pointer.Order);
    }

    /// <summary>Hides the arrows that lead to this mission, and leaves those of another.</summary>
    public static void HideGuidePointers(eMissionType type)
    {
        if (followed == type) ActivateGuidePointer(NONE, 0);
    }

    /// <summary>Hides the arrow at the weapon switch once the hero holds the weapon that the mission needs, also if auto battle switched.</summary>
    public static void OnWeaponSwitched()
    {
        var family = HintOf(followed).Family;
        if (family == eWeaponType.NONE || Player.Weapon.CurUsed?.WeaponType != family) return;
        foreach (var pointer in pointers)
            if (pointer.HasMissionType(WEAPON_SWITCH)) pointer.DeActivate();
    }

    /// <summary>Shows the arrows of this mission type and order, and hides all others. NONE hides all.</summary>
    public static void ActivateGuidePointer(eMissionType type, int order)
    {
        followed = type;
        foreach (var pointer in pointers)
        {
            if (pointer.HasMissionType(type) && pointer.Order == order) pointer.Activate();
            else pointer.DeActivate();
        }
        foreach (var pointer in pointers) pointer.YieldToEarlierRow();
    }
}
