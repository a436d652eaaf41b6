using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Battle.Units;

/// <summary>Owns the equipped weapons, the selection among them and the switch cool-down.</summary>
public sealed class HeroWeaponModule : UnitModuleBase
{
    readonly List<WeaponBase> _listActiveWeapon = [];
    CoolTimeModel? switchCoolTime;

    public SceneObject trWeaponRoot { get; set; } = null!;
    public List<WeaponBase> ListActiveWeapon => _listActiveWeapon;
    public WeaponBase? CurSelected { get; private set; }
    public CoolTimeModel SwitchCoolTime => switchCoolTime ??= new CoolTimeModel(SpecCall.Option(eOption.SWITCH_COOLTIME) * .001f, eTimeCheckType.SCALED, GetSwitchCoolTime);

    Hero Hero => (Hero)unit;

    static PlayerWeapon Weapons => PDManager.Data.Weapon;

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        _listActiveWeapon.Clear();
        CurSelected = null;
        switchCoolTime = null;
        // Subscribe first: if the selected slot is empty, the weapon is only selected through this event.
        Weapons.OnEquippedItemUpdated.Add(UpdateWeapon);
        UpdateWeapon();
        InitComplete = true;
    }

    public override void Clear()
    {
        base.Clear();
        Weapons.OnEquippedItemUpdated.Remove(UpdateWeapon);
        for (int i = trWeaponRoot.Children.Count - 1; i >= 0; i--)
        {
            var weapon = trWeaponRoot.Children[i];
            weapon.Get<WeaponBase>()?.ClearWeapon();
            weapon.DestroyNow();
        }
        _listActiveWeapon.Clear();
        CurSelected = null;
    }

    /// <summary>Called when the equipped weapons or the selected slot change.</summary>
    public void UpdateWeapon()
    {
        if (Weapons.CurUsed is not { } used)
        {
            // The record skips to the next filled slot. If there is none it raises no event, so this does not recurse.
            Weapons.SetSelectedIdx(Weapons.SelectedIdx);
            return;
        }
        _listActiveWeapon.Clear();
        for (int i = 0; i < Weapons.ListEquippedItem.Count; i++)
            if (Weapons.ListEquippedItem[i] is { } item) EquipItem(item);
        if (CurSelected is null || !ReferenceEquals(CurSelected.BindedItem, used)) Hero.ChangeWeapon(Weapons.SelectedIdx);
        else InGameUI.UpdateSkillButtonSet();
    }

    /// <summary>A weapon that was equipped earlier in this battle is reused with its cool-downs.</summary>
    public void EquipItem(ItemDataWeapon item)
    {
        for (int i = 0; i < trWeaponRoot.Children.Count; i++)
        {
            if (trWeaponRoot.Children[i].Get<WeaponBase>() is not { } weapon || weapon.BindedItem.Id != item.Id) continue;
            _listActiveWeapon.Add(weapon);
            return;
        }
        var made = new SceneObject($"Weapon {item.Id}", trWeaponRoot).Add<WeaponBase>();
        made.Init(unit, item);
        _listActiveWeapon.Add(made);
    }

    public void ChangeWeapon(int groupId)
    {
        CurSelected = null;
        foreach (var weapon in _listActiveWeapon)
            if (weapon.BindedItem.Id == groupId) CurSelected ??= weapon;
        SwitchCoolTime.SetCoolDown();
    }

    /// <summary>In seconds.</summary>
    public float GetSwitchCoolTime()
    {
        double time = (SpecCall.Option(eOption.SWITCH_COOLTIME) - unit.StatModule.GetSwapCoolTime())
            * .001 / unit.StatModule.GetSwapCoolTimeRate();
        StagePenaltySystem.HasKey(eStagePenalty.SWAP_COOLTIME_RATE_UP, out float penalty);
        return (float)time * (1 + penalty);
    }

    public void ResetCoolTimeAll()
    {
        foreach (var weapon in _listActiveWeapon)
            foreach (var skill in weapon.DicSkill.Values) skill.Parameter!.CoolTime.ResetCoolTime();
    }
}
