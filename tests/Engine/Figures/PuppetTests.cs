/*
 * Checks how a Puppet plays motions on behalf of a Figure: which events it raises and in which
 * order, how motions replace, interrupt or follow each other, and where bones are meanwhile. The
 * constructor shows one monster and writes its start, end and named events to one list, which most
 * tests compare after playing some seconds. Tests that need feet, a weapon tip or a run show the
 * fox instead; the listeners stay attached. The last two tests count memory and quads.
 */
using Thornvale.Engine.Figures;

namespace Thornvale.Engine.Tests.Figures;

/// <summary>Animation events drive rules: they time hits and end skills.</summary>
public sealed class PuppetTests : LoopTest
{
    const string Striker = "monsters/shrew";

    readonly List<string> heard = [];
    readonly Figure figure;

    public PuppetTests()
    {
        figure = New("beast").Add<Figure>().Show(Striker);
        figure.Started += () => heard.Add("start");
        figure.Completed += () => heard.Add("end");
        figure.Fired += name => heard.Add(name);
    }

    /// <summary>
    /// The seconds that one turn takes at speed 1.
    /// </summary>
    float Length(string motion) => figure.Puppet.Data.Find(motion).Length;

    [Fact]
    public void A_strike_raises_its_events_with_the_frames_and_ends_once()
    {
        figure.Play("Attack");
        // Play raises nothing by itself; "start" comes with the next frame. A listener added right
        // after Play therefore still hears it.
        Assert.Empty(heard);
        Play(3);
        Assert.Equal(["start", "fx", "hit", "end"], heard);
        Assert.Equal(1, figure.Progress);
    }

    [Fact]
    public void A_loop_ends_once_a_turn_also_when_turns_are_shorter_than_a_frame()
    {
        // Makes 150 turns a second whatever the motion's length: one of .6 s gets speed 90. Each
        // turn must raise its own events even if several fit in a frame. The tolerance of 2 allows
        // for turns cut off at either end.
        figure.Play("Attack", loop: true, speed: Length("Attack") * 150);
        Play(1);
        Assert.Equal(150, heard.Count(name => name == "end"), 2.0);
        Assert.Equal(150, heard.Count(name => name == "hit"), 2.0);
    }

    [Fact]
    public void What_was_replaced_never_ends()
    {
        figure.Fired += name =>
        {
            // Replaces the motion from inside its own event. The attack's remaining events must be
            // dropped, so the single "end" in the list belongs to Idle.
            if (name == "hit") figure.Play("Idle");
        };
        figure.Play("Attack");
        Play(Length("Idle") + .3f);
        Assert.Equal(["start", "fx", "hit", "start", "end"], heard);
        Assert.Equal("Idle", figure.Playing);
    }

    [Fact]
    public void An_interrupted_motion_goes_on_at_its_own_speed_where_it_would_be_by_now()
    {
        figure.Play("Attack", speed: .5f);
        Play(.1f);
        // This zero is not what Resume brings back: it returns to the .5 that was given to Play.
        figure.Speed = 0;
        figure.Puppet.Interrupt("Stun");
        Play(.2f);
        figure.Puppet.Resume();
        Assert.Equal(("Attack", .5f), (figure.Playing, figure.Speed));
        // The attack's clock ran on during the stun: .1 s before and .2 s within it, at half
        // speed, make .15.
        Assert.Equal(.15f, figure.Puppet.Time, .02f);

        figure.Puppet.Interrupt("Stun");
        // A motion played during an interruption takes the place of the one that waited, so Resume
        // must not bring the attack back.
        figure.Play("Idle");
        figure.Puppet.Resume();
        Assert.Equal("Idle", figure.Playing);
    }

    /// <summary>
    /// A speed of zero and a stopped clock act alike: "start" is raised, but time never reaches a
    /// later event.
    /// </summary>
    [Theory, InlineData(0f, 1f), InlineData(1f, 0f)]
    public void A_frozen_figure_begins_but_does_nothing(float speed, float timeScale)
    {
        figure.Play("Attack", speed: speed);
        Time.Scale = timeScale;
        Play(3);
        Assert.Equal(["start"], heard);
    }

    [Fact]
    public void What_waits_begins_at_the_end_of_the_current_turn()
    {
        figure.Play("Idle", loop: true);
        // A loop has no end of its own, so the waiting motion takes over when the current turn is
        // complete. That turn still raises its "end" before the attack's "start".
        figure.Puppet.Queue("Attack");
        Play(Length("Idle") + .1f);
        Assert.Equal("Attack", figure.Playing);
        Play(3);
        Assert.Equal(["start", "end", "start", "fx", "hit", "end"], heard);
    }

