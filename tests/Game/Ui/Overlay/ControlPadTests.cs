/*
 * Checks the controls of the battle screen, from the stick and skill buttons to auto battle,
 * weapon dial and guardian. A test gives the player what a control needs, waits until the hero
 * fights, sends touches or taps, and compares the hero's modules with what the buttons show. Taps
 * before the fight are part of several tests, since the controls must then do nothing. Buttons and
 * Weapon look up the current objects at each use, because switching weapon or costume changes
 * them.
 */
using Thornvale.Engine.Input;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Ui.Overlay;

public sealed class ControlPadTests : OverlayTest
{
    static readonly Vector2 OpenField = new(400, 600);

    static List<SkillButtonActive> Buttons => Shown<SkillButtonSet>().Object.GetAllBelow<SkillButtonActive>();
    static WeaponBase Weapon => Hero.Module<HeroWeaponModule>()!.CurSelected!;

    [Fact]
    public void The_stick_leads_the_hero_but_only_while_he_fights()
    {
        Touch(PointerAction.Down, OpenField);
        // The finger goes down and moves before the fight and stays there, so the same touch has
        // to count once the fight begins. Forty to the left come out as the unit vector (-1, 0).
        Touch(PointerAction.Move, OpenField + new Vector2(-40, 0));
        Assert.False(InGameUI.GetJoystickMove(out _));

        Until(static () => InGameUI.IsFighting);
        Assert.True(InGameUI.GetJoystickMove(out var way));
        Assert.Equal(-Vector2.UnitX, way);
        float before = Hero.Position.X;
        Pass(.5f);
        Assert.True(Hero.Position.X < before - 1);

        Touch(PointerAction.Up, OpenField);
        Assert.False(InGameUI.GetJoystickMove(out _));
    }

    [Fact]
    public void A_tap_starts_the_skill_and_its_button_counts_down()
    {
        Pass(.6f);
        var button = Buttons[0];
        Tap(button.Object);
        Assert.Null(Hero.CurPlayingSkill);

        // The button must be ready and no other skill pending, or the tap could be turned down and
        // the test would fail by chance.
        Until(() => InGameUI.IsFighting && button.CanUse && Hero.CurPlayingSkill is not { Pending: true });
        Tap(button.Object);
        Assert.Same(Weapon.DicSkill[eSkillSlotType.ACTIVE_1], Hero.CurPlayingSkill);

        var cool = button.Skill!.Parameter!.CoolTime;
        // The cooldown need not start with the tap, so the test waits until it is running.
        Until(() => !cool.Done);
        Pass(1);
        // The label shows whole seconds and may be off by one half; 0.6 leaves a little for the
        // time between drawing and reading.
        Assert.InRange(float.Parse(TextOf("txtTime")) - cool.LeftCoolTime, -.6f, .6f);
        cool.ResetCoolTime();
        Step();
        Assert.False(IsShown("txtTime"));
    }

    /// <summary>
    /// A half goes up, so 2.5 gives 3, where rounding to even would give 2. The view within the
    /// boss bar keeps one decimal, and 2.46 becomes 2.5 there.
    /// </summary>
    [Theory, InlineData(false, 2.5f, "3"), InlineData(false, 2.46f, "2"), InlineData(true, 2.46f, "2.5")]
    public void Seconds_are_rounded(bool isShowPoint, float left, string expected)
    {
        var view = InGameUI.Instance!.Object.GetAllBelow<CoolTimeView>(true)
            .First(view => isShowPoint == (view.Object.GetInParents<BossProgressBar>() is not null));
        var model = new CoolTimeModel(left, eTimeCheckType.SCALED, null);
        model.SetCoolDown();
        view.InitData(model);
        Assert.Equal(expected, view.Object.GetBelow<Label>(true)!.Text);
    }

    [Fact]
    public void Auto_battle_must_be_earned_and_then_switches_with_each_tap()
    {
        var auto = Shown<ButtonAutoBattle>().Object;
        Tap(auto);
        Assert.False(ButtonAutoBattle.IsActive);
        Assert.True(PopupManager.IsOpened(ePopupType.TOAST));

        Unlock(eContentUnlockKey.SKILL_AUTO);
        Tap(auto);
        Assert.True(ButtonAutoBattle.IsActive && IsShown("goIconOn"));
        Pass(.5f);
        // The button set shrinks to 0.84 while auto battle is on and returns to full size below;
        // half a second lets the change finish.
        Assert.Equal(.84f, Shown("trButtonSetRoot").Scale.X, .001f);

        Tap(auto);
        Assert.False(ButtonAutoBattle.IsActive || IsShown("goIconOn"));
        Pass(.5f);
        Assert.Equal(1, Shown("trButtonSetRoot").Scale.X, .001f);
    }

