/*
 * Checks that pets strike, scale, time their effects and clean up after themselves. Tests equip a
 * pet into the first slot and reach its skill through the hero's pet root, then either let it
 * fight by itself or start it with Play. Tests that measure exact times use Idle, which locks the
 * skill against starting by itself and records its areas.
 */
using Thornvale.Engine.Effects;
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle.Companions;

public sealed class PetSkillTests : CompanionTest
{
    /// <summary>
    /// Matched as prefixes of prefab_key, so "PetOcean" covers each key that begins with it, while
    /// "PetForest13" leaves other forest skills out.
    /// </summary>
    static readonly string[] Scaling = ["PetForest13", "PetOcean", "PetSnowField", "PetVolcano"];

    static SceneObject PetRoot => Hero.Module<HeroPetModule>()!.trPetRoot;
    /// <summary>
    /// Searched anew on each access, so a reference taken before Equip may belong to the previous
    /// pet.
    /// </summary>
    static SkillBase Skill => PetRoot.GetBelow<SkillBase>()!;

    /// <summary>
    /// Keeps the first pet for each skill_id, so pets that share a skill are tested once.
    /// </summary>
    List<ItemDataPet> OnePetOfEachSkill => [.. Player.Pet.Items.DistinctBy(static pet => pet.SpecPet.skill_id)];

    [Fact]
    public void Every_pet_has_a_figure_and_strikes_by_itself()
    {
        Assert.Equal(18, OnePetOfEachSkill.Count);
        WatchToughEnemies();
        Play(3);
        foreach (var pet in Player.Pet.Items)
        {
            // The loop covers all pets and can outlast a wave, so the stage is entered again when
            // no target is left.
            if (Alive.Count == 0 || !IsFighting) WatchToughEnemies();
            Equip(pet);
            bool hasHit = false;
            Skill.OnAttacked.Add(_ => hasHit = true);
            Until(() => hasHit, wish: pet.SpecPet.prefab_id!);
            Assert.Equal("pets/" + pet.SpecPet.prefab_id, PetRoot.GetBelow<Figure>()!.Puppet.Data.Name);
        }
    }

    [Fact]
    public void A_fighting_pet_allocates_nothing() => Assert.DoesNotContain(OnePetOfEachSkill, pet =>
    {
        WatchToughEnemies();
        Equip(pet);
        return AllocatesInEveryRound(static () => _ = Skill.Play(), () => Play(4));
    });

    [Fact]
    public void The_pet_bonus_reaches_only_the_skills_that_scale_with_it()
    {
        WatchToughEnemies();
        // The field is found by name at run time, so renaming it breaks this test without a
        // compile error.
        var factor = typeof(SkillBase).GetField("damageMult", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!;
        var guardian = Player.Guardian.Guardians[0];
        // The blessing is set before the guardian is equipped. Its 2500 counts in ten-thousandths:
        // 1 + 2500 / 10000 gives the 1.25 expected below.
        guardian.Blesses[0].SetData(eHeroEffect.PET_SKILL_ATK_RATE_UP, 2500, 1);
        Player.Guardian.UnlockGuardian(guardian.Id);
        Player.Guardian.EquipGuardian(guardian.Id);
        foreach (var pet in OnePetOfEachSkill)
        {
            Equip(pet);
            _ = Skill.Play();
            bool scales = Array.Exists(Scaling, prefix => Skill.Spec.prefab_key!.StartsWith(prefix, StringComparison.Ordinal));
            // The key stands on both sides only so that a failure names the skill.
            Assert.Equal((Skill.Spec.prefab_key, scales ? 1.25 : 1), (Skill.Spec.prefab_key, Math.Round((double)factor.GetValue(Skill)!, 3)));
        }
    }

    [Fact]
    public void Waves_come_one_by_one_and_a_new_play_ends_the_old_ones()
    {
        Idle("Ocean_SSS");
        double start = Time.Total;
        _ = Skill.Play();
        Play(.3);
        _ = Skill.Play();
        Play(1);
        // Waves are .2 apart. The first play gives .2, and the second, started at .3, gives .5, .7
        // and .9. A wave at .4 would mean the first play had gone on.
        Assert.Equal([.2, .5, .7, .9], Areas.Select(entry => Math.Round(entry.Time - start - .02, 1)));
        Assert.All(Areas, static entry => Assert.Equal(0, entry.Area.Point.Y));
    }

    [Fact]
    public void A_forest_effect_fades_in_real_time_and_holds_in_game_time()
    {
        Idle("Forest_C");
        // At double speed real time and game time differ, so an effect using the wrong one would
        // miss the moments below.
        TimeManager.SetCloverTimeScale(2);
        _ = Skill.Play();
        var effect = FXManager.GetDic().Values.Single(static run => run.Fx.Name == nameof(ePoolFXType.FX_Pet_Forest_1)).Fx.Get<Effect>()!;
        // Counted from the start, the effect is fading in at .25, opaque at .95, fading out at 1.3
        // and gone at 1.5.
        Play(.25);
        Assert.InRange(effect.Alpha, .3, .95);
        Play(.7);
        Assert.Equal(1, effect.Alpha);
        Play(.35);
        Assert.Equal((true, 1), (effect.Alpha < 1, Running(ePoolFXType.FX_Pet_Forest_1)));
        Play(.2);
        Assert.Equal(0, Running(ePoolFXType.FX_Pet_Forest_1));
    }

    [Fact]
    public void Leaving_in_the_middle_of_any_pet_skill_leaves_nothing_behind()
    {
        // A pet is equipped before the clean state is taken, so that its mere presence does not
        // count as something left behind.
        Equip(OnePetOfEachSkill[0]);
        WatchToughEnemies();
        var clean = Leave();
        foreach (var pet in OnePetOfEachSkill)
        {
            Equip(pet);
            WatchToughEnemies();
            _ = Skill.Play();
            Play(.25);
            Assert.Equal(clean, Leave());
        }
    }

    void Equip(ItemDataPet pet)
    {
        pet.Increase(1);
        Player.Pet.EquipItem(pet.Id, 0);
    }

    /// <summary>A pet among enemies that plays its skill only when the test does.</summary>
    void Idle(string key)
    {
        WatchToughEnemies();
        Play(3);
        Equip(Player.Pet.Items.First(pet => pet.SpecPet.prefab_id == key));
        // The lock and the recording act on the skill of the pet just equipped, so both must
        // follow Equip. Skill.Play still works under the lock.
        Skill.SetForceLock(true);
        Record(Skill);
    }
}
