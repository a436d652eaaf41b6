using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>Orders the costume popup's guide arrows (tab, cell, button), which depend on the costumes that the player owns.</summary>
static class CostumeGuide
{
    /// <summary>After the hero page's tab and its costume button.</summary>
    const int FirstOrder = 2;

    public static void Lay(SceneObject popup, UCTabGroup weaponTabs, CostumeInventoryView list)
    {
        var guide = PDManager.Data.GuideMission;
        if (!guide.HasGuideMission() || guide.Type is not (eMissionType.EQUIP_COSTUME_ANY or eMissionType.COSTUME_LEVELUP)) return;

        bool isLevelling = guide.Type == eMissionType.COSTUME_LEVELUP;
        var goal = PDManager.Data.Costume.DicItems.Values.FirstOrDefault(costume => isLevelling ? costume.CanLevelUp() : costume.Unlocked);
        if (goal is null) return;

        foreach (var pointer in popup.GetAllBelow<GuidePointer>(includeInactive: true)) pointer.AddData(guide.Type, CostumeInventoryView.NoOrder);
        int order = FirstOrder;
        if (!list.Lists(goal)) weaponTabs.Object.Children[(int)goal.WeaponType - 1].GetBelow<GuidePointer>(includeInactive: true)!.AddData(guide.Type, order++);
        list.PointAt(goal, guide.Type, order++);
        popup.FindBelow(isLevelling ? "btnLevelUp" : "goEquipButton")!.GetBelow<GuidePointer>(includeInactive: true)!.AddData(guide.Type, order);
    }
}
