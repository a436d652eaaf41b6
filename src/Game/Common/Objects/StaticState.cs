namespace Thornvale.Game.Common;

/// <summary>
/// What services keep beyond any object. A new run in the same process, a test for example, must find none of it, so each
/// class that keeps such state says here how it forgets it.
/// </summary>
public static class StaticState
{
    static readonly List<Action> resets = [];

    /// <summary>Belongs into the static constructor of the class that keeps the state.</summary>
    public static void ResetBy(Action reset) => resets.Add(reset);

    public static void Reset()
    {
        foreach (var reset in resets) reset();
    }
}
