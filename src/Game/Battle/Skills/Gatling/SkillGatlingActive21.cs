/*
 * Run waits out the ready time, starts Attack without awaiting it and soon lets the hero go while
 * the rain continues. Attack opens a field at each target, waits for the fall and then makes the
 * damage areas. HitTarget adds the upward salvo, which is only visual. Tracer moves the bullets
 * and SkillGatlingActive21FXController scales the fields, both through tweens.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Gatling;

/// <summary>Fires a salvo into the sky, which rains down on the nearest enemies.</summary>
public sealed class SkillGatlingActive21() : WeaponSkill(SkillFamily.Gatling)
{
    const float ReadyDuration = 1, PendingDuration = .3f, OpenTime = .3f, FallTime = .5f, CloseTime = .4f;
    const int ReadyBullets = 20;
    const float BulletWay = 40;

    static readonly Vector3 RaisedMuzzle = new(.6f, 2.6f, 0);

    public override GameTask HitTarget()
    {
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        var view = unit.Anim!;
        SkillFx.Show(ePoolFXType.FX_Gatling_Active02_Ready, unit.Position, 3).Scale = view.FlipScale;
        var start = unit.Position + view.Mirrored(RaisedMuzzle);
        for (int i = 0; i < ReadyBullets; i++) FireUp(start + new Vector3(0, 0, Dice.Looks.Next(-.2f, .2f)));
        BattleFeelEffect.Impact(eCameraVibrate.WEAK, isFlashing: true);
        return GameTask.Done;
    }

    /// <summary>The rain. It does not depend on the current use, so replaying the skill does not cancel it.</summary>
    public override async GameTask Attack()
    {
        using var targets = FindNearest(parameter.Range);
        // Counted from the opening of the field. With an ability duration of 3 seconds, the field
        // starts to shrink after .5 + 3 - .3 + 1 = 4.2 seconds and is gone at 4.6.
        float closeAfter = FallTime + abilityDuration - PendingDuration + 1;
        foreach (var target in targets)
        {
            var ground = SkillFx.Show(ePoolFXType.FX_Gatling_Active02_Field, target.Position, abilityDuration + 4);
            ground.Get<SkillGatlingActive21FXController>()!.Open(abilityDuration, OpenTime, closeAfter, CloseTime);
        }
        if (!await Lifetime.Seconds(FallTime)) return;
        // The positions are read again, so the damage lands where the targets stand now, not where
        // their fields opened.
        foreach (var target in targets) MakeAttackArea(target.Position);
    }

    protected override async GameTask Run(Lifetime use)
    {
        criticalDamageMult = By(eHeroEffect.SKILL_GATLING_2_CRITICAL_DAMAGE_RATE_UP);
        // Has to come before Attack, which takes the length of the rain from abilityDuration.
        LengthenRain();
        Perform(eAnimKey.Skill_2);
        Aim(Vector3.Zero, eShotAnchorType.OFF);
        Hold();
        // Keeps the wait in step with the animation: at a time scale of 2 it lasts half a second.
        if (!await use.Seconds(ReadyDuration / unit.Anim!.GetTimeScale())) return;
        _ = Attack();
        if (!await use.Seconds(PendingDuration)) return;
        Release();
        Aim(Vector3.Zero, eShotAnchorType.SMOOTH);
    }

    static void FireUp(Vector3 start)
    {
        var way = Vector3.Transform(Vector3.UnitY, Turn.FromAngles(Askew(), Askew(), Askew()));
        var bullet = SkillFx.Show(ePoolFXType.FX_Gatling_00, start, 4);
        // A pooled effect may still carry the Tracer of an earlier flight, which is then used
        // again.
        bullet.GetOrAdd<Tracer>().Fly(start + way * BulletWay, Dice.Looks.Next(.5f, 1f));

        static int Askew() => Dice.Looks.Next(-10, 10);
    }

    void LengthenRain()
    {
        // The bonus is added only while the count still equals the one in the row, so it does not
        // pile up. With 5 in the row and a bonus of 2, the first use makes it 7, and the next
        // finds 7 and leaves it.
        if (AbilityOf(eSkillAbility.atk_power_rate_up) is not { } rain || rain.ApplyCount != RowOf(rain.Type)?.apply_count) return;
        rain.SetApplyCount(rain.ApplyCount + CountOf(eHeroEffect.SKILL_GATLING_2_ADD_HIT));
        SetAbilityDuration();
    }

    /// <summary>A purely visual bullet.</summary>
    sealed class Tracer : Component
    {
        public void Fly(Vector3 goal, float seconds) =>
            Tweens.Vector(this, Object.WorldPosition, goal, seconds, static (own, place) => own.Object.WorldPosition = place);

        /// <summary>
        /// A tween left running would go on moving the pooled bullet in its next use.
        /// </summary>
        protected override void Disabled() => Tweens.KillOf(this);
    }
}

/// <summary>Controls the field effect of the bullet rain.</summary>
public sealed class SkillGatlingActive21FXController : Component
{
    // Set by the template.
    public Effect? fxRoot, fxRain;

    /// <summary>Grows the field and shrinks it again. All times are in seconds.</summary>
    public void Open(float rainTime, float openTime, float closeAfter, float closeTime)
    {
        // Set before Play, so that the effect starts with this rain's length.
        if (fxRain is not null) (fxRain.Length, fxRain.Loops) = (rainTime, false);
        fxRoot?.Play();
        Object.Scale = Vector3.Zero;
        Grow(0, 1, openTime).Ease(Ease.OutBack);
        // Both tweens start now; the delay keeps the shrinking from working against the growth.
        Grow(1, 0, closeTime).Ease(Ease.InBack).Delay(closeAfter);
    }

    protected override void Disabled() => Tweens.KillOf(this);

    Tween Grow(float from, float to, float seconds) => Tweens.Number(this, from, to, seconds, static (own, size) => own.Object.ScaleBy(size));
}
