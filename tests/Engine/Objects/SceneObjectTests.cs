/*
 * Checks the life of scene objects: the order of hooks, destruction, moving to another parent,
 * angles, and reuse through pools. Teller components write each hook with their object's name to
 * the shared Story, which the tests compare as a whole. Hooks of switching run inside the call,
 * while start and updates need a Step. Pool tests register a template first, since Spawn makes
 * objects from it when none is idle.
 */
namespace Thornvale.Engine.Tests.Objects;

public sealed class SceneObjectTests : LoopTest
{
    /// <summary>
    /// Static, so that any Teller can write to it without being handed a list. The constructor
    /// empties it because xUnit makes a new instance for each test, while the list lives on.
    /// </summary>
    static readonly List<string> Story = [];

    public SceneObjectTests() => Story.Clear();

    sealed class Teller : Component
    {
        /// <summary>
        /// Called inside the hook, after its line is written, so that a test can act at that very
        /// moment.
        /// </summary>
        public Action<string>? On;

        protected override void Created() => Tell("created");
        protected override void Enabled() => Tell("enabled");
        protected override void Start() => Tell("start");
        protected override void Update() => Tell("update");
        protected override void LateUpdate() => Tell("late");
        protected override void Disabled() => Tell("disabled");
        protected override void Destroyed() => Tell("destroyed");

        void Tell(string what)
        {
            Story.Add($"{Object.Name} {what}");
            On?.Invoke(what);
        }
    }

    [Fact]
    public void Hooks_run_parents_first_and_inside_the_switching_call()
    {
        var parent = New("a");
        parent.SetActive(false);
        parent.Add<Teller>();
        New("b", parent).Add<Teller>();
        // Components added to an inactive object get no hook at all, not even "created", until the
        // object is first switched on.
        Assert.Empty(Story);

        parent.SetActive(true);
        Assert.Equal(["a created", "a enabled", "b created", "b enabled"], Story);

        Story.Clear();
        Step();
        Step();
        // "start" comes once, just before the object's own first update, so b starts after a has
        // updated. Late updates wait until the whole scene has updated.
        Assert.Equal(["a start", "a update", "b start", "b update", "a late", "b late", "a update", "b update", "a late", "b late"], Story);

        Story.Clear();
        parent.SetActive(false);
        parent.SetActive(true);
        // "created" belongs to the first switching on and is not repeated.
        Assert.Equal(["a disabled", "b disabled", "a enabled", "b enabled"], Story);
    }

    [Fact]
    public void A_created_hook_may_destroy_its_branch_before_anything_below_wakes()
    {
        var parent = New("a");
        parent.SetActive(false);
        parent.Add<Teller>().On = what => { if (what == "created") parent.DestroyNow(); };
        New("b", parent).Add<Teller>();

        parent.SetActive(true);

        // The parent is never enabled, so it is not told "disabled" either. The child's component
        // was never created and hears nothing.
        Assert.Equal(["a created", "a destroyed"], Story);
    }

    [Fact]
    public void A_destroyed_object_is_none_except_in_its_own_hook()
    {
        var thing = New();
        var teller = thing.Add<Teller>();
        bool wasAliveInHook = false;
        teller.On = what => { if (what == "destroyed") wasAliveInHook = thing != null! && teller != null!; };

        thing.Destroy();
        // Destroy waits for the frame, so the object is still there. Afterwards a comparison with
        // null is true although the reference itself is kept.
        Assert.False(thing == null!);
        Step();

        Assert.True(wasAliveInHook);
        Assert.True(thing == null! && teller == null!);
    }

