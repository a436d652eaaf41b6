using Thornvale.Engine.Figures;

namespace Thornvale.Desktop.Sample;

/// <summary>What can be seen until the game itself opens: the fox on his way through the forest.</summary>
sealed class SampleScene : Component
{
    const float Pace = 1.6f;

    SceneObject hero = null!;
    SceneObject eye = null!;

    protected override void Created()
    {
        eye = new SceneObject("eye", Object) { Angles = new Vector3(40, 0, 0) };
        var camera = eye.Add<Camera>();
        camera.FieldOfView = 50;
        hero = new SceneObject("hero", Object);
        hero.Add<Figure>().Show("hero/rapier").Play("Walk", loop: true);
        Follow();
        Loop.Current.Sounds.PlayMusic("bgm_bg1");
        new SceneObject("forest", Object).Add<Backdrop>().Show("places/forest", camera);
    }

    protected override void Update() => hero.Position += new Vector3(Pace * Time.Delta, 0, 0);

    protected override void LateUpdate() => Follow();

    void Follow() => eye.Position = hero.Position + new Vector3(1, 0, 0) - Vector3.Transform(Vector3.UnitZ, eye.Rotation) * 17.15f;
}
