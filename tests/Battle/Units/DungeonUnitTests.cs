/*
 * Checks the gem carriage and the gold sloth on a stage whose own enemies the constructor has
 * cleared away. BringCarriage puts the gem dungeon's stage row into the running battle and spawns
 * the carriage from the enemy pool; the sloth comes through UnitSpawner. The tests then place the
 * units relative to the hero, let time run, and compare speed, sound, health or position.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle.Units;

/// <summary>The units of the dungeons, on the empty field of a stage.</summary>
public sealed class DungeonUnitTests : StageTest
{
    const int GoldSloth = 3001;

    public DungeonUnitTests()
    {
        Watch(1);
        Battle.ClearEnemy();
    }

    [Theory, InlineData(-10, 4), InlineData(20, .5f)]
    public void The_carriage_catches_up_with_the_hero_or_waits_for_him(float lead, float pace)
    {
        var carriage = BringCarriage();
        carriage.SetCollider(false);
        carriage.SetStageIn(Hero.Position.X + lead);
        float from = carriage.Position.X;
        Step();
        // The distance covered in one frame, times the frames per second, gives the speed. Ten
        // units behind, the carriage goes at four times the hero's pace; twenty ahead, at half of
        // it.
        Assert.Equal(pace * Hero.fsmModule!.GetDefaultMoveSpeed(), (carriage.Position.X - from) * Loop.FramesPerSecond, .05f);
    }

    [Fact]
    public void The_wheels_of_the_carriage_are_one_sound_that_lasts_for_the_whole_walk()
    {
        const string wheels = "Gem_Carriage";
        var carriage = BringCarriage();
        carriage.SetStageIn(0);
        Play(10);
        Assert.True(Loop.Sounds.IsPlaying(wheels));
        // Stopping the sound by hand is the probe: a walk that played it anew as it went would
        // bring it back within .2 seconds.
        Loop.Sounds.Stop(wheels);
        Play(.2);
        Assert.False(Loop.Sounds.IsPlaying(wheels));   // a walk that goes on does not start it again

        carriage.SetStageIn(0);
        carriage.fsmModule!.ChangeState(eUnitState.IDLE);
        Play(.2);
        Assert.False(Loop.Sounds.IsPlaying(wheels));
    }

    [Fact]
    public void The_carriage_has_the_health_of_its_stage_and_the_battle_is_lost_with_it()
    {
        var carriage = BringCarriage();
        long health = Battle.StageData!.SpecStage!.sub_arg;
        // One point is left over, so the battle must go on until the last strike takes it.
        Strike(carriage, health - 1);
        Play(1);
        Assert.True(IsFighting);
        Strike(carriage, 1);
        Assert.Equal(eBattleState.END, Battle.State);
    }

    [Fact]
    public void Numbers_rise_over_the_carriage_where_it_is_drawn()
    {
        var carriage = BringCarriage();
        carriage.Object.WorldPosition = Hero.Position;
        Play(3);
        float seen = carriage.Anim!.Object.WorldPosition.X;
        // The body is drawn more than two units away from the carriage's own position. Without
        // this gap, the next check could not tell which of the two the anchor follows.
        Assert.True(MathF.Abs(seen - carriage.Position.X) > 2);
        Assert.Equal(seen, carriage.DamageAnchor!.WorldPosition.X, .1f);
    }

    [Fact]
    public void A_sloth_stands_then_strolls_never_strikes_and_flies_off_when_it_is_caught()
    {
        _ = UnitSpawner.SpawnEnemy(default, [new SpecSpawn { monster_id = GoldSloth, monster_count = 1 }], [new Vector3(3, 0, 0)]);
        var (sloth, start) = (Alive[0], Alive[0].Position);
        // The hero starts at full health, so any strike by the sloth during the ten seconds would
        // show.
        Health.Heal(Health.MaxHp);
        Assert.InRange(Until(() => sloth.Position != start), 1, 3.1);
        Play(10);
        Assert.Equal((eUnitState.IDLE, Health.MaxHp), (sloth.fsmModule!.State, Health.Hp));

        // The sloth is put to the right of the hero, so it has to fly off towards larger X.
        sloth.Object.WorldPosition = Hero.Position + Vector3.UnitX;
        Fell(sloth);
        Play(1);
        Assert.InRange(sloth.Position.X - Hero.Position.X, 7, 11);
        Until(() => !UnitSpawner.ListSpawnedUnit.Contains(sloth), .2);
    }

    static GemCarriage BringCarriage()
    {
        var mine = SpecCall.GetStage(eStageType.DUNGEON_GEM, 1);
        // The property is set by reflection and before Init, so that the carriage starts with the
        // gem stage's row, whose sub_arg is its health.
        typeof(BattleDataBase).GetProperty(nameof(BattleDataBase.SpecStage))!.SetValue(Battle.StageData, mine);
        var carriage = Pools.Of(nameof(ePoolType.ENEMY)).Spawn<GemCarriage>("Gem_Carriage", Hero.Object.Parent);
        carriage.Init();
        return carriage;
    }
}
