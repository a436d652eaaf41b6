/*
 * Plays boss fights frame by frame and checks their timing, state changes and drawn poses. Two
 * theories put each boss of the stage table through complete and interrupted fights; the other
 * tests pin down single situations with the armadillo, the raid's dragon, the crystal and others.
 * A test enters a stage or battle mode, waits with Until for a condition, acts, and lets time pass
 * with Play before it asserts. The helpers at the end read poses, stun, summon and wait for skills
 * to land.
 */
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle.Bosses;

public sealed class BossTests : StageTest
{
    /// <summary>A stage for each boss, and the real seconds from its spawn to the first attack.</summary>
    public static readonly TheoryData<int, Type, double> Bosses = new()
    {
        { 5, typeof(BossMandrill), 6.25 },
        { 35, typeof(BossPelican), 5.5 },
        { 65, typeof(BossArmadillo), 5.3 },
        { 95, typeof(BossWhiteOwl), 6.05 },
        { 125, typeof(BossArger), .5 },
        { 155, typeof(BossRedGecko), 5.65 },
    };

    /// <summary>
    /// For stage 5 the fight has to begin 5.95 to 6.55 seconds after the call, and the fall of the
    /// boss has to lead to stage 6.
    /// </summary>
    [Theory, MemberData(nameof(Bosses))]
    public void A_boss_enters_lands_both_his_moves_and_falls(int stage, Type kind, double entrance)
    {
        // Runs twice, because the second boss comes from the pool.
        for (int round = 0; round < 2; round++)
        {
            Enter(stage, attack: .01);
            var boss = CallBoss();
            Assert.IsType(kind, boss);
            // Until returns the seconds it waited, so this measures the entrance as well as
            // awaiting its end.
            Assert.Equal(entrance, Until(() => IsFighting), tolerance: .3);
            // Of the six, only BossArger fights in company; the others must be alone at this
            // point.
            Assert.Equal(boss is BossArger, Alive.Count > 1);
            Assert.True(boss.Anim!.Object.IsActive && CameraManager.Follower.CheckTargetIsSingleHero());
            AwaitAllMoves(boss);

            Fell(boss);
            Assert.Equal(eBattleState.END, Battle.State);
            // The state has just been END, so this waits for the next stage to start fighting,
            // where time scale and blackout must be back to normal.
            Until(() => IsFighting);
            Assert.Equal((stage + 1, 1f, 0f), (Player.Stage.CurStage, Time.Scale, BGManager.BlackOutFrontColor.A));
        }
    }

    /// <summary>
    /// Steps through the entrance and five seconds beyond it, every .7 seconds: for the mandrill 17
    /// moments, from 0 to 11.2. Each is tried twice, once leaving with the boss alive and once
    /// after felling him.
    /// </summary>
    [Theory, MemberData(nameof(Bosses))]
    public void A_boss_can_be_felled_or_left_at_any_of_his_moments(int stage, Type kind, double entrance)
    {
        // Taken before any boss is called. What Leave returns after each interrupted fight must
        // equal it, so anything a boss leaves behind in it shows up as a difference.
        var clean = Leave();
        for (double moment = 0; moment < entrance + 5; moment += .7)
        {
            Enter(stage, attack: .01);
            CallBoss();
            Play(moment);
            // The moment stands on both sides only so that a failure shows when it happened.
            Assert.Equal((moment, clean), (moment, Leave()));

            Enter(stage, attack: .01);
            var boss = CallBoss();
            Assert.IsType(kind, boss);
            Play(moment);
            // Waits out what remains of the entrance. For an early moment the boss thus falls as
            // soon as the fight begins, and the moment is used again below to leave partway
            // through what follows his death. For a late one he falls mid-fight, and the next
            // stage is awaited.
            Until(() => IsFighting);
            Fell(boss);
            // The death events must fire in order.
            if (moment < entrance) Play(moment);
            else Until(() => Player.Stage.CurStage > stage && IsFighting);
            Assert.Equal((moment, clean), (moment, Leave()));
        }
    }

    [Fact]
    public void An_enemy_right_behind_a_boss_is_drawn_beside_him()
    {
        Enter(125, attack: .01);
        var boss = CallBoss();
        Until(() => IsFighting);
        // Stage 125 is BossArger's, the one boss in the table with others at his side, so there is
        // an escort to find.
        var escort = Alive.Find(unit => unit != boss)!;
        for (int frame = 0; frame < Loop.FramesPerSecond; frame++)
        {
            // Set again before each frame for a second, so that the escort's own movement can't
            // part the two. Both have the same X here; the gap of more than 2 demanded below is
            // between their figures.
            escort.Object.WorldPosition = boss.Position + new Vector3(0, 0, 2);
            Step();
        }
        Assert.True(MathF.Abs(escort.Anim!.Object.WorldPosition.X - boss.Anim!.Object.WorldPosition.X) > 2);
    }

