namespace Thornvale.Game.Battle.Skills;

/// <summary>One life of a pooled object, for what goes on by itself: stop where a wait gives false.</summary>
public readonly struct Lifetime(SceneObject owner)
{
    readonly int number = owner.SpawnNumber;

    /// <summary>It has gone back to its pool, and may be somebody else's by now.</summary>
    public bool IsOver => owner is null || owner.SpawnNumber != number || !owner.IsActive;

    /// <returns>False when the life has ended meanwhile.</returns>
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
