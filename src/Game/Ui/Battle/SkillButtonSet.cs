using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The buttons of what the hero holds. When that changes, one ring of skills turns away and the other one comes.</summary>
public sealed class SkillButtonSet : Component
{
    const string ScaleTween = "SkillButtonSetScale_";

    bool isMirror, isOutdated;

    // What the template sets.
    SkillRing trActiveRot = null!, trActiveRotMirror = null!;
    ButtonWeaponSwitching switchingButton = null!;
    SkillButtonGuardian guardianButton = null!;
    SceneObject trButtonSetRoot = null!;

    /// <summary>As soon as the hero is ready. One change of weapon asks several times, and turns the rings once.</summary>
    public void UpdateButtons() => isOutdated = true;

    /// <summary>Smaller while the hero chooses by himself.</summary>
    public void UpdateButtonSetScale()
    {
        if (UserConfig.Instance is not { } config) return;
        var id = new TweenId(ScaleTween, Id);
        Tweens.Kill(id);
        float scale = ButtonAutoBattle.IsActive ? config.SkillUIScaleWhenAuto : 1;
        trButtonSetRoot.ScaleTo(scale, config.SkillUIScaleWhenAutoSpeed).Ease(Ease.OutQuad).Id(id);
    }

    protected override void Enabled() => Subscribe(ButtonAutoBattle.OnAutoUpdated, UpdateButtonSetScale);

    protected override void Update()
    {
        if (!isOutdated || InGameManager.Hero is not { isModuleLoaded: true } hero) return;
        if (hero.Module<HeroWeaponModule>() is not { InitComplete: true, CurSelected: { } weapon } weapons) return;
        if (hero.Module<HeroCostumeModule>() is not { InitComplete: true } costumes) return;

        isOutdated = false;
        RotateActiveSkillButtons(weapon, costumes.CurSelected?.Skill);
        switchingButton.Object.SetActive(weapons.ListActiveWeapon.Count > 1);
        if (switchingButton.Object.IsActiveSelf) switchingButton.InitData(weapons.SwitchCoolTime);
        guardianButton.InitData();
        UpdateButtonSetScale();
    }

    public void OnClickPreset() => PopupManager.Show(ePopupType.PRESET);

    void RotateActiveSkillButtons(WeaponBase weapon, SkillBase? costumeSkill)
    {
        var (coming, going) = isMirror ? (trActiveRot, trActiveRotMirror) : (trActiveRotMirror, trActiveRot);
        isMirror = !isMirror;
        going.TurnAway();
        coming.TurnIn(weapon, costumeSkill);
    }
}
