/*
 * Checks the effect language and how effects play over time. Each test writes effect files into a
 * temporary content folder, makes an effect from them in a loop of its own, runs it and counts the
 * quads that reached the Counter. Counter stands in for the screen and holds only the last frame,
 * so a step is needed before its numbers show a change.
 */
using Thornvale.Engine.Effects;

namespace Thornvale.Engine.Tests.Effects;

/// <summary>
/// IDisposable is named again so that xUnit's call lands in the new Dispose below and not in the
/// base class.
/// </summary>
public sealed class EffectTests : LoopTest, IDisposable
{
    readonly Counter screen = new();
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Loop loop;

    public EffectTests()
    {
        Directory.CreateDirectory(folder + "/effects");
        Directory.CreateDirectory(folder + "/art/effects");
        foreach (string picture in new[] { "spark", "smoke", "light", "blade", "rim", "tail" })
            File.WriteAllText($"{folder}/art/effects/{picture}.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10"/>""");
        // Each row is a name and three colours, of which the second is "main" and the third
        // "dark". Effects that choose no tones get "plain".
        Write("tones", "plain #FFF #CCC #888\nfire #FFF #FA0 #A30", "txt");
        loop = new Loop(new LoopSettings { Content = new ContentFolder(folder) });
        loop.Rendering.Screen = screen;
        var eye = new SceneObject("eye") { Position = new Vector3(0, 0, -20) };
        eye.Add<Camera>().FieldOfView = 50;
    }

    public new void Dispose()
    {
        // The loop goes before the folder that it reads from.
        loop.Dispose();
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    void Write(string name, string text, string ending = "effect") => File.WriteAllText($"{folder}/effects/{name}.{ending}", text);

    Effect Make(string text)
    {
        // Always the same name, so the messages about mistakes start with FX.effect.
        Write("FX", text);
        return loop.Effects.Make("FX").Get<Effect>()!;
    }

    [Fact]
    public void A_burst_ends_with_its_particles_and_plays_again_when_it_is_reactivated()
    {
        var effect = Make("burst 5 spark life .3 speed 1");
        loop.Step();
        Assert.Equal(5, screen.Quads);
        loop.Run(.5f);
        // .5 seconds are more than the life of .3.
        Assert.Equal(0, screen.Quads);
        Assert.False(effect.IsPlaying);

        effect.Object.SetActive(false);
        effect.Object.SetActive(true);
        loop.Step();
        Assert.Equal(5, screen.Quads);
    }

    [Fact]
    public void Parts_of_another_effect_belong_to_the_node_above_and_start_after_their_delay()
    {
        // With edge and heart a single spark makes three quads.
        Write("pop", "one spark life .2 edge heart");
        var effect = Make("from pop\nnode late\nfrom pop 2 at 1,0 after .5");
        loop.Step();
        // Only the first pop is seen yet. It is gone after .3, as it lives .2, and the second runs
        // from .5 to .7, so it shows at about .6. Its "2" doesn't raise the number of quads.
        Assert.Equal(3, screen.Quads);
        loop.Run(.3f);
        Assert.Equal(0, screen.Quads);
        loop.Run(.3f);
        Assert.Equal(3, screen.Quads);

        // The first pop has ended, so what vanishes here belongs to the node "late".
        effect.Object.Find("late")!.SetActive(false);
        loop.Step();
        Assert.Equal(0, screen.Quads);
    }

    [Fact]
    public void A_stream_that_stops_emitting_keeps_its_live_particles()
    {
        var effect = Make("loops\nstream 60 smoke life .5");
        loop.Run(1);
        int usual = screen.Quads;
        // 60 a second, each living .5, make about 30 at a time.
        Assert.InRange(usual, 25, 35);

        effect.StopEmitting();
        loop.Run(.25f);
        // After half a life about half of them are left; .3 later the youngest has died too.
        Assert.InRange(screen.Quads, usual / 3, usual * 2 / 3);
        Assert.True(effect.IsPlaying);
        loop.Run(.3f);
        Assert.Equal(0, screen.Quads);
        Assert.False(effect.IsPlaying);
    }

    [Fact]
    public void An_effect_pauses_with_the_scaled_time_and_vanishes_on_stop()
    {
        var effect = Make("burst 5 spark life .3");
        loop.Step();
        loop.Time.Scale = 0;
        loop.Run(1);
        // A second has passed, but none of it in scaled time, so particles with a life of .3 are
        // still there.
        Assert.Equal(5, screen.Quads);
        effect.Stop();
        loop.Step();
        Assert.Equal(0, screen.Quads);
    }

    [Fact]
    public void The_first_child_of_an_effect_can_be_stopped_alone()
    {
        var effect = Make("burst 3 spark life 1\nnode other 1,0\nburst 4 spark life 1");
        loop.Step();
        Assert.Equal(7, screen.Quads);
        // The burst of 3 above the first node line has a child of its own. Stopping that leaves
        // the 4 of "other".
        effect.Object.Children[0].Get<Effect>()!.Stop();
        loop.Step();
        Assert.Equal(4, screen.Quads);
        // Alpha reaches the nodes below, and what is fully transparent makes no quads.
        effect.Alpha = 0;
        loop.Step();
        Assert.Equal(0, screen.Quads);
    }

    /// <summary>
    /// Filled by the line "with Leader". A property and its node differ only in the case of the
    /// first letter, and its type decides what it gets: the node's Effect, the node itself or the
    /// effects of its children.
    /// </summary>
    sealed class Leader : Component
    {
        public Effect FxSpear { get; set; } = null!;
        public SceneObject TrSpear { get; set; } = null!;
        public List<Effect> ListShots { get; set; } = [];
    }

    [Fact]
    public void The_component_of_an_effect_finds_nodes_by_the_names_of_its_fields()
    {
        var leader = Make("with Leader\nnode trSpear 0,1\none spark\nnode fxSpear\none light").Get<Leader>()!;
        Assert.Equal("fxSpear", leader.FxSpear.Object.Name);
        Assert.Equal(1, leader.TrSpear.Position.Y);
    }

    [Fact]
    public void A_list_field_takes_the_children_of_the_node_of_its_name()
    {
        var leader = Make("with Leader\nnode listShots\nnode first in listShots\nnode second in listShots").Get<Leader>()!;
        Assert.Equal(["first", "second"], leader.ListShots.Select(static shot => shot.Object.Name));
    }

    [Fact]
    public void An_effect_colours_the_parts_of_another_with_its_own_tones()
    {
        Write("hit", "burst 2 spark life 1 colour main\none light colour dark:.5");
        Make("from hit\ntones fire\nfrom hit");
        loop.Step();
        // "tones" counts for the lines after it, so the first hit stays plain. Each hit gives two
        // quads in main and one in dark.
        Assert.Equal(["#CCCCCC", "#CCCCCC", "#888888", "#FFAA00", "#FFAA00", "#AA3300"], screen.Colours);
    }

    [Theory]
    [InlineData("burst many spark", "FX.effect:1: 'many' should be how many")]
    [InlineData("one spark\n  colour mian", "FX.effect:2: 'mian' is no colour")]
    [InlineData("bang", "FX.effect:1: 'bang' is no part")]
    public void A_mistake_in_an_effect_is_logged_with_its_row(string text, string message)
    {
        // Must come before Make, which logs the message. Rows count from 1.
        ExpectError(message);
        Make(text);
        loop.Step();
        // One bad row keeps the whole effect from showing, even if the row before it is sound.
        Assert.Equal(0, screen.Quads);
    }

    [Fact]
    public void A_hosted_camera_adds_its_layers_to_the_host_only_while_it_is_on()
    {
        var host = loop.Scene.Find<Camera>()!;
        // The tuple below reads the right side first, so the guest gets the host's layers before
        // the host is left with none.
        var guest = new SceneObject("guest").Add<Camera>();
        (guest.Host, guest.Sees, host.Sees) = (host, host.Sees, default);
        Make("burst 5 spark life 3");
        loop.Step();
        Assert.Equal(5, host.List.QuadCount);
        // Five and not ten: the guest's quads reach the screen only through the host.
        Assert.Equal(5, screen.Quads);

        guest.Object.SetActive(false);
        loop.Step();
        Assert.Equal(0, screen.Quads);
    }

    [Fact]
    public void Steady_frames_allocate_nothing()
    {
        Make("loops\nlasts .4\nstream 80 smoke life .3 speed 1\nburst 9 spark life .2\nslash blade life .3\nhoop rim\ntrail tail life .3");
        var moving = loop.Scene.Find<Effect>()!.Object;
        void Frame()
        {
            moving.Position += new Vector3(.01f, 0, 0);
            loop.Step();
        }
        // Lets the lists and pools grow to their full size first, over several rounds of the
        // looping effect.
        for (int i = 0; i < 100; i++) Frame();
        Assert.Equal(0, AllocatedBy(() => { for (int i = 0; i < 100; i++) Frame(); }));
    }
}

/// <summary>Counts what the cameras were given, and keeps its colours.</summary>
sealed class Counter : IScreen
{
    readonly List<uint> tints = [];

    /// <summary>
    /// Each quad adds the tint of the first of its four vertices, so the number of tints is the
    /// number of quads.
    /// </summary>
    public int Quads => tints.Count;
    /// <summary>
    /// Red is in the lowest byte, so 0xFF00AAFF reads as #FFAA00. The top byte is left out.
    /// </summary>
    public IEnumerable<string> Colours => tints.Select(static tint => $"#{tint & 0xFF:X2}{tint >> 8 & 0xFF:X2}{tint >> 16 & 0xFF:X2}");
    public Vector2 ViewPixels => Rendering.ViewSize;

    public bool TryShow(IReadOnlyList<Camera> cameras)
    {
        tints.Clear();
        // Plain indexes, as foreach over the interface would allocate an enumerator and spoil the
        // test of steady frames.
        for (int i = 0; i < cameras.Count; i++)
            for (int quad = 0; quad < cameras[i].List.QuadCount; quad++) tints.Add(cameras[i].List.Vertices[quad * 4].Tint);
        return true;
    }
}