    [Fact]
    public void A_boss_whose_entrance_was_broken_off_comes_back_whole_as_one_of_a_wave()
    {
        Enter(5);
        CallBoss();
        // One second is well short of the mandrill's entrance of about 6.25, so he is interrupted
        // in the middle of it.
        Play(1);
        Watch(5);
        var boss = Summon(Battle.StageData!.NextWaveSpawn[0].monster_id, hasControl: false);
        // The figure must be visible, at its normal place within the unit, and without an entrance
        // still pending.
        Assert.Equal((true, Vector3.Zero, false), (boss.Anim!.Object.IsActive, boss.Anim.Object.Position, boss.BossSequencePending));

        // As one of a wave, his death must not end the battle: the state stays BATTLE, where a
        // stage boss leaves END.
        Fell(boss);
        Play(1);
        Assert.Equal((eBattleState.BATTLE, 1f), (Battle.State, Time.Scale));
    }

    [Fact]
    public void The_armadillo_hits_once_in_each_pass_and_stops_rolling_when_the_hero_falls()
    {
        Enter(65, attack: .01);
        var boss = CallBoss();
        var charge = boss.skillController.DicSkill[eSkillSlotType.ACTIVE_1];
        Hero.fsmModule!.IsEnabled = false;
        int hits = 0;
        charge.OnAttacked += _ => hits++;
        // Both waits are needed. Pending is false before the charge starts, so the second alone
        // would return at once.
        Until(() => charge.Pending);
        Until(() => !charge.Pending);
        // Allows one hit beyond TargetCount: with a count of 3, three or four hits pass.
        Assert.InRange(hits, charge.Parameter!.TargetCount, charge.Parameter.TargetCount + 1);

        // Waits for a further charge to get rolling, so that the hero falls while the boss is in
        // motion.
        Until(() => boss.IsForceMoving);
        Hero.ForceKill();
        Play(.1);
        Assert.False(boss.IsForceMoving || charge.Pending);
    }

    [Fact]
    public void A_stun_in_the_wind_up_does_not_cancel_the_armadillos_charge_and_he_can_be_stunned_while_rolling()
    {
        Enter(65, attack: .01);
        var boss = CallBoss();
        var charge = boss.skillController.DicSkill[eSkillSlotType.ACTIVE_1];
        Hero.fsmModule!.IsEnabled = false;
        Until(() => charge.Pending);
        // The charge is pending but the boss isn't moving yet, which makes this the wind-up.
        Stun(500);
        // A normal attack while the charge is pending would mean that the stun had made him drop
        // it for another move.
        boss.skillController.DicSkill[eSkillSlotType.NORMAL_ATTACK].OnAttacked += _ => Assert.False(charge.Pending);
        Until(() => boss.IsForceMoving, seconds: 2);
        Stun(100);
        // The short stun shows at once, yet .2 seconds later, when its .1 is over, he must be back
        // in the rolling pose with the skill still running.
        Assert.Equal("Stun", PoseOf(boss));
        Play(.2);
        Assert.Equal((eUnitState.SKILL, "Attack_2_2"), (boss.fsmModule!.State, PoseOf(boss)));

        // This stun is long enough to outlast the roll, which must still end within 3 units of the
        // hero.
        Stun(5000);
        Assert.Equal(eUnitState.STUN, boss.fsmModule!.State);
        Until(() => !charge.Pending);
        Assert.InRange(Vector3.Distance(boss.Position, Hero.Position), 0, 3);

        // The class name is required: inside this method plain Stun means the local function,
        // which takes no boss.
        void Stun(int milliseconds) => BossTests.Stun(boss, milliseconds);
    }

