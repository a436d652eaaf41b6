/*
 * Turns a dial of weapon icons to the selected slot and lets a click select the next one when the
 * cool-down is done. InitData binds the icons and the cool-down, then UpdataView starts a tween
 * whose every step goes through SetAngle, which keeps the angle for the next turn to start from.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Shows the equipped weapons on a dial, the selected one at the top. A click selects the next.</summary>
public sealed class ButtonWeaponSwitching : Component
{
    /// <summary>Degrees from one weapon to the next.</summary>
    public const float UNIT_ROTATION = -120;

    const string TurnTween = "switchRotate_";
    const float TurnTime = .5f, RestingScale = .5f;

    float angle;

    // Set by the template.
    List<Image> listImgWeapon = null!;
    SceneObject trRotator = null!, goArrowOn = null!, goArrowOff = null!;
    CoolTimeView coolTimeView = null!;

    public bool CanSwitch => coolTimeView.BindedCoolTime is { Done: true };

    static PlayerWeapon Weapons => PDManager.Data.Weapon;

    public void InitData(CoolTimeModel cool)
    {
        var icons = ResourceManager.GetBundle(eSpriteBundle.WEAPON_SWITCH_ICON);
        // An empty slot uses the sprite for weapon type 0.
        for (int i = 0; i < listImgWeapon.Count; i++)
            listImgWeapon[i].Picture = icons.GetSprite((int)(Weapons.EquippedItem(i)?.WeaponType ?? 0));
        coolTimeView.InitData(cool);
        UpdataView();
        MissionConditionSystem.OnWeaponSwitched();
    }

    /// <summary>Turns the dial forward to the selected weapon.</summary>
    public void UpdataView()
    {
        // Going from slot 2 to slot 0 starts at -240 with a target of 0, which becomes -360, so
        // the dial goes on in the same direction. The spare degree keeps a dial that rests a
        // fraction past its target from making a whole turn.
        float from = angle % 360, to = UNIT_ROTATION * Weapons.SelectedIdx;
        if (to > from + 1) to -= 360;
        Tweens.Number(this, from, to, TurnTime, SetAngle).Ease(Ease.OutCubic).Replaces(new TweenId(TurnTween, Id)).RealTime();
    }

    public void OnClickButton()
    {
        // Without a bound cool-down CanSwitch is false, so the click does nothing.
        if (!InGameUI.IsFighting || !CanSwitch) return;
        Weapons.SetSelectedIdx((Weapons.SelectedIdx + 1) % PlayerWeapon.Slots);
        MissionConditionSystem.ReportMission(eMissionType.WEAPON_SWITCH, 1);
        SoundManager.PlayClick();
    }

    protected override void LateUpdate()
    {
        goArrowOn.SetActive(CanSwitch);
        goArrowOff.SetActive(!CanSwitch);
    }

    static void SetAngle(ButtonWeaponSwitching dial, float angle)
    {
        dial.angle = angle;
        dial.trRotator.Angles = new Vector3(0, 0, angle);
        for (int i = 0; i < dial.listImgWeapon.Count; i++)
        {
            // The distance from the top in weapon steps, measured the shorter way round. At -60
            // degrees icons 0 and 1 are both .5 away and get scale .75; icon 2 is 1.5 away, which
            // is capped at 1 and gives .5.
            float fromTop = MathF.Abs(MathF.IEEERemainder(angle - UNIT_ROTATION * i, 360) / UNIT_ROTATION);
            var icon = dial.listImgWeapon[i].Object;
            icon.Angles = new Vector3(0, 0, -angle);
            icon.Scale = new Vector3(float.Lerp(1, RestingScale, MathF.Min(1, fromTop)));
        }
    }
}
