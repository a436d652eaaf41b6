namespace Thornvale.Game.Battle.Skills;

/// <summary>Identifies one spawn of a pooled object. A task on that object must return when a wait yields false.</summary>
public readonly struct Lifetime(SceneObject owner)
{
    readonly int number = owner.SpawnNumber;

    /// <summary>The object has returned to its pool and may have been reused.</summary>
    public bool IsOver => owner is null || owner.SpawnNumber != number || !owner.IsActive;

    /// <returns>False if the object was despawned meanwhile.</returns>
    public async GameTask<bool> Pass(double seconds)
    {
        await Wait.Seconds(seconds);
        return !IsOver;
    }

    /// <inheritdoc cref="Pass"/>
    public async GameTask<bool> EndOfFrame()
    {
        await Wait.EndOfFrame();
        return !IsOver;
    }
}
