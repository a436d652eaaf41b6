/*
 * Checks the places, the spawning ring, the way bodies push each other, and how the camera frames
 * hero and boss. Tests put units at chosen world positions, let the game run until the picture
 * settles, and then read either world positions or the screen rectangles from FightFraming.AreaOf.
 * PoseWithBoss serves the framing tests and Spawn the crowd tests. World and screen are checked
 * separately because a boss can be drawn away from where he stands.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Staging;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

/// <summary>The field's geometry, solid bodies, and the camera that follows.</summary>
public sealed class FieldTests : StageTest
{
    /// <summary>
    /// A lazy query that is run again on each use, so a waiting test sees bursts that appear later.
    /// </summary>
    static IEnumerable<SceneObject> Bursts => FXManager.GetDic().Values.Select(static run => run.Fx).Where(static fx => fx.Name == "FX_Boss_Death");

    static Vector3 FollowPoint => CameraManager.Follower.Object.WorldPosition;

    [Fact]
    public void Every_place_can_be_built_and_the_main_stages_have_room_for_the_ring()
    {
        // Paths have the form art/places/name/layout.json, so the third part is the name of the
        // place.
        foreach (string file in Loop.Content.List("art/places", "layout.json")) BGManager.LoadBG(BGTemplates.Prefix + file.Split('/')[2]);

        int last = SpecCall.GetMaxStage(eStageType.NORMAL).stage_order;
        var names = Enumerable.Range(1, last).Select(static order => SpecCall.GetStage(eStageType.NORMAL, order)!.bg_resource!).Distinct();
        // Each background is loaded once however many stages share it, and must offer at least 22
        // by 22 units between its walls.
        Assert.All(names, static name => Assert.True(BGManager.LoadBG(name).Layout.Walls is { Width: >= 22, Depth: >= 22 }));
    }

    [Fact]
    public void The_shadows_of_clouds_pass_by_again_and_again_and_follow_the_hero_into_later_stages()
    {
        const int coast = 41;
        Watch(coast);
        var clouds = Battle.CurBG!.Object.GetAllBelow<BGMover>();
        // Puts the cloud .1 short of its reach on the right. Within a second it drifts past the
        // limit and must be found on the left of the follow point, still within reach.
        clouds[0].Object.WorldPosition = FollowPoint + new Vector3(clouds[0].Reach - .1f, 0, 0);
        Play(1);
        Assert.All(clouds, AssertIsNear);
        Assert.True(clouds[0].Object.WorldPosition.X < FollowPoint.X);

        for (int stage = 1; stage <= 3; stage++)
        {
            Stage.ForceGoNextStage();
            Until(() => IsFighting);
        }
        // The same object must survive three stage changes; a newly built cloud would pass the
        // distance check but fail here.
        Assert.Same(clouds[0], Battle.CurBG.Object.GetBelow<BGMover>());
        Assert.All(clouds, AssertIsNear);

        static void AssertIsNear(BGMover cloud) => Assert.InRange(cloud.Object.WorldPosition.X - FollowPoint.X, -cloud.Reach, cloud.Reach);
    }

    [Fact]
    public void A_missing_place_or_class_is_an_error()
    {
        // Each error is announced before the call that raises it. An unknown place gives null and
        // a reported error, an unknown skill a reported error, and an unknown boss an exception.
        ExpectError("no place 'nowhere'");
        Assert.Null(BGTemplates.Make("BG_Nowhere"));
        ExpectError("Nothing11 has no class");
        SkillTemplates.Make("Skill_Nothing11");
        Assert.Contains("Nobody has no class", Assert.Throws<KeyNotFoundException>(() => UnitTemplates.MakeBoss("Boss_Nobody")).Message);
    }

    [Fact]
    public void Enemies_spawn_all_around_the_ring_wherever_the_hero_stands_and_inside_the_walls()
    {
        Watch(2);
        Battle.ClearEnemy();
        // The hero stands well off centre, so a ring drawn around him instead of the battle root
        // would break the distance limits below.
        Hero.Object.WorldPosition = new Vector3(8, 0, 3);
        var spawned = Spawn(60);
        Assert.All(spawned, static enemy => Assert.InRange(Vector3.Distance(enemy.Position, InGameManager.BattleRootPos), 8.5f, 11.8f));
        // Inside returns a point unchanged only when it already lies within the walls, so equality
        // means that no enemy stands outside them.
        Assert.All(spawned, static enemy => Assert.Equal(enemy.Position, Battle.CurBG!.Inside(enemy.Position)));
        // Requires enemies both before and behind the centre, since distance alone would also
        // accept half a ring.
        Assert.True(spawned.Min(static enemy => enemy.Position.Z) < -9 && spawned.Max(static enemy => enemy.Position.Z) > 9);
    }

    [Fact]
    public void A_crowd_surrounds_its_target_without_overlapping()
    {
        Watch(2);
        Battle.ClearEnemy();
        // With his state machine off the hero does not walk or fight, so the crowd gathers around
        // a fixed target.
        Hero.fsmModule!.IsEnabled = false;
        var crowd = Spawn(12);
        Play(10);
        // Each of the 12 enemies is compared with the 11 others and the hero. The gap must exceed
        // both hit distances by .3, so merely touching fails.
        Assert.All(crowd, enemy => Assert.All(crowd.Append(Hero).Where(other => other != enemy),
            other => Assert.True(Vector3.Distance(enemy.Position, other.Position) > enemy.HitDistance + other.HitDistance + .3f)));
        // Includes positions directly behind and in front of the hero, where nothing steers a unit sideways.
        Assert.Contains(crowd, static enemy => MathF.Abs(enemy.Position.X - Hero.Position.X) < 1);
    }

    [Fact]
    public void The_hero_gives_way_to_a_boss_and_the_boss_to_nobody()
    {
        Enter(5, attack: .01);
        var boss = CallBoss();
        Until(() => IsFighting);
        boss.Object.WorldPosition = Vector3.Zero;
        // The two start almost on top of each other. With the boss at the origin, the length of
        // the hero's position is also the distance between them.
        Hero.Object.WorldPosition = new Vector3(.3f, 0, 0);
        Until(() => Hero.Position.Length() > boss.HitDistance + 1, seconds: 2);
        Assert.Equal(Vector3.Zero, boss.Position);
    }

    [Fact]
    public void A_boss_in_line_with_the_hero_is_drawn_beside_him_without_being_moved()
    {
        var boss = PoseWithBoss(new Vector3(0, 0, 3.5f), Vector3.Zero);
        Assert.Equal(Vector3.Zero, boss.Position);
        // The world position is unchanged, yet the screen rectangles must not overlap, so the
        // shift exists only in the drawing.
        Assert.False(FightFraming.AreaOf(boss).Overlaps(FightFraming.AreaOf(Hero)));
    }

    [Fact]
    public void A_boss_bursts_where_it_is_seen_to_lie()
    {
        var boss = PoseWithBoss(new Vector3(1, 0, 0), Vector3.Zero);
        Fell(boss);
        Until(static () => Bursts.Any());
        // Makes the next check meaningful: the seen and the real position are over 1 apart, so a
        // burst within .1 of the first cannot also be at the second.
        Assert.True(Vector3.Distance(boss.SeenPosition, boss.Position) > 1);
        Assert.True(Vector3.Distance(boss.SeenPosition, Bursts.Single().WorldPosition) < .1f);
    }

    [Theory, InlineData(-1), InlineData(1)]
    public void Hero_and_boss_are_seen_between_the_side_buttons_even_at_a_wall(int side)
    {
        // For side 1 the hero stands at 23 and the boss at 15, nearer the middle. Both must keep
        // 110 free at each edge of the 720 wide view.
        var wall = new Vector3(side * 23, 0, 0);
        var boss = PoseWithBoss(wall, wall - new Vector3(side * 8, 0, 0));
        Assert.All([Hero, boss], static (UnitBase unit) => Assert.True(FightFraming.AreaOf(unit) is { Min.X: > 110, Max.X: < 610 }));
    }

    [Theory, InlineData(-1), InlineData(1)]
    public void Hero_and_boss_share_the_edges_of_the_view_when_they_are_far_apart(int side)
    {
        // They stand 17 apart, too far to keep clear of the side buttons, so only the full width
        // from 0 to 720 is required.
        var boss = PoseWithBoss(new Vector3(side * 8.5f, 0, 0), new Vector3(side * -8.5f, 0, 0));
        Assert.All([Hero, boss], static (UnitBase unit) => Assert.True(FightFraming.AreaOf(unit) is { Min.X: > 0, Max.X: < 720 }));
    }

    [Fact]
    public void Hero_and_wagon_are_seen_in_the_mine_also_after_a_dash()
    {
        SkillSandbox.Arm(SkillSandbox.SkillsOf("CrossBow").First());
        Player.Dungeon.GetDungeon(eDungeonType.GEM).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.GEM);
        Until(static () => IsFighting, seconds: 30);
        // A tiny attack and large health keep the battle going through all the seconds watched
        // below.
        Sandbox.MatchStage(attack: .00001, health: 100_000);
        Play(3);
        var wagon = ((GemBattleController)Battle).Carriage!;
        for (int second = 0; second < 12; second++)
        {
            Play(1);
            AssertAreSeen(margin: 110);
        }
        foreach (int side in (int[])[-1, 1])
        {
            // Throws the hero 9 units from the wagon and allows only .4 seconds, so the camera
            // must catch up quickly; here the plain view edges suffice.
            Hero.Object.WorldPosition = wagon.Position + new Vector3(side * 9, 0, 0);
            Play(.4);
            AssertAreSeen(margin: 0);
            // Brings the hero back and lets the picture settle, so that the second side starts
            // from the same situation as the first.
            Hero.Object.WorldPosition = wagon.Position;
            Play(3);
        }

        void AssertAreSeen(float margin) => Assert.All([Hero, wagon], (UnitBase unit) =>
            Assert.True(FightFraming.AreaOf(unit) is var area && area.Min.X > margin && area.Max.X < Rendering.ViewSize.X - margin, $"{unit}: {area}"));
    }

    [Fact]
    public void A_boss_far_behind_the_hero_is_seen_above_an_open_page()
    {
        var boss = PoseWithBoss(Vector3.Zero, new Vector3(0, 0, 7));
        LobbyUI.SelectTab(eTabMenuType.GROWTH);
        Play(3);
        // The boss's centre must lie above the hero's lower edge and not higher than the ceiling
        // of the battle view.
        Assert.InRange(FightFraming.AreaOf(boss).Center.Y, FightFraming.AreaOf(Hero).Min.Y, InGameUI.Ceiling);
    }

    [Theory, InlineData(-1), InlineData(1)]
    public void The_scenery_fills_the_wide_picture_above_an_open_page_also_at_a_wall(int side)
    {
        PoseWithBoss(new Vector3(side * 20, 0, -6), new Vector3(side * 24, 0, -6));
        LobbyUI.SelectTab(eTabMenuType.GROWTH);
        Play(3);
        // A screen is attached and one step made so that the camera's vertex list holds a drawn
        // frame to examine.
        Loop.Rendering.Screen = new Window();
        Loop.Step();
        var camera = CameraManager.MainCam;
        float horizon = camera.ToViewport(Battle.CurBG!.skyRoot.WorldPosition).Z;
        // W grows with depth, so this keeps only vertices about as far away as the sky or farther.
        // X divided by W runs from -1 to 1 across the picture, so the backdrop must reach both
        // ends.
        var backdrop = camera.List.Vertices.ToArray().Select(static vertex => vertex.Position).Where(at => at.W > horizon - 1)
            .Select(static at => at.X / at.W).ToList();
        Assert.True(backdrop.Min() <= -1 && backdrop.Max() >= 1, $"from {backdrop.Min()} to {backdrop.Max()}");
    }

    [Fact]
    public void The_fight_glides_up_above_a_page_that_opens()
    {
        Watch(2);
        float last = FightFraming.AreaOf(Hero).Min.Y, first = last;
        LobbyUI.SelectTab(eTabMenuType.GROWTH);
        for (int frame = 0; frame < Loop.FramesPerSecond; frame++)
        {
            Step();
            float feet = FightFraming.AreaOf(Hero).Min.Y;
            // Limits the movement in one frame to 60, so the total of over 200 needs at least four
            // frames and cannot be a single jump.
            Assert.InRange(feet - last, -60, 60);
            last = feet;
        }
        Assert.True(last > first + 200);
    }

    [Fact]
    public void The_camera_follows_into_the_depth_obeys_its_clamp_and_holds_still_in_a_hit_stop()
    {
        Watch(2);
        Battle.ClearEnemy();
        Hero.Object.WorldPosition = new Vector3(2, 0, 10);
        Play(6);
        Assert.True(Vector3.Distance(Hero.Position, FollowPoint) < .05f);

        // The second component of the limits applies to world Z. With the hero at X 2 and Z 10,
        // the follow point is held at the nearest corner, X -8 and Z 4.
        CameraManager.Follower.SetClamp(true, new Vector2(-9, -1), new Vector2(-8, 4));
        Play(3);
        Assert.True(Vector3.Distance(new Vector3(-8, 0, 4), FollowPoint) < .05f);

        CameraManager.Follower.SetClamp(false);
        // Without the clamp the camera is almost 12 units from the hero and would set off at once,
        // so an unchanged point shows that the hit stop holds it.
        var before = FollowPoint;
        _ = BattleFeelEffect.SetHitStop(200);
        Play(.1);
        Assert.Equal(before, FollowPoint);
    }

    [Theory, InlineData(-1), InlineData(1)]
    public void The_view_ends_at_a_side_wall(int side)
    {
        Watch(2);
        Battle.ClearEnemy();
        // A point far outside is pulled back to the wall, which gives the wall's place without
        // knowing the size of the background.
        var wall = Battle.CurBG!.Inside(new Vector3(side * 100, 0, 0));
        Hero.Object.WorldPosition = wall - new Vector3(side, 0, 0);
        Play(6);
        // Viewport X runs from 0 at the left to 1 at the right: side -1 gives 0 and side 1 gives
        // 1, both exact in integer division.
        Assert.Equal((side + 1) / 2, CameraManager.MainCam.ToViewport(wall).X, tolerance: .02);
    }

    [Theory, InlineData("Rapier", 0), InlineData("CrossBow", 0), InlineData("CrossBow", 90), InlineData("CrossBow", 180), InlineData("CrossBow", 270)]
    public void Hero_and_boss_are_clear_of_the_hud_at_the_weapons_full_range(string family, float degrees)
    {
        Enter(5);
        var boss = CallBoss();
        Until(() => IsFighting);
        float range = SkillSandbox.Arm(SkillSandbox.SkillsOf(family).First()).Parameter!.Range;
        // Idle is set before the lock so that it is the state being held; the skill in progress is
        // then dropped as well.
        Hero.fsmModule!.ChangeState(eUnitState.IDLE);
        Hero.fsmModule.SetLock(true);
        Hero.SetCurPlayingSkill(null);
        boss.fsmModule!.IsEnabled = false;
        Hero.Object.WorldPosition = Vector3.Zero;
        // Range is counted to the edge of the boss, so his hit distance is added. Taking off .5
        // leaves him just within reach, and the angle turns him around the hero.
        boss.Object.WorldPosition = Ground.Turned(Vector3.UnitX, degrees) * (range + boss.HitDistance - .5f);
        Play(5);

        // Between the side buttons, above the guide's bar and below the boss's.
        Assert.All([Hero, boss], static (UnitBase unit) => Assert.True(
            CameraManager.MainCam.ToView(unit.Position) is { X: > 110 and < 610, Y: > 390 and < 800 }, $"{unit}"));
    }

    /// <summary>Both stand still until the picture has settled.</summary>
    Boss PoseWithBoss(Vector3 heroAt, Vector3 bossAt)
    {
        Enter(5, attack: .01);
        var boss = CallBoss();
        Until(() => IsFighting);
        // Both state machines stop before the positions are set, otherwise either unit could walk
        // away while the camera settles.
        Hero.fsmModule!.IsEnabled = boss.fsmModule!.IsEnabled = false;
        (Hero.Object.WorldPosition, boss.Object.WorldPosition) = (heroAt, bossAt);
        Play(3);
        return boss;
    }

    /// <summary>
    /// Uses the first monster of the current wave, so a stage must have been entered. The result is
    /// taken synchronously, so no frame is stepped by the test between the request and the returned
    /// list.
    /// </summary>
    static List<UnitBase> Spawn(int count) => UnitSpawner.SpawnEnemy(CancellationToken.None,
        [new SpecSpawn { monster_id = Battle.StageData!.CurWaveSpawn[0].monster_id, monster_count = count }],
        eUnitSpawnPosType.UNIFORM).GetAwaiter().GetResult();

    /// <summary>
    /// Stands in for a display: it reports the view's own size and accepts each frame without
    /// showing it.
    /// </summary>
    sealed class Window : IScreen
    {
        public Vector2 ViewPixels => Rendering.ViewSize;

        public bool TryShow(IReadOnlyList<Camera> cameras) => true;
    }
}
