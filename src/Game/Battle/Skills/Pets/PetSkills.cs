namespace Thornvale.Game.Battle.Skills;

/// <summary>A pet's skill that strikes by its own sequence, without an animation event of the hero.</summary>
/// <param name="usesPetBonus">Whether the hero's pet skill bonus raises its damage.</param>
public abstract class PetSkill(SFX sound, bool usesPetBonus) : SkillBase
{
    public override GameTask Play()
    {
        ResetSubParams();
        if (usesPetBonus) damageMult = By(eHeroEffect.PET_SKILL_ATK_RATE_UP);
        _ = base.Play();
        // Played here because a sound in the skill row would also trigger the hero's voice.
        SoundManager.PlaySFX(sound);
        _ = AttackCustom();
        return GameTask.Done;
    }

    public override GameTask HitTarget() => GameTask.Done;

    public abstract GameTask AttackCustom();
}

/// <summary>Strikes at the feet of the nearest enemies, all at once.</summary>
public abstract class PetStrikeSkill(ePoolFXType effect, SFX sound, bool usesPetBonus) : PetSkill(sound, usesPetBonus)
{
    const float LingerSeconds = 2;

    public override GameTask AttackCustom()
    {
        using var targets = FindNearest(parameter.Range);
        foreach (var target in targets)
        {
            var position = target.Position;
            MakeAttackArea(position);
            SpawnFx(position);
        }
        return GameTask.Done;
    }

    public virtual SceneObject SpawnFx(Vector3 position) => SkillFx.Show(effect, position, abilityDuration + LingerSeconds);
}

/// <summary>A strike whose effect fades in and out in real time, and stays for as much game time as the hits take.</summary>
public abstract class PetForestSkill(ePoolFXType effect, bool usesPetBonus) : PetStrikeSkill(effect, SFX.sfx_pet_forest, usesPetBonus)
{
    const float FadeSeconds = .4f;

    public override SceneObject SpawnFx(Vector3 position)
    {
        var fx = base.SpawnFx(position);
        _ = FadeInAndOut(fx, abilityDuration);
        return fx;
    }

    static async GameTask FadeInAndOut(SceneObject fx, float holdSeconds)
    {
        var life = fx.Lifetime;
        var fader = fx.GetOrAdd<FXCustomizer>();
        fader.Fade(0, 1, FadeSeconds);
        if (!await life.Seconds(holdSeconds)) return;

        fader.Fade(1, 0, FadeSeconds);
        if (await life.RealSeconds(FadeSeconds)) FXManager.Despawn(fx);
    }
}

/// <summary>Sends one wave after another, each towards one of the nearest enemies.</summary>
public abstract class PetWaveSkill(ePoolFXType effect) : PetSkill(SFX.sfx_pet_ocean, usesPetBonus: true)
{
    const float WaveDelay = .2f, NoDirection = 1e-5f;

    public override async GameTask AttackCustom()
    {
        var use = ThisUse;
        using var targets = FindNearest(parameter.Range);
        for (int i = 0; i < targets.Count; i++)
        {
            var origin = Object.WorldPosition;
            var way = targets[i].Object.WorldPosition - origin;
            var direction = way.Length() > NoDirection ? Vector3.Normalize(way) : Vector3.Zero;
            if (!await use.Seconds(WaveDelay)) return;

            MakeAttackArea(origin with { Y = 0 }, direction);
            SkillFx.Show(effect, unit.Position).TurnTo(direction);
        }
    }
}

/// <summary>Shoots at the enemies in front of the hero as soon as it is played.</summary>
public abstract class PetVolleySkill : SkillProjectile
{
    protected PetVolleySkill(ePoolFXType projectile) => (fxType, hitFxMain) = (projectile, ePoolFXType.FX_Pet_Volcano_Hit);

    public override GameTask Play()
    {
        ResetSubParams();
        damageMult = By(eHeroEffect.PET_SKILL_ATK_RATE_UP);
        _ = base.Play();
        SoundManager.PlaySFX(SFX.sfx_pet_volcano);
        return HitTarget();
    }
}
