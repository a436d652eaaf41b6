using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Skills;

/// <summary>Marks a weapon family's tab with the number of the slot that holds a weapon of that family.</summary>
public sealed class SkillTypeButton : Component
{
    public eWeaponType weaponType;

    SceneObject goEquipRoot = null!;
    List<SceneObject> listGoEquipNum = null!;

    public void UpdateView()
    {
        int slot = PDManager.Data.Weapon.ListEquippedItem.ToList().FindIndex(weapon => weapon?.WeaponType == weaponType);
        goEquipRoot.SetActive(slot >= 0);
        listGoEquipNum.ShowOnly(slot);
    }
}
