/*
 * Keeps the costume objects under trCostumeRoot in step with the player's record and selects the
 * one that fits the weapon in use. Init subscribes UpdateCostume to both the weapon and the
 * costume record, because a change of either can change the selection. Only when the selected id
 * differs are the figure, the skill buttons and the effect bonuses refreshed. Clear unsubscribes
 * and destroys the objects.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Battle.Units;

/// <summary>Owns the equipped costumes. The one for the current weapon type gives the hero's skin and costume skill.</summary>
public sealed class HeroCostumeModule : UnitModuleBase
{
    /// <summary>
    /// The costumes equipped now. The root can hold more, since an unequipped costume's object
    /// stays there until Clear.
    /// </summary>
    readonly List<CostumeBase> _listActiveCostume = [];

    public SceneObject trCostumeRoot { get; set; } = null!;
    public CostumeBase? CurSelected { get; private set; }

    static PlayerData Player => PDManager.Data;

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        _listActiveCostume.Clear();
        // With no selection the old id counts as 0, so the UpdateCostume below treats a fitting
        // costume as a change and dresses the hero.
        CurSelected = null;
        Player.Weapon.OnEquippedItemUpdated.Add(UpdateCostume);
        Player.Costume.OnEquippedItemUpdated.Add(UpdateCostume);
        UpdateCostume();
        // Without a costume nothing has changed, but the bonuses are still those of the last battle.
        if (CurSelected is null) UpdateElementBonuses();
        InitComplete = true;
    }

    public override void Clear()
    {
        base.Clear();
        Player.Weapon.OnEquippedItemUpdated.Remove(UpdateCostume);
        Player.Costume.OnEquippedItemUpdated.Remove(UpdateCostume);
        // Counts down, so that removing a child does not shift those still to be visited.
        for (int i = trCostumeRoot.Children.Count - 1; i >= 0; i--)
        {
            var costume = trCostumeRoot.Children[i];
            costume.Get<CostumeBase>()?.ClearCostume();
            costume.DestroyNow();
        }
        _listActiveCostume.Clear();
        CurSelected = null;
    }

    public void UpdateCostume()
    {
        _listActiveCostume.Clear();
        foreach (var item in Player.Costume.DicEquippedItem.Values)
            if (item is not null) EquipCostume(item);

        // Id 0 stands for no costume. Going from costume 7 to a weapon without one gives 7 and 0,
        // which refreshes the hero; 0 and 0 returns early. The old id must be read before the
        // selection is cleared.
        int before = CurSelected?.BindedItem.Id ?? 0;
        var weapon = Player.Weapon.CurUsed?.WeaponType;
        CurSelected = null;
        // If several costumes fit the weapon type, the first in the list wins.
        foreach (var costume in _listActiveCostume)
            if (costume.BindedItem.WeaponType == weapon) CurSelected ??= costume;
        int after = CurSelected?.BindedItem.Id ?? 0;
        if (after == before) return;

        ((Hero)unit).UpdateCostume();
        InGameUI.UpdateSkillButtonSet();
        HeroEffectSystem.UpdateCostumeStateData(0);
        HeroEffectSystem.UpdateEquippedCostume();
        UpdateElementBonuses();
    }

    /// <inheritdoc cref="HeroWeaponModule.EquipItem"/>
    public void EquipCostume(ItemDataCostume item)
    {
        // An object found by its id is listed again without a second Init, so it keeps its state.
        for (int i = 0; i < trCostumeRoot.Children.Count; i++)
        {
            if (trCostumeRoot.Children[i].Get<CostumeBase>() is not { } costume || costume.BindedItem.Id != item.Id) continue;
            _listActiveCostume.Add(costume);
            return;
        }
        var made = new SceneObject($"Costume {item.Id}", trCostumeRoot).Add<CostumeBase>();
        made.Init(unit, item);
        _listActiveCostume.Add(made);
    }

    void UpdateElementBonuses()
    {
        int costume = CurSelected?.BindedItem.Id ?? 0;
        HeroEffectSystem.UpdateAttributeCostumeBonus(costume);
        HeroEffectSystem.UpdateBossRaidAttributeBonus(costume);
    }
}
