namespace Thornvale.Game.Systems;

/// <summary>The errands at work. Nobody is away yet.</summary>
public static partial class DispatchSystem
{
    public static void Init() { }

    public static void Clear() { }
}
