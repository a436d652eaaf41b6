/*
 * Checks triggers, rays and the camera in a scene. Shots and units are placed by hand, and the
 * loop is stepped to let triggers compare where things were with where they are; a Counter on the
 * shot adds up the entries. Raycast and camera are asked directly, without a step.
 */
using Thornvale.Engine.Space;

namespace Thornvale.Engine.Tests.Space;

public sealed class SpaceTests : LoopTest
{
    static readonly Layers Units = Layers.Named("Units"), Walls = Layers.Named("Walls");

    sealed class Counter : Component
    {
        public int Hits;
        protected override void TriggerEntered(Collider other) => Hits++;
    }

    /// <summary>
    /// Looks only for the layer of units, so a collider has to be put on that layer before it can
    /// count.
    /// </summary>
    Counter Shot(Vector3 at)
    {
        var shot = New("shot");
        shot.Position = at;
        var trigger = shot.Add<SphereTrigger>();
        trigger.Radius = .2f;
        trigger.LooksFor = Units;
        return shot.Add<Counter>();
    }

    void Unit(float x) => New("unit").Add<CapsuleCollider>().Object.Position = new Vector3(x, 0, 0);

    [Fact]
    public void A_fast_shot_reports_each_unit_on_its_way_once()
    {
        foreach (float x in new[] { 5f, 10, 15 }) Unit(x);
        foreach (var body in Loop.Scene.Root.GetAllBelow<CapsuleCollider>()) body.Layer = Units;
        var shot = Shot(Vector3.Zero);
        Step();
        // Goes from 0 to 12 in one step, past the units at 5 and 10 but short of 15. The second
        // Step must not report them again.
        shot.Object.Position = new Vector3(12, 0, 0);
        Step();
        Step();
        Assert.Equal(2, shot.Hits);
    }

    [Fact]
    public void A_trigger_switched_on_over_a_unit_reports_it()
    {
        Unit(0);
        Loop.Scene.Find<CapsuleCollider>()!.Layer = Units;
        var shot = Shot(Vector3.Zero);
        shot.Object.SetActive(false);
        Step();
        Assert.Equal(0, shot.Hits);
        // Nothing moves here; being switched on is enough to report a unit that is already inside.
        shot.Object.SetActive(true);
        Step();
        Assert.Equal(1, shot.Hits);
    }

    /// <summary>
    /// The vector gives both direction and reach: towards a wall at x 5, a length of 4 falls short
    /// and 6 arrives.
    /// </summary>
    [Theory, InlineData(4f, false), InlineData(6f, true)]
    public void A_ray_is_as_long_as_its_vector(float length, bool hits)
    {
        var wall = New("wall");
        wall.Position = new Vector3(5, 0, 0);
        wall.Add<BoxCollider>().Layer = Walls;
        Assert.Equal(hits, Raycast.Nearest(Vector3.Zero, new Vector3(length, 0, 0), Walls, out _));
    }

    [Fact]
    public void The_camera_finds_back_what_it_shows()
    {
        // Tilted by 40 degrees at a height of 15, the camera looks at the ground 17.9 ahead, near
        // z -.1, so the point is well in view. Right in the view is +X, and up is +Z.
        var eye = New("camera");
        eye.Angles = new Vector3(40, 0, 0);
        eye.Position = new Vector3(3, 15, -18);
        var camera = eye.Add<Engine.Drawing.Camera>();
        camera.FieldOfView = 30;
        var point = new Vector3(4, 0, 2);
        var seen = camera.ToView(point);
        Assert.True(Vector3.Distance(point, camera.GroundAt(seen)) < .01f);
        Assert.True(camera.ToView(point + Vector3.UnitX).X > seen.X);
        Assert.True(camera.ToView(point + Vector3.UnitZ).Y > seen.Y);
    }
}
