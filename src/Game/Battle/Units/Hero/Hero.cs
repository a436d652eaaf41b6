using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The player's unit; one instance serves all battle modes. He picks the nearest target, and skills in this order: guardian, costume,
/// weapon.
/// </summary>
public sealed partial class Hero : UnitBase
{
    static readonly Dictionary<eWeaponType, Color> GhostColors = new()
    {
        [eWeaponType.RAPIER] = new(1, 0, 0),
        [eWeaponType.HAMMER] = new(1, 1, 0),
        [eWeaponType.GATLING] = new(0, 1, 1),
        [eWeaponType.SPEAR] = new(0, 0, 1),
        [eWeaponType.CROSSBOW] = new(0, 1, 0),
        [eWeaponType.SHAN] = new(1, 0, 1),
    };

    const float ShineTime = 1.5f;

    /// <summary>Mixed into the pure colours above, so that they match the painted outlines.</summary>
    static readonly Color GhostInk = new(.62f, .45f, .25f);

    /// <summary>Set by scripted battles for what the player has not unlocked yet.</summary>
    public bool guardianSkillLock, specialSkillLock, switchingLock;

    public DashStreaks? ghost { get; set; }

    new HeroAnim? Anim => base.Anim as HeroAnim;

    public override void Init()
    {
        HeroStatModule.SkipShowingTotalPowerInThisFrame();
        guardianSkillLock = specialSkillLock = false;
        base.Init();
        Anim?.SetFlip(false);
        fsmModule?.ChangeState(eUnitState.IDLE);
        SetGhost(false);
    }

    /// <summary>Switches the after-image, in the colour of the weapon's family.</summary>
    public void SetGhost(bool active)
    {
        if (ghost is null || Module<HeroWeaponModule>()?.CurSelected is not { } weapon) return;
        if (GhostColors.TryGetValue(weapon.BindedItem.WeaponType, out var color)) ghost.Color = Color.Mix(color, GhostInk, .55f);
        ghost.Object.SetActive(active);
    }

    /// <summary>Places him at this x and starts the stage walk, from any state including DEATH.</summary>
    public void SetStageIn(float xPos)
    {
        Object.WorldPosition = new Vector3(xPos, 0, 0);
        ClearTarget();
        fsmModule!.InitState();
        fsmModule.ChangeState(eUnitState.STAGE_MOVE);
    }

    public void ClearTarget()
    {
        target = null;
        LastTargetPos = Vector3.Zero;
    }

    public void UpdateFindTarget()
    {
        if (CurPlayingSkill is { TargetLock: true }) return;
        target = BattleUnitFinder.FindNearTarget(this, Position, null);
        if (HasTarget) LastTargetPos = target!.Position;
    }

    public override void UpdateDirection()
    {
        if (Death || fsmModule?.State is eUnitState.STUN or eUnitState.STAGE_MOVE) return;
        if (fsmModule?.State is eUnitState.IDLE or eUnitState.MOVE && InGameUI.GetJoystickMove(out var stick)) Anim?.SetFlip(stick.X < 0);
        else if (target != null && CurPlayingSkill is not { FlipLock: true }) Anim?.SetFlip(Position.X > target.Position.X);
    }

    public bool CanChangeWeapon() =>
        !switchingLock && Module<HeroWeaponModule>() is { SwitchCoolTime.Done: true, ListActiveWeapon.Count: > 1 };

    /// <summary>Refreshes the figure after a change of costume.</summary>
    public void UpdateCostume()
    {
        Anim?.SetUnitView(PDManager.Data.Weapon.CurUsed?.WeaponType ?? eWeaponType.NONE);
        RefreshState();
        ShowWeaponSwap();
    }

    /// <summary>Uses a skill at the player's request; false while another one is running.</summary>
    public override bool UseMainSkill(SkillBase skill)
    {
        if (!skill.CanSkillUse()
            || Module<HeroWeaponModule>()?.CurSelected is not { } weapon || !weapon.CheckGlobalCoolTime()
            || Module<HeroCostumeModule>()?.CurSelected is { } costume && !costume.CheckGlobalCoolTime()
            // A running skill can't be replaced.
            || CurPlayingSkill is { Pending: true } || fsmModule!.State == eUnitState.SKILL) return false;
        SetCurPlayingSkill(skill);
        fsmModule.ChangeState(eUnitState.SKILL);
        return true;
    }

    public override SkillBase? GetAvailableSkill()
    {
        if (Module<HeroGuardianModule>()?.GuardianSkill is { } guardian && !guardianSkillLock && InGameManager.IsAutoGuardian
            && guardian.CanSkillUse()) return guardian;
        bool isAuto = InGameManager.IsAuto;
        if (isAuto && !specialSkillLock && Module<HeroCostumeModule>()?.CurSelected?.Skill is { } costume && costume.CanSkillUse())
            return costume;
        return Module<HeroWeaponModule>()?.CurSelected?.GetAvailableSkill(isAuto, IsDashFirst);
    }

    public bool IsAllWeaponAndCostumeSkillInCoolTime() =>
        isModuleLoaded && Module<HeroWeaponModule>()?.CurSelected is { } weapon && weapon.IsAllWeaponSkillInCoolTime()
        && Module<HeroCostumeModule>()?.CurSelected?.Skill is not { Parameter.CoolTime.Done: true };

    public override bool Damage(DamageData data, bool isForce)
    {
        if (UserConfig.HeroNotDamaged) return false;
        double avoid = HeroEffectSystem.Value(eHeroEffect.AVOID_RATE_UP);
        if (!data.isForceKill && avoid > 1 && avoid > Dice.Rules.Next(10000)) return false;
        return base.Damage(data, false);
    }

    /// <summary>Kills him when time runs out. Does nothing outside the BATTLE state.</summary>
    public void ForceKill()
    {
        if (InGameManager.Battle is not { State: eBattleState.BATTLE }) return;
        StatModule.Parameter.Damage(double.MaxValue);
        KillUnit(null);
    }

    /// <summary>Shows an effect that follows him briefly.</summary>
    public void Shine(ePoolFXType sign) => _ = SkillFx.Show(sign, Position, ShineTime).Follow(Object);

    public void SetDashFirst(bool isActive) => IsDashFirst = isActive;

    public override void KillUnit(DamageData? data)
    {
        base.KillUnit(data);
        DoDeadProcess();
    }

    protected override void Enabled()
    {
        if (!isModuleLoaded) return;
        ClearUnit();
        Init();
        InGameUI.UpdateSkillButtonSet();
    }

    void DoDeadProcess()
    {
        _ = InGameManager.Battle?.Fail();
        ClearUnit();
        SoundManager.StopAll();
        SoundManager.PlaySFX(SFX.sfx_gameover);
        SoundManager.PlaySFX(SFX.vox_hero_dead_group);
        SoundManager.PlayBGM(BGM.bgm_gameover);
    }

    /// <summary>Interrupts a skill of the old weapon; other states continue.</summary>
    void RefreshState()
    {
        var before = fsmModule!.State;
        fsmModule.ChangeState(eUnitState.IDLE);
        // IDLE to IDLE is no state change, but the new figure has no motion yet.
        if (before == eUnitState.IDLE) Anim?.PlayIdle();
        else if (before is not (eUnitState.ATTACK or eUnitState.SKILL or eUnitState.RUSH)) fsmModule.ChangeState(before);
    }

    void ShowWeaponSwap()
    {
        FXManager.PoolSpawnFx(ePoolFXType.FX_Weapon_Swap, .5f).WorldPosition = Position;
        SoundManager.PlaySFX(SFX.sfx_ChangeWeapon);
    }
}
