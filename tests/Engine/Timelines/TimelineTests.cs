/*
 * Plays a small timeline, written as text into a temporary content folder, and checks when its
 * clips and signal take effect. A player on the object "stage" drives the track of the object
 * "tower", whose SpyMixer writes each active clip to Heard. Through onEvaluate a test can act in
 * the middle of an evaluation. Both are static, so the constructor clears Heard and Dispose resets
 * the hook; otherwise one test would leak into the next.
 */
using Thornvale.Engine.Timelines;

namespace Thornvale.Engine.Tests.Timelines;

public sealed class TimelineTests : IDisposable
{
    static readonly List<string> Heard = [];
    static Action<string> onEvaluate = static _ => { };

    /// <summary>Records the active clip and its progress.</summary>
    sealed class SpyTrack : TimelineTrack
    {
        public override TimelineClip CreateClip() => new SpyClip();
        public override TimelineMixer CreateMixer() => new SpyMixer();
    }

    sealed class SpyClip : TimelineClip
    {
        public string Word { get; set; } = "";
        public Vector3 Place { get; set; }
    }

    sealed class SpyMixer : TimelineMixer
    {
        /// <summary>
        /// Counts this mixer's evaluations and is never reset, so a count that starts again at 1
        /// proves that a new mixer was made.
        /// </summary>
        int frames;

        protected override void Evaluate()
        {
            frames++;
            foreach (var input in Inputs)
            {
                if (input.Weight == 0) continue;
                var clip = (SpyClip)input.Behaviour;
                Heard.Add($"{Target?.Name} {clip.Word} {clip.Place.Z} {frames}");
                onEvaluate(clip.Word);
            }
        }
    }

    sealed class Bell : Component
    {
        /// <summary>
        /// Found by the name and argument in the signal line, "Ring(2)", so renaming it means
        /// changing the timeline text too.
        /// </summary>
        void Ring(int times) => Heard.Add("ring " + times);
    }

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Loop loop;
    readonly TimelinePlayer player;

    public TimelineTests()
    {
        Heard.Clear();
        Directory.CreateDirectory(folder + "/timelines");
        // A clip line holds start, length and then property names with values: "second" runs from
        // .2 to .3, and the signal at .25 falls inside it.
        File.WriteAllText(folder + "/timelines/scene.timeline", """
            track SpyTrack tower
              0  .1  word first place 1,2,3
              .2 .1  word second
            signal .25 tower Ring(2)
            lasts .5
            """);
        loop = new Loop(new LoopSettings { Content = new ContentFolder(folder) });
        new SceneObject("tower").Add<Bell>();
        player = new SceneObject("stage").Add<TimelinePlayer>();
        player.Play(loop.Timelines.Get("scene"));
    }

    public void Dispose()
    {
        onEvaluate = static _ => { };
        loop.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Clips_are_evaluated_in_their_time_and_signals_sent_once()
    {
        loop.Run(1);
        Assert.Equal("tower first 3 1", Heard[0]);
        // A clip of .1 seconds covers about 6 frames; the tolerance of 1 allows for rounding at
        // its edges.
        Assert.Equal(6, Heard.Count(static line => line.Contains("first")), 1.0);
        Assert.Equal(6, Heard.Count(static line => line.Contains("second")), 1.0);
        Assert.Single(Heard, "ring 2");
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_clip_that_pauses_ends_with_its_frame_and_goes_on_from_there()
    {
        onEvaluate = _ => player.Pause();
        loop.Run(1);
        Assert.Equal(["tower first 3 1"], Heard);
        player.Play();
        loop.Step();
        // The count goes on to 2, so a pause keeps the mixer, unlike a stop.
        Assert.Equal("tower first 3 2", Heard[^1]);
    }

    [Fact]
    public void After_a_stop_tracks_remember_nothing()
    {
        loop.Run(.05f);
        player.Stop();
        loop.Run(.1f);
        Heard.Clear();
        player.Play();
        loop.Step();
        Assert.Equal(["tower first 3 1"], Heard);
    }

    [Fact]
    public void Time_stands_still_with_the_game_and_a_long_frame_skips_no_clip()
    {
        // With no game time passing, the playhead stays inside the first clip however long the
        // loop runs.
        loop.Time.Scale = 0;
        loop.Run(1);
        Assert.All(Heard, static line => Assert.StartsWith("tower first", line));
        loop.Time.Scale = 1;
        Heard.Clear();
        // A step of 1 second is longer than the whole timeline of .5, so "second" must be heard
        // although no frame falls into its time.
        for (int i = 0; i < 20; i++) loop.Step(1);
        Assert.Contains(Heard, static line => line.Contains("second"));
    }
}