    [Theory, InlineData("Attack_3", "hit"), InlineData("Skill_1", "hit"), InlineData("Yawn", "end")]
    public void A_motion_that_the_figure_lacks_still_raises_what_rules_wait_for(string motion, string expected)
    {
        Assert.False(figure.Puppet.Has(motion));
        figure.Play(motion);
        Play(2);
        Assert.Contains(expected, heard);
        Assert.Equal("end", heard[^1]);
    }

    [Fact]
    public void A_fast_walk_is_shown_as_a_run()
    {
        figure.Show("hero/rapier");
        figure.Play("Move", loop: true);
        Play(1);
        Assert.DoesNotContain("FX_Step_Dust", heard);

        figure.Play("Move", loop: true, speed: 1.5f);
        Play(1);
        Assert.Contains("FX_Step_Dust", heard);
        // Step dust proves that the run is shown, yet the name stays the one that was asked for,
        // so code that compares Playing with "Move" keeps working.
        Assert.Equal("Move", figure.Playing);
    }

    [Fact]
    public void A_last_pose_is_held_although_the_motion_is_played_as_a_loop()
    {
        figure.Play("Death", loop: true);
        Play(Length("Death") + .05f);
        var lying = figure.PointOf("head");
        // Half a length further, a motion that had started over would be in mid-fall. The head
        // must be at exactly the same point.
        Play(Length("Death") / 2);
        Assert.Equal(lying, figure.PointOf("head"));
        Assert.True(lying.Y < figure.Puppet.Data.Frame.Max.Y * figure.Puppet.Data.Unit / 2);
    }

    [Fact]
    public void Listeners_stay_and_motions_stop_when_the_figure_changes_or_is_switched_off()
    {
        figure.Play("Attack");
        Step();
        figure.Show("hero/hero");
        Play(2);
        figure.Play("Hurt");
        Step();
        figure.Object.SetActive(false);
        figure.Object.SetActive(true);
        Play(2);
        // One "start" is the attack's, cut off by the change of figure, the other is Hurt's, cut
        // off by switching the object off. Neither motion may raise an "end", and the second
        // "start" shows that the listeners outlived the change.
        Assert.Equal(["start", "start"], heard);
    }

    [Fact]
    public void Feet_stand_where_they_are_while_the_body_moves()
    {
        figure.Show("hero/rapier");
        var standing = figure.PointOf("sole_back");
        var hips = figure.PointOf("torso");
        figure.Play("Attack_1");
        Play(.2f);
        Assert.True(Vector3.Distance(hips, figure.PointOf("torso")) > .1f);
        // The torso must move by more than .1 while the sole stays within .04, so the legs have to
        // make up for the difference.
        Assert.True(Vector3.Distance(standing, figure.PointOf("sole_back")) < .04f);
    }

    [Fact]
    public void Code_points_a_bone_up_and_lets_it_go()
    {
        figure.Show("hero/rapier");
        float rest = figure.PointOf("tip").Y;
        // Takes effect at once, without a frame in between. Null hands the bone back to the pose.
        figure.Steer("Aim", new Vector2(1, 1));
        Assert.True(figure.PointOf("tip").Y > rest + .5f);
        figure.Steer("Aim", null);
        Assert.Equal(rest, figure.PointOf("tip").Y, .05f);
    }

    [Fact]
    public void Steady_frames_allocate_nothing()
    {
        var list = new DrawList();
        for (int i = 0; i < 20; i++) New().Add<Figure>().Show(i % 2 == 0 ? Striker : "hero/rapier").Play("Move", loop: true);
        var figures = Loop.Scene.Root.GetAllBelow<Figure>();
        void Frame()
        {
            Step();
            list.Clear();
            foreach (var each in figures) each.Puppet.Draw(list, Matrix4x4.CreateScale(.001f), Paint.Plain);
        }
        // Lets buffers grow and code be compiled before anything is counted. The measured delegate
        // is made before AllocatedBy starts counting, so it does not count either.
        for (int i = 0; i < 100; i++) Frame();

        Assert.Equal(0, AllocatedBy(() => { for (int i = 0; i < 100; i++) Frame(); }));
    }

    [Fact]
    public void One_that_was_a_larger_figure_stands_like_a_new_one_and_needs_no_memory_to_change()
    {
        var (large, small) = (Loop.Figures.Get("hero/rapier"), Loop.Figures.Get(Striker));
        var changed = new Puppet(large);
        // The number of quads stands for the look of a figure. That is only telling if the two
        // figures differ in it, which is checked first.
        Assert.NotEqual(Quads(changed), Quads(figure.Puppet));
        changed.Become(small);
        Assert.Equal(Quads(figure.Puppet), Quads(changed));

        // This puppet was the large figure before, so it can use the room it had then.
        Assert.InRange(AllocatedBy(() => changed.Become(large)), 0, 200);

        static int Quads(Puppet puppet)
        {
            var list = new DrawList();
            puppet.Draw(list, Matrix4x4.CreateScale(.001f), Paint.Plain);
            return list.QuadCount;
        }
    }
}
