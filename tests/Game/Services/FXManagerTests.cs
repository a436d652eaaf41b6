/*
 * Checks how pooled effects are spawned, timed and returned through FXManager, and where
 * UIFxManager places those of the interface. IsActive tells whether an effect is still in use.
 */
namespace Thornvale.Game.Tests.Services;

public sealed class FXManagerTests : GameTest
{
    /// <summary>
    /// At double speed, .6 seconds are 1.2 of game time: past the flash's 1 but short of the 3 that
    /// replaced the smoke's delay. One more second makes 3.2 and ends the smoke.
    /// </summary>
    [Fact]
    public void An_effect_leaves_after_its_delay_in_game_time_and_a_new_delay_replaces_the_old_one()
    {
        var flash = FXManager.PoolSpawnFx(ePoolFXType.FX_Hit, removeTime: 1);
        var smoke = FXManager.PoolSpawnFx(ePoolFXType.FX_Heal, removeTime: 1);
        FXManager.Despawn(smoke, 3);
        Time.Scale = 2;
        Play(.6f);
        Assert.False(flash.IsActive);
        Assert.True(smoke.IsActive);

        Play(1);
        Assert.False(smoke.IsActive);
        FXManager.Despawn(smoke); // no longer running: nothing happens
    }

    /// <summary>
    /// A delay of 0 is still a delay and needs a step; leaving it out despawns within the call.
    /// </summary>
    [Fact]
    public void Delay_of_zero_waits_for_the_next_tick_and_none_acts_at_once()
    {
        SceneObject a = FXManager.PoolSpawnFx("A"), b = FXManager.PoolSpawnFx("B");
        FXManager.Despawn(a, 0);
        FXManager.Despawn(b);
        Assert.True(a.IsActive);
        Assert.False(b.IsActive);
        Step();
        Assert.False(a.IsActive);
    }

    [Fact]
    public void Flush_keeps_deeper_layers()
    {
        var hit = FXManager.PoolSpawnFx("Hit");
        var title = FXManager.PoolSpawnFx("Title", layerLevel: eFXLayerLevel.DEEP);
        FXManager.Flush(eFXLayerLevel.SHALLOW);
        Assert.Equal((false, true), (hit.IsActive, title.IsActive));
        FXManager.Flush(eFXLayerLevel.DEEP);
        Assert.False(title.IsActive);
    }

    /// <summary>
    /// The effect goes back to the pool before its timer ends, and the same object is handed out
    /// again. The old half-second timer must not remove it.
    /// </summary>
    [Fact]
    public void Timer_of_an_earlier_life_leaves_the_next_user_alone()
    {
        var fx = FXManager.PoolSpawnFx("Shot", removeTime: .5f);
        FXManager.GetPool().Return(fx);
        Assert.Same(fx, FXManager.PoolSpawnFx("Shot"));
        Play(1);
        Assert.True(fx.IsActive);
    }

    [Fact]
    public void Interface_effects_lie_below_the_root_asked_for()
    {
        UIFxManager.Instance!.RootCanvas = New("Canvas");
        UIFxManager.Instance.RootNotCanvas = New("Beside");
        Assert.Equal("Canvas", UIFxManager.PoolSpawnFx(ePoolUIType.FXSpeechBubble, isBatchInCanvas: true).Parent!.Name);
        Assert.Equal("Beside", UIFxManager.PoolSpawnFx(ePoolUIType.FXSpeechBubble).Parent!.Name);
    }
}
