using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>Offers one action for all equipment, in order of priority: merge, level up, or auto-equip.</summary>
public sealed class QuickGrowthView : Component
{
    const double CheckInterval = .5;

    readonly List<IItemLevelUpHandler> _listRegisteredData = [];

    public HeroEquipmentView? slots;

    SceneObject goButtonAutoLevelUp = null!, goButtonAutoGrowth = null!, goButtonAutoEquip = null!, goButtonAutoEquipOff = null!;
    GuidePointer guidePointer = null!;

    public void UpdateView()
    {
        bool canMerge = _listRegisteredData.Exists(static item => item.CanMerge());
        bool canGrow = canMerge || _listRegisteredData.Exists(static item => item.CanLevelUp());
        bool canEquip = !canGrow && AutoEquipSystem.HasBetter;
        goButtonAutoGrowth.SetActive(canMerge);
        goButtonAutoLevelUp.SetActive(canGrow && !canMerge);
        goButtonAutoEquip.SetActive(canEquip);
        goButtonAutoEquipOff.SetActive(!canGrow && !canEquip);
        // The arrow stays until the mission is done, because its action may only be offered after another one.
        if (PDManager.Data.GuideMission.Done) guidePointer.DeActivate();
    }

    /// <summary>Flashes the slots that hold one of these items.</summary>
    public void CheckUpdatedEquipmentSlot(IEnumerable<IItemData>? items) => slots?.CheckUpdatedEquipmentSlot([.. items?.Select(static item => item.Id) ?? []]);

    /// <summary>Collects the records on every enabling, because the dream theme and each new dream season replace them.</summary>
    protected override void Enabled()
    {
        _listRegisteredData.Clear();
        _listRegisteredData.AddRange(PDManager.Data.Weapon.DicItems.Values);
        _listRegisteredData.AddRange(PDManager.Data.Armor.DicItems.Values);
        StartRoutine(CheckAndUpdate());
    }

    IEnumerator<Pause> CheckAndUpdate()
    {
        while (true)
        {
            UpdateView();
            yield return Pause.RealSeconds(CheckInterval);
        }
    }

    public void OnAutoLevelUpButtonClicked()
    {
        QuickGrowthSystem.AutoLevelUp(_listRegisteredData, out var levelled);
        Finish(levelled.Cast<IItemData>());
        SoundManager.PlaySFX(SFX.sfx_levelup);
    }

    public void OnAutoAutoGrowthClicked()
    {
        QuickGrowthSystem.AutoGrowth(_listRegisteredData, out var changed);
        Finish(changed.Cast<IItemData>());
    }

    public void OnAutoEquipButtonClicked()
    {
        Finish(AutoEquipSystem.EquipBest());
        SoundManager.PlaySFX(SFX.sfx_item_equip);
    }

    void OnNothingToDoClicked() => PopupManager.ShowToast("QuickGrowth_Nothing".Localize());

    void Finish(IEnumerable<IItemData> changed)
    {
        CheckUpdatedEquipmentSlot(changed);
        UpdateView();
    }
}
