namespace Thornvale.Game.Services;

/// <summary>A reference to one spawn of a pooled effect. It becomes null when the object is reused.</summary>
public readonly struct FXHandle(SceneObject fx)
{
    readonly int life = fx.SpawnNumber;

    public SceneObject? Fx => fx is not null && fx.SpawnNumber == life && fx != null ? fx : null;

    /// <inheritdoc cref="FXManager.Despawn"/>
    public void Despawn(float delay = -1) => FXManager.Despawn(Fx, delay);

    /// <summary>Stops emitting and despawns after the delay, so that live particles can finish.</summary>
    public void FadeOut(float seconds)
    {
        Fx?.Get<Effect>()?.StopEmitting();
        Despawn(seconds);
    }
}