    [Fact]
    public void A_choice_that_another_player_left_on_this_machine_is_taken_back()
    {
        // The setting is on although this player has not unlocked SKILL_AUTO, so entering the
        // stage has to switch it off.
        PlayerSettings.AutoBattle.Value = true;
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        Assert.False(ButtonAutoBattle.IsActive);
    }

    [Fact]
    public void The_dial_takes_the_next_weapon_when_it_has_cooled_and_brings_its_skills()
    {
        Assert.False(IsShown("switchingButton"));
        int crossbow = Player.Weapon.DicItems.Values.First(static weapon => weapon.WeaponType == eWeaponType.CROSSBOW).Id;
        Player.Weapon.AddItem(crossbow, 1);
        // The second weapon goes into slot 2 while slot 0 is selected, so the dial has to pass
        // over the slot between them.
        Player.Weapon.EquipItem(crossbow, 2);
        Player.Weapon.SetSelectedIdx(0);
        AwaitFight();
        // The dial has not cooled yet, so this tap must leave slot 0 selected.
        Tap("switchingButton");
        Assert.Equal(0, Player.Weapon.SelectedIdx);

        Until(static () => Shown<ButtonWeaponSwitching>().CanSwitch && InGameUI.IsFighting);
        Tap("switchingButton");
        Assert.Equal(crossbow, Weapon.BindedItem.Id);

        Pass(1);
        eSkillSlotType[] slots = [eSkillSlotType.ACTIVE_1, eSkillSlotType.ACTIVE_2, eSkillSlotType.ACTIVE_3];
        Assert.Equal(slots.Select(static slot => Weapon.DicSkill[slot]), Buttons.Select(static button => button.Skill));
        float row = Shown("trButtonSetRoot").WorldPosition.Y;
        // Equal heights show that the buttons have come to rest after the switch.
        Assert.All(Buttons, button => Assert.Equal(row, button.Object.WorldPosition.Y, .1f));
        var uppermost = Shown("trRotator").Children.MaxBy(static icon => icon.WorldPosition.Y)!;
        // The icon at the top must be the one of slot 2, the weapon now in hand.
        Assert.Equal(2, uppermost.SiblingIndex);
    }

    [Fact]
    public void A_costume_with_a_skill_brings_a_fourth_button()
    {
        var costume = Player.Costume.DicItems.Values.Where(static one => one.WeaponType == eWeaponType.RAPIER)
            .MaxBy(static one => one.SpecItem.rarity)!;
        Player.Costume.AddItem(costume.Id, 1);
        Player.Costume.EquipItem(costume.Id);
        Pass(1);
        // Three skills come from the weapon, and the costume's own takes the last place, index 3.
        Assert.Equal(4, Buttons.Count);
        Assert.Same(Hero.Module<HeroCostumeModule>()!.CurSelected!.Skill, Buttons[3].Skill);
    }

    [Fact]
    public void The_guardian_comes_at_a_tap_and_its_button_tells_how_far_it_has_charged_again()
    {
        Assert.False(IsShown("guardianButton"));
        var guardian = Player.Guardian.DicItems.Values.First();
        Player.Guardian.UnlockGuardian(guardian.Id);
        Player.Guardian.EquipGuardian(guardian.Id);
        AwaitFight();
        Assert.True(IsShown("goReady"));

        Tap("guardianButton");
        var gauge = Hero.Module<HeroGuardianModule>()!;
        Assert.True(gauge.GuardianPoint == 0 && IsShown("guardianRoot") && !IsShown("goReady"));

        Pass(1.1f);
        gauge.GuardianSkill!.ForceStop();
        // Stopped game time keeps the fight from adding to the gauge, so the share stays at what
        // is put in next.
        Time.Scale = 0;
        // Multiplying before dividing keeps the fraction in whole numbers: with a maximum of 100
        // this is 200 / 5 = 40.
        gauge.AddGuardianGauge(SpecCall.Option(eOption.MAX_GUARDIAN_GUAGE_POINT) * 2 / 5);
        Pass(.9f);
        Assert.Equal("40%", TextOf("textSwitchingGuage"));
    }
}
