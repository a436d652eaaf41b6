/*
 * Builds a small scene of a walking hero, a following camera, a forest and the SampleValley page.
 * Update moves the hero only while the walk plays; Fence interrupts it with a strike, and the
 * figure's Completed event leads back to Walk.
 */
using Thornvale.Engine.Figures;
using Thornvale.Engine.Screens;

namespace Thornvale.Desktop.Sample;

/// <summary>What can be seen until the game itself opens: the fox walks through the forest and tries his blade now and then.</summary>
public sealed class SampleScene : Component
{
    const float Pace = 1.6f, Between = 3.2f;

    SceneObject eye = null!;
    Figure hero = null!;

    protected override void Created()
    {
        eye = new SceneObject("eye", Object) { Angles = new Vector3(40, 0, 0) };
        var camera = eye.Add<Camera>();
        camera.FieldOfView = 50;
        hero = new SceneObject("hero", Object).Add<Figure>().Show("hero/rapier");
        hero.Fired += Strike;
        hero.Completed += Walk;
        // Places the camera before the backdrop receives it.
        Follow();
        new SceneObject("forest", Object).Add<Backdrop>().Show("places/forest", camera);
        Pools.Of("FX").AddTemplates(Loop.Current.Effects.Make);

        Canvas.MakeCamera();
        Templates.Build<SampleValley>(Canvas.Make("Sheet").Object);
        Loop.Current.Sounds.PlayMusic("bgm_bg1");
        Walk();
    }

    protected override void Start() => StartRoutine(Fence());

    protected override void Update()
    {
        if (hero.Playing == "Walk") hero.Object.Position += new Vector3(Pace * Time.Delta, 0, 0);
    }

    protected override void LateUpdate() => Follow();

    IEnumerator<Pause> Fence()
    {
        string[] strikes = ["Attack_1", "Attack_2", "Special"];
        for (int i = 0; ; i++)
        {
            yield return Pause.Seconds(Between);
            // Takes the strikes in turn: i = 3 gives Attack_1 again. The hero stands still until
            // Walk resumes.
            hero.Play(strikes[i % strikes.Length]);
        }
    }

    void Walk()
    {
        // A walk that already plays isn't started over.
        if (hero.Playing != "Walk") hero.Play("Walk", loop: true);
    }

    void Strike(string name)
    {
        if (name != "hit") return;
        var spark = Pools.Of("FX").Spawn("hit", Object);
        spark.Position = hero.Object.Position + new Vector3(2.2f, 1.2f, 0);
        // The spark goes back to its pool after a second, for later hits.
        Pools.Of("FX").Return(spark, afterSeconds: 1);
        Loop.Current.Sounds.Play("sfx_common_slash_1");
    }

    /// <summary>
    /// Moves back 17.15 along the eye's own z axis from a point beside the hero, which keeps him at
    /// the same spot in view.
    /// </summary>
    void Follow() => eye.Position = hero.Object.Position + new Vector3(1, 0, 1.1f) - Vector3.Transform(Vector3.UnitZ, eye.Rotation) * 17.15f;
}