    [Fact]
    public void Moving_between_active_parents_runs_no_hook_and_keeps_the_place()
    {
        var left = New("left");
        left.Position = new Vector3(1, 2, 3);
        left.Angles = new Vector3(0, 90, 0);
        left.Scale = new Vector3(2);
        var right = New("right");
        right.Position = new Vector3(-5, 0, 0);
        var child = New("child", left);
        child.Position = new Vector3(1, 0, 0);
        child.Add<Teller>();
        Story.Clear();

        var before = child.WorldPosition;
        // The child's place is (1, 2, 1): its offset of 1 is doubled, turned by 90 degrees to (0,
        // 0, -2) and added to (1, 2, 3). To stay there under right, its own position has to become
        // (6, 2, 1) and its scale 2.
        child.SetParent(right);

        Assert.Empty(Story);
        Assert.True(Vector3.Distance(before, child.WorldPosition) < 1e-4f);
        Assert.Equal(new Vector3(2), child.WorldScale);
    }

    [Theory, InlineData(0, 0, 0), InlineData(40, 0, 0), InlineData(10, -120, 30), InlineData(-35, 170, -80)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z)
    {
        var thing = New();
        thing.Angles = new Vector3(x, y, z);
        // A rotation can be written as more than one triple of angles. The same triple must come
        // back, not just an equal rotation.
        Assert.True(Vector3.Distance(new Vector3(x, y, z), thing.Angles) < .01f, $"{thing.Angles}");
    }

    [Fact]
    public void Yaw_turns_x_towards_minus_z()
    {
        var thing = New();
        thing.Angles = new Vector3(0, 30, 0);
        var tip = thing.ToWorld(Vector3.UnitX);
        Assert.Equal(MathF.Cos(MathF.PI / 6), tip.X, 4);
        Assert.Equal(-.5f, tip.Z, 4);
        // YawAlong is the inverse: from the direction (.87, 0, -.5) it finds the 30 degrees again.
        Assert.Equal(30, Turn.YawAlong(tip), 3);
    }

    [Fact]
    public void A_pool_hands_out_the_same_object_with_a_new_life()
    {
        var pool = Pools.Of("FX");
        pool.AddTemplate("Spark", name => New(name));
        var first = pool.Spawn("Spark");
        int life = first.SpawnNumber;
        first.Scale *= 2;
        pool.Return(first);
        pool.Return(first); // only logged

        var second = pool.Spawn("Spark");

        Assert.Same(first, second);
        // The object is the same, so only this number tells a holder of an old reference that its
        // spawn is over.
        Assert.NotEqual(life, second.SpawnNumber);
        Assert.Equal(Vector3.One, second.Scale);
        Assert.True(pool.IsWorking(second) && second.IsActive);
    }

    /// <summary>
    /// Empty destroys idle objects but keeps the templates, so the pool can go on spawning.
    /// </summary>
    [Fact]
    public void An_emptied_pool_keeps_what_is_in_use_and_makes_the_rest_anew()
    {
        var pool = Pools.Of("FX");
        pool.AddTemplate("Spark", name => New(name));
        SceneObject used = pool.Spawn("Spark"), idle = pool.Spawn("Spark");
        pool.Return(idle);
        pool.Empty();
        Assert.Equal((false, true), (used.IsGone, idle.IsGone));
        Assert.True(pool.Spawn("Spark") is { IsGone: false, IsActive: true });
    }

    [Fact]
    public void What_only_earlier_places_have_used_leaves_the_pools()
    {
        var pool = Pools.Of("FX");
        pool.AddTemplates(name => New(name));
        SceneObject always = pool.Spawn("Always"), once = pool.Spawn("Once");
        pool.Return(once);
        for (int place = 0; place < 3; place++) Travel();
        Assert.Equal((false, false), (always.IsGone, once.IsGone));
        // An idle object outlasts three releases without being used and goes with the fourth. One
        // that is used between them stays.
        Travel();
        Assert.Equal((false, true), (always.IsGone, once.IsGone));
        Assert.True(pool.Spawn("Once") is { IsGone: false, IsActive: true });

        void Travel()
        {
            // Returned before the release, so that it is idle too and only its recent use can save
            // it.
            pool.Return(always);
            Loop.Current.Pools.ReleaseUnused();
            Assert.Same(always, pool.Spawn("Always"));
        }
    }
}
