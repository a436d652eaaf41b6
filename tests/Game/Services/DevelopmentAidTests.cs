/*
 * Checks that playing an effect preview again moves the effect back to the origin and drops the
 * earlier run.
 */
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
        // Outlasts the new half second; the first preview, set to ten, would still be moving the
        // effect.
        Play(1);
        Assert.Equal(new Vector3(25, 0, 0), effect.Position);
    }
}
