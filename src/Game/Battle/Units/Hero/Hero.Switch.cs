/*
 * Carries out a weapon switch and pays its bonuses. ChangeWeapon updates the figure, the weapon
 * module and the player's record in that order, and GainBySwitch then applies stun, healing and
 * attack power for the weapon now in use. HeroWeaponModule.UpdateWeapon calls it when the record
 * selects a weapon that the module does not hold yet.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <content>Weapon switches and their bonuses.</content>
public sealed partial class Hero
{
    /// <summary>The highest roll out of 10000 at which a switch to the gatling stuns all enemies.</summary>
    const int StunChance = 2999;

    /// <summary>
    /// Heal rates up to this count as no bonus.
    /// </summary>
    const double MinRate = .01;

    /// <summary>Switches to the weapon in this slot.</summary>
    public void ChangeWeapon(int idx)
    {
        var weapons = PDManager.Data.Weapon;
        if (weapons.EquippedItem(idx) is not { } weapon) return;
        IsDashFirst = true;
        Anim?.SetUnitView(weapon.WeaponType);
        RefreshState();
        // The module goes first: the record raises its equipment event, which would otherwise request the switch again.
        Module<HeroWeaponModule>()?.ChangeWeapon(weapon.Id);
        weapons.SetSelectedIdx(idx);
        // The weapon module's Init can also lead here; a weapon selected before isModuleLoaded is
        // set earns no bonus.
        if (InGameManager.Hero is { isModuleLoaded: true }) GainBySwitch(weapons.CurUsed?.WeaponType ?? eWeaponType.NONE);
        InGameUI.UpdateSkillButtonSet();
        ShowWeaponSwap();
    }

    void GainBySwitch(eWeaponType weapon)
    {
        // Rolls of 0 to 2999 succeed, which is 3000 of 10000 or 30 %.
        if (weapon == eWeaponType.GATLING && Dice.Rules.Next(10000) <= StunChance)
            StunAll((int)HeroEffectSystem.Value(eHeroEffect.SWITCH_GATLING_ALL_ENEMY_30_PROB_STUN));

        double heal = HeroEffectSystem.ValueRate(eHeroEffect.WEAPON_SWITCH_HEAL);
        // Heals a share of the missing health, not of the maximum: with 400 of 1000 left, a rate
        // of .1 restores 60.
        if (heal > MinRate) Heal((StatModule.Parameter.MaxHp - StatModule.Parameter.Hp) * heal);

        double bonus = 0;
        int duration = 0;
        if (weapon == eWeaponType.RAPIER)
            (bonus, duration) = (HeroEffectSystem.Value(eHeroEffect.SWITCH_RAPIER_3_SEC_ATK_POWER_RATE_UP), 3000);
        // The amounts add up, but the last effect above 1 sets the duration for the whole sum, so
        // these calls must run from short to long. Rapier 500 and a 4 second effect of 300 give
        // 800 for 4000 ms.
        Add(eHeroEffect.WEAPON_SWITCH_3_SEC_ATK_POWER_RATE_UP, 3000);
        Add(eHeroEffect.WEAPON_SWITCH_4_SEC_ATK_POWER_RATE_UP, 4000);
        Add(eHeroEffect.WEAPON_SWITCH_5_SEC_ATK_POWER_RATE_UP, 5000);
        if (duration >= 1 && bonus > 1)
            Module<UnitBuffModule>()?.CheckSkillBuff(null,
                [new SkillAbilityData(this, eSkillAbility.atk_power_rate_up, bonus + 10000, retentionTime: duration)]);

        void Add(eHeroEffect effect, int milliseconds)
        {
            double value = HeroEffectSystem.Value(effect);
            if (value > 1) (bonus, duration) = (bonus + value, milliseconds);
        }
    }

    /// <summary>
    /// The target list is disposed when the method ends, so don't keep it.
    /// </summary>
    void StunAll(int milliseconds)
    {
        using var enemies = BattleUnitFinder.FindAllTargets(this);
        foreach (var enemy in enemies)
            enemy.Module<UnitBuffModule>()?.CheckSkillBuff(null,
                [new SkillAbilityData(this, eSkillAbility.cc_stun, retentionTime: milliseconds)]);
    }
}