    [Fact]
    public void A_stun_during_a_hit_stop_does_not_freeze_the_raids_dragon()
    {
        Player.Dungeon.GetDungeon(eDungeonType.BOSSRAID).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.BOSSRAID);
        Sandbox.MatchStage(attack: .01, health: 1000);
        Until(() => Boss?.CurPlayingSkill is { Pending: true });
        Hero.fsmModule!.IsEnabled = false;
        var dragon = Boss!;
        _ = BattleFeelEffect.SetHitStop(150);
        // Follows the hit stop directly, with no frame in between, so that the two overlap. The
        // dragon then has to get out of SKILL within the four seconds allowed after Play.
        Stun(dragon, 500);
        Play(1);
        Until(() => dragon.fsmModule!.State != eUnitState.SKILL, seconds: 4);
    }

    [Fact]
    public void A_dash_through_the_raids_dragon_ends_in_front_of_him()
    {
        Player.Dungeon.GetDungeon(eDungeonType.BOSSRAID).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.BOSSRAID);
        Sandbox.MatchStage(attack: .01, health: 1000);
        Until(() => IsFighting && Boss is not null);
        Hero.CancelForceMove();
        // The target lies 6 units past the dragon, yet the hero must end up on the near side, with
        // the dragon drawn more than 2 units ahead and no wall between them.
        _ = Hero.ForceMove(Boss!.Position + new Vector3(6, 0, 0), .25f);
        Play(2);
        Assert.True(Hero.Position.X < Boss.Position.X && Boss.SeenPosition.X > Hero.Position.X + 2);
        Assert.False(Utils.IsRayBlocked(Hero.Position, Boss.Position - Hero.Position, BattleLayers.Wall));
    }

    [Fact]
    public void The_dragons_breath_strikes_the_same_ground_wherever_he_is_drawn()
    {
        Player.Dungeon.GetDungeon(eDungeonType.BOSSRAID).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.BOSSRAID);
        Sandbox.MatchStage(attack: .01, health: 1000);
        Until(() => IsFighting && Boss is not null);
        var dragon = Boss!;
        Hero.fsmModule!.IsEnabled = dragon.fsmModule!.IsEnabled = false;
        var breath = dragon.skillController.DicSkill[eSkillSlotType.ACTIVE_2];
        List<float> reaches = [];
        // Recorded relative to the dragon's logical position, so the two breaths stay comparable
        // wherever his figure is drawn.
        breath.OnAreaLaid.Add(area => reaches.Add(area.Point.X - dragon.Position.X));

        BreatheFrom(distance: 12);
        Assert.Equal(0, dragon.SeenPosition.X - dragon.Position.X, tolerance: .1);
        // With the hero this close, the figure is drawn more than 2 units further back, while from
        // 12 units it stands where the dragon is. The reach may differ by no more than .1.
        BreatheFrom(distance: 1);
        Assert.True(dragon.SeenPosition.X - dragon.Position.X > 2);
        Assert.Equal(reaches[0], reaches[1], tolerance: .1);

        // With both state modules switched off, the test places the hero and triggers the skill
        // and its effect itself.
        void BreatheFrom(float distance)
        {
            Hero.Object.WorldPosition = dragon.Position - new Vector3(distance, 0, 0);
            Play(3);
            _ = breath.Play();
            breath.CreateFX();
            Play(3);
        }
    }

    [Fact]
    public void A_stunned_crystal_goes_on_with_its_charge_but_looks_stunned_until_it_recovers()
    {
        Player.Dungeon.GetDungeon(eDungeonType.ATTRIBUTE).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.ATTRIBUTE);
        Sandbox.MatchStage(attack: .01, health: 1000);
        Until(() => Boss?.CurPlayingSkill is { Pending: true });
        var (crystal, charge) = (Boss!, Boss!.CurPlayingSkill!);
        Stun(crystal, 500);
        // Just longer than the stun of .5 seconds, so the charging pose must have returned.
        Play(.6);
        Assert.Equal("Charge", PoseOf(crystal));
        Play(3);
        Stun(crystal, 3000);
        // The second stun has to outlast the charge: its pose is still expected half a second
        // after the charge ends, and gone two seconds later.
        Until(() => !charge.Pending);
        Play(.5);
        Assert.Equal("Stun", PoseOf(crystal));
        Play(2);
        Assert.NotEqual("Stun", PoseOf(crystal));
    }

    [Fact]
    public void Pan_appears_before_the_hero_and_leaves_the_end_of_the_fight_open()
    {
        const int pan = 3011;
        Watch(1);
        Battle.ClearEnemy();
        Battle.SetState(eBattleState.READY);
        var boss = Summon(pan, hasControl: true);
        // The boss must stand exactly 5 units from the hero along X, before any frame is played.
        Assert.Equal(Hero.Position + new Vector3(5, 0, 0), boss.Position);
        Assert.Equal(4, Until(() => !boss.BossSequencePending), tolerance: .1);

        Sandbox.MatchStage(attack: .001, health: 1000);
        Battle.SetState(eBattleState.BATTLE);
        AwaitAllMoves(boss, 120);
        Fell(boss);
        // Stage bosses leave END at this point; here the state has to go back to READY.
        Assert.Equal(eBattleState.READY, Battle.State);
        Until(() => Boss is null);
    }

    static string? PoseOf(Boss boss) => boss.Anim!.Get<Figure>()!.Playing;

    /// <summary>
    /// The hero is passed as the source of the stun, so he has to exist when this is called.
    /// </summary>
    static void Stun(Boss boss, int milliseconds) =>
        boss.Module<UnitBuffModule>()!.CheckSkillBuff(null, [new(Hero, eSkillAbility.cc_stun, retentionTime: milliseconds)]);

    static Boss Summon(int monster, bool hasControl) => UnitSpawner.SpawnBoss([new SpecSpawn { monster_id = monster }], hasControl)!;

    /// <summary>
    /// The seconds are one budget for all skills: if the first takes 10 of 25, 15 remain for the
    /// next.
    /// </summary>
    void AwaitAllMoves(Boss boss, double seconds = 25)
    {
        HashSet<SkillBase> landed = [];
        var skills = boss.skillController.DicSkill.Values.ToList();
        // Subscribes to all skills before waiting for the first, so that one landing during
        // another's wait still counts. The set ignores repeats.
        foreach (var skill in skills) skill.OnAttacked += _ => landed.Add(skill);
        foreach (var skill in skills)
            seconds -= Until(() => landed.Contains(skill), seconds, wish: $"{boss.GetType().Name} lands {skill.Spec.prefab_key}, skill {skill.Spec.id}");
    }
}
