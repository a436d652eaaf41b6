using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>One button for all equipment. It offers the most useful of three things: to merge, to level up, or to put on the best.</summary>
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
        // The arrow outlasts a press: what the mission wants may be offered only after another.
        if (PDManager.Data.GuideMission.Done) guidePointer.DeActivate();
    }

    /// <summary>The records are taken anew each time: the dream has others, and new ones in every season.</summary>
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

    void OnAutoLevelUpButtonClicked()
    {
        QuickGrowthSystem.AutoLevelUp(_listRegisteredData, out var levelled);
        Finish(levelled.Select(static item => item.Id));
        SoundManager.PlaySFX(SFX.sfx_levelup);
    }

    void OnAutoAutoGrowthClicked()
    {
        QuickGrowthSystem.AutoGrowth(_listRegisteredData, out var changed);
        Finish(changed.Select(static item => item.Id));
    }

    void OnAutoEquipButtonClicked()
    {
        Finish(AutoEquipSystem.EquipBest().Select(static item => item.Id));
        SoundManager.PlaySFX(SFX.sfx_item_equip);
    }

    void OnNothingToDoClicked()
    {
        // It changes nothing, but counts for the missions that ask for it: who has dressed well by hand must get past them, too.
        AutoEquipSystem.AutoEquipArmor(false, out _);
        PopupManager.ShowToast("QuickGrowth_Nothing".Localize());
    }

    void Finish(IEnumerable<int> changedIds)
    {
        slots?.CheckUpdatedEquipmentSlot([.. changedIds]);
        UpdateView();
    }
}
