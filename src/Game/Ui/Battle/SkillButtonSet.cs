using JetBrains.Annotations;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The skill, guardian and weapon-switch buttons. When the equipment changes, the two skill rings swap.</summary>
public sealed class SkillButtonSet : Component
{
    const string ScaleTween = "SkillButtonSetScale_";

    bool isMirror, isOutdated;

    // Set by the template.
    SkillRing trActiveRot = null!, trActiveRotMirror = null!;
    ButtonWeaponSwitching switchingButton = null!;
    SkillButtonGuardian guardianButton = null!;
    SceneObject trButtonSetRoot = null!;

    /// <summary>The mode last given to <see cref="SetMode"/>. The buttons themselves depend only on the hero.</summary>
    public eBattleMode CurBattleMode { get; private set; }

    public void SetMode(eBattleMode mode)
    {
        CurBattleMode = mode;
        UpdateButtons();
    }

    /// <summary>Marks the buttons dirty. They are rebound once the hero is loaded, so several requests turn the rings once.</summary>
    public void UpdateButtons() => isOutdated = true;

    /// <summary>Shrinks the set while auto battle is on.</summary>
    public void UpdateButtonSetScale()
    {
        if (UserConfig.Instance is not { } config) return;
        float scale = ButtonAutoBattle.IsActive ? config.SkillUIScaleWhenAuto : 1;
        trButtonSetRoot.ScaleTo(scale, config.SkillUIScaleWhenAutoSpeed).Ease(Ease.OutQuad).Replaces(new TweenId(ScaleTween, Id));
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

    [PublicAPI]
    public void OnClickPreset() => PopupManager.Show(ePopupType.PRESET);

    void RotateActiveSkillButtons(WeaponBase weapon, SkillBase? costumeSkill)
    {
        var (coming, going) = isMirror ? (trActiveRot, trActiveRotMirror) : (trActiveRotMirror, trActiveRot);
        isMirror = !isMirror;
        going.TurnAway();
        coming.TurnIn(weapon, costumeSkill);
    }
}
