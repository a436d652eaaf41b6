/*
 * Turns a weapon's skill buttons into or out of view and binds their skills on the way in.
 * SkillButtonSet owns two rings and calls TurnAway on one and TurnIn on the other. Both methods
 * start with TurnTo, whose tween replaces the earlier ones, and then add their button tweens under
 * the same id.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The skill buttons of one weapon on a ring that rotates about this element. The buttons stay upright.</summary>
public sealed class SkillRing : Component
{
    const string TurnTween = "switchRotate_";
    const float InView = -360, Away = -270, ComingTime = .4f, GoingTime = .7f, GrowTime = .3f, LingerTime = .1f;

    /// <summary>The button that would be the first to turn out of the pad.</summary>
    const int Foremost = 2;

    static readonly eSkillSlotType[] Slots = [eSkillSlotType.ACTIVE_1, eSkillSlotType.ACTIVE_2, eSkillSlotType.ACTIVE_3];

    float angle = Away;
    bool hasCostume;

    // Set by the template.
    SceneObject goButtonsRoot = null!, goButtonsRootWithCostume = null!;
    List<SkillButtonActive> listActiveSkillButton = null!, listActiveSkillButtonWithCostume = null!;

    List<SkillButtonActive> Buttons => hasCostume ? listActiveSkillButtonWithCostume : listActiveSkillButton;
    TweenId Turning => new(TurnTween, Id);

    public void TurnIn(WeaponBase weapon, SkillBase? costumeSkill)
    {
        // Set before anything reads Buttons, because it selects the list that is bound and kept
        // upright.
        hasCostume = costumeSkill is not null;
        goButtonsRoot.SetActive(!hasCostume);
        goButtonsRootWithCostume.SetActive(hasCostume);
        // Comes before the loop: it also cancels pending Vanish calls, which would hide the newly
        // bound buttons.
        TurnTo(InView, ComingTime, Ease.OutCubic);
        for (int i = 0; i < Buttons.Count; i++)
        {
            var button = Buttons[i];
            // Indexes 0 to 2 take the weapon's slots, and a missing skill hides the button; later
            // ones take the costume skill.
            button.InitData(i < Slots.Length ? weapon.DicSkill.GetValueOrDefault(Slots[i]) : costumeSkill);
            button.Object.PopIn(GrowTime).Ease(Ease.OutQuad).Id(Turning);
        }
    }

    public void TurnAway()
    {
        TurnTo(Away, GoingTime, Ease.InQuad);
        for (int i = 0; i < Buttons.Count; i++) Tweens.Call(i == Foremost ? 0 : LingerTime, Buttons[i].Vanish).Id(Turning).RealTime();
    }

    void TurnTo(float to, float seconds, Ease ease)
    {
        // Resting at -360 becomes 0, so leaving runs 0 to -270 and coming back -270 to -360, both
        // in the same direction.
        SetAngle(this, angle % 360);
        Tweens.Number(this, angle, to, seconds, SetAngle).Ease(ease).Replaces(Turning).RealTime();
    }

    static void SetAngle(SkillRing ring, float angle)
    {
        ring.angle = angle;
        ring.Object.Angles = new Vector3(0, 0, angle);
        foreach (var button in ring.Buttons) button.Object.Angles = new Vector3(0, 0, -angle);
    }
}
