/*
 * Binds one skill to a button, shows its cooldown and lock, and passes clicks on to the hero.
 * SkillRing calls InitData when its ring turns in and Vanish when it turns away. The lock is set
 * on binding, while the dimming is refreshed in LateUpdate.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The button of one skill. A click requests the skill; the hero decides whether it starts.</summary>
public sealed class SkillButtonActive : Component
{
    SkillBase? _bindingSkill;

    // Set by the template.
    Image imageButtonIcon = null!;
    CoolTimeView coolTimeView = null!;
    SceneObject goDimmed = null!, goUseLock = null!;

    public SkillBase? Skill => _bindingSkill;

    public bool CanUse => InGameManager.Hero is { HasTarget: true } && _bindingSkill is { Parameter: not null } skill && skill.CanSkillUse();

    /// <summary>
    /// True while an attack, rush or back-rush skill is pending or must play its animation to the
    /// end; other skill types don't dim the button.
    /// </summary>
    static bool IsHeroBusy => InGameManager.Hero?.CurPlayingSkill is
    {
        Parameter.SkillType: eSkillType.ACTIVE_ATTACK or eSkillType.ACTIVE_RUSH or eSkillType.ACTIVE_BACKRUSH,
    } and ({ IsWaitUntilAnimEnd: true } or { Pending: true });

    /// <summary>Null hides the button.</summary>
    public void InitData(SkillBase? skill)
    {
        _bindingSkill = skill;
        coolTimeView.InitData(skill?.Parameter?.CoolTime);
        Object.SetActive(skill is not null);
        // An empty slot stops here, since the icon and the lock need a skill.
        if (skill is null) return;

        imageButtonIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.WEAPON_SKILL_NORMAL_ICON).GetSprite(skill.Spec.icon ?? "");
        UpdateUseLock();
    }

    /// <summary>
    /// Takes no argument so that SkillRing can pass it as a delayed call.
    /// </summary>
    public void Vanish() => InitData(null);

    /// <summary>Marks a slot that the stage forbids.</summary>
    public void UpdateUseLock() => goUseLock.SetActive(StagePenaltySystem.HasData() && _bindingSkill?.SlotType switch
    {
        eSkillSlotType.ACTIVE_1 => StagePenaltySystem.HasKey(eStagePenalty.NOT_AVAILABLE_SKILL_FIRST),
        eSkillSlotType.ACTIVE_2 => StagePenaltySystem.HasKey(eStagePenalty.NOT_AVAILABLE_SKILL_SECOND),
        eSkillSlotType.ACTIVE_3 => StagePenaltySystem.HasKey(eStagePenalty.NOT_AVAILABLE_SKILL_THIRD),
        _ => false,
    });

    public void OnClickButton()
    {
        // CanUse has matched both the hero and the skill, which is why neither can be null in the
        // call.
        if (InGameUI.IsFighting && CanUse) InGameManager.Hero!.UseMainSkill(_bindingSkill!);
    }

    protected override void LateUpdate() => goDimmed.SetActive(IsHeroBusy);
}
