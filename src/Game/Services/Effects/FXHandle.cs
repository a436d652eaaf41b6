namespace Thornvale.Game.Services;

/// <summary>Remembers an effect for later. Its object may have gone back to the pool and out again since: then it is nobody's any more.</summary>
public readonly struct FXHandle(SceneObject fx)
{
    readonly int life = fx.SpawnNumber;

    public SceneObject? Fx => fx is not null && fx.SpawnNumber == life && fx != null ? fx : null;

    /// <inheritdoc cref="FXManager.Despawn"/>
    public void Despawn(float delay = -1) => FXManager.Despawn(Fx, delay);

    /// <summary>What is in the air finishes.</summary>
    public void FadeOut(float seconds)
    {
        Fx?.Get<Effect>()?.StopEmitting();
        Despawn(seconds);
    }
}
