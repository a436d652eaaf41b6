using Thornvale.Engine.Effects;

namespace Thornvale.Game.Tests.Services;

public sealed class DevelopmentAidTests : GameTest
{
    [Fact]
    public void A_second_preview_restarts_from_the_origin_and_replaces_the_first()
    {
        var preview = New().Add<EffectTestHelper>();
        var effect = new SceneObject("effect", preview.Object) { Position = Vector3.One };
        preview.duration = 10;
        preview.Play();
        Play(.5f);

        preview.duration = .5f;
        preview.Play();
        Assert.Equal(Vector3.Zero, effect.Position);
        Play(1);
        Assert.Equal(new Vector3(25, 0, 0), effect.Position);
    }

    [Fact]
    public void Ranges_are_outlined_only_when_switched_on()
    {
        var debugger = New().Add<LineDebugger>();
        var unit = New();
        unit.Position = new Vector3(5, 0, 2);
        debugger.DrawCircle(unit, 3);
        Assert.Null(unit.Get<LineStrip>());

        debugger.IsOn = true;
        debugger.DrawCircle(unit, 3);
        var points = unit.Get<LineStrip>()!.Points;
        Assert.All(points, point => Assert.Equal(3, Vector3.Distance(point, unit.Position), .001f));
        Assert.Equal(0, Vector3.Distance(points[0], points[^1]), .001f);
    }
}
